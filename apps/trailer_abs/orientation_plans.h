#pragma once

#include "apps/trailer_abs/test_results.h"

enum class OrientationTest { Standard, AxleControl, LiftAxle };

// What the technician tells about the trailer.
struct Mounting {
  Facing facing = Facing::Front;
  bool liftAxleInFront = true;
};

enum class EcuPicture { None, LeftYellow, RightYellow, AllLeft, AllRight };

// The tires to spin, in their order, and the sensor that each must turn.
struct OrientationPlan {
  struct Tire {
    int number;                    // on the diagram: 1 and 2 above from the left, 3 and 4 below from the right
    std::optional<Sensor> sensor;  // nothing when it can't be told
  };
  std::vector<Tire> tires;
  EcuPicture picture = EcuPicture::None;

  bool IsListed() const;  // false: the test runs, but gives no verdict
};

OrientationPlan PlanOf(OrientationTest test, const TrailerEcu& unit, const Mounting& mounting);
