#pragma once

#include <QString>
#include <memory>

struct sqlite3;

// What the data source "HalDurJ1939" says about faults on the J1939 bus.
class FaultTexts {
 public:
  FaultTexts();
  bool IsOpen() const { return database_ != nullptr; }

  QString Name(int spn, int fmi) const;  // empty for an unknown SPN

 private:
  std::shared_ptr<sqlite3> database_;
};
