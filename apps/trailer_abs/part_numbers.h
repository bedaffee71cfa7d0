#pragma once

#include <QStringList>

// What the maker's part numbers tell. They stand in [TrailerAbs] of ECUKEYS.INI; an unset one matches nothing.
namespace PartNumbers {

QStringList MadeFor(const QString& configuration);  // "2S/1M", "2S/2M" or "4S/2M"
bool IsMadeFor(const QString& partNumber, const QString& configuration);
QStringList WithRemoteIo();

// A: made for 2S/1M. B: for 2S/2M alone. C: for 4S/2M.
enum class Group { None, A, B, C };
Group GroupOf(const QString& partNumber);

bool HasOnlyYellowConnectors(const QString& partNumber);  // as 2S/2M it takes YE1 and YE2, not YE1 and BU1
bool CanDriveLiftAxle(const QString& partNumber);
bool HasRemoteIo(const QString& partNumber);

// In groups of 3, 3, 3 and 1 digits; what isn't a part number stays as it is.
QString Grouped(const QString& partNumber, QChar separator);

}  // namespace PartNumbers
