#include "apps/trailer_abs/valves.h"

#include <QBoxLayout>
#include <QGroupBox>
#include <QPushButton>

#include "apps/framework/link/ecu.h"
#include "apps/framework/windows/buttons.h"
#include "apps/framework/windows/value_box.h"

namespace {

constexpr uint8_t ValveCodes[] = {0x30, 0xC0, 0x0C}, LampCode = 0x01;
constexpr int Cycles = 4;

std::function<bool()> Activate(uint8_t code, uint8_t first, uint8_t second) {
  return [=] { return ActivateValve(code, first, second); };
}

void AddCycles(std::vector<Step>& steps, const std::vector<Step>& cycle) {
  for (int i = 0; i < Cycles; ++i) steps.insert(steps.end(), cycle.begin(), cycle.end());
}

// The last pulse, too, counts only when its answer can't be a refusal any more.
Step AwaitAnswer() {
  return {.text = {}, .send = [] { return ecu.Trailer_ABS_AwaitValve() == 0; }};
}

QString NameOf(Valve valve) { return ValveNames[valve] + QString(" NKT Valve"); }

std::vector<Step> ValveSteps(Valve valve) {
  const auto pulses = [](const std::function<bool()>& send) -> std::vector<Step> {
    return {{.text = {}, .send = send, .waitMs = 140}, {.text = {}, .send = send}, {.text = "*", .waitMs = 1020}};
  };
  std::vector<Step> steps = {{T("Decreasing") + " " + T(NameOf(valve)) + "\n"}};
  AddCycles(steps, pulses(Activate(ValveCodes[valve], 30, 0)));
  steps.push_back({.text = T("Holding") + " " + T(NameOf(valve)) + "\n**** ", .clears = true});
  AddCycles(steps, pulses(Activate(ValveCodes[valve], 0, 30)));
  steps.push_back(AwaitAnswer());
  return steps;
}

SequenceSetup Setup(const TrailerEcu& unit) {
  SequenceSetup setup{.frame = "Select Valve to Activate",
                      .sendCaption = "&Activate",
                      .statusCaption = "Test Status",
                      .statusTip = "Status of the Valve Activation",
                      .sendTip = "Activate the Selected Valve(s)",
                      .closeTip = "Close the Form",
                      .chosen = unit.valves.empty() ? Yellow : unit.valves.front(),
                      .returnsToChosen = true,
                      .allCaption = "All Valves",
                      .allTip = "Test All NKT Valves",
                      .allCount = unit.valves.size() > 1 ? int(unit.valves.size()) : 0,
                      .passes = 1,
                      .goesOnAfterFailure = true};
  for (const Valve valve : Valves)
    setup.choices.push_back({.caption = ValveNames[valve],
                             .tip = "Test " + NameOf(valve),
                             .steps = [valve] { return ValveSteps(valve); },
                             .available = std::ranges::count(unit.valves, valve) > 0});
  return setup;
}

}  // namespace

frmNKTValves::frmNKTValves(QWidget* parent, const TrailerEcu& unit, TestResults& results)
    : SequenceTest(parent, Setup(unit)), results_(results), lamp_(new ValueBox("lblWarningLamp", 22)) {
  lamp_->Display(T("Warning Lamp"));
  lamp_->setAlignment(Qt::AlignCenter);
  lamp_->setToolTip("Warning Lamp ON/OFF Indicator");
  auto* frame = new QGroupBox("Test Warning Lamp");
  auto* rows = new QVBoxLayout(frame);
  rows->addWidget(lamp_);
  auto* test = AddButton(
      rows, "cmdWarningLamp", "&Test", [this] { TestLamp(); }, "Test the Warning Lamp");
  test->setEnabled(!unit.valves.empty());
  Side()->addWidget(frame);
}

// The link may have been restarted on a trailer that lacks the valve.
void frmNKTValves::Tested(int valve, bool passed) {
  auto& result = results_.valves[valve];
  if (result != ValveTestResult::NotApplicable) result = passed ? ValveTestResult::Tested : ValveTestResult::Error;
}

void frmNKTValves::TestLamp() {
  const auto on = [this] { SetBackground(lamp_, Qt::red); };
  const auto off = [this] { SetBackground(lamp_, Qt::white); };
  const Step pause{.text = "*", .waitMs = 1000};
  std::vector<Step> steps = {{T("Activating Warning Lamp ON and OFF.") + "\n"}};
  const auto first = Activate(LampCode, 100, 0), second = Activate(LampCode, 0, 100);
  AddCycles(steps,
            {{.text = {}, .send = first, .waitMs = 120, .sent = on}, {.text = {}, .send = first, .sent = off}, pause});
  steps.push_back({" "});
  AddCycles(steps, {{.text = {}, .waitMs = 120, .show = on}, {.text = {}, .send = second, .sent = off}, pause});
  steps.push_back(AwaitAnswer());
  Run(steps);
  off();
}
