#include "apps/tractor_abs/memorized_data.h"

#include <QVBoxLayout>

#include "apps/framework/windows/buttons.h"
#include "apps/tractor_abs/abs_status.h"
#include "apps/tractor_abs/bit_boxes.h"

frmMemorizedData::frmMemorizedData(QWidget* parent) : Form(parent) {
  setWindowTitle("Memorized Components");
  auto* components = new BitBoxes({}, "chkMemorizedComponent",
                                  {{0, "Over 7 KPH Detected"},
                                   {1, "VSC 1"},
                                   {2, "Engine Data Link"},
                                   {3, "ATC"},
                                   {4, "Retarder Relay"},
                                   {5, "Driveline Retarder"},
                                   {6, "Engine Retarder"},
                                   {7, "Exhaust Retarder"},
                                   {8, "Aux. 1"},
                                   {9, "Aux. 2"},
                                   {10, "Aux. 3"},
                                   {11, "Aux. 4"},
                                   {12, "RSC Trailer Valve"},
                                   {13, "Front Axle - Dif. Valve"},
                                   {14, "Bit 14"},
                                   {15, "Trailer Warning Lamp"}});
  components->Display(absStatus.MemorizedComponents);
  auto* buttons = new QHBoxLayout;
  buttons->addStretch();
  AddButton(buttons, "cmdClose", "&Close", [this] { close(); });
  auto* rows = new QVBoxLayout(this);
  rows->addWidget(components);
  rows->addLayout(buttons);
}
