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
      [this](uint8_t flag) { status_->Display(flag ? "Set" : "Not Set"); });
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
  if (!InBackground(RequestPermission)) return status_->Display("Error", {});
  const auto write = [] { return SendRepeatedly([] { return ecu.JEXU_WriteSystemCheckStatus(1); }); };
  failure_->Show(!InBackground(write));
  Pause(StoringMs);
  ReadAll();
  RunInBackground([this] { EndAccess(accessEnd_); });
}
