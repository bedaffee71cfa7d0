#include "simulator/ecus/radar_sensor.h"

#include <algorithm>

#include "libs/rp1210/ecu_settings.h"
#include "libs/rp1210/kwp_services.h"

namespace {

constexpr uint8_t DefaultSession = 0x81, ProgrammingSession = 0x84;
constexpr int64_t RestartMs = 3000;                                              // after which a strict sensor is back
constexpr uint8_t NotSupported = 0x11, WrongFormat = 0x12, AccessDenied = 0x33;  // further codes of refusals

// A record's number is the service byte and the identifier that read it.
struct Record {
  int number;
  Bytes content;
  size_t blank = 0, blankEnd = 0;  // what a strict sensor has never been told
};
const std::vector<Record>& Records() {
  static const std::vector<Record> records = {
      {0x1A8A,
       {0x01, 0x23, 0x04, 0x46, 0x08, 0x32, 0x40, 0x02, 0x00, 0x00, 0x01, 0x23, 0x45, 0x67,
        0x20, 0x14, 0x07, 0x15, 0x40, 0x03, 0x00, 0x12, 0x30, 0x00, 0x00, 0x17, 0x00, 0x00},
       14,
       24},
      {0x1A8C, {0x03, 0x21, 0x01, 0x0A}},
      {0x1A8E, TextBytes("E3.12     "), 0, 10},
      {0x1A98, TextBytes("WORKSHOP"), 0, 8},
      {0x1A99, {0x20, 0x14, 0x07, 0x15}, 0, 4},
      {0x2101, {0x00, 0x1E}},
      {0x2102, {0xAA}},
      {0x2103, {0x80}},
      {0x2115, {0x00, 0x05}},
      {0x2116, {0x64}},
      {0x2117, {0xA5}},
      {0x2118, {0x78}},
      {0x2119, {0x00, 0x02}},
      {0x2120, {0x00, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 0x00}},
      {0x2121, {0x21, 1, 2, 3, 4, 5, 6, 7, 8}},
      {0x2122, {0x22, 1, 2, 3, 4, 5, 6, 7, 8}},
      {0x2123, {0x02, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16}},
      {0x2130, {0x30, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16}},
      {0x21B0, TextBytes("ASSEMBLY")},
      {0x21B1, {0x20, 0x14, 0x07, 0x16}},
      {0x221D04, {0x00, 0x28}},
      {0x222000, {0x00, 0x78}},
  };
  return records;
}

const Record* FindRecord(int number) {
  const auto found = std::ranges::find(Records(), number, &Record::number);
  return found == Records().end() ? nullptr : &*found;
}

// Units of the old generation know most records under a number of two bytes.
int NumberOfCommon(int identifier) {
  static const std::map<int, int> numbers = {{0xF1F0, 0x1A8A}, {0xF1F2, 0x1A8C}, {0xF1F4, 0x2101}, {0xF1F5, 0x2102},
                                             {0xF1F6, 0x2120}, {0xF1F7, 0x2122}, {0x1D05, 0x2115}, {0x1D03, 0x2116}};
  const auto found = numbers.find(identifier);
  return found == numbers.end() ? 0x220000 | identifier : found->second;
}

Bytes Joined(View first, View second) {
  Bytes bytes(first.begin(), first.end());
  bytes.insert(bytes.end(), second.begin(), second.end());
  return bytes;
}

Bytes Reversed(View bytes) { return Bytes(bytes.rbegin(), bytes.rend()); }

uint32_t Number(View bytes) {
  uint32_t number = 0;
  for (const uint8_t byte : bytes) number = number << 8 | byte;
  return number;
}

// A request's service and the byte behind it, by which steering can name it.
int WithParameter(View request) { return Number(request.first(std::min<size_t>(request.size(), 2))); }

// The two bytes by which the fault is asked for: of three bytes only those count that differ between faults.
int RequestOf(const EcuFault& fault, bool old) {
  if (old) return fault.code;
  const int first = fault.code >> 16, middle = fault.code >> 8 & 0xFF, last = fault.code & 0xFF;
  return (middle - 0x50) << 13 | first << 5 | (last & 0x1F);
}

}  // namespace

const RadarSensor::Channel RadarSensor::Channels[] = {{0x18DA2AF1, 0x18DAF12A, false}, {0x18DA3101, 0x18DA0131, true}};

