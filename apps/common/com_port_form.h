#pragma once

#include <QString>
#include <vector>

#include "apps/common/form.h"

class QComboBox;
class QPushButton;

// What the installed drivers offer on the data links that the suite speaks.
struct Adapter {
  struct Device {
    int16_t number;
    QString text;
  };
  struct Protocol {
    QString name;
    std::vector<Device> devices;
  };
  QString name, vendor;  // the driver's name, which the settings keep, and its maker's, told apart where two are alike
  std::vector<Protocol> protocols;
};

struct InstalledAdapters {
  std::vector<Adapter> adapters;
  bool complete = true;  // false when an entry of an INI file was left out because its number can't be read
};
InstalledAdapters ReadInstalledAdapters();

// The stored choice in the words of the adapter form; empty where nothing valid is chosen.
struct ChosenAdapter {
  QString vendor, protocol, device;
};
ChosenAdapter ReadChosenAdapter();

struct ComPortOptions {
  QString caption = "Device Settings", frameCaption = "Current Settings:";
  QString notStored = "The device settings could not be saved.";
  WindowBehaviour::Texts texts = WindowBehaviour::Texts::Translated;
};

// Lets the user choose adapter, protocol and device for all programs.
class frmComPort : public Form {
 public:
  explicit frmComPort(QWidget* parent, const ComPortOptions& options = {});
  void accept() override;  // stores what changed

 private:
  void ShowProtocols();
  void ShowDevices();
  void SelectStored();
  void Report(const QString& text);
  bool Store() const;
  const Adapter* Selected() const;

  std::vector<Adapter> adapters_;
  const ComPortOptions options_;
  QComboBox *vendor_, *protocol_, *device_;
  QPushButton* ok_;
};
