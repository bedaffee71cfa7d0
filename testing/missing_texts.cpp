#include "testing/missing_texts.h"

#include <QCoreApplication>
#include <QFile>
#include <QRegularExpression>
#include <QTranslator>

#include "apps/common/translation.h"

namespace {

// Numbers, units, abbreviations and names are the same in every language.
bool NeedsTranslation(QString text) {
  static const QRegularExpression same(
      R"(\b(Halvane|Vandrel|Vidirad|Zeder|Trailer NKT|AddOn|Plus|Aux|Bit|mph|psi|bar|kph|rpm|lbs|lbf)\b)"),
      word("[A-Za-z][a-z]{2}");
  return text.remove('&').remove(same).contains(word);
}

// The program or library whose tests these are.
QByteArray TestedCode() {
  const auto folder = QCoreApplication::applicationDirPath();
  const auto name = QCoreApplication::applicationName().remove("_tests");
  for (const auto& candidate : {name, "lib" + name + ".a"})
    if (QFile file(folder + '/' + candidate); file.open(QFile::ReadOnly)) return file.readAll();
  ADD_FAILURE() << "The tested code of " << name.toStdString() << " isn't there.";
  return {};
}

}  // namespace

void MissingTexts::OnTestStart(const ::testing::TestInfo&) {
  Translation::lookedUp = [this](const QString& english) { lookedUp_ << english; };
}

void MissingTexts::OnTestEnd(const ::testing::TestInfo&) {
  Translation::lookedUp = {};
  for (const char* language : {"fr", "es"}) {
    QTranslator dictionary;
    ASSERT_TRUE(dictionary.load(QString(":/i18n/suite_%1.qm").arg(language)));
    const auto has = [&dictionary](const QString& text) {
      return !dictionary.translate("suite", text.toUtf8()).isEmpty();
    };
    QSet<QString> tips;  // that Qt makes of an entry's caption
    for (const auto& text : lookedUp_)
      if (has(text)) tips << QString(text).remove('&').remove("...").trimmed();
    for (const auto& text : lookedUp_ - tips) {
      if (has(text) || has(QString(text).remove('&')) || !NeedsTranslation(text)) continue;
      static const auto code = TestedCode();
      if (code.contains('\0' + text.toUtf8() + '\0'))
        ADD_FAILURE() << "Not in the dictionary " << language << ": \"" << text.toStdString() << '"';
    }
  }
  lookedUp_.clear();
}
