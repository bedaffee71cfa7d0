#pragma once

#include <functional>

#include "apps/shell/ecu_listing/active_ecu.h"

struct LinkError {
  int code;
  QString text;
};

// Asks the maker's own brake ECUs through the link library for what they didn't tell on the data link. Each connection
// takes some seconds and is reported when it fails; what was known stays.
void CompleteBrakeIdentity(ActiveEcu& ecu, const std::function<void(const LinkError&)>& report);
