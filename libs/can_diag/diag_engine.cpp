#include "libs/can_diag/diag_engine.h"

#include <QFileInfo>
#include <algorithm>
#include <cstring>
#include <ctime>
#include <fstream>
#include <iomanip>

#include "libs/can_diag/adapter_speed.h"
#include "libs/rp1210/ecu_settings.h"
#include "libs/rp1210/kwp_services.h"
#include "platform/root.h"

namespace {

constexpr size_t FrameBytes = 7;  // of a message in one frame

CanAddresses AddressesAt(int speed) {
  return speed == 250 ? CanAddresses{0x18DA2AF1, 0x18DAF12A} : CanAddresses{0x18DA3101, 0x18DA0131};
}

bool IsClient(int16_t result) { return result >= 0 && result <= 127; }
bool IsText(int32_t length, const char* text) { return length > 0 && text && strlen(text) == size_t(length); }

// The length is a signed byte.
bool IsRawLength(size_t length) { return length >= 1 && length <= 127; }

// An answer in one frame counts as 7 bytes.
Bytes Padded(Bytes reply) {
  reply.resize(std::max(reply.size(), FrameBytes), 0xFF);
  return reply;
}

// Only the frames of the control unit shall pass.
int16_t SetFilter(Rp1210Binder& adapter, uint32_t id) {
  adapter.SendCommand(Rp1210Command::AllFiltersPass);
  const uint8_t filter[] = {1,          0x1F, 0xFF, 0xFF, 0xFF, uint8_t(id >> 24), uint8_t(id >> 16), uint8_t(id >> 8),
                            uint8_t(id)};
  return adapter.SendCommand(Rp1210Command::CanFilter, filter);
}

}  // namespace

DiagEngine::DiagEngine(MakeAdapter makeAdapter) : makeAdapter_(std::move(makeAdapter)) {}

template <class Call>
int32_t DiagEngine::Locked(Call call, int32_t afterException) {
  const std::lock_guard lock(mutex_);
  try {
    return call();
  } catch (...) {
    return afterException;
  }
}

int32_t DiagEngine::Connect(const Adapter& adapter) {
  return Locked([&] { return Open(adapter); });
}

int32_t DiagEngine::Disconnect() {
  return Locked([&] { return Close(); });
}

int32_t DiagEngine::GetStatus(int32_t selector) const {
  const uint32_t size = downloadSize_, transferred = transferred_;
  switch (int16_t(selector)) {
    case 1:
      return size;
    case 2:
      return transferred;
    case 3:
      return size == 0 ? Result::Failed : int32_t(uint64_t(transferred) * 100 / size);
    default:
      return Result::BadArgument;
  }
}

int32_t DiagEngine::Open(const Adapter& adapter) {
  const int speed = adapter.speed;
  if (!adapter.name || strlen(adapter.name) != 8 || (speed != 250 && speed != 500)) return Result::BadArgument;
  if (adapter.nameLength != 8) return Result::Failed;
  const QString name = QString::fromLocal8Bit(adapter.name);
  if (adapter_) {
    const bool same = name.compare(adapterName_, Qt::CaseInsensitive) == 0 && speed == speed_;
    return same ? 0 : Result::WrongConnection;
  }

  int device = 0;
  if (!SetCanSpeed(name, speed, device)) return Result::SpeedRefused;
  int32_t result = Result::Failed;
  auto driver = makeAdapter_();
  for (int attempt = 0; attempt < 3; ++attempt) {
    if (!IsClient(driver->LoadAndConnect({int16_t(device), "CAN", adapter.name, 32000, 32000, 0}))) {
      if (!SetCanSpeed(name, speed, device)) return Result::SpeedRefused;
      result = -speed;
      continue;
    }
    const int16_t filter = SetFilter(*driver, AddressesAt(speed).response);
    if (IsClient(filter)) {
      adapter_ = std::move(driver);
      adapterName_ = name;
      speed_ = speed;
      return 0;
    }
    driver->ClientDisconnect();
    result = -std::abs(filter);
  }
  return result;
}

int32_t DiagEngine::Close() {
  int32_t result = Rp1210Binder::NoDriver;
  if (adapter_) {
    result = adapter_->ClientDisconnect();
    int device = 0;
    SetCanSpeed(adapterName_, 250, device);
  }
  adapter_.reset();
  download_ = {};
  downloadSize_ = transferred_ = 0;
  return -std::abs(result);
}

Answer DiagEngine::Exchange(View request, int echoes) {
  return CanExchange(*adapter_, AddressesAt(speed_)).Run(request, echoes);
}

