// Lists, envelopes and texts, one table for each.
#include <gmock/gmock.h>

#include "libs/ecu_link/error_text.h"
#include "libs/ecu_link/fault_collection.h"
#include "libs/ecu_link/wire_forms.h"

bool operator==(const FaultRecord& a, const FaultRecord& b) { return std::memcmp(&a, &b, sizeof a) == 0; }
void PrintTo(const FaultRecord& fault, std::ostream* stream) {
  *stream << fault.Mid << ' ' << fault.Code << ' ' << fault.Fmi << (fault.IsSid ? " SID" : " PID")
          << (fault.Inactive ? " stored " : " active ") << fault.Count;
}

namespace {

using Faults = std::vector<FaultRecord>;

TEST(FaultList, ReadsEachKindOfEntry) {
  struct Case {
    const char* what;
    Bytes data;
    Faults faults;
  };
  const Case cases[] = {
      {"PID of the second page", {2, 91, 0x05}, {{136, 347, 5, 0, 0, 1}}},
      {"a count of 0 is one", {3, 7, 0x93, 0}, {{136, 7, 3, 1, 0, 1}}},
      {"stored standard PID", {3, 9, 0xE1, 4}, {{136, 9, 1, 0, 1, 4}}},
      {"two entries", {5, 1, 0x92, 2, 3, 0x14}, {{136, 1, 2, 1, 0, 2}, {136, 3, 4, 1, 0, 1}}},
      {"longer than what came", {9, 1, 0x12, 2}, {{136, 1, 2, 1, 0, 1}}},
      {"its count is missing", {2, 1, 0x92}, {}},
      {"no entries", {0}, {}},
      {"nothing", {}, {}},
  };
  for (const auto& [what, data, faults] : cases) EXPECT_EQ(ParseFaultList(136, data), faults) << what;
}

TEST(FaultList, ReadsKwpStatus) {
  EXPECT_EQ(ParseKwpFaultList(137, Bytes{2, 0, 7, 0x63, 0, 8, 0x44, 0xFF}),
            (Faults{{137, 7, 3, 0, 0, 1}, {137, 8, 4, 0, 1, 1}}));
  EXPECT_EQ(ParseKwpFaultList(137, Bytes{200, 0, 7}), Faults{});
}

TEST(FaultCollection, ChangesTheEntryOfAFaultThatIsReportedAgain) {
  FaultCollection faults;
  faults.TakeList({{136, 7, 3, 1, 0, 1}});
  faults.TakeList({{136, 7, 3, 1, 1, 2}});
  EXPECT_EQ(faults.All(), (Faults{{136, 7, 3, 1, 1, 2}}));
  for (int code = 0; code < 300; ++code) faults.TakeList({{136, code, 1, 1, 0, 1}});
  EXPECT_EQ(faults.All().size(), 256u);
}

TEST(FaultCollection, TakesAWholeListForThePresent) {
  FaultCollection faults;
  faults.TakeList({{136, 1, 1, 1, 0, 3}, {136, 2, 1, 1, 0, 1}, {136, 3, 1, 1, 1, 1}});
  faults.TakeList({{136, 2, 1, 1, 0, 4}, {136, 2, 1, 1, 1, 9}});
  EXPECT_EQ(faults.All(), (Faults{{136, 1, 1, 1, 1, 3}, {136, 2, 1, 1, 0, 4}, {136, 3, 1, 1, 1, 1}}));
  faults.TakeList({{136, 1, 1, 1, 0, 1}});
  EXPECT_EQ(faults.Count(false), 1) << "it is back";
}

TEST(FaultCollection, KeepsAllActiveFaultsOfAListThatNamesThem) {
  FaultCollection faults;
  faults.AddStored({137, 1, 1, 1, 1, 5});
  faults.TakeList({{137, 1, 1, 1, 0, 1}, {137, 2, 1, 1, 0, 1}}, true);
  EXPECT_EQ(faults.Count(false), 2);
  EXPECT_EQ(faults.Count(true), 1);
  faults.TakeList({{137, 2, 1, 1, 0, 1}}, true);
  EXPECT_EQ(faults.All(), (Faults{{137, 1, 1, 1, 1, 5}, {137, 2, 1, 1, 0, 1}}));
  faults.TakeList({}, true);
  EXPECT_EQ(faults.Count(false), 0);
}

TEST(FaultCollection, ShowsACallerWhatItLocked) {
  FaultCollection faults;
  EXPECT_EQ(faults.LockedCount(), 1) << "not locked";
  faults.Lock();
  faults.TakeList({{136, 7, 3, 1, 0, 1}});
  EXPECT_EQ(faults.LockedCount(), 0);
  faults.SetTold(true);
  faults.Lock();
  EXPECT_EQ(faults.LockedCount(), 1);
  FaultRecord record{};
  faults.Clear();
  faults.TakeList({{136, 8, 3, 1, 0, 1}});
  EXPECT_EQ(faults.CopyAll(&record), 0);
  EXPECT_EQ(record.Code, 7);
  faults.Unlock();
  faults.Unlock();
}

TEST(Parameters, AreWalkedToTheEnd) {
  std::vector<std::pair<int, Bytes>> found;
  WalkParameters(Bytes{84, 100, 168, 1, 2, 209, 1, 3, 254, 9, 9, 255, 153, 5, 6, 49, 7, 243, 200, 1}, 2,
                 [&](int pid, const Data& data) { found.emplace_back(pid, data); });
  const std::vector<std::pair<int, Bytes>> expected = {{84, {100}},   {168, {1, 2}}, {209, {1, 3}},  {254, {9, 9}},
                                                       {409, {5, 6}}, {49, {7}},     {243, {200, 1}}};
  EXPECT_EQ(found, expected);
}

TEST(WireForms, ReadAnswers) {
  struct Case {
    Bytes command, answer;
    Reply::Kind kind;
  };
  const Case cases[] = {
      {{0x14, 1}, {0x14, 2, 3}, Reply::Answered},
      {{0x21, 5}, {0x61, 5}, Reply::Answered},
      {{0x14, 1}, {0x16, 2, 3}, Reply::Other},
      {{0x22}, {4}, Reply::Accepted},
      {{0x22}, {5}, Reply::Refused},
      {{0x31}, {0x7F, 0x31, 0x22}, Reply::Refused},
      {{0x31}, {0x7F, 0x31, 0x21}, Reply::Busy},
      {{0x31}, {0x7F, 0x31, 0x78}, Reply::Pending},
      {{0x31}, {0x7F, 0x3B, 0x22}, Reply::Other},
      {{0x31}, {0x7F}, Reply::Refused},
      {{0x31}, {}, Reply::Other},
      {{0x22}, {0x7F, 0x00}, Reply::Refused},
  };
  for (const auto& [command, answer, kind] : cases)
    EXPECT_EQ(ReadReply(command, answer).kind, kind) << int(command[0]) << ' ' << testing::PrintToString(answer);
}

TEST(WireForms, RouteThroughTheGateway) {
  RoutedForm form(151, 137);
  EXPECT_EQ(form.Wrap({0x1A, 0x8C}), (Bytes{254, 0x0A, 1, 0x96, 0xFF, 0, 254, 151, 0x1A, 0x8C}));
  EXPECT_EQ(form.Wrap(RequestTemplate::Parameters({195, 3, 151, 1, 0xB0}, 196)),
            (Bytes{195, 3, 151, 1, 0xB0, 254, 0x0A, 1, 0x96, 0xFF, 0}));
  const auto inner = form.Unwrap({0, false, 137, 254, {0x0A, 1, 0x97, 0xFF, 0, 254, 172, 0x5A, 0x8C, 18, 80}});
  ASSERT_TRUE(inner);
  EXPECT_EQ(inner->mid, 151);
  EXPECT_EQ(inner->pid, 254);
  EXPECT_EQ(inner->data, (Bytes{172, 0x5A, 0x8C, 18, 80}));
  EXPECT_FALSE(form.Unwrap({0, false, 137, 254, {0x0A, 1, 0x96, 0xFF, 0, 254, 172, 0x5A}})) << "from another unit";
  EXPECT_FALSE(form.Unwrap({0, false, 137, 254, {0x97}}));
  EXPECT_FALSE(form.Unwrap({0, false, 137, 194, {6, 0x97, 0x12, 3, 0x92, 1, 49, 2}})) << "the gateway's own faults";
}

TEST(WireForms, SendLongRequestsPartByPart) {
  SegmentedForm form(137);
  const auto from = [](uint8_t mid, Bytes data) { return J1708Frame{0, false, mid, 254, std::move(data)}; };
  Bytes request = {0x3B, 0x40};
  for (uint8_t i = 1; i <= 12; ++i) request.push_back(i);
  EXPECT_EQ(form.Wrap(request), (Bytes{254, 137, 0x10, 14, 0x3B, 0x40, 1, 2, 3}));
  EXPECT_FALSE(form.Next(from(172, {137, 0x10, 14}))) << "the echo of the first part: the control unit answers it";
  EXPECT_EQ(form.Next(from(137, {172, 0x30, 0, 10})), (Bytes{254, 137, 0x21, 4, 5, 6, 7, 8, 9}));
  EXPECT_FALSE(form.Next(from(137, {172, 0x03, 0x7F, 0x3B, 0x78})));
  EXPECT_EQ(form.Next(from(172, {137, 0x21, 4, 5})), (Bytes{254, 137, 0x22, 10, 11, 12, 0xFF, 0xFF, 0xFF}));
  EXPECT_FALSE(form.Next(from(172, {137, 0x22, 10}))) << "that was the last";

  EXPECT_EQ(form.Next(from(137, {172, 0x10, 9, 0x5A, 0x95, 1, 2, 3})),
            (Bytes{254, 137, 0x30, 0, 10, 255, 255, 255, 255}));
  EXPECT_FALSE(form.Join(Bytes{0x10, 9, 0x5A, 0x95, 1, 2, 3}));
  EXPECT_EQ(form.Join(Bytes{0x21, 4, 5, 6, 7, 0xFF, 0xFF}), (Bytes{0x5A, 0x95, 1, 2, 3, 4, 5, 6, 7}));
}

TEST(Texts, FillTheirFieldAndNoMore) {
  char field[10] = "xxxxxxxxx";
  char(&first)[4] = reinterpret_cast<char(&)[4]>(field);
  PutText(first, "12345");
  EXPECT_STREQ(field, "1234xxxxx");
  PutText(first, "12");
  EXPECT_STREQ(field, "12");

  EXPECT_EQ(Digits({0x12, 0x90}), "1290");
  const EcuSettings none("");
  const auto date = [&](uint8_t week, uint8_t year) { return DecodePartIdentity({0, 0, 0, 0, week, year}, none).date; };
  EXPECT_EQ(date(0x4C, 5), "12/2005");
  EXPECT_EQ(date(0x0C, 99), "12/1999");
  EXPECT_EQ(date(0x8C, 99), "12") << "no such century";
}

TEST(ErrorTexts, HaveTheirCodes) {
  const std::pair<int, const char*> texts[] = {
      {-99, "Could not create the main processing thread."},
      {-67, "Transferring Data."},
      {-39, "Connection is possibly dropping packets."},
      {-38, "The error number does not have a corresponding description."},
      {-1, "The error number does not have a corresponding description."},
      {0, "Not an error."},
      {-101, nullptr},
      {1, nullptr},
  };
  for (const auto& [code, text] : texts) EXPECT_STREQ(OwnErrorText(code), text) << code;
}

}  // namespace
