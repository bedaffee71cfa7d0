#include "apps/levelling/pressure_calibration.h"

#include <QBoxLayout>
#include <QEvent>
#include <QPlainTextEdit>

#include "apps/common/background.h"
#include "apps/common/translation.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/windows/buttons.h"
#include "apps/levelling/levelling_ecu.h"

frmKIVCalPressure::frmKIVCalPressure(QWidget* parent, Mover& mover)
    : MovingForm(parent, "Calibrate Pressure Sensor", mover),
      lines_{"The bellows must be fully exhasted.",
             "If not, lower the suspension and then select the Calibrate button"},
      status_(MakeStatusBox()) {
  auto* rows = new QVBoxLayout(this);
  rows->addWidget(status_);
  auto* buttons = new QHBoxLayout;
  rows->addLayout(buttons);
  AddLowerButton(buttons);
  AddStopButton(buttons);
  buttons->addStretch();
  AddEcuButton(buttons, "cmdCalibrate", "Cali&brate", [this] { Calibrate(); });
  AddButton(buttons, "cmdClose", "&Close", [this] { reject(); });
  rows->addWidget(MakeFailureLine());
  ShowStatus();
}

void frmKIVCalPressure::Calibrate() {
  const Operation operation(this);
  const auto answer = InBackground([] { return ECU_KIV::StartRoutine(ECU_KIV::Routine::CalibratePressure); });
  lines_ << (answer == Answer::Accepted ? "Calibration complete." : "Calibration failed.");
  ShowStatus();
}

void frmKIVCalPressure::ShowStatus() {
  status_->clear();
  for (const auto& line : lines_) status_->appendPlainText(T(line));
  status_->moveCursor(QTextCursor::End);
}

void frmKIVCalPressure::changeEvent(QEvent* event) {
  if (event->type() == QEvent::LanguageChange) ShowStatus();
  MovingForm::changeEvent(event);
}
