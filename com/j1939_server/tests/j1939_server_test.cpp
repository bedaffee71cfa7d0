#include "com/j1939_server/j1939_server.h"

#include <gtest/gtest.h>

#include <QCoreApplication>
#include <QFile>
#include <QTemporaryDir>

#include "com/j1939_server/tests/fake_bus.h"
#include "libs/rp1210/bus_log_line.h"
#include "platform/clock.h"

namespace {

const char* const NoText = "FF FF FF FF FF FF FF FF";

struct ServerTest : ::testing::Test {
  ServerTest() { Call(server, "Connect", 1, QString("SIMTRUCK")); }
  ~ServerTest() override { bus->Idle(); }

  // Other traffic, by which the groups know the time.
  // The first message of a process has the time stamp 0, which tells them nothing.
  void SendOther(uint32_t timeStamp) { bus->Send({.timeStamp = timeStamp, .pgn = 0xEE00, .source = 1, .data = {}}); }
  void Latch() {
    bus->Finish();
    Call(server, "LatchProperties");
  }

  int argumentCount = 0;
  QCoreApplication application{argumentCount, nullptr};
  ManualClock clock{100000};
  FakeBus* bus = new FakeBus;
  J1939Server server{std::unique_ptr<QObject>(bus)};
};

struct Shown {
  const char* property;
  QVariant value;
  bool staysWhenOld = false;
};

TEST_F(ServerTest, ShowsTheFieldsOfEachGroupWhileItComes) {
  const Bytes data = {0xE4, 0x39, 0x4E, 0x93, 0x1E, 0x63, 0xC6, 0xB1};
  const char* text = "E4 39 4E 93 1E 63 C6 B1";
  struct Case {
    uint32_t pgn;
    uint8_t source, destination;
    int timeOut;
    std::vector<Shown> shown;
  };
  const Case cases[] = {
      {61442, 3, 0xFF, 250, {{"TransmissionETC1Message", text}, {"DrivelineEngagedStatus", 0}}},
      {61441,
       11,
       0xFF,
       500,
       {{"ABSActive", 2},
        {"ATCBrake", 1},
        {"ATCEngine", 0},
        {"ATCHillHolderSwitch", 0},
        {"ATCSwitch", 3},
        {"ABSSwitch", 2},
        {"ATCLampState", 1},
        {"ABSLampState", 2},
        {"EBSLampState", 0},
        {"ABSFullyOperational", 3},
        {"TrailerABSLampState", 2}}},
      {64998,
       11,
       0xFF,
       500,
       {{"JEXUMessage", text},
        {"JEXUCkt1Pressure", 228, true},
        {"JEXUCkt2Pressure", 57, true},
        {"JEXUCkt1PressureWarnState", 2, true},
        {"JEXUCkt2PressureWarnState", 3, true},
        {"JEXUCkt1SupplyState", 0, true},
        {"JEXUCkt2SupplyState", 1, true},
        {"JEXUFluidLevelSwitch", 3, true},
        {"JEXUAudibleWarningState", 2, true}}},
      {65215,
       11,
       0xFF,
       500,
       {{"SteerAxleSpeed", 14820},
        {"RelativeSpeedSteerAxleLeft", 78},
        {"RelativeSpeedSteerAxleRight", 147},
        {"RelativeSpeedRearAxle1Left", 30},
        {"RelativeSpeedRearAxle1Right", 99},
        {"RelativeSpeedRearAxle2Left", 198},
        {"RelativeSpeedRearAxle2Right", 177}}},
      {0, 11, 0, 500, {{"EngineRequestedTorque", 147}}},
      {0, 11, 41, 500, {{"ExhaustRetarderRequestedTorque", 147}}},
      {0, 11, 16, 500, {{"DrivelineRetarderRequestedTorque", 147}}},
      {0, 11, 15, 500, {{"EngineRetarderRequestedTorque", 147}}},
      {65265, 11, 0xFF, 500, {{"ParkBrakeSwitch", 1}, {"BrakeSwitch", 1}}},
      {61440, 15, 0xFF, 500, {{"EngineRetarderTorqueMode", 4}}},
      {61440, 16, 0xFF, 500, {{"DrivelineRetarderTorqueMode", 4}}},
      {61440, 41, 0xFF, 500, {{"ExhaustRetarderTorqueMode", 4}}},
      {61445, 3, 0xFF, 500, {{"TransmissionETC2Message", text}, {"CurrentGear", 147}}},
      {65265,
       0,
       0xFF,
       500,
       {{"EngineParkingBrakeSwitch", 1}, {"VehicleSpeed", 20025}, {"EngineBrakeSwitch", 1}, {"ClutchSwitch", 2}}},
      {61441, 33, 0xFF, 500, {{"BodyControllerATCSwitch", 3}, {"BodyControllerABSSwitch", 2}}},
      {65274, 11, 0xFF, 5000, {{"ParkingBrakeActuator", 3}, {"ParkingBrakeSysFaultIndicator", 0, true}}},
      {65226, 11, 0xFF, 5000, {{"RedLampStatus", 2}, {"AmberLampStatus", 1}, {"DM1DTC", 1662948174}}},
      {61444, 0, 0xFF, 5000, {{"EngineTorqueMode", 4}, {"ActualEngineTorquePercent", 78}}},
      {61443, 0, 0xFF, 5000, {{"EngineEEC2Message", text}}},
      {65271, 0, 0xFF, 5000, {{"VEPSwitchedPower", 45510}}},
      {65251, 0, 0xFF, 25000, {{"EngConfigRefTorque", 1}}},
      {65098, 3, 0xFF, 500, {{"ShiftInhibit", 0}}},
      {1035, 42, 11, 100, {{"XBRControlMode", 0}}},
  };
  uint32_t now = 1000;
  SendOther(now);
  for (const auto& [pgn, source, destination, timeOut, shown] : cases) {
    SCOPED_TRACE(pgn);
    const auto expect = [&](const char* when, auto value) {
      Latch();
      for (const Shown& field : shown)
        EXPECT_EQ(server.property(field.property), value(field)) << field.property << " " << when;
    };
    const auto unknown = [](const Shown& field) {
      return field.value.typeId() == QMetaType::Int ? QVariant(-1) : NoText;
    };
    const auto known = [](const Shown& field) { return field.value; };
    const auto afterwards = [&](const Shown& field) { return field.staysWhenOld ? field.value : unknown(field); };
    const J1939Frame frame{.timeStamp = now, .pgn = pgn, .source = source, .destination = destination, .data = data};
    const auto send = [&](J1939Frame message) {
      message.timeStamp = ++now;
      bus->Send(message);
    };

    expect("before", unknown);
    J1939Frame other = frame;
    other.source = 77;
    send(other);
    expect("after another sender's message", unknown);
    send(frame);
    send(frame);
    expect("with its message", known);

    SendOther(now += timeOut);
    expect("within its time", known);
    // A group that judges itself by its own messages waits for the clock.
    if (source != 33) {
      SendOther(now += 2);
      expect("when the bus has moved on", afterwards);
      send(frame);
    }
    send(frame);
    expect("again", known);
    clock.Advance(timeOut + 2);
    expect("until the clock", known);
    clock.Advance(1);
    expect("when the bus went quiet", afterwards);
  }
}

TEST_F(ServerTest, ShowsEachTyreAlsoWhenTheirMessagesComeTogether) {
  SendOther(1);
  SendOther(2);
  const std::pair<uint8_t, const char*> tyres[] = {{0x00, "TirePressureFrontLeft"}, {0x03, "TirePressureFrontRight"},
                                                   {0x10, "TirePressureRearLeft"},  {0x13, "TirePressureRearRight"},
                                                   {0x20, "TirePressure3rdLeft"},   {0x23, "TirePressure3rdRight"}};
  uint8_t state = 0;
  const auto send = [&](uint8_t location) {
    bus->Send({.timeStamp = 3, .pgn = 65268, .source = 11, .data = {location, 0, 0, 0, 0, 0, 0, uint8_t(state << 5)}});
  };
  for (const auto& [location, property] : tyres) {
    ++state;
    send(location);
  }
  state = 7;
  send(0x01);  // no property
  Latch();
  state = 0;
  for (const auto& [location, property] : tyres) EXPECT_EQ(server.property(property), ++state) << property;
  clock.Advance(2503);
  Latch();
  for (const auto& [location, property] : tyres) EXPECT_EQ(server.property(property), -1) << property;
}

TEST_F(ServerTest, ListsFaults) {
  const Bytes code = {0x44, 0xFF, 0x7F, 0x02, 0x02, 0x04};
  auto send = [&, now = 1u](uint32_t pgn, const Bytes& data) mutable {
    SendOther(++now);
    bus->Send({.timeStamp = ++now, .pgn = pgn, .source = 11, .data = data});
    Latch();
  };
  const auto rows = [&] {
    QVariantList arguments{QVariant()};
    CallComponent(server, "GetFaultInfo", arguments);
    return arguments[0].toList();
  };
  EXPECT_EQ(rows(), QVariantList());
  SendOther(1);
  // Three codes; the second has an SPN of 19 bits, and high bits that belong to no count.
  send(65226, {0x44, 0xFF, 0x7F, 0x02, 0x02, 0x04, 0x01, 0x00, 0xFF, 0xFF, 0x03, 0x04, 0x05, 0x06});
  const auto row = [](int spn, int fmi, int count) { return QVariant(QVariantList{100000, spn, 1, fmi, count}); };
  EXPECT_EQ(rows(), QVariantList({row(639, 2, 4), row(0x70001, 31, 127), row(0x0403, 5, 6)}));
  EXPECT_EQ(server.property("NumberActiveFaults"), 3);

  send(65227, {0, 0, 1, 0, 1, 1, 0xFF, 0xFF});
  EXPECT_EQ(server.property("NumberInactiveFaults"), 1);
  send(65226, {0x44, 0xFF, 0x7F});
  EXPECT_EQ(rows().size(), 3) << "no whole code changes nothing";
  send(65226, {0, 0, 0, 0, 0, 0, 0, 0});
  EXPECT_EQ(rows(), QVariantList({row(0, 0, 0)})) << "no fault";
  send(65226, {0, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF});
  EXPECT_EQ(rows(), QVariantList({row(0, 0, 0)})) << "no fault, told otherwise";
  EXPECT_EQ(server.property("DM1DTC"), 0);
  send(65226, Bytes(2 + 13 * 4));
  EXPECT_EQ(rows().size(), 12);

  Call(server, "ClearFaults");
  EXPECT_EQ(server.property("NumberActiveFaults"), 0);
  EXPECT_EQ(server.property("NumberInactiveFaults"), 0);
}

TEST_F(ServerTest, MonitorsGroupsThatTheClientChose) {
  Call(server, "MonitorPGN", 1, 61444, 0, 100);  // a watched group is taken first
  Call(server, "MonitorPGN", 2, 65262, 0, 100);
  Call(server, "MonitorPGN", 4, 65262, 0, 100);
  SendOther(1);
  SendOther(2);
  bus->Send({.timeStamp = 3, .pgn = 61444, .source = 0, .data = {1, 2, 3}});
  bus->Send({.timeStamp = 4, .pgn = 65262, .source = 0, .data = {1, 2, 3}});
  Latch();
  EXPECT_EQ(server.property("PGNToMonitor1"), NoText);
  EXPECT_EQ(server.property("PGNToMonitor2"), "01 02 03 FF FF FF FF FF");
  EXPECT_EQ(server.property("PGNToMonitor3"), NoText);
  clock.Advance(503);
  Latch();
  EXPECT_EQ(server.property("PGNToMonitor2"), NoText);
}

TEST_F(ServerTest, TellsTheLatestMessage) {
  EXPECT_EQ(Call(server, "GetJ1939Message"), "         0  000000 00 00");
  SendOther(50);
  bus->Send({.timeStamp = 62, .pgn = 0xFECA, .source = 11, .destination = 0xFF, .data = {0x44, 0xFF}});
  bus->Finish();
  EXPECT_EQ(Call(server, "GetJ1939Message").toString().mid(10), "  00FECA 0B FF 44 FF");
  EXPECT_EQ(Call(server, "GetJ1939Message"), Call(server, "GetJ1939Message"));
}

TEST_F(ServerTest, UnderstandsAnAdapterThatKnowsNoEchoes) {
  bus->Idle();
  Call(server, "Disconnect");
  bus->echoResult = 143;
  Call(server, "Connect", 1, QString("SIMTRUCK"));
  bus->Send({.timeStamp = 62, .pgn = 0xFECA, .source = 11, .destination = 0xFF, .data = {0x44, 0xFF}});
  clock.Advance(20);
  EXPECT_EQ(Call(server, "GetJ1939Message").toString().mid(10), "  00FECA 0B FF 44 FF");
}

TEST(Server, ConnectsWithClientsOnly) {
  struct Case {
    int result;
    bool connects;
  };
  for (const auto& [result, connects] :
       {Case{0, true}, {127, true}, {128, false}, {142, false}, {279, false}, {300, false}, {-1, false}}) {
    auto* bus = new FakeBus;
    bus->Idle();
    J1939Server server{std::unique_ptr<QObject>(bus)};
    bus->connectResult = result;
    EXPECT_EQ(Call(server, "Connect", 7, QString("SIMTRUCK")), result);
    EXPECT_EQ(bus->connected, "7 J1939 SIMTRUCK");
    EXPECT_EQ(server.property("RP1210ErrorNumber"), connects ? 0 : std::abs(result));
    EXPECT_EQ(Call(server, "GetRP1210Error"), QString("Error %1").arg(connects ? 0 : std::abs(result)));
    Call(server, "Disconnect");
    EXPECT_EQ(bus->connected.isEmpty(), connects) << result;
  }
}

TEST(Server, ClaimsItsAddressAndReportsReadErrors) {
  int argumentCount = 0;
  QCoreApplication application(argumentCount, nullptr);
  ManualClock clock(5);
  auto* bus = new FakeBus;
  J1939Server server{std::unique_ptr<QObject>(bus)};
  std::vector<int> errors;
  QObject::connect(&server, &J1939Server::DataLinkError, [&](int error) { errors.push_back(error); });
  Call(server, "Connect", 1, QString("SIMTRUCK"));
  bus->Finish();
  EXPECT_TRUE(bus->claimed.isEmpty());
  clock.Advance(100);
  bus->Send({.timeStamp = 1, .data = {}});
  bus->Finish();
  EXPECT_EQ(bus->claimed.toHex(), "f980001d0005c0000000");

  bus->Fail(-141);
  while (errors.empty()) application.processEvents();
  EXPECT_EQ(errors, std::vector{-141});
  EXPECT_EQ(server.property("RP1210ErrorNumber"), 141);
  EXPECT_EQ(Call(server, "Disconnect"), 0) << "also while the reader pauses";
  EXPECT_EQ(server.property("RP1210ErrorNumber"), 141);
  Call(server, "Connect", 1, QString("SIMTRUCK"));
  EXPECT_EQ(server.property("RP1210ErrorNumber"), 0);
  bus->Idle();
}

TEST_F(ServerTest, RecordsWhatWasOnTheBus) {
  QTemporaryDir folder;
  const QString name = folder.filePath("Truck.kv5");
  bool complete = false;
  QObject::connect(&server, &J1939Server::DataLoggingComplete, [&] { complete = true; });
  SendOther(1000);
  bus->Finish();
  Call(server, "StartDataLogger");
  const J1939Frame frames[] = {{.timeStamp = 1000, .pgn = 0xFECA, .source = 11, .destination = 255, .data = {1, 2}},
                               {.timeStamp = 301068, .pgn = 0xF004, .data = Bytes(1785)},
                               {.timeStamp = 301069, .pgn = 0xF003, .data = Bytes(14)}};
  for (const J1939Frame& frame : frames) {
    EXPECT_FALSE(complete);
    bus->Send(frame);
    bus->Finish();
    application.processEvents();
  }
  EXPECT_TRUE(complete);
  SendOther(301070);
  bus->Finish();
  Call(server, "SetLoggerName", name);
  while (!QFile::exists(name)) std::this_thread::yield();
  QFile file(name);
  ASSERT_TRUE(file.open(QIODevice::ReadOnly));
  const QByteArrayList lines = file.readAll().split('\n');
  ASSERT_EQ(lines.size(), 5);
  for (int i = 0; i < 3; ++i) {
    const auto read = ParseBusLogLine(lines[i + 2].toStdString());
    ASSERT_TRUE(read);
    EXPECT_EQ(read->timeStamp, frames[i].timeStamp - 1000) << "from the first message that the server saw";
    EXPECT_EQ(read->pgn, frames[i].pgn);
    EXPECT_EQ(read->data, frames[i].data);
  }
}

TEST_F(ServerTest, CompletesARecordingOnAQuietBus) {
  int completed = 0;
  QObject::connect(&server, &J1939Server::DataLoggingComplete, [&] { ++completed; });
  Call(server, "StartDataLogger");
  SendOther(1);
  bus->Finish();
  clock.Advance(300069);
  bus->Idle();
  while (!completed) application.processEvents();
}

}  // namespace

#include "moc_fake_bus.cpp"
