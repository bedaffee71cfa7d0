#include "libs/ecu_link/bus_monitor.h"

#include <QDateTime>
#include <algorithm>

#include "libs/rp1210/bus_log_line.h"
#include "platform/root.h"

namespace {

constexpr size_t MostFrames = 999, MostBytes = 24;
constexpr size_t FrameStart = 5;  // behind time stamp and echo byte

// Time stamps count about as fast as bytes travel. What is left behind the previous frame was idle; a frame that
// follows at once can come out at -1.
int32_t IdleTime(uint32_t timeStamp, uint32_t previousTime, uint32_t previousLength) {
  const int32_t idle = int32_t(timeStamp - previousTime - previousLength - 1);
  return idle == -1 ? 0 : idle;
}

}  // namespace

BusMonitor& BusMonitor::Instance() {
  static BusMonitor& monitor = *new BusMonitor;  // a connection may still live when the program ends
  return monitor;
}

void BusMonitor::Capture(View message) {
  if (message.size() < FrameStart) return;
  const uint32_t timeStamp = uint32_t(message[0]) << 24 | message[1] << 16 | message[2] << 8 | message[3];
  const std::lock_guard lock(mutex_);
  if (isOpen_) {
    const View frame = message.subspan(FrameStart, std::min(message.size() - FrameStart, MostBytes));
    Entry entry{timeStamp, std::nullopt, Bytes(frame.begin(), frame.end())};
    if (previousTime_ != 0) entry.idle = IdleTime(timeStamp, previousTime_, previousLength_);
    previousTime_ = timeStamp;
    previousLength_ = frame.size();
    if (frames_.size() == MostFrames) frames_.pop_front();
    frames_.push_back(std::move(entry));
  }
  if (log_.is_open()) Record(message, timeStamp);
}

int BusMonitor::Open() {
  const std::lock_guard lock(mutex_);
  if (isOpen_) return 1;
  isOpen_ = true;
  frames_.clear();
  previousTime_ = previousLength_ = 0;
  return 0;
}

int BusMonitor::Close() {
  const std::lock_guard lock(mutex_);
  if (!isOpen_) return 1;
  isOpen_ = false;
  frames_.clear();
  return 0;
}

int BusMonitor::GetData(char* frameText, char* idleText, bool omitTime, bool omitIdle) {
  const std::lock_guard lock(mutex_);
  if (frames_.empty()) return 1;
  const Entry& entry = frames_.front();
  if (entry.idle && !omitIdle && idleText) {
    const std::string text = "  <-   " + std::to_string(*entry.idle) + " ->";
    std::ranges::copy(text, idleText);
  }
  if (frameText) {
    std::string text = omitTime ? "" : " " + std::to_string(entry.timeStamp) + ": ";
    AppendHexBytes(text, entry.data);
    std::ranges::copy(text + " ", frameText);
  }
  frames_.pop_front();
  return 0;
}

// The file has CR LF line ends. A frame's line ends with the idle time behind it, so the next frame brings it.
int BusMonitor::StartRecord(const std::string& file, const std::string& comment) {
  const std::lock_guard lock(mutex_);
  if (log_.is_open()) return 1;
  log_.clear();
  log_.open(SuiteRoot::FindFile(QString::fromStdString(file)).toStdString(), std::ios::binary | std::ios::trunc);
  if (!log_) return 1;
  loggedTime_ = loggedLength_ = 0;
  log_ << "File = " << file << "\r\n\r\n";
  log_ << "Date = " << QDateTime::currentDateTime().toString("MM/dd/yyyy   HH:mm").toStdString() << "\r\n\r\n";
  if (!comment.empty()) log_ << '"' << comment << "\"\r\n\r\n";
  log_ << "Time ------ Message ------------------------------------------- Bus Idle Time\r\n" << std::flush;
  return 0;
}

void BusMonitor::Record(View message, uint32_t timeStamp) {
  std::string line;
  if (loggedTime_ != 0) line = "   <-- " + std::to_string(IdleTime(timeStamp, loggedTime_, loggedLength_)) + " -->\r\n";
  log_ << line << FormatLogLine(message) << std::flush;
  loggedTime_ = timeStamp;
  loggedLength_ = message.size() - FrameStart;
}

int BusMonitor::StopRecord() {
  const std::lock_guard lock(mutex_);
  if (!log_.is_open()) return 1;
  const bool written = log_.good();
  log_.close();
  return written && log_ ? 0 : 1;
}
