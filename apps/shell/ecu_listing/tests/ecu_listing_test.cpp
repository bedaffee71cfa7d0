#include <gmock/gmock.h>

#include <QMenuBar>
#include <QPushButton>
#include <QTableWidget>

#include "apps/common/form.h"
#include "apps/common/registry.h"
#include "apps/common/window_test.h"
#include "apps/shell/ecu_listing/listing_window.h"
#include "apps/shell/program_test.h"
#include "platform/suite_setup/setup.h"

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
  const std::pair<int, const char*> cases[] = {{7, "Engine"}, {19, "Suspension, Trailor"}, {136, "Brakes, Power Unit"},
                                               {142, ""},     {153, "Suspension, Trailer #3"}, {154, ""}};
  for (const auto& [mid, name] : cases) EXPECT_EQ(MidName(mid), name) << mid;
}

class EcuListing : public testing::Test {
 protected:
  EcuListing() {
    qputenv("SUITE_CLOCK_FACTOR", "20");
    EXPECT_EQ(SetUpSuite(), "");
    Registry::SetVendor("SIMTRUCK");
  }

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

// Until the list is there and the adapter free again.
void Wait(const frmActiveEcuListing& window) {
  const auto* update = window.findChild<QPushButton*>();
  Pause(1000, [&] { return !update->isEnabled(); });
  EXPECT_TRUE(!Pause(60000, [&] { return update->isEnabled(); }));
}

TEST_F(EcuListing, ShowsTheEcusOfAVehicle) {
  for (const int device : {1, 2, 3}) {
    Registry::SetDeviceID(int16_t(device));
    frmActiveEcuListing window;
    window.show();
    Wait(window);
    Picture(window, QString("ecu_listing_%1").arg(device));
    auto* grid = window.findChild<QTableWidget*>();
    for (int row = 0; row < grid->rowCount(); ++row) qInfo() << Row(window, grid->item(row, 0)->text().toInt());
  }
}

TEST_F(EcuListing, RunsAgainstTheSimulatedAdapter) {
  Registry::SetDeviceID(1);
  EXPECT_TRUE(RunningProgram("Vandrel").Loads("SIMTRUCK.so"));
}

}  // namespace
