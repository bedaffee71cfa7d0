#include "com/ecu_listing/message_log.h"

#include <algorithm>
#include <cstring>

#include "platform/root.h"

static_assert(sizeof(SharedMessageRing) == 2050008);

void SharedMessageRing::Add(const std::string& line) {
  newest = (newest + 1) % Lines;
  if (newest == oldest) oldest = (oldest + 1) % Lines;
  const size_t length = std::min<size_t>(line.size(), LineSize - 1);
  std::memcpy(lines[newest], line.data(), length);
  lines[newest][length] = 0;
  lengths[newest] = uint32_t(length);
}

bool MessageLog::Open(const QString& file, const QString& ringName) {
  Close();
  isOpen_ = true;
  hasRingName_ = !ringName.isEmpty();
  memory_.reset();
  if (!file.isEmpty()) file_.open(SuiteRoot::FindFile(file).toStdString(), std::ios::binary | std::ios::app);
  if (hasRingName_) {
    memory_ = std::make_unique<QSharedMemory>(ringName);
    const bool isThere = memory_->create(sizeof(SharedMessageRing)) || memory_->attach();
    if (isThere && memory_->size() >= qsizetype(sizeof(SharedMessageRing)) && memory_->lock()) {
      auto* ring = static_cast<SharedMessageRing*>(memory_->data());
      ring->newest = ring->oldest = 0;
      memory_->unlock();
    } else {
      memory_.reset();
    }
  }
  return file_.is_open() == !file.isEmpty() && (memory_ != nullptr) == hasRingName_;
}

void MessageLog::Close() {
  isOpen_ = false;
  file_.close();
  file_.clear();
}

void MessageLog::Write(const std::string& line) {
  if (file_.is_open()) file_ << line << "\r\n" << std::flush;
  if (!memory_ || !memory_->lock()) return;
  auto* ring = static_cast<SharedMessageRing*>(memory_->data());
  // Other programs write here too.
  ring->newest %= SharedMessageRing::Lines;
  ring->oldest %= SharedMessageRing::Lines;
  ring->Add(line);
  memory_->unlock();
}
