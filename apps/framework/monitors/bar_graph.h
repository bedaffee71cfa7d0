#pragma once

#include <QColor>
#include <QWidget>
#include <functional>
#include <vector>

struct BarGraphSettings {
  bool horizontal = false;
  double scaleMin = 0, scaleMax = 100, tickSpace = 10;
  QString unit;
  bool alarmMessages = true, alarmMarks = false;
  double highAlarm = 0, lowAlarm = 0, setpoint = 0;
  QString highText, lowText, normalText;  // shown at each bar by its value
};

// Bars over a scale, one for each channel, with their values and alarm limits.
class BarGraph : public QWidget {
  Q_OBJECT
 public:
  struct Channel {
    QString label;
    QColor colour;
  };
  explicit BarGraph(std::vector<Channel> channels);

  BarGraphSettings settings;                        // call update() after a change
  void Display(const std::vector<double>& values);  // a negative one isn't known

 private:
  struct Plot;
  void paintEvent(QPaintEvent* event) override;
  Plot Measure() const;
  void PaintScale(QPainter& painter, const Plot& plot) const;
  void PaintBar(QPainter& painter, const Plot& plot, size_t channel) const;
  QString AlarmText(double value) const;
  QString LongestAlarmText() const;

  std::vector<Channel> channels_;
  std::vector<double> values_;
};
