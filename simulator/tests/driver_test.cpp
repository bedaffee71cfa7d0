// The adapter through its real driver library, as programs use it.

#include <gmock/gmock.h>

#include <QFile>
#include <array>
#include <thread>

#include "libs/rp1210/driver_config.h"
#include "libs/rp1210/ecu_settings.h"
#include "libs/rp1210/frames.h"
#include "libs/rp1210/rp1210_binder.h"
#include "platform/clock.h"
#include "platform/ini_file.h"
#include "platform/root.h"
#include "platform/suite_setup/setup.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

constexpr int Truck = 1, Trailer = 2;

struct Adapter : Rp1210Binder {
  Adapter(int device, const char* protocol, const char* driver = "SIMTRUCK") {
    EXPECT_TRUE(Connect(device, protocol, driver) <= 127) << protocol;
    EXPECT_EQ(SendCommand(Rp1210Command::AllFiltersPass), 0);
  }
  int16_t Connect(int device, const char* protocol, const char* driver = "SIMTRUCK") {
    return LoadAndConnect({.device = int16_t(device), .protocol = protocol, .vendor = driver});
  }
  // What waits, without the time stamps.
  std::vector<Bytes> ReadAll() {
    std::vector<Bytes> messages;
    std::array<uint8_t, 1825> buffer;
    for (int16_t size; (size = ReadMessage(buffer)) > 0;)
      messages.emplace_back(buffer.begin() + 4, buffer.begin() + size);
    return messages;
  }
};

std::string Steer(const char* command) {
  const Library driver("SIMTRUCK");
  std::array<char, 200> answer{};
  driver.Find<int16_t(const char*, char*, int32_t)>("SimulatorCommand")(command, answer.data(), answer.size());
  return answer.data();
}

const Bytes AskVersion = {1, 0xAC, 0xFE, 0x80, 0x02};
const Bytes VersionAnswer = {0x80, 0xFE, 0xAC, 0x02, 0x60, '1', '0', '2', 'A'};

}  // namespace

TEST(Binder, AnswersFixedCodesWithoutADriverOrClient) {
  struct Case {
    const char* what;
    Rp1210Binder::Client client;
  };
  const Case cases[] = {
      {"no driver of this name", {.device = 1, .protocol = "J1708", .vendor = "NOWHERE"}},
      {"a library that is no driver", {.device = 1, .protocol = "J1708", .vendor = "libplatform"}},
      {"no name", {.device = 1, .protocol = "J1708"}},
      {"no device", {.protocol = "J1708", .vendor = "SIMTRUCK"}},
  };
  std::array<uint8_t, 16> buffer{};
  for (const auto& [what, client] : cases) {
    Rp1210Binder binder;
    EXPECT_EQ(binder.LoadAndConnect(client), 128) << what;
    EXPECT_FALSE(binder.IsConnected()) << what;
    EXPECT_EQ(binder.ReadMessage(buffer), -128) << what;
    EXPECT_EQ(binder.SendMessage(buffer), -128) << what;
    EXPECT_EQ(binder.EchoOn(), 128) << what;
    EXPECT_EQ(binder.GetHardwareStatus(buffer), 128) << what;
    EXPECT_EQ(binder.ClientDisconnect(), 128) << what;
    std::string text = "as before";
    EXPECT_EQ(binder.GetErrorMsg(128, text), 154) << what;
    EXPECT_EQ(text, "as before") << what;
  }
}

TEST(Binder, DemandsOnlyWhatItsUserNeeds) {
  const Rp1210Binder::Client client{.device = 1, .protocol = "CAN", .vendor = "FIVECALLS"};
  Rp1210Binder all;
  EXPECT_EQ(all.LoadAndConnect(client), 128);
  Rp1210Binder messagesOnly(Rp1210Binder::EntryPoints::MessagesOnly);
  EXPECT_EQ(messagesOnly.LoadAndConnect(client), 7);
  EXPECT_EQ(messagesOnly.EchoOn(), 0);
  std::string text;
  EXPECT_EQ(messagesOnly.GetErrorMsg(128, text), 154);
}

