#pragma once

#include "apps/common/form.h"
#include "platform/access_pairs/access_pairs.h"

class QLineEdit;

// Asks for a customer ID and its password, until they are right or the technician gives up.
class frmPassword : public Form {
 public:
  frmPassword(QWidget* parent, AccessPairs::Purpose purpose);

 private:
  void Check();

  const AccessPairs::Purpose purpose_;
  QLineEdit *id_, *password_;
};

bool AskForAccess(QWidget* parent, AccessPairs::Purpose purpose);
