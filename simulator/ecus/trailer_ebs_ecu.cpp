#include <algorithm>
#include <cmath>
#include <numeric>

#include "libs/rp1210/j1708_messages.h"
#include "simulator/ecus/kwp_ecu.h"

namespace {

constexpr uint8_t Mid = 137, TotalDistance = 245;
constexpr uint8_t FlowControl = 0x30, FirstPart = 0x10;
constexpr int PartSize = 7;

// Local identifiers of parameters and values.
constexpr uint8_t Configuration = 0x03, Distances = 0x05, TrailerData = 0x06, Errors = 0x29, EndOfLine = 0x2A;
constexpr uint8_t HeightSensor = 0x05;

// Routines.
constexpr uint8_t ActivateValve = 0x06, ActivateLamp = 0x07, TellPressures = 0x0A, TellSpeeds = 0x0B, TellStates = 0x0C,
                  EraseSection = 0x40, EndActivation = 0x41, StopBroadcast = 0x42;

// The memory's second half holds the operating data recorder: its head and its sections one after the other.
constexpr int Memory = 0x200000, MemorySize = 0x8000, RowSize = 128, Recorder = Memory + 0x2014;
constexpr int SectionSizes[] = {18, 81, 142, 6402, 84, 264, 224, 6402, 8142, 54};
constexpr size_t LongestBlock = 253, LongestRead = 254;

constexpr double CountsPerBar = 5120, CountsPerKmh = 57;

Bytes Word(int number) { return {uint8_t(number), uint8_t(number >> 8)}; }  // low byte first

Bytes Text(const char* text, size_t length) {
  Bytes bytes = TextBytes(text);
  bytes.resize(length, ' ');
  return bytes;
}

ProprietaryFamily TrailerEbsFamily() {
  return {
      .identity = {.mid = Mid, .family = "TrailerEbs"},
      .memory = {
          {"answers", 0x1A8C, {0x8C, 0x01, 0x14, 0x02, 0x3A}},
          {"answers", 0x1A95, Joined({{0x95}, TextBytes("EB01.0417 ")})},
          {"answers", 0x1A97, Joined({{0x97}, TextBytes("KORV-E 4S/2M 12V")})},
          {"answers",
           0x1A8A,
           {0x8A, 0, 0, 0x91, 0x06, 0x30, 0x20, 0x15, 0, 0x00, 0x07, 0x03, 0x00, 0x18, 0x42, 0x20, 0x07, 0x03, 0x21}},
      }};
}

// Two axles, the first with the sensors c and d, the second with e and f. Pressures are tenths of a bar.
Bytes ConfigurationBlock() {
  constexpr uint8_t FourSensorsTwoModulators = 1 << 2;
  Bytes block(100);
  const auto put = [&](size_t place, const Bytes& bytes) { std::ranges::copy(bytes, block.begin() + place - 1); };
  put(1, {FourSensorsTwoModulators});
  put(3, {0x05, 0xDC, 0x23, 0x28, 0x10});
  put(9, {0x05, 0xDC, 0x23, 0x28, 0x20});
  put(33, {5, 45});
  put(38, {10, 60, 65, 70, 10, 60, 65, 70, 0});
  put(68, {0x01, 0x40});
  return block;
}

}  // namespace

// The electronic brakes of the trailer. Values: pressures in bar, "speed" in km/h and what "wheel-c" to "wheel-f" turn
// faster, "volts", "height" in counts, "distance" in miles.
class TrailerEbsEcu : public KwpEcu {
 public:
  explicit TrailerEbsEcu(const EcuPlace& place) : KwpEcu(place, TrailerEbsFamily(), {.seedMode = 0x03}) {
    for (const auto& [name, number] : std::initializer_list<std::pair<const char*, double>>{{"supply", 8.2},
                                                                                            {"demand", 0},
                                                                                            {"bellows", 3.1},
                                                                                            {"speed", 0},
                                                                                            {"wheel-c", 0},
                                                                                            {"wheel-d", 0},
                                                                                            {"wheel-e", 0},
                                                                                            {"wheel-f", 0},
                                                                                            {"volts", 13.4},
                                                                                            {"height", 1300},
                                                                                            {"distance", 74231.5}})
      Preset(name, number);
    PresetFaults({{.code = 3, .fmi = 1, .active = false}});
    PresetBlocks();
    PresetMemory();
    Every(1000, [this] { Broadcast(); });
  }

