#include "apps/radar/identification.h"

#include <algorithm>
#include <cstring>

#include "libs/can_diag/records.h"

QString HexByte(uint8_t byte) { return QString("%1").arg(byte, 2, 16, QChar('0')).toUpper(); }

namespace {

// Bytes of FF were never told.
bool IsTold(View bytes) {
  return std::ranges::any_of(bytes, [](uint8_t byte) { return byte != 0xFF; });
}

QString Digits(View bytes, const char* between = "") {
  QStringList pairs;
  if (IsTold(bytes))
    for (const uint8_t byte : bytes) pairs << HexByte(byte);
  return pairs.join(between);
}

QString PartNumber(View bytes) {  // 123 456 789 0
  const auto digits = Digits(bytes);
  return digits.isEmpty() ? digits : QString(digits).insert(9, ' ').insert(6, ' ').insert(3, ' ');
}

}  // namespace

QString ToldText(const Bytes& text) { return QString::fromLatin1(QByteArrayView(text)).remove(QChar(0xFF)); }

void Identification::ReadBootSoftware(const Bytes& text) {
  bootSoftware = ToldText(text);
  if (bootSoftware.startsWith('E')) bootSoftware.prepend("SA");
  if (bootSoftware.startsWith('.')) bootSoftware = "V1" + bootSoftware.section(' ', 0, 0);
}

void Identification::ReadDiagnosticId(uint32_t id) {
  const uint8_t bytes[] = {uint8_t(id >> 24), uint8_t(id >> 16), uint8_t(id >> 8), uint8_t(id)};
  diagnosticSystem = Digits({bytes, 1});
  systemVariant = Digits({bytes + 1, 1});
  mainVersion = Digits({bytes + 2, 1});
  subVersion = IsTold({bytes + 3, 1}) ? QString::number(bytes[3], 16).toUpper() : QString();
}

void Identification::ReadProductionData(const Bytes& record) {
  ProductionData data{};
  std::memcpy(&data, record.data(), std::min(record.size(), sizeof data));
  factoryCode = Digits(data.factoryCode, " ");
  partNumber = PartNumber(data.partNumber);
  version = Digits({&data.version, 1});
  serialNumber = Digits(data.serialNumber);
  const QStringList date = {Digits({&data.month, 1}), Digits({&data.day, 1}), Digits(data.year)};
  if (!date.contains(QString())) productionDate = date.join('/');
  hdPartNumber = PartNumber(data.secondPartNumber);
  reserved = Digits({&data.reserved, 1});
  productionCode = Digits(data.productionCode, " ");
}

UnitGeneration GenerationOf(const QString& appSoftware) {
  return appSoftware.contains("USO 1.") ? UnitGeneration::Old : UnitGeneration::New;
}

bool IsVersion2(const QString& appSoftware) {
  return appSoftware.contains("US 2.1.") || appSoftware >= QString("USO 2.0000");
}

bool HasAirSuspensionSettings(const QString& appSoftware) {
  return !appSoftware.isEmpty() && !appSoftware.contains("US 2.1.") && appSoftware < QString("USO 2.0026");
}
