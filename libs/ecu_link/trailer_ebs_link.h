#pragma once

#include "libs/ecu_link/ecu_link.h"

// The electronic brakes of trailers.
class TrailerElectronicBrakeLink : public EcuLink {
 public:
  explicit TrailerElectronicBrakeLink(TrailerElectronicBrakeStatus& status);

 protected:
  std::vector<RequestTemplate> IdentifyRequests() override;
  std::vector<RequestTemplate> PollRequests() override;
  bool DecodeReply(View request, const Data& data) override;
  void FaultCountsChanged(int active, int inactive) override;

 private:
  TrailerElectronicBrakeStatus& status_;
};
