#include "apps/trailer_ebs/parameters/parameter_file.h"

#include <gmock/gmock.h>

#include <QFile>
#include <QTemporaryDir>
#include <random>

#include "apps/trailer_ebs/parameters/generic_io.h"
#include "apps/trailer_ebs/parameters/system_choices.h"
#include "apps/trailer_ebs/tests/parameter_samples.h"
#include "testing/windows.h"

using testing::HasSubstr;

namespace {

class EcuFile : public testing::Test {
 protected:
  QByteArray Content() const {
    QFile text(file);
    return text.open(QFile::ReadOnly) ? text.readAll() : QByteArray();
  }
  void Put(const QByteArray& content) const {
    QFile text(file);
    ASSERT_TRUE(text.open(QFile::WriteOnly));
    text.write(content);
  }
  QByteArray Saved(const ParameterSet& set) const {
    EXPECT_TRUE(SaveParameterFile(file, set));
    return Content();
  }
  ParameterFile Loaded() const { return std::get<ParameterFile>(LoadParameterFile(file)); }
  std::string Refusal(const QByteArray& content) const {
    Put(content);
    const auto outcome = LoadParameterFile(file);
    return std::holds_alternative<QString>(outcome) ? std::get<QString>(outcome).toStdString() : "";
  }

  const QTemporaryDir folder;
  const QString file = folder.filePath("trailer.ecu");
};

TEST_F(EcuFile, HasItsFormAndComesBackAsItWas) {
  ParameterSet set = SampleSet();
  set[EOL9] = {EOL9, Bytes{255, 3}};
  set[EOL7].Set(3, 0x0A);
  set[EOL7].SetText(22, 20, "\"Müller\"");
  const std::string text = Saved(set).toStdString();
  EXPECT_THAT(text, testing::ContainsRegex(
                        "^.VERSION.\r\nCREATEDBY=Halvane DURNO Tesmark Software / [A-Za-z]+ [0-9]+, "
                        "[0-9]{4} [0-9]{2}:[0-9]{2}\r\n.EOL1_System_Parameter.\r\nDataVersion=QRV Version "));
  EXPECT_THAT(text, HasSubstr("\r\nP_001=255\r\nP_002=3\r\nCount=2\r\nChecksum=3\r\n[EOL7_Vehicle_Data]\r\n"));
  EXPECT_THAT(text, testing::EndsWith("\r\nTrailerDateOfProduction=2007-0A\r\nVIN=9ZZTR532X7S001842\r\n"
                                      "Manufacturer=\"\"M\xFCller\"\"\r\nTypeOfVehicle=Curtain 48\r\n"));
  for (int place = 62; place <= 122; ++place) set[EOL7].Set(place, 0);
  EXPECT_EQ(Loaded().set, set);
  EXPECT_TRUE(Loaded().wrongChecksums.isEmpty());
}

TEST_F(EcuFile, ReplacesTheBlocksOfAnOlderOneOrLeavesItWhole) {
  Put(Saved(SampleSet()) + "[Notes]\r\nBy=me\r\n[eol3_gio_parameter]\r\nCount=1\r\nP_001=9\r\n");
  ParameterSet set = SampleSet();
  set[EOL3] = {};
  set[EOL5] = {EOL5, Bytes(2)};
  const QByteArray text = Saved(set);
  EXPECT_TRUE(text.contains("[Notes]\r\nBy=me\r\n"));
  EXPECT_FALSE(text.contains("P_110"));
  EXPECT_FALSE(Loaded().set[EOL3].IsPresent());

  const FullDisk full(500);
  EXPECT_FALSE(SaveParameterFile(file, SampleSet()));
  EXPECT_EQ(Content(), text);
}

TEST_F(EcuFile, IsRefusedWithTheReason) {
  const QByteArray good = Saved(SampleSet());
  const auto with = [&good](const char* before, const char* after) {
    return QByteArray(good).replace(good.indexOf(before), qstrlen(before), after);
  };
  const std::pair<QByteArray, const char*> cases[] = {
      {"", "\"Count\" of the section [EOL1_System_Parameter] is missing"},
      {"Dear Sir,\r\n[Orders]\r\nCount=3\r\n", "[EOL1_System_Parameter] is missing"},
      {with("P_050=50\r\n", ""), "\"P_050\" of the section [EOL1_System_Parameter] is missing"},
      {with("P_110=110", "P_110=256"),
       "\"P_110\" of the section [EOL5_GIO_Connectors] must be a whole number from 0 to 255"},
      {with("P_050=50", "P_050=5x"), "\"P_050\""},
      {with("P_050=50", "P_050=-1"), "\"P_050\""},
      {with("Count=100", "Count=68"), "from 69 to 200"},
      {with("Count=20", "Count=201"), "[EOL2_GIO_Functions] must be a whole number from 0 to 200"},
      {with("Count=20\r\n", ""), "\"Count\" of the section [EOL2_GIO_Functions] is missing"},
      {with("2007-12", "2007-1"), "\"TrailerDateOfProduction\""},
      {with("VIN=", "Vim="), "\"VIN\" of the section [EOL7_Vehicle_Data] is missing"},
      {good + QByteArray(3'000'000, '\n'), "too large"},
  };
  for (const auto& [content, reason] : cases) EXPECT_THAT(Refusal(content), HasSubstr(reason));

  Put(with("Count=20", "Count=0").replace("2007-12", "").replace("Curtain 48", "").replace("P_110=110", "P_110=1"));
  EXPECT_FALSE(Loaded().set[EOL2].IsPresent());
  EXPECT_EQ(Loaded().wrongChecksums, QStringList("EOL5_GIO_Connectors"));
}

TEST_F(EcuFile, DoesNoHarmWhenCutOrGarbled) {
  const QByteArray good = Saved(SampleSet());
  for (qsizetype length = 0; length < good.indexOf("TypeOfVehicle="); length += 37)
    EXPECT_NE(Refusal(good.left(length)), "") << length;

  std::mt19937 random(16);
  int taken = 0;
  for (int round = 0; round < 150; ++round) {
    QByteArray text = good;
    for (int left = round % 10 == 0 ? 5000 : 1 + round % 2; left > 0; --left)
      text[random() % text.size()] = char(round % 3 == 0 ? random() : '0' + random() % 10);
    if (!Refusal(text).empty()) continue;
    ++taken;
    const ParameterSet set = Loaded().set;
    const ParameterSet edited = GioChoices{round % 7}.LaidOver(SystemChoices(set).LaidOver(set));
    for (const Block block : {EOL1, EOL2, EOL3, EOL5, EOL7, EOL9}) EXPECT_EQ(edited[block].Count(), set[block].Count());
    EXPECT_TRUE(SaveParameterFile(file, edited));
  }
  EXPECT_GT(taken, 0);
}

}  // namespace
