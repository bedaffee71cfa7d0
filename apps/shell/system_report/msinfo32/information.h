#pragma once

#include <QString>

#include "platform/system_info.h"

// The computer's description as categories of items, each "[Category]", a blank line, a heading line and a line for
// each item, divided by tabs. `categories` is "systemsummary", "components" or "resources"; others are empty.
QString DescribeSystem(const SystemInfo& info, const QString& categories);