  void Restore() override {
    KwpEcu::Restore();
    EndActivations();
    broadcasts_ = true;
    isStarting_ = false;
  }

  void Receive(const BusFrame& frame) override {
    if (frame.data.size() < 5 || frame.data[1] != Pid::Escape || frame.data[2] != Mid || isStarting_) return;
    tool_ = frame.data[0];
    const View part = View(frame.data).subspan(3);
    if (part[0] == FlowControl) {
      for (const Bytes& next : std::exchange(parts_, {})) SendPart(next);
      return;
    }
    const auto request = joiner_.Add(part);
    if (part[0] == FirstPart) SendPart({FlowControl, 0, 0x0A, 0xFF, 0xFF, 0xFF, 0xFF});
    if (!request || IsIgnored((*request)[0])) return;
    const uint8_t service = (*request)[0];
    parts_ = SplitMessage(IsRefused(service) ? Refuse(service, Kwp::NotNow) : Serve(service, View(*request).subspan(1)),
                          PartSize);
    SendPart(parts_.front());
    parts_.erase(parts_.begin());
  }

 protected:
  Bytes Serve(uint8_t service, View data) override {
    if (data.empty() && service != Kwp::ExitTransfer) return KwpEcu::Serve(service, data);
    const uint8_t id = data.empty() ? 0 : data[0];
    switch (service) {
      case Kwp::ReadFaults:
        return Accept(service, FaultList());
      case Kwp::ClearFaults:
        ClearFaults();
        return Accept(service, {0xFF, 0xFF});
      case Kwp::ResetEcu:
        EndActivations();
        broadcasts_ = true;
        isStarting_ = true;
        After(3000, [this] { isStarting_ = false; });
        return Accept(service);
      case Kwp::ReadById: {
        const Bytes block = Read("blocks", id, 0);
        return block.empty() ? Refuse(service, Kwp::OutOfRange) : Accept(service, Joined({{id}, block}));
      }
      case Kwp::WriteById:
        Write("blocks", id, Bytes(data.begin() + 1, data.end()));
        return Accept(service, {id});
      case Kwp::ReadMemory:
        return data.size() < 4 || data[3] > LongestRead ? Refuse(service, Kwp::OutOfRange)
                                                        : Accept(service, ReadMemory(Address(data), data[3]));
      case Kwp::SecurityAccess:
        return Unlock(data);
      case Kwp::Control:
        return Accept(service,
                      id == HeightSensor ? Bytes{id, 1, uint8_t(Height() >> 8), uint8_t(Height())} : Bytes{id, 1});
      case Kwp::StartRoutine:
        return Accept(service, Joined({{id}, RunRoutine(id, data)}));
      case Kwp::RequestUpload:
      case Kwp::TransferData:
      case Kwp::ExitTransfer:
        return Upload(service, data);
      default:
        return KwpEcu::Serve(service, data);
    }
  }

 private:
  void SendPart(const Bytes& part) { Send({Joined({{Mid, Pid::Escape, tool_}, part})}); }

  static int Address(View data) { return data[0] << 16 | data[1] << 8 | data[2]; }
  int Height() const { return int(Value("height")) + Swing(8); }

