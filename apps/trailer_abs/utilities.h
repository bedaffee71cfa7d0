#pragma once

#include "apps/trailer_abs/trailer_ecu.h"

class QWidget;

// Saves the ECU's memory as a text file whose name the technician chooses.
void SaveEeprom(QWidget* parent, const TrailerEcu& unit);

// Mends a checksum that one software may leave wrong, and tells how it went.
void FixChecksum15(QWidget* parent);
