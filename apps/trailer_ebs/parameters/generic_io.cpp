#include "apps/trailer_ebs/parameters/generic_io.h"

#include "platform/leading_number.h"

namespace {

constexpr int FunctionLength = 110, NamePlace = 51, NameLength = 20;
constexpr double CountsPerBar = 5120, PsiPerBar = 14;

std::vector<FunctionBlock> WithHeightStatus(std::vector<FunctionBlock> functions) {
  functions.insert(functions.end(),
                   {{FCF3, "SwitchInput1", {{1, 1}, {47, 75}, {50, 32}}},
                    {FCF4, "SwitchInput2", {{1, 1}, {47, 75}, {49, 8}, {50, 32}}},
                    {FCF5, "SwitchConjunction", {{1, 4}, {2, 4}, {3, 114}, {4, 115}, {44, 4}}},
                    {FCF6, "if > 10 mph", {{1, 4}, {2, 4}, {3, 51}, {4, 0}, {12, 3}, {13, 144}, {44, 5}}},
                    {FCF7, "generate event", {{1, 4}, {2, 4}, {3, 117}, {4, 116}, {44, 3}, {50, 1}}}});
  return functions;
}

struct SpecialRow {
  const char* caption;
  Settings on, off;
  Settings marks;  // by which it is known
};
// Bit 7 of byte 5 of EOL2 is the switch of the roll stability, and none of theirs.
const SpecialRow SpecialRows[SpecialFunctions::Count] = {
    {.caption = "Hydraulic Pressure Sensor (GIO 1)",
     .on = {{EOL1, 33, 10},
            {EOL1, 34, 54},
            {EOL2, 3, 0x40, 0x40},
            {EOL2, 5, 0x20, 0x7F},
            {EOL5, 30, 147},
            {EOL5, 31, 145}},
     .off = {{EOL2, 3, 0, 0x40}, {EOL2, 5, 0x30, 0x7F}, {EOL5, 30, 0}, {EOL5, 31, 0}},
     .marks = {{EOL1, 33, 10}, {EOL1, 34, 54}, {EOL5, 30, 147}, {EOL5, 31, 145}}},
    {.caption = "Constant Power (GIO 2)",
     .on = {{EOL5, 20, 65}, {EOL5, 21, 161}, {EOL2, 3, 0x01, 0x01}},
     .off = {{EOL5, 21, 0}, {EOL2, 3, 0, 0x01}},
     .marks = {{EOL5, 20, 65}, {EOL5, 21, 161}}},
    {.caption = "Speed Switch (GIO 3)",
     .on = {{EOL2, 1, 1}, {EOL3, 3, 1}, {EOL3, 5, 7}, {EOL5, 1, 177}},
     .off = {{EOL2, 1, 0}, {EOL3, 1, 15}, {EOL3, 2, 10}, {EOL3, 3, 2}, {EOL5, 1, 0}},
     .marks = {{EOL2, 1, 1}, {EOL3, 1, 21}, {EOL3, 2, 0}, {EOL3, 3, 1}, {EOL3, 5, 7}}},
};
const Settings WithAnySpecial = {{EOL5, 39, 209}, {EOL5, 40, 211}, {EOL5, 41, 212}, {EOL3, 35, 3}, {EOL3, 36, 3}};

ParameterBlock DefaultFunction(Block block) {
  ParameterBlock function(block, Bytes(FunctionLength));
  for (const int place : {3, 4, 5, 6, 7, 8, 11, 47}) function.Set(place, 255);
  function.Set(10, 100);
  function.Set(48, 7);
  function.SetText(NamePlace, NameLength, {});
  return function;
}

void StoreSpecial(const SpecialFunctions& special, ParameterSet& set) {
  if (special.speeds) Apply({{EOL3, 1, special.speeds->higher}, {EOL3, 2, special.speeds->lower}}, set);
  for (int function = 0; function < SpecialFunctions::Count; ++function)
    Apply(special.isOn[function] ? SpecialRows[function].on : SpecialRows[function].off, set);
  Apply(WithAnySpecial, set);
}

// Of byte 1 of EOL2 it takes only the speed switch's bit.
void ResetSpecial(ParameterSet& set) {
  const int functions = set[EOL2][1];
  for (const SpecialRow& row : SpecialRows) Apply(row.off, set);
  set[EOL2].Set(1, functions, 0xFE);
}

void StoreApplication(const GioApplication& application, ParameterSet& set) {
  Apply(application.settings, set);
  for (const auto& [block, name, bytes] : application.functions) {
    for (const auto& [place, value] : bytes) set[block].Set(place, value);
    set[block].SetText(NamePlace, NameLength, name);
  }
}

int LiftAxleCounts(int psi) { return int(RoundHalfToEven(psi / PsiPerBar * CountsPerBar)); }

}  // namespace

