#pragma once

#include <array>
#include <cstddef>
#include <cstdint>
#include <cstring>

// What the ECU link library and its callers share in memory. The caller owns the status record of its ECU family and
// keeps it in place until _Disconnect@0 has returned; the library writes it while the connection lives. Texts may fill
// their field whole, then no zero follows.

enum class ConnectType : int32_t {
  TractorAntilock = 0,
  TractorAntilockVariant = 1,
  TrailerAbs = 2,
  TrailerElectronicBrake = 3,
  BusSuspension = 4,
  HydraulicAntilock = 5,
  HydraulicBrake = 6,
  TractorLevelling = 7,
  TrailerLevelling = 8,
};

// The window message that tells how the link is: its first value is 0, its second one of these, or an error of the
// adapter's driver from 1 on.
constexpr const char* LinkMessageName = "HalvaneDURNOABSError";
namespace LinkNotice {
constexpr int Lost = -100, TransferringData = -67, TransferComplete = -66, ExportFailed = -65, Good = 0;
}

// The result of _JEXU_ReadParmSet2@40 when a control unit with ten bytes has told only the first five. The others stay
// as the caller had them.
constexpr int ParameterTailUntold = 2;

// The result of _DLL_ECU_ActivateValve@4 when the hydraulic ABS has refused all pulses: nothing moves.
constexpr int PulsesRefused = 2;

// The result of _ResetECU@0 when the trailer EBS was silent before the reset could go out.
constexpr int ResetNotSent = 2;

// A double at an offset that isn't a multiple of 8.
class UnalignedDouble {
 public:
  operator double() const {
    double value;
    std::memcpy(&value, raw_.data(), sizeof value);
    return value;
  }
  UnalignedDouble& operator=(double value) {
    std::memcpy(raw_.data(), &value, sizeof value);
    return *this;
  }

 private:
  std::array<char, 8> raw_{};
};

struct TractorAntilockStatus {
  double Diag1Voltage, Diag2Voltage, RoadSpeed, BatteryVoltage, WheelVoltage1[6], WheelVoltage2[6];
  int32_t EcuTypeCode, IdWordBase, SensorCount, ModulatorCount, Config144, Config148, Config152, J1939Link, J1922Link;
  int32_t AbsOffRoadSwitch, AbsLampStatus, AbsBrakeControl, AbsRetarderControl;
  int32_t AtcSwitch, AtcLampStatus, AtcBrakeControl, AtcEngineControl, RscAbsent, RscBrakeControl, RscEngineControl;
  int32_t ActiveFaultCount, InactiveFaultCount, WheelSpeed[6];
  int32_t AtcMemorized, DataLinkMemorized, RetarderMemorized, MemorizedComponents;
  char PartNumber[16], SoftwareId[8], ManufactureDate[8], SerialNumber[8], EcuGeneration;
  int32_t TrailerLampStatus;
  double AccelerometerVoltage;
  int32_t EscFitted, EscLearningState, HsaFitted;
  char ComponentId[16];
};

struct TrailerAbsStatus {
  double PrimaryVoltage, SecondaryVoltage, InternalVoltage, WheelSpeed[6], RevsPerMile, CurrentKm, ServiceKm;
  uint16_t TireLowNibble;
  uint8_t IdWordBase, SensorCount, ModulatorCount, ActiveFaultCount, InactiveFaultCount;
  char PartNumber[16], ManufactureDate[8], SoftwareRevision[8], SerialNumber[16];
};

struct TrailerElectronicBrakeStatus {
  double SupplyVoltage, VoltageSource, WheelSpeed[6], Reserved64, VehicleDistance, ServiceDistance, TripDistance;
  double SupplyPressure, Pressure104, SteeringAxleBellowsPressure, BrakePressure1, BrakePressure2;
  double MainAxleBellowsPressure, ServiceBrakeDemand;
  double CharacteristicPressure[9];  // [0], [1]: control pressure points; [4], [5]: brake pressure points
  double LadenBellowsPressure, UnladenBellowsPressure, MechanicalLoadValue;
  uint16_t WarningLamp, VxlExportSection, VehicleType, MechanicalSuspension, EcuOrientation;
  uint16_t LiftAxleCode[6], AxleBit3[6], AxleSensorPair[6];
  double LadenAxleLoad[6], UnladenAxleLoad[6];
  uint16_t AxleCount, ProgressFlag;
  UnalignedDouble UploadBytesRemaining;
  uint8_t SensorCount, ModulatorCount, ActiveFaultCount, InactiveFaultCount;
  char PartNumber[16], ProductionDate[12], SoftwareVersion[12], SerialNumber[16], DiagnosticId[12];
  char SystemName[18], Vin[18], TrailerManufacturer[22], TrailerType[22], TrailerDate[8];
  double Value568;
};

struct BusSuspensionStatus {
  double SupplyVolts, ValveRelayVolts, RoadSpeed;
  int32_t EcuType, IdWordBase, DistanceFront, DistanceRearLeft, DistanceRearRight;
  int32_t WheelchairLiftStowed, ParkBrakeApplied, DoorOpen, TransmissionNeutral, ServiceBrakeApplied, ShippingLevel;
  int32_t StopSwitch, RecoverSwitch, AutoKneeling, ManualKneeling, HighRide, LowRide;
  int32_t ActiveFaultCount, InactiveFaultCount, VariantCode;
  char PartNumber[16], SoftwareRevision[8], ManufactureDate[8];
};

