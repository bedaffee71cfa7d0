#pragma once

#include <QLineEdit>

// A box that takes only some characters, and only so many, whether they are typed or pasted. What the program sets
// stands there whole, and can be shortened.
class FilteredEdit : public QLineEdit {
 public:
  // `allowed` is a regular expression for one character, such as "[0-9.,]".
  FilteredEdit(const QString& name, const QString& allowed, int mostCharacters);

 private:
  class Filter;
  const int mostCharacters_;
};
