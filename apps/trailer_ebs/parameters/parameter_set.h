#pragma once

#include <QString>
#include <array>
#include <span>

#include "libs/ecu_link/trailer_ebs_configuration.h"

enum Block {
  EOL1,
  EOL2,
  EOL3,
  EOL4,
  EOL5,
  EOL6,
  EOL7,
  EOL9,
  FCF1,
  FCF2,
  FCF3,
  FCF4,
  FCF5,
  FCF6,
  FCF7,
  FCF8,
  BlockCount
};

// How a block travels to the ECU and into a file.
struct BlockInfo {
  const char* name;
  uint8_t id;
  const char* section;        // of the .ecu file; null: it isn't kept there
  int readPlace, writePlace;  // from 1; 0: never
  const char *progress, *failure;
};
const BlockInfo& InfoOf(Block block);
std::vector<Block> InOrder(int BlockInfo::*place);

// A block as the ECU sends it. Its places count from the identifier, which is 0. It keeps the length that it came with:
// what lies beyond reads as 0 and takes nothing.
class ParameterBlock {
 public:
  static constexpr int MostParameters = 200;

  ParameterBlock() = default;  // absent
  ParameterBlock(Block block, View parameters);

  bool IsPresent() const { return Count() > 0; }
  int Count() const { return int(Parameters().size()); }
  View Parameters() const { return View(data_).subspan(1); }
  View WithIdentifier() const { return data_; }

  int operator[](int place) const { return place <= Count() ? data_[place] : 0; }
  int Word(int place) const { return (*this)[place] << 8 | (*this)[place + 1]; }
  QString Text(int place, int length) const;  // up to a zero byte, without the blanks at its end

  void Set(int place, int value, int mask = 0xFF);
  void SetWord(int place, int value);
  void SetText(int place, int length, const QString& text);  // cut, or padded with blanks

  bool operator==(const ParameterBlock&) const = default;

 private:
  Bytes data_ = {0};
};

// The blocks of one trailer. Whoever makes one sees to a whole EOL1 and EOL7.
using ParameterSet = std::array<ParameterBlock, BlockCount>;

EbsConfiguration ConfigurationOf(const ParameterSet& set);
bool HasOneModulator(const ParameterSet& set);

// EOL7.
namespace TrailerData {

struct TextPlace {
  int place, length;
};
constexpr int Year = 1, Week = 3;  // two decimal digits in each byte
constexpr TextPlace Vin = {4, 18}, Manufacturer = {22, 20}, Type = {42, 20};
constexpr int LastKnown = 61;  // what follows is the ECU's own

ParameterBlock Of(View parameters);  // always 122 bytes
QString VinOf(const ParameterSet& set);

}  // namespace TrailerData

// A byte, or the bits of its mask.
struct Setting {
  Block block;
  int place, value, mask = 0xFF;
};
using Settings = std::vector<Setting>;

void Apply(const Settings& settings, ParameterSet& set);
bool AreSet(const Settings& settings, const ParameterSet& set);
bool Fit(const Settings& settings, const ParameterSet& set);  // none of them lies beyond its block
