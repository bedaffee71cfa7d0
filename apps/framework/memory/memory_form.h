#pragma once

#include <vector>

#include "apps/framework/memory/memory.h"
#include "apps/framework/windows/stoppable_form.h"
#include "apps/framework/windows/value_box.h"
#include "platform/clock.h"

class QBoxLayout;
class QPushButton;

struct MemoryTexts {
  QString unread = "N/A";  // in the box of a value that the control unit doesn't tell
  WindowBehaviour::Texts window = WindowBehaviour::Texts::AsWritten;
};

// A window with values out of the control unit. They are read one after the other once it is open, as one operation,
// and anew whenever the link has been lost and is back.
class MemoryForm : public StoppableForm {
 public:
  bool IsRead() const { return isRead_; }

 protected:
  MemoryForm(QWidget* parent, const QString& title, MemoryTexts texts = {});

  QBoxLayout* Content() { return content_; }
  QBoxLayout* Buttons() { return buttons_; }  // left of Close
  QPushButton* CloseButton() { return close_; }

  // One call for one or several boxes. `read` runs in the background and returns a std::optional; `show` gets what it
  // holds. Without a value the boxes say so.
  template <class Read, class Show>
  void AddReading(std::vector<ValueBox*> boxes, Read read, Show show) {
    readings_.push_back({std::move(boxes), [=]() -> std::function<void()> {
                           const auto value = read();
                           if (!value) return nullptr;
                           return [=] { show(*value); };
                         }});
  }

  // The same for a word. The source is ReadRam, ReadEeprom or another function that takes a number. Boxes that follow
  // each other with the same place share one reading.
  using Source = std::optional<int> (*)(int address);
  using ToText = std::function<QString(int value)>;
  ValueBox* MemoryBox(const QString& name, Source source, int address, ToText text);

  void ReadAll();                 // at once, as after a button that has changed something
  virtual void AfterReading() {}  // also one that failed or was cut

  void ReadIfDue();                              // what it would read by itself in a moment
  virtual bool MayRead() const { return true; }  // by itself; else the boxes keep what they show

 private:
  struct Reading {
    std::vector<ValueBox*> boxes;
    std::function<std::function<void()>()> read;  // returns what shows the value
  };
  struct WordBoxes {
    std::pair<Source, int> place;
    std::vector<std::pair<ValueBox*, ToText>> texts;
  };
  void ShowUnread(const Reading& reading);
  void Tick();

  const QString unread_;
  QBoxLayout *content_, *buttons_;
  QPushButton* close_;
  std::vector<Reading> readings_;
  std::shared_ptr<WordBoxes> lastWord_;
  bool isRead_ = false;
  LinkWatch link_;  // since the last reading began
  Timer timer_;
};
