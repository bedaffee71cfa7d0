#include "apps/trailer_ebs/parameters/wheel_page.h"

#include <QAbstractButton>
#include <QButtonGroup>
#include <QGridLayout>
#include <QGroupBox>
#include <QLabel>

frmQRVParm3::frmQRVParm3(const ParameterSet& set, bool hasSensorsEf)
    : boxes_(WheelFields(), set), rollStability_(RollStabilityOf(set)), status_(new QLineEdit) {
  setWindowTitle("QRV/ABS Parameters");
  status_->setObjectName("txtStatus");
  status_->setReadOnly(true);
  status_->setFocusPolicy(Qt::NoFocus);
  auto* statusRow = new QHBoxLayout;
  statusRow->addWidget(new QLabel("Status"));
  statusRow->addWidget(status_);

  auto* rows = new QVBoxLayout(this);
  rows->addWidget(RollStabilityFrame());
  rows->addWidget(WheelFrame(hasSensorsEf));
  rows->addStretch(1);
  rows->addLayout(statusRow);
}

QWidget* frmQRVParm3::RollStabilityFrame() {
  auto* options = new QButtonGroup(this);
  auto* frame = OptionFrame("Roll Stability (QRV)", "optQRVStatus",
                            {"QRV Not Available", "QRV OFF", "QRV On - Single Tires", "QRV On - Twin Tires"}, options);
  options->button(int(RollStability::NotAvailable))->setEnabled(false);
  options->button(int(rollStability_))->setChecked(true);
  frame->setEnabled(rollStability_ != RollStability::NotAvailable);
  connect(options, &QButtonGroup::idClicked, this, [this](int id) { rollStability_ = RollStability(id); });
  return frame;
}

QWidget* frmQRVParm3::WheelFrame(bool hasSensorsEf) {
  auto* frame = new QGroupBox("Tire Size and Pole Wheel");
  GreyWhenDisabled(frame);
  auto* grid = new QGridLayout(frame);
  grid->addWidget(new QLabel("Tire Circumference (mm)"), 0, 1);
  grid->addWidget(new QLabel("Number of Teeth"), 0, 2);
  grid->addWidget(new QLabel("Axle c-d"), 1, 0);
  grid->addWidget(new QLabel("Axle e-f"), 2, 0);
  grid->setColumnStretch(3, 1);
  for (int place = 0; const Field& field : WheelFields()) {
    auto* box = boxes_.Make(field.box);
    box->setEnabled(place < 2 || hasSensorsEf);
    grid->addWidget(box, 1 + place / 2, 1 + place % 2);
    if (place++ == 0) setFocusProxy(box);
  }
  return frame;
}

std::optional<ParameterSet> frmQRVParm3::Result() {
  auto set = boxes_.Stored(this);
  if (set) Store(rollStability_, *set);
  return set;
}
