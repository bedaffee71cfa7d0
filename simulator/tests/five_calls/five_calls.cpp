// A driver that offers only what sends and reads messages.

#include <cstdint>

extern "C" {
int16_t RP1210_ClientConnect(void*, int16_t, const char*, long, long, int16_t) { return 7; }
int16_t RP1210_ClientDisconnect(int16_t) { return 0; }
int16_t RP1210_ReadMessage(int16_t, uint8_t*, int16_t, int16_t) { return 0; }
int16_t RP1210_SendMessage(int16_t, const uint8_t*, int16_t, int16_t, int16_t) { return 0; }
int16_t RP1210_SendCommand(int16_t, int16_t, const uint8_t*, int16_t) { return 0; }
}
