#include "apps/framework/windows/number_field.h"

#include <gtest/gtest.h>

#include <QPushButton>
#include <QTest>
#include <QVBoxLayout>

#include "apps/common/dialogs.h"
#include "apps/common/form.h"
#include "testing/windows.h"

namespace {

constexpr NumberRule Speed = {
    .highest = 127.5, .step = 0.5, .factor = 2, .outOfRange = {"range"}, .tooLow = {"negative"}, .offStep = {"step"}};

class NumberFields : public ::testing::Test {
 protected:
  NumberFields() {
    Dialogs::answers.message = [this](const Dialogs::Shown& shown) { return messages << shown.text, true; };
  }
  ~NumberFields() override { Dialogs::answers = {}; }
  QStringList messages;
};

TEST_F(NumberFields, CountByTheirLeadingNumber) {
  const struct {
    const char *text, *message;
    int stored = 0;
  } cases[] = {{"12.49", "", 25}, {" 1 2 mph", "", 24}, {"&H10", "", 32},    {"&o17", "", 30},
               {"1e2", "", 200},  {"", "", 0},          {"nan", "", 0},      {"12.3", "step"},
               {"128", "range"},  {"1e999", "range"},   {"-0.5", "negative"}};
  NumberField field("txtSpeed", Speed);
  for (const auto& [text, message, stored] : cases) {
    messages.clear();
    field.setText(text);
    EXPECT_EQ(field.Check(), !*message) << text;
    EXPECT_EQ(messages.value(0), message) << text;
    EXPECT_TRUE(*message || field.Stored() == stored) << text;
  }
  field.Load("200");
  EXPECT_TRUE(field.Check()) << "as it was read";
}

TEST_F(NumberFields, AreCheckedOnLeavingButNotForAClickedButton) {
  DrivenClock clock;
  QWidget window;
  QVBoxLayout rows(&window);
  NumberField first("txtFirst", Speed), second("txtSecond", Speed);
  QPushButton close;
  for (QWidget* control : std::initializer_list<QWidget*>{&first, &second, &close}) rows.addWidget(control);
  first.setText("200");
  second.setText("-1");
  window.show();
  window.activateWindow();
  ASSERT_TRUE(QTest::qWaitForWindowActive(&window));
  first.setFocus();
  QTest::keyClick(&first, Qt::Key_Tab);
  Pause(100);
  EXPECT_EQ(messages, QStringList("range"));
  EXPECT_TRUE(first.hasFocus());
  close.setFocus();
  Pause(100);
  EXPECT_EQ(messages.size(), 1);

  second.setFocus();
  QTest::keyClick(&second, Qt::Key_Tab);
  Pause(100);
  EXPECT_EQ(messages, QStringList({"range", "negative"})) << "Tab to the button";
  EXPECT_TRUE(second.hasFocus());
}

}  // namespace
