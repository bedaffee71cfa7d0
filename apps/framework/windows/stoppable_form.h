#pragma once

#include <functional>

#include "apps/common/form.h"

// A window whose long operation ends when the technician closes the window.
class StoppableForm : public Form {
 public:
  explicit StoppableForm(QWidget* parent, WindowBehaviour::Texts texts = WindowBehaviour::Texts::Translated);
  void reject() override;  // during an operation: as soon as it has ended

 protected:
  // An Operation, during which only the button that closes the window and one that only stops can be pressed. It asks
  // IsStopped before each step.
  void Run(const std::function<void()>& operation, QAbstractButton* close, QAbstractButton* stop = nullptr);
  void Stop();
  bool IsRunning() const { return running_; }
  bool IsStopped() const { return stopped_ || IsClosing(); }
  // Whether the operation sends a stop when it has been stopped. The call under way then doesn't delay it.
  virtual bool EndsWithStop() const { return false; }

 private:
  bool eventFilter(QObject* object, QEvent* event) override;

  bool running_ = false, stopped_ = false, closes_ = false;
};
