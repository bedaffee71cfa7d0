#include "apps/levelling/main_window.h"

#include "apps/common/background.h"
#include "apps/common/translation.h"
#include "apps/framework/faults/fault_window.h"
#include "apps/framework/memory/save_memory.h"
#include "apps/framework/windows/modeless.h"
#include "apps/levelling/axle_load.h"
#include "apps/levelling/height_calibration.h"
#include "apps/levelling/levelling_faults.h"
#include "apps/levelling/parameters.h"
#include "apps/levelling/pressure_calibration.h"

namespace {

enum HelpContext {
  MainHelp = 200,
  FaultsHelp,
  RaiseLowerHelp,
  HeightHelp,
  PressureHelp,
  ParametersHelp,
  AxleLoadHelp,
  DumpHelp
};

const StateTexts OperatingModes = {
    {"Stop", Qt::white}, {"Manual Lowering", Qt::white},    {"Manual Raising", Qt::white},    {"Not Defined", {}},
    {"Not Defined", {}}, {"Automatic Lowering", Qt::white}, {"Automatic Raising", Qt::white}, {"Error", Qt::red}};
const StateTexts HeightStates = {{"At Ride Height", Qt::white},
                                 {"Above Ride Height", Qt::white},
                                 {"Below Ride Height", Qt::white},
                                 {"Error", Qt::red}};
const StateTexts ValveStates = {
    {"Deactivated", Qt::white}, {"Activated", Qt::white}, {"Not Defined", Qt::white}, {"No Action", Qt::white}};
const StateTexts SwitchStates = {{"Activated", Qt::white}, {"Deactivated", Qt::white}};  // the other way round

bool IsLevellingEcu() { return levellingStatus.EcuTypeCode1 == 18 && levellingStatus.EcuTypeCode2 == 80; }
bool HasPressureSensor() { return levellingStatus.PressureSensorFitted != 0; }

Program ProgramOf(const LevellingVariant& variant) {
  return {.file = variant.file,
          .title = variant.title,
          .about = variant.about,
          .connectType = variant.connectType,
          .status = StatusOf(levellingStatus, levellingStatus.SoftwareRevision, UnknownLevelling),
          .isSilent = [] { return !*levellingStatus.SoftwareRevision && !IsLevellingEcu(); },
          .protocol = {},
          .icon = variant.icon,
          .connectFailed = CheckCableAndRestart,
          .connectFailedStatus = CheckCable,
          .showsAdapterError = false,
          .showsLossForm = false};
}

}  // namespace

frmKIV::frmKIV(const LevellingVariant& variant)
    : MainForm(ProgramOf(variant)), variant_(variant), faults_(LevellingFaults(variant)), mover_(new Mover(this)) {
  BuildMenus();
  BuildBoxes();
}

void frmKIV::BuildMenus() {
  Menu(variant_.ecuMenu, EcuEntries());
  Menu("&Display", {{"fault", "&Faults", [this] { frmFaults(this, faults_).exec(); }, NeedsLink, FaultsHelp}});
  Menu("&Components",
       {{"RaiseLower", "&Raise / Lower", [this] { frmRaiseLower(this, *mover_).exec(); }, NeedsLink, RaiseLowerHelp}});
  Menu("&Modify",
       {{"parameters", "&Parameters", [this] { EditParameters(); }, NeedsLink, ParametersHelp},
        {"height", "&Calibrate Height Sensors", [this] { CalibrateHeight(Qt::NonModal); }, NeedsLink, HeightHelp},
        {"pressure", "Calibrate Pressure &Sensor", [this] { ShowModeless<frmKIVCalPressure>(this, *mover_); },
         NeedsLink, PressureHelp},
        AxleLoadEntry()});
  Menu("&Utility", {{"save eeprom", "Save &EEPROM Data", [this] { SaveEeprom(); }, 0, DumpHelp}}, HiddenMenuChord);
  Menu("&Help", HelpEntries("KIV &Help", MainHelp));

  Toolbar({{"exit", "Exit Diagnostics"},
           {{}, "-"},
           {"restart", "Restart the ECU"},
           {"fault", "View ECU faults"},
           {"RaiseLower", "Raise or Lower"},
           {"Calibrate", "Calibrate the Vehicle", [this] { CalibrateHeight(Qt::ApplicationModal); }, NeedsLink},
           {{}, "-"},
           {"help", "ABS Help"}});
}

Item frmKIV::AxleLoadEntry() {
  const auto entry = [this](const char* key, const char* caption, const AxleCurve& curve) {
    const auto edit = [this, curve] {
      frmKIVAxleLoad(this, session_.Memory(), firstWords_, curve, variant_.offsetTip).exec();
    };
    return Item{key, caption, edit, NeedsLink, AxleLoadHelp};
  };
  if (!variant_.hasTractionCurve) return entry("axle load", "&Axle Load Curve", LiftAxleCurve);
  return {.key = "axle load",
          .caption = "&Axle Load Curve",
          .flags = NeedsLink,
          .helpContext = AxleLoadHelp,
          .entries = {entry("traction curve", "Axles With &Traction", TractionCurve),
                      entry("lift axle curve", "Lift/Tag Axle &Without Traction", LiftAxleCurve)}};
}

