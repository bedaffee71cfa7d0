#include "apps/framework/memory/eeprom_update.h"

#include <algorithm>
#include <map>

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/common/form.h"
#include "apps/framework/link/connection.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/memory/memory.h"

namespace {

using Words = std::map<int, int>;  // by address

enum class Outcome {
  Done,
  Refused,     // no security access, and nothing written
  Unreadable,  // nothing written
  NotTaken,
};

struct Backup {
  Words serialNumber, changed;
};

bool Read(Words& words, int first, int last) {
  for (int address = first; address <= last; ++address) {
    if (words.contains(address)) continue;
    const auto word = ReadEeprom(address);
    if (!word) return false;
    words[address] = *word;
  }
  return true;
}

bool AreStored(const Words& words) {
  return std::ranges::all_of(words, [](const auto& word) { return ReadEeprom(word.first) == word.second; });
}

int Checksum(const Words& words, const ChecksumBlock& block) {
  int sum = 1;
  for (int address = block.first; address <= block.last; ++address) {
    const int word = words.at(address);
    sum += block.sum == ChecksumBlock::OfWords ? word : (word & 0xFF) + (word >> 8);
  }
  return sum & 0xFFFF;
}

Outcome Update(const std::vector<WordChange>& changes, const EepromLayout& layout, Backup& backup) {
  if (!RequestPermission()) return Outcome::Refused;
  Words words;
  std::vector<ChecksumBlock> blocks;
  std::ranges::copy_if(layout.blocks, std::back_inserter(blocks), [&changes](const ChecksumBlock& block) {
    return std::ranges::any_of(changes, [&block](const WordChange& change) {
      return change.address >= block.first && change.address <= block.last;
    });
  });
  for (const int address : layout.serialNumber)
    if (!Read(backup.serialNumber, address, address)) return Outcome::Unreadable;
  for (const auto& change : changes)
    if (!Read(words, change.address, change.address)) return Outcome::Unreadable;
  for (const auto& block : blocks)
    if (!Read(words, block.first, block.last + 1)) return Outcome::Unreadable;
  for (const auto& change : changes) backup.changed[change.address] = words[change.address];
  for (const auto& block : blocks) backup.changed[block.last + 1] = words[block.last + 1];

  for (const auto& [address, value, mask] : changes) {
    WriteEeprom(address, (words[address] & ~mask) | (value & mask));
    const auto taken = ReadEeprom(address);
    if (!taken || (*taken ^ value) & mask) return Outcome::NotTaken;
    words[address] = *taken;
  }
  for (const auto& block : blocks) {
    const int sum = Checksum(words, block);
    WriteEeprom(block.last + 1, sum);
    if (ReadEeprom(block.last + 1) != sum) return Outcome::NotTaken;
  }
  return Outcome::Done;
}

// True when all words stand there again. The cable may hang on another vehicle by now, which is left alone.
bool Restore(const Backup& backup) {
  if (!AreStored(backup.serialNumber)) return false;
  RequestPermission();  // which a control unit forgets when it was without power
  for (const auto& [address, value] : backup.changed) {
    const auto word = ReadEeprom(address);
    if (!word) return false;
    if (*word != value) WriteEeprom(address, value);
  }
  return AreStored(backup.changed);
}

bool RestoreWhenLinked(const Backup& backup) {
  for (int attempt = 0; attempt < 10; ++attempt) {
    while (!LinkIsUp() && Pause(100, IsClosing)) continue;
    if (IsClosing()) return false;
    if (InBackground([&] { return Restore(backup); })) return true;
  }
  return false;
}

}  // namespace

bool UpdateEeprom(QWidget* window, const std::vector<WordChange>& changes, const EepromLayout& layout,
                  const char* refusedTitle) {
  auto* program = window;
  while (program && program->parentWidget()) program = program->parentWidget();
  Outcome outcome;
  bool restored = true;
  {
    const Busy busy(program);
    Backup backup;
    outcome = InBackground([&] { return Update(changes, layout, backup); });
    if (outcome == Outcome::NotTaken) restored = RestoreWhenLinked(backup);
  }
  const auto tell = [window](const char* title, const QString& text, MessageKind kind = MessageKind::Error) {
    Dialogs::Message(window, text, title, kind, MessageButtons::Ok, false);
  };
  if (outcome == Outcome::Refused) tell(refusedTitle, "The ECU password failed.", MessageKind::Plain);
  if (outcome == Outcome::Unreadable) tell("Critical Error", "Unable to calculate checksum.");
  if (outcome == Outcome::NotTaken)
    tell("Validation Error", QString("Unable to validate the ECU parameters.  Please try again.") +
                                 (restored ? "" : "\nThe old parameters could not be restored."));
  return outcome == Outcome::Done;
}
