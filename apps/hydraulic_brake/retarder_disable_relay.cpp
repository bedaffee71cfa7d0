#include "apps/hydraulic_brake/retarder_disable_relay.h"

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/memory/eeprom_update.h"

namespace {

constexpr int OptionsWord = 101;
constexpr int RelayEnabled = 0x0080, SahrParkBrake = 0x0020, HardwiredParkLamp = 0x0200;
constexpr ChecksumBlock Options = {100, 118, ChecksumBlock::OfWords};

bool IsBarred(int options) { return options & SahrParkBrake && options & HardwiredParkLamp; }

// In the background. With the relay's bit set, the whole block and its checksum; else only its word.
std::optional<Words> ReadOptions() {
  const auto options = ReadEeprom(OptionsWord);
  if (!options) return std::nullopt;
  Words words = {{OptionsWord, *options}};
  if (!(*options & RelayEnabled)) return words;
  for (int address = Options.first; address <= Options.last + 1; ++address) {
    const auto word = address == OptionsWord ? options : ReadEeprom(address);
    if (!word) return std::nullopt;
    words[address] = *word;
  }
  return words;
}

// An update that was cut has set the bit, but left the checksum of before.
bool IsUnfinished(Words words) {
  words[OptionsWord] &= ~RelayEnabled;
  return Options.IsSound(words) && !IsBarred(words[OptionsWord]);
}

}  // namespace

void EnableRetarderDisableRelay(QWidget* window) {
  const Operation operation(window);
  const auto words = InBackground(ReadOptions);
  if (!words || operation.WasLost()) return Dialogs::Say(window, "Unable to read the ECU parameters.", "Read Error");
  const int options = words->at(OptionsWord);
  if (options & RelayEnabled && Options.IsSound(*words))
    Dialogs::Say(window, "Retarder Disable Relay is already enabled.", "Update Not Necessary");
  else if (options & RelayEnabled && !IsUnfinished(*words))
    Dialogs::Message(window,
                     "The relay's bit is set, but the checksum of the ECU parameters is wrong. Nothing was changed.");
  else if (IsBarred(options))
    Dialogs::Say(window,
                 "The SAHR Park Brake and the hardwired Park Lamp are both enabled.  "
                 "The retarder parameter cannot be updated in this case.",
                 "Unable to Update");
  else if (UpdateEeprom(window, {{.address = OptionsWord, .value = RelayEnabled, .mask = RelayEnabled}}, {{Options}}))
    Dialogs::Say(window, "Retarder Disable Relay has been enabled.", "Parameters Updated");
}
