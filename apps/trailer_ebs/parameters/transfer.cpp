#include "apps/trailer_ebs/parameters/transfer.h"

#include <QFileInfo>

#include "apps/common/dialogs.h"
#include "apps/framework/link/ecu.h"
#include "apps/framework/link/operation.h"
#include "apps/trailer_ebs/ecu/commands.h"
#include "apps/trailer_ebs/ecu/status_record.h"
#include "apps/trailer_ebs/parameters/generic_io.h"
#include "apps/trailer_ebs/parameters/parameter_errors.h"
#include "apps/trailer_ebs/parameters/parameter_file.h"
#include "apps/trailer_ebs/parameters/system_choices.h"

using namespace ECU_TrailerNKT;

namespace {

constexpr const char *Title = "Parameter Data", *ReadError = "Read Error", *WriteError = "Write Error";
constexpr const char* AccessFailed = "Security access failed.";
constexpr const char* Unread = "Unable to read the ECU parameters.";

void SayError(QWidget* window, const QString& text, const char* title) {
  Dialogs::Say(window, text, title, MessageKind::Error);
}

// Absent when the ECU doesn't tell it, or not as it must be.
ParameterBlock Read(Block block) {
  const Bytes answer = ReadBlock(InfoOf(block).id).value_or(Bytes());
  const size_t shortest = block == EOL1 ? EbsConfiguration::BlockLength : 2;
  if (answer.size() < shortest || answer.size() > 1 + ParameterBlock::MostParameters) return {};
  const View parameters = View(answer).subspan(1);
  return block == EOL7 ? TrailerData::Of(parameters) : ParameterBlock(block, parameters);
}

ParameterSet ReadSet(QWidget* window, const LinkWatch& link) {
  ParameterSet set;
  ShowInPanel(window, "Reading Parameter Data...");
  const Answer access = KwpStartSession();
  const BroadcastPause pause(window);
  for (const Block block : InOrder(&BlockInfo::readPlace))
    if (!link.WasLost() && !IsClosing()) set[block] = Read(block);
  ShowInPanel(window, access == Answer::None ? AccessFailed : "");
  return set;
}

// Anything but the trailer's date and texts. What a file changes isn't known.
bool ChangesTestedParameters(const LoadedParameters& loaded, const ParameterSet& set) {
  const auto differs = [&](Block block) { return block != EOL7 && set[block] != loaded.set[block]; };
  return !loaded.source || HasFunctions(set) || std::ranges::any_of(InOrder(&BlockInfo::readPlace), differs);
}

// Only the bytes that were to change count: the ECU may keep others in its own way.
bool HoldsChanges(const ParameterBlock& before, const ParameterBlock& written, const ParameterBlock& after) {
  for (int place = 1; place <= written.Count(); ++place) {
    const bool wasToChange = !before.IsPresent() || written[place] != before[place];
    if (wasToChange && after[place] != written[place]) return false;
  }
  return true;
}

// One save, from the security access to the ECU's verdict. After a loss of the link nothing more is sent, for another
// trailer may be listening.
class EcuWrite {
 public:
  EcuWrite(QWidget* window, ConnectedTrailer& trailer, const ParameterSet& set, const ShowProgress& show)
      : window_(window), trailer_(trailer), findings_(trailer.findings), set_(set), show_(show) {}

  // True when the ECU has taken every block and the checksums, and tells nothing else than was written.
  bool Run() {
    show_("Opening the Session");
    access_ = KwpStartSession();
    if (access_ == Answer::None && !link_.WasLost()) SayError(window_, AccessFailed, WriteError);
    const ParameterBlock before = Read(EOL1);
    const bool areWritten = WriteBlocks();
    const bool isSummed = Wait(100) && UpdateChecksums();
    if (Wait(Storing)) {
      show_("Clearing Faults");
      ClearFaults();
    }
    if (Wait(Storing)) {
      show_("Performing Reset of ECU");
      ResetAndWait(window_);
    }
    ParameterBlock after = link_.WasLost() ? ParameterBlock() : Read(EOL1);  // it renews the status record, too
    if (isSummed || !link_.WasLost()) TellParameterErrors();
    const bool wasLost = link_.WasLost();  // then whatever comes next connects anew
    if (!wasLost && !after.IsPresent()) after = ReadAfterReconnect();
    show_(wasLost ? "The link to the ECU was lost." : "");
    if (!areWritten || !isSummed) return false;
    if (after.IsPresent()) return HoldsChanges(before, set_[EOL1], after);
    SayError(window_, Unread, ReadError);
    return true;
  }

