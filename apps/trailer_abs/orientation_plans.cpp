#include "apps/trailer_abs/orientation_plans.h"

#include <algorithm>

#include "apps/trailer_abs/part_numbers.h"

namespace {

using enum EcuPicture;
using Group = PartNumbers::Group;
using Order = std::vector<std::optional<Sensor>>;

struct Layout {
  Order order;
  EcuPicture picture = None;
};
struct Layouts {
  Layout front, rear;  // by the way that the ECU faces
};

const Layouts FourSensors = {{{Ye1, Ye2, Bu2, Bu1}, AllLeft}, {{Bu1, Bu2, Ye2, Ye1}, AllRight}};
const Layouts LiftAxleInFront = {{{Ye2, Ye1, Bu1, Bu2}, AllLeft}, {{Bu2, Bu1, Ye1, Ye2}, AllRight}};
const Layout AxleControl = {{Bu1, Ye1, Ye2, Bu2}};

struct ListedEcu {
  Group group;
  int sensors;
  Layouts layouts;
};
const ListedEcu Listed[] = {
    {Group::A, 2, {{{Ye1, Ye2}, LeftYellow}, {{Ye1, Ye2}, LeftYellow}}},
    {Group::B, 2, {{{Ye2, Ye1}, LeftYellow}, {{Ye1, Ye2}, RightYellow}}},
    {Group::C, 2, {{{Ye1, Bu1}, AllLeft}, {{Bu1, Ye1}, AllRight}}},
    {Group::C, 4, FourSensors},
};

// Of an ECU that isn't listed, the first two sensors can't be told.
constexpr auto Any = std::nullopt;
const Layouts UnlistedTwo = {{{Any, Any}}, {{Any, Any}}};
const Layouts UnlistedFour = {{{Any, Any, Bu2, Bu1}}, {{Any, Any, Ye2, Ye1}}};

// Two sensors lie otherwise with one modulator than with two.
const Layouts& StandardLayouts(const TrailerEcu& unit) {
  const bool isKnown = unit.sensors != 2 || PartNumbers::IsMadeFor(unit.partNumber, unit.Configuration());
  const Group group = isKnown ? PartNumbers::GroupOf(unit.partNumber) : Group::None;
  for (const auto& listed : Listed)
    if (listed.group == group && listed.sensors == unit.sensors) return listed.layouts;
  return unit.sensors == 2 ? UnlistedTwo : UnlistedFour;
}

const Layout& LayoutOf(OrientationTest test, const TrailerEcu& unit, const Mounting& mounting) {
  if (test == OrientationTest::AxleControl) return AxleControl;
  const Layouts& layouts = test == OrientationTest::Standard ? StandardLayouts(unit)
                           : mounting.liftAxleInFront        ? LiftAxleInFront
                                                             : FourSensors;
  return mounting.facing == Facing::Front ? layouts.front : layouts.rear;
}

}  // namespace

bool OrientationPlan::IsListed() const {
  return std::ranges::all_of(tires, [](const Tire& tire) { return tire.sensor.has_value(); });
}

OrientationPlan PlanOf(OrientationTest test, const TrailerEcu& unit, const Mounting& mounting) {
  const auto& [order, picture] = LayoutOf(test, unit, mounting);
  const auto numbers = order.size() == 2 ? std::vector{1, 4} : std::vector{1, 2, 3, 4};
  OrientationPlan plan{.tires = {}, .picture = picture};
  for (size_t place = 0; place < order.size(); ++place) plan.tires.push_back({numbers[place], order[place]});
  return plan;
}
