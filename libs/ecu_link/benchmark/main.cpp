// How long a connect and a dump of the EEPROM take with the simulated bus suspension, beside the pauses that the
// control unit demands between two requests. It runs in real time, for about 45 seconds.

#include <sys/resource.h>

#include <QCoreApplication>
#include <QTemporaryDir>
#include <chrono>
#include <cstdio>

#include "libs/ecu_link/ecu_link_client.h"
#include "platform/suite_setup/setup.h"

namespace {

constexpr int Words = 512, PauseBeforeCommand = 80;
constexpr int16_t Bus = 3;
BusSuspensionStatus status;

double ProcessorTime() {
  rusage usage;
  getrusage(RUSAGE_SELF, &usage);
  return (usage.ru_utime.tv_sec + usage.ru_stime.tv_sec) * 1e3 +
         (usage.ru_utime.tv_usec + usage.ru_stime.tv_usec) / 1e3;
}

template <class Work>
bool Measure(const char* what, int requests, int pauses, const Work& work) {
  const double processor = ProcessorTime();
  const auto start = std::chrono::steady_clock::now();
  const bool done = work();
  const std::chrono::duration<double, std::milli> time = std::chrono::steady_clock::now() - start;
  std::printf("%-28s %8.0f ms, of these %6d ms pauses; %5.2f ms more for each request, %4.0f ms of processor time%s\n",
              what, time.count(), pauses, (time.count() - pauses) / requests, ProcessorTime() - processor,
              done ? "" : "  FAILED");
  return done;
}

}  // namespace

int main(int argc, char** argv) {
  const QTemporaryDir root;
  qputenv("SUITE_ROOT", root.path().toUtf8());
  const QCoreApplication application(argc, argv);
  const MessageWindow window([](uint32_t, intptr_t, intptr_t) {});
  if (const QString failure = SetUpSuite(); !failure.isEmpty()) {
    std::fprintf(stderr, "%s\n", qPrintable(failure));
    return 1;
  }
  const bool connected = Measure("Connect and identify", 6, 0, [&] {
    return Skarn32::ConnectTo(status, ConnectType::BusSuspension, "J1708", window.Handle(), "SIMTRUCK", Bus) == 0 &&
           status.EcuType == 4;
  });
  const bool read = Measure("Read 512 EEPROM words", Words, Words * PauseBeforeCommand, [] {
    uint8_t first, second;
    for (int address = 0; address < Words; ++address)
      if (Skarn32::ReadEEPROMData(address, &first, &second) != 0) return false;
    return true;
  });
  Skarn32::Disconnect();
  return connected && read ? 0 : 1;
}
