#pragma once

#include "libs/ecu_link/ecu_link.h"

// The tractor ABS. Its connect type becomes TractorAntilockVariant when the control unit is of the old family C, which
// tells its identity and faults only.
class TractorAntilockLink : public EcuLink {
 public:
  explicit TractorAntilockLink(TractorAntilockStatus& status);

  int ReadRamData(uint8_t address, uint8_t& first, uint8_t& second) override {
    return ReadWord({0x16, address, 0}, first, second);
  }
  int ReadEepromData(uint16_t address, uint8_t& first, uint8_t& second) override;
  int WriteEepromData(uint16_t address, uint8_t first, uint8_t second) override;
  int SetTractionControl(bool on) override { return Result(Run({0x26, on})); }
  int SetBroadcast(bool on) override { return Result(on ? Run(RequestTemplate::Harmless({0x09, 1})) : Run({0x09, 0})); }
  int ReadComponentId() override { return Result(Run(RequestTemplate::ForParameter(Pid::ComponentId, 136))); }
  int ActivateValve(uint8_t code, uint8_t first, uint8_t second) override;
  int MiscComponentControl(uint8_t code) override { return Result(Run({0x27, code})); }
  int MiscComponentControl2(uint8_t code) override { return Result(Run({0x25, code})); }
  int EngineDataLink(uint8_t first, uint8_t second) override { return Result(Run({0x21, first, second})); }
  int RequestPermission() override { return Unlock({}); }
  int ResetLearnedComponents() override { return Result(Run(RequestTemplate::Slow({0x23}))); }
  int StabilityControlRequest(uint8_t request) override;

 protected:
  std::vector<RequestTemplate> IdentifyRequests() override;
  std::vector<RequestTemplate> PollRequests() override;
  bool DecodeReply(View request, const Data& data) override;
  void DecodeParameter(int pid, const Data& data) override;
  void OnLinkLost() override;
  void FaultCountsChanged(int active, int inactive) override;

 private:
  static RequestTemplate EepromRead(uint16_t address, bool hasLongAddress);
  bool DecodeVersion(const Data& data);
  void DecodeFields(View request, const Data& data);
  void DecodeIdentityWord(int address, const Data& data);
  void DecodeConfiguration(int address, const Data& data);
  void DecodeRam(uint8_t address, const Data& data);

  TractorAntilockStatus& status_;
  const QString secondByteParts_;    // part numbers of those with the accelerometer's value in the second byte
  std::atomic<int> generation_ = 0;  // read by callers' threads
  std::atomic<bool> isTrailerValveDriven_ = false;
  IdentityWords identity_;
  std::optional<uint8_t> partWord_;  // the first of three, once the control unit has told where they lie
  bool hasRollStabilityWord_ = false;
  int learningState_ = -1, learningStateRepeats_ = 0;  // first byte as it came last, and how often in a row
};
