#pragma once

#include <gtest/gtest.h>

#include <QSet>

// Fails a test during which a text of the tested program was looked up that the French or the Spanish dictionary lacks.
// So every window that a test opens is checked, every message and every report. What the program doesn't hold word for
// word is a value, or was put together from texts that were looked up themselves.
class MissingTexts : public ::testing::EmptyTestEventListener {
  void OnTestStart(const ::testing::TestInfo&) override;
  void OnTestEnd(const ::testing::TestInfo&) override;

  QSet<QString> lookedUp_;
};