 private:
  static constexpr int Storing = 2000;

  bool Wait(int64_t milliseconds) {
    return Pause(milliseconds, [this] { return link_.WasLost(); });
  }

  bool Send(const std::function<bool()>& request, const char* progress, const char* failure) {
    if (link_.WasLost()) return false;
    show_(progress);
    const bool isTaken = Retried(request);
    if (std::exchange(access_, Answer::Accepted) == Answer::Refused && !isTaken)
      SayError(window_, AccessFailed, WriteError);
    if (!isTaken) SayError(window_, failure, WriteError);
    return isTaken;
  }

  bool WriteBlocks() {
    if (link_.WasLost()) return false;
    const BroadcastPause pause(window_);
    std::vector<Block> failed;
    for (const Block block : InOrder(&BlockInfo::writePlace)) {
      const BlockInfo& info = InfoOf(block);
      const auto write = [&] {
        const Answer answer = WriteBlock(info.id, set_[block].Parameters());
        return answer == Answer::Accepted || (answer == Answer::None && Read(block) == set_[block]);
      };
      if (set_[block].IsPresent() && !Send(write, info.progress, info.failure)) failed.push_back(block);
    }
    const auto isWritten = [&failed](Block block) { return !std::ranges::count(failed, block); };
    if (isWritten(EOL7)) RecordTrailerData();
    if (set_[EOL2].IsPresent() && std::ranges::all_of(std::array{EOL2, EOL3, EOL5, EOL9}, isWritten))
      findings_.StopLightCableFitted = CableOf(set_) != StopLightCable::None;
    return failed.empty();
  }

  // The link library takes these only when it connects.
  void RecordTrailerData() {
    const auto copy = [this](TrailerData::TextPlace field, char* target) {
      std::ranges::copy(set_[EOL7].WithIdentifier().subspan(field.place, field.length), target);
    };
    copy(TrailerData::Vin, trailerEbs.Vin);
    copy(TrailerData::Manufacturer, trailerEbs.TrailerManufacturer);
    copy(TrailerData::Type, trailerEbs.TrailerType);
    findings_.TrailerVin = TrailerData::VinOf(set_);
  }

  bool UpdateChecksums() {
    return Send([] { return StartRoutine(Routines::UpdateChecksums()); }, "Updating Checksums",
                "Error Updating Checksums");
  }

  // The status record still holds the old configuration.
  ParameterBlock ReadAfterReconnect() {
    const KnownEcu written = trailer_.Known();
    show_("Connecting to the ECU");
    trailer_.Reconnect();
    return trailer_.IsStill(written) ? Read(EOL1) : ParameterBlock();
  }

  void TellParameterErrors() {
    show_("Checking for Parameter Errors");
    const auto answer = link_.WasLost() ? std::nullopt : ReadBlock(ParameterErrorsBlock);
    if (!answer) return SayError(window_, "Unable to read the Parameter Errors", ReadError);
    for (const QString& text : ParameterErrorTexts(*answer))
      Dialogs::Say(window_, text, "Parameter Error", MessageKind::Warning);
  }

  QWidget* const window_;
  ConnectedTrailer& trailer_;
  Findings& findings_;
  const ParameterSet& set_;
  const ShowProgress& show_;
  const LinkWatch link_;
  Answer access_ = Answer::None;  // until the first write has told whether it was needed
};

// A file holds only the beginning of EOL7; the rest stays the ECU's own.
bool CompleteTrailerData(ParameterBlock& block) {
  ParameterBlock whole = Read(EOL7);
  for (int place = 1; place <= TrailerData::LastKnown; ++place) whole.Set(place, block[place]);
  if (whole.IsPresent()) block = whole;
  return whole.IsPresent();
}

// Empty when the parameters are ready for the ECU that is connected now.
QString Prepare(ConnectedTrailer& trailer, const std::optional<KnownEcu>& source, ParameterSet& set) {
  trailer.Refresh();
  const LinkWatch link;
  const bool isWhole = !MaySend() || source || CompleteTrailerData(set[EOL7]);
  if (link.WasLost()) return "There is no link to the ECU.  Nothing has been written.";
  if (!MaySend()) return "No trailer EBS was identified.  Nothing has been written.";
  if (!isWhole) return "Unable to read the trailer data of the ECU.  Nothing has been written.";
  if (source && !trailer.IsStill(*source))
    return "The connected ECU is not the one that these parameters were read from.  Nothing has been written.\n"
           "Parameters that were opened from a file can be saved to any ECU.";
  return {};
}

}  // namespace

