#include "apps/tractor_abs/main_window.h"

#include <QMenu>

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/common/form.h"
#include "apps/common/translation.h"
#include "apps/framework/faults/fault_window.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/main_window/ecu_commands.h"
#include "apps/framework/main_window/wheel_speeds.h"
#include "apps/framework/memory/memory.h"
#include "apps/framework/memory/save_memory.h"
#include "apps/framework/monitors/wheel_speed_graph.h"
#include "apps/framework/outputs/data_link_form.h"
#include "apps/framework/outputs/relay_form.h"
#include "apps/framework/windows/modeless.h"
#include "apps/tractor_abs/abs_faults.h"
#include "apps/tractor_abs/abs_status.h"
#include "apps/tractor_abs/aux_activation.h"
#include "apps/tractor_abs/broadcasts.h"
#include "apps/tractor_abs/eeprom_updates.h"
#include "apps/tractor_abs/esc_data.h"
#include "apps/tractor_abs/esc_menu.h"
#include "apps/tractor_abs/hill_start.h"
#include "apps/tractor_abs/lamps.h"
#include "apps/tractor_abs/memorized_data.h"
#include "apps/tractor_abs/pressure_sensor.h"
#include "apps/tractor_abs/rsa_counters.h"
#include "apps/tractor_abs/rsa_parms.h"
#include "apps/tractor_abs/rsc_data.h"
#include "apps/tractor_abs/tire_size.h"
#include "apps/tractor_abs/trailer_brake_valve.h"
#include "apps/tractor_abs/valves.h"

namespace {

constexpr const char* Title = "Halvane DURNO ABS Diagnostics";

constexpr char GenerationC = 'C', GenerationE = 'E';
constexpr uint8_t RelayCode = 1;

// The 24 V types measure their supply behind a divider.
int VoltageFactor() { return absStatus.EcuTypeCode >= 4 && absStatus.EcuTypeCode <= 6 ? 2 : 1; }

// They answer at the same address, and take the same commands for other things.
bool IsHydraulic() { return absStatus.EcuTypeCode >= 7 && absStatus.EcuTypeCode <= 9; }

std::vector<double> Speeds() { return SpeedsInDisplayOrder(absStatus.WheelSpeed, absStatus.SensorCount); }

}  // namespace

frmABSD::frmABSD()
    : MainForm({.file = "ZID.eve",
                .title = Title,
                .about = "PC Diagnostics for Halvane DURNO Tractor ABS",
                .connectType = ConnectType::TractorAntilock,
                .status = StatusOf(absStatus, absStatus.SoftwareId, UnknownAbs),
                .serialNumber = ReadSerialNumber,
                .lossText = {"Communications are only partially functioning.",
                             "Please check your connections between the PC", "     and the DURNO Tractor ABS ECU."}}) {
  BuildMenus();
  BuildBoxes();
}

