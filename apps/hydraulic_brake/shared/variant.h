#pragma once

#include "apps/framework/faults/faults.h"
#include "apps/framework/main_window/main_form.h"
#include "apps/framework/memory/save_memory.h"
#include "apps/framework/outputs/sequence_form.h"
#include "apps/framework/outputs/switch_form.h"
#include "apps/hydraulic_brake/shared/brake_ecu.h"
#include "apps/hydraulic_brake/shared/counters.h"

class frmJEXU;

// All by which the programs for the power brake and for the add-on differ.
struct Variant {
  QString file, title, componentIdTitle;
  std::vector<BrakeEcu> keeps;  // for any other control unit another program takes over

  // Those behind the frames that both have.
  struct Frame {
    const char* title;
    std::vector<Box> boxes;
    bool startsColumn = false;
  };
  std::vector<Frame> frames;
  std::function<void(frmJEXU&)> identified = {}, showOwnValues = {};

  // Its entries, behind those with which the menus of both begin. frmJEXU::Entry has what both offer among them.
  struct Menus {
    std::vector<Item> display, componentTests, parameters, endOfLine, utility;
  };
  std::function<Menus(frmJEXU&)> menus;
  std::vector<Item> ownButtons = {};  // of the toolbar

  FaultProfile faults;
  std::vector<Switch> lamps;
  std::span<const OutputRow> outputs;
  std::vector<CounterGroup> counters;
  MemoryDump dump;  // the serial number follows its heading
  AccessEnd accessEnd;
};
