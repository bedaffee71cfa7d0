#include "apps/tractor_abs/bit_boxes.h"

#include <QCheckBox>
#include <QGridLayout>

BitBoxes::BitBoxes(const QString& title, const QString& name, const std::vector<Bit>& bits, int rows)
    : QGroupBox(title) {
  auto* places = new QGridLayout(this);
  for (const auto& [number, caption] : bits) {
    auto* box = new QCheckBox(caption);
    box->setObjectName(name + QString::number(number));
    box->setAttribute(Qt::WA_TransparentForMouseEvents);
    box->setFocusPolicy(Qt::NoFocus);
    places->addWidget(box, int(boxes_.size()) % rows, int(boxes_.size()) / rows);
    boxes_.emplace_back(number, box);
  }
}

void BitBoxes::Display(std::optional<int> word) {
  for (const auto& [number, box] : boxes_)
    box->setCheckState(!word ? Qt::PartiallyChecked : *word >> number & 1 ? Qt::Checked : Qt::Unchecked);
}