DiagEngine::Outcome DiagEngine::RunService(const Service& service, View data, bool argumentsFit) {
  if (!argumentsFit && service.argumentsFirst) return {Result::BadArgument};
  if (!IsConnected(service.speed)) return {Result::WrongConnection};
  if (!argumentsFit) return {Result::BadArgument};
  const View head = service.request;
  Bytes request(head.begin(), head.end());
  request.insert(request.end(), data.begin(), data.end());
  const Answer answer = Exchange(request, service.echoes);
  if (answer.failure < 0) return {answer.failure};

  const Bytes reply = Padded(answer.reply);
  const bool positive = reply[0] == uint8_t(request[0] + Kwp::Answer) &&
                        std::equal(reply.begin() + 1, reply.begin() + 1 + service.echoes, request.begin() + 1);
  if (positive) return {reply[service.result], false, answer.reply};
  if (reply[0] != Kwp::Refusal || (reply[1] != request[0] && !service.anyRefusal))
    return {Result::Refused(reply[0]), false, answer.reply};
  if (service.keepsErrorRecord) KeepErrorRecord();
  return {Result::Refused(reply[2]), true, answer.reply};
}

int32_t DiagEngine::Run(const Service& service, View data) {
  return Locked([&] { return RunService(service, data).result; });
}

int32_t DiagEngine::ReadIdentification(const Service& service) {
  return Locked(
      [&] {
        const Outcome outcome = RunService(service);
        if (outcome.result < 0) return 0;
        return int32_t(NumberFrom(View(Padded(outcome.reply)).subspan(service.request.size, 4)));
      },
      0);
}

int32_t DiagEngine::Read(const Service& service, int32_t length, uint8_t* record) {
  return Locked([&]() -> int32_t {
    const bool isLength = length > 0 && (length == service.length || length == service.otherLength);
    const Outcome outcome = RunService(service, {}, isLength && record);
    if (outcome.result < 0) return outcome.result;
    const Bytes reply = Padded(outcome.reply);
    const size_t start = service.request.size;
    if (reply.size() != std::max(FrameBytes, start + length)) return Result::Failed;
    std::copy_n(reply.begin() + start, length, record);
    return length;
  });
}

DiagEngine::Outcome DiagEngine::WriteRecord(const Service& service, int32_t length, const uint8_t* record) {
  const bool fits = length == service.length && record;
  return RunService(service, fits ? View(record, length) : View(), fits);
}

int32_t DiagEngine::Write(const Service& service, int32_t length, const uint8_t* record) {
  return Locked([&] { return WriteRecord(service, length, record).result; });
}

int32_t DiagEngine::WriteFingerprintDate(int32_t length, const uint8_t* record) {
  return Locked(
      [&] {
        const Outcome outcome = WriteRecord(Services::WriteFingerprintDate, length, record);
        return outcome.refused ? -66 : outcome.result;
      },
      -77);
}

int32_t DiagEngine::WriteDataByLocID(int32_t length, uint8_t localId, const uint8_t* data) {
  const Service& service = Services::WriteDataByLocID;
  if (length < 0 || length > service.length || !data) return Result::BadArgument;
  Bytes content = {localId};
  content.insert(content.end(), data, data + length);
  return Run(service, content);
}

int32_t DiagEngine::WriteFixedBytes(const Service& service, const char* setting) {
  const auto bytes = EcuSettings("RadarSensor").FixedBytes(setting);
  return Write(service, bytes ? bytes->size() : 0, bytes ? bytes->data() : nullptr);
}

int32_t DiagEngine::RequestSecurityAccess(uint8_t mode, int seedLength, uint32_t* seed) {
  const Service& service = Services::RequestSecurityAccess;
  return Locked([&]() -> int32_t {
    if (seed && seedLength == 2 && IsConnected(service.speed)) *seed = 0;
    const Outcome outcome = RunService(service, View(&mode, 1), seed);
    if (outcome.result >= 0) *seed = NumberFrom(View(Padded(outcome.reply)).subspan(2, seedLength));
    return outcome.result;
  });
}

int32_t DiagEngine::ReadAllFaults(int32_t length, uint8_t* entries) {
  return Locked([&]() -> int32_t {
    const Outcome outcome = RunService(Services::ReadAllFaults, {}, entries);
    if (outcome.result <= 0) return outcome.result;
    if (outcome.reply.size() < 2) return Result::Failed;  // no count in it
    const Bytes reply = Padded(outcome.reply);
    std::copy_n(reply.begin() + 2, std::clamp<int>(length, 0, reply.size() - 2), entries);
    return outcome.result;
  });
}

