#include "apps/hydraulic_brake/parameter_editor.h"

#include <QComboBox>
#include <QFormLayout>
#include <QPushButton>
#include <QRadioButton>

#include "apps/common/dialogs.h"
#include "apps/framework/windows/buttons.h"

namespace {

using Set = HydraulicParameterSet;

constexpr const char* Title = "Configure Parameters";

// Nothing from a control unit with five bytes.
std::optional<Set> ReadLongSet() { return HasOldSoftware() ? std::nullopt : Set::Read(Set::Long); }

std::optional<Set> RefreshedSet() {
  constexpr uint8_t OldNumbers[] = {1, 2, 8, 9, 10, 13, 16, 17, 18};  // made when sets had five bytes
  auto set = HasOldSoftware() ? std::nullopt : Set::ReadAsTold(Set::Long);
  if (set && std::ranges::count(OldNumbers, set->bytes[Set::SetNumber]) > 0 &&
      std::all_of(set->bytes.begin() + Set::Short, set->bytes.end(), std::logical_not()))
    set->SetDefaultTail();
  return set && set->bytes.size() == Set::Long ? set : std::nullopt;
}

template <class Control>
Control* Named(Control* control, const char* name) {
  control->setObjectName(name);
  return control;
}

}  // namespace

void RefreshParameters(QWidget* window, BrakeOptions& options) {
  const bool done = WriteParameterSet(window, RefreshedSet, options) == ParameterWrite::Verified;
  Dialogs::Say(window, done ? "Parameters Refreshed Successfully" : "Parameters Refresh Failed.  Please try again.",
               "Parameter Refresh");
}

frmConfigParms::frmConfigParms(QWidget* parent, BrakeOptions& options)
    : MemoryForm(parent, Title),
      options_(options),
      controls_(new QWidget),
      atcSwitch_(Named(new QComboBox, "cbATCSwOp")),
      parkBrakeSwitch_(Named(new QComboBox, "cbPBSw")),
      inhibitOn_(Named(new QRadioButton("Enabled"), "optPBSourceAddr0")),
      inhibitOff_(Named(new QRadioButton("Disabled"), "optPBSourceAddr1")),
      source_(Named(new QLineEdit, "txtPBSourceAddr")),
      write_(AddButton(Buttons(), "cmdWrite", "&Write to ECU", [this] { Write(); })) {
  BuildControls();
  ShowNothing();
  AddReading({}, ReadLongSet, [this](const Set& set) { justRead_ = set; });

  // These signals come only of what the user does.
  const auto change = [this](auto& setting, auto value) {
    setting = value;
    write_->setEnabled(true);
  };
  connect(atcSwitch_, &QComboBox::activated, this,
          [=, this](int item) { change(changes_.atcSwitchDisables, item == 1); });
  connect(parkBrakeSwitch_, &QComboBox::activated, this,
          [=, this](int item) { change(changes_.enhancedParkBrakeSwitch, item == 1); });
  connect(source_, &QLineEdit::textEdited, this,
          [=, this](const QString& text) { change(changes_.inhibitSource, text); });
  for (auto* option : {inhibitOn_, inhibitOff_})
    connect(option, &QRadioButton::clicked, this, [=, this] {
      const bool enabled = option == inhibitOn_;
      ShowInhibit(enabled, readSource_);
      change(changes_.inhibitSource, QString::number(enabled ? readSource_ : Set::NoInhibitSource));
    });
}

void frmConfigParms::BuildControls() {
  atcSwitch_->addItems({"Normal/Off Road", "Normal/Disable"});
  parkBrakeSwitch_->addItems({"Initial Design", "Enhanced Design"});
  auto* inhibit = new QHBoxLayout;
  inhibit->addWidget(inhibitOn_);
  inhibit->addWidget(inhibitOff_);
  inhibit->addWidget(source_);
  auto* rows = new QFormLayout(controls_);
  rows->setContentsMargins({});
  rows->addRow("ATC Switch Operation", atcSwitch_);
  rows->addRow("Park Brake Switch", parkBrakeSwitch_);
  rows->addRow(new QLabel("Source Address for Park Brake Release Inhibit"));
  rows->addRow(inhibit);
  Content()->addWidget(controls_);
}

// It is read again after each loss of the link.
void frmConfigParms::AfterReading() {
  if (const auto set = std::exchange(justRead_, std::nullopt)) return ShowSet(*set);
  ShowNothing();
  Dialogs::Say(this, "Unable to read the ECU parameters.", "Read Error");
}

void frmConfigParms::ShowSet(const Set& set) {
  const bool isConfigurable = set.Has(Set::AtcSwitchConfigurable);
  if (!isConfigurable) changes_.atcSwitchDisables.reset();
  controls_->setEnabled(true);
  atcSwitch_->setEnabled(isConfigurable);
  atcSwitch_->setPlaceholderText("N/A");
  atcSwitch_->setCurrentIndex(isConfigurable ? changes_.atcSwitchDisables.value_or(set.Has(Set::AtcSwitchDisables))
                                             : -1);
  parkBrakeSwitch_->setCurrentIndex(changes_.enhancedParkBrakeSwitch.value_or(set.Has(Set::EnhancedParkBrakeSwitch)));
  readSource_ = set.bytes[Set::ParkBrakeInhibitSource];
  if (!changes_.inhibitSource) ShowInhibit(readSource_ != Set::NoInhibitSource, readSource_);
}

void frmConfigParms::ShowNothing() {
  changes_ = {};
  controls_->setEnabled(false);
  write_->setEnabled(false);
  atcSwitch_->setPlaceholderText({});
  atcSwitch_->setCurrentIndex(-1);
  parkBrakeSwitch_->setCurrentIndex(-1);
  for (auto* option : {inhibitOn_, inhibitOff_}) {
    option->setAutoExclusive(false);  // else one of them stays chosen
    option->setChecked(false);
    option->setAutoExclusive(true);
  }
  source_->clear();
}

void frmConfigParms::ShowInhibit(bool enabled, uint8_t source) {
  (enabled ? inhibitOn_ : inhibitOff_)->setChecked(true);
  source_->setText(enabled ? QString::number(source) : "N/A");
  source_->setEnabled(enabled);
}

void frmConfigParms::Write() {
  const auto source = changes_.inhibitSource ? ParseByte(*changes_.inhibitSource) : std::nullopt;
  if (changes_.inhibitSource && !source) {
    Dialogs::Say(this, "Source address must be between 0 and 255.", "Source Address Error");
    return source_->setFocus();
  }
  std::optional<Set> written;
  const auto change = [&, changes = changes_]() -> std::optional<Set> {
    auto set = ReadLongSet();
    if (!set || (changes.atcSwitchDisables && !set->Has(Set::AtcSwitchConfigurable))) return std::nullopt;
    if (changes.atcSwitchDisables) set->Change(Set::AtcSwitchDisables, *changes.atcSwitchDisables);
    if (changes.enhancedParkBrakeSwitch) set->Change(Set::EnhancedParkBrakeSwitch, *changes.enhancedParkBrakeSwitch);
    if (source) set->bytes[Set::ParkBrakeInhibitSource] = *source;
    return written = set;
  };
  const auto outcome = WriteParameterSet(this, change, options_);
  if (outcome == ParameterWrite::Verified) {
    changes_ = {};  // else they would cover what the next vehicle holds
    ShowSet(*written);
  }
  Dialogs::Say(this, OutcomeText(outcome, "Configuration Complete."), Title);
}
