#pragma once

#include <QAbstractTableModel>
#include <vector>

#include "libs/rp1210/bus_log_line.h"

// Lists a J1939 bus log of any length: a line is read when it comes into view. While the bus is live, it lists that
// messages come.
class BusLogModel : public QAbstractTableModel {
 public:
  using QAbstractTableModel::QAbstractTableModel;

  bool Load(const QString& file);  // false when it can't be read or is no bus log; then nothing is listed
  void Clear();
  void AddLiveLine();

  std::optional<J1939Frame> Message(int row) const;

  int rowCount(const QModelIndex& parent = {}) const override;
  int columnCount(const QModelIndex& = {}) const override { return 5; }
  QVariant data(const QModelIndex& index, int role) const override;
  QVariant headerData(int section, Qt::Orientation orientation, int role) const override;

 private:
  QByteArray log_;
  std::vector<qsizetype> lines_;  // where each begins
  int liveLines_ = 0;
};

QString DataText(const J1939Frame& message);
