#include "apps/framework/value_box.h"

#include <QApplication>

#include "apps/common/translation.h"

ValueBox::ValueBox(const QString& name, int characters) : characters_(characters) {
  setObjectName(name);
  setReadOnly(true);
  setFocusPolicy(Qt::NoFocus);
  Display({});
}

void ValueBox::Display(const QString& text, const QColor& background) {
  if (text != this->text()) setText(text);
  setCursorPosition(0);  // the beginning of a long text shows
  SetBackground(this, background);
}

void ValueBox::DisplayState(const StateTexts& texts, int state, const QColor& on) {
  if (state < 0 || state >= int(texts.size())) return Display(T("N/A"), {});
  Display(T(texts[state].text), state == 1 && on.isValid() ? on : texts[state].colour);
}

QSize ValueBox::sizeHint() const {
  return {fontMetrics().horizontalAdvance('0') * characters_ + 10, QLineEdit::sizeHint().height()};
}

void SetBackground(QWidget* widget, const QColor& colour) {
  auto palette = widget->palette();
  const auto shown = colour.isValid() ? colour : QApplication::palette().color(QPalette::Button);
  if (palette.color(widget->backgroundRole()) == shown && widget->autoFillBackground()) return;
  for (const auto role : {widget->backgroundRole(), QPalette::Base}) palette.setColor(role, shown);
  // The colours stand for themselves in a dark desktop, too.
  for (const auto role : {QPalette::Text, QPalette::WindowText})
    palette.setColor(QPalette::Active, role, shown.lightness() < 100 ? Qt::white : Qt::black);
  widget->setPalette(palette);
  widget->setAutoFillBackground(true);
}

QString NumberText(double value) { return (value < 0 ? "" : " ") + QString::number(value, 'g', 15); }
