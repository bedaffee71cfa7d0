#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <QCoreApplication>
#include <QFile>
#include <QSharedMemory>
#include <QtEndian>
#include <deque>

#include "com/ecu_listing/ecu_listing_server.h"
#include "com/rp1210_adapter/rp1210_adapter.h"
#include "platform/clock.h"
#include "platform/component.h"
#include "platform/root.h"
#include "platform/suite_setup/setup.h"

namespace {

using ::testing::ElementsAre;
using ::testing::IsSupersetOf;

// A link on which stands what a test puts there.
class FakeDriver : public Rp1210Binder {
 public:
  int16_t ReadMessage(std::span<uint8_t> buffer, bool) override {
    const std::lock_guard lock(mutex_);
    if (received_.empty()) return whenEmpty;
    const Bytes message = received_.front();
    received_.pop_front();
    std::ranges::copy(message, buffer.begin());
    return int16_t(message.size());
  }
  int16_t SendMessage(View message, bool, bool) override {
    const std::lock_guard lock(mutex_);
    sent_.emplace_back(message.begin(), message.end());
    return 0;
  }
  void Receive(const Bytes& frame, uint32_t timeStamp) {
    Bytes message(4);
    qToBigEndian(timeStamp, message.data());
    message.insert(message.end(), frame.begin(), frame.end());
    const std::lock_guard lock(mutex_);
    received_.push_back(message);
  }
  std::vector<Bytes> Sent() {
    const std::lock_guard lock(mutex_);
    return std::exchange(sent_, {});
  }

  std::atomic<int16_t> whenEmpty = 0;

 private:
  std::mutex mutex_;
  std::deque<Bytes> received_;
  std::vector<Bytes> sent_;
};

struct ListingTest : ::testing::Test {
  ListingTest() {
    Call(*listing, "SetRp1210Comp", adapter);
    Call(*listing, "StartReading");
  }
  void Receive(const std::vector<Bytes>& frames) {
    for (const Bytes& frame : frames) driver->Receive(frame, 1000000);  // microseconds
    clock.Advance(2);
  }
  QVariantList Listed() { return Call(*listing, "GetECUVandrel").toList(); }