TEST(Binder, TellsTheDriversTextsAfterARefusalAndADisconnect) {
  Rp1210Binder binder;
  EXPECT_EQ(binder.LoadAndConnect({.device = 99, .protocol = "J1708", .vendor = "SIMTRUCK"}), 134);
  std::string text;
  EXPECT_EQ(binder.GetErrorMsg(134, text), 0);
  EXPECT_EQ(text, "The device is not valid.");
  EXPECT_EQ(binder.GetErrorMsg(999, text), 154);

  ASSERT_EQ(SetUpSuite(), "");
  EXPECT_EQ(binder.TimeStampWeight(), 1);
  EXPECT_LE(binder.LoadAndConnect({.device = 1, .protocol = "J1708", .vendor = "SIMTRUCK"}), 127);
  EXPECT_EQ(binder.TimeStampWeight(), 1000);
  EXPECT_EQ(binder.ClientDisconnect(), 0);
  EXPECT_EQ(binder.ClientDisconnect(), 128);
  EXPECT_EQ(binder.ReadVersion().apiMajor, "2");
}

// What the adapter form offers can be connected, and the simulated units' keys can be made.
TEST(Installation, FitsTheDriver) {
  ASSERT_EQ(SetUpSuite(), "");
  EXPECT_EQ(InstalledDrivers().size(), 3);
  for (const QString& name : InstalledDrivers()) {
    const DriverImplementation driver = ReadDriver(name);
    EXPECT_EQ(driver.protocols.size(), 3u) << name.toStdString();
    for (const DriverProtocol& protocol : driver.protocols) {
      EXPECT_EQ(protocol.devices, driver.deviceNumbers);
      for (const QString& device : protocol.devices) {
        Adapter adapter(driver.Device(device).id.toInt(), protocol.name.toUtf8(), name.toUtf8());
        EXPECT_EQ(adapter.TimeStampWeight(), 1000);
      }
    }
  }
  for (const QString& family : IniFile::Sections("ECUKEYS.INI"))
    for (const QString& rule : IniFile::Keys("ECUKEYS.INI", family))
      if (rule.contains("Key")) {
        EXPECT_TRUE(EcuSettings(family).Key(Bytes{1, 2}, rule)) << (family + ' ' + rule).toStdString();
      }
}

TEST(Driver, EchoesOnceBeforeTheAnswer) {
  const ManualClock clock;
  Adapter tool(Truck, "J1708"), other(Truck, "J1708"), elsewhere(Trailer, "J1708");
  ASSERT_EQ(tool.EchoOn(), 0);
  ASSERT_EQ(tool.SendMessage(AskVersion), 0);

  Bytes echo(AskVersion), answer(VersionAnswer);
  echo[0] = 1;  // own message, in place of the priority
  answer.insert(answer.begin(), 0);
  EXPECT_THAT(tool.ReadAll(), ElementsAre(echo, answer));
  EXPECT_THAT(other.ReadAll(), ElementsAre(Bytes(AskVersion.begin() + 1, AskVersion.end()), VersionAnswer));
  EXPECT_THAT(elsewhere.ReadAll(), IsEmpty());

  ASSERT_EQ(tool.SendSwitch(Rp1210Command::Echo, false), 0);
  ASSERT_EQ(tool.SendMessage(AskVersion), 0);
  EXPECT_THAT(tool.ReadAll(), ElementsAre(VersionAnswer));
}

