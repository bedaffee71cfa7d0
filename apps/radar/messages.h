#pragma once

#include "apps/common/dialogs.h"
#include "apps/common/form.h"

inline constexpr char ProgramTitle[] = "Sentora Zeder Diagnostics";

// The radar program's plain messages, which stay as they are in each language. A window that a lost session closes
// stays until its message was read.
inline void Say(QWidget* parent, const QString& text, const QString& caption = ProgramTitle) {
  const Busy busy(parent);
  Dialogs::Say(parent, text, caption);
}
