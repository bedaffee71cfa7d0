#include "platform/suite_setup/setup.h"

#include <QFileInfo>

#include "platform/component.h"
#include "platform/programs.h"
#include "platform/root.h"
#include "platform/settings_store.h"
#include "platform/suite_setup/installed_files.h"

namespace {

// The names under which the programs start each other, and our files.
struct Program {
  const char* name;
  const char* file;
};
constexpr Program SuitePrograms[] = {
    {"Brannock.exe", "Brannock"}, {"ZID.eve", "Abs"},         {"Plovex.exe", "Plovex"}, {"KORV.exe", "KORV"},
    {"JEXU.exe", "JEXU"},         {"ZORL.exe", "zorl"},       {"ZORL_E.exe", "ZORL_E"}, {"Fentor.exe", "Fentor"},
    {"Garvik.exe", "Garvik"},     {"Wendal.exe", "Wendal"},   {"Zeder.exe", "Zeder"},   {"Pikran.exe", "Pikran"},
    {"Vandrel.exe", "Vandrel"},   {"Tellsby.exe", "Tellsby"}, {"Daskin.exe", "Daskin"},
};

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
  const QString documents = SuiteRoot::ProgramFolder();
  bool done = SettingsStore::Write(Hive::LocalMachine, SettingsStore::SuiteKey, "HelpDir", documents);
  for (const auto& [name, file] : SuitePrograms) {
    const QString path = SuiteRoot::BinaryFolder() + '/' + file;
    if (QFileInfo(path).isFile()) done &= Programs::Register(name, path, documents);
  }
  for (const auto& [library, programIds] : Servers)
    for (const char* programId : programIds) done &= RegisterComponentServer(programId, library);
  return done && batch.Save();
}

}  // namespace

QString SetUpSuite() {
  if (!RegisterAll())
    return SuiteRoot::Path() +
           "/settings.json can't be read or written. Check the rights to it; if it is damaged, delete it.";
  return InstallFiles(":/install");
}
