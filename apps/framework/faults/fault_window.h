#pragma once

#include <optional>
#include <vector>

#include "apps/common/form.h"
#include "apps/framework/faults/faults.h"
#include "platform/clock.h"

class QPlainTextEdit;
class QTableWidget;

// Lists the control unit's faults, tells how to repair the selected one, clears and reports them.
class frmFaults : public Form {
 public:
  frmFaults(QWidget* parent, const FaultProfile& profile);

 private:
  void Update();
  void UpdateAfterNextCycle();
  void ClearFaults();
  void ShowRepairText();
  void OpenRepairHelp();
  const FaultRecord* Selected() const;

  const FaultProfile& profile_;
  std::vector<FaultRecord> faults_;  // in the order of the grid
  QTableWidget* grid_;
  QPlainTextEdit* repair_;
  int dueCycle_ = 0;
  Timer due_;
};
