#include "com/rp1210_adapter/rp1210_adapter.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <QtEndian>
#include <deque>

#include "platform/component.h"
#include "platform/ini_file.h"

namespace {

using ::testing::ElementsAre;

// Answers the results that a test gives it and notes what it was told.
struct FakeDriver : Rp1210Binder {
  int16_t LoadAndConnect(const Client& client) override {
    connected = client;
    return result;
  }
  int16_t ClientDisconnect() override { return result; }
  int16_t ReadMessage(std::span<uint8_t> buffer, bool) override {
    if (messages.empty()) return result;
    const Bytes message = messages.front();
    messages.pop_front();
    std::copy(message.begin(), message.end(), buffer.begin());
    return message.size();
  }
  int16_t SendMessage(View message, bool, bool) override {
    sent = Bytes(message.begin(), message.end());
    return result;
  }
  int16_t SendCommand(int16_t number, View data) override {
    command = number;
    return SendMessage(data, false, false);
  }
  int16_t GetHardwareStatus(std::span<uint8_t> status, bool) override {
    std::fill(status.begin(), status.end(), 7);
    return result;
  }
  int16_t GetErrorMsg(int16_t code, std::string& text) override {
    text = "Error " + std::to_string(code);
    return result;
  }
  Version ReadVersion() override { return {"1", "2", "3", "4"}; }

  Client connected;
  int16_t result = 0, command = -1;
  Bytes sent;
  std::deque<Bytes> messages;
};

struct AdapterTest : ::testing::Test {
  FakeDriver* driver = new FakeDriver;
  Rp1210Adapter adapter{std::unique_ptr<Rp1210Binder>(driver)};

