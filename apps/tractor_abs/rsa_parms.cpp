#include "apps/tractor_abs/rsa_parms.h"

#include <QGridLayout>
#include <QGroupBox>
#include <QLabel>
#include <QLineEdit>
#include <QPushButton>
#include <cmath>
#include <map>

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/memory/memory.h"
#include "apps/framework/windows/buttons.h"
#include "apps/framework/windows/value_box.h"
#include "apps/tractor_abs/eeprom_updates.h"
#include "platform/clock.h"

namespace {

// A byte of the parameters.
struct Parameter {
  const char *frame, *name, *label, *unit, *subject;
  int address, shift;  // to the byte
  double lowest, highest, perUnit;
  const char* standard;
  bool mayBeCalculated = false;  // by the ECU, from the mass
};
constexpr int Calculated = 255, FirstAddress = 6, LastAddress = 9;

constexpr const char *HardBraking = "Hard Braking", *RsaLevels = "RSA %", *Others = "";
constexpr Parameter Parameters[] = {
    {HardBraking, "txtDecelThresh", "Deceleration Threshold", "grams", "Deceleration Threshold", 0, 8, 0.1, 25.5, 10,
     ".3"},
    {HardBraking, "txtMinDur", "Minimum Duration", "secs", "Minimum Duration", 0, 0, 0.1, 1.5, 166.6667, ".5"},
    {HardBraking, "txtMinSpeed", "Minimum Speed", "km/h", "Minimum Speed", 1, 8, 0, 255, 1, "10"},
    {HardBraking, "txtMaxLatAccel", "Maximum Lateral Acceleration", "grams", "Maximum Lateral Acceleration", 1, 0, 0.1,
     2.9, 85, ".2"},
    {Others, "txtCriticalLatAccel", "Critical Lateral Acceleration", "grams", "Critical Lateral Acceleration", 2, 8,
     0.1, 2.9, 85, "255", true},
    {RsaLevels, "txtRSA1", "Highest Level RSA %", "%", "Highest RSA Level", 2, 0, 0, 100, 1, "90"},
    {RsaLevels, "txtRSA2", "Second Level RSA %", "%", "Second RSA Level", 3, 8, 0, 100, 1, "80"},
    {RsaLevels, "txtRSA3", "Lowest Level RSA %", "%", "Lowest RSA Level", 3, 0, 0, 100, 1, "70"},
    {Others, "txtDelayTime", "Delay Time After Event Before Xmiting Msg", "secs", "Delay Time", 4, 8, 0.1, 25, 10, "2"},
    {Others, "txtTimeBeforeXmit", "Time Before <= Level Enables Xmiting", "secs", "Time Before Transmit", 4, 0, 1, 127,
     2, "60"},
    {Others, "txtVehMass", "Vehicle Combination Mass", "metric ton", "Vehicle Mass", 5, 8, 1, 127, 2, "35", true},
    {Others, "txtFilterCoeff", "Fixed Speed for Dynamic Filter Coefficient", "km/h", "Filter Coefficient", 5, 0, 0, 255,
     1, "255"},
};

QString ToText(const Parameter& parameter, int byte) {
  if (parameter.mayBeCalculated && byte == Calculated) return QString::number(byte);
  const double value = byte / parameter.perUnit;
  const bool isWhole = parameter.lowest == std::floor(parameter.lowest);
  return isWhole ? QString::number(int(value)) : QString::number(value, 'f', 1);
}

std::optional<int> ToByte(const Parameter& parameter, const QString& text) {
  bool isNumber = false;
  const double value = text.toDouble(&isNumber);
  if (parameter.mayBeCalculated && value == Calculated) return Calculated;
  if (!isNumber || !(value >= parameter.lowest && value <= parameter.highest)) return std::nullopt;  // nor "nan"
  return int(std::nearbyint(value * parameter.perUnit));
}

}  // namespace

frmRSAParms::frmRSAParms(QWidget* parent) : Form(parent, WindowBehaviour::Texts::AsWritten) {
  setWindowTitle("Edit RSA/RSC Parameters");
  auto* left = new QVBoxLayout;
  left->addWidget(Frame(HardBraking));
  left->addWidget(Frame(RsaLevels));
  left->addStretch();
  auto* right = new QVBoxLayout;
  right->addWidget(Frame(Others));
  right->addWidget(AddressFrame());
  right->addStretch();
  auto* columns = new QHBoxLayout;
  columns->addLayout(left);
  columns->addLayout(right);
  auto* buttons = new QHBoxLayout;
  buttons->addStretch();
  save_ = AddButton(buttons, "cmdSave", "&Save", [this] { Save(); });
  AddButton(buttons, "cmdDefault", "&Default", [this] { Default(); });
  AddButton(buttons, "cmdClose", "&Close", [this] { close(); });
  auto* rows = new QVBoxLayout(this);
  rows->addLayout(columns, 1);
  rows->addLayout(buttons);

  save_->setEnabled(false);
  Timer::Once(this, 0, [this] { AfterBusy(this, [this] { LoadParameters(); }); });
}

