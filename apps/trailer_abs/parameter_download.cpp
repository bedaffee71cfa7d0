#include "apps/trailer_abs/parameter_download.h"

#include <QDir>
#include <QFormLayout>
#include <QLabel>
#include <QListWidget>
#include <QPlainTextEdit>
#include <QPushButton>

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/common/translation.h"
#include "apps/framework/faults/faults.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/windows/buttons.h"
#include "apps/framework/windows/value_box.h"
#include "apps/trailer_abs/kwp_session.h"
#include "apps/trailer_abs/part_numbers.h"
#include "platform/root.h"

frmBLEXDownload::frmBLEXDownload(QWidget* parent)
    : ServiceForm(parent, "Trailer I/O Parameter Download"),
      files_(new QListWidget),
      partNumber_(new ValueBox("txtPartNum", 12)),
      serialNumber_(new ValueBox("txtSerialNum", 12)),
      faults_(new ValueBox("txtFaults", 12)),
      status_(new QPlainTextEdit) {
  files_->setObjectName("File1");
  files_->addItems(QDir(SuiteRoot::ProgramFolder()).entryList({"*.tio"}, QDir::Files));
  files_->setMaximumHeight(110);
  status_->setObjectName("txtStatus");
  status_->setReadOnly(true);
  status_->setFocusPolicy(Qt::NoFocus);
  status_->setPlainText(files_->count() == 0 ? "No parameter files were found to download."
                                             : "Select parameter file to download.");

  auto* identity = new QFormLayout;
  identity->addRow("Part Number:", partNumber_);
  identity->addRow("Serial Number:", serialNumber_);
  identity->addRow("Active Faults:", faults_);
  auto* top = new QHBoxLayout;
  top->addWidget(files_, 1);
  top->addLayout(identity);
  Content()->addWidget(new QLabel("File to Download:"));
  Content()->addLayout(top);
  Content()->addWidget(new QLabel("Status:"));
  Content()->addWidget(status_, 1);

  auto* start = AddButton(Buttons(), "cmdStart", "&Start", [this] { ReadEcu(); });
  start->setEnabled(false);
  AddWriteButton("cmdDownload", "&Download");
  connect(files_, &QListWidget::itemSelectionChanged, this, [this, start] {
    if (files_->selectedItems().isEmpty()) return;
    file_ = QDir(SuiteRoot::ProgramFolder()).filePath(files_->selectedItems().first()->text());
    status_->appendPlainText("Connect to the ECU and press the Start button.");
    start->setEnabled(true);
  });
}

void frmBLEXDownload::Read() {
  Faults::Await(this);
  // The record tells of the last ECU until the link is restarted.
  const TrailerEcu unit = MaySend() ? Unit() : TrailerEcu();
  for (const auto& [box, text] : {std::pair(partNumber_, unit.partNumber), {serialNumber_, unit.serialNumber}})
    text.isEmpty() ? box->Display("N/A", MissingColour) : box->Display(text);
  const bool hasFaults = trailerStatus.ActiveFaultCount > 0;
  const bool isKnown = MaySend() && (hasFaults || Faults::Read().isWhole);
  faults_->Display(!isKnown ? "N/A" : hasFaults ? "Yes" : "No");
  if (!MaySend()) return SayUnreadable(this);
  if (!unit.hasRemoteIo) {
    QStringList capable;
    for (const QString& number : PartNumbers::WithRemoteIo()) capable << PartNumbers::Grouped(number, ' ');
    return Dialogs::Say(this,
                        "This ECU does not contain generic I/O capability.  The ECU must have a part number of " +
                            capable.join(" or ") + ".",
                        "Wrong ECU Type");
  }
  status_->appendPlainText("Press the Download button to begin the file transfer.");
  AllowWrite(true);
}

void frmBLEXDownload::Write() {
  if (!IsSameEcu()) return;
  const Operation operation(this);
  status_->appendPlainText("Downloading the parameter file...");
  status_->appendPlainText(Download());
  AllowWrite(false);
}

QString frmBLEXDownload::Download() {
  const KwpSession session(this);
  const auto send = [this] { return ecu.Trailer_ABS_NKT_DownloadTioFile(file_.toUtf8()); };
  const int result = session.CanWrite() ? InBackground(send) : 1;
  if (result > 0 || !session.CanWrite()) return T("Download failed.");
  if (result == 0) return "Download complete.";
  return Fill("Parameters that the ECU has refused: %0:s. All others are written.", QString::number(-result));
}
