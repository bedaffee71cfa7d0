#include "apps/trailer_ebs/checks/redundancy_form.h"

#include <QGroupBox>
#include <QPushButton>

#include "apps/framework/windows/buttons.h"
#include "apps/trailer_ebs/checks/table_cells.h"
#include "apps/trailer_ebs/value_texts.h"

frmRedundancyTest::frmRedundancyTest(QWidget* parent, ConnectedTrailer& trailer)
    : CheckForm(parent, trailer, trailer.findings.results.RedundancyTest, 450),
      supply_(new ValueBox("txtSupplyPressure", 12)),
      control_(new ValueBox("txtControlPressure", 12)) {
  setWindowTitle("Redundancy Test");
  auto* frame = new QGroupBox;
  auto* grid = new QGridLayout(frame);
  AddRow(grid, {nullptr, Cell("Target"), Cell("Actual"), Cell("Status")});
  AddRow(grid, {new QLabel("Supply Pressure"), nullptr, supply_});
  AddRow(grid, {new QLabel("Control Pressure"), nullptr, control_});
  for (const QString name : {"H1", "H2"}) {
    const Row row = {new ValueBox("txt" + name + "TargetPressure", 12),
                     new ValueBox("txt" + name + "ActualPressure", 12), VerdictCell("lblStatus" + name)};
    AddRow(grid, {new QLabel("Pressure Modulator " + name), row.target, row.actual, row.verdict});
    rows_.push_back(row);
  }
  auto* values = new QVBoxLayout;
  values->addWidget(frame);

  auto* buttons = new QHBoxLayout;
  Busy::Spare(AddButton(
      buttons, "cmdStop", "&OK", [this] { reject(); }, "Stop the Redundancy Test"));
  AddButton(
      buttons, "cmdStart", "St&art", [this] { Start(); }, "Start the Redundancy Test");  // locked while it runs
  Arrange(values, buttons, "cmdClose", "Close the form");
}

void frmRedundancyTest::ShowValues() {
  supply_->Display(ValueText(Known(trailerEbs.SupplyPressure), 1));
  control_->Display(ValueText(Known(trailerEbs.ServiceBrakeDemand), 1));
  const auto& compared = steps_.Compared();
  for (size_t i = 0; i < rows_.size(); ++i) {
    rows_[i].target->Display(compared ? ValueText(compared->targetPsi, 1) : QString());
    rows_[i].actual->Display(compared ? ValueText(compared->actualPsi[i], 1) : QString());
    rows_[i].verdict->setText(compared ? compared->verdicts[i] : "");
  }
}
