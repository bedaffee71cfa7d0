#include "apps/bus_suspension/parameter_form.h"

#include <QComboBox>
#include <QGridLayout>
#include <QLabel>
#include <QPushButton>
#include <QTabWidget>

#include "apps/bus_suspension/parameter_file.h"
#include "apps/bus_suspension/parameter_report.h"
#include "apps/bus_suspension/parameter_table.h"
#include "apps/bus_suspension/password_form.h"
#include "apps/bus_suspension/sova_memory.h"
#include "apps/common/dialogs.h"
#include "apps/framework/windows/buttons.h"
#include "apps/framework/windows/modeless.h"
#include "apps/framework/windows/number_field.h"
#include "apps/framework/windows/report_output.h"
#include "platform/clock.h"

namespace {

constexpr int RowsOnPage = 12;
constexpr NumberRule Number = {.outOfRange = {"The parameter value cannot exceed 255.", "Value too large"},
                               .tooLow = {"The parameter value cannot be negative.", "Value too small"}};

}  // namespace

void frmParameters::Open(QWidget* parent, Source source) {
  const auto* open = FindOpen<frmParameters>(parent);
  if (open && open->fromEcu_.has_value() == (source == Source::Ecu)) {
    ShowModeless<frmParameters>(parent);
    return ReadAgainIfOpen(parent);
  }
  std::optional<Bytes> file;
  if (source == Source::File && !(file = ParameterFile::Load(parent, ParameterFile::Use::Edit))) return;
  auto* window = ShowModeless<frmParameters>(parent);
  window->ShowParameters(file);
  window->pages_->setCurrentIndex(0);
  if (file) return window->fromEcu_.reset();
  window->fromEcu_.emplace(window, ParameterBlock, [window](const auto& block) { window->ShowParameters(block); });
  window->fromEcu_->Load();
  if (window->block_ && !ParameterBlock.IsSound(*window->block_))
    Dialogs::Message(window, "The parameters in the ECU have a wrong checksum. Check all their values.", {},
                     MessageKind::Warning);
}

void frmParameters::ReadAgainIfOpen(QWidget* parent) {
  if (auto* open = FindOpen<frmParameters>(parent); open && open->fromEcu_) open->fromEcu_->ReadAgain();
}

frmParameters::frmParameters(QWidget* parent) : Form(parent), pages_(new QTabWidget) {
  setWindowTitle("SOVA Parameters");
  QGridLayout* page = nullptr;
  for (int index = 0; const ParameterRow& row : ParameterRows) {
    const int line = index++ % RowsOnPage;
    if (line == 0) {
      page = new QGridLayout(new QWidget);
      page->setColumnStretch(0, 1);
      page->setRowStretch(RowsOnPage, 1);
      pages_->addTab(page->parentWidget(), "Page " + QString::number(pages_->count() + 1));
    }
    page->addWidget(new QLabel(row.description), line, 0);
    page->addWidget(AddControl(row), line, 1);
  }

  auto* rows = new QVBoxLayout(this);
  rows->addWidget(pages_);
  auto* buttons = new QHBoxLayout;
  rows->addLayout(buttons);
  buttons->addStretch();
  AddButton(buttons, "cmdPrint", "&Print", [this] { Print(); });
  save_ = AddButton(buttons, "cmdSaveToFile", "&Save to File", [this] { SaveToFile(); });
  write_ = AddButton(buttons, "cmdWriteToECU", "&Write to ECU", [this] { WriteToEcu(); });
  AddButton(buttons, "cmdClose", "&Close", [this] { close(); });

  ShowParameters(std::nullopt);
  WatchLink(this, [this] { AllowButtons(); });
  // A box doesn't notice that it is left for another page.
  connect(pages_, &QTabWidget::currentChanged, this, [this] { Timer::Once(this, 0, [this] { CheckNumbers(); }); });
}

QWidget* frmParameters::AddControl(const ParameterRow& row) {
  Control& control = controls_.emplace_back(Control{row});
  if (!row.asSwitch) return control.number = new NumberField("txtParameter" + QString::number(row.byte), Number);
  control.list = new QComboBox;
  control.list->setObjectName(QString("cboParameter%1_%2").arg(row.byte).arg(row.asSwitch->bit));
  control.list->setSizeAdjustPolicy(QComboBox::AdjustToContents);
  control.list->setSizePolicy(QSizePolicy::Minimum, QSizePolicy::Fixed);  // wide enough for its translations
  control.list->addItems({row.asSwitch->clear, row.asSwitch->set});
  return control.list;
}

// The first wrong one gets its message, its page and the focus.
bool frmParameters::CheckNumbers() {
  for (int index = 0; index < int(controls_.size()); ++index) {
    auto* number = controls_[index].number;
    if (!number || number->Check()) continue;
    const QSignalBlocker isChecked(pages_);
    pages_->setCurrentIndex(index / RowsOnPage);
    number->setFocus();
    return false;
  }
  return true;
}

void frmParameters::ShowParameters(const std::optional<Bytes>& block) {
  block_ = block;
  for (const auto& [row, list, number] : controls_) {
    if (list) list->setCurrentIndex(block ? row.Value(*block) : -1);
    if (number) number->Load(block ? QString::number(row.Value(*block)) : QString());
  }
  AllowButtons();
}

void frmParameters::AllowButtons() {
  save_->setEnabled(block_.has_value());
  write_->setEnabled(block_ && MaySend());
}

std::optional<Bytes> frmParameters::CollectParameters() {
  if (!CheckNumbers()) return std::nullopt;
  Bytes block = *block_;
  for (const auto& [row, list, number] : controls_) row.Put(block, list ? list->currentIndex() : number->Stored());
  block[ParameterBlock.checksumByte] = ParameterBlock.Checksum(block);
  return AskForAccess(this, AccessPairs::Purpose::Parameters) ? std::optional(block) : std::nullopt;
}

void frmParameters::Print() {
  if (!CheckNumbers()) return;
  QStringList values;
  for (const auto& [row, list, number] : controls_) values << (list ? list->currentText() : number->text());
  const bool mayBeAnotherBus = fromEcu_ && fromEcu_->WasLostSinceRead();
  PrintOut(this, ParameterReport(values, mayBeAnotherBus ? std::nullopt : ReadCalibration(this)), ParameterReportTitle,
           "Successfully sent the parameter information to the printer.",
           "An error occurred printing the parameters:  ");
}

void frmParameters::SaveToFile() {
  if (const auto entered = CollectParameters()) ParameterFile::Save(this, *entered);
}

void frmParameters::WriteToEcu() {
  const auto shown = block_;
  const auto entered = CollectParameters();
  if (!entered) return;
  const auto edit = [&entered](Bytes& block) { block = *entered; };
  if (!fromEcu_) {
    if (WriteParameters(this, {.edit = edit})) ShowParameters(entered);
  } else if (block_ != shown) {  // the cable has moved while the password was asked for
    fromEcu_->SayNotWritten();
  } else {
    fromEcu_->Write(WriteParameters, edit);
  }
}
