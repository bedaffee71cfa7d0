#include "simulator/adapter_client.h"

#include <algorithm>
#include <iterator>

#include "libs/rp1210/rp1210_binder.h"

namespace Rp1210Error {

const char* Text(int16_t code) {
  static constexpr struct {
    int16_t code;
    const char* text;
  } Texts[] = {
      {0, "No error."},
      {128, "The adapter's driver is not initialized."},
      {InvalidClient, "The client identifier is not valid."},
      {130, "The client is already connected."},
      {ClientAreaFull, "No more clients can connect."},
      {132, "Memory could not be freed."},
      {133, "Not enough memory."},
      {InvalidDevice, "The device is not valid."},
      {135, "The device is in use."},
      {InvalidProtocol, "The protocol is not valid."},
      {137, "The transmit queue is full."},
      {138, "The transmit queue is corrupt."},
      {139, "The receive queue is full."},
      {140, "The receive queue is corrupt."},
      {MessageTooLong, "The message is too long."},
      {142, "The adapter does not respond."},
      {CommandNotSupported, "The adapter does not support this command."},
      {InvalidCommand, "The command or message is not valid."},
      {145, "The message could not be sent."},
      {146, "The address could not be claimed."},
      {147, "The priority could not be set."},
      {148, "The client is disconnected."},
      {149, "Connecting is not allowed."},
      {150, "The mode could not be changed."},
      {151, "The data bus is off."},
      {152, "The address claim could not be sent."},
      {153, "The address was lost."},
      {CodeNotFound, "There is no text for this code."},
      {155, "Waiting is not allowed."},
      {MultipleClients, "Other clients are connected."},
  };
  const auto* found = std::ranges::find(Texts, code, [](const auto& row) { return row.code; });
  return found == std::end(Texts) ? nullptr : found->text;
}

}  // namespace Rp1210Error

namespace {

constexpr size_t MostWaiting = 100'000;

uint32_t HighFirst(View bytes) { return uint32_t(bytes[0]) << 24 | bytes[1] << 16 | bytes[2] << 8 | bytes[3]; }

void AppendHighFirst(Bytes& bytes, uint32_t number) {
  for (const int shift : {24, 16, 8, 0}) bytes.push_back(uint8_t(number >> shift));
}

}  // namespace

std::optional<BusFrame> AdapterClient::Parse(View message) const {
  const auto from = [&](int start) { return Bytes(message.begin() + start, message.end()); };
  switch (bus_) {
    case Bus::J1708:  // priority, MID, PID
      if (message.size() < 3) return std::nullopt;
      return BusFrame{from(1)};
    case Bus::J1939:
      if (message.size() < 6) return std::nullopt;
      return BusFrame{from(6), uint32_t(message[0] | message[1] << 8 | message[2] << 16), message[3], message[4],
                      message[5]};
    case Bus::Can:  // type of the identifier, identifier
      if (message.size() < 5 || message.size() > 13) return std::nullopt;
      return BusFrame{from(5), HighFirst(message.subspan(1))};
  }
  return std::nullopt;
}

void AdapterClient::Deliver(const BusFrame& frame, uint32_t time, bool isEcho) {
  if (!receive_ || (isEcho && !echo_) || !Passes(frame)) return;
  Bytes message;
  AppendHighFirst(message, time);
  if (echo_) message.push_back(isEcho);
  if (bus_ == Bus::J1939) {
    const auto pgn = {uint8_t(frame.id), uint8_t(frame.id >> 8), uint8_t(frame.id >> 16)};
    message.insert(message.end(), pgn);
    message.insert(message.end(), {frame.priority, frame.source, frame.destination});
  } else if (bus_ == Bus::Can) {
    message.push_back(1);
    AppendHighFirst(message, frame.id);
  }
  message.insert(message.end(), frame.data.begin(), frame.data.end());
  waiting_.push_back(std::move(message));
  if (waiting_.size() > MostWaiting) waiting_.pop_front();
}

std::optional<Bytes> AdapterClient::Take() {
  if (waiting_.empty()) return std::nullopt;
  Bytes message = std::move(waiting_.front());
  waiting_.pop_front();
  return message;
}

bool AdapterClient::Passes(const BusFrame& frame) const {
  if (allPass_) return true;
  if (bus_ == Bus::J1708) return mids_.contains(frame.data[0]);
  return std::ranges::any_of(
      canFilters_, [&](const CanFilter& filter) { return (frame.id & filter.mask) == (filter.header & filter.mask); });
}

// After "all pass" the first filter narrows again.
int16_t AdapterClient::AddFilters(int16_t command, View data) {
  constexpr size_t CanFilterSize = 9;  // type of the identifier, mask, header
  const bool forCan = command == int16_t(Rp1210Command::CanFilter);
  if (bus_ != (forCan ? Bus::Can : Bus::J1708) || data.empty() || (forCan && data.size() % CanFilterSize != 0))
    return Rp1210Error::InvalidCommand;
  allPass_ = false;
  if (!forCan) mids_.insert(data.begin(), data.end());
  for (; forCan && !data.empty(); data = data.subspan(CanFilterSize))
    canFilters_.push_back({HighFirst(data.subspan(1)), HighFirst(data.subspan(5))});
  return 0;
}

int16_t AdapterClient::Command(int16_t command, View data) {
  const auto turn = [&](bool& state) {
    if (data.size() != 1) return Rp1210Error::InvalidCommand;
    state = data[0] != 0;
    return int16_t(0);
  };
  switch (Rp1210Command(command)) {
    case Rp1210Command::ResetDevice:
      *this = AdapterClient(vehicle_, bus_);
      return 0;
    case Rp1210Command::AllFiltersPass:
    case Rp1210Command::AllFiltersDiscard:
      allPass_ = command == int16_t(Rp1210Command::AllFiltersPass);
      mids_.clear();
      canFilters_.clear();
      return 0;
    case Rp1210Command::CanFilter:
    case Rp1210Command::J1708Filter:
      return AddFilters(command, data);
    case Rp1210Command::GenericDriverCommand:
      return 0;
    case Rp1210Command::J1708Mode:
      return data.size() == 1 && bus_ == Bus::J1708 ? 0 : Rp1210Error::InvalidCommand;
    case Rp1210Command::Echo:
      return turn(echo_);
    case Rp1210Command::MessageReceive:
      return turn(receive_);
    case Rp1210Command::ProtectJ1939Address:  // address, name, whether to wait
      return data.size() == 10 && bus_ == Bus::J1939 ? 0 : Rp1210Error::InvalidCommand;
    default:
      return Rp1210Error::CommandNotSupported;
  }
}
