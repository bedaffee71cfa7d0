#include "apps/tractor_abs/broadcasts.h"

#include "apps/common/background.h"
#include "apps/common/form.h"
#include "apps/framework/link/commands.h"
#include "apps/framework/link/ecu.h"

void StopBroadcasts() {
  RunInBackground([] { ecu.DisableBroadcast(); });
}

void ResumeBroadcasts() {
  // The next test must find the road speed of now.
  constexpr int UntilToldMs = 600;
  if (Commands::SendOwed({"broadcasts", Commands::BroadcastsMayBeOff, [] { return ecu.EnableBroadcast() == 0; }}))
    Pause(UntilToldMs, IsClosing);
}
