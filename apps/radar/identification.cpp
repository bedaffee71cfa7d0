#include "apps/radar/identification.h"

#include <cstring>

#include "libs/can_diag/records.h"

QString HexByte(uint8_t byte) { return QString("%1").arg(byte, 2, 16, QChar('0')).toUpper(); }

void Identification::ReadBootSoftware(const Bytes& text) {
  bootSoftware = QString::fromLatin1(QByteArrayView(text));
  if (bootSoftware.startsWith('E')) bootSoftware.prepend("SA");
  if (bootSoftware.startsWith('.')) bootSoftware = "V1" + bootSoftware.section(' ', 0, 0);
}

void Identification::ReadDiagnosticId(uint32_t id) {
  diagnosticSystem = HexByte(id >> 24);
  systemVariant = HexByte(id >> 16);
  mainVersion = HexByte(id >> 8);
  subVersion = QString::number(id & 0xFF, 16).toUpper();
}

void Identification::ReadProductionData(const Bytes& record) {
  ProductionData data{};
  std::memcpy(&data, record.data(), std::min(record.size(), sizeof data));
  const auto digits = [](View bytes, const char* between = "") {
    QStringList pairs;
    for (const uint8_t byte : bytes) pairs << HexByte(byte);
    return pairs.join(between);
  };
  const auto part = [&](View number) {  // 123 456 789 0
    return digits(number).insert(9, ' ').insert(6, ' ').insert(3, ' ');
  };
  factoryCode = digits(data.factoryCode, " ");
  partNumber = part(data.partNumber);
  version = HexByte(data.version);
  serialNumber = digits(data.serialNumber);
  productionDate = HexByte(data.month) + '/' + HexByte(data.day) + '/' + digits(data.year);
  hdPartNumber = part(data.secondPartNumber);
  reserved = HexByte(data.reserved);
  productionCode = digits(data.productionCode, " ");
}

UnitGeneration GenerationOf(const QString& appSoftware) {
  return appSoftware.contains("USO 1.") ? UnitGeneration::Old : UnitGeneration::New;
}

bool IsVersion2(const QString& appSoftware) {
  return appSoftware.contains("US 2.1.") || appSoftware >= QString("USO 2.0000");
}

bool HasAirSuspensionSettings(const QString& appSoftware) {
  return !appSoftware.contains("US 2.1.") && appSoftware < QString("USO 2.0026");
}
