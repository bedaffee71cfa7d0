#include "apps/trailer_ebs/recorder/recorder_export.h"

#include <QFile>
#include <cstdio>

#include "apps/common/background.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/main_window/main_form.h"
#include "apps/trailer_ebs/ecu/commands.h"
#include "apps/trailer_ebs/ecu/connected_trailer.h"
#include "apps/trailer_ebs/ecu/status_record.h"
#include "apps/trailer_ebs/ecu/trailer_watch.h"
#include "apps/trailer_ebs/recorder/vehicle_id.h"
#include "platform/root.h"

namespace {

constexpr const char* NotSaved = "VXL data not saved.  Please try again.";
constexpr int HeadAddresses[] = {0x2000, 0x2004, 0x201A, 0x2022};  // the library keeps their values for the file

struct Section {
  const char* text;
  bool isLong = false;  // it gets a dot each second
};
constexpr Section Sections[] = {{"Exporting VXL Data..."},     {"Saving Long Term Memory"},
                                {"Saving Lining Wear Memory"}, {"Saving Trip Memory", true},
                                {"Saving ABS Memory"},         {"Saving QRV Memory"},
                                {"Saving Histogram Data"},     {"Saving Event Recorder Data", true},
                                {"Saving Black Box Data"},     {"Saving SOVA Memory"}};
constexpr int ProgressSteps = 8;

QString SectionText(size_t number, int64_t milliseconds) {
  const Section& section = Sections[number < std::size(Sections) ? number : 0];
  return section.text + QString(section.isLong ? milliseconds / 1000 : 0, '.');
}

}  // namespace

void RecorderExport::Run() {
  delete window_;  // of the last one
  const Operation operation(&main_);
  ShowInPanel(&main_, {});
  trailer_.Refresh();
  if (IsClosing()) return;
  window_ = new frmSaveEEPROM(&main_, "Save VXL Data");
  window_->setObjectName("frmSaveVXL");
  window_->setAttribute(Qt::WA_DeleteOnClose);
  Busy::Spare(window_);
  window_->show();
  ShowStatus(Sections[0].text);

  const QString file = RecorderFile(window_, RecorderVehicleId(trailerEbs), ".tso");
  QString end = !file.isEmpty() && Export(file) ? "VXL Data saved in \n" + file : NotSaved;
  if (std::exchange(state_, State::Idle) == State::Failed) end.prepend("Error Exporting VXL. \n");
  ShowStatus(end);
  if (window_) window_->HideProgress();
}

// The last good file is replaced only by a whole one.
bool RecorderExport::Export(const QString& file) {
  if (!LinkIsUp()) return false;
  const QString partial = SuiteRoot::FindFile(file + ".part");  // as the library finds it
  TrailerWatch trailer;
  const BroadcastPause pause(&main_);
  if (Begin(partial, trailer)) Follow(trailer);
  if (IsUnderWay() && LinkIsUp()) main_.RestartECU();  // nothing but a disconnect stops the library
  trailerEbs.VxlExportSection = 0;
  const bool isSaved =
      state_ == State::Complete && std::rename(QFile::encodeName(partial), QFile::encodeName(file)) == 0;
  if (!isSaved) QFile::remove(partial);
  return isSaved;
}

bool RecorderExport::Begin(const QString& file, const TrailerWatch& trailer) {
  trailerEbs.UploadBytesRemaining = -1.0;
  trailerEbs.ProgressFlag = 0;
  Pause(100);
  for (const int address : HeadAddresses) ECU_TrailerNKT::ReadWord(address, 4);
  if (trailer.WasLost() || IsClosing()) return false;
  state_ = State::InSection;
  if (InBackground([path = file.toUtf8()] { return ecu.Trailer_QRV_ExportVXLData(path); }) != 0) state_ = State::Idle;
  return state_ != State::Idle;
}

void RecorderExport::Follow(TrailerWatch& trailer) {
  const Operation waiting(&main_, nullptr, Operation::Restart::Allowed);
  const auto isDue = [this] { return state_ == State::SectionIsDue && LinkIsUp(); };
  int64_t sectionBegan = Clock::Now();
  while (IsUnderWay() && !IsClosing()) {
    if (isDue()) sectionBegan = Clock::Now();
    const int section = trailerEbs.VxlExportSection;
    ShowStatus(LinkIsUp() ? SectionText(section, Clock::Now() - sectionBegan) : LinkIsLostText);
    if (window_) window_->ShowProgress(section, ProgressSteps);
    if (isDue() && !BeginSection(trailer)) return;
    Pause(250, [&] { return isDue() || !IsUnderWay(); });
  }
}

// The same call continues a section that broke off. False when another trailer answers by now.
bool RecorderExport::BeginSection(TrailerWatch& trailer) {
  const auto who = trailer.WhoAnswers(&main_);
  if (who != LinkWatch::Ecu::Same) return who == LinkWatch::Ecu::Unknown;
  state_ = State::InSection;
  ecu.Trailer_QRV_UploadVXLData(uint8_t(trailerEbs.VxlExportSection), 81, 0);  // it doesn't wait, and always answers 1
  return true;
}

void RecorderExport::OnLinkCode(int code) {
  if (code == LinkNotice::TransferringData) Hear(State::SectionIsDue);
  if (code == LinkNotice::TransferComplete) Hear(State::Complete);
  if (code == LinkNotice::ExportFailed) Hear(State::Failed);
}

void RecorderExport::Hear(State state) {
  if (IsUnderWay()) state_ = state;
}

void RecorderExport::ShowStatus(const QString& text) {
  if (window_ && window_->isVisible())
    window_->ShowStatus(text);
  else if (LinkIsUp() || !IsUnderWay())
    main_.SetPanel(1, QString(text).remove('\n'));
}
