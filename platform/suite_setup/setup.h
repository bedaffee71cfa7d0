#pragma once

#include <QString>

// Fills the suite root: registrations of programs, component servers and the data source, the help folder, and the
// files of install/ with the simulated adapter. What a user has changed stays. Tells what failed, else empty.
QString SetUpSuite();

// Registers a program's file under the name by which the others start it.
bool RegisterProgram(const QString& file);
