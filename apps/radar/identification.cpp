#include "apps/radar/identification.h"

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
  QString digits;
  for (const uint8_t byte : record) digits += HexByte(byte);
  const auto bytes = [&](int first, int count) { return digits.mid(2 * first, 2 * count); };
  const auto part = [&](int first) {  // 123 456 789 0
    return bytes(first, 5).insert(9, ' ').insert(6, ' ').insert(3, ' ');
  };
  factoryCode = bytes(0, 1) + ' ' + bytes(1, 1);
  partNumber = part(2);
  version = bytes(7, 1);
  serialNumber = bytes(8, 6);
  productionDate = bytes(16, 1) + '/' + bytes(17, 1) + '/' + bytes(14, 2);
  hdPartNumber = part(18);
  reserved = bytes(23, 1);
  productionCode = bytes(24, 1) + ' ' + bytes(25, 1);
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
