#include "libs/rp1210/frames.h"

#include <gmock/gmock.h>

#include <numeric>
#include <random>

TEST(AdapterFrames, RefusesWhatIsTooShort) {
  const Bytes j1708 = {0, 0, 1, 2, 1, 0x88, 0xC2, 0x03};
  const auto withEcho = ParseJ1708(j1708, true);
  ASSERT_TRUE(withEcho);
  EXPECT_EQ(withEcho->timeStamp, 0x102u);
  EXPECT_TRUE(withEcho->isEcho);
  EXPECT_EQ(withEcho->mid, 0x88);
  EXPECT_EQ(withEcho->pid, 0xC2);
  EXPECT_EQ(withEcho->data, Bytes{0x03});

  const auto withoutEcho = ParseJ1708(j1708, false);
  ASSERT_TRUE(withoutEcho);
  EXPECT_EQ(withoutEcho->mid, 1);
  EXPECT_FALSE(withoutEcho->isEcho);

  EXPECT_FALSE(ParseJ1708(View(j1708).first(6), true));
  EXPECT_TRUE(ParseJ1708(View(j1708).first(6), false));

  const Bytes j1939 = {0xFF, 0, 0, 1, 0, 0x04, 0xF0, 0x00, 3, 0x0B, 0xFF, 7, 8};
  const auto frame = ParseJ1939(j1939, true);
  ASSERT_TRUE(frame);
  EXPECT_EQ(frame->timeStamp, 0xFF000001u);
  EXPECT_EQ(frame->pgn, 61444u);
  EXPECT_EQ(frame->source, 0x0B);
  EXPECT_EQ(frame->destination, 0xFF);
  EXPECT_EQ(frame->data, (Bytes{7, 8}));
  EXPECT_FALSE(ParseJ1939(View(j1939).first(10), true));
}

TEST(SplitMessage, CutsAsControlUnitsExpect) {
  struct Case {
    const char* what;
    int frameSize;
    Bytes message;
    std::vector<Bytes> frames;
  };
  const Case cases[] = {
      {"a CAN request", 8, {0x22, 0xF1, 0xF0}, {{3, 0x22, 0xF1, 0xF0, 0xFF, 0xFF, 0xFF, 0xFF}}},
      {"the longest single frame", 7, {0x3B, 1, 2, 3, 4, 5}, {{6, 0x3B, 1, 2, 3, 4, 5}}},
      {"one byte more",
       7,
       {0x3B, 1, 2, 3, 4, 5, 6},
       {{0x10, 7, 0x3B, 1, 2, 3, 4}, {0x21, 5, 6, 0xFF, 0xFF, 0xFF, 0xFF}}},
      {"nothing", 8, {}, {}},
      {"too long for the length byte", 8, Bytes(256), {}},
  };
  for (const auto& [what, frameSize, message, frames] : cases)
    EXPECT_EQ(SplitMessage(message, frameSize), frames) << what;

  Bytes starts;
  for (const Bytes& frame : SplitMessage(Bytes(120), 8)) starts.push_back(frame[0]);
  EXPECT_EQ(starts, (Bytes{0x10, 0x21, 0x22, 0x23, 0x24, 0x25, 0x26, 0x27, 0x28, 0x29, 0x2A, 0x2B, 0x2C, 0x2D, 0x2E,
                           0x2F, 0x20, 0x21}));
}

TEST(FrameJoiner, TakesOnlyWholeMessages) {
  struct Case {
    const char* what;
    std::vector<Bytes> frames;
    std::optional<Bytes> message;
  };
  const Case cases[] = {
      {"one frame", {{2, 0x5A, 0x8C}}, Bytes{0x5A, 0x8C}},
      {"several frames", {{0x10, 8, 1, 2, 3, 4, 5}, {0x21, 6, 7, 8, 0xFF, 0xFF, 0xFF}}, Bytes{1, 2, 3, 4, 5, 6, 7, 8}},
      {"the last one without padding", {{0x10, 7, 1, 2, 3, 4, 5}, {0x21, 6, 7}}, Bytes{1, 2, 3, 4, 5, 6, 7}},
      {"flow control between", {{0x10, 6, 1, 2, 3, 4, 5}, {0x30, 0, 10}, {0x21, 6}}, Bytes{1, 2, 3, 4, 5, 6}},
      {"a new message instead of the rest", {{0x10, 9, 1, 2, 3, 4, 5}, {1, 0x7E}}, Bytes{0x7E}},
      {"a frame is missing", {{0x10, 9, 1, 2, 3, 4, 5}, {0x22, 6, 7, 8, 9}}, std::nullopt},
      {"frames changed places",
       {{0x10, 15, 1, 2, 3, 4, 5}, {0x22, 1, 2, 3, 4}, {0x21, 1, 2, 3, 4, 5, 6}},
       std::nullopt},
      {"a frame in the middle is short",
       {{0x10, 15, 1, 2, 3, 4, 5}, {0x21, 6}, {0x22, 1, 2, 3, 4, 5, 6}},
       std::nullopt},
      {"no first frame", {{0x21, 1, 2, 3}}, std::nullopt},
      {"length beyond the frame", {{9, 0x5A}}, std::nullopt},
      {"no length", {{0x10}, {0, 1}, {}}, std::nullopt},
  };
  for (const auto& [what, frames, message] : cases) {
    FrameJoiner joiner;
    std::optional<Bytes> result;
    for (const auto& frame : frames) result = joiner.Add(frame);
    EXPECT_EQ(result, message) << what;
  }
}

TEST(FrameJoiner, JoinsWhatWasSplit) {
  for (const int frameSize : {7, 8}) {
    FrameJoiner joiner;
    for (int length = 1; length <= 255; ++length) {
      Bytes message(length);
      std::iota(message.begin(), message.end(), 0);
      std::optional<Bytes> joined;
      for (const Bytes& frame : SplitMessage(message, frameSize)) {
        EXPECT_FALSE(joined) << "complete before its last frame: " << length;
        joined = joiner.Add(frame);
      }
      EXPECT_EQ(joined, message) << length;
    }
  }
}

// Frames of any length and content; the sanitizers watch.
TEST(FrameParsers, TakeAnyBytesWithoutHarm) {
  std::mt19937 random(1708);
  const uint8_t controls[] = {0, 1, 6, 7, 8, 0x10, 0x10, 0x10, 0x20, 0x21, 0x21, 0x22, 0x23, 0x2F, 0x30, 0xFF};
  FrameJoiner joiner;
  for (int i = 0; i < 50'000; ++i) {
    Bytes frame(random() % 14);
    for (uint8_t& byte : frame) byte = random() % 3 ? random() % 20 : random();
    if (!frame.empty()) frame[0] = controls[random() % std::size(controls)];
    const auto message = joiner.Add(frame);
    if (message) {
      ASSERT_THAT(message->size(), testing::AllOf(testing::Ge(1u), testing::Le(255u)));
    }
    ParseJ1708(frame, random() % 2);
    ParseJ1939(frame, random() % 2);
  }
}
