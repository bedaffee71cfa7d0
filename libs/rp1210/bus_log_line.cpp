#include "libs/rp1210/bus_log_line.h"

#include <QtEndian>
#include <charconv>
#include <cstdio>

namespace {

std::string_view NextField(std::string_view& line) {
  line.remove_prefix(std::min(line.find_first_not_of(" \r\n"), line.size()));
  const std::string_view field = line.substr(0, line.find_first_of(" \r\n"));
  line.remove_prefix(field.size());
  return field;
}

template <class Number>
bool Read(std::string_view field, Number& number, int base) {
  const auto [end, error] = std::from_chars(field.data(), field.data() + field.size(), number, base);
  return error == std::errc() && end == field.data() + field.size();
}

}  // namespace

void AppendHexBytes(std::string& text, View bytes) {
  constexpr char Digits[] = "0123456789ABCDEF";
  for (const uint8_t byte : bytes) text.append({' ', Digits[byte >> 4], Digits[byte & 15]});
}

std::string FormatLogLine(View message, bool decimal) {
  constexpr size_t TimeStampLength = 4;
  if (message.size() < TimeStampLength) return {};
  std::string line = std::to_string(qFromBigEndian<uint32_t>(message.data())) + " - ";
  for (const uint8_t byte : message.subspan(TimeStampLength)) {
    char text[8];
    std::snprintf(text, sizeof text, decimal ? " %03d" : " %02X", byte);
    line += text;
  }
  return line;
}

std::string FormatBusLogLine(const J1939Frame& frame) {
  char start[64];
  const int length = std::snprintf(start, sizeof start, "%9d   %6X   %02X   %02X   ", int32_t(frame.timeStamp),
                                   frame.pgn, frame.source, frame.destination);
  std::string line(start, length);
  AppendHexBytes(line, frame.data);
  return line;
}

std::optional<J1939Frame> ParseBusLogLine(std::string_view line) {
  J1939Frame frame;
  int32_t timeStamp;
  if (!Read(NextField(line), timeStamp, 10) || !Read(NextField(line), frame.pgn, 16) ||
      !Read(NextField(line), frame.source, 16) || !Read(NextField(line), frame.destination, 16))
    return std::nullopt;
  frame.timeStamp = timeStamp;
  for (std::string_view field = NextField(line); !field.empty(); field = NextField(line))
    if (!Read(field, frame.data.emplace_back(), 16)) return std::nullopt;
  return frame;
}
