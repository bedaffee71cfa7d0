#include <gmock/gmock.h>

#include <QListWidget>
#include <QMenuBar>
#include <QTest>

#include "apps/common/com_port_form.h"
#include "apps/common/dialogs.h"
#include "apps/common/registry.h"
#include "apps/common/translation.h"
#include "apps/shell/launcher/main_window.h"
#include "apps/shell/launcher/password_form.h"
#include "apps/shell/launcher/set_up_check.h"
#include "apps/shell/launcher/splash.h"
#include "apps/shell/launcher/suite_programs.h"
#include "platform/suite_setup/setup.h"
#include "testing/programs.h"
#include "testing/windows.h"

namespace {

using testing::AllOf;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

// A program that only notes its arguments.
QString WriteProgram(const QString& notes) {
  const auto file = SuiteRoot::Path() + "/program.sh";
  QFile script(file);
  EXPECT_TRUE(script.open(QFile::WriteOnly));
  script.write(
      ("#!/bin/sh\nprintf '%s|' \"$@\" > '" + notes + ".new' && mv '" + notes + ".new' '" + notes + "'\n").toUtf8());
  script.setPermissions(QFile::ReadOwner | QFile::ExeOwner);
  return file;
}

QString ReadAll(const QString& name) {
  QFile file(name);
  return file.open(QFile::ReadOnly) ? file.readAll() : QString();
}

class Launcher : public testing::Test {
 protected:
  Launcher() {
    EXPECT_EQ(SetUpSuite(), "");
    Dialogs::answers.message = [this](const Dialogs::Shown& shown) {
      messages_ << shown.text;
      return answer_;
    };
  }
  ~Launcher() { Dialogs::answers = {}; }

  static void Press(QMainWindow& window, const QString& caption) {
    for (auto* action : window.findChildren<QAction*>())
      if (action->text() == caption) return action->trigger();
    FAIL() << caption.toStdString();
  }

