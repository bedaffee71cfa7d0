#pragma once

#include <QPointer>
#include <QWidget>
#include <atomic>
#include <deque>
#include <functional>
#include <memory>
#include <optional>
#include <vector>

#include "apps/common/form.h"
#include "apps/radar/identification.h"
#include "platform/clock.h"
#include "platform/worker.h"

// The diagnostic session with the radar sensor. Windows call the sensor through Run(); between the calls the session
// is kept open.
class RadarSession : public QObject {
 public:
  RadarSession();
  ~RadarSession() override;

  // Runs a call to the sensor on a thread of its own, then `done` with its result. The window takes no input until
  // that has ended.
  template <class Call, class Done>
  void Run(QWidget* window, Call call, Done done) {
    const auto result = std::make_shared<std::optional<decltype(call())>>();
    Start(
        window, [=] { result->emplace(call()); },
        [=] {
          if (*result) done(**result);
        });
  }

  // Until the sensor doesn't answer any more, or doesn't come back from a change; then `lost` is called.
  void KeepOpen();
  void Release();
  bool IsOpen() const { return state_ == State::Open; }
  std::function<void()> lost;

  // All that follows waits for the sensor and belongs into a call.

  struct Identified {
    std::optional<Identification> sensor;
    QString failure, caption;
  };
  Identified Identify();  // connects to the chosen adapter first
  void Disconnect();

  std::optional<Bytes> Read(uint8_t item) const;

  struct Fault {
    QString key;
    uint8_t status;
  };
  std::optional<std::vector<Fault>> ReadFaults() const;
  struct FaultStatus {
    std::optional<Bytes> record;
    bool wentUnanswered = false;  // else a missing record was refused, or can't be asked for
    bool isSensorLost = false;
  };
  FaultStatus ReadFaultStatus(const QString& key) const;
  // Asks twice: a sensor that answers other requests, but never this one, refuses it.
  FaultStatus ReadFaultStatusForSure(const QString& key);
  bool ClearFaults() const;  // whether it was accepted; the list tells whether it was done

  // Reads its software and production data anew. Unless they are those of the identification, the session is lost.
  bool IsTheIdentifiedSensor();
  // What `read` returns; nothing when any of it may be another sensor's.
  template <class Reading>
  auto FromTheSameSensor(Reading read) -> std::optional<decltype(read())> {
    if (!IsStillTheSensor()) return std::nullopt;
    auto result = read();
    if (!IsStillTheSensor()) return std::nullopt;
    return result;
  }

  // How far a change of the application parameter block 1 came. Afterwards the sensor is in its default session again,
  // or the session is lost: then it leaves the other one by itself, because nothing keeps it open.
  struct Change {
    enum Step { Read, OpenSession, GetAccess, Write, None } failed = None;
    int code = 0;  // why the session couldn't be opened
    bool returned = true;

    bool IsDone() const { return failed == None && returned; }
  };
  Change ChangeBlock1(const std::function<void(Bytes& block)>& change);
  bool ReturnToDefaultSession(bool fromAnother = false);  // else the session is lost

 private:
  enum class State {
    Disconnected,
    Connected,  // to the adapter
    Open,       // the sensor is identified, and is sent signs of life
    Lost,       // told to the windows when the running call has ended
  };
  struct Waiting {
    QPointer<QWidget> window;
    std::unique_ptr<Busy> busy;
    std::function<void()> call, done;
  };

  void Start(QWidget* window, std::function<void()> call, std::function<void()> done);
  void StartNext();
  void Finish();
  void SendKeepAlive();
  bool SendBlock1(const Bytes& block, Change& change);
  int32_t SendOnceHeard(const std::function<int32_t()>& request);
  int32_t Noted(int32_t result) const;
  // Asks only when a request has gone unanswered since the identification: the cable may have moved meanwhile.
  bool IsStillTheSensor() { return !missedAnswer_ || IsTheIdentifiedSensor(); }

  std::deque<Waiting> calls_;  // the first one runs
  std::atomic<State> state_ = State::Disconnected;
  std::optional<Bytes> appSoftware_, production_;  // as read at the identification
  mutable bool missedAnswer_ = false;              // since then; only calls use it
  UnitGeneration generation_ = UnitGeneration::New;
  Timer keepOpen_;
  Worker worker_;
};
