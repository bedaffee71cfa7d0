#pragma once

#include <deque>

#include "apps/framework/memory/memory.h"
#include "apps/framework/windows/stoppable_form.h"
#include "apps/framework/windows/value_box.h"
#include "platform/clock.h"

class QBoxLayout;
class QPushButton;

// A window with values out of the control unit. They are read one after the other once it is open, and go on after a
// loss of the link; one that the control unit doesn't tell is "N/A". The texts stay as they are written.
class MemoryForm : public StoppableForm {
 public:
  bool IsRead() const { return unread_.empty(); }

 protected:
  MemoryForm(QWidget* parent, const QString& title);

  QBoxLayout* Content() { return content_; }
  QBoxLayout* Buttons() { return buttons_; }  // left of Close
  QPushButton* CloseButton() { return close_; }

  // The source is ReadRam, ReadEeprom or another function that takes a number; it runs in the background. Boxes that
  // follow each other with the same place share one reading.
  using Source = std::optional<int> (*)(int address);
  using ToText = std::function<QString(int value)>;
  ValueBox* MemoryBox(const QString& name, Source source, int address, ToText text);

 private:
  struct Value {
    ValueBox* box;
    std::pair<Source, int> place;
    ToText text;
  };
  void ReadNext();

  QBoxLayout *content_, *buttons_;
  QPushButton* close_;
  std::deque<Value> unread_;
  Timer reading_;
};
