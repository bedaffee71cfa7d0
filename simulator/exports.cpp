#include "simulator/exports.h"

#include <algorithm>
#include <cstring>

#include "simulator/simulator.h"

int16_t RP1210_ClientConnect(void*, int16_t device, const char* protocol, long, long, int16_t) {
  return Simulator::Get().Connect(device, QString::fromLatin1(protocol));
}

int16_t RP1210_ClientDisconnect(int16_t client) { return Simulator::Get().Disconnect(client); }

int16_t RP1210_ReadMessage(int16_t client, uint8_t* buffer, int16_t size, int16_t block) {
  return Simulator::Get().Read(client, {buffer, size_t(std::max<int>(size, 0))}, block != 0);
}

int16_t RP1210_SendMessage(int16_t client, const uint8_t* message, int16_t size, int16_t, int16_t) {
  return Simulator::Get().Send(client, {message, size_t(std::max<int>(size, 0))});
}

int16_t RP1210_SendCommand(int16_t command, int16_t client, const uint8_t* data, int16_t size) {
  return Simulator::Get().Command(command, client, {data, size_t(std::max<int>(size, 0))});
}

void RP1210_ReadVersion(char* dllMajor, char* dllMinor, char* apiMajor, char* apiMinor) {
  strcpy(dllMajor, "1");
  strcpy(dllMinor, "0");
  strcpy(apiMajor, "2");
  strcpy(apiMinor, "0");
}

int16_t RP1210_GetErrorMsg(int16_t code, char* text) {
  const char* found = Rp1210Error::Text(code);
  if (!found) return Rp1210Error::CodeNotFound;
  strcpy(text, found);
  return 0;
}

int16_t RP1210_GetHardwareStatus(int16_t client, uint8_t* status, int16_t size, int16_t) {
  return Simulator::Get().HardwareStatus(client, {status, size_t(std::max<int>(size, 0))});
}

int16_t SimulatorCommand(const char* command, char* answer, int32_t length) {
  const QByteArray text = Simulator::Get().Steer(QString::fromUtf8(command)).toUtf8();
  if (answer && length > 0) snprintf(answer, size_t(length), "%s", text.constData());
  return text.startsWith("error") ? 1 : 0;
}
