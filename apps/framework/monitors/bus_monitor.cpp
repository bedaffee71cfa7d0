#include "apps/framework/monitors/bus_monitor.h"

#include <QCheckBox>
#include <QDir>
#include <QFile>
#include <QFileInfo>
#include <QGroupBox>
#include <QLabel>
#include <QLineEdit>
#include <QPlainTextEdit>
#include <QPushButton>
#include <QScrollBar>
#include <QTabWidget>
#include <QVBoxLayout>

#include "apps/common/dialogs.h"
#include "apps/common/look.h"
#include "apps/common/translation.h"
#include "apps/common/watchers.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/link/link.h"
#include "apps/framework/windows/buttons.h"
#include "platform/root.h"

namespace {

constexpr int FramesPerTick = 101, KeptLines = 500;

bool isRecording = false;
Watchers watchers;

struct FrameText {
  QString frame, idleTime;
};

bool HasConnection() { return ecu.FaultLock() == 0 && ecu.FaultUnlock() == 0; }

// The library fills buffers of blanks and writes no end.
std::optional<FrameText> NextFrame() {
  const auto& settings = BusMonitor::Current();
  QByteArray frame(150, ' '), idle(25, ' ');
  if (ecu.BusMonitorGetData(frame.data(), idle.data(), !settings.timeStamp, !settings.idleTime) != 0) return {};
  const auto text = [](QByteArray buffer) {
    while (buffer.endsWith(' ')) buffer.chop(1);
    return QString::fromLatin1(buffer);
  };
  return FrameText{text(frame), text(idle)};
}

}  // namespace

namespace BusMonitor {

Settings& Current() {
  static Settings settings{.file = SuiteRoot::ProgramFolder() + "/Default.txt", .comments = {}};
  return settings;
}

bool IsRecording() { return isRecording; }

void StartRecord(QWidget* window) {
  isRecording = ecu.BusMonitorStartRecord(QFile::encodeName(Current().file), Current().comments.toUtf8(), 0) == 0;
  watchers.Tell();
  if (!isRecording) Dialogs::Message(window, "The recording could not be started.");
}

void StopRecord(QWidget* window) {
  if (!isRecording) return;
  const bool isWritten = ecu.BusMonitorStopRecord() == 0;
  isRecording = !isWritten && !HasConnection();  // without one it can't be ended yet
  watchers.Tell();
  if (!isWritten) Dialogs::Message(window, "An error occurred while saving");
}

void WatchRecording(QObject* context, std::function<void()> changed) { watchers.Add(context, std::move(changed)); }

}  // namespace BusMonitor

frmBusMonitor::frmBusMonitor(QWidget* parent)
    : Form(parent), text_(new QPlainTextEdit), timer_(this, [this] { ReadFrames(); }) {
  setWindowTitle("Bus Monitor");
  text_->setObjectName("txtMonitor");
  text_->setReadOnly(true);
  text_->setLineWrapMode(QPlainTextEdit::NoWrap);
  text_->setVerticalScrollBarPolicy(Qt::ScrollBarAlwaysOff);
  text_->document()->setDocumentMargin(2);
  QFont font("monospace");
  font.setStyleHint(QFont::TypeWriter);
  text_->setFont(font);

  auto* buttons = new QHBoxLayout;
  options_ = AddButton(buttons, "cmdOptions", "&Options", [this] { frmMonitorOptions(this).exec(); });
  record_ = AddButton(buttons, "cmdDatalog", "St&art Record", [this] { ToggleRecord(); });
  buttons->addStretch();
  AddButton(buttons, "cmdExit", "E&xit", [this] { close(); })->setDefault(true);
  auto* rows = new QVBoxLayout(this);
  rows->addWidget(text_, 1);
  rows->addLayout(buttons);
  resize(760, 420);

  Busy::Spare(this);
  Busy::Watch(this, [this] { ShowRecording(); });
  BusMonitor::WatchRecording(this, [this] { ShowRecording(); });
  ShowRecording();
  ecu.BusMonitorOpen();
  timer_.Start(500);
}

frmBusMonitor::~frmBusMonitor() { ecu.BusMonitorClose(); }

void frmBusMonitor::done(int result) {
  if (std::exchange(hasStarted_, false)) BusMonitor::StopRecord(this);
  Form::done(result);
}

