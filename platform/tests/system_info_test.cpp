#include "platform/system_info.h"

#include <gtest/gtest.h>

#include <QDir>
#include <QFile>
#include <QTemporaryDir>

namespace {

// A computer made of the files by which its kernel tells of it.
struct SystemInfoTest : ::testing::Test {
  void Put(const QString& name, const QByteArray& content) {
    const QString path = root.path() + '/' + name;
    QDir().mkpath(QFileInfo(path).path());
    QFile file(path);
    ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    file.write(content);
  }
  void Link(const QString& target, const QString& name) {
    QDir().mkpath(root.path() + '/' + target);
    QDir().mkpath(QFileInfo(root.path() + '/' + name).path());
    ASSERT_TRUE(QFile::link(root.path() + '/' + target, root.path() + '/' + name));
  }

  QTemporaryDir root;
};

TEST_F(SystemInfoTest, ReadsANotebook) {
  Put("etc/os-release", "PRETTY_NAME=\"Ubuntu 22.04.4 LTS\"\nNAME=\"Ubuntu\"\nHOME_URL=https://example.org/\n");
  Put("proc/sys/kernel/osrelease", "6.5.0-28-generic\n");
  Put("proc/sys/kernel/version", "#29~22.04.1-Ubuntu SMP\n");
  Put("proc/sys/kernel/hostname", "workshop\n");
  const QByteArray cpu =
      "vendor_id\t: GenuineIntel\ncpu family\t: 6\nmodel\t\t: 142\nmodel name\t: Intel(R) i5\n"
      "stepping\t: 10\ncpu MHz\t\t: 800.012\naddress sizes\t: 39 bits physical, 48 bits virtual\n\n";
  Put("proc/cpuinfo", "processor\t: 0\n" + cpu + "processor\t: 1\n" + cpu);
  Put("sys/devices/system/cpu/online", "0-2,5\n");
  Put("sys/devices/system/cpu/cpu0/cpufreq/cpuinfo_max_freq", "3400000\n");
  Put("proc/meminfo", "MemTotal:        8000000 kB\nMemAvailable:    2000000 kB\nSwapTotal: 4 kB\nSwapFree: 3 kB\n");
  Put("proc/bus/input/devices",
      "N: Name=\"Keyboard\"\nH: Handlers=sysrq kbd event0\n\nN: Name=\"Touchpad\"\nH: Handlers=mouse0 event5\n\n");
  Put("sys/devices/usb1/1-2/product", "Serial adapter\n");
  Link("sys/devices/usb1/1-2/1-2:1.0/ttyUSB0", "sys/class/tty/ttyUSB0/device");
  Link("sys/drivers/ftdi_sio", "sys/devices/usb1/1-2/1-2:1.0/ttyUSB0/driver");
  Put("proc/ioports", "0000-0cf7 : PCI Bus\n  0060-0060 : keyboard\n");
  Put("proc/iomem", "00000000-00000000 : Reserved\n");
  Put("proc/interrupts", "     CPU0  CPU1\n  1:    9   12  IO-APIC  1-edge  i8042\nNMI:   0   0  Non-maskable\n");
  Put("proc/7/cmdline", "hotsync");
  Put("proc/7/comm", "hotsync\n");
  Put("proc/8/cmdline", "");
  Put("proc/8/comm", "kworker\n");

  const SystemInfo info = SystemInfo::ReadFrom(root.path());
  EXPECT_EQ(info.os.platform, SystemCode("Ubuntu 22.04.4 LTS"));
  EXPECT_EQ(info.os.maker, "https://example.org/");
  EXPECT_EQ(info.os.release, "6.5.0-28-generic");
  EXPECT_EQ(info.os.build, 29);
  EXPECT_EQ(info.computerName, "workshop");

  EXPECT_EQ(info.processor.vendor, "GenuineIntel");
  EXPECT_EQ(info.processor.type, SystemCode("Intel(R) i5"));
  EXPECT_EQ(info.processor.model, 142);
  EXPECT_EQ(info.processor.stepping, 10);
  EXPECT_EQ(info.processor.megahertz, 3400) << "not what it runs at while idle";
  EXPECT_EQ(info.processor.count, 4);
  EXPECT_EQ(info.processor.activeMask, 0x27u);

  EXPECT_EQ(info.memory.installed, 8192000000u);
  EXPECT_EQ(info.memory.load, 75);
  EXPECT_EQ(info.memory.addressSpace, 1ull << 47);

  EXPECT_TRUE(info.mouse);
  ASSERT_EQ(info.devices.size(), 2u);
  EXPECT_EQ(info.devices[0].name, "Touchpad");
  EXPECT_EQ(info.devices[1].name, "ttyUSB0: Serial adapter");
  EXPECT_EQ(info.devices[1].driver, "ftdi_sio");
  ASSERT_EQ(info.resources.size(), 3u) << "without addresses that are hidden from this user";
  EXPECT_EQ(info.resources[1].range, "0060-0060");
  EXPECT_EQ(info.resources[2].user, "IO-APIC 1-edge i8042");
  EXPECT_EQ(info.processes, QStringList{"hotsync"});
}

TEST_F(SystemInfoTest, LeavesOutWhatIsntTold) {
  const SystemInfo info = SystemInfo::ReadFrom(root.path());
  EXPECT_EQ(info.os.platform, SystemCode("Linux"));
  EXPECT_FALSE(info.processor.vendor);
  EXPECT_FALSE(info.mouse);
  EXPECT_EQ(info.memory.load, 0);
}

}  // namespace
