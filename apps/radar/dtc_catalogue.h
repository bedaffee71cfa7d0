#pragma once

#include <QString>
#include <optional>

// The fault codes of the radar sensor. Units of the old generation report two bytes, new ones three; a key is the bytes
// in upper-case hexadecimal digits, as "100A" or "01502C".
enum class UnitGeneration { Old, New };

struct DtcText {
  QString errorName, displayText;
  QString recommendedAction;  // {phone} in it stands for the support line's number
};
std::optional<DtcText> FindDtc(UnitGeneration generation, const QString& key);

// As the sensor's generation shows them: "2A0A" and "16", or the numbers of J1939 as "86017" and "12". A new
// unit's code holds both; an old unit's has them only in the catalogue, and else they are empty.
struct SpnFmiText {
  QString spn, fmi;
};
SpnFmiText SpnFmi(UnitGeneration generation, const QString& key);
