#pragma once

#include <gmock/gmock.h>

#include <QAction>
#include <QKeyEvent>
#include <QPlainTextEdit>

#include "apps/framework/link/ecu.h"
#include "apps/framework/link/link.h"
#include "apps/framework/main_window/error_form.h"
#include "apps/trailer_abs/main_window.h"
#include "platform/root.h"
#include "testing/simulated_vehicle.h"

inline void PrintTo(const QString& text, std::ostream* out) { *out << '"' << text.toStdString() << '"'; }

// The whole program at a simulated trailer.
class SimulatedTrailer : public SimulatedVehicle {
 protected:
  static constexpr const char* Unreadable = "Unable to read the ECU parameters.";

  explicit SimulatedTrailer(int device = Vehicles::Truck) : SimulatedVehicle(device) {
    Registry::SetProtocol("J1708");
    window.Start();
  }
  ~SimulatedTrailer() override { ecu = EcuFunctions(); }

  bool Offers(const char* key) const { return window.findChild<QAction*>(key)->isEnabled(); }
  void Choose(const char* key) {
    ASSERT_TRUE(Until([&] { return Offers(key); })) << key;
    window.findChild<QAction*>(key)->trigger();
  }

  // Runs `use` in the dialog that `open` shows, once that has read its values, and closes it.
  void InDialog(const std::function<void()>& open, const std::function<void()>& use) {
    QWidget* const below = std::exchange(dialog, nullptr);
    QTimer watch;
    QObject::connect(&watch, &QTimer::timeout, [&] {
      if (Busy::Any() || QApplication::activeModalWidget() == below) return;
      watch.stop();
      dialog = QApplication::activeModalWidget();
      Pause(100);
      Until([] { return !Busy::Any(); });
      use();
      dialog->close();
    });
    watch.start(0);
    open();
    EXPECT_TRUE(std::exchange(dialog, below)) << "no window has opened";
  }
  void In(const char* key, const std::function<void()>& use) {
    InDialog([&] { Choose(key); }, use);
  }

  // Of the open dialog, or of the main window.
  template <class Widget = QWidget>
  Widget* Find(const char* name) const {
    auto* widget = dialog ? dialog->findChild<Widget*>(name) : nullptr;
    if (!widget) widget = window.findChild<Widget*>(name);
    if (!widget) qFatal("There is no %s.", name);
    return widget;
  }
  QString Shown(const char* name) const {
    const auto* lines = qobject_cast<QPlainTextEdit*>(Find(name));
    return lines ? lines->toPlainText() : Find(name)->property("text").toString();
  }
  bool Shows(const char* name, const QString& text) const {
    return Until([&] { return Shown(name) == text; });
  }
  void Click(const char* name) const {
    EXPECT_TRUE(Find(name)->isEnabled()) << name;
    Find<QAbstractButton>(name)->click();
  }
  void Type(const char* name, const QString& text) const {
    const auto press = [box = Find(name)](int key, const QString& typed) {
      QKeyEvent event(QEvent::KeyPress, key, {}, typed);
      QApplication::sendEvent(box, &event);
    };
    QMetaObject::invokeMethod(Find(name), "selectAll");
    press(Qt::Key_Delete, {});
    for (const QChar character : text) press(character.toUpper().unicode(), character);
  }
  QStringList Said() { return std::exchange(messages, {}); }

  // Until the link is restarted after a loss.
  bool Recovers() const {
    return Until([&] {
      window.findChild<frmErr*>()->close();
      return MaySend() && !window.WasLostSinceConnect() && !Busy::Any() && Shown("txtPrimaryVolts").startsWith("12.");
    });
  }
  // The cable goes to another trailer of the same kind.
  void ChangeTrailer(const QString& unit) const {
    Steer(unit + " silent");
    Until([] { return !LinkIsUp(); });
    Steer(unit + " memory EEPROM 61 99 99");
    Steer(unit + " back");
    EXPECT_TRUE(Recovers());
  }

  static QString Contents(const QString& name) {
    QFile file(name);
    return file.open(QFile::ReadOnly) ? QString::fromLatin1(file.readAll()) : "no file";
  }
  QString SavedReport() {
    In("save", [&] {
      Type("txtVIN", "TEST");
      Click("cmdOK");
    });
    Said();
    return Contents(SuiteRoot::ProgramFolder() + "/TEST.txt");
  }

  frmTrailerNKT window;
  QWidget* dialog = nullptr;
};

class Truck : public SimulatedTrailer {
 protected:
  static QString Unit(const QString& command) { return Steer("trailer-abs " + command); }
};

class OlderTrailer : public SimulatedTrailer {
 protected:
  OlderTrailer() : SimulatedTrailer(Vehicles::OlderTrailer) {}
  static QString Unit(const QString& command) { return Steer("older-trailer-abs " + command); }
};

MATCHER_P(Has, part, "") { return arg.contains(part); }
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Not;
