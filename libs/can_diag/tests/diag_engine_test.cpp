#include "libs/can_diag/diag_engine.h"

#include <gtest/gtest.h>

#include <QDir>
#include <QFile>
#include <QRegularExpression>
#include <deque>

#include "platform/clock.h"
#include "platform/ini_file.h"
#include "platform/root.h"

namespace {

// What a control unit's frames do: each comes some milliseconds after the first frame of the request.
struct Frame {
  Bytes data;
  int delay = 0;
  uint32_t id = 0x18DAF12A;
};

struct FakeBus {
  ManualClock clock;
  std::deque<int16_t> connects, filters;   // results; 0 when none is left
  std::deque<std::vector<Frame>> answers;  // one list for each request
  std::vector<int> devices;                // that were tried
  std::vector<Bytes> sent;
  int clients = 0;
  int16_t disconnectResult = 0;
  bool throws = false;
  std::function<void()> onConnect = [] {};

  std::deque<std::pair<int64_t, Frame>> coming = {};
};

int16_t Next(std::deque<int16_t>& results) {
  if (results.empty()) return 0;
  const int16_t result = results.front();
  results.pop_front();
  return result;
}

class FakeAdapter : public Rp1210Binder {
 public:
  explicit FakeAdapter(FakeBus& bus) : bus_(bus) {}

  int16_t LoadAndConnect(const Client& client) override {
    bus_.onConnect();
    bus_.devices.push_back(client.device);
    const int16_t result = Next(bus_.connects);
    if (result == 0) ++bus_.clients;
    return result;
  }
  int16_t ClientDisconnect() override {
    --bus_.clients;
    return bus_.disconnectResult;
  }
  int16_t SendCommand(int16_t command, View) override {
    return command == int16_t(Rp1210Command::CanFilter) ? Next(bus_.filters) : 0;
  }
  int16_t SendMessage(View message, bool, bool) override {
    if (bus_.throws) throw std::runtime_error("driver");
    const Bytes frame(message.begin() + 5, message.end());
    bus_.sent.push_back(frame);
    if (frame[0] <= 0x10 && !bus_.answers.empty()) {
      for (const Frame& answer : bus_.answers.front()) bus_.coming.push_back({Clock::Now() + answer.delay, answer});
      bus_.answers.pop_front();
    }
    return 0;
  }
  int16_t ReadMessage(std::span<uint8_t> buffer, bool) override {
    if (bus_.coming.empty() || bus_.coming.front().first > Clock::Now()) {
      bus_.clock.Advance(1);
      return 0;
    }
    const Frame frame = bus_.coming.front().second;
    bus_.coming.pop_front();
    Bytes message = {
        0, 0, 0, 0, 1, uint8_t(frame.id >> 24), uint8_t(frame.id >> 16), uint8_t(frame.id >> 8), uint8_t(frame.id)};
    message.insert(message.end(), frame.data.begin(), frame.data.end());
    std::copy(message.begin(), message.end(), buffer.begin());
    return message.size();
  }

 private:
  FakeBus& bus_;
};

constexpr const char *Driver = "TESTCAN1", *DriverFile = "TESTCAN1.INI";

struct DiagEngineTest : testing::Test {
  DiagEngineTest() {
    QDir().mkpath(SuiteRoot::WindowsFolder());
    IniFile::Write(DriverFile, "VendorInformation", "Protocols", "1,3");
    IniFile::Write(DriverFile, "ProtocolInformation1", "ProtocolString", "J1939");
    IniFile::Write(DriverFile, "ProtocolInformation3", "ProtocolString", "can");
    IniFile::Write(DriverFile, "ProtocolInformation3", "Devices", "4,7");
  }

  int32_t Connect(int speed = 250) { return engine.Connect({8, Driver, speed}); }
  QString Speed() { return IniFile::ReadText(DriverFile, "ProtocolInformation3", "ProtocolParams"); }

