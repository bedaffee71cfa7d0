#include "apps/trailer_ebs/ecu/commands.h"

#include <algorithm>
#include <cmath>

#include "apps/common/background.h"
#include "apps/common/form.h"
#include "apps/common/translation.h"
#include "apps/framework/link/broadcasts.h"
#include "apps/framework/main_window/main_form.h"
#include "apps/trailer_ebs/ecu/status_record.h"

namespace {

constexpr uint8_t Session = 0x83, EndOfLineBlock = 0x2A, HeightSensor = 0x05;

bool Once(const std::function<int()>& request) { return InBackground(request) == 0; }
bool Tried(const std::function<int()>& request) {
  return Retried([&] { return Once(request); });
}
// Tried until the ECU says anything to it.
Answer Asked(const std::function<int()>& request) {
  Answer answer = Answer::None;
  Retried([&] {
    answer = InBackground([&] { return AnswerTo(request()); });
    return answer != Answer::None;
  });
  return answer;
}

int SendRoutine(const Routine& routine) {
  return ecu.Trailer_ABS_KWP_StartRoutineByLocId(routine.id, uint8_t(routine.data.size()), routine.data.data());
}

QString NotStarted() { return T("The broadcast could not be started."); }

// It tells only the odometer, which exports need. So that isn't forgotten, but moved by the least that a number can.
std::optional<double> distanceAtStop;
void MarkDistance() {
  double& distance = trailerEbs.VehicleDistance;
  if (Known(distance)) distance = std::nextafter(distance, HUGE_VAL);
  distanceAtStop = Known(distance);
}
bool IsBroadcastHeard() {
  const auto distance = Known(trailerEbs.VehicleDistance);
  return distance && distance != distanceAtStop;
}

// An ECU that was without power has forgotten the session.
bool SwitchBroadcastOn() {
  using namespace ECU_TrailerNKT;
  if (StartRoutine(Routines::Broadcast(true)) || IsBroadcastHeard()) return true;
  KwpStartSession();
  return TryRoutine(Routines::Broadcast(true));
}

const Broadcasts Broadcast = {
    .switchOff = [] { return Asked([] { return SendRoutine(Routines::Broadcast(false)); }); },
    .switchOn = SwitchBroadcastOn,
    .forget = MarkDistance,
    .areHeard = IsBroadcastHeard,
};

// It needs its time to fall, and a driver may be braking.
bool IsBrakePressureGone() {
  constexpr double NoPressure = 2.9;  // psi
  const auto isGone = [](double psi) { return Known(psi) && psi < NoPressure; };
  for (int time = 0; time < 3; ++time, Clock::Sleep(500)) {
    if (!ECU_TrailerNKT::StartRoutine(Routines::TellPressures())) return false;
    if (isGone(trailerEbs.BrakePressure1) && (trailerEbs.ModulatorCount == 1 || isGone(trailerEbs.BrakePressure2)))
      return true;
  }
  return false;
}

void SendStopLights(bool on) {
  constexpr uint8_t FirstTrailer = 137;
  RunInBackground([on] { ecu.Trailer_QRV_StopLightActivation(FirstTrailer, on); });
}

}  // namespace

void ShowInPanel(QWidget* window, const QString& text) {
  if (auto* main = MainForm::Below(window); main && LinkIsUp()) main->SetPanel(1, text);
}

