#pragma once

#include <QIcon>

enum class Vehicle { None, Tractor, Truck, Trailer, Bus };
enum class System { None, Brakes, Hydraulics, Levelling, RollStability, Radar, Network };

// A vehicle in outline with the system that a program looks after in colour.
struct VehiclePicture {
  Vehicle vehicle = Vehicle::None;
  System system = System::None;
};

QIcon DrawPicture(const VehiclePicture& picture);
QIcon DrawExit();
// The suite's logo: a tractor with its trailer on a dark ground.
QPixmap DrawLogo(const QSize& size, qreal devicePixelRatio);
