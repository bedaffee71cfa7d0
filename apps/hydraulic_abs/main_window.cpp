#include "apps/hydraulic_abs/main_window.h"

#include <QGridLayout>
#include <QGroupBox>
#include <QLabel>

#include "apps/common/dialogs.h"
#include "apps/common/translation.h"
#include "apps/framework/faults/fault_window.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/main_window/ecu_commands.h"
#include "apps/framework/main_window/wheel_speeds.h"
#include "apps/framework/memory/memory.h"
#include "apps/framework/memory/save_memory.h"
#include "apps/hydraulic_abs/bleeding/bleed_procedure.h"
#include "apps/hydraulic_abs/valves_and_outputs.h"
#include "apps/hydraulic_abs/zorl_faults.h"
#include "apps/hydraulic_abs/zorl_status.h"

namespace {

constexpr int Wheels = 4;

// As the polls tell it.
bool HasLearnedNothing() { return MaySend() && zorlStatus.RetarderRelayLearned == 0; }

QString NumberOrNone(int number) { return number == NotMeasured ? T("N/A") : QString::number(number); }

// The ECU has two controllers, each with software of its own.
QWidget* ControllerFrame() {
  auto* frame = new QGroupBox("Controller Information");
  auto* grid = new QGridLayout(frame);
  grid->addWidget(new QLabel("Project #"), 0, 1, Qt::AlignCenter);
  grid->addWidget(new QLabel("Version #"), 0, 2, Qt::AlignCenter);
  for (const auto& [label, number] : {std::pair("Channel", "0"), std::pair("Safety", "1")}) {
    const int row = grid->rowCount();
    grid->addWidget(new QLabel(label), row, 0);
    grid->addWidget(new ValueBox(QString("txtProj") + number, 5), row, 1);
    grid->addWidget(new ValueBox(QString("txtVers") + number, 5), row, 2);
  }
  grid->setColumnStretch(1, 1);
  grid->setColumnStretch(2, 1);
  return frame;
}

}  // namespace

frmZORL::frmZORL()
    : MainForm({.file = ZorlFile,
                .title = "Halvane DURNO Hydraulic ABS",
                .about = "PC Diagnostics for Halvane DURNO Hydraulic ABS",
                .connectType = ConnectType::HydraulicAntilock,
                .status = StatusOf(zorlStatus, zorlStatus.SoftwareRevision, UnknownZorl),
                .isSilent = [] { return AttachedEcu() == Attached::Nobody; },
                .serialNumber = SerialNumberIn({4, 5, 6}),
                .help = {},
                .icon = "hydraulic",
                .aboutCaption = "About PC Diagnostics",
                .lossText = {"Communications are only partially functioning.",
                             "Please check your connections between the PC", "     and the DURNO Hydraulic ABS ECU."},
                .connectFailed = CheckCableAndRestart,
                .connectFailedStatus = CheckCable,
                .showsDateAndTime = true}) {
  BuildMenus();
  BuildBoxes();
}

void frmZORL::BuildMenus() {
  Menu("Tractor &ECU", EcuEntries());
  Menu("&Display", {{"fault", "&Faults", [this] { frmFaults(this, ZorlFaults).exec(); }, NeedsLink}});
  Menu("&Component Tests",
       {{"valve", "&Valves", [this] { frmValves(this).exec(); }, NeedsLink},
        {"misc", "&Actuate Outputs", [this] { frmMiscOutputs(this).exec(); }, NeedsLink},
        {{}, "-"},
        {"reset memorized", "Reset &Memorized",
         [this] { ResetMemorizedComponents(*this, {.pauseMs = 200, .isDone = HasLearnedNothing}); }, NeedsLink}});
  Menu("End of &Line", {{"bleed", "&Bleed Procedure", [this] { frmZORLBleed(this).exec(); }, NeedsLink}});
  Menu("&Utility",
       {{"save eeprom", "Save &EEPROM Data", [this] { SaveEeprom(); }, NeedsLink},
        {"bus monitor", "&Bus Monitor"},
        {"hex command", "&Send Hex Command"},
        {"utilization", "&Utilization"}},
       HiddenMenuChord);
  for (const char* key : {"bus monitor", "hex command", "utilization"}) Allow(key, false);
  Menu("&Help", {{.key = "help", .caption = "ABS &Help", .run = [this] { ShowHelp(0); }, .shortcut = "F1"},
                 {"about", "&About", [this] { ShowAbout(); }}});

  Toolbar({{"exit", "Exit Diagnostics"},
           {{}, "-"},
           {"restart", "Restart the ECU"},
           {"fault", "View ECU faults"},
           {"valve", "Valve Activation Menu"},
           {"misc", "Miscellaneous Output Activation Menu"},
           {{}, "-"},
           {"help", "ABS Help"}});
}

