#pragma once

#include "apps/trailer_ebs/parameters/value_pairs.h"

class QWidget;

// The dialogs of the generic I/O page. They return nothing when they are closed without OK.
std::optional<ValuePair> AskValuePair(QWidget* parent, const PairRule& rule);  // it begins with the ECU's values
std::optional<SpecialFunctions> AskSpecialFunctions(QWidget* parent, const ParameterSet& set);
