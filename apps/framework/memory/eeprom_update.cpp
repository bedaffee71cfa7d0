#include "apps/framework/memory/eeprom_update.h"

#include <algorithm>
#include <numeric>

namespace {

int Changed(int word, const WordChange& change) { return (word & ~change.mask) | (change.value & change.mask); }

// `words` follows what the control unit holds: some bits change by themselves. What it holds counts, not its answers.
bool WriteWords(const EcuMemory& memory, const std::vector<WordChange>& changes, Words& words, const LinkWatch& link) {
  bool isTogether = false;
  if (memory.writeTogether && !changes.empty()) {
    Words all;
    for (const auto& change : changes) all[change.address] = Changed(words[change.address], change);
    isTogether = memory.writeTogether(all);
  }
  for (const auto& change : changes) {
    if (link.WasLost()) return false;
    auto& word = words[change.address];
    word = Changed(word, change);
    const bool isAcknowledged = memory.writeTogether ? isTogether : memory.write(change.address, word);
    const Word taken = isAcknowledged && !change.isReadBack ? Word(word) : memory.read(change.address);
    if (!taken || (*taken ^ change.value) & change.mask) return false;
    word = *taken;
  }
  return true;
}

bool Store(const EcuMemory& memory, MemoryChange& whole, const LinkWatch& link) {
  return !memory.store || (whole.isStored = !link.WasLost() && memory.store());
}

void AddAddresses(MemoryChange& whole, const std::vector<WordChange>& changes) {
  for (const auto& change : changes) {
    whole.reads.push_back(change.address);
    if (std::ranges::find(whole.changes, change.address) == whole.changes.end())
      whole.changes.push_back(change.address);
    if (!change.isReadBack) whole.unverified.push_back(change.address);
  }
}

int Checksum(const Words& words, const ChecksumBlock& block) {
  int sum = 1;
  for (int address = block.first; address <= block.last; ++address) {
    const int word = words.at(address);
    sum += block.sum == ChecksumBlock::OfWords ? word : (word & 0xFF) + (word >> 8);
  }
  return sum & 0xFFFF;
}

Bytes BytesOf(const MemoryBlock& block, const Words& words) {
  Bytes bytes;
  for (int i = 0; i < block.words; ++i)
    bytes.insert(bytes.end(), {uint8_t(words.at(block.first + i)), uint8_t(words.at(block.first + i) >> 8)});
  return bytes;
}

int WordOf(View bytes, int index) { return bytes[2 * index] | bytes[2 * index + 1] << 8; }

// The first word is 0 at first, so that no half written block looks sound.
bool WriteWhole(const EcuMemory& memory, const MemoryBlock& block, const Bytes& bytes, const LinkWatch& link) {
  if (link.WasLost() || !memory.write(block.first, 0)) return false;
  for (int i = 0; i < block.words; ++i)
    if (link.WasLost() || !memory.write(block.first + i, WordOf(bytes, i))) return false;
  return ReadBlock(memory, block) == bytes;
}

// What a change has written so far. Once a word is acknowledged, a block that looks whole may be another vehicle's:
// when it has an old word where another was acknowledged, or a new one that was never sent.
struct Written {
  Words acknowledged, sent;  // the last value at each address

  bool Explains(const Words& old, const Words& now) const {
    if (acknowledged.empty()) return true;
    return std::ranges::all_of(now, [&](const auto& entry) {
      const auto [address, word] = entry;
      if (word != old.at(address)) return sent.contains(address) && word == sent.at(address);
      return !acknowledged.contains(address) || word == acknowledged.at(address);
    });
  }
};

MemoryChange::Finding Examine(const MemoryBlock& block, const Bytes& fresh, const Words& old, const Words& now,
                              const Written& written, bool hasOtherSteps) {
  using enum MemoryChange::Finding;
  const auto ifWhole = written.Explains(old, now) ? Whole : Unrestorable;
  if (now == old) return ifWhole;
  const auto found = BytesOf(block, now), before = BytesOf(block, old);
  for (int i = 0; i < block.words; ++i) {
    const int word = WordOf(found, i);
    if (word != WordOf(before, i) && word != WordOf(fresh, i) && (i > 0 || word != 0)) return Foreign;
  }
  if (found == fresh && !hasOtherSteps) return ifWhole;
  return found == before || block.IsSound(found) ? Unrestorable : HalfWritten;
}

}  // namespace

