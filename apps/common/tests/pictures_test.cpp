#include <gtest/gtest.h>

#include <QFile>
#include <QGridLayout>
#include <QGroupBox>
#include <QLabel>
#include <QPushButton>
#include <QToolButton>

#include "apps/common/about_box.h"
#include "apps/common/adapter_error_form.h"
#include "apps/common/dialogs.h"
#include "apps/common/help_viewer.h"
#include "apps/common/icons.h"
#include "apps/common/translation.h"
#include "platform/root.h"
#include "testing/windows.h"

namespace {

QString TextOf(const QWidget& window, const char* name) { return window.findChild<QLabel*>(name)->text(); }

TEST(Icons, AreDrawnAndDifferent) {
  QWidget window;
  auto* grid = new QGridLayout(&window);
  QList<QImage> pictures;
  for (const auto& name : IconNames()) {
    const auto picture = Icon(name).pixmap(24, 24).toImage();
    EXPECT_FALSE(pictures.contains(picture)) << name.toStdString();
    pictures << picture;
    auto* button = new QToolButton;
    button->setText(name);
    button->setToolButtonStyle(Qt::ToolButtonTextUnderIcon);
    button->setIcon(Icon(name));
    button->setIconSize({32, 32});
    button->setAutoRaise(true);
    grid->addWidget(button, int(pictures.size() - 1) / 9, int(pictures.size() - 1) % 9);
  }
  EXPECT_TRUE(Icon("no such picture").isNull());
  Picture(window, "icons");
}

TEST(AboutBox, NamesProgramAndVersion) {
  const frmAbout plain(nullptr, {.title = "Active ECU Listing Tool", .version = "1.0"});
  EXPECT_EQ(TextOf(plain, "lblVersion"), "Version 1.0");
  frmAbout full(nullptr, {.title = "Halvane DURNO ABS Diagnostics",
                          .description = "PC Diagnostics for Halvane DURNO Tractor ABS",
                          .icon = "truck",
                          .version = "7.9.5",
                          .disclaimer = frmAbout::CopyingWarning});
  Picture(full, "about");
}

TEST(AdapterErrorForm, ShowsDetailsOnRequestAndAsksTheirSourceAgain) {
  AdapterError error{-1, "The adapter does not answer."};
  frmRP1210Err form(nullptr, [&] { return error; }, {.hasHelp = true});
  Picture(form, "adapter_error");
  auto* frame = form.findChild<QGroupBox*>("fraRP1210");
  auto* details = form.findChild<QPushButton*>("cmdDetails");
  EXPECT_FALSE(frame->isVisible());
  EXPECT_EQ(TextOf(form, "lblRP1210ErrNum"), "Number: -1");
  error = {142, "Interface hardware is not responding."};
  details->click();
  EXPECT_TRUE(frame->isVisible());
  EXPECT_EQ(TextOf(form, "lblRP1210ErrNum"), "Number: 142");
  Picture(form, "adapter_error_details");
  error = {0, ""};
  details->click();
  EXPECT_FALSE(frame->isVisible());
  EXPECT_EQ(TextOf(form, "lblRP1210ErrDesc"), "Description: Interface hardware is not responding.");
}

TEST(HelpHint, IsTheFirstItemOfItsFile) {
  struct Case {
    const char *contents, *hint;
  };
  const Case cases[] = {{"  Check the adapter, then restart", "Check the adapter"},
                        {"\"Check cables, then restart\", x", "Check cables, then restart"},
                        {"", "Please check cables and device!"}};
  for (const auto& [contents, hint] : cases) {
    QFile file(SuiteRoot::ProgramFolder() + "/Help.Txt");
    ASSERT_TRUE(file.open(QFile::WriteOnly));
    file.write(contents);
    file.close();
    Help window(nullptr);
    EXPECT_EQ(TextOf(window, "Label1"), hint);
    Picture(window, "hint");
  }
}

// Saves a picture of the dialog that `open` waits for, and leaves it.
void PictureOfDialog(const QString& name, const std::function<void()>& open) {
  QTimer::singleShot(0, [&] {
    auto* dialog = QApplication::activeModalWidget();
    ASSERT_TRUE(dialog);
    Picture(*dialog, name);
    dialog->close();
  });
  open();
}

TEST(AllDialogs, AreLeftWithoutAnAnswer) {
  const auto nothing = [](const auto& answer) { EXPECT_FALSE(answer); };
  for (const auto language : {Translation::Native, Translation::French}) {
    Translation::SetLanguage(language);
    const auto name = [&](const char* dialog) { return dialog + Translation::LanguageNames()[language]; };
    PictureOfDialog(name("language"), [&] { nothing(Dialogs::Language(nullptr, language)); });
    PictureOfDialog(name("message"), [&] {
      nothing(Dialogs::Message(nullptr, "Communications are not working, unable to connect to the data bus.", {},
                               MessageKind::Confirmation, MessageButtons::YesNo));
    });
    PictureOfDialog(name("save"), [&] { nothing(Dialogs::SaveFile(nullptr, {.name = "12345678"})); });
    PictureOfDialog(name("open"), [&] { nothing(Dialogs::OpenFile(nullptr, {}, "Text (*.txt)|*.txt")); });
    PictureOfDialog(name("folder"), [&] { nothing(Dialogs::Folder(nullptr, "Select", {})); });
  }
  Translation::SetLanguage(Translation::Native);
}

TEST(SaveFile, AsksBeforeItReplacesAFile) {
  const auto name = SuiteRoot::ProgramFolder() + "/faults.txt";
  QFile file(name);
  ASSERT_TRUE(file.open(QFile::WriteOnly));
  int questions = 0;
  Dialogs::answers.message = [&](const Dialogs::Shown&) { return ++questions == 2; };
  QTimer save;
  QObject::connect(&save, &QTimer::timeout, [] {
    if (auto* dialog = qobject_cast<QDialog*>(QApplication::activeModalWidget())) dialog->accept();
  });
  save.start(0);
  EXPECT_EQ(Dialogs::SaveFile(nullptr, {.name = "faults", .asksBeforeReplacing = false}), name);
  EXPECT_EQ(questions, 0);
  EXPECT_EQ(Dialogs::SaveFile(nullptr, {.name = "faults"}), name);
  EXPECT_EQ(questions, 2) << "after a No the name can be changed";

  ASSERT_TRUE(file.copy(SuiteRoot::ProgramFolder() + "/Tipper 12.5t.ecu"));
  const struct {
    const char *typed, *written;
    bool exists;
  } cases[] = {{"FAULTS.txt", "faults.txt", true},
               {"tipper 12.5T", "Tipper 12.5t.ecu", true},
               {"Tipper 18.5t", "Tipper 18.5t.ecu", false},
               {"Tipper.ECU", "Tipper.ECU", false}};
  for (const auto& [typed, written, exists] : cases) {
    QString asked;
    Dialogs::answers.message = [&](const Dialogs::Shown& shown) { return asked = shown.text, true; };
    const auto chosen = Dialogs::SaveFile(
        nullptr, {.name = typed, .filter = "ECU|*.ecu|TXT|*.txt|ALL|*.*", .extension = "ecu", .needsEnding = true});
    EXPECT_EQ(chosen, SuiteRoot::ProgramFolder() + '/' + written) << typed;
    EXPECT_EQ(asked.startsWith(written), exists) << typed;
  }
  Dialogs::answers = {};
}

TEST(HelpFiles, HaveATopicForEachNumber) {
  for (const char* name : {"hdabseng.hlp", "hdabsfren.hlp", "Trailer.hlp"}) {
    const auto help = HelpFile::Read(QString(SUITE_HELP_FILES "/") + name);
    ASSERT_TRUE(help) << name;
    QList<int> numbers;
    for (const auto& topic : help->topics) {
      EXPECT_FALSE(topic.text.trimmed().isEmpty()) << topic.title.toStdString();
      EXPECT_FALSE(topic.context && numbers.contains(topic.context)) << topic.title.toStdString();
      numbers << topic.context;
    }
    HelpViewer viewer(nullptr, *help, 13);
    Picture(viewer, name);
  }
}

}  // namespace
