#include "apps/shell/updater/ftp_client.h"

#include <curl/curl.h>

#include <QBuffer>
#include <QRegularExpression>
#include <QTimeZone>

namespace {

constexpr long PatienceSeconds = 30;

QByteArray Encoded(const QByteArray& path) { return path.toPercentEncoding("/"); }

const char* AdviceFor(int result) {
  if (result == CURLE_USE_SSL_FAILED)
    return "The server offers no encryption. PlainFTP=1 in HAL_DUR.INI allows that; login and files can then be read "
           "and changed on their way.";
  if (result == CURLE_PEER_FAILED_VERIFICATION || result == CURLE_SSL_CACERT_BADFILE)
    return "The server could not prove its name. If it has a certificate of its own, name that file as Certificate in "
           "HAL_DUR.INI.";
  return "";
}

}  // namespace

struct FtpClient::Transfer {
  QIODevice* target = nullptr;  // none: what arrives isn't wanted
  qint64 limit = -1;            // more bytes than these end the transfer
  qint64 received = 0;
  QByteArray reply = {};  // the server's last words

  static size_t Write(char* data, size_t, size_t size, void* self) {
    auto& transfer = *static_cast<Transfer*>(self);
    transfer.received += qint64(size);
    if (transfer.limit >= 0 && transfer.received > transfer.limit) return 0;
    return !transfer.target || transfer.target->write(data, qint64(size)) == qint64(size) ? size : 0;
  }
  static size_t Reply(char* data, size_t, size_t size, void* self) {
    static_cast<Transfer*>(self)->reply = QByteArray(data, qsizetype(size)).trimmed();
    return size;
  }
};

FtpClient::FtpClient(const FtpServer& server)
    : site_(server.site.toUtf8()),
      connections_(curl_multi_init(), [](void* multi) { curl_multi_cleanup(multi); }),
      curl_(curl_easy_init(), curl_easy_cleanup) {
  auto* curl = curl_.get();
  curl_easy_setopt(curl, CURLOPT_PROTOCOLS_STR, "ftp");
  curl_easy_setopt(curl, CURLOPT_NOSIGNAL, 1L);
  if (!server.user.isEmpty()) {
    curl_easy_setopt(curl, CURLOPT_USERNAME, server.user.toUtf8().constData());
    curl_easy_setopt(curl, CURLOPT_PASSWORD, server.password.toUtf8().constData());
  }
  // Both connections are encrypted, and the server has to prove its name. Without a tunnel a proxy would get the login
  // and fetch the files itself.
  curl_easy_setopt(curl, CURLOPT_USE_SSL, long(server.encrypted ? CURLUSESSL_ALL : CURLUSESSL_NONE));
  curl_easy_setopt(curl, CURLOPT_HTTPPROXYTUNNEL, 1L);
  if (!server.certificate.isEmpty()) curl_easy_setopt(curl, CURLOPT_CAINFO, server.certificate.toUtf8().constData());
  curl_easy_setopt(curl, CURLOPT_CONNECTTIMEOUT, PatienceSeconds);
  curl_easy_setopt(curl, CURLOPT_SERVER_RESPONSE_TIMEOUT, PatienceSeconds);
  curl_easy_setopt(curl, CURLOPT_LOW_SPEED_LIMIT, 1L);
  curl_easy_setopt(curl, CURLOPT_LOW_SPEED_TIME, PatienceSeconds);
  curl_easy_setopt(curl, CURLOPT_WRITEFUNCTION, &Transfer::Write);
  curl_easy_setopt(curl, CURLOPT_HEADERFUNCTION, &Transfer::Reply);
  curl_easy_setopt(curl, CURLOPT_NOPROGRESS, 0L);
  curl_easy_setopt(curl, CURLOPT_XFERINFODATA, this);
  curl_xferinfo_callback report = [](void* self, curl_off_t, curl_off_t received, curl_off_t, curl_off_t) {
    auto& client = *static_cast<FtpClient*>(self);
    client.received_ = received;
    return int(client.stop_);
  };
  curl_easy_setopt(curl, CURLOPT_XFERINFOFUNCTION, report);
}

