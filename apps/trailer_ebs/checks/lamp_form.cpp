#include "apps/trailer_ebs/checks/lamp_form.h"

#include <QGroupBox>
#include <QPushButton>
#include <QVBoxLayout>

#include "apps/framework/link/commands.h"
#include "apps/framework/link/link.h"
#include "apps/framework/windows/buttons.h"
#include "apps/framework/windows/value_box.h"
#include "apps/trailer_ebs/ecu/commands.h"

frmLampTest::frmLampTest(QWidget* parent, ConnectedTrailer& trailer)
    : Form(parent),
      trailer_(this, trailer),
      indicator_(new QLabel("Warning Lamp")),
      failure_(new FailureLine),
      blink_(this, WhenFree(this, [this] { Toggle(); })) {
  setWindowTitle("Warning Lamp ");
  Outcome& result = trailer.findings.results.LampTest;
  result = Outcome::NotPassed;

  indicator_->setObjectName("lblWarningLamp");
  indicator_->setToolTip("Warning Lamp ON/OFF Indicator");
  indicator_->setAlignment(Qt::AlignCenter);
  indicator_->setFrameShape(QFrame::Box);
  indicator_->setMargin(16);
  SetBackground(indicator_, Qt::white);
  auto* question = new QLabel("Do You See The Warning Lamp Blinking ON and OFF?");
  question->setObjectName("txtStatus");
  question->setToolTip("Status of the Valve Activation");

  auto* frame = new QGroupBox("Test Warning Lamp");
  auto* buttons = new QHBoxLayout(frame);
  buttons->addStretch();
  AddButton(
      buttons, "cmdNo", "&No", [this] { reject(); }, "Test the Warning Lamp");
  const auto pass = [this, &result] {
    if (!trailer_.IsThere()) return;
    result = Outcome::Passed;
    accept();
  };
  auto* yes = AddButton(buttons, "cmdYes", "&Yes", pass, "Close the Form");

  auto* rows = new QVBoxLayout(this);
  for (QWidget* row : std::initializer_list<QWidget*>{indicator_, question, failure_, frame}) rows->addWidget(row);
  const auto showLink = [this, yes] {
    failure_->Show(!LinkIsUp());
    yes->setEnabled(LinkIsUp());
  };
  showLink();
  WatchLink(this, showLink);
  connect(this, &QDialog::finished, &blink_, &Timer::Stop);
  blink_.Start(800);
}

void frmLampTest::Toggle() {
  if (!trailer_.IsThere()) return;
  Commands::PostStart(
      this, [on = !isOn_] { return ECU_TrailerNKT::SwitchWarningLamp(on); },
      [this, on = !isOn_](bool taken) {
        if (taken) isOn_ = on;
        SetBackground(indicator_, isOn_ ? Qt::red : Qt::white);
        failure_->Show(!taken);
      });
}
