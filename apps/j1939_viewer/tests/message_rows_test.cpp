#include "apps/j1939_viewer/message_rows.h"

#include <gtest/gtest.h>

namespace {

constexpr const char *NoData = "FF FF FF FF FF FF FF FF", *Data = "0F 00 7D FF FF FF FF FF";

struct Case {
  const char* property;
  QVariant value;
  const char* text;
};

TEST(MessageRows, ReadAsTheyAreSentOnTheBus) {
  const Case cases[] = {
      {"ActualEngineTorquePercent", -1, ""},
      {"ActualEngineTorquePercent", 0, "-125 %"},
      {"ActualEngineTorquePercent", 125, "0 %"},
      {"ActualEngineTorquePercent", 254, "Error"},
      {"ActualEngineTorquePercent", 255, "Not available"},
      {"EngineEEC2Message", Data, Data},
      {"TransmissionETC1Message", NoData, NoData},
      {"TransmissionETC2Message", Data, Data},
      {"EngineRetarderTorqueMode", -1, ""},
      {"EngineRetarderTorqueMode", 0, "Low idle governor/no request"},
      {"DrivelineRetarderTorqueMode", 10, "Braking System"},
      {"ExhaustRetarderTorqueMode", 15, "Not available"},
      {"EngineParkingBrakeSwitch", 0, "not set"},
      {"EngineParkingBrakeSwitch", 1, "set"},
      {"EngineParkingBrakeSwitch", 2, "not supported"},
      {"EngineBrakeSwitch", 1, "depressed"},
      {"EngineBrakeSwitch", -1, "not supported"},
      {"BodyControllerATCSwitch", 1, "active"},
      {"BodyControllerATCSwitch", 2, "ATCSwitch"},
      {"BodyControllerABSSwitch", 3, "not supported"},
      {"ATCLampState", 0, "passive"},
      {"ATCLampState", 2, " "},
      {"ABSLampState", 2, "ABSLampState"},
      {"TrailerABSLampState", -1, "TrailerABSLampState"},
      {"ATCSwitch", 1, "active"},
      {"ABSSwitch", 3, "not supported"},
      {"JEXUMessage", Data, Data},
      {"SteerAxleSpeed", -1, "Not available"},
      {"SteerAxleSpeed", 0, "0. kph"},
      {"SteerAxleSpeed", 25727, "100. kph"},
      {"SteerAxleSpeed", 25728, "101. kph"},
      {"SteerAxleSpeed", 0xFE00, "Error"},
      {"SteerAxleSpeed", 0xFFFF, "Not available"},
      {"RelativeSpeedSteerAxleLeft", 125, "0.00 kph"},
      {"RelativeSpeedSteerAxleRight", 0, "-7.81 kph"},
      {"RelativeSpeedRearAxle1Left", 126, "0.06 kph"},
      {"RelativeSpeedRearAxle1Right", 253, "8.00 kph"},
      {"RelativeSpeedRearAxle2Left", 254, "Error"},
      {"RelativeSpeedRearAxle2Right", 141, "1.00kph"},
      {"RelativeSpeedRearAxle2Right", -1, "Not available"},
      {"EngineRequestedTorque", 225, "100 %"},
      {"EngineRetarderRequestedTorque", -1, ""},
      {"DrivelineRetarderRequestedTorque", 25, "-100 %"},
      {"ExhaustRetarderRequestedTorque", 255, "Not available"},
      {"ParkBrakeSwitch", 1, "set"},
      {"BrakeSwitch", 0, "pedal released"},
      {"ParkingBrakeActuator", 1, "actuator active"},
      {"RedLampStatus", 0, "lamp off"},
      {"AmberLampStatus", 1, "lamp on"},
      {"DM1DTC", 513, "DM1DTC 513"},
      {"DM1DTC", -1, ""},
  };
  std::set<QString> shown;
  for (const auto rows : {BrakesReceived(), BrakesSent()})
    for (const auto& row : rows)
      for (const auto& [property, value, text] : cases) {
        if (QString(property) != row.property) continue;
        shown.insert(property);
        EXPECT_EQ(ValueText(row, value), text) << property << " " << value.toString().toStdString();
      }
  EXPECT_EQ(shown.size(), BrakesReceived().size() + BrakesSent().size());
  EXPECT_EQ(shown.size(), 34u);
}

}  // namespace
