#include "apps/j1939_viewer/fault_window.h"

#include <QGroupBox>
#include <QMenuBar>

#include "apps/common/dialogs.h"
#include "apps/common/push_button.h"
#include "apps/j1939_viewer/message_rows.h"

namespace {

constexpr int RefreshesUntilSeen = 3;

}  // namespace

QWidget* Frame(const QString& caption, std::initializer_list<QWidget*> content) {
  auto* frame = new QGroupBox(caption);
  auto* rows = new QVBoxLayout(frame);
  rows->setContentsMargins(4, 4, 4, 4);
  for (auto* widget : content) rows->addWidget(widget);
  return frame;
}

frmJ1939_Faults::frmJ1939_Faults(const QString& caption, const AboutText& about)
    : above_(new QHBoxLayout), buttons_(new QHBoxLayout), faults_(new FaultList) {
  setWindowTitle(caption);
  new WindowBehaviour(this, WindowBehaviour::Texts::AsWritten);
  AddMenu(about);

  auto* pause = PushButton("cmdPause", "&Pause", "Stops/Starts reading of messages on the SAE J1939 data bus");
  auto* clearFaults = PushButton("cmdClear", "&Clear Faults",
                                 "Issues a request to JEXU controller to clear both active and inactive faults");
  clearScreen_ = PushButton("cmdClearScreen", "C&lear Screen", "Flushes SAE J1939 Data from buffers");
  auto* exit = PushButton("cmdExit", "E&xit");
  for (auto* button : {pause, clearFaults, clearScreen_}) buttons_->addWidget(button);
  buttons_->setContentsMargins(0, 0, 0, 0);
  auto* onTheBus = new QWidget;
  onTheBus->setLayout(buttons_);
  auto* foot = new QHBoxLayout;
  foot->addWidget(onTheBus);
  foot->addStretch();
  foot->addWidget(exit);
  connect(pause, &QPushButton::clicked, this, [this, pause] {
    client_.Pause(!client_.IsPaused());
    pause->setText(client_.IsPaused() ? "&Resume" : "&Pause");
  });
  connect(clearFaults, &QPushButton::clicked, this, &frmJ1939_Faults::ClearFaults);
  connect(clearScreen_, &QPushButton::clicked, this, &frmJ1939_Faults::ClearScreen);
  connect(exit, &QPushButton::clicked, this, &QWidget::close);

  auto* area = new QWidget;
  auto* rows = new QVBoxLayout(area);
  rows->addLayout(above_);
  rows->addWidget(Frame("Fault Codes", {faults_}), 1);
  rows->addLayout(foot);
  setCentralWidget(area);
  resize(720, 360);

  connect(&client_, &J1939Client::LinkLost, this, [this] { AfterBusy(this, [this] { ReportLinkError(); }); });
  connect(&client_, &J1939Client::ValuesRead, this, [this] {
    unseenRefreshes_ = std::max(0, unseenRefreshes_ - 1);
    Refresh();
  });
}

void frmJ1939_Faults::AddMenu(const AboutText& about) {
  auto* file = menuBar()->addMenu("&File");
  file->addAction("&About", this, [this, about] {
    auto* box = new frmAbout(this, about, WindowBehaviour::Texts::AsWritten);
    box->setAttribute(Qt::WA_DeleteOnClose);
    box->show();
  });
  file->addSeparator();
  file->addAction("E&xit", this, &QWidget::close);
}

void frmJ1939_Faults::Open() {
  show();
  const bool connected = faults_->HasTexts() && client_.Connect();
  buttons_->parentWidget()->setEnabled(connected);
  if (!faults_->HasTexts())
    Dialogs::Say(this, "There was an error opening the database.", windowTitle());
  else if (!connected)
    ReportLinkError();
}

void frmJ1939_Faults::ReportLinkError() {
  Dialogs::Say(this, "Communication Error - Please check connection.", "Communication Error");
}

// The data server keeps the last faults of a control unit that fell silent.
void frmJ1939_Faults::Refresh() {
  faults_->Show(client_.ActiveFaults(), IsSeen() && IsReceived(client_.Value("RedLampStatus")));
}

void frmJ1939_Faults::ClearFaults() {
  client_.ClearFaults();
  client_.ReadValues();
  Refresh();
  faults_->Show({});  // what the bus still reports comes back
}

void frmJ1939_Faults::ClearScreen() {
  client_.ReadValues();
  unseenRefreshes_ = RefreshesUntilSeen;
  Refresh();
}
