#include "simulator/steering.h"

#include <sys/stat.h>

#include <QFile>

#include "simulator/simulator.h"

namespace {

const QString Done = "ok";

QString Unknown(const QString& what) { return "error: unknown: " + what; }

}  // namespace

QString SteerSimulator(const QString& command) { return Simulator::Get().Steer(command); }

QString Simulator::Steer(const QString& command) {
  const std::lock_guard lock(mutex_);
  CatchUp();
  return Run(command.section('#', 0, 0).simplified().split(' ', Qt::SkipEmptyParts));
}

QString Simulator::Run(const QStringList& words) {
  if (words.isEmpty()) return Done;
  const std::map<QString, int16_t*> failures = {
      {"connect", &connectFails_}, {"read", &readFails_}, {"send", &sendFails_}};
  if (const auto failure = failures.find(words[0]); failure != failures.end()) {
    *failure->second = words.value(1).toShort();
    return Done;
  }
  if (words[0] == "restore") {
    Restore();
    return Done;
  }
  if (words[0] == "frame") return PutFrame(words);

  QStringList names;
  QString answer = Unknown(words[0]);
  for (const auto& ecu : ecus_) {
    const QString& name = ecu->Place().name;
    if (!names.contains(name)) names << name;
    if (name == words[0]) answer = ecu->Steer(words.mid(1));
  }
  return words[0] == "ecus" ? names.join(' ') : answer;
}

QString Simulator::PutFrame(const QStringList& words) {
  std::vector<uint> numbers;
  for (const QString& word : words.mid(2)) {
    bool valid = false;
    numbers.push_back(word.toUInt(&valid, 16));
    if (!valid) return Unknown(word);
  }
  const QString bus = words.value(1);
  const size_t start = bus == "J1939" ? 3 : bus == "CAN" ? 1 : 0;
  if (numbers.size() < start + 1) return Unknown(words.join(' '));
  BusFrame frame{Bytes(numbers.begin() + start, numbers.end())};
  if (start > 0) frame.id = numbers[0];
  if (start > 1) frame.source = numbers[1], frame.destination = numbers[2];
  for (auto& [id, client] : clients_)
    if (client.OnBus() == (bus == "J1939" ? Bus::J1939 : bus == "CAN" ? Bus::Can : Bus::J1708))
      client.Deliver(frame, uint32_t(now_), false);
  return Done;
}

void Simulator::ReadSteeringFile() {
  struct stat state {};
  if (stat(QFile::encodeName(steeringFile_).constData(), &state) != 0) state = {};
  const std::pair<qint64, qint64> stamp(state.st_size, state.st_mtim.tv_sec * 1'000'000'000 + state.st_mtim.tv_nsec);
  if (stamp == steeringStamp_) return;
  steeringStamp_ = stamp;
  QFile file(steeringFile_);
  const QByteArray text = file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
  if (!text.startsWith(steered_)) {
    Restore();
    steered_.clear();
  }
  const QByteArray added = text.mid(steered_.size());
  steered_ = text;
  for (const QByteArray& line : added.split('\n')) {
    const QString command = QString::fromUtf8(line).section('#', 0, 0).simplified();
    const QString answer = Run(command.split(' ', Qt::SkipEmptyParts));
    if (answer.startsWith("error")) qWarning("simulator.txt: %s: %s", qPrintable(command), qPrintable(answer));
  }
}
