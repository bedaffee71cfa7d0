#pragma once

#include <QTableView>
#include <functional>

#include "apps/j1939_viewer/message_rows.h"

// The parameters of a group of messages, each with its value and whether the bus tells it.
class MessageGrid : public QTableView {
 public:
  MessageGrid(std::span<const MessageRow> rows, const QString& partyCaption);

  // `seen` false lets all rows count as not received.
  void Show(const std::function<QVariant(const char* property)>& read, bool seen = true);

 protected:
  void resizeEvent(QResizeEvent* event) override;

 private:
  class Model;
  int WidthWithoutNames() const;

  Model* model_;
};

// What the grids of the viewer have in common.
void SetUpGrid(QTableView* grid);

namespace GridColours {
inline constexpr QRgb Good = 0xFFDFF2E1, Bad = 0xFFF9DCD9, Past = 0xFFFDF3CF;
}
