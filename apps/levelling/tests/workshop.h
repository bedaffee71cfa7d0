#pragma once

#include <QAction>
#include <QLineEdit>
#include <QPlainTextEdit>
#include <mutex>

#include "apps/framework/link/commands.h"
#include "apps/framework/windows/modeless.h"
#include "apps/levelling/main_window.h"
#include "platform/programs.h"
#include "testing/simulated_vehicle.h"

// A levelling program at a simulated vehicle, with notes of what it sends.
class Workshop : public SimulatedVehicle {
 protected:
  explicit Workshop(const LevellingVariant& variant = TractorLevelling)
      : SimulatedVehicle(IsTrailer(variant) ? Vehicles::Trailer : Vehicles::Truck),
        window(variant),
        unit_(IsTrailer(variant) ? "trailer-levelling " : "tractor-levelling ") {
    Registry::SetProtocol("J1708");
    Programs::Register("Brannock.exe", "/bin/true", {});
    Unit("value swing 0");
    Note(ecu.KIV_RaiseLower, [](int command, int option) { return QString("move %1,%2").arg(command).arg(option); });
    Note(ecu.KIV_Calibrate, [](int routine) { return QString("routine %1").arg(routine); });
    Note(ecu.KIV_CalResult, [](auto) { return "result"; });
    Note(ecu.Trailer_ABS_KWP_StartSession, [](int) { return "session"; });
    Note(ecu.Trailer_ABS_KWP_Password, [] { return "key"; });
    Note(ecu.Trailer_ABS_KWP_StopSession, [] { return "end"; });
    Note(ecu.ClearAllFaults, [] { return "clear all"; });
    Note(ecu.ClearKIVFault, [](int code, int fmi) { return QString("clear %1/%2").arg(code).arg(fmi); });
    Note(ecu.Trailer_ABS_KWP_WriteMemoryByAddress,
         [](int, int, int word, int, int) { return QString::number(word, 16); });
  }
  ~Workshop() override {
    window.close();
    ecu = EcuFunctions();
  }

  static bool IsTrailer(const LevellingVariant& variant) {
    return variant.connectType == ConnectType::TrailerLevelling;
  }

  void Start() {
    window.Start();
    Pause(3000);  // until all is polled
    Sent();
  }
  QString Unit(const QString& command) const { return Steer(unit_ + command); }
  void LoseLink() const {
    Unit("silent");
    ASSERT_TRUE(Until([] { return !LinkIsUp(); }));
    Pause(100);
  }
  void RegainLink() const {
    Unit("back");
    ASSERT_TRUE(Until(LinkIsUp));
  }

  // Since the last time. A write is its word's address.
  std::string Sent() {
    Commands::Await();
    const std::lock_guard lock(mutex_);
    return std::exchange(sent_, {}).join("; ").toStdString();
  }
  std::string Said() { return std::exchange(messages, {}).join(" | ").toStdString(); }

  QAction* Entry(const char* key) const { return window.findChild<QAction*>(key); }
  template <class Window>
  Window& Open(const char* key) {
    Entry(key)->trigger();
    Pause(100);
    return *FindOpen<Window>(&window);
  }
  // Runs `use` while the modal window of a menu entry is open.
  void InModal(const char* key, const std::function<void(QWidget&)>& use) {
    bool isUsed = false;
    Timer opened(nullptr, [&] {
      auto* dialog = QApplication::activeModalWidget();
      if (!dialog || Busy::Any() || std::exchange(isUsed, true)) return;
      Pause(100);
      use(*dialog);
      dialog->close();
    });
    opened.Start(100);
    Entry(key)->trigger();
    EXPECT_TRUE(isUsed) << key;
  }

  static std::string Text(const QWidget& form, const QString& box) {
    return form.findChild<QLineEdit*>(box)->text().toStdString();
  }
  std::string Shown(const char* box) const { return Text(window, box); }
  static std::string Status(const QWidget& form) {
    return form.findChild<QPlainTextEdit*>("txtStatus")->toPlainText().toStdString();
  }
  static bool IsEnabled(const QWidget& form, const char* control) {
    return form.findChild<QWidget*>(control)->isEnabled();
  }

  frmKIV window;

 private:
  template <class... Arguments, class Describe>
  void Note(std::function<int(Arguments...)>& function, Describe describe) {
    function = [this, real = function, describe](Arguments... arguments) {
      {
        const std::lock_guard lock(mutex_);
        sent_ << describe(arguments...);
      }
      return real(arguments...);
    };
  }

  const QString unit_;
  std::mutex mutex_;
  QStringList sent_;
};

class Fentor : public Workshop {};

class Garvik : public Workshop {
 protected:
  Garvik() : Workshop(TrailerLevelling) {}
};
