#include "apps/shell/system_report/tool_sections.h"

#include <QFile>
#include <QTemporaryDir>
#include <optional>

#include "platform/programs.h"
#include "platform/root.h"

namespace {

const QStringList SummaryItems = {"OS Name",
                                  "Version",
                                  "OS Manufacturer",
                                  "System Name",
                                  "System Manufacturer",
                                  "System Model",
                                  "System Type",
                                  "Processor",
                                  "BIOS Version",
                                  "Windows Directory",
                                  "System Directory",
                                  "Boot Device",
                                  "Locale",
                                  "User Name",
                                  "Time Zone",
                                  "Total Physical Memory",
                                  "Available Physical Memory",
                                  "Total Virtual Memory",
                                  "Available Virtual Memory",
                                  "Page File Space",
                                  "Page File"};
const QStringList DriveItems = {"Description", "Provider Name", "Compressed",  "File System",
                                "Size",        "Free Space",    "Volume Name", "Volume Serial Number"};

std::optional<QStringList> ReadLines(const QString& name) {
  QFile file(name);
  if (!file.open(QFile::ReadOnly)) return std::nullopt;
  auto lines = QString::fromUtf8(file.readAll()).remove('\r').split('\n');
  if (lines.last().isEmpty()) lines.removeLast();
  return lines;
}

// The lines of a category behind its name and the line after it.
QStringList LinesOf(const QStringList& lines, const QString& category) {
  QStringList found;
  bool inside = false;
  for (const auto& line : lines) {
    if (line.startsWith('[')) inside = line.trimmed() == "[" + category + "]";
    if (inside) found << line;
  }
  return found.mid(2);
}

// Writes a line "item, tab, value" when it is one of the wanted items.
void CopyItem(SectionWriter& writer, const QString& line, const QStringList& wanted) {
  for (const auto& item : wanted)
    if (line.startsWith(item + '\t', Qt::CaseInsensitive)) writer.Value(item, line.mid(item.size() + 1));
}

}  // namespace

void WriteSystemSummarySection(SectionWriter& writer, const QString& file) {
  const auto lines = ReadLines(file);
  if (!lines) return;
  writer.Heading("System Summary");
  for (const auto& line : *lines) CopyItem(writer, line, SummaryItems);
  writer.Close();
}

void WriteReportSection(SectionWriter& writer, const QString& file, const QString& category, bool withHeading) {
  const auto lines = ReadLines(file);
  if (!lines) return;
  writer.Heading(category + " Information");
  for (const auto& line : LinesOf(*lines, category).mid(withHeading ? 0 : 1)) writer.Line(line);
  writer.Close(3);
}

void WriteDrivesSection(SectionWriter& writer, const QString& file) {
  const auto lines = ReadLines(file);
  if (!lines) return;
  writer.Line("Storage Information");
  writer.Rule();
  for (const auto& line : LinesOf(*lines, "Drives")) {
    if (line.startsWith("Drive\t", Qt::CaseInsensitive)) writer.Line();
    CopyItem(writer, line, QStringList("Drive") + DriveItems);
  }
  writer.Close();
}

void WriteToolSections(SectionWriter& writer) {
  const QTemporaryDir folder;
  const auto make = [&](const QString& name, const QString& categories) {
    const auto file = folder.filePath(name);
    Programs::RunAndWait(SuiteRoot::BinaryFolder() + "/msinfo32", {"/report", file, "/categories", categories});
    return file;
  };
  WriteSystemSummarySection(writer, make("SystemSummary.txt", "+systemsummary"));
  const auto components = make("Components.txt", "+components");
  for (const char* category : {"Display", "Pointing Device", "Infrared", "Modem", "Serial", "Parallel"})
    WriteReportSection(writer, components, category, false);
  WriteReportSection(writer, components, "Problem Devices", true);
  WriteDrivesSection(writer, components);
  const auto resources = make("Resources.txt", "+resources");
  for (const char* category : {"I/O", "IRQs", "Memory"}) WriteReportSection(writer, resources, category, true);
}
