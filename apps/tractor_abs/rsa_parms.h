#pragma once

#include <functional>
#include <optional>
#include <vector>

#include "apps/common/form.h"
#include "apps/framework/link/link.h"

class QLineEdit;

// Edits the roll-stability parameters in the ECU's first EEPROM words. Only what was changed is written.
class frmRSAParms : public Form {
 public:
  explicit frmRSAParms(QWidget* parent);
  void LoadParameters();

 private:
  // A box and the bits that it stands for.
  struct Entry {
    QLineEdit* box;
    int address, shift, mask;
    std::function<QString(int bits)> toText;
    std::function<std::optional<int>(const QString& text)> toBits;  // nothing when it is out of range
    QString outOfRange;
    QString loaded = {};
  };
  QWidget* Frame(const char* title);
  QWidget* AddressFrame();
  QLineEdit* Add(Entry entry, const QString& name, const QString& range);
  void Default();
  void Save();

  std::vector<Entry> entries_;
  LinkWatch source_;  // of the values shown
  QPushButton* save_;
};
