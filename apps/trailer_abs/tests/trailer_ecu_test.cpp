#include <gtest/gtest.h>

#include <QFile>

#include "apps/trailer_abs/orientation_plans.h"
#include "apps/trailer_abs/tests/trailer_record.h"
#include "platform/root.h"
#include "platform/suite_setup/setup.h"

namespace {

std::string Features(const TrailerEcu& unit) {
  QStringList words = {QStringList{"silent", "older", "kwp"}[int(unit.kind)], unit.Configuration()};
  for (const Sensor sensor : Sensors)
    if (unit.fitted[sensor]) words << SensorNames[sensor];
  for (const Valve valve : unit.valves) words << ValveNames[valve];
  if (unit.hasDistances) words << "distances";
  if (unit.hasLiftAxle) words << "lift";
  if (unit.hasRemoteIo) words << "io";
  return words.join(' ').toStdString();
}

TEST(TrailerEcu, HasWhatItsRecordTells) {
  ASSERT_EQ(SetUpSuite(), "");
  const std::pair<TrailerAbsStatus, const char*> cases[] = {
      {Record("NUPD", 4, 3), "kwp 4S/3M YE1 YE2 BU1 BU2 Yellow Blue Red distances lift io"},
      {Record("NUPD", 4, 3, "9104032170"), "kwp 4S/3M YE1 YE2 BU1 BU2 Yellow Blue Red distances lift"},
      {Record("NUPD", 4, 3, "9104032150"), "kwp 4S/3M YE1 YE2 BU1 BU2 Yellow Blue Red distances"},
      {Record("NUPD", 4, 2), "kwp 4S/2M YE1 YE2 BU1 BU2 Yellow Blue distances io"},
      {Record("MOTT", 4, 2), "kwp 4S/2M YE1 YE2 BU1 BU2 Yellow Blue lift io"},
      {Record("MOSS", 4, 3), "kwp 4S/3M YE1 YE2 BU1 BU2 Yellow Blue Red distances io"},
      {Record("NUPD", 2, 2, "9104032170"), "kwp 2S/2M YE1 BU1 Yellow Blue distances"},
      {Record("NUPD", 2, 2, "9204032150"), "kwp 2S/2M YE1 YE2 Yellow Blue distances"},
      {Record("NUPD", 2, 1, "9104032110"), "kwp 2S/1M YE1 YE2 Red distances"},
      {Record("V647", 2, 1, "9104031050"), "older 2S/1M YE1 YE2 Yellow distances"},
      {Record("T123", 4, 3, "9104032170"), "older 4S/3M YE1 YE2 BU1 BU2 Yellow Blue Red"},
      {Record("", 0, 0, ""), "silent ?S/?M YE1 YE2 BU1 BU2"},
  };
  for (const auto& [status, features] : cases) EXPECT_EQ(Features(DescribeEcu(status)), features);

  ASSERT_TRUE(QFile::remove(SuiteRoot::WindowsFolder() + "/ECUKEYS.INI"));
  EXPECT_EQ(Features(DescribeEcu(Record("NUPD", 4, 3))), "kwp 4S/3M YE1 YE2 BU1 BU2 Yellow Blue Red distances")
      << "an unset part number matches nothing";
}

TEST(OrientationPlan, FollowsPartNumberAndMounting) {
  ASSERT_EQ(SetUpSuite(), "");
  using enum OrientationTest;
  const struct {
    OrientationTest test;
    const char* partNumber;
    int sensors, modulators;
    bool liftAxleInFront;
    const char *front, *rear;
  } cases[] = {
      {Standard, "9104032120", 2, 1, true, "1YE1 4YE2", "1YE1 4YE2"},
      {Standard, "9104032150", 2, 2, true, "1YE2 4YE1", "1YE1 4YE2"},
      {Standard, "9104032170", 2, 2, true, "1YE1 4BU1", "1BU1 4YE1"},
      {Standard, "9204032190", 4, 2, true, "1YE1 2YE2 3BU2 4BU1", "1BU1 2BU2 3YE2 4YE1"},
      {Standard, "9104032120", 4, 2, true, "1? 2? 3BU2 4BU1", "1? 2? 3YE2 4YE1"},
      {Standard, "", 2, 2, true, "1? 4?", "1? 4?"},
      {Standard, "9104032180", 2, 1, true, "1? 4?", "1? 4?"},
      {Standard, "9104032120", 2, 2, true, "1? 4?", "1? 4?"},
      {AxleControl, "9104032180", 4, 2, true, "1BU1 2YE1 3YE2 4BU2", "1BU1 2YE1 3YE2 4BU2"},
      {LiftAxle, "9104032180", 4, 2, true, "1YE2 2YE1 3BU1 4BU2", "1BU2 2BU1 3YE1 4YE2"},
      {LiftAxle, "9104032180", 4, 2, false, "1YE1 2YE2 3BU2 4BU1", "1BU1 2BU2 3YE2 4YE1"},
  };
  for (const auto& [test, partNumber, sensors, modulators, liftAxleInFront, front, rear] : cases)
    for (const Facing facing : {Facing::Front, Facing::Rear}) {
      QStringList tires;
      const auto unit = DescribeEcu(Record("NUPD", sensors, modulators, partNumber));
      for (const auto& [number, sensor] : PlanOf(test, unit, {facing, liftAxleInFront}).tires)
        tires << QString::number(number) + (sensor ? SensorNames[*sensor] : "?");
      EXPECT_EQ(tires.join(' ').toStdString(), facing == Facing::Front ? front : rear) << partNumber;
    }
}

}  // namespace
