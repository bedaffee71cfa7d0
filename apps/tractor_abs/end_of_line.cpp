#include "apps/tractor_abs/end_of_line.h"

#include <QGroupBox>
#include <QLabel>
#include <QPlainTextEdit>
#include <QPushButton>
#include <QShortcut>
#include <QVBoxLayout>
#include <cstdlib>

#include "apps/common/background.h"
#include "apps/framework/faults/faults.h"
#include "apps/framework/link/commands.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/windows/buttons.h"
#include "apps/framework/windows/value_box.h"
#include "apps/tractor_abs/abs_status.h"
#include "apps/tractor_abs/esc_report.h"
#include "apps/tractor_abs/learning_state.h"

using ECU_TractorD::EolState;

namespace {

constexpr uint8_t CalibrateRequest = 40, StartRequest = 32, LearnRequest = 24;
constexpr int GreatestOffset = 100;  // tenths of a degree

constexpr const char* RatioInstructions =
    "Calculation of Steering Ratio...\n\n"
    "With the vehicle stopped, turn the steering wheel 360 degrees in either direction then "
    "accelerate slowly until the ATC lamp starts blinking (at about 12 mph).  "
    "Keep the same conditions until the light turns off.";

const StateTexts LampTexts = {{"Off", Qt::white}, {" On", Qt::yellow}};

}  // namespace

frmEOL::frmEOL(QWidget* parent, Extent extent, EolState state, std::function<bool()> isSameEcu)
    : Form(parent, WindowBehaviour::Texts::AsWritten),
      extent_(extent),
      isSameEcu_(std::move(isSameEcu)),
      indicators_(new LearningState),
      atcLamp_(new ValueBox("lblATCLamp")),
      status_(new QPlainTextEdit),
      otherEcu_(new QLabel("The ECU with which this procedure began is not known to be connected.\n"
                           "Nothing is sent until it is connected again.")),
      timer_(this, [this] { Refresh(); }) {
  setWindowTitle(extent == Extent::Whole ? "ESC End of Line" : "SAS Calibration");
  status_->setObjectName("txtStatus");
  status_->setReadOnly(true);
  status_->setFocusPolicy(Qt::NoFocus);
  status_->setMinimumSize(480, 190);
  otherEcu_->setObjectName("lblOtherEcu");
  otherEcu_->setStyleSheet("color: #C00000; font-weight: bold");
  otherEcu_->hide();
  auto* space = new QShortcut(Qt::Key_Space, this);
  space->setAutoRepeat(false);
  connect(space, &QShortcut::activated, this, &frmEOL::Continue);

  auto* lamp = new QGroupBox("ATC Lamp Status");
  (new QVBoxLayout(lamp))->addWidget(atcLamp_, 0, Qt::AlignTop);
  auto* top = new QHBoxLayout;
  top->addWidget(indicators_, 1);
  top->addWidget(lamp);
  auto* buttons = new QHBoxLayout;
  buttons->addStretch();
  continue_ = AddButton(buttons, "cmdContinue", "Co&ntinue", [this] { Continue(); });
  AddButton(buttons, "cmdClose", "&Close", [this] { close(); });
  auto* rows = new QVBoxLayout(this);
  rows->addWidget(status_, 1);
  rows->addWidget(otherEcu_);
  rows->addLayout(top);
  rows->addLayout(buttons);

  if (extent == Extent::CalibrationOnly || state == EolState::NewSteeringSensor) {
    step_ = Step::CalibrateSensor;
    Show(
        "Preparing to calibrate the Steering Angle Sensor (SAS)...\n\n"
        "Make sure the front axle wheels are in exact straight ahead position.\n\n"
        "Press Continue or the Space Bar when ready.");
  } else {
    step_ = Step::Initialize;
    Show(
        "Preparing for ESC Initialization...\n\n"
        "ESC Initialization consists of two steps:  \n"
        "  - Straight Driving  \n"
        "  - Steering Ratio Calculation \n\n"
        "Press Continue or the Space Bar to begin Straight Driving.");
  }
  atcLamp_->DisplayState(LampTexts, absStatus.AtcLampStatus);
  timer_.Start(500);
}

