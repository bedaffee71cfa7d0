#include "apps/hydraulic_brake/shared/main_window.h"

#include "apps/common/background.h"
#include "apps/framework/faults/fault_window.h"
#include "apps/framework/link/broadcasts.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/main_window/ecu_commands.h"
#include "apps/framework/main_window/wheel_speeds.h"
#include "apps/framework/memory/memory.h"
#include "apps/framework/monitors/wheel_speed_graph.h"
#include "apps/framework/outputs/data_link_form.h"
#include "apps/framework/outputs/relay_form.h"
#include "apps/hydraulic_brake/shared/air_gap.h"
#include "apps/hydraulic_brake/shared/lamps_and_outputs.h"
#include "apps/hydraulic_brake/shared/ram_view.h"
#include "apps/hydraulic_brake/shared/system_check.h"
#include "apps/hydraulic_brake/shared/valves.h"

namespace {

constexpr uint8_t RetarderRelay = 10;
constexpr int MainWindowHelp = 100;

// The add-on has its serial number in no memory that could be read again.
std::optional<std::vector<int>> ReadSerialNumber() {
  return ConnectedEcu() == BrakeEcu::PowerBrake ? SerialNumberIn({4, 5, 6})() : std::nullopt;
}

Program ProgramOf(const Variant& variant) {
  return {.file = variant.file,
          .title = variant.title,
          .about = "PC Diagnostics for Halvane DURNO Tractor ABS",
          .connectType = ConnectType::HydraulicBrake,
          .status = StatusOf(brakeStatus, brakeStatus.SoftwareRevision, UnknownBrake()),
          .isSilent = [] { return ConnectedEcu() == BrakeEcu::Silent; },
          .serialNumber = ReadSerialNumber,
          .icon = "hydraulic",
          .lossText = {"Communications are OK between the PC and adapter,",
                       "  but the DURNO Hydraulic Power Brake ECU was not found.  "},
          .connectFailed = CheckCableAndRestart,
          .connectFailedStatus = CheckCable,
          .locksOnLoss = false,
          .hiddenUntilIdentified = true};
}

std::vector<double> GraphSpeeds() { return SpeedsInDisplayOrder(brakeStatus.WheelSpeedRpm, brakeStatus.SensorCount); }

}  // namespace

frmJEXU::frmJEXU(Variant variant) : MainForm(ProgramOf(variant)), variant_(std::move(variant)) {
  BuildMenus();
  BuildBoxes();
}

Item frmJEXU::Entry(const QString& key) {
  const auto componentId = [this] { ShowComponentId(*this, variant_.componentIdTitle, brakeStatus.ComponentId); };
  const std::vector<Item> entries = {
      {"fault", "&Faults", [this] { frmFaults(this, variant_.faults).exec(); }, NeedsLink, 13},
      {"graph", "&Wheel Speed", [this] { frmWheelSpeedGrph(this, variant_.title, GraphSpeeds).exec(); }, NeedsLink, 14},
      {"counters", "&Counters", [this] { frmJEXUCounters(this, variant_.counters).exec(); }, NeedsLink, 101},
      {"air gap", "&Air Gap Size", [this] { frmAirGapSize(this).exec(); }, NeedsLink, 102},
      {"valve", "&Valves", [this] { frmValves(this).exec(); }, NeedsLink, 104},
      {"lamp", "&Lamps ", [this] { frmLamps(this, variant_.lamps).exec(); }, NeedsLink, 105},
      {"relay", "&Relay", [this] { frmRelay(this, RetarderRelay).exec(); }, NeedsLink, 18},
      {"dlink", "&Engine Data Link", [this] { frmDLink(this).exec(); }, NeedsLink, 19},
      {"misc", "&Miscellaneous Outputs", [this] { frmMiscOutputs(this, variant_.outputs).exec(); }, NeedsLink, 106},
      {"reset memorized", "Reset &Memorized", [this] { ResetLearned(); }, NeedsLink, 22},
      {"system check", "&System Check Status", [this] { frmSystemCheckStatus(this, variant_.accessEnd).exec(); },
       NeedsLink, 114},
      {"save eeprom", "Save EE&PROM Data", [this] { SaveEeprom(); }, NeedsLink, 118},
      {"ram", "Display &RAM Data", [this] { ShowRamData(this); }, NeedsLink, 118},
      {"broadcast on", "&Enable Broadcast", [this] { SwitchBroadcast(true); }, NeedsLink, 119},
      {"broadcast off", "&Disable Broadcast", [this] { SwitchBroadcast(false); }, NeedsLink, 119},
      {"component id", "Request &Component ID", componentId, NeedsLink, 120},
  };
  return entries.at(std::ranges::find(entries, key, &Item::key) - entries.begin());
}

