#include "simulator/ecu.h"

#include <QDir>
#include <QFile>
#include <QFileInfo>
#include <algorithm>

#include "libs/rp1210/ecu_settings.h"
#include "platform/clock.h"
#include "platform/root.h"

namespace {

struct Kind {
  QString name;
  Bus bus;
  std::vector<int> vehicles;
  EcuKind::Make make;
};
std::vector<Kind>& Kinds() {
  static std::vector<Kind> kinds;
  return kinds;
}

const QString Done = "ok";

QString Hex(const Bytes& bytes) {
  return QString::fromLatin1(
      QByteArray(reinterpret_cast<const char*>(bytes.data()), bytes.size()).toHex(' ').toUpper());
}

std::optional<Bytes> FromHex(const QStringList& words) {
  Bytes bytes;
  for (const QString& word : words) {
    bool valid = false;
    const uint byte = word.toUInt(&valid, 16);
    if (!valid || byte > 0xFF) return std::nullopt;
    bytes.push_back(uint8_t(byte));
  }
  return bytes;
}

QString MemoryFileOf(const EcuPlace& place) {
  const QString folder = SuiteRoot::Path() + "/simulator/vehicle" + QString::number(place.vehicle);
  return folder + '/' + place.name + ".txt";
}

}  // namespace

Bytes TextBytes(const QString& text) {
  const QByteArray bytes = text.toLatin1();
  return Bytes(bytes.begin(), bytes.end());
}

Bytes Joined(std::initializer_list<Bytes> parts) {
  Bytes whole;
  for (const Bytes& part : parts) whole.insert(whole.end(), part.begin(), part.end());
  return whole;
}

EcuKind::EcuKind(const QString& name, Bus bus, const std::vector<int>& vehicles, const Make& make) {
  Kinds().push_back({name, bus, vehicles, make});
}

// In the order of their names, so that frames of the same time come in the same order in every build.
std::vector<std::unique_ptr<Ecu>> EcuKind::MakeAll() {
  std::ranges::sort(Kinds(), {}, &Kind::name);
  std::vector<std::unique_ptr<Ecu>> ecus;
  for (const Kind& kind : Kinds())
    for (const int vehicle : kind.vehicles) ecus.push_back(kind.make({kind.name, kind.bus, vehicle}));
  return ecus;
}

Ecu::Ecu(const EcuPlace& place) : place_(place), memoryFile_(MemoryFileOf(place)), now_(Clock::Now()) {
  Preset("seed", 0, {0x34, 0x12, 0x78, 0x56});
}
Ecu::~Ecu() = default;

void Ecu::Hear(const BusFrame& frame) {
  if (silent_ || IsAway()) return;
  for (auto& [bytes, count] : heard_) count += !std::ranges::search(frame.data, bytes).empty();
  if (late_ == 0 && backlog_.empty()) return Receive(frame);
  // No request overtakes another, also when the delay has been shortened.
  backlogEnds_ = std::max(backlog_.empty() ? now_ : backlogEnds_, now_ + late_);
  backlog_.push_back(frame);
  After(backlogEnds_ - now_, [this] {
    const BusFrame oldest = backlog_.front();
    backlog_.pop_front();
    Receive(oldest);
  });
}

void Ecu::Silence(bool silent) {
  silent_ = silent;
  if (silent) PowerOff();
}

bool Ecu::IsIgnored(int request) {
  if (cut_ && cut_->request == request && --cut_->left == 0) {
    if (cut_->duration > 0) After(cut_->duration, [this] { Silence(false); });
    cut_.reset();
    Silence(true);
    return true;
  }
  return ignored_.contains(request);
}

void Ecu::Send(const BusFrame& frame) {
  if (!silent_ && !IsAway() && send_) send_(frame);
}

void Ecu::Leave(int64_t milliseconds) {
  if (!strict_) return;
  left_ = now_;
  back_ = now_ + milliseconds;
}

void Ecu::Every(int64_t milliseconds, std::function<void()> run) {
  timers_.push_back(std::make_shared<Timer>(Timer{now_ + milliseconds, milliseconds, std::move(run)}));
}

void Ecu::After(int64_t milliseconds, std::function<void()> run) {
  timers_.push_back(std::make_shared<Timer>(Timer{now_ + milliseconds, 0, std::move(run)}));
}

int64_t Ecu::Now() const { return now_; }

void Ecu::Preset(const QString& memory, int address, const Bytes& content) { factory_[{memory, address}] = content; }

Bytes Ecu::Read(const QString& memory, int address, size_t length) {
  LoadWritten();
  Bytes content;
  for (const auto& cells : {std::cref(memory_), std::cref(factory_)}) {
    const auto found = cells.get().find({memory, address});
    if (found == cells.get().end()) continue;
    content = found->second;
    break;
  }
  if (length > 0) content.resize(length);
  return content;
}

void Ecu::Write(const QString& memory, int address, const Bytes& content) {
  Leave();
  QDir().mkpath(QFileInfo(memoryFile_).path());
  QFile file(memoryFile_);
  if (!file.open(QFile::Append | QFile::Unbuffered)) return;
  file.write((memory + ' ' + QString::number(address) + ' ' + Hex(content) + '\n').toUtf8());
}

