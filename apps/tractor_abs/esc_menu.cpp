#include "apps/tractor_abs/esc_menu.h"

#include <QVBoxLayout>

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/framework/faults/faults.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/main_window/known_ecu.h"
#include "apps/framework/windows/buttons.h"
#include "apps/tractor_abs/abs_status.h"

using ECU_TractorD::EolState;

frmESCMenu::frmESCMenu(QWidget* parent) : Form(parent, WindowBehaviour::Texts::AsWritten) {
  setWindowTitle("ESC End-of-Line");
  auto* rows = new QVBoxLayout(this);
  AddButton(rows, "cmdESCInit", "ESC Initialization", [this] { Start(frmEOL::Extent::Whole); });
  AddButton(rows, "cmdSAS", "SAS Calibration", [this] { Start(frmEOL::Extent::CalibrationOnly); });
  AddButton(rows, "cmdClose", "&Close", [this] { close(); });
}

void frmESCMenu::Start(frmEOL::Extent extent) {
  const KnownEcu vehicle(this);
  std::optional<EolState> state;
  bool hasFaults = false;
  {
    const Operation operation(this);
    Faults::Await(this);
    const auto [faults, isWhole] = Faults::Read();
    hasFaults = !faults.empty();
    if (absStatus.EscFitted && (hasFaults || isWhole)) state = InBackground(ECU_TractorD::GetEscEolState);
  }
  if (!state) {
    Dialogs::Say(this, "Unable to read the ECU parameters.", "Read Error", MessageKind::Error);
    return;
  }
  const auto askAgain = [this](const char* title, const char* text) { return Dialogs::Ask(this, text, title); };
  if (extent == frmEOL::Extent::Whole) {
    if ((!hasFaults || state == EolState::NoFault) &&
        !askAgain("End-of-line Already Run",
                  "The End-of-line test has already been performed on this ECU.\n"
                  "Would you like to run the end-of-line test again?"))
      return;
  } else if ((!hasFaults || state != EolState::NewSteeringSensor) &&
             !askAgain("SAS already calibrated",
                       "The Steering Angle Sensor has already been calibrated.\n"
                       "Would you like to calibrate it again?")) {
    return;
  }
  frmEOL(this, extent, *state, [&vehicle] { return vehicle.IsConnected(); }).exec();
}