// In place of curl_easy_perform, which sleeps up to a second between the steps of some requests.
int FtpClient::Perform() {
  constexpr int Milliseconds = 10;
  auto* multi = connections_.get();
  curl_multi_add_handle(multi, curl_.get());
  int running = 1, messages;
  for (auto state = curl_multi_perform(multi, &running); state == CURLM_OK && running;
       state = curl_multi_perform(multi, &running))
    curl_multi_poll(multi, nullptr, 0, Milliseconds, nullptr);
  const auto* end = curl_multi_info_read(multi, &messages);
  const int result = end ? end->data.result : CURLE_OUT_OF_MEMORY;
  curl_multi_remove_handle(multi, curl_.get());
  return result;
}

bool FtpClient::Run(const QByteArray& path, Transfer& transfer, const char* command) {
  if (stop_) return false;
  auto* curl = curl_.get();
  char text[CURL_ERROR_SIZE] = "";
  curl_easy_setopt(curl, CURLOPT_URL, ("ftp://" + site_ + '/' + Encoded(path)).constData());
  curl_easy_setopt(curl, CURLOPT_CUSTOMREQUEST, command);
  curl_easy_setopt(curl, CURLOPT_WRITEDATA, &transfer);
  curl_easy_setopt(curl, CURLOPT_HEADERDATA, &transfer);
  curl_easy_setopt(curl, CURLOPT_ERRORBUFFER, text);
  const auto result = Perform();
  curl_easy_setopt(curl, CURLOPT_ERRORBUFFER, nullptr);
  if (result == CURLE_OK) return true;
  advice_ = AdviceFor(result);
  long code = 0;
  curl_easy_getinfo(curl, CURLINFO_RESPONSE_CODE, &code);
  error_ = code >= 400
               ? " Extd Err: " + QString::fromUtf8(transfer.reply)
               : QString(" FTP Err: %1\n%2").arg(result).arg(*text ? text : curl_easy_strerror(CURLcode(result)));
  return false;
}

bool FtpClient::Connect() {
  Transfer transfer;
  curl_easy_setopt(curl_.get(), CURLOPT_NOBODY, 1L);
  const bool connected = Run({}, transfer);
  curl_easy_setopt(curl_.get(), CURLOPT_NOBODY, 0L);
  return connected;
}

std::optional<QByteArray> FtpClient::ReadListing(const QByteArray& path, const char* command) {
  constexpr qint64 BytesOfAName = 500;  // a longer line counts as several
  QBuffer lines;
  lines.open(QIODevice::WriteOnly);
  Transfer transfer{&lines, std::max<qint64>(0, MostNames + 1 - names_) * BytesOfAName};
  const bool read = Run(path, transfer, command);
  if (!read && command && transfer.reply.startsWith("50")) knowsMlsd_ = false;  // 500 to 504: the command isn't known
  names_ += std::max<qint64>(lines.data().count('\n'), transfer.received / BytesOfAName);
  if (!ListedTooMuch()) return read ? std::optional(lines.data()) : std::nullopt;
  error_.clear();
  advice_ = "The server lists too many files, or its folders lead in a circle. Nothing was updated.";
  return std::nullopt;
}

std::optional<std::vector<RemoteEntry>> FtpClient::List(const QByteArray& folder) {
  const auto path = folder.isEmpty() ? folder : folder + '/';
  if (knowsMlsd_) {
    if (const auto lines = ReadListing(path, "MLSD")) return ParseMlsd(*lines);
    if (knowsMlsd_) return std::nullopt;
  }
  const auto lines = ReadListing(path, nullptr);
  if (!lines) return std::nullopt;
  auto entries = ParseList(*lines);
  for (auto& entry : entries)
    if (entry.kind == RemoteEntry::File) AskTimeAndSize(path, entry);
  return entries;
}

