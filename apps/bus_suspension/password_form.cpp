#include "apps/bus_suspension/password_form.h"

#include <QFormLayout>
#include <QLineEdit>

#include "apps/common/dialogs.h"

frmPassword::frmPassword(QWidget* parent, AccessPairs::Purpose purpose)
    : Form(parent), purpose_(purpose), id_(new QLineEdit(" ")), password_(new QLineEdit) {
  setWindowTitle("Enter Password");
  id_->setObjectName("txtCustomerID");
  password_->setObjectName("txtPassword");
  password_->setEchoMode(QLineEdit::Password);
  password_->setStyleSheet("lineedit-password-character: 42");  // an asterisk
  password_->setMaxLength(6);
  connect(id_, &QLineEdit::returnPressed, password_, qOverload<>(&QWidget::setFocus));
  connect(password_, &QLineEdit::returnPressed, this, &frmPassword::Check);

  auto* rows = new QFormLayout(this);
  rows->addRow("Customer ID", id_);
  rows->addRow("Password", password_);
}

void frmPassword::Check() {
  if (AccessPairs::Opens(id_->text(), password_->text(), purpose_)) return accept();
  const QString hint = AccessPairs::Any() ? "" : "\nNo customer ID and password are set up on this computer.";
  Dialogs::Say(this, "Invalid Password." + hint, " Error: Password ");
}

bool AskForAccess(QWidget* parent, AccessPairs::Purpose purpose) {
  return frmPassword(parent, purpose).exec() == QDialog::Accepted;
}
