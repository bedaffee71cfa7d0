#include "apps/trailer_abs/reconfiguration.h"

#include <QButtonGroup>
#include <QFormLayout>
#include <QGroupBox>
#include <QRadioButton>

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/framework/faults/fault_window.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/windows/value_box.h"
#include "apps/trailer_abs/kwp_session.h"

namespace {

const QMap<int, QString> CodeNames = {{1, "2S/2M"}, {2, "4S/3M"}, {3, "4S/2M"}, {4, "2S/2M"}, {6, "2S/1M"}};
const QStringList KwpModes = {"2S/1M", "2S/2M", "4S/2M", "4S/3M"};  // by their numbers

enum class Finding { Unreadable, OtherFaults, Same, Different };

Finding Examine(QWidget* window, ReconfigureState& state) {
  constexpr int Unanswered = 1, Code4S2M = 3, Code2S1M = 6;
  const Operation operation(window);
  Faults::Await(window);
  const auto result = InBackground([&] {
    return Retried([&]() -> std::optional<int> {
      const int answer = ecu.Trailer_ABS_NKT_ReadReconfigure(&state.actual, &state.previous);
      return answer == Unanswered ? std::nullopt : std::optional(answer);
    });
  });
  if (!result) return Finding::Unreadable;
  if (*result < 0) return Finding::OtherFaults;
  const bool isSame = state.actual == state.previous || (state.actual == Code4S2M && state.previous == Code2S1M);
  return isSame ? Finding::Same : Finding::Different;
}

// An answer that got lost, or a refusal of what is so already.
bool HasStored(int mode) {
  ReconfigureState state;
  ecu.Trailer_ABS_NKT_ReadReconfigure(&state.actual, &state.previous);
  return CodeNames.value(state.previous) == KwpModes[mode];
}

void SayNotWritten(QWidget* window) { Dialogs::Message(window, "Unable to write the new configuration.", "Failed"); }

}  // namespace

bool ReadReconfigure(QWidget* parent, const FaultProfile& faults) {
  ReconfigureState state;
  switch (Examine(parent, state)) {
    case Finding::Unreadable:
      SayUnreadable(parent);
      return false;
    case Finding::OtherFaults:
      Dialogs::Message(parent, "Please clear other faults before reconfiguring.", "Reconfiguration failed");
      frmFaults(parent, faults).exec();
      return false;
    case Finding::Same:
      Dialogs::Message(parent, "Actual and previous configurations are the same.", "Reconfiguration Unnecessary",
                       MessageKind::Information);
      return false;
    case Finding::Different:
      break;
  }
  if (frmReconfigure(parent, state).exec() != QDialog::Accepted) return false;
  Dialogs::Message(parent, "The reconfiguration was successful.", "Success", MessageKind::Information);
  const Operation operation(parent);
  RunInBackground(ecu.Trailer_ABS_NKT_ReadStaticData);
  return true;
}

frmReconfigure::frmReconfigure(QWidget* parent, ReconfigureState state)
    : ServiceForm(parent, "Reconfigure ECU"),
      previous_(new ValueBox("txtPrevious")),
      actual_(new ValueBox("txtActual")) {
  auto* frame = new QGroupBox("Change Configuration");
  auto* rows = new QFormLayout(frame);
  rows->addRow("Previous:", previous_);
  rows->addRow("Actual:", actual_);
  Content()->addWidget(frame);
  AddWriteButton("cmdAccept", "&Accept", "Accept the new configuration");
  Show(state);
}

void frmReconfigure::Show(ReconfigureState state) {
  state_ = state;
  previous_->Display(CodeNames.value(state.previous, "?S/?M"));
  actual_->Display(CodeNames.value(state.actual, "?S/?M"));
  AllowWrite(CodeNames.contains(state.previous) && CodeNames.contains(state.actual));
}

void frmReconfigure::Read() {
  ReconfigureState state;
  const Finding finding = Unit().kind == EcuKind::Older ? Examine(this, state) : Finding::Unreadable;
  Show(finding == Finding::Unreadable ? ReconfigureState() : state);
  if (finding != Finding::Different) AllowWrite(false);
}

void frmReconfigure::Write() {
  if (!IsSameEcu()) return;
  const Operation operation(this);
  if (InBackground([this] { return ecu.Trailer_ABS_NKT_WriteReconfigure(state_.actual) == 0; }))
    accept();
  else
    SayNotWritten(this);
}

frmReconfigureNKTII::frmReconfigureNKTII(QWidget* parent)
    : ServiceForm(parent, "Reconfigure NKTII ECU"), modes_(new QButtonGroup(this)) {
  auto* frame = new QGroupBox("Mode");
  auto* rows = new QVBoxLayout(frame);
  for (int mode = 0; mode < KwpModes.size(); ++mode) {
    auto* option = new QRadioButton(KwpModes[mode]);
    option->setObjectName("optMode" + QString::number(mode));
    modes_->addButton(option, mode);
    rows->addWidget(option);
  }
  Content()->addWidget(frame);
  AddWriteButton("cmdSave", "&Save");
  Read();
}

void frmReconfigureNKTII::Read() {
  modes_->button(std::max(0, int(KwpModes.indexOf(Unit().Configuration()))))->setChecked(true);
  AllowWrite(Unit().kind == EcuKind::Kwp);
}

void frmReconfigureNKTII::Write() {
  if (!IsSameEcu()) return;
  const Operation operation(this);
  const int mode = modes_->checkedId();
  bool isTaken = false, isSummed = false;
  {
    const KwpSession session(this);
    isTaken =
        session.CanWrite() && InBackground([mode] { return ecu.Trailer_ABS_KWP_Reconfigure(uint8_t(mode)) == 0; });
    isSummed = session.CanWrite() && InBackground(Kwp::UpdateChecksums);
  }
  if (!isSummed || (!isTaken && !InBackground([mode] { return HasStored(mode); }))) SayNotWritten(this);
}
