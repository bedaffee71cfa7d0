#include <QAction>
#include <QFile>
#include <QLabel>
#include <QMenuBar>
#include <QPlainTextEdit>
#include <QPushButton>
#include <QStatusBar>
#include <QTableWidget>

#include "apps/common/translation.h"
#include "apps/framework/faults/fault_window.h"
#include "apps/framework/main_window/error_form.h"
#include "apps/framework/memory/memory.h"
#include "apps/framework/memory/save_memory.h"
#include "apps/tractor_abs/abs_faults.h"
#include "apps/tractor_abs/abs_status.h"
#include "apps/tractor_abs/main_window.h"
#include "apps/tractor_abs/valves.h"
#include "testing/simulated_vehicle.h"

namespace {

class Truck : public SimulatedVehicle {
 protected:
  Truck() { window.Start(); }

  QString Shown(const char* box) const { return window.findChild<ValueBox*>(box)->text(); }
  QString Error() const { return window.findChild<QPlainTextEdit*>("txtError")->toPlainText(); }

  frmABSD window;
};

TEST_F(Truck, IsIdentifiedLostAndFoundAgain) {
  EXPECT_EQ(Shown("txtSerialNum"), "123456");
  EXPECT_EQ(Shown("txtSWRev"), "N537");
  EXPECT_EQ(Shown("txtConfig"), "6S/6M");
  EXPECT_TRUE(Until([&] { return Shown("txtRPM0") == "< 7"; }));
  Steer("tractor value speed 15");
  const auto wheelTurns = [&] { return Shown("txtMPH0").startsWith("15."); };
  EXPECT_TRUE(Until([&] { return wheelTurns() && Shown("txtRoadSpeed") == " 15"; }));

  Steer("tractor silent");
  auto* form = window.findChild<frmErr*>();
  ASSERT_TRUE(Until([&] { return form->isVisible(); }));
  EXPECT_TRUE(Error().startsWith("Error:  -100"));
  EXPECT_TRUE(Until([&] { return Shown("txtRPM0") == "N/A"; }));

  form->findChild<QPushButton*>("cmdOK")->click();
  Steer("tractor back");
  EXPECT_TRUE(Until([&] { return Error().isEmpty() && wheelTurns(); }));
  EXPECT_EQ(Shown("txtSerialNum"), "123456");
}

TEST_F(Truck, IsLostAndFoundInTheMiddleOfADump) {
  const QString name = qEnvironmentVariable("SUITE_ROOT") + "/dump.txt";
  Dialogs::answers.saveFile = [&](const SaveRequest&) { return name; };
  int read = 0;
  const MemoryDump dump{.count = 16, .heading = "EEPROM", .read = [&](int address) {
                          if (++read == 5) Steer("tractor silent");
                          return ReadEeprom(uint16_t(address));
                        }};
  Timer::Once(&window, 6000, [] { Steer("tractor back"); });
  SaveMemory(&window, dump);
  QFile file(name);
  ASSERT_TRUE(file.open(QFile::ReadOnly));
  const auto text = file.readAll();
  EXPECT_TRUE(text.contains("00    5544  4E52  2A4F  3139")) << text.constData();
  EXPECT_FALSE(text.contains('?')) << text.constData();

  // The loss is over, and needs no form.
  EXPECT_TRUE(Until([&] { return window.findChild<QAction*>("valve")->isEnabled(); }));
  EXPECT_FALSE(window.findChild<frmErr*>()->isVisible());
}

TEST_F(Truck, TellsWhatItRefuses) {
  frmValves valves(&window);
  const auto test = [&] {
    valves.findChild<QPushButton*>("cmdSend")->click();
    return valves.findChild<QPlainTextEdit*>("txtStatus")->toPlainText();
  };
  EXPECT_TRUE(test().endsWith("  Complete"));
  Steer("tractor refuse 22");
  EXPECT_EQ(test(), "Decreasing the Left Front ABS Valve Pressure\n**  Critical Error!!");

  EXPECT_TRUE(Until([&] { return Shown("txtExistingFaults") == "Yes"; }));
  frmFaults faults(&window, AbsFaults);
  const auto* grid = faults.findChild<QTableWidget*>("grdFaults");
  ASSERT_EQ(grid->rowCount(), 2);
  faults.findChild<QPushButton*>("cmdClearAll")->click();
  EXPECT_EQ(grid->rowCount(), 0);
}

// Each entry opens its window, asks or tells something, or leaves a word in the status bar.
TEST_F(Truck, ServesEachMenuEntry) {
  Dialogs::answers.saveFile = [this](const SaveRequest&) { return messages << "save", std::nullopt; };
  Dialogs::answers.language = [this] { return messages << "language", Translation::Native; };
  QTimer close;
  QString opened;
  QObject::connect(&close, &QTimer::timeout, [&] {
    for (auto* dialog : QApplication::topLevelWidgets())
      if (qobject_cast<QDialog*>(dialog) && dialog->isVisible() && !Busy::IsBusy(dialog)) {
        opened = dialog->windowTitle();
        Picture(*dialog, "menu_" + opened);
        dialog->close();
      }
  });
  close.start(20);
  for (const auto* menu : window.menuBar()->actions())
    for (auto* entry : menu->menu()->actions()) {
      if (entry->isSeparator() || !entry->isVisible() || entry->objectName() == "exit") continue;
      ASSERT_TRUE(Until([&] { return entry->isEnabled(); })) << entry->text().toStdString();
      messages.clear();
      opened.clear();
      window.SetPanel(1, "nothing");
      entry->trigger();
      const auto panel = window.statusBar()->findChild<QLabel*>()->text();
      EXPECT_TRUE(Until([&] { return !opened.isEmpty() || !messages.isEmpty() || panel != "nothing"; }))
          << entry->text().toStdString();
    }
}

}  // namespace
