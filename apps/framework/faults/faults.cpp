#include "apps/framework/faults/faults.h"

#include <QLabel>
#include <QProgressBar>
#include <QVBoxLayout>
#include <algorithm>
#include <atomic>

#include "apps/common/background.h"
#include "apps/common/form.h"
#include "apps/common/translation.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/link/link.h"

IdentityLines EcuIdentity::Lines() const {
  return {{"Part Number   : ", partNumber},
          {"Serial Number : ", serialNumber},
          {"ECU Revision  : ", revision},
          {"Manufacture Date  : ", manufactureDate},
          {"ABS System Config : ", configuration}};
}

namespace {

std::atomic<bool> areForeign = false;  // the list is read in the background, too

class frmReadingFaults : public Form {
 public:
  explicit frmReadingFaults(QWidget* parent) : Form(parent) {
    setWindowTitle("Fault Information");
    setAttribute(Qt::WA_ShowWithoutActivating);
    auto* text = new QLabel(Faults::BeingRead);
    text->setObjectName("lblReading");
    auto* bar = new QProgressBar;
    bar->setRange(0, 0);
    bar->setMinimumWidth(300);
    auto* rows = new QVBoxLayout(this);
    rows->addWidget(text);
    rows->addWidget(bar);
  }
  void reject() override {}
};

}  // namespace

namespace Faults {

List Read() {
  if (AreForeign() || ecu.FaultLock() != 0) return {};
  const int count = std::max(ecu.FaultGetCount(), 0);
  std::vector<FaultRecord> faults(count + 1);  // an empty list needs a place, too
  const bool isTold = ecu.FaultGetData(faults.data()) == 0;
  ecu.FaultUnlock();
  faults.resize(count);
  return {faults, isTold && LinkIsUp()};
}

List Read(const FaultProfile& profile) {
  auto list = Read();
  if (profile.count)
    RunInBackground([&] {
      for (auto& fault : list.faults) fault.Count = profile.count(fault);
    });
  return list;
}

// The cycle that is under way may be past the faults. A control unit that only broadcasts ends none.
void Await(QWidget* parent, bool isToldUnasked) {
  constexpr int Longest = 60000;
  const auto isOver = [isToldUnasked, due = PollCycles() + 2] {
    return Read().isWhole || (!isToldUnasked && PollCycles() >= due) || !LinkIsUp() || AreForeign() || IsClosing();
  };
  if (isOver()) return;
  frmReadingFaults notice(parent);
  notice.show();
  Pause(Longest, isOver);
}

void SetForeign(bool isForeign) { areForeign = isForeign; }
bool AreForeign() { return areForeign; }

const FaultRow* Find(const FaultProfile& profile, const FaultRecord& fault) {
  const auto row = std::find_if(profile.rows.begin(), profile.rows.end(), [&fault](const FaultRow& row) {
    return row.sid == fault.Code && row.fmi == fault.Fmi;
  });
  return row == profile.rows.end() ? nullptr : &*row;
}

QString Name(const FaultProfile& profile, const FaultRecord& fault) {
  const auto* row = Find(profile, fault);
  return T(row ? row->text : profile.unknown);
}

QString Count(const FaultRecord& fault) { return fault.Count < 1 ? T("N/A") : QString::number(fault.Count); }

QString Destination(const FaultProfile& profile, const FaultRecord& fault) {
  const auto* row = Find(profile, fault);
  if (!row || profile.repairText(row->repair).isEmpty()) return "SIDunkFMIunk";
  return QString("SID%1FMI%2").arg(fault.Code, 3, 10, QChar('0')).arg(fault.Fmi, 3, 10, QChar('0'));
}

}  // namespace Faults
