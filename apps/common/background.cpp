#include "apps/common/background.h"

#include <QCoreApplication>
#include <QEventLoop>
#include <QThread>
#include <exception>
#include <future>

#include "platform/clock.h"

std::thread StartInBackground(std::function<void()> call) {
  std::promise<void> known;
  auto isKnown = known.get_future();
  std::thread thread([call = std::move(call), known = std::move(known)]() mutable {
    Clock::AddThisThread();  // a stopped clock waits for it from the beginning
    known.set_value();
    call();
  });
  isKnown.wait();
  return thread;
}

void RunInBackground(const std::function<void()>& call) {
  const auto* application = QCoreApplication::instance();
  if (!application || application->thread() != QThread::currentThread()) return call();

  std::exception_ptr failure;
  QEventLoop loop;
  auto thread = StartInBackground([&] {
    try {
      call();
    } catch (...) {
      failure = std::current_exception();
    }
    QMetaObject::invokeMethod(&loop, &QEventLoop::quit, Qt::QueuedConnection);
  });
  loop.exec();
  thread.join();  // still running when the whole program was told to quit
  if (failure) std::rethrow_exception(failure);
}
