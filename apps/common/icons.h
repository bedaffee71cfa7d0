#pragma once

#include <QIcon>
#include <QStringList>

// A toolbar picture by its name, such as "faults", or by the key of a program's toolbar button, such as "dlink". An
// unknown name has none.
QIcon Icon(const QString& name);
QStringList IconNames();
