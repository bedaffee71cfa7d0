// Text commands by which tests and technicians' trainers steer the simulator: through the driver's extra function
// SimulatorCommand(command, answer, length), or as lines of simulator.txt in the suite root. That file is read at load
// and when it changes: lines added at its end run alone, any other change restores everything and runs all lines.
// Numbers are decimal, bytes and requests hexadecimal; '#' begins a comment.
//
//   restore                       everything as it was at the start, written memories apart
//   connect 142                   the next connects fail with this code; "connect 0" lets them succeed
//   read 142                      reads fail with this code until "read 0"
//   send 142                      the same for sending
//   frame J1708 80 54 10          puts a frame on the bus of every vehicle; J1939: PGN source destination, then data
//
//   NAME silent                   the unit says nothing until "NAME back"
//   NAME cut 24 3 10000           it falls silent as this request comes for the third time, for 10 s; without a time
//                                 until "NAME back"
//   NAME late 300                 its answers come 300 ms later; "late 0" ends it
//   NAME refuse 24                it refuses this request (a command or service byte); without a byte every request
//   NAME refuse EEPROM 31         it refuses this address of a memory
//   NAME ignore 24                it doesn't answer this request
//   NAME strict                   it refuses what changes nothing, draws a new seed each time and gives 0 while it is
//                                 open, and is away for 1.5 s after each write and reset
//   NAME heal                     its active faults are stored ones now; a strict unit lists them no more
//   NAME accept                   ends refusing and ignoring
//   NAME memory EEPROM 31 1C 00   sets bytes of a memory; without bytes answers them
//   NAME value speed 62.5         sets a live value; without a number answers it
//   NAME fault 1 3 active 5       adds a fault: code, FMI, active or stored, count; "NAME fault" removes all
//   NAME heard FE 88 22           answers how many frames with these bytes it has heard since this was last asked
//   ecus                          answers the names of all units
//
// An answer is "ok", the value asked for, or "error: ..." with what is wrong.

#include <sys/stat.h>

#include <QFile>

#include "simulator/simulator.h"

namespace {

const QString Done = "ok";

QString Unknown(const QString& what) { return "error: unknown: " + what; }

}  // namespace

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
