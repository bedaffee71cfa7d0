#include "apps/hydraulic_brake/installation_data.h"

#include <QFormLayout>
#include <QGridLayout>

#include "apps/hydraulic_brake/shared/brake_ecu.h"

namespace {

constexpr const char* Axles[] = {"Front", "Rear"};

// By the bits of the hardware word.
struct Setting {
  const char* label;
  const char *clear = "Disabled", *set = "Enabled";
};
constexpr Setting Settings[] = {{"ATC"},
                                {"EBD"},
                                {"Parking Brake"},
                                {"Hardwired Driver"},
                                {"RSC"},
                                {"Diagnostic Protocol", "KWP 2000", "SAE J1587"},
                                {"Supply Voltage", "12V", "24V"},
                                {"Drive Axle Location", "Rear", "Front"}};

std::optional<int> ReadPreCharge(int axle) { return ReadValue<int>(ecu.JEXU_ReadPreChargePressure, uint8_t(axle)); }
std::optional<int> ReadHardware(int) { return ReadValue<int>(ecu.JEXU_ReadHardwareParameter); }

}  // namespace

frmPreChargePressure::frmPreChargePressure(QWidget* parent)
    : MemoryForm(parent, "Pre-Charge Pressure", {.unread = "????"}) {
  auto* places = new QGridLayout;
  for (int axle = 0; axle < int(std::size(Axles)); ++axle) {
    const auto text = [](int bar) { return QString::number(bar); };
    places->addWidget(new QLabel(Axles[axle]), axle, 0);
    places->addWidget(MemoryBox("txtPressure" + QString::number(axle), ReadPreCharge, axle, text), axle, 1);
    places->addWidget(new QLabel("bar"), axle, 2);
  }
  Content()->addLayout(places);
  Content()->addStretch();
}

frmHardwareSettings::frmHardwareSettings(QWidget* parent)
    : MemoryForm(parent, "Hardware Settings", {.unread = "Error"}) {
  auto* rows = new QFormLayout;
  for (int bit = 0; bit < int(std::size(Settings)); ++bit) {
    const auto text = [bit](int word) -> QString { return word >> bit & 1 ? Settings[bit].set : Settings[bit].clear; };
    rows->addRow(Settings[bit].label, MemoryBox("txtHWSetting" + QString::number(bit), ReadHardware, 0, text));
  }
  Content()->addLayout(rows);
}
