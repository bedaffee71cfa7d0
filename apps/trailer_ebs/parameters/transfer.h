#pragma once

#include <functional>

#include "apps/framework/link/link.h"
#include "apps/trailer_ebs/parameters/parameter_set.h"

class ConnectedTrailer;
class QWidget;

// The ECU that a set was read from, and the only one that it may be written to.
struct SourceEcu {
  QString serialNumber;
  LinkWatch link;  // since the read
};

struct LoadedParameters {
  ParameterSet set;
  std::optional<SourceEcu> source = {};  // nothing: a file, which may go to any ECU
};

// Each says what goes wrong, and then returns nothing or false.
std::optional<LoadedParameters> ReadParmsFromECU(QWidget* window, ConnectedTrailer& trailer);
std::optional<LoadedParameters> ReadParmsFromFile(QWidget* window);

using ShowProgress = std::function<void(const QString&)>;
bool WriteParmsToECU(QWidget* window, ConnectedTrailer& trailer, LoadedParameters parameters, const ShowProgress& show);
bool WriteParmsToFile(QWidget* window, const ParameterSet& set);
