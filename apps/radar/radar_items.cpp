#include "apps/radar/radar_items.h"

std::span<const RadarItem> RadarItems() {
  using namespace Ostrel;
  static constexpr RadarItem Items[] = {
      {Item::ProductionData, 28, &ReadProductionDataNewUnit, &ReadProductionDataOldUnit},
      {Item::BootSoftware, 10, &ReadBootbankSoftwareVers, &ReadBootbankSoftwareVers},
      {Item::AppSoftware, 10, &ReadAppSoftwareVers, &ReadAppSoftwareVers},
      {0x98, 8, &ReadFlashProgWorkshopCode, nullptr},
      {0x99, 4, &ReadFlashProgAccessDate, nullptr},
      {0x01, 2, &ReadSensorPositionNewUnit, &ReadSensorPositionOldUnit},
      {Item::ConnectorOrientation, 1, &ReadConnectorOrientationNewUnit, &ReadConnectorOrientationOldUnit},
      {0x03, 1, &ReadSpeedCorrectionValue, nullptr},
      {0x15, 2, &ReadYawRateOffsetNewUnit, nullptr},
      {0x16, 1, &ReadYawRateQualityNewUnit, nullptr},
      {0x17, 1, &ReadECUTempNewUnit, nullptr},
      {0x18, 1, &ReadVoltageNewUnit, nullptr},
      {0x19, 2, &ReadHorizMisalignAngle, nullptr},
      {Item::Block1, 16, &ReadAppParameterBlock1NewUnit, &ReadAppParameterBlock1OldUnit},
      {0x21, 9, &ReadAppParameterBlock2, nullptr},
      {0x22, 9, &ReadAppParameterBlock3NewUnit, &ReadAppParameterBlock3OldUnit},
      {Item::Block4, 17, &ReadAppParameterBlock4, nullptr},
      {0x30, 17, &ReadCMSEventLog, nullptr},
      {0xB0, 8, &ReadDURNO_EOLWorkshopCode, nullptr},
      {0xB1, 4, &ReadDURNO_EOLAccessDate, nullptr},
  };
  return Items;
}
