#include "apps/common/dialogs.h"

#include <QApplication>
#include <QButtonGroup>
#include <QDialogButtonBox>
#include <QFileDialog>
#include <QFileInfo>
#include <QGridLayout>
#include <QHeaderView>
#include <QMessageBox>
#include <QPushButton>
#include <QRadioButton>
#include <QRegularExpression>
#include <QThread>
#include <QTreeView>
#include <QVBoxLayout>

#include "apps/common/form.h"
#include "apps/common/translation.h"
#include "platform/message_box.h"
#include "platform/root.h"

namespace {

// A window that isn't shown yet has no place for a dialog above it.
QWidget* ParentOr(QWidget* parent) { return parent && parent->isVisible() ? parent : QApplication::activeWindow(); }

struct KindRow {
  QMessageBox::Icon icon;
  const char* title;
};
constexpr KindRow Kinds[] = {
    {QMessageBox::Warning, "Warning"},  {QMessageBox::Critical, "Error"}, {QMessageBox::Information, "Information"},
    {QMessageBox::Question, "Confirm"}, {QMessageBox::NoIcon, ""},
};

// "Text (*.txt)|*.txt|All Files (*.*)|*.*" in Qt's words.
QStringList NameFilters(const QString& filter) {
  QStringList filters;
  const auto parts = filter.split('|');
  for (int i = 0; i + 1 < parts.size(); i += 2) {
    const auto patterns = parts[i + 1] == "*.*" ? QString("*") : QString(parts[i + 1]).replace(';', ' ');
    const auto caption = T(parts[i]);
    filters << caption.left(caption.lastIndexOf('(')).trimmed() + " (" + patterns + ")";
  }
  return filters;
}

void Label(QFileDialog& dialog, const QString& accept) {
  dialog.setOption(QFileDialog::DontUseNativeDialog);
  dialog.setLabelText(QFileDialog::Accept, accept);
  dialog.setLabelText(QFileDialog::Reject, T("Cancel"));
  dialog.setLabelText(QFileDialog::LookIn, T("Folder:"));
  dialog.setLabelText(QFileDialog::FileName, T("File name:"));
  dialog.setLabelText(QFileDialog::FileType, T("Type:"));
  dialog.resize(760, 460);
  if (const auto* files = dialog.findChild<QTreeView*>()) {
    files->header()->setStretchLastSection(false);
    files->header()->setSectionResizeMode(QHeaderView::ResizeToContents);
    files->header()->setSectionResizeMode(0, QHeaderView::Stretch);
  }
}

QString WithEnding(const QString& file, const SaveRequest& request) {
  const auto patterns = request.filter.split(QRegularExpression("[|;]"));
  const bool hasOne = patterns.contains("*." + QFileInfo(file).suffix(), Qt::CaseInsensitive);
  return hasOne || !request.needsEnding ? file : file + '.' + request.extension;
}

std::optional<QString> Chosen(QFileDialog& dialog) {
  if (dialog.exec() != QDialog::Accepted || dialog.selectedFiles().isEmpty()) return std::nullopt;
  return dialog.selectedFiles().first();
}

}  // namespace

QString CleanName(QString name) {
  static const QRegularExpression forbidden(R"([\x00-\x1F/\\:*?"<>|])");
  return name.left(name.indexOf(QChar(0))).replace(forbidden, "_").trimmed();
}

