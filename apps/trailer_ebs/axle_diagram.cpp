#include "apps/trailer_ebs/axle_diagram.h"

#include <QPainter>

namespace {

// The drawing is made in these units and scaled to the widget.
constexpr QSize Sheet(400, 220);
constexpr int Middle = Sheet.height() / 2;
constexpr QRect Frame(40, Middle - 46, 352, 92), Housing(72, Middle - 36, 66, 72);

int AxleX(int position) { return 190 + (position - 1) % 3 * 80; }
int Side(int position) { return position <= 3 ? -1 : 1; }
QRect Around(int x, int y, int width, int height) { return {x - width / 2, y - height / 2, width, height}; }

// It points left for a negative length.
void PaintArrow(QPainter& painter, QPoint tail, int length) {
  const QPoint tip = tail + QPoint(length, 0);
  const int back = length < 0 ? 9 : -9;
  painter.setPen(QPen(Qt::black, 2));
  painter.setBrush(Qt::black);
  painter.drawLine(tail, tip);
  painter.drawPolygon(QPolygon({tip, tip + QPoint(back, -5), tip + QPoint(back, 5)}));
}

}  // namespace

AxleDiagram::AxleDiagram(Numbers numbers) : numbers_(numbers) { setObjectName("picAxles"); }

void AxleDiagram::Display(const AxleLayout& layout) {
  layout_ = layout;
  update();
}

void AxleDiagram::Highlight(int position) {
  highlighted_ = position;
  update();
}

QSize AxleDiagram::sizeHint() const { return Sheet; }

void AxleDiagram::paintEvent(QPaintEvent*) {
  QPainter painter(this);
  painter.setRenderHint(QPainter::Antialiasing);
  const QSize size = Sheet.scaled(this->size(), Qt::KeepAspectRatio);
  painter.setViewport(Around(width() / 2, height() / 2, size.width(), size.height()));
  painter.setWindow({{}, Sheet});
  QFont letters = font();
  letters.setPixelSize(15);
  letters.setBold(true);
  painter.setFont(letters);

  painter.setPen(Qt::darkGray);
  painter.setBrush(QColor(225, 229, 235));
  painter.drawRoundedRect(Frame, 6, 6);
  PaintArrow(painter, {Frame.left() - 4, Middle}, -30);
  PaintTires(painter);
  PaintEcu(painter);
}

void AxleDiagram::PaintTires(QPainter& painter) const {
  int place = 0;
  for (const auto& [position, sensor] : TiresOf(layout_)) {
    const int x = AxleX(position), side = Side(position);
    painter.setPen(QPen(Qt::darkGray, 6, Qt::SolidLine, Qt::FlatCap));
    painter.drawLine(x, Middle, x, Middle + side * 56);

    const QRect tire = Around(x, Middle + side * 65, 64, 28), label = Around(x, Middle + side * 96, 30, 24);
    painter.setPen(position == highlighted_ ? QPen(QColor(255, 200, 0), 4) : QPen(Qt::NoPen));
    painter.setBrush(sensor ? QColor(45, 45, 45) : QColor(160, 160, 160));
    painter.drawRoundedRect(tire, 8, 8);
    if (!sensor) continue;

    painter.setPen(Qt::white);
    if (numbers_ == Numbers::SpinOrder && layout_.axles < 3)
      painter.drawText(tire, Qt::AlignCenter, QString::number(++place));
    painter.setPen(Qt::black);
    painter.setBrush(position == highlighted_ ? Qt::yellow : Qt::white);
    painter.drawRect(label);
    painter.drawText(label, Qt::AlignCenter, QChar(sensor));
  }
}

// Turned round, its connectors change sides.
void AxleDiagram::PaintEcu(QPainter& painter) const {
  struct Connector {
    char sensor;
    int x, y;
  };
  constexpr Connector Connectors[] = {{'d', -16, -22}, {'f', 16, -22}, {'c', -16, 22}, {'e', 16, 22}};
  const int turn = layout_.facesRear ? -1 : 1;
  const QPoint centre(Housing.x() + Housing.width() / 2, Middle);
  painter.setPen(Qt::black);
  painter.setBrush(QColor(150, 180, 215));
  painter.drawRoundedRect(Housing, 4, 4);
  painter.setBrush(Qt::white);
  for (const auto& [sensor, x, y] : Connectors) {
    const QRect socket = Around(centre.x() + turn * x, centre.y() + turn * y, 22, 22);
    painter.drawEllipse(socket);
    painter.drawText(socket, Qt::AlignCenter, QChar(sensor));
  }
  PaintArrow(painter, centre + QPoint(18 * turn, 0), -36 * turn);
}
