#pragma once

#include <QString>
#include <QVariant>
#include <map>

#include "libs/rp1210/frames.h"

// The text of an identification answer, up to the first zero. A component identification tells whose it is before it.
QString IdentificationText(const J1708Frame& answer);

// The control units that were heard on a J1708 link, and how they identified themselves.
class ListedEcus {
 public:
  void Add(uint8_t mid) { ecus_.try_emplace(mid); }
  void Identify(const J1708Frame& answer);  // nothing for a control unit that isn't listed

  int Count() const { return int(ecus_.size()); }
  QVariantList Rows() const;  // MID, " ", software, component, number of the row; " " for an unknown text

 private:
  struct ListedEcu {
    QString software, component;
  };
  std::map<uint8_t, ListedEcu> ecus_;
};
