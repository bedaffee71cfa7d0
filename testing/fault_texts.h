#pragma once

#include <gtest/gtest.h>

#include "apps/common/translation.h"
#include "apps/framework/faults/faults.h"

// Each fault and each repair text that a row names is in French and Spanish.
inline void ExpectTranslated(const FaultProfile& profile) {
  for (const int language : {Translation::French, Translation::Spanish}) {
    Translation::SetLanguage(language);
    for (const auto& row : profile.rows)
      for (const auto& text : {QString(row.text), profile.repairText(row.repair)})
        EXPECT_NE(T(text), text) << text.toStdString();
  }
  Translation::SetLanguage(Translation::Native);
}
