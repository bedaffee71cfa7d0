#pragma once

#include "apps/common/form.h"
#include "apps/framework/link/link.h"

// Lives while something talks to the control unit for more than one call: a test, a dump, a write, the reading of a
// window. All open windows of the program are busy meanwhile, so nothing else begins; an operation that begins all the
// same is one of its steps. It begins when the commands under way, and what is owed, have gone out. Its calls go
// through InBackground.
//   const Operation operation(this);
//   const auto word = InBackground([] { return ReadEeprom(7); });
//   if (!word || operation.WasLost()) …
// One that goes on without a window is kept in a std::optional, and ended when IsClosing (see Busy::Watch).
class Operation : public LinkWatch {
 public:
  enum class Restart { Locked, Allowed };  // of the main window
  explicit Operation(QWidget* window, QAbstractButton* stopButton = nullptr, Restart restart = Restart::Locked);
  ~Operation();

  static bool AllowsRestart();  // the innermost one; true when there is none

 private:
  const Restart restart_;
  std::optional<Busy> busy_;
};
