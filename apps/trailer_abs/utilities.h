#pragma once

#include "apps/framework/link/link.h"
#include "apps/trailer_abs/trailer_ecu.h"

class QWidget;

// Saves the ECU's memory as a text file whose name the technician chooses.
void SaveEeprom(QWidget* parent, const TrailerEcu& unit);

// Mends a checksum that one software may leave wrong, and tells how it went. Such an ECU may not tell its
// configuration, so it is offered also to one that isn't recognised, while the link holds since the connect.
void FixChecksum15(QWidget* parent, const LinkWatch& sinceConnect);
