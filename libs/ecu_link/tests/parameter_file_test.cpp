#include <QFile>
#include <random>

#include "libs/ecu_link/tests/link_fixture.h"
#include "libs/ecu_link/trailer_abs_link.h"
#include "platform/root.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

const QByteArray TwoValues = "; I/O\r\nLId_500 = 0x0A1B\r\nLId_501 = 0x0002\r\n";
const std::string First = "F4 01 1B 0A", Second = "F5 01 02 00";

class ParameterFile : public ::testing::Test, public LinkFixture<TrailerAbsLink, TrailerAbsStatus> {
 protected:
  ParameterFile() : LinkFixture(137) {
    ecu.Answer("02", {"02 60 4E 55 50 44"});
    for (const char* request : {"14", "16", "27", "30"})
      ecu.Answer(request, {(request + std::string(" 00 00 00")).c_str()});
    ecu.Answer("32", {"72 FB"});
    ecu.Answer("31", {"71 FB 00 00"});
    ecu.Answer("23", {"7F 23 31"});
    link.Start();
    EXPECT_EQ(link.SwitchDiagMode(1), 0);
  }

  int Download(const QByteArray& contents) {
    QFile file(SuiteRoot::Path() + "/parameters.tio");
    EXPECT_TRUE(file.open(QFile::WriteOnly));
    file.write(contents);
    file.close();
    ecu.ForgetSent();
    return link.DownloadTioFile(file.fileName().toUtf8());
  }

  // Identifiers and values.
  std::vector<std::string> Written() {
    const std::string write = "31 FB 02 ";
    std::vector<std::string> written;
    for (const std::string& request : ecu.Sent())
      if (request.starts_with(write)) written.push_back(request.substr(write.size()));
    return written;
  }
};

TEST_F(ParameterFile, IsRefusedWhenItEndsWithinAValue) {
  const auto second = TwoValues.lastIndexOf("LId_");
  for (auto length = second + 4; length < TwoValues.size() - 2; ++length) {
    EXPECT_EQ(Download(TwoValues.left(length)), 1) << length;
    EXPECT_THAT(Written(), IsEmpty()) << length;
  }
}

TEST_F(ParameterFile, IsTakenWithAnyLineEnds) {
  for (const char* end : {"\r\n", "\n", "\r"}) {
    EXPECT_EQ(Download(QByteArray(TwoValues).replace("\r\n", end)), 0);
    EXPECT_THAT(Written(), ElementsAre(First, Second));
  }
}

TEST_F(ParameterFile, IsRefusedWhenItIsHugeOrHasAHole) {
  const std::pair<const char*, QByteArray> cases[] = {
      {"huge", TwoValues + QByteArray(5'000'000, ';')},
      {"too many values", TwoValues.repeated(501)},
      {"one endless line", QByteArray("LId_500 ").repeated(100'000) + "= 0x0001"},
      {"zeros from one line into the next", "LId_500 =" + QByteArray(16, 0) + " 0x0002"},
  };
  for (const auto& [what, contents] : cases) {
    EXPECT_EQ(Download(contents), 1) << what;
    EXPECT_THAT(Written(), IsEmpty()) << what;
  }
}

TEST_F(ParameterFile, OfRandomPiecesGivesOnlyValuesThatStandInIt) {
  const QByteArray pieces[] = {"LId_500 = 0x0A1B", "LId_", " 0x", " = ", "\n", "\n", "\r", "\xFF", {1, 0}};
  std::mt19937 random(14);
  int taken = 0;
  for (int file = 0; file < 200; ++file) {
    QByteArray contents;
    for (int piece = 0; piece < 12; ++piece) contents += pieces[random() % std::size(pieces)];
    for (int byte = 0; byte < 100; ++byte) contents += char(random());
    const bool isTaken = Download(contents) == 0;
    taken += isTaken;
    EXPECT_EQ(Written().empty(), !isTaken) << file;
    EXPECT_THAT(Written(), testing::Each(First)) << file;
  }
  EXPECT_GT(taken, 0);
}

TEST_F(ParameterFile, EndsWhenTheControlUnitIsSilent) {
  ecu.Answer(("31 FB 02 " + Second).c_str(), {""});
  for (const bool knowsOthers : {true, false}) {
    if (!knowsOthers) ecu.Answer("31 FB 01 4A 01", {""});
    EXPECT_EQ(Download(TwoValues.repeated(2)), knowsOthers ? -2 : 1);
    EXPECT_EQ(std::ranges::count(Written(), First), knowsOthers ? 2 : 1);
  }
}

}  // namespace
