#pragma once

#include <QGroupBox>
#include <optional>
#include <vector>

class QCheckBox;

// A check box for each bit of a word, which only the program ticks.
class BitBoxes : public QGroupBox {
 public:
  struct Bit {
    int number;
    const char* caption;
  };
  // In columns of `rows` boxes, named by the bit.
  BitBoxes(const QString& title, const QString& name, const std::vector<Bit>& bits, int rows = 8);

  void Display(std::optional<int> word);  // grey when it isn't known

 private:
  std::vector<std::pair<int, QCheckBox*>> boxes_;
};
