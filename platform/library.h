#pragma once

#include <QString>
#include <memory>

// A library loaded by name: "X.dll" finds X.so among the suite's own libraries, in the program folder, among the
// drivers of the system folder, then on the loader's path. A name with a path separator is refused.
// For a driver that has no file in these folders, its X.INI may name a "StandIn". Only the simulator's INI files do, so
// it never answers under a real adapter's name.
class Library {
 public:
  Library() = default;
  explicit Library(const QString& name);

  // The file that a name finds in the suite's folders, without loading it; empty when there is none.
  static QString Locate(const QString& name);

  explicit operator bool() const { return handle_ != nullptr; }
  QString File() const;  // the path that was loaded

  // Finds "Name" and decorated names such as "_Name@12"; null when there is none.
  void* Find(const char* name) const;
  template <class Function>
  Function* Find(const char* name) const {
    return reinterpret_cast<Function*>(Find(name));
  }

 private:
  std::shared_ptr<void> handle_;  // drivers unload with the last copy
};
