#pragma once

#include <QStringList>
#include <functional>
#include <optional>

#include "apps/framework/windows/stoppable_form.h"

class QPlainTextEdit;
class QProgressBar;

// The control unit's memory as a table of hexadecimal numbers in a text file.
struct MemoryDump {
  int count;             // of the words, or bytes
  QString heading = {};  // such as "EEPROM data for vehicle 123456"; date and time follow
  std::function<std::optional<int>(int address)> read;  // in the background
  bool append = false;                                  // to the file of the day, else a file "EEPROM" is replaced
  int addressDigits = 2, perLine = 8, itemDigits = 4;
  int dataColumn = 7;
  QString unread = "????  ";
  // On the windows' thread. `before` runs again after each loss of the link, and false ends the dump; `after` follows
  // each `before`, also when the link is lost.
  std::function<bool()> before = {};
  std::function<void()> after = {};
  // What `before` opens may end unnoticed. A word that fails is then read once more, behind `after` and `before`.
  bool reopensAfterFailure = false;
  bool tellsCancel = true;                                           // else no window opens when no file is chosen
  WindowBehaviour::Texts texts = WindowBehaviour::Texts::AsWritten;  // of its window; the file is never translated
};

// Asks for the file, then reads and saves; only from the control unit that was connected before the question.
void SaveMemory(QWidget* parent, const MemoryDump& dump);

// The lines of the table, for reports with a dump in them; within an operation. `progress` gets the number of words
// read, also while it waits for a lost link, and ends it with false. Then it goes on only with a control unit known to
// be the same. Nothing when it has ended, or not one word was read.
std::optional<QStringList> ReadMemory(const MemoryDump& dump, const std::function<bool(int done)>& progress);

inline constexpr const char* LinkIsLostText =
    "The link to the ECU is lost.\nSaving goes on when the same ECU is connected again.";

// Shows how the saving of a control unit's data goes on.
class frmSaveEEPROM : public StoppableForm {
 public:
  explicit frmSaveEEPROM(QWidget* parent, const QString& title = "Save EEPROM Data", const QString& label = "Status",
                         WindowBehaviour::Texts texts = WindowBehaviour::Texts::AsWritten);

  void Save(const MemoryDump& dump, const QString& file);  // an empty name: there is none

  // For other work than a MemoryDump: an operation that asks IsStopped. Without one the window only shows.
  void Run(const std::function<void()>& work);
  using StoppableForm::IsStopped;
  void ShowStatus(const QString& text);
  void ShowTable(const QStringList& lines);  // in its place
  void ShowProgress(int done, int all);
  void HideProgress();

 private:
  bool Write(const MemoryDump& dump, const QString& file);

  QPlainTextEdit* status_;
  QProgressBar* progress_;
  QAbstractButton* close_;
};
