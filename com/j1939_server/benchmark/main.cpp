// What reading, decoding and logging a fully loaded J1939 bus costs: "j1939_server_benchmark [seconds]".

#include <sys/resource.h>

#include <QCoreApplication>
#include <QTemporaryDir>
#include <QtEndian>
#include <chrono>
#include <cstdio>

#include "com/j1939_server/j1939_server.h"
#include "com/rp1210_adapter/rp1210_adapter.h"
#include "platform/clock.h"

namespace {

constexpr int FramesPerSecond = 1850;  // of 8 data bytes at 250 kbit/s

// A driver whose bus is never silent. Half of the messages belong to groups that the server shows.
class LoadedBus : public Rp1210Binder {
 public:
  int16_t LoadAndConnect(const Client&) override { return 0; }
  int16_t SendCommand(int16_t, View) override { return 0; }
  int16_t ClientDisconnect() override { return 0; }

  int16_t ReadMessage(std::span<uint8_t> buffer, bool) override {
    const int64_t microseconds = std::chrono::duration_cast<std::chrono::microseconds>(Now() - start_).count();
    if (frames_ * 1'000'000 / FramesPerSecond > microseconds) return 0;
    const ParameterGroup& group = WatchedGroups()[frames_ / 2 % WatchedGroups().size()];
    const uint8_t source = frames_ % 2 ? group.source : 99;
    const uint8_t message[] = {
        0, 0, 0, 0, 0, uint8_t(group.pgn), uint8_t(group.pgn >> 8), 0, 6, source, uint8_t(group.destination), 1, 2,
        3, 4, 5, 6, 7, uint8_t(frames_)};
    std::copy(std::begin(message), std::end(message), buffer.begin());
    qToBigEndian(uint32_t(microseconds), buffer.data());
    ++frames_;
    return sizeof message;
  }
  int64_t Frames() const { return frames_; }

 private:
  using Time = std::chrono::steady_clock;
  static Time::time_point Now() { return Time::now(); }

  const Time::time_point start_ = Now();
  int64_t frames_ = 0;
};

double ProcessorSeconds() {
  rusage usage;
  getrusage(RUSAGE_SELF, &usage);
  return usage.ru_utime.tv_sec + usage.ru_stime.tv_sec + (usage.ru_utime.tv_usec + usage.ru_stime.tv_usec) / 1e6;
}

}  // namespace

int main(int argc, char** argv) {
  const QCoreApplication application(argc, argv);
  const int seconds = argc > 1 ? std::atoi(argv[1]) : 20;
  const QTemporaryDir folder;
  auto driver = std::make_unique<LoadedBus>();
  const LoadedBus& bus = *driver;
  auto server = std::make_unique<J1939Server>(std::make_unique<Rp1210Adapter>(std::move(driver)));

  const double before = ProcessorSeconds();
  server->Connect(1, "SIMTRUCK");
  server->StartDataLogger();
  for (int i = 0; i < seconds * 1000 / 69; ++i) {  // as a viewer does
    Clock::Sleep(69);
    server->GetJ1939Message();
    server->LatchProperties();
  }
  server->Disconnect();
  const int64_t frames = bus.Frames();
  server->SetLoggerName(folder.filePath("load.kv5"));
  server.reset();
  const double used = ProcessorSeconds() - before;
  std::printf("%lld frames in %d s: %.2f %% of one core\n", static_cast<long long>(frames), seconds,
              100 * used / seconds);
}
