#include "apps/common/manuals.h"

#include <QApplication>
#include <QDesktopServices>
#include <QFileInfo>
#include <QProcess>
#include <QStandardPaths>
#include <QUrl>

#include "apps/common/dialogs.h"
#include "apps/common/registry.h"
#include "apps/common/translation.h"
#include "platform/root.h"

namespace {

constexpr const char* ViewersWithDestinations[] = {
    "evince --named-dest=%destination %file",
    "atril --named-dest=%destination %file",
    "xpdf %file +%destination",
};

QString ChosenViewer(bool isPdf) {
  QString viewer;
  Registry::QueryStringValue(Hive::LocalMachine, SettingsStore::SuiteKey, isPdf ? "PdfViewer" : "HtmlViewer", viewer);
  if (!viewer.isEmpty() || !isPdf) return viewer;
  for (const char* known : ViewersWithDestinations)
    if (!QStandardPaths::findExecutable(QString(known).section(' ', 0, 0)).isEmpty()) return known;
  return {};
}

bool Show(const QString& file, const QString& destination) {
  const auto viewer = ChosenViewer(file.endsWith(".pdf", Qt::CaseInsensitive)).trimmed();
  Programs::WithholdDescriptors();
  if (viewer.isEmpty()) return QDesktopServices::openUrl(QUrl::fromLocalFile(file));
  auto command = Manuals::ViewerCommand(viewer, file, destination);
  const auto program = command.takeFirst();
  return QProcess::startDetached(program, command);
}

}  // namespace

namespace Manuals {

std::function<bool(const QString& file, const QString& destination)> show;

QStringList ViewerCommand(const QString& viewer, const QString& file, const QString& destination) {
  QStringList command;
  for (const auto& part : QProcess::splitCommand(viewer)) {
    if (part.contains("%destination") && destination.isEmpty()) continue;
    // One pass each, so that a file name may hold "%destination".
    const auto at = part.indexOf("%file");
    command << (at < 0 ? QString(part).replace("%destination", destination)
                       : part.left(at).replace("%destination", destination) + file +
                             part.mid(at + 5).replace("%destination", destination));
  }
  return command;
}

bool Open(QWidget* parent, const QString& file, const QString& destination) {
  const auto found = SuiteRoot::FindFile(file);
  if (!QFileInfo(found).isFile()) {
    Dialogs::FileMissing(parent, found);
    return false;
  }
  if (show ? show(found, destination) : Show(QFileInfo(found).absoluteFilePath(), destination)) return true;
  Dialogs::Message(parent, Fill("No viewer could open the file %0:s.", QFileInfo(found).fileName()), {},
                   MessageKind::Warning);
  return false;
}

}  // namespace Manuals

bool PDFLinker::OpenAtNamedDest(const QString& file, const QString& destination) {
  return Manuals::Open(QApplication::activeWindow(), file, destination);
}
