#include "platform/root.h"

#include <gtest/gtest.h>

#include <QDir>
#include <QFile>

namespace {

void Touch(const QString& path) { ASSERT_TRUE(QFile(path).open(QIODevice::WriteOnly)); }

TEST(SuiteRoot, FindsTheFileThatAPathMeans) {
  const QString root = SuiteRoot::Path(), program = SuiteRoot::ProgramFolder(), windows = SuiteRoot::WindowsFolder();
  Touch(program + "/Report.txt");
  Touch(program + "/report.TXT");
  Touch(windows + "/rp121032.ini");
  Touch(program + "/a\\b.txt");
  const struct {
    const char* what;
    QString path, file;
  } cases[] = {
      {"drive letter", "C:\\WINDOWS\\RP121032.INI", windows + "/rp121032.ini"},
      {"both slashes", program + "\\REPORT.TXT", program + "/Report.txt"},
      {"exact spelling wins", program + "/report.TXT", program + "/report.TXT"},
      {"a new file keeps its spelling", program + "\\New File.txt", program + "/New File.txt"},
      {"a new folder too", "c:\\windows\\New\\X.ini", windows + "/New/X.ini"},
      {"a name with a backslash", program + "/a\\b.txt", program + "/a\\b.txt"},
      {"can't leave the root", "C:\\..\\..\\etc\\passwd", root + "/etc/passwd"},
      {"system file", "/ETC/passwd", "/etc/passwd"},
      {"drive alone", "C:\\", root},
      {"nothing", "", ""},
  };
  for (const auto& [what, path, file] : cases) EXPECT_EQ(SuiteRoot::FindFile(path), file) << what;
}

}  // namespace
