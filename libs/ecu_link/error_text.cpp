#include "libs/ecu_link/error_text.h"

#include <iterator>

namespace {

constexpr int First = -100;
constexpr const char* Texts[] = {
    "No communications between the vehicle and PC detected.\r\r\nPlease check your connection.",
    "Could not create the main processing thread.",
    "Could not initialize the ECU specific filters.",
    "Could not create PID 192 collection.",
    "Could not create the Fault collection.",
    "The dll you are trying to use is undefined.",
    "Could not create the Filter Table.",
    "Could not create the MID Filters.",
    "Timeout reading Primary Voltage.",
    "Timeout reading Secondary Voltage.",
    "Timeout reading Internal Voltage.",
    "This command is not valid for this type of ECU.",
    "Timeout reading component identification.",
    "Timeout reading program identification.",
    "Timeout reading RAM.",
    "Timeout reading Diagonal Voltage.",
    "Timeout reading FL Voltage.",
    "Timeout reading FR Voltage.",
    "Timeout reading RL Voltage.",
    "Timeout reading RR Voltage.",
    "Timeout reading L3rd Voltage.",
    "Timeout reading R3rd Voltage.",
    "Timeout reading FL Wheel Speed.",
    "Timeout reading FR Wheel Speed.",
    "Timeout reading RL Wheel Speed.",
    "Timeout reading RR Wheel Speed.",
    "Timeout reading L3rd Wheel Speed.",
    "Timeout reading R3rd Wheel Speed.",
    "Timeout reading YE1 Sensor Speed.",
    "Timeout reading YE2 Sensor Speed.",
    "Timeout reading BU1 Sensor Speed.",
    "Timeout reading BU2 Sensor Speed.",
    "Timeout reading an EEPROM address.",
    "Transferring Data.",
    "Transfer Complete.",
    "Error Exporting VXL.",
    "Timeout reading EEPROM offset 4.",
    "Timeout reading EEPROM address 27.",
    "Timeout reading EEPROM address 1F.",
    "Timeout reading EEPROM address 7E.",
    "Timeout reading EEPROM address 7D.",
    "Timeout reading EEPROM address 3E.",
    "Timeout reading EEPROM address 3D.",
    "Timeout writing an EEPROM address.",
    "Timeout executing ATC function.",
    "Timeout activating valve.",
    "Timeout activating the selected component.",
    "Timeout reading the revolutions per mile.",
    "Timeout writting the revolutions per mile.",
    "Timeout reading the current kilometers.",
    "Timeout writting the service kilometers.",
    "Timeout reading the service kilometers.",
    "Timeout reading the part or all of the notebook data.\r\r\nRetry the action.",
    "Timeout writting part or all of the notebook data.\r\r\nRetry the action.",
    "Timeout reading the size of the notebook.",
    "Timeout writting the new configuration.\r\r\nRetry the action.",
    "Timeout reading the configuration.",
    "Timeout issuing a Micellaneous Component Output Control Command.",
    "Timeout requesting current fault data.",
    "Timeout requesting all clearable faults to be cleared.",
    "Permission was denied to change the required parameters.",
    "Connection is possibly dropping packets.",
};

}  // namespace

const char* OwnErrorText(int code) {
  if (code < First || code > 0) return nullptr;
  if (code == 0) return "Not an error.";
  const size_t index = code - First;
  return index < std::size(Texts) ? Texts[index] : "The error number does not have a corresponding description.";
}
