#pragma once

#include "apps/framework/memory/memory_change.h"

// While one lives the KWP ECU speaks KWP, and no value is polled. It is a step of an operation, on the windows' thread.
// A loss of the link ends it.
class KwpSession {
 public:
  // An ECU that stays in KWP mode has the link of the window's program restarted. The session of a restart names no
  // window, or it would loop.
  explicit KwpSession(QWidget* window);
  ~KwpSession();
  KwpSession(const KwpSession&) = delete;
  KwpSession& operator=(const KwpSession&) = delete;

  static bool Any();
  bool CanRead() const { return isSwitched_ && !link_.WasLost(); }
  // An ECU may do without session and key, and refuse them. It then decides at the write itself.
  Answer Access() const { return CanRead() ? access_ : Answer::None; }
  bool CanWrite() const { return Access() != Answer::None; }

 private:
  QWidget* window_;
  LinkWatch link_;
  bool isSwitched_ = false;
  Answer access_ = Answer::None;
};

// For the background, within a session. Reads are Retried; writes go out once.
namespace Kwp {
Word ReadValue(int id);  // of one byte
bool WriteValue(int id, int value);
Word ReadWord(int address);  // from 0x200000 on
bool WriteWord(int address, int value);
bool UpdateChecksums();
bool ReadServiceKm();  // into the status record

// The ECU may miss the first of two writes, or refuse the second, which changes nothing.
bool Twice(const std::function<bool()>& write);

// For UpdateEeprom, which still needs to be told how to read and write.
EcuMemory Memory(QWidget* window);
}  // namespace Kwp
