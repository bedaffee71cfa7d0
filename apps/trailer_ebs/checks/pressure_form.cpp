#include "apps/trailer_ebs/checks/pressure_form.h"

#include <QGridLayout>
#include <QGroupBox>
#include <QPushButton>

#include "apps/common/numbers.h"
#include "apps/common/translation.h"
#include "apps/framework/windows/buttons.h"
#include "apps/trailer_ebs/checks/table_cells.h"
#include "apps/trailer_ebs/value_texts.h"

namespace {

constexpr const char* RowLabels[2][2] = {
    {"Brake Pressure  Unladen  Modulator H1", "Brake Pressure  Unladen  Modulator H2"},
    {"Brake Pressure  Laden  Modulator H1", "Brake Pressure  Laden  Modulator H2"}};

}  // namespace

frmPressureTest::frmPressureTest(QWidget* parent, ConnectedTrailer& trailer)
    : CheckForm(parent, trailer, trailer.findings.results.PressureTest, 450),
      supply_(new ValueBox("txtSupply", 7)),
      demand_(new ValueBox("txtDemand", 7)) {
  setWindowTitle("KORV Pressure Test");
  auto* lines = new QGroupBox;
  auto* pressures = new QHBoxLayout(lines);
  for (const auto& [label, box] : {std::pair{"Supply Pressure", supply_}, {"Demand Pressure", demand_}}) {
    pressures->addWidget(new QLabel(label));
    pressures->addWidget(box);
    pressures->addStretch(1);
  }
  auto* values = new QVBoxLayout;
  values->addWidget(PointTable(), 1);
  values->addWidget(lines);

  auto* buttons = new QHBoxLayout;
  Busy::Spare(AddButton(
      buttons, "cmdOK", "&OK", [this] { reject(); }, "Accept the new configuration"));
  Busy::Spare(AddButton(
      buttons, "cmdStart", "&Start", [this] { Start(); }, "Start the Pressure Test"));
  Arrange(values, buttons, "cmdCancel", "Close this form");
}

QWidget* frmPressureTest::PointTable() {
  auto* frame = new QGroupBox;
  auto* grid = new QGridLayout(frame);
  grid->setVerticalSpacing(2);
  grid->setHorizontalSpacing(16);
  AddRow(grid, {nullptr, Cell("Control Pressure"), Cell("Target Pressure"), Cell("Actual Pressure"), Cell("Status")});
  for (const auto& point : steps_.Points())
    for (const char* label : RowLabels[point.laden]) {
      const QString number = QString::number(rows_.size()), unit = rows_.empty() ? " psi" : "";
      rows_.push_back({new ValueBox("txtActual" + number, 7), VerdictCell("lblStatus" + number)});
      AddRow(grid, {new QLabel(label), Cell(ValueText(point.controlPsi, 1) + unit),
                    Cell(ValueText(point.targetPsi, 1) + unit), rows_.back().actual, rows_.back().verdict});
    }
  return frame;
}

void frmPressureTest::ShowValues() {
  supply_->Display(ValueText(Known(trailerEbs.SupplyPressure), 1));
  demand_->Display(ValueText(Known(trailerEbs.ServiceBrakeDemand), 1));
  auto row = rows_.begin();
  for (const auto& point : steps_.Points())
    for (const auto& [psi, verdict] : point.modulators) {
      if (point.measured) row->actual->Display(psi ? FormatNumber(*psi, {1, 2}) : T("N/A"));
      row++->verdict->setText(verdict);
    }
}
