#include "com/ecu_listing/ecu_identities.h"

#include <algorithm>
#include <cctype>

#include "com/ecu_listing/listed_ecus.h"
#include "libs/rp1210/j1708_messages.h"
#include "platform/clock.h"

namespace {

constexpr uint32_t Acknowledgement = 0xE800, Request = 0xEA00, AddressClaimed = 0xEE00, SoftwareId = 0xFEDA,
                   ComponentId = 0xFEEB;
constexpr uint8_t OwnAddress = 249, Everyone = 255;
constexpr int LongestText = 20;

uint32_t PgnAt(View data, size_t place) { return data[place] | data[place + 1] << 8 | data[place + 2] << 16; }

Bytes Message(uint32_t pgn, uint8_t destination, const Bytes& data) {
  constexpr uint8_t Priority = 6;
  Bytes message = {uint8_t(pgn), uint8_t(pgn >> 8), uint8_t(pgn >> 16), Priority, OwnAddress, destination};
  message.insert(message.end(), data.begin(), data.end());
  return message;
}

Bytes RequestFor(uint32_t pgn, uint8_t destination) {
  return Message(Request, destination, {uint8_t(pgn), uint8_t(pgn >> 8), uint8_t(pgn >> 16)});
}

QString Text(const Bytes& data) {
  return QString::fromLatin1(reinterpret_cast<const char*>(data.data()), qsizetype(data.size()));
}

// The first field, without the count of fields before it.
QString SoftwareText(const QString& text) {
  const QString field = text.section('*', 0, 0);
  const auto start = std::ranges::find_if(field, [](QChar c) { return std::isgraph(uint8_t(c.toLatin1())); });
  return field.mid(start - field.begin()).left(LongestText);
}

}  // namespace

void EcuIdentities::EcuIdentity::SetComponent(const QString& text) {
  make = text.section('*', 0, 0).left(LongestText);
  model = text.section('*', 1, 1).left(LongestText);
  serialNumber = text.section('*', 2, 2).left(LongestText);
}

void EcuIdentities::Take(const J1708Frame& answer) {
  if (answer.pid == Pid::ComponentId && answer.data.size() > 1)
    ecus_[answer.data[1]].SetComponent(IdentificationText(answer));
  if (answer.pid == Pid::SoftwareId) ecus_[answer.mid].software = SoftwareText(IdentificationText(answer));
}

bool EcuIdentities::Take(const J1939Frame& message) {
  const Bytes& data = message.data;
  if (message.pgn == Request)
    return data.size() >= 3 && PgnAt(data, 0) == AddressClaimed &&
           (message.destination == Everyone || message.destination == OwnAddress);
  auto ecu = ecus_.find(message.source);
  if (message.pgn == AddressClaimed && message.source != OwnAddress) {
    const Bytes name(data.begin(), data.begin() + std::min<size_t>(data.size(), 8));
    const QString unknown = "Not Available";
    if (ecu == ecus_.end() || ecu->second.name != name)
      ecus_[message.source] = {unknown, unknown, unknown, unknown, name};
    return false;
  }
  if (ecu == ecus_.end()) return false;
  EcuIdentity& identity = ecu->second;
  if (message.pgn == ComponentId) {
    identity.SetComponent(Text(data));
    identity.isAskedForComponent = false;
  } else if (message.pgn == SoftwareId) {
    identity.software = SoftwareText(Text(data));
    identity.isAskedForSoftware = false;
  } else if (message.pgn == Acknowledgement && data.size() == 8) {
    constexpr uint8_t Done = 0, Busy = 3;
    const QString unsupported = "Unsupported";
    if (data[0] == Done || data[0] == Busy) return false;
    if (PgnAt(data, 5) == SoftwareId) {
      identity.software = unsupported;
      identity.isAskedForSoftware = true;
    } else if (PgnAt(data, 5) == ComponentId) {
      identity.make = identity.model = identity.serialNumber = unsupported;
      identity.isAskedForComponent = true;
    }
  }
  return false;
}

std::vector<Bytes> EcuIdentities::NextRequests() {
  constexpr int64_t Pause = 15000;  // milliseconds
  constexpr int RequestsUntilGivenUp = 5;
  if (next_ == Components) {
    next_ = Softwares;
    return RequestFromEach(&EcuIdentity::isAskedForComponent, ComponentId);
  }
  if (next_ == Softwares) {
    next_ = Addresses;
    return RequestFromEach(&EcuIdentity::isAskedForSoftware, SoftwareId);
  }
  if (addressesAskedAt_ && Clock::Now() - *addressesAskedAt_ <= Pause) return {};
  next_ = Components;
  addressesAskedAt_ = Clock::Now();
  if (++addressRequests_ == RequestsUntilGivenUp)
    for (auto& [address, ecu] : ecus_) ecu.isAskedForComponent = ecu.isAskedForSoftware = false;
  return {RequestFor(AddressClaimed, Everyone)};
}

std::vector<Bytes> EcuIdentities::RequestFromEach(bool EcuIdentity::*isAsked, uint32_t pgn) const {
  std::vector<Bytes> requests;
  for (const auto& [address, ecu] : ecus_)
    if (ecu.*isAsked) requests.push_back(RequestFor(pgn, uint8_t(address)));
  return requests;
}

void EcuIdentities::Restart() {
  next_ = Addresses;
  addressRequests_ = 0;
}

// A tool off the vehicle, of no registered maker.
Bytes EcuIdentities::OwnAddressClaim() {
  return Message(AddressClaimed, Everyone, {0, 0, 0xE0, 0xFF, 0, 0xFF, 0xFF, 0});
}

std::optional<QVariantList> EcuIdentities::Row(int address, int index) const {
  auto ecu = ecus_.find(address);
  if (address < 0) ecu = index < 0 || index >= Count() ? ecus_.end() : std::next(ecus_.begin(), index);
  if (ecu == ecus_.end()) return std::nullopt;
  const EcuIdentity& identity = ecu->second;
  return QVariantList{QString::number(ecu->first), identity.make, identity.model, identity.serialNumber,
                      identity.software};
}
