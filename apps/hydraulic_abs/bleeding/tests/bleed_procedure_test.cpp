#include "apps/hydraulic_abs/bleeding/bleed_procedure.h"

#include <gmock/gmock.h>

#include <QApplication>
#include <QMessageBox>
#include <QPlainTextEdit>
#include <QPushButton>

#include "apps/common/dialogs.h"
#include "apps/common/translation.h"
#include "apps/framework/memory/memory.h"
#include "testing/fake_ecu.h"
#include "testing/windows.h"

namespace {

using Requests = std::vector<std::string>;

const std::string StopRequest = "0: 00 00 00 00 00 00 00 00 00 00 00";
const std::string Failure = "Error Bleeding Valves";

Requests WholeRun(const std::string& mode = "0", const std::string& valves = "08") {
  Requests requests;
  for (int pulse = 0; pulse < 5; ++pulse) {
    requests.push_back(mode + ": " + valves + " 81 F4 00 00 00 00 00 00 00 00");
    requests.push_back(mode + ": 00 01 F4 00 00 00 00 00 00 00 00");
  }
  requests.push_back(mode + ": 00 00 00 00 00 00 00 00 00 00 00");
  requests.push_back("4: 00 49 C4 00 00 00 00 00 00 00 00");
  return requests;
}

Requests First(size_t count, const Requests& then = {}) {
  auto requests = WholeRun();
  requests.resize(count);
  requests.insert(requests.end(), then.begin(), then.end());
  return requests;
}

void LoseLinkForAMoment() {
  SetLinkUp(false);
  SetLinkUp(true);
}

// As the main window does when it has connected anew.
void RecogniseSoon(QObject* context) {
  Timer::Once(context, 3000, [] { SetEcuRecognised(true); });
}

class Bleeding : public ::testing::Test {
 protected:
  Bleeding() {
    SetSerialNumberReader(SerialNumberIn({4}));
    ecu.ZORL_BleedValve = [this](uint8_t mode, const char* pattern) {
      sent.push_back(std::to_string(mode) + ": " + pattern);
      if (sent.size() == eventAt) QMetaObject::invokeMethod(&window, event, Qt::BlockingQueuedConnection);
      return sent.size() == refused ? 1 : 0;
    };
    Dialogs::answers.message = [this](const Dialogs::Shown& box) {
      boxes.push_back(box);
      lines.push_back(Status());
      return answer(boxes.size());
    };
    window.show();
  }
  ~Bleeding() override { Dialogs::answers = {}; }

  void Press(const char* button) { window.findChild<QAbstractButton*>(button)->click(); }
  std::string Status() const { return window.findChild<QPlainTextEdit*>("txtStatus")->toPlainText().toStdString(); }
  void FallSilent() {
    fake.unreadable.insert(1);
    ecu.WasRefused = [this] { return fake.unreadable.empty(); };
  }
  int64_t Bleed() {
    sent.clear();
    boxes.clear();
    lines.clear();
    window.show();
    const auto start = Clock::Now();
    Press("cmdOK");
    return Clock::Now() - start;
  }

  DrivenClock clock{100};
  FakeEcu fake;
  QWidget mainWindow;
  frmZORLBleed window{&mainWindow};

