#pragma once

#include <QPlainTextEdit>

#include "apps/common/filtered_edit.h"

inline constexpr const char *LettersAndDigits = "[A-Za-z0-9]", *LettersDigitsAndBlanks = "[A-Za-z0-9 ]";

// Typing replaces its text, also after a click.
class EntryBox : public FilteredEdit {
 public:
  using FilteredEdit::FilteredEdit;

 protected:
  void focusInEvent(QFocusEvent* event) override;
};

// A text of letters, digits and blanks that fills several lines.
class LongEntryBox : public QPlainTextEdit {
 public:
  LongEntryBox(const QString& name, int mostCharacters);

 protected:
  void focusInEvent(QFocusEvent* event) override;
  void keyPressEvent(QKeyEvent* event) override;
  void inputMethodEvent(QInputMethodEvent* event) override;
  void insertFromMimeData(const QMimeData* source) override;

 private:
  void Insert(QString text);

  const int mostCharacters_;
};