void frmKIV::BuildBoxes() {
  Boxes("ECU Information", {{.name = "txtECUType", .label = "ECU Type", .characters = 15},
                            {"txtPartNum", "Part Number"},
                            {"txtMfgDate", "Manufacture Date"},
                            {"txtSerialNum", "Serial Number"},
                            {"txtSWRev", "Software Rev."}});
  Boxes("Faults", {{"txtExistingFaults", "Existing", "Double click to view the faults.", "fault"},
                   {"txtStoredFaults", "Stored", "Double click to view the faults.", "fault"}});

  NextColumn();
  Boxes("Control Status",
        {{.name = "txtOpMode", .label = "Operating Mode", .characters = 22}, {"txtKIVHeight", "KIV Height"}});
  Boxes("Valves", {{"txtMainValve", "Main"}, {"txtBellowValve", "Bellow"}, {"txtTagAxleValve", "Tag Axle"}});
  Boxes("Switches", {{"txtRaisingSwitch", "Raising"}, {"txtLoweringSwitch", "Lowering"}});

  NextColumn();
  Boxes("Sensors", {{"txtHeightSensor", "Height (cnts)"}, {"txtPressureSensor", "Pressure (psi)"}});
  Boxes("Calibration Values", {{"lblLevel1", "High"}, {"lblLevel0", "Normal"}, {"lblLevel2", "Low"}});
}

bool frmKIV::ShowEcuIdentity() {
  const auto& status = levellingStatus;
  Display("txtECUType", IsLevellingEcu() ? T(variant_.ecuType) : "Unknown");
  DisplayText("txtMfgDate", FieldText(status.ManufactureDate));
  DisplayText("txtSerialNum", SerialNumberText());
  DisplayText("txtSWRev", FieldText(status.SoftwareRevision));
  DisplayText("txtPartNum", FieldText(status.PartNumber));
  ShowLevels();
  Allow("pressure", HasPressureSensor());
  EnableBox("txtPressureSensor", HasPressureSensor());
  AllowLiftAxleCurve(!IsSilent() && InBackground(ECU_KIV::ReadLiftAxleFitted));
  return IsLevellingEcu();
}

// With a silent control unit each read would wait for its time-out.
void frmKIV::ShowLevels() {
  const auto levels = IsSilent() ? ECU_KIV::Levels() : InBackground(ECU_KIV::ReadLevels);
  Display("lblLevel0", CountsText(levels.normal));
  Display("lblLevel1", CountsText(levels.high));
  Display("lblLevel2", CountsText(levels.low));
}

void frmKIV::AllowLiftAxleCurve(bool liftAxleFitted) {
  if (variant_.hasTractionCurve) Allow("lift axle curve", liftAxleFitted);
}

void frmKIV::AfterIdentity() {
  session_.Forget();
  if (!IsSilent()) session_.Open();
}

void frmKIV::ShowLiveValues() {
  mover_->NoticeReported();
  const auto& status = levellingStatus;
  DisplayFaults("txtExistingFaults", status.ActiveFaultCount, Qt::red);
  DisplayFaults("txtStoredFaults", status.InactiveFaultCount, Qt::yellow);
  if (status.OperatingMode == 0)
    Display("txtOpMode", T("Stop ").trimmed());  // the state; without the blank the dictionaries give the verb
  else
    DisplayState("txtOpMode", OperatingModes, status.OperatingMode);
  DisplayState("txtKIVHeight", HeightStates, status.HeightState);
  DisplayState("txtMainValve", ValveStates, status.MainValve);
  DisplayState("txtBellowValve", ValveStates, status.BellowValve);
  DisplayState("txtTagAxleValve", ValveStates, status.TagAxleValve);
  DisplayState("txtRaisingSwitch", SwitchStates, status.RaisingSwitch);
  DisplayState("txtLoweringSwitch", SwitchStates, status.LoweringSwitch);
  Display("txtHeightSensor", HeightText());
  const int psi = HasPressureSensor() ? status.Pressure : NotMeasured;
  Display("txtPressureSensor", psi == NotMeasured ? T("N/A") : QString::number(psi, 'f', 1));
}

// Restart leaves the session open: it is what follows a move of the cable, which may not have been noticed yet.
void frmKIV::BeforeDisconnect(Leaving leaving) {
  mover_->Halt(this, [this] {
    if (auto* calibration = FindOpen<frmKIVCalibrate>(this)) calibration->Abandon();
  });
  if (leaving == Leaving::End && MaySend()) session_.End();
}

void frmKIV::EditParameters() {
  ShowModeless<frmKIVParms>(this, session_.Memory(), firstWords_, HasPressureSensor,
                            [this](bool liftAxleFitted) { AllowLiftAxleCurve(liftAxleFitted); });
}

// There is never a second calibration beside one that is open.
void frmKIV::CalibrateHeight(Qt::WindowModality modality) {
  const auto showLevels = [this] { ShowLevels(); };
  if (modality == Qt::NonModal || FindOpen<frmKIVCalibrate>(this))
    ShowModeless<frmKIVCalibrate>(this, *mover_, variant_.endsCalibration, showLevels);
  else
    frmKIVCalibrate(this, *mover_, variant_.endsCalibration, showLevels).exec();
}

void frmKIV::SaveEeprom() {
  const auto firstByteHigh = [](int address) -> std::optional<int> {
    const auto word = ECU_KIV::ReadWordRetried(address);
    if (!word) return std::nullopt;
    return (*word & 0xFF) << 8 | *word >> 8;
  };
  const auto wake = [] {
    RunInBackground([] { ECU_KIV::WakeMemory(0); });
    return true;
  };
  SaveMemory(this, {.count = 256,
                    .heading = "EEPROM data for vehicle " + SerialNumberText(),
                    .read = firstByteHigh,
                    .append = true,
                    .before = wake});
}
