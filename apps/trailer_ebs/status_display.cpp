// What the main window shows of the status record.
#include <QFormLayout>
#include <QGridLayout>
#include <QGroupBox>
#include <QRadioButton>

#include "apps/common/translation.h"
#include "apps/framework/link/ecu.h"
#include "apps/trailer_ebs/checks/eol_checks.h"
#include "apps/trailer_ebs/ecu/status_record.h"
#include "apps/trailer_ebs/main_window.h"
#include "apps/trailer_ebs/value_texts.h"

namespace {

const QColor Missing(255, 128, 0);
const StateTexts LampStates = {{"Off", Qt::white}, {"On", Qt::yellow}};

struct PressureBox {
  const char *name, *label;
  double TrailerElectronicBrakeStatus::*psi;
  int decimals = 0;
};
// Row by row, in two columns.
constexpr PressureBox PressureBoxes[] = {
    {"txtSupply", "Supply", &TrailerElectronicBrakeStatus::SupplyPressure, 1},
    {"txtServiceBrake", "Service Brake Demand", &TrailerElectronicBrakeStatus::ServiceBrakeDemand, 1},
    {"txtBrake1Press", "Brake Side 1", &TrailerElectronicBrakeStatus::BrakePressure1},
    {"txtMainBellows", "Bellows - Main Axle", &TrailerElectronicBrakeStatus::MainAxleBellowsPressure},
    {"txtBrake2Press", "Brake Side 2", &TrailerElectronicBrakeStatus::BrakePressure2},
    {"txtSteerBellows", "Bellows - Steering Axle", &TrailerElectronicBrakeStatus::SteeringAxleBellowsPressure},
};

const std::vector<Box> SpeedBoxes = {{"txtSpeed3", "c"}, {"txtSpeed2", "d"}, {"txtSpeed5", "e"}, {"txtSpeed4", "f"}};

std::optional<double> Divided(double value, double divisor) {
  return Known(value) ? std::optional(value / divisor) : std::nullopt;
}

QString ConfigurationText(int sensors, int modulators) {
  const QString first = sensors == 0 ? "" : sensors == 2 || sensors == 4 ? QString::number(sensors) : "?";
  return first + "S/" + (modulators >= 1 && modulators <= 3 ? QString::number(modulators) : "?") + "M";
}

}  // namespace

void frmKORVMain::AddBoxes() {
  Boxes("ECU Information", {{.name = "txtECUType", .label = "System Name", .characters = 19},
                            {"txtMfgDate", "Production Date"},
                            {"txtSerialNum", "Serial Number"},
                            {"txtSWRev", "Software Version"},
                            {"txtPartNum", "Part Number"},
                            {"txtDiagId", "Diagnostic ID"},
                            {"txtConfig", "Configuration"},
                            {"txtOdom", "Odometer"},
                            {"txtTripOdom", "Trip Reading"},
                            {"txtNextService", "Next Service"}});
  Boxes("Faults", {{.name = "txtExistingFaults", .label = "Existing", .opens = "faults"}});
  NextColumn();
  AddFrame(PowerFrame());
  AddFrame(PressureFrame());
  Boxes("Wheel Speed (mph)", SpeedBoxes);
  Boxes("Warning Lamp", {{"txtWarningLamp", "ABS"}});
}

QWidget* frmKORVMain::PowerFrame() {
  auto* sources = new QHBoxLayout;
  voltageSources_ = {new QRadioButton("Permanent"), new QRadioButton("Stop Light")};
  for (auto* source : voltageSources_) {
    source->setObjectName(QString("optVoltageSource%1").arg(sources->count()));
    source->setAttribute(Qt::WA_TransparentForMouseEvents);
    source->setAutoExclusive(false);  // neither, while it is unknown
    source->setFocusPolicy(Qt::NoFocus);
    sources->addWidget(source);
  }
  auto* frame = new QGroupBox("Power");
  auto* rows = new QFormLayout(frame);
  rows->addRow("Voltage", new ValueBox("txtPrimaryVolts"));
  rows->addRow("Source", sources);
  return frame;
}

