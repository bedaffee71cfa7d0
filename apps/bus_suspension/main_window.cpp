#include "apps/bus_suspension/main_window.h"

#include "apps/bus_suspension/calibration_form.h"
#include "apps/bus_suspension/fault_table.h"
#include "apps/bus_suspension/level_calibration_form.h"
#include "apps/bus_suspension/outputs.h"
#include "apps/bus_suspension/parameter_file.h"
#include "apps/bus_suspension/parameter_form.h"
#include "apps/bus_suspension/password_form.h"
#include "apps/bus_suspension/sova_status.h"
#include "apps/common/background.h"
#include "apps/common/translation.h"
#include "apps/framework/faults/fault_window.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/memory/memory.h"
#include "apps/framework/memory/save_memory.h"

namespace {

using Status = BusSuspensionStatus;

struct Reading {
  Box box;
  int32_t Status::*value;
};
constexpr Reading Distances[] = {
    {{"txtDistSensorFront", "Front"}, &Status::DistanceFront},
    {{"txtDistSensorRL", "Rear Left"}, &Status::DistanceRearLeft},
    {{"txtDistSensorRR", "Rear Right"}, &Status::DistanceRearRight},
};
constexpr Reading Switches[] = {
    {{"txtLowRide", "Low Ride"}, &Status::LowRide},
    {{"txtHighRide", "High Ride"}, &Status::HighRide},
    {{"txtStopSwitch", "Stop"}, &Status::StopSwitch},
    {{"txtRecoverSwitch", "Recover"}, &Status::RecoverSwitch},
    {{"txtAutoKneeling", "Automatic Kneeling"}, &Status::AutoKneeling},
    {{"txtManualKneeling", "Manual Kneeling"}, &Status::ManualKneeling},
};
constexpr Reading Inputs[] = {
    {{"txtWCLiftStowed", "Wheelchair Lift Unstowed"}, &Status::WheelchairLiftStowed},
    {{"txtPBApplied", "Park Brake Applied"}, &Status::ParkBrakeApplied},
    {{"txtDoorOpen", "Door Open"}, &Status::DoorOpen},
    {{"txtXmissionInNeutral", "Transmission In Neutral"}, &Status::TransmissionNeutral},
    {{"txtServiceBrakeApplied", "Service Brake Applied"}, &Status::ServiceBrakeApplied},
    {{"txtShippingLevel", "Shipping Level"}, &Status::ShippingLevel},
};

const StateTexts SwitchStates = {{"Off", Qt::white}, {"On", Qt::green}, {"Error", Qt::red}};
const StateTexts InputStates = {{"No", Qt::white}, {"Yes", Qt::green}, {"Error", Qt::red}};

std::vector<Box> BoxesOf(std::span<const Reading> readings) {
  std::vector<Box> boxes;
  for (const Reading& reading : readings) boxes.push_back(reading.box);
  return boxes;
}

IdentityLines Identity() {
  return {{"Part Number   : ", FieldText(sovaStatus.PartNumber)},
          {"ECU Revision  : ", FieldText(sovaStatus.SoftwareRevision)},
          {"Manufacture Date  : ", FieldText(sovaStatus.ManufactureDate)},
          {"ECU Type : ", T(EcuTypeName())}};
}

const FaultProfile SovaFaults = {.rows = SovaFaultTable,
                                 .repairText = SovaRepairText,
                                 .reportTitle = "Halvane DURNO SOVA Fault Report",
                                 .reportName = [] { return "SOVA Faults"; },
                                 .identity = Identity,
                                 .countInReports = false};

}  // namespace

frmSOVA::frmSOVA()
    : MainForm({.file = "Wendal.exe",
                .title = "Halvane DURNO Bus SOVA",
                .about = "PC Diagnostics for Halvane DURNO Bus SOVA",
                .connectType = ConnectType::BusSuspension,
                .status = StatusOf(sovaStatus, sovaStatus.SoftwareRevision, UnknownSova),
                .isSilent = [] { return sovaStatus.EcuType == 0; },
                .icon = "bus",
                .lossText = {"Communications are only partially functioning.",
                             "Please check your connections between the PC", "     and the DURNO SOVA ECU."},
                .connectFailedStatus = CheckCable,
                .showsDateAndTime = true}) {
  BuildMenus();
  BuildBoxes();
}

