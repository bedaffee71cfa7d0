#include "apps/trailer_ebs/parameters/system_page.h"

#include <QButtonGroup>
#include <QCheckBox>
#include <QGridLayout>
#include <QGroupBox>
#include <QLabel>
#include <QRadioButton>

#include "apps/trailer_ebs/axle_diagram.h"
#include "apps/trailer_ebs/parameters/controls.h"

namespace {

constexpr int ShownAxles = 5, DrawBarTrailer = 1;

// An id that the group doesn't have selects nothing.
void Select(QButtonGroup* group, int id) {
  if (auto* option = group->button(id)) option->setChecked(true);
}

void Offer(QButtonGroup* group, const std::function<bool(int id)>& isOffered) {
  for (auto* button : group->buttons()) button->setEnabled(isOffered(group->id(button)));
}

}  // namespace

frmQRVParm1::frmQRVParm1(const ParameterSet& set)
    : set_(set),
      choices_(set),
      vehicleTypes_(Group([this](int id) { choices_.vehicleType = id; })),
      axles_(Group([this](int id) { choices_.ChooseAxles(id + 1); })),
      systems_(Group([this](int id) { choices_.system = id; })),
      suspensions_(Group([this](int id) { choices_.isMechanical = id == 1; })),
      cables_(Group([this](int id) { choices_.cable = StopLightCable(id); })),
      sensorsCd_(Group([this](int id) { choices_.sensorsCd = id; })),
      sensorsEf_(Group([this](int id) { choices_.sensorsEf = id; })),
      lifts_(Group([this](int id) { choices_.isFirstLift[id] = !choices_.isFirstLift[id]; })),
      diagram_(new AxleDiagram) {
  setWindowTitle("QRV System Parameters");
  lifts_->setExclusive(false);
  auto* top = new QHBoxLayout;
  top->addWidget(OptionFrame("Vehicle Type", "optVehicleType",
                             {"Semi trailer", "Draw-bar trailer", "Single axle trailer"}, vehicleTypes_));
  top->addWidget(OptionFrame("Number of Axles", "optNumAxles", {"1", "2", "3", "4", "5"}, axles_));
  top->addWidget(OptionFrame("ABS System", "optABSSystem", {"2S/2M", "4S/2M", "4S/3M", "4S/2M+1M", "2S/1M"}, systems_));
  auto* last = new QVBoxLayout;
  last->addWidget(
      OptionFrame("Suspension", "optSuspensionType", {"Air suspension", "Mechanical suspension"}, suspensions_));
  last->addWidget(MountingFrame());
  top->addLayout(last);

  auto* middle = new QHBoxLayout;
  middle->addWidget(AxleFrame(), 1);
  middle->addWidget(diagram_, 1);
  auto* cable = OptionFrame("SLAC", "optSLAC",
                            {"Optional Stoplight Activation Cable Installed", "Level 2 QRV Activation Output (GIO3)",
                             "No Stoplight Activation Cable Installed"},
                            cables_);
  cable->setObjectName("frameSLAC");
  cable->setEnabled(HoldsCableBytes(set));

  auto* rows = new QVBoxLayout(this);
  rows->addLayout(top);
  rows->addLayout(middle, 1);
  rows->addWidget(cable);
  UpdateDisplay();
}

QButtonGroup* frmQRVParm1::Group(std::function<void(int)> choose) {
  auto* group = new QButtonGroup(this);
  connect(group, &QButtonGroup::idClicked, this, [=, this](int id) {
    choose(id);
    UpdateDisplay();
  });
  return group;
}

QWidget* frmQRVParm1::MountingFrame() {
  auto* forward = new QCheckBox("Facing Forward");
  forward->setObjectName("chkModularMounting");
  forward->setChecked(!choices_.facesRear);
  connect(forward, &QCheckBox::clicked, this, [this](bool isChecked) {
    choices_.facesRear = !isChecked;
    UpdateDisplay();
  });
  auto* frame = new QGroupBox("Modular Mounting");
  (new QVBoxLayout(frame))->addWidget(forward);
  return frame;
}

QWidget* frmQRVParm1::AxleFrame() {
  struct Row {
    const char *label, *name;
    QButtonGroup* group = nullptr;  // none: it only shows
    std::array<bool, SystemChoices::MostAxles> checked = {};
  };
  const Row rows[] = {{"Sensor c-d", "optSensorCD", sensorsCd_},
                      {"Sensor e-f", "optSensorEF", sensorsEf_},
                      {"Lift Axle 1", "chkLiftAxle1_", lifts_, choices_.isFirstLift},
                      {"3rd Modulator", "chk3rdModulator"},
                      {"Lift Axle 2", "chkLiftAxle2_", nullptr, choices_.isSecondLift},
                      {"As Tag Axle", "chkAsTagAxle"}};
  auto* frame = new QGroupBox("Axle Definition");
  GreyWhenDisabled(frame);
  auto* grid = new QGridLayout(frame);
  for (int axle = 0; axle < ShownAxles; ++axle)
    grid->addWidget(new QLabel(QString::number(axle + 1)), 0, axle + 1, Qt::AlignCenter);
  for (int line = 1; const auto& [label, name, group, checked] : rows) {
    auto* heading = new QLabel(label);
    heading->setEnabled(group);
    grid->addWidget(heading, line, 0);
    for (int axle = 0; axle < ShownAxles; ++axle) {
      auto* button = group && group->exclusive() ? static_cast<QAbstractButton*>(new QRadioButton) : new QCheckBox;
      button->setObjectName(name + QString::number(axle));
      button->setChecked(axle < SystemChoices::MostAxles && checked[axle]);
      button->setEnabled(group);
      if (group) group->addButton(button, axle);
      grid->addWidget(button, line, axle + 1, Qt::AlignCenter);
    }
    ++line;
  }
  return frame;
}

void frmQRVParm1::UpdateDisplay() {
  Select(vehicleTypes_, choices_.vehicleType);
  Select(axles_, choices_.axles - 1);
  if (choices_.OffersSystem(choices_.system)) Select(systems_, choices_.system);
  Select(suspensions_, choices_.isMechanical);
  // Only EOL5 tells which output a cable has.
  if (choices_.cable == StopLightCable::None || set_[EOL5].IsPresent()) Select(cables_, int(choices_.cable));
  if (choices_.sensorsCd) Select(sensorsCd_, *choices_.sensorsCd);
  if (choices_.sensorsEf) Select(sensorsEf_, *choices_.sensorsEf);

  Offer(vehicleTypes_, [](int id) { return id != DrawBarTrailer; });
  Offer(axles_, [this](int id) { return choices_.OffersAxles(id + 1); });
  Offer(systems_, [this](int id) { return choices_.OffersSystem(id); });
  Offer(sensorsCd_, [this](int id) { return choices_.OffersSensorsCd(id); });
  Offer(sensorsEf_, [this](int id) { return choices_.OffersSensorsEf(id); });
  Offer(lifts_, [this](int id) { return choices_.OffersLift(id); });
  diagram_->Display(Layout());
}
