#include "simulator/ecus/antilock_ecu.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr uint8_t SwitchBroadcasts = 0x09, SwitchTractionControl = 0x26, SwitchOutputs = 0x27;
constexpr int LampTestMs = 2000;
constexpr double MphPerCount = 0.5, VoltsPerCount = 0.05;

}  // namespace

AntilockEcu::AntilockEcu(const EcuPlace& place, const ProprietaryFamily& family) : ProprietaryEcu(place, family) {
  Preset("speed", 0);
  Preset("battery", 12.6);
  Every(500, [this] {
    if (!isQuiet_) Broadcast();
  });
}

void AntilockEcu::Restore() {
  ProprietaryEcu::Restore();
  tested_ = 0;
  isTractionControlOff_ = isQuiet_ = false;
}

void AntilockEcu::PowerOff() {
  if (IsStrict()) isTractionControlOff_ = isQuiet_ = false;
}

std::optional<Bytes> AntilockEcu::Answer(uint8_t command, View data) {
  if (!data.empty()) {
    const bool isOff = data[0] == 0;
    const bool isSoAlready = (command == SwitchBroadcasts && isQuiet_ == isOff) ||
                             (command == SwitchTractionControl && isTractionControlOff_ == isOff);
    if (IsStrict() && isSoAlready) return Refused;
    if (command == SwitchBroadcasts) isQuiet_ = isOff;
    if (command == SwitchTractionControl) isTractionControlOff_ = isOff;
    if (command == SwitchOutputs) {
      tested_ = LampsOf(data[0]);
      testEnd_ = Now() + LampTestMs;
    }
  }
  return ProprietaryEcu::Answer(command, data);
}

bool AntilockEcu::IsLit(Lamp lamp) const {
  if (tested_ & lamp && Now() < testEnd_) return true;
  if (lamp == AtcLamp) return isTractionControlOff_;
  return lamp == AbsLamp && std::ranges::any_of(Faults(), &EcuFault::active);
}

void AntilockEcu::Broadcast() {
  constexpr uint8_t NotAvailable = 3;
  const uint8_t mid = Identity().mid;
  const int volts = int(std::lround(Value("battery") / VoltsPerCount)) + Swing(2);
  const int engineControl = isTractionControlOff_ ? NotAvailable : 0;
  Send({{mid, 49, IsLit(AbsLamp)}});
  if (!IsStrict()) Send({{mid, 84, uint8_t(Value("speed") / MphPerCount)}});
  Send({{mid, 151, uint8_t(IsLit(AtcLamp) | engineControl << 4), 0}});
  Send({{mid, 168, uint8_t(volts), uint8_t(volts >> 8)}});
}
