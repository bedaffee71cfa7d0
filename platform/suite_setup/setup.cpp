#include "platform/suite_setup/setup.h"

#include <QFileInfo>

#include "platform/component.h"
#include "platform/programs.h"
#include "platform/root.h"
#include "platform/settings_store.h"
#include "platform/suite_setup/installed_files.h"

namespace {

// The programs that start each other. One that isn't there isn't registered.
constexpr const char* SuitePrograms[] = {"Brannock", "Abs",     "Plovex", "KORV",     "JEXU",  "zorl",
                                         "ZORL_E",   "Fentor",  "Garvik", "Wendal",   "Zeder", "Pikran",
                                         "Vandrel",  "Tellsby", "Daskin", "SOVA_CAN2"};

struct Server {
  const char* library;
  std::initializer_list<const char*> programIds;
};
const Server Servers[] = {
    {"Pontrel", {"Pontrel.RP1210"}},
    {"Quorvant", {"Quorvant.HvlSrv"}},
    {"Vandrelib", {"Vandrel.Vandrel"}},
    {"Brevilt", {"Brevilt.Report"}},
    {"Ferrick",
     {"Ferrick.OsInfo", "Ferrick.CpuInfo", "Ferrick.HDiskInfo", "Ferrick.LocaleInfo", "Ferrick.MemoryInfo",
      "Ferrick.MiscInfo", "Ferrick.ModemInfo", "Ferrick.MouseInfo", "Ferrick.StorageInfo"}},
};

bool RegisterAll() {
  SettingsStore::Batch batch;
  bool done = SettingsStore::Write(Hive::LocalMachine, SettingsStore::SuiteKey, "HelpDir", SuiteRoot::ProgramFolder());
  for (const char* file : SuitePrograms) {
    const QString path = SuiteRoot::BinaryFolder() + '/' + file;
    if (QFileInfo(path).isFile()) done &= RegisterProgram(path);
  }
  for (const auto& [library, programIds] : Servers)
    for (const char* programId : programIds) done &= RegisterComponentServer(programId, library);
  return done && batch.Save();
}

}  // namespace

bool RegisterProgram(const QString& file) {
  const QString name = QFileInfo(file).fileName();
  const bool isTractorAbs = name.compare("Abs", Qt::CaseInsensitive) == 0;
  return Programs::Register(isTractorAbs ? "ZID.eve" : name + ".exe", file, SuiteRoot::ProgramFolder());
}

QString SetUpSuite() {
  if (!RegisterAll())
    return SettingsStore::File() +
           " can't be read or written. Check the rights to it; if it is damaged, delete it. That also removes the "
           "chosen adapter and language, and the passwords of the bus suspension program.";
  SuiteRoot::SystemFolder();  // makes the place for an adapter's own driver
  // The files lie in the tool, and are of its release.
  return InstallFiles(":/install", QFileInfo(SuiteRoot::BinaryFolder() + "/suite-setup").lastModified());
}
