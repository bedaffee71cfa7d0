#include "apps/framework/main_window/error_form.h"

#include <QGridLayout>
#include <QPushButton>
#include <QStyle>

#include "apps/common/translation.h"

frmErr::frmErr(QWidget* parent) : Form(parent), message_(new QLabel) {
  setWindowTitle("Halvane DURNO PC Diagnostics");
  setModal(true);
  auto* icon = new QLabel;
  icon->setPixmap(style()->standardIcon(QStyle::SP_MessageBoxWarning).pixmap(48));
  message_->setObjectName("lblErr");
  auto* ok = new QPushButton("OK");
  ok->setObjectName("cmdOK");
  ok->setDefault(true);
  connect(ok, &QPushButton::clicked, this, &QDialog::accept);

  auto* grid = new QGridLayout(this);
  grid->setSizeConstraint(QLayout::SetFixedSize);
  grid->setSpacing(16);
  grid->addWidget(icon, 0, 0);
  grid->addWidget(message_, 0, 1);
  grid->addWidget(ok, 1, 0, 1, 2, Qt::AlignCenter);
}

void frmErr::SetMessage(const QStringList& lines) {
  QStringList texts;
  for (const auto& line : lines) texts << T(line);
  message_->setText(texts.join('\n'));
}
