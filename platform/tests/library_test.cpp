#include "platform/library.h"

#include <gtest/gtest.h>

#include <QFile>
#include <QFileInfo>

#include "platform/file_version.h"
#include "platform/root.h"
#include "platform/suite_setup/setup.h"

TEST(Library, FindsDecoratedAndPlainFunctions) {
  const Library library("SampleLibrary.dll");
  ASSERT_TRUE(library);
  const auto add = library.Find<int(int, int)>("_Add@8");
  ASSERT_TRUE(add);
  EXPECT_EQ(add(3, 4), 7);
  const auto answer = library.Find<int()>("_Answer@0");
  ASSERT_TRUE(answer);
  EXPECT_EQ(answer(), 42);
  const auto twice = library.Find<int(int)>("Twice");
  ASSERT_TRUE(twice);
  EXPECT_EQ(twice(4), 8);
  for (const char* missing : {"_Add@12", "_Add@", "_Subtract@8", "Thrice", ""})
    EXPECT_FALSE(library.Find(missing)) << missing;
}

TEST(Library, IsFoundInItsFoldersInAnyLetterCase) {
  const QString own = SuiteRoot::BinaryFolder() + "/SampleLibrary.so";
  const QString driver = SuiteRoot::SystemFolder() + "/Driver32.so";
  ASSERT_TRUE(QFile::copy(own, driver));
  const std::pair<const char*, QString> cases[] = {
      {"SampleLibrary", own},   {"samplelibrary.DLL", own}, {"SAMPLELIBRARY.so", own},
      {"DRIVER32.dll", driver}, {"Driver33", ""},           {"", ""},
      {"../Driver32", ""},      {"..\\Driver32.dll", ""},
  };
  for (const auto& [name, file] : cases) EXPECT_EQ(Library(name).File(), file) << name;
  EXPECT_FALSE(Library(own));
  EXPECT_TRUE(Library("libc.so.6"));
}

TEST(Library, TheSimulatorNeverTakesARealAdaptersPlace) {
  ASSERT_EQ(SetUpSuite(), "");
  const QString sample = SuiteRoot::BinaryFolder() + "/SampleLibrary.so";
  for (const QString name : {"NORPLC32", "QTXRP32"}) {
    const QString driver = SuiteRoot::SystemFolder() + '/' + name + ".so";
    EXPECT_EQ(Library(name + ".dll").File(), SuiteRoot::BinaryFolder() + "/SIMTRUCK.so");
    ASSERT_TRUE(QFile::copy(SuiteRoot::BinaryFolder() + "/FIVECALLS.so", driver));
    EXPECT_EQ(Library(name + ".dll").File(), driver);

    QFile makersIni(SuiteRoot::WindowsFolder() + '/' + name + ".INI");
    ASSERT_TRUE(makersIni.open(QIODevice::WriteOnly));
    makersIni.write("[VendorInformation]\nName=A real adapter\n");
    makersIni.close();
    ASSERT_TRUE(QFile::remove(driver));
    ASSERT_EQ(SetUpSuite(), "");
    EXPECT_FALSE(Library(name + ".dll")) << "its driver is missing";
  }
  ASSERT_TRUE(QFile::copy(sample, SuiteRoot::SystemFolder() + "/SampleLibrary.so"));
  EXPECT_EQ(Library("SampleLibrary").File(), sample) << "the suite's own libraries go first";
}

TEST(FileVersion, IsReadFromTheSuitesBinariesOnly) {
  const struct {
    const char *file, *name, *product;
  } cases[] = {{"SampleLibrary.so", "SampleLibrary", "Sample for the platform's tests"},
               {"libplatform.so", "platform", "Platform layer"},
               {"suite-setup", "suite-setup", "Suite set-up"}};
  for (const auto& [file, name, product] : cases) {
    const auto version = ReadFileVersion(SuiteRoot::BinaryFolder() + '/' + file);
    ASSERT_TRUE(version) << file;
    EXPECT_EQ(version->name, name);
    EXPECT_EQ(version->product, product);
    EXPECT_TRUE(version->version.contains('.'));
  }
  const QString cut = SuiteRoot::ProgramFolder() + "/cut.so";
  QFile file(cut);
  ASSERT_TRUE(file.open(QIODevice::WriteOnly));
  file.write(QByteArray("SUITE-VERSION\0Skarn32\0ECU", 25));
  file.close();
  EXPECT_FALSE(ReadFileVersion(cut));
  EXPECT_FALSE(ReadFileVersion("/bin/sh"));
  EXPECT_FALSE(ReadFileVersion(SuiteRoot::ProgramFolder() + "/missing.so"));
}
