#pragma once

#include <QString>
#include <QVariant>
#include <map>
#include <optional>
#include <vector>

#include "libs/rp1210/frames.h"

// Who sits at which J1939 address or J1708 MID. On J1939 the control units are asked step by step: first for their
// addresses, then each for its component and its software.
class EcuIdentities {
 public:
  void Take(const J1708Frame& answer);
  bool Take(const J1939Frame& message);  // true when it asks who we are

  std::vector<Bytes> NextRequests();  // J1939 messages to send now
  void Restart();                     // asks for addresses next, though not more often than usual
  static Bytes OwnAddressClaim();

  int Count() const { return int(ecus_.size()); }
  // Address, make, model, serial number, software. A negative address takes the entry at the index instead.
  std::optional<QVariantList> Row(int address, int index) const;

 private:
  struct EcuIdentity {
    QString make, model, serialNumber, software;
    Bytes name;
    bool isAskedForComponent = true, isAskedForSoftware = true;

    void SetComponent(const QString& text);
  };
  enum Step { Addresses, Components, Softwares };

  std::vector<Bytes> RequestFromEach(bool EcuIdentity::*isAsked, uint32_t pgn) const;

  std::map<int, EcuIdentity> ecus_;
  Step next_ = Addresses;
  std::optional<int64_t> addressesAskedAt_;
  int addressRequests_ = 0;
};
