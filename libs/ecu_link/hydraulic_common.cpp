#include "libs/ecu_link/hydraulic_common.h"

#include <cstdlib>

#include "platform/message_box.h"

std::string HexDigits(const Bytes& bytes) {
  constexpr const char* Characters = "0123456789ABCDEF";
  std::string digits;
  for (const uint8_t byte : bytes) digits += {Characters[byte >> 4], Characters[byte & 0x0F]};
  return digits;
}

std::string PartNumber(const IdentityWords& words) {
  return HexDigits(words.Pick({{1, 1}, {1, 0}, {2, 1}, {2, 0}, {3, 1}}).value_or(Bytes()));
}

std::string SerialNumber(const IdentityWords& words) {
  return HexDigits(words.Pick({{4, 0}, {5, 1}, {5, 0}, {6, 1}}).value_or(Bytes()));
}

int BleedRequest::Fill(uint8_t step, const std::string& text) {
  const auto reject = [](const char* message) {
    ShowLibraryMessage("Information", message);
    return Rejected;
  };
  constexpr const char* Separators = " ,-";
  if (text.empty()) return reject("Message is empty.");
  auto data = data_;
  data[0] = step;
  size_t count = 1;
  for (size_t start = text.find_first_not_of(Separators); start != text.npos;) {
    const size_t end = text.find_first_of(Separators, start);
    const long value = std::strtol(text.substr(start, end - start).c_str(), nullptr, 16);
    if (value < 0 || value > 255) return reject("Invalid data string.\nPlease check the data that you are sending.");
    if (count == data.size()) return 1;
    data[count++] = uint8_t(value);
    start = text.find_first_not_of(Separators, end);
  }
  data_ = data;
  return 0;
}

RequestTemplate BleedRequest::Request() const {
  Bytes command = {0x22};
  command.insert(command.end(), data_.begin(), data_.end());
  const bool endsPulses = data_ == decltype(data_){data_[0], 0x00, 0x44, 0xB0};
  const bool isAllOff = data_ == decltype(data_){data_[0]};
  return endsPulses || isAllOff ? RequestTemplate::Stop(command) : command;
}
