#pragma once

#include <QVariant>
#include <map>
#include <optional>
#include <vector>

#include "libs/rp1210/frames.h"

// Bits of a message that a property shows, as they were sent. More than 8 go on in the next bytes, low byte first.
struct Field {
  const char* property;
  uint8_t byte = 0, firstBit = 0, bits = 0;  // without bits: the text of the first eight bytes
  uint8_t location = 0;                      // for the rule ByLocation

  QVariant Unknown() const;
  QVariant Read(View data, uint8_t missing) const;
};

// One group from one sender, what is shown of it, and how long it is believed.
struct ParameterGroup {
  enum Rule {
    Usual,
    FirstFieldExpires,  // the others keep their last values
    OwnTimeStamp,       // its age counts from its own time stamp, not from that of the message before
    OwnMessagesOnly,    // other messages don't make it older
    ByLocation,         // the first byte tells which field the message is about
    Presence,           // 1 while it is there
    ActiveFaults,
    InactiveFaults,
  };
  static constexpr int Any = -1;

  uint32_t pgn;
  uint8_t source;
  int destination;
  int64_t timeOut;  // milliseconds
  uint8_t preset;   // for bytes that a short message lacks
  std::vector<Field> fields;
  Rule rule = Usual;
};

// A message belongs to the first group that fits.
const std::vector<ParameterGroup>& WatchedGroups();

// The last data of a group and whether they still count.
class GroupDecoder {
 public:
  explicit GroupDecoder(ParameterGroup group);

  const ParameterGroup& Group() const { return group_; }
  bool Take(const J1939Frame& frame);  // false when the message belongs to another group
  std::vector<Bytes> FreshData();      // the last message, by location one for each; none when they are too old

 private:
  ParameterGroup group_;
  std::map<uint8_t, Bytes> last_;  // by location
  uint32_t timeStamp_ = 0, previousTimeStamp_ = 0;
  int64_t takenAt_;
};

// A diagnostic trouble code of DM1 or DM2.
struct J1939Fault {
  int64_t readAt;  // milliseconds of the suite's clock
  uint32_t spn;
  uint8_t fmi, count;
};

// Nothing when the message holds no whole code: then the faults known before still stand.
std::optional<std::vector<J1939Fault>> ReadFaults(View data);
