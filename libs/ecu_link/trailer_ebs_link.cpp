#include "libs/ecu_link/trailer_ebs_link.h"

namespace {

const Profile TrailerElectronicBrakeProfile = {
    .settings = "TrailerEbs",
    .ecuMid = 137,
    .mids = {137, 172},
    .identifyWait = 1000,
    .identifySends = 5,
    .identifyPause = false,
    .identifySilence = 20000,
    .pollPriority = 1,
    .gap = 40,
    .commandWait = 1200,
    .pollWait = 1200,
    .firstPollWait = 1200,
    .silence = 6000,
    .repeats = false,
};

}  // namespace

TrailerElectronicBrakeLink::TrailerElectronicBrakeLink(TrailerElectronicBrakeStatus& status)
    : EcuLink(ConnectType::TrailerElectronicBrake, TrailerElectronicBrakeProfile, std::make_unique<SegmentedForm>(137)),
      status_(status) {}

std::vector<RequestTemplate> TrailerElectronicBrakeLink::IdentifyRequests() { return {}; }

std::vector<RequestTemplate> TrailerElectronicBrakeLink::PollRequests() { return {}; }

bool TrailerElectronicBrakeLink::DecodeReply(View, const Data&) { return true; }

void TrailerElectronicBrakeLink::FaultCountsChanged(int active, int inactive) {
  status_.ActiveFaultCount = active;
  status_.InactiveFaultCount = inactive;
}
