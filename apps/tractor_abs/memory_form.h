#pragma once

#include <deque>
#include <functional>

#include "apps/common/form.h"
#include "apps/framework/memory.h"
#include "apps/framework/value_box.h"
#include "platform/clock.h"

class QBoxLayout;
class QPushButton;

// A window with values out of the ECU's memory. They are read one after the other once it is open, and go on after a
// loss of the link; one that the ECU doesn't tell is "N/A". The texts stay as they are written.
class MemoryForm : public Form {
 public:
  void reject() override;  // during a reading: as soon as it has ended
  bool IsRead() const { return unread_.empty(); }

 protected:
  MemoryForm(QWidget* parent, const QString& title);

  QBoxLayout* Content() { return content_; }
  QBoxLayout* Buttons() { return buttons_; }  // left of Close
  QPushButton* CloseButton() { return close_; }

  enum class Memory { Ram, Eeprom };
  using ToText = std::function<QString(uint16_t word)>;
  ValueBox* MemoryBox(const QString& name, Memory memory, uint16_t address, ToText text);

 private:
  struct Value {
    ValueBox* box;
    std::pair<Memory, uint16_t> place;
    ToText text;
  };
  void ReadNext();

  QBoxLayout *content_, *buttons_;
  QPushButton* close_;
  std::deque<Value> unread_;
  Timer reading_;
};
