#include "apps/tractor_abs/broadcasts.h"

#include "apps/common/form.h"
#include "apps/framework/link/broadcasts.h"
#include "apps/tractor_abs/abs_status.h"

namespace {

const Broadcasts Own = {
    .forget = [] { ForgetBroadcasts(absStatus); },
    .areHeard = [] { return absStatus.AbsLampStatus != NotMeasured || absStatus.BatteryVoltage != NotMeasured; }};

}  // namespace

void StopBroadcasts() { Own.Stop(); }

void ResumeBroadcasts() {
  // The next test must find the road speed of now.
  constexpr int UntilToldMs = 600;
  if (Own.Resume()) Pause(UntilToldMs, IsClosing);
}
