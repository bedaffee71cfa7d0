#pragma once

// A program's work at a sound control unit that obliges in nothing: it refuses what changes nothing, draws a new seed
// each time, is away after each write. All of it works, and nothing tells of a failure. Each program brings its work as
// a row, in one file of its tests:
//   INSTANTIATE_TEST_SUITE_P(Abs, SoundWork, ::testing::ValuesIn(Works), ::testing::PrintToStringParamName());

#include <QAbstractButton>
#include <QComboBox>
#include <QDir>
#include <QLabel>
#include <QLineEdit>
#include <QPlainTextEdit>
#include <QRegularExpression>

#include "platform/root.h"
#include "testing/window_steps.h"

// What is done in one window.
struct Job {
  const char* entry;  // that opens it
  // Clicked in turn, each as soon as it can be; "txtName=17" types or chooses a text, "3000" waits so many
  // milliseconds.
  QStringList controls = {};
  const char* shows = "";  // what then stands in a window, as a regular expression; then all windows are closed
  QStringList says = {};   // the messages that belong to it, as regular expressions; they are answered with Yes or OK
};
struct Work {
  const char* name;
  ProgramAtVehicle vehicle;
  std::vector<Job> jobs;
  const char* harmless = nullptr;  // texts that speak of a failure without telling one, as a regular expression
};
inline void PrintTo(const Work& row, std::ostream* out) { *out << row.name; }

class SoundWork : public ::testing::WithParamInterface<Work>, public WindowSteps {
 protected:
  SoundWork() : WindowSteps(Strict(GetParam().vehicle)) {
    Programs::Register("Brannock.exe", "/bin/true", {});  // which follows at the end
    Dialogs::answers.saveFile = [](const SaveRequest& request) {
      return QDir(SuiteRoot::ProgramFolder()).filePath("sound." + request.extension);
    };
  }

  void Do(const Job& job) {
    WindowSteps::Do([this] { messages.clear(); });
    Trigger(job.entry);
    for (const auto& control : job.controls) Use(control);
    Await(QString("\"%1\" in %2").arg(job.shows, job.entry),
          [=, this] { return IsIdle() && Texts().contains(QRegularExpression(job.shows)); });
    Await("the windows to close", [this] { return CloseWindows(); });
    WindowSteps::Do([=, this] {
      EXPECT_EQ(messages.size(), job.says.size()) << job.entry << ": " << messages.join(" | ").toStdString();
      for (const auto& text : job.says)
        EXPECT_FALSE(messages.filter(QRegularExpression(text)).empty()) << job.entry << ": " << text.toStdString();
    });
  }

 private:
  static ProgramAtVehicle Strict(ProgramAtVehicle vehicle) {
    vehicle.prepare.prepend("strict");
    return vehicle;
  }

  static QWidgetList Windows() {
    auto windows = QApplication::topLevelWidgets();
    windows.removeIf([](const QWidget* window) { return !window->isVisible(); });
    return windows;
  }
  bool IsIdle() const { return !Busy::IsBusy(&Main()) || QApplication::activeModalWidget(); }

  bool CloseWindows() {
    if (Busy::Any()) return false;
    for (auto* window : Windows())
      if (window != &Main()) return window->close(), false;
    return true;
  }

  void Use(const QString& control) {
    if (const int milliseconds = control.toInt()) return Wait(milliseconds);
    const auto name = control.section('=', 0, 0), text = control.section('=', 1);
    Await(control, [=, this] {
      for (const auto* window : Windows())
        for (auto* widget : window->findChildren<QWidget*>(name)) {
          if (!widget->isVisible() || !widget->isEnabled()) continue;
          if (auto* line = qobject_cast<QLineEdit*>(widget)) {
            line->setText(text);
          } else if (auto* choice = qobject_cast<QComboBox*>(widget)) {
            choice->setCurrentText(text);
          } else {
            Soon([button = QPointer(qobject_cast<QAbstractButton*>(widget))] {
              if (button) button->click();
            });
          }
          return true;
        }
      return false;
    });
  }

  static QString Texts() {
    QStringList texts;
    for (const auto* window : Windows()) {
      for (const auto* label : window->findChildren<QLabel*>())
        if (label->isVisible()) texts << label->text();
      for (const auto* line : window->findChildren<QLineEdit*>())
        if (line->isVisible()) texts << line->text();
      for (const auto* status : window->findChildren<QPlainTextEdit*>())
        if (status->isVisible()) texts << status->toPlainText();
    }
    return texts.join('\n');
  }

  void Watch() override {
    static const QRegularExpression failure("[^\n]*(Error|[Ff]ail|Unable|could not|not confirmed|may still)[^\n]*");
    auto texts = Texts();
    if (GetParam().harmless) texts.remove(QRegularExpression(GetParam().harmless));
    const auto found = failure.match(texts).captured();
    if (found != failure_ && !found.isEmpty()) ADD_FAILURE() << found.toStdString();
    failure_ = found;
  }

  QString failure_;
};
GTEST_ALLOW_UNINSTANTIATED_PARAMETERIZED_TEST(SoundWork);

TEST_P(SoundWork, IsDoneWithoutAFailure) {
  Wait(3000);
  for (const auto& job : GetParam().jobs) Do(job);
  WindowSteps::Do([this] { messages.clear(); });
  Exit();
  Play();
  EXPECT_EQ(messages, QStringList());
}
