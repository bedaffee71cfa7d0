#include "apps/shell/launcher/set_up_check.h"

#include <QFileInfo>

#include "apps/common/translation.h"
#include "platform/programs.h"
#include "platform/root.h"
#include "platform/settings_store.h"

QString SetUpProblem() {
  const auto remedy = "\n\n" + Fill("To set the suite up, run %0:s and start the launcher again.",
                                    SuiteRoot::BinaryFolder() + "/suite-setup");
  if (!SettingsStore::IsReadable())
    return Fill("The settings in %0:s can't be read.", SettingsStore::File()) + '\n' +
           T("Check the rights to this file. If it is damaged, delete it: adapter and language must then be chosen "
             "again, and the passwords of Bus SOVA are removed with it.") +
           remedy;
  // A folder that was moved or copied still names the programs of its old place.
  const auto registered = QFileInfo(Programs::RegisteredFile("Brannock.exe")).canonicalFilePath();
  if (registered.isEmpty() || registered != QFileInfo(SuiteRoot::BinaryFolder() + "/Brannock").canonicalFilePath())
    return Fill("The suite is not set up in %0:s.", SuiteRoot::Path()) + remedy;
  return {};
}
