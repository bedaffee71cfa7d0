#pragma once

#include <atomic>
#include <memory>
#include <mutex>
#include <vector>

#include "com/j1939_server/bus_logger.h"
#include "com/j1939_server/parameter_groups.h"
#include "com/rp1210_adapter/irp1210.h"
#include "platform/component.h"
#include "platform/worker.h"

// "Quorvant.HvlSrv": the J1939 bus as one object. It needs its client's event loop, and goes on the thread that made
// it. A client does:
//
//   server = CreateComponent("Quorvant.HvlSrv");            throws ComponentError without an adapter server
//   connect(server.get(), SIGNAL(DataLinkError(int)), …);   DataLoggingComplete(int)
//   Call(*server, "Connect", device, vendor).toInt();       0 to 127: connected; else "GetRP1210Error" tells why
//   Call(*server, "GetJ1939Message").toString();            the latest message; a changed text is a new one
//   Call(*server, "LatchProperties");                       brings up to date what follows
//   server->property("VehicleSpeed").toInt();               -1 while the bus doesn't tell it; see WatchedGroups()
//   server->property("EngineEEC2Message").toString();       "FF FF FF FF FF FF FF FF" while it doesn't
//   server->property("NumberActiveFaults").toInt();         then "GetFaultInfo" gives their rows
//   Call(*server, "StartDataLogger");  …  Call(*server, "SetLoggerName", file);   the file is there once it is whole
class J1939Server : public QObject {
  Q_OBJECT
  Q_PROPERTY(int NumberActiveFaults READ NumberActiveFaults)
  Q_PROPERTY(int NumberInactiveFaults READ NumberInactiveFaults)
  Q_PROPERTY(int RP1210ErrorNumber READ RP1210ErrorNumber)

 public:
  explicit J1939Server(std::shared_ptr<QObject> adapter = CreateComponent("Pontrel.RP1210"));
  // A message about a log that can't be written lets events pass: none may reach the client any more.
  ~J1939Server() override { blockSignals(true); }

  // Each connection that is made wants its Disconnect.
  Q_INVOKABLE int Connect(int device, const QString& vendor);
  Q_INVOKABLE int Disconnect();

  Q_INVOKABLE QString GetJ1939Message();
  Q_INVOKABLE void LatchProperties();
  // Shows a group's data as the property PGNToMonitor1, 2 or 3 while it comes at least every rate * 5 milliseconds.
  Q_INVOKABLE void MonitorPGN(int which, int pgn, int source, int rate);

  Q_INVOKABLE void StartDataLogger() { logger_.Start(); }
  Q_INVOKABLE void SetLoggerName(const QString& file) { logger_.Write(file); }

  // A row for each active fault: milliseconds of the clock, SPN, 1, FMI, count. SPN 0 with FMI 0 says "no fault".
  Q_INVOKABLE void GetFaultInfo(QVariantList& faults);
  Q_INVOKABLE void ClearFaults();  // only here; nothing is sent
  int NumberActiveFaults() const { return int(activeFaults_.size()); }
  int NumberInactiveFaults() const { return int(inactiveFaults_.size()); }

  // The last failure to connect or to read.
  Q_INVOKABLE QString GetRP1210Error() { return GetRP1210ErrorByNumber(std::abs(error_)); }
  Q_INVOKABLE QString GetRP1210ErrorByNumber(int number);
  int RP1210ErrorNumber();

 signals:
  void DataLinkError(int error);
  void DataLoggingComplete(int);
  void DataLoggingStarted();       // nothing raises it
  void DataMessageRxed(QString&);  // nothing raises it

 private:
  int64_t Read();
  void Take(View message);
  void Show(const ParameterGroup& group, const std::vector<Bytes>& messages);

  const std::shared_ptr<QObject> adapterObject_;
  IRP1210* const adapter_;
  int connections_ = 0;
  bool hasEchoBytes_ = false;
  std::atomic<int> error_ = 0;
  std::vector<J1939Fault> activeFaults_, inactiveFaults_;

  std::mutex mutex_;  // for the latest messages
  J1939Frame latest_;
  std::vector<GroupDecoder> groups_;  // the last three are those that the client chose

  BusLogger logger_{[this] { emit DataLoggingComplete(0); }};
  int64_t claimAt_ = 0;
  Worker reader_;
};