  int argumentCount = 0;
  QCoreApplication application{argumentCount, nullptr};
  ManualClock clock{100000};
  FakeDriver* driver = new FakeDriver;
  std::shared_ptr<QObject> adapter = std::make_shared<Rp1210Adapter>(std::unique_ptr<Rp1210Binder>(driver));
  std::shared_ptr<QObject> listing = CreateComponent("Vandrel.Vandrel.1");
};

Bytes operator+(Bytes bytes, const char* text) {
  bytes.insert(bytes.end(), text, text + strlen(text));
  return bytes;
}

QVariant Row(int mid, const char* software, const char* component, int row) {
  return QVariantList{mid, " ", software, component, row};
}

TEST_F(ListingTest, ListsWhoIsHeardWithItsIdentity) {
  struct Case {
    const char* what;
    bool echo;
    std::vector<Bytes> frames;
    QVariantList rows;
  };
  const Case cases[] = {
      {"it only broadcasts", false, {{137, 1, 2}, {136, 194, 0}}, {Row(136, " ", " ", 0), Row(137, " ", " ", 1)}},
      {"its first word is the answer",
       false,
       {Bytes{128, 243, 11, 128} + "ABC*X1*123"},
       {Row(128, " ", "ABC*X1*123", 0)}},
      {"software", false, {Bytes{128, 234, 8} + "ENG 4.21"}, {Row(128, "ENG 4.21", " ", 0)}},
      {"the last answer counts", false, {Bytes{128, 234, 1} + "A", Bytes{128, 234, 1} + "B"}, {Row(128, "B", " ", 0)}},
      {"another parameter follows", false, {Bytes{128, 234, 1} + "AT!"}, {Row(128, "A", " ", 0)}},
      {"the count lies", false, {Bytes{128, 234, 99} + "A"}, {Row(128, "A", " ", 0)}},
      {"nothing behind the PID",
       false,
       {{128, 234}, {128, 243}, {128, 243, 1}, {128, 243, 1, 128}},
       {Row(128, " ", " ", 0)}},
      {"echo bytes",
       true,
       {Bytes{0, 128, 234, 1} + "A", {1, 172, 0, 243}},
       {Row(128, "A", " ", 0), Row(172, " ", " ", 1)}},
      {"sections of two control units mix",
       false,
       {Bytes{130, 192, 6, 243, 0x10, 8, 130} + "XY", Bytes{131, 192, 6, 243, 0x10, 8, 131} + "AB",
        Bytes{130, 192, 7, 243, 0x11} + "Z*123", Bytes{131, 192, 7, 243, 0x11} + "C*456"},
       {Row(130, " ", "XYZ*123", 0), Row(131, " ", "ABC*456", 1)}},
  };
  for (const auto& [what, echo, frames, rows] : cases) {
    listing = CreateComponent("Vandrel.Vandrel");
    adapter->setProperty("EchoOn", int(echo));
    Call(*listing, "SetRp1210Comp", adapter);
    Call(*listing, "StartReading");
    Receive({{200, 1}});
    Call(*listing, "StartVandrel");
    Receive(frames);
    Call(*listing, "StopVandrel");
    Receive({{201, 1}});
    EXPECT_EQ(Listed(), rows) << what;
    EXPECT_EQ(Call(*listing, "GetECUVandrelCount"), rows.size()) << what;
  }
}

TEST_F(ListingTest, ListsForSixMinutes) {
  Call(*listing, "StartVandrel");
  Receive({{128, 1}});
  Call(*listing, "StopReading");
  clock.Advance(369000);
  Call(*listing, "StartReading");
  Receive({{130, 1}, Bytes{128, 234, 1} + "A"});
  EXPECT_EQ(Listed(), QVariantList{Row(128, "A", " ", 0)});
  Call(*listing, "StartVandrel");
  Receive({{130, 1}});
  EXPECT_EQ(Listed().size(), 2);
}

TEST_F(ListingTest, AsksForOneParameterAfterAnother) {
  const auto asked = [&](int64_t time) {
    clock.Advance(time);
    return driver->Sent();
  };
  Call(*listing, "StopReading");
  Call(*listing, "StartVandrel");
  EXPECT_THAT(asked(4999), ElementsAre());
  EXPECT_THAT(asked(15001),
              ElementsAre(Bytes{8, 172, 0, 243}, Bytes{8, 172, 0, 234}, Bytes{8, 172, 0, 237}, Bytes{8, 172, 0, 243}));
  Call(*listing, "PauseVandrel");
  EXPECT_THAT(asked(60000), ElementsAre());
  Call(*listing, "SetVandrelID", 128);
  Call(*listing, "SetVandrelDelay", 1000);
  Call(*listing, "ResumeVandrel");
  EXPECT_THAT(asked(1500), ElementsAre(Bytes{8, 128, 0, 234}, Bytes{8, 128, 0, 237}));
  Call(*listing, "SetVandrelDelay", -1);
  EXPECT_THAT(asked(60000), ElementsAre(Bytes{8, 128, 0, 243})) << "then it waits for ever";
  Call(*listing, "StopVandrel");
  EXPECT_THAT(asked(60000), ElementsAre());

  Call(*listing, "SetProtocol", 1);
  Call(*listing, "SetRp1210Comp", adapter);
  Call(*listing, "StartVandrel");
  EXPECT_THAT(asked(60000), ElementsAre()) << "J1939";
  EXPECT_EQ(Call(*listing, "GetECUVandrelCount"), 0);
}

TEST_F(ListingTest, TellsMessagesThatPassTheFilters) {
  QList<QByteArray> told;
  QObject::connect(qobject_cast<EcuListingServer*>(listing.get()), &EcuListingServer::ProtocolMessageHandler,
                   [&](const QByteArray& message, int length) {
                     EXPECT_EQ(message.size(), length);
                     told.append(message);
                   });
  const auto isTold = [&](const Bytes& frame) {
    Receive({frame});
    application.processEvents();
    return !std::exchange(told, {}).isEmpty();
  };
  const Bytes antilock = {136, 243, 0, 0, 7}, antilockSpeed = {136, 84, 1}, engine = {128, 243, 0};
  EXPECT_FALSE(isTold(engine)) << "nothing is told until the client wants it";
  Call(*listing, "ResumeMessagePost");

  struct Step {
    const char* member;
    int sender, parameter, protocol;
    bool antilock, antilockSpeed, engine;
  };
  const Step steps[] = {
      {"ClearFilter", 1, 1, 0, true, true, true},       {"SetFilter", 136, -1, 0, true, true, false},
      {"SetFilter", 136, 243, 0, true, false, false},   {"SetFilter", 128, 243, 0, true, false, true},
      {"ClearFilter", 128, -1, 0, true, false, false},  {"ClearFilter", 136, 243, 0, true, true, true},
      {"SetFilter", 5, 0xFECA, 1, false, false, false}, {"SetFilter", 136, -1, 2, false, false, false},
      {"ClearFilter", -1, 7, 1, true, true, true},
  };
  for (const auto& [member, sender, parameter, protocol, seesAntilock, seesSpeed, seesEngine] : steps) {
    Call(*listing, member, sender, parameter, protocol);
    const std::string step = std::string(member) + ' ' + std::to_string(sender) + ' ' + std::to_string(parameter);
    EXPECT_EQ(isTold(antilock), seesAntilock) << step;
    EXPECT_EQ(isTold(antilockSpeed), seesSpeed) << step;
    EXPECT_EQ(isTold(engine), seesEngine) << step;
  }
  Receive({antilock});
  application.processEvents();
  EXPECT_EQ(told, QList{QByteArray("\0\0\x03\xE8\x88\xF3\0\0\7", 9)}) << "also behind its zeros";
  told.clear();
  Call(*listing, "PauseMessagePost");
  EXPECT_FALSE(isTold(engine));
}

TEST(SharedMessageRing, KeepsTheLatestLines) {
  const auto ring = std::make_unique<SharedMessageRing>();
  ring->Add("first");
  EXPECT_EQ(ring->newest, 1u);
  EXPECT_STREQ(ring->lines[1], "first");
  EXPECT_EQ(ring->lengths[1], 5u);
  for (int i = 2; i <= 501; ++i) ring->Add(std::to_string(i));
  EXPECT_EQ(ring->newest, 1u);
  EXPECT_EQ(ring->oldest, 2u);
  EXPECT_STREQ(ring->lines[250], "250") << "beyond the place where it once destroyed itself";
  ring->Add(std::string(5000, 'x'));
  EXPECT_EQ(ring->lengths[2], SharedMessageRing::LineSize - 1);
  EXPECT_STREQ(ring->lines[3], "3");
}

TEST_F(ListingTest, LogsEachMessageUntilItIsReleased) {
  const QString file = SuiteRoot::ProgramFolder() + "/bus.log", ringName = SuiteRoot::Path();
  const auto logged = [&] {
    QFile log(file);
    EXPECT_TRUE(log.open(QIODevice::ReadOnly));
    return log.readAll();
  };
  EXPECT_EQ(Call(*listing, "StartLogging", SuiteRoot::ProgramFolder() + "/none/bus.log", ""), 1);
  EXPECT_EQ(Call(*listing, "StartLogging", file, ringName), 0);
  Receive({{128, 1}, {128, 2}});
  QSharedMemory memory(ringName);
  ASSERT_TRUE(memory.attach(QSharedMemory::ReadOnly));
  const auto* ring = static_cast<const SharedMessageRing*>(memory.constData());
  EXPECT_EQ(ring->newest, 2u);
  EXPECT_STREQ(ring->lines[2], "1000 -  128 002");
  Call(*listing, "StopLogging");
  Receive({{128, 3}});
  EXPECT_EQ(logged(), "1000 -  128 001\r\n1000 -  128 002\r\n");

  Call(*listing, "StartLogging", file, "");
  Call(*listing, "ConvertDecimal", 0);
  Call(*listing, "StartVandrel");
  Receive({{128, 4}});
  listing.reset();
  EXPECT_EQ(logged(), "1000 -  128 001\r\n1000 -  128 002\r\n1000 -  80 04\r\n");
}

// What the object knows of one control unit.
QVariantList Known(QObject& listing, int address) { return Call(listing, "GetGenECUInfo", address, 0).toList(); }

TEST_F(ListingTest, KeepsIdentitiesOfJ1708WhileItLogs) {
  const Bytes answer = Bytes{130, 243, 15, 136} + "ABC*X1*123*7";
  Receive({answer});
  EXPECT_EQ(Call(*listing, "GetECUCount"), 0);
  EXPECT_THROW(Known(*listing, 136), ComponentError);
  Call(*listing, "StartLogging", "", SuiteRoot::Path());
  Receive({answer, Bytes{130, 234, 40} + "\x01 GEARBOX SOFTWARE 12.345*X"});
  EXPECT_EQ(Call(*listing, "GetECUCount"), 2);
  EXPECT_EQ(Known(*listing, 136), QVariantList({"136", "ABC", "X1", "123", ""}));
  EXPECT_EQ(Known(*listing, 130), QVariantList({"130", "", "", "", "GEARBOX SOFTWARE 12."}));
  EXPECT_EQ(Call(*listing, "GetGenECUInfo", -1, 1).toList()[0], "136");
  EXPECT_THROW(Call(*listing, "GetGenECUInfo", -1, 2), ComponentError);
  Call(*listing, "RequestComponentInfo");
  EXPECT_THAT(driver->Sent(), ElementsAre(Bytes{8, 172, 0, 243}, Bytes{8, 172, 0, 234}));
}

// A J1939 message with its PGN, sender and destination.
Bytes Message(uint32_t pgn, uint8_t source, uint8_t destination, const Bytes& data) {
  Bytes message = {uint8_t(pgn), uint8_t(pgn >> 8), uint8_t(pgn >> 16), 6, source, destination};
  message.insert(message.end(), data.begin(), data.end());
  return message;
}

TEST_F(ListingTest, AsksJ1939ControlUnitsForTheirIdentity) {
  const Bytes name = {1, 2, 3, 4, 5, 6, 7, 8}, otherName = {1, 2, 3, 4, 5, 6, 7, 9};
  const Bytes claimRequest = {0, 0xEA, 0, 6, 0xF9, 0xFF, 0, 0xEE, 0};
  const auto componentRequest = [](uint8_t address) { return Bytes{0, 0xEA, 0, 6, 0xF9, address, 0xEB, 0xFE, 0}; };
  const auto softwareRequest = [](uint8_t address) { return Bytes{0, 0xEA, 0, 6, 0xF9, address, 0xDA, 0xFE, 0}; };
  const auto asked = [&] {
    Call(*listing, "RequestComponentInfo");
    return driver->Sent();
  };
  Call(*listing, "SetProtocol", 1);
  Call(*listing, "StartLogging", "", SuiteRoot::Path());
  EXPECT_THAT(asked(), ElementsAre(claimRequest));
  Receive({Message(0xEE00, 11, 255, name), Message(0xEE00, 3, 255, name), Message(0xEE00, 249, 255, name),
           Message(0xFEEB, 33, 255, Bytes() + "nobody*claimed*this")});
  EXPECT_EQ(Call(*listing, "GetECUCount"), 2);
  EXPECT_EQ(Known(*listing, 11),
            QVariantList({"11", "Not Available", "Not Available", "Not Available", "Not Available"}));
  EXPECT_THAT(asked(), ElementsAre(componentRequest(3), componentRequest(11)));
  const Bytes refusal = {1, 255, 255, 255, 255, 0xEB, 0xFE, 0}, busy = {3, 255, 255, 255, 255, 0xDA, 0xFE, 0};
  Receive({Message(0xFEEB, 11, 255, Bytes() + "ABC*X1*123*7*"), Message(0xE800, 3, 249, refusal),
           Message(0xE800, 3, 249, busy), Message(0xFEDA, 11, 255, Bytes{1} + "4.21*")});
  EXPECT_EQ(Known(*listing, 11), QVariantList({"11", "ABC", "X1", "123", "4.21"}));
  EXPECT_EQ(Known(*listing, 3), QVariantList({"3", "Unsupported", "Unsupported", "Unsupported", "Not Available"}));
  EXPECT_THAT(asked(), ElementsAre(softwareRequest(3)));

  // A new cycle every 15 seconds. After the fifth, who hasn't answered is given up.
  Receive({Message(0xEE00, 11, 255, name)});
  EXPECT_THAT(asked(), ElementsAre());
  Call(*listing, "StopReading");
  for (int request = 2; request <= 5; ++request) {
    clock.Advance(15001);
    EXPECT_THAT(asked(), ElementsAre(claimRequest));
    EXPECT_EQ(asked().size(), request < 5 ? 1u : 0u) << "the component of address 3 in cycle " << request;
    EXPECT_EQ(asked().size(), request < 5 ? 1u : 0u) << "its software";
  }
  Call(*listing, "StartReading");
  Receive({Message(0xEE00, 11, 255, otherName)});
  EXPECT_EQ(Known(*listing, 11)[1], "Not Available") << "another control unit at this address";
}

TEST_F(ListingTest, TellsItsOwnAddressToWhoAsks) {
  const Bytes addresses = {0, 0xEE, 0};
  struct Case {
    const char* what;
    Bytes message;
    bool isAnswered;
  };
  const Case cases[] = {
      {"everyone is asked", Message(0xEA00, 11, 255, addresses), true},
      {"this address is asked", Message(0xEA00, 11, 249, addresses), true},
      {"its own request comes back", Message(0xEA00, 249, 255, addresses), true},
      {"another one is asked", Message(0xEA00, 249, 11, addresses), false},
      {"something else is asked for", Message(0xEA00, 11, 255, {0xEB, 0xFE, 0}), false},
      {"nothing is asked for", Message(0xEA00, 11, 255, {}), false},
  };
  Call(*listing, "SetProtocol", 1);
  Call(*listing, "StartLogging", "", SuiteRoot::Path());
  for (const auto& [what, message, isAnswered] : cases) {
    Receive({message});
    const std::vector<Bytes> claim = {{0, 0xEE, 0, 6, 0xF9, 0xFF, 0, 0, 0xE0, 0xFF, 0, 0xFF, 0xFF, 0}};
    EXPECT_EQ(driver->Sent(), isAnswered ? claim : std::vector<Bytes>()) << what;
  }
}

TEST_F(ListingTest, ReadsOnlyThroughAnAdapter) {
  Call(*listing, "StartVandrel");
  for (const auto& object : {std::make_shared<QObject>(), std::shared_ptr<QObject>()}) {
    Call(*listing, "SetRp1210Comp", object);
    Receive({{128, 1}});
    EXPECT_EQ(Listed().size(), 0);
  }
  Call(*listing, "PauseReading");
  Call(*listing, "SetRp1210Comp", adapter);
  clock.Advance(2);
  EXPECT_EQ(Listed().size(), 1) << "a new adapter is read at once";
}

TEST_F(ListingTest, KeepsTheAdapterThatItsClientReleases) {
  const std::weak_ptr<QObject> released = std::exchange(adapter, nullptr);
  ASSERT_FALSE(released.expired());
  Call(*listing, "StartVandrel");
  Receive({{128, 1}});
  EXPECT_EQ(Listed().size(), 1);
  listing.reset();
  EXPECT_TRUE(released.expired());
}

TEST_F(ListingTest, GoesOnWhenTheAdapterHadFailed) {
  constexpr int16_t HardwareNotResponding = -142;
  Call(*listing, "StartVandrel");
  driver->whenEmpty = HardwareNotResponding;
  clock.Advance(100);
  EXPECT_EQ(Listed().size(), 0);
  Receive({{128, 1}});
  EXPECT_EQ(Listed().size(), 1);
}

// The whole road, as a client takes it that knows only names.
TEST(Listing, FindsTheControlUnitsOfEachSimulatedVehicle) {
  ASSERT_EQ(SetUpSuite(), "");
  int argumentCount = 0;
  const QCoreApplication application(argumentCount, nullptr);
  ManualClock clock;
  for (int vehicle = 1; vehicle <= 5; ++vehicle) {
    const auto adapter = CreateComponent("Pontrel.RP1210"), listing = CreateComponent("Vandrel.Vandrel");
    ASSERT_LE(Call(*adapter, "Connect", vehicle, "J1708", "SIMTRUCK", 1024, 1024, 0).toUInt(), 127u);
    Call(*adapter, "SetAllFilterStatesToPass");
    Call(*listing, "SetProtocol", 0);
    Call(*listing, "SetRp1210Comp", adapter);
    Call(*listing, "SetVandrelDelay", 100);
    Call(*listing, "StartReading");
    Call(*listing, "StartVandrel");
    clock.Advance(1100);
    QVariantList found;
    for (const QVariant& row : Call(*listing, "GetECUVandrel").toList()) found.append(QVariant(row.toList().mid(0, 4)));
    EXPECT_THAT(found, IsSupersetOf({QVariant(QVariantList{128, " ", "ENG 4.21", "ABC*X1*123"}),
                                     QVariant(QVariantList{130, " ", " ", "XYZ*GEARBOX 12*900123*7"})}))
        << vehicle;
  }
}

}  // namespace
