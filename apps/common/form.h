#pragma once

#include <QAbstractButton>
#include <QDialog>
#include <QMainWindow>
#include <QPointer>
#include <functional>

// What all windows have in common: centred when first shown, translated when shown and at each language change, and
// not closed while busy. Form has it for dialogs; a main window installs it: new WindowBehaviour(this).
class WindowBehaviour : public QObject {
 public:
  enum class Texts { Translated, AsWritten };
  explicit WindowBehaviour(QWidget* window, Texts texts = Texts::Translated);

  bool eventFilter(QObject* object, QEvent* event) override;

 private:
  QWidget* window_;
  Texts texts_;
  bool placed_ = false;
};

// Base of all dialogs.
class Form : public QDialog {
 public:
  explicit Form(QWidget* parent = nullptr, WindowBehaviour::Texts texts = WindowBehaviour::Texts::Translated);
  bool IsBusy() const;
  void reject() override;  // refuses while busy, as the close box
};

// While one lives, its window shows the hourglass and takes no input, except for the button that ends the operation.
// Notifications still arrive; what needs a dialog waits until it ends (AfterBusy).
class Busy {
 public:
  explicit Busy(QWidget* window, QAbstractButton* stopButton = nullptr);
  ~Busy();
  Busy(const Busy&) = delete;
  Busy& operator=(const Busy&) = delete;

  static bool IsBusy(const QWidget* window);  // the window or one above it
  static bool Any();

 private:
  QPointer<QWidget> window_;
};

// Runs at once when no window is busy, else as soon as the last one has ended.
void AfterBusy(QObject* context, std::function<void()> run);

// Lets the window live for a time on the suite's clock; ends early when stop() is true.
void Pause(int64_t milliseconds, const std::function<bool()>& stop = {});
