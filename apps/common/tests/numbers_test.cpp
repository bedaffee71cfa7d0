#include "apps/common/numbers.h"

#include <gtest/gtest.h>

#include <QTest>

#include "apps/common/filtered_edit.h"

namespace {

TEST(Numbers, AreWrittenWithGroupsAndSoManyDecimals) {
  const struct {
    double value;
    NumberFormat format;
    const char* text;
  } cases[] = {{1234.5, {1, 3}, "1,234.5"},
               {999.9996, {1, 3}, "1,000.0"},
               {-123456, {}, "-123,456"},
               {-0.04, {1, 1}, "0.0"},
               {2.5, {}, "3"},
               {1234.567, {0, 2, false}, "1234.57"}};
  for (const auto& [value, format, text] : cases) EXPECT_EQ(FormatNumber(value, format).toStdString(), text);
}

TEST(Numbers, AreReadOnlyWhenTheyAreNothingElse) {
  for (const auto& [text, value] : {std::pair(" 1,234.5 ", 1234.5), {"1234", 1234}, {"-.5", -0.5}, {"7.", 7}})
    EXPECT_EQ(ParseNumber(text), value) << text;
  for (const char* text : {"", "-", ".", "12x", "1,5", "0,500", "1,2345", "nan", "inf", "1e3", "1 2", "1.2.3"})
    EXPECT_FALSE(ParseNumber(text)) << text;
}

TEST(FilteredEdit, FiltersWhatIsPutInAndNotWhatTheProgramSets) {
  FilteredEdit box("txtVin", "[A-Za-z0-9]", 4);
  int edits = 0;
  QObject::connect(&box, &QLineEdit::textEdited, [&] { ++edits; });
  QTest::keyClicks(&box, "/.");
  EXPECT_EQ(edits, 0);
  QTest::keyClicks(&box, "a/b");
  box.setCursorPosition(1);
  box.insert("../xyz");
  EXPECT_EQ(box.text(), "axyb");
  EXPECT_EQ(box.cursorPosition(), 3);
  box.setSelection(0, 2);
  QTest::keyClicks(&box, "123");
  EXPECT_EQ(box.text(), "12yb") << "a selection is replaced, also in a full box";

  box.setText("1-2345678");
  QTest::keyClicks(&box, "9");
  QTest::keyClick(&box, Qt::Key_Backspace);
  EXPECT_EQ(box.text(), "1-234567");
}

}  // namespace
