#pragma once

#include "platform/exports.h"

#define PEMBROOK_EXPORT DECORATED_EXPORT
#define PEMBROOK_PLAIN PLAIN_EXPORT

// 1 when the data source was created, else 0.
PEMBROOK_EXPORT(int, CreateAccessSysDSN, 8, (const char* dsnName, const char* databasePath))
PEMBROOK_PLAIN(int, CreateAccessSysDSN, (const char* dsnName, const char* databasePath))
