#pragma once

#include <QString>

// Whom and what the radar program refers to: the values "SupportTelephone" and "RadarManual" of the suite's machine
// key.
namespace Support {

QString Telephone();
QString ContactLine();  // "Contact … for further assistance."
QString ManualNote();

}  // namespace Support
