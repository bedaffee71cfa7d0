#include "apps/shell/launcher/pictures.h"

#include <QPainter>
#include <QPainterPath>
#include <functional>

namespace {

// Pictures are drawn on a field of this size, vehicles heading right, and scaled from there.
constexpr QSize Field(48, 32);
constexpr double Road = 29;

const QColor Body(0x45, 0x55, 0x66), Glass(0xD5, 0xE6, 0xF2), Tyre(0x22, 0x2B, 0x35);
const QColor BrakeRed(0xD8, 0x43, 0x15), LevelGreen(0x2E, 0x9E, 0x5B), SignalBlue(0x1F, 0x7A, 0xC8);

struct Pen : QPen {
  explicit Pen(const QColor& colour, double width = 2.4)
      : QPen(colour, width, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin) {}
};

void Fill(QPainter& painter, const QColor& colour, const QRectF& box, double radius = 1) {
  painter.setPen(Qt::NoPen);
  painter.setBrush(colour);
  painter.drawRoundedRect(box, radius, radius);
}

void Wheels(QPainter& painter, std::initializer_list<double> places, const QColor& rim) {
  painter.setPen(Qt::NoPen);
  for (const double x : places) {
    painter.setBrush(Tyre);
    painter.drawEllipse(QPointF(x, Road - 4.5), 4.5, 4.5);
    painter.setBrush(rim);
    painter.drawEllipse(QPointF(x, Road - 4.5), 2.5, 2.5);
  }
}

void Cab(QPainter& painter, double left) {
  Fill(painter, Body, {left, 5, 13, 19}, 2);
  Fill(painter, Glass, {left + 6, 8, 6, 6});
}

void DrawVehicle(QPainter& painter, Vehicle vehicle, const QColor& rim) {
  switch (vehicle) {
    case Vehicle::Tractor:
      Cab(painter, 30);
      Fill(painter, Body, {4, 20, 28, 3}, 0);
      Wheels(painter, {10, 20, 37}, rim);
      break;
    case Vehicle::Truck:
      Cab(painter, 33);
      Fill(painter, Body.lighter(150), {3, 3, 28, 18});
      Fill(painter, Body, {3, 20, 32, 3}, 0);
      Wheels(painter, {11, 39}, rim);
      break;
    case Vehicle::Trailer:
      Fill(painter, Body.lighter(150), {3, 3, 42, 18});
      Fill(painter, Body, {3, 20, 42, 3}, 0);
      Fill(painter, Body, {37, 22, 2, 6}, 0);
      Wheels(painter, {10, 20}, rim);
      break;
    case Vehicle::Bus:
      Fill(painter, Body, {2, 3, 44, 21}, 3);
      for (int window = 0; window < 5; ++window) Fill(painter, Glass, {5 + window * 8.0, 6, 6, 6});
      Wheels(painter, {12, 36}, rim);
      break;
    case Vehicle::None:
      break;
  }
}

void Arrow(QPainter& painter, const QPointF& from, const QPointF& to) {
  const double back = to.y() < from.y() ? 3 : -3;
  painter.drawLine(from, to);
  painter.drawPolyline(QPolygonF{to + QPointF(-3, back), to, to + QPointF(3, back)});
}

// Around the painter's origin, 8 units to each side.
void DrawSystem(QPainter& painter, System system) {
  painter.setBrush(Qt::NoBrush);
  switch (system) {
    case System::Brakes:
      painter.setPen(Pen(BrakeRed));
      painter.drawEllipse(QPointF(), 4.2, 4.2);
      painter.drawArc(QRectF(-7.5, -7.5, 15, 15), 140 * 16, 80 * 16);
      painter.drawArc(QRectF(-7.5, -7.5, 15, 15), -40 * 16, 80 * 16);
      break;
    case System::Hydraulics: {
      QPainterPath drop(QPointF(0, -7.5));
      drop.cubicTo(2, -3, 5.5, 0, 5.5, 3);
      drop.cubicTo(5.5, 9, -5.5, 9, -5.5, 3);
      drop.cubicTo(-5.5, 0, -2, -3, 0, -7.5);
      painter.fillPath(drop, BrakeRed);
      break;
    }
    case System::Levelling:
      painter.setPen(Pen(LevelGreen));
      Arrow(painter, {-4, 6}, {-4, -6});
      Arrow(painter, {4, -6}, {4, 6});
      break;
    case System::RollStability:
      painter.setPen(Pen(BrakeRed));
      painter.drawArc(QRectF(-7, -4, 14, 14), 20 * 16, 140 * 16);
      painter.drawPolyline(QPolygonF{{-7, -3}, {-6.6, 1.5}, {-2.4, 0.5}});
      painter.drawPolyline(QPolygonF{{7, -3}, {6.6, 1.5}, {2.4, 0.5}});
      break;
    case System::Radar:
      painter.setPen(Pen(SignalBlue));
      for (const double radius : {4.0, 8.0, 12.0})
        painter.drawArc(QRectF(-6 - radius, -radius, 2 * radius, 2 * radius), -40 * 16, 80 * 16);
      break;
    case System::Network:
      painter.setPen(Pen(SignalBlue, 2));
      painter.drawPolyline(QPolygonF{{-5, 4}, {0, -4}, {5, 4}});
      painter.setBrush(SignalBlue);
      for (const auto& node : {QPointF(-5, 4), QPointF(0, -4), QPointF(5, 4)}) painter.drawEllipse(node, 2, 2);
      break;
    case System::None:
      break;
  }
}

void Draw(QPainter& painter, const VehiclePicture& picture) {
  painter.setRenderHint(QPainter::Antialiasing);
  DrawVehicle(painter, picture.vehicle, picture.system == System::Brakes ? BrakeRed.lighter(130) : Qt::lightGray);
  if (picture.vehicle == Vehicle::None) {
    painter.translate(Field.width() / 2, Field.height() / 2);
    painter.scale(1.7, 1.7);
  } else {
    painter.translate(16, 11);
    if (picture.vehicle != Vehicle::Tractor) Fill(painter, Qt::white, {-10, -9, 20, 18}, 3);
  }
  DrawSystem(painter, picture.system);
}

QIcon Paint(const std::function<void(QPainter&)>& draw) {
  QIcon icon;
  for (const int scale : {1, 2, 4}) {
    QPixmap pixmap(Field * scale);
    pixmap.fill(Qt::transparent);
    QPainter painter(&pixmap);
    painter.scale(scale, scale);
    draw(painter);
    icon.addPixmap(pixmap);
  }
  return icon;
}

}  // namespace

