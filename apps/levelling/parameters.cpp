#include "apps/levelling/parameters.h"

#include <QComboBox>
#include <QGridLayout>
#include <QGroupBox>
#include <QLabel>

namespace {

// Bytes that no field shows.
const std::map<int, uint8_t> UnshownDefaults = {{5, 255}, {6, 20}, {7, 30}, {8, 180}, {14, 60}};

constexpr int LiftAxleByte = 1, IncreaseFlagByte = 2, IncreaseByte = 23;
constexpr uint8_t HasLiftAxle = 0x01, HasIncrease = 0x04;

QString NumberTextOf(const NumberRule& rule, uint8_t byte) {
  const int stored = rule.lowest < 0 ? int8_t(byte) : byte;
  return QString::number(stored / rule.factor, 'f', rule.factor > 1 ? 1 : 0);
}

}  // namespace

frmKIVParms::frmKIVParms(QWidget* parent, EcuMemory memory, FirstWords& firstWords,
                         std::function<bool()> hasPressureSensor, std::function<void(bool)> tellLiftAxle)
    : BlockForm(parent, "Edit KIV Parameters", std::move(memory), firstWords, LevellingParameterBlock),
      hasPressureSensor_(std::move(hasPressureSensor)),
      tellLiftAxle_(std::move(tellLiftAxle)) {
  using enum ParameterGroup;
  auto *left = new QVBoxLayout, *right = new QVBoxLayout;
  left->addWidget(MakeFrame(LiftAxle, "Lift / Tag Axle"));
  left->addWidget(MakeFrame(TractionHelp, "Traction Help"));
  right->addWidget(MakeFrame(Miscellaneous, "Miscellaneous"));
  right->addWidget(MakeFrame(Delays, "Delays"));
  right->addWidget(MakeFrame(SecondLevel, "Second Ride Level"));
  auto* columns = new QHBoxLayout;
  columns->addLayout(left);
  columns->addLayout(right);
  SetContent(columns);
  EnableFields();
  WatchLink(this, [this] { EnableFields(); });  // it may be another vehicle by then
}

QWidget* frmKIVParms::MakeFrame(ParameterGroup group, const char* title) {
  auto* frame = new QGroupBox(title);
  auto* grid = new QGridLayout(frame);
  grid->setColumnStretch(0, 1);
  grid->setColumnMinimumWidth(2, fontMetrics().horizontalAdvance("counts"));
  Switch opener{};
  for (const auto& option : ParameterOptions) {
    if (option.group != group) continue;
    auto* label = new QLabel(option.label);
    auto* box = new QComboBox;
    box->setObjectName(option.name);
    box->addItems({option.choices[0], option.choices[1]});
    box->setCurrentIndex(-1);
    connect(box, &QComboBox::currentIndexChanged, this, &frmKIVParms::EnableFields);
    const int row = grid->rowCount();
    grid->addWidget(label, row, 0);
    grid->addWidget(box, row, 1, 1, 2);
    options_.emplace_back(&option, box);
    if (option.opensGroup)
      opener = {.box = box, .own = {label, box}};
    else
      opener.opened.insert(opener.opened.end(), {label, box});
  }
  for (const auto& number : ParameterNumbers) {
    if (number.group != group) continue;
    numbers_.emplace_back(&number, MakeField(number.name, number.rule));
    QWidget* const cells[] = {new QLabel(number.label), numbers_.back().second, new QLabel(number.unit)};
    const int row = grid->rowCount();
    for (int column = 0; column < 3; ++column) grid->addWidget(opener.opened.emplace_back(cells[column]), row, column);
  }
  if (opener.box) switches_.push_back(opener);
  return frame;
}

// Lift axle and traction help work by the pressure.
void frmKIVParms::EnableFields() {
  for (const auto& [box, own, opened] : switches_) {
    for (auto* widget : own) widget->setEnabled(hasPressureSensor_());
    for (auto* widget : opened) widget->setEnabled(hasPressureSensor_() && box->currentIndex() > 0);
  }
}

void frmKIVParms::Show(const std::optional<Bytes>& block) {
  isDefaulted_ = false;
  for (const auto& [option, box] : options_)
    box->setCurrentIndex(block ? bool((*block)[option->byte] & option->bit) : -1);
  if (block)
    for (const auto& [number, field] : numbers_) field->Load(NumberTextOf(number->rule, (*block)[number->byte]));
  tellLiftAxle_(block && (*block)[LiftAxleByte] & HasLiftAxle);
}

void frmKIVParms::ShowDefaults() {
  isDefaulted_ = true;
  for (const auto& [option, box] : options_) box->setCurrentIndex(0);
  for (const auto& [number, field] : numbers_) field->setText(number->byDefault);
}

// Bits of the options' bytes that have no field become 0.
BlockForm::EnteredBytes frmKIVParms::Entered() const {
  auto bytes = isDefaulted_ ? UnshownDefaults : EnteredBytes();
  for (const auto& [option, box] : options_) bytes[option->byte] |= box->currentIndex() > 0 ? option->bit : 0;
  for (const auto& [number, field] : numbers_) bytes[number->byte] = uint8_t(field->Stored());
  if (bytes[IncreaseByte] != 0) bytes[IncreaseFlagByte] |= HasIncrease;
  return bytes;
}
