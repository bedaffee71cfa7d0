#pragma once

#include <map>
#include <mutex>
#include <span>

#include "simulator/adapter_client.h"

// The adapter with its vehicles, shared by all clients of this process. It has no thread: what the control units send
// by the clock appears when a client reads.
class Simulator {
 public:
  static Simulator& Get();

  int16_t Connect(int16_t device, const QString& protocol);
  int16_t Disconnect(int16_t client);
  int16_t Read(int16_t client, std::span<uint8_t> buffer, bool block);
  int16_t Send(int16_t client, View message);
  int16_t Command(int16_t command, int16_t client, View data);
  int16_t HardwareStatus(int16_t client, std::span<uint8_t> status);
  QString Steer(const QString& command);

 private:
  Simulator();
  AdapterClient* Find(int16_t client);
  void CatchUp();
  void RunTimers(int64_t now);
  void Spread(const Ecu& sender, const BusFrame& frame);
  bool IsHeard(const Ecu& ecu) const;
  void ReadSteeringFile();
  QString Run(const QStringList& words);
  QString PutFrame(const QStringList& words);
  void Restore();

  std::recursive_mutex mutex_;
  std::map<int16_t, AdapterClient> clients_;
  std::vector<std::unique_ptr<Ecu>> ecus_;
  int64_t now_;
  int16_t connectFails_ = 0, readFails_ = 0, sendFails_ = 0;
  const QString steeringFile_;
  QByteArray steered_;  // what was done of the steering file
  std::pair<qint64, qint64> steeringStamp_;
};
