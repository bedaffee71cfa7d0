#include "apps/levelling/levelling_ecu.h"

#include "apps/common/background.h"
#include "apps/common/translation.h"
#include "apps/framework/windows/value_box.h"

namespace {

constexpr uint8_t MemoryPage = 0x20, Session = 0x86;
constexpr int NormalAndHighWord = 0x3B, LowWord = 0x3C, OptionsWord = 0x54;

bool WriteWord(int address, int word) {
  return ECU_KIV::InSession([=] {
           return ecu.Trailer_ABS_KWP_WriteMemoryByAddress(MemoryPage, 0, uint8_t(address), uint8_t(word),
                                                           uint8_t(word >> 8));
         }) == Answer::Accepted;
}

}  // namespace

const LevellingStatus UnknownLevelling = {.OperatingMode = NotMeasured,
                                          .HeightState = NotMeasured,
                                          .TagAxleValve = NotMeasured,
                                          .MainValve = NotMeasured,
                                          .BellowValve = NotMeasured,
                                          .HeightCounts = NotMeasured,
                                          .Pressure = NotMeasured,
                                          .RaisingSwitch = NotMeasured,
                                          .LoweringSwitch = NotMeasured};
LevellingStatus levellingStatus = UnknownLevelling;

QString SerialNumberText() { return FieldText(levellingStatus.SerialNumber); }

QString CountsText(std::optional<int> counts) { return counts ? QString::number(*counts) : T("N/A"); }

QString HeightText() {
  const int counts = levellingStatus.HeightCounts;
  return CountsText(counts == NotMeasured ? std::nullopt : std::optional(counts));
}

namespace ECU_KIV {

Word ReadWord(int address) {
  uint8_t first = 0, second = 0;
  if (!LinkIsUp() || ecu.Trailer_ABS_KWP_ReadMemoryByAddress(MemoryPage, 0, uint8_t(address), &first, &second) != 0)
    return std::nullopt;
  return first | second << 8;
}

void WakeMemory(int address) { ReadWord(address); }

Word ReadWordRetried(int address) {
  return Retried([address] { return ReadWord(address); });
}

Levels ReadLevels() {
  Levels levels;
  WakeMemory(NormalAndHighWord);
  if (const auto word = ReadWordRetried(NormalAndHighWord)) levels = {.normal = *word & 0xFF, .high = *word >> 8};
  if (const auto word = ReadWordRetried(LowWord)) levels.low = *word & 0xFF;
  return levels;
}

bool ReadLiftAxleFitted() {
  WakeMemory(OptionsWord);
  return ReadWordRetried(OptionsWord).value_or(0) & 0x0100;
}

Answer InSession(const std::function<int()>& call) {
  const Answer answer = AnswerTo(call());
  if (answer != Answer::Refused) return answer;
  LevellingSession().Open();
  return AnswerTo(call());
}

Answer StartRoutine(Routine routine) {
  return InSession([routine] { return ecu.KIV_Calibrate(uint8_t(routine)); });
}

void EndCalibration() { ecu.KIV_Calibrate(uint8_t(Routine::EndLevels)); }

bool ReadCalibrationSucceeded() {
  uint8_t unused = 0;
  return MaySend() && ecu.KIV_CalResult(&unused) == 0 && levellingStatus.RoutineResult == 1;
}

}  // namespace ECU_KIV

// One that is open already may refuse both.
Answer LevellingSession::Open() {
  RunInBackground([this] {
    if (LinkIsUp() && AnswerTo(ecu.Trailer_ABS_KWP_StartSession(Session)) != Answer::None) isOpen_ = true;
    access_ = LinkIsUp() ? AnswerTo(ecu.Trailer_ABS_KWP_Password()) : Answer::None;
  });
  return access_;
}

void LevellingSession::End() {
  if (isOpen_) InBackground([] { return ecu.Trailer_ABS_KWP_StopSession(); });
  Forget();
}

EcuMemory LevellingSession::Memory() {
  return {.access =
              [this](EcuMemory::Access access) {
                return access == EcuMemory::Access::First && access_ == Answer::Accepted ? access_ : Open();
              },
          .read = ECU_KIV::ReadWordRetried,
          .write = WriteWord};
}
