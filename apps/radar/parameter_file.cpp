#include "apps/radar/parameter_file.h"

#include <QRegularExpression>

#include "apps/radar/radar_items.h"

namespace {

// A blank stands behind each second byte.
QString DataText(const std::optional<Bytes>& data) {
  if (!data) return "N/A";
  QString text;
  for (size_t i = 0; i < data->size(); ++i) text += HexByte((*data)[i]) + (i % 2 == 1 ? " " : "");
  return text;
}

}  // namespace

std::vector<Parameter> ReadParameters(const RadarSession& session, UnitGeneration generation) {
  std::vector<Parameter> parameters;
  for (const auto& item : RadarItems())
    if (item.oldUnit || generation == UnitGeneration::New) parameters.push_back({item.id, session.Read(item.id)});
  return parameters;
}

TextReport ParameterReport(const QString& serialNumber, const std::vector<Parameter>& parameters) {
  TextReport report;
  report.Line().Line();
  report.Line(";Halvane DURNO Sentora Parameters for Unit " + serialNumber);
  report.Line(";Save Date:  " + DateAndTime());
  report.Line().Line().Line();
  for (const auto& [id, data] : parameters) report.Line(HexByte(id) + " " + DataText(data));
  return report;
}

// The system's long time is its usual one with seconds; the zone behind or before it isn't wanted.
QString DateAndTime(const QDateTime& moment, const QLocale& system) {
  static const QRegularExpression zone(",? ?[([]?\\bt\\b[])]? ?");
  const auto time = system.timeFormat(QLocale::LongFormat).remove(zone);
  return (system.toString(moment.date(), QLocale::ShortFormat) + ' ' + system.toString(moment.time(), time))
      .simplified();
}
