#pragma once

#include <QByteArray>
#include <functional>
#include <set>

#include "apps/trailer_abs/trailer_ecu.h"

class QWidget;

// The notebook in the ECU, two characters a word. Each function is an operation.
struct TrailerNotebook {
  EcuKind kind;
  int size;         // in characters
  int address = 0;  // of the KWP ECU's first word

  static std::optional<TrailerNotebook> Find(QWidget* window, EcuKind kind);

  using Progress = std::function<void(int done, int all)>;
  // All of it or nothing. Of the older ECU only letters and digits come, and blanks for all else.
  std::optional<QByteArray> Read(QWidget* window, const Progress& progress) const;
  // Writes those words of the text and reads them back, up to the first that fails.
  bool Write(QWidget* window, const QByteArray& text, const std::set<int>& words, const Progress& progress) const;
};
