#include "apps/tractor_abs/abs_status.h"

#include <cstdlib>

TractorAntilockStatus absStatus;

QString SoftwareId() { return FieldText(absStatus.SoftwareId); }

int SoftwareNumber() { return std::atoi(SoftwareId().mid(1).toLatin1()); }

bool SoftwareIsAfter(const char* id) { return SoftwareId().compare(QLatin1String(id), Qt::CaseInsensitive) > 0; }

bool SoftwareIs(const char* id) { return SoftwareId().compare(QLatin1String(id), Qt::CaseInsensitive) == 0; }

bool IsIdentified() { return absStatus.SensorCount != 0; }
