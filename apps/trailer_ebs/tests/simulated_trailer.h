#pragma once

#include <QAction>
#include <QFile>
#include <QLabel>
#include <QLineEdit>
#include <QPlainTextEdit>
#include <QStatusBar>
#include <map>

#include "apps/common/translation.h"
#include "apps/framework/windows/modeless.h"
#include "apps/trailer_ebs/main_window.h"
#include "platform/root.h"
#include "testing/simulated_vehicle.h"

// The program's main window at the simulated trailer.
class SimulatedTrailer : public SimulatedVehicle {
 protected:
  SimulatedTrailer() : SimulatedVehicle(Vehicles::Trailer) { Registry::SetProtocol("J1708"); }
  ~SimulatedTrailer() override {
    window.reset();
    Steer("restore");
  }

  // Anew, as after the program's end.
  void Start() {
    window.reset();
    window = std::make_unique<frmKORVMain>();
    window->Start();
    Pause(1500);
  }

  static QString Ebs(const QString& command) { return Steer("trailer-ebs " + command); }

  // Changes bytes of the system parameters; they count from 1.
  static void Configure(const std::map<int, int>& changes) {
    QByteArray block = QByteArray::fromHex(
        "04 00 05DC23281000 05DC23282000 000000000000 000000000000 000000000000 052D 000000 0A3C4146 08373C4114"
        "0000000000000000 8080006464 00000000 03E8 0000 0140");
    for (const auto& [place, byte] : changes) block[place - 1] = char(byte);
    Ebs("memory blocks 3 " + block.toHex(' '));
  }
  static inline const std::map<int, int> OneModulator = {{1, 0x10}, {13, 0}}, MechanicalSuspension = {{1, 0x24}};

  // With the serial number 000703009999.
  static void BecomeNextTrailer() {
    Ebs("memory answers 0x1A8A 8A 0 0 91 06 30 20 15 0 00 07 03 00 99 99 20 07 03 21");
  }
  void MoveCable() {
    Ebs("silent");
    EXPECT_TRUE(Until([] { return !LinkIsUp(); }));
    BecomeNextTrailer();
    Ebs("back");
    EXPECT_TRUE(Until(LinkIsUp));
  }

  // A menu entry or button by its key; it returns when its work is done and its windows are closed.
  void Choose(const char* key) {
    auto* action = window->findChild<QAction*>(key);
    ASSERT_TRUE(action && action->isEnabled()) << key;
    action->trigger();
  }

  // What the technician does meanwhile, once. Ten minutes later the test ends, for it would wait for ever.
  void When(std::function<bool()> condition, std::function<void()> act) {
    auto* watch = new Timer(window.get());
    QObject::connect(watch, &Timer::Timeout, watch, [=, end = Clock::Now() + 600000] {
      if (Clock::Now() > end) qFatal("What the technician waits for doesn't come.");
      if (!condition()) return;
      watch->Stop();
      QMetaObject::invokeMethod(watch, act, Qt::QueuedConnection);
    });
    watch->Start(100);
  }
  // When such a window has been open for so many milliseconds.
  template <class Window>
  void In(int64_t after, std::function<void(Window&)> act) {
    const auto since = std::make_shared<std::optional<int64_t>>();
    const auto isTime = [=, this] {
      if (!*since && Open<Window>()) *since = Clock::Now();
      return *since && Clock::Now() >= **since + after;
    };
    When(isTime, [=, this] {
      auto* open = Open<Window>();
      ASSERT_TRUE(open) << "it has closed by itself";
      act(*open);
    });
  }
  template <class Window>
  void PressIn(int64_t after, const char* button) {
    In<Window>(after, [button](Window& open) { Press(open, button); });
  }

  template <class Window>
  Window* Open() const {
    return FindOpen<Window>(window.get());
  }

  // Of a box, label or text field.
  static QString Text(const QWidget& form, const char* name) {
    const auto* widget = form.findChild<QWidget*>(name);
    return !widget ? "no such box"
                   : widget->property(widget->inherits("QPlainTextEdit") ? "plainText" : "text").toString();
  }
  QString Box(const char* name) const { return Text(*window, name); }
  QString Panel() const { return window->statusBar()->findChild<QLabel*>()->text(); }

  static QString Content(const QString& file) {
    QFile text(file);
    return text.open(QFile::ReadOnly) ? QString::fromLatin1(text.readAll()) : "no file";
  }
  static QString InProgramFolder(const QString& name) { return SuiteRoot::ProgramFolder() + '/' + name; }

  std::unique_ptr<frmKORVMain> window;
};
