#pragma once

#include <algorithm>
#include <array>
#include <functional>
#include <map>
#include <optional>
#include <stdexcept>
#include <string>
#include <tuple>

#include "libs/rp1210/ecu_settings.h"
#include "libs/rp1210/j1708_messages.h"

// Bytes that came from a control unit. Reading behind their end throws std::out_of_range: the link then goes on as if
// nothing had come, and an exported function answers 1.
class Data : public Bytes {
 public:
  Data() = default;
  explicit Data(View bytes) : Bytes(bytes.begin(), bytes.end()) {}
  uint8_t operator[](size_t place) const { return at(place); }
  int Word(size_t place) const { return at(place) | at(place + 1) << 8; }  // low byte first
  // False where an answer has ended early, or holds only FF: the control unit doesn't know that, or never stored it.
  bool Tells(size_t place, size_t length) const {
    const auto isKnown = [](uint8_t byte) { return byte != 0xFF; };
    return place + length <= size() && std::any_of(begin() + place, begin() + place + length, isKnown);
  }
  void NeedAtLeast(size_t length) const {
    if (size() < length) throw std::out_of_range("short answer");
  }
  std::string Text(size_t place, size_t length) const {
    NeedAtLeast(place + length);
    return std::string(begin() + place, begin() + place + length);
  }
  std::string TextFrom(size_t place) const { return Text(place, size() - std::min(place, size())); }  // to the end
};

constexpr int Untold = -1;  // in a status record, in place of a number that the control unit doesn't tell

// Calls for each parameter of a message, from its first PID on. PIDs of the second page are 256 and above; the data of
// a PID from 192 on begins with its count. Control units differ in how much belongs to an escape (PID 254) that others
// follow.
void WalkParameters(View parameters, size_t escapeLength, const std::function<void(int pid, const Data& data)>& call);

inline int Bits(uint8_t byte, int lowest, int count = 1) { return byte >> lowest & ((1 << count) - 1); }

// The four two-bit states of a byte, lowest first: std::tie(lamp, brake, std::ignore, std::ignore) = States(byte).
inline std::tuple<int, int, int, int> States(uint8_t byte) {
  return {Bits(byte, 0, 2), Bits(byte, 2, 2), Bits(byte, 4, 2), Bits(byte, 6, 2)};
}

inline double RoadSpeedMph(const Data& data) { return data.Tells(0, 1) ? data[0] * 0.5 : Untold; }        // PID 84
inline double BatteryVolts(const Data& data) { return data.Tells(0, 2) ? data.Word(0) * 0.05 : Untold; }  // PID 168

// Fills a text field of a status record as far as it goes; a zero follows where there is room. A text that was never
// written is FF throughout, and blank.
template <size_t Size>
void PutText(char (&field)[Size], std::string_view text) {
  if (text.find_first_not_of('\xFF') == text.npos) text = {};
  const size_t length = std::min(text.size(), Size);
  std::copy_n(text.data(), length, field);
  if (length < Size) field[length] = 0;
}

// Zeros up to the record's last field. The padding behind it isn't the library's: a caller may have reserved less.
template <class Record, class Field>
void ClearUpTo(Record& record, const Field& last) {
  const auto* end = reinterpret_cast<const char*>(&last + 1);
  std::fill(reinterpret_cast<char*>(&record), const_cast<char*>(end), 0);
}

std::string Digits(const Bytes& bytes);                               // their nibbles as characters from '0' on
std::string DigitsIn(const Data& data, size_t place, size_t length);  // empty when they are untold

// Part number and production date as control units keep them in three EEPROM words, first byte of the first word first.
struct PartIdentity {
  std::string partNumber, date;  // "9100123456", "12/2005"
};
PartIdentity DecodePartIdentity(const Bytes& words, const EcuSettings& settings);

// The EEPROM words that tell who a control unit is, by their addresses, as far as they have come. What needs a word
// that is missing is nothing, and so is what was never written: it is FF throughout.
class IdentityWords {
 public:
  void Add(int address, const Data& word) { words_[address] = {word[0], word[1]}; }
  std::optional<Bytes> Pick(const std::vector<std::pair<int, int>>& bytes) const;  // by their word and place in it
  std::optional<Bytes> Words(int first, int count) const;
  std::optional<PartIdentity> Part(int first, const EcuSettings& settings) const;

 private:
  std::map<int, std::array<uint8_t, 2>> words_;
};
