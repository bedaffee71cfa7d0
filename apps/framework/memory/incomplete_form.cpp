#include "apps/framework/memory/incomplete_form.h"

#include <QLabel>
#include <QPushButton>
#include <QVBoxLayout>

#include "apps/common/dialogs.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/main_window/main_form.h"
#include "apps/framework/windows/buttons.h"

frmIncomplete::frmIncomplete(QWidget* parent)
    : Form(parent), otherEcu_(new QLabel("The ECU that answers now is another one.")) {
  setWindowTitle("Change Not Complete");
  auto* text = new QLabel(
      "The link was lost, and the change is not complete.\n"
      "Connect the same ECU again and switch it on: it then gets its old parameters back.");
  text->setObjectName("lblMessage");
  otherEcu_->setObjectName("lblOtherEcu");
  otherEcu_->hide();
  auto* buttons = new QHBoxLayout;
  buttons->addStretch();
  // The main window can't be reached while a dialog lies above it.
  if (auto* main = MainForm::Below(parent))
    AddButton(buttons, "cmdRestart", "&Restart", [this, main] {
      main->RestartECU();
      activateWindow();  // the adapter's error form leaves the keyboard with the main window
    });
  AddButton(buttons, "cmdGiveUp", "&Give Up", [this] { reject(); });
  auto* rows = new QVBoxLayout(this);
  rows->setSizeConstraint(QLayout::SetFixedSize);
  rows->addWidget(text);
  rows->addWidget(otherEcu_);
  rows->addLayout(buttons);
}

void frmIncomplete::ShowOtherEcu() { otherEcu_->show(); }

bool frmIncomplete::Await(const std::function<bool()>& done) {
  const Operation waiting(parentWidget(), nullptr, Operation::Restart::Allowed);
  isGivingUp_ = false;
  show();
  raise();
  const auto isOver = [&] { return done() || isGivingUp_ || IsClosing(); };
  for (WaitUntil(isOver); !done(); WaitUntil(isOver)) {
    if (Dialogs::Message(this,
                         "The change is not complete: the ECU may be left with wrong parameters.\nGive up anyway?",
                         windowTitle(), MessageKind::Warning, MessageButtons::YesNo))
      break;
    isGivingUp_ = false;
    CancelClosing();
  }
  hide();
  otherEcu_->hide();
  return done();
}
