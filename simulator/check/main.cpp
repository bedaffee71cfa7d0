#include <QCoreApplication>
#include <QTextStream>
#include <array>

#include "libs/rp1210/driver_config.h"
#include "libs/rp1210/rp1210_binder.h"
#include "platform/clock.h"

namespace {

constexpr int16_t LongestMessage = 1825;
constexpr int64_t LongestSilence = 5000;

QByteArray Hex(View bytes) {
  return QByteArray(reinterpret_cast<const char*>(bytes.data()), qsizetype(bytes.size())).toHex(' ').toUpper();
}

int Fail(Rp1210Binder& adapter, const QString& what, int16_t code) {
  std::string text;
  if (adapter.GetErrorMsg(int16_t(std::abs(code)), text) != 0) text = "The adapter's driver can't be used.";
  QTextStream(stderr) << what << ": " << text.c_str() << " (" << code << ")\n";
  return 1;
}

}  // namespace

// Connects to an adapter and prints the frames that it sees.
int main(int argc, char** argv) {
  const QCoreApplication application(argc, argv);
  const QStringList arguments = application.arguments();
  if (arguments.size() < 3) {
    QTextStream(stderr) << "Usage: adapter-check DEVICE PROTOCOL [FRAMES [DRIVER]]\n"
                        << "Protocols: J1708, J1939, CAN. Installed drivers: " << InstalledDrivers().join(' ') << '\n';
    return 2;
  }
  const int frames = arguments.value(3, "20").toInt();
  const Rp1210Binder::Client client{.device = arguments[1].toShort(),
                                    .protocol = arguments[2].toStdString(),
                                    .vendor = arguments.value(4, "SIMTRUCK").toStdString()};
  Rp1210Binder adapter;
  if (const int16_t result = adapter.LoadAndConnect(client); !adapter.IsConnected())
    return Fail(adapter, "Connecting failed", result);
  if (const int16_t result = adapter.SendCommand(Rp1210Command::AllFiltersPass); result != 0)
    return Fail(adapter, "Opening the filters failed", result);

  QTextStream out(stdout);
  std::array<uint8_t, LongestMessage> buffer;
  int64_t heard = Clock::Now();
  for (int count = 0; count < frames;) {
    const int16_t size = adapter.ReadMessage(buffer);
    if (size < 0) return Fail(adapter, "Reading failed", size);
    if (size > 4) {
      const uint32_t time = uint32_t(buffer[0]) << 24 | buffer[1] << 16 | buffer[2] << 8 | buffer[3];
      out << qSetFieldWidth(10) << time << qSetFieldWidth(0) << "  " << Hex(View(buffer).subspan(4, size - 4))
          << Qt::endl;
      heard = Clock::Now();
      ++count;
    } else if (Clock::Now() - heard > LongestSilence) {
      out << "No more frames came for " << LongestSilence / 1000 << " seconds." << Qt::endl;
      return 0;
    } else {
      Clock::Sleep(1);
    }
  }
  return 0;
}
