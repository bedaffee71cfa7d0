#include <gtest/gtest.h>

#include <QApplication>
#include <QTemporaryDir>
#include <QTemporaryFile>

#include "apps/common/look.h"
#include "testing/missing_texts.h"

// As test_main.cpp, for tests that open windows.
int main(int argc, char** argv) {
  ::testing::InitGoogleTest(&argc, argv);
  QTemporaryDir root;
  qputenv("SUITE_ROOT", root.path().toUtf8());
  QTemporaryFile screen;
  if (qEnvironmentVariable("QT_QPA_PLATFORM", "offscreen") == "offscreen" && screen.open()) {
    screen.write(R"({"screens": [{"name": "laptop", "width": 1366, "height": 768}]})");
    screen.flush();
    qputenv("QT_QPA_PLATFORM", "offscreen:configfile=" + screen.fileName().toUtf8());
  }
  QApplication application(argc, argv);
  application.setQuitOnLastWindowClosed(false);
  ApplyLook(application);
  ::testing::UnitTest::GetInstance()->listeners().Append(new MissingTexts);
  return RUN_ALL_TESTS();
}
