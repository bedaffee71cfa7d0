#pragma once

#include <QtEndian>
#include <condition_variable>
#include <deque>
#include <mutex>

#include "com/rp1210_adapter/irp1210.h"
#include "libs/rp1210/frames.h"

// An adapter object that gives what a test puts on the bus. Reading waits for it until the bus is opened to idle.
class FakeBus : public QObject, public IRP1210 {
  Q_OBJECT
  Q_INTERFACES(IRP1210)

 public:
  void Send(const J1939Frame& frame) {
    Bytes message = {0,
                     0,
                     0,
                     0,
                     0,
                     uint8_t(frame.pgn),
                     uint8_t(frame.pgn >> 8),
                     uint8_t(frame.pgn >> 16),
                     frame.priority,
                     frame.source,
                     frame.destination};
    qToBigEndian(frame.timeStamp, message.data());
    if (echoResult != 0) message.erase(message.begin() + 4);
    message.insert(message.end(), frame.data.begin(), frame.data.end());
    Put({int(message.size()), QByteArray(reinterpret_cast<const char*>(message.data()), message.size())});
  }
  void Fail(int result) { Put({result, {}}); }

  // Returns when the reader has worked up all of it.
  void Finish() {
    std::unique_lock lock(mutex_);
    changed_.wait(lock, [this] { return waiting_ && answers_.empty(); });
  }
  void Idle() {
    const std::lock_guard lock(mutex_);
    idle_ = true;
    changed_.notify_all();
  }

  int Connect(int device, const QString& protocol, const QString& vendor, int, int, int) override {
    connected = QString("%1 %2 %3").arg(device).arg(protocol, vendor);
    return connectResult;
  }
  int Disconnect() override {
    connected.clear();
    return 0;
  }
  int SetAllFilterStatesToPass() override { return 0; }
  int TurnEchoOn() override { return echoResult; }
  int ProtectJ1939Address(const QByteArray& addressAndName, int length) override {
    const std::lock_guard lock(mutex_);
    claimed = addressAndName.left(length);
    return 0;
  }
  int ReadMessage(QByteArray& message, int bufferSize, int) override {
    std::unique_lock lock(mutex_);
    waiting_ = true;
    changed_.notify_all();
    changed_.wait(lock, [this] { return idle_ || !answers_.empty(); });
    waiting_ = false;
    if (answers_.empty()) return 0;
    const auto [result, text] = answers_.front();
    answers_.pop_front();
    if (result > bufferSize) return -141;
    if (result > 0) message = text;
    return result;
  }
  int SendMessage(const QByteArray&, int, int, int) override { return 0; }
  int GetErrorMsg(int code, QString& description) override {
    description = QString("Error %1").arg(code);
    return 0;
  }
  int GetLastErrorCode() override { return 0; }
  int EchoOn() const override { return 1; }

  int connectResult = 0;
  int echoResult = 0;  // with another one messages have no echo byte
  QString connected;
  QByteArray claimed;

 private:
  struct Answer {
    int result;
    QByteArray message;
  };
  void Put(Answer answer) {
    const std::lock_guard lock(mutex_);
    answers_.push_back(std::move(answer));
    changed_.notify_all();
  }

  std::mutex mutex_;
  std::condition_variable changed_;
  std::deque<Answer> answers_;
  bool waiting_ = false, idle_ = false;
};
