#include "apps/trailer_abs/sensor_orientation.h"

#include <QBoxLayout>
#include <QGroupBox>
#include <QLabel>
#include <QRadioButton>

#include "apps/common/translation.h"
#include "apps/trailer_abs/part_numbers.h"
#include "apps/trailer_abs/trailer_diagram.h"

namespace {

using enum OrientationTest;

// The speeds are polled one by one, so for a moment all may seem to stand. Two ends of a cycle enclose a whole one.
constexpr int CyclesAtRest = 2;

struct Variant {
  const char* caption;
  const char* title = " -Sensor Orientation Test-";  // of the instructions
  const char* lastTitle = title;                     // of that for tire 4
};
// By OrientationTest.
constexpr Variant Variants[] = {{"NKT II Sensor Orientation Test"},
                                {.caption = "NKT II Sensor Orientation Test - 4S/2M Axle Control",
                                 .title = " -Sensor Orientation Test 4S/2M Axle Control-",
                                 .lastTitle = " -Sensor Orientation Test - 4S/2M Axle Control-"},
                                {"NKT II Sensor Orientation Test For Lift Axle"}};

std::array<bool, 4> SensorsIn(OrientationTest test, const TrailerEcu& unit) {
  const OrientationPlan plan = PlanOf(test, unit, {});
  if (!plan.IsListed()) return unit.fitted;
  std::array<bool, 4> sensors{};
  for (const auto& tire : plan.tires) sensors[*tire.sensor] = true;
  return sensors;
}

}  // namespace

frmSensorOrientation::frmSensorOrientation(QWidget* parent, OrientationTest test, const TrailerEcu& unit,
                                           TestResults& results)
    : SpinForm(parent,
               {.title = Variants[int(test)].caption,
                .startTip = "Start Sensor Orientation Test",
                .stopTip = "Stop Sensor Orientation Test",
                .closeTip = "Close this form",
                .frame = "Sensors",
                .beforeStart = "<7"},
               unit, SensorsIn(test, unit), results),
      test_(test),
      turnedAtCycle_(PollCycles()),
      diagram_(new TrailerDiagram),
      instructions_(new QLabel),
      watch_(this, [this] { WatchWheels(); }) {
  auto* choices = new QVBoxLayout;
  if (test == AxleControl)
    mounting_.facing = Facing::NotApplicable;
  else
    choices->addWidget(Choice("Sensors Facing", "Radio",
                              [this](bool front) { mounting_.facing = front ? Facing::Front : Facing::Rear; }));
  if (test == LiftAxle)
    choices->addWidget(
        Choice("Lift Axle Position", "LiftAxle", [this](bool front) { mounting_.liftAxleInFront = front; }));
  choices->addStretch();
  auto* below = new QHBoxLayout;
  below->addLayout(choices);
  below->addWidget(Table(), 1);
  auto* left = new QVBoxLayout;
  left->addWidget(diagram_, 0, Qt::AlignHCenter);
  left->addLayout(below);

  instructions_->setObjectName("textInstructions");
  instructions_->setWordWrap(true);
  instructions_->setAlignment(Qt::AlignTop);
  instructions_->setFrameShape(QFrame::StyledPanel);
  instructions_->setMargin(8);
  instructions_->setFixedSize(fontMetrics().horizontalAdvance('0') * 46, fontMetrics().lineSpacing() * 23);
  auto* unlisted =
      new QLabel("This ECU is not listed with this configuration. The test cannot confirm its sensor orientation.");
  unlisted->setObjectName("lblUnlisted");
  unlisted->setWordWrap(true);
  unlisted->setStyleSheet("color: #C00000; font-weight: bold");
  auto* right = new QVBoxLayout;
  right->addWidget(instructions_);
  right->addWidget(unlisted);
  right->addStretch();

  Content()->addLayout(left);
  Content()->addLayout(right);
  ShowPlan();
  ShowWarning();
  if (plan_.IsListed()) unlisted->hide();
  watch_.Start(450);
}

QWidget* frmSensorOrientation::Choice(const char* caption, const QString& name,
                                      const std::function<void(bool)>& choose) {
  auto* frame = new QGroupBox(caption);
  auto* row = new QHBoxLayout(frame);
  for (const bool isFront : {true, false}) {
    auto* option = new QRadioButton(isFront ? "Front" : "Rear");
    option->setObjectName(name + option->text());
    option->setChecked(isFront);
    row->addWidget(option);
    connect(option, &QRadioButton::toggled, this, [=, this](bool on) {
      if (!on) return;
      choose(isFront);
      ShowPlan();
    });
  }
  return frame;
}

