#include "platform/suite_setup/setup.h"

#include <gtest/gtest.h>
#include <sqlite3.h>

#include <QDir>
#include <QFile>

#include "platform/data_source.h"
#include "platform/ini_file.h"
#include "platform/programs.h"
#include "platform/root.h"
#include "platform/settings_store.h"
#include "platform/suite_setup/installed_files.h"

namespace {

TEST(SuiteSetup, FillsAnEmptyRootAndKeepsChanges) {
  ASSERT_EQ(SetUpSuite(), "");
  const QString drivers = IniFile::ReadText("RP121032.INI", "RP1210Support", "APIImplementations");
  EXPECT_TRUE(drivers.contains("SIMTRUCK")) << drivers.toStdString();
  EXPECT_NE(SettingsStore::ReadText(Hive::LocalMachine, "SOFTWARE\\Classes\\Pontrel.RP1210", "Server"), "");
  EXPECT_TRUE(QDir(SuiteRoot::Path() + "/Windows/System32").exists());  // a real adapter's driver goes there

  ASSERT_TRUE(IniFile::Write("RP121032.INI", "RP1210Support", "APIImplementations", "MYDRIVER"));
  ASSERT_TRUE(QFile::remove(SuiteRoot::FindFile(SuiteRoot::WindowsFolder() + "/simtruck.ini")));
  ASSERT_EQ(SetUpSuite(), "");
  EXPECT_EQ(IniFile::ReadText("RP121032.INI", "RP1210Support", "APIImplementations"), "MYDRIVER");
  EXPECT_FALSE(IniFile::Sections("SIMTRUCK.INI").isEmpty());
}

void Put(const QString& path, const QByteArray& content) {
  QFile file(path);
  ASSERT_TRUE(file.open(QIODevice::WriteOnly));
  file.write(content);
}

QByteArray Content(const QString& path) {
  QFile file(path);
  return file.open(QIODevice::ReadOnly) ? file.readAll() : "missing";
}

QString FirstText(const QString& database) {
  sqlite3* connection = nullptr;
  QString text;
  const auto take = [](void* text, int, char** columns, char**) {
    *static_cast<QString*>(text) = columns[0];
    return 0;
  };
  sqlite3_open(database.toUtf8().constData(), &connection);
  sqlite3_exec(connection, "SELECT Text FROM Texts", take, &text, nullptr);
  sqlite3_close(connection);
  return text;
}

TEST(InstallFiles, RenewsWhatNobodyChanged) {
  const QString from = SuiteRoot::Path() + "/delivery", program = SuiteRoot::ProgramFolder();
  QDir().mkpath(from + "/program/Pages");
  const QString script = from + "/program/Codes.sql";
  Put(from + "/program/Pages/a.html", "old");
  Put(from + "/program/Pages/b.html", "old");
  Put(script, "CREATE TABLE Texts (Text TEXT);\nINSERT INTO Texts VALUES ('Prüfung'); -- one");
  ASSERT_EQ(InstallFiles(from), "");
  EXPECT_EQ(FirstText(DataSource::File("Codes")), "Prüfung");

  Put(program + "/Pages/b.html", "changed");
  Put(from + "/program/Pages/a.html", "new");
  Put(from + "/program/Pages/b.html", "new");
  Put(script, "CREATE TABLE Texts (Text TEXT); INSERT INTO Texts VALUES ('Test');");
  ASSERT_EQ(InstallFiles(from), "");
  EXPECT_EQ(Content(program + "/Pages/a.html"), "new");
  EXPECT_EQ(Content(program + "/Pages/b.html"), "changed");
  EXPECT_EQ(FirstText(DataSource::File("Codes")), "Test");

  Put(script, "CREATE TABEL");
  EXPECT_TRUE(InstallFiles(from).contains("Codes.sql"));
  EXPECT_EQ(FirstText(DataSource::File("Codes")), "Test");
}

TEST(SuiteSetup, SaysWhatFailed) {
  QFile settings(SuiteRoot::Path() + "/settings.json");
  ASSERT_TRUE(settings.open(QIODevice::WriteOnly));
  settings.write("damaged");
  settings.close();
  EXPECT_TRUE(SetUpSuite().contains("settings"));
  settings.remove();
}

}  // namespace
