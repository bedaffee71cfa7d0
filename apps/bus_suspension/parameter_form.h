#pragma once

#include <optional>
#include <vector>

#include "apps/bus_suspension/loaded_block.h"
#include "apps/common/form.h"
#include "libs/rp1210/bytes.h"

class NumberField;
class QComboBox;
class QTabWidget;
struct ParameterRow;

// Edits the parameters of the control unit or of the parameter file, and prints, saves or writes them.
class frmParameters : public Form {
 public:
  enum class Source { Ecu, File };
  // Beside the other windows. One that is open keeps its entries, unless they are from the other source or the
  // control unit holds another block by now.
  static void Open(QWidget* parent, Source source);
  static void ReadAgainIfOpen(QWidget* parent);  // one that shows the control unit's block

  explicit frmParameters(QWidget* parent);

 private:
  struct Control {
    const ParameterRow& row;
    QComboBox* list = nullptr;  // of a switch
    NumberField* number = nullptr;
  };
  QWidget* AddControl(const ParameterRow& row);
  bool CheckNumbers();
  void ShowParameters(const std::optional<Bytes>& block);
  void AllowButtons();

  std::optional<Bytes> CollectParameters();  // checked, and behind the access lock
  void Print();
  void SaveToFile();
  void WriteToEcu();

  QTabWidget* pages_;
  std::vector<Control> controls_;
  QPushButton *save_, *write_;
  std::optional<LoadedBlock> fromEcu_;  // nothing: the parameters are from the file
  std::optional<Bytes> block_;          // as last loaded or written
};
