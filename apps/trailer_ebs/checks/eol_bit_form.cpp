#include "apps/trailer_ebs/checks/eol_bit_form.h"

#include <QPushButton>
#include <QVBoxLayout>

#include "apps/common/dialogs.h"
#include "apps/framework/link/commands.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/windows/buttons.h"
#include "apps/framework/windows/value_box.h"
#include "apps/trailer_ebs/ecu/connected_trailer.h"

using ECU_TrailerNKT::EolBit;

frmSetEOLBit::frmSetEOLBit(QWidget* parent, ConnectedTrailer& trailer)
    : Form(parent, WindowBehaviour::Texts::AsWritten),
      trailer_(trailer),
      status_(new ValueBox("txtStatus", 20)),
      refresh_(this, WhenFree(this, [this] {
                 if (trailer_.Refresh()) ShowStatus();
               })) {
  setWindowTitle("Customer EOL Bit");
  auto* reading = new QHBoxLayout;
  reading->addWidget(new QLabel("Current Status:"));
  reading->addWidget(status_, 1);
  auto* line = new QFrame;
  line->setFrameStyle(int(QFrame::HLine) | QFrame::Sunken);
  auto* buttons = new QHBoxLayout;
  buttons->addStretch();
  AddButton(buttons, "cmdSetStatusFlag", "&Set EOL to 'Pass'", [this] { Write(true); });
  AddButton(buttons, "cmdClearStatusFlag", "Set EOL to 'Fail'", [this] { Write(false); });
  auto* close = AddButton(buttons, "cmdClose", "&Close", [this] { reject(); });
  auto* rows = new QVBoxLayout(this);
  rows->addLayout(reading);
  rows->addWidget(line);
  rows->addLayout(buttons);
  close->setFocus();

  Timer::Once(this, 0, [this] { ShowStatus(); });
  refresh_.Start(300);
}

std::optional<EolBit> frmSetEOLBit::ShowStatus() {
  const Operation operation(this);
  const auto bit = ECU_TrailerNKT::ReadEolBit();
  status_->Display(!bit                       ? "Error"
                   : bit == EolBit::Passed    ? "EOL Test Passed"
                   : bit == EolBit::NotPassed ? "EOL Test Not Passed"
                                              : "Unknown");
  return bit;
}

// Only to the trailer whose status the window shows.
void frmSetEOLBit::Write(bool passed) {
  const Operation operation(this);
  const KnownEcu shown = trailer_.Known();
  trailer_.Refresh();
  const bool isStored = trailer_.IsStill(shown) && ECU_TrailerNKT::WriteEolBit(this, passed);
  const bool isSet = ShowStatus() == (passed ? EolBit::Passed : EolBit::NotPassed) && trailer_.IsStill(shown);
  if (!isStored || !isSet) Dialogs::Say(this, EolBitFailed, windowTitle(), MessageKind::Error);
}
