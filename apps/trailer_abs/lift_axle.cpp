#include "apps/trailer_abs/lift_axle.h"

#include <QFormLayout>

#include "apps/common/background.h"
#include "apps/common/translation.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/memory/eeprom_update.h"
#include "apps/framework/windows/value_box.h"
#include "apps/trailer_abs/kwp_session.h"

namespace {

// The lift axle is active while the bits of the mask are 0.
struct Setting {
  Word (*read)(int address);
  bool (*write)(int address, int value);
  int address, mask, notActive;
};
constexpr Setting AsValue = {
    .read = Kwp::ReadValue, .write = Kwp::WriteValue, .address = 0x01D9, .mask = 0xFF, .notActive = 1};
constexpr Setting AsBit = {
    .read = Kwp::ReadWord, .write = Kwp::WriteWord, .address = 0x0024, .mask = 0x04, .notActive = 0x04};

const Setting& SettingOf(const TrailerEcu& unit) { return unit.hasByteValues ? AsValue : AsBit; }

}  // namespace

frmLiftAxle::frmLiftAxle(QWidget* parent)
    : ServiceForm(parent, "Lift Axle"), status_(new ValueBox("txtLiftAxleStatus", 12)) {
  auto* row = new QFormLayout;
  row->addRow("Lift Axle Status", status_);
  Content()->addLayout(row);
  AddWriteButton("cmdChange", "C&hange");
  ReadWhenOpen();
}

std::optional<bool> frmLiftAxle::ReadIsActive() {
  if (!Unit().hasLiftAxle || !LinkIsUp()) return std::nullopt;
  const Setting& setting = SettingOf(Unit());
  const KwpSession session(this);
  const Word word = session.CanRead() ? InBackground([&] { return setting.read(setting.address); }) : std::nullopt;
  if (!word || !session.CanRead()) return std::nullopt;
  return (*word & setting.mask) == 0;
}

void frmLiftAxle::Show(std::optional<bool> isActive) {
  isActive_ = isActive;
  status_->Display(!isActive ? T("N/A") : *isActive ? "Active" : "Not Active");
  AllowWrite(isActive.has_value());
}

void frmLiftAxle::Read() {
  Show(ReadIsActive());
  if (!isActive_) SayUnreadable(this);
}

void frmLiftAxle::Write() {
  if (!IsSameEcu()) return;
  const Operation operation(this);
  const Setting& setting = SettingOf(Unit());
  EcuMemory memory = Kwp::Memory(this);
  memory.read = setting.read;
  memory.write = [&](int address, int value) { return Kwp::Twice([&] { return setting.write(address, value); }); };
  const bool wasActive = *isActive_;
  const WordChange change{.address = setting.address, .value = wasActive ? setting.notActive : 0, .mask = setting.mask};
  status_->Display({});
  Show(UpdateEeprom(this, {change}, {.memory = memory}) ? !wasActive : ReadIsActive());
}
