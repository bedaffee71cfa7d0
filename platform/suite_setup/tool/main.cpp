#include <termios.h>
#include <unistd.h>

#include <csignal>
#include <cstdio>
#include <iostream>

#include "platform/access_pairs/access_pairs.h"
#include "platform/root.h"
#include "platform/suite_setup/setup.h"

namespace {

constexpr char Usage[] =
    "suite-setup                        sets the suite's folder up\n"
    "For the access lock of the bus suspension program:\n"
    "suite-setup --add-pair ID          adds a customer ID; its password is read from standard input\n"
    "suite-setup --calibration-only ID  limits this ID, and no other, to keying in calibration values\n"
    "suite-setup --remove-pair ID       removes the ID with all its passwords";

termios shown{};

void ShowAgainAndEnd(int signal) {
  tcsetattr(STDIN_FILENO, TCSAFLUSH, &shown);
  std::signal(signal, SIG_DFL);
  std::raise(signal);
}

// A terminal doesn't show it.
QString ReadPassword() {
  const bool isTerminal = tcgetattr(STDIN_FILENO, &shown) == 0;
  if (isTerminal) {
    for (const int signal : {SIGINT, SIGQUIT, SIGTERM}) std::signal(signal, ShowAgainAndEnd);
    termios hidden = shown;
    hidden.c_lflag = (hidden.c_lflag & ~ECHO) | ECHONL;
    tcsetattr(STDIN_FILENO, TCSANOW, &hidden);
    std::fputs("Password: ", stderr);
  }
  std::string line;
  std::getline(std::cin, line);
  if (isTerminal) tcsetattr(STDIN_FILENO, TCSANOW, &shown);
  return QString::fromStdString(line).trimmed();
}

int End(const QString& failure, const QString& success) {
  std::fprintf(failure.isEmpty() ? stdout : stderr, "%s\n", qPrintable(failure.isEmpty() ? success : failure));
  return failure.isEmpty() ? 0 : 1;
}

}  // namespace

int main(int argc, char** argv) {
  if (argc == 1) return End(SetUpSuite(), "The suite is set up in " + SuiteRoot::Path());
  const QString option = argc == 3 ? argv[1] : "", id = argv[argc - 1];
  if (option == "--add-pair") return End(AccessPairs::Add(id, ReadPassword()), "The pair is added.");
  if (option == "--calibration-only")
    return End(AccessPairs::MarkCalibrationOnly(id), "The customer ID is limited to calibration values.");
  if (option == "--remove-pair") return End(AccessPairs::Remove(id), "The customer ID is removed.");
  return End(Usage, {});
}
