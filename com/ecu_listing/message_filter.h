#pragma once

#include <map>
#include <set>

// Which messages a client wants to see. Without any entry it sees all; else only those of a sender with an entry, and
// of its PIDs or PGNs only the listed ones, if there are any.
class MessageFilter {
 public:
  static constexpr int All = -1;

  void Add(int protocol, int sender, int parameter);
  void Remove(int protocol, int sender, int parameter);
  bool Passes(int protocol, int sender, int parameter) const;

 private:
  using Entries = std::map<int, std::set<int>>;
  std::map<int, Entries> entries_{{0, {}}, {1, {}}};  // of J1708 and J1939
};
