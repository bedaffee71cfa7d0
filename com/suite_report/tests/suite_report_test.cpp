#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <QFile>

#include "platform/component.h"
#include "platform/file_version.h"
#include "platform/ini_file.h"
#include "platform/programs.h"
#include "platform/root.h"
#include "platform/suite_setup/setup.h"

namespace {

using ::testing::HasSubstr;
using ::testing::Not;

const std::string Version = [] {
  const auto version = ReadFileVersion(SuiteRoot::BinaryFolder() + "/Brevilt.so");
  return version ? version->version.toStdString() : "";
}();

std::string Ask(const char* member) {
  static const QString failure = SetUpSuite();
  EXPECT_EQ(failure, "");
  return Call(*CreateComponent("Brevilt.Report.1"), member).toString().toStdString();
}

void Write(const char* file, const char* section, const char* key, const char* value) {
  ASSERT_TRUE(IniFile::Write(file, section, key, QString(value)));
}

TEST(SuiteReport, DescribesTheInstalledAdapters) {
  Ask("GetAllRp1210Info");
  Write("RP121032.INI", "RP1210Support", "APIImplementations", "ABC");
  for (const char* key : {"Name", "Address1", "Address2", "City", "State", "Country", "Postal", "Telephone", "Fax",
                          "MessageString", "ErrorString"})
    Write("ABC.INI", "VendorInformation", key, key);
  Write("ABC.INI", "VendorInformation", "Devices", "1, 2,");
  Write("ABC.INI", "VendorInformation", "Protocols", "1,2,3");
  Write("ABC.INI", "DeviceInformation1", "DeviceID", "7");
  Write("ABC.INI", "DeviceInformation1", "DeviceDescription", "A box");
  Write("ABC.INI", "DeviceInformation2", "DeviceID", "1234");
  Write("ABC.INI", "DeviceInformation2", "DeviceDescription", "A box whose description goes on for long");
  Write("ABC.INI", "ProtocolInformation1", "ProtocolString", "J1708");
  Write("ABC.INI", "ProtocolInformation1", "Devices", "7,1234");
  Write("ABC.INI", "ProtocolInformation2", "ProtocolString", "CAN");
  Write("ABC.INI", "ProtocolInformation2", "Devices", "8");
  Write("ABC.INI", "ProtocolInformation3", "ProtocolString", "J1939");
  Write("ABC.INI", "ProtocolInformation3", "Devices", "9, 7");
  EXPECT_EQ(Ask("GetAllRp1210Info"),
            "\r\n\r\nTESMARK INFORMATION SECTION:\r\n"
            "\r\n\r\n Vendor Information for INI file name ABC\r\n"
            "---------------------------------------------------------\r\n"
            "\tName           = Name\r\n"
            "\tAddress1       = Address1\r\n"
            "\tAddress2       = Address2\r\n"
            "\tCity           = City\r\n"
            "\tState          = State\r\n"
            "\tCountry        = Country\r\n"
            "\tPostal         = Postal\r\n"
            "\tTelephone      = Telephone\r\n"
            "\tFax            = Fax\r\n"
            "\tMessageString  = MessageString\r\n"
            "\tErrorString    = ErrorString\r\n"
            "\tTimestampWeight= N/A\r\n"
            "\r\n"
            "\t\r\n\tDev Description                          Protocols       \r\n"
            "\t---------------------------------------------------------\r\n"
            "\t  7  A box                               J1708 J1939 \r\n"
            "\t123  A box whose description goes on for J1708 \r\n"
            "\t\r\n");
}

TEST(SuiteReport, ShowsWhatIsMissing) {
  Ask("GetAllRp1210Info");
  Write("RP121032.INI", "RP1210Support", "APIImplementations", "GONE");
  const std::string text = Ask("GetAllRp1210Info");
  EXPECT_THAT(text, HasSubstr("\tName           = N/A\r\n"));
  EXPECT_THAT(text, HasSubstr("\tN/A  N/A                                 N/A \r\n\t\r\n"));
  ASSERT_TRUE(QFile::remove(SuiteRoot::FindFile("C:\\Windows\\RP121032.INI")));
  EXPECT_EQ(Ask("GetAllRp1210Info"), "\r\n\r\nTESMARK INFORMATION SECTION:\r\n\t\r\n");
}

TEST(SuiteReport, TellsTheVersionsOfWhatIsInstalled) {
  Ask("GetHDAppVersionInfo");
  ASSERT_NE(Version, "");
  const QString library = SuiteRoot::BinaryFolder() + "/Brevilt.so";
  Programs::Register("Plovex.exe", library, "");
  Programs::Register("JEXU.exe", SuiteRoot::WindowsFolder() + "/RP121032.INI", "");
  ASSERT_TRUE(QFile::copy(library, SuiteRoot::SystemFolder() + "/zurava.ver"));
  const std::string text = Ask("GetHDAppVersionInfo");
  EXPECT_EQ(text.find("\r\n Tesmark Installation Version Information \r\n"
                      "---------------------------------------------------------\r\n"),
            0u);
  EXPECT_THAT(text, HasSubstr("\r\nPlovex.exe               " + Version + "\r\n"));
  EXPECT_THAT(text, HasSubstr("\r\nBrevilt.dll              " + Version + "\r\n")) << "a library in the program folder";
  EXPECT_THAT(text, HasSubstr("\r\nZuRava.ver               " + Version + "\r\n\r\n"));
  EXPECT_THAT(text, Not(HasSubstr("JEXU"))) << "its file has no version";
  EXPECT_THAT(text, Not(HasSubstr("Grenlow")));
}

TEST(SuiteReport, TellsTheVersionOfADriver) {
  Ask("GetAllRp1210Info");
  Write("RP121032.INI", "RP1210Support", "APIImplementations", "Brevilt");
  const std::string text = Ask("GetAllRp1210Info");
  EXPECT_THAT(text, HasSubstr("\r\n\r\n\tDetailed DLL Information for [Brevilt.dll]:\r\n\t--------"));
  EXPECT_THAT(text, HasSubstr("\tFileDescription       Suite and adapter report\r\n"
                              "\tFileVersion           " +
                              Version +
                              "\r\n"
                              "\tOriginalFilename      Brevilt\r\n"));
}

}  // namespace
