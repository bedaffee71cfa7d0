#pragma once

#include "libs/rp1210/kwp_services.h"
#include "simulator/ecus/proprietary_ecu.h"

struct KwpAccess {
  uint8_t seedMode;  // with which the seed is asked for; the key comes with the next number
  QString keyRule = "Key";
};

// A control unit that answers KWP services: "AC FE mid service data" by "mid FE AC service+40 data", or by
// "mid FE AC 7F service code" when it refuses. It knows seed and key, and reads and writes words of the memory "memory"
// by their addresses. What else it tells stands in its family's table as memory "answers", at the service and its first
// parameter: {"answers", 0x1A8C, {0x12, 0x50}} answers "1A 8C" by "5A 12 50". Everything else it accepts.
class KwpEcu : public ProprietaryEcu {
 public:
  KwpEcu(const EcuPlace& place, const ProprietaryFamily& family, const KwpAccess& access)
      : ProprietaryEcu(place, family), family_(family.identity.family), access_(access) {}

 protected:
  // The answer from its own number on; families override it for services of their own.
  virtual Bytes Serve(uint8_t service, View data);

  // A family that speaks KWP only at times overrides these two as well and asks ProprietaryEcu's otherwise.
  std::optional<Bytes> Answer(uint8_t service, View data) override { return Serve(service, data); }
  Bytes Refusal(uint8_t service) const override { return Refuse(service); }

  static Bytes Accept(uint8_t service, const Bytes& data = {});
  static Bytes Refuse(uint8_t service, uint8_t code = Kwp::GeneralReject);

 private:
  const QString family_;
  const KwpAccess access_;
};