void frmZORL::BuildBoxes() {
  Boxes("ECU Information", {{"txtECUType", "ECU Type"},
                            {"txtPartNum", "Part Number"},
                            {"txtMfgDate", "Manufacture Date"},
                            {"txtSerialNum", "Serial Number"},
                            {"txtSWRev", "Software Rev."}});
  Boxes("Faults", {{"txtExistingFaults", "Existing", "", "fault"}, {"txtStoredFaults", "Stored", "", "fault"}},
        "Double click in this frame to view the faults.", "fault");

  NextColumn();
  Boxes("Voltages", {{"txtUvent", "Battery"}, {"txtUes", "Ignition"}});
  Boxes("Status", {{"txtABSLamp", "ABS Lamp"}, {"txtABSRetarder", "ABS Retarder"}, {"txtABSBrake", "ABS Brake"}});
  Checks("Learned Component", {{"chkRetarderMemorized", "Retarder Relay"}},
         "Indicates components the ECU has seen at least once before.");

  NextColumn();
  wheels_ = new WheelSpeeds({{"Front Left", 0}, {"Front Right", 1}, {"Rear Left", 2}, {"Rear Right", 3}});
  AddFrame(wheels_);
  AddFrame(ControllerFrame());
}

bool frmZORL::ShowEcuIdentity() {
  Display("txtECUType", TypeName("Unknown"));
  DisplayText("txtPartNum", FieldText(zorlStatus.PartNumber));
  DisplayText("txtMfgDate", FieldText(zorlStatus.ManufactureDate));
  DisplayText("txtSerialNum", SerialNumber());
  DisplayText("txtSWRev", FieldText(zorlStatus.SoftwareRevision));
  for (const char* box : {"txtExistingFaults", "txtStoredFaults"}) DisplayText(box, {});
  ShowRecord(UnknownZorl);
  if (AttachedEcu() == Attached::OtherEcu) SetPanel(1, T("Attached Unit Is Not A Hydraulic ECU"));
  return AttachedEcu() == Attached::HydraulicAbs;
}

void frmZORL::AfterIdentity() {
  if (AttachedEcu() != Attached::OtherEcu) return;
  Dialogs::Message(this,
                   "The attached unit is not a Hydraulic ECU.  Please use the proper software to diagnose the ECU.", {},
                   MessageKind::Information);
}

// What another kind of ECU answers to the polls means something else.
void frmZORL::ShowLiveValues() {
  if (AttachedEcu() != Attached::HydraulicAbs) return;
  DisplayFaults("txtExistingFaults", zorlStatus.ActiveFaultCount, Qt::red);
  DisplayFaults("txtStoredFaults", zorlStatus.InactiveFaultCount, Qt::yellow);
  ShowRecord(zorlStatus);
}

void frmZORL::ShowRecord(const HydraulicAntilockStatus& status) {
  Display("txtUvent", Volts(status.BatteryVoltage));
  Display("txtUes", Volts(status.IgnitionVoltage));
  DisplayCheck("chkRetarderMemorized", status.RetarderRelayLearned == 1);
  DisplayState("txtABSLamp", OnOff, status.WarningLampState, Qt::red);
  DisplayState("txtABSBrake", OnOff, status.BrakeControlState);
  DisplayState("txtABSRetarder", OnOff, status.RetarderControlState);
  Display("txtProj0", NumberOrNone(status.ChannelProject));
  Display("txtProj1", NumberOrNone(status.SafetyProject));
  Display("txtVers0", NumberOrNone(status.ChannelVersion));
  Display("txtVers1", NumberOrNone(status.SafetyVersion));
  wheels_->Display(status.WheelSpeed, Wheels);
}

void frmZORL::SaveEeprom() {
  SaveMemory(
      this,
      {.count = 128, .heading = "EEPROM data for vehicle " + SerialNumber(), .read = ReadEeprom, .tellsCancel = false});
}
