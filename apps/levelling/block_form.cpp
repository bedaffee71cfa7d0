#include "apps/levelling/block_form.h"

#include <QBoxLayout>
#include <QPushButton>
#include <algorithm>

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/windows/buttons.h"
#include "apps/levelling/levelling_ecu.h"
#include "platform/clock.h"

void FirstWords::Keep(const QString& serialNumber, const MemoryBlock& block, View bytes) {
  if (!serialNumber.isEmpty()) kept_[{serialNumber, block.first}] = {bytes[0], bytes[1]};
}

void FirstWords::Drop(const QString& serialNumber, const MemoryBlock& block) {
  kept_.erase({serialNumber, block.first});
}

void FirstWords::StandIn(const QString& serialNumber, const MemoryBlock& block, Bytes& bytes) const {
  const auto kept = kept_.find({serialNumber, block.first});
  if (kept != kept_.end() && bytes[0] == 0 && bytes[1] == 0) std::tie(bytes[0], bytes[1]) = kept->second;
}

BlockForm::BlockForm(QWidget* parent, const QString& title, EcuMemory memory, FirstWords& firstWords,
                     const MemoryBlock& block)
    : Form(parent, WindowBehaviour::Texts::AsWritten),
      memory_(std::move(memory)),
      firstWords_(firstWords),
      block_(block) {
  setWindowTitle(title);
}

void BlockForm::SetContent(QLayout* content) {
  auto* rows = new QVBoxLayout(this);
  rows->addLayout(content);
  rows->addStretch();
  auto* buttons = new QHBoxLayout;
  buttons->addStretch();
  AddButton(buttons, "cmdDefault", "&Default", [this] { ShowDefaults(); });
  save_ = AddButton(buttons, "cmdSave", "&Save", [this] { Save(); });
  AddButton(buttons, "cmdClose", "&Close", [this] { reject(); });
  rows->addLayout(buttons);

  AllowSave();
  WatchLink(this, [this] { OnLinkChanged(); });
  Timer::Once(this, 0, [this] { LoadParameters(); });
}

NumberField* BlockForm::MakeField(const QString& name, const NumberRule& rule) {
  return fields_.emplace_back(new NumberField(name, rule));
}

void BlockForm::AllowSave() { save_->setEnabled(loadedFrom_ && MaySend()); }

// One vehicle's values must not pass for the next one's, nor be saved to it.
void BlockForm::OnLinkChanged() {
  if (MaySend() && (loadedFrom_ != SerialNumberText() || loadedFrom_->isEmpty())) {
    loadedFrom_.reset();
    AfterBusy(this, [this] {
      if (!loadedFrom_ && MaySend() && isVisible()) LoadParameters();
    });
  }
  AllowSave();
}

void BlockForm::LoadParameters() {
  const Operation operation(this);
  auto bytes = InBackground([this] {
    ECU_KIV::WakeMemory(block_.first);
    return ReadBlock(memory_, block_);
  });
  loadedFrom_ = bytes ? std::optional(SerialNumberText()) : std::nullopt;
  if (bytes)
    firstWords_.StandIn(*loadedFrom_, block_, *bytes);
  else
    for (auto* field : fields_) field->Load({});
  Show(bytes);
  AllowSave();
  if (!bytes) Dialogs::Say(this, memory_.texts.unreadable.text, memory_.texts.unreadable.title, MessageKind::Error);
}

// After a loss of the link nothing is read: what was typed stays, for another try.
void BlockForm::Save() {
  if (!std::ranges::all_of(fields_, &NumberField::Check) || !CheckTogether()) return;
  const auto serialNumber = SerialNumberText();
  const auto edit = [&, entered = Entered()](Bytes& bytes) {
    firstWords_.StandIn(serialNumber, block_, bytes);
    firstWords_.Keep(serialNumber, block_, bytes);
    for (const auto& [place, byte] : entered) bytes[place] = byte;
  };
  const Operation operation(this);
  if (WriteBlock(this, memory_, block_, {.edit = edit})) firstWords_.Drop(serialNumber, block_);
  if (MaySend() && !IsClosing()) LoadParameters();
}
