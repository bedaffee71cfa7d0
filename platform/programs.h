#pragma once

#include <QString>
#include <QStringList>
#include <optional>

enum class StartResult { Started = 0, FileMissing = 1, NotRegistered = 2, Failed = 3 };

// Programs are registered under their file name ("ZID.eve"), letter case ignored, with their path and the folder of
// their manuals and pages.
namespace Programs {

bool Register(const QString& name, const QString& file, const QString& folder);
QString RegisteredFile(const QString& name);    // empty when it isn't registered
QString RegisteredFolder(const QString& name);  // its "Path" value

// From now on no started program inherits what this one has open, but for its standard channels: drivers leave their
// adapters' handles open to that. All functions here see to it themselves.
void WithholdDescriptors();

// Starts without a shell and doesn't wait.
StartResult Start(const QString& name, const QStringList& arguments = {});
StartResult StartFile(const QString& file, const QStringList& arguments = {});

// Runs a program while the calling window stays alive; its exit code, or nothing when it couldn't start or crashed.
std::optional<int> RunAndWait(const QString& file, const QStringList& arguments = {});

}  // namespace Programs

// Held by the first instance of a program that runs on this computer in this suite root.
class SingleInstance {
 public:
  explicit SingleInstance(const QString& program);
  ~SingleInstance();
  SingleInstance(const SingleInstance&) = delete;
  SingleInstance& operator=(const SingleInstance&) = delete;

  bool IsFirst() const { return isFirst_; }

 private:
  const int file_;
  const bool isFirst_;
};
