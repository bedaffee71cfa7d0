#include "apps/j1939_viewer/message_grid.h"

#include <QAbstractTableModel>
#include <QColor>
#include <QHeaderView>
#include <QScrollBar>
#include <vector>

namespace {

enum { Message = 0, Value = 4 };
constexpr int ShortestName = 100;

}  // namespace

class MessageGrid::Model : public QAbstractTableModel {
 public:
  Model(std::span<const MessageRow> rows, const QString& partyCaption, QObject* parent)
      : QAbstractTableModel(parent),
        rows_(rows),
        captions_{"Description", partyCaption, "Received", "Parameter Name", "Parameter Value"},
        values_(rows.size()) {}

  int rowCount(const QModelIndex& parent) const override { return parent.isValid() ? 0 : int(rows_.size()); }
  int columnCount(const QModelIndex& parent) const override { return parent.isValid() ? 0 : int(captions_.size()); }

  QVariant headerData(int section, Qt::Orientation orientation, int role) const override {
    return orientation == Qt::Horizontal && role == Qt::DisplayRole ? captions_[section] : QVariant();
  }

  QVariant data(const QModelIndex& index, int role) const override {
    const auto& row = rows_[index.row()];
    const auto& value = values_[index.row()];
    if (role == Qt::BackgroundRole) return QColor(value.received ? GridColours::Good : GridColours::Bad);
    if (role != Qt::DisplayRole && role != Qt::ToolTipRole) return {};
    const QString texts[] = {row.message, row.party, value.received ? "Yes" : "No", row.parameter, value.text};
    return texts[index.column()];
  }

  void Show(const std::function<QVariant(const char*)>& read, bool seen) {
    for (size_t i = 0; i < rows_.size(); ++i) {
      const auto value = read(rows_[i].property);
      values_[i] = {seen && IsReceived(value), ValueText(rows_[i], value)};
    }
    emit dataChanged(index(0, 0), index(int(rows_.size()) - 1, int(captions_.size()) - 1));
  }

 private:
  struct Shown {
    bool received = false;
    QString text;
  };
  const std::span<const MessageRow> rows_;
  const QStringList captions_;
  std::vector<Shown> values_;
};

MessageGrid::MessageGrid(std::span<const MessageRow> rows, const QString& partyCaption)
    : model_(new Model(rows, partyCaption, this)) {
  setModel(model_);
  SetUpGrid(this);
  horizontalHeader()->setSectionResizeMode(QHeaderView::ResizeToContents);
  horizontalHeader()->setSectionResizeMode(Message, QHeaderView::Interactive);
  horizontalHeader()->setStretchLastSection(true);
  setTextElideMode(Qt::ElideMiddle);
  setMinimumWidth(WidthWithoutNames() + ShortestName + verticalScrollBar()->sizeHint().width() + 2 * frameWidth());
}

// A narrow window cuts the names of the messages, not the values.
void MessageGrid::resizeEvent(QResizeEvent* event) {
  QTableView::resizeEvent(event);
  const int left = viewport()->width() - WidthWithoutNames();
  setColumnWidth(Message, std::clamp(left, ShortestName, std::max(ShortestName, sizeHintForColumn(Message))));
}

int MessageGrid::WidthWithoutNames() const {
  int width = fontMetrics().horizontalAdvance("Low idle governor/no request  ");
  for (int column = Message + 1; column < Value; ++column)
    width += std::max(sizeHintForColumn(column), horizontalHeader()->sectionSizeHint(column));
  return width;
}

void MessageGrid::Show(const std::function<QVariant(const char*)>& read, bool seen) { model_->Show(read, seen); }

void SetUpGrid(QTableView* grid) {
  auto font = grid->font();
  font.setPointSize(9);
  grid->setFont(font);
  grid->setWordWrap(false);
  grid->horizontalHeader()->setFont(font);
  grid->setEditTriggers(QTableView::NoEditTriggers);
  grid->setSelectionBehavior(QTableView::SelectRows);
  grid->setSelectionMode(QTableView::SingleSelection);
  grid->verticalHeader()->hide();
  grid->verticalHeader()->setSectionResizeMode(QHeaderView::Fixed);
  grid->verticalHeader()->setDefaultSectionSize(grid->fontMetrics().height() + 4);
  grid->horizontalHeader()->setHighlightSections(false);
  grid->horizontalHeader()->setDefaultAlignment(Qt::AlignLeft | Qt::AlignVCenter);
}
