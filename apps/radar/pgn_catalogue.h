#pragma once

#include <QString>
#include <optional>

// The parameter groups of J1939 by their numbers.
struct ParameterGroup {
  QString acronym, description;  // some have no acronym
};
std::optional<ParameterGroup> FindPgn(int pgn);
