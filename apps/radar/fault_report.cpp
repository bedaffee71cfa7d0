#include "apps/radar/fault_report.h"

#include "apps/radar/parameter_file.h"

TextReport FaultReport(const Identification& sensor, const QString& active, const QString& stored,
                       const std::vector<ReportedFault>& faults) {
  TextReport report;
  report.Line().Line();
  report.Line("Halvane DURNO Sentora Zeder Diagnostics Fault Report");
  report.Line("Report Date:  " + DateAndTime());
  report.Line().Line();
  report.Line("HD Part Number:\t\t\t" + sensor.hdPartNumber);
  report.Line("DURNO Part Number:\t\t" + sensor.partNumber);
  report.Line("Production Date:\t\t" + sensor.productionDate);
  report.Line("Barcode:\t\t\t" + sensor.serialNumber);
  report.Line("Application Software Version:\t" + sensor.appSoftware);
  report.Line("Bootbank Software Version:\t" + sensor.bootSoftware);
  report.Line().Line();
  report.Line("Number Active Faults:\t" + active);
  report.Line("Number Stored Faults:\t" + stored);
  report.Line().Line().Line();
  report.Line(
      "DTC\tSPN\tFMI\tSTATUS\tCOUNT\tTIME SINCE LAST OCC. (HRS)\tVELOCITY @ 1ST OCC. (KM/H)\t"
      "ODOMETER @ 1ST OCC. (KM)\tINTERNAL TEMP. @ 1ST OCC. (°C)\t\tDESCRIPTION");
  report.Line();
  for (const auto& [key, status, details] : faults)
    report.Line(QStringList{key, details.spn, details.fmi, status, details.count, details.hoursSinceLast}.join('\t') +
                "\t\t\t\t" + details.velocity + "\t\t\t\t" + (details.odometer.isEmpty() ? "N/A" : details.odometer) +
                "\t\t\t\t" + details.temperature + "\t\t\t\t\t" + details.failureName);
  return report;
}