  void PresetBlocks() {
    Preset("blocks", Configuration, ConfigurationBlock());
    Preset("blocks", Distances, {0, 0, 0, 0, 0x00, 0x00, 0xC3, 0x50, 0x00, 0x00, 0x04, 0xD2});
    Preset("blocks", TrailerData,
           Joined({{0x20, 0x07, 0x12},
                   Text("9ZZTR532X7S001842", 18),
                   Text("Norvik Trailers", 20),
                   Text("Curtain 48", 20),
                   Bytes(61)}));
    Preset("blocks", Errors, Bytes(20));
    Preset("blocks", EndOfLine, {2, 0});
    for (const auto& [id, length] : {std::pair{0x27, 60}, {0x28, 100}, {0x3D, 20}, {0x42, 40}})
      Preset("blocks", id, Bytes(length));
  }

  void PresetMemory() {
    Bytes content(MemorySize);
    for (int i = 0; i < MemorySize; ++i) content[i] = uint8_t(i * 37 >> 4 ^ i);
    const auto put = [&](int place, const Bytes& bytes) { std::ranges::copy(bytes, content.begin() + place); };
    put(0x070E, Joined({Word(9000), Word(21000)}));  // pressures at which the lift axle goes down and up
    put(0x073A, Word(17));                           // brakings with ABS
    put(0x0B59, {21, 0});                            // speeds of the speed switch
    put(0x2000, {0x10, 0x27, 0, 0, 0x20, 0, 0, 0});  // mileage and hours when the recorder was started
    put(0x201A, Joined({Word(1842), {0, 0}}));       // hours
    put(0x2022, Joined({Word(1790), {0, 0}}));
    put(0x202A, Joined({Word(3), Word(12), {0, 0}, Word(4211)}));  // brakings of either level, stop light supplies
    for (int row = 0; row < MemorySize; row += RowSize)
      Preset("memory", Memory + row, Bytes(content.begin() + row, content.begin() + row + RowSize));
  }

  // The memory is kept in rows.
  Bytes ReadMemory(int address, size_t length) {
    Bytes content;
    while (content.size() < length) {
      const int row = address / RowSize * RowSize;
      const Bytes bytes = Read("memory", row, RowSize);
      const size_t count = std::min<size_t>(row + RowSize - address, length - content.size());
      content.insert(content.end(), bytes.begin() + (address - row), bytes.begin() + (address - row) + count);
      address += int(count);
    }
    return content;
  }

  void Erase(int address, int length) {
    for (const int end = address + length; address < end;) {
      const int row = address / RowSize * RowSize, next = std::min(row + RowSize, end);
      Bytes bytes = Read("memory", row, RowSize);
      std::fill(bytes.begin() + (address - row), bytes.begin() + (next - row), 0);
      Write("memory", row, bytes);
      address = next;
    }
  }

  Bytes FaultList() const {
    Bytes list = {uint8_t(Faults().size())};
    for (const EcuFault& fault : Faults())
      for (const int byte : {0, fault.code, fault.fmi | (fault.active ? 0x60 : 0x40)}) list.push_back(uint8_t(byte));
    return list;
  }

  // Control units with one modulator have a longer seed. The highest byte comes first.
  Bytes Unlock(View data) {
    constexpr int OneModulator = 4;
    const bool isLong = (Read("blocks", Configuration)[0] >> 2 & 7) == OneModulator;
    const size_t length = isLong ? 4 : 2;
    Bytes number = data[0] == 0x03 ? Seed(length) : Bytes(data.begin() + 1, data.end());
    std::ranges::reverse(number);
    if (data[0] == 0x03) return Accept(Kwp::SecurityAccess, Joined({{data[0]}, number}));
    const bool opens = number.size() == length && IsKey(number, Identity().family, isLong ? "LongKey" : "Key");
    return opens ? Accept(Kwp::SecurityAccess, {data[0]}) : Refuse(Kwp::SecurityAccess, Kwp::WrongKey);
  }

