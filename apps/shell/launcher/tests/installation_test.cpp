#include <gmock/gmock.h>

#include <QDateTime>
#include <QDir>
#include <QDirIterator>

#include "platform/programs.h"
#include "testing/programs.h"

namespace {

using testing::HasSubstr;
using testing::Not;

constexpr qint64 Released = 1'700'000'000;

QString Installed(const QString& name) { return SuiteRoot::ProgramFolder() + '/' + name; }

QByteArray Content(const QString& name) {
  QFile file(name);
  return file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
}

void Put(const QString& name, const QByteArray& content) {
  QFile file(name);
  ASSERT_TRUE(file.open(QFile::WriteOnly));
  file.write(content);
}

// The road of ./start after its build.
int InstallSuite() {
  qputenv("SOURCE_DATE_EPOCH", QByteArray::number(Released));
  return QProcess::execute(INSTALL_SUITE, {SuiteRoot::BinaryFolder() + "/..", SuiteRoot::Path()});
}

TEST(InstalledSuite, IsOfItsReleaseAndNeedsNoBuildFolder) {
  ASSERT_EQ(InstallSuite(), 0);
  for (const auto& folder : {SuiteRoot::ProgramFolder(), SuiteRoot::WindowsFolder()})
    for (QDirIterator files(folder, QDir::Files); files.hasNext();) {
      const auto file = files.nextFileInfo();
      const auto name = file.fileName().toStdString();
      EXPECT_EQ(file.lastModified().toSecsSinceEpoch(), Released) << name;
      EXPECT_THAT(name, Not(testing::ContainsRegex("_tests|benchmark|Sample")));
    }
  const auto abs = Programs::RegisteredFile("ZID.eve");
  EXPECT_EQ(abs, QFileInfo(Installed("Abs")).canonicalFilePath());

  auto environment = QProcessEnvironment::systemEnvironment();
  environment.remove("SUITE_ROOT");  // it finds its folder by itself
  environment.insert("XDG_DATA_HOME", SuiteRoot::Path() + "/elsewhere");
  QProcess program;
  program.setProcessEnvironment(environment);
  program.start(abs, {});
  ASSERT_TRUE(program.waitForStarted());
  const auto loaded = [&] { return Content(QString("/proc/%1/maps").arg(program.processId())); };
  EXPECT_TRUE(Soon([&] { return loaded().contains("Program/Skarn32.so"); }));
  EXPECT_THAT(loaded().toStdString(), Not(HasSubstr(SuiteRoot::BinaryFolder().toStdString())));
  EXPECT_FALSE(QFile::exists(SuiteRoot::Path() + "/elsewhere/diagnostics-suite"));
  program.kill();
  program.waitForFinished();
}

TEST(InstalledSuite, KeepsUpdatesUntilTheBuildChanges) {
  ASSERT_EQ(InstallSuite(), 0);
  Put(Installed("Skarn32.so"), "from the server");
  Put(Installed("Help.Txt"), "the user's");
  ASSERT_EQ(InstallSuite(), 0);
  EXPECT_EQ(Content(Installed("Skarn32.so")), "from the server");

  const auto mark = SuiteRoot::Path() + "/installed-build.txt";
  Put(mark, '1' + Content(mark));  // one file of the installed build was another
  ASSERT_EQ(InstallSuite(), 0);
  EXPECT_TRUE(Content(Installed("Skarn32.so")) == Content(SuiteRoot::BinaryFolder() + "/Skarn32.so"));
  EXPECT_EQ(Content(Installed("Help.Txt")), "the user's");

  ASSERT_TRUE(QFile::remove(Installed("Zeder")));
  ASSERT_EQ(InstallSuite(), 0);
  EXPECT_TRUE(QFileInfo(Installed("Zeder")).isExecutable());
}

}  // namespace
