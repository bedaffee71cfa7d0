#include "apps/trailer_ebs/ecu/trailer_watch.h"

#include "apps/framework/link/operation.h"
#include "apps/trailer_ebs/ecu/commands.h"

namespace {
std::optional<Bytes> ReadTrailerData() { return ECU_TrailerNKT::ReadBlock(0x06); }
}  // namespace

TrailerWatch::TrailerWatch() : data_(ReadTrailerData()) {}

LinkWatch::Ecu TrailerWatch::WhoAnswers(QWidget* window) {
  if (!WasLost()) return LinkWatch::Ecu::Same;
  const Operation asking(window);
  const auto told = ReadTrailerData();
  if (asking.WasLost()) return LinkWatch::Ecu::Unknown;
  if (!told || told != data_) return LinkWatch::Ecu::Other;
  link_ = asking;
  ECU_TrailerNKT::KwpStartSession(window);
  return asking.WasLost() ? LinkWatch::Ecu::Unknown : LinkWatch::Ecu::Same;
}
