#include "apps/j1939_viewer/viewer_window.h"

#include <QFontDatabase>
#include <QLabel>
#include <QPlainTextEdit>

#include "apps/common/push_button.h"

namespace {

constexpr int MostLines = 2070, LineLength = 48;
constexpr const char* Title = "J1939 Diagnostics Tesmark";

}  // namespace

frmJ1939_Data::frmJ1939_Data()
    : frmJ1939_Faults(Title, {.title = Title,
                              .description = "Halvane DURNO stand alone J1939 diagnostics",
                              .icon = "data link",
                              .caption = " About J1939 Diagnostics",
                              .version = "1.0"}),
      messages_(new QPlainTextEdit),
      received_(new MessageGrid(BrakesReceived(), "Source")),
      sent_(new MessageGrid(BrakesSent(), "Destination")) {
  messages_->setObjectName("J1939RawData");
  messages_->setReadOnly(true);
  messages_->setLineWrapMode(QPlainTextEdit::NoWrap);
  messages_->setMaximumBlockCount(MostLines);
  auto* columns = new QLabel(" Time (ms)  PGN    SA DA Data");
  auto font = QFontDatabase::systemFont(QFontDatabase::FixedFont);
  font.setPointSize(9);
  messages_->setFont(font);
  columns->setFont(font);
  columns->setIndent(int(messages_->document()->documentMargin()) + messages_->frameWidth());
  received_->setObjectName("grdJ1939_DataRx");
  sent_->setObjectName("grdJ1939_DataTx");
  auto* raw = Frame("SAE J1939 Raw Data", {columns, messages_});
  raw->setMaximumWidth(
      QFontMetrics(font).horizontalAdvance(QString(LineLength + 6, '0')));  // with frame and scroll bar
  above_->addWidget(raw, 1);
  auto* grids = new QVBoxLayout;
  grids->addWidget(Frame("Brakes Received", {received_}), 3);
  grids->addWidget(Frame("Brakes Sent", {sent_}), 5);
  above_->addLayout(grids, 2);
  static_cast<QBoxLayout*>(centralWidget()->layout())->setStretchFactor(above_, 5);

  logging_ = PushButton("cmdLogging", "Start &Logging", "Starts/Stops the recording of all SAE J1939 messages");
  buttons_->insertWidget(0, logging_);
  connect(logging_, &QPushButton::clicked, this, &frmJ1939_Data::ToggleRecording);
  connect(clearScreen_, &QPushButton::clicked, messages_, &QPlainTextEdit::clear);
  connect(&client_, &J1939Client::MessageCame, messages_, &QPlainTextEdit::appendPlainText);
  connect(&client_, &J1939Client::RecordingFull, this, [this] { AfterBusy(this, [this] { SaveLog(); }); });
  Refresh();
  setMinimumSize(1024, 700);
  resize(1270, 870);
}

frmJ1939_Data::~frmJ1939_Data() { delete error_; }

void frmJ1939_Data::Refresh() {
  frmJ1939_Faults::Refresh();
  const auto read = [this](const char* property) { return client_.Value(property); };
  received_->Show(read);
  sent_->Show(read, IsSeen());
}

void frmJ1939_Data::ToggleRecording() {
  if (client_.IsRecording()) return SaveLog();
  client_.StartRecording();
  if (client_.IsRecording()) logging_->setText("&Stop Logging");
}

void frmJ1939_Data::SaveLog() {
  if (!client_.IsRecording()) return;
  client_.SaveRecording(this);
  logging_->setText("Start &Logging");
}

// The program ends with this form when there never was a connection.
void frmJ1939_Data::ReportLinkError() {
  if (!client_.IsConnected()) close();
  if (error_) return error_->activateWindow();
  error_ = new frmRP1210Err(
      nullptr, [this] { return client_.Error(); },
      {.caption = "J1939 Diagnostics Tool", .hasHelp = true, .texts = WindowBehaviour::Texts::AsWritten});
  error_->setAttribute(Qt::WA_DeleteOnClose);
  error_->show();
}
