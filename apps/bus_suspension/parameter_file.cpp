#include "apps/bus_suspension/parameter_file.h"

#include <QFile>
#include <QSaveFile>

#include "apps/bus_suspension/sova_memory.h"
#include "apps/common/dialogs.h"
#include "apps/common/translation.h"
#include "platform/root.h"

namespace ParameterFile {
namespace {

constexpr int Length = 2 * ParameterBlock.words;

QString Path() { return SuiteRoot::FindFile(SuiteRoot::ProgramFolder() + "/parm.fil"); }

void Complain(QWidget* parent, const char* pattern, MessageKind kind) {
  Dialogs::Say(parent, Fill(pattern, Path()), T(kind == MessageKind::Warning ? "Warning" : "Error"), kind);
}

// What lies behind the block, in pieces: the file may have any size.
bool CopyRest(QFile& from, QSaveFile& to) {
  constexpr int PieceLength = 1 << 16;
  if (!from.seek(Length)) return false;
  while (!from.atEnd()) {
    const QByteArray piece = from.read(PieceLength);
    if (piece.isEmpty() || to.write(piece) != piece.size()) return false;
  }
  return true;
}

// What went wrong, or null.
const char* Write(const Bytes& block) {
  QFile old(Path());
  QSaveFile file(Path());
  if ((old.exists() && !old.open(QFile::ReadOnly)) || !file.open(QFile::WriteOnly))
    return "Unable to save the parameter file to the hard drive.";
  const bool isWhole = file.write(reinterpret_cast<const char*>(block.data()), Length) == Length &&
                       (old.size() <= Length || CopyRest(old, file)) && file.flush();
  return isWhole && file.commit() ? nullptr : "The parameter file was not written to the hard drive.";
}

}  // namespace

std::optional<Bytes> Load(QWidget* parent, Use use) {
  QFile file(Path());
  if (!file.exists()) {
    Dialogs::Say(parent, "Halvane DURNO SOVA Parameter File Not Found", "File Not Found");
    return std::nullopt;
  }
  Bytes block(Length);
  if (!file.open(QFile::ReadOnly) || file.read(reinterpret_cast<char*>(block.data()), Length) != Length) {
    Complain(parent, "The parameter file %0:s is too short or cannot be read.", MessageKind::Error);
    return std::nullopt;
  }
  if (ParameterBlock.IsSound(block)) return block;
  if (use == Use::Download) {
    Complain(parent, "The parameter file %0:s has a wrong checksum. It was not downloaded.", MessageKind::Error);
    return std::nullopt;
  }
  Complain(parent, "The parameter file %0:s has a wrong checksum. Check all its values.", MessageKind::Warning);
  return block;
}

void Save(QWidget* parent, const Bytes& block) {
  if (const char* failure = Write(block))
    Dialogs::Say(parent, failure, "Unable To Save Parameters");
  else
    Dialogs::Say(parent, "The parameter file was successfully written to " + Path(), "Parameter File Saved");
}

void Download(QWidget* parent) {
  const auto file = Load(parent, Use::Download);
  if (file && WriteParameters(parent, {.edit = [&file](Bytes& block) { block = *file; }}))
    Dialogs::Say(parent, "Halvane DURNO SOVA Parameter File Downloaded OK", "File Downloaded");
}

}  // namespace ParameterFile
