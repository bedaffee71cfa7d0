#include "apps/trailer_ebs/parameters/load_page.h"

#include <QFormLayout>
#include <QGridLayout>
#include <QGroupBox>
#include <QLabel>

#include "apps/trailer_ebs/axle_diagram.h"

namespace {

constexpr int ShownAxles = 5;
enum Row { LoadRow, ControlRow, HeadingRow, FirstAxleRow };

struct Column {
  const char *box, *heading;  // the box's name ends with its axle
  bool isPerAxle = false;
};
constexpr int UnladenBraking = 3, FirstLaden = 4, LadenBraking = 6, Lever = 9;  // in the grid, behind the axle's number

std::vector<Column> Columns(bool isMechanical) {
  const char* suspension = isMechanical ? "Suspension path (mm)" : "Suspension pressure (psi)";
  std::vector<Column> columns = {{"txtAxleLoadUnladen", "Axle load \n(kg)", true},
                                 {isMechanical ? "txtSuspensionPathUnladen" : "txtSuspensionPressUnladen", suspension},
                                 {"txtBrakingPressUnladen", "Braking \npressure"},
                                 {"txtAxleLoadLaden", "Axle load \n(kg)", true},
                                 {isMechanical ? "txtSuspensionPathLaden" : "txtSuspensionPressLaden", suspension},
                                 {"txtBrakingPressLadenPm_AN", "Braking \npressure"},
                                 {"txtBrakingPressLadenPm_K1", nullptr},
                                 {"txtBrakingPressLadenPm_Max", nullptr}};
  if (isMechanical) columns.push_back({"txtLeverLength", "Distance sensor lever length (mm)"});
  return columns;
}

QLabel* Heading(const QString& text) {
  auto* heading = new QLabel(text);
  heading->setAlignment(Qt::AlignCenter);
  heading->setWordWrap(true);
  return heading;
}

QLabel* Banner(const QString& text) {
  auto* banner = Heading("<b>" + text + "</b>");
  banner->setFrameShape(QFrame::StyledPanel);
  return banner;
}

QLineEdit* Grey(const QString& name, const QString& text) {
  auto* box = new QLineEdit(text);
  box->setObjectName(name);
  box->setEnabled(false);
  QPalette colours = box->palette();
  colours.setColor(QPalette::Disabled, QPalette::Text, colours.color(QPalette::Active, QPalette::Text));
  box->setPalette(colours);
  GreyWhenDisabled(box);
  return box;
}

void AddCell(QGridLayout* grid, QLineEdit* box, int row, int column) {
  box->setAlignment(Qt::AlignCenter);
  grid->addWidget(box, row, column);
}

}  // namespace

frmQRVParm2::frmQRVParm2(const ParameterSet& set, const AxleLayout& layout, const Entries& typedBefore)
    : isMechanical_(ConfigurationOf(set).hasMechanicalSuspension),
      boxes_(LoadFields(layout.axles, isMechanical_), set, typedBefore) {
  setWindowTitle("QRV LSV  Parameters");
  auto* rows = new QVBoxLayout(this);
  rows->addWidget(PressureFrame(set, layout.axles));
  auto* diagram = new AxleDiagram;
  diagram->Display(layout);
  auto* bottom = new QHBoxLayout;
  rows->addLayout(bottom, 1);
  bottom->addWidget(TrailerFrame(), 1);
  bottom->addWidget(diagram, 1);
  setFocusProxy(firstRow_.front());
}

QWidget* frmQRVParm2::PressureFrame(const ParameterSet& set, int axles) {
  auto* frame = new QGroupBox("Brake Pressures");
  auto* grid = new QGridLayout(frame);
  grid->setVerticalSpacing(3);
  grid->addWidget(Banner("UNLADEN"), LoadRow, 1, 1, FirstLaden - 1);
  grid->addWidget(Banner("LADEN"), LoadRow, FirstLaden, 1, Lever - FirstLaden);

  grid->addWidget(new QLabel("Control pressure PM (psi)"), ControlRow, 0, 1, UnladenBraking, Qt::AlignRight);
  AddCell(grid, Grey("txtControlPressureUnladen", "94"), ControlRow, UnladenBraking);
  for (int column = LadenBraking; const Field& field : ControlPressureFields())
    AddCell(grid, Grey(field.box, field.Shown(set)), ControlRow, column++);

  for (int place = 1; const Column& column : Columns(isMechanical_)) {
    if (column.heading) grid->addWidget(Heading(column.heading), HeadingRow, place, 1, place == LadenBraking ? 3 : 1);
    grid->setColumnStretch(place++, 1);
  }
  for (int axle = 0; axle < ShownAxles; ++axle) AddAxleRow(grid, axle, axles);
  return frame;
}

void frmQRVParm2::AddAxleRow(QGridLayout* grid, int axle, int axles) {
  grid->addWidget(new QLabel(QString::number(axle + 1)), FirstAxleRow + axle, 0);
  for (int place = 0; const Column& column : Columns(isMechanical_)) {
    const QString name = column.box + QString::number(axle);
    QLineEdit* box = boxes_.Make(name);
    if (!box) box = Grey(name, axle == 0 ? "0" : "");  // the unladen path is where the others count from
    if (axle == 0) {
      firstRow_.push_back(box);
    } else if (axle < axles && !column.isPerAxle) {
      box->setText(firstRow_[place]->text());
      connect(firstRow_[place], &QLineEdit::textChanged, box, &QLineEdit::setText);
    }
    AddCell(grid, box, FirstAxleRow + axle, ++place);
  }
}

QWidget* frmQRVParm2::TrailerFrame() {
  auto* frame = new QGroupBox("Trailer Data");
  auto* rows = new QFormLayout(frame);
  rows->addRow("Manufacturer", boxes_.Make("txtManufacturer"));
  rows->addRow("Type", boxes_.Make("txtTrailerType"));
  rows->addRow("Vehicle ID", boxes_.Make("txtTrailerVIN"));
  auto* date = new QHBoxLayout;
  date->addWidget(boxes_.Make("txtProdWeek"), 1);
  date->addWidget(new QLabel("/"));
  date->addWidget(boxes_.Make("txtProdYear"), 2);
  rows->addRow("Production Date (week/year)", date);
  return frame;
}
