#pragma once

#include <QLineEdit>
#include <optional>

// What a number field takes, and what it says otherwise. Texts are English, and translated if its window's are.
struct NumberRule {
  struct Complaint {
    const char* text = nullptr;
    const char* title = "";
  };
  double lowest = 0, highest = 255;
  double step = 0;    // 0: any; a fraction is checked to one decimal
  double factor = 1;  // from the value to what is stored
  Complaint outOfRange = {};
  Complaint tooLow = {};  // none: outOfRange
  Complaint offStep = {};
  Complaint blank = {};     // none: as a text without a number
  Complaint noNumber = {};  // none: it counts as 0
  const char* tip = "";     // also the second line of each message
  bool keepsFocus = true;   // after a message on leaving it
};

// A box whose text counts by its leading number. It is checked when the technician leaves it, but not for a click on a
// push button or for another window: Save checks all fields itself.
class NumberField : public QLineEdit {
 public:
  NumberField(const QString& name, const NumberRule& rule);

  void Load(const QString& text);  // what was read; it passes as long as it stands there
  bool IsChanged() const { return text() != loaded_; }
  double Value() const;
  int Stored() const;  // the value times the factor, a half to the even number

  // Says what is wrong with it and takes the focus; false then.
  bool Check();

 private:
  std::optional<NumberRule::Complaint> Fault() const;
  bool Complain(bool takesFocus);
  void focusInEvent(QFocusEvent* event) override;
  void focusOutEvent(QFocusEvent* event) override;

  const NumberRule rule_;
  std::optional<QString> loaded_;
};
