#include <gmock/gmock.h>

#include "apps/common/background.h"
#include "apps/framework/link/connection.h"
#include "apps/framework/memory/eeprom_update.h"
#include "testing/simulated_vehicle.h"

namespace {

TractorAntilockStatus tractor;
BusSuspensionStatus bus;
LevellingStatus levelling;

// A kind of memory, and a change of it.
struct Kind {
  const char *name, *unit, *cells;
  int vehicle;
  Program program;
  EcuMemory memory;
  std::function<bool(const EcuMemory&)> change;
  Words old, fresh;
  bool isAlwaysRestored = true;  // after a cut
};

constexpr int Far = 0x200000;
EcuMemory LevellingMemory() {
  const auto open = [] { return ecu.Trailer_ABS_KWP_StartSession(0x86) == 0 && ecu.Trailer_ABS_KWP_Password() == 0; };
  return {.access = [=](EcuMemory::Access) { return InBackground(open) ? Answer::Accepted : Answer::None; },
          .read =
              [](int address) {
                uint8_t first, second;
                const bool isRead = ecu.Trailer_ABS_KWP_ReadMemoryByAddress(0x20, 0, address, &first, &second) == 0;
                return isRead ? Word(first | second << 8) : std::nullopt;
              },
          .write =
              [](int address, int word) {
                return ecu.Trailer_ABS_KWP_WriteMemoryByAddress(0x20, 0, address, word, word >> 8) == 0;
              }};
}

void Edit(Bytes& bytes) { bytes[1] = 0x10, bytes[3] = 0x20; }

std::vector<Kind> Kinds() {
  const Program abs = {.connectType = ConnectType::TractorAntilock,
                       .status = StatusOf(tractor, tractor.SoftwareId),
                       .serialNumber = SerialNumberIn({125})};
  const auto writeAll = [](const Words& words) {
    return std::ranges::all_of(words, [](const auto& word) { return WriteEepromOnce(word.first, word.second); });
  };
  return {
      {.name = "WordsWithChecksum",
       .unit = "tractor",
       .cells = "EEPROM",
       .vehicle = Vehicles::Truck,
       .program = abs,
       .change =
           [](const EcuMemory& memory) {
             return UpdateEeprom(nullptr, {{100, 5}}, {{{100, 101}}, memory});
           },
       .old = {{100, 1}, {101, 2}, {102, 4}},
       .fresh = {{100, 5}, {101, 2}, {102, 8}}},
      {.name = "WordsWrittenTogether",
       .unit = "tractor",
       .cells = "EEPROM",
       .vehicle = Vehicles::Truck,
       .program = abs,
       .memory = {.writeTogether = writeAll, .store = [] { return ecu.EnableBroadcast() == 0; }},
       .change =
           [](const EcuMemory& memory) {
             return UpdateEeprom(nullptr, {{100, 5}, {101, 6}}, {{}, memory});
           },
       .old = {{100, 1}, {101, 2}},
       .fresh = {{100, 5}, {101, 6}}},
      {.name = "Block",
       .unit = "tractor-levelling",
       .cells = "memory",
       .vehicle = Vehicles::Truck,
       .program = {.connectType = ConnectType::TractorLevelling,
                   .status = StatusOf(levelling, levelling.SoftwareRevision)},
       .memory = LevellingMemory(),
       .change =
           [](const EcuMemory& memory) {
             return WriteBlock(nullptr, memory, {Far + 0x54, 2, 0, 1, 3}, {Edit});
           },
       .old = {{Far + 0x54, 0x0107}, {Far + 0x55, 0x0302}},
       .fresh = {{Far + 0x54, 0x1033}, {Far + 0x55, 0x2002}}},
      {.name = "BlockBehindAMarker",
       .unit = "bus-suspension",
       .cells = "EEPROM",
       .vehicle = Vehicles::Bus,
       .program = {.connectType = ConnectType::BusSuspension, .status = StatusOf(bus, bus.SoftwareRevision)},
       .memory = {.write = WriteEepromOnce, .store = [] { return ecu.SOVA_StoreHeightSensor() == 0; }},
       .change =
           [](const EcuMemory& memory) {
             return WriteBlock(nullptr, memory, {100, 2, 0, 1, 3}, {Edit, {{110, 0}}, {{110, 242}}});
           },
       .old = {{100, 0x0107}, {101, 0x0302}, {110, 242}},
       .fresh = {{100, 0x1033}, {101, 0x2002}, {110, 242}},
       .isAlwaysRestored = false},
  };
}

enum class Mishap { OneRefusal, Refusals, Cut, CutBeforeTheAnswer };
constexpr const char* MishapNames[] = {"OneRefusal", "Refusals", "Cut", "CutBeforeTheAnswer"};
void PrintTo(Mishap mishap, std::ostream* out) { *out << MishapNames[int(mishap)]; }

class MemoryMishaps : public SimulatedVehicle, public ::testing::WithParamInterface<std::tuple<int, Mishap>> {
 protected:
  MemoryMishaps() : SimulatedVehicle(Kinds()[std::get<0>(GetParam())].vehicle) {
    EXPECT_FALSE(connection.Open([this](int code) {
      if (code == LinkNotice::Lost) Tell("back");
    }));
  }

