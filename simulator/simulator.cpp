#include "simulator/simulator.h"

#include <algorithm>

#include "platform/clock.h"
#include "platform/root.h"

namespace {

constexpr int16_t MostClients = 128;

// A longer time without any reader is left out instead of being caught up with.
constexpr int64_t LongestSilence = 10 * 60 * 1000;

std::optional<Bus> BusOf(const QString& protocol) {
  static const std::map<QString, Bus> names = {{"J1708", Bus::J1708}, {"J1939", Bus::J1939}, {"CAN", Bus::Can}};
  const auto found = names.find(protocol.toUpper());
  return found == names.end() ? std::nullopt : std::optional(found->second);
}

}  // namespace

// Never destroyed: threads of a program may still read while it ends.
Simulator& Simulator::Get() {
  static Simulator& simulator = *new Simulator;
  return simulator;
}

Simulator::Simulator()
    : ecus_(EcuKind::MakeAll()), now_(Clock::Now()), steeringFile_(SuiteRoot::Path() + "/simulator.txt") {
  for (const auto& ecu : ecus_) ecu->send_ = [this, &ecu = *ecu](const BusFrame& frame) { Spread(ecu, frame); };
}

int16_t Simulator::Connect(int16_t device, const QString& protocol) {
  const std::lock_guard lock(mutex_);
  CatchUp();
  if (connectFails_ != 0) return connectFails_;
  const auto bus = BusOf(protocol);
  if (!std::ranges::count(Vehicles::All, device)) return Rp1210Error::InvalidDevice;
  if (!bus) return Rp1210Error::InvalidProtocol;
  int16_t id = 0;
  while (clients_.contains(id)) ++id;
  if (id >= MostClients) return Rp1210Error::ClientAreaFull;

  const AdapterClient client(device, *bus);
  for (const auto& ecu : ecus_) {
    if (!client.Hears(ecu->Place()) || IsHeard(*ecu)) continue;
    for (const auto& timer : ecu->timers_)
      if (timer->period > 0) timer->due = now_ + timer->period;
  }
  clients_.emplace(id, client);
  return id;
}

int16_t Simulator::Disconnect(int16_t client) {
  const std::lock_guard lock(mutex_);
  return clients_.erase(client) ? 0 : Rp1210Error::InvalidClient;
}

AdapterClient* Simulator::Find(int16_t client) {
  const auto found = clients_.find(client);
  return found == clients_.end() ? nullptr : &found->second;
}

int16_t Simulator::Read(int16_t id, std::span<uint8_t> buffer, bool block) {
  for (;;) {
    {
      const std::lock_guard lock(mutex_);
      CatchUp();
      AdapterClient* client = Find(id);
      if (!client) return -Rp1210Error::InvalidClient;
      if (readFails_ != 0) return -readFails_;
      if (const auto message = client->Take()) {
        if (message->size() > buffer.size()) return -Rp1210Error::MessageTooLong;
        std::ranges::copy(*message, buffer.begin());
        return int16_t(message->size());
      }
    }
    if (!block) return 0;
    Clock::Sleep(1);
  }
}

int16_t Simulator::Send(int16_t id, View message) {
  const std::lock_guard lock(mutex_);
  CatchUp();
  AdapterClient* sender = Find(id);
  if (!sender) return -Rp1210Error::InvalidClient;
  if (sendFails_ != 0) return -sendFails_;
  const auto frame = sender->Parse(message);
  if (!frame) return -Rp1210Error::InvalidCommand;
  for (auto& [other, client] : clients_)
    if (client.Hears(*sender)) client.Deliver(*frame, uint32_t(now_), other == id);
  for (const auto& ecu : ecus_)
    if (sender->Hears(ecu->Place())) ecu->Hear(*frame);
  return 0;
}

int16_t Simulator::Command(int16_t command, int16_t id, View data) {
  const std::lock_guard lock(mutex_);
  CatchUp();
  AdapterClient* client = Find(id);
  if (!client) return Rp1210Error::InvalidClient;
  if (command == 0 && clients_.size() > 1) return Rp1210Error::MultipleClients;
  return client->Command(command, data);
}

// The device's state and its clients, then the same two bytes for J1939, J1708 and CAN.
int16_t Simulator::HardwareStatus(int16_t id, std::span<uint8_t> status) {
  const std::lock_guard lock(mutex_);
  if (!Find(id)) return Rp1210Error::InvalidClient;
  Bytes bytes = {1, uint8_t(clients_.size())};
  for (const Bus bus : {Bus::J1939, Bus::J1708, Bus::Can}) {
    const auto count =
        std::ranges::count_if(clients_, [&](const auto& client) { return client.second.OnBus() == bus; });
    bytes.insert(bytes.end(), {uint8_t(count > 0 ? 3 : 0), uint8_t(count)});
  }
  bytes.resize(status.size());
  std::ranges::copy(bytes, status.begin());
  return 0;
}

bool Simulator::IsHeard(const Ecu& ecu) const {
  return std::ranges::any_of(clients_, [&](const auto& client) { return client.second.Hears(ecu.Place()); });
}

void Simulator::Spread(const Ecu& sender, const BusFrame& frame) {
  for (auto& [id, client] : clients_)
    if (client.Hears(sender.Place())) client.Deliver(frame, uint32_t(now_), false);
}

void Simulator::CatchUp() {
  ReadSteeringFile();
  const int64_t now = Clock::Now(), passed = now - now_;
  if (passed < 0 || passed > LongestSilence) {  // another clock, or nobody read for long
    for (const auto& ecu : ecus_) {
      ecu->backlogEnds_ += passed;
      for (const auto& timer : ecu->timers_) timer->due += passed;
    }
  } else if (passed > 0) {
    RunTimers(now);
  }
  now_ = now;
  for (const auto& ecu : ecus_) ecu->now_ = now;
}

// In the order in which they fall due, each at its own time.
void Simulator::RunTimers(int64_t now) {
  std::vector<Ecu*> active;
  for (const auto& ecu : ecus_)
    if (!ecu->timers_.empty()) active.push_back(ecu.get());
  for (;;) {
    Ecu* owner = nullptr;
    std::shared_ptr<Ecu::Timer> next;
    for (Ecu* ecu : active)
      for (const auto& timer : ecu->timers_)
        if (timer->due <= now && (!next || timer->due < next->due)) owner = ecu, next = timer;
    if (!next) return;
    now_ = owner->now_ = next->due;
    const bool runs = next->period == 0 || IsHeard(*owner);
    if (next->period > 0)
      next->due += next->period;
    else
      owner->timers_.remove(next);
    if (runs) next->run();
  }
}

void Simulator::Restore() {
  connectFails_ = readFails_ = sendFails_ = 0;
  for (const auto& ecu : ecus_) ecu->Restore();
}
