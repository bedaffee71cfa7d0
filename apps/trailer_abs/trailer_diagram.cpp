#include "apps/trailer_abs/trailer_diagram.h"

#include <QPainter>

#include "apps/common/translation.h"
#include "apps/framework/windows/value_box.h"

namespace {

constexpr QSize Size(400, 270), LabelSize(56, 26), TireSize(76, 34);
constexpr QRect Frame(88, 78, 296, 114), EcuBlock(208, 92, 64, 86);
constexpr int FrontAxle = 140, RearAxle = 332, Upper = 55, Lower = 215;
constexpr QPoint TireCentres[] = {{FrontAxle, Upper}, {RearAxle, Upper}, {RearAxle, Lower}, {FrontAxle, Lower}};

QRect Around(const QPoint& centre, const QSize& size) {
  return {centre - QPoint(size.width() / 2, size.height() / 2), size};
}

struct Connectors {
  bool onLeft;
  QStringList names;  // from the top
};

Connectors ConnectorsOf(EcuPicture picture) {
  switch (picture) {
    case EcuPicture::LeftYellow:
      return {true, {"Ye2", "Ye1"}};
    case EcuPicture::RightYellow:
      return {false, {"Ye1", "Ye2"}};
    case EcuPicture::AllLeft:
      return {true, {"Ye2", "Ye1", "Bu1", "Bu2"}};
    default:
      return {false, {"Bu2", "Bu1", "Ye1", "Ye2"}};
  }
}

}  // namespace

TrailerDiagram::TrailerDiagram() {
  setFixedSize(Size);
  for (size_t tire = 0; tire < labels_.size(); ++tire) {
    const QPoint centre = TireCentres[tire];
    labels_[tire] = new ValueBox(QString("Text%1").arg(tire + 1), 3);
    labels_[tire]->setParent(this);
    labels_[tire]->setAlignment(Qt::AlignCenter);
    labels_[tire]->setGeometry(Around(centre + QPoint(0, centre.y() == Upper ? -35 : 35), LabelSize));
  }
}

void TrailerDiagram::ShowPlan(const OrientationPlan& plan) {
  plan_ = plan;
  for (auto* label : labels_) label->hide();
  for (const auto& [number, sensor] : plan.tires) {
    labels_[number - 1]->setText(sensor ? T(SensorNames[*sensor]) : "?");
    labels_[number - 1]->show();
  }
  update();
}

void TrailerDiagram::Colour(int tire, const QColor& colour) {
  labels_[tire - 1]->Display(labels_[tire - 1]->text(), colour);
}

void TrailerDiagram::ClearColours() {
  for (auto* label : labels_) label->Display(label->text());
}

void TrailerDiagram::paintEvent(QPaintEvent*) {
  QPainter painter(this);
  painter.setRenderHint(QPainter::Antialiasing);
  QFont letters = font();
  letters.setPixelSize(12);
  painter.setFont(letters);

  const QColor ink = palette().color(QPalette::WindowText);
  const int middle = Frame.center().y();
  painter.setPen(ink);
  painter.setBrush(ink);
  painter.drawPolygon(QPolygon({{12, middle}, {34, middle - 12}, {34, middle + 12}}));
  painter.drawRect(34, middle - 3, 38, 6);
  painter.drawText(QRect(0, middle + 16, Frame.left(), 18), Qt::AlignCenter, T("Front"));
  painter.setBrush(palette().base());
  painter.drawRoundedRect(Frame, 6, 6);
  painter.setPen(QPen(Qt::gray, 6));
  for (const int axle : {FrontAxle, RearAxle}) painter.drawLine(axle, Upper, axle, Lower);
  if (plan_.picture != EcuPicture::None) PaintEcu(painter);

  letters.setPixelSize(18);
  letters.setBold(true);
  painter.setFont(letters);
  for (size_t tire = 0; tire < labels_.size(); ++tire) {
    const QRect place = Around(TireCentres[tire], TireSize);
    painter.setPen(Qt::NoPen);
    painter.setBrush(labels_[tire]->isHidden() ? QColor(Qt::gray) : QColor(45, 45, 45));
    painter.drawRoundedRect(place, 9, 9);
    painter.setPen(Qt::white);
    painter.drawText(place, Qt::AlignCenter, QString::number(tire + 1));
  }
}

void TrailerDiagram::PaintEcu(QPainter& painter) const {
  constexpr QSize Plug(36, 18);
  constexpr int Pitch = 20;
  painter.setPen(Qt::black);
  painter.setBrush(QColor(205, 208, 212));
  painter.drawRoundedRect(EcuBlock, 4, 4);
  painter.drawText(EcuBlock, Qt::AlignCenter, "ABS");

  const auto [onLeft, names] = ConnectorsOf(plan_.picture);
  QPoint centre(onLeft ? EcuBlock.left() - Plug.width() / 2 : EcuBlock.right() + 1 + Plug.width() / 2,
                EcuBlock.center().y() - Pitch * int(names.size() - 1) / 2);
  for (const QString& name : names) {
    painter.setBrush(name.startsWith('Y') ? QColor(255, 221, 51) : QColor(140, 185, 255));
    painter.drawRect(Around(centre, Plug));
    painter.drawText(Around(centre, Plug), Qt::AlignCenter, name);
    centre.ry() += Pitch;
  }
}
