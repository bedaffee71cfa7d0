#pragma once

#include <QStringList>

#include "apps/framework/main_window/known_ecu.h"
#include "apps/framework/memory/memory_form.h"

class QLineEdit;
class QPlainTextEdit;

// Records the result of the end-of-line procedure: what the stability control has learned, the vehicle and comments.
class frmSaveESCData : public MemoryForm {
 public:
  explicit frmSaveESCData(QWidget* parent);

  // The lines in which a comment is printed.
  static QStringList CommentLines(const QString& comment);

 private:
  bool MayRead() const override;
  void Print();
  void Save();

  const KnownEcu source_;
  ValueBox *left_, *right_, *offset_;
  QLineEdit* vehicle_;
  QPlainTextEdit* comments_;
};
