#pragma once

#include <QString>
#include <functional>

// Message boxes of libraries. Window code sets the hook; without one the text goes to standard error.
using MessageBoxHook = std::function<void(const QString& title, const QString& text)>;
void SetMessageBoxHook(MessageBoxHook hook);
void ShowLibraryMessage(const QString& title, const QString& text);
