#include "apps/framework/monitors/bar_graph.h"

#include <QPainter>
#include <algorithm>
#include <cmath>

#include "apps/common/translation.h"

// Where the bars are painted, and what stands around them.
struct BarGraph::Plot {
  bool across;  // bars from left to right
  QRect area;
  double minimum, range;
  int line, numbers, texts;  // height of a line, widths of numbers and alarm texts; 0: there are none

  double Place(double value) const {
    const double part = std::clamp((value - minimum) / range, 0.0, 1.0);
    return across ? area.left() + part * area.width() : area.bottom() + 1 - part * area.height();
  }
  void Mark(QPainter& painter, double value, const QColor& colour) const {
    painter.setPen(colour);
    const int at = int(std::lround(Place(value)));
    across ? painter.drawLine(at, area.top(), at, area.bottom()) : painter.drawLine(area.left(), at, area.right(), at);
  }
};

BarGraph::BarGraph(std::vector<Channel> channels) : channels_(std::move(channels)), values_(channels_.size()) {
  setMinimumSize(420, 280);
}

void BarGraph::Display(const std::vector<double>& values) {
  values_ = values;
  values_.resize(channels_.size());
  update();
}

void BarGraph::paintEvent(QPaintEvent*) {
  QPainter painter(this);
  painter.fillRect(rect(), QColor(128, 128, 128));
  const auto plot = Measure();
  painter.fillRect(plot.area, Qt::black);
  painter.setPen(Qt::white);
  painter.drawText(QRect(plot.area.left(), 2, plot.area.width(), plot.line), Qt::AlignCenter, settings.unit);
  PaintScale(painter, plot);
  for (size_t channel = 0; channel < channels_.size(); ++channel) PaintBar(painter, plot, channel);
  if (!settings.alarmMarks) return;
  plot.Mark(painter, settings.highAlarm, Qt::red);
  plot.Mark(painter, settings.lowAlarm, Qt::yellow);
  plot.Mark(painter, settings.setpoint, Qt::green);
}

// The value axis has its scale at the side, each bar its label at its foot, its value and alarm text at its head.
BarGraph::Plot BarGraph::Measure() const {
  const QFontMetrics metrics(font());
  const int line = metrics.height() + 2, numbers = metrics.horizontalAdvance("00000.00");
  const auto longest = settings.alarmMessages ? LongestAlarmText() : QString();
  const int texts = longest.isEmpty() ? 0 : metrics.horizontalAdvance(longest) + 8;
  int labels = 0;
  for (const auto& channel : channels_) labels = std::max(labels, metrics.horizontalAdvance(channel.label));
  const QRect area = settings.horizontal ? rect().adjusted(labels + 14, line + 6, -numbers - texts - 14, -line - 6)
                                         : rect().adjusted(numbers, line * (texts ? 3 : 2) + 6, -12, -line - 6);
  return {settings.horizontal, area, settings.scaleMin, settings.scaleMax - settings.scaleMin, line, numbers, texts};
}

void BarGraph::PaintScale(QPainter& painter, const Plot& plot) const {
  const auto& [across, area, minimum, range, line, numbers, texts] = plot;
  // A scale that the user has stretched gets as many ticks as there is room for.
  const double room = across ? double(area.width()) / numbers : double(area.height()) / line;
  const double step = settings.tickSpace * std::max(1.0, std::ceil(range / std::max(1.0, room) / settings.tickSpace));
  for (double value = minimum; value <= settings.scaleMax + step / 1000; value += step) {
    plot.Mark(painter, value, QColor(70, 70, 70));
    painter.setPen(Qt::white);
    const int at = int(std::lround(plot.Place(value)));
    const auto number = QString::number(value, 'f', std::floor(value) == value ? 0 : 1);
    if (across)
      painter.drawText(QRect(at - numbers / 2, area.bottom() + 3, numbers, line), Qt::AlignCenter, number);
    else
      painter.drawText(QRect(0, at - line / 2, numbers - 6, line), Qt::AlignRight | Qt::AlignVCenter, number);
  }
}

void BarGraph::PaintBar(QPainter& painter, const Plot& plot, size_t channel) const {
  const auto& [across, area, minimum, range, line, numbers, texts] = plot;
  const auto& [label, colour] = channels_[channel];
  const double lane = double(across ? area.height() : area.width()) / double(channels_.size());
  const double start = (across ? area.top() : area.left()) + lane * double(channel);
  const double value = values_[channel], end = plot.Place(value);
  const double thick = lane * 0.6, side = start + lane * 0.2;
  painter.fillRect(
      across ? QRectF(area.left(), side, end - area.left(), thick) : QRectF(side, end, thick, area.bottom() + 1 - end),
      colour);

  const auto number = value < 0 ? T("N/A") : QString::number(value, 'f', 2);
  painter.setPen(Qt::white);
  if (across) {
    painter.drawText(QRectF(0, start, area.left(), lane), Qt::AlignCenter, label);
    painter.drawText(QRectF(area.right() + 6, start, numbers, lane), Qt::AlignRight | Qt::AlignVCenter, number);
    if (texts) painter.drawText(QRectF(width() - texts, start, texts, lane), Qt::AlignVCenter, AlarmText(value));
  } else {
    painter.drawText(QRectF(start, area.bottom() + 3, lane, line), Qt::AlignCenter, label);
    painter.drawText(QRectF(start, area.top() - line - 2, lane, line), Qt::AlignCenter, number);
    if (texts)
      painter.drawText(QRectF(start, area.top() - line * 2 - 2, lane, line), Qt::AlignCenter, AlarmText(value));
  }
}

QString BarGraph::AlarmText(double value) const {
  if (value >= settings.highAlarm) return settings.highText;
  return value <= settings.lowAlarm ? settings.lowText : settings.normalText;
}

QString BarGraph::LongestAlarmText() const {
  return std::ranges::max({settings.highText, settings.lowText, settings.normalText}, {}, &QString::size);
}
