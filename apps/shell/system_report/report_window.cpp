#include "apps/shell/system_report/report_window.h"

#include <QCheckBox>
#include <QCloseEvent>
#include <QDesktopServices>
#include <QDir>
#include <QFontDatabase>
#include <QGroupBox>
#include <QMenuBar>
#include <QPlainTextEdit>
#include <QPushButton>
#include <QUrl>
#include <QVBoxLayout>

#include "apps/common/about_box.h"
#include "apps/common/dialogs.h"
#include "apps/common/form.h"
#include "apps/common/start_up.h"
#include "apps/shell/system_report/system_report.h"
#include "platform/root.h"

namespace {

constexpr char Title[] = "System Information Report Tool";

// For a machine that has no program for text files.
void ShowHere(QWidget* parent, const QString& file, const TextReport& report) {
  Form window(parent, WindowBehaviour::Texts::AsWritten);
  window.setWindowTitle(file);
  auto* text = new QPlainTextEdit(QString::fromLatin1(report.Contents()));
  text->setReadOnly(true);
  text->setFont(QFontDatabase::systemFont(QFontDatabase::FixedFont));
  (new QVBoxLayout(&window))->addWidget(text);
  window.resize(820, 640);
  window.exec();
}

}  // namespace

frmTellsby::frmTellsby() {
  setWindowTitle(Title);
  new WindowBehaviour(this, WindowBehaviour::Texts::AsWritten);
  computer_ = new QCheckBox("Computer Information Section");
  suite_ = new QCheckBox("Tesmark Specific Information Section");
  generate_ = new QPushButton("&Generate");
  auto* close = new QPushButton("&Close");
  close->setShortcut(Qt::Key_Escape);

  auto* frame = new QGroupBox;
  auto* parts = new QVBoxLayout(frame);
  for (auto* part : {computer_, suite_}) {
    part->setChecked(true);
    parts->addWidget(part);
    connect(part, &QCheckBox::toggled, this,
            [this] { generate_->setEnabled(computer_->isChecked() || suite_->isChecked()); });
  }
  auto* page = new QWidget;
  auto* rows = new QVBoxLayout(page);
  rows->addWidget(frame);
  auto* buttons = new QHBoxLayout;
  buttons->addStretch();
  buttons->addWidget(generate_);
  buttons->addWidget(close);
  rows->addLayout(buttons);
  page->setMinimumWidth(380);  // the title fits
  setCentralWidget(page);
  generate_->setAutoDefault(true);
  generate_->setFocus();
  connect(generate_, &QPushButton::clicked, this, &frmTellsby::Generate);
  connect(close, &QPushButton::clicked, this, &QWidget::close);

  auto* file = menuBar()->addMenu("&File");
  file->addAction("&About", this, [this] {
    frmAbout(this, {.title = Title, .version = "1.0"}, WindowBehaviour::Texts::AsWritten).exec();
  });
  file->addSeparator();
  file->addAction("E&xit", this, &QWidget::close);
}

void frmTellsby::Generate() {
  const auto file = SuiteRoot::ProgramFolder() + "/Reports/Temp.txt";
  TextReport report;
  {
    const Busy busy(this);
    report = WriteSystemReport({computer_->isChecked(), suite_->isChecked()});
  }
  if (IsClosing()) return;
  QDir().mkpath(QFileInfo(file).path());
  if (!report.Save(file)) {
    Dialogs::Message(this, "Error:  There was an error in displaying the report", "Error", MessageKind::Error,
                     MessageButtons::Ok, false);
    return;
  }
  if (!QDesktopServices::openUrl(QUrl::fromLocalFile(file))) ShowHere(this, file, report);
  close();
}

void frmTellsby::closeEvent(QCloseEvent* event) {
  StartUp::RestartLauncher(this, Title);
  QMainWindow::closeEvent(event);
}
