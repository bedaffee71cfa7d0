#pragma once

#include <deque>
#include <set>

#include "simulator/ecu.h"

// Error codes of RP1210 drivers.
namespace Rp1210Error {
constexpr int16_t InvalidClient = 129, ClientAreaFull = 131, InvalidDevice = 134, InvalidProtocol = 136,
                  MessageTooLong = 141, CommandNotSupported = 143, InvalidCommand = 144, CodeNotFound = 154,
                  MultipleClients = 156;
const char* Text(int16_t code);  // null for an unknown code
}  // namespace Rp1210Error

// One program's connection to one bus of a vehicle, with its own echo switch and filters.
class AdapterClient {
 public:
  AdapterClient(int vehicle, Bus bus) : vehicle_(vehicle), bus_(bus) {}

  bool Hears(const EcuPlace& ecu) const { return ecu.vehicle == vehicle_ && ecu.bus == bus_; }
  bool Hears(const AdapterClient& other) const { return other.vehicle_ == vehicle_ && other.bus_ == bus_; }
  Bus OnBus() const { return bus_; }

  int16_t Command(int16_t command, View data);
  // As programs hand it over; nothing for a malformed one.
  std::optional<BusFrame> Parse(View message) const;
  void Deliver(const BusFrame& frame, uint32_t time, bool isEcho);
  std::optional<Bytes> Take();  // the oldest message that waits

 private:
  struct CanFilter {
    uint32_t mask, header;
  };
  bool Passes(const BusFrame& frame) const;
  int16_t AddFilters(int16_t command, View data);

  int vehicle_;
  Bus bus_;
  bool echo_ = false, receive_ = true, allPass_ = false;
  std::set<uint8_t> mids_;
  std::vector<CanFilter> canFilters_;
  std::deque<Bytes> waiting_;
};
