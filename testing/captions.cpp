#include <gtest/gtest.h>

#include <QAbstractButton>
#include <QComboBox>
#include <QGroupBox>
#include <QLabel>
#include <QLayout>
#include <QLineEdit>
#include <QMenuBar>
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

// Entries whose access key an earlier one of their menu has, by the two.
using Clashes = std::map<std::pair<const QAction*, const QAction*>, QString>;
Clashes SharedKeys(const QWidget& window) {
  Clashes clashes;
  for (const auto* menu : window.findChildren<QWidget*>()) {
    if (!qobject_cast<const QMenu*>(menu) && !qobject_cast<const QMenuBar*>(menu)) continue;
    std::map<QKeySequence, const QAction*> owners;
    for (const auto* entry : menu->actions())
      if (const auto key = QKeySequence::mnemonic(entry->text());
          !key.isEmpty() && (entry->isVisible() || entry->menu()))
        if (const auto [owner, isFree] = owners.emplace(key, entry); !isFree)
          clashes[{owner->second, entry}] = owner->second->text() + " / " + entry->text();
  }
  return clashes;
}

}  // namespace

void ExpectNothingCut(QWidget& window) {
  // What a window has set as it is written isn't meant to be looked up.
  const QScopedValueRollback unheard(Translation::lookedUp, {});
  const int own = Translation::CurrentLanguage();
  const auto size = window.size();
  Translation::SetLanguage(Translation::English);
  const auto sharedInEnglish = SharedKeys(window);
  for (const int language : {int(Translation::French), int(Translation::Spanish), own}) {
    Translation::SetLanguage(language);
    window.resize(size);
    for (int level = 0; level < 5; ++level) QCoreApplication::sendPostedEvents(nullptr, QEvent::LayoutRequest);
    const auto where = window.windowTitle().toStdString() + ", language " + std::to_string(language);
    for (const auto& [entries, texts] : SharedKeys(window))
      EXPECT_TRUE(sharedInEnglish.contains(entries)) << "one access key: " << texts.toStdString() << ", " << where;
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
