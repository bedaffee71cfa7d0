#include "apps/common/translation.h"

#include <QAbstractButton>
#include <QAction>
#include <QApplication>
#include <QComboBox>
#include <QEvent>
#include <QGroupBox>
#include <QLabel>
#include <QLineEdit>
#include <QListWidget>
#include <QLocale>
#include <QMenu>
#include <QRegularExpression>
#include <QTabWidget>
#include <QTableWidget>
#include <QTranslator>
#include <QTreeWidget>
#include <memory>
#include <mutex>

namespace {

struct LanguageRow {
  const char *name, *dictionary, *date, *time;
  QLocale::Language months = QLocale::English;
  const char *longDate = "MMMM d, yyyy", *shortTime = "h:mm AP";
};
constexpr LanguageRow Languages[] = {
    {"Native", nullptr, "M/d/yyyy", "h:mm:ss AP"},
    {"French", ":/i18n/suite_fr.qm", "dd/MM/yyyy", "HH:mm:ss", QLocale::French, "d MMMM yyyy", "HH:mm"},
    {"English", nullptr, "M/d/yyyy", "h:mm:ss AP"},
    {"Spanish", ":/i18n/suite_es.qm", "dd/MM/yyyy", "H:mm:ss", QLocale::Spanish, "d 'de' MMMM 'de' yyyy", "H:mm"},
};

int current = Translation::Native;
std::unique_ptr<QTranslator> dictionary;

// English texts by what T() made of them, so that texts set while a window runs find their way back. Those of the
// former language count only while windows change over.
QHash<QString, QString> originals, formerOriginals;
std::mutex mutex;  // long calls translate their texts, too

QString EnglishOf(const QString& shown) {
  const std::lock_guard lock(mutex);
  return formerOriginals.value(shown, originals.value(shown, shown));
}

QString LookUp(const QString& english) {
  if (!dictionary || english.isEmpty()) return english;
  auto text = dictionary->translate("suite", english.toUtf8());
  // "&Print" without an entry of its own is served by "Print", and keeps an access key.
  static const QRegularExpression accessKey("&(\\w)");
  if (const auto key = accessKey.match(english); text.isEmpty() && key.hasMatch()) {
    text = dictionary->translate("suite", QString(english).remove('&').toUtf8());
    if (!text.isEmpty())
      text.insert(std::max<qsizetype>(0, text.indexOf(key.captured(1), 0, Qt::CaseInsensitive)), '&');
  }
  return text.isEmpty() ? english : text;
}

// The translation of a shown text. `memory` keeps its English form and what was last shown; a text that differs from
// it was set anew.
QString Renew(const QString& shown, QVariant& memory) {
  auto texts = memory.toStringList();
  if (texts.size() != 2 || texts[1] != shown) texts = {EnglishOf(shown), shown};
  texts[1] = T(texts[0]);
  memory = texts;
  return texts[1];
}

void RenewProperty(QObject* object, const char* name) {
  const auto shown = object->property(name).toString();
  if (shown.isEmpty()) return;
  const auto memoryName = QByteArray("english_") + name;
  auto memory = object->property(memoryName);
  const auto text = Renew(shown, memory);
  object->setProperty(memoryName, memory);
  if (text != shown) object->setProperty(name, text);
}

constexpr int EnglishRole = Qt::UserRole + 0x4000;

template <class Item>
void RenewItem(Item* item) {
  if (!item || item->text().isEmpty()) return;
  auto memory = item->data(EnglishRole);
  const auto text = Renew(item->text(), memory);
  item->setData(EnglishRole, memory);
  if (text != item->text()) item->setText(text);
}

void RenewTable(QTableWidget* table) {
  for (int column = 0; column < table->columnCount(); ++column) RenewItem(table->horizontalHeaderItem(column));
  for (int row = 0; row < table->rowCount(); ++row) {
    RenewItem(table->verticalHeaderItem(row));
    for (int column = 0; column < table->columnCount(); ++column) RenewItem(table->item(row, column));
  }
}

void RenewTree(QTreeWidget* tree) {
  const auto renew = [tree](QTreeWidgetItem* item) {
    for (int column = 0; column < tree->columnCount(); ++column) {
      auto memory = item->data(column, EnglishRole);
      const auto text = Renew(item->text(column), memory);
      item->setData(column, EnglishRole, memory);
      if (text != item->text(column)) item->setText(column, text);
    }
  };
  renew(tree->headerItem());
  for (QTreeWidgetItemIterator item(tree); *item; ++item) renew(*item);
}

void RenewComboBox(QComboBox* box) {
  for (int index = 0; index < box->count(); ++index) {
    auto memory = box->itemData(index, EnglishRole);
    const auto text = Renew(box->itemText(index), memory);
    box->setItemData(index, memory, EnglishRole);
    if (text != box->itemText(index)) box->setItemText(index, text);
  }
}

void RenewTabs(QTabWidget* tabs) {
  for (int index = 0; index < tabs->count(); ++index) {
    auto memory = tabs->widget(index)->property("english_tab");
    const auto text = Renew(tabs->tabText(index), memory);
    tabs->widget(index)->setProperty("english_tab", memory);
    if (text != tabs->tabText(index)) tabs->setTabText(index, text);
  }
}

void RenewWidget(QWidget* widget) {
  for (const char* name : {"windowTitle", "toolTip", "statusTip"}) RenewProperty(widget, name);
  if (auto* edit = qobject_cast<QLineEdit*>(widget)) {
    RenewProperty(edit, "placeholderText");
    if (edit->isReadOnly()) RenewProperty(edit, "text");
  } else if (qobject_cast<QLabel*>(widget) || qobject_cast<QAbstractButton*>(widget)) {
    RenewProperty(widget, "text");
  } else if (qobject_cast<QGroupBox*>(widget) || qobject_cast<QMenu*>(widget)) {
    RenewProperty(widget, "title");
  } else if (auto* table = qobject_cast<QTableWidget*>(widget)) {
    RenewTable(table);
  } else if (auto* tree = qobject_cast<QTreeWidget*>(widget)) {
    RenewTree(tree);
  } else if (auto* list = qobject_cast<QListWidget*>(widget)) {
    for (int row = 0; row < list->count(); ++row) RenewItem(list->item(row));
  } else if (auto* box = qobject_cast<QComboBox*>(widget)) {
    RenewComboBox(box);
  } else if (auto* tabs = qobject_cast<QTabWidget*>(widget)) {
    RenewTabs(tabs);
  }
}

const LanguageRow& Row() { return Languages[current]; }

}  // namespace

