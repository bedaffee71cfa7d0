#include "apps/hydraulic_abs_addon/set_number_editor.h"

#include <QFormLayout>

#include "apps/common/dialogs.h"
#include "apps/framework/windows/buttons.h"

namespace {

using Set = HydraulicParameterSet;

// The add-on takes the number alone. A power brake takes only whole sets, so it gets the rest of its own back.
std::optional<Set> SetWith(uint8_t number) {
  if (ConnectedEcu() == BrakeEcu::AddOn) return Set{{number}};
  auto set = Set::Read(Set::EcuLength());
  if (set) set->bytes[Set::SetNumber] = number;
  return set;
}

}  // namespace

frmReadParameterSet::frmReadParameterSet(QWidget* parent, BrakeOptions& options)
    : MemoryForm(parent, "Parameter Set Data", {.unread = "??"}),
      options_(options),
      number_(new ValueBox("txtParmData0")) {
  number_->setReadOnly(false);
  number_->setFocusPolicy(Qt::StrongFocus);
  AddReading(
      {number_}, [] { return Set::Read(1); },
      [this](const Set& set) { number_->Display(QString::number(set.bytes[Set::SetNumber])); });
  auto* rows = new QFormLayout;
  rows->addRow("Parameter Set Number", number_);
  Content()->addLayout(rows);
  AddButton(Buttons(), "cmdWrite", "&Write", [this] { Write(); });
  number_->setFocus();
}

void frmReadParameterSet::Write() {
  const auto number = ParseByte(number_->text());
  const bool isValid = number && *number <= 254;
  const auto outcome = WriteParameterSet(
      this, [=] { return isValid ? SetWith(*number) : std::nullopt; }, options_, AccessEnd::Sent);
  Dialogs::Say(this, OutcomeText(outcome, "Download Complete.",
                                 isValid ? "Unable to Download Parameter Set Number!"
                                         : "Parameter Set Number is outside the valid range (0-254)."));
}
