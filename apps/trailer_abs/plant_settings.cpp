#include "apps/trailer_abs/plant_settings.h"

#include <QFormLayout>
#include <QGroupBox>

#include "apps/common/dialogs.h"
#include "apps/common/registry.h"
#include "apps/framework/windows/buttons.h"
#include "apps/trailer_abs/entry_boxes.h"

namespace {

constexpr const char *PlantValue = "Plant Location", *OemValue = "OEM";

QString Get(const char* name) {
  QString text;
  Registry::QueryStringValue(Hive::CurrentUser, SettingsStore::SuiteKey, name, text);
  return text;
}

bool Set(const char* name, const QString& text) {
  const bool staysMissing = text.trimmed().isEmpty() && Get(name).isEmpty();
  return staysMissing || Registry::SetStringValue(SettingsStore::SuiteKey, name, text);
}

}  // namespace

QString Registry::GetPlantLocation() { return Get(PlantValue); }
QString Registry::GetOEM() { return Get(OemValue); }
bool Registry::SetPlantLocation(const QString& text) { return Set(PlantValue, text); }
bool Registry::SetOEM(const QString& text) { return Set(OemValue, text); }

frmPlantOem::frmPlantOem(QWidget* parent) : Form(parent) {
  setWindowTitle("Plant Location/OEM");
  auto* plant = new EntryBox("editPlant", LettersDigitsAndBlanks, LongestPlant);
  auto* oem = new EntryBox("editOEM", LettersDigitsAndBlanks, LongestOem);
  plant->setText(Registry::GetPlantLocation());
  oem->setText(Registry::GetOEM());
  auto* frame = new QGroupBox("Settings");
  auto* boxes = new QFormLayout(frame);
  boxes->addRow("Plant Location", plant);
  boxes->addRow("OEM", oem);

  auto* buttons = new QHBoxLayout;
  buttons->addStretch();
  const auto save = [=, this] { Save(plant->text(), oem->text()); };
  AddButton(buttons, "SaveButton", "&Save", save, "Save current settings");
  AddButton(
      buttons, "CloseButton", "&Close", [this] { reject(); }, "Close this form");
  auto* rows = new QVBoxLayout(this);
  rows->addWidget(frame);
  rows->addLayout(buttons);
}

void frmPlantOem::Save(const QString& plant, const QString& oem) {
  if (!Registry::SetPlantLocation(plant) || !Registry::SetOEM(oem)) {
    Dialogs::Message(this, "Plant Location and OEM could not be saved.");
    return;
  }
  Dialogs::Message(this, "Plant Location and OEM have been saved", "Halvane DURNO Trailer ABS Diagnostics",
                   MessageKind::Information);
  accept();
}
