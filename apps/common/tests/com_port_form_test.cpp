#include "apps/common/com_port_form.h"

#include <gmock/gmock.h>

#include <QComboBox>
#include <QDialogButtonBox>
#include <QFile>
#include <QPushButton>

#include "apps/common/dialogs.h"
#include "apps/common/registry.h"
#include "platform/root.h"
#include "testing/windows.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

void WriteIni(const QString& name, const char* text) {
  QFile file(SuiteRoot::WindowsFolder() + "/" + name);
  ASSERT_TRUE(file.open(QFile::WriteOnly));
  file.write(text);
}

class ComPortForm : public testing::Test {
 protected:
  ComPortForm() {
    Dialogs::answers.message = [this](const Dialogs::Shown& shown) {
      messages_ << shown.text;
      return true;
    };
    WriteIni("RP121032.INI", "[RP1210Support]\nAPIImplementations=FIRST32,SECOND32,NOFILE32\n");
    WriteIni("FIRST32.INI",
             "[VendorInformation]\nName=First Maker\nProtocols=1\n"
             "[ProtocolInformation1]\nProtocolString=J1708\nDevices=1\n"
             "[DeviceInformation1]\nDeviceID=7\nDeviceDescription=Box on COM1\n");
    WriteIni("SECOND32.INI",
             "[VendorInformation]\nName=Second Maker\nProtocols=1,2,3,4\n"
             "[ProtocolInformation1]\nProtocolString=J1708\nDevices=1\n"
             "[ProtocolInformation2]\nProtocolString=CAN\nDevices=1\n"
             "[ProtocolInformation3]\nProtocolString=j1939\nDevices=2\n"
             "[ProtocolInformation4]\nProtocolString=J1708\nDevices=3,2\n"
             "[DeviceInformation1]\nDeviceID=101\nDeviceDescription=One\n"
             "[DeviceInformation2]\nDeviceID=102\nDeviceDescription=Two\n"
             "[DeviceInformation3]\nDeviceID=103\nDeviceName=THREE\n");
  }
  ~ComPortForm() { Dialogs::answers = {}; }

  static void Store(const QString& vendor, const QString& protocol, int16_t device) {
    Registry::SetVendor(vendor);
    Registry::SetProtocol(protocol);
    Registry::SetDeviceID(device);
  }
  static std::tuple<QString, QString, int> Stored() {
    return {Registry::GetVendor(), Registry::GetProtocol(), Registry::GetDeviceID()};
  }

  QStringList messages_;
};

QComboBox* List(frmComPort& form, const char* name) { return form.findChild<QComboBox*>(name); }

QStringList Texts(frmComPort& form, const char* name) {
  QStringList texts;
  for (int i = 0; i < List(form, name)->count(); ++i) texts << List(form, name)->itemText(i);
  return texts;
}

QStringList Chosen(frmComPort& form) {
  return {List(form, "Vendor")->currentText(), List(form, "Protocol")->currentText(),
          List(form, "Device")->currentText()};
}

void Choose(frmComPort& form, const char* name, int place) {
  List(form, name)->setCurrentIndex(place);
  emit List(form, name)->activated(place);
}

TEST_F(ComPortForm, OffersWhatTheDriversDescribe) {
  frmComPort form(nullptr);
  EXPECT_EQ(Chosen(form), (QStringList{"First Maker", "J1708", "Box on COM1"}));
  EXPECT_THAT(Texts(form, "Vendor"), ElementsAre("First Maker", "Second Maker", "Unidentified Vendor"));
  Choose(form, "Vendor", 1);
  EXPECT_THAT(Texts(form, "Protocol"), ElementsAre("J1708", "J1939"));
  EXPECT_THAT(Texts(form, "Device"), ElementsAre("One", "THREE", "Two")) << "of both J1708 sections";
  Choose(form, "Protocol", 1);
  EXPECT_THAT(Texts(form, "Device"), ElementsAre("Two"));
  EXPECT_THAT(messages_, IsEmpty());
}

TEST_F(ComPortForm, StoresTheChoiceAndFindsItAgain) {
  {
    frmComPort form(nullptr);
    Choose(form, "Vendor", 1);
    Choose(form, "Device", 1);
    form.reject();
    EXPECT_EQ(Stored(), std::make_tuple(QString(), QString("-1"), -1));
    form.accept();
  }
  EXPECT_EQ(Stored(), std::make_tuple(QString("SECOND32"), QString("J1708"), 103));
  frmComPort form(nullptr);
  EXPECT_EQ(Chosen(form), (QStringList{"Second Maker", "J1708", "THREE"}));
  const auto chosen = ReadChosenAdapter();
  EXPECT_EQ((QStringList{chosen.vendor, chosen.protocol, chosen.device}), Chosen(form));
}

