#include "apps/framework/monitors/wheel_speed_graph.h"

#include <QCheckBox>
#include <QComboBox>
#include <QDoubleValidator>
#include <QFormLayout>
#include <QGroupBox>
#include <QLineEdit>
#include <QRadioButton>
#include <QTabWidget>

#include "apps/common/dialogs.h"
#include "apps/common/registry.h"
#include "apps/common/translation.h"
#include "apps/framework/main_window/wheel_speeds.h"
#include "apps/framework/windows/buttons.h"

namespace {

constexpr const char* Wheels[] = {"FL", "FR", "RL", "RR", "3L", "3R"};

struct Unit {
  const char* name;
  double scaleMax, tickSpace, highAlarm, lowAlarm, setpoint;
};
constexpr Unit Rpm{"RPM", 2700, 300, 2000, 7, 1200}, Mph{"MPH", 60, 10, 60, 5, 55};

std::vector<BarGraph::Channel> Channels(size_t sensors) {
  std::vector<BarGraph::Channel> channels;
  for (size_t i = 0; i < std::min(sensors > 1 ? sensors : 4, std::size(Wheels)); ++i)
    channels.push_back({T(Wheels[i]), i % 2 ? Qt::cyan : Qt::white});
  return channels;
}

QLineEdit* TextField(const char* name, const QString& text) {
  auto* field = new QLineEdit(text);
  field->setObjectName(name);
  return field;
}

QLineEdit* NumberField(const char* name, double value) {
  auto* field = TextField(name, QString::number(value, 'g', 15));
  auto* validator = new QDoubleValidator(field);
  validator->setLocale(QLocale::c());
  field->setValidator(validator);
  return field;
}

void TakeNumber(const QLineEdit* field, double& value) {
  bool isNumber;
  const double number = field->text().toDouble(&isNumber);
  if (isNumber) value = number;
}

QBoxLayout* AddPage(QTabWidget* tabs, const char* title, const char* tip) {
  auto* page = new QWidget;
  tabs->setTabToolTip(tabs->addTab(page, title), T(tip));
  return new QVBoxLayout(page);
}

QFormLayout* AddFrame(QBoxLayout* page, const char* title) {
  auto* frame = new QGroupBox(title);
  page->addWidget(frame);
  return new QFormLayout(frame);
}

// The pages give back what takes their fields over.
using Apply = std::function<void()>;

Apply AddLookPage(QTabWidget* tabs, BarGraph* graph) {
  auto& settings = graph->settings;
  auto* page = AddPage(tabs, "Look", "Set Options for Appearence");
  auto* type = new QComboBox;
  type->setObjectName("cboBarType");
  type->addItems({"Vertical", "Horizontal"});
  type->setCurrentIndex(settings.horizontal);
  AddFrame(page, "General")->addRow("Type", type);
  auto* from = NumberField("txtScaleMin", settings.scaleMin);
  auto* to = NumberField("txtScaleMax", settings.scaleMax);
  auto* scale = AddFrame(page, "Scale");
  scale->addRow("From", from);
  scale->addRow("To", to);
  page->addStretch();

  return [=, &settings] {
    settings.horizontal = type->currentIndex() == 1;
    double minimum = settings.scaleMin, maximum = settings.scaleMax;
    TakeNumber(from, minimum);
    TakeNumber(to, maximum);
    if (minimum < maximum) {
      settings.scaleMin = minimum;
      settings.scaleMax = maximum;
    } else {
      Dialogs::Message(tabs->window(),
                       Fill("The minimum scale value can not be greater than or equal %0:s to the maximum scale "
                            "value. Reverting back to the previous values.",
                            "\n"),
                       {}, MessageKind::Information);
    }
    from->setText(QString::number(settings.scaleMin, 'g', 15));
    to->setText(QString::number(settings.scaleMax, 'g', 15));
    graph->update();
  };
}

Apply AddAlarmsPage(QTabWidget* tabs, BarGraph* graph) {
  auto& settings = graph->settings;
  auto* page = AddPage(tabs, "Alarms", "Set Preferences for Alarms");
  auto* messages = new QCheckBox("Enable Alarm Messages");
  messages->setObjectName("chkEnableAlarmMessages");
  messages->setChecked(settings.alarmMessages);
  auto* marks = new QCheckBox("Enable Alarm Marks");
  marks->setObjectName("chkEnableAlarmMarks");
  marks->setChecked(settings.alarmMarks);
  auto* general = AddFrame(page, "General");
  general->addRow(messages);
  general->addRow(marks);
  const auto addLimit = [page](const char* title, const char* label, QLineEdit* value, QLineEdit* message) {
    auto* rows = AddFrame(page, title);
    rows->addRow(label, value);
    rows->addRow("Message", message);
  };
  auto* high = NumberField("txtHighAlarmValue", settings.highAlarm);
  auto* highText = TextField("txtHighAlarmString", settings.highText);
  addLimit("High Alarm", "Value", high, highText);
  auto* low = NumberField("txtLowAlarmValue", settings.lowAlarm);
  auto* lowText = TextField("txtLowAlarmString", settings.lowText);
  addLimit("Low Alarm", "Value", low, lowText);
  auto* setpoint = NumberField("txtSetpointValue", settings.setpoint);
  auto* normalText = TextField("txtNormalAlarmString", settings.normalText);
  addLimit("Normal", "Setpoint", setpoint, normalText);

  return [=, &settings] {
    settings.alarmMessages = messages->isChecked();
    settings.alarmMarks = marks->isChecked();
    TakeNumber(high, settings.highAlarm);
    TakeNumber(low, settings.lowAlarm);
    TakeNumber(setpoint, settings.setpoint);
    settings.highText = highText->text();
    settings.lowText = lowText->text();
    settings.normalText = normalText->text();
    graph->update();
  };
}

}  // namespace

