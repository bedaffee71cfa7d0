#include "apps/bus_suspension/loaded_block.h"

#include <algorithm>

#include "apps/bus_suspension/sova_memory.h"
#include "apps/common/dialogs.h"
#include "apps/common/form.h"

namespace {

constexpr char OtherValues[] =
    "The ECU holds other values than those that were read. The window now shows the new ones.";

void Warn(Form* window, const QString& text) {
  Dialogs::Say(window, text, window->Text("Warning"), MessageKind::Warning);
}

}  // namespace

LoadedBlock::LoadedBlock(Form* window, const MemoryBlock& block, Show show)
    : window_(window), block_(block), show_(std::move(show)) {
  const auto readIfDue = [this] {
    if (window_->isVisible() && MaySend() && WasLostSinceRead()) ReadAgain();
  };
  WatchLink(this, [this, readIfDue] {
    if (MaySend()) AfterBusy(this, readIfDue);
  });
}

void LoadedBlock::Load() {
  Take(ReadSovaBlock(window_, block_));
  if (!loaded_) SayUnreadable();
}

void LoadedBlock::ReadAgain() {
  if (!loaded_) return Load();
  const auto found = ReadSovaBlock(window_, block_);
  if (!found) return SayUnreadable();
  sinceRead_ = {};
  if (IsSame(*found)) return;
  Take(found);
  Warn(window_, window_->Text(OtherValues));
}

bool LoadedBlock::Write(bool (*write)(QWidget*, BlockChange), const std::function<void(Bytes&)>& edit) {
  std::optional<Bytes> other, tried;
  const auto accepts = [&](const Bytes& found) {
    if (!IsSame(found)) other = found;
    return !other;
  };
  const auto editAndKeep = [&](Bytes& bytes) {
    edit(bytes);
    bytes[block_.checksumByte] = block_.Checksum(bytes);
    tried = bytes;
  };
  if (write(window_, {.edit = editAndKeep, .accepts = accepts})) {
    Take(tried);
    return true;
  }
  if (tried) failedWrites_.push_back(*tried);
  if (other) {
    Take(other);
    SayNotWritten();
  }
  return false;
}

// A write that fails may leave each word old or new, and 0 in the first.
bool LoadedBlock::IsSame(const Bytes& found) const {
  for (size_t at = 0; at < found.size(); at += 2) {
    const auto hasWord = [&](const Bytes& known) { return known[at] == found[at] && known[at + 1] == found[at + 1]; };
    const bool wasCleared = at == 0 && !failedWrites_.empty() && hasWord({0, 0});
    if (!hasWord(*loaded_) && !wasCleared && std::ranges::none_of(failedWrites_, hasWord)) return false;
  }
  return true;
}

void LoadedBlock::Take(const std::optional<Bytes>& found) {
  loaded_ = found;
  failedWrites_.clear();
  sinceRead_ = {};
  show_(found);
}

void LoadedBlock::SayNotWritten() const {
  Warn(window_, window_->Text(OtherValues) + '\n' + window_->Text("Nothing has been written."));
}

void LoadedBlock::SayUnreadable() const {
  Dialogs::Say(window_, window_->Text(Unreadable.text), window_->Text(Unreadable.title), MessageKind::Error);
}
