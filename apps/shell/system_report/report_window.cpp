#include "apps/shell/system_report/report_window.h"

#include <QCheckBox>
#include <QCloseEvent>
#include <QDesktopServices>
#include <QDir>
#include <QGroupBox>
#include <QMenuBar>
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
}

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
  bool saved;
  {
    const Busy busy(this);
    QDir().mkpath(QFileInfo(file).path());
    saved = WriteSystemReport({computer_->isChecked(), suite_->isChecked()}).Save(file);
  }
  if (saved && QDesktopServices::openUrl(QUrl::fromLocalFile(file))) {
    close();
    return;
  }
  const auto text =
      QString("Error:  There was an error in displaying the report") + (saved ? "\n\n" + file : QString());
  Dialogs::Message(this, text, "Error", MessageKind::Error, MessageButtons::Ok, false);
}

void frmTellsby::closeEvent(QCloseEvent* event) {
  StartUp::RestartLauncher(this, Title);
  QMainWindow::closeEvent(event);
}
