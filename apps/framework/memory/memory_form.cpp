#include "apps/framework/memory/memory_form.h"

#include <QPushButton>
#include <QVBoxLayout>

#include "apps/common/background.h"
#include "apps/common/translation.h"
#include "apps/framework/link/connection.h"
#include "apps/framework/windows/buttons.h"

namespace {
constexpr int BetweenReadingsMs = 10;
}

MemoryForm::MemoryForm(QWidget* parent, const QString& title)
    : StoppableForm(parent, WindowBehaviour::Texts::AsWritten),
      content_(new QVBoxLayout),
      buttons_(new QHBoxLayout),
      reading_(this, WhileLinked([this] { ReadNext(); })) {
  setWindowTitle(title);
  auto* bottom = new QHBoxLayout;
  bottom->addStretch();
  bottom->addLayout(buttons_);
  close_ = AddButton(bottom, "cmdClose", "&Close", [this] { reject(); });
  auto* rows = new QVBoxLayout(this);
  rows->addStrut(240);  // room for the title
  rows->addLayout(content_, 1);
  rows->addLayout(bottom);
  reading_.Start(BetweenReadingsMs);
}

ValueBox* MemoryForm::MemoryBox(const QString& name, Source source, int address, ToText text) {
  auto* box = new ValueBox(name);
  box->Display(T("N/A"), {});
  unread_.push_back({box, {source, address}, std::move(text)});
  return box;
}

void MemoryForm::ReadNext() {
  if (IsBusy()) return;
  if (IsRead()) return reading_.Stop();
  const auto place = unread_.front().place;
  std::optional<int> value;
  Run([&] { value = InBackground([&] { return place.first(place.second); }); }, close_);
  if (!value && !LinkIsUp()) return;  // again when it is back
  for (; !unread_.empty() && unread_.front().place == place; unread_.pop_front())
    if (value) unread_.front().box->Display(unread_.front().text(*value));
}
