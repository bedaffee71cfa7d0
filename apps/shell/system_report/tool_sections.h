#pragma once

#include "apps/shell/system_report/section_writer.h"

// Sections copied from the reports of the system information tool. A report that can't be read leaves its section out.
void WriteSystemSummarySection(SectionWriter& writer, const QString& file);
// All lines of a category; some have a heading line worth copying.
void WriteReportSection(SectionWriter& writer, const QString& file, const QString& category, bool withHeading);
void WriteDrivesSection(SectionWriter& writer, const QString& file);

// Runs the tool for each of its reports and writes all of these sections.
void WriteToolSections(SectionWriter& writer);