void frmEOL::Continue() {
  if (IsBusy() || (!isSameEcu_() && step_ != Step::Finished)) return;
  switch (step_) {
    case Step::CalibrateSensor:
      return CalibrateSensor();
    case Step::Initialize:
      return Initialize();
    case Step::DriveStraight:
      return;
    case Step::LearnRatio:
      return ExplainRatio();
    case Step::Report:
      return Report();
    case Step::Finished:
      close();
  }
}

// ---- What the technician starts

void frmEOL::CalibrateSensor() {
  Show("Calibrating the Steering Angle Sensor");
  {
    const Operation operation(this);
    const bool wasCalibrated = !IsLearning(LearningState::SensorNotCalibrated);
    const bool isTaken = Request(CalibrateRequest);
    Request(StartRequest);
    if (!isTaken && wasCalibrated) return Fail();  // its state couldn't tell a new calibration from the old one
    for (int dots = 0; dots < 10; ++dots) {
      if (!Pause(200, IsClosing)) return;
      Show(status_->toPlainText() + ".");
    }
  }
  step_ = Step::Initialize;
  CheckCalibration();
}

void frmEOL::CheckCalibration() {
  if (!IsInitializationPending() || IsLearning(LearningState::SensorNotCalibrated)) {
    step_ = Step::CalibrateSensor;
    Show(
        "The Steering Angle Sensor calibration Failed.\n\n"
        "Press Close to exit.  Press Continue or the Space Bar to run the calibration again.");
  } else if (extent_ == Extent::Whole) {
    Show(
        "The Steering Angle Sensor is calibrated.\n\n"
        "Press Continue or the Space Bar to start the ESC Initialization procedure.");
  } else {
    Finish(Step::Finished,
           "The Steering Angle Sensor is calibrated.\n\n"
           "Press Close or the Space Bar to exit.");
  }
}

void frmEOL::Initialize() {
  bool isStarted = false, isTaken = false;
  {
    const Operation operation(this);
    isStarted = Request(StartRequest);
    isTaken = Request(LearnRequest);
    if (!Pause(3000, IsClosing)) return;
  }
  if (!IsInitializationPending() || !IsLearning(LearningState::StraightDrivingPending) ||
      !IsLearning(LearningState::InitializationPending)) {
    if (!isStarted && !isTaken) return Fail();
    Show(
        "Unable to initialize the ESC learning function.\n\n"
        "Press Continue or the Space Bar to try again or Close to exit.");
    return;
  }
  step_ = Step::DriveStraight;
  Show(
      "Straight Driving Adjustment...\n\n"
      "Drive straight ahead for about 800 feet at a minimum speed of 15 mph.  "
      "Cornering is allowed in between straight drives.\n\n"
      "When straight driving is complete, the ATC lamp will stop blinking and always be ON.");
}

void frmEOL::ExplainRatio() {
  if (IsLearning(LearningState::StraightDrivingPending))
    Show("Straight driving is not complete.  \n\nPlease finish straight driving.");
  else if (IsLearning(LearningState::RightRatioPending) && IsLearning(LearningState::LeftRatioPending))
    Show(RatioInstructions);
}

void frmEOL::Report() {
  frmSaveESCData(this).exec();
  Finish(Step::Report,
         "To finalize the ESC initialization it is necessary to "
         "cycle the ignition or the calculated values will be lost!\n\n"
         "Please close this window and CYCLE THE IGNITION. \n\n"
         "Press Close to exit.",
         Qt::red);
}

// ---- What the ECU has learned meanwhile

void frmEOL::Refresh() {
  const bool isSame = isSameEcu_();
  otherEcu_->setVisible(!isSame && continue_->isVisible());
  atcLamp_->DisplayState(LampTexts, isSame ? absStatus.AtcLampStatus : -1);
  if (!isSame) return;
  const auto learning = indicators_->Refresh();
  if (IsBusy() || !learning) return;
  // The truck drives on, and the polls alone may be too slow. The record takes each read, too.
  if (!Commands::IsPending(this)) Commands::PostCall(this, [] { ReadRam(54); }, {});
  const int changed = learning_ ^ *learning;
  learning_ = *learning;
  if (changed) FollowChanges(changed);
}