std::optional<LoadedParameters> ReadParmsFromECU(QWidget* window, ConnectedTrailer& trailer) {
  const Operation operation(window);
  trailer.Refresh();
  const KnownEcu source = trailer.Known();
  const LinkWatch link;
  const ParameterSet set = MaySend() ? ReadSet(window, link) : ParameterSet();
  if (IsClosing()) return std::nullopt;
  if (link.WasLost() || !set[EOL1].IsPresent() || !set[EOL7].IsPresent()) {
    SayError(window, Unread, ReadError);
    return std::nullopt;
  }
  trailer.findings.StopLightCableFitted = CableOf(set) != StopLightCable::None;

  QStringList unread;
  for (const Block block : InOrder(&BlockInfo::readPlace))
    if (!set[block].IsPresent()) unread << InfoOf(block).name;
  if (!unread.isEmpty())
    Dialogs::Say(window, "These parameter blocks could not be read and will not be saved: " + unread.join(", "),
                 ReadError, MessageKind::Warning);
  return LoadedParameters{set, source};
}

std::optional<LoadedParameters> ReadParmsFromFile(QWidget* window) {
  const auto file = Dialogs::OpenFile(window, {}, "ECU (*.ecu)|*.ecu");
  if (!file || file->isEmpty()) return std::nullopt;
  const auto loaded = LoadParameterFile(*file);
  if (const auto* fault = std::get_if<QString>(&loaded)) {
    SayError(window, "Unable to read the parameters from " + QFileInfo(*file).fileName() + ".\n" + *fault, ReadError);
    return std::nullopt;
  }
  const auto& [set, wrongChecksums] = std::get<ParameterFile>(loaded);
  for (const QString& section : wrongChecksums)
    if (!Dialogs::Ask(window,
                      "The checksum of the section [" + section +
                          "] is wrong.  The file was edited or is damaged.\nUse it all the same?",
                      Title, MessageButtons::YesNo, MessageKind::Warning))
      return std::nullopt;
  return LoadedParameters{set};
}

bool WriteParmsToECU(QWidget* window, ConnectedTrailer& trailer, const LoadedParameters& loaded, ParameterSet set,
                     const ShowProgress& show) {
  const Operation operation(window);
  show({});
  if (const QString hindrance = Prepare(trailer, loaded.source, set); !hindrance.isEmpty()) {
    SayError(window, hindrance, WriteError);
    return false;
  }
  if (ChangesTestedParameters(loaded, set)) {
    trailer.findings.results = {};
    trailer.findings.SensorMaxSpeed = {};
  }
  const bool isSaved = EcuWrite(window, trailer, set, show).Run();
  if (isSaved)
    Dialogs::Say(window,
                 "               The Parameter Data has been saved.\n"
                 "It is highly recommended that the End of Line Test be run again.",
                 Title);
  else
    SayError(window, "The Parameter Data has not been saved completely.  Save it again before the trailer is used.",
             Title);
  return isSaved;
}

bool WriteParmsToFile(QWidget* window, const ParameterSet& set) {
  QString name = TrailerData::VinOf(set);
  if (name.isEmpty()) name = FieldText(trailerEbs.SerialNumber).trimmed().left(12);
  if (name.isEmpty()) name = "QRV Parameters";
  const auto file = Dialogs::SaveFile(window, {.name = CleanName(name),
                                               .filter = "ECU (*.ecu)|*.ecu|Text (*.txt)|*.txt|All Files (*.*)|*.*",
                                               .extension = "ecu",
                                               .needsEnding = true});
  if (!file || file->isEmpty()) return false;
  const bool isSaved = SaveParameterFile(*file, set);
  if (isSaved)
    Dialogs::Say(window, "Write to file complete.", Title);
  else
    SayError(window, "The parameters could not be written to " + *file + ".", WriteError);
  return isSaved;
}
