#include <gtest/gtest.h>

#include <QGridLayout>
#include <QLabel>
#include <QLineEdit>
#include <QMainWindow>
#include <QPlainTextEdit>
#include <QPushButton>
#include <QSignalSpy>
#include <QTableWidget>
#include <QTest>

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/common/form.h"
#include "apps/common/look.h"
#include "apps/common/push_button.h"
#include "platform/message_box.h"
#include "testing/windows.h"

namespace {

struct Operated : QMainWindow {
  Operated() {
    new WindowBehaviour(this);
    auto* area = new QWidget;
    auto* rows = new QVBoxLayout(area);
    rows->addWidget(&command);
    rows->addWidget(&stop);
    setCentralWidget(area);
    QObject::connect(&command, &QPushButton::clicked, [this] { ++commands; });
    QObject::connect(&stop, &QPushButton::clicked, [this] { ++stops; });
    show();
    QApplication::processEvents();
  }
  QPushButton command{"&Send"}, stop{"S&top"};
  int commands = 0, stops = 0;
};

void Press(QPushButton& button) {
  QTest::mouseClick(&button, Qt::LeftButton);
  button.setFocus();
  QTest::keyClick(&button, Qt::Key_Space);
}

TEST(Windows, AnAccessKeyClicksBeforeTheNextKeyAndOnceWhenItIsHeld) {
  Operated window;
  window.activateWindow();
  ASSERT_TRUE(QTest::qWaitForWindowActive(&window));
  QTest::keyPress(&window, Qt::Key_S, Qt::AltModifier);
  EXPECT_EQ(window.commands, 1);
  QTest::simulateEvent(&window, true, Qt::Key_S, Qt::AltModifier, "s", true);
  EXPECT_EQ(window.commands, 1);
  QTest::keyRelease(&window, Qt::Key_S, Qt::AltModifier);

  const Busy busy(&window, &window.stop);
  for (const auto key : {Qt::Key_S, Qt::Key_T}) QTest::keyClick(&window, key, Qt::AltModifier);
  EXPECT_EQ(window.commands, 1);
  EXPECT_EQ(window.stops, 1);
}

TEST(Windows, CanBeUsedWithoutAMouse) {
  QMainWindow window;
  new WindowBehaviour(&window);
  auto* area = new QWidget;
  auto* rows = new QVBoxLayout(area);
  auto* text = new QPlainTextEdit;
  auto* list = new QTableWidget(2, 2);
  auto* choice = new LinkButton("Radar", "Collision safety sensor");
  rows->addWidget(text);
  rows->addWidget(list);
  rows->addWidget(choice);
  window.setCentralWidget(area);
  window.show();
  window.activateWindow();
  QApplication::processEvents();
  text->setFocus();
  const auto unfocused = choice->grab().toImage();
  QTest::keyClick(text, Qt::Key_Tab);
  ASSERT_EQ(QApplication::focusWidget(), list);
  QTest::keyClick(list, Qt::Key_Tab);
  ASSERT_EQ(QApplication::focusWidget(), choice);
  EXPECT_NE(choice->grab().toImage(), unfocused);
  QSignalSpy taken(choice, &QPushButton::clicked);
  QTest::keyClick(choice, Qt::Key_Return);
  EXPECT_EQ(taken.size(), 1);
}

TEST(Busy, LocksAllButTheStopButtonAsLongAsOneLives) {
  Operated window;
  {
    const Busy outer(&window, &window.stop);
    EXPECT_EQ(window.focusWidget(), &window.stop);
    {
      const Busy inner(&window);
      Press(window.command);
      Press(window.stop);
      EXPECT_EQ(window.commands, 0);
      EXPECT_EQ(window.stops, 2);
    }
    Press(window.command);
    EXPECT_EQ(window.commands, 0) << "the outer operation still runs";
    EXPECT_EQ(window.cursor().shape(), Qt::WaitCursor);
  }
  Press(window.command);
  EXPECT_EQ(window.commands, 2);
  EXPECT_EQ(window.cursor().shape(), Qt::ArrowCursor);
}

TEST(Busy, LooksLockedAndLeavesControlsAndFocusAsTheWindowWantsThem) {
  Form window;
  QVBoxLayout rows(&window);
  QLineEdit typed;
  QPushButton freed, barred, close;
  for (QWidget* control : std::initializer_list<QWidget*>{&freed, &typed, &barred, &close}) rows.addWidget(control);
  freed.setEnabled(false);
  window.show();
  typed.setFocus();
  {
    const Busy busy(&window, &close);
    freed.setEnabled(true);
    barred.setEnabled(false);
    EXPECT_FALSE(typed.isEnabled() || freed.isEnabled());
    EXPECT_TRUE(close.isEnabled());
  }
  EXPECT_TRUE(typed.isEnabled() && freed.isEnabled());
  EXPECT_FALSE(barred.isEnabled());
  EXPECT_EQ(window.focusWidget(), &typed);
}

TEST(Busy, OfTheWholeProgramSparesAStopInAnotherWindow) {
  Operated window, other;
  Busy::Spare(&other.stop);
  const Busy busy(&window, nullptr, Busy::Reach::Program);
  Press(other.command);
  Press(other.stop);
  EXPECT_EQ(other.commands, 0);
  EXPECT_EQ(other.stops, 2);
}

TEST(Windows, HaveNoDefaultButtonUnlessTheySaySo) {
  for (const bool isDefault : {false, true}) {
    Form window;
    QVBoxLayout rows(&window);
    QLineEdit typed;
    QPushButton write;
    rows.addWidget(&typed);
    rows.addWidget(&write);
    write.setDefault(isDefault);
    const QSignalSpy written(&write, &QPushButton::clicked);
    window.show();
    QTest::keyClick(&typed, Qt::Key_Return);
    QTest::keyClick(&write, Qt::Key_Return);
    EXPECT_EQ(written.size(), isDefault ? 2 : 0);
  }
}

TEST(Busy, TakesTheHourglassAwayWithTheLastOperation) {
  Operated window;
  auto first = std::make_unique<Busy>(&window);
  auto second = std::make_unique<Busy>(&window);  // as when an operation starts the next one
  first.reset();
  EXPECT_EQ(window.cursor().shape(), Qt::WaitCursor);
  second.reset();
  EXPECT_EQ(window.cursor().shape(), Qt::ArrowCursor);
}

TEST(Busy, LocksDialogsThatWereOpenButNotThoseOfTheOperation) {
  Operated window;
  Form open(&window);
  open.show();
  const Busy busy(&window);
  Form question(&window);
  question.show();
  EXPECT_FALSE(open.close());
  open.reject();
  EXPECT_TRUE(open.isVisible());
  EXPECT_TRUE(question.close());
}

TEST(Busy, EndsTheOperationBeforeTheProgramCloses) {
  DrivenClock clock;
  Operated window;
  int steps = 0;
  bool restarted = false;
  {
    const Busy busy(&window);
    AfterBusy(&window, [&] { restarted = true; });
    Timer::Once(&window, 1200, [&] { EXPECT_FALSE(window.close()); });
    while (Pause(500, IsClosing)) ++steps;
    EXPECT_TRUE(window.isVisible());
  }
  QApplication::processEvents();
  EXPECT_EQ(steps, 2);
  EXPECT_FALSE(window.isVisible());
  EXPECT_FALSE(IsClosing());
  EXPECT_FALSE(restarted) << "the program has closed";
}

TEST(Busy, ClosingOneWindowLeavesTheOthersTheirTurn) {
  Operated first, second, gone;
  auto forgotten = std::make_unique<Operated>();
  int told = 0;
  {
    const Busy busy(&first), alsoBusy(&second), unfinished(forgotten.get());
    for (auto* window : {&first, &second, forgotten.get()}) EXPECT_FALSE(window->close());
    AfterBusy(&first, [&] { told += 1; });
    AfterBusy(&gone, [&] { told += 10; });
    forgotten.reset();
  }
  QApplication::processEvents();
  EXPECT_FALSE(first.isVisible() || second.isVisible());
  EXPECT_EQ(told, 10);
  EXPECT_FALSE(IsClosing());
}

TEST(Busy, OutlivesItsWindow) {
  auto window = std::make_unique<Operated>();
  {
    const Busy busy(window.get(), &window->stop);
    window.reset();
    EXPECT_TRUE(Busy::Any());
  }
  EXPECT_FALSE(Busy::Any());
}

TEST(AfterBusy, RunsInOrderOnceNothingIsBusy) {
  QObject context;
  QString order;
  const auto note = [&](const char* text) { AfterBusy(&context, [&order, text] { order += text; }); };
  note("a");
  {
    auto gone = std::make_unique<QObject>();
    const Busy busy(nullptr);
    note("b");
    AfterBusy(gone.get(), [&] { order += "x"; });
    AfterBusy(&context, [&] {
      const Busy again(nullptr);
      note("e");
      order += "c";
    });
    QApplication::processEvents();
    EXPECT_EQ(order, "a");
  }
  note("d");
  QApplication::processEvents();
  EXPECT_EQ(order, "abcde");
}

TEST(InBackground, KeepsWindowsAliveAndHandsBackResultAndException) {
  std::atomic<bool> painted = false;
  QTimer::singleShot(0, [&] { painted = true; });
  const auto result = InBackground([&] {
    while (!painted) std::this_thread::yield();
    return 7;
  });
  EXPECT_EQ(result, 7);
  EXPECT_THROW(RunInBackground([] { throw std::runtime_error("lost"); }), std::runtime_error);
}

TEST(LibraryMessages, OfAnyThreadReachTheUser) {
  QStringList told;
  Dialogs::answers.message = [&](const Dialogs::Shown& shown) {
    EXPECT_EQ(QThread::currentThread(), qApp->thread());
    told << shown.text;
    return true;
  };
  Dialogs::ShowLibraryMessages();
  ShowLibraryMessage("Quorvant", "first");
  RunInBackground([] { ShowLibraryMessage("Quorvant", "second"); });
  QApplication::processEvents();
  EXPECT_EQ(told, QStringList({"first", "second"}));
  SetMessageBoxHook({});
  Dialogs::answers = {};
}

TEST(ScaledFonts, GrowWithTheWindowAndLetItShrinkAgain) {
  QWidget window;
  QGridLayout grid(&window);
  for (int i = 0; i < 100; ++i) grid.addWidget(new QLabel("Wheel speed"), i / 10, i % 10);
  ScaleFontsWithHeight(&window);
  window.show();
  const auto size = window.size();
  const auto points = window.font().pointSize();
  window.resize(size * 3);
  EXPECT_EQ(window.font().pointSize(), 2 * points);
  for (int i = 0; i < 20; ++i) {
    window.resize(size);  // as a dragged border does, until the smaller texts give way
    QApplication::processEvents();
  }
  EXPECT_EQ(window.size(), size);
  EXPECT_EQ(window.font().pointSize(), points);
}

}  // namespace
