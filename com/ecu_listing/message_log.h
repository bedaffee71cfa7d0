#pragma once

#include <QSharedMemory>
#include <QString>
#include <fstream>
#include <memory>
#include <string>

// The latest lines for other programs, in shared memory of the size of this.
struct SharedMessageRing {
  static constexpr uint32_t Lines = 500, LineSize = 4096;
  char lines[Lines][LineSize];  // each with a zero behind it
  uint32_t lengths[Lines];
  uint32_t newest, oldest;

  void Add(const std::string& line);
};

// Adds lines to a text file and to a ring. Either may be missing.
class MessageLog {
 public:
  bool Open(const QString& file, const QString& ringName);  // false when one of them can't be written
  void Close();                                             // the ring stays until the next Open
  bool IsOpen() const { return isOpen_; }
  bool HasRingName() const { return hasRingName_; }
  void Write(const std::string& line);

 private:
  bool isOpen_ = false, hasRingName_ = false;
  std::ofstream file_;
  std::unique_ptr<QSharedMemory> memory_;
};
