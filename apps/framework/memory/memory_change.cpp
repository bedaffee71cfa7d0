#include "apps/framework/memory/memory_change.h"

#include <algorithm>

#include "apps/common/background.h"
#include "apps/common/dialogs.h"
#include "apps/common/translation.h"
#include "apps/framework/link/commands.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/main_window/main_form.h"
#include "apps/framework/memory/incomplete_form.h"

namespace {

// Reads each address once.
std::optional<Words> ReadWords(const EcuMemory& memory, const std::vector<int>& addresses) {
  Words words;
  for (const int address : addresses) {
    if (words.contains(address)) continue;
    const auto word = memory.read(address);
    if (!word) return std::nullopt;
    words[address] = *word;
  }
  return words;
}

// Puts the old words back into the control unit that they came from.
class Restoring {
 public:
  Restoring(QWidget* window, const EcuMemory& memory, const MemoryChange& change, const Words& old,
            const Operation& operation)
      : memory_(memory),
        change_(change),
        old_(old),
        operation_(operation),
        main_(MainForm::Below(window)),
        notice_(window) {}

  bool HasFoundChanges() const { return hasFoundChanges_; }

  bool Run() {
    if (!TryUntilGivenUp()) return false;
    if (WasRestarted()) main_->RestartSoon();  // it was identified by half written words
    return true;
  }

 private:
  enum class Outcome { Restored, Failed, Hopeless, OtherEcu };

  bool WasRestarted() const { return main_ && main_->Connects() != connects_; }
  // A connection that was made while the control unit was away doesn't know how to address it.
  bool IsBlind() const { return WasRestarted() && main_->WasSilentAtConnect(); }

  // It is still blind afterwards when what answers doesn't tell what it is.
  bool AwaitAnswer() {
    const auto answers = [this] { return LinkIsUp() && (!IsBlind() || main_->HasAnsweredSinceConnect()); };
    for (bool isRestarted = false;; isRestarted = true) {
      if (!answers() && !notice_.Await(answers)) return false;
      if (!IsBlind() || (isRestarted && !main_->WasLostSinceConnect())) return true;
      main_->RestartECU();
    }
  }

  bool TryUntilGivenUp() {
    constexpr int MostFailures = 3;
    for (int failures = 0; failures < MostFailures;) {
      if (operation_.WasLost() && !operation_.KnowsEcu() && !change_.examine) return false;
      if (!AwaitAnswer()) return false;
      Commands::Await();
      const LinkWatch link;
      const auto outcome = Try(link);
      if (outcome == Outcome::Restored) return true;
      if (link.WasLost()) continue;
      if (outcome == Outcome::Failed) {
        ++failures;
        continue;
      }
      if (outcome == Outcome::Hopeless || !operation_.WasLost()) return false;
      notice_.ShowOtherEcu();
      if (!notice_.Await([&link] { return link.WasLost(); })) return false;
    }
    return false;
  }

  Outcome Try(const LinkWatch& link) const {
    if (IsBlind()) return Outcome::OtherEcu;
    if (operation_.KnowsEcu()) {
      const auto who = operation_.WhoAnswers();
      if (who != LinkWatch::Ecu::Same) return who == LinkWatch::Ecu::Other ? Outcome::OtherEcu : Outcome::Failed;
    }
    memory_.access(EcuMemory::Access::Again);  // if it is refused, the words may still be the old ones
    const auto outcome = InBackground([&] { return PutBack(link); });
    if (memory_.leave) memory_.leave();
    return outcome;
  }

  Outcome PutBack(const LinkWatch& link) const {
    const ToWhoeverAnswers restoring;  // a half written control unit may not be recognised
    const auto now = ReadWords(memory_, change_.changes);
    if (!now || link.WasLost()) return Outcome::Failed;
    if (operation_.WasLost() && !operation_.KnowsEcu()) {
      using enum MemoryChange::Finding;
      const auto finding = change_.examine(old_, *now);
      if (finding == Whole) return Outcome::Restored;
      if (finding != HalfWritten) return finding == Foreign ? Outcome::OtherEcu : Outcome::Hopeless;
    }
    const auto differs = [&](int address) { return now->at(address) != old_.at(address); };
    if (std::ranges::any_of(change_.changes, differs)) {
      hasFoundChanges_ = true;
      needsStore_ = bool(memory_.store);
      if (!Write(differs, link)) return Outcome::Failed;
    }
    if (!needsStore_ || (!link.WasLost() && memory_.store())) return Outcome::Restored;
    // One that refused to take the new words over still goes by the old ones.
    return change_.isStored || operation_.WasLost() ? Outcome::Failed : Outcome::Restored;
  }

  bool Write(const std::function<bool(int)>& differs, const LinkWatch& link) const {
    if (memory_.writeTogether) {
      Words words;
      for (const int address : change_.changes) words[address] = old_.at(address);
      memory_.writeTogether(words);
    }
    return std::ranges::all_of(change_.changes, [&](int address) {
      if (!differs(address) && !memory_.writeTogether) return true;
      if (link.WasLost()) return false;
      const bool isTaken = memory_.writeTogether || memory_.write(address, old_.at(address));
      const bool isVerified = std::ranges::find(change_.unverified, address) == change_.unverified.end();
      return isVerified ? memory_.read(address) == old_.at(address) : isTaken;
    });
  }

  const EcuMemory& memory_;
  const MemoryChange& change_;
  const Words& old_;
  const Operation& operation_;
  MainForm* const main_;  // null when there is none
  const int connects_ = main_ ? main_->Connects() : 0;
  frmIncomplete notice_;
  mutable bool hasFoundChanges_ = false;
  mutable bool needsStore_ = false;  // old words were written again, and not yet taken over
};

}  // namespace

Answer EcuMemory::RequestAccessInBackground() { return InBackground(RequestAccess); }

bool ChangeMemory(QWidget* window, const EcuMemory& memory, const MemoryChange& change) {
  Operation operation(window);
  const auto fail = [&](const EcuMemory::Complaint& complaint, MessageKind kind, const char* more = nullptr) {
    const auto text = [&memory](const char* english) { return memory.texts.translated ? T(english) : english; };
    Dialogs::Say(window, text(complaint.text) + (more ? "\n" + text(more) : ""), text(complaint.title), kind);
    return false;
  };
  if (!MaySend() || !operation.RememberEcu()) return fail(memory.texts.unreadable, MessageKind::Error);

  const Answer access = memory.access(EcuMemory::Access::First);
  std::optional<Words> old;
  bool isTaken = false, isDeclined = false;
  if (access != Answer::None)
    RunInBackground([&] {
      old = ReadWords(memory, change.reads);
      if (operation.WasLost()) old.reset();
      if ((isDeclined = old && change.accepts && !change.accepts(*old))) return;
      isTaken = old && change.write(*old, operation) && !operation.WasLost();
    });
  if (memory.leave) memory.leave();

  if (isTaken) return true;
  if (isDeclined) return false;
  if (!old && access != Answer::Accepted && !operation.WasLost()) return fail(memory.texts.refused, MessageKind::Plain);
  if (!old) return fail(memory.texts.unreadable, MessageKind::Error);
  Restoring restoring(window, memory, change, *old, operation);
  const bool isRestored = restoring.Run();
  if (change.isDone) return true;
  // It may do without the access. This one doesn't: it has refused the first write, too.
  if (access == Answer::Refused && isRestored && !restoring.HasFoundChanges())
    return fail(memory.texts.refused, MessageKind::Plain);
  return fail(memory.texts.notTaken, MessageKind::Error,
              isRestored ? nullptr : "The old parameters could not be restored.");
}
