#include <gmock/gmock.h>

#include <QDir>
#include <QXmlStreamReader>

#include "apps/trailer_ebs/ecu/status_record.h"
#include "apps/trailer_ebs/recorder/overview.h"
#include "apps/trailer_ebs/recorder/vehicle_id.h"
#include "apps/trailer_ebs/tests/simulated_trailer.h"

namespace {

const QString NotSaved = "VXL data not saved.  Please try again.";
const QString NextTrailersData = "memory blocks 6 20 08 01 4E 45 58 54" + QString(" 20").repeated(115);  // VIN "NEXT"

TEST(RecorderVehicleId, IsTheVinsFirstWordOrTheSerialNumber) {
  const auto id = [](const char* vin, const char* serialNumber) {
    TrailerElectronicBrakeStatus status = {};
    std::copy_n(vin, qstrlen(vin), status.Vin);
    std::copy_n(serialNumber, qstrlen(serialNumber), status.SerialNumber);
    return RecorderVehicleId(status);
  };
  EXPECT_EQ(id(" ABC 123", "7"), "ABC");
  EXPECT_EQ(id("123456789012345678", "7"), "123456789012345678");
  EXPECT_EQ(id("    ", "1234567890123456"), "123456789012");
  EXPECT_EQ(id("    ", ""), "");
}

TEST(VxlOverview, HasItsReportAndPrintout) {
  const VxlOverview overview = {"ABC", {3, std::nullopt, 65535, 17}};
  const QDateTime now({2009, 3, 4}, {15, 7});
  const QByteArray rule = QByteArray(64, '-') + '\n';
  EXPECT_EQ(overview.Report(now).Contents().replace("\r\n", "\n"),
            '\n' + rule +
                "\n\nHalvane DURNO - VXL Data\n\n\nVIN : ABC\n\n\nData Extracted :  March 4, 2009   3:07 PM\n\n\n"
                "17       Total number of ABS activations\n"
                "65535    Total number of Stoplight Power activations\n"
                "N/A      Total number of Level One QRV applications for all VXL data\n"
                "3        Total number of Level Two QRV applications for all VXL data\n\n\n" +
                rule);
  QString printed;
  const PrintReport pages = overview.Pages(now);
  for (const auto& line : pages.Lines())
    for (const auto& item : line) printed += item.text + '|';
  EXPECT_TRUE(printed.contains("Vehicle ID:|ABC|Data Extracted:|March 4, 2009   3:07 PM|17| Total number of ABS"));
}

class Recorder : public SimulatedTrailer {
 protected:
  QString Status() const { return Text(*Open<frmSaveEEPROM>(), "txtStatus"); }
  void InSection(int section, std::function<void()> act) {
    When([section] { return trailerEbs.VxlExportSection == section; }, std::move(act));
  }
  void InUpload(std::function<void()> act) {
    When([] { return trailerEbs.VxlExportSection == 3 && trailerEbs.UploadBytesRemaining > 3000; }, std::move(act));
  }
  static QStringList Exports() { return QDir(SuiteRoot::ProgramFolder()).entryList({"*.tso*"}); }

  // Each service 35 has its 37.
  static void ExpectUploadsEnded(const std::function<void()>& run) {
    const auto count = [] { return std::pair(Ebs("heard 08 35 20").toInt(), Ebs("heard FE 89 01 37").toInt()); };
    count();
    run();
    const auto [begun, ended] = count();
    EXPECT_GT(begun, 0);
    EXPECT_EQ(ended, begun);
  }

  // Its elements, and their data.
  QStringList Exported() const {
    QXmlStreamReader xml(Content(file));
    QStringList found;
    while (!xml.atEnd()) {
      if (xml.readNext() != QXmlStreamReader::StartElement) continue;
      found << xml.name().toString();
      for (const auto& attribute : xml.attributes())
        if (attribute.name().startsWith(u"Data_") || attribute.name() == u"RelevantWorkingHours")
          found << attribute.value().toString();
    }
    return xml.hasError() ? QStringList() : found;
  }

