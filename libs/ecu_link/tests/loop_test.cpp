// What the loop of EcuLink does for every family, shown with a family that has one poll and one request to identify.
#include <thread>

#include "libs/ecu_link/tests/link_fixture.h"

namespace {

struct SampleStatus {
  std::atomic<int> active = 0, inactive = 0, voltage = 0;
};

Profile SampleProfile() {
  return {.settings = "TractorAbs",
          .ecuMid = 136,
          .mids = {136, 172},
          .identifyWait = 100,
          .identifySends = 3,
          .identifyPause = false,
          .identifySilence = 1000,
          .pollPriority = 8,
          .gap = 50,
          .commandWait = 200,
          .pollWait = 100,
          .firstPollWait = 100,
          .silence = 1000};
}

class SampleLink : public EcuLink {
 public:
  explicit SampleLink(SampleStatus& status, std::unique_ptr<WireForm> wire = nullptr)
      : EcuLink(ConnectType::TractorAntilock, SampleProfile(), std::move(wire)), status_(status) {}

  using EcuLink::Identify;
  using EcuLink::Pause;
  using EcuLink::profile;
  using EcuLink::Read;
  using EcuLink::Run;
  using EcuLink::WithoutPolls;
  int Command(uint8_t code) { return Result(Run({0x22, code})); }

 protected:
  std::vector<RequestTemplate> IdentifyRequests() override { return {{0x02}}; }
  std::vector<RequestTemplate> PollRequests() override { return {{0x16, 1}}; }
  bool DecodeReply(View request, const Data& data) override {
    if (request[0] == 0x16) status_.voltage = data.Word(0);
    return true;
  }
  void OnLinkLost() override { status_.voltage = -1; }
  void FaultCountsChanged(int active, int inactive) override {
    status_.active = active;
    status_.inactive = inactive;
  }