const std::vector<GioApplication>& GioApplications() {
  static const std::vector<GioApplication> applications = {
      {.caption = "PELQ Tire Inflation",
       .settings = {{EOL2, 8, 6},
                    {EOL2, 2, 128},
                    {EOL5, 20, 65},
                    {EOL5, 39, 209},
                    {EOL5, 40, 211},
                    {EOL5, 41, 212},
                    {EOL5, 103, 161}},
       .functions = {{FCF7, "Tire Inflation sys", {{1, 1}, {47, 41}, {50, 37}}},
                     {FCF8,
                      "Wheel end over temp",
                      {{1, 4}, {3, 118}, {14, 3}, {40, 0}, {41, 120}, {47, 40}, {50, 33}}}}},
      {.caption = "Tag Axle (Rear Suspension Dump)",
       .settings =
           {{EOL2, 7, 0xF8, 0xF8}, {EOL3, 35, 7}, {EOL3, 38, 0}, {EOL5, 20, 0}, {EOL5, 89, 179}, {EOL5, 99, 177}},
       .functions = {{FCF1,
                      "Tag Axle Control 1",
                      {{1, 4},
                       {2, 4},
                       {3, 0},
                       {4, 48},
                       {12, 10},
                       {13, 192},
                       {16, 5},
                       {17, 220},
                       {18, 5},
                       {19, 170},
                       {42, 0},
                       {43, 1},
                       {44, 5},
                       {50, 16}}},
                     {FCF2, "Tag Axle Control 2", {{1, 3}, {2, 4}, {4, 49}, {12, 19}, {13, 136}, {44, 5}, {50, 16}}},
                     {FCF3, "Tag Axle Control 3", {{1, 4}, {2, 4}, {3, 40}, {4, 41}, {44, 8}}},
                     {FCF4,
                      "Tag Axle Control 4",
                      {{1, 4},
                       {2, 4},
                       {3, 42},
                       {4, 0},
                       {14, 2},
                       {15, 2},
                       {16, 0},
                       {17, 2},
                       {20, 3},
                       {21, 149},
                       {22, 2},
                       {23, 222},
                       {44, 4},
                       {50, 16}}},
                     {FCF5, "Tag Axle Control 5", {{1, 4}, {2, 4}, {3, 41}, {4, 43}, {44, 3}, {47, 49}, {50, 32}}}},
       .tip = "GIO3, single port Y-cable"},
      {.caption = "Reverse Light",
       .settings = {{EOL2, 8, 0x02, 0x02}, {EOL5, 20, 0}, {EOL5, 105, 65}},
       .functions = {{FCF7, "Reverse Light", {{1, 5}, {2, 4}, {3, 255}, {4, 50}, {11, 14}, {44, 6}, {50, 48}}}}},
      {.caption = "Tank Pressure",
       .settings = {{EOL5, 20, 0}},
       .functions =
           {{FCF6,
             "Tank Pressure",
             {{1, 4}, {3, 5}, {4, 255}, {14, 2}, {16, 103}, {17, 115}, {18, 89}, {19, 167}, {47, 39}, {50, 48}}}}},
      {.caption = "Car Hauler Height Status with Events",
       .settings = {{EOL2, 7, 224},
                    {EOL2, 8, 3},
                    {EOL5, 39, 0},
                    {EOL5, 40, 0},
                    {EOL5, 41, 0},
                    {EOL5, 91, 145},
                    {EOL5, 94, 177}},
       .functions = WithHeightStatus({})},
      {.caption = "Car Hauler Height Status with Events and PELQ",
       .settings =
           {{EOL2, 7, 248}, {EOL2, 8, 3}, {EOL2, 3, 0x40, 0x40}, {EOL5, 91, 145}, {EOL5, 94, 177}, {EOL5, 85, 161}},
       .functions = WithHeightStatus(
           {{FCF1, "Tire Inflation sys", {{1, 1}, {47, 41}, {50, 37}}},
            {FCF2, "Wheel end over temp", {{1, 4}, {3, 112}, {14, 3}, {40, 0}, {41, 20}, {47, 40}, {50, 33}}}})},
      {.caption = "Lift Axle",
       .settings = {{EOL2, 2, 128},
                    {EOL2, 7, 248},
                    {EOL2, 8, 1},
                    {EOL3, 35, 3},
                    {EOL3, 36, 3},
                    {EOL5, 93, 145},
                    {EOL5, 96, 161},
                    {EOL5, 98, 147}},
       .functions =
           {{FCF1,
             "Pres and Speed Check",
             {{1, 4}, {2, 4}, {3, 1}, {4, 0}, {14, 2}, {15, 2}, {20, 0}, {21, 114}, {22, 0}, {23, 102}, {44, 3}}},
            {FCF2, "Auto Lowering", {{1, 4}, {2, 4}, {3, 88}, {4, 96}, {44, 4}, {50, 4}}},
            {FCF3,
             "Lift Axle",
             {{1, 4}, {2, 4}, {3, 92}, {4, 117}, {15, 2}, {20, 0}, {21, 2}, {44, 3}, {47, 42}, {48, 7}, {50, 36}}},
            {FCF4, "Light Out", {{1, 4}, {2, 0}, {3, 114}}},
            {FCF5,
             "Inverting",
             {{1, 3},
              {2, 4},
              {4, 88},
              {9, 7},
              {10, 208},
              {14, 2},
              {16, 11},
              {17, 184},
              {18, 7},
              {19, 208},
              {44, 4},
              {49, 64},
              {50, 8}}},
            {FCF6, "Lift/Lower Check", {{1, 4}, {2, 4}, {3, 100}, {4, 113}, {44, 8}}}},
       .tip = "GIO1, single port Y-cable"},
  };
  return applications;
}

