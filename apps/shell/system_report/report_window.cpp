#include "apps/shell/system_report/report_window.h"

#include <QCheckBox>
#include <QCloseEvent>
#include <QDir>
#include <QEventLoop>
#include <QFontDatabase>
#include <QGroupBox>
#include <QMenuBar>
#include <QPlainTextEdit>
#include <QPushButton>
#include <QShortcut>
#include <QVBoxLayout>

#include "apps/common/about_box.h"
#include "apps/common/dialogs.h"
#include "apps/common/form.h"
#include "apps/common/start_up.h"
#include "apps/shell/system_report/system_report.h"
#include "platform/clock.h"
#include "platform/programs.h"
#include "platform/root.h"

namespace {

constexpr char Title[] = "System Information Report Tool";

// For a machine that has no program for text files.
void ShowHere(QWidget* parent, const QString& file, const TextReport& report) {
  Form window(parent, WindowBehaviour::Texts::AsWritten);
  window.setWindowTitle(file);
  auto* text = new QPlainTextEdit(QString::fromUtf8(report.Contents()));
  text->setReadOnly(true);
  text->setFont(QFontDatabase::systemFont(QFontDatabase::FixedFont));
  auto* close = new QPushButton("&Close");
  close->setDefault(true);
  QObject::connect(close, &QPushButton::clicked, &window, &QWidget::close);
  auto* rows = new QVBoxLayout(&window);
  rows->addWidget(text);
  rows->addWidget(close, 0, Qt::AlignRight);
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
  close->setAutoDefault(true);
  connect(new QShortcut(Qt::Key_Escape, this), &QShortcut::activated, close, &QPushButton::click);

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
  generate_->setDefault(true);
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
    Dialogs::Say(this, "Error:  There was an error in displaying the report", "Error", MessageKind::Error);
    return;
  }
  Show(file, report);
}

// Only the end of the system's opener tells whether it failed, and some run as long as the viewer does. For those the
// window makes room after a moment, and the program stays.
void frmTellsby::Show(const QString& file, const TextReport& report) {
  const QEventLoopLocker stay;
  centralWidget()->setEnabled(false);
  const auto makeRoom = [this] {
    if (isVisible()) close();
  };
  Timer moment(this, makeRoom);
  moment.StartOnce(2000);
  const bool shown = Programs::RunAndWait("xdg-open", {file}) == 0;
  moment.Stop();
  if (!shown) ShowHere(isVisible() ? this : nullptr, file, report);
  makeRoom();
}

// Only dialogs have a default button.
void frmTellsby::keyPressEvent(QKeyEvent* event) {
  if (event->key() == Qt::Key_Return || event->key() == Qt::Key_Enter)
    generate_->click();
  else
    QMainWindow::keyPressEvent(event);
}

void frmTellsby::closeEvent(QCloseEvent* event) {
  StartUp::RestartLauncher(this, Title);
  QMainWindow::closeEvent(event);
}
