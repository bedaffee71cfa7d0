#pragma once

#include <gmock/gmock.h>

#include <QCheckBox>
#include <QComboBox>
#include <QFile>
#include <QLineEdit>
#include <QTest>

#include "apps/bus_suspension/main_window.h"
#include "apps/bus_suspension/password_form.h"
#include "apps/framework/link/commands.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/main_window/error_form.h"
#include "apps/framework/windows/modeless.h"
#include "platform/root.h"
#include "testing/simulated_vehicle.h"

// The program, connected to a simulated vehicle. Whoever is asked for a password types `pair`; without one, or when it
// is wrong, they press Escape. The form about a lost link is closed as it comes.
class SimulatedBus : public SimulatedVehicle {
 protected:
  explicit SimulatedBus(int device = Vehicles::Bus, const QStringList& steering = {}) : SimulatedVehicle(device) {
    for (const QString& line : steering) Unit(line);
    window.Start();
    QObject::connect(&technician_, &QTimer::timeout, [this] {
      if (auto* loss = FindOpen<frmErr>(&window)) loss->close();
      if (auto* prompt = FindOpen<frmPassword>(&window); prompt && !leavesPromptOpen) Answer(*prompt);
    });
    technician_.start(0);
  }
  ~SimulatedBus() override {
    Commands::Await();
    ecu = EcuFunctions();
    Steer("restore");  // the simulator outlives the test
  }

  static QString Unit(const QString& command) { return Steer("bus-suspension " + command); }
  static QString Words(int first, int count = 1) {
    QStringList words;
    for (int address = first; address < first + count; ++address) {
      const QString word = Unit("memory EEPROM " + QString::number(address));
      words << (word.isEmpty() ? "00 00" : word);
    }
    return words.join(' ');
  }
  void BecomeVariant99() {
    Unit("memory answers 0x08 00 00 73 10");
    window.RestartECU();
  }
  static void LoseLink() {
    Unit("silent");
    ASSERT_TRUE(Until([] { return !LinkIsUp(); }));
  }
  static void RegainLink() {
    Unit("back");
    ASSERT_TRUE(Until([] { return MaySend() && !Busy::Any(); }));
  }

  static void MoveCable(const QString& otherBus) {
    LoseLink();
    Unit(otherBus);
    RegainLink();
    AwaitReading();
  }

  void KnowPair() {
    ASSERT_EQ(AccessPairs::Add("42", "13579"), "");
    pair = {"42", "13579"};
  }

  QAction* Entry(const char* key) { return window.findChild<QAction*>(key); }
  // Shows a window that reads from the control unit as it opens.
  static void Open(QWidget& form) {
    form.show();
    AwaitReading();
  }
  static void AwaitReading() {
    Pause(100);
    WaitUntil([] { return !Busy::Any(); });
  }
  static QLineEdit* Field(const QWidget& form, const QString& name) { return form.findChild<QLineEdit*>(name); }
  static bool IsOffered(const QWidget& form, const char* button) {
    return form.findChild<QPushButton*>(button)->isEnabled();
  }
  QStringList Said() { return std::exchange(messages, {}); }

  static QString ParameterPath() { return SuiteRoot::ProgramFolder() + "/parm.fil"; }
  static QByteArray Contents(const QString& name) {
    QFile file(name);
    return file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
  }
  static void WriteParameterFile(const QByteArray& contents) {
    QFile file(ParameterPath());
    ASSERT_TRUE(file.open(QFile::WriteOnly));
    file.write(contents);
  }

  frmSOVA window;
  QStringList pair;
  int prompts = 0;
  bool leavesPromptOpen = false;
  const QString OtherValues =
      "The ECU holds other values than those that were read. The window now shows the new ones.";
  const QString NotWritten = OtherValues + "\nNothing has been written.";

 private:
  void Answer(frmPassword& prompt) {
    ++prompts;
    for (int box = 0; box < pair.size(); ++box) {
      auto* field = Field(prompt, box == 0 ? "txtCustomerID" : "txtPassword");
      QTest::keyClicks(field, pair[box]);
      QTest::keyClick(field, Qt::Key_Return);
    }
    if (prompt.isVisible()) QTest::keyClick(Field(prompt, "txtPassword"), Qt::Key_Escape);
  }

  QTimer technician_;
};
