#pragma once

#include <QString>

// An adapter's driver opens its CAN channel at the speed that stands in its INI file. Writes the speed there and moves
// on to the next device of the CAN protocol, or back to the first; false when there is no such protocol or the file
// can't be written.
bool SetCanSpeed(const QString& adapter, int speed, int& device);