 private:
  SampleStatus& status_;
};

class LongMessageLink : public SampleLink {
 public:
  explicit LongMessageLink(SampleStatus& status) : SampleLink(status, std::make_unique<SegmentedForm>(136)) {}
};

class Loop : public ::testing::Test, public LinkFixture<SampleLink, SampleStatus> {
 protected:
  Loop() : LinkFixture(136) {
    ecu.Answer("02", {"02 01"});
    ecu.Answer("16 01", {"16 78 00"});
    ecu.Answer("22", {"04"});
  }
  int64_t TimeOf(const std::function<void()>& call) {
    const int64_t start = Clock::Now();
    call();
    return Clock::Now() - start;
  }
};

using testing::AllOf;
using testing::Contains;
using testing::Each;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Not;

TEST_F(Loop, TellsOnceThatTheLinkIsLostAndThatItIsGoodAgain) {
  link.Start();
  Pass(500);
  EXPECT_THAT(Notices(), Each(LinkNotice::Good));
  EXPECT_EQ(status.voltage, 120);

  ecu.SetSilent(true);
  Pass(200);  // the last good cycle ends
  Notices();
  Pass(10000);
  EXPECT_THAT(Notices(), ElementsAre(LinkNotice::Lost));
  EXPECT_EQ(status.voltage, -1);

  ecu.SetSilent(false);
  Pass(400);
  EXPECT_THAT(Notices(), AllOf(Not(IsEmpty()), Each(LinkNotice::Good)));
  EXPECT_EQ(status.voltage, 120);
}

TEST_F(Loop, ConnectsToASilentControlUnitAndThenTellsThatItIsLost) {
  ecu.SetSilent(true);
  EXPECT_EQ(link.Start(), 0);
  EXPECT_THAT(Notices(), IsEmpty());
  Pass(1200);
  EXPECT_THAT(Notices(), ElementsAre(LinkNotice::Lost));
}

TEST_F(Loop, TakesTheAdaptersErrorsForALostLinkOrNot) {
  struct Case {
    int code;
    bool posts;
    std::vector<int> notices;
  };
  const Case cases[] = {{148, false, {-100}}, {142, false, {-100}}, {142, true, {142}}, {150, false, {}}};
  link.Start();
  for (const auto& [code, posts, notices] : cases) {
    Pass(500);
    Notices();
    link.profile.postsDriverErrors = posts;
    ecu.FailReads(code);
    Pass(100);
    EXPECT_EQ(Notices(), notices) << code << posts;
    ecu.FailReads(0);
  }
}

TEST_F(Loop, GivesUpAPollThatIsNeverAnswered) {
  ecu.Answer("16 01", {""});
  link.Start();
  Pass(400);
  EXPECT_EQ(link.Command(1), 0) << "an unanswered poll doesn't hold up a command";
}

// Such as the reads of a dump, with no polls between them.
TEST_F(Loop, TakesSilenceToSomeRequestsForNoLossButSilenceToAll) {
  link.Start();
  Pass(500);
  ecu.Answer("14", {"14 11 11"});
  for (const char* missing : {"14 07", "14 08"}) ecu.Answer(missing, {""});
  const auto read = [&](uint8_t address) { return link.Run({0x14, address}).has_value(); };
  for (const uint8_t address : {7, 7, 7, 7, 8, 8, 8, 8}) EXPECT_FALSE(read(address));
  EXPECT_TRUE(read(9));
  EXPECT_THAT(Notices(), Each(LinkNotice::Good));

  ecu.SetSilent(true);
  EXPECT_FALSE(read(9));
  EXPECT_FALSE(read(9));
  EXPECT_THAT(Notices(), ElementsAre(LinkNotice::Lost));
}

TEST_F(Loop, GivesASlowControlUnitTimeToShowThatItIsThere) {
  link.Start();
  ecu.SetLatency(550);
  Pass(3000);
  Notices();
  ecu.Answer("22 07", {""});
  for (int time = 0; time < 5; ++time) {
    EXPECT_EQ(link.Command(7), 1);
    Pass(130 * time);
  }
  EXPECT_THAT(Notices(), Each(LinkNotice::Good));
}

// A stop has taken the turn of a calibration that was announced, and was announced itself.
TEST_F(Loop, BelievesThatAControlUnitIsAtWorkThoughNobodyWaitsForThat) {
  link.Start();
  ecu.Answer("22 00", {""});
  EXPECT_FALSE(link.Run(RequestTemplate::Stop({0x22, 0}), 300));
  Pass(1000);
  ecu.SetSilent(true);
  ecu.Hear("88 FE AC 7F 22 78");
  Notices();
  Pass(4500);
  ecu.SetSilent(false);
  Pass(2000);
  EXPECT_THAT(Notices(), Each(LinkNotice::Good));
}

// The cable moves while the answer to a request that is sent once is awaited, or the identity.
TEST_F(Loop, AsksWhoAnswersBehindAnySilence) {
  RequestTemplate once = {0x22, 1};
  once.isSentOnce = true;
  const std::pair<const char*, std::function<void()>> calls[] = {
      {"a start", [&] { link.Run(once); }},
      {"an identification", [&] { link.Identify(); }},
      {"a write",
       [&] {
         link.Run(RequestTemplate::Slow({0x22, 1}));
       }},
  };
  link.profile.tellWho = {{0x02}};
  link.Start();
  for (const auto& [what, call] : calls) {
    for (const bool isAnother : {false, true}) {
      Pass(1000);
      ecu.SetSilent(true);
      Worker caller([&] { return call(), 1000000; });
      Pass(2300);
      ecu.Answer("02", {isAnother ? "02 02" : "02 01"});
      ecu.SetSilent(false);
      ecu.ForgetSent();
      const auto notices = Notices();
      RequestTemplate movement = {0x22, 3};
      movement.haste = Haste::AtOnce;
      movement.sendWithin = 300;
      link.Run(movement, 900);
      EXPECT_LE(ecu.CountSent("02"), 3) << what;
      if (isAnother && std::ranges::count(notices, LinkNotice::Lost) == 0) {
        EXPECT_EQ(ecu.CountSent("22 03"), 0) << what;
      }
      link.Identify();
    }
    ecu.Answer("02", {"02 01"});
    link.Identify();
  }
}

TEST_F(Loop, GoesOnWhenNobodySaysWhoIsThere) {
  link.profile.tellWho = {{0x02}};
  link.Start();
  EXPECT_TRUE(link.Run(RequestTemplate::Slow({0x22, 1})));
  ecu.Answer("02", {""});
  ecu.SetSilent(true);
  Pass(2500);
  ecu.SetSilent(false);
  Worker broadcasts([this] { return ecu.Hear("88 54 1E"), 500; });
  Pass(3000);
  EXPECT_EQ(link.Command(1), 0);
}

TEST_F(Loop, NeverSendsACommandAgainThatWasReportedAsFailed) {
  link.Start();
  ecu.Answer("22 07", {""});
  EXPECT_EQ(TimeOf([&] { EXPECT_EQ(link.Command(7), 1); }), 2000);
  const int sent = ecu.CountSent("22 07");
  EXPECT_GT(sent, 5) << "it is repeated until then";
  Pass(5000);
  EXPECT_EQ(ecu.CountSent("22 07"), sent);
}

// The control unit takes longer than the time after which a request is repeated. So there are late answers to the
// first command when the second is under way.
TEST_F(Loop, TakesNoLateAnswerForTheNextCommand) {
  link.Start();
  ecu.SetLatency(250);
  EXPECT_EQ(link.Command(1), 0);
  ecu.Answer("22 02", {"05"});
  EXPECT_EQ(link.Command(2), 1);

  ecu.Answer("14 01", {"14 11 11"});
  ecu.Answer("14 02", {"14 22 22"});
  const auto first = link.Run({0x14, 1}), second = link.Run({0x14, 2});
  ASSERT_TRUE(first && second);
  EXPECT_EQ(first->Word(0), 0x1111);
  EXPECT_EQ(second->Word(0), 0x2222);
}

// The poll is answered only after the command was sent. What the control unit tells unasked doesn't change whose answer
// it is.
TEST_F(Loop, TakesNoLateAnswerOfAPollForACommand) {
  link.Start();
  Pass(500);
  ecu.Answer("16 02", {"16 22 22"});
  ecu.SetLatency(130);
  ecu.ForgetSent();
  while (ecu.Sent().empty()) Pass(1);
  std::optional<Data> answer;
  Worker caller([&] {
    answer = link.Run({0x16, 2});
    return 10000;
  });
  while (ecu.CountSent("16 02") == 0) Pass(1);
  ecu.Hear("88 54 1E");
  Pass(2000);
  caller.Stop();
  ASSERT_TRUE(answer);
  EXPECT_EQ(answer->Word(0), 0x2222);
}

// Each word holds its own address.
class WordsLink : public SampleLink {
 public:
  using SampleLink::SampleLink;
  std::atomic<int> mixedUp = 0;

