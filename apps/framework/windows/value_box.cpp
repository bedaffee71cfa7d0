#include "apps/framework/windows/value_box.h"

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

FailureLine::FailureLine() {
  setObjectName("lblFailure");
  setAlignment(Qt::AlignCenter);
  setStyleSheet("color: #C00000; font-weight: bold");
  Show(true);
  setMinimumHeight(sizeHint().height());  // the window keeps its size
  Show(false);
}

void FailureLine::Show(bool failed) { setText(failed ? T("Critical Error!!") : QString()); }

void SetBackground(QWidget* widget, const QColor& colour) {
  const bool isBox = qobject_cast<QLineEdit*>(widget);  // which paints its own base
  const auto role = isBox ? QPalette::Base : widget->backgroundRole();
  const auto shown = colour.isValid() ? colour : QApplication::palette().color(QPalette::Button);
  auto palette = widget->palette();
  if (palette.color(role) == shown && (isBox || widget->autoFillBackground())) return;
  palette.setColor(role, shown);
  // The colours stand for themselves in a dark desktop, too.
  QColor ink = qGray(shown.rgb()) < 110 ? Qt::white : Qt::black;
  for (const auto text : {QPalette::Text, QPalette::WindowText}) palette.setColor(text, ink);
  ink.setAlphaF(ink == Qt::white ? 0.9 : 0.5);
  for (const auto text : {QPalette::Text, QPalette::WindowText}) palette.setColor(QPalette::Disabled, text, ink);
  widget->setPalette(palette);
  widget->setAutoFillBackground(!isBox);
}

QString NumberText(double value) { return (value < 0 ? "" : " ") + QString::number(value, 'g', 15); }

QString Volts(double volts, int factor) {
  return volts == NotMeasured ? T("N/A") : QString::number(volts * factor, 'f', 2);
}
