#include "apps/tractor_abs/trailer_brake_valve.h"

#include <QPlainTextEdit>
#include <QPushButton>
#include <QVBoxLayout>

#include "apps/common/translation.h"
#include "apps/framework/link/commands.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/outputs/sequence_form.h"
#include "apps/framework/windows/buttons.h"
#include "apps/tractor_abs/abs_status.h"

namespace {

constexpr int CycleMs = 2800;

// Without parameters the valve closes, which holds the pressure.
bool Activate(uint8_t param1 = 0, uint8_t param2 = 0) { return ActivateValve(8, param1, param2); }

// The serial number is told at the connect with a digit for each half of three bytes.
LinkWatch::Ecu WhoAnswers(const QString& serialNumber) {
  const auto words = ReadSerialNumber();
  if (!words || serialNumber.isEmpty()) return LinkWatch::Ecu::Unknown;
  QString told;
  const int number = ((*words)[1] & 0xFF) << 16 | (*words)[0];
  for (int shift = 20; shift >= 0; shift -= 4) told += QChar('0' + (number >> shift & 0xF));
  return told == serialNumber ? LinkWatch::Ecu::Same : LinkWatch::Ecu::Other;
}

// It holds a pressure, so it is owed to one vehicle.
QString DebtTo(const QString& serialNumber) { return "trailer valve " + serialNumber; }

Commands::Owed Closing(const QString& serialNumber, bool isClosed) {
  return {.name = DebtTo(serialNumber),
          .warning = isClosed ? nullptr : "The trailer brake valve may still be active.",
          .send = [] { return Activate(); },
          .isOver = [isClosed] { return isClosed; },
          .whoAnswers = [serialNumber] { return WhoAnswers(serialNumber); }};
}

// A pressure command and what follows it.
struct Phase {
  const char* text;
  uint8_t param1, param2;
  std::vector<uint8_t> next;  // first parameters
};
const Phase Phases[] = {
    {"Increase/Hold of the %0:s ", 0, 167, {0, 0}},
    {"Decrease/Hold of the %0:s ", 17, 0, {0, 0, 0, 0, 255, 255, 0, 0}},
    {"Increase/Hold of the %0:s ", 0, 17, {0, 0, 0, 0}},
};

const char* TitleOf(TrailerValveTestMode mode) {
  switch (mode) {
    case TrailerValveTestMode::WithAbsValve:
      return "Trailer Brake Valve and ABS Valve Activation N6.1";
    case TrailerValveTestMode::N61:
      return "Trailer Brake Valve Activation N6.1";
    default:
      return "Trailer Brake Valve Activation";
  }
}

}  // namespace

frmTrailerBrakeValve::frmTrailerBrakeValve(QWidget* parent, TrailerValveTestMode mode)
    : StoppableForm(parent, WindowBehaviour::Texts::AsWritten),
      mode_(mode),
      status_(new QPlainTextEdit),
      cycling_(
          this, [this] { Cycle(); },
          [this] {
            ShowInstructions();
            ShowFailure();
          }),
      isClosed_(!Commands::MayBeOn(DebtTo(SerialNumber()))) {
  setWindowTitle(TitleOf(mode));
  status_->setObjectName("txtStatus");
  status_->setReadOnly(true);
  status_->setFocusPolicy(Qt::NoFocus);
  status_->setMinimumSize(420, 110);

  auto* buttons = new QHBoxLayout;
  buttons->addStretch();
  AddButton(buttons, "cmdStart", "&Start", [this] { Start(); });
  stop_ = AddButton(buttons, "cmdStop", "S&top", [this] { StopTest(); });
  Busy::Spare(stop_);
  close_ = AddButton(buttons, "cmdClose", "&Close", [this] { reject(); });
  auto* rows = new QVBoxLayout(this);
  rows->addWidget(status_);
  rows->addLayout(buttons);
  ShowInstructions();
}

void frmTrailerBrakeValve::ShowInstructions() {
  status_->setPlainText(mode_ == TrailerValveTestMode::WithAbsValve
                            ? "Press the Start button to activate the valves."
                            : "Do not activate the service brake during this test.\n\n"
                              "Press the Start button to activate the trailer brake valve.");
}

void frmTrailerBrakeValve::StopTest() {
  Stop();
  cycling_.Stop();
  ShowInstructions();
  // An earlier closing wasn't taken.
  if (!isClosed_ && !unfinishedAt_ && Commands::MayBeOn(DebtTo(SerialNumber()))) unfinishedAt_ = SerialNumber();
  // A recognised control unit isn't asked who it is, and may be another one by now.
  if (!IsRunning() && unfinishedAt_ && (!MaySend() || unfinishedAt_ == SerialNumber())) CloseValve();
}

// A closed valve may refuse to be closed. What is refused changes nothing.
std::vector<Step> frmTrailerBrakeValve::StepsWithAbsValve() {
  const auto activate = [this](const QString& text, uint8_t param1, uint8_t param2, int waitMs) -> Step {
    const auto send = [=, this, closes = !param1 && !param2] {
      const Answer answer = AnswerTo(Activate(param1, param2) ? 0 : 1);
      const bool isSo = answer == Answer::Accepted || (closes && isClosed_);
      if (answer != Answer::Refused) isClosed_ = closes && isSo;
      return isSo;
    };
    return {.text = text, .send = send, .waitMs = waitMs};
  };
  std::vector<Step> steps;
  for (const auto& phase : Phases) {
    steps.push_back(activate(Fill(phase.text, T("TBV And ABS Valve")) + "\n*", phase.param1, phase.param2, 0));
    steps.back().clears = true;
    for (const auto param1 : phase.next) steps.push_back(activate("*", param1, 0, 1000));
  }
  return steps;
}

void frmTrailerBrakeValve::RunSequence() {
  if (MaySend()) {
    unfinishedAt_ = SerialNumber();
    isClosed_ &= !Commands::IsOwed(DebtTo(*unfinishedAt_));
    Commands::Forgive(DebtTo(*unfinishedAt_));
  }
  if (RunSteps(status_, StepsWithAbsValve(), [this] { return IsStopped(); })) unfinishedAt_.reset();
  if (IsStopped() && unfinishedAt_) CloseValve();
}

void frmTrailerBrakeValve::CloseValve() {
  const auto closing = Closing(*std::exchange(unfinishedAt_, {}), isClosed_);  // Stop can be clicked again meanwhile
  const bool isOwed = Commands::IsOwed(closing.name);
  const Operation operation(this);  // sends what is owed
  isClosed_ |= isOwed ? !Commands::MayBeOn(closing.name) : Commands::SendOwed(closing);
  ShowInstructions();
  if (!isClosed_) ShowFailure();
}

void frmTrailerBrakeValve::Start() {
  if (mode_ == TrailerValveTestMode::WithAbsValve) return Run([this] { RunSequence(); }, close_, stop_);
  status_->setPlainText(
      "The trailer brake valve is being cycled on and off.\n\n"
      "The brake lights should be flashing on and off.\n"
      "The trailer brake pressure should be at maximum and then fall off.\n"
      "Press the Stop button to end the test.");
  cycling_.Start(CycleMs);
}

void frmTrailerBrakeValve::Cycle() {
  const auto send = [second = mode_ == TrailerValveTestMode::N61 ? 255 : 0] { return Activate(0, uint8_t(second)); };
  Commands::PostStart(this, send, [this](bool taken) {
    if (!taken) ShowFailure();
  });
}

void frmTrailerBrakeValve::ShowFailure() {
  status_->moveCursor(QTextCursor::End);
  status_->insertPlainText("  " + T("Critical Error!!"));
}
