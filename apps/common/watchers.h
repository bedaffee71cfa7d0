#pragma once

#include <QPointer>
#include <functional>
#include <vector>

// Those who want to hear of a change, each as long as its context lives.
class Watchers {
 public:
  void Add(QObject* context, std::function<void()> changed) {
    std::erase_if(watchers_, [](const Watcher& watcher) { return !watcher.context; });
    watchers_.push_back({context, std::move(changed)});
  }
  void Tell() const {
    for (const auto& watcher : std::vector(watchers_))  // they may add others
      if (watcher.context) watcher.changed();
  }

 private:
  struct Watcher {
    QPointer<QObject> context;
    std::function<void()> changed;
  };
  std::vector<Watcher> watchers_;
};
