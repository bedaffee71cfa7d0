#pragma once

#include <map>

#include "apps/common/form.h"
#include "apps/framework/memory/eeprom_update.h"
#include "apps/framework/windows/number_field.h"

class QPushButton;

// A Save that can't be undone leaves 0 in its block's first word. What stood there is kept until a Save succeeds, so
// that the next one doesn't put a right checksum on that 0.
class FirstWords {
 public:
  void Keep(const QString& serialNumber, const MemoryBlock& block, View bytes);
  void Drop(const QString& serialNumber, const MemoryBlock& block);
  void StandIn(const QString& serialNumber, const MemoryBlock& block, Bytes& bytes) const;  // where they begin with 0

 private:
  std::map<std::pair<QString, int>, std::pair<uint8_t, uint8_t>> kept_;  // by serial number and address
};

// Edits one block of the control unit's memory, which it reads when it has opened, after each Save, and when another
// control unit is connected. Its texts stay as they are written.
class BlockForm : public Form {
 protected:
  BlockForm(QWidget* parent, const QString& title, EcuMemory memory, FirstWords& firstWords, const MemoryBlock& block);

  void SetContent(QLayout* content);  // once, at the end of the constructor; the buttons stand below it
  NumberField* MakeField(const QString& name, const NumberRule& rule);  // Save checks them in this order

  virtual void Show(const std::optional<Bytes>& block) = 0;  // none: it can't be read, and all fields are empty
  virtual void ShowDefaults() = 0;
  virtual bool CheckTogether() { return true; }  // each field has passed; says what is wrong

  // By their place in the block. Other bytes stay as the control unit has them at that moment.
  using EnteredBytes = std::map<int, uint8_t>;
  virtual EnteredBytes Entered() const = 0;

 private:
  void LoadParameters();
  void Save();
  void AllowSave();
  void OnLinkChanged();

  const EcuMemory memory_;
  FirstWords& firstWords_;
  const MemoryBlock block_;
  QPushButton* save_ = nullptr;
  std::vector<NumberField*> fields_;
  std::optional<QString> loadedFrom_;  // the serial number; none while nothing is loaded
};
