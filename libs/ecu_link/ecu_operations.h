#pragma once

#include "libs/ecu_link/status_records.h"

// What the exported functions ask a control unit to do. A family overrides what it serves; 1 means not served, refused
// or not answered, 0 done. The outputs are 0 before the call, but for the memory's. Everything here runs on the
// caller's thread.
class EcuOperations {
 public:
  virtual ~EcuOperations() = default;

  // Memory and faults. Who serves a read sets the outputs to 0 first; the add-on control unit of the hydraulic brake
  // takes the page from the first one.
  virtual int ReadRamData(uint8_t, uint8_t& /*first*/, uint8_t& /*second*/) { return 1; }
  virtual int ReadEepromData(uint16_t, uint8_t& /*first*/, uint8_t& /*second*/) { return 1; }
  virtual int WriteEepromData(uint16_t, uint8_t /*first*/, uint8_t /*second*/) { return 1; }
  virtual int ClearAllFaults() { return 1; }
  virtual int ClearFault(uint8_t /*code*/, uint8_t /*fmi*/) { return 1; }

  // Commands that several families know
  virtual int SetTractionControl(bool) { return 1; }
  virtual int SetBroadcast(bool) { return 1; }
  virtual int ReadComponentId() { return 1; }
  virtual int ActivateValve(uint8_t /*code*/, uint8_t, uint8_t) { return 1; }
  virtual int BleedValve(uint8_t /*step*/, const char*) { return 1; }
  virtual int MiscComponentControl(uint8_t) { return 1; }
  virtual int MiscComponentControl2(uint8_t) { return 1; }
  virtual int EngineDataLink(uint8_t, uint8_t) { return 1; }
  virtual int RequestPermission() { return 1; }
  virtual int QuitSecurityAccess() { return 1; }
  virtual int StabilityControlRequest(uint8_t) { return 1; }
  virtual int ResetLearnedComponents() { return 1; }

  // Trailer ABS
  virtual int AwaitValve() { return 1; }
  virtual void ReadStaticData() {}
  virtual int WriteServiceKm(double) { return 1; }
  virtual int ReadRevsPerMile() { return 1; }
  virtual int WriteRevsPerMile(double) { return 1; }
  virtual void GetNotebookSize(int&) {}
  virtual int ReadNotebook(int /*offset*/, uint8_t&, uint8_t&) { return 1; }
  virtual int WriteNotebook(int /*offset*/, uint8_t, uint8_t) { return 1; }
  virtual int ReadReconfigure(uint8_t&, uint8_t&) { return 1; }
  virtual int WriteReconfigure(uint8_t) { return 1; }
  virtual int FixChecksum15() { return 1; }
  virtual int DownloadTioFile(const char*) { return 1; }
  virtual int SwitchDiagMode(uint8_t) { return 1; }
  virtual int KwpGateway(uint8_t) { return 1; }
  virtual int KwpReconfigure(uint8_t) { return 1; }
  virtual int UpdateChecksums() { return 1; }
  virtual int WriteMemoryByWordLocId(uint16_t /*id*/, uint8_t /*high*/, uint8_t /*low*/, uint8_t /*length*/) {
    return 1;
  }
  virtual int ReadMemoryByWordLocId(uint16_t /*id*/, uint8_t& /*high*/, uint8_t& /*low*/, uint8_t /*length*/) {
    return 1;
  }
  virtual int KwpGetNotebookSize(uint8_t& /*startHigh*/, uint8_t& /*startLow*/, int&) { return 1; }
  virtual int KwpReadServiceKm() { return 1; }
  virtual int KwpWriteServiceKm(double) { return 1; }
  virtual int KwpWriteRevsPerMile(double, double, double, double) { return 1; }

  // KWP services. The three bytes of an address come high first.
  virtual int StartSession(uint8_t) { return 1; }
  virtual int StopSession() { return 1; }
  virtual int Password() { return 1; }
  virtual int WriteMemoryByAddress(uint8_t, uint8_t, uint8_t, uint8_t /*high*/, uint8_t /*low*/) { return 1; }
  virtual int ReadMemoryByAddress(uint8_t, uint8_t, uint8_t, uint8_t& /*high*/, uint8_t& /*low*/) { return 1; }
  virtual int ResetEcu() { return 1; }

  // Trailer EBS
  virtual int WriteMemoryByLocId(uint8_t, uint8_t /*length*/, const uint8_t*) { return 1; }
  virtual int IoControlByLocId(uint8_t, uint8_t /*length*/, uint8_t* /*data, also the answer's*/) { return 1; }
  virtual int StartRoutineByLocId(uint8_t, uint8_t /*length*/, const uint8_t*) { return 1; }
  virtual int ReadDataByLocId(uint8_t, uint8_t& /*length*/, uint8_t* /*data*/) { return 1; }
  virtual int DeleteVxlData(uint8_t) { return 1; }
  virtual int UploadVxlData(uint8_t /*section*/, int /*count*/) { return 1; }
  virtual int UploadData(const char*) { return 1; }
  virtual int ExportVxlData(const char*) { return 1; }
  virtual void ActivateStopLight(uint8_t, uint8_t) {}

  // Hydraulic power brake
  virtual int ActivateParkBrake(uint8_t) { return 1; }
  virtual void PauseDynamic(bool) {}
  virtual int ClearCounter(uint8_t) { return 1; }
  virtual int ReadPumpMotorHours(double& /*front*/, double& /*rear*/) { return 1; }
  virtual int ReadBrakeEventCounters(double& /*total*/, int&, int&) { return 1; }
  virtual int ReadCounter(uint8_t, int&) { return 1; }
  virtual int ReadParkBrakeCounter(double&) { return 1; }
  virtual int ReadHardwareParameter(int&) { return 1; }
  virtual int ReadPreChargePressure(uint8_t, int&) { return 1; }
  virtual int ReadAirGapSize(uint8_t, int&) { return 1; }
  virtual int DrainReservoir(uint8_t) { return 1; }
  virtual int ReadSystemCheckStatus(uint8_t&) { return 1; }
  virtual int WriteSystemCheckStatus(uint8_t) { return 1; }
  virtual int ReadParameterSet(uint8_t* /*set*/, int /*count*/) { return 1; }
  virtual int WriteParameterSet(const uint8_t (&)[5]) { return 1; }
  virtual int WriteParameterSet2(const uint8_t* /*set*/, int /*count*/) { return 1; }
  virtual int ReadFreezeFrameData(uint8_t /*code*/, uint8_t /*characterisation*/) { return 1; }
  virtual int DepleteAccumulators(uint8_t) { return 1; }

  // Levelling and bus suspension
  virtual int Calibrate(uint8_t) { return 1; }
  virtual int ReadCalibrationResult(uint8_t&) { return 1; }
  virtual int RaiseLower(uint8_t /*action*/, uint8_t) { return 1; }
  virtual int ActivateOutput(uint8_t, uint8_t, uint8_t) { return 1; }
  virtual int StoreHeightSensor() { return 1; }
};