  // Reads one message with this frame behind its time stamp.
  int Read(const Bytes& frame) {
    Bytes message = {0, 0, 0, 0};
    message.insert(message.end(), frame.begin(), frame.end());
    driver->messages.push_back(message);
    QByteArray read;
    return Call(adapter, "ReadMessage", read, 64, 0).toInt();
  }
};

TEST_F(AdapterTest, SendsTheCommandOfEachMember) {
  struct Case {
    const char* member;
    int16_t command;
    Bytes data;
  };
  const Case cases[] = {
      {"ResetDevice", 0, {}},
      {"SetAllFilterStatesToPass", 3, {}},
      {"SetAllFilterStatesToDiscard", 17, {}},
      {"SetJ1708ModeToConverted", 15, {1}},
      {"SetJ1708ModeToRaw", 15, {0}},
      {"TurnEchoOn", 16, {1}},
      {"TurnEchoOff", 16, {0}},
      {"TurnMessageReceiveOn", 18, {1}},
      {"TurnMessageReceiveOff", 18, {0}},
  };
  driver->result = 142;
  for (const auto& [member, command, data] : cases) {
    EXPECT_EQ(Call(adapter, member), 142) << member;
    EXPECT_EQ(driver->command, command) << member;
    EXPECT_EQ(driver->sent, data) << member;
    EXPECT_EQ(Call(adapter, "GetLastErrorCode"), 142) << member;
    EXPECT_EQ(Call(adapter, "GetLastErrorCode"), 0) << member;
  }
  const QByteArray bytes("\1\2\3", 3);
  Call(adapter, "SendCommand", 7, bytes, 2);
  EXPECT_EQ(driver->command, 7);
  EXPECT_THAT(driver->sent, ElementsAre(1, 2));
  Call(adapter, "GenericDriverCommand", bytes, 3);
  EXPECT_EQ(driver->command, 14);
  Call(adapter, "ProtectJ1939Address", bytes, 100);
  EXPECT_EQ(driver->command, 19);
  EXPECT_THAT(driver->sent, ElementsAre(1, 2, 3)) << "no more than there is";
  Call(adapter, "SendMessage", bytes, 1, 0, 0);
  EXPECT_THAT(driver->sent, ElementsAre(1));
}

TEST_F(AdapterTest, HandsTextsAndBytesBack) {
  QVariantList error{141, QString()}, status{QByteArray(), 3, 0}, version{QString(), QString(), QString(), QString()};
  CallComponent(adapter, "GetErrorMsg", error);
  EXPECT_EQ(error[1], "Error 141");
  CallComponent(adapter, "GetHardwareStatus", status);
  EXPECT_EQ(status[0], QByteArray("\7\7\7"));
  CallComponent(adapter, "ReadVersion", version);
  EXPECT_EQ(version, QVariantList({"1", "2", "3", "4"}));
}

TEST_F(AdapterTest, ReadsMessagesAndErrors) {
  EXPECT_EQ(Call(adapter, "Connect", 3, QString("J1939"), QString("DRIVER"), 10, 20, 1), 0);
  EXPECT_EQ(driver->connected.device, 3);
  EXPECT_EQ(driver->connected.protocol, "J1939");
  EXPECT_EQ(driver->connected.vendor, "DRIVER");
  EXPECT_EQ(driver->connected.receiveBuffer, 20);

  QVariantList read{QByteArray("old"), 64, 0};
  EXPECT_EQ(CallComponent(adapter, "ReadMessage", read), 0);
  EXPECT_EQ(read[0], QByteArray("old")) << "nothing read changes nothing";
  driver->result = -141;
  EXPECT_EQ(CallComponent(adapter, "ReadMessage", read), -141);
  EXPECT_EQ(Call(adapter, "GetLastErrorCode"), 141);
  driver->messages = {{0, 0, 0x13, 0x88, 1, 0, 0}};
  EXPECT_EQ(CallComponent(adapter, "ReadMessage", read), 7);
  EXPECT_EQ(read[0], QByteArray("\0\0\0\5\1\0\0", 7)) << "zero bytes are part of it; 5000 microseconds are 5 ms";
}

TEST_F(AdapterTest, MillisecondsGoOnWhenTheDriversCounterStartsAgain) {
  adapter.Connect(1, "J1939", "DRIVER", 0, 0, 0);
  std::vector<uint32_t> stamps;
  for (const uint32_t microseconds : {4294960000u, 4294967000u, 1704u, 11704u}) {
    Bytes message(8);
    qToBigEndian(microseconds, message.data());
    driver->messages.push_back(message);
    QByteArray read;
    adapter.ReadMessage(read, 64, 0);
    stamps.push_back(qFromBigEndian<uint32_t>(read.data()));
  }
  EXPECT_THAT(stamps, ElementsAre(4294960, 4294967, 4294969, 4294979));
}

TEST_F(AdapterTest, FiltersReceivedJ1587Messages) {
  struct Case {
    const char* what;
    const char* protocol;
    uint32_t value, mask;
    bool echo;
    Bytes frame;
    bool passes;
  };
  const Case cases[] = {
      {"its MID", "J1708", 136u << 24, 0xFF000000, false, {136, 194, 0}, true},
      {"another MID", "j1587", 136u << 24, 0xFF000000, false, {128, 194, 0}, false},
      {"the MID behind the echo byte", "J1708", 136u << 24, 0xFF000000, true, {0, 136, 194}, true},
      {"an echo byte is no MID", "J1708", 136u << 24, 0xFF000000, true, {136, 128, 194}, false},
      {"its PID", "J1708", 194, 0xFFFF, false, {136, 194, 0}, true},
      {"a PID of the second page", "J1708", 0xFF0A, 0xFFFF, false, {136, 255, 10}, true},
      {"only on J1708", "J1939", 136u << 24, 0xFF000000, false, {128, 194, 0}, true},
      {"another protocol name", "J1708 ", 136u << 24, 0xFF000000, false, {128, 194, 0}, true},
  };
  for (const auto& [what, protocol, value, mask, echo, frame, passes] : cases) {
    adapter.Connect(1, protocol, "DRIVER", 0, 0, 0);
    adapter.setProperty("EchoOn", int(echo));
    Call(adapter, "SetJ1587Filter", int(value), int(mask));
    EXPECT_EQ(Read(frame), passes ? int(frame.size()) + 4 : 0) << what;
    Call(adapter, "ClearJ1587Filter", int(value), 1);
    EXPECT_EQ(Read(frame) > 0, passes) << what << ": another entry was cleared";
    Call(adapter, "ClearJ1587Filter", int(value), int(mask));
    EXPECT_GT(Read(frame), 0) << what;
  }
  Call(adapter, "SetJ1587Filter", 1, -1);
  Call(adapter, "ClearAllJ1587Filters");
  adapter.Connect(1, "J1708", "DRIVER", 0, 0, 0);
  EXPECT_GT(Read({136, 194}), 0);
}

// An adapter with a COM port (device 1) and a box (device id 257, so 1 in 8 bits, too).
struct CatalogueTest : AdapterTest {
  CatalogueTest() {
    const char* entries[][4] = {
        {"RP121032", "RP1210Support", "APIImplementations", "QTXRP32,ABC,MISSING,DX121032,NSIRP32"},
        {"ABC", "VendorInformation", "Name", "Adapters, \"ABC\""},
        {"ABC", "VendorInformation", "Devices", "1,2,3"},
        {"ABC", "VendorInformation", "Protocols", "1,2,3"},
        {"ABC", "DeviceInformation1", "DeviceName", "COM"},
        {"ABC", "DeviceInformation1", "DeviceID", "5"},
        {"ABC", "DeviceInformation2", "DeviceName", "Box"},
        {"ABC", "DeviceInformation2", "DeviceID", "257"},
        {"ABC", "DeviceInformation2", "DeviceDescription", "A box"},
        {"ABC", "DeviceInformation3", "DeviceID", "9"},
        {"ABC", "ProtocolInformation1", "ProtocolString", "J1708"},
        {"ABC", "ProtocolInformation1", "Devices", "5,1"},
        {"ABC", "ProtocolInformation2", "ProtocolString", "J1708"},
        {"ABC", "ProtocolInformation2", "Devices", "1"},
        {"ABC", "ProtocolInformation3", "ProtocolString", "J1939"},
        {"ABC", "ProtocolInformation3", "Devices", "5"},
        {"NSIRP32", "VendorInformation", "Name", "Ports"},
    };
    for (const auto& [file, section, key, value] : entries)
      IniFile::Write(QString(file) + ".INI", section, key, QString(value));
  }
};

TEST_F(CatalogueTest, ListsAdaptersAndTheirDevices) {
  EXPECT_EQ(Call(adapter, "GetNumVendors"), 1) << "those without an INI file are not installed";
  QVariantList vendor{0, QString(), QString()};
  EXPECT_EQ(CallComponent(adapter, "GetVendorInfo", vendor), 0);
  EXPECT_EQ(vendor[1], "ABC");
  EXPECT_EQ(Call(adapter, "GetNumJ1708Devices", QString("abc")), 2) << "the box twice, by two sections";
  EXPECT_EQ(Call(adapter, "GetNumJ1939Devices", QString("ABC")), 1);
  EXPECT_EQ(Call(adapter, "GetNumJ1850Devices", QString("ABC")), 0);
  EXPECT_EQ(Call(adapter, "GetNumJ1939Devices", QString("XYZ")), 900);

  QVariantList device{QString("ABC"), 1, QString(), QString(), 0};
  EXPECT_EQ(CallComponent(adapter, "GetJ1708DeviceInfo", device), 0);
  EXPECT_EQ(device, QVariantList({"ABC", 1, "Box", "A box", 1}));
  device[1] = 0;
  EXPECT_EQ(CallComponent(adapter, "GetJ1939DeviceInfo", device), 0);
  EXPECT_EQ(device, QVariantList({"ABC", 0, "COM", "Description Not Available", 5}));
  EXPECT_EQ(CallComponent(adapter, "GetJ1850DeviceInfo", device), 900);
  device[1] = -1;
  EXPECT_EQ(CallComponent(adapter, "GetJ1708DeviceInfo", device), 902);

  Call(adapter, "IncludeCOM", 1);
  EXPECT_EQ(Call(adapter, "GetNumVendors"), 2);
  EXPECT_EQ(Call(adapter, "GetNumJ1708Devices", QString("ABC")), 3);
}

TEST_F(CatalogueTest, PutsThePreferredAdapterFirst) {
  struct Case {
    const char *before, *after;
  };
  for (const auto& [before, after] : {Case{"QTXRP32,ABC,DX121032,NSIRP32", "DX121032,ABC,QTXRP32,NSIRP32"},
                                      {"ABC,XYZ", "ABC,XYZ"},
                                      {"DX121032", "DX121032"},
                                      {"NSIRP32,,qtxrp32,NSIRP32,ABC,ABC", "qtxrp32,ABC,ABC,NSIRP32"}}) {
    IniFile::Write("RP121032.INI", "RP1210Support", "APIImplementations", QString(before));
    EXPECT_EQ(Call(adapter, "AutoCorrectINI"), 0);
    EXPECT_EQ(IniFile::ReadText("rp121032.ini", "RP1210Support", "APIImplementations"), after);
  }
}

TEST_F(AdapterTest, SaysWhenNoAdapterIsInstalled) {
  IniFile::Write("RP121032.INI", "RP1210Support", "APIImplementations", std::nullopt);
  EXPECT_EQ(Call(adapter, "GetNumVendors"), -1);
  EXPECT_EQ(Call(adapter, "GetLastErrorCode"), 903);
  EXPECT_EQ(Call(adapter, "GetNumJ1708Devices", QString("ABC")), -1);
  EXPECT_EQ(Call(adapter, "AutoCorrectINI"), 903);
}

TEST(Adapter, AnswersFixedCodesWithoutADriver) {
  Rp1210Adapter adapter;
  QByteArray message;
  QString text;
  EXPECT_EQ(adapter.Connect(1, "J1708", "NODRIVER", 0, 0, 0), 128);
  EXPECT_EQ(adapter.Connect(-1, "J1708", "NODRIVER", 0, 0, 0), 128);
  EXPECT_EQ(adapter.Connect(1, "J1708", "", 0, 0, 0), 128);
  EXPECT_EQ(adapter.ReadMessage(message, 64, 0), -128);
  EXPECT_EQ(adapter.SendMessage("x", 1, 0, 0), -128);
  EXPECT_EQ(adapter.ResetDevice(), 128);
  EXPECT_EQ(adapter.Disconnect(), 128);
  EXPECT_EQ(adapter.GetErrorMsg(141, text), 154);
}

}  // namespace
