#pragma once

#include <QObject>
#include <QString>

// "Brevilt.Report": texts for the system report, with CR LF line ends.
class SuiteReport : public QObject {
  Q_OBJECT

 public:
  // The installed adapters as their INI files describe them, with their drivers' versions.
  Q_INVOKABLE QString GetAllRp1210Info();
  // The versions of the suite's programs and libraries, as far as they are installed.
  Q_INVOKABLE QString GetHDAppVersionInfo();
};
