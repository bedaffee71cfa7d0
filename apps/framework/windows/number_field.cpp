#include "apps/framework/windows/number_field.h"

#include <QApplication>
#include <QFocusEvent>
#include <QPushButton>
#include <QScopedValueRollback>
#include <algorithm>

#include "apps/common/dialogs.h"
#include "apps/common/form.h"
#include "platform/clock.h"
#include "platform/leading_number.h"

namespace {

// The focus moves for a message and back, which leaves no other field.
bool isComplaining = false;

bool IsOnStep(double value, double step) {
  const double scale = step == std::floor(step) ? 1 : 10;
  return step == 0 || std::fmod(RoundHalfToEven(value * scale), RoundHalfToEven(step * scale)) == 0;
}

}  // namespace

NumberField::NumberField(const QString& name, const NumberRule& rule) : rule_(rule) {
  setObjectName(name);
  setToolTip(rule.tip);
  setFixedWidth(fontMetrics().horizontalAdvance('0') * 8 + 10);
}

void NumberField::Load(const QString& text) {
  loaded_ = text;
  setText(text);
}

double NumberField::Value() const { return LeadingNumber(text()); }

int NumberField::Stored() const { return int(std::clamp(RoundHalfToEven(Value() * rule_.factor), -1e9, 1e9)); }

std::optional<NumberRule::Complaint> NumberField::Fault() const {
  if (!IsChanged()) return std::nullopt;
  if (rule_.blank.text && text().trimmed().isEmpty()) return rule_.blank;
  if (rule_.noNumber.text && !FindLeadingNumber(text())) return rule_.noNumber;
  const double value = Value();
  if (value < rule_.lowest) return rule_.tooLow.text ? rule_.tooLow : rule_.outOfRange;
  if (value > rule_.highest) return rule_.outOfRange;
  if (!IsOnStep(value, rule_.step)) return rule_.offStep;
  return std::nullopt;
}

bool NumberField::Check() { return !Complain(true); }

bool NumberField::Complain(bool takesFocus) {
  const auto fault = Fault();
  if (!fault) return false;
  const QScopedValueRollback complaining(isComplaining, true);
  const auto* form = dynamic_cast<const Form*>(window());
  const auto text = [form](const char* english) { return form ? form->Text(english) : english; };
  Dialogs::Say(window(), text(fault->text) + (*rule_.tip ? "\n" + text(rule_.tip) : ""), text(fault->title));
  if (takesFocus) setFocus();
  return true;
}

void NumberField::focusInEvent(QFocusEvent* event) {
  QLineEdit::focusInEvent(event);
  // Later, for a click would place the cursor.
  Timer::Once(this, 0, [this, before = text()] {
    if (hasFocus() && !isReadOnly() && text() == before) selectAll();
  });
}

// No message box may open while the focus is on its way.
void NumberField::focusOutEvent(QFocusEvent* event) {
  QLineEdit::focusOutEvent(event);
  const auto* next = QApplication::focusWidget();
  // A field that is hidden with its page gives the same reason.
  const bool isTab =
      isVisible() && (event->reason() == Qt::TabFocusReason || event->reason() == Qt::BacktabFocusReason);
  if (isComplaining || !next || next == this || next->window() != window()) return;
  if (qobject_cast<const QPushButton*>(next) && !isTab) return;
  Timer::Once(this, 0, [this] {
    if (isEnabled() && window()->isVisible() && !isComplaining) Complain(rule_.keepsFocus);
  });
}