namespace Dialogs {

Answers answers;

namespace {

bool Show(QWidget* parent, const Shown& shown, bool translated) {
  if (answers.message) return answers.message(shown);

  const auto& row = Kinds[int(shown.kind)];
  const auto caption = [translated](const char* english) { return translated ? T(english) : QString(english); };
  QMessageBox box(row.icon, shown.title.isEmpty() ? caption(row.title) : shown.title, shown.text, {}, ParentOr(parent));
  box.setTextFormat(Qt::PlainText);
  const bool asks = shown.buttons == MessageButtons::YesNo;
  auto* yes = box.addButton(caption(asks ? "&Yes" : "OK"), QMessageBox::AcceptRole);
  box.setDefaultButton(yes);
  if (shown.buttons == MessageButtons::Ok) {
    box.setEscapeButton(yes);
  } else {
    auto* no = box.addButton(caption(asks ? "&No" : "Cancel"), QMessageBox::RejectRole);
    box.setEscapeButton(no);
    if (asks && shown.kind == MessageKind::Warning) box.setDefaultButton(no);  // such as replacing a file
  }
  if (auto* places = qobject_cast<QGridLayout*>(box.layout()))
    places->addItem(new QSpacerItem(TitleWidth(&box), 0), places->rowCount(), 0, 1, places->columnCount());
  box.exec();
  return box.clickedButton() == yes;
}

}  // namespace

bool Message(QWidget* parent, const QString& text, const QString& title, MessageKind kind, MessageButtons buttons) {
  return Show(parent, {T(text), T(title), kind, buttons}, true);
}

void Say(QWidget* parent, const QString& text, const QString& title, MessageKind kind) {
  Show(parent, {text, title, kind, MessageButtons::Ok}, false);
}

bool Ask(QWidget* parent, const QString& text, const QString& title, MessageButtons buttons, MessageKind kind) {
  return Show(parent, {text, title, kind, buttons}, false);
}

void FileMissing(QWidget* parent, const QString& file) {
  Message(parent, Fill("The file %0:s is missing.", QFileInfo(file).fileName()), {}, MessageKind::Warning);
}

void ShowLibraryMessages() {
  SetMessageBoxHook([](const QString& title, const QString& text) {
    const auto show = [=] { Say(nullptr, text, title, MessageKind::Error); };
    if (QThread::currentThread() == qApp->thread()) return show();
    QMetaObject::invokeMethod(qApp, show, Qt::QueuedConnection);
  });
}

std::optional<QString> SaveFile(QWidget* parent, const SaveRequest& request) {
  if (answers.saveFile) return answers.saveFile(request);

  const auto folder = request.folder.isEmpty() ? SuiteRoot::ProgramFolder() : request.folder;
  QFileDialog dialog(ParentOr(parent), T(request.title.isEmpty() ? "Save As" : request.title), folder);
  dialog.setAcceptMode(QFileDialog::AcceptSave);
  dialog.setOption(QFileDialog::DontConfirmOverwrite);
  dialog.setNameFilters(NameFilters(request.filter));
  dialog.setDefaultSuffix(request.extension);
  Label(dialog, T("Save"));
  dialog.selectFile(CleanName(request.name));
  while (const auto chosen = Chosen(dialog)) {
    const auto file = SuiteRoot::FindFile(WithEnding(*chosen, request));
    if (!request.asksBeforeReplacing || !QFileInfo::exists(file)) return file;
    const auto question = Fill("%0:s already exists. Do you want to replace it?", QFileInfo(file).fileName());
    if (Message(&dialog, question, {}, MessageKind::Warning, MessageButtons::YesNo)) return file;
  }
  return std::nullopt;
}

std::optional<QString> OpenFile(QWidget* parent, const QString& folder, const QString& filter) {
  if (answers.openFile) return answers.openFile();
  QFileDialog dialog(ParentOr(parent), T("Open"), folder.isEmpty() ? SuiteRoot::ProgramFolder() : folder);
  dialog.setFileMode(QFileDialog::ExistingFile);
  dialog.setNameFilters(NameFilters(filter));
  Label(dialog, T("Open"));
  return Chosen(dialog);
}

std::optional<QString> Folder(QWidget* parent, const QString& title, const QString& folder) {
  if (answers.folder) return answers.folder();
  QFileDialog dialog(ParentOr(parent), T(title), folder.isEmpty() ? SuiteRoot::ProgramFolder() : folder);
  dialog.setFileMode(QFileDialog::Directory);
  dialog.setOption(QFileDialog::ShowDirsOnly);
  Label(dialog, T("Select"));
  return Chosen(dialog);
}

std::optional<int> Language(QWidget* parent, int current) {
  if (answers.language) return answers.language();

  Form dialog(ParentOr(parent));
  dialog.setWindowTitle("Language");
  auto* rows = new QVBoxLayout(&dialog);
  QButtonGroup choice;
  const auto names = Translation::LanguageNames();
  for (int index = 0; index < names.size(); ++index) {
    auto* button = new QRadioButton(names[index]);
    button->setChecked(index == current);
    choice.addButton(button, index);
    rows->addWidget(button);
    if (index == current) button->setFocus();
  }
  auto* buttons = new QDialogButtonBox;
  auto* ok = buttons->addButton("OK", QDialogButtonBox::AcceptRole);
  QObject::connect(ok, &QPushButton::clicked, &dialog, &QDialog::accept);
  QObject::connect(buttons->addButton("Cancel", QDialogButtonBox::RejectRole), &QPushButton::clicked, &dialog,
                   &QDialog::reject);
  rows->addWidget(buttons);
  ok->setDefault(true);
  if (dialog.exec() != QDialog::Accepted || choice.checkedId() < 0) return std::nullopt;
  return choice.checkedId();
}

}  // namespace Dialogs
