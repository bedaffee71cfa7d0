#include <gtest/gtest.h>

#include <QDir>
#include <QXmlStreamReader>

namespace {

// Of two entries for one text the build would take either.
TEST(Dictionaries, HoldEachTextOnce) {
  for (const char* pattern : {"*_fr.ts", "*_es.ts"}) {
    QSet<QString> texts;
    for (const auto& info : QDir(SUITE_DICTIONARIES).entryInfoList({pattern})) {
      QFile file(info.filePath());
      ASSERT_TRUE(file.open(QFile::ReadOnly));
      QString context;
      for (QXmlStreamReader reader(&file); !reader.atEnd();) {
        if (reader.readNext() != QXmlStreamReader::StartElement) continue;
        if (reader.name() == u"name") context = reader.readElementText();
        if (reader.name() != u"source") continue;
        const auto text = context + ": " + reader.readElementText();
        EXPECT_FALSE(texts.contains(text)) << info.fileName().toStdString() << ", " << text.toStdString();
        texts << text;
      }
    }
    EXPECT_FALSE(texts.isEmpty());
  }
}

}  // namespace
