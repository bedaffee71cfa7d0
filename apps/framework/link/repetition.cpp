#include "apps/framework/link/repetition.h"

#include <QDialog>

#include "apps/framework/link/commands.h"

Repetition::Repetition(QDialog* window, std::function<void()> tick, std::function<void()> ended)
    : window_(window), ended_(std::move(ended)), timer_(nullptr, WhenFree(window, std::move(tick))) {
  connect(window, &QDialog::finished, this, &Repetition::Stop);
  WatchLink(this, [this] {
    if (IsActive() && !MaySend()) End();
  });
}

bool Repetition::Start(int intervalMs) {
  MaySend() ? timer_.Start(intervalMs) : End();
  return IsActive();
}

void Repetition::Stop() {
  timer_.Stop();
  Commands::Withdraw(window_);
}

void Repetition::End() {
  Stop();
  ended_();
}
