#include <gtest/gtest.h>

#include "apps/framework/faults/fault_window.h"
#include "apps/framework/outputs/data_link_form.h"
#include "apps/framework/outputs/relay_form.h"
#include "apps/tractor_abs/abs_faults.h"
#include "apps/tractor_abs/lamps.h"
#include "apps/tractor_abs/tests/truck.h"
#include "apps/tractor_abs/valves.h"
#include "testing/fake_ecu.h"
#include "testing/windows.h"

namespace {

TEST(Pictures, OfAllWindows) {
  absStatus = TruckStatus();
  absStatus.AbsLampStatus = 1;
  absStatus.TrailerLampStatus = 3;
  FakeEcu fake;
  fake.faults = {{.Mid = 136, .Code = 1, .Fmi = 1, .IsSid = 1, .Inactive = 1, .Count = 3},
                 {.Mid = 136, .Code = 254, .Fmi = 14, .IsSid = 1, .Inactive = 0, .Count = 1}};
  const struct {
    const char* name;
    std::function<QWidget*()> open;
  } windows[] = {
      {"faults", [] { return new frmFaults(nullptr, AbsFaults); }},
      {"valves", [] { return new frmValves(nullptr); }},
      {"lamps", [] { return new frmLamps(nullptr); }},
      {"relay", [] { return new frmRelay(nullptr, 1); }},
      {"data_link", [] { return new frmDLink(nullptr); }},
  };
  for (const auto& [name, open] : windows) {
    const std::unique_ptr<QWidget> window(open());
    Pictures(*window, name);
  }
}

}  // namespace
