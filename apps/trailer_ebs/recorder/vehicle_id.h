#pragma once

#include <QString>

class QWidget;
struct TrailerElectronicBrakeStatus;

// What names the vehicle in the recorder's windows and files: the first word of its VIN, else its serial number. Empty
// when neither is known.
QString RecorderVehicleId(const TrailerElectronicBrakeStatus& status);

// Its file in the program's folder. Without a vehicle there is none, and that is said.
QString RecorderFile(QWidget* window, const QString& vehicleId, const char* extension);