void Ecu::Set(const QString& memory, int address, const Bytes& content) {
  LoadWritten();
  memory_[{memory, address}] = content;
}

// Another program may have written to the same unit: its lines stand at the end of the file.
void Ecu::LoadWritten() {
  const qint64 size = QFileInfo(memoryFile_).size();
  if (size == memoryFileRead_) return;
  if (size < memoryFileRead_) {
    memory_.clear();
    memoryFileRead_ = 0;
  }
  QFile file(memoryFile_);
  if (!file.open(QFile::ReadOnly) || !file.seek(memoryFileRead_)) return;
  QByteArray text = file.readAll();
  text.truncate(text.lastIndexOf('\n') + 1);  // another program may be writing a line just now
  memoryFileRead_ += text.size();
  for (const QByteArray& line : text.split('\n')) {
    const QStringList words = QString::fromUtf8(line).split(' ', Qt::SkipEmptyParts);
    const auto content = FromHex(words.mid(2));
    if (words.size() > 1 && content) memory_[{words[0], words[1].toInt()}] = *content;
  }
}

void Ecu::Preset(const QString& value, double number) { presetValues_[value] = values_[value] = number; }

double Ecu::Value(const QString& value) const {
  const auto found = values_.find(value);
  return found == values_.end() ? 0 : found->second;
}

void Ecu::PresetFaults(std::vector<EcuFault> faults) { presetFaults_ = faults_ = std::move(faults); }

bool Ecu::IsRefused(const QString& memory, int address) const { return refusedCells_.contains({memory, address}); }

Bytes Ecu::TellSeed(size_t length) {
  if (!strict_) return Seed(length);
  if (IsOpen()) return Bytes(length);
  Bytes seed = Seed(4);
  for (uint8_t& byte : seed) byte = uint8_t(byte * 5 + 57);
  Set("seed", 0, seed);
  return Seed(length);
}

bool Ecu::IsKey(View key, const QString& family, const QString& rule) {
  if (strict_ && IsOpen()) return false;
  const auto expected = EcuSettings(family).Key(Seed(key.size()), rule);
  return expected && std::ranges::equal(*expected, key);
}

void Ecu::Restore() {
  silent_ = refuseAll_ = strict_ = false;
  late_ = left_ = back_ = 0;
  cut_.reset();
  refused_.clear();
  ignored_.clear();
  refusedCells_.clear();
  values_ = presetValues_;
  faults_ = presetFaults_;
  memory_.clear();  // what steering put there; the file still tells what tools wrote
  memoryFileRead_ = 0;
}

std::optional<QString> Ecu::Command(const QStringList&) { return std::nullopt; }

QString Ecu::SteerMemory(const QStringList& words) {
  bool valid = false;
  const int address = words.value(2).toInt(&valid, 0);
  const auto content = FromHex(words.mid(3));
  if (!valid || !content) return "error: memory NAME ADDRESS BYTES";
  if (content->empty()) return Hex(Read(words[1], address, 0));
  Set(words[1], address, *content);
  return Done;
}

QString Ecu::Steer(const QStringList& words) {
  const QString verb = words.value(0);
  const auto request = [&] {
    bool valid = false;
    const int number = words.value(1).toInt(&valid, 16);
    return valid ? std::optional(number) : std::nullopt;
  };
  if (verb == "silent" || verb == "back") {
    Silence(verb == "silent");
  } else if (verb == "cut" && request() && words.value(2).toInt() > 0) {
    cut_ = {*request(), words[2].toInt(), words.value(3).toLongLong()};
  } else if (verb == "strict") {
    strict_ = true;
  } else if (verb == "heal") {
    if (strict_) std::erase_if(faults_, &EcuFault::active);
    for (EcuFault& fault : faults_) fault.active = false;
  } else if (verb == "late") {
    late_ = words.value(1).toLongLong();
  } else if (verb == "accept") {
    refuseAll_ = false;
    refused_.clear();
    ignored_.clear();
    refusedCells_.clear();
  } else if (verb == "refuse" && words.size() == 1) {
    refuseAll_ = true;
  } else if (verb == "refuse" && words.size() == 3) {
    refusedCells_.insert({words[1], words[2].toInt(nullptr, 0)});
  } else if ((verb == "refuse" || verb == "ignore") && request()) {
    (verb == "refuse" ? refused_ : ignored_).insert(*request());
  } else if (const auto bytes = FromHex(words.mid(1)); verb == "heard" && bytes) {
    return QString::number(std::exchange(heard_[*bytes], 0));
  } else if (verb == "memory") {
    return SteerMemory(words);
  } else if (verb == "value" && words.size() == 2) {
    return QString::number(Value(words[1]));
  } else if (verb == "value" && words.size() == 3) {
    values_[words[1]] = words[2].toDouble();
  } else if (verb == "fault" && words.size() == 1) {
    faults_.clear();
  } else if (verb == "fault") {
    faults_.push_back(
        {words[1].toInt(), words.value(2).toInt(), words.value(3) != "stored", std::max(1, words.value(4).toInt())});
  } else {
    return Command(words).value_or("error: unknown: " + words.join(' '));
  }
  return Done;
}
