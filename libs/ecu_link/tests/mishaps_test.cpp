// Every family reads, writes and polls through stalls, delays and lost answers. --gtest_random_seed draws other
// mishaps.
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

constexpr int64_t Usual = 25;

struct Weather {
  const char* name;
  int lostPercent = 0;
  int stallPercent = 0;  // of up to 3 s
  int longestDelay = 0;  // of all answers alike; it changes every few seconds
  int work = 0;          // for each request, one after the other
  bool mayLoseLink = true;
};
constexpr Weather Weathers[] = {
    {.name = "Stalls", .lostPercent = 5, .stallPercent = 8},
    {.name = "Delay", .longestDelay = 2400},
    {.name = "SlowUnit", .work = 300},
    {.name = "Losses", .lostPercent = 5, .mayLoseLink = false},
};
void PrintTo(const Weather& weather, std::ostream* out) { *out << weather.name; }

FakeDriver::Fate FateIn(const Weather& weather) {
  return [weather, random = std::mt19937(GTEST_FLAG_GET(random_seed)), busyUntil = int64_t(0), delay = 0,
          delayEnds = int64_t(0), lostInARow = 0](const std::string&) mutable -> std::optional<int64_t> {
    const auto draw = [&](int limit) { return int(random() % limit); };
    const int64_t now = Clock::Now();
    if (weather.longestDelay && now >= delayEnds) {
      delay = delayEnds ? draw(weather.longestDelay) : weather.longestDelay;
      delayEnds = now + 8000;
    }
    if (draw(100) < weather.lostPercent && (weather.mayLoseLink || lostInARow++ < 2)) return std::nullopt;
    lostInARow = 0;
    const int stall = draw(100) < weather.stallPercent ? 400 + draw(2601) : 0;
    busyUntil = std::max(busyUntil, now) + weather.work + stall;
    return busyUntil - now + delay + Usual;
  };
}

// Each word holds its own address, so whatever is decoded can be checked.
template <class Link>
class Checked : public Link {
 public:
  using Link::Link;
  std::atomic<int> mixedUp = 0, decoded = 0;

 protected:
  bool DecodeReply(View request, const Data& data) override {
    ++decoded;
    if (request[0] == 0x14 || request[0] == 0x16) mixedUp += data[0] != request[1];
    if (request[0] == 0x23) mixedUp += data[0] != request[3];
    if (request[0] == 0x31 && request[1] == 0xFB && request[2] == 1) mixedUp += data[1] != request[3];
    return Link::DecodeReply(request, data);
  }
};

// "??" stands for an address.
struct Line {
  std::string request, answer;
  std::string refusal = {};  // in its place at odd addresses
};
const std::vector<Line> OwnCommands = {
    {"02", "02 60 4E 55 50 44"},
    {"08", "08 00 00 00 00"},
    {"14 ??", "14 ?? 01"},
    {"14 ?? 00", "14 ?? 01"},
    {"16 ?? 00", "16 ?? 01"},
    {"26", "26 00 00 00 00"},
    {"27", "27 00 00"},
    {"29", "29 00 00"},
    {"30", "30 00 00 FF 00 00 00 00 00"},
    {"41", "41 00"},
    {"42", "42 00 00"},
    {"43", "43 00 00 00"},
    {"44", "44 00"},
    {"45", "45 00 00"},
    {"13 ?? 01 02", "04", "05"},
    {"24 ?? 01 02", "04", "05"},
    {"27 ?? FA", "04", "05"},
};
const std::vector<Line> KwpServices = {
    {"1A 8C", "5A 8C 01 02 03 04"},
    {"1A 94", "7F 1A 10"},
    {"1A 8B", "7F 1A 10"},
    {"1A F0", "7F 1A 10"},
    {"1A 95", "7F 1A 10"},
    {"1A 97", "7F 1A 10"},
    {"1A 8A", "7F 1A 10"},
    {"21", "7F 21 10"},
    {"18", "58 00"},
    {"31", "7F 31 10"},
    {"32", "72 FB"},
    {"30 ?? 01", "70 ?? 01 00 00"},
    {"23 20 00 ?? 02", "63 ?? 00"},
    {"31 FB 01 ?? 01", "71 FB ?? 00"},
    {"31 FB 02 ?? 01 01", "71 FB", "7F 31 31"},
    {"3D 20 00 ?? 02 01 02", "7D", "7F 3D 31"},
    {"3B ??", "7B ??", "7F 3B 31"},
};