  FakeBus bus;
  DiagEngine engine{[this] { return std::make_unique<FakeAdapter>(bus); }};
};

TEST_F(DiagEngineTest, TellsEachFailedConnectionAndLeavesNoClient) {
  struct Case {
    const char* what;
    std::deque<int16_t> connects, filters;
    int32_t result;
    std::vector<int> devices;
  };
  const Case cases[] = {
      {"at once", {}, {}, 0, {4}},
      {"the second device", {142}, {}, 0, {4, 7}},
      {"no device", {142, 142, 142}, {}, -500, {4, 7, 4}},
      {"filter refused once", {}, {144}, 0, {4, 4}},
      {"filter refused each time", {}, {144, 144, 144}, -144, {4, 4, 4}},
  };
  for (const auto& [what, connects, filters, result, devices] : cases) {
    bus.connects = connects;
    bus.filters = filters;
    bus.devices.clear();
    EXPECT_EQ(Connect(500), result) << what;
    EXPECT_EQ(bus.devices, devices) << what;
    EXPECT_EQ(bus.clients, result == 0) << what;
    EXPECT_EQ(Speed(), "500") << what;
    EXPECT_EQ(engine.Disconnect(), result == 0 ? 0 : -128) << what;
  }
}

TEST_F(DiagEngineTest, TriesTheDevicesThatTheDriverNames) {
  struct Case {
    std::optional<QString> named;
    std::vector<int> tried;
  };
  for (const auto& [named, tried] :
       {Case{"4,7,9", {4, 7, 4}}, Case{"4", {4, 4, 4}}, Case{std::nullopt, {100, 100, 100}}}) {
    IniFile::Write(DriverFile, "ProtocolInformation3", "Devices", named);
    bus.connects = {142, 142, 142};
    bus.devices.clear();
    EXPECT_EQ(Connect(), -250);
    EXPECT_EQ(bus.devices, tried);
  }
}

TEST_F(DiagEngineTest, RefusesWrongConnections) {
  EXPECT_EQ(engine.Connect({8, "ABC", 250}), -2);
  EXPECT_EQ(engine.Connect({8, nullptr, 250}), -2);
  EXPECT_EQ(engine.Connect({8, Driver, 125}), -2);
  EXPECT_EQ(engine.Connect({7, Driver, 250}), -1);
  EXPECT_EQ(engine.Connect({8, "NOFILE01", 250}), -3);
  EXPECT_EQ(bus.devices.size(), 0u);

  EXPECT_EQ(Connect(), 0);
  EXPECT_EQ(engine.Connect({8, "testcan1", 250}), 0);
  EXPECT_EQ(Connect(500), -4);
  EXPECT_EQ(bus.devices.size(), 1u);
}

TEST_F(DiagEngineTest, TellsWhenTheSpeedCannotBeWrittenBetweenAttempts) {
  bus.connects = {142, 142, 142};
  bus.onConnect = [] { QFile::remove(SuiteRoot::WindowsFolder() + '/' + DriverFile); };
  EXPECT_EQ(Connect(), -3);
}

TEST_F(DiagEngineTest, EndsUnconnectedAlsoWhenTheDriverRefuses) {
  EXPECT_EQ(Connect(500), 0);
  bus.disconnectResult = 142;
  EXPECT_EQ(engine.Disconnect(), -142);
  EXPECT_EQ(Speed(), "250");
  EXPECT_EQ(engine.Run(Services::StopDiagSession), -4);
}

TEST_F(DiagEngineTest, AnswersWhatTheControlUnitSays) {
  const Service &session = Services::StartDiagSession, &block = Services::WriteAppParameterBlock1,
                &tester = Services::TesterPresent, &reset = Services::ResetECU;
  const Bytes mode = {0x81}, record(16, 0xAB);
  const Frame go = {{0x30, 0, 0}};
  struct Case {
    const char* what;
    const Service& service;
    Bytes data;
    std::vector<Frame> answer;
    int32_t result;
  };
  const Case cases[] = {
      {"accepted", session, mode, {{{2, 0x50, 0x81}}}, 0x81},
      {"another mode", session, mode, {{{2, 0x50, 0x84}}}, -0x50},
      {"refused", session, mode, {{{3, 0x7F, 0x10, 0x12}}}, -0x12},
      {"refused without a reason", session, mode, {{{3, 0x7F, 0x10, 0x00}}}, -1},
      {"refusal of another service", session, mode, {{{3, 0x7F, 0x11, 0x12}}}, -0x7F},
      {"which this one takes for its own", tester, {}, {{{3, 0x7F, 0x11, 0x12}}}, -0x12},
      {"any reset", reset, {1}, {{{2, 0x51, 0x02}}}, 2},
      {"frames of others first", session, mode, {{{2, 0x50, 0x84}, 0, 0x18DAF133}, {{2, 0x50, 0x81}}}, 0x81},
      {"silence", session, mode, {}, -5},
      {"too late", session, mode, {{{2, 0x50, 0x81}, 2002}}, -5},
      {"pending first", session, mode, {{{3, 0x7F, 0x10, 0x78}, 1900}, {{2, 0x50, 0x81}, 11800}}, 0x81},
      {"busy, then refused", session, mode, {{{3, 0x7F, 0x10, 0x21}}, {{3, 0x7F, 0x10, 0x22}}}, -0x22},
      {"busy, then refused without a reason", session, mode, {{{3, 0x7F, 0x10, 0x21}}, {{3, 0x7F, 0x10, 0x00}}}, -1},
      {"pending, then something else", session, mode, {{{3, 0x7F, 0x10, 0x78}}, {{2, 0x51, 0x81}}}, -1},
      {"pending, then silence", session, mode, {{{3, 0x7F, 0x10, 0x78}}, {{3, 0x7F, 0x10, 0x78}, 9000}}, -5},
      {"impossible lengths", session, mode, {{{0, 0x50}}, {{8, 0x50, 0x81, 0, 0, 0, 0, 0}}, {{2, 0x50}}}, -5},
      {"a frame left over from another answer", session, mode, {{{0x22, 0x50, 0x81}}, {{2, 0x50, 0x81}}}, 0x81},
      {"long request", block, record, {go, {{2, 0x7B, 0x20}}}, 0x7B},
      {"wait, then go", block, record, {{{0x31, 0, 0}}, {{0x30, 0, 0}, 900}, {{2, 0x7B, 0x20}, 901}}, 0x7B},
      {"no room for it", block, record, {{{0x32, 0, 0}}}, -5},
      {"refused instead of flow control", block, record, {{{3, 0x7F, 0x3B, 0x33}}}, -5},
  };
  ASSERT_EQ(Connect(), 0);
  for (const auto& [what, service, data, answer, result] : cases) {
    bus.answers = {answer, {{{1, 0x60}}}};
    EXPECT_EQ(engine.Run(service, data), result) << what;
    bus.clock.Advance(20000);
    EXPECT_EQ(engine.Run(Services::StopDiagSession), 0x60) << "after: " << what;
  }
}

// "Busy" says that the request was not taken; whoever is at it says "pending".
TEST_F(DiagEngineTest, AsksABusyControlUnitAgain) {
  const Bytes done = {2, 0x50, 0x81};
  const Frame busy = {{3, 0x7F, 0x10, 0x21}}, pending = {{3, 0x7F, 0x10, 0x78}};
  struct Case {
    const char* what;
    std::deque<std::vector<Frame>> answers;
    int32_t result;
    size_t asked;
  };
  const Case cases[] = {
      {"asked again", {{busy}, {{done}}}, 0x81, 2},
      {"busy twice, then pending", {{busy}, {busy}, {pending, {done, 5000}}}, 0x81, 3},
      {"it follows up by itself", {{busy, {done, 290}}}, 0x81, 1},
      {"it follows up late, and only once", {{busy, {done, 2200}}}, 0x81, 2},
      {"refused then", {{busy}, {{{3, 0x7F, 0x10, 0x33}}}}, -0x33, 2},
  };
  ASSERT_EQ(Connect(), 0);
  for (const auto& [what, answers, result, asked] : cases) {
    bus.answers = answers;
    bus.sent.clear();
    EXPECT_EQ(engine.Run(Services::StartDiagSession, Bytes{0x81}), result) << what;
    EXPECT_EQ(bus.sent.size(), asked) << what;
  }
  bus.answers.assign(100, {busy});
  EXPECT_EQ(engine.Run(Services::StartDiagSession, Bytes{0x81}), -5) << "busy for ever";
}

TEST_F(DiagEngineTest, SendsLongRequestsInFrames) {
  ASSERT_EQ(Connect(), 0);
  bus.answers = {{{{0x30, 0, 0}}, {{2, 0x7B, 0xA3}}}};
  const Bytes record = {1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13};
  EXPECT_EQ(engine.Write(Services::WriteDURNOBootBlock2, 13, record.data()), 0x7B);
  const std::vector<Bytes> frames = {
      {0x10, 15, 0x3B, 0xA3, 1, 2, 3, 4}, {0x21, 5, 6, 7, 8, 9, 10, 11}, {0x22, 12, 13, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF}};
  EXPECT_EQ(bus.sent, frames);
}

TEST_F(DiagEngineTest, ReadsOnlyWholeRecords) {
  const std::vector<Frame> whole = {{{0x10, 11, 0x61, 0x21, 1, 2, 3, 4}}, {{0x21, 5, 6, 7, 8, 9}}};
  struct Case {
    const char* what;
    const Service& service;
    int length;
    std::vector<Frame> answer;
    int32_t result;
    Bytes record;
  };
  const Case cases[] = {
      {"several frames", Services::ReadAppParameterBlock2, 9, whole, 9, {1, 2, 3, 4, 5, 6, 7, 8, 9}},
      {"wrong length", Services::ReadAppParameterBlock2, 8, whole, -2, {}},
      {"no length", Services::ReadSensorPositionNewUnit, 0, {{{4, 0x61, 1, 7, 8}}}, -2, {}},
      {"a frame missing",
       Services::ReadAppParameterBlock4,
       17,
       {{{0x10, 19, 0x61, 0x23, 1, 2, 3, 4}}, {{0x22, 12, 13, 14, 15, 16, 17}}},
       -5,
       {}},
      {"frames swapped",
       Services::ReadAppParameterBlock4,
       17,
       {{{0x10, 19, 0x61, 0x23, 1, 2, 3, 4}}, {{0x22, 12, 13, 14, 15, 16, 17}}, {{0x21, 5, 6, 7, 8, 9, 10, 11}}},
       -5,
       {}},
      {"record too long",
       Services::ReadSensorPositionNewUnit,
       2,
       {{{0x10, 8, 0x61, 1, 1, 2, 3, 4}}, {{0x21, 5, 6}}},
       -1,
       {}},
      {"missing bytes", Services::ReadSensorPositionNewUnit, 2, {{{3, 0x61, 1, 7}}}, 2, {7, 0xFF}},
      {"low byte of the identifier",
       Services::ReadSensorPositionOldUnit,
       2,
       {{{5, 0x62, 0xF1, 0x99, 7, 8}}},
       2,
       {7, 8}},
      {"short code", Services::ReadFlashProgWorkshopCode, 5, {{{7, 0x5A, 0x98, 1, 2, 3, 4, 5}}}, 5, {1, 2, 3, 4, 5}},
      {"long code in one frame", Services::ReadFlashProgWorkshopCode, 8, {{{7, 0x5A, 0x98, 1, 2, 3, 4, 5}}}, -1, {}},
  };
  ASSERT_EQ(Connect(), 0);
  for (const auto& [what, service, length, answer, result, expected] : cases) {
    Bytes record(32, 0xCC), filled = expected;
    filled.resize(32, 0xCC);
    bus.answers = {answer};
    EXPECT_EQ(engine.Read(service, length, record.data()), result) << what;
    EXPECT_EQ(record, filled) << what;
  }
  EXPECT_EQ(engine.Read(Services::ReadAppParameterBlock2, 9, nullptr), -2);
}

TEST_F(DiagEngineTest, NeverShowsALateAnswerForTheNextQuestion) {
  ASSERT_EQ(Connect(), 0);
  const auto record = [](uint8_t code, int delay) {
    return std::vector<Frame>{{{0x10, 8, 0x57, 1, 0x10, code, code, code}, delay}, {{0x21, code, code}, delay}};
  };
  bus.answers = {record(0x0A, 2500), record(0x0B, 0)};
  Bytes status(15);
  EXPECT_EQ(engine.ReadStatusOfDTC(0x10, 0x0A, status.data(), true), -5);
  bus.clock.Advance(1000);
  EXPECT_EQ(engine.ReadStatusOfDTC(0x10, 0x0B, status.data(), true), 1);
  EXPECT_EQ(Bytes(status.begin(), status.begin() + 4), Bytes(4, 0x0B));
}

TEST_F(DiagEngineTest, PassesLateAnswersToEarlierRequests) {
  ASSERT_EQ(Connect(), 0);
  bus.answers = {{{{2, 0x54, 0xFF}, 3000}}, {{{1, 0x60}, 1100}}, {{{2, 0x50, 0x81}, 10}}};
  EXPECT_EQ(engine.Run(Services::ClearDiagnosticInformation), -5);
  EXPECT_EQ(engine.Run(Services::StopDiagSession), 0x60);
  EXPECT_EQ(engine.Run(Services::StartDiagSession, Bytes{0x81}), 0x81);
}

TEST_F(DiagEngineTest, CopiesNoMoreOfFaultsThanFits) {
  // 57 01 hi lo status and 250 further bytes, 01 02 03 and so on
  std::vector<Frame> longest = {{{0x10, 255, 0x57, 1, 0x10, 0x0A, 0, 1}}};
  for (int i = 0; i < 36; ++i) {
    Frame frame = {{uint8_t(0x20 | ((i + 1) & 15))}};
    for (int j = 0; j < 7; ++j) frame.data.push_back(2 + i * 7 + j);
    longest.push_back(frame);
  }
  const std::vector<Frame> list = {{{0x10, 8, 0x58, 2, 0x10, 0x0A, 0x60, 0x62}}, {{0x21, 0x95, 0x28}}},
                           one = {{{5, 0x58, 1, 0x10, 0x0A, 0x60}}}, none = {{{2, 0x58, 0}}}, cut = {{{1, 0x58}}};
  struct Case {
    const char* what;
    std::vector<Frame> answer;
    std::function<int32_t(uint8_t*)> read;
    int32_t result;
    size_t copied;
  };
  const auto status = [&](bool old) {
    return [&, old](uint8_t* to) { return engine.ReadStatusOfDTC(0x10, 0x0A, to, old); };
  };
  const auto all = [&](int length) { return [&, length](uint8_t* to) { return engine.ReadAllFaults(length, to); }; };
  const Case cases[] = {
      {"record of a new unit", longest, status(false), 1, 24},
      {"record of an old unit", longest, status(true), 1, 15},
      {"record in one frame", {{{5, 0x57, 1, 0x10, 0x0A, 0x60}}}, status(false), 1, 2},
      {"whole list", list, all(100), 2, 6},
      {"little room", list, all(3), 2, 3},
      {"no room", list, all(-1), 2, 0},
      {"list in one frame", one, all(100), 1, 5},
      {"no faults", none, all(100), 0, 0},
      {"no count", cut, all(100), -1, 0},
  };
  ASSERT_EQ(Connect(), 0);
  for (const auto& [what, answer, read, result, copied] : cases) {
    bus.answers = {answer};
    Bytes buffer(300, 0xCC);
    EXPECT_EQ(read(buffer.data()), result) << what;
    EXPECT_EQ(size_t(std::ranges::find(buffer, 0xCC) - buffer.begin()), copied) << what;
  }
}

TEST_F(DiagEngineTest, ChecksArgumentsAndConnectionInTheirOrder) {
  const Bytes record(64);
  EXPECT_EQ(engine.Write(Services::WriteDURNOBootBlock1, 7, record.data()), -4);
  EXPECT_EQ(engine.Write(Services::WriteFingerprintID, 7, record.data()), -2);
  EXPECT_EQ(engine.WriteDataByLocID(49, 1, record.data()), -2);
  EXPECT_EQ(engine.WriteFixedBytes(Services::LockADCBoot, "BootLock"), -4);
  ASSERT_EQ(Connect(), 0);
  EXPECT_EQ(engine.Write(Services::WriteDURNOBootBlock1, 7, record.data()), -2);
  EXPECT_EQ(engine.Write(Services::WriteProductionData, 28, record.data()), -4);
  EXPECT_EQ(engine.WriteFixedBytes(Services::LockADCBoot, "BootLock"), -2);
  EXPECT_EQ(engine.RequestSecurityAccess(0xFB, 4, nullptr), -2);
  EXPECT_EQ(bus.sent.size(), 0u);
}

TEST_F(DiagEngineTest, WritesTheFingerprintDateWithResultsOfItsOwn) {
  ASSERT_EQ(Connect(), 0);
  const Bytes date = {0x20, 0x14, 7, 0x15};
  bus.answers = {{{{3, 0x7F, 0x3B, 0x33}}}, {{{2, 0x7B, 0xB1}}}};
  EXPECT_EQ(engine.WriteFingerprintDate(4, date.data()), -66);
  EXPECT_EQ(engine.WriteFingerprintDate(4, date.data()), 0xB1);
  bus.throws = true;
  EXPECT_EQ(engine.WriteFingerprintDate(4, date.data()), -77);
  EXPECT_EQ(engine.Run(Services::TesterPresent), -1);
}

TEST_F(DiagEngineTest, KeepsTheErrorRecordOfARefusedKey) {
  QDir::setCurrent(SuiteRoot::Path());
  ASSERT_EQ(Connect(), 0);
  const Frame go = {{0x30, 0, 0}}, refusal = {{3, 0x7F, 0x27, 0x35}};
  bus.answers = {{go, refusal}, {{{3, 0x7F, 0x21, 0x31}}}, {go, refusal}};  // the second time without a record
  const Bytes key(11, 0xFC);
  EXPECT_EQ(engine.Write(Services::SendKey2B, 11, key.data()), -0x35);
  EXPECT_EQ(engine.Write(Services::SendKey2B, 11, key.data()), -0x35);
  QFile log("errors.log");
  ASSERT_TRUE(log.open(QFile::ReadOnly));
  const QString text = log.readAll();
  EXPECT_TRUE(QRegularExpression("^\\w+day, \\w+ \\d\\d, \\d{4} \\d\\d:\\d\\d:\\d\\d: 7F 21 31 FF FF FF FF \r\n$")
                  .match(text)
                  .hasMatch())
      << text.toStdString();
}

struct DownloadTest : DiagEngineTest {
  void WriteFile(const QByteArray& text) {
    QFile file(name);
    ASSERT_TRUE(file.open(QFile::WriteOnly));
    file.write(text);
  }
  int32_t Download() { return engine.RequestDownload(name.size(), name.constData()); }

