#pragma once

#include <sys/wait.h>
#include <unistd.h>

#include <functional>
#include <vector>

// Runs a function in several processes at once; whether all of them returned true.
inline bool InProcesses(int count, const std::function<bool(int process)>& run) {
  std::vector<pid_t> children;
  for (int process = 0; process < count; ++process) {
    const pid_t child = fork();
    if (child == 0) _exit(run(process) ? 0 : 1);
    children.push_back(child);
  }
  bool all = true;
  for (const pid_t child : children) {
    int status = -1;
    all &= child > 0 && waitpid(child, &status, 0) == child && status == 0;
  }
  return all;
}
