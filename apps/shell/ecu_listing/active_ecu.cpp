#include "apps/shell/ecu_listing/active_ecu.h"

namespace {

struct NameRow {
  int first, last;
  const char* name;
};
constexpr NameRow Names[] = {
    {0, 7, "Engine"},
    {8, 9, "Brakes, Tractor"},
    {10, 11, "Brakes, Trailer"},
    {12, 13, "Tires, Tractor"},
    {14, 15, "Tires, Trailer"},
    {16, 17, "Suspension, Tractor"},
    {18, 19, "Suspension, Trailor"},
    {20, 27, "Transmission"},
    {28, 29, "Electrical Charging System"},
    {30, 32, "Electrical"},
    {33, 35, "Cargo Refrigeration/Heating"},
    {36, 40, "Instrument Cluster"},
    {41, 45, "Driver Information Center"},
    {46, 47, "Cab Climate Control"},
    {48, 55, "Diagnostic Systems"},
    {56, 61, "Trip Recorder"},
    {62, 63, "Turbocharger"},
    {64, 68, "Off-Board Diagnostics"},
    {69, 86, "Set Aside for SAE J1922"},
    {87, 110, "Reserved - To Be Assigned By Electronic Interface Subcommittee"},
    {111, 111, "Reserved - Factory Electronic Module Tester (Off Vehicle)"},
    {112, 127, "Unassigned - Available For Use"},
    {128, 128, "Engine #1"},
    {129, 129, "Turbocharger"},
    {130, 130, "Transmission"},
    {131, 131, "Power Takeoff"},
    {132, 132, "Axle, Power Unit"},
    {133, 133, "Axle, Trailer #1"},
    {134, 134, "Axle, Trailer #2"},
    {135, 135, "Axle, Trailer #3"},
    {136, 136, "Brakes, Power Unit"},
    {137, 137, "Brakes, Trailer #1"},
    {138, 138, "Brakes, Trailer #2"},
    {139, 139, "Brakes, Trailer #3"},
    {140, 140, "Instrument Cluster"},
    {141, 141, "Trip Recorder"},
    {150, 150, "Suspension, Power Unit"},
    {151, 151, "Suspension, Trailer #1"},
    {152, 152, "Suspension, Trailer #2"},
    {153, 153, "Suspension, Trailer #3"},
};

}  // namespace

QString MidName(int mid) {
  for (const auto& [first, last, name] : Names)
    if (mid >= first && mid <= last) return name;
  return {};
}

ActiveEcu ActiveEcu::From(int mid, const QString& softwareId, const QString& component) {
  ActiveEcu ecu{mid, component.section('*', 0, 0), component.section('*', 1, 1), softwareId, component.section('*', 2)};
  if (const auto divider = softwareId.indexOf('*'); divider >= 0) ecu.softwareId[divider] = ' ';
  if (ecu.IsOurBrake()) ecu.manufacturer = "DURNO";
  return ecu;
}

bool ActiveEcu::IsComplete() const { return !softwareId.trimmed().isEmpty() && !serialNumber.trimmed().isEmpty(); }
