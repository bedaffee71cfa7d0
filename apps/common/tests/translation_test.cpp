#include "apps/common/translation.h"

#include <gtest/gtest.h>

#include <QAction>
#include <QComboBox>
#include <QGroupBox>
#include <QLabel>
#include <QLineEdit>
#include <QMainWindow>
#include <QMenuBar>
#include <QPushButton>
#include <QTabWidget>
#include <QTableWidget>
#include <QVBoxLayout>

#include "apps/common/form.h"
#include "testing/windows.h"

namespace {

struct Window : QMainWindow {
  explicit Window(WindowBehaviour::Texts texts = WindowBehaviour::Texts::Translated) {
    new WindowBehaviour(this, texts);
    setWindowTitle("Help");
    menu = menuBar()->addMenu("File");
    exit = menu->addAction("Exit");
    auto* rows = new QVBoxLayout(&frame);
    rows->addWidget(&label);
    rows->addWidget(&button);
    rows->addWidget(&table);
    rows->addWidget(&list);
    rows->addWidget(&value);
    rows->addWidget(&typed);
    tabs.addTab(&frame, "Contents");
    setCentralWidget(&tabs);
    button.setToolTip("Save");
    table.setHorizontalHeaderLabels({"Type:"});
    table.setItem(0, 0, new QTableWidgetItem("Error"));
    list.addItem("Yes");
    value.setReadOnly(true);
    typed.setText("Error");
    show();
    value.setText(T("Warning"));  // set while the window runs
  }
  ~Window() override { takeCentralWidget()->setParent(nullptr); }

  QStringList Texts() const {
    return {windowTitle(),
            menu->title(),
            exit->text(),
            tabs.tabText(0),
            frame.title(),
            label.text(),
            button.text(),
            button.toolTip(),
            table.horizontalHeaderItem(0)->text(),
            table.item(0, 0)->text(),
            list.itemText(0),
            value.text(),
            typed.text()};
  }

  QMenu* menu;
  QAction* exit;
  QTabWidget tabs;
  QGroupBox frame{"Details"};
  QLabel label{"Serial 12"};
  QPushButton button{"&Cancel"};
  QTableWidget table{1, 1};
  QComboBox list;
  QLineEdit value, typed;
};

const QStringList English = {"Help", "File",  "Exit",  "Contents", "Details", "Serial 12", "&Cancel",
                             "Save", "Type:", "Error", "Yes",      "Warning", "Error"};

TEST(Translation, ReachesEveryTextOfAnOpenWindowAndComesBack) {
  Window window;
  EXPECT_EQ(window.Texts(), English);
  Translation::SetLanguage(Translation::French);
  EXPECT_EQ(window.Texts(),
            QStringList({"Aide", "Fichier", "Quitter", "Sommaire", QString::fromUtf8("Détails"), "Serial 12",
                         "&Annuler", "Enregistrer", "Type :", "Erreur", "Oui", "Avertissement", "Error"}));
  window.value.setText(T("Error"));
  Translation::SetLanguage(Translation::Spanish);
  EXPECT_EQ(window.exit->text(), "Salir");
  EXPECT_EQ(window.value.text(), "Error");
  window.value.setText(T("Warning"));
  Translation::SetLanguage(Translation::English);
  EXPECT_EQ(window.Texts(), English);
}

TEST(Translation, LeavesWindowsWithoutDictionaryAsWritten) {
  Translation::SetLanguage(Translation::French);
  Window window(WindowBehaviour::Texts::AsWritten);
  EXPECT_EQ(window.exit->text(), "Exit");
  Translation::SetLanguage(-1);
  EXPECT_EQ(Translation::CurrentLanguage(), Translation::Native);
}

TEST(Translation, WritesDatesAsTheLanguageDoes) {
  const QDate date(2024, 3, 9);
  const QTime time(15, 4, 5);
  struct Case {
    int language;
    QString date, time;
  };
  for (const auto& expected :
       {Case{Translation::Native, "3/9/2024", "3:04:05 PM"}, Case{Translation::French, "09/03/2024", "15:04:05"}}) {
    Translation::SetLanguage(expected.language);
    EXPECT_EQ(Translation::FormatDate(date), expected.date);
    EXPECT_EQ(Translation::FormatTime(time), expected.time);
  }
  Translation::SetLanguage(0);
}

}  // namespace
