#pragma once

#include <QTableWidget>

#include "apps/common/j1939_client.h"
#include "apps/j1939_viewer/fault_texts.h"

// The active faults on the J1939 bus by their names.
class FaultList : public QTableWidget {
 public:
  FaultList();
  bool HasTexts() const { return texts_.IsOpen(); }

  // `seen` false lets all faults count as not reported.
  void Show(const std::vector<J1939Client::Fault>& faults, bool seen = true);

 private:
  const FaultTexts texts_;
  std::vector<J1939Client::Fault> shown_;
  bool seen_ = true;
};
