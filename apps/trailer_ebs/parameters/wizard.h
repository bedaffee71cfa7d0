#pragma once

#include "apps/common/form.h"
#include "apps/trailer_ebs/parameters/fields.h"
#include "apps/trailer_ebs/parameters/transfer.h"

class QPushButton;
class QStackedLayout;
class frmGIOSelection;
class frmQRVParm1;
class frmQRVParm2;
class frmQRVParm3;

// Leads through a trailer's parameters and saves them. Each page is made when Next comes to it, and lays its changes
// over the set of the page before; Previous drops it.
class ParameterWizard : public Form {
 public:
  ParameterWizard(QWidget* parent, ConnectedTrailer& trailer, LoadedParameters parameters);

 private:
  void Next();
  void Previous();
  void SaveToEcu();
  void SaveToFile();
  std::optional<ParameterSet> Finished();

  template <class Page>
  Page* Enter(Page* page);
  void ShowPage();
  int HelpContext() const;

  ConnectedTrailer& trailer_;
  const LoadedParameters loaded_;
  Entries storedLoads_;  // what the second page's Next has taken outlives that page

  QStackedLayout* pages_;
  frmQRVParm1* systemPage_ = nullptr;
  frmGIOSelection* genericIoPage_ = nullptr;
  frmQRVParm2* loadPage_ = nullptr;
  frmQRVParm3* wheelPage_ = nullptr;
  QPushButton *previous_, *next_, *saveToEcu_, *saveToFile_;
};
