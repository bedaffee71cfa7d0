#include "apps/radar/change_outcome.h"

#include "apps/radar/messages.h"

void TellOutcome(QWidget* parent, const RadarSession::Change& change, const OutcomeTexts& texts) {
  using Change = RadarSession::Change;
  const auto failed = change.failed;
  QStringList told;
  if (failed == Change::Read) told << texts.unread;
  if (failed == Change::OpenSession || (failed != Change::None && !change.returned))
    told << "Unable to start diagnostic session.";
  if (failed == Change::OpenSession || failed == Change::GetAccess) told << texts.noAccess;
  if (failed == Change::Write) told << texts.refused;
  if (failed == Change::None) told << texts.done;
  if (failed == Change::None && !change.returned) told << texts.noReturn;
  for (const auto& text : told) Say(parent, text);
}
