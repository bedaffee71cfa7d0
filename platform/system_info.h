#pragma once

#include <QString>
#include <QStringList>
#include <cstdint>
#include <optional>
#include <variant>
#include <vector>

// A value as older systems number it, or in the system's own words.
using SystemCode = std::variant<int, QString>;

// What the computer tells about itself, gathered at one moment. Sizes are in bytes.
struct SystemInfo {
  static SystemInfo Get();
  static void Replace(const SystemInfo& info);      // for tests: what Get() answers from now on
  static SystemInfo ReadFrom(const QString& root);  // with /proc, /sys and /etc of this folder

  struct OperatingSystem {
    SystemCode platform = {};  // 0 Win32s, 1 Windows 95 to ME, 2 Windows NT to XP
    int major = 0, minor = 0, build = 0;
    QString release = {}, maker = {}, servicePack = {};
    uint32_t suites = 0;                      // of Windows 2000 and XP
    std::optional<QString> productType = {};  // of Windows NT
  };
  OperatingSystem os = {};

  struct Processor {
    std::optional<QString> vendor = {};
    SystemCode type = {}, architecture = {}, level = {};
    int model = 0, stepping = 0, megahertz = 0, count = 0, pageSize = 0;
    quint64 activeMask = 0;
    bool hasMmx = false;
  };
  Processor processor = {};

  struct Memory {
    quint64 installed = 0, available = 0, addressSpace = 0, swap = 0, swapFree = 0;
    int load = 0;  // percent
  };
  Memory memory = {};

  struct Partition {
    int number = 0;
    SystemCode type = {};
    bool isBootable = false;
    quint64 length = 0, sectorsBefore = 0;
  };
  enum DriveType { UnknownDrive, NoDrive, Removable, Fixed, Network, CdRom, RamDisk };
  struct Drive {
    QString letter = {};  // or the folder where it is mounted
    int type = Fixed;
    bool isReady = true;
    QString label = {}, fileSystem = {}, device = {};
    int longestName = 0;
    quint64 size = 0, freeForUser = 0, free = 0;
    std::optional<Partition> partition = {};  // of a fixed drive that tells it
  };
  std::vector<Drive> drives = {};

  struct Mouse {
    bool areButtonsSwapped = false;
    int acceleration = 0;
  };
  std::optional<Mouse> mouse = {};

  struct Locale {
    QString name = {}, language = {}, country = {}, currency = {}, dateFormat = {}, timeFormat = {}, timeZone = {};
    int codePage = 0, oemCodePage = 0, countryCode = 0;  // the telephone's
    int calendar = 1;                                    // as Windows numbers them
    bool is24Hours = true;
  };
  Locale locale = {};

  QString computerName = {}, userName = {}, defaultLanguage = {};
  QString computerMaker = {}, computerModel = {}, firmware = {};

  struct SerialKeys {
    bool isAvailable = false, hasIndicator = false, isOn = false;
    QString port = {};
  };
  SerialKeys serialKeys = {};

  // Seconds until the screen is darkened or switched off; nothing when it stays on or the desktop doesn't tell.
  std::optional<int> screenSaver = {}, lowPower = {};

  struct Device {
    QString category = {};  // "Display", "Pointing Device", "Serial", "Parallel"
    QString name = {}, driver = {};
  };
  std::vector<Device> devices = {};

  struct Resource {
    QString category = {};  // "I/O", "IRQs", "Memory"
    QString range = {}, user = {};
  };
  std::vector<Resource> resources = {};

  QStringList processes = {};  // their programs' files
};
