#pragma once

#include <QObject>
#include <QString>
#include <QStringList>
#include <functional>
#include <mutex>
#include <thread>
#include <vector>

#include "libs/rp1210/frames.h"

// Records about five minutes of the bus and writes them to a file that is named afterwards. What it has to tell, it
// tells on the thread that made it.
class BusLogger : public QObject {
 public:
  explicit BusLogger(std::function<void()> complete) : complete_(std::move(complete)) {}
  ~BusLogger() override;  // finishes the files that have a name

  void Start();                        // records from the next message on, unless a recording waits for its name
  void Take(const J1939Frame& frame);  // a message came
  void Idle();                         // none came: on a quiet bus the clock ends the recording

  // Ends the recording and writes it, together with what an earlier file failed to take. Without a name it is dropped.
  void Write(const QString& file);

 private:
  enum State { Off, Armed, Recording, Recorded };
  using Messages = std::vector<J1939Frame>;

  void End();
  void WriteFile(const QString& file, Messages messages);
  void ShowFailures();

  const std::function<void()> complete_;
  std::mutex mutex_;  // for what follows
  State state_ = Off;
  uint32_t firstTimeStamp_ = 0;
  int64_t startedAt_ = 0, lastMessageAt_ = 0;
  Messages recorded_, unwritten_;
  QStringList failures_;
  std::thread writer_;  // waits for the one before it
};
