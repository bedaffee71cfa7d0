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
  std::function<void()> before = {}, after = {};  // in the background
};

// Asks for the file, then reads and saves beside the running program.
void SaveMemory(QWidget* parent, const MemoryDump& dump);

// The lines of the table, for reports with a dump in them. `progress` gets the number of words read and ends it with
// false.
std::optional<QStringList> ReadMemory(const MemoryDump& dump, const std::function<bool(int done)>& progress);

class frmSaveEEPROM : public StoppableForm {
 public:
  explicit frmSaveEEPROM(QWidget* parent);
  void Save(const MemoryDump& dump, const QString& file);  // an empty name: there is none

 private:
  bool Write(const MemoryDump& dump, const QString& file);

  QPlainTextEdit* status_;
  QProgressBar* progress_;
  QAbstractButton* close_;
};
