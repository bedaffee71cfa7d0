#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "platform/component.h"
#include "platform/suite_setup/setup.h"
#include "platform/system_info.h"

namespace {

using ::testing::ElementsAre;

const char* const Classes[] = {"OsInfo",   "CpuInfo",   "HDiskInfo", "LocaleInfo", "MemoryInfo",
                               "MiscInfo", "ModemInfo", "MouseInfo", "StorageInfo"};

// What a new object of a class answers on a given computer.
QVariant Ask(const char* type, const char* member) {
  return Call(*CreateComponent(QString("Ferrick.") + type + ".1"), member);
}

QVariantList AskAll(const char* type, const char* member, int count) {
  QVariantList answers(count);
  CallComponent(*CreateComponent(QString("Ferrick.") + type), member, answers);
  return answers;
}

SystemInfo::OperatingSystem Windows(int platform, int major, int minor, int build = 0) {
  SystemInfo::OperatingSystem os;
  os.platform = platform;
  os.major = major;
  os.minor = minor;
  os.build = build;
  return os;
}

SystemInfo::OperatingSystem WindowsNt(int major, const char* productType) {
  auto os = Windows(2, major, 0);
  os.productType = productType;
  return os;
}

TEST(OsInfo, NamesEachSystem) {
  SystemInfo::OperatingSystem ours;
  ours.platform = "Debian GNU/Linux 12 (bookworm)";
  ours.release = "6.1.0-18-amd64";
  ours.build = 1;
  struct Case {
    SystemInfo::OperatingSystem os;
    const char *platform, *minorVersion;
    int isWin95, build;
  };
  const Case cases[] = {
      {ours, "Debian GNU/Linux 12 (bookworm)", "6.1.0-18-amd64", 0, 1},
      {Windows(0, 3, 1, 7), "Win32s", "", 0, 0},
      {Windows(1, 4, 0, 950), "Windows 95", "", 1, 950},
      {Windows(1, 4, 10, 0x040A08AE), "Windows 98", "", 1, 2222},
      {Windows(1, 4, 90), "Windows ME", "", 1, 0},
      {WindowsNt(3, "WINNT"), "Windows NT-Windows NT Workstation", "3.51", 0, 0},
      {WindowsNt(4, "ServerNT"), "Windows NT-Windows NT Server", "4.0", 0, 0},
      {WindowsNt(4, "LanmanNT"), "Windows NT-Windows NT server - Domain Controller", "4.0", 0, 0},
      {Windows(2, 5, 0, 2195), "Windows 2000", "5.0", 0, 2195},
      {Windows(2, 5, 1, 2600), "Windows XP", "5.1", 0, 2600},
      {Windows(2, 6, 1, 100000), "", "", 0, 100000},
  };
  for (const auto& [os, platform, minorVersion, isWin95, build] : cases) {
    SystemInfo::Replace({.os = os});
    EXPECT_EQ(Ask("OsInfo", "Platform"), platform);
    EXPECT_EQ(Ask("OsInfo", "MinorVersion"), minorVersion) << platform;
    EXPECT_EQ(Ask("OsInfo", "IsWin95"), isWin95) << platform;
    EXPECT_EQ(Ask("OsInfo", "BuildNumber"), build) << platform;
  }
}

TEST(OsInfo, TellsAllAtOnce) {
  auto os = Windows(2, 5, 0, 2195);
  os.servicePack = "Service Pack 4";
  struct Case {
    uint32_t suites;
    const char* text;
  };
  for (const auto& [suites, text] :
       {Case{0x10, ";Terminal Server"},
        {0x82, "Data Center;Advcanced Server"},
        {0x205, ";Microsoft Backoffice;Microsoft Small Business Server ;Workstation Personal "}}) {
    os.suites = suites;
    SystemInfo::Replace({.os = os});
    EXPECT_EQ(AskAll("OsInfo", "GetOSInformation", 5),
              QVariantList({2195, "Windows 2000", text, "5.0", "Service Pack 4"}));
  }
}

TEST(OsInfo, AsksAgainAfterAFailureAndThenKeepsTheAnswer) {
  const auto os = CreateComponent("Ferrick.OsInfo"), cpu = CreateComponent("Ferrick.CpuInfo");
  SystemInfo::Replace({.os = Windows(2, 4, 0)});
  EXPECT_THROW(Call(*os, "BuildNumber"), ComponentError);
  EXPECT_THROW(Call(*cpu, "PageSize"), ComponentError);
  SystemInfo::Replace({.os = Windows(2, 5, 1, 2600)});
  EXPECT_EQ(Call(*os, "BuildNumber"), 2600);
  SystemInfo::Replace({.os = Windows(2, 5, 0, 2195)});
  EXPECT_EQ(Call(*os, "BuildNumber"), 2600);
}

TEST(CpuInfo, NamesEachProcessor) {
  const auto xp = Windows(2, 5, 1), windows98 = Windows(1, 4, 10);
  struct Case {
    SystemInfo::OperatingSystem os;
    SystemCode type, architecture, level;
    bool hasMmx;
    const char *typeText, *architectureText, *levelText, *revision;
  };
  const Case cases[] = {
      {xp, 386, 0, 3, false, "Intel 386", "Pentium", "Intel 80386", "8A3"},
      {xp, 486, 0, 4, false, "Intel 486", "Pentium", "Intel 80486", "8A3"},
      {xp, 586, 0, 5, true, "Intel Pentium", "Pentium", "Pentium MMX", "Model 8, Stepping 3"},
      {windows98, 586, 0, 5, false, "Intel Pentium", "Pentium", "Pentium", "Unknown"},
      {xp, 586, 0, 6, true, "Intel Pentium", "Pentium", "Pentium (II/Pro)", "Unknown"},
      {xp, 586, 0, 15, true, "Intel Pentium", "Pentium", "", "Unknown"},
      {xp, 4000, 1, 4, false, "MIPS", "MIPS", "MIPS R4000", "Unknown"},
      {xp, 4000, 1, 5, false, "MIPS", "MIPS", "Unknown", "Unknown"},
      {xp, 21064, 2, 21064, false, "Alpha", "Alpha", "Alpha21064", "Unknown"},
      {xp, 604, 3, 9, false, "Unknown", "PPC", "PPC 604+", "Unknown"},
      {xp, 0, 0xFFFF, 0, false, "Unknown", "Unknown", "", "Unknown"},
      {xp, 8664, 9, 6, false, "Unknown", "", "", "Unknown"},
      {xp, "AMD EPYC", "x86_64", "Family 26", true, "AMD EPYC", "x86_64", "Family 26", "Model 8, Stepping 3"},
  };
  for (const auto& [os, type, architecture, level, hasMmx, typeText, architectureText, levelText, revision] : cases) {
    SystemInfo info{.os = os};
    info.processor = {.vendor = "GenuineIntel",
                      .type = type,
                      .architecture = architecture,
                      .level = level,
                      .model = 8,
                      .stepping = 3,
                      .megahertz = 233,
                      .count = 2,
                      .pageSize = 4096,
                      .activeMask = 3,
                      .hasMmx = hasMmx};
    SystemInfo::Replace(info);
    EXPECT_EQ(AskAll("CpuInfo", "GetCPUInformation", 9),
              QVariantList({"GenuineIntel", typeText, architectureText, levelText, revision, 2, 233, 4096, 3ull}))
        << typeText << levelText;
  }
  SystemInfo::Replace({});
  EXPECT_EQ(Ask("CpuInfo", "Vendor"), "N/A");
  EXPECT_EQ(Ask("CpuInfo", "CPUSpeed"), 0);
}

TEST(HDiskInfo, ListsThePartitionsOfFixedDrives) {
  const quint64 length = 500ull << 30;
  SystemInfo info;
  info.drives = {
      {.letter = "A", .type = SystemInfo::Removable},
      {.letter = "C",
       .partition =
           SystemInfo::Partition{.number = 1, .type = 7, .isBootable = true, .length = length, .sectorsBefore = 63}},
      {.letter = "D"}};
  SystemInfo::Replace(info);
  const QVariantList expected = {2,
                                 QVariantList{"C", ""},
                                 QVariantList{true, false},
                                 QVariantList{"IFS", ""},
                                 QVariantList{1, 0},
                                 QVariantList{double(length), 0.0},
                                 QVariantList{63ull, 0ull}};
  EXPECT_EQ(AskAll("HDiskInfo", "GetHDiskInformation", 7), expected);
  const char* members[] = {"NumberOfPartitions", "Letter",          "Bootable",     "PartitionType",
                           "PartitionNumber",    "PartitionLength", "HiddenSectors"};
  for (int i = 0; i < 7; ++i) EXPECT_EQ(Ask("HDiskInfo", members[i]), expected[i]) << members[i];
  SystemInfo::Replace({});
  EXPECT_THROW(Ask("HDiskInfo", "Letter"), ComponentError);
}

TEST(StorageInfo, ListsAllDrives) {
  SystemInfo info;
  info.drives = {{.letter = "A", .type = SystemInfo::Removable, .isReady = false, .label = "old", .size = 1},
                 {.letter = "C",
                  .label = "System",
                  .fileSystem = "NTFS",
                  .longestName = 255,
                  .size = 3000000000,
                  .freeForUser = 10,
                  .free = 20}};
  SystemInfo::Replace(info);
  const QVariantList expected = {2,
                                 QVariantList{false, true},
                                 QVariantList{"A", "C"},
                                 QVariantList{"", "System"},
                                 QVariantList{false, true},
                                 QVariantList{"", "NTFS"},
                                 QVariantList{"Floppy/Removable", "Hard Disk"},
                                 QVariantList{0.0, 3e9},
                                 QVariantList{0.0, 10.0},
                                 QVariantList{0.0, 20.0}};
  EXPECT_EQ(AskAll("StorageInfo", "GetStorageMediaInformation", 10), expected);
  EXPECT_EQ(Ask("StorageInfo", "NumberOfDrives"), 2);
  SystemInfo::Replace({});
  EXPECT_THROW(Ask("StorageInfo", "NumberOfDrives"), ComponentError);
}

TEST(LocaleInfo, AsksAnewAtEachCall) {
  const auto locale = CreateComponent("Ferrick.LocaleInfo");
  SystemInfo info;
  info.locale = {.language = "German",
                 .country = "Germany",
                 .currency = "€",
                 .dateFormat = "dddd, d. MMMM yyyy",
                 .timeFormat = "HH:mm:ss",
                 .codePage = 1252,
                 .oemCodePage = 850,
                 .countryCode = 49};
  SystemInfo::Replace(info);
  const std::pair<const char*, QVariant> answers[] = {
      {"CodePage", 1252},     {"CalendarType", "Gregorian - Localized"},
      {"OEMCodePage", 850},   {"DateFormat", "dddd, d. MMMM yyyy"},
      {"Language", "German"}, {"Country", "Germany"},
      {"CountryCode", 49},    {"TimeFormat", "HH:mm:ss"},
      {"Currency", "€"},      {"TimeFormatSpecifier", "24-hour format"},
  };
  for (const auto& [member, answer] : answers) EXPECT_EQ(Call(*locale, member), answer) << member;
  info.locale.is24Hours = false;
  info.locale.calendar = 13;
  SystemInfo::Replace(info);
  EXPECT_EQ(Call(*locale, "TimeFormatSpecifier"), "AM / PM 12-hour format");
  EXPECT_EQ(Call(*locale, "CalendarType"), "Unknown");
}

TEST(MiscInfo, TellsNamesAndMinutes) {
  struct Case {
    SystemInfo::SerialKeys keys;
    std::optional<int> seconds;
    const char* text;
    int isActive, minutes;
  };
  const Case cases[] = {
      {{}, std::nullopt, "N/A", 0, 0},
      {{.isOn = true, .port = "COM2"}, 600, "Feature is ON and active on port COM2", 1, 10},
      {{.hasIndicator = true, .isOn = true, .port = {}}, 90, "Indicator displayed when feature is on.", 1, 1},
      {{.isAvailable = true, .hasIndicator = true, .port = {}}, 59, "Feature is available.", 1, 0},
  };
  for (const auto& [keys, seconds, text, isActive, minutes] : cases) {
    SystemInfo info;
    info.computerName = "WORKSHOP-NOTEBOOK-17";
    info.userName = "a.technician.with.a.long.name";
    info.defaultLanguage = "English (United States)";
    info.serialKeys = keys;
    info.screenSaver = info.lowPower = seconds;
    SystemInfo::Replace(info);
    EXPECT_EQ(Ask("MiscInfo", "SystemName"), info.computerName);
    EXPECT_EQ(Ask("MiscInfo", "SystemUserName"), info.userName);
    EXPECT_EQ(Ask("MiscInfo", "Language"), info.defaultLanguage);
    EXPECT_EQ(Ask("MiscInfo", "SerialKeys"), text);
    for (const char* member : {"LowPowerActivated", "ScreenSave"}) EXPECT_EQ(Ask("MiscInfo", member), isActive) << text;
    for (const char* member : {"LowPowerTimeout", "ScreenSaveTimeout"}) EXPECT_EQ(Ask("MiscInfo", member), minutes);
  }
}

TEST(MemoryInfo, CountsBeyondTwoGigabytes) {
  SystemInfo::Replace(
      {.memory = {.installed = 16ull << 30, .available = 3ull << 30, .addressSpace = 1ull << 47, .load = 81}});
  EXPECT_EQ(AskAll("MemoryInfo", "GetMemoryInformation", 4), QVariantList({16ull << 30, 3ull << 30, 1ull << 47, 81}));
  EXPECT_EQ(Ask("MemoryInfo", "RAMInstalled"), 16ull << 30);
  EXPECT_EQ(Ask("MemoryInfo", "MemoryAvailable"), 3ull << 30);
  EXPECT_EQ(Ask("MemoryInfo", "VirtualMemory"), 1ull << 47);
  EXPECT_EQ(Ask("MemoryInfo", "MemoryLoad"), 81);
}

TEST(MouseInfo, FailsWithoutAMouse) {
  SystemInfo::Replace({});
  for (const char* member : {"IsInstalled", "AreButtonsSwapped", "Speed"})
    EXPECT_THROW(Ask("MouseInfo", member), ComponentError) << member;
  SystemInfo info;
  info.mouse = {.areButtonsSwapped = true, .acceleration = 2};
  SystemInfo::Replace(info);
  EXPECT_EQ(AskAll("MouseInfo", "GetMouseInformation", 3), QVariantList({true, true, 2}));
}

TEST(Ferrick, TellsOfThisComputer) {
  ASSERT_EQ(SetUpSuite(), "");
  SystemInfo::Replace(SystemInfo::ReadFrom({}));
  for (const char* type : Classes) EXPECT_NE(CreateComponent(QString("Ferrick.") + type), nullptr);
  EXPECT_EQ(Ask("OsInfo", "Platform"), QSysInfo::prettyProductName());
  EXPECT_EQ(Ask("OsInfo", "MinorVersion"), QSysInfo::kernelVersion());
  EXPECT_EQ(Ask("MiscInfo", "SystemName"), QSysInfo::machineHostName());
  EXPECT_EQ(Ask("CpuInfo", "NumberOfProcessors"), int(sysconf(_SC_NPROCESSORS_ONLN)));
  EXPECT_EQ(Ask("MemoryInfo", "RAMInstalled"), quint64(sysconf(_SC_PHYS_PAGES)) * sysconf(_SC_PAGESIZE));
}

}  // namespace