void FtpClient::AskTimeAndSize(const QByteArray& folder, RemoteEntry& file) {
  auto* curl = curl_.get();
  curl_easy_setopt(curl, CURLOPT_NOBODY, 1L);
  curl_easy_setopt(curl, CURLOPT_FILETIME, 1L);
  Transfer transfer;
  if (Run(folder + file.name, transfer)) {
    curl_off_t size = -1, modified = -1;
    curl_easy_getinfo(curl, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &size);
    curl_easy_getinfo(curl, CURLINFO_FILETIME_T, &modified);
    file.size = size;
    if (modified >= 0) file.modified = QDateTime::fromSecsSinceEpoch(modified, Qt::UTC);
  }
  curl_easy_setopt(curl, CURLOPT_NOBODY, 0L);
  curl_easy_setopt(curl, CURLOPT_FILETIME, 0L);
}

bool FtpClient::Download(const QByteArray& file, qint64 size, QIODevice& target) {
  Transfer transfer{&target, size};
  const bool complete = Run(file, transfer);
  if (complete && transfer.received == size) return true;
  if (complete || transfer.received > size)
    error_ = QString("The server announced %1 bytes and sent %2.").arg(size).arg(transfer.received);
  return false;
}

std::vector<RemoteEntry> ParseMlsd(const QByteArray& lines) {
  std::vector<RemoteEntry> entries;
  for (const auto& line : lines.split('\n')) {
    const auto end = line.indexOf(' ');
    if (end < 0) continue;
    RemoteEntry entry{line.mid(end + 1)};
    if (entry.name.endsWith('\r')) entry.name.chop(1);
    QByteArray type;
    for (const auto& fact : line.left(end).toLower().split(';')) {
      const auto value = fact.mid(fact.indexOf('=') + 1);
      if (fact.startsWith("type=")) type = value;
      if (fact.startsWith("size=")) {
        bool isNumber = false;
        const auto size = value.toLongLong(&isNumber);
        entry.size = isNumber ? size : -1;
      }
      if (fact.startsWith("modify=")) {
        entry.modified = QDateTime::fromString(value.left(14), "yyyyMMddHHmmss");
        entry.modified.setTimeSpec(Qt::UTC);
      }
    }
    // Each system has its own word for links, such as "OS.unix=slink".
    entry.kind = type == "file" ? RemoteEntry::File : type == "dir" ? RemoteEntry::Folder : RemoteEntry::Link;
    if (type != "cdir" && type != "pdir" && entry.name != "." && entry.name != "..") entries.push_back(entry);
  }
  return entries;
}

std::vector<RemoteEntry> ParseList(const QByteArray& lines) {
  // "drwxr-xr-x 2 ftp ftp 4096 Dec 26 07:26 name" and "12-26-23  07:26AM  <DIR>  name".
  static const QRegularExpression unixLine(
      R"(^([-dl])\S{9,}\s.*?\d\s+[A-Za-z]{3}\s+\d{1,2}\s+(?:\d{4}|\d{1,2}:\d\d) ([^\r]+)\r?$)");
  static const QRegularExpression dosLine(R"(^\d+-\d+-\d+\s+\d+:\d+(?:[AP]M)?\s+(<DIR>|\d+)\s+([^\r]+)\r?$)");
  std::vector<RemoteEntry> entries;
  for (const auto& line : lines.split('\n')) {
    const auto text = QString::fromLatin1(line);  // each byte stays what it is
    auto match = unixLine.match(text);
    if (!match.hasMatch()) match = dosLine.match(text);
    const auto type = match.captured(1), name = match.captured(2);
    if (!match.hasMatch() || name == "." || name == "..") continue;
    if (type == "l")
      entries.push_back({name.section(" -> ", 0, 0).toLatin1(), RemoteEntry::Link});
    else
      entries.push_back({name.toLatin1(), type == "d" || type == "<DIR>" ? RemoteEntry::Folder : RemoteEntry::File});
  }
  return entries;
}