TEST(Driver, LetsPassWhatTheFiltersName) {
  const ManualClock clock;
  Adapter tool(Truck, "J1708");
  const auto ask = [&] {
    tool.SendMessage(AskVersion);
    return tool.ReadAll().size();
  };
  EXPECT_EQ(ask(), 1u);
  tool.SendCommand(Rp1210Command::J1708Filter, Bytes{0x88});
  EXPECT_EQ(ask(), 0u) << "a filter narrows what passed before";
  tool.SendCommand(Rp1210Command::J1708Filter, Bytes{0x80});
  EXPECT_EQ(ask(), 1u);
  tool.SendSwitch(Rp1210Command::MessageReceive, false);
  EXPECT_EQ(ask(), 0u);
  tool.SendSwitch(Rp1210Command::MessageReceive, true);
  tool.SendCommand(Rp1210Command::AllFiltersDiscard);
  EXPECT_EQ(ask(), 0u);

  Adapter can(Truck, "CAN");
  Steer("frame CAN 18DAF12A 1 2");
  EXPECT_THAT(can.ReadAll(), ElementsAre(Bytes{1, 0x18, 0xDA, 0xF1, 0x2A, 1, 2}));
  ASSERT_EQ(can.SendCommand(Rp1210Command::CanFilter, Bytes{1, 0x1F, 0xFF, 0xFF, 0xFF, 0x18, 0xDA, 0xF1, 0x2A}), 0);
  Steer("frame CAN 18DAF12B 1");
  Steer("frame CAN 18DAF12A 2");
  EXPECT_THAT(can.ReadAll(), ElementsAre(Bytes{1, 0x18, 0xDA, 0xF1, 0x2A, 2}));
  EXPECT_EQ(can.SendCommand(Rp1210Command::CanFilter, Bytes{1, 2, 3}), 144);
  EXPECT_EQ(can.SendMessage(Bytes{1, 2}), -144);
}

// A driver that handed out a buffer's worth of a longer message would scramble what follows it.
TEST(Driver, RefusesABufferThatIsTooSmall) {
  const ManualClock clock;
  Adapter tool(Truck, "J1708");
  tool.SendMessage(AskVersion);
  std::array<uint8_t, 8> small{};
  EXPECT_EQ(tool.ReadMessage(small), -141);
}

TEST(Driver, SendsPeriodicFramesByTheClock) {
  ASSERT_EQ(SetUpSuite(), "");
  ManualClock clock;
  Adapter viewer(Truck, "J1939", "QTXRP32"), j1708(Truck, "J1708", "NORPLC32");
  ASSERT_EQ(viewer.EchoOn(), 0);
  EXPECT_THAT(viewer.ReadAll(), IsEmpty());
  clock.Advance(1000);
  viewer.ReadAll();  // the groups set in one after the other
  clock.Advance(1000);

  std::array<uint8_t, 1825> buffer;
  std::set<uint32_t> moments;
  std::map<std::pair<uint32_t, int>, int> counts;
  uint32_t last = 0;
  Bytes faults;
  for (int16_t size; (size = viewer.ReadMessage(buffer)) > 0;) {
    const auto frame = ParseJ1939(View(buffer).first(size), true);
    ASSERT_TRUE(frame);
    EXPECT_GE(frame->timeStamp, last);
    last = frame->timeStamp;
    moments.insert(last % 100);
    ++counts[{frame->pgn, frame->source}];
    if (frame->pgn == 65226) faults = frame->data;
  }
  EXPECT_EQ(last, 2000u);
  EXPECT_GT(moments.size(), 15u) << "a viewer that shows the newest frame now and then sees many groups";
  EXPECT_EQ((counts[{61444, 0}]), 10);
  EXPECT_EQ((counts[{1035, 42}]), 20);
  EXPECT_EQ((counts[{0, 11}]), 40);
  EXPECT_EQ((counts[{65268, 11}]), 6);
  EXPECT_EQ(faults.size(), 14u);
  EXPECT_EQ(Bytes(faults.begin() + 2, faults.begin() + 6), (Bytes{0x7F, 0x02, 0x02, 0x04}))
      << "SPN 639, FMI 2, 4 times";
}

TEST(Driver, ServesSeveralThreadsAtOnce) {
  constexpr int Requests = 300;
  const auto countAnswers = [](const char* protocol, const Bytes& request) {
    Adapter tool(Truck, protocol);
    size_t answers = 0;
    for (int i = 0; i < Requests; ++i) {
      EXPECT_EQ(tool.SendMessage(request), 0);
      answers += tool.ReadAll().size();
    }
    return answers;
  };
  const ManualClock clock;
  size_t onJ1939 = 0;
  std::thread other([&] { onJ1939 = countAnswers("J1939", {0, 0xEA, 0, 6, 0xF9, 0, 0xEB, 0xFE, 0}); });
  EXPECT_EQ(countAnswers("J1708", AskVersion), size_t(Requests));
  other.join();
  EXPECT_EQ(onJ1939, size_t(Requests));
}