int32_t DiagEngine::ReadStatusOfDTC(uint8_t high, uint8_t low, uint8_t* record, bool oldUnit) {
  return Locked([&]() -> int32_t {
    const uint8_t code[] = {high, low};
    const Outcome outcome = RunService(Services::ReadStatusOfDTC, code, record);
    if (outcome.result <= 0) return outcome.result;
    if (outcome.reply.size() < 2) return Result::Failed;
    const Bytes reply = Padded(outcome.reply);
    const int start = oldUnit ? 4 : 5, most = oldUnit ? 15 : 24;
    std::copy_n(reply.begin() + start, std::min<int>(reply.size() - start, most), record);
    return outcome.result;
  });
}

// One line in the file of the program's working folder, whatever the control unit answers.
void DiagEngine::KeepErrorRecord() {
  const Answer answer = Exchange(Services::ReadErrorRecord.request);
  if (answer.failure < 0) return;
  const std::time_t now = std::time(nullptr);
  std::tm local = {};
  localtime_r(&now, &local);
  std::ofstream file("errors.log", std::ios::app | std::ios::binary);
  file << std::put_time(&local, "%A, %B %d, %Y %H:%M:%S") << ": " << std::hex << std::uppercase << std::setfill('0');
  for (const uint8_t byte : Padded(answer.reply)) file << std::setw(2) << int(byte) << ' ';
  file << "\r\n";
}

int32_t DiagEngine::LoadImage(const QString& file) {
  transferred_ = 0;
  const QFileInfo info(SuiteRoot::FindFile(file));
  download_ = {file, info.size(), info.lastModified(), {}};
  download_.image = ReadIntelHexFile(file);
  downloadSize_ = download_.image.dataSize;
  return download_.image.status == HexStatus::Read ? 0 : Result::BadImage;
}

int32_t DiagEngine::InitializeDownload(int32_t nameLength, const char* file) {
  return Locked(
      [&]() -> int32_t { return IsText(nameLength, file) ? LoadImage(QString::fromLocal8Bit(file)) : Result::Failed; });
}

int32_t DiagEngine::RequestDownload(int32_t nameLength, const char* file) {
  return Locked([&]() -> int32_t {
    if (!adapter_ || !IsText(nameLength, file)) return Result::Failed;
    const QString name = QString::fromLocal8Bit(file);
    const QFileInfo info(SuiteRoot::FindFile(name));
    const bool isLoaded = download_.image.status == HexStatus::Read && info.size() == download_.size &&
                          info.lastModified() == download_.changed &&
                          name.compare(download_.name, Qt::CaseInsensitive) == 0;
    if (!isLoaded)
      if (const int32_t result = LoadImage(name); result < 0) return result;
    // The control unit learns one address and a size of three bytes.
    const auto& blocks = download_.image.blocks;
    return blocks.size() == 1 && blocks[0].bytes.size() < 1 << 24 ? Download(blocks[0]) : Result::BadImage;
  });
}

int32_t DiagEngine::Download(const HexBlock& block) {
  transferred_ = 0;
  const uint32_t address = block.address, size = block.bytes.size();
  constexpr uint8_t format = 0;  // neither compressed nor encrypted
  const uint8_t place[] = {uint8_t(address >> 16), uint8_t(address >> 8), uint8_t(address), format,
                           uint8_t(size >> 16),    uint8_t(size >> 8),    uint8_t(size)};
  const Outcome start = RunService(Services::RequestDownload, place);
  if (start.refused) return start.result;
  const int blockSize = start.result;  // with the service byte
  if (blockSize < 2 || start.reply.size() < 2) return Result::Failed;

  for (View rest = block.bytes; !rest.empty();) {
    const View part = rest.first(std::min<size_t>(rest.size(), blockSize - 1));
    const Outcome outcome = RunService(Services::TransferData, part);
    if (outcome.result < 0) return outcome.refused || outcome.reply.empty() ? outcome.result : Result::Failed;
    transferred_ += part.size();
    rest = rest.subspan(part.size());
  }

  const Outcome end = RunService(Services::RequestTransferExit);
  return end.result >= 0 || end.refused ? end.result : Result::Failed;
}

int32_t DiagEngine::SendRaw(uint8_t* length, uint8_t* message) {
  const auto send = [&]() -> int32_t {
    if (Open(RawAdapter) < 0) return RawResult::NotConnected;
    Answer answer = {Result::BadArgument};
    try {
      if (IsRawLength(*length)) answer = Exchange(View(message, *length));
    } catch (...) {
      Close();
      throw;
    }
    Close();
    if (answer.failure < 0 || !IsRawLength(answer.reply.size())) return RawResult::NoAnswer;
    *length = answer.reply.size();
    std::copy(answer.reply.begin(), answer.reply.end(), message);
    return answer.reply[0] == Kwp::Refusal ? RawResult::Refused + Padded(answer.reply)[2] : RawResult::Success;
  };
  return Locked(send, RawResult::Interrupted);
}
