#include "apps/framework/bar_graph.h"

#include <QPainter>
#include <algorithm>
#include <cmath>

#include "apps/common/translation.h"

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
  const bool across = settings.horizontal;
  const QFontMetrics metrics(font());
  const int text = metrics.height() + 2, numbers = metrics.horizontalAdvance("00000.00");
  const auto longest = settings.alarmMessages ? LongestAlarmText() : QString();
  const int texts = longest.isEmpty() ? 0 : metrics.horizontalAdvance(longest) + 8;
  int labels = 0;
  for (const auto& channel : channels_) labels = std::max(labels, metrics.horizontalAdvance(channel.label));

  // The value axis has its scale at the side, each bar its label at its foot, its value and alarm text at its head.
  const QRect plot = across ? rect().adjusted(labels + 14, text + 6, -numbers - texts - 14, -text - 6)
                            : rect().adjusted(numbers, text * (texts ? 3 : 2) + 6, -12, -text - 6);
  painter.fillRect(plot, Qt::black);
  painter.setPen(Qt::white);
  painter.drawText(QRect(plot.left(), 2, plot.width(), text), Qt::AlignCenter, settings.unit);

  const double range = settings.scaleMax - settings.scaleMin;
  const auto place = [&](double value) {
    const double part = std::clamp((value - settings.scaleMin) / range, 0.0, 1.0);
    return across ? plot.left() + part * plot.width() : plot.bottom() + 1 - part * plot.height();
  };
  const auto mark = [&](double value, const QColor& colour) {
    painter.setPen(colour);
    const int at = int(std::lround(place(value)));
    across ? painter.drawLine(at, plot.top(), at, plot.bottom()) : painter.drawLine(plot.left(), at, plot.right(), at);
  };

  // A scale that the user has stretched gets as many ticks as there is room for.
  const double room = across ? double(plot.width()) / numbers : double(plot.height()) / text;
  const double step = settings.tickSpace * std::max(1.0, std::ceil(range / std::max(1.0, room) / settings.tickSpace));
  for (double value = settings.scaleMin; value <= settings.scaleMax + step / 1000; value += step) {
    mark(value, QColor(70, 70, 70));
    painter.setPen(Qt::white);
    const int at = int(std::lround(place(value)));
    const auto number = QString::number(value, 'f', std::floor(value) == value ? 0 : 1);
    if (across)
      painter.drawText(QRect(at - numbers / 2, plot.bottom() + 3, numbers, text), Qt::AlignCenter, number);
    else
      painter.drawText(QRect(0, at - text / 2, numbers - 6, text), Qt::AlignRight | Qt::AlignVCenter, number);
  }

  const double lane = double(across ? plot.height() : plot.width()) / double(channels_.size());
  for (size_t i = 0; i < channels_.size(); ++i) {
    const double value = values_[i], end = place(value);
    const double start = (across ? plot.top() : plot.left()) + lane * double(i);
    const double thick = lane * 0.6, side = start + lane * 0.2;
    painter.fillRect(across ? QRectF(plot.left(), side, end - plot.left(), thick)
                            : QRectF(side, end, thick, plot.bottom() + 1 - end),
                     channels_[i].colour);

    const auto number = value < 0 ? T("N/A") : QString::number(value, 'f', 2);
    painter.setPen(Qt::white);
    if (across) {
      painter.drawText(QRectF(0, start, plot.left(), lane), Qt::AlignCenter, channels_[i].label);
      painter.drawText(QRectF(plot.right() + 6, start, numbers, lane), Qt::AlignRight | Qt::AlignVCenter, number);
      if (texts) painter.drawText(QRectF(width() - texts, start, texts, lane), Qt::AlignVCenter, AlarmText(value));
    } else {
      painter.drawText(QRectF(start, plot.bottom() + 3, lane, text), Qt::AlignCenter, channels_[i].label);
      painter.drawText(QRectF(start, plot.top() - text - 2, lane, text), Qt::AlignCenter, number);
      if (texts)
        painter.drawText(QRectF(start, plot.top() - text * 2 - 2, lane, text), Qt::AlignCenter, AlarmText(value));
    }
  }
  if (!settings.alarmMarks) return;
  mark(settings.highAlarm, Qt::red);
  mark(settings.lowAlarm, Qt::yellow);
  mark(settings.setpoint, Qt::green);
}

QString BarGraph::AlarmText(double value) const {
  if (value >= settings.highAlarm) return settings.highText;
  return value <= settings.lowAlarm ? settings.lowText : settings.normalText;
}

QString BarGraph::LongestAlarmText() const {
  return std::ranges::max({settings.highText, settings.lowText, settings.normalText}, {}, &QString::size);
}
