// Answers that are lost, late or not given at all.
#include <random>

#include "libs/ecu_link/bus_suspension_link.h"
#include "libs/ecu_link/hydraulic_antilock_link.h"
#include "libs/ecu_link/hydraulic_brake_link.h"
#include "libs/ecu_link/levelling_link.h"
#include "libs/ecu_link/tests/link_fixture.h"
#include "libs/ecu_link/tractor_antilock_link.h"
#include "libs/ecu_link/trailer_abs_link.h"
#include "libs/ecu_link/trailer_ebs_link.h"

namespace {

using testing::Contains;
using testing::Each;
using testing::ElementsAre;
using testing::Not;
using Latency = std::optional<int64_t>;

constexpr int64_t Usual = 25;  // for a request and its answer at 9600 baud
constexpr const char *KeepAlive = "31 FB 01 4A 01", *KwpMarker = "23 20 00 00 02", *SwitchBack = "32 FB 0E 02";

// The next answers to a request take this long or are lost, all others come as usual.
void Spoil(FakeDriver& ecu, const std::string& spoiled, Latency latency, int times = 1) {
  ecu.SetFate([=](const std::string& request) mutable { return request == spoiled && times-- > 0 ? latency : Usual; });
}

template <class Fixture>
void PassUntilSent(Fixture& unit, const std::string& request) {
  unit.ecu.ForgetSent();
  for (int time = 0; time < 5000 && unit.ecu.CountSent(request) == 0; ++time) unit.Pass(1);
  ASSERT_EQ(unit.ecu.CountSent(request), 1);
}

// One answer in twenty is lost and one late, never two in a row. Each word holds its own address.
template <class Link, class Record>
void ReadThroughMishaps(const char* what, uint8_t mid, int latest, std::vector<const char*> polls) {
  SCOPED_TRACE(what);
  LinkFixture<Link, Record> unit(mid);
  unit.ecu.Answer("02", {"02 60 4E 55 50 44"});
  for (const char* command : polls) unit.ecu.Answer(command, {(command + std::string(" 00 00 00 00")).c_str()});
  unit.ecu.AnswerMessage("80", {(FakeDriver::ToHex(Bytes{mid}) + " C2 00").c_str()});
  for (int address = 0; address < 256; ++address) {
    const std::string read = "14 " + FakeDriver::ToHex(Bytes{uint8_t(address)});
    unit.ecu.Answer(read.c_str(), {(read + " 00").c_str()});
  }
  unit.ecu.SetFate([latest, random = std::mt19937(mid), wasMishap = false](const std::string&) mutable -> Latency {
    const int lot = std::exchange(wasMishap, false) ? 2 : int(random() % 20);
    wasMishap = lot < 2;
    if (lot == 0) return std::nullopt;
    return Usual + (lot == 1 ? latest - int(random() % 4) * latest / 4 : 0);
  });
  unit.link.Start();
  for (int address = 0; address < 256; ++address) {
    uint8_t first = 0, second = 0;
    ASSERT_EQ(unit.link.ReadEepromData(address, first, second), 0) << address;
    ASSERT_EQ(first, address);
    if (address % 2) unit.Pass(address);  // polls come between
  }
  EXPECT_THAT(unit.Notices(), testing::AllOf(Contains(LinkNotice::Good), Each(LinkNotice::Good)));
}

TEST(LateAnswers, NeverGiveAnotherWordOrAFalseLoss) {
  ReadThroughMishaps<TractorAntilockLink, TractorAntilockStatus>("tractor ABS", 136, 400, {"08", "16"});
  ReadThroughMishaps<TrailerAbsLink, TrailerAbsStatus>("trailer ABS", 137, 150, {"16", "26", "27", "30"});
  ReadThroughMishaps<BusSuspensionLink, BusSuspensionStatus>("bus", 150, 400, {"08", "41", "42", "43", "44", "45"});
  ReadThroughMishaps<HydraulicAntilockLink, HydraulicAntilockStatus>("hydraulic ABS", 136, 400,
                                                                     {"08", "14", "16", "29"});
}

// All its polls look alike, and it has answered nothing that could serve as a marker.
TEST(LateAnswers, AreSortedOutWhenTheControlUnitWasSilentAtTheStart) {
  LinkFixture<HydraulicBrakeLink, HydraulicBrakeStatus> brake(136);
  for (const char* command : {"02", "08", "14", "16", "30"})
    brake.ecu.Answer(command, {(command + std::string(" 00 02 00 00 00 00 00 00")).c_str()});
  brake.ecu.AnswerMessage("80 C2 88", {"88 C2 00"});
  brake.ecu.SetLatency(Usual);
  brake.ecu.SetSilent(true);
  brake.link.Start();
  brake.Pass(12000);
  brake.ecu.SetSilent(false);
  brake.Pass(3000);
  EXPECT_THAT(brake.Notices(), Contains(LinkNotice::Good));
  EXPECT_GT(brake.status.IgnitionVolts, 0);
}

// It works off one request after the other, and the write is repeated meanwhile.
TEST(LateAnswers, OfASlowWriteDoNotAcceptTheNext) {
  LinkFixture<HydraulicBrakeLink, HydraulicBrakeStatus> brake(136);
  for (const char* command : {"02", "08", "14", "16", "30"}) brake.ecu.Answer(command, {"05"});
  brake.ecu.AnswerMessage("80 C2 88", {"88 C2 00"});
  brake.ecu.Answer("24 10 01 02", {"04"});
  brake.ecu.Answer("24 11 01 02", {"05"});
  brake.ecu.SetFate([busyUntil = int64_t(0)](const std::string& request) mutable {
    busyUntil = std::max(busyUntil, Clock::Now()) + (request == "24 10 01 02" ? 300 : Usual);
    return busyUntil - Clock::Now();
  });
  brake.link.Start();
  EXPECT_EQ(brake.link.WriteEepromData(0x10, 1, 2), 0);
  EXPECT_EQ(brake.link.WriteEepromData(0x11, 1, 2), 1);
  EXPECT_EQ(brake.link.WriteEepromData(0x10, 1, 2), 0);
}

TEST(LateAnswers, AreExpectedAsLongAsTheControlUnitIsAtWork) {
  using Role = UnansweredRequests::Role;
  const RequestTemplate write = {Kwp::WriteMemory, 1}, read = {Kwp::ReadById, 5};
  UnansweredRequests unanswered({});
  unanswered.Add(write, Role::Command, false, 0, 500);
  unanswered.Add(read, Role::Probe, true, 500, 750);
  unanswered.StrikeOff(Bytes{Kwp::Refusal, Kwp::WriteMemory, Kwp::Pending}, write.bytes, 9000);
  unanswered.Forget(18000);
  EXPECT_TRUE(unanswered.IsOpen(read));
  unanswered.Forget(20000);
  EXPECT_FALSE(unanswered.IsOpen(read));
}

class TrailerAbsAnswers : public ::testing::Test, public LinkFixture<TrailerAbsLink, TrailerAbsStatus> {
 protected:
  TrailerAbsAnswers() : LinkFixture(137) {
    ecu.SetLatency(Usual);
    ecu.AnswerMessage("80 C2 89", {"89 C2 00"});
    ecu.Answer("02", {"02 60 4E 55 50 44"});
    for (const char* read : {"14", "16", "26", "27", "30"})
      ecu.Answer(read, {(read + std::string(" 00 00 00 00")).c_str()});
    ecu.Answer("32", {"72 FB"});
    ecu.Answer(KeepAlive, {"71 FB 80 00"});
    ecu.Answer(KwpMarker, {"7F 23 31"});
  }
  void StartKwp() {
    link.Start();
    ASSERT_EQ(link.SwitchDiagMode(1), 0);
  }
  int Write() { return link.WriteMemoryByWordLocId(0x01C6, 0, 1, 2); }
  static constexpr const char* Written = "31 FB 02 C6 01 01 00";
};

TEST_F(TrailerAbsAnswers, AreNotNeededForValves) {
  link.Start();
  std::vector<int64_t> pulses;
  ecu.SetFate([&](const std::string& request) {
    if (request.starts_with("22")) pulses.push_back(Clock::Now());
    return Usual;
  });
  ecu.ForgetSent();
  for (int test = 0; test < 10; ++test) {
    EXPECT_EQ(link.ActivateValve(0x30, 0, 0), 0);
    Pass(140);
    EXPECT_EQ(link.ActivateValve(0x30, 0, 0), 0);
    Pass(1020);
  }
  ecu.SetFate({});
  ASSERT_EQ(pulses.size(), 20u);
  for (size_t i = 0; i < pulses.size(); i += 2) EXPECT_NEAR(pulses[i + 1] - pulses[i], 200, 15);
  EXPECT_THAT(Notices(), Each(LinkNotice::Good));
  const auto sent = ecu.Sent();
  EXPECT_EQ(std::ranges::adjacent_find(sent), sent.end()) << "no poll had to be repeated";
}

TEST_F(TrailerAbsAnswers, RefuseAValveInEveryForm) {
  link.Start();
  for (const char* refusal : {"7F", "7F 00", "7F 22 10", "7F 22 21", "7F 30 00"}) {
    ecu.Answer("22", {refusal});
    EXPECT_EQ(link.ActivateValve(0x30, 0, 0), 1) << refusal;
  }
  Spoil(ecu, "16 C6 00", std::nullopt);
  PassUntilSent(*this, "16 C6 00");
  ecu.Answer("22", {"05"});
  EXPECT_EQ(link.ActivateValve(0x30, 0, 0), 1) << "behind a poll whose refusal it could be";
}

TEST_F(TrailerAbsAnswers, ThatRefuseAValveLateFailItsNextPulse) {
  struct Case {
    const char *what, *valve, *poll;
    int latency, result;
  };
  const Case cases[] = {
      {"just too late", "05", "16 00 00", 60, 1},
      {"behind repeated polls", "05", "16 00 00", 600, 1},
      {"it names the valve", "7F 22 10", "16 00 00", 60, 1},
      {"the polls are refused, too", "05", "05", 60, 1},
      {"only the polls are refused", "", "05", 60, 0},
      {"accepted late", "04", "16 00 00", 60, 0},
  };
  link.Start();
  for (const auto& [what, valve, poll, latency, result] : cases) {
    ecu.Answer("22", {valve});
    ecu.Answer("16", {poll});
    PassUntilSent(*this, "16 C6 00");
    Pass(Usual + 1);
    ecu.SetLatency(latency);
    EXPECT_EQ(link.ActivateValve(0x30, 0, 0), 0) << what;
    Pass(140);
    EXPECT_EQ(link.ActivateValve(0x30, 0, 0), result) << what;
    ecu.SetLatency(Usual);
    ecu.Answer("22", {"04"});
    ecu.Answer("16", {"16 00 00"});
    Pass(2000);
    EXPECT_EQ(link.ActivateValve(0x30, 0, 0), 0) << what << ": once only";
  }
}

// In KWP mode the poll 14 would clear the faults.
TEST_F(TrailerAbsAnswers, ThatMissTheSwitchBackKeepThePollsAway) {
  struct Case {
    const char *what, *toSwitch, *toVersion;
  };
  link.Start();
  for (const auto& [what, toSwitch, toVersion] : {Case{"answered", "72 FB", "42"},
                                                  {"accepted", "04", ""},
                                                  {"refused", "7F 32 10", "02 60 4E 55 50 44"},
                                                  {"version", "", "02 60 4E 55 50 44"}}) {
    ASSERT_EQ(link.SwitchDiagMode(1), 0) << what;
    ecu.Answer(SwitchBack, {""});
    ecu.Answer("02", {"42"});
    EXPECT_EQ(link.SwitchDiagMode(2), 1) << what;
    ecu.ForgetSent();
    uint8_t first, second;
    EXPECT_EQ(link.ReadEepromData(56, first, second), 1) << what;
    Pass(3000);
    const auto sent = ecu.Sent();
    EXPECT_THAT(sent, testing::AllOf(Contains("02"), Each(testing::AnyOf(SwitchBack, "02")))) << what;
    EXPECT_EQ(std::ranges::adjacent_find(sent), sent.end()) << what;
    ecu.Answer(SwitchBack, {toSwitch});
    ecu.Answer("02", {toVersion});
    Pass(4000);
    EXPECT_THAT(ecu.Sent(), Contains("14 38")) << what;
  }
}

TEST_F(TrailerAbsAnswers, ThatRefuseTheSwitchBackBarAnIdentification) {
  StartKwp();
  ecu.Answer(SwitchBack, {"7F 32 10"});
  ecu.Answer("02", {"7F 02 11"});
  ecu.ForgetSent();
  EXPECT_EQ(link.SwitchDiagMode(2), 1);
  link.ReadStaticData();
  Pass(2000);
  EXPECT_THAT(ecu.Sent(), Each(testing::AnyOf(SwitchBack, "02")));
}

// It may be in KWP mode already.
TEST_F(TrailerAbsAnswers, ToASwitchAreAwaitedWithoutAnyRead) {
  ecu.Answer("02", {"02 60 4E 55 50 44"});
  link.Start();
  for (const int latency : {700, 900, 1200, 1900, 2500}) {
    Pass(3000);
    ecu.SetLatency(latency);
    ecu.ForgetSent();
    const int result = link.SwitchDiagMode(1);
    EXPECT_THAT(ecu.Sent(), Each(testing::AnyOf("32 FB 0E 01", "02"))) << latency;
    EXPECT_EQ(result, latency > 2000) << latency;
    ecu.SetLatency(Usual);
    link.SwitchDiagMode(2);
  }
}

// Another thread switches the mode meanwhile. In KWP mode the control unit says nothing to 02, and 14 clears the
// faults.
TEST_F(TrailerAbsAnswers, ToAnIdentificationDoNotTellTheModeBehindASwitch) {
  const struct {
    const char* late;  // the first request whose answer is
    int pause;
  } cases[] = {{"14 61", 90}, {"16 52 00", 1}};
  link.Start();
  for (const auto& [late, pause] : cases) {
    bool isLate = false, isKwp = false, isCleared = false;
    ecu.SetFate([&](const std::string& request) -> Latency {
      isLate |= request == late;
      isKwp = request == "32 FB 0E 01" || (isKwp && request != SwitchBack);
      isCleared |= isKwp && request.starts_with("14");
      return isKwp && request == "02" ? std::nullopt : Latency(isLate ? 2100 : Usual);
    });
    Worker identification([&] { return link.ReadStaticData(), 1000000; });
    Pass(pause);
    EXPECT_EQ(link.SwitchDiagMode(1), 1) << late;
    Pass(9000);
    EXPECT_FALSE(isCleared) << late;
    ecu.SetFate({});
    Pass(9000);
  }
}

TEST_F(TrailerAbsAnswers, AreMarkedInKwpModeByItsOwnReads) {
  StartKwp();
  ecu.Answer(Written, {"71 FB"});
  Spoil(ecu, KeepAlive, std::nullopt);
  PassUntilSent(*this, KeepAlive);
  EXPECT_EQ(Write(), 0);
  EXPECT_THAT(ecu.Sent(), ElementsAre(KeepAlive, KwpMarker, Written));

  ecu.Answer("23", {"63 00 00"});
  Spoil(ecu, "23 20 00 01 02", std::nullopt);
  ecu.ForgetSent();
  uint8_t high, low;
  for (const int address : {1, 2}) EXPECT_EQ(link.ReadMemoryByAddress(0x20, 0, address, high, low), 0);
  EXPECT_THAT(ecu.Sent(), ElementsAre("23 20 00 01 02", "23 20 00 01 02", KeepAlive, "23 20 00 02 02"));
}

TEST_F(TrailerAbsAnswers, LostToAWriteAndTheNextRequestAreNoLoss) {
  StartKwp();
  ecu.SetFate([lost = 2](const std::string&) mutable { return lost-- > 0 ? Latency() : Usual; });
  EXPECT_EQ(Write(), 1);
  Pass(1000);
  EXPECT_THAT(Notices(), Each(LinkNotice::Good));
}

TEST_F(TrailerAbsAnswers, ToAMarkerChangeNoRecord) {
  link.Start();
  ecu.Answer("02", {"02 60 56 36 34 37"});
  Spoil(ecu, "16 C6 00", std::nullopt);
  PassUntilSent(*this, "16 C6 00");
  Pass(300);
  EXPECT_THAT(ecu.Sent(), ElementsAre("80 C2 89", "16 C6 00", "16 C6 00", "02", "16 CA 00"));
  EXPECT_STREQ(status.SoftwareRevision, "NUPD");
}

TEST_F(TrailerAbsAnswers, ToTheVersionRequestAreAskedForThreeTimes) {
  Spoil(ecu, "02", std::nullopt, 2);
  link.Start();
  EXPECT_STREQ(status.SoftwareRevision, "NUPD");
  EXPECT_EQ(ecu.CountSent("02"), 3);
  EXPECT_EQ(ecu.CountSent("32 FB 0E 02"), 0);
}

TEST_F(TrailerAbsAnswers, ToTheVersionRequestAreAwaitedThroughAStop) {
  ecu.SetLatency(450);
  Worker caller([this] { return link.Start(), 1000000; });
  Pass(250);
  link.ExpectStop(true);
  Pass(2000);
  EXPECT_STREQ(status.SoftwareRevision, "NUPD");
}

TEST_F(TrailerAbsAnswers, OfTheKeepAliveNeverCountForAWrite) {
  StartKwp();
  for (const Latency latency : {Latency(210), Latency(300), Latency(400), Latency()}) {
    for (const bool isRefused : {true, false}) {
      ecu.Answer(KeepAlive, {isRefused ? "71 FB 80 00" : "7F 31 10"});
      ecu.Answer(Written, {isRefused ? "7F 31 33" : "71 FB"});
      Spoil(ecu, KeepAlive, latency);
      PassUntilSent(*this, KeepAlive);
      EXPECT_EQ(Write(), isRefused) << latency.value_or(-1);
      EXPECT_EQ(ecu.CountSent(Written), 1);
    }
  }
  EXPECT_THAT(Notices(), Each(LinkNotice::Good));
}

TEST_F(TrailerAbsAnswers, ThatMissASwitchAreAskedForAgain) {
  struct Case {
    const char* request;
    int mode;
    const char *next, *poll;
  };
  link.Start();
  ecu.Answer("02", {"42"});
  for (const auto& [request, mode, next, poll] :
       {Case{"32 FB 0E 01", 1, "32 FB 0E 01", KeepAlive}, {SwitchBack, 2, "02", "14 38"}}) {
    Spoil(ecu, request, std::nullopt);
    ecu.ForgetSent();
    EXPECT_EQ(link.SwitchDiagMode(mode), 0) << request;
    EXPECT_THAT(ecu.Sent(), testing::AllOf(Contains(request).Times(2), Contains(next)));
    Pass(2000);
    EXPECT_THAT(ecu.Sent(), Contains(poll));
  }
}

TEST_F(TrailerAbsAnswers, AcceptAKwpCommandByFourOnlyInKwpMode) {
  struct Case {
    const char* keepAlive;
    int result;
  };
  StartKwp();
  ecu.Answer(Written, {"04"});
  for (const auto& [keepAlive, result] : {Case{"71 FB 80 00", 0}, {"7F 31 10", 0}, {"05", 1}, {"04", 1}, {"", 1}}) {
    ecu.Answer(KeepAlive, {keepAlive});
    ecu.ForgetSent();
    EXPECT_EQ(Write(), result) << keepAlive;
    EXPECT_EQ(ecu.CountSent(Written), 1) << keepAlive;
    ASSERT_EQ(link.SwitchDiagMode(1), 0);
  }
}

TEST_F(TrailerAbsAnswers, TellThatItHasLeftKwpMode) {
  StartKwp();
  ecu.Answer("31", {"04"});
  ecu.Answer(KeepAlive, {"04"});
  ecu.ForgetSent();
  Pass(2000);
  EXPECT_EQ(link.UpdateChecksums(), 1);
  EXPECT_EQ(ecu.CountSent(KeepAlive), 1);
  EXPECT_THAT(ecu.Sent(), Contains("16 C6 00"));
  EXPECT_THAT(ecu.Sent(), Not(Contains("31 FB 03")));
}

class LevellingAnswers : public ::testing::Test, public LinkFixture<LevellingLink, LevellingStatus> {
 protected:
  LevellingAnswers() : LinkFixture(150, ConnectType::TractorLevelling) {
    ecu.SetLatency(Usual);
    ecu.Answer("1A", {"7F 1A 10"});
    ecu.Answer("23", {"63 00 00"});
    ecu.Answer("30 01 01", {"70 01 01 00"});
    ecu.Answer("30 02 01", {"70 02 01 00"});
    ecu.Answer("30 04 01", {"70 04 01 78 00"});
    ecu.AnswerMessage("FE 0A 01 80 0E 96", {"96 FE 0A 01 0E 00"});
    ecu.AnswerMessage("80 C2 96", {"96 C2 00"});
    link.Start();
  }
};

TEST_F(LevellingAnswers, CountAtOnceBehindALostPoll) {
  struct Case {
    const char *request, *answer;
    std::function<int()> call;
  };
  const Case cases[] = {
      {"31 05", "71 05", [&] { return link.Calibrate(5); }},
      {"11 01", "51", [&] { return link.ResetEcu(); }},
      {"10 86", "50 86", [&] { return link.StartSession(0x86); }},
      {"30 01 06 15", "70 01 06 15", [&] { return link.ActivateValve(0x15, 0, 0); }},
  };
  for (const auto& [request, answer, call] : cases) {
    ecu.Answer(request, {answer});
    Spoil(ecu, "30 01 01", std::nullopt);
    PassUntilSent(*this, "30 01 01");
    const int64_t start = Clock::Now();
    EXPECT_EQ(call(), 0) << request;
    EXPECT_EQ(ecu.CountSent(request), 1) << request;
    EXPECT_LT(Clock::Now() - start, 550) << request << ": no more than the poll's own wait";
  }
}

TEST_F(LevellingAnswers, OfALatePollDoNotDecideAValve) {
  for (const bool isRefused : {true, false}) {
    ecu.Answer("30 01 01", {isRefused ? "70 01 01 00" : "7F 30 10"});
    ecu.Answer("30 01 06 15", {isRefused ? "7F 30 22" : "70 01 06 15"});
    Spoil(ecu, "30 01 01", 700);
    PassUntilSent(*this, "30 01 01");
    EXPECT_EQ(link.ActivateValve(0x15, 0, 0), isRefused);
  }
}

TEST_F(LevellingAnswers, ThatMayRefuseACommandDoNotHaveItRepeated) {
  ecu.Answer("30 01 06 15", {"7F 30 22"});
  Spoil(ecu, "30 01 01", std::nullopt);
  PassUntilSent(*this, "30 01 01");
  EXPECT_EQ(link.ActivateValve(0x15, 0, 0), 1);
  EXPECT_EQ(ecu.CountSent("30 01 06 15"), 1);
}

TEST_F(LevellingAnswers, ThatArePendingEndTheRepeating) {
  struct Case {
    const char* last;
    int result;
  };
  ecu.Answer("31 05", {"7F 31 78"});
  for (const auto& [last, result] : {Case{"96 FE AC 71 05", 0}, {"96 FE AC 7F 31 22", 1}, {"96 0D 00", 1}}) {
    ecu.ForgetSent();
    std::atomic<int> calibrated = -1;
    Worker caller([&] {
      calibrated = link.Calibrate(5);
      return 10000;
    });
    Pass(4800);
    EXPECT_EQ(calibrated, -1) << last;
    ecu.Hear(last);
    Pass(1000);
    EXPECT_EQ(calibrated, result) << last;
    EXPECT_EQ(ecu.CountSent("31 05"), 1) << last;
  }
  EXPECT_THAT(Notices(), Each(LinkNotice::Good));
}

class BusAnswers : public ::testing::Test, public LinkFixture<BusSuspensionLink, BusSuspensionStatus> {
 protected:
  BusAnswers() : LinkFixture(150) {
    ecu.SetLatency(Usual);
    ecu.AnswerMessage("80 C2 96", {"96 C2 00"});
    for (const char* read : {"02", "08", "14", "41", "42", "43", "44", "45"})
      ecu.Answer(read, {(read + std::string(" 01 01 01 01 01")).c_str()});
    ecu.Answer("21", {"04"});
    link.Start();
  }
  int Lower() { return link.ActivateOutput(0x10, 0x90, 0x64); }
  int Stop() { return link.ActivateOutput(0, 0x90, 0x0A); }
  // It is surely still the same one.
  int Broadcast() { return ecu.Hear("96 54 00"), 500; }
  static constexpr const char *Lowers = "21 10 90 64", *Stops = "21 00 90 0A";
};

TEST_F(BusAnswers, AreAwaitedBrieflyForALevelValveThatIsSentOnce) {
  int64_t sent = 0;
  ecu.SetFate([&](const std::string& request) -> Latency {
    if (request == Lowers) sent = Clock::Now();
    return std::nullopt;
  });
  Worker broadcasts([this] { return Broadcast(); });
  PassUntilSent(*this, "41");
  for (int time = 1; time <= 3; ++time) {
    const int64_t called = Clock::Now();
    EXPECT_EQ(Lower(), 1);
    EXPECT_LT(Clock::Now() - called, 1000);
    EXPECT_THAT(sent - called, testing::AllOf(testing::Ge(0), testing::Le(300))) << "whatever is unanswered";
    Pass(1000 * (time - 1));
    EXPECT_EQ(ecu.CountSent(Lowers), time);
  }
  ecu.SetFate({});
}

TEST_F(BusAnswers, ThatKeepTheLinkBusyKeepALevelValveShut) {
  ecu.Answer("25", {"7F 25 78"});
  Worker caller([&] {
    link.StoreHeightSensor();
    return 100000;
  });
  Pass(1500);
  EXPECT_EQ(Lower(), 1);
  Pass(2000);
  EXPECT_EQ(ecu.CountSent(Lowers), 0);
}

TEST_F(BusAnswers, OfALevelValveDoNotCountForItsNextCommand) {
  Spoil(ecu, Lowers, 1200);
  EXPECT_EQ(Lower(), 1);
  ecu.Answer("21", {""});
  EXPECT_EQ(Lower(), 1);
}

TEST_F(BusAnswers, OfAStopDoNotCountForTheStopOfALaterMovement) {
  Worker broadcasts([this] { return Broadcast(); });
  Spoil(ecu, Stops, 3200);
  EXPECT_EQ(Stop(), 1);
  EXPECT_EQ(Lower(), 1);
  ecu.Answer("21", {""});
  EXPECT_EQ(Stop(), 1);
}

TEST_F(BusAnswers, ThatMayBeTheMovementsAreFollowedByAMarkerAndTheStopAgain) {
  for (const bool isRefused : {false, true}) {
    ecu.Answer(Stops, {isRefused ? "05" : "04"});
    Spoil(ecu, Lowers, std::nullopt);
    Pass(2000);
    EXPECT_EQ(Lower(), 1);
    ecu.ForgetSent();
    const int64_t called = Clock::Now();
    EXPECT_EQ(Stop(), isRefused);
    EXPECT_LT(Clock::Now() - called, 400);
    EXPECT_THAT(ecu.Sent(), ElementsAre(Stops, "02", Stops));
  }
}

// The adapter's reads fail, so the link is lost, and a command that looks like the stop is unanswered.
template <class Link, class Record, class... Arguments>
void StopOnALostLink(const char* wire, const std::function<void(Link&)>& start, const std::function<void(Link&)>& stop,
                     uint8_t mid, Arguments... arguments) {
  SCOPED_TRACE(wire);
  LinkFixture<Link, Record> unit(mid, arguments...);
  if (mid == 137) unit.ecu.SpeakInParts();
  unit.ecu.FailReads(142);
  unit.link.Start();
  start(unit.link);
  std::optional<int64_t> sent;
  unit.ecu.SetFate([&](const std::string& request) {
    if (!sent && request.starts_with(wire)) sent = Clock::Now();
    return Usual;
  });
  EXPECT_THAT(unit.Notices(), Contains(LinkNotice::Lost));
  const int64_t called = Clock::Now();
  stop(unit.link);
  unit.ecu.SetFate({});
  ASSERT_TRUE(sent);
  EXPECT_LE(*sent - called, 210);
}

TEST(Stops, AreNeverHeldBack) {
  StopOnALostLink<LevellingLink, LevellingStatus>(
      "32 02", [](auto& link) { link.RaiseLower(2, 30); }, [](auto& link) { link.RaiseLower(4, 0); }, 150,
      ConnectType::TractorLevelling);
  StopOnALostLink<BusSuspensionLink, BusSuspensionStatus>(
      "21 01", [](auto& link) { link.ActivateOutput(3, 0, 0); }, [](auto& link) { link.ActivateOutput(1, 0, 0); }, 150);
  StopOnALostLink<HydraulicAntilockLink, HydraulicAntilockStatus>(
      "22 02 00 00", [](auto& link) { link.BleedValve(2, "80 81"); }, [](auto& link) { link.BleedValve(2, "00 00"); },
      136);
  StopOnALostLink<HydraulicBrakeLink, HydraulicBrakeStatus>(
      "22 01 00 00", [](auto& link) { link.ActivateValve(1, 140, 0); }, [](auto& link) { link.ActivateValve(1, 0, 0); },
      136);
  static constexpr uint8_t Valves[] = {6, 1};
  StopOnALostLink<TrailerElectronicBrakeLink, TrailerElectronicBrakeStatus>(
      "31 41 06 01", [](auto& link) { link.StartSession(1); },
      [](auto& link) { link.StartRoutineByLocId(0x41, 2, Valves); }, 137);
  StopOnALostLink<TrailerElectronicBrakeLink, TrailerElectronicBrakeStatus>(
      "FE 0A 01 CC 0C 49 00", [](auto&) { Clock::Sleep(100); }, [](auto& link) { link.ActivateStopLight(137, 0); },
      137);
}

TEST(Stops, EndHydraulicPulsesThatWereNotAnswered) {
  LinkFixture<HydraulicAntilockLink, HydraulicAntilockStatus> unit(136);
  unit.link.Start();
  EXPECT_EQ(unit.link.ActivateValve(1, 0, 0), 1);
  EXPECT_THAT(unit.ecu.Sent(), Contains(testing::StartsWith("22 01 00 44 B0")));
}

}  // namespace
