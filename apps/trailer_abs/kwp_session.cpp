#include "apps/trailer_abs/kwp_session.h"

#include <memory>

#include "apps/common/background.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/main_window/main_form.h"

namespace {

constexpr uint8_t KwpMode = 1, OwnMode = 2, ProgrammingSession = 0x84, MemoryPage = 0x20;

int sessions = 0;

}  // namespace

KwpSession::KwpSession(QWidget* window) : window_(window) {
  ++sessions;
  RunInBackground([this] {
    isSwitched_ = LinkIsUp() && ecu.Trailer_ABS_KWP_SwitchDiagMode(KwpMode) == 0;
    if (!CanRead() || AnswerTo(ecu.Trailer_ABS_KWP_StartSession(ProgrammingSession)) == Answer::None) return;
    access_ = AnswerTo(ecu.Trailer_ABS_KWP_Password());
  });
}

KwpSession::~KwpSession() {
  const bool isBack = InBackground([this] {
    if (CanRead()) ecu.Trailer_ABS_KWP_StopSession();
    return ecu.Trailer_ABS_KWP_SwitchDiagMode(OwnMode) == 0;
  });
  --sessions;
  // After a loss the link is restarted anyway, and not before the ECU answers again.
  if (auto* main = MainForm::Below(window_); main && !isBack && CanRead()) main->RestartSoon();
}

bool KwpSession::Any() { return sessions > 0; }

Word Kwp::ReadValue(int id) {
  return Retried([id]() -> Word {
    uint8_t high = 0, low = 0;
    if (ecu.Trailer_ABS_KWP_ReadMemoryByWordLocId(uint8_t(id >> 8), uint8_t(id), &high, &low, 1) != 0) return {};
    return low;
  });
}

bool Kwp::WriteValue(int id, int value) {
  return ecu.Trailer_ABS_KWP_WriteMemoryByWordLocId(uint8_t(id >> 8), uint8_t(id), 0, uint8_t(value), 1) == 0;
}

Word Kwp::ReadWord(int address) {
  return Retried([address]() -> Word {
    uint8_t high = 0, low = 0;
    if (ecu.Trailer_ABS_KWP_ReadMemoryByAddress(MemoryPage, uint8_t(address >> 8), uint8_t(address), &high, &low) != 0)
      return {};
    return low | high << 8;
  });
}

bool Kwp::WriteWord(int address, int value) {
  return ecu.Trailer_ABS_KWP_WriteMemoryByAddress(MemoryPage, uint8_t(address >> 8), uint8_t(address),
                                                  uint8_t(value >> 8), uint8_t(value)) == 0;
}

bool Kwp::UpdateChecksums() { return ecu.Trailer_ABS_KWP_UpdateChecksums() == 0; }

bool Kwp::ReadServiceKm() {
  return Retried([] { return ecu.Trailer_ABS_KWP_ReadServiceKm() == 0; });
}

bool Kwp::Twice(const std::function<bool()>& write) {
  const LinkWatch link;
  const bool isTaken = !link.WasLost() && write();
  return !link.WasLost() && (write() || isTaken);
}

EcuMemory Kwp::Memory(QWidget* window) {
  const auto session = std::make_shared<std::optional<KwpSession>>();
  return {.access = [=](EcuMemory::Access) { return session->emplace(window).Access(); },
          .read = {},
          .write = {},
          .store = UpdateChecksums,
          .leave = [=] { session->reset(); },
          .texts = {.translated = true}};
}
