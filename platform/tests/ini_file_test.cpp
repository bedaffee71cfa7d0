#include "platform/ini_file.h"

#include <gmock/gmock.h>

#include <QDir>
#include <QFile>
#include <random>

#include "platform/root.h"
#include "platform/tests/processes.h"

namespace {

void Put(const QByteArray& content) {
  QFile file(SuiteRoot::WindowsFolder() + "/Driver.ini");
  ASSERT_TRUE(file.open(QIODevice::WriteOnly));
  file.write(content);
}

QByteArray Content() {
  QFile file(SuiteRoot::WindowsFolder() + "/Driver.ini");
  return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
}

TEST(IniFile, ReadsAsTheProfileFunctionsDo) {
  Put("Name=before any section\r\n"
      "[VendorInformation]\r\n"
      "; Name=comment\r\n"
      "Name = Sim, Truck & Co. \\ \"Ltd\" ; not a comment\r\n"
      "Quoted=\"  C:\\Program Files\\x  \"\r\n"
      "Single='a'\r\n"
      "Half=\"a\r\n"
      "Empty=\r\n"
      "no equals sign\r\n"
      "City=M\xC3\xBCnchen\r\n"
      "name=second\r\n"
      "\r\n"
      " [ deviceinformation1 ] trailing\r\n"
      "Timeout=-12ms\r\nBig=99999999999\r\nWord=x5\r\n"
      "[VENDORINFORMATION]\r\nLate=x\r\n"
      "Last=no line end");
  const struct {
    const char *section, *key, *value;
  } cases[] = {
      {"vendorinformation", "NAME", "Sim, Truck & Co. \\ \"Ltd\" ; not a comment"},
      {"VendorInformation", "Quoted", "  C:\\Program Files\\x  "},
      {"VendorInformation", "Single", "a"},
      {"VendorInformation", "Half", "\"a"},
      {"VendorInformation", "Empty", ""},
      {"VendorInformation", "City", "München"},
      {"VendorInformation", "Late", "N/A"},
      {"DeviceInformation1", "Timeout", "-12ms"},
      {"DeviceInformation2", "Timeout", "N/A"},
      {"", "Name", "N/A"},
  };
  for (const auto& [section, key, value] : cases)
    EXPECT_EQ(IniFile::ReadText("DRIVER.INI", section, key, "N/A"), value) << section << ' ' << key;

  const std::pair<const char*, int> numbers[] = {{"Timeout", -12}, {"Big", 2147483647}, {"Word", 0}, {"Missing", 7}};
  for (const auto& [key, number] : numbers)
    EXPECT_EQ(IniFile::ReadNumber("driver.ini", "DeviceInformation1", key, 7), number) << key;
  EXPECT_EQ(IniFile::Sections("driver.ini"), QStringList({"VendorInformation", "deviceinformation1"}));
  EXPECT_EQ(IniFile::Keys("driver.ini", "VendorInformation"),
            QStringList({"Name", "Quoted", "Single", "Half", "Empty", "City"}));
  EXPECT_EQ(IniFile::ReadText("missing.ini", "a", "b", "N/A"), "N/A");
}

TEST(IniFile, ReadsFilesWithOldAndNewEncodings) {
  Put("[a]\nCity=M\xFCnchen\n");
  EXPECT_EQ(IniFile::ReadText("driver.ini", "a", "City"), "München");
  EXPECT_TRUE(IniFile::Write("driver.ini", "a", "Street", "Straße"));
  EXPECT_EQ(Content(),
            "[a]\nCity=M\xFCnchen\nStreet=Stra\xDF"
            "e\n");
  EXPECT_FALSE(IniFile::Write("driver.ini", "a", "Street", "制动")) << "the file's encoding can't hold it";
  Put("[a]\nCity=Orl\xE9");
  EXPECT_EQ(IniFile::ReadText("driver.ini", "a", "City"), "Orlé") << "its last byte could begin a longer letter";
  Put("\xEF\xBB\xBF[a]\nCity=M\xC3\xBCnchen\n");
  EXPECT_EQ(IniFile::ReadText("driver.ini", "a", "City"), "München");
}

TEST(IniFile, ChangesOneLineOnly) {
  const QByteArray before = "; made by hand\r\n\r\n[A]\r\n  Port = 1 \r\nOther=\"x\"\r\n\r\n[B]\r\nPort=2";
  const struct {
    const char *what, *section, *key;
    std::optional<QString> value;
    QByteArray after;
  } cases[] = {
      {"change", "a", "PORT", "9", "; made by hand\r\n\r\n[A]\r\nPort=9\r\nOther=\"x\"\r\n\r\n[B]\r\nPort=2"},
      {"new key", "A", "New", "n",
       "; made by hand\r\n\r\n[A]\r\n  Port = 1 \r\nOther=\"x\"\r\nNew=n\r\n\r\n[B]\r\nPort=2"},
      {"new key at the end", "B", "New", "n", before + "\r\nNew=n\r\n"},
      {"new section", "C", "New", "n", before + "\r\n[C]\r\nNew=n\r\n"},
      {"remove", "A", "other", std::nullopt, "; made by hand\r\n\r\n[A]\r\n  Port = 1 \r\n\r\n[B]\r\nPort=2"},
      {"remove what is missing", "C", "Port", std::nullopt, before},
  };
  for (const auto& [what, section, key, value, after] : cases) {
    Put(before);
    EXPECT_TRUE(IniFile::Write("driver.ini", section, key, value)) << what;
    EXPECT_EQ(Content(), after) << what;
  }
  EXPECT_EQ(QDir(SuiteRoot::WindowsFolder()).entryList(QDir::Files), QStringList("Driver.ini"));
}

TEST(IniFile, RefusesWhatWouldBreakTheFile) {
  Put("[A]\nx=1\n");
  const struct {
    const char *section, *key, *value;
  } cases[] = {{"A", "x", "1\n[B]"}, {"A", "x\r\ny", "1"}, {"A", "x=y", "1"}, {"A", "", "1"},
               {"A", "[x", "1"},     {"A", ";x", "1"},     {"A]", "x", "1"},  {" ", "x", "1"}};
  for (const auto& [section, key, value] : cases)
    EXPECT_FALSE(IniFile::Write("driver.ini", section, key, value)) << section << ' ' << key << ' ' << value;
  EXPECT_EQ(Content(), "[A]\nx=1\n");
}

TEST(IniFile, ProcessesWritingAtOnceLoseNothing) {
  constexpr int Processes = 4, Values = 25;
  EXPECT_TRUE(InProcesses(Processes, [](int process) {
    bool written = true;
    for (int i = 0; i < Values; ++i)
      written &= IniFile::Write("shared.ini", QString("Process %1").arg(process % 2),
                                QString("%1-%2").arg(process).arg(i), "x");
    return written;
  }));
  EXPECT_EQ(IniFile::Keys("shared.ini", "Process 0").size(), Processes / 2 * Values);
  EXPECT_EQ(IniFile::Keys("shared.ini", "Process 1").size(), Processes / 2 * Values);
}

// Whatever a file holds: what is written is read back, and everything else reads as before.
TEST(IniFile, AnyFileSurvivesAnyWrite) {
  std::mt19937 random(1);
  const auto pick = [&](int count) { return int(random() % uint32_t(count)); };
  const char* const pieces[] = {"[A]", "[a",    "]",     "\n",         "\r\n", "\r",   "=",        ";",
                                "\"",  "'",     " ",     "x",          "Y=",   "\xFC", "\xC3\xBC", "\xEF\xBB\xBF",
                                "\t",  "[B]\n", "x=1\n", "\n y = 2\n", "[]\n", "\\"};
  const char* const values[] = {"", "1", " a ", "\"q\"", "'", "\"", "[B]", ";c", "a=b", "ü", "\\"};
  const QStringList sections{"A", "b", "new"}, keys{"x", "Y", "z"};
  const auto readAll = [&] {
    std::map<QString, QString> all;
    for (const QString& section : sections)
      for (const QString& key : keys) all[section + key] = IniFile::ReadText("driver.ini", section, key, "N/A");
    return all;
  };
  for (int run = 0; run < 300; ++run) {
    QByteArray content;
    for (int i = pick(40); i > 0; --i) {
      content += pieces[pick(std::size(pieces))];
      if (pick(20) == 0) content += '\0';
    }
    Put(content);
    auto expected = readAll();
    const QString section = sections[pick(3)], key = keys[pick(3)], value = values[pick(std::size(values))];
    ASSERT_TRUE(IniFile::Write("driver.ini", section, key, value)) << content.toHex().constData();
    expected[section + key] = value;
    ASSERT_EQ(readAll(), expected) << content.toHex().constData() << ' ' << key.toStdString() << value.toStdString();
  }
}

}  // namespace