  const QString file = InProgramFolder("9ZZTR532X7S001842.tso");
};

TEST_F(Recorder, OverviewShowsSavesAndPrints) {
  Start();
  Ebs("refuse memory 0x20202C");
  In<frmVXLView>(5000, [this](frmVXLView& view) {
    QStringList shown;
    for (const char* box : {"txtTrailerID", "txtLatAccel2", "txtLatAccel1", "txtStoplightCount", "txtABSCount"})
      shown << Text(view, box);
    EXPECT_EQ(shown.join(' '), "9ZZTR532X7S001842 3 N/A 4211 17");
    Picture(view, "vxl_overview");
    const QString report = InProgramFolder("9ZZTR532X7S001842.vxl");
    Press(view, "cmdSave");
    EXPECT_EQ(messages.back(), "File saved successfully in " + report + ".");
    EXPECT_TRUE(Content(report).contains("4211     Total number of Stoplight"));
    Press(view, "cmdPrint");
    EXPECT_EQ(QDir(SuiteRoot::ProgramFolder()).entryList({"*.pdf"}).size(), 1);
    {
      const FullDisk full(100);
      Press(view, "cmdSave");
      EXPECT_EQ(messages.back(), "An error occurred while saving:  " + report);
    }

    Ebs(NextTrailersData);
    MoveCable();
    EXPECT_TRUE(Until([&view] { return Text(view, "txtTrailerID") == "NEXT" && view.IsRead() && !Busy::Any(); }));
    view.close();
  });
  Choose("vxl overview");
}

TEST_F(Recorder, SavesNothingWithoutATrailer) {
  Ebs("silent");
  Start();
  EXPECT_FALSE(window->findChild<QAction*>("vxl export")->isEnabled());
  In<frmVXLView>(20000, [this](frmVXLView& view) {
    EXPECT_EQ(Text(view, "txtTrailerID") + Text(view, "txtABSCount"), "N/AN/A");
    Press(view, "cmdSave");
    EXPECT_EQ(messages.back(), "Cannot save.\nThe ECU information has not been successfully read.");
    view.close();
  });
  Choose("vxl overview");
}

TEST_F(Recorder, ExportIsTheSameAcrossALossAndWithoutItsWindow) {
  Start();
  When([this] { return Open<frmSaveEEPROM>() && Status().startsWith("Saving Trip Memory"); },
       [this] { Picture(*Open<frmSaveEEPROM>(), "vxl_export"); });
  Choose("vxl export");
  EXPECT_EQ(Status(), "VXL Data saved in \n" + file);
  EXPECT_EQ(Ebs("broadcasts"), "yes");
  const QStringList whole = Exported();
  EXPECT_EQ(whole.mid(1, 3).join(' '), "Info 1810 LongTermMemory");
  EXPECT_TRUE(whole.contains("Eventrecorder"));

  QFile::remove(file);
  Ebs("cut 36 10 15000");
  InSection(3, [this] { Press(*Open<frmSaveEEPROM>(), "cmdClose"); });
  InSection(7, [this] {
    EXPECT_FALSE(window->findChild<QAction*>("parameters from ecu")->isEnabled());
    EXPECT_EQ(Ebs("broadcasts"), "no");
  });
  Choose("vxl export");
  EXPECT_TRUE(window->WasLostSinceConnect());
  Pause(5000);  // the main window hears of the link's return only now
  EXPECT_EQ(Panel(), "VXL Data saved in " + file);
  EXPECT_EQ(Exported(), whole);
  EXPECT_EQ(Ebs("broadcasts"), "yes");
}

TEST_F(Recorder, FailedExportIsSaidAndLeavesTheLastGoodOne) {
  Start();
  Choose("vxl export");
  const QString good = Content(file);
  const auto expectFailure = [&](const char* what, const QString& status) {
    Choose("vxl export");
    EXPECT_EQ(Status(), status) << what;
    EXPECT_EQ(Content(file), good) << what;
    EXPECT_EQ(Exports().size(), 1) << what;
    EXPECT_TRUE(Until([] { return Ebs("broadcasts") == "yes"; })) << what;
  };
  {
    const FullDisk full(10);
    expectFailure("no file", NotSaved);
  }
  Ebs("refuse 36");
  expectFailure("refused", "Error Exporting VXL. \n" + NotSaved);
  Ebs("accept");
  InUpload([this] { Choose("restart"); });
  ExpectUploadsEnded([&] { expectFailure("restart", NotSaved); });
  InSection(3, [this] {
    Ebs("silent");
    Ebs(NextTrailersData);
    Timer::Once(window.get(), 15000, [] { Ebs("back"); });
  });
  expectFailure("another trailer", NotSaved);
}

TEST_F(Recorder, ProgramsEndGivesTheExportUp) {
  Start();
  InUpload([this] { window->close(); });
  ExpectUploadsEnded([this] {
    Choose("vxl export");
    EXPECT_TRUE(Until([this] { return !window->isVisible(); }));
  });
  EXPECT_EQ(Exports(), QStringList());
  EXPECT_EQ(Ebs("broadcasts"), "yes");
}

}  // namespace
