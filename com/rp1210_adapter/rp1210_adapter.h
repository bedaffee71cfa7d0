#pragma once

#include <atomic>
#include <memory>
#include <mutex>
#include <vector>

#include "com/rp1210_adapter/irp1210.h"
#include "com/rp1210_adapter/vendor_catalogue.h"
#include "libs/rp1210/rp1210_binder.h"

// "Pontrel.RP1210": one client of one adapter, and the list of installed adapters. Members answer the driver's own
// results: a client (0 to 127), a length, or an error (128 and above; negative from reading and sending).
class Rp1210Adapter : public QObject, public IRP1210 {
  Q_OBJECT
  Q_INTERFACES(IRP1210)
  // Whether received messages carry an echo byte. Setting it tells the driver nothing.
  Q_PROPERTY(int EchoOn READ EchoOn WRITE SetEchoOn)

 public:
  explicit Rp1210Adapter(std::unique_ptr<Rp1210Binder> driver = std::make_unique<Rp1210Binder>())
      : driver_(std::move(driver)) {}

  Q_INVOKABLE int Connect(int device, const QString& protocol, const QString& vendor, int transmitBuffer,
                          int receiveBuffer, int packetizing) override;
  Q_INVOKABLE int Disconnect() override;

  Q_INVOKABLE int ResetDevice() { return Command(Rp1210Command::ResetDevice); }
  Q_INVOKABLE int SetAllFilterStatesToPass() override { return Command(Rp1210Command::AllFiltersPass); }
  Q_INVOKABLE int SetAllFilterStatesToDiscard() { return Command(Rp1210Command::AllFiltersDiscard); }
  Q_INVOKABLE int SetJ1708ModeToConverted() { return Switch(Rp1210Command::J1708Mode, true); }
  Q_INVOKABLE int SetJ1708ModeToRaw() { return Switch(Rp1210Command::J1708Mode, false); }
  Q_INVOKABLE int TurnEchoOn() override { return TurnEcho(true); }
  Q_INVOKABLE int TurnEchoOff() { return TurnEcho(false); }
  Q_INVOKABLE int TurnMessageReceiveOn() { return Switch(Rp1210Command::MessageReceive, true); }
  Q_INVOKABLE int TurnMessageReceiveOff() { return Switch(Rp1210Command::MessageReceive, false); }
  Q_INVOKABLE int SendCommand(int command, const QByteArray& data, int length);
  Q_INVOKABLE int GenericDriverCommand(const QByteArray& data, int length);
  Q_INVOKABLE int ProtectJ1939Address(const QByteArray& addressAndName, int length) override;

  Q_INVOKABLE int ReadMessage(QByteArray& message, int bufferSize, int block) override;
  Q_INVOKABLE int SendMessage(const QByteArray& message, int length, int notify, int block) override;

  Q_INVOKABLE int GetLastErrorCode() override { return lastResult_.exchange(0); }
  Q_INVOKABLE int GetErrorMsg(int code, QString& description) override;
  Q_INVOKABLE int GetHardwareStatus(QByteArray& status, int size, int block);
  Q_INVOKABLE void ReadVersion(QString& dllMajor, QString& dllMinor, QString& apiMajor, QString& apiMinor);
  int EchoOn() const override { return echoOn_; }
  void SetEchoOn(int on) { echoOn_ = on; }

  // On J1708 only messages pass whose MID (high byte), PID and, after PID 255, next byte equal an entry's value where
  // its mask has ones. Without entries all pass.
  Q_INVOKABLE void SetJ1587Filter(int value, int mask);
  Q_INVOKABLE void ClearJ1587Filter(int value, int mask);
  Q_INVOKABLE void ClearAllJ1587Filters();

  // The installed adapters are read when first asked for. A device counts once for each section that offers the
  // protocol; a COM port counts for J1708 only after IncludeCOM(1).
  Q_INVOKABLE int GetNumVendors();
  Q_INVOKABLE int ClearVendorInformation();  // the next member reads the INI files again
  Q_INVOKABLE int GetVendorInfo(int index, QString& name, QString& description);
  Q_INVOKABLE int GetNumJ1708Devices(const QString& vendor) { return CountDevices(vendor, "J1708"); }
  Q_INVOKABLE int GetNumJ1939Devices(const QString& vendor) { return CountDevices(vendor, "J1939"); }
  Q_INVOKABLE int GetNumJ1850Devices(const QString& vendor) { return CountDevices(vendor, "J1850"); }
  Q_INVOKABLE int GetJ1708DeviceInfo(const QString& vendor, int index, QString& name, QString& description, int& id) {
    return DeviceInfo(vendor, "J1708", index, name, description, id);
  }
  Q_INVOKABLE int GetJ1939DeviceInfo(const QString& vendor, int index, QString& name, QString& description, int& id) {
    return DeviceInfo(vendor, "J1939", index, name, description, id);
  }
  Q_INVOKABLE int GetJ1850DeviceInfo(const QString& vendor, int index, QString& name, QString& description, int& id) {
    return DeviceInfo(vendor, "J1850", index, name, description, id);
  }
  Q_INVOKABLE void IncludeCOM(int include);
  Q_INVOKABLE int AutoCorrectINI();  // puts the preferred adapter first in the list of drivers

 private:
  enum CatalogueError { NotFound = 900, NegativeIndex = 902, NoVendors = 903, NotWritten = 905 };
  struct Filter {
    uint32_t value, mask;
    bool operator==(const Filter&) const = default;
  };

  int Record(int result) { return lastResult_ = result; }
  int Command(Rp1210Command command, View data = {}) { return Record(driver_->SendCommand(command, data)); }
  int Switch(Rp1210Command command, bool on) { return Record(driver_->SendSwitch(command, on)); }
  int TurnEcho(bool on);
  uint32_t InMilliseconds(uint32_t timeStamp);
  bool PassesFilters(View message);

  bool HasVendors();
  int CatalogueResult(int result);
  const CatalogueVendor* FindVendor(const QString& name) const;
  std::vector<const CatalogueDevice*> Devices(const CatalogueVendor& vendor, const char* protocol) const;
  int CountDevices(const QString& vendor, const char* protocol);
  int DeviceInfo(const QString& vendor, const char* protocol, int index, QString& name, QString& description, int& id);

  std::unique_ptr<Rp1210Binder> driver_;
  std::atomic<int> lastResult_ = 0, echoOn_ = 0;
  std::atomic<bool> isJ1708_ = false;

  std::mutex readMutex_;  // for the two below
  std::vector<Filter> filters_;
  int64_t timeStampCount_ = -1;

  std::vector<CatalogueVendor> vendors_;
  bool includeCom_ = false;
  int catalogueError_ = 0;
};
