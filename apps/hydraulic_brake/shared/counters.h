#pragma once

#include <array>
#include <map>

#include "apps/framework/memory/memory_form.h"

class QFormLayout;

// The counters that one request tells.
struct CounterReading {
  struct Row {
    const char *name, *label;
  };
  std::vector<Row> rows;
  std::function<std::optional<QStringList>()> read;  // in the background; a text for each row
  bool needsNewSoftware = false;
};

struct CounterGroup {
  const char* title;
  std::vector<CounterReading> readings;
  struct Clear {
    const char *name, *caption;
    uint8_t command;
    std::array<const char*, 4> rows;  // that are 0 then
  };
  std::vector<Clear> clears;
  const char* note = nullptr;
};

// What both control units count.
CounterReading Counter(CounterReading::Row row, uint8_t command, bool needsNewSoftware = false);
CounterGroup BrakeEventCounters();
inline constexpr CounterGroup::Clear ClearAbsEvents = {"cmdClearABSEvents", "Clear &ABS Events", 59, {"txtABSEvents"}},
                                     ClearIgnitionCycles = {
                                         "cmdClearIgnitionCycles", "Clear &Ignition Cycles", 63, {"txtIgnitionCycles"}};
CounterReading AbsEvents();
CounterReading IgnitionCycles();

// The two numbers that a control unit tells of its pumps. In the background.
std::optional<std::pair<double, double>> ReadPumpTimes();
constexpr double HoursPerPumpCount = 5.0 / 60;

// Shows the counters, and clears them by groups.
class frmJEXUCounters : public MemoryForm {
 public:
  frmJEXUCounters(QWidget* parent, const std::vector<CounterGroup>& groups);

 private:
  QWidget* Frame(const CounterGroup& group);
  void AddRows(QFormLayout* rows, const CounterReading& reading);
  void Clear(const CounterGroup::Clear& clear);

  std::map<std::string, QString> counts_;  // as they were read last, by their rows' names
};