  void Tell(const QString& command) const { Steer(kind.unit + (" " + command)); }
  QString Cell(int address) const { return QString("%1 memory %2 %3").arg(kind.unit, kind.cells).arg(address); }

  void Preset() const {
    Tell("accept");
    SetEcuRecognised(true);
    for (const auto& [address, word] : kind.old)
      Steer(Cell(address) + QString(" %1 %2").arg(word & 0xFF, 0, 16).arg(word >> 8, 0, 16));
  }
  Words Stored() const {
    Words words;
    for (const auto& [address, word] : kind.old) {
      const auto bytes = Steer(Cell(address)).split(' ');
      words[address] = bytes[0].toInt(nullptr, 16) | bytes[1].toInt(nullptr, 16) << 8;
    }
    return words;
  }

  // The mishap meets the request of this number.
  template <class Result, class... Arguments>
  void Meet(std::function<Result(Arguments...)>& request) {
    if (!request) return;
    request = [this, send = request](Arguments... arguments) -> Result {
      if (--requestsLeft != 0) return send(arguments...);
      if (mishap == Mishap::CutBeforeTheAnswer) send(arguments...);
      Tell(mishap == Mishap::OneRefusal || mishap == Mishap::Refusals ? "refuse" : "silent");
      const Result result = send(arguments...);
      if (mishap == Mishap::OneRefusal) Tell("accept");
      return result;
    };
  }

  const Kind kind = Kinds()[std::get<0>(GetParam())];
  const Mishap mishap = std::get<1>(GetParam());
  Connection connection{kind.program};
  int requestsLeft = 0;
};

TEST_P(MemoryMishaps, AtEachRequestLeaveTheOldWordsOrTheNewOnesOrSaySo) {
  auto memory = kind.memory;
  Meet(memory.access);
  Meet(memory.read);
  Meet(memory.write);
  Meet(memory.writeTogether);
  Meet(memory.store);
  for (int request = 1; requestsLeft <= 0; ++request) {
    SCOPED_TRACE(request);
    Tell("back");
    ASSERT_TRUE(Until([cycle = PollCycles()] { return PollCycles() > cycle && LinkIsUp(); }));
    Preset();
    messages.clear();
    requestsLeft = request;
    const bool isDone = kind.change(memory);
    EXPECT_TRUE(isDone || requestsLeft <= 0) << "nothing went wrong";
    EXPECT_EQ(messages.size(), isDone ? 0 : 1);
    if (isDone) {
      EXPECT_EQ(Stored(), kind.fresh);
    } else if (messages.value(0).endsWith("The old parameters could not be restored.")) {
      EXPECT_TRUE(mishap == Mishap::Refusals || (mishap != Mishap::OneRefusal && !kind.isAlwaysRestored));
    } else {
      EXPECT_THAT(Stored(), ::testing::AnyOf(kind.old, kind.fresh));
    }
  }
}

INSTANTIATE_TEST_SUITE_P(All, MemoryMishaps,
                         ::testing::Combine(::testing::Range(0, int(Kinds().size())),
                                            ::testing::Values(Mishap::OneRefusal, Mishap::Refusals, Mishap::Cut,
                                                              Mishap::CutBeforeTheAnswer)),
                         [](const auto& info) {
                           return Kinds()[std::get<0>(info.param)].name + std::string("_") +
                                  MishapNames[int(std::get<1>(info.param))];
                         });

}  // namespace
