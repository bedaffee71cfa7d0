#include "simulator/ecus/kwp_ecu.h"

Bytes KwpEcu::Accept(uint8_t service, const Bytes& data) { return Joined({{uint8_t(service + Kwp::Answer)}, data}); }

Bytes KwpEcu::Refuse(uint8_t service, uint8_t code) { return {Kwp::Refusal, service, code}; }

Bytes KwpEcu::Serve(uint8_t service, View data) {
  const uint8_t first = data.empty() ? 0 : data[0];
  if (const Bytes told = Read("answers", service << 8 | first, 0); !told.empty()) return Accept(service, told);

  const bool isMemory = service == Kwp::ReadMemory || service == Kwp::WriteMemory;
  const int address = isMemory && data.size() > 3 ? data[0] << 16 | data[1] << 8 | data[2] : -1;
  if (isMemory && (address < 0 || IsRefused("memory", address))) return Refuse(service, Kwp::OutOfRange);
  switch (service) {
    case Kwp::ReadMemory:
      return Accept(service, Read("memory", address, data[3]));
    case Kwp::WriteMemory:
      Write("memory", address, Bytes(data.begin() + 4, data.end()));
      return Accept(service);
    case Kwp::SecurityAccess: {
      if (first != access_.seedMode) {
        const size_t keyLength = std::min(Seed().size(), data.size());
        return IsKey(data.last(keyLength), family_, access_.keyRule) ? Accept(service, {first})
                                                                     : Refuse(service, Kwp::WrongKey);
      }
      const Bytes seed = TellSeed();
      return Accept(service, {first, seed[0], seed[1]});
    }
    case Kwp::StartSession:
    case Kwp::StartRoutine:
    case Kwp::StopRoutine:
    case Kwp::Control:
    case Kwp::WriteById:
      return Accept(service, {first});
    default:
      return Accept(service);
  }
}
