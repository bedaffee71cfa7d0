#include "apps/trailer_ebs/reports/memory_save.h"

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/link/link.h"
#include "apps/framework/main_window/known_ecu.h"
#include "apps/framework/memory/save_memory.h"
#include "apps/framework/windows/modeless.h"
#include "apps/trailer_ebs/ecu/commands.h"
#include "apps/trailer_ebs/ecu/status_record.h"
#include "apps/trailer_ebs/ecu/trailer_watch.h"

namespace {

constexpr int MemorySize = 32767;
constexpr uint16_t WaitsToBeContinued = 0xFFFF;
constexpr const char* NotSaved = "EEPROM data not saved.  Please try again.";

// A path begins the upload, an empty text continues it.
bool Upload(const QString& what) {
  return InBackground([text = what.toUtf8()] { return ecu.Trailer_QRV_UploadData(text); }) == 0;
}

void ShowRemaining(frmSaveEEPROM& window, int bytes) {
  if (!LinkIsUp()) return window.ShowStatus(LinkIsLostText);
  if (bytes <= 0) return;
  window.ShowStatus("Bytes Remaining To Transfer : " + QString::number(bytes));
  window.ShowProgress(MemorySize - bytes, MemorySize);
}

// True when the file is whole.
bool Follow(frmSaveEEPROM& window, TrailerWatch& trailer, const std::function<bool()>& hasFailed) {
  while (Pause(250, [&] { return window.IsStopped() || hasFailed(); }) && trailerEbs.UploadBytesRemaining != 0) {
    ShowRemaining(window, int(trailerEbs.UploadBytesRemaining));
    if (trailerEbs.ProgressFlag != WaitsToBeContinued || !LinkIsUp()) continue;
    const auto who = trailer.WhoAnswers(&window);
    if (who == LinkWatch::Ecu::Other) break;
    if (who == LinkWatch::Ecu::Same) Upload({});
  }
  return trailerEbs.UploadBytesRemaining == 0;
}

// What the window says in the end.
QString Save(frmSaveEEPROM& window, const QString& file, const std::function<bool()>& hasFailed) {
  window.ShowStatus("Saving EEPROM Data...");
  window.ShowProgress(0, MemorySize);
  TrailerWatch trailer;
  const BroadcastPause pause(&window);
  trailerEbs.UploadBytesRemaining = -1.0;
  if (!Retried([&] { return !window.IsStopped() && !trailer.WasLost() && Upload(file); }))
    return "Save Failed.  Please Try Again.";
  if (Follow(window, trailer, hasFailed)) return "EEPROM Data saved in \n" + file;
  Upload("Abort");
  return NotSaved;
}

}  // namespace

void SaveTrailerMemory(QWidget* parent, const std::function<bool()>& hasFailed) {
  if (auto* last = FindOpen<frmSaveEEPROM>(parent)) last->deleteLater();
  const KnownEcu source(parent);
  const auto file = Dialogs::SaveFile(parent, {.name = "EEPROM"});
  if (file && !source.ConfirmAfterDialog()) return;
  auto* window = new frmSaveEEPROM(parent);
  window->setAttribute(Qt::WA_DeleteOnClose);
  window->ShowStatus(NotSaved);
  window->show();
  if (!file || file->isEmpty()) return;
  window->Run([&] {
    window->ShowStatus(Save(*window, *file, hasFailed));
    window->HideProgress();
  });
}