QIcon DrawPicture(const VehiclePicture& picture) {
  return Paint([&](QPainter& painter) { Draw(painter, picture); });
}

QIcon DrawExit() {
  return Paint([](QPainter& painter) {
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(Pen(Body, 2.6));
    painter.drawPolyline(QPolygonF{{24, 5}, {13, 5}, {13, 27}, {24, 27}});
    painter.setPen(Pen(BrakeRed, 2.6));
    painter.drawLine(QPointF(21, 16), QPointF(36, 16));
    painter.drawPolyline(QPolygonF{{31, 11}, {36, 16}, {31, 21}});
  });
}

QPixmap DrawLogo(const QSize& size, qreal devicePixelRatio) {
  QPixmap logo(size * devicePixelRatio);
  logo.setDevicePixelRatio(devicePixelRatio);
  QPainter painter(&logo);
  QLinearGradient sky(0, 0, 0, size.height());
  sky.setColorAt(0, Qt::black);
  sky.setColorAt(0.75, QColor(0x1D, 0x33, 0x4A));
  painter.fillRect(QRect({}, size), sky);
  const double road = size.height() * 0.8;
  painter.fillRect(QRectF(0, road, size.width(), size.height() - road), QColor(0x10, 0x18, 0x21));
  painter.setRenderHint(QPainter::Antialiasing);
  const double scale = size.width() / 74.0;
  painter.translate(0, road - Road * scale);
  painter.scale(scale, scale);
  painter.translate(4, 0);
  DrawVehicle(painter, Vehicle::Trailer, BrakeRed);
  painter.translate(19, 0);
  DrawVehicle(painter, Vehicle::Tractor, BrakeRed);
  return logo;
}
