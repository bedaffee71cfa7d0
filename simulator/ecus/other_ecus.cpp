#include "libs/rp1210/j1708_messages.h"
#include "simulator/ecus/j1587_ecu.h"

// The control units of other makers on the J1708 bus: they tell their identity when all are asked, and little else.
class OtherEcu : public J1587Ecu {
 public:
  OtherEcu(const EcuPlace& place, const J1587Identity& identity, const QString& software)
      : J1587Ecu(place, identity), software_(TextBytes(software)) {
    Preset("speed", 0);  // km/h
    Every(1000, [this] {
      constexpr double UnitOfRoadSpeed = 0.805;
      Send({{Identity().mid, 84, uint8_t(Value("speed") / UnitOfRoadSpeed)}});
    });
  }

 protected:
  void ReceiveParameter(View frame) override {
    constexpr uint8_t ForAll = 0;
    if (frame.size() == 3 && frame[1] == ForAll && frame[2] == Pid::SoftwareId && !software_.empty())
      SendParameter(Pid::SoftwareId, software_);
    else
      J1587Ecu::ReceiveParameter(frame);
  }

 private:
  const Bytes software_;
};

static const Installed<OtherEcu> engine(
    "engine-j1708", Bus::J1708, Vehicles::All,
    J1587Identity{.mid = 128, .version = {0x60, '1', '0', '2', 'A'}, .type = {0, 1, 0, 0}, .component = "ABC*X1*123"},
    QString("ENG 4.21"));
static const Installed<OtherEcu> transmission("transmission-j1708", Bus::J1708, Vehicles::All,
                                              J1587Identity{.mid = 130, .component = "XYZ*GEARBOX 12*900123*7"},
                                              QString());
