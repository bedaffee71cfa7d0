#pragma once

#include <deque>
#include <fstream>
#include <mutex>
#include <optional>
#include <string>

#include "libs/rp1210/bytes.h"

// What travels on the J1708 link, the tool's own requests included: the last frames for a program to show, and a log
// file. There is one in the process; it outlives connections. Frames are messages of the adapter with their echo byte.
class BusMonitor {
 public:
  static BusMonitor& Instance();

  void Capture(View message);

  // The frames to show. The operations answer 0, or 1 when there was nothing to do.
  int Open();
  int Close();
  int GetData(char* frameText, char* idleText, bool omitTime, bool omitIdle);  // writes no terminators

  int StartRecord(const std::string& file, const std::string& comment);
  int StopRecord();  // also 1 when the file couldn't be written

 private:
  struct Entry {
    uint32_t timeStamp;
    std::optional<int32_t> idle;  // since the frame before it
    Bytes data;
  };
  void Record(View message, uint32_t timeStamp);

  std::mutex mutex_;
  bool isOpen_ = false;
  std::deque<Entry> frames_;
  uint32_t previousTime_ = 0, previousLength_ = 0;

  std::ofstream log_;
  uint32_t loggedTime_ = 0, loggedLength_ = 0;
};