TEST(Driver, AnswersRequestsOnJ1939) {
  const ManualClock clock;
  Adapter tool(Truck, "J1939");
  const auto ask = [&](uint8_t destination, Bytes pgn) {
    Bytes message = {0x00, 0xEA, 0x00, 6, 0xF9, destination};
    message.insert(message.end(), pgn.begin(), pgn.end());
    EXPECT_EQ(tool.SendMessage(message), 0);
    std::vector<J1939Frame> frames;
    for (Bytes answer : tool.ReadAll()) {
      answer.insert(answer.begin(), 4, 0);
      frames.push_back(*ParseJ1939(answer, false));
    }
    return frames;
  };
  EXPECT_EQ(tool.SendCommand(Rp1210Command::ProtectJ1939Address, Bytes{0xF9, 0x80, 0, 0x1D, 0, 5, 0xC0, 0, 0, 0}), 0);

  const auto claims = ask(0xFF, {0x00, 0xEE, 0x00});
  EXPECT_EQ(claims.size(), 8u);
  for (const auto& claim : claims) EXPECT_EQ(claim.data.size(), 8u);

  const auto component = ask(0, {0xEB, 0xFE, 0x00});
  ASSERT_EQ(component.size(), 1u);
  EXPECT_EQ(std::string(component[0].data.begin(), component[0].data.end()), "ABC*X1*123*7*");

  const auto refused = ask(15, {0xDA, 0xFE, 0x00});
  ASSERT_EQ(refused.size(), 1u);
  EXPECT_EQ(refused[0].pgn, 0xE800u);
  EXPECT_EQ(refused[0].data, (Bytes{1, 0xFF, 0xFF, 0xFF, 0xFF, 0xDA, 0xFE, 0x00}));
}

TEST(Driver, ListsTheOtherControlUnitsOnJ1708) {
  const ManualClock clock;
  Adapter tool(Truck, "J1708");
  tool.SendMessage(Bytes{8, 0xAC, 0x00, 0xF3});
  const auto answers = tool.ReadAll();
  Bytes whole;  // of the transmission's sections
  for (const Bytes& answer : answers)
    if (answer[0] == 0x82) {
      EXPECT_EQ(answer[1], 0xC0);
      EXPECT_EQ(answer[3], 0xF3);
      whole.insert(whole.end(), answer.begin() + 5, answer.end());
    }
  EXPECT_THAT(answers,
              testing::Contains(Bytes{0x80, 0xF3, 11, 0x80, 'A', 'B', 'C', '*', 'X', '1', '*', '1', '2', '3'}));
  ASSERT_FALSE(whole.empty());
  EXPECT_EQ(whole[0], whole.size() - 1);
  EXPECT_EQ(std::string(whole.begin() + 2, whole.end()), "XYZ*GEARBOX 12*900123*7");
}

TEST(Driver, KeepsWhatAToolWrites) {
  const ManualClock clock;
  Adapter tool(Truck, "J1708");
  const auto ask = [&](Bytes command) {
    command.insert(command.begin(), {1, 0xAC, 0xFE, 0x80});
    tool.SendMessage(command);
    const auto answers = tool.ReadAll();
    return answers.empty() ? Bytes{} : Bytes(answers[0].begin() + 3, answers[0].end());
  };
  EXPECT_EQ(ask({0x14, 39}), (Bytes{0x14, 0, 0}));
  EXPECT_EQ(ask({0x24, 39, 0x32, 0x01}), Bytes{4});
  EXPECT_EQ(ask({0x14, 39}), (Bytes{0x14, 0x32, 0x01}));

  // Another program writes to the same unit.
  QFile memory(SuiteRoot::Path() + "/simulator/vehicle1/engine-j1708.txt");
  ASSERT_TRUE(memory.open(QFile::Append));
  memory.write("EEPROM 39 55 66\nEEPROM 40 77");
  memory.close();
  EXPECT_EQ(ask({0x14, 39}), (Bytes{0x14, 0x55, 0x66}));
  EXPECT_EQ(ask({0x14, 40}), (Bytes{0x14, 0, 0})) << "its second line isn't complete yet";
}

