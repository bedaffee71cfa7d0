#pragma once

#include "libs/ecu_link/wire_forms.h"

// What the two hydraulic control units share.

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
