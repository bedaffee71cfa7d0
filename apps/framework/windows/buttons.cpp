#include "apps/framework/windows/buttons.h"

#include <QBoxLayout>
#include <QDialog>
#include <QPushButton>

QPushButton* AddButton(QBoxLayout* row, const char* name, const QString& caption, std::function<void()> run,
                       const char* tip) {
  auto* button = new QPushButton(caption);
  button->setObjectName(name);
  button->setToolTip(tip);
  QObject::connect(button, &QPushButton::clicked, button, std::move(run));
  row->addWidget(button);
  return button;
}

void AddOptionButtons(QDialog* dialog, QBoxLayout* rows, const std::function<void()>& takeAll,
                      const std::function<void()>& apply) {
  auto* buttons = new QHBoxLayout;
  buttons->addStretch();
  auto* ok = AddButton(buttons, "cmdOK", "OK", [=] {
    takeAll();
    dialog->accept();
  });
  AddButton(buttons, "cmdCancel", "Cancel", [dialog] { dialog->reject(); });
  AddButton(buttons, "cmdApply", "Apply", apply);
  rows->addLayout(buttons);
  ok->setDefault(true);
}