TEST(Steering, ChangesWhatAUnitAnswers) {
  ManualClock clock;
  Adapter tool(Truck, "J1708");
  const auto ask = [&](Bytes command) {
    command.insert(command.begin(), {1, 0xAC, 0xFE, 0x80});
    tool.SendMessage(command);
    std::vector<Bytes> answers;
    for (const Bytes& answer : tool.ReadAll())
      if (answer[1] == 0xFE) answers.emplace_back(answer.begin() + 3, answer.end());
    return answers;
  };
  const Bytes refused = {5}, accepted = {4};
  EXPECT_EQ(Steer("engine-j1708 silent"), "ok");
  EXPECT_THAT(ask({0x14, 1}), IsEmpty());
  EXPECT_EQ(Steer("engine-j1708 back"), "ok");
  EXPECT_EQ(Steer("engine-j1708 memory EEPROM 1 12 34"), "ok");
  EXPECT_EQ(Steer("engine-j1708 memory EEPROM 1"), "12 34");
  EXPECT_THAT(ask({0x14, 1}), ElementsAre(Bytes{0x14, 0x12, 0x34}));
  Steer("engine-j1708 refuse 14");
  EXPECT_THAT(ask({0x14, 1}), ElementsAre(refused));
  EXPECT_THAT(ask({0x09}), ElementsAre(accepted));
  Steer("engine-j1708 refuse EEPROM 2");
  EXPECT_THAT(ask({0x24, 2, 0, 0}), ElementsAre(refused));
  Steer("engine-j1708 accept");
  EXPECT_THAT(ask({0x24, 2, 0, 0}), ElementsAre(accepted));
  Steer("engine-j1708 late 300");
  EXPECT_THAT(ask({0x09}), IsEmpty());
  Steer("engine-j1708 late 0");
  EXPECT_THAT(ask({0x14, 1}), IsEmpty()) << "it overtakes nothing";
  clock.Advance(300);
  EXPECT_THAT(tool.ReadAll(), ElementsAre(Bytes{0x80, 0xFE, 0xAC, 4}, Bytes{0x80, 0xFE, 0xAC, 0x14, 0x12, 0x34}));
  Steer("restore");

  Steer("engine-j1708 fault 1 3 active 5");
  Steer("engine-j1708 fault 2 4 stored");
  tool.SendMessage(Bytes{8, 0xAC, 0x80, 0xC2, 0x80});
  EXPECT_THAT(tool.ReadAll(), ElementsAre(Bytes{0x80, 0xC2, 6, 1, 0xB3, 5, 2, 0xF4, 1}));
  tool.SendMessage(Bytes{1, 0xAC, 0xC3, 3, 0x80, 1, 0xB0});
  EXPECT_THAT(tool.ReadAll(), ElementsAre(Bytes{0x80, 0xC4, 2, 1, 0x80}));

  Steer("read 142");
  std::array<uint8_t, 100> buffer;
  EXPECT_EQ(tool.ReadMessage(buffer), -142);
  Steer("read 0");
  Steer("connect 135");
  Rp1210Binder next;
  EXPECT_EQ(next.LoadAndConnect({.device = 1, .protocol = "J1708", .vendor = "SIMTRUCK"}), 135);
  EXPECT_THAT(Steer("nobody silent"), testing::StartsWith("error"));
  EXPECT_THAT(Steer("engine-j1708 dance"), testing::StartsWith("error"));
  EXPECT_EQ(Steer("restore"), "ok");
}

TEST(Steering, FollowsItsFile) {
  const ManualClock clock;
  Adapter tool(Truck, "J1708");
  const auto answers = [&] {
    tool.SendMessage(AskVersion);
    return tool.ReadAll().size();
  };
  const auto write = [](const char* text, QFile::OpenMode mode = QFile::Truncate) {
    QFile file(SuiteRoot::Path() + "/simulator.txt");
    ASSERT_TRUE(file.open(QFile::WriteOnly | mode));
    file.write(text);
  };
  write("# a silent engine\nengine-j1708 silent\n");
  EXPECT_EQ(answers(), 0u);
  write("engine-j1708 back\n", QFile::Append);
  EXPECT_EQ(answers(), 1u);
  write("engine-j1708 silent");
  EXPECT_EQ(answers(), 0u);
  QFile::remove(SuiteRoot::Path() + "/simulator.txt");
  EXPECT_EQ(answers(), 1u);
}
