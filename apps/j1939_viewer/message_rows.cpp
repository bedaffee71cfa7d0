#include "apps/j1939_viewer/message_rows.h"

#include <QLocale>

namespace {

constexpr int Missing = -1;
constexpr const char *Error = "Error", *NotAvailable = "Not available";

QString State(const QVariant& value, const MessageRow& row) {
  const int state = value.toInt();
  const char* text = row.texts[state == 0 || state == 1 ? state : 2];
  return state == 3 || !text ? "not supported" : text;
}

QString TorqueMode(const QVariant& value, const MessageRow&) {
  constexpr const char* Modes[] = {
      "Low idle governor/no request",
      "Accelerator pedal/operator selection",
      "Cruise Control",
      "PTO governor",
      "Road speed governor",
      "ASR Control",
      "Transmission Control",
      "ABS control",
      "Torque limiting",
      "High speed governor",
      "Braking System",
      "Remote accelerator",
      "not defined",
      "not defined",
      "Other",
      NotAvailable,
  };
  const int mode = value.toInt();
  return mode >= 0 && mode < int(std::size(Modes)) ? Modes[mode] : "";
}

QString MessageText(const QVariant& value, const MessageRow&) { return value.toString(); }

// A byte whose two highest values are no numbers.
struct Scale {
  double perBit, offset;
  int decimals;
  const char* missing;
};
QString Number(const QVariant& value, const Scale& scale, const char* unit) {
  const int raw = value.toInt();
  if (raw == Missing) return scale.missing;
  if (raw == 254) return Error;
  if (raw == 255) return NotAvailable;
  return QLocale().toString(raw * scale.perBit + scale.offset, 'f', scale.decimals) + unit;
}

QString Torque(const QVariant& value, const MessageRow& row) { return Number(value, {1, -125, 0, ""}, row.texts[0]); }

QString RelativeSpeed(const QVariant& value, const MessageRow& row) {
  return Number(value, {1 / 16., -7.8125, 2, NotAvailable}, row.texts[0]);
}

// 1/256 km/h, shown whole.
QString AxleSpeed(const QVariant& value, const MessageRow& row) {
  const int raw = value.toInt();
  if (raw == Missing || raw >= 0xFF00) return NotAvailable;
  if (raw >= 0xFE00) return Error;
  return QString::number((raw + 128) / 256) + QLocale().decimalPoint() + row.texts[0];
}

QString FaultCode(const QVariant& value, const MessageRow& row) {
  return value.toInt() == Missing ? QString() : row.texts[0] + value.toString();
}

// clang-format off
constexpr MessageRow Received[] = {
    {"Electronic Engine Controller #1", "Engine #1", "ActualEngineTorquePercent",
     "Actual Engine Percent Torque", Torque, {" %"}},
    {"Electronic Engine Controller #2", "Engine #1", "EngineEEC2Message", "Message Data", MessageText},
    {"Electronic Transmission Controller #1", "Transmission #1", "TransmissionETC1Message",
     "Message Data", MessageText},
    {"Electronic Transmission Controller #2", "Transmission #1", "TransmissionETC2Message",
     "Message Data", MessageText},
    {"Electronic Retarder Controller #1", "Engine Retarder", "EngineRetarderTorqueMode",
     "Retarder Torque Mode", TorqueMode},
    {"Electronic Retarder Controller #1", "Driveline Retarder", "DrivelineRetarderTorqueMode",
     "Retarder Torque Mode", TorqueMode},
    {"Electronic Retarder Controller #1", "Engine Exhaust Retarder", "ExhaustRetarderTorqueMode",
     "Retarder Torque Mode", TorqueMode},
    {"Cruise Control/Vehicle Speed", "Engine #1", "EngineParkingBrakeSwitch",
     "Parking Brake Switch", State, {"not set", "set"}},
    {"", "Global", "EngineBrakeSwitch", "Brake Switch", State, {"released", "depressed"}},
    {"Electronic Brake Controller #1", "Body Controller", "BodyControllerATCSwitch",
     "ASR Off-Road Switch", State, {"passive", "active", "ATCSwitch"}},
    {"", "Body Controller", "BodyControllerABSSwitch",
     "ABS Off-Road Switch", State, {"passive", "active", "ABSSwitch"}},
};

constexpr MessageRow Sent[] = {
    {"Electronic Brake Controller #1", "Global", "ATCLampState",
     "ATC/ASR Lamp State", State, {"passive", "active", " "}},
    {"", "Global", "ABSLampState", "ABS/EBS Amber Warning Lamp State", State, {"passive", "active", "ABSLampState"}},
    {"", "Global", "TrailerABSLampState",
     "ABS Trailer Warning Lamp State", State, {"passive", "active", "TrailerABSLampState"}},
    {"", "Global", "ATCSwitch", "ASR Off-Road Switch", State, {"passive", "active", "ATCSwitch"}},
    {"", "Global", "ABSSwitch", "ABS Off-Road Switch", State, {"passive", "active", "ABSSwitch"}},
    {"Hydraulic Braking System", "Global", "JEXUMessage", "Message Data", MessageText},
    {"Wheel Speed Information", "Global", "SteerAxleSpeed", "Steer Axle Speed", AxleSpeed, {" kph"}},
    {"", "Global", "RelativeSpeedSteerAxleLeft", "Left Front relative speed", RelativeSpeed, {" kph"}},
    {"", "Global", "RelativeSpeedSteerAxleRight", "Right Front relative speed", RelativeSpeed, {" kph"}},
    {"", "Global", "RelativeSpeedRearAxle1Left", "Left Rear relative speed", RelativeSpeed, {" kph"}},
    {"", "Global", "RelativeSpeedRearAxle1Right", "Right Rear relative speed", RelativeSpeed, {" kph"}},
    {"", "Global", "RelativeSpeedRearAxle2Left", "Left 3rd relative speed", RelativeSpeed, {" kph"}},
    {"", "Global", "RelativeSpeedRearAxle2Right", "Right 3rd relative speed", RelativeSpeed, {"kph"}},
    {"Torque/Speed Control #1", "Engine", "EngineRequestedTorque", "Requested Torque", Torque, {" %"}},
    {"Torque/Speed Control #1", "Retarder-Engine", "EngineRetarderRequestedTorque", "Requested Torque", Torque, {" %"}},
    {"Torque/Speed Control #1", "Retarder-Driveline", "DrivelineRetarderRequestedTorque",
     "Requested Torque", Torque, {" %"}},
    {"Torque/Speed Control #1", "Retarder-Exhaust", "ExhaustRetarderRequestedTorque",
     "Requested Torque", Torque, {" %"}},
    {"Cruise Control/Vehicle Speed", "Global", "ParkBrakeSwitch", "Parking Brake Switch", State, {"not set", "set"}},
    {"", "Global", "BrakeSwitch", "Brake Switch", State, {"pedal released", "pedal depressed"}},
    {"Brakes", "Global", "ParkingBrakeActuator",
     "Parking Brake Actuator", State, {"actuator inactive", "actuator active"}},
    {"Diagnostic Message #1", "Global", "RedLampStatus", "Red Lamp Status", State, {"lamp off", "lamp on"}},
    {"", "Global", "AmberLampStatus", "Amber Warning Lamp Status", State, {"lamp off", "lamp on"}},
    {"", "Global", "DM1DTC", "Diagnostic Trouble Code", FaultCode, {"DM1DTC "}},
};
// clang-format on

}  // namespace

std::span<const MessageRow> BrakesReceived() { return Received; }
std::span<const MessageRow> BrakesSent() { return Sent; }

bool IsReceived(const QVariant& value) {
  return value.isValid() && value != QVariant(Missing) && value != QVariant("FF FF FF FF FF FF FF FF");
}

QString ValueText(const MessageRow& row, const QVariant& value) {
  return value.isValid() ? row.text(value, row) : QString();
}