 protected:
  std::vector<RequestTemplate> PollRequests() override { return {{0x16, 1}, {0x16, 2}, {0x16, 3}}; }
  bool DecodeReply(View request, const Data& data) override {
    if (request[0] == 0x16) mixedUp += data.Word(0) != request[1];
    return true;
  }
};

// Answers don't tell which address they belong to, and they may come when the next request is already under way.
TEST(SlowControlUnit, NeverHasOneValueShownForAnother) {
  for (const int latency : {20, 120, 210, 350}) {
    LinkFixture<WordsLink, SampleStatus> slow(136);
    slow.ecu.Answer("02", {"02 01"});
    for (const char* word : {"16 01", "16 02", "16 03", "16 04"})
      slow.ecu.Answer(word, {(word + std::string(" 00")).c_str()});
    slow.ecu.SetLatency(latency);
    slow.link.Start();
    for (int time = 0; time < 10; ++time) {
      const auto answer = slow.link.Read({0x16, 4});
      ASSERT_TRUE(answer) << latency;
      EXPECT_EQ(answer->Word(0), 4) << latency;
      slow.Pass(1000);
      slow.ecu.SetSilent(true);
      slow.Pass(3000 + 30 * time);
      slow.ecu.SetSilent(false);
      slow.Pass(300);
    }
    EXPECT_EQ(slow.link.mixedUp, 0) << latency;
  }
}

// It works off one request after the other. 24 is a write, 22 a start that is sent once.
TEST(SlowWork, IsNeitherAFailureNorALoss) {
  constexpr int Usual = 25;
  struct Case {
    const char* what;
    int work = Usual;  // for a write
    int away = 0;      // behind it: what comes meanwhile is lost
    int missed = 0;    // writes, before it takes one
  };
  const Case cases[] = {{"as usual"},
                        {"works long", 4900},
                        {"is away", Usual, 2900},
                        {"works, then is away", 2000, 2900},
                        {"has missed it", Usual, 0, 2}};
  for (const auto& [what, work, away, missed] : cases) {
    SCOPED_TRACE(what);
    LinkFixture<SampleLink, SampleStatus> unit(136);
    for (const char* read : {"02", "14", "16"}) unit.ecu.Answer(read, {(read + std::string(" 01 00")).c_str()});
    for (const char* command : {"22", "24"}) unit.ecu.Answer(command, {"04"});
    unit.ecu.SetLatency(Usual);
    unit.link.Start();
    unit.Pass(500);
    unit.ecu.SetFate([=, busyUntil = int64_t(0), left = int64_t(0),
                      writes = 0](const std::string& request) mutable -> std::optional<int64_t> {
      const int64_t now = Clock::Now();
      const bool isWrite = request.starts_with("24");
      if ((now > left && now < left + away) || (isWrite && writes++ < missed)) return std::nullopt;
      busyUntil = std::max(busyUntil, now) + (isWrite ? work : Usual);
      if (isWrite) left = busyUntil;
      return busyUntil - now;
    });
    const auto write = RequestTemplate::Slow({0x24, 1});
    RequestTemplate start = {0x22, 1};
    start.isSentOnce = true;
    EXPECT_TRUE(unit.link.Run(write));
    EXPECT_TRUE(unit.link.Run(start));
    EXPECT_TRUE(unit.link.Run(write));
    EXPECT_TRUE(unit.link.Run({0x14, 1}));
    EXPECT_EQ(unit.ecu.CountSent("22 01"), 1);
    EXPECT_LE(unit.ecu.CountSent("24 01"), 2 + missed + (away > 0));
    unit.Pass(5000);
    EXPECT_THAT(unit.Notices(), Each(LinkNotice::Good));
    unit.ecu.SetFate({});
  }
}

TEST_F(Loop, TellsALossBehindAWriteAFewSecondsLater) {
  link.Start();
  Pass(500);
  EXPECT_TRUE(link.Run(RequestTemplate::Slow({0x22, 1})));
  ecu.SetSilent(true);
  Notices();
  Pass(3000);
  EXPECT_THAT(Notices(), Not(Contains(LinkNotice::Lost)));
  Pass(1500);
  EXPECT_THAT(Notices(), Contains(LinkNotice::Lost));
}

TEST_F(Loop, WaitsForAnAnnouncedAnswerButNotForEver) {
  link.Start();
  ecu.Answer("31 01", {"7F 31 78"});
  const auto repeats = [&](int times) {  // every 4 s
    std::optional<int64_t> took;
    Worker caller([&] {
      const int64_t called = Clock::Now();
      link.Run({0x31, 1});
      took = Clock::Now() - called;
      return 1000000;
    });
    for (int time = 0; time < times; ++time) {
      Pass(4000);
      ecu.Hear("88 FE AC 7F 31 78");
    }
    Pass(6000);
    return took.value_or(-1);
  };
  EXPECT_NEAR(repeats(0), 5000, 60);
  EXPECT_NEAR(repeats(2), 13000, 60);
  EXPECT_NEAR(repeats(10), 30000, 60);
  EXPECT_EQ(ecu.CountSent("31 01"), 3);
}

TEST_F(Loop, SendsAgainWhatFoundTheControlUnitBusy) {
  struct Case {
    const char* what;
    int followsAfter;  // the true answer; 0: only when it is asked again
    int sent;
  };
  link.Start();
  for (const auto& [what, followsAfter, sent] : {Case{"asked again", 0, 2}, {"it answers by itself", 250, 1}}) {
    ecu.Answer("31 01", {"7F 31 21"});
    ecu.ForgetSent();
    RequestTemplate request = {0x31, 1};
    request.isSentOnce = true;
    std::atomic<bool> isDone = false;
    Worker caller([&] {
      isDone = link.Run(request).has_value();
      return 1000000;
    });
    Pass(followsAfter ? followsAfter : 200);
    ecu.Answer("31 01", {"71 01"});
    if (followsAfter) ecu.Hear("88 FE AC 71 01");
    Pass(1000);
    EXPECT_TRUE(isDone) << what;
    EXPECT_EQ(ecu.CountSent("31 01"), sent) << what;
  }
}

TEST(SilenceToPolls, IsNoLoss) {
  LinkFixture<WordsLink, SampleStatus> unit(136);
  unit.ecu.Answer("02", {"02 01"});
  unit.ecu.Answer("16 01", {"16 01 00"});
  unit.ecu.SetLatency(20);
  unit.link.profile.pollWait = 400;  // for each of the two others
  unit.link.Start();
  unit.Pass(20000);
  EXPECT_THAT(unit.Notices(), AllOf(Not(IsEmpty()), Each(LinkNotice::Good)));
}

TEST_F(Loop, IgnoresAnswersThatBelongToNothing) {
  link.Start();
  Pass(100);
  ecu.Answer("22 01", {"16 01 02", "14 01 02", "7F 31 10"});
  EXPECT_EQ(link.Command(1), 1);
  EXPECT_EQ(status.voltage, 120) << "the answer of a poll that isn't under way";
}

TEST_F(Loop, SendsCommandsWithoutPollsBetweenThem) {
  link.Start();
  Pass(300);
  ecu.ForgetSent();
  {
    const SampleLink::WithoutPolls quiet(link);
    link.Command(1);
    Pass(300);
    link.Command(2);
  }
  const auto sent = ecu.Sent();
  const auto first = std::ranges::find(sent, "22 01");
  ASSERT_GE(sent.end() - first, 2);
  EXPECT_EQ(*(first + 1), "22 02");
}

TEST_F(Loop, IdentifiesAgainWhenAsked) {
  link.Start();
  Pass(300);
  EXPECT_TRUE(link.Identify());
  EXPECT_EQ(ecu.CountSent("02"), 2);
  EXPECT_EQ(link.Command(1), 0);
}

class ConfiguredLink : public SampleLink {
 public:
  using SampleLink::SampleLink;
  std::atomic<int> configuration = -1;

