#include "platform/window_messages.h"

#include <gtest/gtest.h>

#include <QCoreApplication>
#include <QEventLoop>
#include <QThread>
#include <memory>
#include <thread>
#include <vector>

namespace {

class WindowMessages : public testing::Test {
 protected:
  int argc_ = 0;
  QCoreApplication application_{argc_, nullptr};
};

TEST_F(WindowMessages, NameHasOneNumber) {
  const uint32_t number = RegisterWindowMessage("HalvaneDURNOABSError");
  EXPECT_NE(number, 0u);
  EXPECT_EQ(RegisterWindowMessage("halvanedurnoabserror"), number);
  EXPECT_NE(RegisterWindowMessage("Other"), number);
  EXPECT_EQ(RegisterWindowMessage(""), 0u);
}

TEST_F(WindowMessages, ArriveInOrderOnTheWindowsThread) {
  constexpr int Threads = 4, Messages = 500;
  std::vector<intptr_t> last(Threads, -1);
  int count = 0;
  QEventLoop loop;
  MessageWindow window([&](uint32_t message, intptr_t sender, intptr_t number) {
    EXPECT_EQ(QThread::currentThread(), QCoreApplication::instance()->thread());
    EXPECT_EQ(message, 0xC001u);
    EXPECT_EQ(number, last[sender] + 1);
    last[sender] = number;
    if (++count == Threads * Messages) loop.quit();
  });
  std::vector<std::thread> threads;
  for (int sender = 0; sender < Threads; ++sender)
    threads.emplace_back([&, sender] {
      for (int i = 0; i < Messages; ++i) PostWindowMessage(window.Handle(), 0xC001, sender, i);
    });
  loop.exec();
  for (std::thread& thread : threads) thread.join();
  EXPECT_EQ(count, Threads * Messages);
}

TEST_F(WindowMessages, ClosedWindowGetsNone) {
  int received = 0;
  std::unique_ptr<MessageWindow> window;
  const auto closing = [&](uint32_t, intptr_t, intptr_t) {
    ++received;
    window.reset();
    ++received;  // what the handler holds lives until it returns
  };
  window = std::make_unique<MessageWindow>(closing);
  const WindowHandle closed = window->Handle();
  PostWindowMessage(closed, 1, 0, 0);
  PostWindowMessage(closed, 1, 0, 0);
  QCoreApplication::processEvents();
  EXPECT_EQ(received, 2);
  MessageWindow next([&](uint32_t, intptr_t, intptr_t) { ++received; });
  PostWindowMessage(closed, 1, 0, 0);
  PostWindowMessage(nullptr, 1, 0, 0);
  QCoreApplication::processEvents();
  EXPECT_EQ(received, 2);
}

}  // namespace
