#include <gtest/gtest.h>

#include <QStringList>

#include "platform/data_source.h"
#include "platform/library.h"
#include "platform/message_box.h"

TEST(SystemDataSource, IsCreatedThroughBothNames) {
  QStringList messages;
  SetMessageBoxHook([&](const QString&, const QString& text) { messages += text; });
  const Library library("Pembrook.dll");
  for (const char* name : {"CreateAccessSysDSN", "_CreateAccessSysDSN@8"}) {
    const auto create = library.Find<int(const char*, const char*)>(name);
    ASSERT_TRUE(create) << name;
    EXPECT_EQ(create("HalDurJ1939", name), 1);
    EXPECT_TRUE(DataSource::File("HalDurJ1939").endsWith(name)) << DataSource::File("HalDurJ1939").toStdString();
    EXPECT_TRUE(messages.isEmpty());
    for (const char* invalid : {"", static_cast<const char*>(nullptr)}) {
      EXPECT_EQ(create(invalid, "other.db"), 0);
      EXPECT_EQ(messages, QStringList{"Error creating DSN"});
      messages.clear();
    }
  }
  SetMessageBoxHook(nullptr);
}
