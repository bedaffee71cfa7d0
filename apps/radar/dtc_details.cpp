#include "apps/radar/dtc_details.h"

#include "apps/radar/support.h"

namespace {

QString Text(double value) { return QString::number(value, 'g', 15); }

// A byte of FF says that the sensor doesn't know the value.
QString Told(uint8_t byte, double perBit = 1, int offset = 0) {
  return byte == 0xFF ? QString() : Text(byte * perBit + offset);
}

void ReadNewUnit(const Bytes& record, DtcDetails& details) {
  const uint32_t odometer = uint32_t(record[9]) << 24 | record[10] << 16 | record[11] << 8 | record[12];
  details.odometer = odometer == 0xFAFFFFFF || odometer == 0xFFFFFFFF ? "N/A" : Text(odometer / 200.);
  details.velocity = Told(record[15]);
  details.temperature = Told(record[16], 1, -125);
}

void ReadOldUnit(const Bytes& record, DtcDetails& details) {
  details.temperature = Told(record[7]);
  details.velocity = Told(record[8], 0.5);
}

}  // namespace

DtcDetails Details(UnitGeneration generation, const QString& key, const std::optional<Bytes>& record) {
  DtcDetails details;
  if (auto text = FindDtc(generation, key)) {
    details.failureName = text->errorName;
    details.recommendedAction = text->recommendedAction.replace("{phone}", Support::Telephone());
  }
  const auto [spn, fmi] = SpnFmi(generation, key);
  details.spn = spn;
  details.fmi = fmi;
  if (!record) return details;
  details.hoursSinceLast = Told((*record)[1], 0.25);
  details.count = Told((*record)[2]);
  (generation == UnitGeneration::Old ? ReadOldUnit : ReadNewUnit)(*record, details);
  return details;
}

QString FailureText(UnitGeneration generation, const QString& key) {
  const auto text = FindDtc(generation, key);
  return text ? text->displayText : "Not found. " + Support::ContactLine();
}

QString StatusText(uint8_t status) {
  constexpr const char* Texts[] = {"Reserved", "Stored", "Intermittent", "Active"};
  return Texts[status >> 5 & 3];
}
