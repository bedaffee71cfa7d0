#pragma once

#include <QString>

// The customer IDs and passwords that open the access lock of the bus suspension program. They lie in the machine-wide
// settings, each password as a salted hash.
namespace AccessPairs {

enum class Purpose { Calibration, Parameters };

bool Any();
// Both texts count by their leading number.
bool Opens(const QString& id, const QString& password, Purpose purpose);

// These answer what went wrong, or an empty text. An ID may have several passwords.
[[nodiscard]] QString Add(const QString& id, const QString& password);
[[nodiscard]] QString MarkCalibrationOnly(const QString& id);  // one ID at a time
[[nodiscard]] QString Remove(const QString& id);               // all its pairs, and its mark

}  // namespace AccessPairs
