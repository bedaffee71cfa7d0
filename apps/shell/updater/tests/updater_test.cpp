#include <gmock/gmock.h>
#include <pwd.h>

#include <QDir>
#include <QLineEdit>
#include <QPushButton>
#include <QStandardPaths>
#include <QTemporaryDir>

#include "apps/common/dialogs.h"
#include "apps/shell/updater/tests/small_ftp_server.h"
#include "apps/shell/updater/updater_window.h"
#include "platform/programs.h"
#include "platform/settings_store.h"
#include "testing/programs.h"
#include "testing/windows.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::StartsWith;
using testing::UnorderedElementsAre;

const auto Old = QDateTime::fromSecsSinceEpoch(1'600'000'000);

void WriteFile(const QString& name, const QByteArray& content, const QDateTime& modified = Old) {
  QDir().mkpath(QFileInfo(name).path());
  QFile file(name);
  ASSERT_TRUE(file.open(QFile::WriteOnly)) << name.toStdString();
  file.write(content);
  file.flush();
  file.setFileTime(modified, QFile::FileModificationTime);
}

QByteArray ReadFile(const QString& name) {
  QFile file(name);
  return file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
}

QString Program(const QString& name) { return SuiteRoot::ProgramFolder() + "/" + name; }

class Updater : public testing::Test {
 protected:
  Updater() {
    qputenv("no_proxy", "*");
    QDir(SuiteRoot::ProgramFolder()).removeRecursively();
    Dialogs::answers.message = [this](const Dialogs::Shown& shown) {
      messages_ << shown.text;
      return true;
    };
  }
  ~Updater() { Dialogs::answers = {}; }

  static void WriteSettings(const QString& site, const QString& more) {
    WriteFile(Program("HAL_DUR.INI"), ("[UpdateInformation]\nFTPSite=" + site + "\n" + more + "\n").toUtf8());
  }

  QString Update() {
    messages_.clear();
    frmFTP window;
    window.show();
    window.findChild<QPushButton*>("Copy")->click();
    QApplication::processEvents();  // an error closes the window
    return window.findChild<QLineEdit*>("Status")->text();
  }

  QStringList messages_;
};

// A real server with a certificate of its own, as whoever runs the test.
class FtpServerProcess {
 public:
  FtpServerProcess() {
    const auto path = folder_.path();
    QDir(path).mkdir("files");
    QProcess openssl;
    openssl.start("openssl",
                  {"req", "-x509", "-newkey", "rsa:2048", "-nodes", "-days", "2", "-subj", "/CN=localhost", "-addext",
                   "subjectAltName=DNS:localhost", "-keyout", path + "/key.pem", "-out", Certificate()});
    EXPECT_TRUE(openssl.waitForFinished());
    port_ = Listener().port;
    WriteFile(path + "/server.conf",
              QString("listen=YES\nlisten_address=127.0.0.1\nlisten_port=%1\nbackground=NO\nrun_as_launching_user=YES\n"
                      "anonymous_enable=YES\nno_anon_password=YES\nanon_root=%2/files\nseccomp_sandbox=NO\n"
                      "ssl_enable=YES\nallow_anon_ssl=YES\nforce_anon_logins_ssl=YES\nforce_anon_data_ssl=YES\n"
                      "require_ssl_reuse=NO\nrsa_cert_file=%2/cert.pem\nrsa_private_key_file=%2/key.pem\n"
                      "ftp_username=%3\n")
                  .arg(port_)
                  .arg(path, getpwuid(geteuid())->pw_name)
                  .toUtf8());
    process_.start(QStandardPaths::findExecutable("vsftpd", {UNPACKED_TOOLS "/usr/sbin", "/usr/sbin"}),
                   {path + "/server.conf"});
    EXPECT_TRUE(process_.waitForStarted() && Soon([this] { return Answers(); }));
  }
  ~FtpServerProcess() {
    process_.terminate();
    process_.waitForFinished();
  }

  QString Site() const { return QString("localhost:%1").arg(port_); }
  QString Certificate() const { return folder_.path() + "/cert.pem"; }
  void Serve(const QString& name, const QByteArray& content, const QDateTime& modified) const {
    WriteFile(folder_.path() + "/files/" + name, content, modified);
  }

 private:
  bool Answers() const {
    const auto address = Loopback(port_);
    const int probe = socket(AF_INET, SOCK_STREAM, 0);
    const bool answered = connect(probe, reinterpret_cast<const sockaddr*>(&address), sizeof address) == 0;
    close(probe);
    return answered;
  }

  QTemporaryDir folder_;
  int port_;
  QProcess process_;
};

TEST_F(Updater, BringsFilesUpToDateFromARealServer) {
  const FtpServerProcess server;
  const auto later = Old.addSecs(1);
  server.Serve("Changed.txt", "new", later);
  server.Serve("same.txt", "not to be read", Old);
  server.Serve("Manuals/Brakes/New.PDF", "manual", later);
  server.Serve("driver.dll", "new driver", later);
  server.Serve("archive.zip", "archive", later);
  WriteFile(Program("changed.TXT"), "old");
  QFile::setPermissions(Program("changed.TXT"), QFile::ReadOwner | QFile::WriteOwner | QFile::ExeOwner);
  WriteFile(Program("same.txt"), "same");
  WriteFile(SuiteRoot::SystemFolder() + "/driver.dll", "old driver");

  WriteSettings(server.Site(), "Certificate=" + server.Certificate());
  EXPECT_EQ(Update(), "Files Transferred Successfully!");
  EXPECT_THAT(messages_, IsEmpty());
  EXPECT_EQ(ReadFile(Program("changed.TXT")), "new");
  EXPECT_TRUE(QFileInfo(Program("changed.TXT")).isExecutable()) << "a program must still start";
  EXPECT_EQ(ReadFile(Program("Backup/Changed.txt")), "old");
  EXPECT_EQ(ReadFile(Program("same.txt")), "same");
  EXPECT_EQ(ReadFile(Program("Manuals/Brakes/New.PDF")), "manual");
  EXPECT_EQ(ReadFile(SuiteRoot::SystemFolder() + "/driver.dll"), "new driver");
  EXPECT_FALSE(QFile::exists(Program("archive.zip")));

  EXPECT_EQ(Update(), "Local files are up to date.");
  EXPECT_THAT(messages_, ElementsAre("Your files are up to date."));
}

TEST_F(Updater, TrustsNoServerThatCannotProveItsName) {
  const FtpServerProcess server;
  server.Serve("file.txt", "from a stranger", Old);
  WriteSettings(server.Site(), "");
  Update();
  ASSERT_EQ(messages_.size(), 1);
  EXPECT_THAT(messages_[0].toStdString(), HasSubstr("certificate"));
  EXPECT_THAT(messages_[0].toStdString(), HasSubstr("Certificate in HAL_DUR.INI"));
  EXPECT_FALSE(QFile::exists(Program("file.txt")));
}

TEST_F(Updater, SpeaksWithoutEncryptionOnlyWhenToldTo) {
  SmallFtpServer server({{"", "type=file;size=5;modify=20300101000000; x.txt\r\n"}}, {{"x.txt", {"sound"}}});
  WriteSettings(QString("127.0.0.1:%1").arg(server.Port()), "");
  Update();
  ASSERT_EQ(messages_.size(), 1);
  EXPECT_THAT(messages_[0].toStdString(), HasSubstr("PlainFTP=1"));
  EXPECT_FALSE(QFile::exists(Program("x.txt")));
}

TEST_F(Updater, BringsProgramsThatTheLauncherCanStart) {
  const auto program = ReadFile("/bin/true");
  const auto facts = "type=file;size=" + QByteArray::number(program.size()) + ";modify=20300101000000; ";
  SmallFtpServer server({{"", facts + "Abs\r\n" + facts + "Novel\r\n" + facts + "Novel.so\r\n"}},
                        {{"Abs", {program}}, {"Novel", {program}}, {"Novel.so", {program}}});
  WriteSettings(QString("127.0.0.1:%1").arg(server.Port()), "PlainFTP=1");
  WriteFile(Program("Abs"), "old");
  WriteFile(SettingsStore::File(), "damaged");
  EXPECT_EQ(Update(), "Files that could not be updated: 2");
  QFile::remove(SettingsStore::File());
  EXPECT_EQ(Update(), "Local files are up to date.");
  EXPECT_EQ(Programs::Start("ZID.eve"), StartResult::Started);
  EXPECT_EQ(Programs::Start("Novel.exe"), StartResult::Started);
  EXPECT_FALSE(QFileInfo(Program("Novel.so")).isExecutable());
}

// A proxy only hands the encrypted connection on: it reads neither the login nor the files.
TEST_F(Updater, SpeaksToTheServerThroughAProxy) {
  const Listener proxy;
  QByteArray heard(100, 0);
  std::thread reader([&] {
    const int client = accept(proxy.socket, nullptr, nullptr);
    heard.resize(std::max<ssize_t>(0, recv(client, heard.data(), heard.size(), 0)));
    close(client);
  });
  qputenv("no_proxy", "");
  qputenv("ftp_proxy", "http://127.0.0.1:" + QByteArray::number(proxy.port));
  WriteSettings("updates.invalid", "User=someone\nPassword=secret");
  Update();
  qunsetenv("ftp_proxy");
  shutdown(proxy.socket, SHUT_RDWR);  // nobody may have come
  reader.join();
  EXPECT_THAT(heard.toStdString(), StartsWith("CONNECT updates.invalid:21 "));
}

TEST_F(Updater, KeepsTheInstalledFileWhenAnythingGoesWrong) {
  struct Case {
    const char* what;
    QByteArray name, size;
    SmallFtpServer::File file;
  };
  const QByteArray half(5000, 'x');
  const Case cases[] = {
      {"broken off", "file.txt", "10000", {half, "426 Connection closed."}},
      {"shorter than announced", "file.txt", "10000", {half}},
      {"longer than announced", "file.txt", "100", {half}},
      {"not confirmed", "file.txt", "5000", {half, "451 Read error."}},
      {"of unknown size", "file.txt", "?", {""}},
      {"a name that leads elsewhere", "../file.txt", "5000", {half}},
      {"a name of another system", "C:file.txt", "5000", {half}},
  };
  const auto installed = Program("file.txt");
  for (const auto& [what, name, size, file] : cases) {
    WriteFile(installed, "installed");
    SmallFtpServer server({{"", "type=file;size=" + size + ";modify=20300101000000; " + name +
                                    "\r\n"
                                    "type=file;size=5;modify=20300101000000; good.txt\r\n"}},
                          {{name, file}, {"good.txt", {"sound"}}});
    WriteSettings(QString("127.0.0.1:%1").arg(server.Port()), "PlainFTP=1");
    QFile::remove(Program("good.txt"));
    EXPECT_EQ(Update(), "Files that could not be updated: 1") << what;
    ASSERT_EQ(messages_.size(), 1) << what;
    EXPECT_THAT(messages_[0].toStdString(), HasSubstr(name.toStdString())) << what;
    EXPECT_EQ(ReadFile(installed), "installed") << what;
    EXPECT_EQ(ReadFile(Program("good.txt")), "sound") << what;
  }
  EXPECT_THAT(QDir(SuiteRoot::ProgramFolder()).entryList(QDir::Files),
              UnorderedElementsAre("HAL_DUR.INI", "file.txt", "good.txt"));
}

// Replaces a file of 100,000 bytes while `spoil` has made that impossible.
void ExpectInstalledFileSurvives(const QString& status, const std::function<QString()>& update) {
  WriteFile(Program("file.txt"), "installed");
  EXPECT_EQ(update(), status);
  EXPECT_EQ(ReadFile(Program("file.txt")), "installed");
}

TEST_F(Updater, ReplacesNothingWithoutABackupOrRoom) {
  const QByteArray listing = "type=file;size=100000;modify=20300101000000; file.txt\r\n";
  const auto update = [&] {
    SmallFtpServer server({{"", listing}}, {{"file.txt", {QByteArray(100'000, 'x')}}});
    WriteSettings(QString("127.0.0.1:%1").arg(server.Port()), "PlainFTP=1");
    return Update();
  };
  WriteFile(Program("Backup"), "a file in place of the folder");
  ExpectInstalledFileSurvives("Files that could not be updated: 1", update);
  QFile::remove(Program("Backup"));

  {
    const FullDisk disk(50'000);
    ExpectInstalledFileSurvives("Files that could not be updated: 1", update);
  }
  EXPECT_EQ(update(), "Files Transferred Successfully!");
}

TEST_F(Updater, KeepsTheLastBackupOnAFullDisk) {
  SmallFtpServer server({{"", "type=file;size=3;modify=20300101000000; file.txt\r\n"}}, {{"file.txt", {"new"}}});
  WriteSettings(QString("127.0.0.1:%1").arg(server.Port()), "PlainFTP=1");
  WriteFile(Program("file.txt"), QByteArray(100'000, 'x'));
  WriteFile(Program("Backup/file.txt"), "last good one");
  const FullDisk disk(50'000);
  EXPECT_EQ(Update(), "Files that could not be updated: 1");
  EXPECT_EQ(ReadFile(Program("Backup/file.txt")), "last good one");
  EXPECT_EQ(QFileInfo(Program("file.txt")).size(), 100'000);
}

TEST_F(Updater, NamesTheLinksThatItLeavesOut) {
  SmallFtpServer server({{"", "type=OS.unix=slink:/x;modify=20300101000000; manual.pdf\r\n"}}, {});
  WriteSettings(QString("127.0.0.1:%1").arg(server.Port()), "PlainFTP=1");
  EXPECT_EQ(Update(), "Files that could not be updated: 1");
  EXPECT_THAT(messages_.join('|').toStdString(), HasSubstr("manual.pdf"));
}

TEST_F(Updater, GivesUpAListingWithoutEnd) {
  const QByteArray start = "type=file;size=5;modify=20300101000000; x.txt\r\n";
  QByteArray branches;
  std::map<QByteArray, QByteArray> folders;
  for (int i = 0; i < 1000; ++i) branches += "type=dir; " + QByteArray::number(i) + "\r\n";
  for (int i = 0; i < 1000; ++i) folders[QByteArray::number(i)] = branches;
  folders[""] = start + branches;
  for (const bool endless : {false, true}) {
    SmallFtpServer server(folders, {{"x.txt", {"sound"}}, {"0/", {branches, "226 Done.", endless}}});
    WriteSettings(QString("127.0.0.1:%1").arg(server.Port()), "PlainFTP=1");
    Update();
    ASSERT_EQ(messages_.size(), 1) << endless;
    EXPECT_THAT(messages_[0].toStdString(), StartsWith("The server lists too many files"));
    EXPECT_FALSE(QFile::exists(Program("x.txt")));
  }
}

TEST_F(Updater, GoesOnBesideAFolderThatCannotBeEntered) {
  SmallFtpServer server({{"",
                          "type=cdir;modify=20300101000000; .\r\ntype=dir;modify=20300101000000; Closed\r\n"
                          "type=dir;modify=20300101000000; Open\r\n"},
                         {"Open", "type=file;size=5;modify=20300101000000; x.txt\r\n"}},
                        {{"Open/x.txt", {"sound"}}});
  WriteSettings(QString("127.0.0.1:%1").arg(server.Port()), "PlainFTP=1");
  EXPECT_EQ(Update(), "Files that could not be updated: 1");
  EXPECT_EQ(ReadFile(Program("Open/x.txt")), "sound");
}

TEST_F(Updater, EndsARunningTransferWhenItsWindowCloses) {
  SmallFtpServer server({{"", "type=file;size=1000000000000;modify=20300101000000; endless.txt\r\n"}},
                        {{"endless.txt", {QByteArray(1000, 'x'), "426 Closed.", true}}});
  WriteSettings(QString("127.0.0.1:%1").arg(server.Port()), "PlainFTP=1");
  frmFTP window;
  window.show();
  auto* cancel = window.findChild<QPushButton*>("Cancel");
  Timer watch(nullptr, [&] {
    if (window.findChild<QLineEdit*>("Status")->text().startsWith("Transferring")) cancel->click();
  });
  watch.Start(5);
  window.findChild<QPushButton*>("Copy")->click();
  QApplication::processEvents();
  EXPECT_FALSE(window.isVisible());
  EXPECT_FALSE(QFile::exists(Program("endless.txt")));
  EXPECT_THAT(messages_, IsEmpty());
}

TEST_F(Updater, SaysWhenItHasNothingToDo) {
  {
    WriteSettings("", "");
    frmFTP window;
    EXPECT_THAT(messages_,
                ElementsAre("The FTP information contained within \\HAL_DUR.INI is either invalid or missing."));
    Picture(window, "updater");
  }
  SmallFtpServer server({{"", ""}}, {});
  WriteSettings(QString("127.0.0.1:%1").arg(server.Port()), "PlainFTP=1");
  Update();
  EXPECT_THAT(messages_, ElementsAre("The directory on the server is empty!",
                                     "A problem occurred obtaining the file information on the remote server."));
}

TEST(FtpListing, IsReadInBothForms) {
  const auto entries = ParseList(
      "total 3\r\n"
      "drwxr-xr-x    2 0        0            4096 Dec 26 07:42 help files\r\n"
      "-rw-r--r--    1 ftp      ftp             6 Dec 26  2024 a.txt\r\n"
      "lrwxrwxrwx    1 0        0               1 Dec 26 07:42 link -> .\r\n"
      "12-26-23  07:26AM       <DIR>          Manuals\r\n"
      "12-26-23  07:26AM                 1234 b 2.txt\r\n");
  QStringList names;
  for (const auto& entry : entries) names << QString(entry.name) + std::array{"", "/", "@"}[entry.kind];
  EXPECT_THAT(names, ElementsAre("help files/", "a.txt", "link@", "Manuals/", "b 2.txt"));
}

// The real program; it keeps the login from other users as soon as it has read it.
TEST_F(Updater, RunsAndGuardsItsLogin) {
  WriteSettings("localhost", "User=someone\nPassword=secret");
  const auto settings = Program("HAL_DUR.INI");
  QFile::setPermissions(settings, QFile::ReadOwner | QFile::WriteOwner | QFile::ReadOther);
  const RunningProgram program("Daskin");
  EXPECT_TRUE(Soon([&] { return !QFile::permissions(settings).testFlag(QFile::ReadOther); }));
}

}  // namespace
