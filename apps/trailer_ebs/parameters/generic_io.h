#pragma once

#include "apps/trailer_ebs/parameters/parameter_set.h"

// What the generic inputs and outputs can be made to do, and the bytes that make them.

struct FunctionBlock {
  Block block;
  const char* name;
  std::vector<std::pair<int, int>> bytes;  // place and value; the others keep their defaults
};

struct GioApplication {
  const char* caption;
  Settings settings;
  std::vector<FunctionBlock> functions;
  const char* tip = "";
};
const std::vector<GioApplication>& GioApplications();
constexpr int LiftAxleApplication = 6;

struct ValuePair {
  int higher, lower;
};

// Of an engine application; they can be combined with each other and with an application.
struct SpecialFunctions {
  enum Function { HydraulicSensor, ConstantPower, SpeedSwitch, Count };
  static const char* Caption(int function);
  static bool Fits(int function, const ParameterSet& set);
  static SpecialFunctions In(const ParameterSet& set);

  std::array<bool, Count> isOn{};
  std::optional<ValuePair> speeds = {};  // km/h, to turn on and off; nothing: those of the set
};

struct GioChoices {
  std::optional<int> application = {};
  ValuePair liftAxlePsi = {};  // to lower and to lift it
  std::optional<SpecialFunctions> special = {};

  // All eight function blocks are made anew, for they can't be read. Unless HoldsGenericIo, it changes nothing.
  ParameterSet LaidOver(ParameterSet set) const;
};

bool HoldsGenericIo(const ParameterSet& set);  // all the blocks that switch and connect the functions
bool HasFunctions(const ParameterSet& set);    // one of its function blocks does something

// The lift axle's pressures count in 1/5120 bar, and a bar as 14 psi.
int LiftAxlePsi(int counts);
