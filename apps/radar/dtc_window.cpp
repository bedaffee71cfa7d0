#include "apps/radar/dtc_window.h"

#include <QGridLayout>
#include <QGroupBox>
#include <QHeaderView>
#include <QLabel>
#include <QLineEdit>
#include <QTreeWidget>
#include <algorithm>

#include "apps/common/push_button.h"
#include "apps/radar/messages.h"
#include "apps/radar/support.h"

namespace {

constexpr int LongestClear = 5;  // seconds

int CountOf(const std::optional<std::vector<RadarSession::Fault>>& faults, const char* status) {
  if (!faults) return 0;
  return int(std::ranges::count_if(
      *faults, [&](const RadarSession::Fault& fault) { return StatusText(fault.status) == status; }));
}

QLabel* TextLabel(const char* name, const QString& text = {}) {
  auto* label = new QLabel(text);
  label->setObjectName(name);
  label->setWordWrap(true);
  return label;
}

QLineEdit* ValueBox(const char* name) {
  auto* box = new QLineEdit;
  box->setObjectName(name);
  box->setReadOnly(true);
  box->setFixedWidth(box->fontMetrics().horizontalAdvance(QString(9, '0')));
  return box;
}

}  // namespace

frmDTCs::frmDTCs(QWidget* parent, RadarSession& session, const Identification& sensor)
    : Form(parent, WindowBehaviour::Texts::AsWritten),
      session_(session),
      sensor_(sensor),
      generation_(GenerationOf(sensor.appSoftware)),
      list_(new QTreeWidget),
      active_(TextLabel("lblNumActiveDTCs")),
      stored_(TextLabel("lblNumStoredDTCs")),
      reportPath_(TextLabel("lblReportFilePath")) {
  setWindowTitle("Diagnostic Trouble Codes");
  list_->setObjectName("listDTCs");
  list_->setHeaderLabels({"DTC", "Status", "Error"});
  list_->setRootIsDecorated(false);
  list_->setAlternatingRowColors(true);
  list_->setHorizontalScrollBarPolicy(Qt::ScrollBarAlwaysOff);  // a long text is cut here, and stands whole below

  output_ = PushButton("cmdOutput", "Generate Fault Report");
  clear_ = PushButton("cmdClearFaults", "Clear Faults", "Clear stored faults");
  auto* close = PushButton("cmdClose", "Close");
  for (auto* button : {output_, clear_}) button->setEnabled(false);
  connect(output_, &QPushButton::clicked, this, [this] { SaveReport([] {}); });
  connect(clear_, &QPushButton::clicked, this, &frmDTCs::ClearFaults);
  connect(close, &QPushButton::clicked, this, &QWidget::close);
  connect(list_, &QTreeWidget::itemSelectionChanged, this, &frmDTCs::ShowSelected);

  auto* counts = new QHBoxLayout;
  counts->addWidget(new QLabel("Number of active DTCs:"));
  counts->addWidget(active_);
  counts->addSpacing(24);
  counts->addWidget(new QLabel("Number of stored DTCs:"));
  counts->addWidget(stored_);
  counts->addStretch();
  auto* buttons = new QHBoxLayout;
  for (auto* button : {output_, clear_}) buttons->addWidget(button);
  buttons->addStretch();
  buttons->addWidget(close);
  auto* rows = new QVBoxLayout(this);
  rows->addLayout(counts);
  rows->addWidget(list_, 1);
  rows->addWidget(StatusView());
  rows->addWidget(reportPath_);
  rows->addLayout(buttons);
  setMinimumSize(780, 560);
  Load();
}

QWidget* frmDTCs::StatusView() {
  failure_ = TextLabel("lblError");
  failureName_ = TextLabel("lblNameOfFailure");
  action_ = TextLabel("lblRecAction");
  manual_ = TextLabel("lblMM", Support::ManualNote());
  spn_ = ValueBox("txtSPN");
  fmi_ = ValueBox("txtFMI");
  count_ = ValueBox("txtCount");
  period_ = ValueBox("txtPeriod");

  auto* view = new QGroupBox;
  auto* grid = new QGridLayout(view);
  const std::pair<const char*, QLabel*> texts[] = {
      {"Error:", failure_}, {"Failure Name:", failureName_}, {"Recommended Action:", action_}};
  for (int row = 0; const auto& [caption, text] : texts) {
    text->setAlignment(Qt::AlignTop);
    grid->addWidget(new QLabel(caption), row, 0, Qt::AlignTop);
    grid->addWidget(text, row++, 1, 1, text == action_ ? 1 : 2);
  }
  grid->addWidget(manual_, 3, 0, 1, 2);
  auto* values = new QGridLayout;
  values->setContentsMargins(12, 0, 0, 0);
  const auto add = [&](const char* caption, QWidget* box, const char* unit) {
    const int row = values->rowCount();
    values->addWidget(new QLabel(caption), row, 0);
    values->addWidget(box, row, 1);
    values->addWidget(new QLabel(unit), row, 2);
  };
  add("SPN", spn_, "");
  add("FMI", fmi_, "");
  add("Occurrence Count", count_, generation_ == UnitGeneration::Old ? "(15 max.)" : "(127 max.)");
  add("Time since last occurrence", period_, "hrs");
  grid->addLayout(values, 2, 2, 2, 1, Qt::AlignTop);
  grid->setColumnStretch(1, 1);
  return view;
}

