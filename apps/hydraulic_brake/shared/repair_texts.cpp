#include <map>

#include "apps/hydraulic_brake/shared/fault_table.h"

QString PowerBrakeRepairText(int number) {
  static const std::map<int, const char*> Texts = {
      {11,
       "Clean and remove connectors according to the workshop manual.  If fault repeats, call Halvane DURNO customer "
       "support."},
      {21,
       "The amplitude of the wheel sensor signal is too low.  Check the bearing play and the tooth wheel run out.  "
       "Eliminate the root cause for the airgap extension and push the sensor back in afterward.  Check the tooth "
       "wheel for damage (missing teeth, corrosion).  Replace the tooth wheel if necessary."},
      {22, "The wheel sizes or the number of tone ring teeth are different."},
      {23,
       "The amplitude of the wheel sensor signal is too low.  Check the bearing play and the tooth wheel run out.  "
       "Eliminate the root cause for the airgap extension and push the sensor back in afterward.  Check the tooth "
       "wheel for damage (missing teeth, corrosion).  Replace the tooth wheel if necessary.  Check the sensor wiring "
       "and connectors for intermittent contact.  Replace the sensor and/or sensor wiring if necessary.  Clean and "
       "remove connectors according to the workshop manual."},
      {24, "Check the tooth wheel for damage (missing teeth, corrosion). Replace the tooth wheel if necessary."},
      {25,
       "Check the sensor wiring and connectors for intermittent contact.  Start with the sensor and work toward the "
       "ECU.  Clean and remove connectors according to the workshop manual.  Replace the sensor and/or sensor wiring "
       "if necessary."},
      {26,
       "The amplitude of the wheel sensor signal is too low.  Check the bearing play and tooth wheel run out.  Check "
       "for an extremely large airgap.  Eliminate the root cause for the airgap extension and push the sensor back in "
       "afterward.  Check the tooth wheel for damage (missing teeth, corrosion).  Replace the tooth wheel if "
       "necessary.  Check the sensor wiring and connectors for intermittent contact.  Replace the sensor and/or sensor "
       "wiring if necessary."},
      {27, "Check the foundation brakes.  Condition may occur even without system failure."},
      {31,
       "Remove the ECU and check the pressure sensor connections.  Clean and remove connectors according to the "
       "workshop manual.  In case of visual damage on the ECU side, change the ECU, otherwise change the HCU."},
      {41,
       "The parking brake pressure supply valve is shorted to battery.  Check the wiring and the connectors for a "
       "short circuit.  Start with the sensor and work toward the ECU.  Clean and remove connectors according to the "
       "workshop manual.  If fault repeats, call Halvane DURNO customer support."},
      {42,
       "The parking brake pressure supply valve circuit is open.  Check the wiring and the connectors for an open "
       "circuit.  Start with the sensor and work toward the ECU.  Clean and remove connectors according to the "
       "workshop manual.  Replace the coil if necessary.  Check the front axle pump motor fuse and replace it if "
       "broken.  If fault repeats, call Halvane DURNO customer support."},
      {43,
       "The parking brake pressure supply valve is shorted to ground.  Check the wiring and the connectors for "
       "intermittent contact.  Start with the sensor and work toward the ECU.  Clean and remove connectors according "
       "to the workshop manual.  Replace the coil if necessary.  Check the front axle pump motor fuse and replace it "
       "if blown.  If fault repeats, call Halvane DURNO customer support."},
      {51,
       "The parking brake pressure cut-off valve is shorted to battery.  Check the wiring and the connectors for a "
       "short circuit.  Start with the sensor and work toward the ECU.  Clean and remove connectors according to the "
       "workshop manual.  If fault repeats, call Halvane DURNO customer support."},
      {52,
       "The parking brake pressure cut-off valve circuit is open.  Check the wiring and the connectors for an open "
       "circuit.  Start with the sensor and work toward the ECU.  Clean and remove connectors according to the "
       "workshop manual.  Replace the coil if necessary.  Check the rear axle pump motor fuse and replace it if "
       "broken.  If fault repeats, call Halvane DURNO customer support."},
      {53,
       "The parking brake pressure cut-off valve is shorted to ground.  Check the wiring and the connectors for "
       "intermittent contact.  Start with the sensor and work toward the ECU.  Clean and remove connectors according "
       "to the workshop manual.  Replace the coil if necessary.  Check the rear axle pump motor fuse and replace it if "
       "blown.  If further failure occurs, replace the ECU."},
      {61,
       "Check the front axle pump motor circuit for external leakage.  Observe the frequency of the pump motor "
       "operation.  Use Tesmark to actuate the parking brake for about 3 minutes.  If the frequency of the pump motor "
       "operation is significantly less than it was prior to actuating the parking brake valve, change the supply "
       "valve.  If not, change the Relay Valve and Pump System.  If the problem persists, change the HCU.  Clean and "
       "remove connectors according to the workshop manual."},
      {62,
       "Check the rear axle pump motor circuit for external leakage.  Observe the frequency of the pump motor "
       "operation.  Use Tesmark to actuate the parking brake for about 3 minutes.  If the frequency of the pump motor "
       "operation is significantly less than it was prior to actuating the parking brake valve, change the supply "
       "valve.  If not, change the Relay Valve and Pump System.  If the problem persists, change the HCU.  Clean and "
       "remove connectors according to the workshop manual."},
      {63,
       "Check the corresponding pump motor fuse and wiring.  Replace fuse or repair broken wire.  Clean and remove "
       "connectors according to the workshop manual."},
      {64,
       "Check the corresponding pump motor. If the pump motor doesn't run, replace the HCU.  If the pump motor runs "
       "continuously, replace the ECU."},
      {65,
       "1) Check the system voltage using Tesmark.  2) Check the accumulator precharge level of the corresponding "
       "circuit using Tesmark.  Replace the accumulator if necessary.  3) Check the hose and pipes between the master "
       "cylinder reservoir and the HCU reservoir for any flow restrictions.  4) Run the system without the filler cap. "
       " Replace the filler cap if the failure disappears.  5) Bleed the system according to the bleed procedure.  5) "
       "Replace the respective pump.  6) Replace the HCU reservoir.  7) Clean and remove connectors according to the "
       "workshop manual."},
      {66,
       "Check the pump motor current draw of the corresponding circuit.  Current should be less than 30 A.  If the "
       "current is greater than 30 A, replace the HCU.  If the current is less than 30 A, replace the ECU.  Clean and "
       "remove connectors according to the workshop manual."},
      {71,
       "Check the accumulator precharge level of the corresponding circuit by using the special diagnostic service in "
       "Tesmark (Display, Pre-Charge Pressure).  Replace the accumulator if necessary."},
      {81,
       "Check the J1939 bus.  The resistance between CAN_H and CAN_L should be 60 ohms (valid range: 54 - 66 ohms).  "
       "If the measured resistance is 120 ohms, one of the two terminating resistors is missing.  If it is 40 ohms, "
       "three terminating resistors have been installed - one must be removed."},
      {82,
       "One of the messages required by JEXU has not been seen on the J1939 bus.  This message could be from the "
       "engine ECU, the transmission ECU or a retarder ECU.  Check these ECU's for proper connection to the CAN_H and "
       "CAN_L lines and for proper programming to transmit these messages."},
      {91,
       "Check the switch wiring and connectors.  Replace the foot brake switch if necessary.  Clean and remove "
       "connectors according to the workshop manual."},
      {92,
       "Check the pump motor wiring and connectors.  Replace the pump motor if necessary.  Clean and remove connectors "
       "according to the workshop manual."},
      {101,
       "Check the switch wiring and connectors.  Replace the park brake switch if necessary.  Clean and remove "
       "connectors according to the workshop manual."},
      {111,
       "Check the valve supply voltage fuse and wiring.  If the fuse is OK, replace the ECU.  Clean and remove "
       "connectors according to the workshop manual."},
      {113,
       "Check the wiring and connectors of the reference ground at the chassis and the ECU  Check chassis connections "
       "for corrosion and tightness.  Clean and remove connectors according to the workshop manual."},
      {114, "Check the alternator and the battery."},
      {116,
       "No ignition voltage was seen even though the engine speed was higher than 300 rpm for more than 5 seconds.  "
       "Check the ignition fuse of the brake ECU and the wiring."},
      {121,
       "Check the wiring and connections of the ABS warning lamp relay.  Clean and remove connectors according to the "
       "workshop manual.  Replace the relay if necessary."},
      {131,
       "Check the wiring and connections of the brake warning lamp relay.  Clean and remove connectors according to "
       "the workshop manual.  Replace the relay if necessary."},
      {141,
       "Check the wiring and connections of the buzzer relay.  Clean and remove connectors according to the workshop "
       "manual.  Replace the buzzer relay if necessary."},
      {151,
       "Check the wiring and the connections of the relay.  Clean and remove connectors according to the workshop "
       "manual.  Replace the relay if necessary.  If further failure occurs, replace the ECU."},
      {161,
       "Check the wiring and the connections of the Brake Light Signal (BLS).  Clean and remove connectors according "
       "to the workshop manual.  If further failure occurs, replace the ECU."},
      {171,
       "Check the SAHR for correct mechanical functionality.  Check the brake lining for overtravel.  Check for "
       "correct functionality of the travel switch.  Check the pressure level in the SAHR by releasing fluid via the "
       "bleeding screw.  Change supply valve if front axle pump runs continuously.  Change cutoff valve if front axle "
       "pump doesn't run or stops after max. 10 sec.  If components are replaced, clean & remove connectors according "
       "to manual."},
      {172,
       "Check the SAHR for correct mechanical functionality.  Check if the travel switch is always in the applied "
       "position.  Check the SAHR chamber & related piping for leakage.  Check the pressure level in the SAHR at "
       "released position by releasing fluid via the bleeding screw. Change supply valve if front axle pump doesn't "
       "run continuously during this operation. If components are replaced, clean & remove connectors according to "
       "manual."},
      {173,
       "Check the actuation cable between the SAHR and the drive line brake.  Check the SAHR brake lining.  Check "
       "parking brake adjustment."},
      {181,
       "Check the Relay Valve of the corresponding circuit.  Check the brake lines between the Master Cylinder and the "
       "Relay Valve of the corresponding circuit.  Change relay valve in case of brake force differences between the "
       "two circuits.  Bleed the Master Cylinder circuits.  Check brake performance on the dynamometer if possible.  "
       "Plug the ports of the Master Cylinder and check for increased pedal travel.  Change Master Cylinder if "
       "increased pedal travel.  Clean & remove connectors according to manual."},
  };
  const auto text = Texts.find(number);
  return text == Texts.end() ? QString() : text->second;
}
