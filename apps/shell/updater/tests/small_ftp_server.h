#pragma once

#include <arpa/inet.h>
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <QByteArray>
#include <map>
#include <thread>

inline sockaddr_in Loopback(int port = 0) {
  sockaddr_in address{};
  address.sin_family = AF_INET;
  address.sin_port = htons(uint16_t(port));
  address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
  return address;
}

// A socket that listens on a free port of the loopback address.
struct Listener {
  int socket = ::socket(AF_INET, SOCK_STREAM, 0);
  int port;

  Listener() {
    auto address = Loopback();
    socklen_t length = sizeof address;
    bind(socket, reinterpret_cast<sockaddr*>(&address), length);
    getsockname(socket, reinterpret_cast<sockaddr*>(&address), &length);
    port = ntohs(address.sin_port);
    listen(socket, 1);
  }
  ~Listener() { close(socket); }
};

// Serves one client after the other without encryption, and does wrong what it is told to.
class SmallFtpServer {
 public:
  struct File {
    QByteArray content;
    QByteArray ending = "226 Done.";  // what it says after the content
    bool endless = false;             // sends the content again and again
  };
  // Both by their path from the start folder on; that itself is "". A file "Folder/" is that folder's listing.
  SmallFtpServer(std::map<QByteArray, QByteArray> folders, std::map<QByteArray, File> files)
      : folders_(std::move(folders)), files_(std::move(files)), thread_([this] {
          while ((client_ = accept(listener_.socket, nullptr, nullptr)) >= 0) Serve();
        }) {}
  ~SmallFtpServer() {
    shutdown(listener_.socket, SHUT_RDWR);
    thread_.join();
  }
  int Port() const { return listener_.port; }

 private:
  void Say(const QByteArray& reply) {
    const auto line = reply + "\r\n";
    send(client_, line.data(), size_t(line.size()), MSG_NOSIGNAL);
  }

  void Send(const File& file) {
    Say("150 Here it comes.");
    const int connection = accept(data_->socket, nullptr, nullptr);
    do {
      if (send(connection, file.content.data(), size_t(file.content.size()), MSG_NOSIGNAL) < 0) break;
    } while (file.endless);
    close(connection);
    Say(file.ending);
  }

  void Answer(const QByteArray& command, const QByteArray& argument) {
    if (command == "CWD") {
      const auto folder = argument.startsWith('/') ? argument.mid(1)
                          : folder_.isEmpty()      ? argument
                                                   : folder_ + '/' + argument;
      if (!folders_.contains(folder)) return Say("550 No such folder.");
      folder_ = folder;
      return Say("250 Changed.");
    }
    const auto path = folder_.isEmpty() ? argument : folder_ + '/' + argument;
    if (command == "USER") return Say("230 Welcome.");
    if (command == "PWD") return Say("257 \"/\"");
    if (command == "TYPE") return Say("200 As you like.");
    if (command == "EPSV") {
      data_ = std::make_unique<Listener>();
      return Say("229 Entering (|||" + QByteArray::number(data_->port) + "|)");
    }
    if (command == "MLSD") return Send(files_.contains(path) ? files_[path] : File{folders_[folder_]});
    if (command == "RETR" && files_.contains(path)) return Send(files_[path]);
    Say(command == "RETR" ? "550 No such file." : "502 Not known here.");
  }

  void Serve() {
    folder_.clear();
    Say("220 Ready.");
    QByteArray line;
    for (char c; recv(client_, &c, 1, 0) == 1;) {
      line += c;
      if (c != '\n') continue;
      const auto words = line.trimmed();
      const auto end = words.indexOf(' ');
      Answer(end < 0 ? words : words.left(end), end < 0 ? QByteArray() : words.mid(end + 1));
      line.clear();
    }
    close(client_);
  }

  std::map<QByteArray, QByteArray> folders_;
  std::map<QByteArray, File> files_;
  QByteArray folder_;
  Listener listener_;
  std::unique_ptr<Listener> data_;
  int client_ = -1;
  std::thread thread_;
};
