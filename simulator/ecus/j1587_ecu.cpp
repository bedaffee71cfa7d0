#include "simulator/ecus/j1587_ecu.h"

#include <algorithm>

#include "libs/rp1210/j1708_messages.h"

namespace {

constexpr uint8_t TruckBrakes = 136;
constexpr uint8_t GeneralRequest = 0;

// A J1708 message has 20 bytes before its checksum.
constexpr size_t LongestParameter = 17, LongestSection = 15;

Bytes FaultEntry(const EcuFault& fault) {
  const int standardCode = fault.code < 256 ? 0x20 : 0;
  const int kind = (fault.isSid ? 0x10 : 0) | (fault.active ? 0 : 0x40) | 0x80;  // 0x80: a count follows
  return {uint8_t(fault.code), uint8_t(fault.fmi | standardCode | kind), uint8_t(fault.count)};
}

}  // namespace

void J1587Ecu::Receive(const BusFrame& frame) {
  const View data = frame.data;
  if (data.size() < 4 || data[1] != Pid::Escape || data[2] != identity_.mid) {
    ReceiveParameter(data);
    return;
  }
  const uint8_t command = data[3];
  tool_ = data[0];
  if (IsIgnored(command)) return;
  if (const auto answer = IsRefused(command) ? Refusal(command) : Answer(command, data.subspan(4))) SendAnswer(*answer);
}

std::optional<Bytes> J1587Ecu::Answer(uint8_t command, View data) {
  const auto with = [&](const Bytes& content) { return Joined({{command}, content}); };
  const auto word = [&](const QString& memory) {
    if (data.empty() || IsRefused(memory, data[0])) return Refused;
    return with(Read(memory, data[0]));
  };
  switch (command) {
    case 0x02:
      return with(identity_.version);
    case 0x08:
      return with(identity_.type);
    case 0x14:
      return word("EEPROM");
    case 0x16:
      return word("RAM");
    case 0x24:
      if (data.size() < 3 || IsRefused("EEPROM", data[0])) return Refused;
      Write("EEPROM", data[0], {data[1], data[2]});
      return Accepted;
    case 0x07:
      return with(TellSeed());
    case 0x06:
      return identity_.family.isEmpty() || IsKey(data, identity_.family) ? Accepted : Refused;
    default:
      return Accepted;
  }
}

void J1587Ecu::ReceiveParameter(View frame) {
  const auto starts = [&](std::initializer_list<uint8_t> bytes) {
    return frame.size() > bytes.size() && std::ranges::equal(frame.subspan(1, bytes.size()), bytes);
  };
  // The brakes of a truck or bus tell their identity only when they are asked alone.
  const bool asksAll = identity_.mid != TruckBrakes && starts({GeneralRequest, Pid::ComponentId});
  const bool asksThis = starts({Pid::Request, Pid::ComponentId, identity_.mid});
  if (starts({Pid::Request, Pid::FaultList, identity_.mid})) {
    if (!IsIgnored(Pid::FaultList)) SendFaults();
  } else if ((asksAll || asksThis) && !identity_.component.isEmpty()) {
    Bytes data = TextBytes(identity_.component);
    data.insert(data.begin(), identity_.mid);
    SendParameter(Pid::ComponentId, data);
  } else if (starts({Pid::FaultRequest, 3, identity_.mid})) {
    if (IsRefused(Pid::FaultRequest)) return;
    if (IsStrict() && Faults().empty()) return Send({{identity_.mid, Pid::FaultAnswer, 2, 1, 0}});
    ClearFaults();
    Send({{identity_.mid, Pid::FaultAnswer, 2, 1, 0x80}});
  }
}

void J1587Ecu::SendAnswer(const Bytes& answer) { Send({Joined({{identity_.mid, Pid::Escape, tool_}, answer})}); }

void J1587Ecu::SendFaults() {
  Bytes data;
  for (const EcuFault& fault : Faults()) data = Joined({data, FaultEntry(fault)});
  SendParameter(Pid::FaultList, data);
}

void J1587Ecu::SendParameter(uint8_t pid, const Bytes& data) {
  const Bytes parameter = Joined({{pid, uint8_t(data.size())}, data});
  if (data.size() <= LongestParameter) return Send({Joined({{identity_.mid}, parameter})});
  for (const Bytes& section : Sections(parameter, LongestSection)) Send({Joined({{identity_.mid}, section})});
}

// Sections tell the number of the last one and their own; the first holds the whole length before its data.
std::vector<Bytes> J1587Ecu::Sections(View parameter, size_t longest) {
  const uint8_t pid = parameter[0];
  View rest = parameter.subspan(1);
  const size_t last = (rest.size() - 1) / longest;
  std::vector<Bytes> sections;
  for (size_t number = 0; number <= last; ++number) {
    const View part = rest.first(std::min(longest, rest.size()));
    sections.push_back(Joined({{Pid::MultiSection, uint8_t(part.size() + 2), pid, uint8_t(last << 4 | number)},
                               Bytes(part.begin(), part.end())}));
    rest = rest.subspan(part.size());
  }
  return sections;
}
