#pragma once

#include "apps/common/dialogs.h"
#include "apps/common/form.h"
#include "apps/tractor_abs/tests/truck.h"
#include "testing/fake_ecu.h"
#include "testing/windows.h"

inline FaultRecord Fault(int code, int fmi, bool inactive = false) { return {136, code, fmi, 1, inactive, 1}; }

// A tractor ABS behind the link library, with everything fitted. It notes what it was sent and what the technician
// read, and time runs as fast as the windows wait.
struct FakeAbs : FakeEcu {
  FakeAbs() {
    qputenv("CUPS_SERVER", "/nowhere");  // reports become files
    absStatus = TruckStatus();
    ecu.ReadRAMData = [this](uint8_t address, uint8_t* low, uint8_t* high) {
      if (!ram.contains(address)) return 1;
      *low = uint8_t(ram[address]);
      *high = uint8_t(ram[address] >> 8);
      return 0;
    };
    const auto take = [this](int command) { return sent.push_back(command), refuses ? 1 : 0; };
    ecu.Tractor_ESCRequest = ecu.Tractor_ABS_D_MiscComponentCtl2 = take;
    ecu.DLL_ECU_ActivateValve = [take](const ValveCommand* command) {
      return take(command->Code << 16 | command->Param1 << 8 | command->Param2);
    };
    Dialogs::answers.message = [this](const Dialogs::Shown& shown) {
      messages << shown.title + ": " + shown.text;
      return agrees;
    };
  }
  ~FakeAbs() { Dialogs::answers = {}; }

  std::map<uint8_t, uint16_t> ram;  // a word that isn't there can't be read
  bool agrees = true;
  std::vector<int> sent;
  QStringList messages;
  DrivenClock clock;
};
