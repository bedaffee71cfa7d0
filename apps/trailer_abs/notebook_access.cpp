#include "apps/trailer_abs/notebook_access.h"

#include "apps/common/background.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/link/operation.h"
#include "apps/trailer_abs/kwp_session.h"

namespace {

// The words of one notebook, for as long as the link stays.
class Access {
 public:
  Access(QWidget* window, const TrailerNotebook& notebook) : operation_(window), address_(notebook.address) {
    if (notebook.kind == EcuKind::Kwp) session_.emplace(window);
  }

  Word Read(int offset) const {
    if (session_ && !session_->CanRead()) return std::nullopt;
    const Word word = InBackground([&] { return session_ ? Kwp::ReadWord(address_ + offset) : ReadOlder(offset); });
    return operation_.WasLost() ? std::nullopt : word;
  }

  bool Write(int offset, int word) const {
    if (session_ && !session_->CanWrite()) return false;
    return InBackground([&] {
      return session_ ? Kwp::WriteWord(address_ + offset, word)
                      : ecu.Trailer_ABS_NKT_WriteNotebook(offset, uint8_t(word), uint8_t(word >> 8)) == 0;
    });
  }

  // What then stands there counts. Of the older ECU not all can be read back, so its answer counts, too.
  bool WriteAndCheck(int offset, int word) const {
    const bool isTaken = Write(offset, word);
    return session_ ? Read(offset) == word
                    : isTaken && Read(offset) == (Filtered(uint8_t(word)) | Filtered(uint8_t(word >> 8)) << 8);
  }

 private:
  static int Filtered(uint8_t character) { return character < 128 && std::isalnum(character) ? character : ' '; }

  static Word ReadOlder(int offset) {
    return Retried([offset]() -> Word {
      uint8_t first = 0, second = 0;
      if (ecu.Trailer_ABS_NKT_ReadNotebook(offset, &first, &second) != 0) return {};
      return first | second << 8;
    });
  }

  const Operation operation_;
  const int address_;
  std::optional<KwpSession> session_;
};

}  // namespace

std::optional<TrailerNotebook> TrailerNotebook::Find(QWidget* window, EcuKind kind) {
  if (kind == EcuKind::Silent || !MaySend()) return std::nullopt;
  const Operation operation(window);
  int size = 0;
  if (kind == EcuKind::Older) {
    ecu.Trailer_ABS_NKT_GetNotebookSize(&size);  // as the identification found it
    return TrailerNotebook{kind, size};
  }
  const KwpSession session(window);
  uint8_t high = 0, low = 0;
  const auto ask = [&] { return ecu.Trailer_ABS_KWP_GetNotebookSize(&high, &low, &size) == 0; };
  if (!session.CanRead() || !InBackground([&] { return Retried(ask); })) return std::nullopt;
  return TrailerNotebook{kind, size, high << 8 | low};
}

std::optional<QByteArray> TrailerNotebook::Read(QWidget* window, const Progress& progress) const {
  const Access access(window, *this);
  QByteArray text;
  for (int offset = 0; offset < size / 2; ++offset) {
    const Word word = access.Read(offset);
    if (!word || IsClosing()) return std::nullopt;
    text.append(char(*word)).append(char(*word >> 8));
    progress(offset + 1, size / 2);
  }
  return text;
}

bool TrailerNotebook::Write(QWidget* window, const QByteArray& text, const std::set<int>& words,
                            const Progress& progress) const {
  if (words.empty()) return true;
  const Access access(window, *this);
  int done = 0;
  for (const int offset : words) {
    const int word = uint8_t(text[2 * offset]) | uint8_t(text[2 * offset + 1]) << 8;
    if (done == 0) access.Write(offset, word);  // the ECU may miss the first write
    if (!access.WriteAndCheck(offset, word)) return false;
    progress(++done, int(words.size()));
  }
  return true;
}
