#include "apps/common/filtered_edit.h"

#include <QRegularExpression>
#include <QValidator>
#include <algorithm>

// Sees each new text, and judges only what has just been put in: that ends at the cursor.
class FilteredEdit::Filter : public QValidator {
 public:
  Filter(FilteredEdit& edit, const QString& allowed) : QValidator(&edit), edit_(edit), allowed_(allowed) {}

  State validate(QString& text, int& cursor) const override {
    // Only what the user does can be undone.
    if (edit_.isUndoAvailable() && text != before_) {
      const auto behind = text.mid(cursor);
      const auto kept = std::min<qsizetype>(cursor, before_.size() - behind.size());
      qsizetype start = 0;
      while (start < kept && text[start] == before_[start]) ++start;
      QString taken;
      for (const QChar character : text.mid(start, cursor - start))
        if (allowed_.match(character).hasMatch() && start + taken.size() + behind.size() < edit_.mostCharacters_)
          taken += character;
      if (taken.isEmpty() && cursor > start) return Invalid;
      text = text.left(start) + taken + behind;
      cursor = int(start + taken.size());
    }
    before_ = text;
    return Acceptable;
  }

 private:
  FilteredEdit& edit_;
  QRegularExpression allowed_;
  mutable QString before_;
};

FilteredEdit::FilteredEdit(const QString& name, const QString& allowed, int mostCharacters)
    : mostCharacters_(mostCharacters) {
  setObjectName(name);
  setValidator(new Filter(*this, allowed));
}
