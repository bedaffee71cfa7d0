#include "apps/framework/faults/fault_window.h"
#include "apps/framework/memory/save_memory.h"
#include "apps/trailer_ebs/checks/calibration_form.h"
#include "apps/trailer_ebs/checks/eol_bit_form.h"
#include "apps/trailer_ebs/checks/lamp_form.h"
#include "apps/trailer_ebs/checks/pressure_form.h"
#include "apps/trailer_ebs/checks/redundancy_form.h"
#include "apps/trailer_ebs/checks/sensor_form.h"
#include "apps/trailer_ebs/checks/stop_light_form.h"
#include "apps/trailer_ebs/tests/simulated_trailer.h"

namespace {

class Pictures : public SimulatedTrailer {
 protected:
  template <class Window>
  void Take(const char* entry, int64_t after, const QString& name) {
    In<Window>(after, [name](Window& form) {
      Picture(form, name);
      form.close();
    });
    Choose(entry);
  }
};

TEST_F(Pictures, OfAllWindows) {
  Dialogs::answers.saveFile = [](const SaveRequest&) { return InProgramFolder("EEPROM.txt"); };
  for (const auto& [language, ending] :
       {std::pair{Translation::English, QString()}, {Translation::French, "_fr"}, {Translation::Spanish, "_es"}}) {
    Registry::SetLanguage(language);
    Steer("restore");
    Ebs("fault 59 12");
    Start();
    Picture(*window, "korv_main" + ending);
    Take<frmFaults>("faults", 2000, "korv_faults" + ending);
    Take<frmPressureTest>("pressure test", 4500, "korv_pressure" + ending);
    Take<frmRedundancyTest>("redundancy test", 10000, "korv_redundancy" + ending);
    Take<frmSensorOrientation>("sensor test", 300, "korv_sensor" + ending);
    Take<frmLampTest>("lamp test", 1400, "korv_lamp" + ending);
    if (!ending.isEmpty()) continue;
    Take<frmSuspensionCal>("calibration", 1500, "korv_calibration");
    Take<frmStopLight>("stop lights", 100, "korv_stop_lights");
    Take<frmSetEOLBit>("eol bit", 1500, "korv_eol_bit");
    Take<frmSaveEEPROM>("save memory", 3000, "korv_memory");
  }
}

TEST_F(Pictures, OfTheSensorTestOnEachTrailer) {
  const std::map<int, int> trailers[] = {
      {{1, 0x00}, {9, 0}, {10, 0}, {11, 0}, {12, 0}, {13, 0}}, {{1, 0x04}}, {{1, 0x04}, {13, 0}, {15, 5}, {19, 0x20}}};
  for (int axles = 1; auto configuration : trailers) {
    for (const char* mounting : {"forward", "rear"}) {
      Configure(configuration);
      Start();
      Take<frmSensorOrientation>("sensor test", 6500, QString("korv_sensor_%1_%2").arg(axles).arg(mounting));
      configuration[1] |= 0x80;
    }
    ++axles;
  }
}

}  // namespace
