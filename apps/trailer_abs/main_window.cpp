#include "apps/trailer_abs/main_window.h"

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/common/numbers.h"
#include "apps/common/translation.h"
#include "apps/framework/faults/fault_window.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/main_window/known_ecu.h"
#include "apps/trailer_abs/inspection_report.h"
#include "apps/trailer_abs/kwp_session.h"
#include "apps/trailer_abs/lift_axle.h"
#include "apps/trailer_abs/notebook_window.h"
#include "apps/trailer_abs/parameter_download.h"
#include "apps/trailer_abs/plant_settings.h"
#include "apps/trailer_abs/reconfiguration.h"
#include "apps/trailer_abs/sensor_orientation.h"
#include "apps/trailer_abs/service_information.h"
#include "apps/trailer_abs/tire_calibration.h"
#include "apps/trailer_abs/trailer_faults.h"
#include "apps/trailer_abs/utilities.h"
#include "apps/trailer_abs/valves.h"

namespace {

constexpr const char* SpeedBoxes[] = {"txtRPM0", "txtRPM1", "txtRPM2", "txtRPM3"};  // by Sensor

Program Plovex() {
  return {.file = "Plovex.exe",
          .title = "Halvane DURNO Trailer ABS Diagnostics",
          .about = "PC Diagnostics for Halvane DURNO Trailer ABS",
          .connectType = ConnectType::TrailerAbs,
          .status = StatusOf(trailerStatus, trailerStatus.SoftwareRevision, UnknownTrailer),
          .serialNumber = SerialNumberIn({61, 62, 63}),
          .protocol = {},
          .help = "Trailer.hlp",
          .icon = "trailer",
          .aboutCaption = "About PC Diagnostics",
          .errorLabel = "Message Center:",
          .lossText = {"Communications are only partially functioning.", "Please check your connections between the PC",
                       "     and the DURNO Trailer ABS ECU."},
          .connectFailed = "Please check to make sure the device drivers and libraries are correctly installed.",
          .pollMs = 300};
}

template <class Window>
std::function<void()> Opens(QWidget* parent) {
  return [parent] { Window(parent).exec(); };
}

std::optional<QString> Told(const QString& text) { return text.isEmpty() ? std::nullopt : std::optional(text); }

std::optional<QString> Number(std::optional<double> value, const NumberFormat& format = {}) {
  return value ? std::optional(FormatNumber(*value, format)) : std::nullopt;
}

}  // namespace

frmTrailerNKT::frmTrailerNKT() : MainForm(Plovex()), faults_(TrailerFaults()) {
  faults_.print = [this](QWidget* parent) { Report(parent, frmGetVIN::Purpose::Print); };
  faults_.save = [this](QWidget* parent) { Report(parent, frmGetVIN::Purpose::Save); };
  AddMenus();
  Toolbar({{"exit", "Exit Trailer ABS"},
           {{}, "-"},
           {"print", "Print Fault and Sensor\\Valve Test Information"},
           {"save", "Save Fault and Sensor\\Valve Test Information"},
           {{}, "-"},
           {"restart", "Restart the Trailer Diagnostics"},
           {"faults", "View the Faults"},
           {"valve", "Test Lamp\\Valves"},
           {"sensor", "Test the Sensors"},
           {"notebook", "View the Notebook"},
           {{}, "-"},
           {"help", "Help"}});
  AddBoxes();
}

