#pragma once

#include "libs/ecu_link/ecu_link.h"

// The air suspension of buses.
class BusSuspensionLink : public EcuLink {
 public:
  explicit BusSuspensionLink(BusSuspensionStatus& status);

  int ReadEepromData(uint16_t address, uint8_t& first, uint8_t& second) override {
    return ReadWord({0x14, address}, first, second);
  }
  int WriteEepromData(uint16_t address, uint8_t first, uint8_t second) override {
    return Result(Run(RequestTemplate::Slow({0x13, address, first, second})));
  }
  int ActivateOutput(uint8_t outputs, uint8_t lamps, uint8_t duration) override;
  int Calibrate(uint8_t) override;
  int StoreHeightSensor() override { return Result(Run(RequestTemplate::Slow({0x25}))); }
  int RequestPermission() override;

 protected:
  std::vector<RequestTemplate> IdentifyRequests() override;
  std::vector<RequestTemplate> PollRequests() override;
  bool DecodeReply(View request, const Data& data) override;
  bool IsStale(View answer) override;
  void FaultCountsChanged(int active, int inactive) override;

 private:
  bool DecodeIdentityWord(uint8_t address, const Data& data);

  BusSuspensionStatus& status_;
  std::optional<int64_t> wordCame_;  // the last one
  IdentityWords identity_;
  std::optional<int> partWord_;  // the first of three, once the control unit has told where they lie
};
