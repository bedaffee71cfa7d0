#include "apps/hydraulic_abs/zorl_faults.h"

#include "apps/common/dialogs.h"
#include "apps/common/manuals.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/memory/memory.h"
#include "apps/hydraulic_abs/fault_table.h"
#include "apps/hydraulic_abs/zorl_status.h"
#include "libs/rp1210/ecu_settings.h"
#include "platform/programs.h"

namespace {

// Once, and as often again as its counters say; 0 when one of them can't be read.
int Occurrences(const FaultRecord& fault) {
  constexpr int Erased = 0xFF;
  const auto* row = Faults::Find(ZorlFaults, fault);
  if (!row) return 1;
  const auto place = CounterPlaceOf(*row);
  int count = 1;
  for (const int address : place.words) {
    const auto word = ReadEeprom(address);
    if (!word) return 0;
    const int counter = place.isHighByte ? *word >> 8 : *word & 0xFF;
    if (counter != Erased) count += counter;
  }
  return count;
}

struct Manual {
  const char *prefixSetting, *file;
};
constexpr Manual ServiceManuals[] = {{"FramePartPrefix", "ZORL Frame.pdf"}, {"CabPartPrefix", "ZORL CAB.pdf"}};

const Manual* ManualOfEcu() {
  if (zorlStatus.EcuTypeCode != HydraulicAbsType || !FieldText(zorlStatus.SoftwareRevision).startsWith("ZORL"))
    return nullptr;
  for (const auto& manual : ServiceManuals) {
    const auto prefix = EcuSettings("HydraulicAbs").Text(manual.prefixSetting);
    if (!prefix.isEmpty() && FieldText(zorlStatus.PartNumber).startsWith(prefix)) return &manual;
  }
  return nullptr;
}

void OpenManual(QWidget* parent, const FaultRow*, const QString& destination) {
  if (const auto* manual = ManualOfEcu())
    Manuals::Open(parent, Programs::RegisteredFolder(ZorlFile) + "/" + manual->file, destination);
  else
    Dialogs::Message(parent, "No help manual currently exists for this ZORL configuration.", "Missing Help File",
                     MessageKind::Warning);
}

IdentityLines Identity() { return IdentityOf(zorlStatus, TypeName("ECU Type Unknown")); }

}  // namespace

const FaultProfile ZorlFaults = {.rows = HydraulicAbsFaultTable,
                                 .repairText = HydraulicAbsRepairText,
                                 .count = Occurrences,
                                 .openHelp = OpenManual,
                                 .opensHelpByDoubleClick = true,
                                 .reportTitle = "Halvane DURNO ZORL Fault Report",
                                 .reportName = SerialNumber,
                                 .vin = SerialNumber,
                                 .identity = Identity};
