#include "apps/levelling/axle_load.h"

#include <QGridLayout>
#include <QGroupBox>
#include <QLabel>

#include "apps/common/dialogs.h"

namespace {

// Each number of the block has two bytes, the high one first.
constexpr int LoadPlace(int point) { return 4 * point + 2; }
constexpr int PressurePlace(int point) { return 4 * point + 4; }
constexpr int OffsetPlace = 14;

constexpr int PoundsPerCount = 4;
constexpr int FirstNegativeOffset = 0xFC00;
constexpr int DefaultPressures[] = {0, 50, 100};  // psi

constexpr NumberRule PressureRule = {.highest = 0xFFFF, .outOfRange = {"Bellow Pressure out of range."}};
constexpr NumberRule LoadRule = {.highest = 0xFFFF * PoundsPerCount,
                                 .step = PoundsPerCount,
                                 .factor = 1.0 / PoundsPerCount,
                                 .outOfRange = {"Axle Load out of range."},
                                 .offStep = {"Axle Load must be entered in increments of 4 lbf."},
                                 .noNumber = {"Axle Load out of range."}};

NumberRule OffsetRule(const char* tip) {
  return {.lowest = -4000,
          .highest = 4000,
          .step = PoundsPerCount,
          .factor = 1.0 / PoundsPerCount,
          .outOfRange = {"Axle Load Offset out of range."},
          .offStep = {"Axle Load Offset must be entered in increments of 4 lbf."},
          .tip = tip};
}

MemoryBlock AxleLoadCurveBlock(const AxleCurve& curve) {
  return {.first = curve.firstWord, .words = 8, .checksumByte = 1, .firstSummed = 2, .lastSummed = 15};
}

}  // namespace

frmKIVAxleLoad::frmKIVAxleLoad(QWidget* parent, EcuMemory memory, FirstWords& firstWords, const AxleCurve& curve,
                               const char* offsetTip)
    : BlockForm(parent, "KIV Axle Load Curve", std::move(memory), firstWords, AxleLoadCurveBlock(curve)),
      curve_(curve) {
  auto* frame = new QGroupBox(curve.title);
  auto* grid = new QGridLayout(frame);
  grid->setHorizontalSpacing(3 * fontMetrics().averageCharWidth());
  grid->addWidget(new QLabel("Bellow Pressure (psi)"), 0, 1);
  grid->addWidget(new QLabel("Axle Load (lbf)"), 0, 2);
  for (int point = 0; point < 3; ++point) {
    pressures_[point] = MakeField(QString("txtPressure%1").arg(point), PressureRule);
    loads_[point] = MakeField(QString("txtAxleLoad%1").arg(point), LoadRule);
    grid->addWidget(new QLabel(QString("Point %1").arg(point + 1)), point + 1, 0);
    grid->addWidget(pressures_[point], point + 1, 1, Qt::AlignLeft);
    grid->addWidget(loads_[point], point + 1, 2, Qt::AlignLeft);
  }
  offset_ = MakeField("txtAxleLoadOffset", OffsetRule(offsetTip));
  grid->addWidget(new QLabel("Axle Load Offset"), 4, 0, 1, 2);
  grid->addWidget(offset_, 4, 2, Qt::AlignLeft);
  auto* content = new QHBoxLayout;
  content->addWidget(frame);
  SetContent(content);
}

void frmKIVAxleLoad::Show(const std::optional<Bytes>& block) {
  if (!block) return;
  const auto number = [&block](int place) { return (*block)[place] << 8 | (*block)[place + 1]; };
  for (int point = 0; point < 3; ++point) {
    pressures_[point]->Load(QString::number(number(PressurePlace(point))));
    loads_[point]->Load(QString::number(number(LoadPlace(point)) * PoundsPerCount));
  }
  const int offset = number(OffsetPlace);
  offset_->Load(QString::number((offset >= FirstNegativeOffset ? offset - 0x10000 : offset) * PoundsPerCount));
}

void frmKIVAxleLoad::ShowDefaults() {
  for (int point = 0; point < 3; ++point) {
    pressures_[point]->setText(QString::number(DefaultPressures[point]));
    loads_[point]->setText(QString::number(curve_.defaultLoads[point]));
  }
  offset_->setText("0");
}

bool frmKIVAxleLoad::CheckTogether() {
  return CheckOrder(pressures_, "Pressure values must be entered in ascending order.") &&
         CheckOrder(loads_, "Axle load values must be entered in ascending order.");
}

// The third point may equal the second.
bool frmKIVAxleLoad::CheckOrder(const Points& points, const char* complaint) {
  if (points[0]->Stored() < points[1]->Stored() && points[1]->Stored() <= points[2]->Stored()) return true;
  Dialogs::Say(this, complaint);
  points[0]->setFocus();
  return false;
}

BlockForm::EnteredBytes frmKIVAxleLoad::Entered() const {
  EnteredBytes bytes;
  const auto put = [&bytes](int place, const NumberField* field) {
    bytes[place] = uint8_t(field->Stored() >> 8);
    bytes[place + 1] = uint8_t(field->Stored());
  };
  for (int point = 0; point < 3; ++point) {
    put(PressurePlace(point), pressures_[point]);
    put(LoadPlace(point), loads_[point]);
  }
  put(OffsetPlace, offset_);
  return bytes;
}
