#pragma once

#include <QString>

// The folders that stand for the installed machine. The environment variable SUITE_ROOT chooses the root; without it
// the root is the installation that the program belongs to, if the user can write there, else it lies in the user's
// data folder.
namespace SuiteRoot {

QString Path();
QString WindowsFolder();  // the INI files
QString SystemFolder();   // the adapters' drivers
QString ProgramFolder();  // help and data; where programs write reports and default files
QString BinaryFolder();   // where the suite's own programs and libraries lie: in an installation the program folder

// The file that a path means: "C:\WINDOWS\x.ini" lies under the root, and letter case doesn't matter for what exists.
// A path that names nothing yet keeps its own spelling.
QString FindFile(const QString& path);

}  // namespace SuiteRoot