frmWheelSpeedGrph::frmWheelSpeedGrph(QWidget* parent, const QString& program, const Speeds& speeds)
    : Form(parent),
      settingsKey_("SOFTWARE\\Halvane DURNO\\" + program + "\\Settings"),
      speeds_(speeds),
      graph_(new BarGraph(Channels(speeds().size()))),
      rpm_(new QRadioButton("RPM")),
      mph_(new QRadioButton("MPH")),
      timer_(this, [this] { Refresh(); }) {
  setWindowTitle("Wheel Speed Bar Graph");
  rpm_->setObjectName("optSpeedType0");
  rpm_->setToolTip("Display wheel speed in RPM");
  mph_->setObjectName("optSpeedType1");
  mph_->setToolTip("Display wheel speed in MPH");
  graph_->setObjectName("DUDOVAWheelSpeed");
  graph_->setToolTip("Graphic display of wheel speed");

  auto* buttons = new QHBoxLayout;
  for (QWidget* widget : {(QWidget*)rpm_, (QWidget*)mph_}) buttons->addWidget(widget);
  buttons->addStretch();
  AddButton(
      buttons, "cmdOptions", "&Options", [this] { frmGraphOptions(this, graph_).exec(); },
      "Modify display and alarm parameters");
  AddButton(
      buttons, "cmdClose", "&Close", [this] { close(); }, "Close form");
  auto* rows = new QVBoxLayout(this);
  rows->addWidget(graph_, 1);
  rows->addLayout(buttons);

  QString kept;
  Registry::QueryStringValue(Hive::CurrentUser, settingsKey_, "MeasureType", kept);
  (kept == "1" ? mph_ : rpm_)->setChecked(true);
  const auto& unit = kept == "1" ? Mph : Rpm;
  graph_->settings.highAlarm = unit.highAlarm;
  graph_->settings.lowAlarm = unit.lowAlarm;
  graph_->settings.setpoint = unit.setpoint;
  ChangeUnit();
  connect(rpm_, &QRadioButton::toggled, this, &frmWheelSpeedGrph::ChangeUnit);
  timer_.Start(100);
}

frmWheelSpeedGrph::~frmWheelSpeedGrph() {
  Registry::SetStringValue(settingsKey_, "MeasureType", mph_->isChecked() ? "1" : "0");
}

// The alarm limits stay as they are.
void frmWheelSpeedGrph::ChangeUnit() {
  const auto& unit = mph_->isChecked() ? Mph : Rpm;
  graph_->settings.scaleMin = 0;
  graph_->settings.scaleMax = unit.scaleMax;
  graph_->settings.tickSpace = unit.tickSpace;
  graph_->settings.unit = T(unit.name);
  Refresh();
}

void frmWheelSpeedGrph::Refresh() {
  auto speeds = speeds_();
  if (mph_->isChecked())
    for (auto& speed : speeds) speed *= MphPerRpm;
  graph_->Display(speeds);
}

frmGraphOptions::frmGraphOptions(QWidget* parent, BarGraph* graph) : Form(parent) {
  setWindowTitle("Options");
  auto* tabs = new QTabWidget;
  tabs->setObjectName("tbsOptions");
  const auto applyLook = AddLookPage(tabs, graph);
  const auto applyAlarms = AddAlarmsPage(tabs, graph);
  auto* rows = new QVBoxLayout(this);
  rows->addWidget(tabs);
  const auto applyBoth = [=] {
    applyAlarms();
    applyLook();
  };
  AddOptionButtons(this, rows, applyBoth, [=] { tabs->currentIndex() == 0 ? applyLook() : applyAlarms(); });
}
