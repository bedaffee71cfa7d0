#pragma once

#include "apps/common/form.h"
#include "apps/radar/radar_session.h"

class QLabel;
class QPushButton;

// Switches the mode in which the vehicle can run on a dynamometer.
class frmDynoMode : public Form {
 public:
  frmDynoMode(QWidget* parent, RadarSession& session, const QString& appSoftware);

 private:
  using State = std::optional<bool>;
  struct Switched {
    RadarSession::Change change;
    State state;
  };

  State Read() const;
  void Show(const State& isOn);
  void Switch(bool on);
  void ShowSwitched(const Switched& switched, bool on);
  void ReturnAndClose();

  RadarSession& session_;
  QLabel* state_;
  QPushButton *on_, *off_;
};