void frmJEXU::BuildMenus() {
  auto [display, componentTests, parameters, endOfLine, utility] = variant_.menus(*this);
  display.insert(display.begin(), {Entry("fault"), Entry("graph"), Entry("counters"), Entry("air gap")});
  componentTests.insert(componentTests.begin(), {Entry("valve"), Entry("lamp"), Entry("relay"), Entry("dlink")});
  componentTests.insert(componentTests.end(), {{{}, "-"}, Entry("reset memorized")});
  utility.insert(utility.begin(), {BusMonitorEntry("&Bus Monitor", 3), Entry("save eeprom"), Entry("ram"),
                                   Entry("broadcast on"), Entry("broadcast off"), Entry("component id")});
  auto ecuEntries = EcuEntries();
  std::ranges::find(ecuEntries, "language", &Item::key)->flags |= Hidden;

  Menu("Tractor &ECU", ecuEntries);
  Menu("&Display", display);
  Menu("&Component Tests", componentTests);
  Menu("&Parameters", parameters);
  Menu("EO&L", endOfLine);
  Menu("&Utility", utility, HiddenMenuChord);
  Menu("&Help", HelpEntries("ABS &Help", MainWindowHelp));

  std::vector<Item> buttons = {{"exit", "Exit Diagnostics"},           {"restart", "Restart the ECU"},
                               {"fault", "View ECU faults"},           {"graph", "View the speed graph"},
                               {"valve", "Valve Activation Menu"},     {"lamp", "Lamp Activation Menu"},
                               {"relay", "Relay Activation Menu"},     {"dlink", "Datalink Activation Menu"},
                               {"misc", "Miscellaneous Outputs Menu"}, {"help", "ABS Help"}};
  buttons.insert(buttons.end() - 1, variant_.ownButtons.begin(), variant_.ownButtons.end());
  Toolbar(buttons);
}

void frmJEXU::BuildBoxes() {
  Boxes("ECU Information", {{"txtECUType", "ECU Type"},
                            {"txtPartNum", "Part Number"},
                            {"txtMfgDate", "Manufacture Date"},
                            {"txtSerialNum", "Serial Number"},
                            {"txtSWRev", "Software Rev."}});
  Boxes("Faults", {{"txtExistingFaults", "Existing"}, {"txtStoredFaults", "Stored"}});
  Boxes("Voltages", {{"txtIgnitionVolts", "Ignition"}, {"txtBatteryVolts", "Battery"}});
  Boxes("Road Speed", {{"txtRoadSpeed", "(mph)"}});

  NextColumn();
  // A standing wheel reports 9 rpm.
  wheels_ = new WheelSpeeds({{"Right Front", 0}, {"Left Front", 1}, {"Left 2nd", 2}, {"Right 2nd", 3}}, 10, "< 9");
  AddFrame(wheels_);
  Checks("Learned Component", {{"chkRetarderMemorized", "Retarder Relay"}},
         "Indicates components the ECU has seen at least once before.");
  for (const auto& [title, boxes, startsColumn] : variant_.frames) {
    if (startsColumn) NextColumn();
    Boxes(title, boxes);
  }
}

