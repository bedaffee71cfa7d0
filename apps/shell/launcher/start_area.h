#pragma once

#include <QWidget>
#include <functional>
#include <vector>

#include "apps/shell/launcher/suite_programs.h"

class QCommandLinkButton;
class QLabel;

// What the launcher shows below its toolbar: the chosen adapter, and each diagnostic program with what it is for.
class StartArea : public QWidget {
 public:
  StartArea(std::function<void(int entry)> open, std::function<void()> chooseAdapter);
  void Refresh();  // in the current language, from the current settings

 protected:
  void changeEvent(QEvent* event) override;

 private:
  QWidget* AdapterBox(std::function<void()> chooseAdapter);
  QWidget* ProgramBox(const QString& caption, VehicleGroup group);

  struct Program {
    QCommandLinkButton* button;
    int entry;
  };
  std::function<void(int)> open_;
  std::vector<Program> programs_;
  QLabel *vendor_, *protocol_, *device_;
};
