#pragma once

#include <vector>

#include "apps/common/form.h"
#include "platform/clock.h"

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
  void Send(const OutputCommand& command);
  enum class Reason { Wanted, Failure };
  void Stop(Reason reason = Reason::Wanted);
  void Halt();
  void FollowLink();

  std::vector<QCheckBox*> axles_;
  QPushButton *raise_, *lower_;
  FailureLine* failure_;
  Timer refresh_;
  uint8_t axleMask_ = 0;
  bool needsStop_ = false;  // an axle was started since the last stop that was taken
};
