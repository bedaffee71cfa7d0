#include <gtest/gtest.h>

#include <QApplication>
#include <QDir>
#include <QTemporaryDir>
#include <QTemporaryFile>

#include "apps/common/look.h"
#include "apps/common/translation.h"
#include "testing/missing_texts.h"

// Also where several tests run in one process, each begins on an empty machine, in the usual language.
class EmptyMachine : public ::testing::EmptyTestEventListener {
 public:
  explicit EmptyMachine(const QString& root) : root_(root) {}

 private:
  void OnTestStart(const ::testing::TestInfo&) override {
    QDir(root_).removeRecursively();
    QDir().mkpath(root_);
    Translation::SetLanguage(language_);
  }

  const QString root_;
  const int language_ = Translation::CurrentLanguage();
};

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
  auto& listeners = ::testing::UnitTest::GetInstance()->listeners();
  listeners.Append(new EmptyMachine(root.path()));
  listeners.Append(new MissingTexts);
  return RUN_ALL_TESTS();
}
