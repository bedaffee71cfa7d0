#include <gtest/gtest.h>

#include <QAbstractButton>
#include <QComboBox>
#include <QGroupBox>
#include <QLabel>
#include <QLayout>
#include <QLineEdit>
#include <QMenuBar>
#include <QRadioButton>
#include <QScopedValueRollback>

#include "apps/common/translation.h"
#include "testing/windows.h"

namespace {

constexpr QSize Room(1366, 768 - 60);  // less a title bar and a task bar

// The text of a widget that has no room for it.
QString CutText(const QWidget* widget) {
  if (const auto* label = qobject_cast<const QLabel*>(widget)) {
    const bool isCut = label->wordWrap() ? label->heightForWidth(label->width()) > label->height()
                                         : label->sizeHint().width() > label->width();
    return isCut ? label->text() : QString();
  }
  if (const auto* button = qobject_cast<const QAbstractButton*>(widget))
    return button->minimumSizeHint().width() > button->width() ? button->text() : QString();
  if (const auto* frame = qobject_cast<const QGroupBox*>(widget))
    return frame->fontMetrics().horizontalAdvance(frame->title()) > frame->width() ? frame->title() : QString();
  if (const auto* box = qobject_cast<const QLineEdit*>(widget); box && box->isReadOnly() && !box->text().contains('/'))
    return box->fontMetrics().horizontalAdvance(box->text().trimmed()) + 6 > box->width() ? box->text() : QString();
  if (const auto* list = qobject_cast<const QComboBox*>(widget))
    return list->fontMetrics().horizontalAdvance(list->currentText()) + 24 > list->width() ? list->currentText()
                                                                                           : QString();
  return {};
}

// Entries whose access key an earlier one of their menu has, and such buttons of the window, by the two.
using Clashes = std::map<std::pair<const QObject*, const QObject*>, QString>;
Clashes SharedKeys(const QWidget& window) {
  Clashes clashes;
  std::map<std::pair<const QWidget*, QKeySequence>, const QObject*> owners;
  const auto add = [&](const QWidget* place, const QObject* control) {
    const auto text = control->property("text").toString();
    if (const auto key = QKeySequence::mnemonic(text); !key.isEmpty())
      if (const auto [owner, isFree] = owners.emplace(std::pair(place, key), control); !isFree)
        clashes[{owner->second, control}] = owner->second->property("text").toString() + " / " + text;
  };
  for (const auto* widget : window.findChildren<QWidget*>()) {
    if (qobject_cast<const QAbstractButton*>(widget) && widget->window() == &window && widget->isVisible())
      add(&window, widget);
    if (qobject_cast<const QMenu*>(widget) || qobject_cast<const QMenuBar*>(widget))
      for (const auto* entry : widget->actions())
        if (entry->isVisible() || entry->menu()) add(widget, entry);
  }
  return clashes;
}

// The English access keys of the buttons that end something. A technician's hand knows them in every language.
struct EndingKeys {
  QSet<QKeySequence> keys;
  QList<const QAbstractButton*> others;
};
EndingKeys FindEndingKeys(const QWidget& window) {
  static const QStringList Ends = {"Stop", "Close", "Cancel", "Exit", "Abort"};
  EndingKeys found;
  for (const auto* button : window.findChildren<QAbstractButton*>()) {
    if (button->window() != &window || qobject_cast<const QRadioButton*>(button)) continue;
    if (!Ends.contains(button->text().remove('&').trimmed()))
      found.others << button;
    else if (!button->shortcut().isEmpty())
      found.keys << button->shortcut();
  }
  return found;
}

}  // namespace

void ExpectNothingCut(QWidget& window) {
  // What a window has set as it is written isn't meant to be looked up.
  const QScopedValueRollback unheard(Translation::lookedUp, {});
  const int own = Translation::CurrentLanguage();
  const auto size = window.size();
  Translation::SetLanguage(Translation::English);
  const auto sharedInEnglish = SharedKeys(window);
  const auto ending = FindEndingKeys(window);
  for (const int language : {int(Translation::French), int(Translation::Spanish), own}) {
    Translation::SetLanguage(language);
    window.resize(size);
    for (int level = 0; level < 5; ++level) QCoreApplication::sendPostedEvents(nullptr, QEvent::LayoutRequest);
    const auto where = window.windowTitle().toStdString() + ", language " + std::to_string(language);
    for (const auto& [entries, texts] : SharedKeys(window))
      EXPECT_TRUE(sharedInEnglish.contains(entries)) << "one access key: " << texts.toStdString() << ", " << where;
    const bool isTranslated = language == Translation::French || language == Translation::Spanish;
    for (const auto* button : ending.others)
      EXPECT_FALSE(isTranslated && ending.keys.contains(button->shortcut()))
          << button->text().toStdString() << " has the English key of a button that ends something, " << where;
    const auto least = window.minimumSize();
    EXPECT_TRUE(least.width() <= Room.width() && least.height() <= Room.height())
        << where << ": needs " << least.width() << " x " << least.height();
    for (const auto* widget : window.findChildren<QWidget*>())
      if (widget->window() == &window && widget->isVisible()) {
        EXPECT_EQ(CutText(widget).toStdString(), "") << where;
      }
  }
  window.resize(size);
}
