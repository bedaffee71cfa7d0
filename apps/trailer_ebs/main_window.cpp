#include "apps/trailer_ebs/main_window.h"

#include <QScopedValueRollback>
#include <QShortcut>

#include "apps/common/dialogs.h"
#include "apps/common/translation.h"
#include "apps/framework/faults/fault_window.h"
#include "apps/framework/link/operation.h"
#include "apps/trailer_ebs/checks/eol_bit_form.h"
#include "apps/trailer_ebs/checks/eol_checks.h"
#include "apps/trailer_ebs/checks/sign_off.h"
#include "apps/trailer_ebs/checks/tested_trailer.h"
#include "apps/trailer_ebs/ecu/commands.h"
#include "apps/trailer_ebs/ecu/status_record.h"
#include "apps/trailer_ebs/faults/fault_profile.h"
#include "apps/trailer_ebs/modal.h"
#include "apps/trailer_ebs/parameters/wizard.h"
#include "apps/trailer_ebs/recorder/overview.h"
#include "apps/trailer_ebs/reports/eol_report.h"
#include "apps/trailer_ebs/reports/memory_save.h"

using namespace ECU_TrailerNKT;

namespace {

Program TrailerEbsProgram() {
  return {.file = "KORV.exe",
          .title = "Halvane DURNO Trailer QRV Diagnostics",
          .about = "PC Diagnostics for Halvane DURNO Trailer EBS",
          .connectType = ConnectType::TrailerElectronicBrake,
          .status = StatusOf(trailerEbs, trailerEbs.SoftwareVersion),
          .isSilent = IsNobodyIdentified,
          .protocol = {},
          .help = "Trailer.hlp",
          .icon = "trailer",
          .errorLabel = "Message Center:",
          .lossText = {"Communications are only partially functioning.", "Please check your connections between the PC",
                       "     and the DURNO Trailer ABS ECU."},
          .connectFailed = "Please check to make sure the device drivers and libraries are correctly installed.",
          .pollMs = 300,
          .locksOnLoss = false,
          .keepsStatus = true};
}

}  // namespace

frmKORVMain::frmKORVMain() : MainForm(TrailerEbsProgram()) {
  AddMenus();
  AddToolbar();
  AddBoxes();
  connect(new QShortcut(Qt::Key_F1, this), &QShortcut::activated, this, [this] { ShowHelp(500); });
}

// ---- Menus and toolbar

void frmKORVMain::AddMenus() {
  Menu("&Diagnostics", {{"faults", "&Display Faults", [this] { ShowFaults(); }, 0, 502},
                        {"clear faults", "&Clear Faults", [this] { ShowFaults(); }, 0, 502},
                        {"restart", "&Restart ECU Communications", [this] { RestartByHand(); }, 0, 501}});
  Menu("&Sign-off", {{"sign-off", "&Begin Sign-off Procedure", AsTest([this] { SignOff(this, trailer_); }), 0, 503}});
  Menu("&Tests", TestEntries());
  Menu("S&ystem", {{"parameters from ecu", "Edit Parameters From &ECU",
                    [this] { EditParameters(ReadParmsFromECU(this, trailer_)); }, 0, 550},
                   {"parameters from file", "Edit Parameters From &File",
                    [this] { EditParameters(ReadParmsFromFile(this)); }, 0, 551}});
  Menu("&Tools", {{"save memory", "Save &EEPROM Data", WithEcu([this] { SaveMemory(); }), 0, 520},
                  {"reset", "&Reset ECU", WithEcu([this] { ResetAndWait(this); }), 0, 521}});
  Menu("&VXL", {{"vxl overview", "&Display VXL Overview Data", [this] { ShowRecorderOverview(); }, 0, 560},
                {"vxl export", "&Export VXL Data", [this] { WhileUploading([this] { export_.Run(); }); }, 0, 561}});
  Allow("vxl export", false);  // until the odometer is known, which the file's head needs
  Menu("&Utility", UtilityEntries(), HiddenMenuChord);
  Menu("&Help", {{"help", "&Contents", [this] { ShowHelp(0); }, 0, 500},
                 HelpSearchEntry(),
                 {{}, "-"},
                 {"about", "&About PC Diagnostics...", [this] { ShowAbout(); }}});
}

std::vector<Item> frmKORVMain::TestEntries() {
  std::vector<Item> entries;
  for (const EolCheck& check : EolChecks())
    entries.push_back(
        {check.key, check.caption, AsTest([this, &check] { RunCheck(*this, trailer_, check); }), 0, check.helpContext});
  return entries;
}

