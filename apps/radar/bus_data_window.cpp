#include "apps/radar/bus_data_window.h"

#include <QFile>
#include <QFontDatabase>
#include <QFormLayout>
#include <QHeaderView>
#include <QLabel>
#include <QLineEdit>
#include <QTableView>

#include "apps/common/push_button.h"
#include "apps/radar/messages.h"
#include "apps/radar/pgn_catalogue.h"
#include "apps/radar/support.h"

namespace {

constexpr const char *Reading = "READING MESSAGES", *Paused = "SELECT MESSAGE TO VIEW PGN DATA";
constexpr int MessagesPerDot = 50, MostDots = 4;

QTableView* MessageList(BusLogModel* model) {
  auto* list = new QTableView;
  list->setObjectName("J1939RawData");
  list->setModel(model);
  list->setFont(QFontDatabase::systemFont(QFontDatabase::FixedFont));
  list->setSelectionBehavior(QTableView::SelectRows);
  list->setSelectionMode(QTableView::SingleSelection);
  list->setShowGrid(false);
  list->setWordWrap(false);
  list->verticalHeader()->hide();
  list->verticalHeader()->setSectionResizeMode(QHeaderView::Fixed);
  list->verticalHeader()->setDefaultSectionSize(list->fontMetrics().height() + 4);
  list->horizontalHeader()->setStretchLastSection(true);
  list->horizontalHeader()->setHighlightSections(false);
  list->horizontalHeader()->setDefaultAlignment(Qt::AlignLeft | Qt::AlignVCenter);
  constexpr int Widths[] = {110, 80, 50, 50};
  for (int column = 0; column < int(std::size(Widths)); ++column) list->setColumnWidth(column, Widths[column]);
  return list;
}

}  // namespace

frmRadarJ1939BusData::frmRadarJ1939BusData()
    : waitForLog_(nullptr,
                  [this] {
                    if (!QFile::exists(log_)) return;
                    waitForLog_.Stop();
                    load_->setEnabled(true);
                  }),
      list_(MessageList(&model_)),
      status_(new QLabel),
      file_(new QLabel) {
  setWindowTitle("Sentora Zeder J1939 Data");
  new WindowBehaviour(this, WindowBehaviour::Texts::AsWritten);
  status_->setObjectName("lblStatus");
  file_->setObjectName("lblFilePath");

  logging_ = PushButton("cmdLogging", "&Start Logging", "Start/Stop the recording of all J1939 messages");
  load_ = PushButton("cmdLoadSavedData", "&Load Saved Data", "Load saved log file J1939 data");
  pause_ = PushButton("cmdPause", "&Pause", "Pause the transmission of J1939 messages to this window");
  auto* clear = PushButton("cmdClearScreen", "&Clear Screen", "Clear the screen");
  auto* exit = PushButton("cmdExit", "&Exit", "Exit and close this window");
  load_->setEnabled(false);
  auto* buttons = new QHBoxLayout;
  for (auto* button : {logging_, load_, pause_, clear}) buttons->addWidget(button);
  buttons->addStretch();
  buttons->addWidget(exit);

  auto* area = new QWidget;
  auto* rows = new QVBoxLayout(area);
  rows->addWidget(status_);
  rows->addWidget(list_, 1);
  rows->addWidget(file_);
  rows->addWidget(Explanation());
  rows->addLayout(buttons);
  setCentralWidget(area);
  resize(720, 600);

  connect(logging_, &QPushButton::clicked, this, &frmRadarJ1939BusData::ToggleRecording);
  connect(load_, &QPushButton::clicked, this, &frmRadarJ1939BusData::LoadLog);
  connect(pause_, &QPushButton::clicked, this, [this] { SetPaused(!client_.IsPaused()); });
  connect(clear, &QPushButton::clicked, this, &frmRadarJ1939BusData::ClearScreen);
  connect(exit, &QPushButton::clicked, this, &QWidget::close);
  connect(list_->selectionModel(), &QItemSelectionModel::currentRowChanged, this,
          [this](const QModelIndex& current) { Explain(current.row()); });
  connect(&client_, &J1939Client::MessageCame, this, &frmRadarJ1939BusData::AddLiveLine);
  connect(&client_, &J1939Client::RecordingFull, this, [this] { AfterBusy(this, [this] { SaveLog(); }); });
  connect(&client_, &J1939Client::LinkLost, this, [this] {
    AfterBusy(this, [this] {
      ReportLinkError();
      close();
    });
  });
}

