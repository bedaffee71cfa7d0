#include "apps/framework/main_window/ecu_commands.h"

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/common/translation.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/main_window/main_form.h"
#include "apps/framework/memory/memory.h"

void SwitchAtc(MainForm& window, bool on, const int32_t* lamp) {
  const Operation operation(&window);
  const bool done = InBackground([=] {
    // The control unit may miss the first of three commands, and refuse those behind one that it has taken.
    Clock::Sleep(200);
    bool isTaken = false;
    for (int time = 0; time < 3; ++time) {
      isTaken |= (on ? ecu.Tractor_ABS_D_ATCEnable() : ecu.Tractor_ABS_D_ATCDisable()) == 0;
      Clock::Sleep(100);
    }
    return isTaken || (lamp && EcuAnswers() && MaySend() && *lamp == !on);
  });
  window.SetPanel(1, done ? QString() : T(on ? "Enable ATC" : "Disable ATC") + ": " + T("Critical Error!!"));
}

void ResetMemorizedComponents(MainForm& window, const MemorizedReset& reset) {
  const Operation operation(&window);
  window.SetPanel(1, {});
  const char* outcome = InBackground([&]() -> const char* {
    const Answer access = RequestAccess();
    if (access == Answer::None) return MaySend() ? "Password Failed" : "Unable to reset learned components";
    Clock::Sleep(reset.pauseMs);
    const Answer answer = AnswerTo(ecu.ResetLearnedComponents());
    const bool isDone = answer == Answer::Accepted || (reset.isDone && reset.isDone());
    if (reset.afterwards) reset.afterwards();
    if (isDone) return "Learned components reset OK";
    const bool isLocked = access == Answer::Refused && answer == Answer::Refused;
    return isLocked ? "Password Failed" : "Unable to reset learned components";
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
