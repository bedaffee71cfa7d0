#pragma once

#include <QColor>
#include <QLabel>
#include <QLineEdit>
#include <vector>

// How a value looks: the text in English and the background; no colour is that of the buttons.
struct StateText {
  const char* text;
  QColor colour;
};
// By value from 0 on; any other value is "N/A".
using StateTexts = std::vector<StateText>;

inline const StateTexts OnOff = {{"Off", Qt::white}, {"On", Qt::green}, {"Error", {}}};
inline const StateTexts NotActiveActive = {{"Not Active", Qt::white}, {"Active", Qt::green}, {"Error", {}}};

// Shows a value that only the program sets.
class ValueBox : public QLineEdit {
  Q_OBJECT
 public:
  explicit ValueBox(const QString& name, int characters = 10);

  void Display(const QString& text, const QColor& background = Qt::white);
  // `on` replaces the colour of state 1.
  void DisplayState(const StateTexts& texts, int state, const QColor& on = {});

  QSize sizeHint() const override;
  QSize minimumSizeHint() const override { return sizeHint(); }

 private:
  int characters_;  // that it has room for
};

// A line under the controls of a test that says whether the last command failed.
class FailureLine : public QLabel {
 public:
  FailureLine();
  void Show(bool failed);
};

// Paints a box or an indicator.
void SetBackground(QWidget* widget, const QColor& colour);

// All digits that a value has, with a blank in the place of the sign.
QString NumberText(double value);

constexpr int NotMeasured = -1;  // in a status record: a speed, a voltage or a state that isn't known

QString Volts(double volts, int factor = 1);  // with two decimals, or "N/A"
