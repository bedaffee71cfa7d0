#include "apps/tractor_abs/valves.h"

#include <QComboBox>
#include <QGroupBox>
#include <QVBoxLayout>

#include "apps/common/translation.h"
#include "apps/framework/main_window/wheel_speeds.h"
#include "apps/framework/memory/memory.h"
#include "apps/tractor_abs/abs_status.h"
#include "apps/tractor_abs/broadcasts.h"

namespace {

constexpr int AbsValveCount = std::size(AbsValves), Atc = AbsValveCount, FrontAxle = Atc + 1;

std::function<bool()> Activate(uint8_t code, uint8_t param1, uint8_t param2) {
  return [=] { return ActivateValve(code, param1, param2); };
}

// A valve that holds already, or whose pulse is over, may refuse it or not answer it. The ECU must still be there.
std::function<bool()> HoldOn(uint8_t code) {
  return [=] { return ActivateValve(code, 0, 0) || EcuAnswers(); };
}

// Builds pressure up and holds it; the ECU's broadcasts rest meanwhile.
std::vector<Step> BuildUpSteps(uint8_t buildUp, uint8_t hold) {
  return {{.text = T("Increasing the ATC Valve Pressure") + "\n", .sent = StopBroadcasts},
          {{}, Activate(buildUp, 0, 140), 300},
          {T("Holding the ATC Valve Pressure") + "\n", Activate(hold, 0, 0), 300},
          {{}, HoldOn(hold)}};
}

double RoadSpeed() { return VehicleMph(absStatus.RoadSpeed, std::span(absStatus.WheelSpeed, absStatus.SensorCount)); }

SequenceSetup Setup(const std::function<std::vector<Step>(int valve)>& absValveSteps) {
  SequenceSetup setup{.chosen = 1,
                      .allCaption = "All ABS Valves",
                      .allTip = "Select all ABS valves (RF,LF,RR,LR)",
                      .allCount = std::min(absStatus.ModulatorCount, AbsValveCount),
                      .roadSpeed = RoadSpeed};
  for (int valve = 0; valve < AbsValveCount; ++valve)
    setup.choices.push_back({.caption = AbsValves[valve].caption,
                             .tip = AbsValves[valve].tip,
                             .steps = [=] { return absValveSteps(valve); },
                             .available = valve < 4 || absStatus.ModulatorCount >= 6});
  const bool hillStart = absStatus.HsaFitted;
  setup.choices.push_back({.caption = "ATC",
                           .tip = "Select ATC Valve",
                           .steps = [] { return BuildUpSteps(128, 162); },
                           .available = hillStart || absStatus.AtcMemorized || absStatus.DataLinkMemorized,
                           .after = ResumeBroadcasts});
  setup.choices.push_back({.caption = "Front Axle Dif.",
                           .tip = "Select the Front Axle Dif. Valve",
                           .steps = [] { return BuildUpSteps(136, 153); },
                           .available = hillStart || absStatus.EscFitted,
                           .after = ResumeBroadcasts});
  return setup;
}

}  // namespace

frmValves::frmValves(QWidget* parent)
    : SequenceTest(parent, Setup([this](int valve) { return AbsValveSteps(valve); })), buildUpTime_(new QComboBox) {
  auto* frame = new QGroupBox("Pressure Build-Up Time");
  buildUpTime_->setObjectName("cboBuildUpTime");
  for (const int ms : {50, 100, 200, 300, 400, 500, 600}) buildUpTime_->addItem(QString("%1 ms").arg(ms), ms);
  buildUpTime_->setCurrentIndex(buildUpTime_->count() - 1);
  (new QVBoxLayout(frame))->addWidget(buildUpTime_, 0, Qt::AlignTop);
  Side()->addWidget(frame);
  Side()->addStretch();
}

void frmValves::Chosen(int choice) { buildUpTime_->setEnabled(choice != Atc && choice != FrontAxle); }

std::vector<Step> frmValves::AbsValveSteps(int valve) const {
  const auto name = T(AbsValves[valve].name);
  const auto code = AbsValves[valve].code;
  const int decreaseMs = 1130 + buildUpTime_->currentData().toInt();
  std::vector<Step> steps;
  for (int pulse = 0; pulse < 5; ++pulse) steps.push_back({"*", Activate(code, 120, 0), decreaseMs});
  for (int pulse = 0; pulse < 4; ++pulse) steps.push_back({pulse < 3 ? "*" : "", HoldOn(code), 1400});
  steps[0].text = Fill("Decreasing the %0:s ABS Valve Pressure", name) + "\n**";
  steps[5].text = Fill("Holding the %0:s ABS Valve Pressure", name) + "\n***** **";
  steps[5].clears = true;
  return steps;
}
