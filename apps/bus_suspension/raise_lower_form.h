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

// Raises and lowers the ticked axles. A movement goes on until Stop, a failed command, a lost link or closing ends it.
class frmRaiseLower : public Form {
 public:
  explicit frmRaiseLower(QWidget* parent);

  void done(int result) override;

 protected:
  void EndMovement();        // and the refresh
  bool StandsStill() const;  // false while a stop is unconfirmed

  QGroupBox* frame_;
  QBoxLayout* buttons_;
  QPushButton* close_;

 private:
  enum class Direction { Lower, Raise };
  void BuildAxles();
  QBoxLayout* BuildMoveButtons();
  QShortcut* AddKey(Qt::Key key, const std::function<void()>& run);
  void showEvent(QShowEvent* event) override;

  void Move(Direction direction);
  void Send(const OutputCommand& command);
  void Stop();
  void BreakOff();
  void Halt();
  void FollowLink();

  std::vector<QCheckBox*> axles_;
  QPushButton *raise_, *lower_;
  FailureLine* failure_;
  Timer refresh_;
  uint8_t axleMask_ = 0;
  bool needsStop_ = false;  // an axle was started since the last stop
};
