#include "libs/ecu_link/trailer_abs_link.h"

#include <QFile>

#include "libs/ecu_link/tests/link_fixture.h"
#include "libs/ecu_link/tests/vehicle_fixture.h"
#include "platform/root.h"

namespace {

using testing::Contains;
using testing::Each;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Not;
using testing::SizeIs;
using testing::StartsWith;

constexpr int Cycle = 1700;  // longer than all polls take

class TestedLink : public TrailerAbsLink {
 public:
  using TrailerAbsLink::TrailerAbsLink;
  using TrailerAbsLink::WithoutPolls;
};

class TrailerAbs : public ::testing::Test, public LinkFixture<TestedLink, TrailerAbsStatus> {
 protected:
  TrailerAbs() : LinkFixture(137) {
    ecu.AnswerMessage("80 C2 89", {"89 C2 00"});
    ecu.Answer("02", {"02 60 4E 55 50 44"});
    ecu.Answer("14", {"14 00 00"});
    ecu.Answer("14 61", {"14 93 69"});
    ecu.Answer("14 62", {"14 03 00"});
    ecu.Answer("14 63", {"14 5F 0C"});
    ecu.Answer("14 3F", {"14 09 FF"});
    ecu.Answer("14 3E", {"14 34 12"});
    ecu.Answer("14 3D", {"14 78 56"});
    ecu.Answer("16", {"16 00 00"});
    ecu.Answer("16 52 00", {"16 02 00"});
    ecu.Answer("30", {"30 65 00 96"});
    ecu.Answer("27", {"27 75 50"});
    ecu.Answer("26 00", {"26 00 19 F0 A0"});
    ecu.Answer("2E 00", {"2E 00 00 00 00"});
  }

  void Start(const char* version = nullptr) {
    if (version) ecu.Answer("02", {("02 60 " + FakeDriver::ToHex(Bytes(version, version + 4))).c_str()});
    link.Start();
    Pass(Cycle);
  }
  void StartKwp(const char* version = nullptr) {
    Start(version);
    ecu.Answer("32 FB 0E 01", {"72 FB"});
    ecu.Answer("32 FB 0E 02", {"04"});
    ecu.Answer("31 FB 01 4A 01", {"71 FB 80 00"});
    ecu.Answer("23 20 00 00 02", {"7F 23 31"});
    EXPECT_EQ(link.SwitchDiagMode(1), 0);
  }

  // A call, and all that must go out with the answers to it.
  struct Case {
    const char* what;
    std::function<int()> call;
    int result;
    std::vector<std::pair<const char*, const char*>> exchange;
  };
  void Check(const std::vector<Case>& cases) {
    const TestedLink::WithoutPolls quiet(link);
    for (const auto& [what, call, result, exchange] : cases) {
      Pass(200);  // the last poll ends
      ecu.ForgetSent();
      std::vector<std::string> expected;
      for (const auto& [request, answer] : exchange) {
        ecu.Answer(request, {answer});
        expected.push_back(request);
      }
      EXPECT_EQ(call(), result) << what;
      EXPECT_EQ(ecu.Sent(), expected) << what;
    }
  }

  // The lines of a parameter file, then the result of its download.
  int Download(const char* lines) {
    const QString path = SuiteRoot::Path() + "/parameters.tio";
    QFile file(path);
    EXPECT_TRUE(file.open(QFile::WriteOnly));
    file.write(lines);
    file.close();
    return link.DownloadTioFile(path.toUtf8());
  }

