#pragma once

#include <map>
#include <mutex>
#include <thread>
#include <vector>

#include "libs/ecu_link/status_records.h"
#include "libs/rp1210/bytes.h"

// The diagnostic codes of one control unit, at most 256. The link fills it from its own thread. A calling thread that
// locks it sees it as it stood at that moment until it unlocks it, so neither ever waits for the other.
class FaultCollection {
 public:
  // A fault that is reported again changes its entry. With activeApart, an active fault and the stored one of the same
  // code are two entries.
  void Merge(const FaultRecord& fault, bool activeApart = false);

  // For lists that name all active faults: those that aren't in it any more go.
  void MergeAllActive(const std::vector<FaultRecord>& list);

  void Clear();
  // While the control unit owes its list, an empty one says nothing, and copying it fails.
  void SetTold(bool isTold);
  int Count(bool inactive) const;
  std::vector<FaultRecord> All() const;

  // As the exports tell it: the count is 1 while the calling thread hasn't locked; copying unlocks.
  void Lock();
  void Unlock();
  int LockedCount() const;
  int CopyAll(FaultRecord* records);

 private:
  mutable std::mutex mutex_;
  std::vector<FaultRecord> faults_;
  bool isTold_ = true;
  std::map<std::thread::id, std::vector<FaultRecord>> locked_;
};

// The diagnostic codes of a PID 194 message, whose data begins with its count.
std::vector<FaultRecord> ParseFaultList(uint8_t mid, View data);

// The answer to the KWP service 18, from its count on: three bytes for each fault.
std::vector<FaultRecord> ParseKwpFaultList(uint8_t mid, View data);
