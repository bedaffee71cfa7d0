#include <QDir>
#include <QTabWidget>

#include "apps/bus_suspension/calibration_form.h"
#include "apps/bus_suspension/fault_table.h"
#include "apps/bus_suspension/level_calibration_form.h"
#include "apps/bus_suspension/outputs.h"
#include "apps/bus_suspension/parameter_form.h"
#include "apps/bus_suspension/parameter_table.h"
#include "apps/bus_suspension/tests/simulated_bus.h"
#include "apps/common/help_viewer.h"
#include "apps/common/translation.h"
#include "apps/framework/faults/fault_window.h"

namespace {

using Looks = SimulatedBus;

TEST_F(Looks, OfAllWindowsAndTheParameterReport) {
  for (const int language : {Translation::French, Translation::Spanish, Translation::English}) {
    Translation::SetLanguage(language);
    const QString prefix = "wendal_" + Translation::LanguageNames()[language] + "_";
    const auto picture = [&prefix](QWidget&& form, const char* name) {
      Open(form);
      Picture(form, prefix + name);
    };
    Pause(3000);
    Picture(window, prefix + "main");
    picture(frmFaults(&window, {.rows = SovaFaultTable, .repairText = SovaRepairText}), "faults");
    picture(frmRaiseLower(&window), "raise_lower");
    picture(frmCalibrate(&window), "calibrate");
    picture(frmMiscOutputs(&window), "outputs");
    picture(frmLamps(&window), "lamps");
    picture(frmCalDisplay(&window, frmCalDisplay::Mode::View), "calibration");
    picture(frmCalDisplay(&window, frmCalDisplay::Mode::KeyIn), "key_in");
    picture(frmPassword(nullptr, AccessPairs::Purpose::Parameters), "password");

    Entry("ecu parameters")->trigger();
    auto& parameters = *FindOpen<frmParameters>(&window);
    auto* pages = parameters.findChild<QTabWidget*>();
    for (int page = 0; page < pages->count(); ++page) {
      pages->setCurrentIndex(page);
      Picture(parameters, prefix + "parameters" + QString::number(page + 1));
    }
    Press(parameters, "cmdPrint");
    parameters.close();
  }
  const auto reports = QDir(SuiteRoot::ProgramFolder()).entryInfoList({"*SOVA*.pdf"});
  if (const auto folder = qEnvironmentVariable("SUITE_PICTURES"); !folder.isEmpty())
    for (const auto& report : reports) QFile::copy(report.filePath(), folder + "/" + report.fileName());
}

TEST(Texts, OfTheTablesAreInBothDictionaries) {
  QStringList texts;
  for (const FaultRow& row : SovaFaultTable) texts << row.text << SovaRepairText(row.repair);
  for (const ParameterRow& row : ParameterRows) texts << row.description;
  for (const int language : {Translation::French, Translation::Spanish}) {
    Translation::SetLanguage(language);
    for (const QString& text : texts) EXPECT_NE(T(text), text);
  }
}

TEST_F(Looks, EachEntryHasItsTopicInBothHelpFiles) {
  for (const char* name : {"/hdabseng.hlp", "/hdabsfren.hlp"}) {
    const auto help = HelpFile::Read(SuiteRoot::ProgramFolder() + name);
    ASSERT_TRUE(help) << name;
    for (const auto* action : window.findChildren<QAction*>())
      if (const int context = action->data().toInt()) {
        EXPECT_EQ(std::ranges::count(help->topics, context, &HelpFile::Topic::context), 1) << name << context;
      }
  }
}

}  // namespace
