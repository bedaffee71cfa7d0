#include "testing/moved_cable.h"

#include <QDir>

#include "apps/trailer_ebs/checks/lamp_form.h"
#include "apps/trailer_ebs/tests/simulated_trailer.h"

namespace {

std::unique_ptr<MainForm> Korv() { return std::make_unique<frmKORVMain>(); }

const Saving Savings[] = {
    {"Memory",
     {Korv, Vehicles::Trailer, "trailer-ebs"},
     "memory answers 0x1A8A 8A 0 0 91 06 30 20 15 0 00 07 03 00 99 99 20 07 03 21",
     "save memory"},
    {"MemoryWithoutSerialNumber",
     {.program = Korv, .device = Vehicles::Trailer, .unit = "trailer-ebs", .prepare = {"memory answers 0x1A8A 8A"}},
     nullptr,
     "save memory"},
};
INSTANTIATE_TEST_SUITE_P(Korv, MovedCable, ::testing::ValuesIn(Savings), ::testing::PrintToStringParamName());

class Reports : public SimulatedTrailer {
 protected:
  static void Unplug() {
    Ebs("silent");
    EXPECT_TRUE(Until([] { return !LinkIsUp(); }));
  }
  static void Plug() {
    Ebs("back");
    EXPECT_TRUE(Until(LinkIsUp));
  }
  static QStringList Files(const char* pattern) { return QDir(SuiteRoot::ProgramFolder()).entryList({pattern}); }
};

TEST_F(Reports, SignOffSavesOnlyAtItsTrailerAndPrintsWhatItHolds) {
  struct Case {
    const char* what;
    std::function<void()> atTheQuestion;
    bool saves;
  };
  const Case cases[] = {
      {"to another trailer", [this] { MoveCable(); }, false},
      {"unplugged", Unplug, false},
      {"and back again", [] { Unplug(), Plug(); }, true},
  };
  for (const Case& each : cases) {
    SCOPED_TRACE(each.what);
    Steer("restore");
    Configure(OneModulator);
    Start();
    messages.clear();
    Dialogs::answers.message = [&](const Dialogs::Shown& shown) {
      if (shown.text.endsWith("save the data?")) each.atTheQuestion();
      return messages << shown.text, true;
    };
    PressIn<frmLampTest>(2000, "cmdYes");
    Choose("sign-off");
    EXPECT_EQ(Files("0007*.txt"), each.saves ? QStringList("000703001842.txt") : QStringList());
    EXPECT_EQ(Content(InProgramFolder("000703001842.txt")).contains("Passed"), each.saves);
    EXPECT_EQ(messages.filter("Nothing has been saved").size(), !each.saves);
    EXPECT_TRUE(messages.last().endsWith(".pdf"));
  }
}

TEST_F(Reports, HoldNoFaultsOfATrailerThatWasPluggedInBetween) {
  Start();
  Unplug();
  Pause(1000);  // as long as nobody has read about the loss, no other trailer is connected
  Ebs("fault 255 12");
  MoveCable();
  Pause(3000);
  Unplug();
  Choose("save");
  const QString report = Content(InProgramFolder("000703001842.txt"));
  EXPECT_TRUE(report.contains("The faults could not be read") && !report.contains("System error"))
      << qPrintable(report);
}

}  // namespace
