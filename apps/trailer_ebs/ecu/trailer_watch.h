#pragma once

#include "apps/framework/link/link.h"
#include "libs/rp1210/bytes.h"

class QWidget;

// Knows a trailer again during an upload. The serial number comes only with a connect, which would end the upload; so
// it goes by the trailer's data: VIN, maker, type and date. One without a VIN is never known again.
class TrailerWatch {
 public:
  TrailerWatch();  // reads them

  bool WasLost() const { return link_.WasLost(); }  // since the trailer was last known
  // After a loss it asks. Unknown: the link is lost again.
  LinkWatch::Ecu WhoAnswers(QWidget* window);

 private:
  LinkWatch link_;
  const std::optional<Bytes> data_;
};
