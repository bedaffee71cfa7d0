#include "apps/trailer_abs/tire_calibration.h"

#include <QButtonGroup>
#include <QFormLayout>
#include <QGroupBox>
#include <QLabel>
#include <QLineEdit>
#include <QRadioButton>
#include <cmath>

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/common/numbers.h"
#include "apps/common/translation.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/memory/eeprom_update.h"
#include "apps/trailer_abs/kwp_session.h"

namespace {

enum { Front, Rear };
constexpr const char* AxleNames[] = {"Front", "Rear"};

// The KWP ECU's values. A tire's code is this number by its revolutions; the older ECU's is ten times as fine.
constexpr int TireIds[] = {0x014A, 0x014B}, TeethIds[] = {0x014C, 0x014D};
constexpr double CodesPerMile = 64374;
constexpr int OlderCodesPerMile = 643736;

std::optional<int> RevsOf(int code) {
  constexpr int NoTire = 0xFF;
  if (code == 0 || code == NoTire) return std::nullopt;
  return int(std::lround(CodesPerMile / code * 10) / 10);
}

// The library takes revolutions and cuts their code off: it gets those in the middle of the code's step.
bool WriteValues(const Words& values) {
  const auto revs = [&](int axle) { return CodesPerMile / (values.at(TireIds[axle]) + 0.5); };
  return Kwp::Twice([&] {
    return ecu.Trailer_ABS_KWP_WriteRevsPerMile(revs(Front), revs(Rear), values.at(TeethIds[Front]),
                                                values.at(TeethIds[Rear])) == 0;
  });
}

bool ReadRevsPerMile() {
  return InBackground([] { return Retried([] { return ecu.Trailer_ABS_NKT_ReadRevsPerMile() == 0; }); });
}

struct Complaint {
  QString text, title;
};

std::optional<Complaint> ComplaintAbout(double front, double rear, const TrailerEcu& unit) {
  constexpr double MostPercent = 6.5, Lowest = 393, Highest = 670;
  if (front != rear && !unit.Is(4, 2) && !unit.Is(4, 3))
    return Complaint{
        "Only 4S/2M and 4S/3M applications may have different front and rear tire sizes. Ensure that tire sizes match.",
        "Tire Sizes Must Match for Application"};
  const auto [smaller, larger] = std::minmax(front, rear);
  const double percent = larger > 0 ? std::nearbyint((larger - smaller) / larger * 10000) / 100 : 0;
  if (percent > MostPercent)
    return Complaint{
        Fill("The difference between the front and rear tire sizes is currently %0:s% and should be less than 6.5%.",
             FormatNumber(percent, {.mostDecimals = 2, .groups = false})),
        "Tire Size Difference Too Large"};
  if (smaller < Lowest || larger > Highest)
    return Complaint{"You must enter a number greater than or equal to 393 and less than or equal to 670.",
                     "Entry Out of Range"};
  return std::nullopt;
}

}  // namespace

frmTireCalibration::frmTireCalibration(QWidget* parent) : ServiceForm(parent, "Tire Calibration") {
  auto* frame = new QGroupBox("Change Calibration");
  auto* rows = new QFormLayout(frame);
  rows->addRow(new QLabel("Revs Per Mile:"));
  for (const int axle : {Front, Rear}) {
    auto* box = axles_[axle].revsBox = new QLineEdit;
    box->setObjectName(QString("txtRevsPerMile") + AxleNames[axle]);
    box->setToolTip("Revolutions per mile");
    rows->addRow(AxleNames[axle] + QString(" Axle:"), box);
  }
  rows->addRow(new QLabel("Number of Tone Ring Teeth:"));
  for (const int axle : {Front, Rear}) {
    auto* choices = new QHBoxLayout;
    auto* group = new QButtonGroup(this);
    const auto add = [&](const QString& teeth) {
      auto* option = new QRadioButton(teeth);
      option->setObjectName(QString("rdo") + AxleNames[axle] + teeth);
      group->addButton(option);
      choices->addWidget(option);
      return option;
    };
    axles_[axle].teeth100 = add("100");
    axles_[axle].teeth80 = add("80");
    axles_[axle].teeth100->setChecked(true);
    rows->addRow(AxleNames[axle] + QString(" Axle:"), choices);
  }
  Content()->addWidget(frame);
  AddWriteButton("cmdWrite", "&Write", "Commit the Revs / Mile value");
  connect(axles_[Front].revsBox, &QLineEdit::textChanged, this, [this](const QString& text) {
    if (Unit().kind == EcuKind::Older) axles_[Rear].revsBox->setText(text);
  });
  ReadWhenOpen();
}