const char* SpecialFunctions::Caption(int function) { return SpecialRows[function].caption; }

bool SpecialFunctions::Fits(int function, const ParameterSet& set) {
  return Fit(SpecialRows[function].on, set) && Fit(WithAnySpecial, set);
}

SpecialFunctions SpecialFunctions::In(const ParameterSet& set) {
  SpecialFunctions special;
  for (int function = 0; function < Count; ++function)
    special.isOn[function] = Fits(function, set) && AreSet(SpecialRows[function].marks, set);
  return special;
}

bool HoldsGenericIo(const ParameterSet& set) {
  return set[EOL2].IsPresent() && set[EOL3].IsPresent() && set[EOL5].IsPresent();
}

bool HasFunctions(const ParameterSet& set) {
  for (int block = FCF1; block <= FCF8; ++block)
    if (set[block].IsPresent() && set[block] != DefaultFunction(Block(block))) return true;
  return false;
}

ParameterSet GioChoices::LaidOver(ParameterSet set) const {
  if (!HoldsGenericIo(set)) return set;
  for (int block = FCF1; block <= FCF8; ++block) set[block] = DefaultFunction(Block(block));
  Apply({{EOL5, 83, 0}, {EOL5, 84, 0}, {EOL3, 35, 3}, {EOL3, 36, 3}, {EOL3, 38, 1}}, set);

  if (special) StoreSpecial(*special, set);
  if (application == LiftAxleApplication) {
    set[FCF1].SetWord(16, LiftAxleCounts(liftAxlePsi.higher));
    set[FCF1].SetWord(18, LiftAxleCounts(liftAxlePsi.lower));
  }

  for (int place = 85; place <= 108; ++place) set[EOL5].Set(place, 255);
  Apply({{EOL2, 7, 0}, {EOL2, 8, 0}}, set);
  if (application) StoreApplication(GioApplications()[*application], set);
  if (!special) ResetSpecial(set);

  // This bit declares an air suspension.
  if (ConfigurationOf(set).hasMechanicalSuspension) set[EOL2].Set(5, 0, 0x10);
  return set;
}

int LiftAxlePsi(int counts) { return int(std::lround(counts / CountsPerBar * PsiPerBar)); }
