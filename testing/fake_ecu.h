#pragma once

#include <algorithm>
#include <map>
#include <set>
#include <utility>
#include <vector>

#include "apps/framework/link/commands.h"
#include "apps/framework/link/connection.h"
#include "apps/framework/link/ecu.h"

// Stands in for the link library with a control unit behind it, as long as it lives.
class FakeEcu {
 public:
  FakeEcu() {
    SetConnectionOpen(true);
    SetLinkUp(true);
    SetEcuRecognised(true);
    // As the library: a failed connect, too, must be closed before the next one.
    ecu.Connect = [this](auto&&...) { return std::exchange(open, true) ? 1 : connectResult; };
    ecu.Disconnect = [this] { return open = false, 0; };
    ecu.GetErrorText = [](int, char* buffer, int) { return qstrcpy(buffer, "no answer"), 0; };
    ecu.WasRefused = [] { return 1; };
    ecu.BusMonitorStopRecord = [] { return 1; };
    ecu.FaultLock = ecu.FaultUnlock = [] { return 0; };
    ecu.FaultGetCount = [this] { return int(faults.size()); };
    ecu.FaultGetData = [this](FaultRecord* records) { return std::ranges::copy(faults, records), tellsFaults ? 0 : 1; };
    ecu.ClearAllFaults = [this] { return refuses ? 1 : (faults.clear(), 0); };
    ecu.Tractor_ABS_D_RequestPermission = [this] { return permits ? 0 : 1; };
    ecu.ReadEEPROMData = [this](uint16_t address, uint8_t* low, uint8_t* high) {
      if (unreadable.contains(address)) return 1;
      *low = uint8_t(eeprom[address]);
      *high = uint8_t(eeprom[address] >> 8);
      return 0;
    };
    ecu.WriteEEPROMData = [this](uint16_t address, uint8_t low, uint8_t high) {
      writes.push_back(address);
      if (refuses || locked.contains(address)) return 1;
      eeprom[address] = uint16_t(low | high << 8);
      return 0;
    };
  }
  ~FakeEcu() {
    Commands::Await();
    Commands::ForgiveAll();
    SetSerialNumberReader({});
    ecu = EcuFunctions();
  }

  int connectResult = 0;
  bool open = false, refuses = false, permits = true, tellsFaults = true;
  std::vector<FaultRecord> faults;
  std::map<uint16_t, uint16_t> eeprom;
  std::set<uint16_t> unreadable, locked;  // addresses
  std::vector<uint16_t> writes;
};
