#pragma once

#include "apps/tractor_abs/end_of_line.h"

// Offers the end-of-line procedures of the stability control.
class frmESCMenu : public Form {
 public:
  explicit frmESCMenu(QWidget* parent);

 private:
  void Start(frmEOL::Extent extent);
};
