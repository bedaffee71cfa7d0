#include "apps/j1939_viewer/fault_list.h"

#include <QHeaderView>

#include "apps/j1939_viewer/message_grid.h"

namespace {

enum { Name = 1 };

}  // namespace

FaultList::FaultList() : QTableWidget(0, 6) {
  setObjectName("grdFaults");
  setHorizontalHeaderLabels({"Number", "DTC Name", "Type", "Times", "SPN", "FMI"});
  SetUpGrid(this);
  horizontalHeader()->setSectionResizeMode(QHeaderView::ResizeToContents);
  horizontalHeader()->setSectionResizeMode(Name, QHeaderView::Stretch);
  constexpr int VisibleRows = 4;
  setMinimumHeight((VisibleRows + 1) * verticalHeader()->defaultSectionSize() + 2 * frameWidth());
}

void FaultList::Show(const std::vector<J1939Client::Fault>& faults, bool seen) {
  if (faults == shown_ && seen == seen_) return;
  shown_ = faults;
  seen_ = seen;
  setRowCount(int(faults.size()));
  for (int row = 0; row < rowCount(); ++row) {
    const auto& fault = faults[row];
    const QString texts[] = {QString::number(row + 1),   texts_.Name(fault.spn, fault.fmi),
                             seen ? "Active" : "No",     QString::number(fault.count),
                             QString::number(fault.spn), QString::number(fault.fmi)};
    for (int column = 0; column < columnCount(); ++column) {
      auto* item = new QTableWidgetItem(texts[column]);
      item->setBackground(QColor(seen ? GridColours::Bad : GridColours::Past));
      item->setToolTip(column == Name ? texts[Name] : QString());
      setItem(row, column, item);
    }
  }
}
