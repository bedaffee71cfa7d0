#include "apps/tractor_abs/esc_data.h"

#include <QFormLayout>
#include <QGroupBox>
#include <QLabel>
#include <QProgressBar>
#include <QPushButton>

#include "apps/common/dialogs.h"
#include "apps/common/translation.h"
#include "apps/framework/main_window/known_ecu.h"
#include "apps/framework/memory/save_memory.h"
#include "apps/framework/windows/buttons.h"
#include "apps/framework/windows/report_output.h"
#include "apps/tractor_abs/abs_status.h"
#include "apps/tractor_abs/eeprom_updates.h"
#include "apps/tractor_abs/learning_state.h"

namespace {

constexpr const char* PrintedTitle = "Halvane DURNO ESC Data Report";
constexpr int CurvePoints = 8;

// Words with a value for each side: the left one in the high byte.
struct SidesRow {
  const char *caption, *name;
  uint16_t address;
  int unit;
};
constexpr SidesRow SidesRows[] = {{"Max Steering Angle", "txtMaxAngle", 176, 10},
                                  {"Curves Needed", "txtCurvesNeeded", 177, 1},
                                  {"Curve Counter, All", "txtCurveCounter", 178, 1}};

QString Fixed(double value, int decimals) { return QString::number(value, 'f', decimals); }

QString WheelbaseText(uint16_t word) {
  const int low = word & 0xFF, high = word >> 8;
  if (low == 255 || high == 255) return T("N/A");
  return Fixed((low * 75 + high * 150) / 25.4, 0);
}

QString DateAndTime() {
  const auto now = QDateTime::currentDateTime();
  return Translation::FormatDate(now.date()) + "   " + Translation::FormatTime(now.time());
}

QString PartNumber() { return ECU_TractorD::SpacedPartNumber(FieldText(absStatus.PartNumber)); }

}  // namespace

QString SteeringAngleText(uint16_t word) { return Fixed(int16_t(word) * 0.1, 1); }

void PrintEscReport(QWidget* window, const PrintReport& report, const QString& title) {
  PrintOut(window, report, title, "Successfully sent the ESC information to the printer.",
           "An error occurred printing the ESC data:  ");
}

frmESCData::frmESCData(QWidget* parent)
    : MemoryForm(parent, "ESC Data"),
      learning_(new LearningState),
      progress_(new QProgressBar),
      reports_{AddButton(Buttons(), "cmdSave", "&Save", [this] { Save(); }),
               AddButton(Buttons(), "cmdPrint", "&Print", [this] { Print(); })},
      timer_(this, [this] { Refresh(); }) {
  auto* left = new QVBoxLayout;
  left->addWidget(learning_);
  left->addWidget(OffsetsFrame());
  left->addStretch();
  auto* right = new QVBoxLayout;
  right->addWidget(SidesFrame());
  right->addWidget(CurveFrame());
  right->addStretch();
  auto* columns = new QHBoxLayout;
  columns->addLayout(left);
  columns->addLayout(right);
  Content()->addLayout(columns);

  auto policy = progress_->sizePolicy();
  policy.setRetainSizeWhenHidden(true);
  progress_->setSizePolicy(policy);
  progress_->hide();
  Content()->addWidget(progress_);
  Refresh();
  timer_.Start(500);
}

QWidget* frmESCData::OffsetsFrame() {
  auto* frame = new QGroupBox;
  auto* places = new QGridLayout(frame);
  const auto add = [places](const char* caption, ValueBox* box, const char* unit) {
    const int row = places->rowCount();
    places->addWidget(new QLabel(caption), row, 0);
    places->addWidget(box, row, 1);
    places->addWidget(new QLabel(unit), row, 2);
  };
  add("Wheel Base", MemoryBox("txtWheelbase", ReadEeprom, 233, WheelbaseText), "inches");
  add("SAS Offset", MemoryBox("txtSASOffset", ReadRam, 60, SteeringAngleText), "degrees");
  const auto acceleration = [](uint16_t word) { return Fixed(int16_t(word) * 0.00599, 2); };
  add("Lateral Accel. Offset", MemoryBox("txtLateralAccel", ReadRam, 62, acceleration), "m/s*s");
  return frame;
}

QWidget* frmESCData::SidesFrame() {
  auto* frame = new QGroupBox;
  auto* places = new QGridLayout(frame);
  places->addWidget(new QLabel("Left"), 0, 1, Qt::AlignHCenter);
  places->addWidget(new QLabel("Right"), 0, 2, Qt::AlignHCenter);
  int row = 0;
  for (const auto& [caption, name, address, unit] : SidesRows) {
    places->addWidget(new QLabel(caption), ++row, 0);
    const auto add = [&, unit = unit](const char* side, int shift) {
      const auto text = [unit, shift](uint16_t word) { return QString::number((word >> shift & 0xFF) * unit); };
      places->addWidget(MemoryBox(QString(name) + side, ReadEeprom, address, text), row, shift ? 1 : 2);
    };
    add("Left", 8);
    add("Right", 0);
  }
  return frame;
}

