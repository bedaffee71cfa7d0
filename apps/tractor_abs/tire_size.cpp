#include "apps/tractor_abs/tire_size.h"

#include <QGridLayout>
#include <QLabel>

namespace {

struct Axle {
  const char* caption;
  uint16_t address;
  int shift;  // to its byte
};
constexpr Axle Axles[] = {{"Front Axle", 12, 0}, {"Rear Axle", 12, 8}, {"3rd Axle", 13, 0}};

int Millimetres(uint16_t word, int shift) { return (word >> shift & 0xFF) * 25; }

}  // namespace

frmTireSize::frmTireSize(QWidget* parent) : MemoryForm(parent, "Display Tire Size") {
  auto* places = new QGridLayout;
  places->addWidget(new QLabel("mm"), 0, 1, Qt::AlignHCenter);
  places->addWidget(new QLabel("inches"), 0, 2, Qt::AlignHCenter);
  int row = 0;
  for (const auto& [caption, address, shift] : Axles) {
    const auto index = QString::number(row++);
    places->addWidget(new QLabel(caption), row, 0);
    places->addWidget(MemoryBox("txtTireSizeMM" + index, ReadEeprom, address,
                                [shift](uint16_t word) { return QString::number(Millimetres(word, shift)); }),
                      row, 1);
    places->addWidget(
        MemoryBox("txtTireSizeInches" + index, ReadEeprom, address,
                  [shift](uint16_t word) { return QString::number(Millimetres(word, shift) / 25.4, 'f', 1); }),
        row, 2);
  }
  Content()->addLayout(places);
  Content()->addStretch();
}
