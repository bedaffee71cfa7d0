#pragma once

#include <gmock/gmock.h>

#include <QAction>
#include <QFile>
#include <QLabel>
#include <QLineEdit>
#include <QMenuBar>
#include <QPlainTextEdit>
#include <QStatusBar>

#include "apps/common/translation.h"
#include "apps/framework/main_window/error_form.h"
#include "apps/hydraulic_brake/shared/main_window.h"
#include "platform/root.h"
#include "testing/simulated_vehicle.h"

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using Texts = std::vector<std::string>;

// One of the two programs at one of the two vehicles. No other program can start: a message names it instead.
class HydraulicVehicle : public SimulatedVehicle {
 protected:
  HydraulicVehicle(Variant variant, int vehicle) : SimulatedVehicle(vehicle), window(std::move(variant)) {
    for (const char* program : {"Brannock.exe", "ZORL.exe", "ZORL_E.exe"}) Programs::Register(program, "none", {});
    unit = vehicle == Vehicles::HydraulicBrake ? "hydraulic-brake" : "hydraulic-addon";
  }
  ~HydraulicVehicle() override {
    Translation::SetLanguage(Translation::Native);
    ecu = EcuFunctions();  // in place of what the test has put there
  }

  // Commands to the unit, parted by semicolons.
  std::string Unit(const QString& commands) {
    QString answer;
    for (const auto& command : commands.split(';', Qt::SkipEmptyParts)) answer = Steer(unit + ' ' + command);
    return answer.toStdString();
  }
  void Start() {
    window.Start();
    ASSERT_TRUE(Shows("txtRPM3", "< 9"));
  }
  void Choose(const char* key) { window.findChild<QAction*>(key)->trigger(); }
  bool Offers(const char* key) const { return window.findChild<QAction*>(key)->isEnabled(); }

  // Ends all steering, and lets the program find its way back from a loss.
  void Recover() {
    Pause(5000);
    Unit("accept; back");
    const auto isBack = [this] {
      if (auto* loss = window.findChild<frmErr*>(); loss->isVisible()) loss->close();
      return !window.WasLostSinceConnect() && MaySend() && !Busy::Any();
    };
    ASSERT_TRUE(Until(isBack));
  }

  static std::string Text(const QWidget& form, const QString& name) {
    const auto* widget = form.findChild<QWidget*>(name);
    const bool isLog = qobject_cast<const QPlainTextEdit*>(widget);
    return widget ? widget->property(isLog ? "plainText" : "text").toString().toStdString() : "no such control";
  }
  static Texts Boxes(const QWidget& form) {
    Texts texts;
    for (const auto* box : form.findChildren<ValueBox*>()) texts.push_back(box->text().toStdString());
    return texts;
  }
  static void Click(const QWidget& form, const QString& name) { form.findChild<QAbstractButton*>(name)->click(); }
  static void AwaitReading(MemoryForm& form) {
    form.show();
    Pause(200);
    ASSERT_TRUE(Until([&] { return !form.IsBusy(); }));
  }
  testing::AssertionResult Shows(const char* box, const std::string& text) {
    if (Until([&] { return Text(window, box) == text; })) return testing::AssertionSuccess();
    return testing::AssertionFailure() << box << " shows " << Text(window, box);
  }
  std::string Panel(int panel) const {
    return window.statusBar()->findChildren<QLabel*>().at(panel - 1)->text().toStdString();
  }
  // The messages since the last call.
  std::string Told() { return std::exchange(messages, {}).join('|').toStdString(); }

  std::string SavedBy(const std::function<void()>& save) {
    QFile file(SuiteRoot::Path() + "/saved.txt");
    Dialogs::answers.saveFile = [name = file.fileName()](const SaveRequest&) { return name; };
    save();
    return file.open(QFile::ReadOnly) ? file.readAll().toStdString() : "";
  }

  // Notes the arguments of each call of an export that takes bytes.
  template <class... Bytes>
  void Watch(std::function<int(Bytes...)>& function) {
    function = [this, real = function](Bytes... bytes) {
      (sent.push_back(bytes), ...);
      return real(bytes...);
    };
  }

  // Also of a window that is wider than the tests' screen.
  static void WholePicture(QWidget& form, const QString& name) {
    if (form.isMaximized()) {
      form.showNormal();
      form.resize(form.sizeHint().expandedTo({820, 0}));
    }
    EXPECT_TRUE(QRect(0, 0, 1366, 700).contains(form.rect())) << name.toStdString();
    Picture(form, name);
  }

  // Opens each entry of the menus, and returns their captions with the titles of their windows.
  Texts VisitMenus(const QString& pictures) {
    Dialogs::answers.saveFile = [](const SaveRequest&) { return SuiteRoot::Path() + "/dump.txt"; };
    QString opened;
    Timer closing(&window, [&] {
      for (auto* dialog : QApplication::topLevelWidgets())
        if (qobject_cast<QDialog*>(dialog) && dialog->isVisible() && !Busy::Any()) {
          opened = ": " + dialog->windowTitle();
          WholePicture(*dialog, pictures + dialog->windowTitle());
          dialog->close();
        }
    });
    Texts visited;
    for (const auto* menu : window.menuBar()->actions())
      for (auto* entry : menu->menu()->actions()) {
        if (entry->isSeparator() || !entry->isVisible() || entry->objectName() == "exit") continue;
        EXPECT_TRUE(entry->isEnabled()) << entry->text().toStdString();
        opened.clear();
        closing.Start(3000);
        entry->trigger();
        Pause(7000, [&] { return !opened.isEmpty(); });
        visited.push_back((entry->text().remove('&') + opened).toStdString());
      }
    return visited;
  }

  // Those of the menus, the boxes and the variant's tables that the current language leaves in English.
  static Texts Untranslated(const Variant& variant) {
    const frmJEXU program(variant);
    const frmJEXUCounters counters(nullptr, variant.counters);
    QStringList texts;
    for (const QWidget* form : std::initializer_list<const QWidget*>{&program, &counters})
      for (const auto* child : form->findChildren<QObject*>())
        texts << child->property("text").toString() << child->property("title").toString();
    for (const auto& row : variant.faults.rows) texts << row.text << variant.faults.repairText(row.repair);
    for (const auto& row : variant.outputs) texts << row.caption << row.tip << row.name;
    for (const auto& lamp : variant.lamps) texts << lamp.turnOn << lamp.turnOff << lamp.tip << lamp.indicatorTip;
    const QStringList alike = {"", "OK", "ABS", "ATC", "RPM", "MPH", "(mph)"};
    Texts english;
    for (const auto& text : texts)
      if (T(text) == text && !alike.contains(text)) english.push_back(text.toStdString());
    return english;
  }

  QString unit;
  std::vector<int> sent;
  frmJEXU window;
};