std::vector<Item> frmKORVMain::UtilityEntries() {
  const auto inSession = [this](void (*command)(QWidget*)) {
    return WithEcu([this, command] {
      KwpStartSession(this);
      command(this);
    });
  };
  return {{"eol bit", "&Set Customer EOL Bit", WithEcu([this] { ShowModal(frmSetEOLBit(this, trailer_)); }), 0, 522},
          BusMonitorEntry("Bus &Monitor", 523),
          DatalogEntry("Start Data&log Only", 523),
          {"disable broadcast", "&Disable Broadcast", inSession(StopBroadcast), 0, 524},
          {"enable broadcast", "Enable &Broadcast", inSession(StartBroadcast), 0, 524}};
}

// Its tests don't tell how they ended.
void frmKORVMain::AddToolbar() {
  const auto testLamp = [this] {
    KwpStartSession(this);
    EolCheckOf("lamp test").show(this, trailer_);
  };
  const auto testSensors = [this] {
    KwpStartSession(this);
    const BroadcastPause pause(this);
    EolCheckOf("sensor test").show(this, trailer_);
  };
  Toolbar({{"exit", "Exit Trailer EBS", [this] { close(); }, Anytime},
           {"print", "Print Fault and Sensor\\Valve Test Information",
            [this] { PrintEolReport(this, trailer_, EolReportKind::Tests); }},
           {"save", "Save Fault and Sensor\\Valve Test Information", [this] { SaveEolReport(this, trailer_); }},
           {"restart", "Restart the Trailer Diagnostics"},
           {"faults", "View the Faults"},
           {{}, "-"},
           {.key = "valve", .caption = "Test Lamp", .run = AsTest(testLamp), .icon = "lamp"},
           {.key = "sensor", .caption = "Test the Sensors", .run = AsTest(testSensors), .icon = "wheel speed"},
           {"help", "Help"}});
}

std::function<void()> frmKORVMain::WithEcu(std::function<void()> run) {
  return [this, run = std::move(run)] {
    const Operation operation(this);
    ShowInPanel(this, {});
    trailer_.Refresh();
    if (!IsClosing()) run();
  };
}

// Another kind of ECU would get the key and the broadcast routine, and let each try time out.
std::function<void()> frmKORVMain::AsTest(std::function<void()> run) {
  return WithEcu([this, run = std::move(run)] {
    if (!LinkIsUp() || MaySend()) return run();
    Dialogs::Say(this, T(NoTrailerEbs), windowTitle(), MessageKind::Warning);
  });
}

void frmKORVMain::RestartByHand() {
  const QScopedValueRollback byHand(restartsByHand_, true);
  RestartECU();
}

void frmKORVMain::ShowFaults() {
  trailer_.Refresh();
  const FaultProfile profile = TrailerEbsFaultProfile(trailer_, this);
  ShowModal(frmFaults(this, profile));
}

void frmKORVMain::EditParameters(const std::optional<LoadedParameters>& parameters) {
  if (!parameters) return;
  ShowModal(ParameterWizard(this, trailer_, *parameters));
  activateWindow();  // the last message and the wizard go so fast that the focus would be nowhere
}

void frmKORVMain::ShowRecorderOverview() {
  trailer_.Refresh();
  ShowModal(frmVXLView(this, trailer_));
}

void frmKORVMain::SaveMemory() {
  WhileUploading([this] { SaveTrailerMemory(this, [this] { return upload_ == Upload::Failed; }); });
}

void frmKORVMain::WhileUploading(const std::function<void()>& run) {
  upload_ = Upload::Running;
  run();
  upload_ = Upload::None;
  ShowAsLive(LinkIsUp());
}

// ---- The link

bool frmKORVMain::OnConnected() {
  trailer_.Identify();
  return true;
}

void frmKORVMain::BeforeDisconnect(Leaving) {
  export_.OnDisconnect();
  if (!restartsByHand_) trailer_.BeforeOwnRestart();
}

bool frmKORVMain::ShowEcuIdentity() {
  DisplayCompId();
  return !IsSilent();
}

void frmKORVMain::AfterIdentity() {
  if (IsSilent()) return;
  KwpStartSession(this);
}

void frmKORVMain::OnLinkCode(int code) {
  export_.OnLinkCode(code);
  if (code == LinkNotice::ExportFailed && upload_ == Upload::Running) upload_ = Upload::Failed;
}
