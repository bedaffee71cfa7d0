#include "apps/hydraulic_brake/retarder_disable_relay.h"

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/memory/eeprom_update.h"

namespace {

constexpr int OptionsWord = 101;
constexpr int RelayEnabled = 0x0080, SahrParkBrake = 0x0020, HardwiredParkLamp = 0x0200;
constexpr ChecksumBlock Options = {100, 118, ChecksumBlock::OfWords};

}  // namespace

void EnableRetarderDisableRelay(QWidget* window) {
  const Operation operation(window);
  const auto word = InBackground([] { return ReadEeprom(OptionsWord); });
  if (!word || operation.WasLost())
    Dialogs::Say(window, "Unable to read the ECU parameters.", "Read Error");
  else if (*word & RelayEnabled)
    Dialogs::Say(window, "Retarder Disable Relay is already enabled.", "Update Not Necessary");
  else if (*word & SahrParkBrake && *word & HardwiredParkLamp)
    Dialogs::Say(window,
                 "The SAHR Park Brake and the hardwired Park Lamp are both enabled.  "
                 "The retarder parameter cannot be updated in this case.",
                 "Unable to Update");
  else if (UpdateEeprom(window, {{.address = OptionsWord, .value = RelayEnabled, .mask = RelayEnabled}}, {{Options}}))
    Dialogs::Say(window, "Retarder Disable Relay has been enabled.", "Parameters Updated");
}