  std::vector<std::string> SentWith(const char* start) {
    std::vector<std::string> found = ecu.Sent();
    std::erase_if(found, [start](const std::string& request) { return !request.starts_with(start); });
    return found;
  }
};

TEST_F(TrailerAbs, IdentifiesTheControlUnit) {
  Start();
  EXPECT_STREQ(status.SoftwareRevision, "NUPD");
  EXPECT_STREQ(status.PartNumber, "9104032180");
  EXPECT_STREQ(status.ManufactureDate, "31/2012");
  EXPECT_STREQ(status.SerialNumber, "0912345678");
  EXPECT_EQ(status.SensorCount, 4);
  EXPECT_EQ(status.ModulatorCount, 3);
  EXPECT_EQ(status.RevsPerMile, 500);
  EXPECT_EQ(status.TireLowNibble, 5);
  int size = 0;
  link.GetNotebookSize(size);
  EXPECT_EQ(size, 300);
}

TEST_F(TrailerAbs, ShowsNoPartNumberWhenAWordOfItIsMissing) {
  ecu.Answer("14 62", {"05"});
  Start();
  EXPECT_STREQ(status.PartNumber, "");
  EXPECT_STREQ(status.SerialNumber, "0912345678");
}

TEST_F(TrailerAbs, AsksEachVersionForWhatItKnows) {
  struct Case {
    const char* version;
    bool knowsNotebook, knowsDistance, knowsServiceDistance;
  };
  const Case cases[] = {{"NUPD", true, true, false},
                        {"V647", true, true, true},
                        {"R586", true, false, false},
                        {"T123", false, true, false}};
  for (const auto& [version, knowsNotebook, knowsDistance, knowsServiceDistance] : cases) {
    ecu.Answer("02", {("02 60 " + FakeDriver::ToHex(Bytes(version, version + 4))).c_str()});
    if (version == cases[0].version)
      link.Start();
    else
      link.ReadStaticData();
    ecu.ForgetSent();
    link.ReadStaticData();
    EXPECT_EQ(ecu.CountSent("30"), knowsNotebook) << version;
    ecu.ForgetSent();
    Pass(Cycle);
    EXPECT_EQ(ecu.CountSent("26 00") > 0, knowsDistance) << version;
    EXPECT_EQ(ecu.CountSent("2E 00") > 0, knowsServiceDistance) << version;
  }
}

TEST_F(TrailerAbs, ShowsWhatItPolls) {
  struct Case {
    const char *command, *answer;
    std::function<double()> value;
    double expected;
  };
  const Case cases[] = {
      {"16 C6 00", "16 64 00", [&] { return status.PrimaryVoltage; }, 6.9},
      {"16 CA 00", "16 28 00", [&] { return status.SecondaryVoltage; }, 0},
      {"16 C7 00", "16 28 00", [&] { return status.InternalVoltage; }, 2.76},
      {"16 72 00", "16 7F 00", [&] { return status.WheelSpeed[0]; }, 0},
      {"16 74 00", "16 7E 00", [&] { return status.WheelSpeed[1]; }, 14},
      {"16 76 00", "16 FF FF", [&] { return status.WheelSpeed[2]; }, -1},
      {"16 78 00", "16 38 04", [&] { return status.WheelSpeed[3]; }, 120},
      {"26 00", "26 00 19 F0 A0", [&] { return std::round(status.CurrentKm); }, 159760},
      {"2E 00", "2E 03 00 40 0D", [&] { return status.ServiceKm; }, 20000},
  };
  for (const Case& poll : cases) ecu.Answer(poll.command, {poll.answer});
  Start("V647");
  for (const Case& poll : cases) EXPECT_NEAR(poll.value(), poll.expected, 1e-9) << poll.command;

  ecu.Answer("27", {"27 05 00"});
  link.ReadRevsPerMile();
  EXPECT_EQ(status.RevsPerMile, 0);
  Pass(Cycle);
  EXPECT_EQ(status.CurrentKm, -1) << "nobody knows it without the tyre's size";

  ecu.SetSilent(true);
  Pass(1000);
  EXPECT_EQ(status.PrimaryVoltage, -1);
  EXPECT_EQ(status.WheelSpeed[3], -1);
  EXPECT_EQ(status.ServiceKm, -1);
}

// Answers don't tell which address they belong to.
TEST_F(TrailerAbs, ShowsTheValuesOfASlowControlUnitInTheirPlaces) {
  ecu.Answer("16 C6 00", {"16 64 00"});
  ecu.Answer("16 72 00", {"16 38 04"});
  ecu.SetLatency(210);
  StartKwp();
  EXPECT_STREQ(status.SerialNumber, "0912345678");
  ecu.Answer("31 FB 01 C8 01", {"71 FB 7C 81"});
  uint8_t high = 0, low = 0;
  EXPECT_EQ(link.ReadMemoryByWordLocId(0x01C8, high, low, 2), 0);
  EXPECT_EQ(high << 8 | low, 0x817C);
  EXPECT_EQ(link.SwitchDiagMode(2), 0);
  Pass(5 * Cycle);
  EXPECT_NEAR(status.PrimaryVoltage, 6.9, 1e-9);
  EXPECT_EQ(status.SecondaryVoltage, 0);
  EXPECT_EQ(status.WheelSpeed[0], 120);
  EXPECT_EQ(status.WheelSpeed[1], 0);
}

TEST_F(TrailerAbs, TellsAnErrorOfTheAdapterOnceUntilItIsOver) {
  Start();
  for (int time = 0; time < 2; ++time) {
    Notices();
    ecu.FailReads(142);
    Pass(2000);
    EXPECT_THAT(Notices(), ElementsAre(142, LinkNotice::Lost));
    ecu.FailReads(0);
    Pass(2 * Cycle);
  }
}

TEST_F(TrailerAbs, ListsActiveAndStoredFaults) {
  ecu.AnswerMessage("80 C2 89", {"89 C2 09 04 B5 02 03 B1 01 04 F5 03"});
  ecu.Answer("14 38", {"14 A3 10"});  // the same stored fault 4/5
  ecu.Answer("14 36", {"14 41 0D"});
  Start();
  Pass(Cycle);
  EXPECT_EQ(status.ActiveFaultCount, 2);
  EXPECT_EQ(status.InactiveFaultCount, 2);

  ecu.AnswerMessage("80 C2 89", {"89 C2 03 03 B1 01"});
  ecu.Answer("14 36", {"14 45 0D"});  // it occurred again
  Pass(Cycle);
  EXPECT_EQ(status.ActiveFaultCount, 1);
  EXPECT_EQ(status.InactiveFaultCount, 2);
  EXPECT_THAT(link.Faults().All(),
              Contains(testing::AllOf(testing::Field(&FaultRecord::Code, 3), testing::Field(&FaultRecord::Fmi, 10),
                                      testing::Field(&FaultRecord::Count, 5))));
}

TEST_F(TrailerAbs, ClearsFaultsUntilOneIsRefused) {
  ecu.Answer("14 38", {"14 A3 10"});
  ecu.Answer("14 34", {"14 41 0D"});
  ecu.Answer("10", {"04"});
  Start();
  ecu.Answer("10 38", {"05"});
  EXPECT_EQ(link.ClearAllFaults(), 1);
  EXPECT_THAT(SentWith("10"), ElementsAre("10 38"));
  Pass(Cycle);
  EXPECT_EQ(status.InactiveFaultCount, 2) << "nothing was cleared";

  ecu.Answer("10 38", {"04"});
  ecu.Answer("10 34", {"05"});
  EXPECT_EQ(link.ClearAllFaults(), 1);
  EXPECT_EQ(status.InactiveFaultCount, 0);
  Pass(Cycle);
  EXPECT_EQ(status.InactiveFaultCount, 2) << "what is left is listed again";

  ecu.Answer("10 34", {"04"});
  for (const char* word : {"14 38", "14 34"}) ecu.Answer(word, {"14 00 00"});
  ecu.ForgetSent();
  EXPECT_EQ(link.ClearAllFaults(), 0);
  EXPECT_THAT(SentWith("10"), SizeIs(16));
  Pass(Cycle);
  EXPECT_EQ(status.InactiveFaultCount, 0);
}

TEST_F(TrailerAbs, ClearsFaultsBehindAnEmptyWord) {
  Start();
  for (const char* answer : {"05", ""}) {
    ecu.Answer("10", {answer});
    ecu.Answer("10 1E", {"04"});
    ecu.Answer("14 1E", {"14 A3 10"});
    Pass(Cycle);
    ecu.ForgetSent();
    EXPECT_EQ(link.ClearAllFaults(), 0) << answer;
    EXPECT_THAT(SentWith("10"), Contains("10 1E")) << answer;
    EXPECT_EQ(status.InactiveFaultCount, 0) << answer;
  }
}

TEST_F(TrailerAbs, RunsItsCommands) {
  Start();
  uint8_t first = 0, second = 0;
  Check({
      {"a valve", [&] { return link.ActivateValve(0x30, 1, 2); }, 0, {{"22 30 01 02", "04"}}},
      {"a valve that doesn't answer", [&] { return link.ActivateValve(0xC0, 1, 2); }, 0, {{"22 C0 01 02", ""}}},
      {"a valve that is refused", [&] { return link.ActivateValve(0x0C, 1, 2); }, 1, {{"22 0C 01 02", "05"}}},
      {"EEPROM", [&] { return link.ReadEepromData(9, first, second); }, 0, {{"14 09", "14 12 34"}}},
      {"a configuration taken", [&] { return link.WriteReconfigure(3); }, 0, {{"25 08", "04"}, {"14 10", "14 00 03"}}},
      {"one not taken", [&] { return link.WriteReconfigure(2); }, 1, {{"25 08", "04"}, {"14 10", "14 00 03"}}},
      {"tyres", [&] { return link.WriteRevsPerMile(502); }, 0, {{"27", "27 75 50"}, {"2A 25 50", "04"}}},
      {"tyres refused", [&] { return link.WriteRevsPerMile(502); }, 1, {{"27", "27 75 50"}, {"2A 25 50", "05"}}},
      {"tyres unread", [&] { return link.ReadRevsPerMile(); }, 1, {{"27", "05"}}},
      {"no tyres", [&] { return link.WriteRevsPerMile(0); }, 0, {{"2A 00 00", "04"}}},
      {"tyres too large for it", [&] { return link.WriteRevsPerMile(100); }, 1, {}},
      {"service after 20000 km",
       [&] { return link.WriteServiceKm(20000); },
       0,
       {{"14 08", "14 0D 00"}, {"13 08 0D 20", "04"}, {"2F 00 40 0D", "04"}, {"2F 01 03 00", "04"}}},
      {"the longest distance",
       [&] { return link.WriteServiceKm(429496729); },
       0,
       {{"14 08", "14 0D 00"}, {"13 08 0D 20", "04"}, {"2F 00 FA FF", "04"}, {"2F 01 FF FF", "04"}}},
      {"no service",
       [&] { return link.WriteServiceKm(0); },
       0,
       {{"14 08", "14 5A 6F"}, {"13 08 5A 4F", "04"}, {"2F 00 00 00", "04"}, {"2F 01 00 00", "04"}}},
      {"service half written",
       [&] { return link.WriteServiceKm(20000); },
       1,
       {{"14 08", "14 0D 00"},
        {"13 08 0D 20", "04"},
        {"2F 00 40 0D", "04"},
        {"2F 01 03 00", "05"},
        {"2E 00", "2E 02 00 40 0D"}}},
      {"service that it refuses, for it is so already",
       [&] { return link.WriteServiceKm(20000); },
       0,
       {{"14 08", "14 0D 20"},
        {"13 08 0D 20", "05"},
        {"14 08", "14 0D 20"},
        {"2F 00 40 0D", "05"},
        {"2E 00", "2E 03 00 40 0D"},
        {"2F 01 03 00", "05"},
        {"2E 00", "2E 03 00 40 0D"}}},
      {"service with unknown flags", [&] { return link.WriteServiceKm(5); }, 1, {{"14 08", "05"}}},
      {"a KWP service", [&] { return link.StartSession(0x84); }, 1, {}},
  });
  EXPECT_EQ(first << 8 | second, 0x1234);
}

TEST_F(TrailerAbs, KeepsToItsNotebook) {
  ecu.Answer("30", {"30 C8 00 96"});  // more words than a command can address
  uint8_t first = 0, second = 0;
  EXPECT_EQ(link.ReadNotebook(0, first, second), 1) << "nobody knows yet where it is";
  Start();
  Check({
      {"other characters are blanks", [&] { return link.ReadNotebook(2, first, second); }, 0, {{"14 CA", "14 41 2D"}}},
      {"write", [&] { return link.WriteNotebook(55, 'a', 'b'); }, 0, {{"13 FF 61 62", "04"}}},
      {"refused", [&] { return link.WriteNotebook(55, 'a', 'b'); }, 1, {{"13 FF 61 62", "05"}, {"14 FF", "14 61 20"}}},
      {"beyond what can be addressed", [&] { return link.WriteNotebook(56, 'a', 'b'); }, 1, {}},
      {"before it", [&] { return link.WriteNotebook(-1, 'a', 'b'); }, 1, {}},
  });
  EXPECT_EQ(first, 'A');
  EXPECT_EQ(second, ' ');
  EXPECT_EQ(link.ReadNotebook(150, first, second), 1) << "behind it";
  EXPECT_EQ(first, ' ');
}

TEST_F(TrailerAbs, TellsWhetherOnlyTheConfigurationIsWrong) {
  struct Case {
    const char *faults, *stored;
    int result;
  };
  const Case cases[] = {{"89 C2 00", "14 00 00", 0},
                        {"89 C2 03 FC B2 01", "14 00 00", 0},
                        {"89 C2 03 FC B2 01", "14 A3 10", -2},
                        {"89 C2 03 04 B5 01", "14 A3 10", -2}};
  ecu.Answer("14 10", {"14 00 06"});
  Start();
  for (const auto& [faults, stored, result] : cases) {
    ecu.AnswerMessage("80 C2 89", {faults});
    ecu.Answer("14 38", {stored});
    Pass(Cycle);
    uint8_t actual = 0, kept = 0;
    EXPECT_EQ(link.ReadReconfigure(actual, kept), result) << faults << stored;
    EXPECT_EQ(actual, 2);
    EXPECT_EQ(kept, 6);
  }
  ecu.Answer("14 10", {"05"});
  uint8_t actual = 0, kept = 0;
  EXPECT_EQ(link.ReadReconfigure(actual, kept), 1);
}

TEST_F(TrailerAbs, MendsTheChecksumOfOneVersion) {
  Start("V647");
  const auto fix = [&] { return link.FixChecksum15(); };
  const auto key = [](Bytes seed, int error = 0) {
    Bytes bytes = EcuSettings("TrailerAbs").Key(seed).value();
    bytes[0] += error;
    return "06 " + FakeDriver::ToHex(bytes);
  };
  const std::string right = key({0x34, 0x12}), wrong = key({0x34, 0x12}, 1);
  Check({
      {"right", fix, 2, {{"14 0D", "14 01 FF"}, {"14 0E", "14 02 03"}, {"14 0F", "14 06 01"}}},
      {"other contents", fix, 3, {{"14 0D", "14 01 02"}, {"14 0E", "14 02 03"}, {"14 0F", "14 00 00"}}},
      {"no answer", fix, 4, {{"14 0D", "05"}}},
      {"no access",
       fix,
       5,
       {{"14 0D", "14 01 FF"},
        {"14 0E", "14 02 03"},
        {"14 0F", "14 00 00"},
        {"07 00 00 00", "05"},
        {"13 0D 32 87", "05"},
        {"14 0D", "14 01 FF"}}},
  });

  // The memory keeps what is written: 32 87, 02 03 and their sum.
  ecu.Answer("07 00 00 00", {"07 34 12"});
  ecu.Answer(right.c_str(), {"04"});
  ecu.Answer(wrong.c_str(), {"05"});
  for (const char* write : {"13", "13 0D 32 87"}) ecu.Answer(write, {"04"});
  ecu.ForgetSent();
  EXPECT_EQ(fix(), 4) << "what was written doesn't stand there";
  EXPECT_THAT(SentWith("13"), ElementsAre("13 0D 32 87", "13 0E 02 03", "13 0F BF 00"));
  EXPECT_THAT(SentWith("06"), ElementsAre(right, wrong)) << "it is locked again";

  ecu.Answer("02", {"02 60 4E 55 50 44"});
  link.ReadStaticData();
  Check({{"another version", fix, 1, {}}});
}

TEST_F(TrailerAbs, RunsKwpServices) {
  StartKwp();
  uint8_t high = 0, low = 0, addressHigh = 0, addressLow = 0;
  int size = 0;
  Check({
      {"session", [&] { return link.StartSession(0x84); }, 0, {{"10 84", "50 84"}}},
      {"end of session", [&] { return link.StopSession(); }, 0, {{"20", "60"}}},
      {"gateway", [&] { return link.KwpGateway(7); }, 0, {{"00 FB 0F", "04"}}},
      {"checksums", [&] { return link.UpdateChecksums(); }, 0, {{"31 FB 03", "71 FB"}}},
      {"configuration", [&] { return link.KwpReconfigure(3); }, 1, {{"31 FB 10 03", "7F 31 31"}}},
      {"write memory",
       [&] { return link.WriteMemoryByAddress(0x20, 1, 0x40, 0x12, 0x34); },
       0,
       {{"3D 20 01 40 02 34 12", "7D"}}},
      {"read memory",
       [&] { return link.ReadMemoryByAddress(0x20, 1, 0x40, high, low); },
       0,
       {{"23 20 01 40 02", "63 34 12"}}},
      {"write a byte",
       [&] { return link.WriteMemoryByWordLocId(0x014A, 0x12, 0x34, 1); },
       0,
       {{"31 FB 02 4A 01 34", "71 FB"}}},
      {"write a word",
       [&] { return link.WriteMemoryByWordLocId(0x014A, 0x12, 0x34, 2); },
       0,
       {{"31 FB 02 4A 01 34 12", "71 FB"}}},
      {"notebook",
       [&] { return link.KwpGetNotebookSize(addressHigh, addressLow, size); },
       0,
       {{"31 FB 12 01", "71 FB 40 01 93 01"}}},
      {"a command of its own set", [&] { return link.ActivateValve(0x30, 0, 0); }, 1, {}},
      {"its identity", [&] { return link.ReadStaticData(), 0; }, 0, {}},
  });
  EXPECT_EQ(high << 8 | low, 0x1234);
  EXPECT_EQ(addressHigh << 8 | addressLow, 0x0140);
  EXPECT_EQ(size, 168);
}

TEST_F(TrailerAbs, WritesTyresAsItsVersionKeepsThem) {
  struct Case {
    const char *version, *front, *rear, *third, *fourth;
  };
  const Case cases[] = {
      {"NUPD", "31 FB 02 4A 01 80", "31 FB 02 4B 01 00", "31 FB 02 4C 01 64", "31 FB 02 4D 01 50"},
      {"MOTT", "31 FB 02 4A 01 80 80", "31 FB 02 4B 01 00 00", "31 FB 02 4C 01 64 64", "31 FB 02 4D 01 50 50"}};
  ecu.Answer("31", {"71 FB"});
  StartKwp();
  for (const auto& [version, front, rear, third, fourth] : cases) {
    ecu.Answer("02", {("02 60 " + FakeDriver::ToHex(Bytes(version, version + 4))).c_str()});
    link.SwitchDiagMode(2);
    link.ReadStaticData();
    link.SwitchDiagMode(1);
    Check({{version,
            [&] { return link.KwpWriteRevsPerMile(500, 0, 100, 80); },
            0,
            {{front, "71 FB"}, {rear, "71 FB"}, {third, "71 FB"}, {fourth, "71 FB"}}},
           {"more than a byte", [&] { return link.KwpWriteRevsPerMile(200, 500, 100, 80); }, 1, {}},
           {"one refused",
            [&] { return link.KwpWriteRevsPerMile(500, 0, 100, 80); },
            1,
            {{front, "71 FB"}, {rear, "7F 31 31"}, {third, "71 FB"}, {fourth, "71 FB"}}}});
  }
}

TEST_F(TrailerAbs, ReadsAndWritesTheServiceDistanceInKwpMode) {
  StartKwp();
  const std::pair<const char*, const char*> tyre = {"31 FB 01 4A 01", "71 FB 80 00"},
                                            teeth = {"31 FB 01 4C 01", "71 FB 64 00"};
  const auto read = [&] {
    const int result = link.KwpReadServiceKm();
    EXPECT_EQ(result, status.ServiceKm < 0);
    return int(status.ServiceKm);
  };
  Check({
      {"read", read, 20000, {tyre, teeth, {"31 FB 01 C8 01", "71 FB 7C 81"}, {"31 FB 01 C9 01", "71 FB 4A 00"}}},
      {"half of it is missing",
       read,
       -1,
       {tyre, teeth, {"31 FB 01 C8 01", "71 FB 7C 81"}, {"31 FB 01 C9 01", "7F 31 10"}}},
      {"no teeth", read, -1, {tyre, {"31 FB 01 4C 01", "71 FB 00 00"}}},
      {"write",
       [&] { return link.KwpWriteServiceKm(20000); },
       0,
       {tyre,
        teeth,
        {"31 FB 02 C8 01 7C 81", "71 FB"},
        {"31 FB 02 C9 01 4A 00", "71 FB"},
        {"31 FB 02 C6 01 01 00", "71 FB"}}},
      {"write without teeth", [&] { return link.KwpWriteServiceKm(20000); }, 1, {tyre, {"31 FB 01 4C 01", "7F 31 10"}}},
      {"write without tyre", [&] { return link.KwpWriteServiceKm(20000); }, 1, {{"31 FB 01 4A 01", "7F 31 10"}, teeth}},
  });
}

TEST_F(TrailerAbs, KeepsTheLinkAliveInKwpModeByReadingOnly) {
  StartKwp();
  ecu.ForgetSent();
  Pass(500);
  EXPECT_THAT(ecu.Sent(), Each("31 FB 01 4A 01")) << "also when a cycle of polls was interrupted";

  ecu.Answer("31 FB 01 4A 01", {""});
  ecu.Answer("10 84", {"50 84"});
  Pass(130);
  EXPECT_EQ(link.StartSession(0x84), 0) << "behind a request that wasn't answered";
  EXPECT_THAT(SentWith("10"), SizeIs(1));

  ecu.Answer("3D", {""});
  EXPECT_EQ(link.WriteMemoryByAddress(0x20, 0, 0, 1, 2), 1);
  const size_t sent = SentWith("3D").size();
  EXPECT_GT(sent, 1u) << "the control unit may have missed it";
  Pass(Cycle);
  EXPECT_THAT(SentWith("3D"), SizeIs(sent)) << "not after the caller was told that it failed";
  ecu.ForgetSent();
  Notices();
  ecu.Answer("31 FB 01 4A 01", {"7F 31 10"});
  Pass(Cycle);
  EXPECT_GT(ecu.Sent().size(), 10u);
  EXPECT_THAT(ecu.Sent(), Each("31 FB 01 4A 01"));
  EXPECT_THAT(Notices(), Each(LinkNotice::Good)) << "a refusal is an answer, too";

  EXPECT_EQ(link.SwitchDiagMode(2), 0);
  ecu.ForgetSent();
  Pass(Cycle);
  EXPECT_THAT(SentWith("31"), IsEmpty());
  EXPECT_THAT(ecu.Sent(), Contains("16 C6 00"));
}

TEST_F(TrailerAbs, TakesNoLateAnswerOfAPollForTheSuccessOfAWrite) {
  StartKwp();
  Pass(Cycle);
  ecu.Answer("31 FB 02 4A 01 34", {"7F 31 31"});
  ecu.SetLatency(130);
  ecu.ForgetSent();
  while (ecu.Sent().empty()) Pass(1);
  EXPECT_EQ(link.WriteMemoryByWordLocId(0x014A, 0, 0x34, 1), 1);
}

TEST_F(TrailerAbs, TakesASlowKwpServiceForNoLostLink) {
  StartKwp();
  Notices();
  ecu.Answer("31 FB 03", {"71 FB"});
  ecu.SetLatency(1800);
  EXPECT_EQ(link.UpdateChecksums(), 0);
  ecu.SetLatency(0);
  Pass(Cycle);
  EXPECT_THAT(Notices(), Each(LinkNotice::Good)) << "a program would connect again in the middle of its work";

  ecu.SetSilent(true);
  Pass(3000);
  EXPECT_THAT(Notices(), Contains(LinkNotice::Lost));
}

TEST_F(TrailerAbs, GoesOnAsBeforeWhenTheSwitchToKwpFails) {
  Start();
  for (const char* answer : {"05", ""}) {
    ecu.Answer("32 FB 0E 01", {answer});
    EXPECT_EQ(link.SwitchDiagMode(1), 1);
    Pass(200);
    ecu.ForgetSent();
    Pass(Cycle);
    EXPECT_THAT(ecu.Sent(), Contains("16 C6 00"));
  }
}

TEST_F(TrailerAbs, KnowsTheModeByTheVersion) {
  const struct {
    const char *what, *toSwitch, *toVersion;
    bool isBack;
  } cases[] = {{"refused, for it is back already", "05", "02 60 4E 55 50 44", true},
               {"ignored", "", "02 60 4E 55 50 44", true},
               {"refused in KWP mode", "7F 32 22", "7F 02 11", false}};
  for (const auto& [what, toSwitch, toVersion, isBack] : cases) {
    StartKwp();
    ecu.Answer("32 FB 0E 02", {toSwitch});
    ecu.Answer("02", {toVersion});
    EXPECT_EQ(link.SwitchDiagMode(2), isBack ? 0 : 1) << what;
    ecu.ForgetSent();
    Pass(Cycle);
    EXPECT_EQ(ecu.CountSent("14 38") > 0, isBack) << what << ": in KWP mode it would clear the faults";
    EXPECT_EQ(SentWith("32").empty(), isBack) << what;
  }
}

TEST_F(TrailerAbs, TellsAValveThatWasRefusedLateOnlyToItsOwnTest) {
  Start();
  ecu.Answer("22", {"05"});
  ecu.SetLatency(80);
  for (const bool isAwaited : {true, false}) {
    EXPECT_EQ(link.ActivateValve(0x30, 0, 30), 0);
    if (!isAwaited) Pass(1000);
    EXPECT_EQ(isAwaited ? link.AwaitValve() : link.ActivateValve(0x30, 0, 30), 1);
    ecu.Answer("22", {"04"});
    EXPECT_EQ(link.ActivateValve(0x30, 0, 30), 0) << "another test";
    EXPECT_EQ(link.AwaitValve(), 0);
    ecu.Answer("22", {"05"});
  }
}

TEST_F(TrailerAbs, DownloadsParameterFiles) {
  StartKwp();
  const std::pair<const char*, const char*> sums = {"31 FB 03", "71 FB"}, value = {"31 FB 01 4A 01", "71 FB 80 00"};
  Check({
      {"lines of other kinds between",
       [&] { return Download("; I/O\r\nLId_330 = 0x0A1B\r\n\r\nLId_26 = 0x00ff ; LId\r\nChecksum = 0x1234"); },
       0,
       {{"31 FB 02 4A 01 1B 0A", "71 FB"}, {"31 FB 02 1A 00 FF 00", "71 FB"}, sums}},
      {"one refused",
       [&] { return Download("LId_330 = 0x0001\nLId_331 = 0x0002"); },
       -1,
       {{"31 FB 02 4A 01 01 00", "7F 31 31"}, value, value, {"31 FB 02 4B 01 02 00", "71 FB"}, sums}},
      {"all refused",
       [&] { return Download("LId_330 = 0x0001"); },
       1,
       {{"31 FB 02 4A 01 01 00", "7F 31 31"}, value, value, sums}},
      {"refused, for it is so already",
       [&] { return Download("LId_330 = 0x0080"); },
       0,
       {{"31 FB 02 4A 01 80 00", "7F 31 31"}, value, sums}},
      {"checksums refused",
       [&] { return Download("LId_331 = 0x0002"); },
       1,
       {{"31 FB 02 4B 01 02 00", "71 FB"}, {"31 FB 03", "05"}}},
      {"a value with a wrong digit", [&] { return Download("LId_330 = 0x0001\nLId_331 = 0x00G2"); }, 1, {}},
      {"a short value", [&] { return Download("LId_330 = 0x64"); }, 1, {}},
      {"a long value", [&] { return Download("LId_330 = 0x00064"); }, 1, {}},
      {"a long identifier", [&] { return Download("LId_3300 = 0x0064"); }, 1, {}},
      {"no identifier", [&] { return Download("LId_ = 0x0064"); }, 1, {}},
      {"nothing to write", [&] { return Download("Checksum = 0x1234"); }, 1, {}},
      {"no such file", [&] { return link.DownloadTioFile("none.tio"); }, 1, {}},
      {"no name", [&] { return link.DownloadTioFile(""); }, 1, {}},
  });
}

class TrailerAbsVehicle : public VehicleFixture<TrailerAbsStatus> {
 protected:
  static constexpr int16_t Truck = 1;
  TrailerAbsVehicle() {
    EXPECT_EQ(Connect(ConnectType::TrailerAbs, Truck), 0);
    Pass(Cycle);
  }
  void ConnectToOlder() {
    Skarn32::Disconnect();
    Steer("trailer-abs value generation 1");
    EXPECT_EQ(Connect(ConnectType::TrailerAbs, Truck), 0);
    Pass(Cycle);
  }
  static void StartKwp() {
    EXPECT_EQ(Skarn32::Trailer_ABS_KWP_SwitchDiagMode(1), 0);
    EXPECT_EQ(Skarn32::Trailer_ABS_KWP_StartSession(0x84), 0);
    EXPECT_EQ(Skarn32::Trailer_ABS_KWP_Password(), 0);
  }
  static void StopKwp() {
    EXPECT_EQ(Skarn32::Trailer_ABS_KWP_StopSession(), 0);
    EXPECT_EQ(Skarn32::Trailer_ABS_KWP_SwitchDiagMode(2), 0);
  }
};

TEST_F(TrailerAbsVehicle, TellsWhoItIsAndHowItDoes) {
  EXPECT_STREQ(status.SoftwareRevision, "NUPD");
  EXPECT_STREQ(status.PartNumber, "9104032180");
  EXPECT_STREQ(status.ManufactureDate, "31/2012");
  EXPECT_STREQ(status.SerialNumber, "0012345678");
  EXPECT_EQ(status.RevsPerMile, 502);
  EXPECT_NEAR(status.PrimaryVoltage, 12.6, 0.3);
  Steer("trailer-abs spin BU2");
  Pass(17000);
  EXPECT_NEAR(status.WheelSpeed[3], 121, 2);
  EXPECT_GT(status.CurrentKm, 100000);
}

TEST_F(TrailerAbsVehicle, TellsWhoItIsWhenAProgramLeftItInKwpMode) {
  StartKwp();
  Skarn32::Disconnect();
  EXPECT_EQ(Connect(ConnectType::TrailerAbs, Truck), 0);
  EXPECT_STREQ(status.PartNumber, "9104032180");
  Pass(Cycle);
  EXPECT_NEAR(status.PrimaryVoltage, 12.6, 0.3);
}

TEST_F(TrailerAbsVehicle, ListsAndClearsFaults) {
  Steer("trailer-abs fault 3 1 active 2");
  Pass(Cycle);
  EXPECT_EQ(status.ActiveFaultCount, 1);
  EXPECT_EQ(status.InactiveFaultCount, 1);
  EXPECT_THAT(Faults(), SizeIs(2));
  Steer("trailer-abs refuse EEPROM 40");
  EXPECT_EQ(Skarn32::ClearAllFaults(), 1);
  Pass(Cycle);
  EXPECT_THAT(Faults(), SizeIs(2));
  Steer("trailer-abs accept");
  EXPECT_EQ(Skarn32::ClearAllFaults(), 0);
  Pass(Cycle);
  EXPECT_THAT(Faults(), IsEmpty());
}

TEST_F(TrailerAbsVehicle, KeepsItsNotebook) {
  int size = 0;
  uint8_t first = 0, second = 0;
  Skarn32::Trailer_ABS_NKT_GetNotebookSize(&size);
  EXPECT_EQ(size, 300);
  Skarn32::Trailer_ABS_NKT_WriteNotebook(149, 'o', 'k');
  EXPECT_EQ(Skarn32::Trailer_ABS_NKT_ReadNotebook(149, &first, &second), 0);
  EXPECT_EQ(first, 'o');
  EXPECT_EQ(second, 'k');

  StartKwp();
  uint8_t high = 0, low = 0;
  EXPECT_EQ(Skarn32::Trailer_ABS_KWP_GetNotebookSize(&high, &low, &size), 0);
  EXPECT_EQ(size, 168);
  EXPECT_EQ(Skarn32::Trailer_ABS_KWP_WriteMemoryByAddress(0x20, high, low, 'K', 'O'), 0);
  EXPECT_EQ(Skarn32::Trailer_ABS_KWP_ReadMemoryByAddress(0x20, high, low, &second, &first), 0);
  EXPECT_EQ(first, 'O');
  EXPECT_EQ(second, 'K');
  StopKwp();
}

TEST_F(TrailerAbsVehicle, ChangesTyresAndServiceDistance) {
  StartKwp();
  Skarn32::Trailer_ABS_KWP_WriteRevsPerMile(600, 600, 100, 100);
  EXPECT_EQ(Skarn32::Trailer_ABS_KWP_UpdateChecksums(), 0);
  Skarn32::Trailer_ABS_KWP_WriteServiceKm(12345);
  Skarn32::Trailer_ABS_KWP_ReadServiceKm();
  EXPECT_EQ(status.ServiceKm, 12345);
  StopKwp();
  Skarn32::Trailer_ABS_NKT_ReadRevsPerMile();
  EXPECT_EQ(status.RevsPerMile, 601);

  ConnectToOlder();
  EXPECT_STREQ(status.SoftwareRevision, "V647");
  Skarn32::Trailer_ABS_NKT_WriteRevsPerMile(550);
  Skarn32::Trailer_ABS_NKT_WriteServiceKm(54321);
  Skarn32::Trailer_ABS_NKT_ReadRevsPerMile();
  Pass(Cycle);
  EXPECT_EQ(status.RevsPerMile, 550);
  EXPECT_EQ(status.ServiceKm, 54321);
  EXPECT_EQ(Skarn32::Trailer_ABS_KWP_SwitchDiagMode(1), 1) << "it knows no KWP services";
}

TEST_F(TrailerAbsVehicle, TakesParameterFiles) {
  const QString path = SuiteRoot::Path() + "/test.tio";
  QFile file(path);
  ASSERT_TRUE(file.open(QFile::WriteOnly));
  file.write("LId_500 = 0x00a1\r\nLId_501 = 0x00A2\r\nLId_502 = 0x12A3\r\nChecksum = 0x01E6\r\n");
  file.close();
  const auto download = [&] { return Skarn32::Trailer_ABS_NKT_DownloadTioFile(path.toUtf8()); };
  const auto value = [](int id) {
    uint8_t high = 0, low = 0;
    EXPECT_EQ(Skarn32::Trailer_ABS_KWP_ReadMemoryByWordLocId(id >> 8, id, &high, &low, 2), 0);
    return high << 8 | low;
  };
  EXPECT_EQ(download(), 1) << "the control unit speaks its own set";
  StartKwp();
  Steer("trailer-abs refuse value 501");
  EXPECT_EQ(download(), -1);
  Steer("trailer-abs accept");
  EXPECT_EQ(value(501), 0);
  EXPECT_EQ(value(502), 0x12A3) << "the others are written";
  EXPECT_EQ(download(), 0);
  EXPECT_EQ(value(500), 0x00A1);
  EXPECT_EQ(value(501), 0x00A2);
  StopKwp();
}

TEST_F(TrailerAbsVehicle, MendsTheChecksum) {
  ConnectToOlder();
  EXPECT_EQ(Skarn32::Trailer_ABS_NKT_FixChecksum15(), 2);
  Steer("trailer-abs memory EEPROM 13 01 FF");
  EXPECT_EQ(Skarn32::Trailer_ABS_NKT_FixChecksum15(), 0);
  EXPECT_EQ(Skarn32::Trailer_ABS_NKT_FixChecksum15(), 2);
}

}  // namespace
