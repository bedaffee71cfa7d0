#pragma once

#include <QAbstractButton>
#include <QDialog>
#include <QMainWindow>
#include <QPointer>
#include <functional>

// What all windows have in common: centred when first shown, or filling a screen that is too small, translated when
// shown and at each language change, and not closed while busy. Form has it for dialogs; a main window installs it:
// new WindowBehaviour(this). A main window closed while busy closes as soon as its operation has ended (IsClosing).
// Enter presses no button unless the window has made one its default; an access key presses its button at once.
class WindowBehaviour : public QObject {
 public:
  enum class Texts { Translated, AsWritten };
  explicit WindowBehaviour(QWidget* window, Texts texts = Texts::Translated);

  bool eventFilter(QObject* object, QEvent* event) override;

 private:
  void Show();
  void HandKeyboardBack();
  void ChangeLanguage();
  bool MayClose();

  QWidget* window_;
  Texts texts_;
  bool placed_ = false;
};

// How wide a window must be for its title bar to show the whole title.
int TitleWidth(const QWidget* window);

// Base of all dialogs.
class Form : public QDialog {
 public:
  explicit Form(QWidget* parent = nullptr, WindowBehaviour::Texts texts = WindowBehaviour::Texts::Translated);
  bool IsBusy() const;
  void reject() override;                      // refuses while busy, as the close box
  QString Text(const QString& english) const;  // translated if the window's texts are

 private:
  const WindowBehaviour::Texts texts_;
};

// While one lives, its window shows the hourglass, and its controls are locked and look so, except for the button that
// ends the operation; so are those of the dialogs that were open above it. Afterwards they are as the window has last
// set them, and the focus is where it was. A dialog opened meanwhile belongs to the operation and works. Notifications
// still arrive; what needs a dialog waits until it ends (AfterBusy).
class Busy {
 public:
  enum class Reach { Window, Program };  // the program: all its open windows
  explicit Busy(QWidget* window, QAbstractButton* stopButton = nullptr, Reach reach = Reach::Window);
  ~Busy();
  Busy(const Busy&) = delete;
  Busy& operator=(const Busy&) = delete;

  static bool IsBusy(const QWidget* window);  // by an operation of its own or of another window
  static bool Any();

  // Nothing ever locks this control, shortcut or whole window: a Stop, or what has nothing to do with the control unit.
  // It must open no modal dialog, which would hold up the operation.
  static void Spare(QObject* control);
  // Calls back when one begins or ends, and when the program was closed during one.
  static void Watch(QObject* context, std::function<void()> changed);
};

// Runs at once when no window is busy, else as soon as the last one has ended, in the order of the calls.
void AfterBusy(QObject* context, std::function<void()> run);

// True from the moment that the program was closed in the middle of an operation. The operation asks before each step,
// on the windows' thread, and ends.
bool IsClosing();
void CancelClosing();  // the user was asked, and stays

// Lets the window live for a time on the suite's clock. Ends early, and is false, when stop() is true:
//   if (!Pause(500, IsClosing)) return;
// Under a ManualClock only Advance ends it; the DrivenClock of testing/windows.h does that by itself.
bool Pause(int64_t milliseconds, const std::function<bool()>& stop = {});
void WaitUntil(const std::function<bool()>& done);  // as long as it takes