TEST_F(ComPortForm, TellsTwoDriversOfTheSameWordsApart) {
  ASSERT_TRUE(QFile::copy(SuiteRoot::WindowsFolder() + "/FIRST32.INI", SuiteRoot::WindowsFolder() + "/COPY32.INI"));
  WriteIni("RP121032.INI", "[RP1210Support]\nAPIImplementations=FIRST32,SECOND32,COPY32\n");
  frmComPort form(nullptr);
  EXPECT_THAT(Texts(form, "Vendor"), ElementsAre("First Maker (FIRST32)", "Second Maker", "First Maker (COPY32)"));
  Choose(form, "Vendor", 2);
  form.accept();
  EXPECT_EQ(Stored(), std::make_tuple(QString("COPY32"), QString("J1708"), 7));
  EXPECT_EQ(ReadChosenAdapter().vendor, "First Maker (COPY32)");
}

TEST_F(ComPortForm, ChangesNothingWhenTheSameIsChosenAgain) {
  for (const auto& [protocol, device] : {std::pair("J1708", 103), std::pair("J1939", 102)}) {
    Store("SECOND32", protocol, device);
    frmComPort form(nullptr);
    for (const char* list : {"Vendor", "Protocol"}) Choose(form, list, List(form, list)->currentIndex());
    form.accept();
    EXPECT_EQ(Stored(), std::make_tuple(QString("SECOND32"), QString(protocol), device));
  }
}

TEST_F(ComPortForm, StartsWithTheFirstWhenSomethingIsUnset) {
  Store("SECOND32", "J1939", -1);
  frmComPort form(nullptr);
  EXPECT_EQ(Chosen(form), (QStringList{"First Maker", "J1708", "Box on COM1"}));
}

// A vendor without devices must not end up beside the old protocol and device.
TEST_F(ComPortForm, RefusesAnIncompleteChoice) {
  Store("FIRST32", "J1708", 7);
  frmComPort form(nullptr);
  auto* ok = form.findChild<QDialogButtonBox*>()->buttons().first();
  Choose(form, "Vendor", 2);
  EXPECT_FALSE(ok->isEnabled());
  Choose(form, "Vendor", 0);
  EXPECT_TRUE(ok->isEnabled());
}

TEST_F(ComPortForm, SaysWhatItCannotRead) {
  WriteIni("FIRST32.INI",
           "[VendorInformation]\nName=First Maker\nProtocols=1\n"
           "[ProtocolInformation1]\nProtocolString=J1708\nDevices=1,2\n"
           "[DeviceInformation1]\nDeviceID=COM1\nDeviceDescription=Damaged\n"
           "[DeviceInformation2]\nDeviceID=2\nDeviceDescription=Sound\n");
  frmComPort damaged(nullptr);
  EXPECT_THAT(Texts(damaged, "Device"), ElementsAre("Sound"));
  EXPECT_THAT(messages_, ElementsAre("Unable to read the COM port settings."));

  messages_.clear();
  Store("FIRST32", "J1708", 2);
  WriteIni("RP121032.INI", "");
  frmComPort empty(nullptr);
  EXPECT_THAT(messages_,
              ElementsAre("Verify that the program was installed correctly.", "Unable to read the COM port settings."));
  empty.accept();
  EXPECT_EQ(Stored(), std::make_tuple(QString("FIRST32"), QString("J1708"), 2));
}

TEST_F(ComPortForm, SaysThatTheChoiceIsNotStored) {
  Store("SECOND32", "J1939", 102);
  {
    const FullDisk disk(50);
    frmComPort(nullptr, {.notStored = "No room"}).accept();
  }
  EXPECT_EQ(Stored(), std::make_tuple(QString("SECOND32"), QString("J1939"), 102));

  QFile settings(SuiteRoot::Path() + "/settings.json");
  ASSERT_TRUE(settings.open(QFile::WriteOnly));
  settings.write("damaged");
  settings.close();
  frmComPort(nullptr, {.notStored = "Not stored"}).accept();
  settings.remove();
  EXPECT_THAT(messages_, ElementsAre("No room", "Not stored"));
}

}  // namespace
