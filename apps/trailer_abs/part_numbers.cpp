#include "apps/trailer_abs/part_numbers.h"

#include <QRegularExpression>
#include <algorithm>

#include "libs/rp1210/ecu_settings.h"

namespace PartNumbers {
namespace {

bool IsPartNumber(const QString& text) {
  static const QRegularExpression tenDigits("^[0-9]{10}$");
  return tenDigits.match(text).hasMatch();
}

QStringList Setting(const QString& name) {
  auto numbers = EcuSettings("TrailerAbs").Text(name).split(' ');
  numbers.removeIf([](const QString& number) { return !IsPartNumber(number); });
  return numbers;
}

QString Fragment(const QString& partNumber) { return partNumber.mid(3, 6); }
QString VariantCode(const QString& partNumber) { return partNumber.mid(6, 3); }

bool HoldsFragment(const QString& partNumber, const QStringList& listed) {
  return std::ranges::any_of(listed, [&](const QString& one) { return partNumber.contains(Fragment(one)); });
}

}  // namespace

QStringList MadeFor(const QString& configuration) {
  return Setting("PartNumbers" + QString(configuration).remove('/'));
}

QStringList WithRemoteIo() { return Setting("RemoteIoPartNumbers"); }

bool IsMadeFor(const QString& partNumber, const QString& configuration) {
  return std::ranges::any_of(MadeFor(configuration),
                             [&](const QString& listed) { return VariantCode(listed) == VariantCode(partNumber); });
}

Group GroupOf(const QString& partNumber) {
  const std::pair<const char*, Group> groups[] = {{"2S/1M", Group::A}, {"4S/2M", Group::C}, {"2S/2M", Group::B}};
  for (const auto& [configuration, group] : groups)
    if (IsMadeFor(partNumber, configuration)) return group;
  return Group::None;
}

bool HasOnlyYellowConnectors(const QString& partNumber) {
  auto listed = MadeFor("2S/2M");
  listed.removeIf([](const QString& one) { return GroupOf(one) != Group::B; });
  return HoldsFragment(partNumber, listed);
}

bool CanDriveLiftAxle(const QString& partNumber) {
  const auto lowest = Setting("LiftAxleFromPartNumber");
  return !lowest.isEmpty() && partNumber >= lowest.first();
}

bool HasRemoteIo(const QString& partNumber) { return HoldsFragment(partNumber, WithRemoteIo()); }

QString Grouped(const QString& partNumber, QChar separator) {
  if (!IsPartNumber(partNumber)) return partNumber;
  return QString(partNumber).insert(9, separator).insert(6, separator).insert(3, separator);
}

}  // namespace PartNumbers
