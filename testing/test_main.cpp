#include <gtest/gtest.h>

#include <QTemporaryDir>

// Each test process has a machine of its own: an empty suite root that goes with it.
int main(int argc, char** argv) {
  ::testing::InitGoogleTest(&argc, argv);
  QTemporaryDir root;
  qputenv("SUITE_ROOT", root.path().toUtf8());
  return RUN_ALL_TESTS();
}
