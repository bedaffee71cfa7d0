#include "apps/trailer_ebs/value_texts.h"

#include "apps/common/numbers.h"
#include "apps/common/translation.h"

QString ValueText(std::optional<double> value, int decimals) {
  return value ? FormatNumber(*value, {decimals, decimals}) : T("N/A");
}