QWidget* frmRSAParms::Frame(const char* title) {
  auto* frame = new QGroupBox(title);
  auto* places = new QGridLayout(frame);
  for (const auto& parameter : Parameters) {
    if (parameter.frame != title) continue;
    const int row = places->rowCount();
    auto* box = Add({.box = new QLineEdit,
                     .address = parameter.address,
                     .shift = parameter.shift,
                     .mask = 0xFF,
                     .toText = [&parameter](int byte) { return ToText(parameter, byte); },
                     .toBits = [&parameter](const QString& text) { return ToByte(parameter, text); },
                     .outOfRange = QString(parameter.subject) + " out of range."},
                    parameter.name,
                    QString("Range: %1 - %2").arg(parameter.lowest).arg(parameter.highest) +
                        (parameter.mayBeCalculated ? " (255 = calculated from mass)" : ""));
    places->addWidget(new QLabel(parameter.label), row, 0);
    places->addWidget(box, row, 1);
    places->addWidget(new QLabel(parameter.unit), row, 2);
  }
  return frame;
}

QWidget* frmRSAParms::AddressFrame() {
  auto* frame = new QGroupBox;
  auto* places = new QGridLayout(frame);
  for (int address = FirstAddress; address <= LastAddress; ++address) {
    const auto number = QString::number(address);
    auto* box = Add({.box = new QLineEdit,
                     .address = address,
                     .shift = 0,
                     .mask = 0xFFFF,
                     .toText = [](int word) { return QString("%1").arg(word, 4, 16, QChar('0')).toUpper(); },
                     .toBits = [](const QString& text) -> std::optional<int> {
                       if (text.size() < 4) return std::nullopt;
                       return text.toInt(nullptr, 16);
                     },
                     .outOfRange = "Address Value must contain 4 digits"},
                    "txtAddr" + number, "Range: 0000 - FFFF");
    box->setInputMask(">HHHH");
    places->addWidget(new QLabel("Address " + number), address, 0);
    places->addWidget(box, address, 1);
    places->addWidget(new QLabel("hex"), address, 2);
  }
  return frame;
}

QLineEdit* frmRSAParms::Add(Entry entry, const QString& name, const QString& range) {
  auto* box = entry.box;
  box->setObjectName(name);
  box->setToolTip(range);
  box->setFixedWidth(70);
  // A message here would take the focus from the next box, so the colour tells.
  connect(box, &QLineEdit::textChanged, this, [box, toBits = entry.toBits](const QString& text) {
    SetBackground(box, toBits(text) ? Qt::white : Qt::yellow);
  });
  entries_.push_back(std::move(entry));
  return box;
}

void frmRSAParms::LoadParameters() {
  std::map<int, Word> words;
  {
    const Operation operation(this);
    source_ = {};
    RunInBackground([&] {
      source_.RememberEcu();
      for (int address = 0; address <= LastAddress; ++address)
        if (!(words[address] = ReadEeprom(address))) return;
    });
  }
  const bool isRead = words.contains(LastAddress) && words[LastAddress] && !source_.WasLost();
  for (auto& entry : entries_) {
    entry.loaded = isRead ? entry.toText(*words[entry.address] >> entry.shift & entry.mask) : QString();
    entry.box->setText(entry.loaded);
  }
  save_->setEnabled(isRead);
  if (!isRead) Dialogs::Say(this, "Unable to read the ECU parameters.", "Read Error", MessageKind::Error);
}

void frmRSAParms::Default() {
  for (const auto& parameter : Parameters) findChild<QLineEdit*>(parameter.name)->setText(parameter.standard);
}

void frmRSAParms::Save() {
  std::map<int, WordChange> words;
  for (const auto& entry : entries_) {
    const auto bits = entry.toBits(entry.box->text());
    if (!bits) {
      Dialogs::Say(this, entry.outOfRange + "\n" + entry.box->toolTip(), windowTitle());
      return entry.box->setFocus();
    }
    if (entry.box->text() == entry.loaded) continue;  // its bits may be finer than the text
    auto& word = words.try_emplace(entry.address, WordChange{entry.address, 0, 0}).first->second;
    word.value |= *bits << entry.shift;
    word.mask |= entry.mask << entry.shift;
  }
  std::vector<WordChange> changes;
  for (const auto& [address, change] : words) changes.push_back(change);
  if (changes.empty()) return;
  const Operation operation(this);
  if (!source_.IsSameEcu()) {
    Dialogs::Say(this, "These parameters were not read from the ECU that is connected now.", windowTitle());
    return LoadParameters();
  }
  if (UpdateEeprom(this, changes, ECU_TractorD::Layout)) LoadParameters();
}
