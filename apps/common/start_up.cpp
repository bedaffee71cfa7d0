#include "apps/common/start_up.h"

#include <QWidget>

#include "apps/common/dialogs.h"
#include "apps/common/registry.h"
#include "apps/common/translation.h"
#include "platform/root.h"

namespace StartUp {

void Prepare(QWidget* mainWindow) {
  Translation::SetLanguage(Registry::GetLanguage());
  QString version;
  if (!Registry::QueryStringValue(Hive::LocalMachine, "Software\\GenRad\\System", "Version", version)) return;
  mainWindow->setWindowFlags(Qt::Window | Qt::CustomizeWindowHint | Qt::WindowTitleHint | Qt::WindowCloseButtonHint);
  mainWindow->setWindowState(Qt::WindowMaximized);
}

void ChooseLanguage(QWidget* parent) {
  const auto chosen = Dialogs::Language(parent, Translation::CurrentLanguage());
  if (!chosen) return;
  Translation::SetLanguage(*chosen);
  Registry::SetLanguage(int16_t(*chosen));
}

QString HelpFile(const QString& pattern) {
  const bool french = Translation::CurrentLanguage() == Translation::French;
  auto folder = Registry::GetHelpDir();
  if (folder.isEmpty()) folder = SuiteRoot::ProgramFolder();
  const auto name = pattern.contains("%1") ? pattern.arg(french ? "fren" : "eng") : pattern;
  return SuiteRoot::FindFile(folder + "/" + name);
}

void RestartLauncher(QWidget* window, const QString& title) {
  if (Registry::RunRegisteredApp("Brannock.exe", "NO") != StartResult::Started)
    Dialogs::Message(window, "Could not locate the Halvane DURNO Main executable.", title);
}

}  // namespace StartUp