void frmTrailerNKT::AddMenus() {
  auto entries = EcuEntries();
  entries.insert(entries.begin() + 2, {"save", "&Save", [this] { faults_.save(this); }, NeedsLink, 402});
  entries.insert(entries.begin() + 1, {"print", "&Print", [this] { faults_.print(this); }, NeedsLink, 402});
  Menu("Trailer &ECU", entries);
  Menu("&Display", {{"faults", "&Faults", [this] { frmFaults(this, faults_).exec(); }, NeedsLink, 401}});
  const auto testLiftAxle = [this] { frmSensorOrientation(this, OrientationTest::LiftAxle, unit_, results_).exec(); };
  Menu("&Component Tests",
       {{"valve", "&Valves / Lamp", [this] { frmNKTValves(this, unit_, results_).exec(); }, NeedsLink, 410},
        {"sensor", "&Sensor Test", [this] { frmSensorTest(this, unit_, results_).exec(); }, NeedsLink, 411},
        {"orientation", "Sensor &Orientation Test", [this] { TestOrientation(); }, NeedsLink, 412},
        {"lift orientation", "Sensor Orientation Test For &Lift Axle", testLiftAxle, NeedsLink, 412}});
  Menu("&Modify", {{"service", "&Service Information", Opens<frmServiceInfo>(this), NeedsLink, 420},
                   {"tires", "&Tire Calibration", Opens<frmTireCalibration>(this), NeedsLink, 421},
                   {"reconfigure", "&Reconfigure", [this] { Reconfigure(); }, NeedsLink, 422},
                   {"notebook", "&Notebook", [this] { ShowNotebook(this, reportInfo_); }, NeedsLink, 423},
                   {"lift axle", "&Lift Axle", Opens<frmLiftAxle>(this), NeedsLink, 424},
                   {"plant", "&Plant Location/OEM", Opens<frmPlantOem>(this), NeedsLink, 403},
                   {"download", "&Download GIO Parameters", Opens<frmBLEXDownload>(this), NeedsLink, 425}});
  Menu("&Utility",
       {BusMonitorEntry("&Bus Monitor", 430),
        DatalogEntry("Start &Datalog Only", 430),
        {"code 15", "&Code 15 Fix", [this] { FixChecksum15(this, SinceConnect()); }, 0, 430},
        {"eeprom", "Save &EEPROM Data", [this] { SaveEeprom(this, unit_); }, 0, 430}},
       HiddenMenuChord);
  Menu("&Help", {{.key = "help", .caption = "&Contents", .run = [this] { ShowHelp(0); }, .shortcut = "F1"},
                 HelpSearchEntry(),
                 {{}, "-"},
                 {"about", "&About PC Diagnostics...", [this] { ShowAbout(); }}});
  Allow("eeprom", false);
  AllowFix();
}

// An ECU with a wrong checksum may not tell its configuration. The fix itself asks for the software.
void frmTrailerNKT::AllowFix() { Allow("code 15", unit_.kind != EcuKind::Silent && !WasLostSinceConnect()); }

void frmTrailerNKT::AddBoxes() {
  Boxes("ECU Information", {{.name = "txtECUType", .label = "ECU Type", .characters = 20},
                            {"txtConfig", "Configuration"},
                            {"txtSerialNum", "Serial Number"},
                            {"txtSWRev", "Software Revision"},
                            {"txtPartNum", "Part Number"},
                            {"txtMfgDate", "Manufacture Date"}});
  Boxes("Service Information", {{.name = "txtCurrentMiles", .label = "Current Miles", .opens = "service"},
                                {.name = "txtServiceMiles", .label = "Service Miles", .opens = "service"},
                                {.name = "txtRevsPerMile", .label = "Revs/Mile", .opens = "tires"}});
  NextColumn();
  Boxes("Faults", {{.name = "txtExistingFaults", .label = "Existing", .opens = "faults", .characters = 20},
                   {.name = "txtStoredFaults", .label = "Stored", .opens = "faults"}});
  Boxes("Wheel Sensor Speed (RPM)", {{SpeedBoxes[Ye1], "YE1", "YE1 Wheel Speed in RPM", "sensor"},
                                     {SpeedBoxes[Ye2], "YE2", "YE2 Wheel Speed in RPM", "sensor"},
                                     {SpeedBoxes[Bu1], "BU1", "BU1 Wheel Speed in RPM", "sensor"},
                                     {SpeedBoxes[Bu2], "BU2", "BU2 Wheel Speed in RPM", "sensor"}});
  Boxes("Voltages",
        {{"txtPrimaryVolts", "Primary"}, {"txtSecondaryVolts", "Secondary"}, {"txtInternalVolts", "Internal"}});
}

bool frmTrailerNKT::OnConnected() {
  results_ = {};
  results_.MarkValvesUntested(DescribeEcu());
  return true;
}