void frmTireCalibration::Read() {
  const bool isKwp = Unit().kind == EcuKind::Kwp;
  for (auto& axle : axles_) axle.revs = isKwp ? std::nullopt : RevsPerMile();
  const bool isRead = Unit().hasDistances && (!isKwp || ReadKwp());
  for (auto& axle : axles_) {
    axle.revsBox->setText(axle.revs ? FormatNumber(*axle.revs) : T("N/A"));
    for (QWidget* control : std::initializer_list<QWidget*>{axle.revsBox, axle.teeth100, axle.teeth80})
      control->setEnabled(isRead && isKwp);
  }
  axles_[Front].revsBox->setEnabled(isRead);
  AllowWrite(isRead);
  if (!isRead) SayUnreadable(this);
}

bool frmTireCalibration::ReadKwp() {
  const KwpSession session(this);
  Words values;
  for (const int id : {TireIds[Front], TireIds[Rear], TeethIds[Front], TeethIds[Rear]}) {
    const Word value = session.CanRead() ? InBackground([id] { return Kwp::ReadValue(id); }) : std::nullopt;
    if (!value || !session.CanRead()) return false;
    values[id] = *value;
  }
  for (const int place : {Front, Rear}) {
    Axle& axle = axles_[place];
    axle.code = values[TireIds[place]];
    axle.revs = RevsOf(axle.code);
    (values[TeethIds[place]] == 100 ? axle.teeth100 : axle.teeth80)->setChecked(true);
  }
  return true;
}

std::optional<frmTireCalibration::Revs> frmTireCalibration::CheckedEntries() {
  auto front = ParseNumber(axles_[Front].revsBox->text()), rear = ParseNumber(axles_[Rear].revsBox->text());
  std::optional complaint = Complaint{"You must enter a valid number", "Invalid Entry"};
  if (front && rear) {
    axles_[Front].revsBox->setText(FormatNumber(*front));
    axles_[Rear].revsBox->setText(FormatNumber(*rear));
    complaint = ComplaintAbout(std::round(*front), std::round(*rear), Unit());
  }
  if (!complaint) return Revs{int(std::round(*front)), int(std::round(*rear))};
  Dialogs::Message(this, complaint->text, complaint->title, MessageKind::Warning);
  axles_[Front].revsBox->setFocus();
  return std::nullopt;
}

void frmTireCalibration::Write() {
  if (!IsSameEcu()) return;
  const auto revs = CheckedEntries();
  if (!revs) return;
  const Operation operation(this);
  if (Unit().kind == EcuKind::Older) {
    if (!WriteOlder((*revs)[Front])) Dialogs::Message(this, "Unable to write the tire size.");
    return;
  }
  const bool isWritten = WriteKwp(*revs);
  if (!ReadRevsPerMile() && isWritten) SayUnreadable(this);  // for the main window
}

// The number that a code shows as may fall into the next code: it keeps the one that it came from.
int frmTireCalibration::CodeOf(int revs) const {
  for (const Axle& axle : axles_)
    if (axle.revs == revs) return axle.code;
  return int(CodesPerMile / revs);
}

bool frmTireCalibration::WriteKwp(const Revs& revs) {
  const int codes[] = {CodeOf(revs[Front]), CodeOf(revs[Rear])};
  std::vector<WordChange> changes;
  for (const int axle : {Front, Rear}) {
    changes.push_back({TireIds[axle], codes[axle]});
    changes.push_back({TeethIds[axle], axles_[axle].teeth100->isChecked() ? 100 : 80});
  }
  EcuMemory memory = Kwp::Memory(this);
  memory.read = Kwp::ReadValue;
  memory.writeTogether = WriteValues;
  memory.store = [] {
    const bool isStored = Kwp::UpdateChecksums();
    Kwp::ReadServiceKm();  // it is counted in teeth of the front wheel
    return isStored;
  };
  if (!UpdateEeprom(this, changes, {.memory = memory})) return false;
  for (const int axle : {Front, Rear}) {
    axles_[axle].revs = revs[axle];
    axles_[axle].code = codes[axle];
  }
  return true;
}

bool frmTireCalibration::WriteOlder(int revs) {
  InBackground([revs] { return ecu.Trailer_ABS_NKT_WriteRevsPerMile(revs); });
  const int code = OlderCodesPerMile / revs;
  return ReadRevsPerMile() && RevsPerMile() == OlderCodesPerMile / code;
}