QWidget* frmESCData::CurveFrame() {
  auto* frame = new QGroupBox("Steering Ratio Data");
  auto* places = new QGridLayout(frame);
  for (int point = 0; point < CurvePoints; ++point) {
    const bool right = point < CurvePoints / 2;
    const int degrees = 180 * (right ? CurvePoints / 2 - point : point - CurvePoints / 2 + 1);
    places->addWidget(new QLabel(QString("%1 Degrees %2").arg(degrees).arg(right ? "Right" : "Left")), point, 0);
    const auto index = QString::number(point);
    const uint16_t address = 160 + point;
    places->addWidget(MemoryBox("txtSteerRatioCurve" + index, ReadEeprom, address,
                                [](uint16_t word) { return Fixed((word & 0x7FF) / 50.0, 1); }),
                      point, 1);
    places->addWidget(MemoryBox("txtReliance" + index, ReadEeprom, address,
                                [](uint16_t word) { return QString::number(word >> 11); }),
                      point, 2);
  }
  return frame;
}

void frmESCData::Refresh() {
  learning_->Refresh();
  for (auto* button : reports_) button->setEnabled(IsRead());
}

// ---- Reports

QString frmESCData::Shown(const QString& box) const { return findChild<ValueBox*>(box)->text(); }

std::optional<QStringList> frmESCData::ReadEepromDump() {
  MemoryDump dump{.count = 256, .read = ReadEeprom};
  dump.dataColumn = 10;
  progress_->setRange(0, dump.count);
  progress_->show();
  std::optional<QStringList> lines;
  const KnownEcu source(this);
  const auto read = [&] {
    if (source.IsConnected()) ReadIfDue();  // the boxes and the dump are one vehicle's
    if (!source.IsConnected()) return;
    lines = ReadMemory(dump, [this](int done) {
      progress_->setValue(done);
      return !IsStopped();
    });
  };
  Run(read, CloseButton());
  progress_->hide();
  if (!lines && !IsStopped())
    Dialogs::Message(this, "The ESC data could not be read from this vehicle. Nothing has been saved or printed.");
  return lines;
}

void frmESCData::Print() {
  if (!KnownEcu(this).ConfirmAfterDialog()) return;  // the loss form may just have been closed
  const auto dump = ReadEepromDump();
  if (!dump) return;
  constexpr int ValueColumn = 50, SecondColumn = 75;
  PrintReport report;
  const auto value = [&](const char* label, const QString& text) {
    report.Line({{0, T(label), true}, {ValueColumn, text}});
  };
  report.FontSize(14);
  report.Line();
  report.Line();
  report.Line({{0, T(PrintedTitle), true}});
  report.Line();
  report.Line();
  report.FontSize(10);
  value("Serial Number:", SerialNumber());
  value("Part Number:", PartNumber());
  report.Line();
  value("Date / Time:", DateAndTime());
  report.Line();
  report.Line();
  value("Wheelbase:", Shown("txtWheelbase"));
  value("Steering Angle Offset:", Shown("txtSASOffset"));
  value("Lateral Acceleration Offset:", Shown("txtLateralAccel"));
  report.Line();
  report.Line({{ValueColumn, T("Left"), true}, {SecondColumn, T("Right"), true}});
  for (const auto& row : SidesRows) {
    const QString name = row.name;
    report.Line({{0, T(QString(row.caption) + ":"), true},
                 {ValueColumn, Shown(name + "Left")},
                 {SecondColumn, Shown(name + "Right")}});
  }
  report.Line({{0, T("Steering Ratio Curve:"), true}});
  for (int point = 0; point < CurvePoints; ++point) {
    const auto index = QString::number(point);
    report.Line({{ValueColumn, Shown("txtSteerRatioCurve" + index)}, {SecondColumn, Shown("txtReliance" + index)}});
  }
  report.Line();
  report.Line({{0, T("EEPROM Data:"), true}});
  report.Line();
  for (const auto& line : *dump) {
    std::vector<PrintReport::Item> items;  // each word in its column: letters and digits differ in width
    for (const auto& word : line.split(' ', Qt::SkipEmptyParts)) items.push_back({int(items.size()) * 13, word});
    report.Line(items);
  }
  PrintEscReport(this, report, PrintedTitle);
}

void frmESCData::Save() {
  SaveEcuReport(this, SerialNumber(), [this](const QString&) { return ReportText(); });
}

std::optional<TextReport> frmESCData::ReportText() {
  const auto dump = ReadEepromDump();
  if (!dump) return std::nullopt;
  TextReport report;
  report.Line().Line(T("HALVANE DURNO ESC DATA REPORT")).Line().Line();
  report.Line(T("Serial Number : ") + SerialNumber());
  report.Line(T("Part Number :   ") + PartNumber()).Line();
  report.Line(T("Date / Time :   ") + DateAndTime()).Line().Line();
  report.Line(T("Wheelbase :             ") + Shown("txtWheelbase"));
  report.Line(T("Steering Angle Offset : ") + Shown("txtSASOffset"));
  report.Line(T("Lateral Accel. Offset : ") + Shown("txtLateralAccel")).Line();
  const auto values = [&](const QString& label, const QString& first, const QString& second) {
    (report << label).Tab(24).Zone() << first;
    report.Zone().Line(second);
  };
  values({}, T("Left"), T("Right"));
  for (const auto& row : SidesRows)
    values(T(QString(row.caption) + ":"), Shown(QString(row.name) + "Left"), Shown(QString(row.name) + "Right"));
  report.Line().Line();
  for (int point = 0; point < CurvePoints; ++point) {
    const auto index = QString::number(point);
    values(point ? QString() : T("Steering Ratio Curve:"), Shown("txtSteerRatioCurve" + index),
           Shown("txtReliance" + index));
  }
  report.Line().Line(T("EEPROM Data:")).Line();
  for (const auto& line : *dump) report.Line(line);
  return report;
}
