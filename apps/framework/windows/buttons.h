#pragma once

#include <QString>
#include <functional>

class QBoxLayout;
class QDialog;
class QPushButton;

// Adds a button at the end of a row.
QPushButton* AddButton(QBoxLayout* row, const char* name, const QString& caption, std::function<void()> run,
                       const char* tip = "");

// Adds "OK", "Cancel" and "Apply" below an options dialog. OK takes over all, Apply what is in view.
void AddOptionButtons(QDialog* dialog, QBoxLayout* rows, const std::function<void()>& takeAll,
                      const std::function<void()>& apply);
