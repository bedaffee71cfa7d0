#pragma once

#include <QObject>

#include "apps/framework/link/link.h"
#include "apps/framework/memory/eeprom_update.h"

class Form;

// The block of the control unit that a window shows. A bus has no serial number, so only the block itself tells whether
// the window's entries belong to the one that is connected: it is read again after each reconnect and before each
// write. Another one takes the place of the entries, and the technician is told.
class LoadedBlock : public QObject {
 public:
  using Show = std::function<void(const std::optional<Bytes>&)>;  // nothing: it couldn't be read
  LoadedBlock(Form* window, const MemoryBlock& block, Show show);

  void Load();       // in the place of whatever the window shows
  void ReadAgain();  // the entries stay when it is the same, or can't be read
  bool WasLostSinceRead() const { return sinceRead_.WasLost(); }

  // `write` is one of sova_memory.h. True when the block is written, and shown.
  bool Write(bool (*write)(QWidget*, BlockChange), const std::function<void(Bytes&)>& edit);
  void SayNotWritten() const;  // because the block is another one

 private:
  bool IsSame(const Bytes& found) const;
  void Take(const std::optional<Bytes>& found);
  void SayUnreadable() const;

  Form* const window_;
  const MemoryBlock block_;
  const Show show_;
  std::optional<Bytes> loaded_;
  std::vector<Bytes> failedWrites_;  // since it was loaded
  LinkWatch sinceRead_;
};
