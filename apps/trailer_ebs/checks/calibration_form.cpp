#include "apps/trailer_ebs/checks/calibration_form.h"

#include <QPushButton>
#include <QVBoxLayout>

#include "apps/common/dialogs.h"
#include "apps/framework/link/commands.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/windows/buttons.h"
#include "apps/framework/windows/value_box.h"
#include "apps/trailer_ebs/ecu/commands.h"

frmSuspensionCal::frmSuspensionCal(QWidget* parent, ConnectedTrailer& trailer)
    : Form(parent, WindowBehaviour::Texts::AsWritten),
      trailer_(this, trailer),
      result_(trailer.findings.results.SuspensionCalibration),
      height_(new ValueBox("txtHeightCD")),
      read_(this, WhenFree(this, [this] {
              if (!trailer_.IsThere()) return;
              Commands::PostRead(this, ECU_TrailerNKT::ReadHeight, [this](auto counts) { ShowHeight(counts); });
            })) {
  setWindowTitle("Mechanical Suspension Height Sensor Calibration");
  result_ = Outcome::NotPassed;
  auto* attention = new QLabel("Attention !!  Calibration must be performed when the vehicle is UNLADEN !!");
  attention->setStyleSheet("font-weight: bold");
  auto* instruction = new QLabel(
      "Position the lever of the distance sensor horizontally and secure it against the distance sensor linkage.  "
      "Then start calibration !");
  instruction->setWordWrap(true);

  auto* reading = new QHBoxLayout;
  reading->addWidget(new QLabel("Height sensor c-d :"));
  reading->addWidget(height_);
  reading->addStretch(1);
  auto* buttons = new QHBoxLayout;
  buttons->addStretch();
  calibrateFirst_ = AddButton(buttons, "cmdCalHgtSensor0", "Calibrate height sensor c-d", [this] { Calibrate(1); });
  AddButton(buttons, "cmdCalHgtSensor1", "Calibrate height sensor e-f", [this] { Calibrate(2); });
  auto* close = AddButton(buttons, "cmdClose", "&Close", [this] { reject(); });

  auto* rows = new QVBoxLayout(this);
  rows->addWidget(attention);
  rows->addWidget(instruction);
  rows->addWidget(new QLabel("Permissible range for calibration : 1141 - 1486  counts"));
  rows->addLayout(reading);
  rows->addLayout(buttons);
  close->setFocus();

  ShowHeight(std::nullopt);
  WatchLink(this, [this] { ShowHeight(std::nullopt); });
  read_.Start(500);
}

void frmSuspensionCal::ShowHeight(std::optional<int> counts) {
  height_->Display(counts ? QString::number(*counts) : "n/a");
  calibrateFirst_->setEnabled(counts && *counts >= 1141 && *counts <= 1486);
}

void frmSuspensionCal::Calibrate(int sensor) {
  if (LinkIsUp() && !trailer_.IsThere()) return;
  read_.Stop();
  {
    const Operation operation(this);
    ECU_TrailerNKT::KwpStartSession(this);
    const bool calibrated = ECU_TrailerNKT::CalibrateHeightSensor(sensor) && !operation.WasLost();
    if (calibrated && sensor == 1) result_ = Outcome::Passed;
    ECU_TrailerNKT::ClearFaults();
    Dialogs::Say(this, calibrated ? "Height Sensor Calibration Successful." : "Height Sensor Calibration Failed!!",
                 "Height Sensor Calibration");
  }
  reject();
}
