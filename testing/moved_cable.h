#pragma once

// The cable moves while Save As is open. Each program brings what it saves as rows, as for testing/output_rules.h.

#include <QAction>
#include <QDir>

#include "apps/framework/main_window/error_form.h"
#include "platform/root.h"
#include "testing/program_at_vehicle.h"

struct Saving {
  const char* name;
  ProgramAtVehicle vehicle;
  const char* otherVehicle;  // steers the unit to another serial number; null: it has none, and is never known again
  const char* entry;         // that saves, or opens the window
  const char* button = nullptr;  // that saves there
  // Where a dialog of the program's own stands in the place of Save As: its OK, and the pattern of the file's name.
  const char* ok = nullptr;
  const char* file = "saved.txt";
};
inline void PrintTo(const Saving& row, std::ostream* out) { *out << row.name; }

class MovedCable : public ::testing::WithParamInterface<Saving>, public SimulatedVehicle {
 protected:
  MovedCable() : SimulatedVehicle(GetParam().vehicle.device), main_(row.vehicle.Start(Steer)) { Pause(3000); }

  void Unit(const QString& command) const { Steer(row.vehicle.unit + (' ' + command)); }

  // True when the file is there. `meanwhile` steers the unit while it is away.
  bool SaveAcrossALoss(const char* meanwhile) {
    const QDir folder(SuiteRoot::ProgramFolder());
    const auto moveCable = [&] {
      Unit("silent");
      EXPECT_TRUE(Until([] { return !LinkIsUp(); }));
      Pause(1000);
      Unit(meanwhile);
      Unit("back");
      EXPECT_TRUE(Until(LinkIsUp));
      main_->findChild<frmErr*>()->close();
    };
    Dialogs::answers.saveFile = [&](const SaveRequest&) { return moveCable(), folder.filePath(row.file); };
    Timer confirm(nullptr, [&] {
      for (auto* ok : main_->findChildren<QPushButton*>(row.ok)) {
        if (!ok->isVisible()) continue;
        confirm.Stop();
        Timer::Once(ok, 0, [&moveCable, ok] { moveCable(), ok->click(); });
      }
    });
    if (row.ok) confirm.Start(1000);
    bool isDone = !row.button;
    Timer press(nullptr, [&] {
      for (auto* button : main_->findChildren<QPushButton*>(row.button)) {
        if (!button->isVisible() || !button->isEnabled()) continue;
        press.Stop();
        Timer::Once(button, 0, [&isDone, button] {
          button->click();
          button->window()->close();
          isDone = true;
        });
      }
    });
    if (row.button) press.Start(1000);
    main_->findChild<QAction*>(row.entry)->trigger();
    EXPECT_TRUE(Until([&isDone] { return isDone; }));
    return !folder.entryList({row.file}).isEmpty();
  }

  const Saving& row = GetParam();

 private:
  std::unique_ptr<MainForm> main_;
};

TEST_P(MovedCable, ToAnotherVehicleSavesNothingAndSaysSo) {
  EXPECT_FALSE(SaveAcrossALoss(row.otherVehicle ? row.otherVehicle : "accept"));
  EXPECT_EQ(messages.filter("Nothing has been saved").size(), 1) << messages.join(" | ").toStdString();
}

TEST_P(MovedCable, AndBackAgainSavesWhereTheVehicleIsKnown) {
  EXPECT_EQ(SaveAcrossALoss("accept"), row.otherVehicle != nullptr) << messages.join(" | ").toStdString();
}
