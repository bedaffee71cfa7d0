#include "apps/hydraulic_brake/shared/counters.h"

#include <QFormLayout>
#include <QGridLayout>
#include <QGroupBox>
#include <QPushButton>

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/common/translation.h"
#include "apps/framework/windows/buttons.h"
#include "apps/hydraulic_brake/shared/brake_ecu.h"

namespace {

std::optional<QStringList> ReadBrakeEvents() {
  double gentle = 0;
  int medium = 0, hard = 0;
  if (!Retried([&] { return ecu.JEXU_ReadBrakeEventCounters(&gentle, &medium, &hard) == 0; })) return std::nullopt;
  const auto text = [](double count) { return count == NotMeasured ? "??" : QString::number(count, 'f', 0); };
  return QStringList{text(gentle), text(medium), text(hard)};
}

}  // namespace

CounterReading Counter(CounterReading::Row row, uint8_t command, bool needsNewSoftware) {
  const auto read = [command]() -> std::optional<QStringList> {
    const auto count = ReadValue<int>(ecu.JEXU_ReadCounter, command);
    return count ? std::optional(QStringList{QString::number(*count)}) : std::nullopt;
  };
  return {{row}, read, needsNewSoftware};
}

CounterGroup BrakeEventCounters() {
  return {.title = "Brake Event Counters",
          .readings = {{.rows = {{"txtDecelLow", "Decel < 0.2 g"},
                                 {"txtDecelMid", "Decel  0.2 g - 0.5 g"},
                                 {"txtDecelHigh", "Decel > 0.5 g"}},
                        .read = ReadBrakeEvents}},
          .clears = {{"cmdClearCounters", "Clear &Counters", 53, {"txtDecelLow", "txtDecelMid", "txtDecelHigh"}}}};
}

CounterReading AbsEvents() { return Counter({"txtABSEvents", "ABS Events"}, 58); }
CounterReading IgnitionCycles() { return Counter({"txtIgnitionCycles", "Ignition Cycles"}, 62); }

std::optional<std::pair<double, double>> ReadPumpTimes() {
  std::pair<double, double> times;
  if (!Retried([&] { return ecu.JEXU_ReadPumpMotorHours(&times.first, &times.second) == 0; })) return std::nullopt;
  return times;
}

frmJEXUCounters::frmJEXUCounters(QWidget* parent, const std::vector<CounterGroup>& groups)
    : MemoryForm(parent, "JEXU Counters", {.unread = "??", .window = WindowBehaviour::Texts::Translated}) {
  auto* places = new QGridLayout;
  for (int i = 0; i < int(groups.size()); ++i) places->addWidget(Frame(groups[i]), i / 2, i % 2);
  auto* below = new QFormLayout;
  AddRows(below, Counter({"txtOperatingTime", "Operating Time (hours)"}, 55));
  places->addLayout(below, places->rowCount(), 0);
  Content()->addLayout(places);
}

QWidget* frmJEXUCounters::Frame(const CounterGroup& group) {
  auto* frame = new QGroupBox(group.title);
  auto* layout = new QVBoxLayout(frame);
  auto* rows = new QFormLayout;
  layout->addLayout(rows);
  for (const auto& reading : group.readings) AddRows(rows, reading);
  layout->addStretch();
  if (group.note) layout->addWidget(new QLabel(group.note));
  for (const auto& clear : group.clears) AddButton(layout, clear.name, clear.caption, [this, clear] { Clear(clear); });
  return frame;
}

void frmJEXUCounters::AddRows(QFormLayout* rows, const CounterReading& reading) {
  std::vector<ValueBox*> boxes;
  for (const auto& [name, label] : reading.rows) rows->addRow(label, boxes.emplace_back(new ValueBox(name)));
  // No texts: this control unit doesn't have these counters.
  const auto read = [reading] { return reading.needsNewSoftware && HasOldSoftware() ? QStringList() : reading.read(); };
  AddReading(boxes, read, [this, boxes, rows = reading.rows](const QStringList& texts) {
    for (size_t i = 0; i < boxes.size(); ++i) {
      boxes[i]->Display(texts.value(i, T("N/A")));
      boxes[i]->setEnabled(!texts.isEmpty());
      counts_[rows[i].name] = texts.value(i);
    }
  });
}

// The control unit may refuse to clear what is 0.
void frmJEXUCounters::Clear(const CounterGroup::Clear& clear) {
  const auto isCleared = [this](const char* row) {
    bool isNumber = false;
    return !row || (counts_[row].toDouble(&isNumber) == 0 && isNumber);
  };
  const auto run = [=, this] {
    const auto send = [command = clear.command] { return ecu.JEXU_ClearCounter(command); };
    const bool isTaken = InBackground([&] { return SendRepeatedly(send); });
    counts_.clear();
    ReadAll();
    if (!isTaken && !std::ranges::all_of(clear.rows, isCleared))
      Dialogs::Message(this, "Unable to clear counter.", "Clear Error", MessageKind::Plain);
  };
  Run(run, CloseButton());
}
