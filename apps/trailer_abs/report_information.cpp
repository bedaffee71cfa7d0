#include "apps/trailer_abs/report_information.h"

#include <QFormLayout>
#include <QGroupBox>
#include <QPushButton>

#include "apps/common/dialogs.h"
#include "apps/framework/windows/buttons.h"
#include "apps/framework/windows/value_box.h"
#include "apps/trailer_abs/entry_boxes.h"
#include "apps/trailer_abs/plant_settings.h"
#include "platform/root.h"

namespace {

constexpr const char* FolderCaption = "Select the path to store the file:";

}  // namespace

ReportInfo ReportInfo::Trimmed() const {
  return {vin.trimmed(), employee.trimmed(), outputDirectory, plantLocation.trimmed(), oem.trimmed()};
}

QString ReportInfo::Folder() const { return outputDirectory.isEmpty() ? SuiteRoot::ProgramFolder() : outputDirectory; }

frmGetVIN::frmGetVIN(QWidget* parent, ReportInfo& info, Purpose purpose) : Form(parent), entered_(info) {
  setWindowTitle("Report Information");
  if (entered_.plantLocation.isEmpty()) entered_.plantLocation = Registry::GetPlantLocation();
  if (entered_.oem.isEmpty()) entered_.oem = Registry::GetOEM();

  auto* frame = new QGroupBox("Enter Report Information");
  auto* boxes = new QFormLayout(frame);
  const auto add = [&](const char* label, FilteredEdit* box, QString& text) {
    box->setText(text);
    connect(box, &QLineEdit::textChanged, this, [&text](const QString& edited) { text = edited; });
    boxes->addRow(label, box);
  };
  const bool saves = purpose == Purpose::Save;
  add("VIN:", new EntryBox("txtVIN", LettersAndDigits, 8), entered_.vin);
  add("Employee:", new EntryBox("txtEmployee", LettersAndDigits, 9), entered_.employee);
  add("Plant Location:", new FilteredEdit("txtPlant", ".", LongestPlant), entered_.plantLocation);
  add("OEM:", new FilteredEdit("txtOEM", ".", saves ? INT_MAX : LongestOem), entered_.oem);
  if (saves) {
    boxes->addRow(new QLabel(FolderCaption));
    boxes->addRow(FolderLine());
  }

  auto* buttons = new QHBoxLayout;
  buttons->addStretch();
  auto* ok = AddButton(buttons, "cmdOK", "&OK", [this, &info] {
    info = entered_.Trimmed();
    accept();
  });
  AddButton(buttons, "cmdCancel", "&Cancel", [this] { reject(); });
  auto* rows = new QVBoxLayout(this);
  rows->addWidget(frame);
  rows->addLayout(buttons);
  ok->setDefault(true);
}

QLayout* frmGetVIN::FolderLine() {
  auto* folder = new ValueBox("txtFolder", 44);
  folder->setText(entered_.Folder());
  auto* line = new QHBoxLayout;
  line->addWidget(folder, 1);
  AddButton(line, "cmdBrowse", "&Browse...", [this, folder] {
    if (const auto chosen = Dialogs::Folder(this, FolderCaption, entered_.Folder())) entered_.outputDirectory = *chosen;
    folder->setText(entered_.Folder());
  });
  return line;
}
