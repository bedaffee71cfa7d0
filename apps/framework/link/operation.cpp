#include "apps/framework/link/operation.h"

#include "apps/framework/link/commands.h"
#include "apps/framework/link/ecu.h"

namespace {
std::vector<const Operation*> running;
}

// Those who watch Busy find this one in the list already, and no longer.
Operation::Operation(QWidget* window, QAbstractButton* stopButton, Restart restart) : restart_(restart) {
  const bool isStep = !running.empty();
  running.push_back(this);
  busy_.emplace(window, stopButton, Busy::Reach::Program);
  if (!isStep) Commands::PostDebts();
  Commands::Await();
}

Operation::~Operation() {
  std::erase(running, this);
  if (running.empty()) ecu.ExpectStop(false);
}

bool Operation::AllowsRestart() { return running.empty() || running.back()->restart_ == Restart::Allowed; }
