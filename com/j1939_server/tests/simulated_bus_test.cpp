// The server on the simulated vehicles, as programs use it: by names alone.

#include <gtest/gtest.h>

#include <QCoreApplication>
#include <QFile>
#include <QTemporaryDir>
#include <array>

#include "com/j1939_server/parameter_groups.h"
#include "libs/rp1210/bus_log_line.h"
#include "platform/clock.h"
#include "platform/component.h"
#include "platform/library.h"
#include "platform/suite_setup/setup.h"

namespace {

class Client : public QObject {
  Q_OBJECT
 public slots:
  void DataLinkError(int error) { lastError = error; }

 public:
  int lastError = 0;
};

struct SimulatedBusTest : ::testing::Test {
  SimulatedBusTest() {
    EXPECT_EQ(SetUpSuite(), "");
    driver = Library("SIMTRUCK");
    Steer("restore");
    server = CreateComponent("Quorvant.HvlSrv");
    QObject::connect(server.get(), SIGNAL(DataLinkError(int)), &client, SLOT(DataLinkError(int)));
    EXPECT_LE(Call(*server, "Connect", 1, QString("SIMTRUCK")).toInt(), 127);
  }

  std::string Steer(const std::string& command) {
    std::array<char, 1000> answer{};
    driver.Find<int16_t(const char*, char*, int32_t)>("SimulatorCommand")(command.c_str(), answer.data(),
                                                                          answer.size());
    return answer.data();
  }
  void Silence() {
    for (const QString& name : QString::fromStdString(Steer("ecus")).split(' ', Qt::SkipEmptyParts))
      Steer(name.toStdString() + " silent");
  }
  // Lets the bus run until it is so; a test that waits in vain is ended from outside.
  template <class Condition>
  void RunUntil(const Condition& condition) {
    while (!condition()) {
      clock.Advance(10);
      application.processEvents();
      Call(*server, "LatchProperties");
    }
  }

  static std::vector<J1939Frame> Read(const QString& name) {
    QFile file(name);
    EXPECT_TRUE(file.open(QIODevice::ReadOnly));
    std::vector<J1939Frame> frames;
    for (const QByteArray& line : file.readAll().split('\n').mid(2)) {
      const auto frame = ParseBusLogLine(line.toStdString());
      EXPECT_TRUE(frame) << line.toStdString();
      if (frame) frames.push_back(*frame);
    }
    return frames;
  }

  int argumentCount = 0;
  QCoreApplication application{argumentCount, nullptr};
  ManualClock clock{1000};
  Library driver;
  Client client;
  QTemporaryDir folder;
  std::shared_ptr<QObject> server;
};

TEST_F(SimulatedBusTest, EveryPropertyShowsTheBusAndFallsBackWithIt) {
  const auto expectAll = [&](bool isKnown) {
    for (const ParameterGroup& group : WatchedGroups())
      for (const Field& field : group.fields) {
        RunUntil([&] { return (server->property(field.property) != field.Unknown()) == isKnown; });
        if (group.rule == ParameterGroup::FirstFieldExpires && !isKnown) break;
      }
  };
  expectAll(true);
  Steer("engine value speed 62.5");
  RunUntil([&] { return server->property("VehicleSpeed") == 16000; });
  EXPECT_EQ(server->property("NumberActiveFaults"), 3);
  Silence();
  expectAll(false);
}

// Another client of the bus tells what there was to record.
TEST_F(SimulatedBusTest, ARecordingHoldsTheBusFrameForFrameAlsoWhenItGoesQuiet) {
  const auto witness = CreateComponent("Pontrel.RP1210");
  Call(*witness, "Connect", 1, QString("J1939"), QString("SIMTRUCK"), 0, 0, 0);
  Call(*witness, "SetAllFilterStatesToPass");
  Call(*witness, "TurnEchoOn");
  std::vector<J1939Frame> seen;
  const auto watch = [&] {
    QVariantList read{QByteArray(), 1024, 0};
    while (CallComponent(*witness, "ReadMessage", read).toInt() > 0) {
      const QByteArray message = read[0].toByteArray();
      seen.push_back(*ParseJ1939(View(reinterpret_cast<const uint8_t*>(message.data()), message.size()), true));
    }
  };

  Call(*server, "StartDataLogger");
  for (const int64_t end = Clock::Now() + 5000; Clock::Now() < end; watch()) clock.Advance(10);
  Silence();
  watch();
  const QString name = folder.filePath("Bus.kv5");
  Call(*server, "SetLoggerName", name);
  RunUntil([&] { return QFile::exists(name); });
  const std::vector<J1939Frame> recorded = Read(name);
  ASSERT_GT(recorded.size(), 1000u);
  ASSERT_GE(seen.size(), recorded.size());
  const J1939Frame* expected = &seen[seen.size() - recorded.size()];
  const uint32_t offset = expected->timeStamp - recorded[0].timeStamp;
  for (const J1939Frame& frame : recorded) {
    EXPECT_EQ(frame.timeStamp + offset, expected->timeStamp);
    EXPECT_EQ(FormatBusLogLine(frame).substr(9), FormatBusLogLine(*expected).substr(9));
    ++expected;
  }
}

TEST_F(SimulatedBusTest, ReleaseLosesNothingThatHasAName) {
  Call(*server, "StartDataLogger");
  const QString name = folder.filePath("Bus.kv5");
  clock.Advance(1100);
  Call(*server, "SetLoggerName", name);
  server.reset();
  EXPECT_GT(Read(name).size(), 200u);
}

TEST_F(SimulatedBusTest, IsReleasedWhileTheAdapterFails) {
  Steer("read 142");
  RunUntil([&] { return client.lastError == -142; });
  EXPECT_EQ(server->property("RP1210ErrorNumber"), 142);
  EXPECT_FALSE(Call(*server, "GetRP1210Error").toString().isEmpty());
  server.reset();
}

}  // namespace

#include "simulated_bus_test.moc"
