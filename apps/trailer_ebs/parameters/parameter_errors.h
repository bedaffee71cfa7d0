#pragma once

#include <QStringList>

#include "libs/rp1210/bytes.h"

constexpr uint8_t ParameterErrorsBlock = 0x29;

// A message for each bit that is set in the ECU's answer, whose identifier stands first.
QStringList ParameterErrorTexts(View answer);
