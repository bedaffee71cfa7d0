#include <gtest/gtest.h>

#include "platform/ini_file.h"
#include "platform/settings_store.h"
#include "simulator/vehicles.h"
#include "testing/installation.h"
#include "testing/visit.h"

namespace {

// From the first click to the end of the last process.
struct Road {
  const char* name;
  int vehicle = Vehicles::Truck;
  const char* protocol = "J1708";
  const char* steering = "";
  const char* first = "Brannock";
  QStringList steps;
  const char* shown;  // the programs whose windows appear, in their order
};
void PrintTo(const Road& road, std::ostream* out) { *out << road.name; }

const QString Leave = "Brannock press Exit";

const Road Roads[] = {
    {.name = "Abs",
     .steps = {"Brannock press Tractor ABS", "Abs see 123456", "Abs press exit", Leave},
     .shown = "Brannock Abs Brannock"},
    {.name = "Plovex",
     .steps = {"Brannock press Trailer ABS", "Plovex see Trailer NKT", "Plovex press exit", Leave},
     .shown = "Brannock Plovex Brannock"},
    {.name = "KORV",
     .vehicle = Vehicles::Trailer,
     .steps = {"Brannock press Trailer QRV", "KORV see 000703001842", "KORV press Exit Trailer EBS", Leave},
     .shown = "Brannock KORV Brannock"},
    {.name = "JEXU",
     .vehicle = Vehicles::HydraulicBrake,
     .steps = {"Brannock press Hydraulic ABS", "JEXU see JEXU (12V)", "JEXU press exit", Leave},
     .shown = "Brannock JEXU Brannock"},
    {.name = "HandedOverToTheAddOn",
     .vehicle = Vehicles::HydraulicBrakeAddOn,
     .steps = {"Brannock press Hydraulic ABS", "ZORL_E see 9107085010", "ZORL_E press exit", Leave},
     .shown = "Brannock ZORL_E Brannock"},
    {.name = "HandedOverToZorl",
     .vehicle = Vehicles::Bus,
     .steps = {"Brannock press Hydraulic ABS", "zorl see ZORL (12V)", "zorl press exit", Leave},
     .shown = "Brannock zorl Brannock"},
    {.name = "HandedOverWithTheIgnitionOff",
     .vehicle = Vehicles::Bus,
     .steering = "hydraulic-abs silent",
     .steps = {"Brannock press Hydraulic ABS", "zorl see Unknown", "zorl see only partially", "zorl press OK",
               "zorl press exit", Leave},
     .shown = "Brannock zorl Brannock"},
    {.name = "Fentor",
     .steps = {"Brannock press Tractor KIV", "Fentor see 017396", "Fentor press exit", Leave},
     .shown = "Brannock Fentor Brannock"},
    {.name = "Garvik",
     .vehicle = Vehicles::Trailer,
     .steps = {"Brannock press Trailer KIV", "Garvik see 017397", "Garvik press exit", Leave},
     .shown = "Brannock Garvik Brannock"},
    {.name = "Wendal",
     .vehicle = Vehicles::Bus,
     .steps = {"Brannock press Bus SOVA", "Wendal see 9103014494", "Wendal press exit", Leave},
     .shown = "Brannock Wendal Brannock"},
    {.name = "Zeder",
     .protocol = "J1939",
     .steps = {"Brannock press Radar", "Zeder press cmdDiag", "Zeder see USO 2.0010", "Zeder press cmdClose",
               "Zeder press Exit program", Leave},
     .shown = "Brannock Zeder Brannock"},
    {.name = "Vandrel",
     .steps = {"Brannock press Vandrel", "Vandrel see ECUs on the data link: 5", "Vandrel press Exit", Leave},
     .shown = "Brannock Vandrel Brannock"},
    {.name = "Tellsby",
     .steps = {"Brannock press System Information", "Tellsby press Generate", "Tellsby see SIMTRUCK",
               "Tellsby press Close", Leave},
     .shown = "Brannock Tellsby Brannock"},
    {.name = "Daskin",
     .steps = {"Brannock press Update Application", "Brannock press OK", "Daskin see Press 'Copy Files'",
               "Daskin press Cancel"},
     .shown = "Brannock Daskin"},
    {.name = "Pikran",
     .protocol = "J1939",
     .first = "Pikran",
     .steps = {"Pikran see 00F003", "Pikran press cmdExit"},
     .shown = "Pikran"},
};

class EveryProgram : public ::testing::TestWithParam<Road> {};

TEST_P(EveryProgram, IsReachedDoesItsWorkAndEnds) {
  const Road& road = GetParam();
  const Installation installation;
  const auto choose = [](const char* name, const SettingValue& value) {
    EXPECT_TRUE(SettingsStore::Write(Hive::CurrentUser, SettingsStore::SuiteKey, name, value));
  };
  choose("Vendor", QString("SIMTRUCK"));
  choose("Protocol", QString(road.protocol));
  choose("DeviceID", uint32_t(road.vehicle));
  QFile steering(SuiteRoot::Path() + "/simulator.txt");
  ASSERT_TRUE(steering.open(QFile::WriteOnly) && steering.write(road.steering) >= 0 && steering.flush());
  IniFile::Write(installation.File("HAL_DUR.INI"), "UpdateInformation", "FTPSite", "127.0.0.1");
  qputenv("PATH", "/nowhere");  // the machine has no viewer for the report

  Visit visit(installation.File(road.first), {}, road.steps);
  EXPECT_TRUE(visit.Ends());
  EXPECT_EQ(visit.Shown(), road.shown);
}

INSTANTIATE_TEST_SUITE_P(Suite, EveryProgram, ::testing::ValuesIn(Roads), ::testing::PrintToStringParamName());

}  // namespace