const RadarSensor::Handler RadarSensor::Handlers[] = {
    {0x10, &RadarSensor::StartSession},  {0x11, &RadarSensor::Reset},       {0x14, &RadarSensor::Clear},
    {0x17, &RadarSensor::DescribeFault}, {0x18, &RadarSensor::ListFaults},  {0x1A, &RadarSensor::ReadIdentification},
    {0x20, &RadarSensor::StopSession},   {0x21, &RadarSensor::ReadLocal},   {0x22, &RadarSensor::ReadCommon},
    {0x27, &RadarSensor::Access},        {0x2E, &RadarSensor::WriteCommon}, {0x34, &RadarSensor::BeginDownload},
    {0x36, &RadarSensor::TakeData},      {0x37, &RadarSensor::EndDownload}, {0x3B, &RadarSensor::WriteLocal},
    {0x3E, &RadarSensor::KeepSession},
};

RadarSensor::RadarSensor(const EcuPlace& place) : Ecu(place) {
  for (const Record& record : Records()) Preset("record", record.number, record.content);
  Preset("oldUnit", 0);
  Preset("unsentFaults", 0);  // counted in the list of faults, but not in it
  Preset("clearTime", 0);
  Preset("blockSize", 255);
  Preset("sessionTime", 5000);
  // Their last code is in no catalogue. Codes of three bytes belong to new units, those of two to old ones.
  PresetFaults({{0x01502C, 0x60}, {0x2C5129, 0x28}, {0x7E5233, 0x20}, {0x100A, 0x60}, {0x6295, 0x28}});
}

void RadarSensor::Restore() {
  Ecu::Restore();
  misbehaviour_ = {};
  busyWith_.clear();
  EndSession();
}

std::optional<QString> RadarSensor::Command(const QStringList& words) {
  const std::map<QString, int*> settings = {{"pending", &misbehaviour_.pending},
                                            {"length", &misbehaviour_.length},
                                            {"omit", &misbehaviour_.omit},
                                            {"swap", &misbehaviour_.swap},
                                            {"flow", &misbehaviour_.flow}};
  const auto setting = settings.find(words.value(0));
  if (words.value(0) == "normal")
    misbehaviour_ = {};
  else if (setting != settings.end())
    *setting->second = words.value(1).toInt();
  else
    return std::nullopt;
  return "ok";
}

void RadarSensor::Receive(const BusFrame& frame) {
  const auto* channel = std::ranges::find(Channels, frame.id, &Channel::request);
  if (channel == std::end(Channels) || frame.data.empty()) return;
  channel_ = channel;
  if (frame.data[0] == 0x30) {
    for (const Bytes& data : std::exchange(rest_, {})) SendFrame(data);
    return;
  }
  const auto request = joiner_.Add(frame.data);
  if (frame.data[0] == 0x10 && joiner_.IsWaiting()) AllowRest();
  if (!request || IsIgnored((*request)[0]) || IsIgnored(WithParameter(*request)) || IsUndescribed(*request)) return;
  const Bytes answer = Answer(*request);
  constexpr int Clear = 0x14FF, WriteParameters = 0x3B20;
  const int what = WithParameter(*request);
  const bool takesLong = IsStrict() && refusal_ == 0 && (what == Clear || what == WriteParameters);
  const int pending = takesLong ? 5000 : misbehaviour_.pending;
  if (pending == 0) return Reply(answer);
  SendFrame(SplitMessage(Bytes{Kwp::Refusal, (*request)[0], Kwp::Pending}, 8)[0]);
  After(pending, [this, answer] {
    lastRequest_ = Now();
    Reply(answer);
  });
}

bool RadarSensor::IsUndescribed(View request) const {
  const auto faults = OwnFaults();
  if (!IsStrict() || faults.empty() || request.size() != 3 || request[0] != 0x17) return false;
  const int anyForm = IsOld() ? 0 : 0x10;
  return (int(Number(request.last(2))) | anyForm) == (RequestOf(faults.back(), IsOld()) | anyForm);
}

bool RadarSensor::IsBusyWith(const Bytes& request) {
  if (!IsStrict()) return false;
  const bool isNew = busyWith_ != request;
  busyWith_ = isNew ? request : Bytes();
  return isNew;
}

void RadarSensor::SendFrame(const Bytes& data) { Send({data, channel_->response}); }

void RadarSensor::AllowRest() {
  const auto allow = [this](uint8_t how) { SendFrame({how, 0, 0, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF}); };
  if (misbehaviour_.flow == 0) return allow(0x30);
  allow(misbehaviour_.flow == 31 ? 0x31 : 0x32);
  if (misbehaviour_.flow == 31)
    After(100, [allow] { allow(0x30); });
  else
    joiner_.Clear();
}

