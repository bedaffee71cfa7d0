#include "libs/rp1210/rp1210_binder.h"

#include <algorithm>
#include <array>
#include <limits>

#include "platform/ini_file.h"

namespace {

// Drivers count some arguments in "long", which is 32 bits wide for one maker and 64 for another: handing over a full
// long suits both.
using ClientConnect = int16_t(void* window, int16_t device, const char* protocol, long transmitBuffer,
                              long receiveBuffer, int16_t packetizing);
using ClientDisconnectCall = int16_t(int16_t client);
using Read = int16_t(int16_t client, uint8_t* buffer, int16_t size, int16_t block);
using Send = int16_t(int16_t client, const uint8_t* message, int16_t size, int16_t notify, int16_t block);
using Command = int16_t(int16_t command, int16_t client, const uint8_t* data, int16_t size);
using Versions = void(char* dllMajor, char* dllMinor, char* apiMajor, char* apiMinor);
using ErrorMsg = int16_t(int16_t code, char* text);
using HardwareStatus = int16_t(int16_t client, uint8_t* status, int16_t size, int16_t block);

struct EntryPoint {
  const char *name, *decorated;
  bool forMessages;
};
enum { Connecting, Disconnecting, Reading, Sending, Commanding, Versioning, ErrorText, Status, EntryPointCount };
constexpr EntryPoint Names[EntryPointCount] = {
    {"RP1210_ClientConnect", "_RP1210_ClientConnect@24", true},
    {"RP1210_ClientDisconnect", "_RP1210_ClientDisconnect@4", true},
    {"RP1210_ReadMessage", "_RP1210_ReadMessage@16", true},
    {"RP1210_SendMessage", "_RP1210_SendMessage@20", true},
    {"RP1210_SendCommand", "_RP1210_SendCommand@16", true},
    {"RP1210_ReadVersion", "_RP1210_ReadVersion@16", false},
    {"RP1210_GetErrorMsg", "_RP1210_GetErrorMsg@8", false},
    {"RP1210_GetHardwareStatus", "_RP1210_GetHardwareStatus@16", false},
};

int16_t SizeOf(std::span<const uint8_t> bytes) {
  return int16_t(std::min<size_t>(bytes.size(), std::numeric_limits<int16_t>::max()));
}

}  // namespace

Rp1210Binder::~Rp1210Binder() { Rp1210Binder::ClientDisconnect(); }

bool Rp1210Binder::Load(const QString& driver) {
  entryPoints_ = {};
  library_ = {};
  library_ = Library(driver + ".dll");
  if (!library_) return false;
  bool complete = true;
  for (int i = 0; i < EntryPointCount; ++i) {
    entryPoints_[i] = library_.Find(Names[i].name);
    if (!entryPoints_[i]) entryPoints_[i] = library_.Find(Names[i].decorated);
    if (!entryPoints_[i] && (Names[i].forMessages || demanded_ == EntryPoints::All)) complete = false;
  }
  return complete;
}

int16_t Rp1210Binder::LoadAndConnect(const Client& client) {
  const std::lock_guard lock(mutex_);
  Rp1210Binder::ClientDisconnect();
  const QString driver = QString::fromStdString(client.vendor);
  client_ = NoDriver;
  timeStampWeight_ = 1;
  if (driver.isEmpty() || client.device == -1 || !Load(driver)) return client_;
  const auto connect = reinterpret_cast<ClientConnect*>(entryPoints_[Connecting]);
  client_ = connect(nullptr, client.device, client.protocol.c_str(), client.transmitBuffer, client.receiveBuffer,
                    client.packetizing);
  if (IsConnected()) timeStampWeight_ = IniFile::ReadNumber(driver + ".ini", "VendorInformation", "TimeStampWeight", 1);
  return client_;
}

int16_t Rp1210Binder::ClientDisconnect() {
  const std::lock_guard lock(mutex_);
  const int16_t result = Call<ClientDisconnectCall>(Disconnecting, NoDriver);
  client_ = -1;
  return result;
}

// Calls the driver for this client, when there are both.
template <class Function, class... Arguments>
int16_t Rp1210Binder::Call(int entryPoint, int16_t impossible, const Arguments&... arguments) {
  const std::lock_guard lock(mutex_);
  const auto function = reinterpret_cast<Function*>(entryPoints_[entryPoint]);
  if (!IsConnected() || !function) return impossible;
  return function(client_, arguments...);
}

int16_t Rp1210Binder::ReadMessage(std::span<uint8_t> buffer, bool block) {
  return std::min(Call<Read>(Reading, NotConnected, buffer.data(), SizeOf(buffer), int16_t(block)), SizeOf(buffer));
}

int16_t Rp1210Binder::SendMessage(View message, bool notify, bool block) {
  return Call<Send>(Sending, NotConnected, message.data(), SizeOf(message), int16_t(notify), int16_t(block));
}

int16_t Rp1210Binder::SendCommand(int16_t command, View data) {
  const std::lock_guard lock(mutex_);
  const auto send = reinterpret_cast<Command*>(entryPoints_[Commanding]);
  return IsConnected() && send ? send(command, client_, data.data(), SizeOf(data)) : NoDriver;
}

int16_t Rp1210Binder::GetHardwareStatus(std::span<uint8_t> status, bool block) {
  return Call<HardwareStatus>(Status, NoDriver, status.data(), SizeOf(status), int16_t(block));
}

int16_t Rp1210Binder::GetErrorMsg(int16_t code, std::string& text) {
  const std::lock_guard lock(mutex_);
  const auto getText = reinterpret_cast<ErrorMsg*>(entryPoints_[ErrorText]);
  if (!getText) return NoErrorText;
  std::array<char, 1024> buffer{};
  const int16_t result = getText(code, buffer.data());
  buffer.back() = 0;
  text = buffer.data();
  return result;
}

Rp1210Binder::Version Rp1210Binder::ReadVersion() {
  const std::lock_guard lock(mutex_);
  const auto read = reinterpret_cast<Versions*>(entryPoints_[Versioning]);
  if (!read) return {};
  std::array<std::array<char, 256>, 4> texts{};
  read(texts[0].data(), texts[1].data(), texts[2].data(), texts[3].data());
  for (auto& text : texts) text.back() = 0;
  return {texts[0].data(), texts[1].data(), texts[2].data(), texts[3].data()};
}
