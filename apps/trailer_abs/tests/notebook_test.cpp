#include "apps/framework/link/ecu.h"
#include "apps/trailer_abs/notebook_layout.h"
#include "apps/trailer_abs/notebook_window.h"
#include "apps/trailer_abs/plant_settings.h"
#include "apps/trailer_abs/tests/simulated_trailer.h"

namespace {

const auto Overwrite = Has("Overwrite existing notebook data?"), NotWritten = Has("was not written completely");
const auto NotSaved = Has("Data has not been saved!");

TEST(NotebookLayout, FitsTheNotebook) {
  const struct {
    int size;
    EcuKind kind;
    int vin, service;
  } cases[] = {{150, EcuKind::Older, 8, 0},
               {152, EcuKind::Kwp, 17, 29},
               {168, EcuKind::Kwp, 17, 44},
               {200, EcuKind::Older, 17, 77},
               {510, EcuKind::Older, 17, 177}};
  for (const auto& [size, kind, vin, service] : cases) {
    EXPECT_EQ(NotebookLayout(size, kind).Width(NotebookField::Vin), vin) << size;
    EXPECT_EQ(NotebookLayout(size, kind).Width(NotebookField::Service), service) << size;
  }
}

TEST(NotebookLayout, LeavesWhatWasNotChanged) {
  const NotebookLayout layout(168, EcuKind::Kwp);
  const QByteArray read = QByteArray("A-B\0\0", 5).leftJustified(20) + QByteArray("OCT 12").leftJustified(148, '\x01');
  auto texts = *layout.Unpack(read);
  EXPECT_EQ(texts[NotebookField::Oem], "A-B");
  EXPECT_EQ(texts[NotebookField::Date], NotebookLayout::NoDate);
  texts[NotebookField::Date] = "02/29/24";
  texts[NotebookField::Fleet] = "T1";
  EXPECT_EQ(layout.Pack(read, texts), QByteArray(read).replace(20, 6, "022924").replace(43, 5, "T1   "));
}

TEST(NotebookPage, BreaksALongText) {
  const QString words = QString("NEW SEAL ").repeated(10), digits(87, '7');
  const PrintReport page = NotebookPage({{NotebookField::Service, words + digits}});
  QString printed;
  for (const auto& line : page.Lines())
    if (line.size() == 2 && line[1].column == 50) {
      EXPECT_LE(line[1].text.size(), 51);
      printed += line[1].text;
    }
  EXPECT_EQ(printed, words + digits);
}

TEST_F(Truck, WritesWhatWasChangedInItsNotebook) {
  std::vector<int> written;
  ecu.Trailer_ABS_KWP_WriteMemoryByAddress = [&, send = ecu.Trailer_ABS_KWP_WriteMemoryByAddress](
                                                 uint8_t page, uint8_t high, uint8_t low, uint8_t second,
                                                 uint8_t first) {
    written.push_back((high << 8 | low) - 0x140);
    return send(page, high, low, second, first);
  };
  In("notebook", [&] {
    EXPECT_EQ(Shown("txtVin"), "1RF0TRAILER000417");
    for (const char* date : {"023024", "1"}) {
      Type("txtDate", date);
      Click("cmdWrite");
      EXPECT_THAT(Said(), ElementsAre(Has("The production date is invalid.")));
    }
    Type("txtDate", "080312");
    Type("txtFleet", "T-41/8899");
    Type("txtInspector", "AL");
    Click("cmdWrite");
    EXPECT_THAT(written, ElementsAre(23, 23, 55));
    Type("txtService", QString("new-\rseal ") + QString(60, 'x'));
    Click("cmdWrite");
    Click("cmdClose");
  });
  EXPECT_THAT(Said(), ElementsAre(Overwrite, Overwrite));
  Choose("restart");
  In("notebook", [&] {
    EXPECT_EQ(Shown("txtFleet"), "T4188");
    EXPECT_EQ(Shown("txtService"), "newseal " + QString(36, 'x'));
  });
  In("save", [&] { Click("cmdOK"); });
  EXPECT_THAT(Contents(SuiteRoot::ProgramFolder() + "/1RF0TRAI.txt").simplified(),
              Has("Plant Location : PLANT 2 VIN : 1RF0TRAILER000417 Employee Information : AL OEM : ROADFRAME"));
}

TEST_F(Truck, TakesANotebookAcrossAPageOfItsMemory) {
  ecu.Trailer_ABS_KWP_GetNotebookSize = [](uint8_t* high, uint8_t* low, int* size) {
    return *high = 0x02, *low = 0xF0, *size = 600, 0;
  };
  In("notebook", [&] {
    Type("txtInspector", "AL");
    Click("cmdWrite");
  });
  EXPECT_EQ(Unit("memory memory 0x200327"), "41 4C");
}

TEST_F(Truck, ShowsNothingOfANotebookThatItCouldNotReadWhole) {
  In("notebook", [&] {
    for (const char* mishap : {"refuse memory 0x200150", "cut 23 20 10000"}) {
      Unit(mishap);
      Click("cmdRead");
      EXPECT_THAT(Said(), ElementsAre(Unreadable)) << mishap;
      EXPECT_EQ(Shown("txtOem"), "");
      Unit("accept");
      EXPECT_TRUE(Recovers());
      EXPECT_FALSE(Find("cmdWrite")->isEnabled());
    }
    Click("cmdRead");
    EXPECT_EQ(Shown("txtOem"), "ROADFRAME");
  });
  Unit("refuse routine 0x12");
  Choose("notebook");
  EXPECT_THAT(Said(), ElementsAre(Has("Error reading the notebook size.")));
}

TEST_F(Truck, MendsANotebookThatWasHalfWritten) {
  for (const char* mishap : {"refuse 27", "refuse memory 0x200142", "cut 3D 4 10000"}) {
    In("notebook", [&] {
      Type("txtOem", "OTHERMAKER");
      Unit(mishap);
      Click("cmdWrite");
      EXPECT_THAT(Said(), ElementsAre(Overwrite, NotWritten)) << mishap;
      Unit("accept");
      EXPECT_TRUE(Recovers());
      Type("txtOem", "ROADFRAME");
      Click("cmdWrite");
      Click("cmdRead");
      EXPECT_EQ(Shown("txtOem"), "ROADFRAME") << mishap;
    });
    EXPECT_THAT(Said(), ElementsAre(Overwrite));
  }
}

TEST_F(Truck, GivesNoTrailerAnotherOnesNotebook) {
  In("notebook", [&] {
    Type("txtOem", "FIRST");
    ChangeTrailer("trailer-abs");
    Click("cmdWrite");
    EXPECT_EQ(Shown("txtOem"), "ROADFRAME");
  });
  EXPECT_THAT(Said(), ElementsAre(Overwrite, Has("Another ECU")));
}

TEST_F(OlderTrailer, KeepsWhatItsNotebookHides) {
  Registry::SetOEM("LONG MAKER");
  for (const int word : {0x65, 0x66, 0x67}) Unit(QString("memory EEPROM %1 20 20").arg(word));
  Unit("memory EEPROM 0x68 20 30");
  Unit("memory EEPROM 0x7F 2D 34");  // "-4" in the seal
  In("notebook", [&] { EXPECT_EQ(Shown("txtOem"), "LONG MA"); });
  EXPECT_THAT(Said(), ElementsAre(NotSaved));

  In("notebook", [&] {
    Type("txtHub", "H9");
    Unit("refuse 13");
    Click("cmdWrite");
    Unit("accept");
    Click("cmdWrite");
    Click("cmdRead");
    EXPECT_EQ(Shown("txtHub") + Shown("txtDate"), "H904/28/03");
  });
  EXPECT_THAT(Said(), ElementsAre(Overwrite, NotWritten, Overwrite));
  EXPECT_EQ(Unit("memory EEPROM 0x65"), "4C 4F");
  EXPECT_EQ(Unit("memory EEPROM 0x7F"), "2D 34");

  Unit("memory EEPROM 0x69 41 42");  // in the date
  In("notebook", [&] { EXPECT_EQ(Shown("txtHub"), ""); });
  EXPECT_THAT(Said(), ElementsAre(Has("contains invalid characters")));
}

}  // namespace