void frmSensorOrientation::ShowPlan() {
  plan_ = PlanOf(test_, Unit(), mounting_);
  diagram_->ShowPlan(plan_);
  diagram_->ClearColours();  // they were about another layout
}

void frmSensorOrientation::ShowText(const QString& text, bool isWrong) {
  instructions_->setText(text);
  instructions_->setStyleSheet(isWrong ? "color: red" : "");
}

void frmSensorOrientation::ShowWarning() {
  QString text = T("Warning Message: This test demands that the wheels be spun in a predetermined order ") +
                 T("and that the ECU mounting orientation is entered by the operator.  ") +
                 T("It is applicable to the following NKT2 configurations only:") + "\n\n";
  for (const QString& configuration : test_ == Standard ? QStringList{"2S/1M", "2S/2M", "4S/2M"} : QStringList{"4S/2M"})
    for (const QString& number : PartNumbers::MadeFor(configuration))
      text += QString(10, ' ') + configuration + " " + PartNumbers::Grouped(number, ' ') + "\n";
  ShowText(text + "\n" + T("Click START to begin test or CLOSE to exit."), false);
}

void frmSensorOrientation::Instruct(const QString& instruction, const char* title) {
  ShowText(QString(8, ' ') + "\n\n" + T(title ? title : Variants[int(test_)].title) + "\n\n" + T(instruction),
           order_ != Order::Correct);
}

void frmSensorOrientation::Started() {
  spins_.clear();
  order_ = Order::Correct;
  testedFacing_ = mounting_.facing;
  diagram_->ClearColours();
  WatchWheels();
  if (AreAtRest()) return Begin();
  isWaiting_ = true;
  Instruct("Waiting until all wheels stand. Please stop any wheel that still turns.");
}

// One whose speed isn't told stands: nothing may be plugged in there.
void frmSensorOrientation::WatchWheels() {
  if (std::ranges::any_of(trailerStatus.WheelSpeed, [](double rpm) { return rpm > StandingRpm; }))
    turnedAtCycle_ = PollCycles();
}

bool frmSensorOrientation::AreAtRest() const { return PollCycles() >= turnedAtCycle_ + CyclesAtRest; }

bool frmSensorOrientation::MayRecord() {
  if (!isWaiting_) return true;
  WatchWheels();
  if (AreAtRest()) Begin();
  return !isWaiting_;
}

void frmSensorOrientation::Begin() {
  isWaiting_ = false;
  Instruct("Spin tire number 1 as shown on the diagram... ");
}

// All of the run anew, for another layout may have been chosen meanwhile.
void frmSensorOrientation::Judge() {
  testedFacing_ = mounting_.facing;
  order_ = spins_.size() <= plan_.tires.size() ? Order::Correct : Order::Wrong;
  diagram_->ClearColours();
  if (std::ranges::adjacent_find(spins_, {}, &Spin::cycle) != spins_.end()) {
    order_ = Order::Unclear;
    return;
  }
  for (size_t place = 0; place < std::min(spins_.size(), plan_.tires.size()); ++place) {
    const auto& [number, expected] = plan_.tires[place];
    if (!expected) continue;
    const bool matches = expected == spins_[place].sensor;
    diagram_->Colour(number, matches ? Qt::green : Qt::red);
    if (!matches) order_ = Order::Wrong;
  }
}

void frmSensorOrientation::Numbered(Sensor sensor) {
  spins_.push_back({sensor, PollCycles()});
  Judge();
  if (order_ == Order::Unclear)
    return Instruct("Two wheels began to turn at the same time. Click STOP and repeat the test, one wheel at a time.");
  if (order_ == Order::Wrong) return Instruct("Sensor Order does NOT match configuration! Click STOP to end testing.");
  if (spins_.size() == plan_.tires.size()) return Instruct("All Sensors tested, Click STOP to end testing.");
  const int next = plan_.tires[spins_.size()].number;
  Instruct(QString("Now Spin Tire number %1 as shown on the diagram...").arg(next),
           next == 4 ? Variants[int(test_)].lastTitle : nullptr);
}

void frmSensorOrientation::Closed(TestResults& results) {
  const bool passed = order_ == Order::Correct && spins_.size() == plan_.tires.size();
  results.orientation.reset();
  if (plan_.IsListed()) results.orientation = {passed, testedFacing_};
}
