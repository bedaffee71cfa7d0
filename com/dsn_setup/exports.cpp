#include "com/dsn_setup/exports.h"

#include "com/dsn_setup/system_data_source.h"

int CreateAccessSysDSN(const char* dsnName, const char* databasePath) {
  return CreateSystemDataSource(dsnName, databasePath);
}

int _CreateAccessSysDSN(const char* dsnName, const char* databasePath) {
  return CreateAccessSysDSN(dsnName, databasePath);
}
