#include "apps/shell/launcher/main_window.h"

#include <QCloseEvent>
#include <QMenuBar>
#include <QShortcut>
#include <QToolBar>

#include "apps/common/about_box.h"
#include "apps/common/com_port_form.h"
#include "apps/common/dialogs.h"
#include "apps/common/help_viewer.h"
#include "apps/common/registry.h"
#include "apps/common/start_up.h"
#include "apps/common/translation.h"
#include "apps/shell/launcher/password_form.h"
#include "apps/shell/launcher/start_area.h"
#include "apps/shell/launcher/suite_programs.h"

namespace {

constexpr int OwnHelpTopic = 90, DeviceSettingsHelpTopic = 91;

void OfferHelp(QWidget* window, int topic) {
  QObject::connect(new QShortcut(QKeySequence::HelpContents, window), &QShortcut::activated, window,
                   [=] { HelpViewer::Open(window, StartUp::HelpFile(), topic); });
}

// Each line has a translation of its own.
QString Lines(std::initializer_list<const char*> texts) {
  QStringList lines;
  for (const auto* text : texts) lines << T(text);
  return lines.join('\n');
}

}  // namespace

frmMain::frmMain() {
  setWindowTitle("Halvane DURNO Tesmark PC Diagnostics");
  new WindowBehaviour(this);
  startArea_ = new StartArea([this](int entry) { OpenEcu(entry); }, [this] { OpenDeviceSettings(Qt::WindowModal); });
  setCentralWidget(startArea_);
  AddMenus();
  AddToolbar();
}

void frmMain::AddMenus() {
  auto* setup = menuBar()->addMenu("&System Setup");
  setup->addAction("&Language", this, [this] { StartUp::ChooseLanguage(this); });
  auto* ecus = setup->addMenu("Select &ECU");
  for (int entry = 0; entry < int(EcuEntries.size()); ++entry) {
    const auto& ecu = EcuEntries[entry];
    if (entry == SovaCan2)
      ecus->addSeparator();
    else
      ecus->addAction(ecu.caption, QKeySequence(ecu.shortcut), this, [this, entry] { OpenEcu(entry); });
  }
  setup->addAction("&COM Port", this, [this] { OpenDeviceSettings(Qt::WindowModal); });
  setup->addAction("&Password", this, [this] { frmPassword(this).exec(); })->setEnabled(false);
  setup->addSeparator();
  setup->addAction("E&xit", this, &QWidget::close);

  auto* help = menuBar()->addMenu("&Help");
  const auto showHelp = [this] { HelpViewer::Open(this, StartUp::HelpFile()); };
  OfferHelp(this, OwnHelpTopic);
  help->addAction("&Contents", this, showHelp);
  help->addAction("&Search For Help On...", this, showHelp);  // the viewer searches
  help->addAction("System &Information", this, [this] { Start(SystemReport); });
  help->addSeparator();
  help->addAction("&Update Application", this, &frmMain::UpdateApplication);
  help->addSeparator();
  help->addAction("&About", this, [this] {
    frmAbout(this, {.title = StartUp::ProductName,
                    .description = "PC Diagnostic Tools for Windows",
                    .caption = "About Halvane DURNO Tesmark PC Diagnostics",
                    .disclaimer = frmAbout::CopyingWarning})
        .exec();
  });
}

void frmMain::AddToolbar() {
  toolbar_ = addToolBar("Toolbar");
  toolbar_->setMovable(false);
  toolbar_->setContextMenuPolicy(Qt::PreventContextMenu);
  toolbar_->setToolButtonStyle(Qt::ToolButtonTextUnderIcon);
  toolbar_->setIconSize({48, 32});
  const auto add = [&](const QIcon& picture, const char* key, const char* caption, const char* tip, auto run) {
    auto* action = toolbar_->addAction(picture, caption, this, run);
    action->setObjectName(key);
    action->setToolTip(tip);
  };
  add(DrawExit(), "exit", "Exit", "Exit the program", [this] { close(); });
  toolbar_->addSeparator();
  for (int entry = 0; entry < int(EcuEntries.size()); ++entry)
    if (const auto& ecu = EcuEntries[entry]; *ecu.key)
      add(DrawPicture(ecu.picture), ecu.key, ecu.button, ecu.tip, [this, entry] { OpenEcu(entry); });
}

void frmMain::OpenEcu(int entry) {
  const auto& ecu = EcuEntries[entry];
  if (*ecu.protocol && Registry::GetProtocol() != ecu.protocol) {
    const auto text =
        QString(ecu.refusal) + "\n\n" + "Please update the device and/or protocol information in the upcoming window.";
    Dialogs::Say(this, text, StartUp::ProductName);
    OpenDeviceSettings(Qt::NonModal);
  } else if (ecu.program.file) {
    Start(ecu.program);
  } else {
    close();
  }
}

void frmMain::Start(const SuiteProgram& program) {
  switch (Registry::RunRegisteredApp(program.file, program.argument)) {
    case StartResult::Started:
      close();
      break;
    case StartResult::FileMissing:
      Dialogs::Message(this, program.missing);
      break;
    case StartResult::NotRegistered:
    case StartResult::Failed:
      Dialogs::Message(this, Lines({program.notInstalled, program.reinstall}));
      break;
  }
}

void frmMain::UpdateApplication() {
  const auto question = Lines(
      {"You must be connected to the Internet in order for this application to run.",
       "Updating the application files will close the Halvane DURNO PC Diagnostics Application.", "Ok to Close?"});
  if (Dialogs::Message(this, question, StartUp::ProductName, MessageKind::Confirmation, MessageButtons::OkCancel))
    Start(Updater);
}

void frmMain::OpenDeviceSettings(Qt::WindowModality modality) {
  if (!deviceSettings_) {
    deviceSettings_ = new frmComPort(this);
    deviceSettings_->setAttribute(Qt::WA_DeleteOnClose);
    OfferHelp(deviceSettings_, DeviceSettingsHelpTopic);
    connect(deviceSettings_, &QDialog::finished, startArea_, &StartArea::Refresh);
    deviceSettings_->setWindowModality(modality);
  }
  deviceSettings_->show();
  deviceSettings_->activateWindow();
}

bool frmMain::event(QEvent* event) {
  const bool done = QMainWindow::event(event);
  if (event->type() == QEvent::Show || event->type() == QEvent::LanguageChange) {
    startArea_->Refresh();
    startArea_->setMinimumWidth(toolbar_->sizeHint().width());  // all its buttons stay in sight
  }
  return done;
}

void frmMain::closeEvent(QCloseEvent* event) {
  Registry::SetLanguage(int16_t(Translation::CurrentLanguage()));
  QMainWindow::closeEvent(event);
}
