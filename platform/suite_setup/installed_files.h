#pragma once

#include <QString>

// Brings the files of an installation folder into the suite root: windows/ into the Windows folder, program/ into the
// program folder, and each program/NAME.sql as the data source NAME. A file that was changed after its installation
// stays. Tells what failed, else empty.
QString InstallFiles(const QString& from);