  // The data begin with the routine's number.
  Bytes RunRoutine(uint8_t routine, View data) {
    switch (routine) {
      case ActivateValve:  // channel and pressure; channel 0 is the control line, so both modulators follow it
        if (data.size() < 4) break;
        for (int channel = 0; channel < 2; ++channel)
          if (data[1] == 0 || data[1] == channel + 1) activated_[channel] = data[2] | data[3] << 8;
        break;
      case ActivateLamp:
        if (data.size() > 1) lamp_ = data[1] & 1;
        break;
      case EndActivation:
        EndActivations();
        break;
      case StopBroadcast:
        if (data.size() > 3) broadcasts_ = data[3] == 0;
        break;
      case EraseSection:
        if (data.size() > 2 && data[2] < std::size(SectionSizes))
          Erase(std::accumulate(SectionSizes, SectionSizes + data[2], Recorder), SectionSizes[data[2]]);
        break;
      case TellPressures:
        return Pressures();
      case TellSpeeds:
        return Joined({Bytes(6), Wheel("wheel-d"), Wheel("wheel-c"), Wheel("wheel-f"), Wheel("wheel-e")});
      case TellStates:
        return Joined({Bytes(2),
                       Word(int(Value("speed") * 10)),
                       Bytes(2),
                       Word(int(Value("volts") * 100) + Swing(12)),
                       Bytes(4),
                       {uint8_t(lamp_)}});
    }
    return {};
  }

  Bytes Wheel(const char* name) const { return Word(int((Value("speed") + Value(name)) * CountsPerKmh)); }

  Bytes Pressures() const {
    const auto counts = [this](const char* name) { return Word(int(Value(name) * CountsPerBar)); };
    const auto brake = [&](int channel) {
      return activated_[channel] >= 0 ? Word(activated_[channel])
                                      : Word(int(std::min(Value("demand"), Value("supply")) * CountsPerBar));
    };
    return Joined({Bytes(2),
                   counts("supply"),
                   brake(0),
                   brake(1),
                   counts("demand"),
                   Bytes(2),
                   Word(int(Value("supply") * CountsPerBar) + Swing(400)),
                   counts("bellows"),
                   {0xFF, 0xFF}});
  }

  Bytes Upload(uint8_t service, View data) {
    if (service == Kwp::RequestUpload) {
      if (data.size() < 7) return Refuse(service);
      position_ = Address(data);
      toSend_ = Address(data.subspan(4));
      const bool exists = position_ >= Memory && position_ + toSend_ <= Memory + MemorySize;
      return exists ? Accept(service, {0xFF}) : Refuse(service, Kwp::OutOfRange);
    }
    if (service == Kwp::ExitTransfer) {
      const bool whole = std::exchange(toSend_, 0) == 0;
      return whole ? Accept(service) : Refuse(service, Kwp::TransferIncomplete);
    }
    if (toSend_ == 0) return Refuse(service, Kwp::NotNow);
    const Bytes block = ReadMemory(position_, std::min<size_t>(toSend_, LongestBlock));
    position_ += int(block.size());
    toSend_ -= int(block.size());
    return Accept(service, Joined({{data.empty() ? uint8_t(0) : data[0]}, block}));
  }

  void Broadcast() {
    if (!broadcasts_ || isStarting_) return;
    const int tenths = int(std::lround(Value("distance") * 10));
    Send({Joined({{Mid, TotalDistance, 4}, Word(tenths), Word(tenths >> 16)})});
  }

  void EndActivations() { activated_[0] = activated_[1] = -1, lamp_ = false; }

  uint8_t tool_ = 0;
  FrameJoiner joiner_;
  std::vector<Bytes> parts_;  // of the answer, still to send
  bool isStarting_ = false;   // after a reset
  bool broadcasts_ = true, lamp_ = false;
  int activated_[2] = {-1, -1};  // pressures that a tool asked for; -1: none
  int position_ = 0, toSend_ = 0;
};

static const Installed<TrailerEbsEcu> trailerEbs("trailer-ebs", Bus::J1708, {Vehicles::Trailer});
