#pragma once

#include <functional>
#include <memory>
#include <optional>

#include "apps/framework/link/link.h"
#include "apps/framework/link/program.h"
#include "platform/window_messages.h"

// The program's one connection to its control unit through the adapter that is set for the suite. It keeps what
// link.h tells, and sends what is owed.
class Connection {
 public:
  explicit Connection(const Program& program);
  ~Connection();

  struct Failure {
    int code;
    QString text;
    bool isOfProtocol = false;  // the text says what to do; neither driver nor cable is to blame
  };
  // Closes an open connection first. Takes up to some seconds, while the windows live. After a failure nothing is
  // open. The codes that the link library posts go to `notify`.
  std::optional<Failure> Open(std::function<void(int code)> notify);
  void Close();
  bool IsOpen() const { return messages_ != nullptr; }
  bool IsSilent() const;  // the control unit hasn't told what it is

 private:
  int Connect(const QByteArray& protocol, const QByteArray& vendor, int16_t device) const;
  void Hear(int code);

  const Program& program_;
  bool isLost_ = false;  // as the library has last told
  std::unique_ptr<MessageWindow> messages_;
};

// The library's text for a status code.
QString LinkErrorText(int code);
