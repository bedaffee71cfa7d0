#include "apps/trailer_abs/entry_boxes.h"

#include <QMimeData>
#include <QRegularExpression>

void EntryBox::focusInEvent(QFocusEvent* event) {
  FilteredEdit::focusInEvent(event);
  // The click that brings the focus is still to come.
  if (event->reason() == Qt::MouseFocusReason)
    QMetaObject::invokeMethod(this, &QLineEdit::selectAll, Qt::QueuedConnection);
}

LongEntryBox::LongEntryBox(const QString& name, int mostCharacters) : mostCharacters_(mostCharacters) {
  setObjectName(name);
  setTabChangesFocus(true);
  setAcceptDrops(false);
  setFixedHeight(4 * fontMetrics().lineSpacing() + 12);
}

void LongEntryBox::focusInEvent(QFocusEvent* event) {
  QPlainTextEdit::focusInEvent(event);
  if (event->reason() == Qt::TabFocusReason || event->reason() == Qt::BacktabFocusReason) selectAll();
}

void LongEntryBox::keyPressEvent(QKeyEvent* event) {
  const QString text = event->text();
  const bool isEnter = event->key() == Qt::Key_Return || event->key() == Qt::Key_Enter;
  if (isEnter || text == "\t" || (!text.isEmpty() && text[0].isPrint()))
    Insert(text);
  else
    QPlainTextEdit::keyPressEvent(event);
}

void LongEntryBox::inputMethodEvent(QInputMethodEvent* event) { Insert(event->commitString()); }

void LongEntryBox::insertFromMimeData(const QMimeData* source) { Insert(source->text()); }

void LongEntryBox::Insert(QString text) {
  static const QRegularExpression others(QString(LettersDigitsAndBlanks).insert(1, '^'));
  const auto room = mostCharacters_ - toPlainText().size() + textCursor().selectedText().size();
  text.remove(others).truncate(room);
  if (!text.isEmpty()) insertPlainText(text);
}
