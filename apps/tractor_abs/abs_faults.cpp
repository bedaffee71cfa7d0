#include "apps/tractor_abs/abs_faults.h"

#include <QWidget>
#include <algorithm>

#include "apps/common/dialogs.h"
#include "apps/common/manuals.h"
#include "apps/common/translation.h"
#include "apps/framework/main_window/ecu_commands.h"
#include "apps/tractor_abs/abs_status.h"
#include "apps/tractor_abs/eeprom_updates.h"
#include "apps/tractor_abs/fault_table.h"
#include "apps/tractor_abs/repair_texts.h"
#include "platform/programs.h"

namespace {

// The service manuals by the letter of the software id and the ECU type code.
struct Manual {
  const char* letters;
  std::initializer_list<int> types;
  const char* file;
};
const Manual ServiceManuals[] = {
    {"N", {3, 6}, "E Frame.pdf"},  {"N", {1, 2, 4, 5}, "E Basic Universal.pdf"},
    {"M", {3, 6}, "D Frame.pdf"},  {"M", {2, 5}, "D Cab.pdf"},
    {"MB", {1, 4}, "D Basic.pdf"},
};

void OpenRepairDocument(QWidget* parent, const FaultRow* row, const QString& destination) {
  const auto folder = Programs::RegisteredFolder("ZID.eve") + "/";
  const auto software = SoftwareId();
  if (software.startsWith('N') && SoftwareIsAfter("N61")) {
    const bool known = row && destination != "SIDunkFMIunk";
    Manuals::Open(parent, folder + "TesmarkHTML/" + (known ? row->reference : "00000000UNK") + ".html");
    return;
  }
  for (const auto& [letters, types, file] : ServiceManuals)
    if (!software.isEmpty() && QString(letters).contains(software[0]) &&
        std::ranges::find(types, absStatus.EcuTypeCode) != types.end()) {
      Manuals::Open(parent, folder + file, destination);
      return;
    }
  Dialogs::Message(parent, "No help manual currently exists for this Tractor configuration.", "Missing Help File",
                   MessageKind::Warning);
}

// ECUs with this software keep a false "clear" mark, which must go before the faults can.
bool Clear(const FaultRecord*) {
  const auto isMarked = [](const FaultRecord& fault) {
    return fault.Code == 254 && fault.Fmi == 14 && !fault.Inactive;
  };
  if (SoftwareIs("N452") && std::ranges::any_of(Faults::Read().faults, isMarked) && RequestAccess() != Answer::None)
    ECU_TractorD::ClearEepromWord29();
  return ecu.ClearAllFaults() == 0;
}

IdentityLines Identity() {
  return IdentityOf(absStatus, IsTractorType() ? EcuTypeName(absStatus.EcuTypeCode) : QString());
}

}  // namespace

bool IsTractorType() { return absStatus.EcuTypeCode >= 1 && absStatus.EcuTypeCode <= 6; }
bool IsVersionC() { return absStatus.EcuGeneration == 'C' && (absStatus.EcuTypeCode == 0 || IsTractorType()); }

const FaultProfile AbsFaults = {.rows = AbsFaultTable,
                                .repairText = AbsRepairText,
                                .clear = Clear,
                                .clearsUnrecognised = IsVersionC,  // it tells nothing but its faults
                                .openHelp = OpenRepairDocument,
                                .reportName = SerialNumber,
                                .vin = SerialNumber,
                                .identity = Identity};
