#pragma once

#include "libs/ecu_link/ecu_link.h"
#include "libs/ecu_link/hydraulic_common.h"

// The hydraulic ABS.
class HydraulicAntilockLink : public EcuLink {
 public:
  explicit HydraulicAntilockLink(HydraulicAntilockStatus& status);

  int ReadEepromData(uint16_t address, uint8_t& first, uint8_t& second) override {
    return ReadWord({0x14, address}, first, second);
  }
  int ActivateValve(uint8_t code, uint8_t, uint8_t) override;
  int BleedValve(uint8_t step, const char* text) override;
  int MiscComponentControl(uint8_t code) override { return Result(Run({0x27, code, 0xFA})); }
  int RequestPermission() override { return Unlock({}); }
  int ResetLearnedComponents() override { return Result(Run(RequestTemplate::Slow({0x2B}))); }

 protected:
  std::vector<RequestTemplate> IdentifyRequests() override;
  std::vector<RequestTemplate> PollRequests() override;
  bool DecodeReply(View request, const Data& data) override;
  bool IsGap(View request, const Data& data) const override { return TellsNoType(request, data); }
  void DecodeParameter(int pid, const Data& data) override;
  void OnLinkLost() override;
  void FaultCountsChanged(int active, int inactive) override;

 private:
  void DecodeEeprom(uint8_t address, const Data& word);
  void DecodeRam(uint8_t address, int value);

  HydraulicAntilockStatus& status_;
  IdentityWords identity_;
  BleedRequest bleed_;
};
