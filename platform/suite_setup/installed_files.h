#pragma once

#include <QDateTime>
#include <QString>

// Brings the files of an installation folder into the suite root: windows/ into the Windows folder, program/ into the
// program folder, and each program/NAME.sql as the data source NAME. A file that was changed after its installation
// stays. What is written carries the time of its release, which the updater compares. Tells what failed, else empty.
QString InstallFiles(const QString& from, const QDateTime& released = {});
