#include "apps/trailer_abs/trailer_ecu.h"

#include <algorithm>

#include "apps/framework/link/ecu.h"
#include "apps/framework/windows/value_box.h"
#include "apps/trailer_abs/part_numbers.h"

namespace {

int Compare(const QString& revision, const char* other) {
  return revision.compare(QLatin1String(other), Qt::CaseInsensitive);
}

std::array<bool, 4> FittedSensors(const TrailerEcu& unit) {
  if (unit.sensors != 2) return {true, true, true, true};
  const bool takesBlue = unit.modulators == 2 && !PartNumbers::HasOnlyYellowConnectors(unit.partNumber);
  return {true, !takesBlue, takesBlue, false};
}

std::vector<Valve> FittedValves(const TrailerEcu& unit) {
  if (unit.modulators > int(Valves.size())) return {};
  if (unit.modulators == 1 && unit.kind == EcuKind::Kwp) return {Red};
  return {Valves.begin(), Valves.begin() + unit.modulators};
}

// The first software for lift axles drives them with two modulators, too.
bool HasLiftAxle(const TrailerEcu& unit) {
  const int age = Compare(unit.revision, "MOTT");
  return unit.kind == EcuKind::Kwp && unit.sensors == 4 && age >= 0 && unit.modulators >= (age == 0 ? 2 : 3) &&
         PartNumbers::CanDriveLiftAxle(unit.partNumber);
}

}  // namespace

TrailerAbsStatus trailerStatus;

const TrailerAbsStatus UnknownTrailer = [] {
  TrailerAbsStatus status{};
  status.PrimaryVoltage = status.SecondaryVoltage = status.InternalVoltage = NotMeasured;
  status.CurrentKm = status.ServiceKm = NotMeasured;
  std::ranges::fill(status.WheelSpeed, NotMeasured);
  return status;
}();

QString TrailerEcu::Configuration() const {
  const auto count = [](int number, bool canBe) { return canBe ? QString::number(number) : "?"; };
  return count(sensors, IsConfigured()) + "S/" + count(modulators, !valves.empty()) + "M";
}

TrailerEcu DescribeEcu(const TrailerAbsStatus& status) {
  TrailerEcu unit;
  unit.revision = FieldText(status.SoftwareRevision);
  unit.partNumber = FieldText(status.PartNumber);
  unit.serialNumber = FieldText(status.SerialNumber);
  unit.manufactureDate = FieldText(status.ManufactureDate);
  unit.sensors = status.SensorCount;
  unit.modulators = status.ModulatorCount;
  if (!unit.revision.isEmpty()) {
    unit.kind = QString("TV").contains(unit.revision[0], Qt::CaseInsensitive) ? EcuKind::Older : EcuKind::Kwp;
    unit.hasDistances = !unit.revision.contains('T', Qt::CaseInsensitive);
  }
  unit.fitted = FittedSensors(unit);
  unit.valves = FittedValves(unit);
  unit.hasLiftAxle = HasLiftAxle(unit);
  unit.hasRemoteIo = PartNumbers::HasRemoteIo(unit.partNumber);
  unit.hasByteValues = Compare(unit.revision, "NUPC") >= 0;
  return unit;
}

std::optional<double> Measured(double value) { return value < 0 ? std::nullopt : std::optional(value); }

std::optional<double> RevsPerMile(const TrailerAbsStatus& status) {
  return status.RevsPerMile > 0 ? std::optional(status.RevsPerMile) : std::nullopt;
}

std::optional<double> Miles(double km) { return Measured(km / KmPerMile); }
