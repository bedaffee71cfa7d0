#include "apps/shell/ecu_listing/listing_window.h"

#include <QCloseEvent>
#include <QGroupBox>
#include <QHeaderView>
#include <QLabel>
#include <QMenuBar>
#include <QProgressBar>
#include <QPushButton>
#include <QTableWidget>
#include <QVBoxLayout>

#include "apps/common/about_box.h"
#include "apps/common/adapter_error_form.h"
#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/common/registry.h"
#include "apps/common/start_up.h"
#include "apps/shell/ecu_listing/brake_identity.h"
#include "platform/component.h"

namespace {

constexpr char Title[] = "Active ECU Listing Tool";
constexpr int Ourselves = 172;  // the identifier of off-board tools

void ShowAdapterError(QWidget* parent, int number, const QString& text) {
  if (IsClosing()) return;
  frmRP1210Err(parent, AdapterError{number, text}, {.texts = WindowBehaviour::Texts::AsWritten}).exec();
}

}  // namespace

frmActiveEcuListing::frmActiveEcuListing() : tick_(this, [this] { Advance(); }) {
  setWindowTitle(Title);
  new WindowBehaviour(this, WindowBehaviour::Texts::AsWritten);

  grid_ = new QTableWidget(0, 6);
  grid_->setHorizontalHeaderLabels({"MID", "Description", "Manufacturer", "Model", "Software ID", "Serial Number"});
  grid_->setEditTriggers(QTableWidget::NoEditTriggers);
  grid_->setSelectionBehavior(QTableWidget::SelectRows);
  grid_->setAlternatingRowColors(true);
  grid_->verticalHeader()->hide();
  grid_->horizontalHeader()->setSectionResizeMode(QHeaderView::ResizeToContents);
  grid_->horizontalHeader()->setStretchLastSection(true);
  grid_->setMinimumSize(640, 240);
  status_ = new QLabel;
  progress_ = new QProgressBar;
  progress_->setTextVisible(false);
  progress_->hide();
  update_ = new QPushButton("&Update");
  connect(update_, &QPushButton::clicked, this, [this] { Attempt(&frmActiveEcuListing::StartEcuListing); });

  auto* frame = new QGroupBox;
  auto* rows = new QVBoxLayout(frame);
  rows->addWidget(grid_);
  auto* foot = new QHBoxLayout;
  foot->addWidget(status_);
  foot->addWidget(progress_, 1);
  foot->addStretch();
  foot->addWidget(update_);
  rows->addLayout(foot);
  setCentralWidget(frame);

  auto* file = menuBar()->addMenu("&File");
  file->addAction("&About", this, [this] {
    frmAbout(this, {.title = Title, .version = "1.0"}, WindowBehaviour::Texts::AsWritten).exec();
  });
  file->addSeparator();
  file->addAction("E&xit", this, &QWidget::close);
  AttemptSoon(&frmActiveEcuListing::StartEcuListing);
}

frmActiveEcuListing::~frmActiveEcuListing() { StopEcuListing(); }

void frmActiveEcuListing::AttemptSoon(void (frmActiveEcuListing::*step)()) {
  QMetaObject::invokeMethod(
      this, [this, step] { Attempt(step); }, Qt::QueuedConnection);
}

void frmActiveEcuListing::Attempt(void (frmActiveEcuListing::*step)()) {
  QString failure;
  try {
    return (this->*step)();
  } catch (const ComponentError& error) {
    failure = error.Text();
  } catch (const std::runtime_error&) {
    // The link library is missing, and the user has read so.
  }
  StopEcuListing();
  ShowIdle("The listing has ended early.");
  if (!failure.isEmpty()) Dialogs::Say(this, failure, Title, MessageKind::Error);
}

void frmActiveEcuListing::StartEcuListing() {
  update_->setEnabled(false);
  grid_->setRowCount(0);
  if (!ConnectAdapter()) return;
  Call(*adapter_, "SetAllFilterStatesToPass");
  listing_ = CreateComponent("Vandrel.Vandrel");
  Call(*listing_, "SetProtocol", 0);
  Call(*listing_, "SetRp1210Comp", adapter_);
  for (const char* start : {"StartReading", "ResumeMessagePost", "StartVandrel"}) Call(*listing_, start);
  status_->setText("Waiting for the ECUs to answer...");
  progress_->setValue(0);
  progress_->show();
  setCursor(Qt::WaitCursor);
  tick_.Start(2000);
}

