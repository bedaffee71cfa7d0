#pragma once

#include <vector>

#include "apps/common/form.h"
#include "apps/framework/link/repetition.h"

class FailureLine;
class QBoxLayout;
class QCheckBox;
class QGroupBox;
class QShortcut;
struct OutputCommand;

// Raises and lowers the ticked axles. A movement goes on until Stop, a failed command, a lost link, an operation, a
// modal window or closing ends it. Only Raise or Lower starts it again.
class frmRaiseLower : public Form {
 public:
  explicit frmRaiseLower(QWidget* parent);

  void done(int result) override;

 protected:
  void EndMovement();
  bool StandsStill() const { return !needsStop_; }

  QGroupBox* frame_;
  QBoxLayout* buttons_;
  QPushButton* close_;

 private:
  enum class Direction { Lower, Raise };
  void BuildAxles();
  QBoxLayout* BuildMoveButtons();
  QShortcut* AddKey(Qt::Key key, const std::function<void()>& run);
  void FreeKeys();
  bool event(QEvent* event) override;

  void Move(Direction direction);
  void Send(const OutputCommand& command, bool needsStopIfRefused = true);
  void Stop();
  void Fail();
  void Halt();
  void AllowMoves();

  std::vector<QCheckBox*> axles_;
  QPushButton *raise_, *lower_;
  FailureLine* failure_;
  Repetition refresh_;
  uint8_t axleMask_ = 0;
  bool refreshesRest_ = true;  // until that isn't taken: it changes nothing, so it need not be
  bool needsStop_ = false;     // an axle was started since the last stop that was taken
  bool hasFailed_ = false;     // since the last Raise or Lower
};
