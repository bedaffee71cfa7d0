#include "platform/component.h"

#include <gmock/gmock.h>

#include <QCoreApplication>
#include <QEventLoop>
#include <QThread>

using testing::HasSubstr;
using testing::ThrowsMessage;

namespace {

class Component : public testing::Test {
 protected:
  Component() { RegisterComponentServer("Sample.Scale", "SampleLibrary"); }
};

TEST_F(Component, IsCreatedByItsProgramIdentifier) {
  EXPECT_TRUE(CreateComponent("Sample.Scale"));
  EXPECT_TRUE(CreateComponent("sample.scale.1"));
  EXPECT_THAT([] { CreateComponent("Sample.Unknown"); }, ThrowsMessage<ComponentError>(HasSubstr("not registered")));
  RegisterComponentServer("Sample.Other", "SampleLibrary");
  EXPECT_THAT([] { CreateComponent("Sample.Other"); }, ThrowsMessage<ComponentError>(HasSubstr("doesn't hold")));
  RegisterComponentServer("Sample.Missing", "NoSuchLibrary");
  EXPECT_THAT([] { CreateComponent("Sample.Missing"); }, ThrowsMessage<ComponentError>(HasSubstr("can't be loaded")));
}

TEST_F(Component, ConvertsArgumentsAndHandsChangedOnesBack) {
  const auto scale = CreateComponent("Sample.Scale");
  Call(*scale, "Load", "1200");
  EXPECT_EQ(Call(*scale, "Load"), 1200);
  EXPECT_EQ(Call(*scale, "Unit"), "kg");
  scale->setProperty("Axles", 3);  // as servers do whose properties come from a table
  EXPECT_EQ(Call(*scale, "Axles"), 3);
  EXPECT_EQ(Call(*scale, "Label", "kg", "1"), "1200.0 kg");
  EXPECT_EQ(Call(*scale, "Label", 7), "7");

  QVariantList arguments{2, "40", {}, "left", QByteArray("ab")};
  EXPECT_EQ(CallComponent(*scale, "Weigh", arguments), true);
  EXPECT_EQ(arguments, QVariantList({2, 42, "kg", "left side", QByteArray("ab\0", 3)}));
}

TEST_F(Component, SaysWhyACallFailed) {
  const auto scale = CreateComponent("Sample.Scale");
  try {
    Call(*scale, "Calibrate");
    ADD_FAILURE() << "no exception";
  } catch (const ComponentError& error) {
    EXPECT_EQ(error.Text(), "The scale moves – wait.");
  }
  EXPECT_THAT([&] { Call(*scale, "Calibrat"); }, ThrowsMessage<ComponentError>(HasSubstr("doesn't exist")));
  const auto refused = ThrowsMessage<ComponentError>(HasSubstr("doesn't take these arguments"));
  EXPECT_THAT([&] { Call(*scale, "Label", "kg", "many"); }, refused);
  EXPECT_THAT([&] { Call(*scale, "Calibrate", 1); }, refused);
  EXPECT_THAT([&] { Call(*scale, "Unit", "lb"); }, refused);
}

class Client : public QObject {
  Q_OBJECT
 public:
  std::vector<int> loads;
  bool onOwnThread = true;

 signals:
  void Complete();

 public slots:
  void OnWeighed(int load) {
    onOwnThread &= QThread::currentThread() == thread();
    loads.push_back(load);
    if (loads.size() == 100) emit Complete();
  }
};

TEST_F(Component, EventsArriveInOrderOnTheClientsThread) {
  int argc = 0;
  QCoreApplication application(argc, nullptr);
  const auto scale = CreateComponent("Sample.Scale");
  Client client;
  QEventLoop loop;
  QObject::connect(scale.get(), SIGNAL(Weighed(int)), &client, SLOT(OnWeighed(int)));
  QObject::connect(&client, &Client::Complete, &loop, &QEventLoop::quit);
  Call(*scale, "WeighInBackground", 100);
  loop.exec();
  EXPECT_TRUE(client.onOwnThread);
  for (int i = 0; i < 100; ++i) EXPECT_EQ(client.loads[i], i);
}

}  // namespace

#include "component_test.moc"
