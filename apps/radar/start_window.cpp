#include "apps/radar/start_window.h"

#include <QGroupBox>
#include <QLabel>
#include <QMenuBar>
#include <QVBoxLayout>

#include "apps/common/com_port_form.h"
#include "apps/common/icons.h"
#include "apps/common/push_button.h"
#include "apps/common/start_up.h"
#include "apps/radar/about.h"
#include "apps/radar/bus_data_window.h"
#include "apps/radar/diagnostics_window.h"
#include "apps/radar/messages.h"

namespace {

QPushButton* Choice(const char* name, const char* caption, const char* purpose, const char* tip, const char* icon) {
  auto* button = new LinkButton(caption, purpose);
  button->setObjectName(name);
  button->setToolTip(tip);
  button->setIcon(Icon(icon));
  button->setIconSize({32, 32});
  return button;
}

QLayout* Heading() {
  auto* logo = new QLabel;
  logo->setObjectName("imgSentoraLogo");
  logo->setPixmap(Icon("radar").pixmap(56, 56));
  auto* title = new QLabel("Sentora Zeder");
  auto font = title->font();
  font.setPointSize(18);
  font.setBold(true);
  title->setFont(font);
  auto* texts = new QVBoxLayout;
  texts->setSpacing(0);
  texts->addStretch();
  texts->addWidget(title);
  texts->addWidget(new QLabel("Diagnostics of the collision safety sensor"));
  texts->addStretch();
  auto* heading = new QHBoxLayout;
  heading->setSpacing(16);
  heading->addWidget(logo);
  heading->addLayout(texts, 1);
  return heading;
}

}  // namespace

frmVescadStartup::frmVescadStartup(RadarSession& session) : session_(session), adapter_(new QLabel) {
  setWindowTitle("Halvane DURNO Sentora Zeder Diagnostics");
  new WindowBehaviour(this, WindowBehaviour::Texts::AsWritten);
  session_.lost = [this] { ReportLostSession(); };

  auto* diagnostics = Choice("cmdDiag", "Diagnostics Information", "Identification, fault codes and parameters",
                             "Load ECU Diagnostics Information Window", "faults");
  auto* busData = Choice("cmdBusData", "J1939 Bus Data", "Record the data bus and look at its messages",
                         "Load J1939 Bus Data Window", "bus monitor");
  auto* exit = Choice("cmdExit", "Exit", "Back to the launcher", "Exit program", "exit");
  connect(diagnostics, &QPushButton::clicked, this, &frmVescadStartup::OpenDiagnostics);
  connect(busData, &QPushButton::clicked, this, &frmVescadStartup::OpenBusData);
  connect(exit, &QPushButton::clicked, this, &frmVescadStartup::LeaveToLauncher);

  auto* choices = new QGroupBox;
  auto* list = new QVBoxLayout(choices);
  for (auto* button : {diagnostics, busData, exit}) list->addWidget(button);
  auto* area = new QWidget;
  auto* rows = new QVBoxLayout(area);
  rows->setContentsMargins(20, 16, 20, 16);
  rows->setSpacing(12);
  rows->addLayout(Heading());
  rows->addWidget(choices);
  rows->addWidget(adapter_);
  choices->setMinimumWidth(400);
  setCentralWidget(area);
  layout()->setSizeConstraint(QLayout::SetFixedSize);
  AddMenu();
  ShowAdapter();
}

frmVescadStartup::~frmVescadStartup() {
  delete diagnostics_;
  delete busData_;
}

void frmVescadStartup::AddMenu() {
  auto* system = menuBar()->addMenu("&System Settings");
  system->addAction("&Adapter Selection", this, [this] {
    auto* form = new frmComPort(this, {.caption = "Adapter Selection",
                                       .frameCaption = "Device Settings:",
                                       .notStored = "exception thrown in RegWriteStr",
                                       .texts = WindowBehaviour::Texts::AsWritten});
    form->setAttribute(Qt::WA_DeleteOnClose);
    connect(form, &QDialog::finished, this, &frmVescadStartup::ShowAdapter);
    form->open();
  });
  system->addSeparator();
  system->addAction("&Exit", this, &QWidget::close);
  menuBar()->addMenu("&Help")->addAction("&About", this, [this] { ShowAbout(this); });
}

void frmVescadStartup::ShowAdapter() {
  const auto chosen = ReadChosenAdapter();
  adapter_->setText("Adapter: " + (chosen.device.isEmpty() ? "not chosen" : chosen.vendor + ", " + chosen.device));
}

void frmVescadStartup::OpenDiagnostics() {
  const bool isNew = !diagnostics_;
  if (isNew) {
    diagnostics_ = new frmVescad(session_);
    diagnostics_->setAttribute(Qt::WA_DeleteOnClose);
  }
  diagnostics_->show();
  diagnostics_->activateWindow();
  // The windows above it may be at work in another session.
  if (isNew || !(session_.IsOpen() || Busy::Any())) diagnostics_->Identify();
}

void frmVescadStartup::OpenBusData() {
  if (!busData_) {
    busData_ = new frmRadarJ1939BusData;
    busData_->setAttribute(Qt::WA_DeleteOnClose);
  }
  busData_->Open();
}

// What runs at the sensor comes to its end, and the launcher finds the adapter free.
void frmVescadStartup::LeaveToLauncher() {
  const auto leave = [this] {
    delete busData_;
    StartUp::RestartLauncher(this, ProgramTitle);
    close();
  };
  AfterBusy(this, [this, leave] {
    session_.Release();
    if (busData_) busData_->close();
    if (diagnostics_) diagnostics_->close();
    session_.Run(
        this, [this] { return session_.Disconnect(), true; }, [this, leave](bool) { AfterBusy(this, leave); });
  });
}

void frmVescadStartup::ReportLostSession() {
  Say(this, "Communication Error");
  if (diagnostics_) diagnostics_->close();  // and with it the windows above it
  if (busData_) busData_->close();
}

void frmVescadStartup::closeEvent(QCloseEvent* event) {
  session_.Release();
  QMainWindow::closeEvent(event);
}
