#include "apps/framework/memory/memory_form.h"

#include <QPushButton>
#include <QVBoxLayout>

#include "apps/common/background.h"
#include "apps/common/translation.h"
#include "apps/framework/windows/buttons.h"

namespace {
constexpr int SoonMs = 10;
}

MemoryForm::MemoryForm(QWidget* parent, const QString& title, MemoryTexts texts)
    : StoppableForm(parent, texts.window),
      unread_(std::move(texts.unread)),
      content_(new QVBoxLayout),
      buttons_(new QHBoxLayout),
      timer_(this, [this] { Tick(); }) {
  setWindowTitle(title);
  auto* bottom = new QHBoxLayout;
  bottom->addStretch();
  bottom->addLayout(buttons_);
  close_ = AddButton(bottom, "cmdClose", "&Close", [this] { reject(); });
  auto* rows = new QVBoxLayout(this);
  rows->addLayout(content_, 1);
  rows->addLayout(bottom);
  timer_.Start(SoonMs);
  WatchLink(this, [this] {
    if (LinkIsUp() && link_.WasLost()) timer_.Start(SoonMs);
  });
}

ValueBox* MemoryForm::MemoryBox(const QString& name, Source source, int address, ToText text) {
  auto* box = new ValueBox(name);
  const std::pair place(source, address);
  const bool shares =
      lastWord_ && lastWord_->place == place && readings_.back().boxes.back() == lastWord_->texts.back().first;
  if (!shares) {
    lastWord_ = std::make_shared<WordBoxes>(WordBoxes{place, {}});
    const auto show = [word = lastWord_](int value) {
      for (const auto& [box, text] : word->texts) box->Display(text(value));
    };
    AddReading(
        {}, [=] { return source(address); }, show);
  }
  lastWord_->texts.emplace_back(box, std::move(text));
  readings_.back().boxes.push_back(box);
  return box;
}

void MemoryForm::Tick() {
  if (IsBusy()) return;
  timer_.Stop();
  ReadIfDue();
}

void MemoryForm::ReadIfDue() {
  if ((!IsRead() || link_.WasLost()) && MayRead()) ReadAll();
}

void MemoryForm::ShowUnread(const Reading& reading) {
  for (auto* box : reading.boxes) box->Display(unread_ == "N/A" ? T(unread_) : Text(unread_), {});
}

void MemoryForm::ReadAll() {
  isRead_ = false;
  link_ = {};
  const auto read = [this] {
    for (const auto& reading : readings_)
      for (auto* box : reading.boxes) box->Display({}, {});
    for (const auto& reading : readings_) {
      if (IsStopped()) return;
      const auto show = link_.WasLost() ? nullptr : InBackground(reading.read);
      show && !link_.WasLost() ? show() : ShowUnread(reading);
    }
    isRead_ = !link_.WasLost();
    AfterReading();
  };
  Run(read, close_);
}
