#include "libs/rp1210/bus_log_line.h"

#include <gtest/gtest.h>

TEST(BusLogLine, IsFormattedAndReadBack) {
  struct Case {
    const char* what;
    J1939Frame frame;
    const char* line;
  };
  const Case cases[] = {
      {"faults",
       {.timeStamp = 12, .pgn = 0xFECA, .source = 0x0B, .destination = 0xFF, .data = {0x44, 0xFF, 0x7F, 2, 2, 4, 0, 0}},
       "       12     FECA   0B   FF    44 FF 7F 02 02 04 00 00"},
      {"no data", {.timeStamp = 123456789, .source = 11, .data = {}}, "123456789        0   0B   00   "},
      {"older than the first message",
       {.timeStamp = uint32_t(-20), .pgn = 0x1FEDA, .source = 255, .data = {10}},
       "      -20    1FEDA   FF   00    0A"},
  };
  for (const auto& [what, frame, line] : cases) {
    EXPECT_EQ(FormatBusLogLine(frame), line) << what;
    const auto parsed = ParseBusLogLine(line);
    ASSERT_TRUE(parsed) << what;
    EXPECT_EQ(parsed->timeStamp, frame.timeStamp) << what;
    EXPECT_EQ(parsed->pgn, frame.pgn) << what;
    EXPECT_EQ(parsed->source, frame.source) << what;
    EXPECT_EQ(parsed->destination, frame.destination) << what;
    EXPECT_EQ(parsed->data, frame.data) << what;
  }
}

TEST(BusLogLine, RefusesWhatIsNoMessage) {
  for (const std::string_view line : {std::string_view(""), std::string_view("12 FECA 0B"), BusLogColumns,
                                      std::string_view("12 FECA 0B FF 100"), std::string_view("12 FECA 0B FF 0G")})
    EXPECT_FALSE(ParseBusLogLine(line)) << line;
}

TEST(LogLine, ShowsAllBytesBehindTheTimeStamp) {
  const Bytes message = {0, 0, 3, 0xE8, 0x80, 0xF3};
  EXPECT_EQ(FormatLogLine(message, true), "1000 -  128 243");
  EXPECT_EQ(FormatLogLine(message, false), "1000 -  80 F3");
  EXPECT_EQ(FormatLogLine(Bytes{0, 0, 0, 1, 7}, true), "1 -  007");
  EXPECT_EQ(FormatLogLine(Bytes{0, 0}, true), "");
}
