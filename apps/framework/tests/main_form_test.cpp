#include "apps/framework/main_window/main_form.h"

#include <gtest/gtest.h>

#include <QLabel>
#include <QPlainTextEdit>
#include <QPushButton>

#include "apps/common/dialogs.h"
#include "apps/common/registry.h"
#include "apps/framework/main_window/error_form.h"
#include "testing/fake_ecu.h"
#include "testing/windows.h"

namespace {

TractorAntilockStatus status;
const auto unknown = [] {
  TractorAntilockStatus record{};
  record.RoadSpeed = -1;
  return record;
}();

class TestWindow : public MainForm {
 public:
  explicit TestWindow(const QString& protocol = "J1708")
      : MainForm({.file = "Test.exe",
                  .title = "Test bench",
                  .about = {},
                  .connectType = ConnectType::TractorAntilock,
                  .status = StatusOf(status, status.SoftwareId, unknown),
                  .protocol = protocol,
                  .lossText = {"No ECU yet."},
                  .connectFailed = "Check the cable.",
                  .showsAdapterError = false}) {
    Menu("&Tests", {{"lamp", "&Lamps", [] {}, NeedsLink}, {"other", "&Other", [] {}, NeedsLink}});
    Boxes("ECU", {{"txtSerialNum", "Serial Number"}, {"txtSpeed", "Speed"}});
  }

  bool MayTestLamps() const { return Action("lamp")->isEnabled(); }
  bool HasOther() const { return Action("other")->isEnabled(); }
  QString Shown(const char* box) const { return findChild<ValueBox*>(box)->text(); }
  QString Error() const { return findChild<QPlainTextEdit*>("txtError")->toPlainText(); }

 private:
  bool ShowEcuIdentity() override {
    Display("txtSerialNum", FieldText(status.SerialNumber));
    Allow("other", false);
    return status.SerialNumber[0] != 0;
  }
  void ShowLiveValues() override { Display("txtSpeed", NumberText(status.RoadSpeed)); }
};

class MainWindow : public ::testing::Test {
 protected:
  MainWindow() {
    Dialogs::answers.message = [this](const Dialogs::Shown& shown) { return messages << shown.text, true; };
    // The library fills the record of whoever answers.
    ecu.Connect = [this, connect = ecu.Connect](const char* protocol, WindowHandle handle, auto&&... rest) {
      notified = handle;
      ++connects;
      const int result = connect(protocol, handle, rest...);
      if (result == 0 && !silent) {
        qstrcpy(status.SoftwareId, "N537");
        qstrcpy(status.SerialNumber, "123456");
        status.RoadSpeed = 55.5;
      }
      return result;
    };
  }
  ~MainWindow() override { Dialogs::answers = {}; }

  void Notify(int code) {
    PostWindowMessage(notified, RegisterWindowMessage(LinkMessageName), 0, code);
    Pause(20);
  }