QWidget* frmRadarJ1939BusData::Explanation() {
  auto* area = new QWidget;
  auto* rows = new QFormLayout(area);
  rows->setContentsMargins(0, 0, 0, 0);
  const auto add = [rows](const char* caption, const char* name) {
    auto* box = new QLineEdit;
    box->setObjectName(name);
    box->setReadOnly(true);
    rows->addRow(caption, box);
    return box;
  };
  pgn_ = add("PGN:", "txtPGN");
  acronym_ = add("Acronym:", "txtPGNAcronym");
  description_ = add("Description:", "txtPGNDesc");
  data_ = add("Data:", "txtData");
  return area;
}

void frmRadarJ1939BusData::Open() {
  show();
  activateWindow();
  if (client_.IsConnected()) return;
  const bool connected = client_.Connect();
  for (auto* button : {logging_, pause_}) button->setEnabled(connected);
  status_->setText(connected ? Reading : "");
  if (!connected) ReportLinkError();
}

void frmRadarJ1939BusData::ReportLinkError() {
  Say(this, "Communication Error - Please check connection.", "Communication Error");
}

void frmRadarJ1939BusData::AddLiveLine() {
  if (messages_++ % MessagesPerDot == 0)
    status_->setText(status_->text().count('.') == MostDots ? Reading : status_->text() + ".");
  model_.AddLiveLine();
  list_->scrollToBottom();
}

void frmRadarJ1939BusData::SetPaused(bool paused) {
  client_.Pause(paused);
  pause_->setText(paused ? "&Resume" : "&Pause");
  status_->setText(paused ? Paused : Reading);
  if (paused) return;
  logging_->setEnabled(true);
  if (!file_->text().isEmpty()) ClearScreen();
}

void frmRadarJ1939BusData::ToggleRecording() {
  if (client_.IsRecording()) return SaveLog();
  client_.StartRecording();
  if (client_.IsRecording()) logging_->setText("&Stop Logging");
}

void frmRadarJ1939BusData::SaveLog() {
  if (!client_.IsRecording()) return;
  SetPaused(true);
  load_->setEnabled(false);
  log_ = client_.SaveRecording(this);
  waitForLog_.Start(100);
  logging_->setText("Start &Logging");
  logging_->setEnabled(false);
  ClearScreen();
}

void frmRadarJ1939BusData::LoadLog() {
  SetPaused(true);
  logging_->setEnabled(client_.IsRecording());
  ClearScreen();
  const Busy busy(this);
  if (!model_.Load(log_)) return Say(this, "The log file " + log_ + " can't be loaded.");
  file_->setText("File Loaded: " + log_);
}

void frmRadarJ1939BusData::ClearScreen() {
  model_.Clear();
  messages_ = 0;
  file_->clear();
  Explain(-1);
}

void frmRadarJ1939BusData::Explain(int row) {
  const auto message = model_.Message(row);
  const auto group = message ? FindPgn(int(message->pgn)) : std::nullopt;
  pgn_->setText(group ? QString::number(message->pgn) : QString());
  acronym_->setText(group ? group->acronym : QString());
  description_->setText(group ? group->description : QString());
  data_->setText(group ? DataText(*message) : QString());
  if (message && !group) Say(this, "PGN information not available. " + Support::ContactLine());
}
