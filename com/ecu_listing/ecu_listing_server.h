#pragma once

#include <QByteArray>
#include <QObject>
#include <QVariant>
#include <atomic>
#include <memory>
#include <mutex>

#include "com/ecu_listing/ecu_identities.h"
#include "com/ecu_listing/listed_ecus.h"
#include "com/ecu_listing/message_filter.h"
#include "com/ecu_listing/message_log.h"
#include "com/rp1210_adapter/irp1210.h"
#include "libs/rp1210/j1708_messages.h"
#include "platform/worker.h"

// "Vandrel.Vandrel": lists the control units on a J1708 link. It reads and sends through its client's connected adapter
// object, which it keeps until it is given another. A client does:
//
//   Call(*listing, "SetProtocol", 0);                0 J1708, 1 J1939
//   Call(*listing, "SetRp1210Comp", adapter);
//   Call(*listing, "StartReading");                  reads each message; the others need it
//   Call(*listing, "StartVandrel");                  asks all control units in turn who they are
//   Call(*listing, "GetECUVandrel").toList();        rows: MID, " ", software, component, number of the row
class EcuListingServer : public QObject {
  Q_OBJECT

 public:
  EcuListingServer() = default;

  Q_INVOKABLE void SetProtocol(int protocol);
  // No adapter, or an object that is none, ends reading and sending. With one, the listing goes by the protocol set by
  // now.
  Q_INVOKABLE void SetRp1210Comp(const std::shared_ptr<QObject>& adapter);

  Q_INVOKABLE void StartReading();
  Q_INVOKABLE void StopReading() { reader_.Stop(); }
  Q_INVOKABLE void PauseReading() { reader_.Pause(); }
  Q_INVOKABLE void ResumeReading() { reader_.Resume(); }

  // Whether messages that pass the filters are told as events.
  Q_INVOKABLE void PauseMessagePost() { isPosting_ = false; }
  Q_INVOKABLE void ResumeMessagePost() { isPosting_ = true; }
  Q_INVOKABLE void SetFilter(int sender, int parameter, int protocol);  // MID and PID, or address and PGN; -1 is any
  Q_INVOKABLE void ClearFilter(int sender, int parameter, int protocol);

  // A text file, and shared memory of that name for other programs. 0, or 1 when one of them can't be written.
  Q_INVOKABLE int StartLogging(const QString& fileName, const QString& memoryName);
  Q_INVOKABLE void StopLogging();
  Q_INVOKABLE void ConvertDecimal(int convert) { isDecimal_ = convert != 0; }

  Q_INVOKABLE void StartVandrel();  // lists who is heard within the next six minutes
  Q_INVOKABLE void StopVandrel();
  Q_INVOKABLE void PauseVandrel() { requester_.Pause(); }  // asks no more, but goes on listening
  Q_INVOKABLE void ResumeVandrel() { requester_.Resume(); }
  Q_INVOKABLE void SetVandrelID(int mid) { mid_ = uint8_t(mid); }
  Q_INVOKABLE void SetVandrelDelay(int milliseconds) { requestPause_ = milliseconds; }
  Q_INVOKABLE int GetECUVandrelCount() { return int(GetECUVandrel().size()); }
  Q_INVOKABLE QVariantList GetECUVandrel();

  // Who told its identity while a log with a memory name was written; on J1939 they must be asked again and again.
  Q_INVOKABLE void RequestComponentInfo();
  Q_INVOKABLE int GetECUCount();
  // Address, make, model, serial number, software; of this address, or if it is negative of the entry at the index.
  Q_INVOKABLE QVariantList GetGenECUInfo(int address, int index);

 signals:
  // As the adapter gave it: time stamp, echo byte while echo is on, and what stood on the bus.
  void ProtocolMessageHandler(const QByteArray& message, int length);

 private:
  enum Protocol { J1708, J1939 };

  int64_t Read();
  int64_t Request();
  void Send(const Bytes& message);
  void Take(const QByteArray& message, bool echoOn);

  std::mutex adapterMutex_;
  std::shared_ptr<IRP1210> adapter_;

  std::mutex mutex_;  // for what follows
  int protocol_ = J1708, listingProtocol_ = J1708;
  MessageFilter filter_;
  MessageLog log_;
  MultiSectionCollection sections_;
  bool isListing_ = false;
  int64_t listingSince_ = 0;
  ListedEcus listed_;
  EcuIdentities identities_;

  std::atomic<bool> isPosting_ = false, isDecimal_ = true;
  std::atomic<uint8_t> mid_ = TesterMid;
  std::atomic<uint32_t> requestPause_ = 5000;  // milliseconds
  int64_t nextRequestAt_ = 0;
  size_t requested_ = 0;
  Worker requester_, reader_;
};
