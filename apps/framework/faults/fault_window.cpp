#include "apps/framework/faults/fault_window.h"

#include <QApplication>
#include <QHeaderView>
#include <QLabel>
#include <QPlainTextEdit>
#include <QShortcut>
#include <QTableWidget>
#include <QVBoxLayout>
#include <algorithm>

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/common/translation.h"
#include "apps/framework/faults/fault_report.h"
#include "apps/framework/link/commands.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/windows/buttons.h"

namespace {

struct Column {
  const char* title;
  int width;
};
enum { Num, Name, Type, Times, Sid, Fmi };
constexpr Column Columns[] = {{"Num", 50}, {"Fault Name", 420}, {"Type", 90}, {"Times", 60}, {"SID", 55}, {"FMI", 55}};

constexpr const char* NoRepairText = "Repair instruction not available for the current fault.";

}  // namespace

frmFaults::frmFaults(QWidget* parent, const FaultProfile& profile)
    : Form(parent),
      profile_(profile),
      untold_(new QLabel),
      grid_(new QTableWidget(0, int(std::size(Columns)))),
      repair_(new QPlainTextEdit),
      due_(this, WhenFree(this, [this] { UpdateIfDue(); })) {
  setWindowTitle("Fault Information");

  grid_->setObjectName("grdFaults");
  grid_->setSelectionBehavior(QAbstractItemView::SelectRows);
  grid_->setSelectionMode(QAbstractItemView::SingleSelection);
  grid_->setEditTriggers(QAbstractItemView::NoEditTriggers);
  grid_->verticalHeader()->hide();
  for (int column = 0; column < int(std::size(Columns)); ++column) {
    grid_->setHorizontalHeaderItem(column, new QTableWidgetItem(Columns[column].title));
    grid_->setColumnWidth(column, Columns[column].width);
  }
  grid_->horizontalHeader()->setSectionResizeMode(Name, QHeaderView::Stretch);
  grid_->horizontalHeader()->setHighlightSections(false);
  untold_->setObjectName("lblUntold");
  repair_->setObjectName("txtRepair");
  repair_->setReadOnly(true);

  auto* buttons = new QHBoxLayout;
  AddButton(buttons, "cmdUpdate", "&Update", [this] { Update(); });
  clear_ = AddButton(buttons, "cmdClearAll", "&Clear Faults", [this] { ClearFaults(); });
  AddButton(buttons, "cmdPrint", "&Print",
            [this] { profile_.print ? profile_.print(this) : PrintFaultReport(this, profile_); });
  AddButton(buttons, "cmdSave", "&Save",
            [this] { profile_.save ? profile_.save(this) : SaveFaultReport(this, profile_); });
  buttons->addStretch();
  AddButton(buttons, "cmdExit", "E&xit", [this] { close(); });

  auto* heading = new QHBoxLayout;
  heading->addWidget(new QLabel("Faults:"), 1);
  heading->addWidget(untold_);

  auto* rows = new QVBoxLayout(this);
  rows->addLayout(heading);
  rows->addWidget(grid_, 3);
  rows->addWidget(new QLabel("Repair Instructions:"));
  rows->addWidget(repair_, 1);
  rows->addLayout(buttons);
  resize(820, 500);

  connect(grid_, &QTableWidget::itemSelectionChanged, this, &frmFaults::ShowRepairText);
  if (profile_.openHelp) {
    const auto click = profile_.opensHelpByDoubleClick ? &QTableWidget::cellDoubleClicked : &QTableWidget::cellClicked;
    connect(grid_, click, this, [this](int, int column) {
      if (column == Name) OpenRepairHelp();
    });
    connect(new QShortcut(QKeySequence("Ctrl+Return"), grid_), &QShortcut::activated, this, &frmFaults::OpenRepairHelp);
  }
  if (const auto list = Faults::Read(); list.faults.empty() || !list.isWhole) UpdateAfterNextCycle();
  Update();
  due_.Start(100);
  if (profile_.opened)
    Timer::Once(this, 0, [this] {
      const Operation operation(this);
      profile_.opened(this);
      Update();
    });
  WatchLink(this, [this] { UpdateAfterNextCycle(); });  // it may be another vehicle's list
}

// The cycle of polls that is under way may have asked for the faults already.
void frmFaults::UpdateAfterNextCycle() { dueCycle_ = PollCycles() + 2; }

void frmFaults::UpdateIfDue() {
  // Reading would take the focus from a file name that is being typed.
  const auto* dialog = QApplication::activeModalWidget();
  if (dialog && dialog->parentWidget() == this) return;
  const bool isDue = dueCycle_ && PollCycles() >= *dueCycle_;
  if (isDue) dueCycle_.reset();
  if (isDue || isWhole_ != Faults::Read().isWhole) Update();
}

