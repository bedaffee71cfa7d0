#pragma once

#include <QString>
#include <optional>

#include "apps/framework/memory/memory_change.h"
#include "libs/ecu_link/status_records.h"

// Written by the link library while it is connected.
extern LevellingStatus levellingStatus;
extern const LevellingStatus UnknownLevelling;

QString SerialNumberText();
QString CountsText(std::optional<int> counts);  // "N/A" for none
QString HeightText();                           // as the sensor tells it now

// The calls below are for the background, and are left out while the link is down.
namespace ECU_KIV {

Word ReadWord(int address);    // one try
void WakeMemory(int address);  // the answer to a first read isn't trusted: this one is dropped
Word ReadWordRetried(int address);

struct Levels {
  std::optional<int> normal, high, low;  // counts
};
Levels ReadLevels();
bool ReadLiftAxleFitted();

// A movement, a routine or a write. The control unit forgets its session in a short power cut, which nothing tells, so
// what it refuses is sent once more in a new one.
Answer InSession(const std::function<int()>& call);

enum class Routine { CalibratePressure = 3, BeginLevels, StoreNormal, StoreHigh, StoreLow, EndLevels };
Answer StartRoutine(Routine routine);
void EndCalibration();  // it may have ended by itself, so only the verdict counts
bool ReadCalibrationSucceeded();

}  // namespace ECU_KIV

// The diagnostic session with its key, without which the control unit takes no write. For use within an operation.
class LevellingSession {
 public:
  void Forget() { *this = {}; }
  Answer Open();  // to the key
  void End();     // only one that was opened: to another control unit its bytes may mean "store this level"

  EcuMemory Memory();

 private:
  bool isOpen_ = false;
  Answer access_ = Answer::None;
};
