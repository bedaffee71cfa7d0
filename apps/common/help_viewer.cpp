#include "apps/common/help_viewer.h"

#include <QApplication>
#include <QFile>
#include <QFileInfo>
#include <QLabel>
#include <QLineEdit>
#include <QListWidget>
#include <QRegularExpression>
#include <QSplitter>
#include <QTextBrowser>
#include <QVBoxLayout>

#include "apps/common/dialogs.h"
#include "apps/common/translation.h"
#include "platform/root.h"

std::optional<HelpFile> HelpFile::Read(const QString& name) {
  QFile file(SuiteRoot::FindFile(name));
  if (!QFileInfo(file).isFile() || !file.open(QIODevice::ReadOnly)) return std::nullopt;
  static const QRegularExpression heading("^(#{1,6}) +(\\d+ +)?(.*)$");
  HelpFile help;
  for (const auto& line : QString::fromUtf8(file.readAll()).split('\n')) {
    if (const auto match = heading.match(line.trimmed()); match.hasMatch())
      help.topics.push_back({int(match.capturedLength(1)), match.captured(2).trimmed().toInt(), match.captured(3), {}});
    else if (!help.topics.empty())
      help.topics.back().text += line + "\n";
  }
  if (help.topics.empty()) return std::nullopt;
  return help;
}

// The texts are in the language of the file.
HelpViewer::HelpViewer(QWidget* parent, const HelpFile& help, int context)
    : Form(parent, WindowBehaviour::Texts::AsWritten), help_(help) {
  setWindowFlag(Qt::WindowMaximizeButtonHint);
  setWindowTitle(help_.topics.front().title);
  resize(820, 560);
  search_ = new QLineEdit;
  search_->setPlaceholderText(T("Search"));
  search_->setClearButtonEnabled(true);
  nothing_ = new QLabel(T("Nothing found"));
  nothing_->hide();
  contents_ = new QListWidget;
  text_ = new QTextBrowser;
  text_->setOpenLinks(false);
  text_->document()->setDocumentMargin(16);

  auto* left = new QWidget;
  auto* leftRows = new QVBoxLayout(left);
  leftRows->setContentsMargins({});
  leftRows->addWidget(search_);
  leftRows->addWidget(nothing_);
  leftRows->addWidget(contents_);
  auto* halves = new QSplitter;
  halves->addWidget(left);
  halves->addWidget(text_);
  halves->setStretchFactor(1, 1);
  halves->setSizes({260, 560});
  (new QVBoxLayout(this))->addWidget(halves);

  for (const auto& topic : help_.topics) contents_->addItem(QString(3 * (topic.level - 1), ' ') + topic.title);
  connect(search_, &QLineEdit::textChanged, this, &HelpViewer::Search);
  connect(contents_, &QListWidget::currentRowChanged, this, [this](int row) {
    if (row < 0) return;
    const auto& topic = help_.topics[row];
    text_->setMarkdown("## " + topic.title + "\n\n" + topic.text);
  });
  connect(text_, &QTextBrowser::anchorClicked, this,
          [this](const QUrl& link) { ShowContext(link.fragment().toInt()); });
  ShowContext(context);
}

void HelpViewer::ShowContext(int context) {
  int row = 0;
  for (int i = 0; context > 0 && i < int(help_.topics.size()); ++i)
    if (help_.topics[i].context == context) row = i;
  contents_->setCurrentRow(row);
}

void HelpViewer::Search(const QString& words) {
  int first = -1;
  for (int row = 0; row < contents_->count(); ++row) {
    const auto& topic = help_.topics[row];
    const auto text = topic.title + "\n" + topic.text;
    bool found = true;
    for (const auto& word : words.split(' ', Qt::SkipEmptyParts)) found &= text.contains(word, Qt::CaseInsensitive);
    contents_->item(row)->setHidden(!found);
    if (found && first < 0) first = row;
  }
  nothing_->setVisible(first < 0);
  if (first >= 0 && contents_->currentItem()->isHidden()) contents_->setCurrentRow(first);
}

void HelpViewer::Open(QWidget* parent, const QString& file, int context) {
  static QPointer<HelpViewer> open;
  delete open;
  const auto help = HelpFile::Read(file);
  if (!help) return Dialogs::FileMissing(parent, file);
  // Above a modal dialog it must belong to that dialog to be of use.
  auto* dialog = QApplication::activeModalWidget();
  open = new HelpViewer(dialog ? dialog : parent, *help, context);
  open->setAttribute(Qt::WA_DeleteOnClose);
  Busy::Spare(open);
  if (context == AtSearch) open->search_->setFocus();
  open->show();
  open->contents_->scrollToItem(open->contents_->currentItem(), QAbstractItemView::PositionAtTop);
  open->activateWindow();
}
