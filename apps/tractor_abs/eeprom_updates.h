#pragma once

#include <QString>
#include <optional>
#include <vector>

#include "apps/framework/memory/eeprom_update.h"

class MainForm;

// Changes of the ECU's configuration in its EEPROM. Each checks that the ECU is the right one, and tells the outcome.
namespace ECU_TractorD {

void SetPlcGateway(MainForm& window, bool enable);
void EnableRsaHbed(MainForm& window);
void EnableEscTrailerBrake(MainForm& window);
void UpdateDecelControl(MainForm& window);
void UpdateHsaPressureSensor(MainForm& window);
void UpdateRscFrame(MainForm& window);
void EnableTpm(MainForm& window);
void DisableRsc(MainForm& window);
void DisableEsc(MainForm& window);

extern const EepromLayout Layout;

// Where the stability control stands in its end-of-line procedure; nothing when the ECU can't be read.
enum class EolState { NoFault, OtherFault, NewSteeringSensor, NotInitialized, InitializationNotComplete };
std::optional<EolState> GetEscEolState();

void ClearEepromWord29();

// Ten digits in groups of 3, 3, 3 and 1.
QString SpacedPartNumber(QString number);

}  // namespace ECU_TractorD