bool frmTrailerNKT::ShowEcuIdentity() {
  constexpr const char* Types[] = {"", "Trailer NKT", "Trailer NKT II"};  // by EcuKind
  unit_ = DescribeEcu();
  ShowValue("txtECUType", Told(Types[int(unit_.kind)]));
  ShowValue("txtConfig", unit_.Configuration());
  ShowValue("txtSerialNum", Told(unit_.serialNumber));
  ShowValue("txtSWRev", Told(unit_.revision));
  ShowValue("txtPartNum", Told(unit_.partNumber));
  ShowValue("txtMfgDate", Told(unit_.manufactureDate));
  ShowLiveValues();

  for (const char* key : {"service", "tires", "notebook"}) Allow(key, unit_.hasDistances);
  for (const char* key : {"lift axle", "lift orientation"}) Allow(key, unit_.hasLiftAxle);
  Allow("eeprom", unit_.kind != EcuKind::Silent);  // even when its configuration is unknown
  Allow("orientation", unit_.kind == EcuKind::Kwp);
  AllowFix();
  return unit_.kind != EcuKind::Silent && unit_.IsConfigured();
}

// The KWP ECU tells its service distance only in a session.
void frmTrailerNKT::AfterIdentity() {
  if (unit_.kind == EcuKind::Kwp) {
    const KwpSession session(nullptr);
    if (session.CanRead()) InBackground(Kwp::ReadServiceKm);
  }
}

void frmTrailerNKT::BeforeDisconnect(Leaving) {
  for (const char* key : {"eeprom", "code 15"}) Allow(key, false);
}

void frmTrailerNKT::ShowValue(const char* box, const std::optional<QString>& text, bool isThere) {
  EnableBox(box, isThere);
  if (isThere && text)
    Display(box, *text);
  else
    Display(box, T("N/A"), isThere ? MissingColour : Qt::white);
}

void frmTrailerNKT::ShowLiveValues() {
  ShowAsLive(LinkIsUp() && !KwpSession::Any());
  const auto& status = trailerStatus;
  ShowValue("txtPrimaryVolts", Number(Measured(status.PrimaryVoltage), {1, 1}));
  ShowValue("txtSecondaryVolts", Number(Measured(status.SecondaryVoltage), {1, 1}));
  ShowValue("txtInternalVolts", Number(Measured(status.InternalVoltage), {1, 1}));
  ShowValue("txtCurrentMiles", Number(Miles(status.CurrentKm), {1, 1}), unit_.hasDistances);
  ShowValue("txtServiceMiles", Number(Miles(status.ServiceKm)), unit_.hasDistances);
  ShowValue("txtRevsPerMile", Number(RevsPerMile()), unit_.hasDistances);
  for (const Sensor sensor : Sensors) {
    const auto rpm = Measured(status.WheelSpeed[sensor]);
    ShowValue(SpeedBoxes[sensor], rpm && *rpm <= StandingRpm ? StandingText : Number(rpm, {1, 3, false}),
              unit_.IsConfigured() && unit_.fitted[sensor]);
  }
  if (unit_.kind == EcuKind::Silent) {
    for (const char* box : {"txtExistingFaults", "txtStoredFaults"}) ShowValue(box, std::nullopt);
    return;
  }
  DisplayFaults("txtExistingFaults", status.ActiveFaultCount, Qt::red);
  DisplayFaults("txtStoredFaults", status.InactiveFaultCount, Qt::yellow);
}

void frmTrailerNKT::Report(QWidget* parent, frmGetVIN::Purpose purpose) {
  const KnownEcu source(parent);
  if (frmGetVIN(parent, reportInfo_, purpose).exec() != QDialog::Accepted || !source.ConfirmAfterDialog()) return;
  const Operation operation(parent);
  (purpose == frmGetVIN::Purpose::Save ? SaveInspection : PrintInspection)(parent, reportInfo_, results_, faults_);
}

// One maker of trailers uses the axle control mode.
void frmTrailerNKT::TestOrientation() {
  const bool isAxleControl =
      Registry::GetOEM().contains("Veriz", Qt::CaseInsensitive) && unit_.Is(4, 2) &&
      Dialogs::Message(this,
                       "Caution: This test is only used under special application.  Please see the installation guide "
                       "regarding Axle Control Mode.  Continue?",
                       {}, MessageKind::Plain, MessageButtons::YesNo);
  frmSensorOrientation(this, isAxleControl ? OrientationTest::AxleControl : OrientationTest::Standard, unit_, results_)
      .exec();
}

void frmTrailerNKT::Reconfigure() {
  if (unit_.kind == EcuKind::Kwp) {
    frmReconfigureNKTII(this).exec();
  } else if (ReadReconfigure(this, faults_)) {
    ShowIdentity();
    results_.MarkValvesUntested(unit_);
  }
}
