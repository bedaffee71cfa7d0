#pragma once

#include <QDateTime>
#include <QString>
#include <QStringList>
#include <functional>

class QWidget;

// The languages of the suite, in the order of their setting. Constructors and tables hold the English texts.
namespace Translation {

enum Language { Native, French, English, Spanish };

void SetLanguage(int index);  // an index without a language counts as 0; open windows follow
int CurrentLanguage();
QStringList LanguageNames();

// Translates captions, menus and tips of a window from their English texts, which it keeps.
void TranslateWidget(QWidget* window);

QString FormatDate(const QDate& date);
QString FormatTime(const QTime& time);
QString FormatLongDate(const QDate& date);   // with the month's name
QString FormatShortTime(const QTime& time);  // without seconds

// Set by tests: hears of each text that is looked up, in any language.
extern std::function<void(const QString& english)> lookedUp;

}  // namespace Translation

// The text in the current language; an unknown one stays English.
QString T(const QString& english);
// T() of a pattern with its placeholder "%0:s" replaced.
QString Fill(const QString& pattern, const QString& value);
