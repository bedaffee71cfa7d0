#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "libs/rp1210/frames.h"

// J1939 bus logs (.kv5): a title with date and time, the names of the columns, then a line for each message. Lines are
// separated by CR LF; the last one has none.
inline constexpr std::string_view BusLogColumns = "Timestamp     PGN    SA   DA   Data";

std::string FormatBusLogLine(const J1939Frame& frame);
std::optional<J1939Frame> ParseBusLogLine(std::string_view line);  // title and columns are no messages

// A line of any other log: "1000 -  80 F3" is the time stamp and all bytes of the adapter's message behind it. Decimal
// ones have at least three digits: "1000 -  128 243".
std::string FormatLogLine(View message, bool decimal = false);

// Adds " 0B FF" for each byte.
void AppendHexBytes(std::string& text, View bytes);
