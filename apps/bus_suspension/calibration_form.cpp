#include "apps/bus_suspension/calibration_form.h"

#include <QGridLayout>
#include <QLabel>
#include <QPushButton>
#include <limits>

#include "apps/bus_suspension/sova_memory.h"
#include "apps/common/dialogs.h"
#include "apps/framework/windows/buttons.h"
#include "apps/framework/windows/number_field.h"
#include "platform/clock.h"

namespace {

constexpr NumberRule Height = {.outOfRange = {"Calibration value cannot exceed 255.", "Calibration value too large."},
                               .tooLow = {"Calibration value cannot be negative.", "Calibration value too small."},
                               .blank = {"Calibration value cannot be blank.", "Calibration value empty."},
                               .keepsFocus = false};
constexpr double Endless = std::numeric_limits<double>::infinity();
constexpr NumberRule ShownHeight = {.lowest = -Endless, .outOfRange = Height.outOfRange, .keepsFocus = false};
constexpr NumberRule Anything = {.lowest = -Endless, .highest = Endless};

constexpr const char* RideNames[] = {"Normal", "High", "Low"};
constexpr const char* ColumnNames[] = {"Front", "Rear Left", "Rear Right"};

}  // namespace

frmCalDisplay::frmCalDisplay(QWidget* parent, Mode mode)
    : Form(parent, WindowBehaviour::Texts::AsWritten),
      mode_(mode),
      loaded_(this, CalibrationBlock, [this](const auto& block) { DisplayCalibrationValues(block); }) {
  setWindowTitle("Calibration Data");
  auto* rows = new QVBoxLayout(this);
  rows->addLayout(BuildGrid());
  rows->addStretch();
  auto* buttons = new QHBoxLayout;
  rows->addLayout(buttons);
  buttons->addStretch();
  save_ = AddButton(buttons, "cmdSave", "&Save", [this] { Save(); });
  save_->setVisible(mode == Mode::KeyIn);
  AddButton(buttons, "cmdClose", "&Close", [this] { close(); });

  AllowSave();
  WatchLink(this, [this] { AllowSave(); });
  rows_[Calibration::Normal].front->setFocus();  // it returns there after the reading
  Timer::Once(this, 0, [this] {
    loaded_.Load();
    if (mode_ == Mode::KeyIn) rows_[Calibration::Normal].front->selectAll();  // it was empty when it got the focus
  });
}

QGridLayout* frmCalDisplay::BuildGrid() {
  auto* grid = new QGridLayout;
  for (int column = 0; const char* name : ColumnNames) grid->addWidget(new QLabel(name), 0, ++column, Qt::AlignHCenter);
  for (int ride = 0; ride < Calibration::Rides; ++ride) {
    const auto add = [&](int column, const NumberRule& rule) {
      auto* field = new NumberField("txtCal" + QString::number(3 * ride + column), rule);
      field->setReadOnly(mode_ == Mode::View);
      grid->addWidget(field, ride + 1, column + 1, Qt::AlignHCenter);
      return field;
    };
    grid->addWidget(new QLabel(RideNames[ride]), ride + 1, 0);
    const NumberRule& rule = mode_ == Mode::View ? ShownHeight : Height;
    rows_[ride] = {add(0, rule), add(1, rule), add(2, IsIgnored(ride) ? Anything : rule)};
    if (IsIgnored(ride)) rows_[ride].rearRight->setFocusPolicy(Qt::ClickFocus);
  }
  return grid;
}

bool frmCalDisplay::IsIgnored(int ride) const { return mode_ == Mode::KeyIn && ride != Calibration::Normal; }

void frmCalDisplay::DisplayCalibrationValues(const std::optional<Bytes>& block) {
  isRead_ = block.has_value();
  const Calibration values = block ? Calibration::Of(*block) : Calibration();
  const auto text = [this](int counts) { return isRead_ ? QString::number(counts) : QString(); };
  for (int ride = 0; ride < Calibration::Rides; ++ride) {
    rows_[ride].front->Load(text(values.levels[ride].front));
    rows_[ride].rearLeft->Load(text(values.levels[ride].rearLeft));
    // Not as loaded: it is derived, and may be no height that Save takes.
    rows_[ride].rearRight->setText(IsIgnored(ride) ? QString() : text(values.RearRight(ride)));
  }
  AllowSave();
}

void frmCalDisplay::AllowSave() { save_->setEnabled(isRead_ && MaySend()); }

std::optional<Calibration> frmCalDisplay::CheckedEntries() {
  Calibration entered;
  for (int ride = 0; const auto& [front, rearLeft, rearRight] : rows_) {
    if (!front->Check() || !rearLeft->Check() || !rearRight->Check()) return std::nullopt;
    entered.levels[ride++] = {.front = front->Stored(), .rearLeft = rearLeft->Stored()};
  }
  const Row& normal = rows_[Calibration::Normal];
  entered.offset = normal.rearLeft->Stored() - normal.rearRight->Stored();
  if (entered.offset >= Calibration::LeastOffset && entered.offset <= Calibration::MostOffset) return entered;
  Dialogs::Say(this, "Rear left minus rear right must be between -127 and 128.", "Difference too large.");
  normal.rearRight->setFocus();
  return std::nullopt;
}

void frmCalDisplay::Save() {
  const auto entered = CheckedEntries();
  if (!entered || !loaded_.Write(WriteCalibration, [&entered](Bytes& block) { entered->Put(block); })) return;
  loaded_.Load();
  Dialogs::Say(this, "Calibration values written successfully.", "Calibration complete.");
}
