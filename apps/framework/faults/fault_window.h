#pragma once

#include <optional>
#include <vector>

#include "apps/common/form.h"
#include "apps/framework/faults/faults.h"
#include "platform/clock.h"

class QAbstractButton;
class QLabel;
class QPlainTextEdit;
class QTableWidget;

// Lists the control unit's faults, tells how to repair the selected one, clears and reports them.
class frmFaults : public Form {
 public:
  frmFaults(QWidget* parent, const FaultProfile& profile);

 private:
  void Update();
  void UpdateAfterNextCycle();
  void UpdateIfDue();
  void ClearFaults();
  bool ListsStored(const std::optional<FaultRecord>& selected);  // of what was to go; or it can't tell
  void ShowRepairText();
  QString UntoldText() const;
  void OpenRepairHelp();
  const FaultRecord* Selected() const;

  const FaultProfile& profile_;
  std::vector<FaultRecord> faults_;    // in the order of the grid
  std::optional<FaultRecord> chosen_;  // the last one
  bool isWhole_ = false;
  QLabel* untold_;
  QTableWidget* grid_;
  QPlainTextEdit* repair_;
  QAbstractButton* clear_;
  std::optional<int> dueCycle_;  // at whose end the list is read again
  Timer due_;
};
