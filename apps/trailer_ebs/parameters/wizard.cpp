#include "apps/trailer_ebs/parameters/wizard.h"

#include <QPushButton>
#include <QStackedLayout>
#include <QVBoxLayout>

#include "apps/framework/windows/buttons.h"
#include "apps/trailer_ebs/offer_help.h"
#include "apps/trailer_ebs/parameters/generic_io_page.h"
#include "apps/trailer_ebs/parameters/load_page.h"
#include "apps/trailer_ebs/parameters/system_page.h"
#include "apps/trailer_ebs/parameters/wheel_page.h"

namespace {

template <class Page>
bool Drop(Page*& page) {
  const bool wasThere = page;
  delete std::exchange(page, nullptr);
  return wasThere;
}

}  // namespace

ParameterWizard::ParameterWizard(QWidget* parent, ConnectedTrailer& trailer, LoadedParameters parameters)
    : Form(parent, WindowBehaviour::Texts::AsWritten),
      trailer_(trailer),
      loaded_(std::move(parameters)),
      pages_(new QStackedLayout) {
  auto* buttons = new QHBoxLayout;
  buttons->addStretch();
  previous_ = AddButton(buttons, "cmdPrev", "&Previous", [this] { Previous(); });
  next_ = AddButton(buttons, "cmdNext", "&Next", [this] { Next(); });
  saveToEcu_ = AddButton(buttons, "cmdSaveToECU", "&Save to ECU", [this] { SaveToEcu(); });
  saveToFile_ = AddButton(buttons, "cmdSaveToFile", "Save To &File", [this] { SaveToFile(); });
  AddButton(buttons, "cmdClose", "&Close", [this] { reject(); });
  auto* rows = new QVBoxLayout(this);
  rows->addLayout(pages_, 1);
  rows->addLayout(buttons);
  OfferHelp(this, [this] { return HelpContext(); });

  systemPage_ = Enter(new frmQRVParm1(loaded_.set));
  ShowPage();
  resize(sizeHint().expandedTo({920, 600}));  // room for every page, so the buttons stay where they are
}

template <class Page>
Page* ParameterWizard::Enter(Page* page) {
  page->layout()->setContentsMargins({});
  pages_->addWidget(page);
  return page;
}

void ParameterWizard::ShowPage() {
  pages_->setCurrentIndex(pages_->count() - 1);
  QWidget* page = pages_->currentWidget();
  setWindowTitle(page->windowTitle());
  previous_->setVisible(page != systemPage_);
  next_->setVisible(!wheelPage_);
  saveToEcu_->setVisible(wheelPage_);
  saveToFile_->setVisible(wheelPage_);
  page->focusProxy() ? page->setFocus() : next_->setFocus();
}

void ParameterWizard::Next() {
  if (loadPage_) {
    const auto set = loadPage_->Result();
    if (!set) return;
    storedLoads_ = loadPage_->Typed();
    wheelPage_ = Enter(new frmQRVParm3(*set, !systemPage_->Choices().HasTwoSensors()));
  } else if (genericIoPage_ || HasOneModulator(loaded_.set)) {
    const auto set = genericIoPage_ ? genericIoPage_->Result() : systemPage_->Result();
    loadPage_ = Enter(new frmQRVParm2(set, systemPage_->Layout(), storedLoads_));
  } else {
    genericIoPage_ = Enter(new frmGIOSelection(systemPage_->Result()));
  }
  ShowPage();
}

void ParameterWizard::Previous() {
  if (Drop(wheelPage_) || Drop(loadPage_) || Drop(genericIoPage_)) ShowPage();
}

// The cable's bytes come last, for generic I/O applications set some of them, too.
std::optional<ParameterSet> ParameterWizard::Finished() {
  auto set = wheelPage_->Result();
  if (set && HoldsGenericIo(*set)) StoreCable(systemPage_->Choices().cable, HasOneModulator(loaded_.set), *set);
  return set;
}

void ParameterWizard::SaveToEcu() {
  const auto set = Finished();
  const auto show = [this](const QString& text) { wheelPage_->ShowStatus(text); };
  if (set && WriteParmsToECU(this, trailer_, loaded_, *set, show)) accept();
}

void ParameterWizard::SaveToFile() {
  const auto set = Finished();
  if (set && WriteParmsToFile(this, *set)) accept();
}

int ParameterWizard::HelpContext() const { return wheelPage_ ? 555 : loadPage_ ? 554 : genericIoPage_ ? 553 : 552; }
