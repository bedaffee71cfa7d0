#pragma once

#include <QString>
#include <functional>

class QWidget;

// Lets the link library copy the ECU's memory into a file that the technician chooses, and shows how it goes; within an
// operation. `hasFailed` tells that the library has given up.
void SaveTrailerMemory(QWidget* parent, const std::function<bool()>& hasFailed);
