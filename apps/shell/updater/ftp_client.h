#pragma once

#include <QByteArray>
#include <QDateTime>
#include <QString>
#include <atomic>
#include <memory>
#include <optional>
#include <vector>

class QIODevice;

struct FtpServer {
  QString site;  // host, or host:port
  QString user, password;
  QString certificate;  // file with the authority's certificate; empty: those of this machine
  bool encrypted = true;
};

// A name as the server spells it. LIST tells neither an exact time nor, on every server, the size.
struct RemoteEntry {
  QByteArray name;
  enum Kind { File, Folder, Link } kind = File;
  qint64 size = -1;
  QDateTime modified = {};
};

// One connection to the update server. Its calls wait for the server, so they belong on a thread of their own; each
// gives up when nothing has arrived for half a minute.
class FtpClient {
 public:
  // Of all its listings together, so that neither an endless one nor folders that lead in a circle go on for ever.
  static constexpr qint64 MostNames = 10'000;

  explicit FtpClient(const FtpServer& server);

  bool Connect();
  // Folders and files are named from the login's start folder on; that itself is empty.
  std::optional<std::vector<RemoteEntry>> List(const QByteArray& folder);
  bool ListedTooMuch() const { return names_ > MostNames; }
  // True when exactly `size` bytes arrived and the server confirmed the end.
  bool Download(const QByteArray& file, qint64 size, QIODevice& target);

  void Stop() { stop_ = true; }  // from any thread; the running call ends at once and no later one begins
  bool IsStopped() const { return stop_; }
  qint64 Received() const { return received_; }   // bytes of the running call, from any thread
  QString Error() const { return error_; }        // of the last call that failed
  const char* Advice() const { return advice_; }  // what to do about that, in English; may be empty

 private:
  struct Transfer;
  bool Run(const QByteArray& path, Transfer& transfer, const char* command = nullptr);
  int Perform();
  std::optional<QByteArray> ReadListing(const QByteArray& path, const char* command);
  void AskTimeAndSize(const QByteArray& folder, RemoteEntry& file);

  std::atomic<bool> stop_ = false;
  std::atomic<qint64> received_ = 0;
  QByteArray site_;
  std::unique_ptr<void, void (*)(void*)> connections_, curl_;
  bool knowsMlsd_ = true;
  qint64 names_ = 0;
  QString error_;
  const char* advice_ = "";
};

// What the two kinds of listing hold, without "." and "..".
std::vector<RemoteEntry> ParseMlsd(const QByteArray& lines);
std::vector<RemoteEntry> ParseList(const QByteArray& lines);
