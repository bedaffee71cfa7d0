#include "apps/trailer_abs/utilities.h"

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/memory/save_memory.h"
#include "apps/trailer_abs/kwp_session.h"

void SaveEeprom(QWidget* parent, const TrailerEcu& unit) {
  MemoryDump dump{
      .count = 129, .heading = "EEPROM data for vehicle " + unit.serialNumber, .read = ReadEeprom, .addressDigits = 1};
  std::optional<KwpSession> session;
  if (unit.kind == EcuKind::Kwp) {
    dump.count = 512;
    dump.read = Kwp::ReadWord;
    dump.before = [&] { return session.emplace(parent).CanRead(); };
    dump.after = [&] { session.reset(); };
    dump.reopensAfterFailure = true;  // a short loss of power ends the session
  }
  SaveMemory(parent, dump);
}

void FixChecksum15(QWidget* parent, const LinkWatch& sinceConnect) {
  const QStringList outcomes = {"Checksum was successfully corrected.  Cycle power to clear fault lamp.",
                                "ECU is not a NKT I unit.  No modification made.",
                                "Checksum was correct.  No modification made.",
                                "The checksum is wrong, but this fix doesn't mend that error.",
                                "Communication error.  Checksum was not corrected.",
                                "Password failed.  Checksum was not corrected."};
  const Operation operation(parent);
  const auto fix = [&] {
    std::optional<ToWhoeverAnswers> exemption;
    if (!sinceConnect.WasLost()) exemption.emplace();
    return ecu.Trailer_ABS_NKT_FixChecksum15();
  };
  const QString outcome = outcomes.value(InBackground(fix));
  if (!outcome.isEmpty()) Dialogs::Say(parent, outcome);
}
