#pragma once

#include "apps/framework/main_window/main_form.h"
#include "apps/trailer_ebs/ecu/connected_trailer.h"
#include "apps/trailer_ebs/recorder/recorder_export.h"

class QRadioButton;
struct LoadedParameters;

// The main window of the trailer EBS program.
class frmKORVMain : public MainForm {
 public:
  frmKORVMain();

  ConnectedTrailer& Trailer() { return trailer_; }

 private:
  void AddMenus();
  void AddToolbar();
  std::vector<Item> TestEntries();
  std::vector<Item> UtilityEntries();
  // What an entry runs that needs the ECU: an operation, at whose beginning the trailer is read anew if it has to be.
  std::function<void()> WithEcu(std::function<void()> run);
  std::function<void()> AsTest(std::function<void()> run);

  void RestartByHand();
  void ShowFaults();
  void EditParameters(const std::optional<LoadedParameters>& parameters);
  void ShowRecorderOverview();
  void WhileUploading(const std::function<void()>& run);
  void SaveMemory();

  bool OnConnected() override;
  bool ShowEcuIdentity() override;
  void AfterIdentity() override;
  void ShowLiveValues() override;
  void OnLinkCode(int code) override;
  void BeforeDisconnect(Leaving) override;

  // In status_display.cpp.
  void AddBoxes();
  QWidget* PowerFrame();
  QWidget* PressureFrame();
  void DisplayCompId();
  void DisplayPressures();
  void DisplayWheelSpeeds();
  void DisplayNumber(const char* box, std::optional<double> value, int decimals);  // orange when it is missing

  ConnectedTrailer trailer_{*this};
  RecorderExport export_{*this, trailer_};
  enum class Upload { None, Running, Failed } upload_ = Upload::None;  // no poll goes out during one
  bool restartsByHand_ = false;
  std::array<QRadioButton*, 2> voltageSources_;
  std::vector<QLabel*> secondModulatorLabels_;
};
