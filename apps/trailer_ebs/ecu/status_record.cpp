#include "apps/trailer_ebs/ecu/status_record.h"

TrailerElectronicBrakeStatus trailerEbs{};