namespace Translation {

void SetLanguage(int index) {
  current = index >= 0 && index < int(std::size(Languages)) ? index : int(Native);
  std::unique_ptr<QTranslator> texts;
  if (Row().dictionary) {
    texts = std::make_unique<QTranslator>();
    if (!texts->load(Row().dictionary)) texts.reset();
  }
  {
    const std::lock_guard lock(mutex);
    dictionary.swap(texts);
    formerOriginals.swap(originals);
    originals.clear();
  }
  texts.reset();  // tells the windows as well, so before they are told here
  if (!qobject_cast<QApplication*>(QCoreApplication::instance())) return;
  // Installed for the few texts of Qt's own dialogs. Windows are told here, once, and before this returns.
  if (dictionary) QCoreApplication::installTranslator(dictionary.get());
  QCoreApplication::removePostedEvents(nullptr, QEvent::LanguageChange);
  for (auto* window : QApplication::topLevelWidgets()) {
    QEvent change(QEvent::LanguageChange);
    QCoreApplication::sendEvent(window, &change);
  }
  const std::lock_guard lock(mutex);
  formerOriginals.clear();
}

std::function<void(const QString&)> lookedUp;

int CurrentLanguage() { return current; }

QStringList LanguageNames() {
  QStringList names;
  for (const auto& row : Languages) names << row.name;
  return names;
}

void TranslateWidget(QWidget* window) {
  RenewWidget(window);
  for (auto* widget : window->findChildren<QWidget*>())
    if (widget->window() == window->window() || qobject_cast<QMenu*>(widget)) RenewWidget(widget);
  for (auto* action : window->findChildren<QAction*>())
    for (const char* name : {"text", "toolTip", "statusTip"}) RenewProperty(action, name);
}

QString FormatDate(const QDate& date) { return QLocale::c().toString(date, Row().date); }
QString FormatTime(const QTime& time) { return QLocale::c().toString(time, Row().time); }
QString FormatLongDate(const QDate& date) { return QLocale(Row().months).toString(date, Row().longDate); }
QString FormatShortTime(const QTime& time) { return QLocale::c().toString(time, Row().shortTime); }

}  // namespace Translation

QString T(const QString& english) {
  const std::lock_guard lock(mutex);
  if (Translation::lookedUp) Translation::lookedUp(english);
  const auto text = LookUp(english);
  if (text != english) originals.insert(text, english);
  return text;
}

QString Fill(const QString& pattern, const QString& value) { return T(pattern).replace("%0:s", value); }
