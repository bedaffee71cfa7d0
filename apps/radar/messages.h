#pragma once

#include "apps/common/dialogs.h"
#include "apps/common/form.h"

inline constexpr char ProgramTitle[] = "Sentora Zeder Diagnostics";

// Followed by what was left undone.
inline const QString NotTheSameSensor = "The sensor that was identified is not known to be connected now. ";

// The radar program's plain messages, which stay as they are in each language. A window that a lost session closes
// stays until its message was read.
inline void Say(QWidget* parent, const QString& text, const QString& caption = ProgramTitle) {
  const Busy busy(parent);
  Dialogs::Say(parent, text, caption);
}
