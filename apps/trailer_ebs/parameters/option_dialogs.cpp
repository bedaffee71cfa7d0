#include "apps/trailer_ebs/parameters/option_dialogs.h"

#include <QCheckBox>
#include <QGridLayout>
#include <QGroupBox>
#include <QLabel>
#include <QPushButton>

#include "apps/framework/link/operation.h"
#include "apps/framework/windows/buttons.h"
#include "apps/trailer_ebs/offer_help.h"
#include "apps/trailer_ebs/parameters/controls.h"

namespace {

class OptionForm : public Form {
 protected:
  OptionForm(QWidget* parent, const char* name, const char* title, int helpContext)
      : Form(parent, WindowBehaviour::Texts::AsWritten), rows(new QVBoxLayout(this)) {
    setObjectName(name);
    setWindowTitle(title);
    OfferHelp(this, [helpContext] { return helpContext; });
  }

  void AddOk(std::function<void()> confirm) {
    auto* buttons = new QHBoxLayout;
    buttons->addStretch();
    auto* ok = AddButton(buttons, "cmdOK", "&OK", std::move(confirm));
    rows->addStretch();
    rows->addLayout(buttons);
    ok->setDefault(true);
  }

  QVBoxLayout* const rows;
};

// Serves the lift axle's pressures and the speed switch's thresholds.
class ValuePairForm : public OptionForm {
 public:
  ValuePairForm(QWidget* parent, const PairRule& rule, const PairRule::Told& told)
      : OptionForm(parent, rule.window, rule.title, rule.helpContext), rule_(rule) {
    auto* grid = new QGridLayout;
    rows->addLayout(grid);
    QStringList proposals;
    for (const int row : {0, 1}) {
      const PairRule::Value& value = rule.values[row];
      boxes_[row] = new EntryBox(value.box, 6, QString::number(told[row].value_or(value.proposal)));
      grid->addWidget(new QLabel(value.label), row, 0);
      grid->addWidget(boxes_[row], row, 1);
      grid->addWidget(new QLabel(rule.unit), row, 2);
      if (!told[row]) proposals << QString(value.label).trimmed();
    }
    if (!proposals.isEmpty()) AddLine("lblProposal", "Proposed, not the ECU's values: " + proposals.join(", "));
    if (*rule.note) AddLine("lblNote", rule.note);
    AddOk([this] { Confirm(); });
  }

  std::optional<ValuePair> confirmed;

 private:
  void AddLine(const char* name, const QString& text) {
    auto* line = new QLabel(text);
    line->setObjectName(name);
    line->setWordWrap(true);
    rows->addWidget(line);
  }

  void Confirm() {
    const auto taken = rule_.Take(boxes_[0]->text(), boxes_[1]->text());
    if (const auto* complaint = std::get_if<Complaint>(&taken)) return Complain(this, *complaint);
    confirmed = std::get<ValuePair>(taken);
    accept();
  }

  const PairRule& rule_;
  std::array<QLineEdit*, 2> boxes_;
};

class frmGIOSpecial : public OptionForm {
 public:
  frmGIOSpecial(QWidget* parent, const ParameterSet& set)
      : OptionForm(parent, "frmGIOSpecial", "Special GIO Functions", 557), chosen(SpecialFunctions::In(set)) {
    auto* frame = new QGroupBox("Perkins Application");
    auto* boxes = new QVBoxLayout(frame);
    for (int function = 0; function < SpecialFunctions::Count; ++function) {
      auto* box = new QCheckBox(SpecialFunctions::Caption(function));
      box->setObjectName("chkPerkins" + QString::number(function));
      box->setChecked(chosen.isOn[function]);
      box->setEnabled(SpecialFunctions::Fits(function, set));
      connect(box, &QCheckBox::clicked, this, [=, this](bool isOn) { box->setChecked(Switch(function, isOn)); });
      boxes->addWidget(box);
    }
    rows->addWidget(frame);
    AddOk([this] { accept(); });
  }

  SpecialFunctions chosen;

 private:
  bool Switch(int function, bool isOn) {
    if (function == SpecialFunctions::SpeedSwitch) {
      chosen.speeds = isOn ? AskValuePair(this, SpeedSwitchThresholds) : std::nullopt;
      isOn = chosen.speeds.has_value();
    }
    return chosen.isOn[function] = isOn;
  }
};

PairRule::Told Read(QWidget* parent, const PairRule& rule) {
  const Operation operation(parent);
  return rule.read();
}

}  // namespace

std::optional<ValuePair> AskValuePair(QWidget* parent, const PairRule& rule) {
  ValuePairForm form(parent, rule, Read(parent, rule));
  if (!IsClosing()) form.exec();
  return form.confirmed;
}

std::optional<SpecialFunctions> AskSpecialFunctions(QWidget* parent, const ParameterSet& set) {
  frmGIOSpecial form(parent, set);
  return form.exec() == QDialog::Accepted ? std::optional(form.chosen) : std::nullopt;
}
