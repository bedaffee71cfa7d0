#include <map>

#include "apps/hydraulic_abs_addon/add_on_faults.h"
#include "apps/hydraulic_brake/shared/fault_table.h"

QString AddOnRepairText(int number) {
  static const std::map<int, const char*> OwnTexts = {
      {11, "Replace the ECU (electronic control unit)."},
      {23,
       "The amplitude of the wheel sensor signal is too low.  Check the bearing play and the tooth wheel run out.  "
       "Eliminate the root cause for the airgap extension and push the sensor back in afterward.  Check the tooth "
       "wheel for damage (missing teeth, corrosion).  Replace the tooth wheel if necessary.  Check the sensor wiring "
       "and connectors for intermittent contact.  Replace the sensor and/or sensor wiring if necessary."},
      {25,
       "Check the sensor wiring and connectors for intermittent contact.  Replace the sensor and/or sensor wiring if "
       "necessary."},
      {31,
       "Remove the ECU and check the pressure sensor connections.  In case of visual damage on the ECU side, change "
       "the ECU, otherwise change the HCU."},
      {41,
       "The parking brake pressure supply valve is shorted to battery.  Check the wiring and the connectors for a "
       "short circuit.  If further failure occurs, replace the ECU."},
      {42,
       "The parking brake pressure supply valve circuit is open.  Check the wiring and the connectors for an open "
       "circuit.  Replace the coil if necessary.  Check the front axle pump motor fuse and replace it if broken.  If "
       "further failure occurs, replace the ECU."},
      {43,
       "The parking brake pressure supply valve is shorted to ground.  Check the wiring and the connectors for "
       "intermittent contact.  Replace the coil if necessary.  Check the front axle pump motor fuse and replace it if "
       "blown.  If further failure occurs, replace the ECU."},
      {51,
       "The parking brake pressure cut-off valve is shorted to battery.  Check the wiring and the connectors for a "
       "short circuit.  If further failure occurs, replace the ECU."},
      {52,
       "The parking brake pressure cut-off valve circuit is open.  Check the wiring and the connectors for an open "
       "circuit.  Replace the coil if necessary.  Check the rear axle pump motor fuse and replace it if broken.  If "
       "further failure occurs, replace the ECU."},
      {53,
       "The parking brake pressure cut-off valve is shorted to ground.  Check the wiring and the connectors for "
       "intermittent contact.  Replace the coil if necessary.  Check the rear axle pump motor fuse and replace it if "
       "blown.  If further failure occurs, replace the ECU."},
      {61,
       "Check the front axle pump motor circuit for external leakage.  Observe the frequency of the pump motor "
       "operation.  Use Tesmark to actuate the parking brake for about 3 minutes.  If the frequency of the pump motor "
       "operation is significantly less than it was prior to actuating the parking brake valve, change the supply "
       "valve.  If not, change the Relay Valve and Pump System.  If the problem persists, change the HCU."},
      {62,
       "Check the rear axle pump motor circuit for external leakage.  Observe the frequency of the pump motor "
       "operation.  Use Tesmark to actuate the parking brake for about 3 minutes.  If the frequency of the pump motor "
       "operation is significantly less than it was prior to actuating the parking brake valve, change the supply "
       "valve.  If not, change the Relay Valve and Pump System.  If the problem persists, change the HCU."},
      {63, "Check the corresponding pump motor fuse and wiring.  Replace fuse or repair broken wire."},
      {65,
       "1) Check the accumulator precharge level of the corresponding circuit using Tesmark.  Replace the accumulator "
       "if necessary.  2) Check the hose and pipes between the master cylinder reservoir and the HCU reservoir for any "
       "flow restrictions.  3) Run the system without the filler cap.  Replace the filler cap if the failure "
       "disappears.  4) Bleed the system according to the bleed procedure.  5) Replace the respective pump.  6) "
       "Replace the HCU reservoir.  7) Replace the HCU."},
      {66,
       "Check the pump motor current draw of the corresponding circuit.  Current should be less than 30 A.  If the "
       "current is greater than 30 A, replace the HCU.  If the current is less than 30 A, replace the ECU."},
      {91, "Check the switch wiring and connectors.  Replace the foot brake switch if necessary."},
      {92, "Check the pump motor wiring and connectors.  Replace the pump motor if necessary."},
      {101, "Check the switch wiring and connectors.  Replace the park brake switch if necessary."},
      {111, "Check the valve supply voltage fuse and wiring.  If the fuse is OK, replace the ECU."},
      {113, "Check the wiring and connectors of the ECU ground and reference ground."},
      {121, "Check the wiring and connections of the ABS warning lamp.  Replace the lamp if necessary."},
      {131, "Check the wiring and connections of the brake warning lamp.  Replace the lamp if necessary."},
      {141, "Check the wiring and connections of the buzzer.  Replace the buzzer if necessary."},
      {151,
       "Check the wiring and the connections of the relay.  Replace the relay if necessary.  If further failure "
       "occurs, replace the ECU."},
      {161,
       "Check the wiring and the connections of the Brake Light Signal (BLS).  If further failure occurs, replace the "
       "ECU."},
      {171,
       "Check the SAHR for correct mechanical functionality.  Check the brake lining for overtravel.  Check if the "
       "travel switch is always in the released position.  Check the pressure supply and cut-off valves."},
      {172,
       "Check the SAHR for correct mechanical functionality.  Check if the travel switch is always in the applied "
       "position.  Check  the SAHR chamber for leakage.  Check the pressure supply and cut-off valves.  Check the "
       "brake line to the SAHR."},
      {173, "Check the actuation cable between the SAHR and the drive line brake.  Check the SAHR brake lining."},
      {181,
       "Check the Relay Valve of the corresponding circuit.  Check the brake lines between the Master Cylinder and the "
       "Relay Valve of the corresponding circuit.  Check the bleeding condition of the Master Cylinder circuit.  Check "
       "the brake performance on the dynamometer if possible.  Plug the ports of the Master Cylinder and check for "
       "increased pedal travel."},
  };
  const auto text = OwnTexts.find(number);
  return text == OwnTexts.end() ? PowerBrakeRepairText(number) : text->second;
}
