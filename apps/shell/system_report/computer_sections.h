#pragma once

#include "apps/shell/system_report/section_writer.h"

// Sections from the computer information objects. What an object can't tell ends its section; the others follow.
void WriteHardwareSections(SectionWriter& writer);  // processor, memory, disks, mouse, locale
void WriteRunningProcessesSection(SectionWriter& writer);
void WriteMiscSection(SectionWriter& writer);