bool ChecksumBlock::IsSound(const Words& words) const { return words.at(last + 1) == Checksum(words, *this); }

bool UpdateEeprom(QWidget* window, const std::vector<WordChange>& changes, const EepromLayout& layout) {
  std::vector<ChecksumBlock> blocks;
  std::ranges::copy_if(layout.blocks, std::back_inserter(blocks), [&changes](const ChecksumBlock& block) {
    return std::ranges::any_of(changes, [&block](const WordChange& change) {
      return change.address >= block.first && change.address <= block.last;
    });
  });
  MemoryChange whole;
  AddAddresses(whole, changes);
  for (const auto& block : blocks) {
    for (int address = block.first; address <= block.last + 1; ++address) whole.reads.push_back(address);
    whole.changes.push_back(block.last + 1);
  }
  whole.write = [&](Words words, const LinkWatch& link) {
    if (!WriteWords(layout.memory, changes, words, link)) return false;
    for (const auto& block : blocks)
      if (!WriteWords(layout.memory, {{block.last + 1, Checksum(words, block)}}, words, link)) return false;
    return Store(layout.memory, whole, link);
  };
  return ChangeMemory(window, layout.memory, whole);
}

uint8_t MemoryBlock::Checksum(View bytes) const {
  return uint8_t(std::accumulate(bytes.begin() + firstSummed, bytes.begin() + lastSummed + 1, 1));
}

std::optional<Bytes> ReadBlock(const EcuMemory& memory, const MemoryBlock& block) {
  const LinkWatch link;
  Words words;
  for (int address = block.first; address < block.first + block.words; ++address) {
    const auto word = memory.read(address);
    if (!word || link.WasLost()) return std::nullopt;
    words[address] = *word;
  }
  return BytesOf(block, words);
}

bool WriteBlock(QWidget* window, const EcuMemory& ecuMemory, const MemoryBlock& block, const BlockChange& change) {
  Written written;
  EcuMemory memory = ecuMemory;
  memory.write = [&](int address, int word) {
    const LinkWatch link;
    written.sent[address] = word;
    // It may refuse what it holds already, or be too slow for an answer.
    const bool isTaken = ecuMemory.write(address, word) || (!link.WasLost() && ecuMemory.read(address) == word);
    if (!isTaken || link.WasLost()) return false;
    written.acknowledged[address] = word;
    return true;
  };

  MemoryChange whole;
  for (int i = 0; i < block.words; ++i) whole.reads.push_back(block.first + i);
  whole.changes.assign(whole.reads.rbegin(), whole.reads.rend());  // the checksum is right only with the last
  AddAddresses(whole, {change.before.rbegin(), change.before.rend()});
  AddAddresses(whole, change.after);
  if (change.accepts) whole.accepts = [&](const Words& old) { return change.accepts(BytesOf(block, old)); };

  Bytes fresh;
  whole.write = [&](Words words, const LinkWatch& link) {
    fresh = BytesOf(block, words);
    change.edit(fresh);
    fresh[block.checksumByte] = block.Checksum(fresh);
    return WriteWords(memory, change.before, words, link) && WriteWhole(memory, block, fresh, link) &&
           Store(memory, whole, link) && WriteWords(memory, change.after, words, link);
  };
  const bool hasOtherSteps = memory.store || !change.before.empty() || !change.after.empty();
  whole.examine = [&](const Words& old, const Words& now) {
    Words sure = written.acknowledged;  // what the control unit holds that was written to
    sure.insert(old.begin(), old.end());
    whole.isDone = !hasOtherSteps && !written.acknowledged.empty() && now == sure && BytesOf(block, now) == fresh;
    return Examine(block, fresh, old, now, written, hasOtherSteps);
  };
  return ChangeMemory(window, memory, whole);
}
