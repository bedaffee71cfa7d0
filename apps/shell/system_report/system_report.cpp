#include "apps/shell/system_report/system_report.h"

#include <QDateTime>
#include <QLocale>

#include "apps/common/registry.h"
#include "apps/shell/system_report/computer_sections.h"
#include "apps/shell/system_report/tool_sections.h"
#include "platform/component.h"

namespace {

// Writes the section "Platform Information" and returns the platform's name.
QString WritePlatform(SectionWriter& writer) {
  QString platform;
  writer.Heading("Platform Information");
  try {
    const auto system = CreateComponent("Ferrick.OsInfo");
    platform = Call(*system, "Platform").toString();
    writer.Value("OS Name", platform);
    writer.Value("Minor Version", Call(*system, "MinorVersion").toString());
    writer.Value("Service Pack", Call(*system, "ServicePack").toString());
    writer.Value("Build", Call(*system, "BuildNumber").toString());
  } catch (const ComponentError&) {
  }
  writer.Close();
  return platform;
}

void WriteComputer(SectionWriter& writer) {
  writer.Close(2);
  writer.Line("COMPUTER INFORMATION SECTION:");
  writer.Line();
  const auto platform = WritePlatform(writer);
  // Windows 95, 98 and NT lack the information tool that the others have.
  const bool isOld = platform == "Windows 95" || platform == "Windows 98";
  if (isOld)
    WriteHardwareSections(writer);
  else
    WriteToolSections(writer);
  if (isOld || platform.startsWith("Windows NT")) WriteRunningProcessesSection(writer);
  WriteMiscSection(writer);
  writer.Close();
}

void WriteSuite(SectionWriter& writer) {
  QString text;
  try {
    const auto report = CreateComponent("Brevilt.Report");
    for (const char* member : {"GetAllRp1210Info", "GetHDAppVersionInfo"}) text += Call(*report, member).toString();
  } catch (const ComponentError&) {
  }
  writer.Line(text);
  writer.Line(" Current Settings Within Tesmark");
  writer.Rule();
  writer.Line();
  writer.Line("Vendor       " + Registry::GetVendor());
  writer.Line("Protocol     " + Registry::GetProtocol());
  writer.Line("Device       " + QString::number(Registry::GetDeviceID()));
}

}  // namespace

TextReport WriteSystemReport(const ReportParts& parts) {
  TextReport report;
  SectionWriter writer(report);
  const auto now = QDateTime::currentDateTime();
  const auto locale = QLocale::system();
  writer.Line(locale.toString(now.date()) + "  " + locale.toString(now.time()));
  if (parts.computer) WriteComputer(writer);
  if (parts.suite) WriteSuite(writer);
  return report;
}