  const QByteArray name = (SuiteRoot::Path() + "/image.hex").toLocal8Bit();
  const QByteArray image = ":06001000010203040506D5\n", end = ":00000001FF\n";
};

TEST_F(DownloadTest, SendsBlocksOfTheGrantedLength) {
  WriteFile(image + end);
  EXPECT_EQ(Download(), -1);
  ASSERT_EQ(Connect(), 0);
  EXPECT_EQ(engine.GetStatus(3), -1);
  const Frame go = {{0x30, 0, 0}};
  bus.answers = {{go, {{2, 0x74, 5}}}, {{{1, 0x76}}}, {{{1, 0x76}}}, {{{1, 0x77}}}};
  EXPECT_EQ(Download(), 0x77);
  const std::vector<Bytes> frames = {{0x10, 8, 0x34, 0, 0, 0x10, 0, 0},
                                     {0x21, 0, 6, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF},
                                     {5, 0x36, 1, 2, 3, 4, 0xFF, 0xFF},
                                     {3, 0x36, 5, 6, 0xFF, 0xFF, 0xFF, 0xFF},
                                     {1, 0x37, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF}};
  EXPECT_EQ(bus.sent, frames);
  EXPECT_EQ(engine.GetStatus(1), 6);
  EXPECT_EQ(engine.GetStatus(2), 6);
  EXPECT_EQ(engine.GetStatus(3), 100);
  EXPECT_EQ(engine.GetStatus(4), -2);
  EXPECT_EQ(engine.Disconnect(), 0);
  EXPECT_EQ(engine.GetStatus(1), 0);
}

TEST_F(DownloadTest, EndsAtTheFirstFailure) {
  QDir::setCurrent(SuiteRoot::Path());
  WriteFile(image + end);
  ASSERT_EQ(Connect(), 0);
  const Frame go = {{0x30, 0, 0}};
  const std::vector<Frame> start = {go, {{2, 0x74, 5}}}, taken = {{{1, 0x76}}};
  struct Case {
    const char* what;
    std::deque<std::vector<Frame>> answers;
    int32_t result, percent;
  };
  const Case cases[] = {
      {"silence", {}, -1, 0},
      {"no room for data", {{go, {{2, 0x74, 1}}}}, -1, 0},
      {"second block refused", {start, taken, {{{3, 0x7F, 0x36, 0x72}}}}, -0x72, 66},
      {"second block unanswered", {start, taken}, -5, 66},
      {"another answer", {start, taken, {{{1, 0x77}}}}, -1, 66},
      {"refused at the end", {start, taken, taken, {{{3, 0x7F, 0x37, 0x22}}}}, -0x22, 100},
      {"refused at the start of the next", {{go, {{3, 0x7F, 0x34, 0x33}}}}, -0x33, 0},
  };
  for (const auto& [what, answers, result, percent] : cases) {
    bus.answers = answers;
    EXPECT_EQ(Download(), result) << what;
    EXPECT_EQ(engine.GetStatus(3), percent) << what;
  }
}

TEST_F(DownloadTest, SendsNothingOfAFileThatIsNotOneRunOfBytes) {
  ASSERT_EQ(Connect(), 0);
  for (const QByteArray& text :
       {image + ":0100200007D8\n", end, QByteArray("no image"), QByteArray(image).replace("06D5", "16D5")}) {
    WriteFile(text);
    EXPECT_EQ(Download(), -6) << text.toStdString();
  }
  EXPECT_EQ(bus.sent.size(), 0u);
  EXPECT_EQ(engine.InitializeDownload(5, name.constData()), -1);
}

TEST_F(DownloadTest, ReadsAChangedFileAgain) {
  ASSERT_EQ(Connect(), 0);
  WriteFile(image + end);
  EXPECT_EQ(engine.InitializeDownload(name.size(), name.constData()), 0);
  WriteFile(":0100200007D8\n" + end);
  Download();
  EXPECT_EQ(engine.GetStatus(1), 1);
}

}  // namespace