QWidget* frmKORVMain::PressureFrame() {
  auto* frame = new QGroupBox("Air Pressures (psi)");
  auto* grid = new QGridLayout(frame);
  for (int place = 0; const PressureBox& box : PressureBoxes) {
    auto* label = new QLabel(box.label);
    if (place == 0 || place == 2) secondModulatorLabels_.push_back(label);
    grid->addWidget(label, place / 2, place % 2 * 2);
    grid->addWidget(new ValueBox(box.name, 6), place / 2, place % 2 * 2 + 1);
    ++place;
  }
  return frame;
}

void frmKORVMain::DisplayCompId() {
  constexpr double KmPerMile = 1.609;
  const auto& status = trailerEbs;
  DisplayText("txtECUType", FieldText(status.SystemName));
  for (const auto& [box, text] : {std::pair{"txtMfgDate", FieldText(status.ProductionDate)},
                                  {"txtSerialNum", FieldText(status.SerialNumber)},
                                  {"txtSWRev", FieldText(status.SoftwareVersion)},
                                  {"txtPartNum", FieldText(status.PartNumber)},
                                  {"txtDiagId", FieldText(status.DiagnosticId)}})
    Display(box, text.isEmpty() ? T("N/A") : text, text.isEmpty() ? Missing : Qt::white);
  Display("txtConfig", ConfigurationText(status.SensorCount, status.ModulatorCount));

  // Both come in one block, and only one of them is marked when that wasn't read.
  const auto service = Divided(status.ServiceDistance, KmPerMile);
  DisplayNumber("txtTripOdom", service ? Divided(status.TripDistance, KmPerMile) : std::nullopt, 1);
  DisplayNumber("txtNextService", service, 0);

  for (const EolCheck& check : EolChecks())
    if (check.needs == EolCheck::Needs::TwoModulators) Allow(check.key, status.ModulatorCount != 1);
}

void frmKORVMain::ShowLiveValues() {
  if (upload_ != Upload::None) return ShowAsLive(false);
  const auto& status = trailerEbs;
  DisplayCompId();
  DisplayNumber("txtOdom", Known(status.VehicleDistance), 1);
  if (Known(status.VehicleDistance)) Allow("vxl export", true);
  DisplayNumber("txtPrimaryVolts", Divided(status.SupplyVoltage, 100), 1);
  for (const int source : {0, 1}) voltageSources_[source]->setChecked(status.VoltageSource == source);
  DisplayPressures();
  if (status.SensorCount > 0 && status.ModulatorCount > 0) DisplayWheelSpeeds();
  DisplayState("txtWarningLamp", LampStates, status.WarningLamp);
  DisplayFaults("txtExistingFaults", status.ActiveFaultCount, Qt::red);
}

void frmKORVMain::DisplayPressures() {
  auto status = trailerEbs;
  const bool hasOneModulator = status.ModulatorCount == 1;
  if (hasOneModulator) status.SupplyPressure = status.BrakePressure2 = NotMeasured;
  if (status.SteeringAxleBellowsPressure > HighestPressure) status.SteeringAxleBellowsPressure = NotMeasured;
  for (const PressureBox& box : PressureBoxes) Display(box.name, ValueText(Known(status.*box.psi), box.decimals));
  EnableBox("txtSupply", !hasOneModulator);
  for (auto* label : secondModulatorLabels_) label->setHidden(hasOneModulator);
}

// Up to 1.11 mph a wheel counts as standing. A system with the sensors c and d alone may tell only their speeds.
void frmKORVMain::DisplayWheelSpeeds() {
  for (const Box& box : SpeedBoxes) {
    const auto speed = Known(trailerEbs.WheelSpeed[ChannelOf(*box.label)]);
    const bool isFitted = trailerEbs.SensorCount != 2 || *box.label <= 'd';
    if (speed && *speed <= 1.11)
      Display(box.name, " 0");
    else if (!speed && !isFitted)
      Display(box.name, T("N/A"));
    else
      DisplayNumber(box.name, speed, 1);
  }
}

void frmKORVMain::DisplayNumber(const char* box, std::optional<double> value, int decimals) {
  Display(box, ValueText(value, decimals), value ? Qt::white : Missing);
}
