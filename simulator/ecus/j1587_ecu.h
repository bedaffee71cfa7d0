#pragma once

#include "simulator/ecu.h"

struct J1587Identity {
  uint8_t mid = 0x80;
  QString family = {};     // section of ECUKEYS.INI; without one any key opens
  Bytes version = {};      // data of the answer to 02
  Bytes type = {};         // data of the answer to 08
  QString component = {};  // component identification, PID 243; empty: no answer
};

// A control unit that speaks J1587 with proprietary commands: "AC FE mid command data" is answered by
// "mid FE AC command data", by 04 when it was accepted, by 05 when refused.
class J1587Ecu : public Ecu {
 public:
  J1587Ecu(const EcuPlace& place, const J1587Identity& identity) : Ecu(place), identity_(identity) {}

  void Receive(const BusFrame& frame) override;

 protected:
  static inline const Bytes Accepted = {0x04}, Refused = {0x05};

  // What follows "mid FE AC": command and data, Accepted or Refused; nothing when it stays silent. The base knows
  // 02 version, 08 type, 14 EEPROM read, 24 write, 16 RAM read, 07 seed, 06 key; everything else it accepts.
  virtual std::optional<Bytes> Answer(uint8_t command, View data);
  virtual Bytes Refusal(uint8_t /*command*/) const { return Refused; }  // when steering asks for it

  // Frames that aren't proprietary commands to this unit: requests of PID 194 and 243, clearing by PID 195.
  virtual void ReceiveParameter(View frame);

  // A parameter "pid n data" as messages of PID 192 with so many bytes of it at most.
  static std::vector<Bytes> Sections(View parameter, size_t longest);

  void SendAnswer(const Bytes& answer);                // puts "mid FE AC" before it
  void SendParameter(uint8_t pid, const Bytes& data);  // "mid pid n data", in sections when it is long
  void SendFaults();                                   // PID 194
  const J1587Identity& Identity() const { return identity_; }

 private:
  const J1587Identity identity_;
  uint8_t tool_ = 0xAC;  // MID of whom it answers
};
