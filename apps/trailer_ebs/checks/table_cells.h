#pragma once

#include <QGridLayout>
#include <QLabel>

#include "apps/framework/windows/value_box.h"

// For the tables in the windows of the tests.

inline QLabel* Cell(const QString& text) {
  auto* cell = new QLabel(text);
  cell->setAlignment(Qt::AlignCenter);
  return cell;
}

// As wide as any verdict, so that the table stands still.
inline QLabel* VerdictCell(const QString& name) {
  auto* cell = Cell({});
  cell->setObjectName(name);
  cell->setMinimumWidth(cell->fontMetrics().horizontalAdvance(" Testing... "));
  return cell;
}

// A null pointer leaves its cell empty.
inline void AddRow(QGridLayout* grid, std::initializer_list<QWidget*> cells) {
  const int row = grid->count() ? grid->rowCount() : 0;
  for (int column = 0; QWidget * cell : cells) {
    if (auto* box = qobject_cast<ValueBox*>(cell)) box->setAlignment(Qt::AlignCenter);
    if (cell) grid->addWidget(cell, row, column);
    ++column;
  }
}