template <class Link, class Record>
class Unit : public LinkFixture<Checked<Link>, Record> {
 public:
  template <class... Arguments>
  Unit(uint8_t mid, const std::vector<Line>& lines, Arguments... arguments)
      : LinkFixture<Checked<Link>, Record>(mid, arguments...), mid_(Hex(mid)) {
    this->ecu.SetLatency(Usual);
    this->ecu.AnswerMessage("80", {(mid_ + " C2 00").c_str()});
    Teach(lines);
  }

  // Behind a gateway the requests come in its envelope.
  void Teach(const std::vector<Line>& lines, const std::string& envelope = "") {
    for (const Line& line : lines)
      for (int address = 0; address < (line.request.find("??") == line.request.npos ? 1 : 256); ++address) {
        const auto at = [&](const std::string& text) {
          return QString::fromStdString(text).replace("??", Hex(address).c_str()).toStdString();
        };
        const std::string answer = at(address % 2 && !line.refusal.empty() ? line.refusal : line.answer);
        if (envelope.empty())
          this->ecu.Answer(at(line.request).c_str(), {answer.c_str()});
        else
          this->ecu.AnswerMessage(at(envelope + line.request).c_str(), {(mid_ + " FE AC " + answer).c_str()});
      }
  }

  using Read = std::function<int(uint8_t address, uint8_t& word, uint8_t& other)>;
  void Endure(const Weather& weather, const Read& read, const std::function<int(uint8_t address)>& write) {
    const auto work = [&](uint8_t address) {
      uint8_t word = 0, other = 0;
      const bool isRead = read(address, word, other) == 0;
      EXPECT_TRUE(!isRead || word == address) << int(address) << " brought " << int(word);
      const bool isWritten = address % 4 < 2 || write(address) == 0;
      EXPECT_FALSE(address % 4 == 3 && isWritten) << int(address) << " was refused";
      return isRead && (isWritten || address % 2);
    };
    this->ecu.SetFate(FateIn(weather));
    const int64_t end = Clock::Now() + 30000;
    int done = 0;
    for (uint8_t address = 0; Clock::Now() < end; ++address) {
      done += work(address);
      if (address % 3 == 0) this->Pass(address * 37 % 700);  // polls come between
    }
    if (!weather.stallPercent && !weather.longestDelay) {
      EXPECT_GT(done, 5) << "it isn't flooded";
    }
    if (!weather.mayLoseLink) {
      EXPECT_THAT(this->Notices(), testing::Each(LinkNotice::Good));
    }

    this->ecu.SetFate({});
    this->Notices();
    bool isGood = false;
    for (int quiet = 0, second = 0; (quiet < 2 || !isGood) && second < 40; ++second) {  // until all held up has come
      const int before = this->link.decoded;
      this->Pass(1000);
      quiet = this->link.decoded > before ? quiet + 1 : 0;
      for (const int notice : this->Notices()) isGood = notice == LinkNotice::Good;
    }
    for (uint8_t address = 0; address < 8; ++address) EXPECT_TRUE(work(address)) << "afterwards " << int(address);
    this->Pass(4000);
    const auto notices = this->Notices();
    EXPECT_TRUE(!notices.empty() && notices.back() == LinkNotice::Good);
    EXPECT_EQ(this->link.mixedUp, 0);
  }

  void EndureWithEeprom(const Weather& weather, const std::function<int(uint8_t address)>& write) {
    this->link.Start();
    Endure(weather, std::bind_front(&Link::ReadEepromData, &this->link), write);
  }

 private:
  static std::string Hex(uint8_t byte) { return FakeDriver::ToHex(Bytes{byte}); }
  const std::string mid_;
};

class Mishaps : public testing::TestWithParam<Weather> {};
INSTANTIATE_TEST_SUITE_P(, Mishaps, testing::ValuesIn(Weathers));

TEST_P(Mishaps, OfTheTractorAbs) {
  Unit<TractorAntilockLink, TractorAntilockStatus> unit(136, OwnCommands);
  unit.EndureWithEeprom(GetParam(), [&](uint8_t address) { return unit.link.WriteEepromData(address, 1, 2); });
}

