#pragma once

#include <QString>
#include <QStringList>
#include <functional>

class QWidget;

// The maker's documents, opened in the viewers of the machine. The setting "PdfViewer" or "HtmlViewer" of the suite's
// machine key names a viewer with its arguments, such as
//   evince --named-dest=%destination %file
// Without one, a viewer that is known to open named destinations is taken, else what the desktop offers.
namespace Manuals {

// Shows the document, or says which file is missing. False when it isn't shown.
bool Open(QWidget* parent, const QString& file, const QString& destination = {});

// The viewer's program and arguments; no text of the document's name or destination can become another argument.
QStringList ViewerCommand(const QString& viewer, const QString& file, const QString& destination);

// Set by tests, to record instead of showing.
extern std::function<bool(const QString& file, const QString& destination)> show;

}  // namespace Manuals

namespace PDFLinker {
bool OpenAtNamedDest(const QString& file, const QString& destination);
}
