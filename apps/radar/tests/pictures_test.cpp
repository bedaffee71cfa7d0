#include <QTreeWidget>

#include "apps/common/about_box.h"
#include "apps/common/com_port_form.h"
#include "apps/radar/application_parameters.h"
#include "apps/radar/bus_data_window.h"
#include "apps/radar/dtc_window.h"
#include "apps/radar/dyno_mode.h"
#include "apps/radar/tests/simulated_sensor.h"

namespace {

TEST_F(SimulatedSensor, LooksRight) {
  Pictures(start, "start");
  Pictures(*Identify(), "diagnostics");
  auto* faults = Choose<frmDTCs>("&Diagnostic Trouble Codes");
  faults->findChild<QTreeWidget*>()->topLevelItem(0)->setSelected(true);
  EXPECT_TRUE(Settle());
  Press(*faults, "cmdOutput");
  EXPECT_TRUE(Settle());
  Pictures(*faults, "dtcs");
  faults->close();
  Pictures(*Choose<frmApplicationParams>("&Application Parameters"), "parameters");
  Open<frmApplicationParams>()->close();
  frmApplicationParams later(&start, session, "USO 2.0100");
  EXPECT_TRUE(Settle());
  Picture(later, "parameters_without_air_suspension");
  later.close();
  Pictures(*Choose<frmDynoMode>("&Change to Dyno Mode"), "dyno");
  Press(start, "cmdBusData");
  Pause(5000);
  Pictures(*Open<frmRadarJ1939BusData>(), "bus_data_live");
  for (auto* action : start.findChildren<QAction*>())
    if (QStringList{"&About", "&Adapter Selection"}.contains(action->text())) action->trigger();
  Picture(*Open<frmAbout>(), "about");
  Picture(*Open<frmComPort>(), "adapter_selection");
}

}  // namespace
