// Frames in forms that control units are free to choose.
#include "libs/ecu_link/bus_suspension_link.h"
#include "libs/ecu_link/hydraulic_antilock_link.h"
#include "libs/ecu_link/hydraulic_brake_link.h"
#include "libs/ecu_link/levelling_link.h"
#include "libs/ecu_link/tests/link_fixture.h"
#include "libs/ecu_link/tractor_antilock_link.h"
#include "libs/ecu_link/trailer_abs_link.h"

namespace {

using namespace std::string_literals;

template <class Link, class Record>
int FaultsAfter(uint8_t mid, const char* parameters) {
  LinkFixture<Link, Record> unit(mid);
  unit.link.Start();
  unit.ecu.Hear((FakeDriver::ToHex(Bytes{mid}) + parameters).c_str());
  unit.Pass(10);
  return unit.status.ActiveFaultCount;
}

TEST(UnexpectedFrames, OfTheSecondPageAreNotDecoded) {
  const char* frame = " FF 10 00 31 1B A8 00 02 C2 02 09 33";
  EXPECT_EQ((FaultsAfter<TractorAntilockLink, TractorAntilockStatus>(136, frame)), 0);
  EXPECT_EQ((FaultsAfter<TrailerAbsLink, TrailerAbsStatus>(137, frame)), 0);
  EXPECT_EQ((FaultsAfter<HydraulicAntilockLink, HydraulicAntilockStatus>(136, frame)), 0);
  EXPECT_EQ((FaultsAfter<HydraulicBrakeLink, HydraulicBrakeStatus>(136, frame)), 0);
}

TEST(UnexpectedFrames, OfTheSecondPageAreDecodedForLevelling) {
  LinkFixture<LevellingLink, LevellingStatus> unit(150, ConnectType::TractorLevelling);
  unit.link.Start();
  unit.ecu.Hear("96 FF 99 0A 01");
  unit.Pass(10);
  EXPECT_EQ(unit.status.Value0, 1064);
}

TEST(IdentityInSections, OfTheTrailersLevellingLiesAtFixedPlaces) {
  const std::string request = "FE 0A 01 96 FF 00 FE 97 1A F0", routed = "89 FE 0A 01 97 FF 00 ";
  for (const char* head : {"AC 5A F0 00 00", "0F AC 5A F0 00", "00 00 00 00 00"}) {
    LinkFixture<LevellingLink, LevellingStatus> unit(137, ConnectType::TrailerLevelling);
    unit.ecu.AnswerMessage("FE", {(routed + "FE AC 7F 00").c_str()});
    unit.ecu.AnswerMessage(request.c_str(), {(routed + "C0 0B FE 10 " + head + " 91 04 42 10").c_str(),
                                             (routed + "C0 09 FE 11 80 00 00 00 01 73 42").c_str()});
    unit.link.Start();
    EXPECT_STREQ(unit.status.PartNumber, "9104421080") << head;
    EXPECT_STREQ(unit.status.SerialNumber, "017342") << head;
    EXPECT_EQ(unit.ecu.CountSent(request), 1) << head;
  }
}

TEST(IdentityInSections, OfTheAddOnLiesAtFixedPlaces) {
  struct Case {
    const char* head;
    int latency, asked;
  };
  // Asked twice, it sends its sections twice; the second ones must not end the next step.
  for (const auto& [head, latency, asked] : {Case{"12 AC 02", 20, 1}, {"AC 02 00", 20, 1}, {"12 AC 02", 200, 2}}) {
    LinkFixture<HydraulicBrakeLink, HydraulicBrakeStatus> unit(136);
    unit.ecu.Answer("08", {"08 00 07 00 01"});
    unit.ecu.AnswerByMessages("02", {("88 C0 11 FE 10 "s + head + " 91 07 08 50 10 00 00 00 12 34 56 00").c_str(),
                                     "88 C0 06 FE 11 20 11 06 23"});
    unit.ecu.Answer("30 01", {"30 4B 4F 50 42 30 30 30 34"});
    unit.ecu.Answer("14 C8 00", {"14 08"});
    unit.ecu.SetFate([latency = latency](const std::string& request) { return request == "08" ? 20 : latency; });
    unit.link.Start();
    EXPECT_STREQ(unit.status.PartNumber, "9107085010") << head;
    EXPECT_STREQ(unit.status.SerialNumber, "123456") << head;
    EXPECT_EQ(std::string(unit.status.ManufactureDate, 10), "06/23/2011") << head;
    EXPECT_STREQ(unit.status.SoftwareRevision, "KOPB0004") << latency;
    EXPECT_EQ(unit.ecu.CountSent("02"), asked) << head;
  }
}

// It may have answered the request for them without data before.
TEST(IdentityInSections, OfTheAddOnMayComeBehindItsNextRequest) {
  const char* sections[] = {"88 C0 11 FE 10 12 AC 02 91 07 08 50 10 00 00 00 12 34 56 00",
                            "88 C0 06 FE 11 20 11 06 23"};
  for (const bool isAnsweredToo : {false, true}) {
    LinkFixture<HydraulicBrakeLink, HydraulicBrakeStatus> unit(136);
    unit.ecu.Answer("08", {"08 00 07 00 01"});
    unit.ecu.Answer("02", {"02"});
    std::vector<const char*> answers(std::begin(sections), std::end(sections));
    if (isAnsweredToo) answers.push_back("88 FE AC 30 4B 4F 50 42 30 30 30 34");
    unit.ecu.AnswerByMessages("30 01", answers);
    unit.ecu.Answer("14 C8 00", {"14 08"});
    unit.link.Start();
    EXPECT_STREQ(unit.status.PartNumber, "9107085010");
    EXPECT_STREQ(unit.status.SoftwareRevision, isAnsweredToo ? "KOPB0004" : "");
    EXPECT_EQ(unit.ecu.CountSent("30 01"), isAnsweredToo ? 1 : 2);
  }
}

TEST(IdentityInSections, OfAnotherAddOnKeepsAWriteAway) {
  const char *bare = "88 FE AC 02 00", *second = "88 C0 06 FE 11 20 11 06 23";
  const char* firsts[] = {"88 C0 11 FE 10 12 AC 02 91 07 08 50 10 00 00 00 12 34 56 00",
                          "88 C0 11 FE 10 12 AC 02 91 07 08 50 10 00 00 00 99 88 77 00"};
  for (const bool isBareFirst : {false, true})
    for (const bool isAnother : {false, true}) {
      LinkFixture<HydraulicBrakeLink, HydraulicBrakeStatus> unit(136);
      const auto be = [&](const char* first) {
        unit.ecu.AnswerByMessages("02",
                                  isBareFirst ? std::vector{bare, first, second} : std::vector{first, second, bare});
      };
      be(firsts[0]);
      unit.ecu.Answer("08", {"08 00 07 00 01"});
      for (const char* read : {"14", "16", "30"}) unit.ecu.Answer(read, {(read + " 00 00"s).c_str()});
      unit.ecu.Answer("32", {"04"});
      unit.ecu.AnswerMessage("80 C2 88", {"88 C2 00"});
      unit.link.Start();
      unit.Pass(1000);
      be(firsts[isAnother]);
      unit.ecu.SetFate([back = int64_t(0)](const std::string& request) mutable -> std::optional<int64_t> {
        if (request == "32" && !back) back = Clock::Now() + 3000;
        return Clock::Now() < back ? std::nullopt : std::optional<int64_t>(0);
      });
      EXPECT_EQ(unit.link.ClearCounter(0x32), isAnother);
      EXPECT_EQ(unit.ecu.CountSent("32"), isAnother ? 1 : 2);
      EXPECT_EQ(std::ranges::count(unit.Notices(), LinkNotice::Lost), isAnother);
      EXPECT_STREQ(unit.status.SerialNumber, "123456") << "as long as it isn't identified";
    }
}

template <class Link, class Record>
std::string IdentityWithoutVersion(uint8_t mid) {
  LinkFixture<Link, Record> unit(mid);
  unit.ecu.Answer("02", {"05"});
  unit.ecu.Answer("08", {"08 00 02 73 10"});
  unit.ecu.Answer("14", {"14 4C 05"});
  unit.link.Start();
  return std::string(unit.status.PartNumber) + unit.status.ManufactureDate;
}

// The answer tells where the part number lies.
TEST(RefusedVersion, LeavesThePartNumberEmpty) {
  EXPECT_EQ((IdentityWithoutVersion<TractorAntilockLink, TractorAntilockStatus>(136)), "");
  EXPECT_EQ((IdentityWithoutVersion<BusSuspensionLink, BusSuspensionStatus>(150)), "");
}

}  // namespace
