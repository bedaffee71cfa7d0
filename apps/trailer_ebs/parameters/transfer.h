#pragma once

#include <functional>

#include "apps/trailer_ebs/ecu/connected_trailer.h"
#include "apps/trailer_ebs/parameters/parameter_set.h"

class QWidget;

struct LoadedParameters {
  ParameterSet set;
  // The trailer that it was read from, and the only one that it may be written to. Nothing: a file, which may go to
  // any.
  std::optional<KnownEcu> source = {};
};

// Each says what goes wrong, and then returns nothing or false.
std::optional<LoadedParameters> ReadParmsFromECU(QWidget* window, ConnectedTrailer& trailer);
std::optional<LoadedParameters> ReadParmsFromFile(QWidget* window);

using ShowProgress = std::function<void(const QString&)>;
// `set` is what was made of the loaded parameters.
bool WriteParmsToECU(QWidget* window, ConnectedTrailer& trailer, const LoadedParameters& loaded, ParameterSet set,
                     const ShowProgress& show);
bool WriteParmsToFile(QWidget* window, const ParameterSet& set);