void RadarSensor::Reply(Bytes message) {
  message.resize(std::clamp<int>(int(message.size()) + misbehaviour_.length, 1, 255), 0xEE);
  std::vector<Bytes> frames = SplitMessage(message, 8);
  const auto among = [&](int frame) { return frame > 0 && frame <= int(frames.size()); };
  if (among(misbehaviour_.swap) && among(misbehaviour_.swap + 1))
    std::swap(frames[misbehaviour_.swap - 1], frames[misbehaviour_.swap]);
  if (among(misbehaviour_.omit) && frames.size() > 1) frames.erase(frames.begin() + misbehaviour_.omit - 1);
  SendFrame(frames[0]);
  rest_.assign(frames.begin() + 1, frames.end());
}

Bytes RadarSensor::Answer(View request) {
  if (Now() - lastRequest_ > Value("sessionTime")) EndSession();
  lastRequest_ = Now();
  const uint8_t service = request[0];
  const auto* handler = std::ranges::find(Handlers, service, &Handler::service);
  refusal_ = 0;
  Bytes answer;
  if (IsRefused(service) || IsRefused(WithParameter(request)))
    refusal_ = Kwp::NotNow;
  else if (handler == std::end(Handlers))
    refusal_ = NotSupported;
  else if (IsBusyWith(Joined(request, {})))
    refusal_ = Kwp::Busy;
  else
    answer = (this->*handler->answer)(request.subspan(1));
  if (refusal_ != 0) {
    lastRefusal_ = refusal_;
    return {Kwp::Refusal, service, refusal_};
  }
  answer.insert(answer.begin(), service + Kwp::Answer);
  return answer;
}

Bytes RadarSensor::StartSession(View data) {
  if (data.size() != 1 || (data[0] != DefaultSession && data[0] != ProgrammingSession)) return Refuse(WrongFormat);
  if (IsStrict() && data[0] == session_) return Refuse(Kwp::NotNow);
  if (data[0] == DefaultSession) Leave(RestartMs);
  EndSession();
  session_ = data[0];
  return {session_};
}

Bytes RadarSensor::StopSession(View) {
  if (IsStrict() && session_ == DefaultSession) return Refuse(Kwp::NotNow);
  Leave(RestartMs);
  EndSession();
  return {};
}

void RadarSensor::EndSession() {
  session_ = DefaultSession;
  access_ = false;
  transfer_.reset();
}

Bytes RadarSensor::Reset(View data) {
  EndSession();
  Leave(RestartMs);
  return Joined(data, {});
}

Bytes RadarSensor::KeepSession(View) { return {}; }

// The seed and its key travel with their highest byte first.
Bytes RadarSensor::Access(View data) {
  if (data.size() == 1) return Joined(data, Reversed(TellSeed(4)));
  if (data.size() != 5 || !IsKey(Reversed(data.subspan(1)), "RadarSensor", "Key84")) return Refuse(Kwp::WrongKey);
  access_ = true;
  return {data[0], 0x34};
}

Bytes RadarSensor::ReadRecord(View id, int number) {
  const Record* record = FindRecord(number);
  if (!record) return Refuse(Kwp::OutOfRange);
  Bytes content = Read("record", number, record->content.size());
  if (IsStrict() && content == record->content)
    std::fill(content.begin() + record->blank, content.begin() + record->blankEnd, 0xFF);
  return Joined(id, content);
}

Bytes RadarSensor::WriteRecord(View id, int number, View content) {
  const Record* record = FindRecord(number);
  if (!record) return Refuse(Kwp::OutOfRange);
  if (content.size() != record->content.size()) return Refuse(WrongFormat);
  Write("record", number, Joined(content, {}));
  return Joined(id, {});
}

Bytes RadarSensor::ReadIdentification(View data) {
  if (data.size() != 1) return Refuse(WrongFormat);
  if (data[0] == 0x95) return Joined(data, TextBytes(IsOld() ? "USO 1.0305" : "USO 2.0010"));
  const bool newOnly = data[0] == 0x8A || data[0] == 0x8C;
  return newOnly && IsOld() ? Refuse(Kwp::OutOfRange) : ReadRecord(data, 0x1A00 | data[0]);
}

Bytes RadarSensor::ReadLocal(View data) {
  if (data.size() != 1) return Refuse(WrongFormat);
  if (data[0] == 0xFE) return {0xFE, lastRefusal_, 0x00, 0x01};
  return ReadRecord(data, 0x2100 | data[0]);
}

Bytes RadarSensor::ReadCommon(View data) {
  if (data.size() != 2) return Refuse(WrongFormat);
  return IsOld() || channel_->fast ? ReadRecord(data, NumberOfCommon(Number(data))) : Refuse(NotSupported);
}

