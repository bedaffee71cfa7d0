#include "apps/trailer_ebs/parameters/parameter_errors.h"

namespace {

// By byte, from 1, and bit, from 0.
constexpr const char* Texts[][8] = {
    // 1
    {"PARA_ERR_00_00",
     "Implausible parameter settings for axle 1; unladen axle load = 0 and laden axle load > 0 or unladen axle load is "
     "larger than laden axle load; axle 1 can be lifted and has c and d sensor",
     "Implausible parameter settings for axle 2; unladen axle load = 0 and laden axle load > 0 or unladen axle load is "
     "larger than laden axle load; axle 1 can be lifted and has c and d sensor",
     "Implausible parameter settings for axle 3; unladen axle load = 0 and laden axle load > 0 or unladen axle load is "
     "larger than laden axle load; axle 1 can be lifted and has c and d sensor",
     "Implausible parameter settings for axle 4; unladen axle load = 0 and laden axle load > 0 or unladen axle load is "
     "larger than laden axle load; axle 1 can be lifted and has c and d sensor",
     "Implausible parameter settings for axle 5; unladen axle load = 0 and laden axle load > 0 or unladen axle load is "
     "larger than laden axle load; axle 1 can be lifted and has c and d sensor",
     "No axle loads have been entered for any axle",
     "The axle loads are not defined consecutively, i.e. axle 1,2,3 but axle 1,empty,2,3"},
    // 2
    {"Within the installed axles, the combination EBS relay valve - trailer modulator - EBS relay valve, or trailer "
     "modulator - EBS relay valve - trailer modulator, occurred at least once",
     "Axle c-d: Bellows pressure unladen or laden = 0 bar or bag pressure unladen > bag pressure laden.",
     "QRV was activated, but there is no lateral acceleration sensor in the modulator",
     "A successful start-up test has not been completed yet",
     "A third modulator was parameterized for a 2M System or a third modulator was parameterized on more than 2 axles",
     "No EBS relay valve available in system.", "No axle was assigned to the modulator",
     "No c-d sensors have been assigned on any axle"},
    // 3
    {"Sensors e-f parameterized on more than one axle, or ABS-2S/2M system parameterized with sensors e,f, or "
     "ABS-4S/3M system parameterized without sensors e,f",
     "A bellows pressure sensor is parameterized for the axle e-f even though no third modulator was selected",
     "Incorrect checksum - GIO Actual System", "Incorrect checksum - Pulse width modulated pressure control",
     "Incorrect checksum - ABS parameter",
     "Incorrect checksum - GIO Hardware Max System (I/O options for generic functions)",
     "Incorrect checksum - GIO Max System (GIO functions which can be enabled/disabled)",
     "Incorrect checksum - Distance sensor calibration"},
    // 4
    {"Incorrect checksum - Device Number Specific parameters (hardware options for non-GIO functions)",
     "The supply pressure switch threshold is outside the valid range",
     "The ECU is parameterized for 4S/3M without a 4S/3M ABS system being present",
     "There are parameter settings for a drawbar trailer with 4S/2M+1M system without axle sensor for axle e-f",
     "A parameter in the SOVA section is outside the valid value range",
     "A sensor e-f is assigned to the trailer modulator", "A sensor c-d is assigned to the third modulator",
     "A sensed axle is parameterized as tag axle"},
    // 5
    {"Axle e-f: Bellows pressure unladen or laden = 0 bar or bag pressure unladen > bag pressure laden. ",
     "The value for the fault filter is less than 10", "PARA_ERR_02_02", "PARA_ERR_02_03", "PARA_ERR_02_04",
     "An address error occurred during initialization when loading the EEPROM", "PARA_ERR_02_06", "PARA_ERR_02_07"},
    // 6
    {"PARA_ERR_02_08", "PARA_ERR_02_09", "PARA_ERR_02_10", "PARA_ERR_02_11", "PARA_ERR_02_12", "PARA_ERR_02_13",
     "A 4S/3M system is connected, but only a 4S/2M is parameterized",
     "A 4S/3M system is connected, but only a 4S/2M+1M is parameterized"},
    // 7
    {"Implausible sensing of brake lining wear",
     "The points of the BFD characteristic are not parameterized in ascending order",
     "The braking pressure unladen is less than the application pressure or greater than braking pressure laden",
     "PARA_ERR_03_03", "PARA_ERR_03_04", "PARA_ERR_03_05", "PARA_ERR_03_06", "PARA_ERR_03_07"},
    // 8
    {"PARA_ERR_03_08", "PARA_ERR_03_09", "PARA_ERR_03_10", "PARA_ERR_03_11", "PARA_ERR_03_12", "PARA_ERR_03_13",
     "PARA_ERR_03_14", "PARA_ERR_03_15"},
    // 9
    {"PARA_ERR_04_00", "PARA_ERR_04_01", "PARA_ERR_04_02", "PARA_ERR_04_03", "PARA_ERR_04_04", "PARA_ERR_04_05",
     "PARA_ERR_04_06", "PARA_ERR_04_07"},
    // 10
    {"PARA_ERR_04_08", "PARA_ERR_04_09", "PARA_ERR_04_10", "PARA_ERR_04_11", "Incorrect ROM checksum",
     "No desired pressure sensor parameterized", "PARA_ERR_04_14", "PARA_ERR_04_15"},
    // 11
    {"PARA_ERR_05_00", "PARA_ERR_05_01", "PARA_ERR_05_02", "PARA_ERR_05_03", "PARA_ERR_05_04", "PARA_ERR_05_05",
     "PARA_ERR_05_06", "PARA_ERR_05_07"},
    // 12
    {"PARA_ERR_05_08", "PARA_ERR_05_09", "PARA_ERR_05_10", "PARA_ERR_05_11",
     "The electronic system has detected an unknown pin type",
     "The parameterized GIO Function us not supported by the electronic system",
     "Incorrect GIO parameter settings Violation of the function-exclusion table",
     "Incorrect GIO parameter settings Violation of the function-dependency table"},
    // 13
    {"Assigned pin is not compatible with GIO Function",
     "Multiple assignment on one plug pin, or GIO Functions are assigned on parallel pins",
     "Faulty initialization of the hardware driver", "Wrong parameter settings for the Parallel Pins",
     "VRM is connected but not parameterized",
     "A parameter in the outlet valve section is outside the valid value range",
     "A parameter in the EOL section is outside the valid value range",
     "A parameter in the EOL-Axle1 section is outside the valid value range"},
    // 14
    {"A parameter in the EOL-Axle2 section is outside the valid value range",
     "A parameter in the EOL-Axle3 section is outside the valid value range",
     "A parameter in the EOL-Axle4 section is outside the valid value range",
     "A parameter in the EOL-Axle5 section is outside the valid value range",
     "A parameter in the Brake Force Distribution section is outside the valid value range",
     "A parameter in the EOL-ABS section is outside the valid value range",
     "A parameter in the Function Hardware section is outside the valid value range",
     "A parameter in the QRV section is outside the valid value range"},
    // 15
    {"A parameter in the detailed EBS section is outside the valid value range",
     "A parameter in the ABS section is outside the valid value range",
     "A parameter in the P3 (maneuvering) section is outside the valid value range",
     "A filter parameter in the Distance Sensor section is outside the valid value range",
     "2S/2M system parameterized, connected sensor f requires 4S parameter settings; change parameter settings and "
     "connect missing Z2 sensor or disconnect redundant sensor f",
     "2S/2M system parameterized, connected sensor e requires 4S parameter settings; change parameter settings and "
     "connect missing sensor e or disconnect redundant sensor e",
     "A drawbar trailer with sensed lifting axle is parameterized",
     "The ratio of pole wheel tooth number and tire circumference is outside the valid range (23 to 39)"},
    // 16
    {"Wrong GIO parameter settings, refer to further fault notes", "Incorrect speed values for the ISS1 function",
     "Incorrect speed values for the ISS2 function", "A system stack overflow occurred",
     "A user stack overflow occurred", "A parameter in the EBS section is outside the valid value range",
     "A pressure sensor is on connector 3.  Modulator was detected, but has not been parameterized", "PARA_ERR_07_15"},
    // 17
    {"Incorrect customer end-of-line checksum", "Incorrect DURNO end-of-line checksum",
     "Incorrect function-parameter checksum", "Incorrect distance sensor calibration checksum",
     "Incorrect checksum for the front axle level sensor", "Incorrect checksum for the rear axle level sensor",
     "PARA_ERR_08_06", "PARA_ERR_08_07"},
    // 18
    {"Incorrect checksum for the DURNO Production Data section", "Incorrect checksum for the Bootloader Data 1 section",
     "Incorrect checksum for the Bootloader Data 2 section",
     "Incorrect checksum for the Bootloader Diagnostic Paramter section", "PARA_ERR_PARA_Levelling",
     "Incorrect checksum for the Dspez section", "Incorrect checksum for the Axle Load Graph 1 section",
     "Incorrect checksum for the Axle Load Graph 2 section"},
    // 19
    {"Incorrect checksum for the Axle Load Graph 3 section", "Incorrect checksum for the Axle Load Graph 4 section",
     "GIO-Functions use a common pin.  The parameter settings for fault detection differ however.",
     "No axle, or too few axles, parameterized as lifting axle(s).",
     "Low-speed traction control is activated without the first axle being liftable, or without the electronic system "
     "controlling the lifting axle.",
     "Maneuver assistance is activated without the first axle being liftable, or without the electronic system "
     "controlling the lifting axle.",
     "Unknown Fault", "A parameter in the DURNO EOL section is outside the valid value range."},
    // 20
    {"PARA_ERR_9_8", "PARA_ERR_9_9", "PARA_ERR_9_10", "PARA_ERR_9_11", "PARA_ERR_9_12", "PARA_ERR_9_13",
     "PARA_ERR_9_14", "PARA_ERR_9_15"},
};

}  // namespace

QStringList ParameterErrorTexts(View answer) {
  QStringList texts;
  for (size_t byte = 1; byte < answer.size() && byte <= std::size(Texts); ++byte)
    for (int bit = 0; bit < 8; ++bit)
      if (answer[byte] >> bit & 1)
        texts << QString("Parameter Error %1-%2 : %3").arg(byte).arg(bit).arg(Texts[byte - 1][bit]);
  return texts;
}
