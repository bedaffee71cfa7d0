#include <cstdio>

#include "platform/root.h"
#include "platform/suite_setup/setup.h"

int main() {
  const QString failure = SetUpSuite();
  if (!failure.isEmpty()) {
    std::fprintf(stderr, "%s\n", failure.toLocal8Bit().constData());
    return 1;
  }
  std::printf("The suite is set up in %s\n", SuiteRoot::Path().toLocal8Bit().constData());
}
