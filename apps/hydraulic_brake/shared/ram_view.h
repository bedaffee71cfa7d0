#pragma once

class QWidget;

// Reads the first words of the control unit's RAM once, into a window that stays open.
void ShowRamData(QWidget* parent);
