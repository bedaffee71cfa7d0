#pragma once

#include <QObject>
#include <QVariant>
#include <optional>

#include "platform/system_info.h"

// "Ferrick.OsInfo" and the others tell about the computer. Each asks it when a member is called for the first time and
// then keeps what it was told. A member that has nothing to tell from throws ComponentError, and the next call asks
// again.
class ComputerInfo : public QObject {
 protected:
  const SystemInfo& Info();

 private:
  virtual void Check(const SystemInfo&) const {}  // throws ComponentError
  std::optional<SystemInfo> info_;
};

class OsInfo : public ComputerInfo {
  Q_OBJECT

 public:
  Q_INVOKABLE int BuildNumber();
  Q_INVOKABLE int IsWin95();
  Q_INVOKABLE QString Platform();
  Q_INVOKABLE QString MinorVersion();
  Q_INVOKABLE QString ServicePack() { return Info().os.servicePack; }
  Q_INVOKABLE void GetOSInformation(int& buildNumber, QString& platform, QString& suites, QString& minorVersion,
                                    QString& servicePack);

 private:
  void Check(const SystemInfo& info) const override;
  QString Suites();
};

class CpuInfo : public ComputerInfo {
  Q_OBJECT

 public:
  Q_INVOKABLE int NumberOfProcessors() { return Info().processor.count; }
  Q_INVOKABLE int CPUSpeed() { return Info().processor.megahertz; }
  Q_INVOKABLE int PageSize() { return Info().processor.pageSize; }
  Q_INVOKABLE quint64 ActiveProcessorMask() { return Info().processor.activeMask; }
  Q_INVOKABLE QString Vendor() { return Info().processor.vendor.value_or("N/A"); }
  Q_INVOKABLE QString ProcessorType();
  Q_INVOKABLE QString Architecture();
  Q_INVOKABLE QString CPULevel();
  Q_INVOKABLE QString CPURevision();
  Q_INVOKABLE void GetCPUInformation(QString& vendor, QString& type, QString& architecture, QString& level,
                                     QString& revision, int& numberOfProcessors, int& speed, int& pageSize,
                                     quint64& mask);

 private:
  void Check(const SystemInfo& info) const override;
};

class HDiskInfo : public ComputerInfo {
  Q_OBJECT

 public:
  Q_INVOKABLE int NumberOfPartitions() { return int(Read().letters.size()); }
  Q_INVOKABLE QVariantList Bootable() { return Read().bootable; }
  Q_INVOKABLE QVariantList Letter() { return Read().letters; }
  Q_INVOKABLE QVariantList PartitionType() { return Read().types; }
  Q_INVOKABLE QVariantList PartitionNumber() { return Read().numbers; }
  Q_INVOKABLE QVariantList PartitionLength() { return Read().lengths; }
  Q_INVOKABLE QVariantList HiddenSectors() { return Read().hiddenSectors; }
  Q_INVOKABLE void GetHDiskInformation(int& numberOfPartitions, QVariantList& letters, QVariantList& bootable,
                                       QVariantList& types, QVariantList& numbers, QVariantList& lengths,
                                       QVariantList& hiddenSectors);

 private:
  // One element for each fixed drive, empty where it can't be read.
  struct Partitions {
    QVariantList letters, bootable, types, numbers, lengths, hiddenSectors;
  };
  Partitions Read();
  void Check(const SystemInfo& info) const override;
};

// It asks anew at each call.
class LocaleInfo : public QObject {
  Q_OBJECT

 public:
  Q_INVOKABLE int CodePage() { return Locale().codePage; }
  Q_INVOKABLE QString CalendarType();
  Q_INVOKABLE int OEMCodePage() { return Locale().oemCodePage; }
  Q_INVOKABLE QString DateFormat() { return Locale().dateFormat; }
  Q_INVOKABLE QString Language() { return Locale().language; }
  Q_INVOKABLE QString Country() { return Locale().country; }
  Q_INVOKABLE int CountryCode() { return Locale().countryCode; }
  Q_INVOKABLE QString TimeFormat() { return Locale().timeFormat; }
  Q_INVOKABLE QString Currency() { return Locale().currency; }
  Q_INVOKABLE QString TimeFormatSpecifier();

 private:
  static SystemInfo::Locale Locale() { return SystemInfo::Get().locale; }
};

class MemoryInfo : public ComputerInfo {
  Q_OBJECT

 public:
  Q_INVOKABLE quint64 RAMInstalled() { return Info().memory.installed; }
  Q_INVOKABLE quint64 MemoryAvailable() { return Info().memory.available; }
  Q_INVOKABLE quint64 VirtualMemory() { return Info().memory.addressSpace; }
  Q_INVOKABLE int MemoryLoad() { return Info().memory.load; }
  Q_INVOKABLE void GetMemoryInformation(quint64& installed, quint64& available, quint64& virtualMemory, int& load);
};

class MiscInfo : public ComputerInfo {
  Q_OBJECT

 public:
  Q_INVOKABLE QString SystemName() { return Info().computerName; }
  Q_INVOKABLE QString SystemUserName() { return Info().userName; }
  Q_INVOKABLE QString Language() { return Info().defaultLanguage; }
  Q_INVOKABLE QString SerialKeys();
  Q_INVOKABLE int LowPowerActivated() { return Info().lowPower.has_value(); }
  Q_INVOKABLE int ScreenSave() { return Info().screenSaver.has_value(); }
  Q_INVOKABLE int LowPowerTimeout() { return Info().lowPower.value_or(0) / 60; }  // minutes
  Q_INVOKABLE int ScreenSaveTimeout() { return Info().screenSaver.value_or(0) / 60; }
};

class ModemInfo : public QObject {
  Q_OBJECT
};

class MouseInfo : public ComputerInfo {
  Q_OBJECT

 public:
  Q_INVOKABLE bool IsInstalled() { return Info().mouse.has_value(); }
  Q_INVOKABLE bool AreButtonsSwapped() { return Info().mouse->areButtonsSwapped; }
  Q_INVOKABLE int Speed() { return Info().mouse->acceleration; }
  Q_INVOKABLE void GetMouseInformation(bool& isInstalled, bool& areButtonsSwapped, int& speed);

 private:
  void Check(const SystemInfo& info) const override;
};

class StorageInfo : public ComputerInfo {
  Q_OBJECT

 public:
  Q_INVOKABLE int NumberOfDrives() { return int(Info().drives.size()); }
  Q_INVOKABLE void GetStorageMediaInformation(int& numberOfDrives, QVariantList& ready, QVariantList& letters,
                                              QVariantList& labels, QVariantList& longNames, QVariantList& fileSystems,
                                              QVariantList& mediaTypes, QVariantList& sizes, QVariantList& freeForUser,
                                              QVariantList& free);

 private:
  void Check(const SystemInfo& info) const override;
};