void frmABSD::BuildMenus() {
  const auto trailerValve = [this](TrailerValveTestMode mode) {
    return [this, mode] { frmTrailerBrakeValve(this, mode).exec(); };
  };
  Menu("Tractor &ECU", EcuEntries());
  display_ = Menu("&Display",
                  {{"fault", "&Faults", [this] { frmFaults(this, AbsFaults).exec(); }, 0, 13},
                   {"graph", "&Wheel Speed", [this] { frmWheelSpeedGrph(this, Title, Speeds).exec(); }, NeedsLink, 14},
                   {"memorized", "&Memorized Data", [this] { frmMemorizedData(this).exec(); }, NeedsLink},
                   {"tire size", "&Tire Size", [this] { frmTireSize(this).exec(); }, NeedsLink},
                   {"rsc data", "&RSC Data", [this] { frmRSCData(this).exec(); }, NeedsLink},
                   {"esc data", "&ESC Data", [this] { frmESCData(this).exec(); }, NeedsLink},
                   {"component id", "&Component ID",
                    [this] { ShowComponentId(*this, "ABS Component Id", absStatus.ComponentId); }, NeedsLink}});
  components_ = Menu(
      "&Component Tests",
      {{"valve", "&Valves", [this] { frmValves(this).exec(); }, NeedsLink, 16},
       {"trailer valve", "&Trailer Brake Valve", trailerValve(TrailerValveTestMode::Standard), NeedsLink, 23},
       {"trailer valve N61", "N6.1 T&railer Brake Valve", trailerValve(TrailerValveTestMode::N61), NeedsLink},
       {"trailer valve ABS", "N6.1 T&BV With ABS Valve", trailerValve(TrailerValveTestMode::WithAbsValve), NeedsLink},
       {"lamp", "&Lamps ", [this] { frmLamps(this).exec(); }, NeedsLink, 17},
       {"relay", "&Relay", [this] { frmRelay(this, RelayCode).exec(); }, NeedsLink, 18},
       {"dlink", "&Engine Data Link", [this] { frmDLink(this).exec(); }, NeedsLink, 19},
       {"pressure", "&Pressure Sensor", [this] { frmPressureSensor(this).exec(); }, NeedsLink},
       {"hill start", "&Hill Start Aid", [this] { frmHillStart(this).exec(); }, NeedsLink},
       {"ATC_off", "&Disable ATC", [this] { SwitchAtc(*this, false, &absStatus.AtcLampStatus); }, NeedsLink, 20},
       {"ATC_on", "Enable &ATC", [this] { SwitchAtc(*this, true, &absStatus.AtcLampStatus); }, NeedsLink, 21},
       {{}, "-"},
       {"reset memorized", "Reset &Memorized",
        [this] {
          ResetMemorizedComponents(*this, {.isDone = [] { return ReadEeprom(31) == 0; },
                                           .afterwards =
                                               [] {
                                                 if (SoftwareIs("N452")) ECU_TractorD::ClearEepromWord29();
                                               }});
        },
        NeedsLink, 22}});
  esc_ = Menu("E&SC Menu", {{"end of line", "&End of Line", [this] { StartEndOfLine(); }, NeedsLink}});

  using namespace ECU_TractorD;
  const auto saveEeprom = [this] { SaveEeprom(); };
  Menu("&Utility",
       {BusMonitorEntry("&Bus Monitor", 3),
        {"decel", "N6.2 Decel Control &Update", [this] { UpdateDecelControl(*this); }, NeedsLink | Hidden, 3},
        {"rsc frame", "N6.2 RSC Frame Update", [this] { UpdateRscFrame(*this); }, NeedsLink},
        {"rsa hbed", "Enable &RSA and HBED (N6.1)", [this] { EnableRsaHbed(*this); }, NeedsLink | Hidden, 3},
        {"save eeprom", "Sa&ve EEPROM Data", saveEeprom, NeedsLink, 3},
        {"plc on", "&Enable PLC Gateway", [this] { SetPlcGateway(*this, true); }, NeedsLink, 4},
        {"plc off", "&Disable PLC Gateway", [this] { SetPlcGateway(*this, false); }, NeedsLink, 5},
        {"aux", "&Activate Aux Outputs", [this] { ShowModeless<frmAuxActivation>(this); }, NeedsLink},
        {"tpm", "&TPM Enable", [this] { EnableTpm(*this); }, NeedsLink},
        {"esc trailer", "Enable ES&C Trailer Brake", [this] { EnableEscTrailerBrake(*this); }, NeedsLink | Hidden},
        {"rsc off", "N62 RSC Disable", [this] { DisableRsc(*this); }, NeedsLink},
        {"hsa pressure", "HSA Pressure Sensor", [this] { UpdateHsaPressureSensor(*this); }, NeedsLink | Hidden},
        {"esc off", "ESC Disable", [this] { DisableEsc(*this); }, NeedsLink}},
       HiddenMenuChord);
  Menu("&RSA/RSC Menu",
       {{"rsa counters", "&Display RSA/RSC Counters", [this] { ShowModeless<frmRSACounters>(this); }, NeedsLink},
        {"rsa parms", "&Edit RSA/RSC Parameters", [this] { ShowModeless<frmRSAParms>(this); }, NeedsLink | Hidden},
        {"rsa eeprom", "&Save EEPROM Data", saveEeprom, NeedsLink}},
       "Alt+F9; Alt+Shift+F9");
  Menu("&Help", HelpEntries());

  Toolbar({{"exit", "Exit Diagnostics"},
           {"restart", "Restart the ECU"},
           {"fault", "View ECU faults"},
           {"graph", "View the speed graph"},
           {"valve", "Valve Activation Menu"},
           {"lamp", "Lamp Activation Menu"},
           {"relay", "Relay Activation Menu"},
           {"dlink", "Datalink Activation Menu"},
           {"ATC_on", "Enable ATC"},
           {"ATC_off", "Disable ATC"},
           {"help", "ABS Help"}});
}

