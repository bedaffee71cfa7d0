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
#include "apps/framework/link/commands.h"
#include "apps/framework/link/link.h"
#include "apps/framework/main_window/known_ecu.h"
#include "apps/framework/windows/buttons.h"
#include "apps/framework/windows/modeless.h"

namespace {

QString Hex(int number, int digits) { return QString("%1").arg(number, digits, 16, QChar('0')).toUpper(); }

constexpr const char* Saving = "Saving EEPROM Data...";

// A table is read in groups of eight.
constexpr int Group = 8;

bool CanWrite(const QString& file) {
  const bool isNew = !QFile::exists(file);
  const bool opened = QFile(file).open(QIODevice::Append);
  if (isNew) QFile::remove(file);
  return opened;
}

using Items = std::vector<std::optional<int>>;
using Progress = std::function<bool(int)>;

// Reads on until all is there or the link is lost; false when the dump has to end.
bool ReadWhileLinked(const MemoryDump& dump, const Progress& progress, Items& items) {
  const LinkWatch link;
  const auto open = [&] { return !dump.before || dump.before() || link.WasLost(); };
  const auto read = [&] { return InBackground([&] { return dump.read(int(items.size())); }); };
  bool goesOn = open();
  while (goesOn && int(items.size()) < dump.count && !link.WasLost()) {
    if (!(goesOn = progress(int(items.size())))) break;
    auto item = read();
    if (!item && dump.reopensAfterFailure && !link.WasLost()) {
      if (dump.after) dump.after();
      if (!(goesOn = open())) break;
      item = read();
    }
    if (!link.WasLost()) items.push_back(item);
  }
  if (dump.after) dump.after();
  return goesOn;
}

bool AwaitSameEcu(const LinkWatch& first, const std::function<bool()>& goesOn) {
  while (first.KnowsEcu()) {
    WaitUntil([&] { return !goesOn() || LinkIsUp(); });
    if (!goesOn()) return false;
    Commands::Await();
    const LinkWatch link;
    const auto who = first.WhoAnswers();
    if (!link.WasLost()) return who == LinkWatch::Ecu::Same;
  }
  return false;
}

QStringList Lines(const MemoryDump& dump, const Items& items) {
  QStringList lines;
  for (int address = 0; address < dump.count; ++address) {
    if (address % dump.perLine == 0)
      lines << Hex(address, dump.addressDigits).leftJustified(dump.dataColumn - 1);
    else if (address % Group == 0)
      lines.back() += "    ";
    lines.back() += items[address] ? Hex(*items[address], dump.itemDigits) + "  " : dump.unread;
  }
  return lines;
}

}  // namespace

std::optional<QStringList> ReadMemory(const MemoryDump& dump, const Progress& progress) {
  LinkWatch first;
  if (first.WasLost()) return std::nullopt;
  first.RememberEcu();  // if that fails, it can't go on after a loss
  Items items;
  const auto goesOn = [&] { return progress(int(items.size())); };
  while (int(items.size()) < dump.count)
    if ((first.WasLost() && !AwaitSameEcu(first, goesOn)) || !ReadWhileLinked(dump, progress, items))
      return std::nullopt;
  progress(dump.count);
  if (std::ranges::none_of(items, &std::optional<int>::has_value)) return std::nullopt;
  return Lines(dump, items);
}

void SaveMemory(QWidget* parent, const MemoryDump& dump) {
  const auto name = dump.append ? QDate::currentDate().toString("yyyyMMdd") : QString("EEPROM");
  const KnownEcu source(parent);
  const auto file = Dialogs::SaveFile(parent, {.name = name, .asksBeforeReplacing = !dump.append});
  if (file ? !source.ConfirmAfterDialog() : !dump.tellsCancel) return;
  auto* window = FindOpen<frmSaveEEPROM>(parent);
  if (window) window->close();  // of the last one
  window = new frmSaveEEPROM(parent, "Save EEPROM Data", "Status", dump.texts);
  window->setAttribute(Qt::WA_DeleteOnClose);
  window->show();
  window->Save(dump, file.value_or(QString()));
}

frmSaveEEPROM::frmSaveEEPROM(QWidget* parent, const QString& title, const QString& label, WindowBehaviour::Texts texts)
    : StoppableForm(parent, texts), status_(new QPlainTextEdit), progress_(new QProgressBar) {
  setWindowTitle(title);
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
  rows->addWidget(new QLabel(label));
  rows->addWidget(status_);
  rows->addWidget(progress_);
  rows->addLayout(buttons);
}

void frmSaveEEPROM::Run(const std::function<void()>& work) { StoppableForm::Run(work, close_); }

void frmSaveEEPROM::ShowStatus(const QString& text) {
  if (text != status_->toPlainText()) status_->setPlainText(text);
}

void frmSaveEEPROM::ShowTable(const QStringList& lines) {
  QFont font("monospace");
  font.setStyleHint(QFont::TypeWriter);
  status_->setFont(font);
  status_->setLineWrapMode(QPlainTextEdit::NoWrap);
  ShowStatus(lines.join('\n'));
  constexpr QSize FrameAndScrollBar(40, 20);
  status_->setMinimumSize(QFontMetrics(font).size(0, lines.mid(0, 20).join('\n')) + FrameAndScrollBar);
}

void frmSaveEEPROM::ShowProgress(int done, int all) {
  progress_->setRange(0, all);
  progress_->setValue(done);
  progress_->show();
}

void frmSaveEEPROM::HideProgress() { progress_->hide(); }

void frmSaveEEPROM::Save(const MemoryDump& dump, const QString& file) {
  bool saved = false;
  if (!file.isEmpty()) Run([&] { saved = Write(dump, file); });
  ShowStatus(saved ? Text("EEPROM Data saved in ") + "\n" + file : Text("EEPROM data not saved.  Please try again."));
  HideProgress();
}

bool frmSaveEEPROM::Write(const MemoryDump& dump, const QString& file) {
  if (!CanWrite(file)) return false;
  const auto now = QDateTime::currentDateTime();
  ShowStatus(Text(Saving));
  const auto lines = ReadMemory(dump, [&](int done) {
    ShowStatus(Text(LinkIsUp() ? Saving : LinkIsLostText));
    ShowProgress(done, dump.count);
    return !IsStopped();
  });
  if (!lines) return false;

  TextReport report;
  report.Line().Line();
  report.Line(dump.heading + " on " + Translation::FormatDate(now.date()) + " at " +
              QLocale::c().toString(now.time(), "h:mm AP"));
  report.Line();
  for (const auto& line : *lines) report.Line(line);
  return dump.append ? report.Append(file) : report.Save(file);
}
