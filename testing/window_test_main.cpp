#include <gtest/gtest.h>

#include <QApplication>
#include <QTemporaryDir>

#include "apps/common/look.h"

// As test_main.cpp, for tests that open windows.
int main(int argc, char** argv) {
  ::testing::InitGoogleTest(&argc, argv);
  QTemporaryDir root;
  qputenv("SUITE_ROOT", root.path().toUtf8());
  if (qEnvironmentVariableIsEmpty("QT_QPA_PLATFORM")) qputenv("QT_QPA_PLATFORM", "offscreen");
  QApplication application(argc, argv);
  application.setQuitOnLastWindowClosed(false);
  ApplyLook(application);
  return RUN_ALL_TESTS();
}
