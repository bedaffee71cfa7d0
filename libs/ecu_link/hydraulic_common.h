#pragma once

#include "libs/ecu_link/wire_forms.h"

// What the two hydraulic control units share.

std::string HexDigits(std::initializer_list<uint8_t> bytes);

// The EEPROM words that hold part number, serial number and date, by their addresses.
class IdentityWords {
 public:
  void Add(int address, const Data& word) { words_[address] = {word[0], word[1]}; }
  // Two digits for each byte, given by its word and its place there; nothing while a word is missing.
  std::optional<std::string> Text(std::initializer_list<std::pair<int, int>> bytes) const;
  std::optional<std::string> PartNumber() const { return Text({{1, 1}, {1, 0}, {2, 1}, {2, 0}, {3, 1}}); }
  std::optional<std::string> SerialNumber() const { return Text({{4, 0}, {5, 1}, {5, 0}, {6, 1}}); }

 private:
  std::map<int, std::array<uint8_t, 2>> words_;
};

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
