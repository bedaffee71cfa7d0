#include "apps/levelling/levelling_faults.h"

#include "apps/common/translation.h"
#include "apps/levelling/levelling_ecu.h"

namespace {

enum Repair { ReplaceEcu, CheckDataLink, ShortToSupply, OpenCircuit, ShortToGround, WriteAnew };

constexpr const char* RepairTexts[] = {
    "Replace ECU.",
    "The speed signal has an abnormal update rate.  Check the connection to the SAE lines.",
    "DC voltage detected on sensor.  Check sensor wiring.  Replace sensor or cable if necessary.",
    "Open circuit is detected on sensor.  Check sensor wiring.  Replace sensor or cable if necessary.",
    "Short circuit to ground detected on sensor.  Check sensor wiring.  Replace sensor or cable if necessary.",
    "Enter the correct checksum values using the diagnostic tool.",
};

constexpr FaultRow Rows[] = {
    {18, 3, "Level Sensor - Shorted to 12V", ShortToSupply},
    {18, 5, "Level Sensor - Open", OpenCircuit},
    {18, 6, "Level Sensor - Shorted to Gnd", ShortToGround},
    {24, 3, "Pressure Sensor - Shorted to 12V", ShortToSupply},
    {24, 5, "Pressure Sensor - Open", OpenCircuit},
    {24, 6, "Pressure Sensor - Shorted to Gnd", ShortToGround},
    {32, 9, "Speed Signal - Abnormal Update Rate", CheckDataLink},
    {38, 2, "ECU Specific Data - Checksum Error", ReplaceEcu},
    {39, 2, "Parameter Data - Checksum Error", WriteAnew},
    {40, 2, "Level Sensor Cal. Data - Checksum Error", WriteAnew},
    {41, 2, "Pressure Sensor Cal. Data - Checksum Error", WriteAnew},
    {42, 2, "Max Axle Load Data - Checksum Error", WriteAnew},
    {254, 2, "Internal error", ReplaceEcu},
};

// False when something was to be cleared and nothing was confirmed.
bool Clear(const LevellingVariant& variant, const FaultRecord* selected) {
  if (variant.clearsAllFaults && ecu.ClearAllFaults() == 0) return true;
  if (!selected) return !variant.clearsAllFaults;
  return selected->Code <= 255 && ecu.ClearKIVFault(uint8_t(selected->Code), uint8_t(selected->Fmi)) == 0;
}

IdentityLines Identity(const LevellingVariant& variant) {
  return EcuIdentity{.partNumber = FieldText(levellingStatus.PartNumber),
                     .serialNumber = SerialNumberText(),
                     .revision = FieldText(levellingStatus.SoftwareRevision),
                     .manufactureDate = FieldText(levellingStatus.ManufactureDate),
                     .configuration = T(variant.ecuType)}
      .Lines();
}

}  // namespace

FaultProfile LevellingFaults(const LevellingVariant& variant) {
  return {.rows = Rows,
          .repairText = [](int repair) { return RepairTexts[repair]; },
          .isToldUnasked = variant.connectType == ConnectType::TrailerLevelling,
          .unknown = "Unidentified Fault",
          .stored = "Inactive",
          .clear = [variant](const FaultRecord* selected) { return Clear(variant, selected); },
          .clearsOne = !variant.clearsAllFaults,
          .reportTitle = "Halvane DURNO KIV Fault Report",
          .savedReportTitle = "Halvane DURNO ABS Fault Report",
          .reportName = SerialNumberText,
          .vin = [variant] { return variant.printsSerialNumber ? SerialNumberText() : QString(); },
          .identity = [variant] { return Identity(variant); }};
}
