#include "apps/hydraulic_brake/shared/system_check.h"

#include <QFormLayout>
#include <QPushButton>

#include "apps/common/background.h"
#include "apps/framework/windows/buttons.h"

frmSystemCheckStatus::frmSystemCheckStatus(QWidget* parent, AccessEnd accessEnd)
    : MemoryForm(parent, "System Check Status", {.unread = "Error"}),
      accessEnd_(accessEnd),
      status_(new ValueBox("txtStatus")),
      failure_(new FailureLine) {
  AddReading(
      {status_}, [] { return ReadValue<uint8_t>(ecu.JEXU_ReadSystemCheckStatus); },
      [this](uint8_t flag) { status_->Display((isSet_ = flag) ? "Set" : "Not Set"); });
  auto* rows = new QFormLayout;
  rows->addRow("Current Status:", status_);
  Content()->addLayout(rows);
  Content()->addWidget(failure_);
  Content()->addStretch();
  AddButton(Buttons(), "cmdSetStatusFlag", "&Set Status", [this] { Run([this] { SetFlag(); }, CloseButton()); });
}

void frmSystemCheckStatus::SetFlag() {
  constexpr int StoringMs = 700;
  failure_->Show(false);
  const Answer access = InBackground(RequestAccess);
  if (access == Answer::None) return status_->Display("Error", {});
  const bool isTaken = InBackground([] { return SendRepeatedly([] { return ecu.JEXU_WriteSystemCheckStatus(1); }); });
  Pause(StoringMs);
  isSet_ = false;
  ReadAll();
  if (!isTaken && !isSet_ && access == Answer::Refused) return status_->Display("Error", {});
  failure_->Show(!isTaken && !isSet_);
  RunInBackground([this] { EndAccess(accessEnd_); });
}
