#include "apps/framework/link/link.h"

#include <atomic>

#include "apps/common/background.h"
#include "apps/common/watchers.h"

namespace {

std::atomic<bool> isOpen = true, isUp = true, isRecognised = true;
std::atomic<int> losses = 0, cycles = 0;
SerialNumberReader readSerialNumber;
Watchers watchers;

}  // namespace

bool LinkIsUp() { return isUp; }
bool MaySend() { return isUp && isRecognised; }
void WatchLink(QObject* context, std::function<void()> changed) { watchers.Add(context, std::move(changed)); }
int PollCycles() { return cycles; }

bool ConnectionIsOpen() { return isOpen; }
void SetConnectionOpen(bool open) { isOpen = open; }

void SetLinkUp(bool up) {
  if (isUp == up) return;
  if (!up) ++losses;
  isRecognised = false;
  isUp = up;
  watchers.Tell();
}

void SetEcuRecognised(bool recognised) {
  if (isRecognised.exchange(recognised) != recognised) watchers.Tell();
}

void CountPollCycle() { ++cycles; }

void SetSerialNumberReader(SerialNumberReader reader) { readSerialNumber = std::move(reader); }

LinkWatch::LinkWatch() : losses_(losses), wasUp_(isUp) {}

bool LinkWatch::WasLost() const { return !wasUp_ || losses != losses_; }

bool LinkWatch::RememberEcu() {
  if (!readSerialNumber) return true;
  serialNumber_ = InBackground(readSerialNumber);
  if (WasLost()) serialNumber_.reset();
  return KnowsEcu();
}

LinkWatch::Ecu LinkWatch::WhoAnswers() const {
  if (!KnowsEcu()) return Ecu::Unknown;
  LinkWatch now;
  if (!now.RememberEcu() || !now.KnowsEcu()) return Ecu::Unknown;
  return now.serialNumber_ == serialNumber_ ? Ecu::Same : Ecu::Other;
}
