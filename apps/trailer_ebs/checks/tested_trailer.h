#pragma once

#include "apps/trailer_ebs/ecu/connected_trailer.h"

class QDialog;

constexpr const char* NoTrailerEbs = "No trailer EBS was identified. The test has ended.";

// Keeps a test's window to the trailer at which it was opened. The window asks before it sends or records anything.
class TestedTrailer {
 public:
  TestedTrailer(QDialog* window, ConnectedTrailer& trailer)
      : window_(window), trailer_(trailer), known_(trailer.Known()) {}

  // When the link is back after a loss it connects anew. Unless the same trailer EBS answers, it says so and closes the
  // window.
  bool IsThere();

 private:
  QDialog* const window_;
  ConnectedTrailer& trailer_;
  const KnownEcu known_;
  bool isGone_ = false;
};