void frmDTCs::Load() {
  session_.Run(
      this, [this] { return session_.ReadFaults(); }, [this](const Faults& faults) { List(faults); });
}

void frmDTCs::List(const Faults& faults) {
  reportIsSaved_ = false;
  faults_ = faults.value_or(std::vector<RadarSession::Fault>());
  list_->clear();
  for (const auto& [key, status] : faults_)
    list_->addTopLevelItem(new QTreeWidgetItem({key, StatusText(status), FailureText(generation_, key)}));
  for (const int column : {0, 1}) list_->resizeColumnToContents(column);  // the text takes the rest
  active_->setText(faults ? QString::number(CountOf(faults, "Active")) : QString());
  stored_->setText(faults ? QString::number(CountOf(faults, "Stored")) : QString());
  for (auto* button : {output_, clear_}) button->setEnabled(faults.has_value());
  failure_->clear();
  ShowDetails({});
  if (!faults) Say(this, "Unable to read DTCs.");
}

void frmDTCs::ShowSelected() {
  const int row = list_->indexOfTopLevelItem(list_->selectedItems().value(0));
  if (row < 0) return;
  const auto key = faults_[row].key;
  failure_->setText(FailureText(generation_, key));
  ShowDetails(Details(generation_, key, std::nullopt));  // until the sensor has told the rest
  session_.Run(
      this, [this, key] { return Details(generation_, key, session_.ReadFaultStatus(key).record); },
      [this](const DtcDetails& details) { ShowDetails(details); });
}

void frmDTCs::ShowDetails(const DtcDetails& details) {
  failureName_->setText(details.failureName);
  action_->setText(details.recommendedAction);
  manual_->setVisible(!details.failureName.isEmpty());
  spn_->setText(details.spn);
  fmi_->setText(details.fmi);
  count_->setText(details.count);
  period_->setText(details.hoursSinceLast);
}

void frmDTCs::SaveReport(const std::function<void()>& then) {
  const Busy busy(this);
  const auto file = Dialogs::SaveFile(this, {.filter = "Text Files (*.txt)|*.txt"});
  if (!file) return then();
  const auto readAll = [this] {
    Reported reported;
    RadarSession::FaultStatus told;
    for (const auto& [key, status] : faults_) {
      if (!told.isSensorLost) told = session_.ReadFaultStatusForSure(key);
      reported.faults.push_back({key, StatusText(status), Details(generation_, key, told.record)});
      if (told.wentUnanswered) reported.unanswered << key;
    }
    return reported;
  };
  session_.Run(
      this, [this, readAll] { return session_.FromTheSameSensor(readAll); },
      [this, file, then](const std::optional<Reported>& reported) {
        reportIsSaved_ = false;
        if (reported)
          WriteReport(*file, *reported);
        else
          Say(this, NotTheSameSensor + "Nothing has been saved.");
        then();
      });
}

void frmDTCs::WriteReport(const QString& file, const Reported& reported) {
  if (!FaultReport(sensor_, active_->text(), stored_->text(), reported.faults).Save(file))
    return Say(this, "The file " + file + " can't be written.");
  reportIsSaved_ = reported.unanswered.isEmpty();
  reportPath_->setText(QString(reportIsSaved_ ? "" : "Incomplete ") + "Fault Report saved to:  " + file);
  if (!reportIsSaved_)
    Say(this, "The report is incomplete: the sensor did not answer for " + reported.unanswered.join(", ") +
                  ".\nCheck the connection, and generate it again before faults are cleared.");
}

void frmDTCs::ClearFaults() {
  const Busy busy(this);
  if (!Dialogs::Ask(this, "Are you sure you want to clear the faults?", "Clear Faults", MessageButtons::YesNo,
                    MessageKind::Confirmation))
    return;
  if (reportIsSaved_) return SendClear();
  const auto warn = [this](const char* text) {
    Dialogs::Say(this, text, "Generate Fault Report First", MessageKind::Warning);
  };
  warn("A fault report must be generated before faults are cleared.");
  SaveReport([this, warn] {
    if (reportIsSaved_)
      SendClear();
    else
      warn("A fault report was not generated, so faults have not been cleared.");
  });
}

void frmDTCs::SendClear() {
  struct Cleared {
    bool done;
    Faults left;
  };
  const auto clear = [this]() -> std::optional<Cleared> {
    if (!session_.IsTheIdentifiedSensor()) return std::nullopt;
    const bool isAccepted = session_.ClearFaults();
    auto left = session_.ReadFaults();
    for (int second = 0; second < LongestClear && isAccepted && CountOf(left, "Stored") > 0; ++second) {
      Clock::Sleep(1000);
      left = session_.ReadFaults();
    }
    // Where nothing is stored, a sensor may refuse the clear.
    return Cleared{left ? CountOf(left, "Stored") == 0 : isAccepted, left};
  };
  session_.Run(this, clear, [this](const std::optional<Cleared>& cleared) {
    if (!cleared) return Say(this, NotTheSameSensor + "The faults have not been cleared.");
    if (!cleared->done) return Say(this, "Unable to clear fault information.");
    Say(this, "All stored faults have been cleared.");
    List(cleared->left);
  });
}
