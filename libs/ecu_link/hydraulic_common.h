#pragma once

#include "libs/ecu_link/wire_forms.h"

// What the two hydraulic control units share.

inline int MeasuredWord(const Data& word) { return word.Word(0) == 0xFFFF ? Untold : word.Word(0); }
inline double Volts(int word, double perCount) { return word == Untold ? Untold : word * perCount; }

// The type is 0 for some seconds after power on.
inline bool TellsNoType(View request, const Data& answer) {
  return request[0] == 0x08 && answer.size() > 1 && answer[1] == 0;
}

std::string HexDigits(const Bytes& bytes);

// Empty while a word is missing.
std::string PartNumber(const IdentityWords& words);
std::string SerialNumber(const IdentityWords& words);

// A step of the bleed procedure and eleven bytes for the valves, as text such as "08 81 F4". What the text doesn't
// reach stays as it was in the request before.
class BleedRequest {
 public:
  static constexpr int Rejected = -1;  // which a message box has told

  // Changes nothing unless its result is 0.
  int Fill(uint8_t step, const std::string& text);
  RequestTemplate Request() const;

 private:
  std::array<uint8_t, 12> data_{};
};
