#include <gtest/gtest.h>

#include <QDir>
#include <QFile>
#include <QLineEdit>
#include <QListWidget>
#include <QTextBrowser>

#include "apps/common/dialogs.h"
#include "apps/common/help_viewer.h"
#include "apps/common/manuals.h"
#include "platform/root.h"
#include "testing/windows.h"

namespace {

class Documents : public testing::Test {
 protected:
  Documents() {
    Dialogs::answers.message = [this](const Dialogs::Shown& shown) {
      told_ = shown.text;
      return true;
    };
    Manuals::show = [this](const QString& file, const QString& destination) {
      shown_ = {QDir(file).dirName(), destination};
      return true;
    };
  }
  ~Documents() {
    Dialogs::answers = {};
    Manuals::show = {};
  }

  static QString Write(const QString& name, const QByteArray& text) {
    QFile file(SuiteRoot::ProgramFolder() + "/" + name);
    EXPECT_TRUE(file.open(QFile::WriteOnly));
    file.write(text);
    return file.fileName();
  }

  QString told_;
  std::pair<QString, QString> shown_;
};

TEST_F(Documents, OpenAtTheirDestinationOrAreNamedAsMissing) {
  PDFLinker::OpenAtNamedDest(Write("D Cab.pdf", "%PDF"), "SID001FMI001");
  EXPECT_EQ(shown_, std::make_pair(QString("D Cab.pdf"), QString("SID001FMI001")));
  EXPECT_EQ(told_, "");
  PDFLinker::OpenAtNamedDest(SuiteRoot::ProgramFolder() + "\\E Frame.pdf", "SID001FMI001");
  EXPECT_EQ(shown_.first, "D Cab.pdf");
  EXPECT_EQ(told_, "The file E Frame.pdf is missing.");
}

TEST_F(Documents, GoToTheViewerAsSingleArguments) {
  struct Case {
    const char *viewer, *file, *destination;
    QStringList command;
  };
  const Case cases[] = {
      {"evince --named-dest=%destination %file",
       "/a b/%destination.pdf",
       "SID1",
       {"evince", "--named-dest=SID1", "/a b/%destination.pdf"}},
      {"\"/opt/my viewer\" %file", "/x\" --y.pdf", "", {"/opt/my viewer", "/x\" --y.pdf"}},
      {"xpdf %file +%destination", "/a.pdf", "", {"xpdf", "/a.pdf"}},
  };
  for (const auto& [viewer, file, destination, command] : cases)
    EXPECT_EQ(Manuals::ViewerCommand(viewer, file, destination), command) << viewer;
}

TEST_F(Documents, HelpShowsTopicsByNumberWordAndLink) {
  HelpViewer::Open(nullptr, SuiteRoot::ProgramFolder() + "/gone.hlp");
  EXPECT_EQ(told_, "The file gone.hlp is missing.");

  const auto help =
      HelpFile::Read(Write("x.hlp", "# Guide\nWelcome.\n## 13 Faults\nAir gap.\n### Clearing\nSee [Faults](#13).\n"));
  ASSERT_TRUE(help);
  HelpViewer viewer(nullptr, *help, 13);
  auto* text = viewer.findChild<QTextBrowser*>();
  auto* topics = viewer.findChild<QListWidget*>();
  EXPECT_TRUE(text->toPlainText().contains("Air gap."));
  viewer.ShowContext(99);
  EXPECT_TRUE(text->toPlainText().contains("Welcome."));
  viewer.findChild<QLineEdit*>()->setText("see CLEAR");
  EXPECT_EQ(topics->currentRow(), 2);
  EXPECT_TRUE(topics->item(1)->isHidden());
  emit text->anchorClicked(QUrl("#13"));
  EXPECT_TRUE(text->toPlainText().contains("Air gap."));
}

}  // namespace