void frmFaults::Update() {
  const Operation operation(this);
  if (const auto* fault = Selected()) chosen_ = *fault;
  const auto list = Faults::Read(profile_);
  faults_ = list.faults;
  isWhole_ = list.isWhole;
  untold_->setText(faults_.empty() ? QString() : UntoldText());
  std::stable_partition(faults_.begin(), faults_.end(), [](const FaultRecord& fault) { return !fault.Inactive; });

  grid_->clearContents();
  grid_->setRowCount(int(faults_.size()));
  for (int row = 0; row < grid_->rowCount(); ++row) {
    const auto& fault = faults_[row];
    const auto set = [&](int column, const QString& text) { grid_->setItem(row, column, new QTableWidgetItem(text)); };
    set(Num, QString::number(row + 1));
    set(Name, Faults::Name(profile_, fault));
    set(Type, T(fault.Inactive ? profile_.stored : "ACTIVE"));
    set(Times, Faults::Count(fault));
    set(Sid, QString::number(fault.Code));
    set(Fmi, QString::number(fault.Fmi));
    if (!profile_.openHelp) continue;
    auto link = grid_->font();
    link.setUnderline(true);
    grid_->item(row, Name)->setFont(link);
    grid_->item(row, Name)->setForeground(palette().link());
    grid_->item(row, Name)->setToolTip(T("Opens the repair documents (Ctrl+Enter)"));
  }
  // Where the selected fault is cleared alone, no other one takes the place of the chosen.
  int again = chosen_ && profile_.clearsOne ? -1 : 0;
  for (int row = 0; chosen_ && row < int(faults_.size()); ++row) {
    const auto& fault = faults_[row];
    if (fault.Code != chosen_->Code || fault.Fmi != chosen_->Fmi) continue;
    again = row;
    if (fault.Inactive == chosen_->Inactive) break;  // else an active fault may have healed
  }
  grid_->setCurrentCell(again, 0);
  ShowRepairText();
}

const FaultRecord* frmFaults::Selected() const {
  const int row = grid_->currentRow();
  return row >= 0 && row < int(faults_.size()) ? &faults_[row] : nullptr;
}

QString frmFaults::UntoldText() const {
  if (isWhole_) return {};
  const bool isAwaited = (dueCycle_ || profile_.isToldUnasked) && LinkIsUp() && !Faults::AreForeign();
  return T(isAwaited ? Faults::BeingRead : Faults::Unread);
}

void frmFaults::ShowRepairText() {
  const auto* fault = Selected();
  clear_->setEnabled(fault || faults_.empty() || !profile_.clearsOne);
  if (!fault) return repair_->setPlainText(UntoldText());
  const auto* row = Faults::Find(profile_, *fault);
  const auto text = row ? profile_.repairText(row->repair) : QString();
  repair_->setPlainText(row ? T(text.isEmpty() ? NoRepairText : text) : QString());
}

void frmFaults::OpenRepairHelp() {
  if (const auto* fault = Selected())
    profile_.openHelp(this, Faults::Find(profile_, *fault), Faults::Destination(profile_, *fault));
}

// Only stored faults can be cleared, and those that the control unit refuses to clear may be gone all the same.
bool frmFaults::ListsStored(const std::optional<FaultRecord>& selected) {
  Faults::Await(this, profile_.isToldUnasked);
  Update();
  const auto list = Faults::Read();
  const auto isMeant = [&](const FaultRecord& fault) {
    return !profile_.clearsOne || (selected && fault.Code == selected->Code && fault.Fmi == selected->Fmi);
  };
  return !list.isWhole ||
         std::ranges::any_of(list.faults, [&](const FaultRecord& fault) { return fault.Inactive && isMeant(fault); });
}

void frmFaults::ClearFaults() {
  std::optional<FaultRecord> selected;
  if (const auto* fault = Selected()) selected = chosen_ = *fault;
  const Operation operation(this);
  grid_->setRowCount(0);
  repair_->setPlainText(T(Faults::BeingRead));  // a clear with a reset takes its time
  const bool isExempt =
      !MaySend() && LinkIsUp() && !Faults::AreForeign() && profile_.clearsUnrecognised && profile_.clearsUnrecognised();
  const bool mayClear = MaySend() || isExempt;
  const bool cleared =
      mayClear && InBackground([&] {
        std::optional<ToWhoeverAnswers> exemption;  // any other clear ends with its link
        if (isExempt) exemption.emplace();
        return profile_.clear ? profile_.clear(selected ? &*selected : nullptr) : ecu.ClearAllFaults() == 0;
      });
  UpdateAfterNextCycle();  // a fault may come back at once
  Pause(600);              // for a list that comes unasked
  Update();
  if (cleared || (mayClear && !ListsStored(selected))) return;
  const char* reason = mayClear ? "The ECU has not confirmed it." : "No ECU that this program knows is connected.";
  Dialogs::Message(this, T("An error occurred clearing the faults:  ") + '\n' + T(reason));
}
