#include "apps/tractor_abs/eeprom_updates.h"

#include <algorithm>

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/common/form.h"
#include "apps/framework/faults/faults.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/main_window/main_form.h"
#include "apps/framework/memory/memory.h"
#include "apps/tractor_abs/abs_status.h"
#include "libs/rp1210/ecu_settings.h"

namespace ECU_TractorD {

const EepromLayout Layout = {.blocks = {{9, 16}, {18, 27}, {64, 68}, {224, 238}, {256, 297}},
                             .memory = {.texts = {.unreadable = {"Unable to calculate checksum.", "Critical Error"}}}};

namespace {

// A whole word by its bytes in the order of the link.
constexpr WordChange Set(int address, uint8_t first, uint8_t second) { return {address, first | second << 8}; }

// ---- Which ECU it is. The maker's part numbers are settings.

QString Setting(const char* name) { return EcuSettings("TractorAbs").Text(name); }

QStringList Settings(const char* name) { return Setting(name).split(' ', Qt::SkipEmptyParts); }

bool HasPartNumber(const char* numbers) {
  const auto own = FieldText(absStatus.PartNumber);
  return std::ranges::any_of(Settings(numbers),
                             [&own](const QString& number) { return own.contains(number, Qt::CaseInsensitive); });
}

bool HasSuffix(const char* suffixes) {
  return Settings(suffixes).contains(FieldText(absStatus.PartNumber).mid(6, 4), Qt::CaseInsensitive);
}

struct Update {
  bool isRightEcu;
  std::vector<WordChange> changes;
  QString done;
  const char* status = "";
  const char* doneTitle = "Parameters Updated";
  QString wrongEcu = "This is not the right part number for this function.";
  const char* wrongEcuTitle = "Incorrect ECU";
};

void Run(MainForm& window, const Update& update) {
  if (!update.isRightEcu) return Dialogs::Say(&window, update.wrongEcu, update.wrongEcuTitle);
  const Operation operation(&window);
  window.SetPanel(1, update.status);
  const bool changed = UpdateEeprom(&window, update.changes, Layout);
  window.SetPanel(1, {});
  if (changed) Dialogs::Say(&window, update.done, update.doneTitle);
}

// An update for a single part number, whose messages name it.
void RunForPart(MainForm& window, const char* partNumber, const std::vector<WordChange>& changes) {
  const auto number = SpacedPartNumber(Setting(partNumber));
  Run(window, {.isRightEcu = HasPartNumber(partNumber),
               .changes = changes,
               .done = number + " has been updated.",
               .status = "Updating Parameters...",
               .wrongEcu = "This is not a " + number + " ECU."});
}

// The bit that switches the gateway, by the ECU's software.
std::optional<WordChange> PlcGatewayBit() {
  const int software = SoftwareNumber();
  if (software == 36 || software == 427) return WordChange{21, 0, 0x0020};
  if (software >= 452) return WordChange{22, 0, 0x0200};
  return std::nullopt;
}

EolState StateOf(int code, int fmi) {
  if (code == 89 && fmi == 13) return EolState::NewSteeringSensor;
  if (code == 88 && fmi == 13) return EolState::NotInitialized;
  if (code == 88 && fmi == 1) return EolState::InitializationNotComplete;
  return EolState::OtherFault;
}

}  // namespace

void UpdateDecelControl(MainForm& window) {
  Run(window, {.isRightEcu = HasPartNumber("EscPartPrefix") && HasSuffix("DecelControlSuffixes"),
               .changes = {HasSuffix("AlternativeSuffixes") ? Set(66, 170, 168) : Set(14, 63, 82)},
               .done = "N6.2 Decel Control has been updated.",
               .status = "Updating N6.2 Decel Control..."});
}

void UpdateRscFrame(MainForm& window) {
  Run(window, {.isRightEcu = HasPartNumber("RscFramePartPrefix") && HasSuffix("RscFrameSuffixes"),
               .changes = {Set(68, 40, 224)},
               .done = "N6.2 RSC Frame has been updated.",
               .status = "Updating N6.2 RSC Frame..."});
}

void EnableRsaHbed(MainForm& window) {
  const auto software = SoftwareId();
  Run(window,
      {.isRightEcu = software.contains("N616", Qt::CaseInsensitive) || software.contains("N615", Qt::CaseInsensitive),
       .changes = {{64, 0, 0x0003}},
       .done = "RSA and HBED have been enabled.",
       .wrongEcu = "This is not an N615 or N616 ECU.",
       .wrongEcuTitle = "Wrong ECU"});
}

void EnableTpm(MainForm& window) { RunForPart(window, "TpmPartNumber", {Set(7, 53, 49), Set(13, 128, 251)}); }

void EnableEscTrailerBrake(MainForm& window) {
  const bool alternative = HasSuffix("AlternativeSuffixes");
  Run(window, {.isRightEcu = HasPartNumber("EscPartPrefix") && HasSuffix("EscTrailerBrakeSuffixes"),
               .changes = {Set(14, 31, 82), Set(229, 110, 88), Set(64, 16, alternative ? 42 : 10),
                           Set(66, alternative ? 175 : 170, 168)},
               .done = "ESC Trailer Brake has been enabled.",
               .status = "Enabling ESC Trailer Brake..."});
}

void DisableRsc(MainForm& window) {
  Run(window, {.isRightEcu = HasPartNumber("RscEcuPartNumber"),
               .changes = {Set(5, 54, 48), Set(6, 48, 49), Set(7, 53, 48), Set(8, 42, 42), Set(9, 4, 255),
                           Set(229, 111, 86), Set(262, 112, 0)},
               .done = "N6.2 RSC ECU has been updated.",
               .status = "Updating N6.2 RSC ECU...",
               .doneTitle = "RSC Disabled"});
}

void UpdateHsaPressureSensor(MainForm& window) { RunForPart(window, "HsaPartNumber", {Set(25, 63, 0)}); }

void DisableEsc(MainForm& window) {
  Run(window, {.isRightEcu = HasPartNumber("EscEcuPartNumbers"),
               .changes = {{9, 0x0010, 0x0018}, Set(262, 112, 0)},
               .done = "ESC ECU has been updated.",
               .status = "Updating ESC ECU Parameters...",
               .doneTitle = "ESC Disabled"});
}

void SetPlcGateway(MainForm& window, bool enable) {
  if (absStatus.EcuGeneration != 'E') return Dialogs::Say(&window, "This is not an ABS-E version ECU.", "Wrong ECU");
  auto bit = PlcGatewayBit();
  if (!bit) return Dialogs::Say(&window, "This ECU does not support the gateway function.", "Wrong ECU");

  const Operation operation(&window);
  const auto word = InBackground([&] { return ReadEeprom(bit->address); });
  if (!word) return Dialogs::Say(&window, "Unable to read the PLC Gateway setting.", "Read Error");
  const QString state = enable ? "enabled" : "disabled";
  if (bool(*word & bit->mask) == enable)
    return Dialogs::Say(&window, "The PLC Gateway is already " + state + ".", "PLC Gateway");

  if (enable) bit->value = bit->mask;
  auto layout = Layout;
  layout.memory.texts.refused.title = "Error Accessing PLC Gateway Setting";
  if (UpdateEeprom(&window, {*bit}, layout))
    Dialogs::Say(&window, "The PLC Gateway will be " + state + " at next ignition on.",
                 enable ? "PLC Gateway Enabled" : "PLC Gateway Disabled");
}

std::optional<EolState> GetEscEolState() {
  if (absStatus.EcuGeneration == 'E' && SoftwareNumber() == 537) {
    const auto fault = Retried([] { return ReadRam(52); });  // its code and FMI
    if (!fault) return std::nullopt;
    return *fault == 0 ? EolState::NoFault : StateOf(*fault & 0xFF, *fault >> 8);
  }
  const auto [faults, isWhole] = Faults::Read();
  if (!isWhole) return std::nullopt;
  for (const auto& fault : faults)
    if (!fault.Inactive) return StateOf(fault.Code, fault.Fmi);
  return EolState::NoFault;
}

void ClearEepromWord29() { WriteEeprom(29, 0xFFFF); }

QString SpacedPartNumber(QString number) {
  bool isNumber = false;
  number.toLongLong(&isNumber);
  if (isNumber)
    for (auto place = number.size() - 1; place > 0; place -= 3) number.insert(place, ' ');
  return number;
}

}  // namespace ECU_TractorD
