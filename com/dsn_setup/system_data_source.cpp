#include "com/dsn_setup/system_data_source.h"

#include "platform/data_source.h"
#include "platform/message_box.h"

bool CreateSystemDataSource(const char* name, const char* databasePath) {
  const bool created = DataSource::Register(QString::fromLocal8Bit(name), QString::fromLocal8Bit(databasePath));
  if (!created) ShowLibraryMessage("", "Error creating DSN");
  return created;
}
