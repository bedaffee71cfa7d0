#include "apps/framework/main_window/wheel_speeds.h"

#include <QGridLayout>
#include <QLabel>

#include "apps/common/translation.h"
#include "apps/framework/link/link.h"

WheelSpeeds::WheelSpeeds(std::vector<WheelRow> rows, int lowestRpm, QString standing)
    : lowestRpm_(lowestRpm), standing_(std::move(standing)) {
  setTitle("Wheel Sensor");
  auto* grid = new QGridLayout(this);
  grid->setColumnStretch(1, 1);
  grid->setColumnStretch(2, 1);
  grid->addWidget(new QLabel("RPM"), 0, 1, Qt::AlignCenter);
  grid->addWidget(new QLabel("MPH"), 0, 2, Qt::AlignCenter);
  for (const auto& row : rows) {
    const auto number = QString::number(row.wheel);
    const Line line{row, new QLabel(row.label), new ValueBox("txtRPM" + number, 5), new ValueBox("txtMPH" + number, 5)};
    if (row.thirdAxle)
      for (QWidget* widget : {line.label, (QWidget*)line.rpm, (QWidget*)line.mph})
        widget->setToolTip("Position of 3rd axle could vary depending on configuration.");
    const int place = grid->rowCount();
    grid->addWidget(line.label, place, 0);
    grid->addWidget(line.rpm, place, 1);
    grid->addWidget(line.mph, place, 2);
    lines_.push_back(line);
  }
}

void WheelSpeeds::Display(std::span<const int32_t> rpm, int sensors) {
  for (const auto& line : lines_) {
    if (line.row.wheel >= sensors || line.row.wheel >= int(rpm.size())) continue;
    const int speed = rpm[line.row.wheel];
    if (speed == NotMeasured) {
      const QColor colour = LinkIsUp() ? Qt::white : QColor(255, 128, 0);
      for (auto* box : {line.rpm, line.mph}) box->Display(T("N/A"), colour);
    } else if (speed < lowestRpm_) {
      line.rpm->Display(standing_);
      line.mph->Display("0");
    } else {
      line.rpm->Display(NumberText(speed));
      line.mph->Display(QString::number(speed * MphPerRpm, 'f', 1));
    }
  }
}

void WheelSpeeds::EnableThirdAxle(bool fitted) {
  for (const auto& line : lines_)
    if (line.row.thirdAxle) line.label->setEnabled(fitted);
}

double VehicleMph(double roadMph, std::span<const int32_t> rpm) {
  if (roadMph != NotMeasured) return roadMph;
  int fastest = NotMeasured;
  for (const int wheel : rpm) fastest = std::max(fastest, wheel);
  return fastest == NotMeasured ? NotMeasured : fastest * MphPerRpm;
}

std::vector<double> SpeedsInDisplayOrder(std::span<const int32_t> rpm, int sensors) {
  std::vector<double> speeds(rpm.begin(), rpm.end());
  std::swap(speeds[0], speeds[1]);
  speeds.resize(std::clamp(sensors, 0, int(speeds.size())));
  return speeds;
}
