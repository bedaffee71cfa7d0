#pragma once

#include <QString>
#include <functional>

class MainForm;

// What the main windows of several programs offer alike. The outcome stands in the first panel of the status bar.

// Automatic traction control on or off. While it is off its lamp is lit: a control unit may refuse what is so already.
void SwitchAtc(MainForm& window, bool on, const int32_t* lamp = nullptr);

// Lets the control unit forget the components that it has learned.
struct MemorizedReset {
  int pauseMs = 0;                        // between the access and the reset
  std::function<bool()> isDone = {};      // in the background, for a reset that isn't confirmed: nothing is learned
  std::function<void()> afterwards = {};  // in the background, whatever the reset's outcome
};
void ResetMemorizedComponents(MainForm& window, const MemorizedReset& reset = {});

// Asks for the component identification, which the link library puts into the status record.
void ShowComponentId(MainForm& window, const QString& title, const char (&id)[16]);

// The name of an ECU type code, translated.
QString EcuTypeName(int code);
