#pragma once

#include <QLabel>
#include <QLineEdit>
#include <QPushButton>
#include <QVBoxLayout>

#include "apps/common/form.h"

// Asks for a password that nothing checks yet; its menu entry stays disabled until something does.
class frmPassword : public Form {
 public:
  explicit frmPassword(QWidget* parent) : Form(parent) {
    setWindowTitle("Password");
    auto* text = new QLineEdit;
    text->setEchoMode(QLineEdit::Password);
    text->setMaxLength(8);
    auto* cancel = new QPushButton("&Cancel");
    auto* rows = new QVBoxLayout(this);
    rows->addWidget(new QLabel("Enter Password:"));
    rows->addWidget(text);
    rows->addWidget(cancel, 0, Qt::AlignRight);
    connect(text, &QLineEdit::returnPressed, this, &QDialog::reject);
    connect(cancel, &QPushButton::clicked, this, &QDialog::reject);
  }
};