 protected:
  std::vector<RequestTemplate> IdentifyRequests() override { return {{0x02}, {0x14, 1}, {0x08}}; }
  bool IsGap(View request, const Data& answer) const override { return request[0] == 0x14 && answer.Word(0) == 0; }
  bool DecodeReply(View request, const Data& data) override {
    if (request[0] == 0x14) configuration = data.Word(0);
    return true;
  }
};

TEST(GapsInTheIdentity, MayBeAnswers) {
  for (const int powerOn : {0, 2900, 100000}) {
    LinkFixture<ConfiguredLink, SampleStatus> unit(136);
    for (const char* read : {"02", "08", "16"}) unit.ecu.Answer(read, {(read + std::string(" 01 00")).c_str()});
    unit.ecu.Answer("14 01", {"14 07 00"});
    const int64_t start = Clock::Now();
    Worker power([&, isFirst = true]() mutable {
      unit.ecu.Answer("14 01", {isFirst && powerOn ? "14 00 00" : "14 07 00"});
      return std::exchange(isFirst, false) ? powerOn : 1000000;
    });
    unit.link.Start();
    EXPECT_EQ(unit.link.configuration, powerOn == 100000 ? 0 : 7) << powerOn;
    EXPECT_EQ(unit.ecu.CountSent("02"), 1) << "only what is missing is asked for";
    EXPECT_LT(Clock::Now() - start, 3500) << powerOn;
  }
}

TEST_F(Loop, LetsACommandWaitForAnIdentification) {
  link.Start();
  ecu.Answer("02", {""});
  link.profile.identifySends = 25;
  link.profile.identifySilence = 10000;
  Worker caller([&] {
    link.Identify();
    return 10000;
  });
  Pass(200);
  EXPECT_EQ(link.Command(1), 0) << "though it took longer than a command may";
}

TEST_F(Loop, CollectsFaultsUntilTheControlUnitConfirmsThatTheyAreCleared) {
  link.Start();
  ecu.Hear("88 C2 04 01 13 02 53");
  ecu.Hear("88 C0 08 C2 10 07 03 13 04 13 05 93");  // a list in two sections
  ecu.Hear("88 C0 03 C2 11 09");
  Pass(10);
  EXPECT_EQ(status.active, 3);
  EXPECT_EQ(status.inactive, 2) << "the first list's active one isn't in the second";

  ecu.AnswerMessage("C3 03 88 01 B0", {"88 C4 02 01 00"});
  EXPECT_EQ(link.ClearAllFaults(), 1) << "refused";
  EXPECT_TRUE(EcuLink::WasRefused());
  EXPECT_FALSE(link.Faults().IsWhole()) << "the list isn't read anew";
  ecu.AnswerMessage("C3 03 88 01 B0", {"88 C4 02 01 80"});
  ecu.Hear("88 C0 08 C2 10 07 03 13 04 13 05 93");
  EXPECT_EQ(link.ClearAllFaults(), 0);
  EXPECT_EQ(status.active + status.inactive, 0);
  ecu.Hear("88 C0 03 C2 11 09");
  Pass(10);
  EXPECT_EQ(status.active, 0) << "the rest of a list from before the clear";
}

TEST_F(Loop, LetsAStopTakeItsTurnFromAnyCall) {
  RequestTemplate once = {0x22, 7};
  once.isSentOnce = true;
  const std::pair<const char*, std::function<bool()>> calls[] = {
      {"a start",
       [&] {
         return link.Run({0x22, 7}).has_value();
       }},
      {"a start that is sent once", [&] { return link.Run(once).has_value(); }},
      {"a write",
       [&] {
         return link.Run(RequestTemplate::Slow({0x22, 7})).has_value();
       }},
      {"an answer that was announced",
       [&] {
         return link.Run({0x31, 7}).has_value();
       }},
      {"another stop",
       [&] {
         return link.Run(RequestTemplate::Stop({0x22, 7})).has_value();
       }},
      {"an identification", [&] { return link.Identify(), false; }},
  };
  link.Start();
  ecu.Answer("22 07", {""});
  ecu.Answer("31 07", {"7F 31 78"});
  ecu.Answer("02", {""});
  for (const auto& [what, call] : calls) {
    for (const int wait : {1, 70, 190, 450}) {
      std::optional<int64_t> sent;
      ecu.SetFate([&](const std::string& request) {
        if (request == "22 00" && !sent) sent = Clock::Now();
        return 25;
      });
      std::atomic<int> result = -1;
      Worker caller([&] {
        result = call();
        return 1000000;
      });
      Pass(wait);
      const int64_t called = Clock::Now();
      EXPECT_TRUE(link.Run(RequestTemplate::Stop({0x22, 0}))) << what << wait;
      ASSERT_TRUE(sent) << what << wait;
      EXPECT_LE(*sent - called, 150) << what << wait;
      if (what != calls[5].first) {
        EXPECT_EQ(result, 0) << what << wait;
      }
      Pass(7000);
    }
  }
  ecu.SetFate({});
}

TEST_F(Loop, SendsNoBusyStartAgainBehindAStop) {
  link.Start();
  ecu.Answer("22 07", {"7F 22 21"});
  for (const int wait : {10, 150, 260, 310}) {
    Worker caller([&] { return link.Command(7), 1000000; });
    Pass(wait);
    const int sent = ecu.CountSent("22 07");
    EXPECT_TRUE(link.Run(RequestTemplate::Stop({0x22, 0})));
    Pass(2000);
    EXPECT_EQ(ecu.CountSent("22 07"), sent) << wait;
  }
}

// Whoever answers first may be another one.
TEST_F(Loop, SendsOnlyStopsAndReadsBetweenALossAndTheReturn) {
  link.Start();
  Pass(500);
  ecu.SetSilent(true);
  Pass(3000);
  EXPECT_THAT(Notices(), Contains(LinkNotice::Lost));
  EXPECT_EQ(TimeOf([&] { EXPECT_EQ(link.Command(1), 1); }), 0);
  ecu.SetSilent(false);
  EXPECT_EQ(link.Command(1), 1);
  EXPECT_EQ(ecu.CountSent("22 01"), 0);
  EXPECT_TRUE(link.Read({0x16, 1}));
  EXPECT_TRUE(link.Run(RequestTemplate::Stop({0x22, 0})));
  Pass(1000);
  EXPECT_THAT(Notices(), Contains(LinkNotice::Good));
  EXPECT_EQ(link.Command(1), 0);
}

TEST_F(Loop, EndsAnOperationAtAStopOrALoss) {
  link.Start();
  for (const bool isStopped : {true, false}) {
    ecu.ForgetSent();
    Worker caller([&] {
      const EcuLink::Operation pulses(link);
      for (uint8_t pulse = 1; pulse <= 9; ++pulse) {
        link.Command(pulse);
        link.Pause(1000);
      }
      link.Run(RequestTemplate::Stop({0x22, 0}));
      return 1000000;
    });
    Pass(1500);
    if (isStopped)
      link.Run(RequestTemplate::Stop({0x22, 0x10}));
    else
      ecu.SetSilent(true);
    Pass(1600);
    ecu.SetSilent(false);
    Pass(1000);
    EXPECT_EQ(ecu.CountSent("22 02"), 1);
    EXPECT_EQ(ecu.CountSent("22 04"), 0) << isStopped;
    EXPECT_GE(ecu.CountSent("22 00"), 1) << "its own stop goes out";
  }
}

// Another one may answer soon.
TEST_F(Loop, WithdrawsTheStartsThatALossHoldsBack) {
  link.Start();
  Pass(500);
  ecu.SetSilent(true);
  Pass(300);
  RequestTemplate start = {0x22, 1};
  start.isSentOnce = true;
  EXPECT_LT(TimeOf([&] { EXPECT_FALSE(link.Run(start)); }), 900) << "its caller hears of it at once";
  EXPECT_THAT(Notices(), Contains(LinkNotice::Lost));
  ecu.SetSilent(false);
  Pass(3000);
  EXPECT_EQ(ecu.CountSent("22 01"), 0);
  EXPECT_EQ(link.Command(3), 0);
}

TEST_F(Loop, EndsWaitingCommandsWhenItIsClosed) {
  link.Start();
  ecu.Answer("22", {""});
  std::atomic<int> failed = 0;
  std::vector<std::thread> callers;
  for (uint8_t code = 1; code <= 3; ++code)
    callers.emplace_back([&, code] {
      Clock::AddThisThread();
      failed += link.Command(code);
    });
  EXPECT_LT(TimeOf([&] {
              Pass(500);
              link.Close();
              for (std::thread& caller : callers) caller.join();
            }),
            2000);
  EXPECT_EQ(failed, 3);
  EXPECT_EQ(link.Command(9), 1) << "nothing can be asked any more";
}

TEST_F(Loop, GivesEachOfSeveralCallersItsOwnAnswer) {
  link.Start();
  for (int address = 1; address <= 4; ++address) {
    const std::string number = FakeDriver::ToHex(Bytes{uint8_t(address)});
    ecu.Answer(("14 " + number).c_str(), {("14 00 " + number).c_str()});
  }
  std::atomic<int> right = 0;
  std::vector<std::thread> callers;
  for (int address = 1; address <= 4; ++address)
    callers.emplace_back([&, address] {
      Clock::AddThisThread();
      for (int i = 0; i < 5; ++i) {
        const auto answer = link.Run({0x14, address});
        right += answer && answer->Word(0) == address << 8;
      }
    });
  Pass(5000);
  for (std::thread& caller : callers) caller.join();
  EXPECT_EQ(right, 20);
}

class LongMessages : public ::testing::Test, public LinkFixture<LongMessageLink, SampleStatus> {
 protected:
  LongMessages() : LinkFixture(136) { link.Start(); }
  const Bytes write_ = {0x3B, 0x40, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11};
};

TEST_F(LongMessages, TravelInParts) {
  ecu.Answer("10 0D 3B 40 01 02 03", {"30 00 0A FF FF FF FF"});
  ecu.Answer("22 0A 0B FF FF FF FF", {"02 7B 40 FF FF FF FF"});
  EXPECT_TRUE(link.Run(write_));

  ecu.Answer("02 21 05 FF FF FF FF", {"10 08 61 05 01 02 03"});
  ecu.Answer("30 00 0A FF FF FF FF", {"21 04 05 06 FF FF FF"});
  EXPECT_EQ(link.Run({0x21, 5}), Data(Bytes{5, 1, 2, 3, 4, 5, 6}));
}

TEST_F(LongMessages, StopWhenTheirCallerHasGone) {
  EXPECT_FALSE(link.Run(write_));
  ecu.ForgetSent();
  ecu.Hear("88 FE AC 30 00 0A FF FF FF FF");
  Pass(1000);
  EXPECT_EQ(ecu.CountSent("21 04 05 06 07 08 09"), 0);
}

}  // namespace
