#pragma once

#include <QByteArray>
#include <QObject>
#include <QString>

// What other component servers use of an adapter object, on any thread: qobject_cast<IRP1210*>(object). It finds
// nothing in an object that is no adapter.
class IRP1210 {
 public:
  virtual ~IRP1210() = default;

  // What a J1939 message of 1785 data bytes needs. Drivers drop a message that is longer than the reader's buffer.
  static constexpr int LongestMessage = 1796;

  // 0 to 127 is a connected client, anything else the adapter's error.
  virtual int Connect(int device, const QString& protocol, const QString& vendor, int transmitBuffer, int receiveBuffer,
                      int packetizing) = 0;
  virtual int Disconnect() = 0;
  virtual int SetAllFilterStatesToPass() = 0;
  virtual int TurnEchoOn() = 0;
  virtual int ProtectJ1939Address(const QByteArray& addressAndName, int length) = 0;

  // The length of the message, 0 when there is none, negative for an error. Only a message changes the argument: its
  // time stamp in milliseconds (high byte first), the echo byte while EchoOn() is 1, then what stood on the bus.
  virtual int ReadMessage(QByteArray& message, int bufferSize, int block) = 0;
  virtual int SendMessage(const QByteArray& message, int length, int notify, int block) = 0;

  virtual int GetErrorMsg(int code, QString& description) = 0;
  virtual int GetLastErrorCode() = 0;  // and forgets it
  virtual int EchoOn() const = 0;
};
Q_DECLARE_INTERFACE(IRP1210, "IRP1210")