void frmABSD::BuildBoxes() {
  Boxes("ECU Information", {{"txtECUType", "ECU Type"},
                            {"txtConfig", "Configuration"},
                            {"txtPartNum", "Part Number"},
                            {"txtSWRev", "Software Rev."},
                            {"txtSerialNum", "Serial Number"},
                            {"txtMfgDate", "Manufacture Date"},
                            {"txtDataLink", "Data Link", "", "", 20}});
  Boxes("Faults", {{"txtExistingFaults", "Existing", "Double click to view the faults.", "fault"},
                   {"txtStoredFaults", "Stored", "Double click to view the faults.", "fault"}});
  Boxes("Road Speed", {{"txtRoadSpeed", "(mph)"}});

  NextColumn();
  Boxes("Voltages", {{"txtBatteryVolts", "Battery"}, {"txtDiag1Volts", "Diagonal 1"}, {"txtDiag2Volts", "Diagonal 2"}});
  Checks("Learned Components",
         {{"chkATCMemorized", "ATC Valve"},
          {"chkRetarderMemorized", "Retarder Relay"},
          {"chkDataLinkMemorized", "Data Link"}},
         "Indicates components the ECU has seen at least once before.");
  Boxes("Control Status", {{"txtABSBrake", "ABS Brake"},
                           {"txtABSRetarder", "ABS Retarder"},
                           {"txtATCBrake", "ATC Brake"},
                           {"txtATCEngine", "ATC Engine"}});

  NextColumn();
  Boxes("Switches", {{"txtABSSwitch", "ABS"}, {"txtATCSwitch", "ATC"}});
  Boxes("Lamps",
        {{"txtABSLamp", "ABS"}, {"txtATCLamp", "ATC"}, {"txtNKTLamp", "Trailer", "Trailer Warning Lamp Status"}});
  wheels_ = new WheelSpeeds({{"Left Front", 1},
                             {"Right Front", 0},
                             {"Left 2nd", 2},
                             {"Right 2nd", 3},
                             {"Left 3rd", 4, true},
                             {"Right 3rd", 5, true}});
  AddFrame(wheels_);
}

bool frmABSD::ShowEcuIdentity() {
  const auto& status = absStatus;
  const bool isC = status.EcuGeneration == GenerationC;
  const bool sensorsKnown = status.SensorCount == 3 || status.SensorCount == 4 || status.SensorCount == 6;
  const bool modulatorsKnown = status.ModulatorCount >= 2 && status.ModulatorCount <= 6;
  Display("txtECUType", isC ? T("C Version") : EcuTypeName(status.EcuTypeCode));
  Display("txtConfig", (sensorsKnown ? QString::number(status.SensorCount) : "?") + "S/" +
                           (modulatorsKnown ? QString::number(status.ModulatorCount) : "?") + "M");
  DisplayText("txtMfgDate", FieldText(status.ManufactureDate));
  DisplayText("txtSerialNum", FieldText(status.SerialNumber));
  DisplayText("txtSWRev", SoftwareId());
  DisplayText("txtPartNum", FieldText(status.PartNumber));
  Display("txtDataLink", (status.J1939Link == 1   ? "J1939"
                          : status.J1922Link == 1 ? "J1922"
                                                  : T("N/A")) +
                             (status.EscFitted == 1 ? ", ESC" : "") + (status.RscAbsent ? "" : ", RSC") +
                             (status.HsaFitted == 1 ? ", HSA" : ""));
  wheels_->EnableThirdAxle(status.SensorCount >= 6);

  display_->menuAction()->setVisible(!isC);
  components_->menuAction()->setVisible(!isC);
  if (isC) SetPanel(1, T("Version C ECU - Use ProLink or Blink Code"));
  AllowFunctions();
  return sensorsKnown && !IsHydraulic();
}

