#pragma once

#include "libs/ecu_link/ecu_link.h"
#include "libs/ecu_link/hydraulic_common.h"

// The hydraulic power brake, or the add-on control unit of the hydraulic ABS: the identification finds out. The add-on
// has shorter requests, other addresses, and an EEPROM of bytes in pages of 256.
class HydraulicBrakeLink : public EcuLink {
 public:
  explicit HydraulicBrakeLink(HydraulicBrakeStatus& status);

  int ReadRamData(uint8_t address, uint8_t& first, uint8_t& second) override {
    return ReadWord(RamRead(address), first, second);
  }
  int ReadEepromData(uint16_t address, uint8_t& first, uint8_t& second) override;
  int WriteEepromData(uint16_t address, uint8_t first, uint8_t second) override {
    return address < 256 ? Write({0x24, address, first, second}) : 1;
  }

  int SetTractionControl(bool on) override { return Result(Run({0x26, on})); }
  int SetBroadcast(bool on) override { return Result(on ? Run(RequestTemplate::Harmless({0x09, 1})) : Run({0x09, 0})); }
  int ReadComponentId() override { return Result(Run(RequestTemplate::ForParameter(Pid::ComponentId, 136))); }
  int ActivateValve(uint8_t code, uint8_t first, uint8_t second) override {
    const RequestTemplate request = {0x22, code, first, second};
    return Result(Run(first || second ? request : RequestTemplate::Stop(request)));
  }
  int BleedValve(uint8_t step, const char* text) override;
  int MiscComponentControl(uint8_t code) override { return Result(Run({0x27, code})); }
  int EngineDataLink(uint8_t first, uint8_t second) override { return Result(Run({0x21, first, second})); }
  int RequestPermission() override { return Unlock({}); }
  int QuitSecurityAccess() override { return Write({0x0F}); }
  int ResetLearnedComponents() override { return Write({0x23}); }

  int ActivateParkBrake(uint8_t action) override { return Move({0x2D, action}); }
  void PauseDynamic(bool pause) override { PauseSending(pause); }
  int ClearCounter(uint8_t counter) override { return Write({counter}); }
  int ReadPumpMotorHours(double& front, double& rear) override;
  int ReadBrakeEventCounters(double& total, int& second, int& third) override;
  int ReadCounter(uint8_t counter, int& value) override { return ReadNumber({counter}, value); }
  int ReadParkBrakeCounter(double& value) override;
  int ReadHardwareParameter(int& value) override { return ReadNumber({0x44}, value); }
  int ReadPreChargePressure(uint8_t axle, int& value) override { return ReadNumber({0x42, axle}, value); }
  int ReadAirGapSize(uint8_t wheel, int& value) override;
  int DrainReservoir(uint8_t value) override { return Move({0x45, value}); }
  int ReadSystemCheckStatus(uint8_t& status) override;
  int WriteSystemCheckStatus(uint8_t status) override { return Write({0x47, status}); }
  int ReadParameterSet(uint8_t* set, int count) override;
  int WriteParameterSet(const uint8_t (&set)[5]) override { return WriteParameterSet2(set, isAddOn_ ? 1 : 5); }
  int WriteParameterSet2(const uint8_t* set, int count) override;
  int ReadFreezeFrameData(uint8_t code, uint8_t characterisation) override;
  int DepleteAccumulators(uint8_t axle) override {
    return Move({0x22, 0x04, axle, 0xC0, 0x28, 0x87, 0xD0, 0, 0, 0, 0, 0, 0});
  }

 protected:
  std::vector<RequestTemplate> IdentifyRequests() override;
  std::vector<RequestTemplate> PollRequests() override;
  bool DecodeReply(View request, const Data& data) override;
  bool IsGap(View request, const Data& data) const override { return TellsNoType(request, data); }
  void DecodeParameter(int pid, const Data& data) override;
  std::optional<uint8_t> DecodeIdentitySections(const Data& data) override;
  bool IsBare(View request, const Data& data) const override { return request[0] == 0x02 && data.size() < 2; }
  void OnLinkLost() override;
  void FaultCountsChanged(int active, int inactive) override;

 private:
  int Write(const RequestTemplate& request) { return Result(Run(RequestTemplate::Slow(request))); }
  int Move(RequestTemplate request);
  RequestTemplate RamRead(uint8_t address) const {
    return isAddOn_ ? RequestTemplate(0x16, address) : RequestTemplate(0x16, address, 0);
  }
  int ReadNumber(const RequestTemplate& request, int& value);
  void DecodeEeprom(uint8_t address, const Data& data);
  void DecodeAddOnIdentity(View data);
  void DecodeRam(uint8_t address, const Data& data);

  HydraulicBrakeStatus& status_;
  std::atomic<bool> isAddOn_ = false;  // read by callers' threads
  std::atomic<bool> hasShortSet_ = false;
  Bytes tail_;  // of the parameter set, while it is known; callers use it within WriteRecord
  IdentityWords identity_;
  BleedRequest bleed_;
};
