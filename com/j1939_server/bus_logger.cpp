#include "com/j1939_server/bus_logger.h"

#include <QDateTime>
#include <QFile>
#include <QLocale>
#include <QSaveFile>
#include <iterator>

#include "libs/rp1210/bus_log_line.h"
#include "platform/clock.h"
#include "platform/message_box.h"

namespace {

constexpr int64_t Span = 300068, QuietTime = 1000;  // milliseconds

QByteArray Title() {
  return "Halvane DURNO Tesmark Diagnostics J1939 LogFile:  " +
         QLocale::c().toString(QDateTime::currentDateTime(), "ddd MMM dd hh:mm:ss yyyy").toLatin1();
}

bool WriteLine(QSaveFile& file, std::string_view line) {
  return file.write("\r\n", 2) == 2 && file.write(line.data(), line.size()) == qint64(line.size());
}

bool WriteLog(QSaveFile& file, const std::vector<J1939Frame>& messages) {
  file.write(Title());
  if (!WriteLine(file, BusLogColumns)) return false;
  for (const J1939Frame& message : messages)
    if (!WriteLine(file, FormatBusLogLine(message))) return false;
  return file.flush() && file.commit();  // commit() alone overlooks a full disk
}

}  // namespace

BusLogger::~BusLogger() {
  if (writer_.joinable()) writer_.join();
  ShowFailures();
}

void BusLogger::Start() {
  const std::lock_guard lock(mutex_);
  if (state_ == Off) state_ = Armed;
}

void BusLogger::Take(const J1939Frame& frame) {
  const std::lock_guard lock(mutex_);
  if (state_ != Armed && state_ != Recording) return;
  recorded_.push_back(frame);
  lastMessageAt_ = Clock::Now();
  if (state_ == Armed) {
    state_ = Recording;
    firstTimeStamp_ = frame.timeStamp;
    startedAt_ = lastMessageAt_;
  } else if (frame.timeStamp - firstTimeStamp_ > Span) {
    End();
  }
}

void BusLogger::Idle() {
  const std::lock_guard lock(mutex_);
  if (state_ != Recording) return;
  const int64_t now = Clock::Now();
  if (now - startedAt_ > Span && now - lastMessageAt_ > QuietTime) End();
}

void BusLogger::End() {
  state_ = Recorded;
  QMetaObject::invokeMethod(this, complete_, Qt::QueuedConnection);
}

void BusLogger::Write(const QString& file) {
  const std::lock_guard lock(mutex_);
  state_ = Off;
  Messages messages = std::exchange(recorded_, {});
  if (file.isEmpty()) {
    unwritten_.clear();
    return;
  }
  // Who waits for the new file must not find the old one.
  QFile::remove(file);
  writer_ = std::thread([this, file, messages = std::move(messages), previous = std::move(writer_)]() mutable {
    if (previous.joinable()) previous.join();
    WriteFile(file, std::move(messages));
  });
}

void BusLogger::WriteFile(const QString& name, Messages messages) {
  {
    const std::lock_guard lock(mutex_);
    messages.insert(messages.begin(), std::make_move_iterator(unwritten_.begin()),
                    std::make_move_iterator(unwritten_.end()));
    unwritten_.clear();
  }
  QSaveFile file(name);
  const bool isOpen = file.open(QIODevice::WriteOnly);
  if (isOpen && WriteLog(file, messages)) return;
  const std::lock_guard lock(mutex_);
  unwritten_ = std::move(messages);
  failures_ += isOpen ? "Error writing to J1939 log file !" : "Error creating J1939 log file";
  QMetaObject::invokeMethod(
      this, [this] { ShowFailures(); }, Qt::QueuedConnection);
}

void BusLogger::ShowFailures() {
  QStringList failures;
  {
    const std::lock_guard lock(mutex_);
    failures.swap(failures_);
  }
  for (const QString& text : failures) ShowLibraryMessage("Quorvant", text);
}