struct HydraulicAntilockStatus {
  double BatteryVoltage, IgnitionVoltage, BroadcastBatteryVoltage;
  int32_t EcuTypeCode, Reserved28, SensorCount, ModulatorCount, Reserved40, MarkerWordState;
  int32_t OffRoadSwitchState, WarningLampState, BrakeControlState, RetarderControlState;
  int32_t ChannelProject, SafetyProject, ChannelVersion, SafetyVersion;
  int32_t ActiveFaultCount, InactiveFaultCount, WheelSpeed[6], RetarderRelayLearned;
  char PartNumber[16], SoftwareRevision[8], ManufactureDate[8], SerialNumber[8];
};

struct HydraulicBrakeStatus {
  double IgnitionVolts, BatteryVolts, RoadSpeed;
  int32_t EcuTypeCode, AddOnFlag, SensorCount, ModulatorCount;
  int32_t ParkBrakeSwitchRaw, FootBrakeSwitchRaw, FrontAxlePressure, RearAxlePressure;
  int32_t AbsLampState, AbsBrakeState, AbsRetarderState, AtcFitted;
  int32_t AtcSwitchState, AtcLampState, AtcBrakeState, AtcEngineState;
  int32_t ActiveFaultCount, StoredFaultCount, WheelSpeedRpm[6];
  int32_t BrakeLampState, LowFluidState, SecondaryBrakeState, RetarderRelayLearned;
  int32_t InletValveStates[4], OutletValveStates[4];
  int32_t ParkBrakeSwitchState, ParkBrakeSensorState, ParkBrakeTravelState;
  char PartNumber[16], SoftwareRevision[10], SerialNumber[8], ManufactureDate[10], ComponentId[16];
};

struct LevellingStatus {
  double Value0, Value8;
  int32_t EcuTypeCode1, EcuTypeCode2, OperatingMode, HeightState, TagAxleValve, MainValve, BellowValve;
  int32_t HeightCounts, Pressure, RaisingSwitch, LoweringSwitch, PressureSensorFitted, RoutineResult;
  int32_t ConnectType, ActiveFaultCount, InactiveFaultCount;
  char PartNumber[16], SoftwareRevision[8], ManufactureDate[10], SerialNumber[16];
};

struct FaultRecord {
  int32_t Mid, Code, Fmi, IsSid, Inactive, Count;
};

struct ValveCommand {
  uint8_t Code, Param1, Param2;
};

#define RECORD_SIZE(Record, bytes) static_assert(sizeof(Record) == bytes)
#define FIELD_AT(Record, Field, place) static_assert(offsetof(Record, Field) == place)

RECORD_SIZE(TractorAntilockStatus, 344);
FIELD_AT(TractorAntilockStatus, EcuTypeCode, 128);
FIELD_AT(TractorAntilockStatus, ActiveFaultCount, 208);
FIELD_AT(TractorAntilockStatus, WheelSpeed, 216);
FIELD_AT(TractorAntilockStatus, PartNumber, 256);
FIELD_AT(TractorAntilockStatus, TrailerLampStatus, 300);
FIELD_AT(TractorAntilockStatus, AccelerometerVoltage, 304);
FIELD_AT(TractorAntilockStatus, ComponentId, 324);

RECORD_SIZE(TrailerAbsStatus, 152);
FIELD_AT(TrailerAbsStatus, RevsPerMile, 72);
FIELD_AT(TrailerAbsStatus, TireLowNibble, 96);
FIELD_AT(TrailerAbsStatus, PartNumber, 103);
FIELD_AT(TrailerAbsStatus, SerialNumber, 135);

RECORD_SIZE(TrailerElectronicBrakeStatus, 576);
FIELD_AT(TrailerElectronicBrakeStatus, VehicleDistance, 72);
FIELD_AT(TrailerElectronicBrakeStatus, WarningLamp, 248);
FIELD_AT(TrailerElectronicBrakeStatus, AxleSensorPair, 282);
FIELD_AT(TrailerElectronicBrakeStatus, LadenAxleLoad, 296);
FIELD_AT(TrailerElectronicBrakeStatus, AxleCount, 392);
FIELD_AT(TrailerElectronicBrakeStatus, UploadBytesRemaining, 396);
FIELD_AT(TrailerElectronicBrakeStatus, PartNumber, 408);
FIELD_AT(TrailerElectronicBrakeStatus, TrailerDate, 556);
FIELD_AT(TrailerElectronicBrakeStatus, Value568, 568);

RECORD_SIZE(BusSuspensionStatus, 136);
FIELD_AT(BusSuspensionStatus, VariantCode, 100);
FIELD_AT(BusSuspensionStatus, ManufactureDate, 128);

RECORD_SIZE(HydraulicAntilockStatus, 160);
FIELD_AT(HydraulicAntilockStatus, WheelSpeed, 88);
FIELD_AT(HydraulicAntilockStatus, PartNumber, 116);
FIELD_AT(HydraulicAntilockStatus, SerialNumber, 148);

RECORD_SIZE(HydraulicBrakeStatus, 240);
FIELD_AT(HydraulicBrakeStatus, WheelSpeedRpm, 96);
FIELD_AT(HydraulicBrakeStatus, PartNumber, 180);
FIELD_AT(HydraulicBrakeStatus, SerialNumber, 206);
FIELD_AT(HydraulicBrakeStatus, ComponentId, 224);

RECORD_SIZE(LevellingStatus, 136);
FIELD_AT(LevellingStatus, ConnectType, 68);
FIELD_AT(LevellingStatus, PartNumber, 80);
FIELD_AT(LevellingStatus, SerialNumber, 114);

RECORD_SIZE(FaultRecord, 24);
RECORD_SIZE(ValveCommand, 3);

#undef RECORD_SIZE
#undef FIELD_AT