// Besides records there are fixed requests, which only the maker's tools know in full.
Bytes RadarSensor::WriteLocal(View data) {
  if (data.size() < 2) return Refuse(WrongFormat);
  if (!IsOpen() && !channel_->fast) return Refuse(AccessDenied);
  const uint8_t id = data[0];
  const View content = data.subspan(1);
  if (FindRecord(0x2100 | id)) return WriteRecord(data.first(1), 0x2100 | id, content);
  const std::map<int, const char*> fixed = {{0xFB, "BootLock"}, {0xA0, "DiagParameters"}};
  const bool known = fixed.contains(id) && content.size() > 1;
  if (known && Joined(content, {}) != EcuSettings("RadarSensor").FixedBytes(fixed.at(id)))
    return Refuse(Kwp::OutOfRange);
  return {id};
}

Bytes RadarSensor::WriteCommon(View data) {
  if (data.size() < 3) return Refuse(WrongFormat);
  const View id = data.first(2), content = data.subspan(2);
  if (channel_->fast && Number(id) == 0xF1F4) return Joined(id, {});  // boot data, which nothing reads
  if (!IsOld() && !channel_->fast) return Refuse(NotSupported);
  if (!IsOpen() && !channel_->fast) return Refuse(AccessDenied);
  return WriteRecord(id, NumberOfCommon(Number(id)), content);
}

std::vector<EcuFault> RadarSensor::OwnFaults() const {
  std::vector<EcuFault> faults;
  std::ranges::copy_if(Faults(), std::back_inserter(faults),
                       [&](const EcuFault& fault) { return IsOld() == (fault.code <= 0xFFFF); });
  return faults;
}

Bytes RadarSensor::ListFaults(View) {
  const auto faults = OwnFaults();
  Bytes answer = {uint8_t(faults.size() + size_t(Value("unsentFaults")))};
  for (const EcuFault& fault : faults) {
    if (!IsOld()) answer.push_back(fault.code >> 16);
    answer.insert(answer.end(), {uint8_t(fault.code >> 8), uint8_t(fault.code), uint8_t(fault.fmi)});
  }
  return answer;
}

Bytes RadarSensor::DescribeFault(View data) {
  const auto faults = OwnFaults();
  const auto found = std::ranges::find_if(faults, [&](const EcuFault& fault) {
    return data.size() == 2 && RequestOf(fault, IsOld()) == int(Number(data));
  });
  if (found == faults.end()) return Refuse(Kwp::OutOfRange);
  const uint8_t status = found->fmi, count = found->count, quarterHours = 10;
  const size_t told = IsOld() ? 6 : 7;  // a strict sensor keeps nothing of the first occurrence
  Bytes answer = {1, data[0], data[1], status};
  if (IsOld()) {  // 40 °C, 41 km/h
    answer.insert(answer.end(), {quarterHours, count, 0, 0, 0, 0, 40, 82, 0, 0, 0, 0, 0, 0});
  } else {  // 617.28 km, 82 km/h, 40 °C
    answer.insert(answer.end(), {0, quarterHours, count, 0, 0, 0, 0, 0, 0, 0x00, 0x01, 0xE2, 0x40, 0,
                                 0, 82,           165,   0, 0, 0, 0, 0, 0, 0});
  }
  if (IsStrict()) std::fill(answer.begin() + told, answer.end(), 0xFF);
  return answer;
}

Bytes RadarSensor::Clear(View data) {
  if (IsStrict() && OwnFaults().empty()) return Refuse(Kwp::NotNow);
  if (const int64_t time = int64_t(Value("clearTime")); time > 0)
    After(time, [this] { ClearFaults(); });
  else
    ClearFaults();
  return Joined(data.first(std::min<size_t>(data.size(), 1)), {});
}

// Address, format and size, then parts of a granted length, then the end. The image stays in the memory "flash".
Bytes RadarSensor::BeginDownload(View data) {
  if (data.size() != 7) return Refuse(WrongFormat);
  if (!IsOpen()) return Refuse(AccessDenied);
  transfer_ = {Number(data.first(3)), Number(data.subspan(4)), {}};
  return {uint8_t(Value("blockSize"))};
}

Bytes RadarSensor::TakeData(View data) {
  if (!transfer_) return Refuse(Kwp::NotNow);
  if (data.size() + 1 > Value("blockSize") || transfer_->received.size() + data.size() > transfer_->size)
    return Refuse(Kwp::OutOfRange);
  transfer_->received.insert(transfer_->received.end(), data.begin(), data.end());
  return {};
}

Bytes RadarSensor::EndDownload(View) {
  if (!transfer_ || transfer_->received.size() != transfer_->size) return Refuse(Kwp::NotNow);
  Write("flash", transfer_->address, transfer_->received);
  transfer_.reset();
  return {};
}

static const Installed<RadarSensor> radarSensor("radar", Bus::Can, Vehicles::All);
