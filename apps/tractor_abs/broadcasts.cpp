#include "apps/tractor_abs/broadcasts.h"

#include "apps/common/background.h"
#include "apps/common/form.h"
#include "apps/framework/link/commands.h"
#include "apps/framework/link/ecu.h"
#include "apps/tractor_abs/abs_status.h"

void StopBroadcasts() {
  RunInBackground([] { ecu.DisableBroadcast(); });
  ForgetBroadcasts(absStatus);  // also without an answer: if they go on, they tell it again
}

void ResumeBroadcasts() {
  // The next test must find the road speed of now.
  constexpr int UntilToldMs = 600;
  if (Commands::SendOwed({"broadcasts", Commands::BroadcastsMayBeOff, [] { return ecu.EnableBroadcast() == 0; }}))
    Pause(UntilToldMs, IsClosing);
}
