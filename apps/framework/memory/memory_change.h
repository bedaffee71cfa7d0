#pragma once

#include <QString>
#include <functional>
#include <map>

#include "apps/framework/link/ecu.h"
#include "apps/framework/memory/memory.h"

class QWidget;

using Words = std::map<int, int>;  // by address

// How a kind of control unit lets its memory be changed. `access` and `leave` run on the windows' thread, the others in
// the background.
struct EcuMemory {
  // Before the first read, and before old words are written again: a control unit forgets it when it was without power.
  enum class Access { First, Again };
  std::function<Answer(Access)> access = [](Access) { return RequestAccessInBackground(); };
  std::function<Word(int address)> read = ReadEeprom;
  std::function<bool(int address, int value)> write = WriteEeprom;  // true when it is acknowledged
  std::function<bool(const Words&)> writeTogether = {};             // in its place, where one request takes them all
  std::function<bool()> store = {};  // when the words stand there: it takes them over, or makes its checksums
  std::function<void()> leave = {};  // after each access, granted or not

  struct Complaint {
    const char *text, *title;
  };
  struct Texts {
    Complaint refused = {"The ECU password failed.", "Error Updating Parameters"};
    Complaint unreadable = {"Unable to read the ECU parameters.", "Read Error"};
    Complaint notTaken = {"Unable to validate the ECU parameters.  Please try again.", "Validation Error"};
    bool translated = false;
  } texts = {};

  static Answer RequestAccessInBackground();
};

// The frame of every change of a control unit's memory; eeprom_update.h has the kinds that programs use.
struct MemoryChange {
  std::vector<int> reads;    // all read before the first write
  std::vector<int> changes;  // those of them that may be written, in the order in which they get their old values back
  std::vector<int> unverified =
      {};  // of those: the control unit does with them what it likes, so they aren't read back
  // In the background, before `write`. False ends the change, and the caller tells why.
  std::function<bool(const Words& old)> accepts = {};
  // In the background; false at the first step that fails. It asks `link` before each write.
  std::function<bool(const Words& old, const LinkWatch& link)> write;
  bool isStored = false;  // set by `write`: the control unit has taken the new words over

  // After a loss of the link, for a control unit without serial number: what its words say about it.
  enum class Finding {
    Whole,         // nothing is half written: it stays as it is
    HalfWritten,   // by this change, so it is the same control unit
    Unrestorable,  // it may be the same one, but that isn't certain enough to write to it
    Foreign,
  };
  std::function<Finding(const Words& old, const Words& now)> examine = {};
  bool isDone = false;  // set by `examine`: Whole, and all new words stand there
};

// An operation. What the control unit doesn't take whole it gets back as it was. After a loss of the link that waits,
// and says so, until the same control unit is connected again or the technician gives up. Tells the technician what
// failed; true when all is changed.
bool ChangeMemory(QWidget* window, const EcuMemory& memory, const MemoryChange& change);
