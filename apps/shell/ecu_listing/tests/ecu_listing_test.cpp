#include <gmock/gmock.h>

#include <QLabel>
#include <QPushButton>
#include <QTableWidget>

#include "apps/common/form.h"
#include "apps/common/registry.h"
#include "apps/shell/ecu_listing/listing_window.h"
#include "platform/suite_setup/setup.h"
#include "testing/programs.h"
#include "testing/windows.h"

namespace {

TEST(ActiveEcu, DividesTheIdentificationTexts) {
  struct Case {
    const char *software, *component;
    QStringList shown;
  };
  const Case cases[] = {
      {"N1", "Maker*Model*12*34", {"Maker", "Model", "12*34", "N1"}},
      {"A*B*C", "Maker*Model", {"Maker", "Model", "", "A B*C"}},
      {" ", "Maker", {"Maker", "", "", " "}},
      {" ", " ", {" ", "", "", " "}},
  };
  for (const auto& [software, component, shown] : cases) {
    const auto ecu = ActiveEcu::From(128, software, component);
    EXPECT_EQ((QStringList{ecu.manufacturer, ecu.model, ecu.serialNumber, ecu.softwareId}), shown) << component;
  }
}

TEST(ActiveEcu, NamesItsSubsystem) {
  const std::pair<int, const char*> cases[] = {
      {7, "Engine"}, {19, "Suspension, Trailor"},     {136, "Brakes, Power Unit"},
      {142, ""},     {153, "Suspension, Trailer #3"}, {154, ""}};
  for (const auto& [mid, name] : cases) EXPECT_EQ(MidName(mid), name) << mid;
}

class EcuListing : public testing::Test {
 protected:
  EcuListing() {
    EXPECT_EQ(SetUpSuite(), "");
    Registry::SetVendor("SIMTRUCK");
  }

  DrivenClock clock_;

  static QStringList Row(const frmActiveEcuListing& window, int mid) {
    const auto* grid = window.findChild<QTableWidget*>();
    for (int row = 0; row < grid->rowCount(); ++row) {
      if (grid->item(row, 0)->text().toInt() != mid) continue;
      QStringList texts;
      for (int column = 1; column < grid->columnCount(); ++column) texts << grid->item(row, column)->text();
      return texts;
    }
    return {};
  }
};

// The real servers and the real link library, plugged into each vehicle.
TEST_F(EcuListing, ShowsWhoIsOnTheLink) {
  struct Case {
    const char* what;
    int device, mid;
    QStringList row;
  };
  const Case cases[] = {
      {"tells all when asked", 1, 128, {"Engine #1", "ABC", "X1", "ENG 4.21", "123"}},
      {"asked through the link library", 1, 136, {"Brakes, Power Unit", "DURNO", "", "N537", "123456"}},
      {"a trailer's", 1, 137, {"Brakes, Trailer #1", "DURNO", "NKT", "NUPD", "0012345678"}},
      {"no brake", 1, 150, {"Suspension, Power Unit", "HLVNE", "KIV", " ", ""}},
      {"a trailer's of another kind", 2, 137, {"Brakes, Trailer #1", "DURNO", "", "EB01.0417", "000703001842"}},
      {"a hydraulic one asked twice", 3, 136, {"Brakes, Power Unit", "DURNO", "", "ZORL", "00123456"}},
      {"a power brake", 4, 136, {"Brakes, Power Unit", "DURNO", "", "KOPC0001", "00123456"}},
      {"its add-on", 5, 136, {"Brakes, Power Unit", "DURNO", "", "KOPE0003", "123456"}},
  };
  for (int device = 1; device <= 5; ++device) {
    Registry::SetDeviceID(int16_t(device));
    frmActiveEcuListing window;
    window.show();
    const auto* update = window.findChild<QPushButton*>();
    Pause(1000, [&] { return !update->isEnabled(); });
    Pause(60000, [&] { return update->isEnabled(); });
    EXPECT_TRUE(update->isEnabled());
    Pause(1000, [] { return !Busy::Any(); });
    EXPECT_EQ(window.cursor().shape(), Qt::ArrowCursor);
    Picture(window, QString("ecu_listing_%1").arg(device));
    for (const auto& [what, vehicle, mid, row] : cases) {
      if (vehicle != device) continue;
      EXPECT_EQ(Row(window, mid).join('|').toStdString(), row.join('|').toStdString()) << what;
    }
    EXPECT_TRUE(Row(window, 172).isEmpty());
  }
}

TEST_F(EcuListing, SaysWhyTheAdapterDoesNotWork) {
  struct Case {
    const char* what;
    int16_t device;
    const char *steering, *error;
  };
  const Case cases[] = {
      {"no such device", 99, "", "Number: 134"},
      {"unplugged after the connect", 1, "read 142", "Number: 142"},
  };
  for (const auto& [what, device, steering, error] : cases) {
    QFile simulator(SuiteRoot::Path() + "/simulator.txt");
    ASSERT_TRUE(simulator.open(QFile::WriteOnly));
    simulator.write(steering);
    simulator.close();
    Registry::SetDeviceID(device);
    frmActiveEcuListing window;
    window.show();
    QString shown;
    Timer watch(&window, [&] {
      auto* form = QApplication::activeModalWidget();
      if (!form) return;
      shown = form->findChild<QLabel*>("lblRP1210ErrNum")->text();
      form->close();
    });
    watch.Start(100);
    Pause(60000, [&] { return !shown.isEmpty(); });
    EXPECT_EQ(shown, error) << what;
    EXPECT_TRUE(window.findChild<QPushButton*>()->isEnabled()) << what;
  }
}

TEST_F(EcuListing, AsksNothingOnceTheUserHasClosed) {
  Programs::Register("Brannock.exe", "/bin/true", {});
  Registry::SetDeviceID(99);
  frmActiveEcuListing window;
  window.show();
  auto connecting = std::make_unique<Busy>(&window);
  EXPECT_FALSE(window.close());
  Timer watch(nullptr, [] {
    if (auto* question = QApplication::activeModalWidget()) {
      ADD_FAILURE() << question->windowTitle().toStdString();
      question->close();
    }
  });
  watch.Start(100);
  Pause(2000);
  EXPECT_EQ(window.findChild<QLabel*>()->text(), "The adapter is not connected.");
  connecting.reset();
  QApplication::processEvents();
  EXPECT_FALSE(window.isVisible());
}

TEST_F(EcuListing, RunsAgainstTheSimulatedAdapter) {
  Registry::SetDeviceID(1);
  EXPECT_TRUE(RunningProgram("Vandrel").Loads("SIMTRUCK.so"));
}

}  // namespace