  Requests sent;
  size_t refused = 0, eventAt = 0;  // requests, from 1
  std::function<void()> event;      // while that request is under way
  std::function<bool(size_t)> answer = [](size_t) { return true; };
  std::vector<Dialogs::Shown> boxes;
  std::vector<std::string> lines;  // behind each box
};

TEST_F(Bleeding, RunsThroughForEachAxle) {
  EXPECT_GE(Bleed(), 20000);
  EXPECT_EQ(sent, WholeRun());
  EXPECT_THAT(lines, testing::ElementsAre("", "Bleeding front axle **********  Complete"));
  EXPECT_EQ(Status(), "Activating Pump...  Complete");

  Press("optAxle1");
  answer = [this](size_t) { return Press("optAxle0"), true; };
  Bleed();
  EXPECT_EQ(sent, WholeRun("2", "80")) << "the axle can't be changed meanwhile";
  EXPECT_THAT(lines, testing::ElementsAre("", "Bleeding rear axle **********  Complete"));
}

TEST_F(Bleeding, EndsAtARefusalButForThatOfTheRelease) {
  const struct {
    size_t refused, sent;
    std::string status;
  } cases[] = {{3, 3, Failure}, {10, 10, Failure}, {11, 12, "Activating Pump...  Complete"}, {12, 12, Failure}};
  for (const auto& run : cases) {
    refused = run.refused;
    Bleed();
    EXPECT_EQ(sent, First(run.sent)) << refused;
    EXPECT_EQ(Status(), run.status) << refused;
  }
}

TEST_F(Bleeding, GoesOnAfterAQuestionOnlyWhenItIsSafe) {
  const auto cancel = [] { return false; };
  const auto ignitionOffAndOn = [this] { return LoseLinkForAMoment(), RecogniseSoon(&window), true; };
  // OK is pressed before the silence counts as a loss, and before the control unit has started.
  const auto ignitionJustOn = [this] {
    FallSilent();
    Timer::Once(&window, 4000, [this] { fake.unreadable.clear(); });
    return true;
  };
  const struct {
    const char* what;
    size_t question;
    std::function<bool()> answer;
    size_t sent;
    std::string status;
  } cases[] = {
      {"first cancelled", 1, cancel, 0, ""},
      {"second cancelled", 2, cancel, 10, Failure},
      {"the engine is turned off as told", 1, ignitionOffAndOn, 12, "Activating Pump...  Complete"},
      {"the ignition was turned on just now", 1, ignitionJustOn, 12, "Activating Pump...  Complete"},
      {"link lost before the pump", 2, ignitionOffAndOn, 10, Failure},
      {"ignition left off", 1, [] { return SetLinkUp(false), true; }, 0, Failure},
  };
  for (const auto& run : cases) {
    answer = [&](size_t question) { return question != run.question || run.answer(); };
    SetEcuRecognised(true);
    Bleed();
    EXPECT_EQ(sent, First(run.sent)) << run.what;
    EXPECT_EQ(Status(), run.status) << run.what;
  }
}

TEST_F(Bleeding, FailsAndStopsWhenTheLinkWasLostInAWait) {
  event = [this] { Timer::Once(&window, 500, LoseLinkForAMoment); };
  for (const size_t request : {4, 12}) {
    eventAt = request;
    SetEcuRecognised(true);
    Bleed();
    EXPECT_EQ(sent, First(request, {StopRequest}));
    EXPECT_EQ(Status(), Failure);
  }
}

TEST_F(Bleeding, FailsWhenTheEcuFellSilentTooLateForTheLossToBeTold) {
  eventAt = 12;
  event = [this] { FallSilent(); };
  Bleed();
  EXPECT_EQ(sent, WholeRun());
  EXPECT_EQ(Status(), Failure);
}

TEST_F(Bleeding, StopsAtOnceAfterTheRequestUnderWay) {
  const struct {
    const char* what;
    std::function<void()> end;
    bool staysOpen;
  } cases[] = {{"Stop", [this] { Press("cmdStop"); }, true},
               {"Close", [this] { Press("cmdClose"); }, false},
               {"close box", [this] { window.close(); }, false}};
  for (const auto& [what, end, staysOpen] : cases)
    for (const size_t request : {3, 10, 11, 12}) {
      int64_t pressed = 0;
      eventAt = request;
      event = [&, end = end] { pressed = Clock::Now(), end(); };
      Bleed();
      EXPECT_EQ(sent, First(request, {StopRequest})) << what << request;
      EXPECT_LT(Clock::Now() - pressed, 1000) << what << request;
      EXPECT_EQ(Status(), Failure) << what << request;
      EXPECT_EQ(window.isVisible(), staysOpen) << what << request;
    }
}

TEST_F(Bleeding, SaysAndOwesAStopThatWasNotTakenWhileSomethingMayRun) {
  const struct {
    const char* what;
    size_t request;
    int stopMs;  // behind it
    bool isOwed;
  } cases[] = {{"a pulse is over", 3, 700, false}, {"the pump runs", 12, 3000, true}};
  for (const auto& [what, request, stopMs, isOwed] : cases) {
    eventAt = request;
    refused = request + 1;
    event = [this, stopMs = stopMs] { Timer::Once(&window, stopMs, [this] { Press("cmdClose"); }); };
    Bleed();
    Pause(100);
    EXPECT_EQ(boxes.back().text.contains("has not confirmed the stop"), isOwed) << what;
    Commands::PostDebts();
    Commands::Await();
    EXPECT_EQ(sent, First(request, Requests(isOwed ? 2 : 1, StopRequest))) << what;
  }
}

TEST_F(Bleeding, SendsOnlyTheStopWhileIdle) {
  Press("optAxle1");
  refused = 2;
  for (const char* answer : {"taken", "refused, for nothing runs"}) {
    Press("cmdStop");
    Commands::Await();
    EXPECT_EQ(Status(), "") << answer;
  }
  Press("cmdClose");
  Commands::Await();
  EXPECT_EQ(sent, Requests(2, StopRequest));
}

TEST_F(Bleeding, SendsNothingButTheStopUntilTheEcuIsRecognisedAgain) {
  SetEcuRecognised(false);
  Bleed();
  Press("cmdStop");
  Commands::Await();
  EXPECT_EQ(sent, Requests{StopRequest});
  EXPECT_EQ(Status(), Failure);
}

TEST_F(Bleeding, AsksInTheChosenLanguage) {
  Translation::SetLanguage(Translation::French);
  Bleed();
  Translation::SetLanguage(Translation::Native);
  ASSERT_EQ(boxes.size(), 2u);
  EXPECT_EQ(boxes[0].title, "Procédure de purge");
  EXPECT_TRUE(boxes[0].text.contains("contact.\nAppuyez de toute votre force"));
  EXPECT_EQ(boxes[1].title, "Relâcher le frein");
  EXPECT_TRUE(boxes[1].text.startsWith("Relâchez le frein"));
}

TEST_F(Bleeding, NamesTheButtonAsItIsShown) {
  Dialogs::answers = {};
  QStringList buttons;
  Timer reader(&window, [&] {
    const auto* box = qobject_cast<QMessageBox*>(QApplication::activeModalWidget());
    if (!box) return;
    EXPECT_TRUE(box->text().contains(' ' + box->defaultButton()->text() + ' ')) << box->text().toStdString();
    buttons << box->escapeButton()->text();
    box->defaultButton()->click();
  });
  reader.Start(100);
  for (const auto language : {Translation::French, Translation::Spanish}) {
    Translation::SetLanguage(language);
    Bleed();
  }
  Translation::SetLanguage(Translation::Native);
  EXPECT_EQ(buttons.join(' ').toStdString(), "Annuler Annuler Cancelar Cancelar");
}

}  // namespace
