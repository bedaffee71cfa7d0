#include "apps/trailer_ebs/ecu/trailer_watch.h"

#include "apps/framework/link/operation.h"
#include "apps/trailer_ebs/ecu/commands.h"
#include "apps/trailer_ebs/parameters/parameter_set.h"

namespace {

// Nothing without a VIN, for new ECUs all tell the same.
std::optional<Bytes> ReadTrailerData() {
  const auto block = ECU_TrailerNKT::ReadBlock(InfoOf(EOL7).id);
  if (!block || block->empty()) return std::nullopt;
  const QString vin = TrailerData::Of(View(*block).subspan(1)).Text(TrailerData::Vin.place, TrailerData::Vin.length);
  return vin.isEmpty() ? std::nullopt : block;
}

}  // namespace

TrailerWatch::TrailerWatch() : data_(ReadTrailerData()) {}

LinkWatch::Ecu TrailerWatch::WhoAnswers(QWidget* window) {
  if (!WasLost()) return LinkWatch::Ecu::Same;
  const Operation asking(window);
  const auto told = ReadTrailerData();
  if (asking.WasLost()) return LinkWatch::Ecu::Unknown;
  if (!told || told != data_) return LinkWatch::Ecu::Other;
  link_ = asking;
  return LinkWatch::Ecu::Same;
}
