#include "apps/common/icons.h"

#include <QGuiApplication>
#include <QIconEngine>
#include <QPainter>
#include <QPixmap>

namespace {

// A drawing is a list of strokes on a field of 32 by 32: colour, shape, numbers.
//   Colours: k dark, b blue, r red, o orange, g green, s grey, w white.
//   Shapes: R filled and r drawn rectangle (x y width height radius), C and c ellipse (x y of the centre, both radii),
//   P filled polygon, L line, A arc (centre, radius, start and span in degrees), T letter (centre, size, letter).
struct Drawing {
  const char *name, *strokes;
};
constexpr Drawing Drawings[] = {
    {"exit", "k L 17 5 6 5 6 27 17 27;r L 12 16 27 16;r L 21 10 27 16 21 22"},
    {"print",
     "s R 9 3 14 10 1;k R 3 10 26 13 3;w R 9 17 14 12 1;k r 9 17 14 11 1;s L 12 21 20 21;s L 12 25 20 25;"
     "g C 25 14 1.3 1.3"},
    {"save", "b R 4 4 24 24 3;w R 10 4 12 9 0;b R 17 5.5 3 6 0;w R 8 17 16 11 1;s L 11 21 21 21;s L 11 25 21 25"},
    {"open", "o R 4 7 11 8 2;o R 4 10 24 16 2;w L 5 14 27 14"},
    {"help", "b C 16 16 13 13;w T 16 16 20 ?"},
    {"info", "b C 16 16 13 13;w C 16 9.5 2 2;w R 14.3 13.5 3.4 10 0.5"},
    {"connect", "k L 11.5 13 11.5 4;k L 20.5 13 20.5 4;b R 6 11 20 6 1.5;b P 8 16 24 16 20 23 12 23;k L 16 23 16 29"},
    {"device settings",
     "k L 16 3 16 29;k L 3 16 29 16;k L 6.8 6.8 25.2 25.2;k L 25.2 6.8 6.8 25.2;k C 16 16 9.5 9.5;w C 16 16 5.5 5.5;"
     "b C 16 16 3 3"},
    {"faults", "o P 16 3 30 28 2 28;k L 16 12 16 19;k C 16 23.7 1.7 1.7"},
    {"clear faults",
     "o P 14 3 27 26 1 26;k L 14 11 14 17;k C 14 21.5 1.6 1.6;w C 23.5 22.5 8 8;r L 19.5 18.5 27.5 26.5;"
     "r L 27.5 18.5 19.5 26.5"},
    {"valve test", "b P 3 11 16 19 3 27;b P 29 11 16 19 29 27;k L 16 19 16 7;k L 9.5 6 22.5 6"},
    {"lamp",
     "o C 16 14 7.5 7.5;k R 12.5 22 7 6 1.5;o L 16 2.5 16 3;o L 4.5 14 5 14;o L 27 14 27.5 14;o L 7.5 5.5 8 6;"
     "o L 24 6 24.5 5.5"},
    {"relay", "k L 3 9 10 9;b L 10 9 20 3.5;k L 21 9 29 9;s L 16 8 16 16;k r 6 17 20 10 1;k L 11 27 21 17"},
    {"data link", "b R 2 10 10 12 2;b R 20 10 10 12 2;k L 12 16 20 16;w L 5 16 9 16;w L 23 16 27 16"},
    {"bus monitor",
     "k R 2 4 28 20 2.5;w R 5 7 22 14 0.5;g L 6 14 10 14 12.5 9.5 16.5 18.5 19 14 26 14;k L 10 28 22 28"},
    {"wheel speed", "k c 19 16 9.5 9.5;b C 19 16 4 4;s L 2 9 8 9;s L 2 16 6 16;s L 2 23 8 23"},
    {"parameters", "k L 4 8 28 8;k L 4 16 28 16;k L 4 24 28 24;b C 11 8 3.5 3.5;b C 21 16 3.5 3.5;b C 13 24 3.5 3.5"},
    {"report",
     "k P 6 2 20 2 27 9 27 30 6 30;w P 8.5 4.5 18 4.5 18 11 24.5 11 24.5 27.5 8.5 27.5;b L 12 16 21 16;"
     "b L 12 20 21 20;b L 12 24 18 24"},
    {"language", "b C 16 16 13 13;w c 16 16 5.5 12;w L 4 16 28 16"},
    {"truck",
     "b R 1 7 18 14 1.5;k P 20 11 26 11 31 16.5 31 21 20 21;w P 22.5 13 25.2 13 28 16.5 22.5 16.5;k C 8 23 4 4;"
     "k C 25 23 4 4;w C 8 23 1.5 1.5;w C 25 23 1.5 1.5"},
    {"trailer",
     "b R 2 6 28 14 1.5;k L 2 21.5 30 21.5;k L 7 22 7 27;k C 18 24 4 4;k C 26.5 24 4 4;w C 18 24 1.5 1.5;"
     "w C 26.5 24 1.5 1.5"},
    {"bus",
     "b R 1.5 6 29 17 3;w R 4.5 9.5 5 6 0.8;w R 11.5 9.5 5 6 0.8;w R 18.5 9.5 5 6 0.8;w R 25.5 9.5 5 6 0.8;"
     "k C 8 23.5 3.8 3.8;k C 24 23.5 3.8 3.8;w C 8 23.5 1.4 1.4;w C 24 23.5 1.4 1.4"},
    {"levelling", "k L 4 16 28 16;b L 16 11 16 4;b L 11.5 8 16 3.5 20.5 8;b L 16 21 16 28;b L 11.5 24 16 28.5 20.5 24"},
    {"hydraulic", "b P 16 2 23.6 16.5 8.4 16.5;b C 16 20 8.7 8.7;w A 16 20 5 190 80"},
    {"radar", "k C 7 25 3.8 3.8;b A 7 25 9 0 90;b A 7 25 15 0 90;b A 7 25 21 0 90"},
    {"list", "b C 6 8 2.3 2.3;b C 6 16 2.3 2.3;b C 6 24 2.3 2.3;k L 12 8 28 8;k L 12 16 28 16;k L 12 24 28 24"},
    {"update", "b A 16 16 10.5 70 270;b P 13 0.5 21.5 6 13 11.5"},
    {"pressure",
     "k c 16 16 12.5 12.5;s L 7.5 16 8 16;s L 16 7.5 16 8;s L 24 16 24.5 16;r L 16 16 21.5 10.5;k C 16 16 2.6 2.6"},
    {"graph", "k L 4 4 4 28 29 28;b R 8 16 5 10 0.5;g R 15 8 5 18 0.5;o R 22 12 5 14 0.5"},
    {"ATC on", "k c 13 15 9.5 9.5;b C 13 15 4 4;w C 24 23 8 8;g L 19.5 23 23 26.5 29 19"},
    {"ATC off", "k c 13 15 9.5 9.5;b C 13 15 4 4;w C 24 23 8 8;r L 20 19 28 27;r L 28 19 20 27"},
    {"calibrate", "k c 16 16 10 10;k L 16 2 16 9;k L 16 23 16 30;k L 2 16 9 16;k L 23 16 30 16;r C 16 16 2.5 2.5"},
    {"notebook", "b R 7 3 20 26 2;w L 13 10 22 10;w L 13 15 22 15;k L 4 9 9 9;k L 4 16 9 16;k L 4 23 9 23"},
    {"up", "b P 16 5 28 25 4 25"},
    {"down", "b P 4 7 28 7 16 27"},
    {"record", "r C 16 16 10 10"},
    {"pause", "k R 7 6 6.5 20 1;k R 18.5 6 6.5 20 1"},
    {"play", "g P 8 4.5 27 16 8 27.5"},
    {"stop", "r R 7 7 18 18 2"},
};

// The keys of toolbar buttons that show one of these pictures.
struct Key {
  const char *key, *name;
};
constexpr Key Keys[] = {
    {"restart", "update"},       {"fault", "faults"},       {"valve", "valve test"}, {"dlink", "data link"},
    {"misc", "device settings"}, {"sensor", "wheel speed"}, {"ATC_on", "ATC on"},    {"ATC_off", "ATC off"},
    {"RaiseLower", "levelling"}, {"raise", "levelling"},    {"outputs", "relay"},    {"Calibrate", "calibrate"},
};

QColor ColourOf(char letter) {
  switch (letter) {
    case 'b':
      return 0x1F6FA8;
    case 'r':
      return 0xC8372D;
    case 'o':
      return 0xE8930C;
    case 'g':
      return 0x2E8B57;
    case 's':
      return 0x9AA7B0;
    case 'w':
      return Qt::white;
    default:
      return 0x36454F;
  }
}

void Draw(QPainter& painter, const QString& stroke) {
  const auto words = stroke.split(' ');
  const auto n = [&words](int index) { return words.value(index + 2).toDouble(); };
  QPolygonF points;
  for (int i = 0; i + 3 < words.size(); i += 2) points << QPointF(n(i), n(i + 1));

  const auto colour = ColourOf(words[0][0].toLatin1());
  const char shape = words[1][0].toLatin1();
  const bool filled = shape == 'R' || shape == 'C' || shape == 'P';
  painter.setPen(filled ? QPen(Qt::NoPen) : QPen(colour, 2.6, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
  painter.setBrush(filled ? QBrush(colour) : QBrush(Qt::NoBrush));
  switch (shape) {
    case 'R':
    case 'r':
      painter.drawRoundedRect(QRectF(n(0), n(1), n(2), n(3)), n(4), n(4));
      break;
    case 'C':
    case 'c':
      painter.drawEllipse(points[0], n(2), n(3));
      break;
    case 'P':
      painter.drawPolygon(points);
      break;
    case 'L':
      painter.drawPolyline(points);
      break;
    case 'A':
      painter.drawArc(QRectF(n(0) - n(2), n(1) - n(2), 2 * n(2), 2 * n(2)), int(n(3) * 16), int(n(4) * 16));
      break;
    case 'T': {
      auto font = QGuiApplication::font();
      font.setPixelSize(int(n(2)));
      font.setBold(true);
      painter.setFont(font);
      painter.drawText(QRectF(n(0) - 16, n(1) - 16, 32, 32), Qt::AlignCenter, words[5]);
    }
  }
}

// Draws at the size that is asked for, so that a picture is sharp on every screen.
class DrawnIcon : public QIconEngine {
 public:
  explicit DrawnIcon(const char* strokes) : strokes_(strokes) {}
  QIconEngine* clone() const override { return new DrawnIcon(strokes_); }

  void paint(QPainter* painter, const QRect& place, QIcon::Mode mode, QIcon::State state) override {
    if (mode == QIcon::Disabled) return painter->drawPixmap(place, pixmap(place.size(), mode, state));
    const double size = std::min(place.width(), place.height());
    painter->save();
    painter->setRenderHint(QPainter::Antialiasing);
    painter->translate(place.center().x() + 0.5 - size / 2, place.center().y() + 0.5 - size / 2);
    painter->scale(size / 32, size / 32);
    for (const auto& stroke : QString(strokes_).split(';')) Draw(*painter, stroke);
    painter->restore();
  }

  QPixmap pixmap(const QSize& size, QIcon::Mode mode, QIcon::State state) override {
    QPixmap picture(size);
    picture.fill(Qt::transparent);
    QPainter painter(&picture);
    paint(&painter, QRect({}, size), QIcon::Normal, state);
    if (mode == QIcon::Disabled) {
      painter.setCompositionMode(QPainter::CompositionMode_DestinationIn);
      painter.fillRect(picture.rect(), QColor(0, 0, 0, 80));
    }
    return picture;
  }

 private:
  const char* strokes_;
};

}  // namespace

QIcon Icon(const QString& name) {
  for (const auto& key : Keys)
    if (name == key.key) return Icon(key.name);
  for (const auto& drawing : Drawings)
    if (name == drawing.name) return QIcon(new DrawnIcon(drawing.strokes));
  return {};
}

QStringList IconNames() {
  QStringList names;
  for (const auto& drawing : Drawings) names << drawing.name;
  return names;
}
