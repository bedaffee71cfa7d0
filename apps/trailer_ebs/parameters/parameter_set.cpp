#include "apps/trailer_ebs/parameters/parameter_set.h"

#include <algorithm>

namespace {

constexpr BlockInfo Blocks[BlockCount] = {
    {"EOL1", 0x03, "EOL1_System_Parameter", 2, 3, "Writing Vehicle Data to ECU", "Error Writing Vehicle Parameters"},
    {"EOL2", 0x3D, "EOL2_GIO_Functions", 1, 2, "Writing QRV Data to ECU ", "Error Writing QRV Parameters"},
    {"EOL3", 0x27, "EOL3_GIO_Parameter", 5, 5, "Writing EOL3 Data to ECU", "Error Writing EOL3 Parameters"},
    {"EOL4", 0x17, "EOL4_SOVA_Parameter", 0, 6, "Writing EOL4 Data to ECU", "Error Writing EOL4 Parameters"},
    {"EOL5", 0x28, "EOL5_GIO_Connectors", 4, 1, "Writing EOL5 Data to ECU", "Error Writing EOL5 Parameters"},
    {"EOL6", 0x05, "EOL6_ServiceIntervall", 0, 7, "Writing EOL6 Data to ECU", "Error Writing EOL6 Parameters"},
    {"EOL7", 0x06, "EOL7_Vehicle_Data", 3, 4, "Writing Trailer Data to ECU", "Error Writing Trailer Parameters"},
    {"EOL9", 0x42, "EOL9_GIO_FID", 6, 8, "Writing EOL9 Data to ECU", "Error Writing EOL9 Parameters"},
    {"FCF1", 0x37, nullptr, 0, 9, "Writing FCF 1 Data to ECU", "Error Writing FCF1 GIO Parameters"},
    {"FCF2", 0x38, nullptr, 0, 10, "Writing FCF 2 Data to ECU", "Error Writing FCF2 GIO Parameters"},
    {"FCF3", 0x39, nullptr, 0, 11, "Writing FCF 3 Data to ECU", "Error Writing FCF3 GIO Parameters"},
    {"FCF4", 0x3A, nullptr, 0, 12, "Writing FCF 4 Data to ECU", "Error Writing FCF4 GIO Parameters"},
    {"FCF5", 0x3B, nullptr, 0, 13, "Writing FCF 5 Data to ECU", "Error Writing FCF5 GIO Parameters"},
    {"FCF6", 0x3C, nullptr, 0, 14, "Writing FCF 6 Data to ECU", "Error Writing FCF6 GIO Parameters"},
    {"FCF7", 0x44, nullptr, 0, 15, "Writing FCF 7 Data to ECU", "Error Writing FCF7 GIO Parameters"},
    {"FCF8", 0x45, nullptr, 0, 16, "Writing FCF 8 Data to ECU", "Error Writing FCF8 GIO Parameters"},
};

}  // namespace

const BlockInfo& InfoOf(Block block) { return Blocks[block]; }

std::vector<Block> InOrder(int BlockInfo::*place) {
  std::vector<Block> order;
  for (int block = 0; block < BlockCount; ++block)
    if (Blocks[block].*place > 0) order.push_back(Block(block));
  std::ranges::sort(order, {}, [place](Block block) { return Blocks[block].*place; });
  return order;
}

ParameterBlock::ParameterBlock(Block block, View parameters) : data_(parameters.size() + 1, InfoOf(block).id) {
  std::ranges::copy(parameters, data_.begin() + 1);
}

QString ParameterBlock::Text(int place, int length) const {
  QString text;
  for (int i = 0; i < length && (*this)[place + i] != 0; ++i) text += QChar((*this)[place + i]);
  while (text.endsWith(' ')) text.chop(1);
  return text;
}

void ParameterBlock::Set(int place, int value, int mask) {
  if (place <= Count()) data_[place] = uint8_t((data_[place] & ~mask) | (value & mask));
}

void ParameterBlock::SetWord(int place, int value) {
  Set(place, value >> 8);
  Set(place + 1, value);
}

void ParameterBlock::SetText(int place, int length, const QString& text) {
  for (const char character : text.toLatin1().leftJustified(length, ' ', true)) Set(place++, character);
}

EbsConfiguration ConfigurationOf(const ParameterSet& set) {
  return DecodeConfiguration(set[EOL1].WithIdentifier()).value();
}

bool HasOneModulator(const ParameterSet& set) {
  const auto system = ConfigurationOf(set).system;
  return system && system->modulators == 1;
}

ParameterBlock TrailerData::Of(View parameters) {
  Bytes bytes(parameters.begin(), parameters.end());
  bytes.resize(122);
  return {EOL7, bytes};
}

QString TrailerData::VinOf(const ParameterSet& set) { return set[EOL7].Text(Vin.place, Vin.length).trimmed(); }

void Apply(const Settings& settings, ParameterSet& set) {
  for (const auto& [block, place, value, mask] : settings) set[block].Set(place, value, mask);
}

bool AreSet(const Settings& settings, const ParameterSet& set) {
  return std::ranges::all_of(settings, [&set](const Setting& one) {
    return (set[one.block][one.place] & one.mask) == (one.value & one.mask);
  });
}

bool Fit(const Settings& settings, const ParameterSet& set) {
  return std::ranges::all_of(settings, [&set](const Setting& one) { return one.place <= set[one.block].Count(); });
}
