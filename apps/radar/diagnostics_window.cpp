#include "apps/radar/diagnostics_window.h"

#include <QGridLayout>
#include <QGroupBox>
#include <QLabel>
#include <QLineEdit>
#include <QMenuBar>
#include <QShortcut>

#include "apps/common/push_button.h"
#include "apps/radar/about.h"
#include "apps/radar/application_parameters.h"
#include "apps/radar/dtc_window.h"
#include "apps/radar/dyno_mode.h"
#include "apps/radar/messages.h"
#include "apps/radar/parameter_file.h"

namespace {

struct Field {
  const char *caption, *name;
  QString Identification::*text;
};
struct Group {
  const char* caption;
  std::vector<Field> fields;
};
const Group Groups[] = {
    {"DURNO Software Information",
     {{"Application Software Version", "txtAppSWVersion", &Identification::appSoftware},
      {"Bootbank Software Version", "txtBBSWVersion", &Identification::bootSoftware}}},
    {"DURNO Diagnostic Identification",
     {{"Diagnostic System", "txtDiagSystem", &Identification::diagnosticSystem},
      {"System Variant", "txtSystemVariant", &Identification::systemVariant},
      {"Main Version", "txtMainVersion", &Identification::mainVersion},
      {"Sub Version", "txtSubVersion", &Identification::subVersion}}},
    {"DURNO Production Data",
     {{"Factory Code", "txtFactoryCode", &Identification::factoryCode},
      {"DURNO Part Number", "txtDPartNum", &Identification::partNumber},
      {"HD Part Number", "txtHDPartNum", &Identification::hdPartNumber},
      {"Version", "txtVersion", &Identification::version},
      {"Serial Number", "txtBarcode", &Identification::serialNumber},
      {"Production Date", "txtDate", &Identification::productionDate},
      {"Reserved", "txtReserved", &Identification::reserved},
      {"Production Code", "txtProdCode", &Identification::productionCode}}},
};

QWidget* Frame(const Group& group) {
  auto* frame = new QGroupBox(group.caption);
  auto* rows = new QGridLayout(frame);
  rows->setColumnStretch(0, 1);  // the boxes of all frames are alike
  for (const auto& field : group.fields) {
    auto* box = new QLineEdit;
    box->setObjectName(field.name);
    box->setReadOnly(true);
    box->setFixedWidth(box->fontMetrics().horizontalAdvance("400 300 123 0 00"));
    const int row = rows->rowCount();
    rows->addWidget(new QLabel(field.caption), row, 0);
    rows->addWidget(box, row, 1);
  }
  rows->setRowStretch(rows->rowCount(), 1);
  return frame;
}

}  // namespace

frmVescad::frmVescad(RadarSession& session) : session_(session), reportPath_(new QLabel) {
  setWindowTitle("Sentora Zeder Diagnostics");
  new WindowBehaviour(this, WindowBehaviour::Texts::AsWritten);
  reportPath_->setObjectName("txtReportFilePath");
  reportPath_->setWordWrap(true);
  auto* close = PushButton("cmdClose", "&Close");
  connect(close, &QPushButton::clicked, this, &QWidget::close);

  auto* area = new QWidget;
  auto* grid = new QGridLayout(area);
  grid->addWidget(Frame(Groups[0]), 0, 0);
  grid->addWidget(Frame(Groups[1]), 1, 0);
  grid->addWidget(Frame(Groups[2]), 0, 1, 2, 1);
  auto* foot = new QHBoxLayout;
  foot->addWidget(reportPath_, 1);
  foot->addWidget(close);
  grid->addLayout(foot, 2, 0, 1, 2);
  grid->setRowStretch(1, 1);
  setCentralWidget(area);
  close->setFocus();
  AddMenus();
}

void frmVescad::AddMenus() {
  const auto open = [this](QMenu* menu, const QString& caption, auto create) {
    menu->addAction(caption, this, [create] {
      QDialog* window = create();
      window->setAttribute(Qt::WA_DeleteOnClose);
      window->open();
    });
  };
  menuBar()->addMenu("&System")->addAction("&Exit", this, &QWidget::close);
  display_ = menuBar()->addMenu("&Display");
  open(display_, "&Diagnostic Trouble Codes", [this] { return new frmDTCs(this, session_, sensor_); });
  open(display_, "&Application Parameters",
       [this] { return new frmApplicationParams(this, session_, sensor_.appSoftware); });
  menuBar()->addMenu("&Options")->addAction("&Save Parameters to File", this, &frmVescad::SaveParametersToFile);
  utilities_ = menuBar()->addMenu("&Utilities");
  open(utilities_, "&Change to Dyno Mode", [this] { return new frmDynoMode(this, session_, sensor_.appSoftware); });
  menuBar()->addMenu("&Help")->addAction("&About", this, [this] { ShowAbout(this); });

  // Only those who know the keys find it.
  auto* entry = utilities_->menuAction();
  entry->setVisible(false);
  connect(new QShortcut(QKeySequence("Ctrl+Shift+F8"), this), &QShortcut::activated, this,
          [entry] { entry->setVisible(!entry->isVisible()); });
  Show(std::nullopt);
}

void frmVescad::Identify() {
  for (auto* above : findChildren<QDialog*>()) above->close();  // the next sensor may be another one
  Show(std::nullopt);
  session_.Release();
  session_.Run(
      this, [this] { return session_.Identify(); },
      [this](const RadarSession::Identified& identified) {
        Show(identified.sensor);
        if (identified.sensor)
          session_.KeepOpen();
        else
          Say(this, identified.failure, identified.caption);
      });
}

void frmVescad::Show(const std::optional<Identification>& sensor) {
  sensor_ = sensor.value_or(Identification());
  for (const auto& group : Groups)
    for (const auto& field : group.fields) findChild<QLineEdit*>(field.name)->setText(sensor_.*field.text);
  for (auto* menu : {display_, utilities_}) menu->setEnabled(sensor.has_value());
}

void frmVescad::SaveParametersToFile() {
  const Busy busy(this);
  const auto file = Dialogs::SaveFile(this, {.filter = "Parameter Files (*.par)|*.par", .extension = "par"});
  if (!file) return;
  const auto read = [this, generation = GenerationOf(sensor_.appSoftware)] {
    return ReadParameters(session_, generation);
  };
  session_.Run(
      this, [this, read] { return session_.FromTheSameSensor(read); },
      [this, file](const std::optional<std::vector<Parameter>>& parameters) {
        if (!parameters) return Say(this, NotTheSameSensor + "Nothing has been saved.");
        if (!ParameterReport(sensor_.serialNumber, *parameters).Save(*file))
          return Say(this, "The file " + *file + " can't be written.");
        reportPath_->setText("Parameter File saved to:  " + *file);
      });
}
