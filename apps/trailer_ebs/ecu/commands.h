#pragma once

#include <QString>
#include <optional>

#include "apps/framework/link/ecu.h"
#include "apps/framework/link/link.h"
#include "apps/trailer_ebs/ecu/routines.h"

class QWidget;

// The requests of the trailer EBS. They run in the background by themselves and may be called on any thread, except for
// those that get a window: they say a failure in the status bar of the main window below it. "Tried" is up to four
// times, and not while the link is lost.
namespace ECU_TrailerNKT {

bool Answers();                             // within 2 s, to whatever was asked: it renews no certain value
bool StartRoutine(const Routine& routine);  // once
bool TryRoutine(const Routine& routine);
std::optional<Bytes> ReadBlock(uint8_t id);      // tried; its identifier stands first
Answer WriteBlock(uint8_t id, View parameters);  // once; without the identifier
bool ClearFaults();                              // tried

// Tried. The address lacks its highest byte. Of more than two bytes the link library keeps the rest for itself.
std::optional<int> ReadWord(int address, uint8_t bytes = 2);

// Session and security access. What is refused may not be needed, so it stops nothing: the answer is the access's.
Answer KwpStartSession();
void KwpStartSession(QWidget* window);

// Told in the window's panel; also in the background. Unless the ECU refuses the reset, it waits until the faults have
// been read again, 15 s at most, and opens the session again.
void ResetAndWait(QWidget* window);
void AwaitFaults(int64_t longest);  // until they have been asked for anew

void StopBroadcast(QWidget* window);
void ResumeBroadcast(QWidget* window);  // after a stop that the ECU may have taken; a reset ends that
void StartBroadcast(QWidget* window);   // whoever has stopped it

// Stops, for Commands::PostOwed. True when the ECU has taken them, or no brake pressure is left.
bool ReleaseWheels(const LinkWatch& sinceBraked);
bool SwitchStopLightsOff();

bool SwitchStopLights(bool on);   // once; true when the ECU is there afterwards
bool SwitchWarningLamp(bool on);  // once; true also when it tells that the lamp is so already

std::optional<int> ReadHeight();         // of the sensor c-d, in counts
bool CalibrateHeightSensor(int sensor);  // 1 is c-d, 2 is e-f

enum class EolBit { Unknown, Passed, NotPassed };
std::optional<EolBit> ReadEolBit();
// Then it clears the faults and resets the ECU, also after a refusal. Whether the bit is set, the ECU tells afterwards;
// false when its checksum surely isn't.
bool WriteEolBit(QWidget* window, bool passed);

}  // namespace ECU_TrailerNKT

// In status panel 1 of the main window below this one, unless that tells of a lost link.
void ShowInPanel(QWidget* window, const QString& text);

// While one lives, the ECU's broadcast is stopped.
class BroadcastPause {
 public:
  explicit BroadcastPause(QWidget* window) : window_(window) { ECU_TrailerNKT::StopBroadcast(window); }
  ~BroadcastPause() { ECU_TrailerNKT::ResumeBroadcast(window_); }
  BroadcastPause(const BroadcastPause&) = delete;
  BroadcastPause& operator=(const BroadcastPause&) = delete;

 private:
  QWidget* const window_;
};
