#include "apps/framework/memory/save_memory.h"

#include <QDateTime>
#include <QFile>
#include <QLabel>
#include <QPlainTextEdit>
#include <QProgressBar>
#include <QPushButton>
#include <QVBoxLayout>

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/common/report.h"
#include "apps/common/translation.h"
#include "apps/framework/link/connection.h"
#include "apps/framework/windows/buttons.h"
#include "apps/framework/windows/modeless.h"

namespace {

QString Hex(int number, int digits) { return QString("%1").arg(number, digits, 16, QChar('0')).toUpper(); }

// A table is read in groups of eight.
constexpr int Group = 8;

bool CanWrite(const QString& file) {
  const bool isNew = !QFile::exists(file);
  const bool opened = QFile(file).open(QIODevice::Append);
  if (isNew) QFile::remove(file);
  return opened;
}

}  // namespace

std::optional<QStringList> ReadMemory(const MemoryDump& dump, const std::function<bool(int)>& progress) {
  QStringList lines;
  for (int address = 0; address < dump.count; ++address) {
    std::optional<int> item;
    // A word that failed because the link was lost is read again when it is back.
    do {
      while (!LinkIsUp() && progress(address)) Pause(100);
      if (!progress(address)) return std::nullopt;
      item = InBackground([&] { return dump.read(address); });
    } while (!item && !LinkIsUp());

    if (address % dump.perLine == 0)
      lines << Hex(address, dump.addressDigits).leftJustified(dump.dataColumn - 1);
    else if (address % Group == 0)
      lines.back() += "    ";
    lines.back() += item ? Hex(*item, dump.itemDigits) + "  " : dump.unread;
  }
  progress(dump.count);
  return lines;
}

void SaveMemory(QWidget* parent, const MemoryDump& dump) {
  if (BringToFront<frmSaveEEPROM>(parent)) return;
  const auto name = dump.append ? QDate::currentDate().toString("yyyyMMdd") : QString("EEPROM");
  const auto file = Dialogs::SaveFile(parent, {.name = name, .asksBeforeReplacing = !dump.append});
  auto* window = new frmSaveEEPROM(parent);
  window->setAttribute(Qt::WA_DeleteOnClose);
  window->show();
  window->Save(dump, file.value_or(QString()));
}

frmSaveEEPROM::frmSaveEEPROM(QWidget* parent)
    : StoppableForm(parent, WindowBehaviour::Texts::AsWritten),
      status_(new QPlainTextEdit),
      progress_(new QProgressBar) {
  setWindowTitle("Save EEPROM Data");
  status_->setObjectName("txtStatus");
  status_->setReadOnly(true);
  status_->setMinimumSize(360, 90);
  progress_->setObjectName("Progress");
  auto policy = progress_->sizePolicy();
  policy.setRetainSizeWhenHidden(true);
  progress_->setSizePolicy(policy);
  progress_->hide();

  auto* buttons = new QHBoxLayout;
  buttons->addStretch();
  close_ = AddButton(buttons, "cmdClose", "&Close", [this] { reject(); });
  auto* rows = new QVBoxLayout(this);
  rows->addWidget(new QLabel("Status"));
  rows->addWidget(status_);
  rows->addWidget(progress_);
  rows->addLayout(buttons);
}

void frmSaveEEPROM::Save(const MemoryDump& dump, const QString& file) {
  bool saved = false;
  if (!file.isEmpty()) Run([&] { saved = Write(dump, file); }, close_);
  status_->setPlainText(saved ? "EEPROM Data saved in \n" + file : "EEPROM data not saved.  Please try again.");
  progress_->hide();
}

bool frmSaveEEPROM::Write(const MemoryDump& dump, const QString& file) {
  if (!CanWrite(file)) return false;
  const auto now = QDateTime::currentDateTime();
  status_->setPlainText("Saving EEPROM Data...");
  progress_->setRange(0, dump.count);
  progress_->show();

  if (dump.before) RunInBackground(dump.before);
  const auto lines = ReadMemory(dump, [this](int done) {
    progress_->setValue(done);
    return !IsStopped();
  });
  if (dump.after) RunInBackground(dump.after);
  if (!lines) return false;

  TextReport report;
  report.Line().Line();
  report.Line(dump.heading + " on " + Translation::FormatDate(now.date()) + " at " +
              QLocale::c().toString(now.time(), "h:mm AP"));
  report.Line();
  for (const auto& line : *lines) report.Line(line);
  return dump.append ? report.Append(file) : report.Save(file);
}
