#pragma once

#include <set>

#include "libs/ecu_link/wire_forms.h"

// Who the control unit is: the steps of its identification, what it has told, and whether the same one still answers.
// The link's loop asks for the next step and hands the answers over. A step is known by its bytes.
class Identity {
 public:
  using Steps = std::vector<RequestTemplate>;

  // Steps that tell one control unit from the next. They must outlive it.
  explicit Identity(const std::vector<Bytes>& tellWho) : tellWho_(tellWho) {}

  void Begin();                                                   // the identification, from its first step on
  std::optional<RequestTemplate> Next(const Steps& steps) const;  // nothing when each was asked for in this round
  // Another round asks for what is missing. The result is the pause before it; nothing when the identification is over.
  std::optional<int> NextRound(const Steps& steps);
  bool IsFirstRound() const { return round_ == 0; }
  bool HasAnswers() const { return !settled_.empty(); }  // to this identification

  void EndStep(const Bytes& step) { asked_.insert(step); }  // answered or given up
  // Nothing when it was refused. An answer with a gap will be another one soon, and is asked for again.
  void Take(const Bytes& step, const std::optional<Data>& answer, bool hasGap);
  const Data* Told(const Bytes& step) const;  // in this identification

  // Behind a silence another control unit may answer. Until the question is settled, nothing but a stop may go out.
  void Doubt();
  std::optional<Bytes> Question() const;  // a step that must be answered as before
  // To be asked for each answer to a step, before it is taken. True only when it tells another value: one that is
  // refused, blank or doesn't come is asked for again, and counts for nothing when it stays so.
  bool IsAnothers(const Bytes& step, const std::optional<Data>& answer);

 private:
  const std::vector<Bytes>& tellWho_;
  int round_ = 0;
  bool hasGap_ = false;              // in this round
  std::set<Bytes> asked_, settled_;  // in this round, and in this identification
  std::map<Bytes, Data> told_;       // also in an earlier one
  std::vector<Bytes> question_;      // each step as often as it may still be asked for
};