TEST_P(Mishaps, OfTheBusSuspension) {
  Unit<BusSuspensionLink, BusSuspensionStatus> unit(150, OwnCommands);
  unit.EndureWithEeprom(GetParam(), [&](uint8_t address) { return unit.link.WriteEepromData(address, 1, 2); });
}

TEST_P(Mishaps, OfTheHydraulicAbs) {
  Unit<HydraulicAntilockLink, HydraulicAntilockStatus> unit(136, OwnCommands);
  unit.EndureWithEeprom(GetParam(), [&](uint8_t address) { return unit.link.MiscComponentControl(address); });
}

TEST_P(Mishaps, OfTheHydraulicBrake) {
  Unit<HydraulicBrakeLink, HydraulicBrakeStatus> unit(136, OwnCommands);
  unit.EndureWithEeprom(GetParam(), [&](uint8_t address) { return unit.link.WriteEepromData(address, 1, 2); });
}

TEST_P(Mishaps, OfTheTrailerAbs) {
  Unit<TrailerAbsLink, TrailerAbsStatus> unit(137, OwnCommands);
  unit.EndureWithEeprom(GetParam(), [&](uint8_t address) { return unit.link.WriteNotebook(address, 1, 2); });
}

TEST_P(Mishaps, OfTheTrailerAbsInKwpMode) {
  Unit<TrailerAbsLink, TrailerAbsStatus> unit(137, OwnCommands);
  auto& link = unit.link;
  unit.Teach(KwpServices);
  link.Start();
  ASSERT_EQ(link.SwitchDiagMode(1), 0);
  unit.ecu.ForgetSent();
  unit.Endure(
      GetParam(),
      [&](uint8_t address, uint8_t& word, uint8_t& other) {
        return address % 5 < 2 ? link.ReadMemoryByWordLocId(0x100 + address, other, word, 2)
                               : link.ReadMemoryByAddress(0x20, 0, address, other, word);
      },
      [&](uint8_t address) {
        return address % 8 < 4 ? link.WriteMemoryByWordLocId(0x100 + address, 0, 1, 1)
                               : link.WriteMemoryByAddress(0x20, 0, address, 2, 1);
      });
  EXPECT_THAT(unit.ecu.Sent(), testing::Each(testing::ContainsRegex("^(23|31|3D) ")));
}

TEST_P(Mishaps, OfTheTrailerEbs) {
  Unit<TrailerElectronicBrakeLink, TrailerElectronicBrakeStatus> unit(137, KwpServices);
  unit.ecu.SpeakInParts();
  unit.link.Start();
  unit.Endure(
      GetParam(),
      [&](uint8_t address, uint8_t& word, uint8_t& other) {
        return unit.link.ReadMemoryByAddress(2, 0, address, other, word);
      },
      [&](uint8_t address) { return unit.link.WriteMemoryByLocId(address, 0, nullptr); });
}

void EndureWithMemory(Unit<LevellingLink, LevellingStatus>& unit, const Weather& weather) {
  unit.link.Start();
  unit.Endure(weather, std::bind_front(&LevellingLink::ReadMemoryByAddress, &unit.link, 0x20, 0),
              [&](uint8_t address) { return unit.link.WriteMemoryByAddress(0x20, 0, address, 1, 2); });
}

TEST_P(Mishaps, OfTheTractorLevelling) {
  Unit<LevellingLink, LevellingStatus> unit(150, KwpServices, ConnectType::TractorLevelling);
  unit.ecu.AnswerMessage("FE 0A 01 80 0E 96", {"96 FE 0A 01 0E 00"});
  EndureWithMemory(unit, GetParam());
}

TEST_P(Mishaps, OfTheTrailerLevelling) {
  Unit<LevellingLink, LevellingStatus> unit(151, {}, ConnectType::TrailerLevelling);
  unit.Teach(KwpServices, "FE 0A 01 96 FF 00 FE 97 ");
  unit.ecu.AnswerMessage("FE 0A 01 96 FF 00 80 0E 97", {"97 0E 00"});
  EndureWithMemory(unit, GetParam());
}

}  // namespace