// Silence at the start is left to the program for the hydraulic ABS. Later it is an ignition that is off.
bool frmJEXU::OnConnected() {
  const auto connected = ConnectedEcu();
  if (connected == BrakeEcu::Silent && hasMetEcu_) return true;
  hasMetEcu_ = true;
  if (std::ranges::find(variant_.keeps, connected) != variant_.keeps.end()) return true;
  nextProgram_ = connected == BrakeEcu::AddOn ? "ZORL_E.exe" : "ZORL.exe";
  return false;
}

bool frmJEXU::ShowEcuIdentity() {
  Display("txtECUType", ConnectedEcu() == BrakeEcu::AddOn ? "ZORL-E" : EcuTypeName(brakeStatus.EcuTypeCode));
  DisplayText("txtMfgDate", FieldText(brakeStatus.ManufactureDate));
  DisplayText("txtSerialNum", FieldText(brakeStatus.SerialNumber));
  DisplayText("txtSWRev", FieldText(brakeStatus.SoftwareRevision));
  DisplayText("txtPartNum", FieldText(brakeStatus.PartNumber));
  if (variant_.identified) variant_.identified(*this);
  return !IsSilent();
}

void frmJEXU::ShowLiveValues() {
  const auto& status = brakeStatus;
  DisplayFaults("txtExistingFaults", status.ActiveFaultCount, Qt::red);
  DisplayFaults("txtStoredFaults", status.StoredFaultCount, Qt::yellow);
  DisplayText("txtRoadSpeed", status.RoadSpeed == NotMeasured ? QString() : NumberText(status.RoadSpeed));
  Display("txtBatteryVolts", Volts(status.BatteryVolts));
  Display("txtIgnitionVolts", Volts(status.IgnitionVolts));
  DisplayCheck("chkRetarderMemorized", status.RetarderRelayLearned == 1);
  DisplayState("txtABSLamp", OnOff, status.AbsLampState, Qt::red);
  DisplayState("txtABSBrake", OnOff, status.AbsBrakeState);
  DisplayState("txtABSRetarder", OnOff, status.AbsRetarderState);
  wheels_->Display(status.WheelSpeedRpm, status.SensorCount);
  if (variant_.showOwnValues) variant_.showOwnValues(*this);
}

void frmJEXU::ResetLearned() {
  const auto readAgain = [] {
    // The add-on is asked all the time what it has learned, the power brake only by reading this word.
    constexpr int LearnedComponents = 0x5D;
    if (ConnectedEcu() == BrakeEcu::PowerBrake) ReadEeprom(LearnedComponents);
  };
  const auto isDone = [=] { return readAgain(), MaySend() && brakeStatus.RetarderRelayLearned == 0; };
  const auto afterwards = [=, this] { readAgain(), EndAccess(variant_.accessEnd); };
  ResetMemorizedComponents(*this, {.isDone = isDone, .afterwards = afterwards});
}

// What is off already may be refused, so the silence counts, too.
void frmJEXU::SwitchBroadcast(bool on) {
  constexpr int SilenceMs = 1500;
  const auto areHeard = [] {
    return brakeStatus.AbsLampState != NotMeasured || brakeStatus.BatteryVolts != NotMeasured;
  };
  const Broadcasts broadcasts{.forget = [] { ForgetBroadcast(brakeStatus); }, .areHeard = areHeard};
  const Operation operation(this);
  bool done = on && broadcasts.Start();
  if (!on && MaySend() && !(done = broadcasts.Stop() == Answer::Accepted)) {
    Pause(SilenceMs, areHeard);
    done = MaySend() && !areHeard();
  }
  const auto entry = T(on ? "&Enable Broadcast" : "&Disable Broadcast").remove('&');
  SetPanel(1, done ? QString() : entry + ": " + T("Critical Error!!"));
}

void frmJEXU::SaveEeprom() {
  auto dump = variant_.dump;
  dump.heading += FieldText(brakeStatus.SerialNumber);
  dump.tellsCancel = false;
  dump.texts = WindowBehaviour::Texts::Translated;
  SaveMemory(this, dump);
}
