#include "apps/radar/bus_log_model.h"

#include <QFile>
#include <cstring>

namespace {

constexpr int MostLiveLines = 2070;
enum { Time, Pgn, Source, Destination, Data };

QString Hex(uint number, int digits) { return QString("%1").arg(number, digits, 16, QChar('0')).toUpper(); }

}  // namespace

QString DataText(const J1939Frame& message) {
  std::string text;
  AppendHexBytes(text, message.data);
  return QString::fromStdString(text).trimmed();
}

bool BusLogModel::Load(const QString& name) {
  Clear();
  QFile file(name);
  if (!file.open(QIODevice::ReadOnly)) return false;
  auto log = file.readAll();
  const auto columns = log.indexOf('\n') + 1;
  if (log.mid(columns, qsizetype(BusLogColumns.size())) != QByteArrayView(BusLogColumns)) return false;

  std::vector<qsizetype> lines;
  for (auto end = log.indexOf('\n', columns); end >= 0 && end + 1 < log.size(); end = log.indexOf('\n', end + 1))
    lines.push_back(end + 1);
  beginResetModel();
  log_ = std::move(log);
  lines_ = std::move(lines);
  endResetModel();
  return true;
}

void BusLogModel::Clear() {
  beginResetModel();
  log_.clear();
  lines_ = {};
  liveLines_ = 0;
  endResetModel();
}

void BusLogModel::AddLiveLine() {
  if (liveLines_ == MostLiveLines) return;  // they all read the same
  beginInsertRows({}, liveLines_, liveLines_);
  ++liveLines_;
  endInsertRows();
}

std::optional<J1939Frame> BusLogModel::Message(int row) const {
  if (row < 0 || row >= int(lines_.size())) return std::nullopt;
  const auto begin = lines_[row];
  const auto end = row + 1 < int(lines_.size()) ? lines_[row + 1] : log_.size();
  return ParseBusLogLine({log_.constData() + begin, size_t(end - begin)});
}

int BusLogModel::rowCount(const QModelIndex& parent) const {
  return parent.isValid() ? 0 : lines_.empty() ? liveLines_ : int(lines_.size());
}

QVariant BusLogModel::data(const QModelIndex& index, int role) const {
  if (role != Qt::DisplayRole) return {};
  if (lines_.empty()) return index.column() == Data ? "Reading J1939 Data..." : QVariant();
  const auto message = Message(index.row());
  if (!message) return {};
  switch (index.column()) {
    case Time:
      return message->timeStamp;
    case Pgn:
      return Hex(message->pgn, 4);
    case Source:
      return Hex(message->source, 2);
    case Destination:
      return Hex(message->destination, 2);
    default:
      return DataText(*message);
  }
}

QVariant BusLogModel::headerData(int section, Qt::Orientation orientation, int role) const {
  constexpr const char* Captions[] = {"Time (ms)", "PGN", "SA", "DA", "Data"};
  return orientation == Qt::Horizontal && role == Qt::DisplayRole ? Captions[section] : QVariant();
}
