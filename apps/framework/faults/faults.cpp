#include "apps/framework/faults/faults.h"

#include <algorithm>

#include "apps/common/background.h"
#include "apps/common/translation.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/link/link.h"

IdentityLines EcuIdentity::Lines() const {
  return {{"Part Number   : ", partNumber},
          {"Serial Number : ", serialNumber},
          {"ECU Revision  : ", revision},
          {"Manufacture Date  : ", manufactureDate},
          {"ABS System Config : ", configuration}};
}

namespace Faults {

std::vector<FaultRecord> ReadFaultList() {
  if (ecu.FaultLock() != 0) return {};
  std::vector<FaultRecord> faults(std::max(ecu.FaultGetCount(), 0));
  if (!faults.empty() && ecu.FaultGetData(faults.data()) != 0) faults.clear();
  ecu.FaultUnlock();
  return faults;
}

std::vector<FaultRecord> ReadFaultList(const FaultProfile& profile) {
  auto faults = ReadFaultList();
  if (profile.count)
    RunInBackground([&] {
      for (auto& fault : faults) fault.Count = profile.count(fault);
    });
  return faults;
}

bool AreWithheld() {
  if (ecu.FaultLock() != 0) return false;
  FaultRecord unused;
  const bool areWithheld = ecu.FaultGetCount() == 0 && ecu.FaultGetData(&unused) != 0;
  ecu.FaultUnlock();
  return areWithheld;
}

QString Absence(const QString& none) {
  return T(LinkIsUp() && !AreWithheld() ? none : "The faults could not be read.");
}

const FaultRow* Find(const FaultProfile& profile, const FaultRecord& fault) {
  const auto row = std::find_if(profile.rows.begin(), profile.rows.end(), [&fault](const FaultRow& row) {
    return row.sid == fault.Code && row.fmi == fault.Fmi;
  });
  return row == profile.rows.end() ? nullptr : &*row;
}

QString Name(const FaultProfile& profile, const FaultRecord& fault) {
  const auto* row = Find(profile, fault);
  return T(row ? row->text : profile.unknown);
}

QString Count(const FaultRecord& fault) { return fault.Count < 1 ? T("N/A") : QString::number(fault.Count); }

QString Destination(const FaultProfile& profile, const FaultRecord& fault) {
  const auto* row = Find(profile, fault);
  if (!row || profile.repairText(row->repair).isEmpty()) return "SIDunkFMIunk";
  return QString("SID%1FMI%2").arg(fault.Code, 3, 10, QChar('0')).arg(fault.Fmi, 3, 10, QChar('0'));
}

}  // namespace Faults
