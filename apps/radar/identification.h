#pragma once

#include "apps/radar/dtc_catalogue.h"
#include "libs/rp1210/bytes.h"

// What the radar sensor says about itself.
struct Identification {
  QString appSoftware, bootSoftware;
  QString diagnosticSystem, systemVariant, mainVersion, subVersion;
  QString factoryCode, partNumber, hdPartNumber, version, serialNumber, productionDate, reserved, productionCode;

  void ReadBootSoftware(const Bytes& text);
  void ReadDiagnosticId(uint32_t id);
  void ReadProductionData(const Bytes& record);
};

QString HexByte(uint8_t byte);        // "0A"
QString ToldText(const Bytes& text);  // FF is no character

// What an application software version can do; its text tells it.
UnitGeneration GenerationOf(const QString& appSoftware);
bool IsVersion2(const QString& appSoftware);
bool HasAirSuspensionSettings(const QString& appSoftware);
