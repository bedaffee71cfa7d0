#include "apps/hydraulic_brake/shared/parameter_set.h"

#include "apps/common/background.h"
#include "apps/common/translation.h"
#include "apps/framework/link/operation.h"

namespace {

int Send(std::vector<uint8_t> bytes) {
  if (bytes.size() == HydraulicParameterSet::Long) return ecu.JEXU_WriteParmSet2(uint8_t(bytes.size()), bytes.data());
  bytes.resize(HydraulicParameterSet::Short);  // the link library sends the add-on only the first
  return ecu.JEXU_WriteParmSet(bytes[0], bytes[1], bytes[2], bytes[3], bytes[4]);
}

// What the control unit holds counts, not its answers.
ParameterWrite WriteAndVerify(const std::optional<HydraulicParameterSet>& set, const LinkWatch& link) {
  if (!set) return ParameterWrite::NotWritten;
  const bool isTaken = SendRepeatedly([&] { return Send(set->bytes); });
  const auto held = HydraulicParameterSet::Read(set->bytes.size());
  if (held && held->bytes == set->bytes && !link.WasLost()) return ParameterWrite::Verified;
  return isTaken ? ParameterWrite::NotVerified : ParameterWrite::NotWritten;
}

}  // namespace

std::optional<HydraulicParameterSet> HydraulicParameterSet::Read(size_t length) {
  const auto set = ReadAsTold(length);
  return set && set->bytes.size() == length ? set : std::nullopt;
}

std::optional<HydraulicParameterSet> HydraulicParameterSet::ReadAsTold(size_t length) {
  return Retried([length]() -> std::optional<HydraulicParameterSet> {
    uint8_t b[Long] = {};
    const int result = length < Long
                           ? ecu.JEXU_ReadParmSetNum(b, b + 1, b + 2, b + 3, b + 4)
                           : ecu.JEXU_ReadParmSet2(b, b + 1, b + 2, b + 3, b + 4, b + 5, b + 6, b + 7, b + 8, b + 9);
    if (result != 0 && result != ParameterTailUntold) return std::nullopt;
    return HydraulicParameterSet{{b, b + (result == 0 ? length : Short)}};
  });
}

void HydraulicParameterSet::Change(Bit bit, bool on) {
  auto& byte = bytes.at(bit.byte);
  byte = on ? byte | bit.mask : byte & ~bit.mask;
}

void HydraulicParameterSet::SetDefaultTail() {
  bytes.resize(Short);
  bytes.insert(bytes.end(), {7, 0, NoInhibitSource, 255, 255});
}

void HydraulicParameterSet::UpdateOptions(BrakeOptions& options) const {
  if (bytes.size() >= Short) options.hasSecondaryBrake = Has(SecondaryBrakeFitted);
  if (bytes.size() == Long) options.hasEnhancedParkBrakeSwitch = Has(EnhancedParkBrakeSwitch);
}

std::optional<uint8_t> ParseByte(const QString& text) {
  bool isNumber = false;
  const uint number = text.toUInt(&isNumber);
  return isNumber && number <= 255 ? std::optional(uint8_t(number)) : std::nullopt;
}

ParameterWrite WriteParameterSet(QWidget* window, const std::function<std::optional<HydraulicParameterSet>()>& make,
                                 BrakeOptions& options, AccessEnd end) {
  const Operation operation(window);
  // The length of the set follows from the identity, which after a loss holds only once it was read anew.
  if (!MaySend()) return ParameterWrite::NotWritten;
  if (ConnectedEcu() == BrakeEcu::PowerBrake && !HasToldRevision()) return ParameterWrite::NoRevision;

  std::optional<HydraulicParameterSet> set;
  const auto outcome = InBackground([&] {
    const Answer access = RequestAccess();
    if (access != Answer::None) set = make();
    const auto written = WriteAndVerify(set, operation);
    const bool isLocked = access == Answer::None || (access == Answer::Refused && set);
    if (isLocked && written == ParameterWrite::NotWritten && !operation.WasLost()) return ParameterWrite::AccessRefused;
    EndAccess(end);
    return written;
  });
  if (outcome == ParameterWrite::Verified) set->UpdateOptions(options);
  if (outcome == ParameterWrite::NotVerified && !HasOldSoftware()) options.hasEnhancedParkBrakeSwitch.reset();
  return outcome;
}

QString OutcomeText(ParameterWrite outcome, const char* verified, const char* notWritten) {
  if (outcome == ParameterWrite::NoRevision)
    return T(
        "The ECU has not told its software revision, so nothing was written. Close this window and click \"Restart\".");
  if (outcome == ParameterWrite::AccessRefused) return "Password Failed.";
  if (outcome == ParameterWrite::NotVerified) return "Verify Failed!  Please try downloading again.";
  return outcome == ParameterWrite::Verified ? verified : notWritten;
}
