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
  // A whole list is the present: an active fault that it names no more is a stored one until a clear, and one that it
  // names as both is active. With storedApart it is the list of the active ones: what it names no more goes, and the
  // stored one of the same code is another entry.
  void TakeList(const std::vector<FaultRecord>& list, bool storedApart = false);
  void AddStored(const FaultRecord& fault);  // or change its entry

  // The list is whole when each of its parts has been told since the connect or the last Clear. It has one part, unless
  // the family sets another number before it starts: none where the control unit isn't asked.
  void SetParts(size_t count);
  void SetTold(bool isTold, size_t part = 0);
  bool IsWhole() const;

  void Clear();
  int Count(bool inactive) const;
  std::vector<FaultRecord> All() const;

  // As the exports tell it: the count is 1 while the calling thread hasn't locked; copying unlocks, and answers 1
  // for a list that isn't whole, though it gives what there is.
  void Lock();
  void Unlock();
  int LockedCount() const;
  int CopyAll(FaultRecord* records);

 private:
  struct Snapshot {
    std::vector<FaultRecord> faults;
    bool isWhole;
  };
  Snapshot Now() const;
  void Put(const FaultRecord& fault, bool storedApart);

  mutable std::mutex mutex_;
  std::vector<FaultRecord> faults_;
  std::vector<bool> toldParts_ = {false};
  std::map<std::thread::id, Snapshot> locked_;
};

// The diagnostic codes of a PID 194 message, whose data begins with its count.
std::vector<FaultRecord> ParseFaultList(uint8_t mid, View data);

// The answer to the KWP service 18, from its count on: three bytes for each fault.
std::vector<FaultRecord> ParseKwpFaultList(uint8_t mid, View data);