  QStringList messages_;
  bool answer_ = true;
};

TEST_F(Launcher, StartsTheChosenProgramAndMakesRoom) {
  const auto notes = SuiteRoot::Path() + "/notes";
  Programs::Register("Garvik.exe", WriteProgram(notes), {});
  frmMain window;
  window.show();
  Press(window, "Trailer K&IV");
  EXPECT_FALSE(window.isVisible());
  ASSERT_TRUE(Soon([&] { return QFile::exists(notes); }));
  EXPECT_EQ(ReadAll(notes), "Trailer|");
  EXPECT_THAT(messages_, IsEmpty());
}

TEST_F(Launcher, SaysWhyAProgramDoesNotStart) {
  frmMain window;
  window.show();
  Programs::Register("Plovex.exe", "/nowhere/Plovex", {});
  Press(window, "&Trailer ABS");
  Press(window, "SOVA");
  EXPECT_THAT(messages_, ElementsAre("Cannot locate the Trailer executable.",
                                     "The SOVA CAN 2 application is not currently installed on your computer.\n"
                                     "You must re-run the installation program to obtain the SOVA CAN 2 application."));
  EXPECT_TRUE(window.isVisible());
  Press(window, "&RO Vidirad");
  EXPECT_FALSE(window.isVisible());
}

TEST_F(Launcher, AsksForTheProtocolThatAProgramNeeds) {
  struct Case {
    const char *protocol, *caption, *refusal;
  };
  const Case cases[] = {
      {"J1939", "Tractor &ABS", "Tractor ABS Diagnostics requires an adapter that supports the J1708"},
      {"", "Ra&dar", "Sentora Zeder Diagnostics requires an adapter that supports the J1939"},
  };
  Programs::Register("ZID.eve", "/bin/true", {});
  for (const auto& [protocol, caption, refusal] : cases) {
    messages_.clear();
    Registry::SetProtocol(protocol);
    frmMain window;
    window.show();
    Press(window, caption);
    ASSERT_EQ(messages_.size(), 1);
    EXPECT_TRUE(messages_[0].startsWith(refusal)) << messages_[0].toStdString();
    EXPECT_TRUE(window.isVisible());
    auto* settings = window.findChild<frmComPort*>();
    ASSERT_TRUE(settings);
    EXPECT_TRUE(settings->isVisible() && !settings->isModal());
  }
  Registry::SetProtocol("J1708");
  frmMain window;
  window.show();
  Press(window, "Tractor &ABS");
  EXPECT_FALSE(window.isVisible());
}

TEST_F(Launcher, UpdatesOnlyWhenTheUserAgrees) {
  Programs::Register("Daskin.exe", "/bin/true", {});
  frmMain window;
  window.show();
  answer_ = false;
  Press(window, "&Update Application");
  EXPECT_TRUE(window.isVisible());
  answer_ = true;
  Press(window, "&Update Application");
  EXPECT_FALSE(window.isVisible());
}

TEST_F(Launcher, SpeaksTheChosenLanguageAtOnceAndNextTime) {
  Dialogs::answers.language = [] { return Translation::French; };
  frmMain window;
  window.show();
  Press(window, "&Language");
  EXPECT_EQ(Registry::GetLanguage(), Translation::French);
  EXPECT_EQ(window.menuBar()->actions().last()->text(), "&Aide");
  Translation::SetLanguage(Translation::Native);
  EXPECT_EQ(window.menuBar()->actions().last()->text(), "&Help");
}

TEST_F(Launcher, OpensTheHelpAtItsOwnTopic) {
  const std::pair<int, const char*> cases[] = {{Translation::French, "Le programme de départ"},
                                               {Translation::Native, "The start program"}};
  for (const auto& [language, topic] : cases) {
    Translation::SetLanguage(language);
    frmMain window;
    window.show();
    ASSERT_TRUE(QTest::qWaitForWindowActive(&window));
    QTest::keyClick(&window, Qt::Key_F1);
    const auto* topics = window.findChild<QListWidget*>();
    ASSERT_TRUE(topics);
    EXPECT_EQ(topics->currentItem()->text().trimmed(), topic);
  }
}

TEST_F(Launcher, ExplainsItsDeviceSettings) {
  frmMain window;
  window.show();
  Press(window, "&COM Port");
  auto* settings = window.findChild<frmComPort*>();
  ASSERT_TRUE(settings && QTest::qWaitForWindowActive(settings));
  QTest::keyClick(settings, Qt::Key_F1);
  const auto* topics = window.findChild<QListWidget*>();
  ASSERT_TRUE(topics);
  EXPECT_EQ(topics->currentItem()->text().trimmed(), "Device settings");
}

TEST_F(Launcher, LooksRightInEachLanguage) {
  for (const auto& ecu : EcuEntries)
    if (ecu.program.file) Programs::Register(ecu.program.file, "/bin/true", {});
  Registry::SetVendor("SIMTRUCK");
  Registry::SetProtocol("J1708");
  Registry::SetDeviceID(1);
  for (const auto language : {Translation::Native, Translation::French, Translation::Spanish}) {
    Translation::SetLanguage(language);
    const auto name = Translation::LanguageNames()[language];
    frmMain window;
    Picture(window, "launcher_" + name);
    EXPECT_LE(window.width(), 1024) << name.toStdString();
    frmComPort settings(nullptr);
    Picture(settings, "device_settings_" + name);
  }
  Translation::SetLanguage(Translation::Native);
  frmMain large;
  large.show();
  large.resize(1600, 1000);
  Picture(large, "launcher_large");
  frmPassword password(nullptr);
  Picture(password, "password");
  frmSplash splash;
  Picture(splash, "splash");
}

TEST_F(Launcher, SaysWhatToDoWithAFolderThatIsNotSetUp) {
  EXPECT_EQ(SetUpProblem(), "");
  const auto other = SuiteRoot::Path() + "/Brannock";
  Programs::Register("Brannock.exe", other, {});
  ASSERT_TRUE(QFile::link(SuiteRoot::BinaryFolder() + "/Brannock", other));
  EXPECT_EQ(SetUpProblem(), "") << "itself, through a link";
  ASSERT_TRUE(QFile::remove(other) && QFile::copy(SuiteRoot::BinaryFolder() + "/Brannock", other));
  EXPECT_THAT(SetUpProblem().toStdString(), HasSubstr("not set up")) << "the folder that this one was copied from";

  QFile settings(SettingsStore::File());
  ASSERT_TRUE(settings.resize(settings.size() / 2));
  EXPECT_THAT(SetUpProblem().toStdString(), AllOf(HasSubstr("settings.json can't be read"), HasSubstr("/suite-setup")));
  ASSERT_TRUE(settings.remove());
  EXPECT_THAT(SetUpProblem().toStdString(), AllOf(HasSubstr("not set up"), HasSubstr("/suite-setup")));
}

// A second start, perhaps by a program that closes, must not take the user's language away.
TEST_F(Launcher, RunsOnlyOnce) {
  Registry::SetLanguage(Translation::Spanish);
  const RunningProgram first("Brannock", {"NO"});
  ASSERT_TRUE(Soon([] { return !QDir(SuiteRoot::Path()).entryList({"brannock.*running"}).isEmpty(); }));
  EXPECT_EQ(QProcess::execute(SuiteRoot::BinaryFolder() + "/Brannock"), 0);
  EXPECT_EQ(Registry::GetLanguage(), Translation::Spanish);
}

}  // namespace
