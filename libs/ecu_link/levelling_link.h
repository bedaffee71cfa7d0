#pragma once

#include "libs/ecu_link/ecu_link.h"

// The levelling of tractors and, behind the trailer's gateway, of trailers.
class LevellingLink : public EcuLink {
 public:
  LevellingLink(ConnectType type, LevellingStatus& status);

  int ClearFault(uint8_t code, uint8_t fmi) override;
  int ActivateValve(uint8_t code, uint8_t, uint8_t) override;
  int Calibrate(uint8_t routine) override { return RunSlow({Kwp::StartRoutine, routine}); }
  int ReadCalibrationResult(uint8_t& result) override;
  int RaiseLower(uint8_t action, uint8_t parameter) override;

  int StartSession(uint8_t session) override { return Result(Run({Kwp::StartSession, session})); }
  int StopSession() override { return RunSlow({Kwp::StopSession}); }
  int Password() override;
  int ReadMemoryByAddress(uint8_t a, uint8_t b, uint8_t c, uint8_t& first, uint8_t& second) override {
    return ReadWord({Kwp::ReadMemory, a, b, c, 2}, first, second);
  }
  int WriteMemoryByAddress(uint8_t a, uint8_t b, uint8_t c, uint8_t first, uint8_t second) override {
    return RunSlow({Kwp::WriteMemory, a, b, c, 2, first, second});
  }
  int ResetEcu() override { return RunSlow({Kwp::ResetEcu, 1}); }

 protected:
  std::vector<RequestTemplate> IdentifyRequests() override;
  std::vector<RequestTemplate> PollRequests() override;
  bool DecodeReply(View request, const Data& data) override;
  void DecodeParameter(int pid, const Data& data) override;
  std::optional<uint8_t> DecodeIdentitySections(const Data& data) override;
  void OnLinkLost() override;
  void FaultCountsChanged(int active, int inactive) override;

 private:
  bool IsTrailer() const { return Type() == ConnectType::TrailerLevelling; }
  int RunSlow(RequestTemplate request) { return Result(Run(RequestTemplate::Slow(std::move(request)))); }
  RequestTemplate StateRequest() const;
  void DecodeIdentity(uint8_t option, const Data& data);
  void DecodeReport(const Data& data);
  void AwaitFaults();

  LevellingStatus& status_;
  std::optional<int64_t> faultsAwaitedSince_;  // the trailer's, while they are untold
};
