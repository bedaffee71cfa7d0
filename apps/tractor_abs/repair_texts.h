#pragma once

#include <QString>

// How to repair a fault, by the number in the fault table, in English; empty when there is no text.
QString AbsRepairText(int number);
