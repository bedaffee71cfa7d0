#pragma once

#include <QMainWindow>

#include "apps/radar/radar_session.h"

class QLabel;
class QMenu;

// Identifies the radar sensor, and opens what can be done with it.
class frmVescad : public QMainWindow {
 public:
  explicit frmVescad(RadarSession& session);
  void Identify();

 private:
  void AddMenus();
  void Show(const std::optional<Identification>& sensor);
  void SaveParametersToFile();

  RadarSession& session_;
  Identification sensor_;
  QMenu *display_, *utilities_;
  QLabel* reportPath_;
};
