#include "apps/framework/main_window/ecu_commands.h"

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/common/translation.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/main_window/main_form.h"

void SwitchAtc(MainForm& window, bool on) {
  const Operation operation(&window);
  const bool done = InBackground([on] {
    // The control unit takes the last of three commands for certain.
    Clock::Sleep(200);
    int result = 0;
    for (int time = 0; time < 3; ++time) {
      result = on ? ecu.Tractor_ABS_D_ATCEnable() : ecu.Tractor_ABS_D_ATCDisable();
      Clock::Sleep(100);
    }
    return result == 0;
  });
  window.SetPanel(1, done ? QString() : T(on ? "Enable ATC" : "Disable ATC") + ": " + T("Critical Error!!"));
}

void ResetMemorizedComponents(MainForm& window, const MemorizedReset& reset) {
  const Operation operation(&window);
  window.SetPanel(1, {});
  const char* outcome = InBackground([&]() -> const char* {
    if (!RequestPermission()) return MaySend() ? "Password Failed" : "Unable to reset learned components";
    Clock::Sleep(reset.pauseMs);
    const bool done = ecu.ResetLearnedComponents() == 0;
    if (reset.afterwards) reset.afterwards();
    return done ? "Learned components reset OK" : "Unable to reset learned components";
  });
  window.SetPanel(1, T(outcome));
}

void ShowComponentId(MainForm& window, const QString& title, const char (&id)[16]) {
  {
    const Operation operation(&window);
    InBackground([] {
      ecu.DLL_ECU_ReadComponentId();
      return ecu.DLL_ECU_ReadComponentId();
    });
  }
  const auto text = FieldText(id);
  Dialogs::Say(&window, text.isEmpty() ? T("N/A") : text, title);
}

QString EcuTypeName(int code) {
  constexpr const char* Names[] = {"Basic (12V)", "Cab (12V)",  "Frame (12V)", "Basic (24V)", "Cab (24V)",
                                   "Frame (24V)", "ZORL (12V)", "JEXU (12V)",  "JEXU (24V)"};
  return T(code >= 1 && code <= int(std::size(Names)) ? Names[code - 1] : "N/A");
}