namespace ECU_TrailerNKT {

// On this connection the library reads no word: it waits for the answer to any of its polls.
bool Answers() {
  uint8_t unused;
  return Once([&] { return ecu.ReadEEPROMData(0, &unused, &unused); });
}

bool StartRoutine(const Routine& routine) {
  return Once([&] { return SendRoutine(routine); });
}

bool TryRoutine(const Routine& routine) {
  return Retried([&] { return StartRoutine(routine); });
}

std::optional<Bytes> ReadBlock(uint8_t id) {
  uint8_t block[255], length = 0;
  if (!Tried([&] { return ecu.Trailer_QRV_ReadDataByLocId(id, &length, block); })) return std::nullopt;
  return Bytes(block, block + length);
}

Answer WriteBlock(uint8_t id, View parameters) {
  return InBackground([&] {
    return AnswerTo(ecu.Trailer_ABS_KWP_WriteMemoryByLocId(id, uint8_t(parameters.size()), parameters.data()));
  });
}

std::optional<int> ReadWord(int address, uint8_t bytes) {
  uint8_t high = 0, low = 0;
  const auto read = [&] {
    return ecu.Trailer_ABS_KWP_ReadMemoryByAddress(bytes, uint8_t(address >> 8), uint8_t(address), &high, &low);
  };
  return Tried(read) ? std::optional(high << 8 | low) : std::nullopt;
}

bool ClearFaults() { return Asked(ecu.ClearAllFaults) == Answer::Accepted; }

Answer KwpStartSession() {
  Asked([] { return ecu.Trailer_ABS_KWP_StartSession(Session); });
  return Asked(ecu.Trailer_ABS_KWP_Password);
}

void KwpStartSession(QWidget* window) {
  if (KwpStartSession() == Answer::None) ShowInPanel(window, T("Security access failed."));
}

// One that says nothing may have been reset all the same, and has then forgotten its session.
void ResetAndWait(QWidget* window) {
  constexpr const char* NotReset = "The ECU was not reset.";
  const auto show = [window](const char* text) {
    QMetaObject::invokeMethod(window, [=] { ShowInPanel(window, *text ? T(text) : QString()); });
  };
  show("Resetting the ECU...");
  Answer answer = Answer::Refused;
  int result = 0;
  const auto reset = [&] {
    answer = InBackground([&result] { return AnswerTo(result = ecu.ResetECU()); });
    return answer != Answer::Refused;
  };
  if (!MaySend() || !Retried(reset)) return show(NotReset);
  if (answer == Answer::Accepted) QMetaObject::invokeMethod(window, Broadcasts::WereReset);
  AwaitFaults(15000);
  if (MaySend()) KwpStartSession();
  show(answer == Answer::Accepted ? "" : result == ResetNotSent ? NotReset : "The ECU has not confirmed it.");
}

// The cycle of polls that is under way may be past the faults.
void AwaitFaults(int64_t longest) {
  RunInBackground([cycle = PollCycles() + 2, end = Clock::Now() + longest] {
    while (PollCycles() < cycle && Clock::Now() < end) Clock::Sleep(50);
  });
}

void StopBroadcast(QWidget* window) {
  static bool isTaken = false;
  const bool isOff = isTaken && !IsBroadcastHeard();
  const Answer answer = Broadcast.Stop();
  isTaken = answer == Answer::Accepted || (answer == Answer::Refused && isOff);
  if (!isTaken) ShowInPanel(window, T("The broadcast could not be stopped."));
}

void ResumeBroadcast(QWidget* window) {
  if (!Broadcast.Resume()) ShowInPanel(window, NotStarted());
}

void StartBroadcast(QWidget* window) {
  if (!Broadcast.Start()) ShowInPanel(window, NotStarted());
}

// After a loss it goes to whichever trailer answers, so it only ends the activation and sets no pressure. An ECU may
// refuse to end what doesn't run: what was released needs no end, and otherwise the pressures tell. The mode frees no
// wheel, so its refusal doesn't count.
bool ReleaseWheels(const LinkWatch& sinceBraked) {
  using namespace Routines;
  std::vector<Selector> channels = {Modulator1, Modulator2, ControlLine};
  if (trailerEbs.ModulatorCount == 1) std::erase(channels, Modulator2);
  std::vector<Selector> held = channels;
  for (const Selector channel : channels) {
    if (sinceBraked.WasLost() || !StartRoutine(FreeWheel(channel))) break;
    std::erase(held, channel);
  }
  for (const Selector channel : channels)
    if (StartRoutine(EndActivation(channel))) std::erase(held, channel);
  if (!sinceBraked.WasLost() && held.size() < channels.size()) StartRoutine(RedundancyMode());
  return held.empty() || IsBrakePressureGone();
}

// Nothing acknowledges the message, and an answer behind it may be the first after a silence that has swallowed it.
bool SwitchStopLightsOff() {
  constexpr int Repeats = 3;
  SendStopLights(false);
  for (int i = 0; i < Repeats; ++i) {
    if (!Answers()) return false;
    SendStopLights(false);
  }
  return true;
}

bool SwitchStopLights(bool on) {
  SendStopLights(on);
  return Answers();
}

bool SwitchWarningLamp(bool on) {
  return StartRoutine(Routines::Lamp(on)) || (StartRoutine(Routines::TellStates()) && trailerEbs.WarningLamp == on);
}

std::optional<int> ReadHeight() {
  constexpr uint8_t ReportState = 1;
  uint8_t data[5] = {ReportState, 0, 0xFF, 0xFF};
  if (!Once([&] { return ecu.Trailer_ABS_KWP_IOControlByLocId(HeightSensor, 1, data); })) return std::nullopt;
  const int counts = data[2] << 8 | data[3];
  return counts == 0xFFFF ? std::nullopt : std::optional(counts);
}

bool CalibrateHeightSensor(int sensor) {
  const bool calibrated = TryRoutine(Routines::CalibrateHeight(sensor));
  return TryRoutine(Routines::UpdateChecksums()) && calibrated;
}

std::optional<EolBit> ReadEolBit() {
  const auto block = ReadBlock(EndOfLineBlock);
  if (!block || block->size() < 2) return std::nullopt;
  return (*block)[1] == 1 ? EolBit::Passed : (*block)[1] == 2 ? EolBit::NotPassed : EolBit::Unknown;
}

// After a loss of the link nothing more is sent: another trailer may be listening.
bool WriteEolBit(QWidget* window, bool passed) {
  constexpr int Storing = 2000;
  const LinkWatch link;
  KwpStartSession(window);  // a short silence since the last one has ended it
  WriteBlock(EndOfLineBlock, Bytes{uint8_t(passed ? 1 : 2), 0});
  const bool summed = TryRoutine(Routines::UpdateChecksums());
  const auto wasLost = [&link] { return link.WasLost(); };
  if (Pause(Storing, wasLost)) ClearFaults();
  Pause(Storing, wasLost);
  ResetAndWait(window);
  return summed;
}

}  // namespace ECU_TrailerNKT
