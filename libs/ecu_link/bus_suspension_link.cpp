#include "libs/ecu_link/bus_suspension_link.h"

#include "platform/clock.h"

namespace {

const Profile BusSuspensionProfile = {
    .settings = "BusSuspension",
    .ecuMid = 150,
    .mids = {150, 172},
    .identifyWait = 500,
    .identifySends = 6,
    .identifyPause = true,
    .identifySilence = 1250,
    .pollPriority = 8,
    .gap = 80,
    .commandWait = 200,
    .pollWait = 200,
    .firstPollWait = 500,
    .silence = 1250,
    .tellWho = {{0x02}},
};

constexpr int NoLiftSensor = 3;

int Counts(const Data& data, size_t place) { return data.Tells(place, 1) ? data[place] : Untold; }

std::string VersionText(const Data& data) {
  const std::string text = data.TextFrom(1).substr(0, 4);
  return text.substr(0, text.find('\xFF'));
}

double Volts(int counts) {
  constexpr double VoltsPerCount = 0.1351;
  return counts == Untold ? Untold : counts * VoltsPerCount;
}

}  // namespace

BusSuspensionLink::BusSuspensionLink(BusSuspensionStatus& status)
    : EcuLink(ConnectType::BusSuspension, BusSuspensionProfile), status_(status) {}

std::vector<RequestTemplate> BusSuspensionLink::IdentifyRequests() {
  const int base = status_.IdWordBase;
  return {{0x02}, {0x14, base + 1}, {0x14, base + 2}, {0x14, base + 3}, {0x14, base + 4}, {0x08}};
}

std::vector<RequestTemplate> BusSuspensionLink::PollRequests() {
  return {RequestTemplate::ForParameter(Pid::FaultList, 150), {0x41}, {0x42}, {0x43}, {0x44}, {0x45}};
}

bool BusSuspensionLink::DecodeReply(View request, const Data& data) {
  switch (request[0]) {
    case 0x02:
      PutText(status_.SoftwareRevision, VersionText(data));
      status_.IdWordBase = data[0];
      partWord_ = data[0] + 1;
      break;
    case 0x08: {
      constexpr int Classes[] = {99, 1001, 2001, 4001};
      const bool isKnown = data[2] == 0x73 && data[3] == 0x10;
      status_.VariantCode = Classes[std::min<int>(data[1], 3)];
      status_.EcuType = isKnown ? 4 : 255;
      break;
    }
    case 0x14:
      data.NeedAtLeast(2);
      return !IsIdentifying() || DecodeIdentityWord(request[1], data);
    case 0x41:
      status_.StopSwitch = Bits(data[0], 2);
      status_.RecoverSwitch = Bits(data[0], 3);
      status_.AutoKneeling = Bits(data[0], 4);
      status_.ManualKneeling = Bits(data[0], 5);
      status_.HighRide = Bits(data[0], 6);
      status_.LowRide = Bits(data[0], 7);
      break;
    case 0x42:
      status_.RoadSpeed = data.size() > 1 && Bits(data[1], 1) ? Untold : Counts(data, 0);
      break;
    case 0x43:
      status_.DistanceFront = Counts(data, 2);
      status_.DistanceRearLeft = Counts(data, 0);
      status_.DistanceRearRight = Counts(data, 1);
      break;
    case 0x44:
      status_.ParkBrakeApplied = Bits(data[0], 0);
      status_.DoorOpen = Bits(data[0], 1);
      status_.WheelchairLiftStowed = status_.VariantCode > 4000 ? Bits(data[0], 2) : NoLiftSensor;
      status_.TransmissionNeutral = Bits(data[0], 3);
      status_.ServiceBrakeApplied = Bits(data[0], 4);
      status_.ShippingLevel = Bits(data[0], 5);
      break;
    case 0x45:
      status_.SupplyVolts = Volts(Counts(data, 1));
      status_.ValveRelayVolts = Volts(Counts(data, 0));
      break;
  }
  return true;
}

// The first answer to a read behind a pause of a second may still be the word before, and so may a connection's first.
bool BusSuspensionLink::IsStale(View answer) {
  constexpr int ShortPause = 800;
  if (answer[0] != 0x14) return false;
  const auto before = std::exchange(wordCame_, Clock::Now());
  return !before || *wordCame_ - *before > ShortPause;
}

// Three words hold part number and date, which are shown when the fourth has come. A date without a year asks for the
// fourth again.
bool BusSuspensionLink::DecodeIdentityWord(uint8_t address, const Data& data) {
  identity_.Add(address, data);
  const auto part = partWord_ ? identity_.Part(*partWord_, Settings()) : std::nullopt;
  if (!part || address != *partWord_ + 3) return true;
  const bool hasYear = !part->date.ends_with("/1900");
  PutText(status_.PartNumber, part->partNumber);
  PutText(status_.ManufactureDate, hasYear ? part->date : part->date.substr(0, 5));
  return hasYear;
}

void BusSuspensionLink::FaultCountsChanged(int active, int inactive) {
  status_.ActiveFaultCount = active;
  status_.InactiveFaultCount = inactive;
}

// What the command doesn't name goes off, so without a level valve it is a stop. With one it moves the bus, and must
// not arrive when the technician has let go: the caller's next refresh is its only repetition.
int BusSuspensionLink::ActivateOutput(uint8_t outputs, uint8_t lamps, uint8_t duration) {
  constexpr uint8_t LevelValves = 0x02 | 0x04 | 0x10;
  constexpr int SendWithin = 300, AnswerWithin = 900;
  RequestTemplate request = {0x21, outputs, lamps, duration};
  if (!(outputs & LevelValves)) return Result(Run(RequestTemplate::Stop(request)));
  request.haste = Haste::AtOnce;
  request.sendWithin = SendWithin;
  return Result(Run(request, AnswerWithin));
}

// The command names no level: sent twice, it would store one height as two levels.
int BusSuspensionLink::Calibrate(uint8_t) {
  RequestTemplate request = RequestTemplate::Slow({0x20});
  request.isSentOnce = true;
  return Result(Run(request));
}

int BusSuspensionLink::RequestPermission() {
  const bool isOld = status_.VariantCode < 1000;
  return Unlock(
      {.seedBytes = isOld ? "SeedRequest" : "SeedRequest1000", .keyRule = isOld ? "Key" : "Key1000", .pause = 50});
}
