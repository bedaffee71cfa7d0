#pragma once

// Keeps other processes and threads from writing settings and INI files of this suite root while it lives. A thread may
// hold several.
class RootLock {
 public:
  RootLock();
  ~RootLock();
  RootLock(const RootLock&) = delete;
  RootLock& operator=(const RootLock&) = delete;

  explicit operator bool() const;
};
