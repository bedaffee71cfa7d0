#include "apps/trailer_abs/service_form.h"

#include <QBoxLayout>
#include <QPushButton>

#include "apps/common/dialogs.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/memory/memory_change.h"
#include "apps/framework/windows/buttons.h"
#include "platform/clock.h"

ServiceForm::ServiceForm(QWidget* parent, const QString& title)
    : Form(parent), content_(new QVBoxLayout), buttons_(new QHBoxLayout) {
  setWindowTitle(title);
  auto* bottom = new QHBoxLayout;
  bottom->addStretch();
  bottom->addLayout(buttons_);
  close_ = AddButton(
      bottom, "cmdClose", "&Close", [this] { Close(); }, "Close this form");
  auto* rows = new QVBoxLayout(this);
  rows->addLayout(content_, 1);
  rows->addLayout(bottom);
  close_->setFocus();
  WatchLink(this, [this] { UpdateWriteButton(); });
}

void ServiceForm::AddWriteButton(const char* name, const QString& caption, const char* tip) {
  write_ = AddButton(
      buttons_, name, caption, [this] { Write(); }, tip);
  UpdateWriteButton();
}

void ServiceForm::AllowWrite(bool allowed) {
  isWriteAllowed_ = allowed;
  UpdateWriteButton();
}

void ServiceForm::UpdateWriteButton() { write_->setEnabled(isWriteAllowed_ && MaySend()); }

void ServiceForm::ReadWhenOpen() {
  Timer::Once(this, 0, [this] { AfterBusy(this, [this] { ReadEcu(); }); });
}

void ServiceForm::ReadEcu() {
  const Operation operation(this);
  source_ = KnownEcu(this);
  unit_ = DescribeEcu();
  AllowWrite(false);
  Read();
}

bool ServiceForm::IsSameEcu() {
  if (!MaySend()) {
    Dialogs::Message(this, "Check Cable Connection & Restart ECU!");
    return false;
  }
  if (source_.IsConnected()) return true;
  Dialogs::Message(this, "Another ECU is connected now. Nothing was written, and its values are read anew.", {},
                   MessageKind::Warning);
  ReadEcu();
  return false;
}

void SayUnreadable(QWidget* window) {
  const auto [text, title] = EcuMemory::Texts().unreadable;
  Dialogs::Message(window, text, title);
}
