#pragma once

#include <array>
#include <cstdint>
#include <mutex>
#include <span>
#include <string>

#include "libs/rp1210/bytes.h"
#include "platform/library.h"

// Commands that drivers take, by their RP1210 numbers.
enum class Rp1210Command : int16_t {
  ResetDevice = 0,
  AllFiltersPass = 3,
  J1939Filter = 4,
  CanFilter = 5,
  J1708Filter = 7,
  GenericDriverCommand = 14,
  J1708Mode = 15,
  Echo = 16,
  AllFiltersDiscard = 17,
  MessageReceive = 18,
  ProtectJ1939Address = 19,
};

// One client of an adapter maker's driver, which is loaded by its name. Calls from several threads take turns; without
// a driver or a client they answer a fixed code. Tests derive a driver of their own from it.
class Rp1210Binder {
 public:
  struct Client {
    int16_t device = -1;
    std::string protocol = {}, vendor = {};
    int32_t transmitBuffer = 0, receiveBuffer = 0;
    int16_t packetizing = 0;
  };
  // The CAN library does without ReadVersion, GetErrorMsg and GetHardwareStatus.
  enum class EntryPoints { All, MessagesOnly };

  // Commands and status requests answer the first without a driver or a client, reading and sending the second.
  static constexpr int16_t NoDriver = 128, NotConnected = -128, NoErrorText = 154;

  explicit Rp1210Binder(EntryPoints demanded = EntryPoints::All) : demanded_(demanded) {}
  virtual ~Rp1210Binder();  // disconnects, then unloads
  Rp1210Binder(const Rp1210Binder&) = delete;
  Rp1210Binder& operator=(const Rp1210Binder&) = delete;

  virtual int16_t LoadAndConnect(const Client& client);  // 0 to 127 is a client, anything else a failure
  virtual int16_t ClientDisconnect();                    // the driver stays loaded, so its error texts can be read
  virtual int16_t ReadMessage(std::span<uint8_t> buffer, bool block = false);
  virtual int16_t SendMessage(View message, bool notify = false, bool block = false);
  virtual int16_t SendCommand(int16_t command, View data = {});
  virtual int16_t GetHardwareStatus(std::span<uint8_t> status, bool block = false);
  // The driver's text; without a driver NoErrorText, and the text stays as it was.
  virtual int16_t GetErrorMsg(int16_t code, std::string& text);
  struct Version {
    std::string dllMajor, dllMinor, apiMajor, apiMinor;
  };
  virtual Version ReadVersion();

  int16_t SendCommand(Rp1210Command command, View data = {}) { return SendCommand(int16_t(command), data); }
  int16_t SendSwitch(Rp1210Command command, bool on) {
    const uint8_t value = on;
    return SendCommand(command, View(&value, 1));
  }
  int16_t EchoOn() { return SendSwitch(Rp1210Command::Echo, true); }
  bool IsConnected() const { return client_ >= 0 && client_ <= 127; }
  // Microseconds of one time stamp count, 1 where the driver's INI file says nothing.
  int32_t TimeStampWeight() const { return timeStampWeight_; }

 private:
  bool Load(const QString& driver);
  template <class Function, class... Arguments>
  int16_t Call(int entryPoint, int16_t impossible, const Arguments&... arguments);

  const EntryPoints demanded_;
  std::recursive_mutex mutex_;
  Library library_;
  std::array<void*, 8> entryPoints_{};  // null where the driver has none
  int16_t client_ = -1;
  int32_t timeStampWeight_ = 1;
};
