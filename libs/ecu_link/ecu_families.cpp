#include "libs/ecu_link/ecu_families.h"

#include "libs/ecu_link/bus_suspension_link.h"
#include "libs/ecu_link/hydraulic_antilock_link.h"
#include "libs/ecu_link/hydraulic_brake_link.h"
#include "libs/ecu_link/levelling_link.h"
#include "libs/ecu_link/tractor_antilock_link.h"
#include "libs/ecu_link/trailer_abs_link.h"
#include "libs/ecu_link/trailer_ebs_link.h"

namespace {

// A caller without a record can still use the commands.
template <class Record>
Record& OrUnread(Record* record) {
  static Record unread;
  return record ? *record : unread;
}

EcuLink* Make(ConnectType type, const StatusRecords& records) {
  switch (type) {
    case ConnectType::TractorAntilock:
    case ConnectType::TractorAntilockVariant:
      return new TractorAntilockLink(OrUnread(records.tractorAntilock));
    case ConnectType::TrailerAbs:
      return new TrailerAbsLink(OrUnread(records.trailerAbs));
    case ConnectType::TrailerElectronicBrake:
      return new TrailerElectronicBrakeLink(OrUnread(records.trailerElectronicBrake));
    case ConnectType::BusSuspension:
      return new BusSuspensionLink(OrUnread(records.busSuspension));
    case ConnectType::HydraulicAntilock:
      return new HydraulicAntilockLink(OrUnread(records.hydraulicAntilock));
    case ConnectType::HydraulicBrake:
      return new HydraulicBrakeLink(OrUnread(records.hydraulicBrake));
    case ConnectType::TractorLevelling:
    case ConnectType::TrailerLevelling:
      return new LevellingLink(type, OrUnread(records.levelling));
  }
  return nullptr;
}

}  // namespace

std::shared_ptr<EcuLink> MakeEcuLink(ConnectType type, const StatusRecords& records) {
  EcuLink* link = Make(type, records);
  if (!link) return nullptr;
  return {link, [](EcuLink* unused) {
            unused->Close();
            delete unused;
          }};
}
