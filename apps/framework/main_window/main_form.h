#pragma once

#include <QHash>
#include <QMainWindow>
#include <functional>
#include <vector>

#include "apps/framework/link/connection.h"
#include "apps/framework/link/link_state.h"
#include "apps/framework/link/program.h"
#include "apps/framework/windows/value_box.h"
#include "platform/clock.h"

class QBoxLayout;
class QLabel;
class QPlainTextEdit;
class frmErr;

enum ItemFlags {
  NeedsLink = 1,  // locked while there is no link
  Hidden = 2,     // built, but not offered
  Anytime = 4,    // also during an operation: it doesn't talk to the control unit and opens no modal window
};

// A menu entry, or "-" for a line. A toolbar button is one, too; without `run` it does what the menu entry of its key
// does.
struct Item {
  QString key, caption;
  std::function<void()> run = {};
  int flags = 0;
  int helpContext = 0;
  std::vector<Item> entries = {};  // of a submenu
  QString shortcut = {};
  QString icon = {};  // of a toolbar button; empty: that of its key
};

// A value box or check box of the main window. A double click runs the menu entry of the key `opens`.
struct Box {
  const char *name, *label;
  const char *tip = "", *opens = "";
  int characters = 10;  // that it has room for, as for a part number
};

// The main window of a J1708 program. Its constructor lists menus, toolbar and boxes; the base connects, polls, tells
// about lost links and comes back. A name of a box or a key of an entry that doesn't exist ends the program, and is
// told.
class MainForm : public QMainWindow {
 public:
  explicit MainForm(Program program);
  ~MainForm() override;

  static MainForm* Below(QWidget* window);  // the one that it was opened from; null when there is none

  void Start();          // shows the window and connects
  void RestartECU();     // an operation, or a step of one; it closes no window
  void RestartSoon();    // when no operation runs any more, unless that has restarted
  bool RestartIfBack();  // when the link is back after a loss, and is true then
  void ShowIdentity();   // again
  void Terminate();      // closes as Exit does, but no program follows
  void DisableMenuToolbarItems();
  void EnableMenuToolbarItems();
  void SetPanel(int panel, const QString& text);  // of the status bar, from 1
  bool IsConnected() const { return connection_.IsOpen(); }
  QString SerialNumber() const;  // as it was told at the connect; empty when it wasn't
  // Also when it is back: the identity may be another vehicle's. Whether a window may send, MaySend tells.
  bool WasLostSinceConnect() const { return sinceConnect_.WasLost(); }
  const LinkWatch& SinceConnect() const { return sinceConnect_; }
  int Connects() const { return connects_; }  // how often it has tried to
  bool WasSilentAtConnect() const { return silent_; }
  bool HasAnsweredSinceConnect() const { return PollCycles() > cyclesAtConnect_; }
  const QString& File() const { return program_.file; }

 protected:
  // The steps after a connect, within its operation. Long calls in them go through InBackground.
  virtual bool OnConnected() { return true; }  // false: another program's control unit, and NextProgram() takes over
  virtual bool ShowEcuIdentity() = 0;          // true: recognised, its functions may be used. Also for a new language
  virtual bool KnowsFaultCodes() const { return false; }  // also of this control unit, which isn't recognised
  virtual void AfterIdentity() {}
  virtual void ShowLiveValues() = 0;  // every pollMs, once the control unit has told what it is
  virtual void OnLinkCode(int) {}     // each code that the link library posts
  // Before an open connection is closed, as an operation. At the end the other windows are closed already.
  enum class Leaving { Restart, End };
  virtual void BeforeDisconnect(Leaving) {}
  virtual QString NextProgram() const { return {}; }  // what follows when the window closes; empty: the launcher

  bool IsSilent() const { return connection_.IsSilent(); }
  void ShowAsLive(bool live);  // else the last values stay, but grey

  // A menu with a chord such as HiddenMenuChord is hidden until those keys are pressed.
  static constexpr const char* HiddenMenuChord = "Ctrl+Shift+F8";
  QMenu* Menu(const QString& caption, const std::vector<Item>& entries, const QString& chord = {});
  void Toolbar(const std::vector<Item>& buttons);
  std::vector<Item> EcuEntries();  // language, restart, exit
  std::vector<Item> HelpEntries(const QString& caption = "ABS &Help", int mainContext = 9);
  Item HelpSearchEntry();
  Item BusMonitorEntry(const QString& caption = "&Bus Monitor", int helpContext = 0);
  Item DatalogEntry(const QString& caption = "Start &Datalog Only", int helpContext = 0);  // until it is first used
  void ShowHelp(int context);                                                              // 0: its contents
  void ShowAbout();

  // Frames stand below each other, in columns.
  void NextColumn();
  void AddFrame(QWidget* frame);
  void Boxes(const char* frame, const std::vector<Box>& boxes, const char* tip = "", const char* opens = "");
  void Checks(const char* frame, const std::vector<Box>& boxes, const char* tip = "");

  void Display(const char* box, const QString& text, const QColor& background = Qt::white);
  void DisplayText(const char* box, const QString& text);  // "N/A" when the control unit hasn't told it
  void DisplayState(const char* box, const StateTexts& texts, int state, const QColor& on = {});
  void DisplayFaults(const char* box, int count, const QColor& colour);  // "Yes", "None" or "N/A"
  void DisplayCheck(const char* box, bool checked);
  void EnableBox(const char* box, bool enabled);  // with its label

  // Whether the control unit has what the menu entry is for.
  void Allow(const QString& key, bool allowed);
  QAction* Action(const QString& key) const;

  void closeEvent(QCloseEvent* event) override;
  bool event(QEvent* event) override;

 private:
  struct Command {
    QAction* action;
    int flags;
    bool allowed = true;
  };
  void AddEntries(QMenu* menu, const std::vector<Item>& entries);
  void AddCommand(const Item& item, QAction* action);
  void UpdateCommands();
  void Run(const QString& key);

  void OpensEntry(QWidget* widget, const char* key);
  template <class Widget>
  Widget* Find(const char* box) const;
  void AlignColumns();

  bool Connect();  // false: the next program takes over
  void Disconnect(Leaving leaving);
  void Finish();
  void StartNextProgram();
  void EmptyBoxes();
  void ShowConnectFailure(const Connection::Failure& failure);
  void OnLinkNotice(int code);
  void ShowLoss(int code);
  void ShowLossForm();
  void ShowDateAndTime();
  void ForgetLoss();
  void ShowError(const QString& text);
  bool eventFilter(QObject* object, QEvent* event) override;

  const Program program_;
  Connection connection_{program_};
  LinkWatch sinceConnect_;
  LinkState linkState_;
  std::vector<int> earlyCodes_;                                       // posted while the link was being restarted
  enum class Due { Nothing, LossForm, Restart } due_ = Due::Nothing;  // when no operation runs any more
  bool restarting_ = false, silent_ = false, identified_ = false, locked_ = true, finished_ = false;
  bool isTerminated_ = false;
  int connects_ = 0, cyclesAtConnect_ = 0;

  QList<Command> commands_;  // menu entries and buttons
  QHash<QString, QAction*> entries_;
  std::vector<QLabel*> panels_;
  QWidget* values_;
  QBoxLayout* columns_;
  std::vector<QBoxLayout*> frameColumns_;
  QPlainTextEdit* error_;
  frmErr* lossForm_;
  Timer poll_, dateAndTime_;
};