void frmSOVA::BuildMenus() {
  using Source = frmParameters::Source;
  const auto showCalibration = [this] { frmCalDisplay(this, frmCalDisplay::Mode::View).exec(); };
  Menu("SOVA &ECU", EcuEntries());
  Menu("&Display", {{"fault", "&Faults", [this] { frmFaults(this, SovaFaults).exec(); }, NeedsLink, 301},
                    {"calibration values", "&Calibration Values", showCalibration, NeedsLink, 305}});
  Menu("&Component Tests", {{"raise", "&Raise/Lower", [this] { frmRaiseLower(this).exec(); }, NeedsLink, 302},
                            {"lamp", "&Lamps ", [this] { frmLamps(this).exec(); }, NeedsLink, 303},
                            {"outputs", "&Activate Outputs", [this] { frmMiscOutputs(this).exec(); }, NeedsLink, 304}});
  Menu("Cali&bration", {{"display calibration", "&Display Calibration Values", showCalibration, 0, 305},
                        {"calibrate", "&Calibrate Vehicle", [this] { frmCalibrate(this).exec(); }, NeedsLink, 306},
                        {"key in", "&Key In Calibration Values", [this] { KeyInCalibration(); }, NeedsLink, 307}});
  Menu("&Parameters",
       {{"ecu parameters", "&Edit ECU Parameters", [this] { frmParameters::Open(this, Source::Ecu); }, 0, 308},
        {"file parameters", "Edit Parameters On &Hard Drive", [this] { frmParameters::Open(this, Source::File); }, 0,
         309},
        {"download", "&Download From Hard Drive To ECU", [this] { DownloadParameters(); }, NeedsLink, 309}});
  Menu("&Utility",
       {BusMonitorEntry("&Bus Monitor", 311), {"save eeprom", "Save &EEPROM Data", [this] { SaveEeprom(); }, 0, 312}},
       HiddenMenuChord);
  Menu("&Help", HelpEntries("SOVA &Help", 300));

  Toolbar({{"exit", "Exit Diagnostics"},
           {{}, "-"},
           {"restart", "Restart the ECU"},
           {"fault", "View ECU faults"},
           {"outputs", "Activate the SOVA Outputs"},
           {"lamp", "Lamp Activation Menu"},
           {"raise", "Raise/Lower the Vehicle"},
           {"calibrate", "Calibrate the Vehicle"},
           {{}, "-"},
           {.key = "context", .caption = "ABS Help", .icon = "help"}});
}

void frmSOVA::BuildBoxes() {
  Boxes("ECU Information", {{"txtECUType", "ECU Type", "", "", 14},
                            {"txtPartNum", "Part Number"},
                            {"txtMfgDate", "Manufacture Date"},
                            {"txtSWRev", "Software Rev."}});
  Boxes("Faults", {{"txtExistingFaults", "Existing", "Double click to view the faults.", "fault"},
                   {"txtStoredFaults", "Stored", "Double click to view the faults.", "fault"}});
  Boxes("Road Speed", {{"txtRoadSpeed", "(mph)"}});
  NextColumn();
  Boxes("Remote Switches", BoxesOf(Switches));
  Boxes("Voltages", {{"txtSupplyVolts", "Supply"}, {"txtValveRelayVolts", "Valve Relay"}});
  NextColumn();
  Boxes("Input Status", BoxesOf(Inputs));
  Boxes("Distance Sensors", BoxesOf(Distances));
}

bool frmSOVA::ShowEcuIdentity() {
  Display("txtECUType", T(EcuTypeName()));
  DisplayText("txtMfgDate", FieldText(sovaStatus.ManufactureDate));
  DisplayText("txtSWRev", FieldText(sovaStatus.SoftwareRevision));
  DisplayText("txtPartNum", FieldText(sovaStatus.PartNumber));
  return IsSova();
}

// What writes asks again, and says so when it is refused.
void frmSOVA::AfterIdentity() {
  if (!IsSilent()) InBackground(RequestAccess);
}

void frmSOVA::ShowLiveValues() {
  const Status& status = sovaStatus;
  DisplayFaults("txtExistingFaults", status.ActiveFaultCount, Qt::red);
  DisplayFaults("txtStoredFaults", status.InactiveFaultCount, Qt::yellow);
  Display("txtRoadSpeed", QString::number(status.RoadSpeed));
  Display("txtSupplyVolts", Volts(status.SupplyVolts));
  Display("txtValveRelayVolts", Volts(status.ValveRelayVolts));
  for (const auto& [box, value] : Distances)
    Display(box.name, status.*value == NotMeasured ? T("N/A") : QString::number(status.*value));
  for (const auto& [box, value] : Switches) DisplayState(box.name, SwitchStates, status.*value);
  for (const auto& [box, value] : Inputs) DisplayState(box.name, InputStates, status.*value);
}

void frmSOVA::KeyInCalibration() {
  if (AskForAccess(this, AccessPairs::Purpose::Calibration)) frmCalDisplay(this, frmCalDisplay::Mode::KeyIn).exec();
}

void frmSOVA::DownloadParameters() {
  ParameterFile::Download(this);
  if (MaySend()) frmParameters::ReadAgainIfOpen(this);  // else it does so itself, after the reconnect
}

void frmSOVA::SaveEeprom() {
  SaveMemory(this, {.count = 256,
                    .heading = "SOVA EEPROM data for Part Number " + FieldText(sovaStatus.PartNumber),
                    .read = ReadEeprom,
                    .append = true});
}
