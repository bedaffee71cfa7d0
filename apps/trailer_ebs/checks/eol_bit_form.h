#pragma once

#include "apps/common/form.h"
#include "apps/trailer_ebs/ecu/commands.h"
#include "platform/clock.h"

class ConnectedTrailer;
class ValueBox;

inline constexpr const char* EolBitFailed = "Setting the end-of-line bit failed.";

// Shows whether the ECU holds the trailer for signed off, and sets that by hand.
class frmSetEOLBit : public Form {
 public:
  frmSetEOLBit(QWidget* parent, ConnectedTrailer& trailer);

 private:
  std::optional<ECU_TrailerNKT::EolBit> ShowStatus();
  void Write(bool passed);

  ConnectedTrailer& trailer_;
  ValueBox* status_;
  Timer refresh_;
};
