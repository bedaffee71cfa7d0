#include "apps/trailer_ebs/checks/sensor_form.h"

#include <QFormLayout>
#include <QGroupBox>
#include <QPushButton>
#include <atomic>

#include "apps/common/dialogs.h"
#include "apps/common/translation.h"
#include "apps/framework/link/commands.h"
#include "apps/framework/link/warnings.h"
#include "apps/framework/windows/buttons.h"
#include "apps/trailer_ebs/axle_diagram.h"
#include "apps/trailer_ebs/checks/table_cells.h"
#include "apps/trailer_ebs/ecu/commands.h"
#include "apps/trailer_ebs/value_texts.h"

frmSensorOrientation::frmSensorOrientation(QWidget* parent, ConnectedTrailer& trailer)
    : CheckForm(parent, trailer, trailer.findings.results.SensorTest, 800),
      maxSpeeds_(trailer.findings.SensorMaxSpeed),
      steps_(OwnBench(), trailer.findings.SensorMaxSpeed),
      diagram_(new AxleDiagram(AxleDiagram::Numbers::SpinOrder)),
      supply_(new ValueBox("txtSupplyPressure")) {
  setWindowTitle("NKT Plus Sensor Test");
  const AxleLayout layout = LayoutOf(trailerEbs);
  diagram_->Display(layout);
  auto* mounting = new ValueBox("txtMounting");
  mounting->Display(!layout.axles ? "Unknown" : layout.facesRear ? "Rear" : "Forward");

  auto* side = new QFormLayout;
  side->addRow("Supply Pressure (psi)", supply_);
  side->addRow("ECU Facing:", mounting);
  side->addRow(SensorTable());
  auto* values = new QHBoxLayout;
  values->addWidget(diagram_, 1);
  values->addLayout(side);

  auto* buttons = new QHBoxLayout;
  AddButton(
      buttons, "StartButton", "St&art", [this] { Start(); }, "Start Sensor Test");
  auto* stop = AddButton(
      buttons, "StopButton", "St&op", [this] { Stop(); }, "Stop Sensor Test");
  Arrange(values, buttons, "CloseButton", "Close this form", stop);
}

QWidget* frmSensorOrientation::SensorTable() {
  auto* frame = new QGroupBox("Sensors");
  auto* grid = new QGridLayout(frame);
  AddRow(grid, {Cell("Order Expected"), Cell("Order Seen"), Cell("  Max Speed (mph)")});
  const auto& places = steps_.Places();
  for (size_t i = 0; i < 4; ++i) {
    const QString number = QString::number(i + 1);
    const Row row = {new ValueBox("textOrder" + number, 6), new ValueBox("textRPM" + number, 6)};
    AddRow(grid, {Cell(QChar(i < places.size() ? places[i].tire.sensor : '-')), row.seen, row.speed});
    if (i < places.size()) {
      rows_.push_back(row);
      continue;
    }
    row.speed->Display("N/A");
    row.speed->setEnabled(false);
    row.seen->setEnabled(false);
  }
  return frame;
}

void frmSensorOrientation::ShowValues() {
  supply_->Display(trailerEbs.ModulatorCount == 1 ? "n/a" : ValueText(Known(trailerEbs.SupplyPressure), 1));
  diagram_->Highlight(steps_.PromptedPosition());
  for (int i = 0; i < int(rows_.size()); ++i) {
    const auto& [tire, seenAt] = steps_.Places()[i];
    const double speed = maxSpeeds_[ChannelOf(tire.sensor)];
    rows_[i].speed->Display(speed > 0 ? ValueText(speed, 1) : "0");
    if (seenAt)
      rows_[i].seen->Display(" " + QString::number(seenAt), seenAt == i + 1 ? Qt::green : Qt::red);
    else
      rows_[i].seen->Display({});
  }
}

void frmSensorOrientation::BeforeFirstRun() {
  Dialogs::Say(this, T("Secure the vehicle to prevent it from running off and release the hand brake."),
               T("Sensor Test Warning"));
}

// It waits for the further tries, too. The window is a step of an operation, whose end the warning must not wait for.
bool frmSensorOrientation::AfterRun(const LinkWatch& link) {
  constexpr const char* Debt = "wheels released";
  Commands::Forgive(Debt);  // that of an earlier run
  const auto isReleased = std::make_shared<std::atomic<bool>>();
  const auto release = [=] { return *isReleased = ECU_TrailerNKT::ReleaseWheels(link); };
  if (Commands::SendOwed({Debt, "The wheels may still be braked.", release})) return true;
  WaitUntil([&] { return !Commands::IsOwed(Debt) || link.WasLost() || IsClosing(); });
  if (!IsClosing()) Warnings::SayNow();
  return *isReleased;
}
