// Adapter objects on the simulated adapter, as programs use them: by names alone.

#include <gtest/gtest.h>

#include <thread>

#include "platform/component.h"
#include "platform/suite_setup/setup.h"

namespace {

struct Link {
  const char* protocol;
  QByteArray request;
  QByteArray answer;  // how it begins behind time stamp and echo byte
};

QByteArray Hex(const char* text) { return QByteArray::fromHex(text); }

// Asks a control unit again and again and counts its answers.
int CountAnswers(QObject& adapter, const Link& link, int questions) {
  int answers = 0;
  for (int i = 0; i < questions; ++i) {
    EXPECT_EQ(Call(adapter, "SendMessage", link.request, int(link.request.size()), 0, 0), 0);
    QVariantList read{QByteArray(), 1024, 0};
    while (CallComponent(adapter, "ReadMessage", read).toInt() > 0)
      answers += read[0].toByteArray().mid(5).startsWith(link.answer);
  }
  return answers;
}

}  // namespace

TEST(SimulatedAdapter, TwoObjectsWorkAtTheSameTime) {
  ASSERT_EQ(SetUpSuite(), "");
  const Link links[] = {
      {"J1708", Hex("01ACFE8002"), Hex("80FEAC02")},              // version of the unit with MID 128
      {"J1939", Hex("00EA0006F90300EE00"), Hex("00EE000603FF")},  // name of the transmission
  };
  constexpr int Questions = 200;
  int answers[2] = {};
  std::shared_ptr<QObject> adapters[2];
  std::vector<std::thread> threads;
  for (int i = 0; i < 2; ++i) {
    QObject& adapter = *(adapters[i] = CreateComponent("Pontrel.RP1210.1"));
    EXPECT_LE(Call(adapter, "Connect", 1, QString(links[i].protocol), QString("SIMTRUCK"), 0, 0, 0).toInt(), 127);
    EXPECT_EQ(Call(adapter, "SetAllFilterStatesToPass"), 0);
    EXPECT_EQ(Call(adapter, "TurnEchoOn"), 0);
  }
  for (int i = 0; i < 2; ++i)
    threads.emplace_back([&, i] { answers[i] = CountAnswers(*adapters[i], links[i], Questions); });
  for (std::thread& thread : threads) thread.join();
  EXPECT_EQ(answers[0], Questions);
  EXPECT_EQ(answers[1], Questions);
}

TEST(SimulatedAdapter, TellsErrorsAndVersionsAfterADisconnect) {
  ASSERT_EQ(SetUpSuite(), "");
  const auto adapter = CreateComponent("pontrel.rp1210");
  const int refused = Call(*adapter, "Connect", 99, QString("J1708"), QString("SIMTRUCK"), 0, 0, 0).toInt();
  EXPECT_GT(refused, 127);
  QVariantList error{refused, QString()}, version(4, QString());
  EXPECT_EQ(CallComponent(*adapter, "GetErrorMsg", error), 0);
  EXPECT_FALSE(error[1].toString().isEmpty());
  EXPECT_LE(Call(*adapter, "Connect", 1, QString("J1708"), QString("SIMTRUCK"), 0, 0, 0).toInt(), 127);
  EXPECT_EQ(Call(*adapter, "Disconnect"), 0);
  EXPECT_EQ(Call(*adapter, "Disconnect"), 128);
  CallComponent(*adapter, "ReadVersion", version);
  EXPECT_FALSE(version[0].toString().isEmpty());
}

TEST(SimulatedAdapter, ReleaseDisconnects) {
  ASSERT_EQ(SetUpSuite(), "");
  for (int i = 0; i < 2; ++i) {
    const auto adapter = CreateComponent("Pontrel.RP1210");
    Call(*adapter, "Connect", 1, QString("J1708"), QString("SIMTRUCK"), 0, 0, 0);
    QVariantList status{QByteArray(), 2, 0};
    EXPECT_EQ(CallComponent(*adapter, "GetHardwareStatus", status), 0);
    EXPECT_EQ(status[0].toByteArray().toHex(), "0101") << "one client is connected";
  }
}
