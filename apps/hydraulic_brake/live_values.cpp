#include "apps/hydraulic_brake/live_values.h"

#include "apps/hydraulic_brake/shared/main_window.h"

namespace {

const StateTexts Travel = {{"Released", Qt::white}, {"Applied", Qt::green}, {"Error", {}}};
// The blank tells this "OK" from the button's, which is another word in Spanish.
const StateTexts FluidLevel = {{"OK ", Qt::green}, {"Low", Qt::red}, {"Error", {}}};

// The position of a switch, by its raw reading.
struct Position {
  int least, most;
  const char* text;
  Qt::GlobalColor colour = Qt::white;
};
constexpr Position FootBrake[] = {{20, 60, "Off", Qt::red}, {210, 300, "On", Qt::green}};
constexpr Position InitialParkBrake[] = {{2600, 6500, "Applied"}, {1200, 2000, "Center"}, {400, 700, "Released"}};
constexpr Position EnhancedParkBrake[] = {{300, 900, "Applied"}, {2500, 6500, "Center"}, {1100, 2100, "Released"}};

StateText PositionOf(std::span<const Position> positions, int reading) {
  if (reading == NotMeasured) return {"N/A", {}};
  for (const auto& [least, most, text, colour] : positions)
    if (reading >= least && reading <= most) return {text, colour};
  return {"Out of range", {}};
}

// KOPB0004 tells on and off the other way round.
int SecondaryBrakeState() {
  const int state = brakeStatus.SecondaryBrakeState;
  return CompareRevision("KOPB0004") == 0 && (state == 0 || state == 1) ? 1 - state : state;
}

void ShowIfFitted(frmJEXU& window, const char* box, bool isFitted, int state) {
  window.EnableBox(box, isFitted);
  isFitted ? window.DisplayState(box, OnOff, state) : window.Display(box, {});
}

void ShowSwitches(frmJEXU& window) {
  const auto& options = window.Options();
  ShowIfFitted(window, "txtSecondaryBrake", options.hasSecondaryBrake, SecondaryBrakeState());
  window.DisplayState("txtLowFluid", FluidLevel, brakeStatus.LowFluidState);
  window.DisplayState("txtPBStatus", Travel, brakeStatus.ParkBrakeTravelState);

  // The same reading is "Applied" in one design and "Released" in the other.
  const auto isEnhanced = options.hasEnhancedParkBrakeSwitch;
  const auto parking = PositionOf(isEnhanced == true ? EnhancedParkBrake : InitialParkBrake,
                                  isEnhanced.has_value() ? brakeStatus.ParkBrakeSwitchRaw : NotMeasured);
  window.Display("txtParkingBrake", T(parking.text), parking.colour);
  const int pedal = brakeStatus.FootBrakeSwitchRaw;
  const auto foot = PositionOf(FootBrake, pedal);
  window.Display("txtFootBrake", pedal == NotMeasured ? T(foot.text) : foot.text, foot.colour);
}

void ShowAtc(frmJEXU& window) {
  constexpr int Disabled = 3;
  const auto& status = brakeStatus;
  const int engine = status.AtcEngineState;
  window.SetPanel(2, engine == NotMeasured ? QString() : T(engine == Disabled ? "ATC Disabled" : "ATC Enabled"));
  ShowIfFitted(window, "txtATCSwitch", status.AtcFitted, status.AtcSwitchState);
  ShowIfFitted(window, "txtATCBrake", status.AtcFitted, status.AtcBrakeState);
  ShowIfFitted(window, "txtATCEngine", status.AtcFitted, engine);
  window.DisplayState("txtATCLamp", OnOff, status.AtcLampState, Qt::yellow);
}

QString Psi(int pressure) { return pressure == NotMeasured ? T("N/A") : QString::number(pressure); }

}  // namespace

std::vector<Variant::Frame> PowerBrakeFrames() {
  return {{.title = "Control Status",
           .boxes = {{"txtPBStatus", "PB Travel Switch"},
                     {"txtABSBrake", "ABS Brake"},
                     {"txtABSRetarder", "ABS Retarder"},
                     {"txtATCBrake", "ATC Brake"},
                     {"txtATCEngine", "ATC Engine"}}},
          {.title = "Switches",
           .boxes = {{"txtSecondaryBrake", "Secondary Brake"},
                     {"txtLowFluid", "Brake Fluid"},
                     {.name = "txtParkingBrake", .label = "Parking Brake", .characters = 13},
                     {"txtFootBrake", "Foot Brake"},
                     {"txtATCSwitch", "ATC"}},
           .startsColumn = true},
          {"Lamps", {{"txtABSLamp", "ABS"}, {"txtATCLamp", "ATC"}, {"txtBrakeLamp", "Brake"}}},
          {"Pressure (psi)", {{"txtFAPressure", "Front Axle"}, {"txtRAPressure", "Rear Axle"}}}};
}

void ShowPowerBrakeValues(frmJEXU& window) {
  ShowSwitches(window);
  ShowAtc(window);
  window.DisplayState("txtBrakeLamp", OnOff, brakeStatus.BrakeLampState, Qt::yellow);
  window.Display("txtFAPressure", Psi(brakeStatus.FrontAxlePressure));
  window.Display("txtRAPressure", Psi(brakeStatus.RearAxlePressure));
}
