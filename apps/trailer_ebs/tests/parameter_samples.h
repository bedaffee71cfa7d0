#pragma once

#include <map>

#include "apps/trailer_ebs/parameters/parameter_set.h"

// A 4S/2M trailer with two axles and air suspension. Its other bytes tell their places, so that any change shows.
inline ParameterSet SampleSet(const std::map<int, int>& systemChanges = {}) {
  ParameterSet set;
  for (const auto& [block, length] :
       {std::pair{EOL1, 100}, {EOL2, 20}, {EOL3, 60}, {EOL5, 110}, {EOL7, 122}, {EOL9, 40}}) {
    Bytes bytes(length);
    for (int i = 0; i < length; ++i) bytes[i] = uint8_t(i + 1);
    set[block] = {block, bytes};
  }
  const int system[] = {0x04, 0, 0x05, 0xDC, 0x23, 0x28, 0x10, 0, 0x05, 0xDC, 0x23, 0x28, 0x20, 0, 0, 0, 0, 0, 0};
  for (int place = 1; const int byte : system) set[EOL1].Set(place++, byte);
  for (const auto& [place, byte] : systemChanges) set[EOL1].Set(place, byte);
  set[EOL2].Set(4, 0);
  set[EOL2].Set(5, 0xB0);
  set[EOL5].Set(34, 0);
  set[EOL7].SetText(1, 61,
                    "\x20\x07\x12"
                    "9ZZTR532X7S001842 Norvik Trailers     Curtain 48");
  return set;
}

// Such as "EOL1 3=0 4=17 EOL5 34=148".
inline std::string Changes(const ParameterSet& before, const ParameterSet& after, std::vector<Block> blocks = {}) {
  if (blocks.empty()) blocks = {EOL1, EOL2, EOL3, EOL5, EOL7, EOL9};
  QStringList words;
  for (const Block block : blocks) {
    if (before[block] != after[block]) words << InfoOf(block).name;
    for (int place = 1; place <= ParameterBlock::MostParameters; ++place)
      if (before[block][place] != after[block][place]) words << QString("%1=%2").arg(place).arg(after[block][place]);
  }
  return words.join(' ').toStdString();
}
