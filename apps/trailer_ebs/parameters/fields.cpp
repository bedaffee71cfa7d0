#include "apps/trailer_ebs/parameters/fields.h"

#include <QRegularExpression>

#include "apps/common/numbers.h"
#include "platform/leading_number.h"

namespace {

// The blocks hold tenths of a bar, tenths of a millimetre and steps of 25 mm.
constexpr Field::Scale Psi = {1.451, 10, 14.51}, UnladenPsi = {1.451, 0.69}, Millimetres = {0.1, 10, 1, 1},
                       Circumference = {25, 1, 25};

constexpr Range UnladenLoad = {0, 25000, "Axle Load Unladen out of range.  Valid range : 0 - 25,000 kg"};
constexpr Range LadenLoad = {0, 25000, "Axle Load Laden out of range.  Valid range : 0 - 25,000 kg"};
constexpr Range UnladenBellows = {0, 181, "Suspension Pressure Unladen out of range.  Valid range : 0 - 181 psi"};
constexpr Range LadenBellows = {0, 181, "Suspension Pressure Laden out of range.  Valid range : 0 - 181 psi"};
constexpr Range LadenPath = {10, 400, "Suspension Path Laden out of range.  Valid range : 10 - 400 mm"};
constexpr Range Lever = {50, 200, "Lever Length out of range.  Valid range : 50 - 200 mm"};
constexpr Range UnladenBraking = {0, 145, "Braking Pressure Unladen out of range.  Valid range : 0 - 145 psi"};
constexpr Range LadenBraking = {0, 145, "Braking Pressure Laden out of range.  Valid range : 0 - 145 psi"};
constexpr Range Weeks = {0, 52, "Production Week out of range.  Valid range : 0 - 52"};
constexpr Range TireSize = {1200, 5200, "Tire Size out of range.  Valid range : 1200 - 5200 mm"};
constexpr Range Teeth = {50, 130, "Number of Teeth out of range.  Valid range : 50 - 130"};

const Fields AirFields = {{"txtSuspensionPressUnladen0", Field::Byte, 33, 5, UnladenPsi, UnladenBellows},
                          {"txtSuspensionPressLaden0", Field::Byte, 34, 3, Psi, LadenBellows}};
const Fields MechanicalFields = {{"txtSuspensionPathLaden0", Field::Word, 68, 3, Millimetres, LadenPath},
                                 {"txtLeverLength0", Field::Word, 64, 3, Millimetres, Lever}};
const Fields BrakingFields = {{"txtBrakingPressUnladen0", Field::Byte, 46, 3, Psi, UnladenBraking},
                              {"txtBrakingPressLadenPm_AN0", Field::Byte, 42, 3, Psi, LadenBraking},
                              {"txtBrakingPressLadenPm_K10", Field::Byte, 43, 3, Psi, LadenBraking},
                              {"txtBrakingPressLadenPm_Max0", Field::Byte, 45, 3, Psi, LadenBraking}};
const Fields TrailerFields = {
    {"txtManufacturer", Field::Text, TrailerData::Manufacturer.place, TrailerData::Manufacturer.length},
    {"txtTrailerType", Field::Text, TrailerData::Type.place, TrailerData::Type.length},
    {"txtTrailerVIN", Field::TrimmedText, TrailerData::Vin.place, TrailerData::Vin.length},
    {"txtProdWeek", Field::Week, TrailerData::Week, 2, {}, Weeks},
    {"txtProdYear", Field::Year, TrailerData::Year, 4}};

constexpr int RollStabilityByte = 5, RollStabilityOn = 0x80;  // in EOL2
constexpr int TiresByte = 62, TwinTires = 0x01;               // in EOL1

bool Matches(const QString& text, const char* pattern) {
  return QRegularExpression(QRegularExpression::anchoredPattern(pattern)).match(text).hasMatch();
}

std::optional<Complaint> StoreNumber(const Field& field, const QString& text, ParameterBlock& block) {
  const auto value = field.range.Take(text);
  if (!value) return Complaint{field.box, field.range.message};
  const int counts = int(RoundHalfToEven(*value * field.scale.times / field.scale.per));
  field.kind == Field::Word ? block.SetWord(field.place, counts) : block.Set(field.place, counts);
  return std::nullopt;
}

std::optional<Complaint> StoreEntry(const Field& field, const QString& text, ParameterSet& set) {
  switch (field.kind) {
    case Field::Byte:
    case Field::Word:
      return StoreNumber(field, text, set[EOL1]);
    case Field::Year:
      if (!Matches(text, "[0-9]{4}"))
        return Complaint{field.box, "Production Year must have four digits.", InvalidValues};
      set[EOL7].SetWord(field.place, text.toInt(nullptr, 16));
      break;
    case Field::Week:
      if (!Matches(text, "[0-9]{1,2}") || !field.range.Take(text)) return Complaint{field.box, field.range.message};
      set[EOL7].Set(field.place, text.toInt(nullptr, 16));
      break;
    case Field::Text:
    case Field::TrimmedText:
      if (!Matches(text, R"([\x20-\x7E\xA0-\xFF]*)"))
        return Complaint{field.box, "This text holds characters that the ECU cannot store.", InvalidValues};
      set[EOL7].SetText(field.place, field.characters, field.kind == Field::Text ? text : text.trimmed());
      break;
  }
  return std::nullopt;
}

}  // namespace