bool frmABSD::KnowsFaultCodes() const { return IsTractorType() || IsVersionC(); }

void frmABSD::AllowFunctions() {
  const auto& status = absStatus;
  esc_->menuAction()->setEnabled(status.EscFitted == 1);
  Allow("memorized", status.EcuGeneration == GenerationE);
  Allow("rsc data", !status.RscAbsent);
  Allow("esc data", status.EscFitted == 1 && !SoftwareIsAfter("N61"));
  Allow("pressure", status.EscFitted == 1 || !status.RscAbsent || status.HsaFitted == 1);
  Allow("hill start", status.HsaFitted == 1);
}

void frmABSD::ShowLiveValues() {
  const auto& status = absStatus;
  DisplayFaults("txtExistingFaults", status.ActiveFaultCount, Qt::red);
  if (status.EcuGeneration == GenerationC) return;  // tells nothing else

  DisplayFaults("txtStoredFaults", status.InactiveFaultCount, Qt::yellow);
  Display("txtRoadSpeed", status.RoadSpeed == NotMeasured ? T("N/A") : NumberText(status.RoadSpeed));
  const bool tellsTrueVolts =
      status.EcuGeneration == GenerationE || SoftwareId().compare("M327", Qt::CaseInsensitive) >= 0;
  Display("txtBatteryVolts", Volts(status.BatteryVoltage, tellsTrueVolts ? 1 : VoltageFactor()));
  Display("txtDiag1Volts", Volts(status.Diag1Voltage, VoltageFactor()));
  Display("txtDiag2Volts", Volts(status.Diag2Voltage, VoltageFactor()));

  DisplayCheck("chkATCMemorized", status.AtcMemorized == 1);
  DisplayCheck("chkRetarderMemorized", status.RetarderMemorized == 1);
  DisplayCheck("chkDataLinkMemorized", status.DataLinkMemorized == 1);

  DisplayState("txtABSSwitch", OnOff, status.AbsOffRoadSwitch);
  DisplayState("txtABSLamp", OnOff, status.AbsLampStatus, Qt::red);
  DisplayState("txtATCLamp", OnOff, status.AtcLampStatus, Qt::yellow);
  DisplayState("txtNKTLamp", OnOff, status.TrailerLampStatus, Qt::yellow);
  DisplayState("txtABSBrake", OnOff, status.AbsBrakeControl);
  DisplayState("txtABSRetarder", OnOff, status.AbsRetarderControl);
  ShowAtc();
  wheels_->Display(status.WheelSpeed, status.SensorCount);
}

void frmABSD::ShowAtc() {
  const auto& status = absStatus;
  const bool available = status.AtcMemorized & status.DataLinkMemorized;
  const bool isTold = available && status.AtcLampStatus != NotMeasured;
  SetPanel(2, T(!isTold ? "ATC N/A" : status.AtcLampStatus == 1 ? "ATC Disabled" : "ATC Enabled"));
  for (const auto& [box, state] :
       {std::pair("txtATCSwitch", status.AtcSwitch), std::pair("txtATCBrake", status.AtcBrakeControl),
        std::pair("txtATCEngine", status.AtcEngineControl)}) {
    EnableBox(box, available);
    if (available) DisplayState(box, OnOff, state);
  }
}

void frmABSD::SaveEeprom() {
  SaveMemory(this, {.count = 512,
                    .heading = "EEPROM data for vehicle " + FieldText(absStatus.SerialNumber),
                    .read = ReadEeprom,
                    .append = true,
                    .addressDigits = 1,
                    .before = [] { return StopBroadcasts(), true; },
                    .after = ResumeBroadcasts});
}

void frmABSD::StartEndOfLine() {
  std::optional<ECU_TractorD::EolState> state;
  {
    const Operation operation(this);
    Faults::Await(this);
    state = InBackground(ECU_TractorD::GetEscEolState);
  }
  if (!state)
    Dialogs::Say(this, "Unable to read the ECU parameters.", "Read Error", MessageKind::Error);
  else if (*state == ECU_TractorD::EolState::OtherFault)
    Dialogs::Say(this, "The ESC ECU has one or more active faults that must be cleared before proceeding.",
                 "Active Faults Exist", MessageKind::Error);
  else
    frmESCMenu(this).exec();
}
