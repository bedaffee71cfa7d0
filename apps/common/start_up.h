#pragma once

#include <QString>

class QWidget;

// What the programs of the suite do alike before and after their main windows.
namespace StartUp {

inline constexpr char ProductName[] = "Halvane DURNO PC Diagnostics";

// Takes over the stored language; the window fills the screen of a diagnostic host station.
void Prepare(QWidget* mainWindow);

// Lets the user choose the language and keeps it for all programs.
void ChooseLanguage(QWidget* parent);

// The help file in the current language. "%1" stands for it: French, or English for all others.
QString HelpFile(const QString& pattern = "hdabs%1.hlp");

// Starts the launcher again, or says that it is missing. The caller has left the adapter, and closes its window.
void RestartLauncher(QWidget* window, const QString& title = {});

}  // namespace StartUp
