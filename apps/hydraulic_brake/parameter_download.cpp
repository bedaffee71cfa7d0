#include "apps/hydraulic_brake/parameter_download.h"

#include <QFile>
#include <QFormLayout>
#include <QPlainTextEdit>
#include <QPushButton>

#include "apps/common/dialogs.h"
#include "apps/common/translation.h"
#include "apps/framework/windows/buttons.h"
#include "apps/framework/windows/value_box.h"
#include "platform/clock.h"

namespace {

// In the length that the connected control unit takes.
HydraulicParameterSet SetOf(const ParameterSetFile& file) {
  HydraulicParameterSet set{file.bytes};
  if (set.bytes.size() == HydraulicParameterSet::Short) set.SetDefaultTail();
  set.bytes.resize(HydraulicParameterSet::EcuLength());
  return set;
}

const char* Complaint(const std::optional<ParameterSetFile>& file) {
  if (!file) return "Error accessing the Halvane DURNO ABS Parameter file.";
  const auto count = file->bytes.size();
  if (count < HydraulicParameterSet::Short) return "The parameter file does not contain enough bytes of data.";
  return count > HydraulicParameterSet::Long ? "The parameter file contains too many bytes of data." : nullptr;
}

}  // namespace

frmDownloadParmSet::frmDownloadParmSet(QWidget* parent, BrakeOptions& options)
    : Form(parent), options_(options), vin_(new ValueBox("txtVIN", 24)), status_(new QPlainTextEdit) {
  setWindowTitle("Download Parameter Set");
  status_->setObjectName("txtStatus");
  status_->setReadOnly(true);
  status_->setMinimumWidth(360);
  auto* fields = new QFormLayout;
  fields->addRow("VIN #", vin_);
  fields->addRow("Status", status_);
  auto* buttons = new QHBoxLayout;
  buttons->addStretch();
  download_ = AddButton(buttons, "cmdDownload", "&Download", [this] { Download(); });
  download_->setEnabled(false);
  AddButton(buttons, "cmdClose", "&Close", [this] { close(); });
  auto* rows = new QVBoxLayout(this);
  rows->addLayout(fields);
  rows->addLayout(buttons);
  Timer::Once(this, 0, [this] { Load(); });  // its messages stand in front of the window
}

void frmDownloadParmSet::Load() {
  if (!QFile::exists(path_)) return status_->setPlainText(T("Could not locate the Halvane DURNO ABS Parameter file."));
  const auto file = ParameterSetFile::Read(path_);
  if (const char* complaint = Complaint(file)) return void(Dialogs::Message(this, complaint));
  file_ = *file;
  vin_->Display(file_.vin);
  status_->setPlainText("If the VIN # is correct, press Download to send the parameters to the ECU.");
  download_->setEnabled(true);
}

void frmDownloadParmSet::Download() {
  status_->clear();
  const auto outcome = WriteParameterSet(
      this, [this] { return SetOf(file_); }, options_);
  status_->setPlainText(OutcomeText(outcome));
  // The file of the next vehicle may lie there by now.
  if (outcome == ParameterWrite::Verified && ParameterSetFile::Read(path_) == file_) QFile::remove(path_);
}
