#include "apps/shell/updater/updater_window.h"

#include <QGridLayout>
#include <QLabel>
#include <QLineEdit>
#include <QProgressBar>
#include <QPushButton>

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/common/start_up.h"
#include "apps/common/translation.h"
#include "platform/clock.h"

using StartUp::ProductName;

frmFTP::frmFTP() : server_(ReadServer()) {
  setWindowTitle("Update Halvane DURNO Diagnostics Files");
  auto* text = new QLabel(
      "Press 'Copy Files' to copy the most recent Halvane DURNO Electronics Diagnostics help, maintenance manuals and "
      "program files to your machine.");
  text->setWordWrap(true);
  text->setMinimumSize(380, 5 * fontMetrics().lineSpacing());
  copy_ = new QPushButton("&Copy Files");
  cancel_ = new QPushButton("Cance&l");
  status_ = new QLineEdit("Status");
  status_->setReadOnly(true);
  status_->setFocusPolicy(Qt::NoFocus);
  copy_->setObjectName("Copy");
  cancel_->setObjectName("Cancel");
  status_->setObjectName("Status");
  progress_ = new QProgressBar;
  progress_->setTextVisible(false);
  auto* grid = new QGridLayout(this);
  grid->addWidget(text, 0, 0, 2, 1);
  grid->addWidget(copy_, 0, 1);
  grid->addWidget(cancel_, 1, 1);
  grid->addWidget(status_, 2, 0, 1, 2);
  grid->addWidget(progress_, 3, 0, 1, 2);
  grid->setColumnStretch(0, 1);
  copy_->setDefault(true);
  connect(copy_, &QPushButton::clicked, this, &frmFTP::CopyFiles);
  connect(cancel_, &QPushButton::clicked, this, &QWidget::close);

  if (!server_.site.isEmpty()) return;
  copy_->setEnabled(false);
  Dialogs::Message(this, "The FTP information contained within \\HAL_DUR.INI is either invalid or missing.",
                   ProductName);
}

void frmFTP::CopyFiles() {
  copy_->setEnabled(false);
  cancel_->setDefault(true);
  cancel_->setText(T("C&lose"));
  const Busy busy(this, cancel_);
  FtpClient client(server_);
  Timer watch(this, [&] {
    progress_->setValue(size_ ? int(client.Received() * 100 / size_) : 0);
    if (IsClosing()) client.Stop();
  });
  watch.Start(100);

  status_->setText(T("Attempting To Connect") + "...");
  if (!InBackground([&] { return client.Connect(); })) return ErrorOut(client);
  status_->setText(T("Successfully Connected.") + " " + T("Retrieving File Information") + "...");
  const auto updates = InBackground([&] { return ReadUpdates(client); });
  if (!updates) return ErrorOut(client);
  if (updates->startIsEmpty)
    Dialogs::Message(this, "The directory on the server is empty!", ProductName, MessageKind::Warning);
  if (!updates->files.empty() || !updates->failed.isEmpty()) return Transfer(client, *updates);
  Dialogs::Message(this, "A problem occurred obtaining the file information on the remote server.", ProductName);
}

void frmFTP::Transfer(FtpClient& client, const UpdateListing& updates) {
  auto failed = updates.failed;
  int transferred = 0;
  for (const auto& file : updates.files) {
    if (IsClosing()) return;
    if (IsCurrent(file)) {
      // The run that brought it may have failed at this step.
      if (const auto error = MakeStartable(file); !error.isEmpty()) failed << file.path + ": " + error;
      continue;
    }
    status_->setText(T("Transferring ") + file.path + " ...");
    size_ = file.size;
    const auto error = InBackground([&] { return Install(client, file); });
    size_ = 0;
    if (error.isEmpty())
      ++transferred;
    else
      failed << file.path + ": " + error;
  }
  if (IsClosing()) return;
  if (!failed.isEmpty()) return ReportFailed(failed);
  status_->setText(T(transferred ? "Files Transferred Successfully!" : "Local files are up to date."));
  if (!transferred) Dialogs::Message(this, "Your files are up to date.", ProductName, MessageKind::Information);
}

void frmFTP::ReportFailed(const QStringList& failed) {
  constexpr int MostLines = 15;
  auto lines = failed.mid(0, MostLines);
  if (failed.size() > MostLines) lines << "...";
  status_->setText(Fill("Files that could not be updated: %0:s", QString::number(failed.size())));
  Dialogs::Message(this, T("These files could not be updated:") + "\n\n" + lines.join('\n'), ProductName);
}

void frmFTP::ErrorOut(const FtpClient& client) {
  QStringList told = {client.Error(), T(client.Advice())};
  told.removeAll(QString());
  if (!IsClosing()) Dialogs::Message(this, told.join("\n\n"), ProductName, MessageKind::Warning);
  close();
}
