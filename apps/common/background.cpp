#include "apps/common/background.h"

#include <QCoreApplication>
#include <QEventLoop>
#include <QThread>
#include <exception>
#include <thread>

#include "platform/clock.h"

void RunInBackground(const std::function<void()>& call) {
  const auto* application = QCoreApplication::instance();
  if (!application || application->thread() != QThread::currentThread()) return call();

  std::exception_ptr failure;
  QEventLoop loop;
  std::thread thread([&] {
    Clock::AddThisThread();  // a stopped clock waits for it from the beginning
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
