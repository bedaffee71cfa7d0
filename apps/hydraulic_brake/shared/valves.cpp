#include "apps/hydraulic_brake/shared/valves.h"

#include <QBoxLayout>
#include <QGridLayout>
#include <QGroupBox>
#include <QLabel>

#include "apps/common/background.h"
#include "apps/framework/main_window/wheel_speeds.h"
#include "apps/framework/memory/memory.h"
#include "apps/hydraulic_brake/shared/brake_ecu.h"

namespace {

// One pulse, and then the pressure is held twice.
struct Phase {
  const char* heading;
  const char* stars;  // of the steps before it, and its first
  uint8_t decrease, increase;
  int pulseMs;
};
constexpr const char* Decrease = "Decrease/Hold of the %0:s ABS Valve Pressure";
constexpr Phase Phases[] = {{Decrease, "*", 140, 0, 700},
                            {"Increase/Hold of the %0:s ABS Valve Pressure", "*** *", 0, 220, 100},
                            {Decrease, "*** *** *", 140, 0, 700}};
constexpr int HoldMs = 1000;
constexpr int ValveStatesWord = 21;

double RoadSpeed() { return VehicleMph(brakeStatus.RoadSpeed, brakeStatus.WheelSpeedRpm); }

// The control unit may refuse to hold what it holds already: then the outlet valve lets no pressure go.
bool Hold(int wheel) {
  constexpr int Open = 1;
  return ActivateValve(AbsValves[wheel].code, 0, 0) ||
         (ReadRam(ValveStatesWord) && brakeStatus.OutletValveStates[wheel] != Open);
}

QLabel* Indicator(const QString& name, const char* caption) {
  auto* indicator = new QLabel(caption);
  indicator->setObjectName(name);
  indicator->setFrameShape(QFrame::StyledPanel);
  indicator->setAlignment(Qt::AlignCenter);
  indicator->setMargin(6);
  SetBackground(indicator, {});
  return indicator;
}

QLayout* Tyres(int count) {
  auto* tyres = new QHBoxLayout;
  tyres->setSpacing(3);
  for (int i = 0; i < count; ++i) {
    auto* tyre = new QFrame;
    tyre->setFixedSize(16, 52);
    tyre->setStyleSheet("background: #404040; border-radius: 5px");
    tyres->addWidget(tyre);
  }
  return tyres;
}

}  // namespace

frmValves::frmValves(QWidget* parent) : SequenceTest(parent, Setup(this)), painting_(this, [this] { ShowStates(); }) {
  Side()->addWidget(VehiclePlan());
}

SequenceSetup frmValves::Setup(frmValves* window) {
  SequenceSetup setup{.chosen = 1,
                      .allCaption = "All ABS Valves",
                      .allTip = "Select all ABS valves (RF,LF,RR,LR)",
                      .allCount = std::min(brakeStatus.ModulatorCount, Wheels),
                      .roadSpeed = RoadSpeed};
  for (int wheel = 0; wheel < Wheels; ++wheel)
    setup.choices.push_back({.caption = AbsValves[wheel].caption, .tip = AbsValves[wheel].tip, .steps = [=] {
                               return window->Steps(wheel);
                             }});
  return setup;
}

// Seen from above, with the tyres in the middle and their indicators outside.
QWidget* frmValves::VehiclePlan() {
  auto* frame = new QGroupBox("Valve Status");
  auto* places = new QGridLayout(frame);
  places->setColumnMinimumWidth(3, 24);
  for (int wheel = 0; wheel < Wheels; ++wheel) {
    const int axle = wheel / 2;
    const bool isRight = wheel % 2 == 0;
    auto& [inlet, outlet] = indicators_[wheel];
    inlet = Indicator("InletValve" + QString::number(wheel), "Inlet");
    outlet = Indicator("OutletValve" + QString::number(wheel), "Outlet");
    places->addWidget(inlet, axle, isRight ? 5 : 0, Qt::AlignVCenter);
    places->addWidget(outlet, axle, isRight ? 6 : 1, Qt::AlignVCenter);
    places->addLayout(Tyres(axle + 1), axle, isRight ? 4 : 2, isRight ? Qt::AlignRight : Qt::AlignLeft);
  }
  return frame;
}

std::vector<Step> frmValves::Steps(int wheel) {
  const auto showStates = [this] {
    InBackground([] { return ReadRam(ValveStatesWord); });  // the link library keeps the states
    ShowStates();
    painting_.Start(100);
  };
  std::vector<Step> steps;
  for (const auto& phase : Phases) {
    const auto pulse = [=] { return ActivateValve(AbsValves[wheel].code, phase.decrease, phase.increase); };
    steps.push_back({.text = Fill(phase.heading, T(AbsValves[wheel].name)) + "\n" + phase.stars,
                     .send = pulse,
                     .waitMs = phase.pulseMs,
                     .clears = true,
                     .sent = showStates});
    steps.insert(steps.end(), 2,
                 {.text = "*", .send = [=] { return Hold(wheel); }, .waitMs = HoldMs, .sent = showStates});
  }
  return steps;
}

void frmValves::Tested(int wheel, bool) {
  painting_.Stop();
  Paint(wheel, false, false);
}

void frmValves::ShowStates() {
  const int wheel = Current();
  Paint(wheel, brakeStatus.InletValveStates[wheel] == 1, brakeStatus.OutletValveStates[wheel] == 1);
}

void frmValves::Paint(int wheel, bool inlet, bool outlet) {
  SetBackground(indicators_.at(wheel).inlet, inlet ? Qt::green : QColor());
  SetBackground(indicators_.at(wheel).outlet, outlet ? Qt::red : QColor());
}
