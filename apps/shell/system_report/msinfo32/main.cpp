#include <QCoreApplication>
#include <QSaveFile>

#include "apps/shell/system_report/msinfo32/information.h"

// msinfo32 /report FILE /categories +systemsummary
int main(int argc, char** argv) {
  const QCoreApplication application(argc, argv);
  const auto arguments = application.arguments();
  const auto after = [&](const QString& option) { return arguments.value(arguments.indexOf(option) + 1); };
  if (!arguments.contains("/report") || !arguments.contains("/categories")) {
    qCritical("msinfo32 /report FILE /categories +systemsummary|+components|+resources");
    return 2;
  }
  QSaveFile file(after("/report"));
  if (!file.open(QIODevice::WriteOnly)) return 1;
  file.write(DescribeSystem(SystemInfo::Get(), after("/categories").remove('+')).toUtf8());
  return file.flush() && file.commit() ? 0 : 1;
}
