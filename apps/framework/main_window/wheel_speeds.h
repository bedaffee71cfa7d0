#pragma once

#include <QGroupBox>
#include <cstdint>
#include <span>
#include <vector>

#include "apps/framework/windows/value_box.h"

constexpr double MphPerRpm = 0.1189914;

// A wheel's row: its label and its place in the status record.
struct WheelRow {
  const char* label;
  int wheel;
  bool thirdAxle = false;
};

// The wheels' speeds in revolutions per minute and in miles per hour.
class WheelSpeeds : public QGroupBox {
 public:
  // Slower wheels than `lowestRpm` stand, and show that text.
  explicit WheelSpeeds(std::vector<WheelRow> rows, int lowestRpm = 7, QString standing = "< 7");

  void Display(std::span<const int32_t> rpm, int sensors);
  void EnableThirdAxle(bool fitted);

 private:
  struct Line {
    WheelRow row;
    QWidget* label;
    ValueBox *rpm, *mph;
  };
  std::vector<Line> lines_;
  int lowestRpm_;
  QString standing_;
};

// The road speed comes with a broadcast. While that is off, the fastest wheel tells it; NotMeasured when none does.
double VehicleMph(double roadMph, std::span<const int32_t> rpm);

// For the graph, out of a record that counts the right front wheel first.
std::vector<double> SpeedsInDisplayOrder(std::span<const int32_t> rpm, int sensors);
