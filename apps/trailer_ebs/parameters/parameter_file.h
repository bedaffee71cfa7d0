#pragma once

#include <QStringList>
#include <variant>

#include "apps/trailer_ebs/parameters/parameter_set.h"

// The .ecu file: a section for each block, in Latin-1. It holds no function blocks, and of EOL7 only date and texts.

struct ParameterFile {
  ParameterSet set;
  QStringList wrongChecksums;  // their sections
};
// Else what is wrong with it, for the technician.
std::variant<ParameterFile, QString> LoadParameterFile(const QString& file);

// Foreign sections of an older file stay. False: that one is as it was.
bool SaveParameterFile(const QString& file, const ParameterSet& set);