std::optional<double> Range::Take(const QString& text) const {
  const auto value = ParseNumber(text);
  return value && *value >= lowest && *value <= highest ? value : std::nullopt;
}

QString Field::Shown(const ParameterSet& set) const {
  if (kind == Year) return QString::asprintf("%04X", set[EOL7].Word(place));
  if (kind == Week) return QString::asprintf("%02X", set[EOL7][place]);
  if (kind == Text || kind == TrimmedText) return set[EOL7].Text(place, characters);
  const int counts = kind == Word ? set[EOL1].Word(place) : set[EOL1][place];
  return FormatNumber(counts * scale.unit, {.mostDecimals = scale.decimals, .groups = false});
}

Fields LoadFields(int axles, bool isMechanical) {
  Fields fields;
  for (int axle = 0; axle < axles; ++axle) {
    fields.push_back({"txtAxleLoadUnladen" + QString::number(axle), Field::Word, 3 + 6 * axle, 5, {}, UnladenLoad});
    fields.push_back({"txtAxleLoadLaden" + QString::number(axle), Field::Word, 5 + 6 * axle, 5, {}, LadenLoad});
  }
  for (const Fields* more : {isMechanical ? &MechanicalFields : &AirFields, &BrakingFields, &TrailerFields})
    fields.insert(fields.end(), more->begin(), more->end());
  return fields;
}

Fields ControlPressureFields() {
  return {{"txtControlPressureLaden0", Field::Byte, 38, 0, Psi},
          {"txtControlPressureLaden1", Field::Byte, 39, 0, Psi},
          {"txtControlPressureLaden2", Field::Byte, 41, 0, Psi}};
}

Fields WheelFields() {
  return {{"txtTireSize0", Field::Byte, 55, 8, Circumference, TireSize},
          {"txtNumTeeth0", Field::Byte, 58, 8, {}, Teeth},
          {"txtTireSize1", Field::Byte, 56, 8, Circumference, TireSize},
          {"txtNumTeeth1", Field::Byte, 59, 8, {}, Teeth}};
}

std::optional<Complaint> Store(const Entries& entries, const Fields& fields, ParameterSet& set) {
  for (const Field& field : fields) {
    const auto entry = entries.find(field.box);
    if (entry == entries.end() || entry->second == field.Shown(set)) continue;
    if (const auto complaint = StoreEntry(field, entry->second, set)) return complaint;
  }
  return std::nullopt;
}

RollStability RollStabilityOf(const ParameterSet& set) {
  if (set[EOL2].Count() < RollStabilityByte) return RollStability::NotAvailable;
  if (!(set[EOL2][RollStabilityByte] & RollStabilityOn)) return RollStability::Off;
  return set[EOL1][TiresByte] & TwinTires ? RollStability::TwinTires : RollStability::SingleTires;
}

// Without its switch the function may well be on in the ECU, so the tires stay what they are.
void Store(RollStability choice, ParameterSet& set) {
  if (choice == RollStability::NotAvailable) return;
  set[EOL2].Set(RollStabilityByte, choice == RollStability::Off ? 0 : RollStabilityOn, RollStabilityOn);
  set[EOL1].Set(TiresByte, choice == RollStability::SingleTires ? 0 : TwinTires, TwinTires);
}