bool frmActiveEcuListing::ConnectAdapter() {
  status_->setText("Connecting to the data link...");
  adapter_ = CreateComponent("Pontrel.RP1210");
  int result;
  {
    const Busy busy(this);
    result = InBackground([&] {
               return Call(*adapter_, "Connect", int(Registry::GetDeviceID()), QString("J1708"), Registry::GetVendor(),
                           1024, 1024, 0);
             }).toInt();
  }
  if (result >= 0 && result <= 127) return true;
  ReportAdapterError(result);
  return false;
}

void frmActiveEcuListing::ReportAdapterError(int code) {
  QVariantList arguments{code, QString()};
  CallComponent(*adapter_, "GetErrorMsg", arguments);
  StopEcuListing();
  ShowIdle("The adapter is not connected.");
  ShowAdapterError(this, code, arguments[1].toString());
}

void frmActiveEcuListing::Advance() {
  progress_->setValue(progress_->value() + 10);
  if (progress_->value() < 80) return;
  tick_.Stop();
  AttemptSoon(&frmActiveEcuListing::UpdateEcuList);  // it waits, which a tick mustn't
}

void frmActiveEcuListing::UpdateEcuList() {
  const Busy busy(this);
  std::vector<ActiveEcu> ecus;
  for (const auto& row : Call(*listing_, "GetECUVandrel").toList()) {
    const auto columns = row.toList();  // identifier, spare text, software, component, row number
    if (columns[0].toInt() == Ourselves) continue;
    ecus.push_back(ActiveEcu::From(columns[0].toInt(), columns[2].toString(), columns[3].toString()));
    ShowEcu(grid_->rowCount(), ecus.back());
  }
  // Unplugged meanwhile; each message that comes clears the error.
  if (const int error = Call(*adapter_, "GetLastErrorCode").toInt()) return ReportAdapterError(error);
  for (int row = 0; row < int(ecus.size()) && !IsClosing(); ++row) {
    auto& ecu = ecus[row];
    if (!ecu.IsOurBrake() || ecu.IsComplete()) continue;
    status_->setText("Reading the identity of the brake ECU...");
    CompleteBrakeIdentity(ecu, [this](const LinkError& error) { ShowAdapterError(this, error.code, error.text); });
    ShowEcu(row, ecu);
    progress_->setValue(progress_->value() + 10);
  }
  StopEcuListing();
  Pause(2500, IsClosing);  // adapters need a moment before the next connection
  ShowIdle(ecus.empty() ? "No ECU was heard. Check the ignition and the adapter's cable."
                        : QString("ECUs on the data link: %1").arg(ecus.size()));
}

void frmActiveEcuListing::StopEcuListing() {
  tick_.Stop();
  if (listing_)
    for (const char* stop : {"StopVandrel", "StopReading"}) Call(*listing_, stop);
  listing_.reset();
  if (adapter_) Call(*adapter_, "Disconnect");
  adapter_.reset();
}

void frmActiveEcuListing::ShowEcu(int row, const ActiveEcu& ecu) {
  if (row == grid_->rowCount()) grid_->insertRow(row);
  const QString texts[] = {QString::number(ecu.mid), MidName(ecu.mid), ecu.manufacturer, ecu.model,
                           ecu.softwareId,           ecu.serialNumber};
  for (int column = 0; column < int(std::size(texts)); ++column)
    grid_->setItem(row, column, new QTableWidgetItem(texts[column]));
}

void frmActiveEcuListing::ShowIdle(const QString& status) {
  status_->setText(status);
  progress_->hide();
  update_->setEnabled(true);
  unsetCursor();
}

void frmActiveEcuListing::closeEvent(QCloseEvent* event) {
  StopEcuListing();
  StartUp::RestartLauncher(this, Title);
  QMainWindow::closeEvent(event);
}
