#pragma once

class QWidget;

// Sets the relay's bit in the EEPROM where the vehicle's equipment allows it, and tells how that went.
void EnableRetarderDisableRelay(QWidget* window);
