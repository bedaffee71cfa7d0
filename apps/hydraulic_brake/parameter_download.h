#pragma once

#include "apps/common/form.h"
#include "apps/hydraulic_brake/parameter_file.h"
#include "apps/hydraulic_brake/shared/parameter_set.h"

class QPlainTextEdit;
class ValueBox;

// Writes the set of the parameter file to the control unit, and deletes the file once that is verified.
class frmDownloadParmSet : public Form {
 public:
  frmDownloadParmSet(QWidget* parent, BrakeOptions& options);

 private:
  void Load();
  void Download();

  BrakeOptions& options_;
  const QString path_ = ParameterSetFile::Path();
  ParameterSetFile file_;
  ValueBox* vin_;
  QPlainTextEdit* status_;
  QAbstractButton* download_;
};