  FakeEcu fake;
  DrivenClock clock;
  QStringList messages;
  WindowHandle notified = nullptr;
  bool silent = false;
  int connects = 0;
};

TEST_F(MainWindow, ConnectsFailsAndRestarts) {
  TestWindow window;
  window.Start();
  Pause(600);
  EXPECT_EQ(window.Shown("txtSerialNum"), "123456");
  EXPECT_EQ(window.Shown("txtSpeed"), " 55.5");
  EXPECT_TRUE(window.MayTestLamps());
  EXPECT_FALSE(window.HasOther());

  fake.connectResult = 142;
  window.RestartECU();
  Pause(600);
  EXPECT_EQ(messages, QStringList("Check the cable."));
  EXPECT_FALSE(fake.open);
  EXPECT_EQ(window.Shown("txtSerialNum") + window.Shown("txtSpeed"), "");
  EXPECT_FALSE(window.MayTestLamps());

  fake.connectResult = 0;
  silent = true;  // the last vehicle's identity must not show
  window.RestartECU();
  Pause(600);
  EXPECT_EQ(window.Shown("txtSerialNum"), "");
  EXPECT_EQ(status.RoadSpeed, -1);
  EXPECT_EQ(window.Shown("txtSpeed"), "");
  EXPECT_FALSE(window.MayTestLamps());

  silent = false;
  Notify(LinkNotice::Good);  // it was switched on meanwhile
  Pause(100);
  EXPECT_EQ(window.Shown("txtSerialNum"), "123456");
  EXPECT_EQ(messages.size(), 1);
}

// Such as another maker's, which answers to what is common to all.
TEST_F(MainWindow, LeavesAControlUnitAloneThatDoesNotTellWhatItIs) {
  silent = true;
  TestWindow window;
  window.Start();
  for (int cycle = 0; cycle < 5; ++cycle) Notify(LinkNotice::Good);
  EXPECT_EQ(connects, 2);
}

TEST_F(MainWindow, TellsTheLossAndComesBack) {
  TestWindow window;
  window.Start();
  auto* form = window.findChild<frmErr*>();
  int ticks = 0;
  Timer repeated(&window, WhenFree(&window, [&] { ++ticks; }));
  repeated.Start(10);

  Notify(LinkNotice::Lost);
  EXPECT_EQ(window.Error(), "Error:  -100\nno answer");
  EXPECT_FALSE(window.MayTestLamps());
  const auto* speed = window.findChild<ValueBox*>("txtSpeed");
  EXPECT_FALSE(speed->isEnabled());  // it is that of before
  EXPECT_FALSE(form->isVisible());
  const int ticksBefore = ticks;
  Pause(600);
  EXPECT_TRUE(form->isVisible());
  EXPECT_EQ(ticks, ticksBefore);
  EXPECT_TRUE(form->findChild<QLabel*>("lblErr")->text().startsWith("Successful connection"));

  form->findChild<QPushButton*>("cmdOK")->click();
  Notify(LinkNotice::Good);
  Pause(100);
  EXPECT_EQ(window.Error(), "");
  EXPECT_TRUE(window.MayTestLamps());
  EXPECT_TRUE(speed->isEnabled());
  EXPECT_GT(ticks, ticksBefore);
}

TEST_F(MainWindow, BlamesTheRadarsProtocolAndNotTheCable) {
  Registry::SetVendor("SIMTRUCK");
  Registry::SetProtocol("J1939");
  fake.connectResult = 144;
  TestWindow window("");
  window.Start();
  ASSERT_EQ(messages.size(), 1);
  for (const auto& text : {messages[0], window.Error()})
    EXPECT_TRUE(text.contains("J1939") && text.contains("Device Settings")) << text.toStdString();
}

TEST_F(MainWindow, HearsOfALossDuringTheConnect) {
  silent = true;
  ecu.Connect = [connect = ecu.Connect](const char* protocol, WindowHandle handle, auto&&... rest) {
    PostWindowMessage(handle, RegisterWindowMessage(LinkMessageName), 0, LinkNotice::Lost);
    return connect(protocol, handle, rest...);
  };
  TestWindow window;
  window.Start();
  Pause(600);
  EXPECT_EQ(window.Error(), "Error:  -100\nno answer");
  EXPECT_FALSE(LinkIsUp());
  EXPECT_EQ(window.findChild<QLabel*>("lblErr")->text(), "No ECU yet.");
}

TEST_F(MainWindow, NamesABoxOrEntryThatItLacks) {
  GTEST_FLAG_SET(death_test_style, "threadsafe");
  struct Misspelt : TestWindow {
    using MainForm::Allow, MainForm::DisplayText;
  } window;
  EXPECT_DEATH(window.DisplayText("txtSpede", "1"), "txtSpede");
  EXPECT_DEATH(window.Allow("lmap", true), "lmap");
}

TEST_F(MainWindow, NamesANextProgramThatDoesNotStart) {
  struct Foreign : TestWindow {
    bool OnConnected() override { return false; }
    QString NextProgram() const override { return "Other.exe"; }
  } window;
  window.Start();
  EXPECT_FALSE(fake.open || window.isVisible());
  EXPECT_EQ(messages,
            QStringList({"The file Other.exe is missing.", "Could not locate the Halvane DURNO Main executable."}));
}

TEST_F(MainWindow, ClosesTheOtherWindowsBeforeTheLinkButNotForARestart) {
  struct Leaver : TestWindow {
    void BeforeDisconnect(Leaving) override { seen += findChild<Form*>("other")->isVisible() ? "open " : "closed"; }
    QString seen;
  } window;
  window.Start();
  Form other(&window);
  other.setObjectName("other");
  other.show();
  window.RestartECU();
  window.close();
  EXPECT_EQ(window.seen, "open closed");
}

TEST_F(MainWindow, FinishesItsOperationWhenTerminatedAndStartsNoLauncher) {
  TestWindow window;
  window.Start();
  {
    const Busy busy(&window);
    window.Terminate();
    EXPECT_TRUE(fake.open && IsClosing());
  }
  QCoreApplication::processEvents();
  EXPECT_FALSE(fake.open || window.isVisible());
  EXPECT_EQ(messages, QStringList());
}

TEST_F(MainWindow, DisconnectsAndMakesRoomForTheLauncher) {
  TestWindow window;
  window.Start();
  window.close();
  EXPECT_FALSE(fake.open);
  EXPECT_FALSE(window.isVisible());
  EXPECT_EQ(messages, QStringList("Could not locate the Halvane DURNO Main executable."));
}

}  // namespace