void frmEOL::FollowChanges(int changed) {
  using State = LearningState;
  if (step_ == Step::Initialize && changed & State::SensorNotCalibrated) CheckCalibration();
  if (step_ == Step::DriveStraight && changed & State::StraightDrivingPending &&
      !IsLearning(State::StraightDrivingPending))
    EndStraightDriving();
  if (step_ == Step::LearnRatio &&
      changed & (State::RightRatioPending | State::LeftRatioPending | State::ProcedureActive))
    ShowRatioProgress();
  if (step_ == Step::LearnRatio && changed & State::RatioConditionsMet && IsLearning(State::RatioConditionsMet))
    Show(
        "The Steering Ratio is being calculated...\n\n"
        "Keep these conditions until the ATC lamp turns OFF (approximately 8 seconds).");
}

void frmEOL::EndStraightDriving() {
  Word offset;
  {
    const Operation operation(this);
    offset = InBackground([] { return ReadRam(60); });
  }
  if (!offset || !isSameEcu_()) {
    learning_ |= LearningState::StraightDrivingPending;  // asks again with the next refresh
    return;
  }
  if (std::abs(int16_t(*offset)) > GreatestOffset) {
    step_ = Step::CalibrateSensor;
    Show(
        "ERROR: The Steering Angle Sensor offset exceeds 10 degrees!\n\n"
        "The SAS must be calibrated again before the end-of-line test can proceed.\n\n"
        "Make sure the front axle wheels are in exact straight ahead position then \n"
        "press Continue or the Space Bar to recalibrate the SAS.");
  } else if (IsLearning(LearningState::ProcedureActive)) {
    step_ = Step::LearnRatio;
    ExplainRatio();
  } else {
    step_ = Step::Report;
    Show(
        "ESC Initialization Complete.\n\n"
        "The steering ratio set in the parameter file will be used.\n\n"
        "Press Continue or the Space Bar to Print or Save the End-of-line data.");
  }
}

void frmEOL::ShowRatioProgress() {
  const bool right = IsLearning(LearningState::RightRatioPending), left = IsLearning(LearningState::LeftRatioPending);
  if (right && left) {
    Show(RatioInstructions);
  } else if (right || left) {
    Show("Turn steering wheel to 360 degrees to the " + QString(left ? "LEFT" : "RIGHT") +
         " at the same conditions.  \n\n"
         "The ATC lamp will go on at straight driving and blink again if learning conditions on the other side are "
         "met.\n"
         "Keep these conditions until the ATC lamp turns OFF (approximately 8 seconds).\n");
  } else if (!IsLearning(LearningState::ProcedureActive)) {
    step_ = Step::Report;
    Show("ESC Initialization is Complete.\n\nPlease stop the vehicle.");
    Report();
  }
}

// ---- Requests and texts

// The ECU refuses what it does already, so what it reports afterwards decides.
bool frmEOL::Request(uint8_t request) {
  return InBackground([request] { return ecu.Tractor_ESCRequest(request) == 0; });
}

// With the learning state of the same moment. What can't be read isn't confirmed.
bool frmEOL::IsInitializationPending() {
  const Operation operation(this);
  Faults::Await(this);
  const auto state = InBackground(ECU_TractorD::GetEscEolState);
  const auto learning = isSameEcu_() ? indicators_->Refresh() : std::nullopt;
  if (!learning) return false;
  learning_ = *learning;
  return state == EolState::InitializationNotComplete;
}

void frmEOL::Show(const QString& text, const QColor& colour) {
  auto palette = status_->palette();
  palette.setColor(QPalette::Text, colour);
  status_->setPalette(palette);
  status_->setPlainText(text);
}

void frmEOL::Finish(Step step, const QString& text, const QColor& colour) {
  step_ = step;
  continue_->hide();
  Show(text, colour);
}

void frmEOL::Fail() {
  Finish(Step::Finished, "ERROR!  ESC Request Failed.  \nPress Close or the Space Bar to exit.", Qt::red);
}