void frmBusMonitor::ReadFrames() {
  if (isMinimized()) return;
  ecu.BusMonitorOpen();  // without a connection the window opens, but not the capture
  bool changed = false;
  for (int count = 0; count < FramesPerTick; ++count) {
    const auto next = NextFrame();
    if (!next) break;
    if (!lines_.isEmpty()) lines_.back() += next->idleTime;  // it passed before this frame
    lines_ << "  " + next->frame;
    changed = true;
  }
  if (lines_.size() > KeptLines) lines_ = lines_.mid(lines_.size() - KeptLines);
  if (changed) ShowLines();
}

void frmBusMonitor::ShowLines() {
  const int fitting = std::max(1, (text_->viewport()->height() - 4) / text_->fontMetrics().lineSpacing());
  text_->setPlainText(lines_.mid(std::max(0, int(lines_.size()) - fitting)).join('\n'));
  text_->verticalScrollBar()->setValue(text_->verticalScrollBar()->maximum());
}

void frmBusMonitor::resizeEvent(QResizeEvent* event) {
  Form::resizeEvent(event);
  ShowLines();
}

void frmBusMonitor::ToggleRecord() {
  hasStarted_ = !BusMonitor::IsRecording();
  hasStarted_ ? BusMonitor::StartRecord(this) : BusMonitor::StopRecord(this);
}

void frmBusMonitor::ShowRecording() {
  const bool recording = BusMonitor::IsRecording();
  record_->setText(T(recording ? "St&op Record" : "St&art Record"));
  setWindowTitle(recording ? T("Bus Monitor:") + " " + BusMonitor::Current().file : T("Bus Monitor"));
  options_->setEnabled(!recording && !Busy::Any());  // its dialog would hold up the operation
}

frmMonitorOptions::frmMonitorOptions(QWidget* parent) : Form(parent) {
  setWindowTitle("Options");
  const auto& settings = BusMonitor::Current();

  auto* display = new QGroupBox("Display Options");
  auto* idleTime = new QCheckBox("Idle Time");
  idleTime->setObjectName("chkIdleTime");
  idleTime->setChecked(settings.idleTime);
  auto* timeStamp = new QCheckBox("Time Stamp");
  timeStamp->setObjectName("chkTimestamp");
  timeStamp->setChecked(settings.timeStamp);
  auto* boxes = new QVBoxLayout(display);
  boxes->addWidget(idleTime);
  boxes->addWidget(timeStamp);
  boxes->addStretch();

  auto* log = new QGroupBox("Data Log File Information");
  auto* file = new QLineEdit(QDir::toNativeSeparators(settings.file));
  file->setObjectName("lblDatalogFileName");
  file->setReadOnly(true);
  const auto chooseFile = [this, file] {
    const QFileInfo current(file->text());
    const auto chosen = Dialogs::SaveFile(this, {.name = current.fileName(), .folder = current.path()});
    if (chosen && !chosen->isEmpty()) file->setText(*chosen);
  };
  auto* comments = new QPlainTextEdit(settings.comments);
  comments->setObjectName("txtDatalogComments");
  auto* rows = new QVBoxLayout(log);
  rows->addWidget(file);
  auto* saveAs = new QHBoxLayout;
  AddButton(saveAs, "cmdSaveAs", "Save &As...", chooseFile);
  saveAs->addStretch();
  rows->addLayout(saveAs);
  rows->addWidget(new QLabel("Comments to be stored at the beginning of the file:"));
  rows->addWidget(comments);

  auto* tabs = new QTabWidget;
  tabs->setObjectName("tbsOptions");
  const auto addTab = [tabs](QWidget* content, const char* title, const char* tip) {
    auto* page = new QWidget;
    (new QVBoxLayout(page))->addWidget(content);
    tabs->setTabToolTip(tabs->addTab(page, title), T(tip));
  };
  addTab(display, "Monitor", "Set Display Options for the Monitor");
  addTab(log, "Data Recorder", "Set Options for Data Recorder");

  const auto apply = [=] {
    BusMonitor::Current() = {file->text(), comments->toPlainText(), timeStamp->isChecked(), idleTime->isChecked()};
  };
  auto* all = new QVBoxLayout(this);
  all->addWidget(tabs);
  AddOptionButtons(this, all, apply, apply);
}
