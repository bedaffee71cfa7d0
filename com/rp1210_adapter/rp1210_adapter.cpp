#include "com/rp1210_adapter/rp1210_adapter.h"

#include <QtEndian>
#include <algorithm>

#include "libs/rp1210/driver_config.h"
#include "platform/component.h"
#include "platform/ini_file.h"

COMPONENT_CLASS(Rp1210Adapter, "Pontrel.RP1210");

namespace {

View FirstBytes(const QByteArray& data, int length) {
  return View(reinterpret_cast<const uint8_t*>(data.data()), std::clamp<qsizetype>(length, 0, data.size()));
}

std::span<uint8_t> Buffer(QByteArray& bytes) {
  return {reinterpret_cast<uint8_t*>(bytes.data()), size_t(bytes.size())};
}

}  // namespace

int Rp1210Adapter::Connect(int device, const QString& protocol, const QString& vendor, int transmitBuffer,
                           int receiveBuffer, int packetizing) {
  const int result = driver_->LoadAndConnect({int16_t(device), protocol.toStdString(), vendor.toStdString(),
                                              transmitBuffer, receiveBuffer, int16_t(packetizing)});
  if (result >= 0 && result <= 127) {
    isJ1708_ = QStringList{"J1587", "j1587", "J1708", "j1708"}.contains(protocol);
    const std::lock_guard lock(readMutex_);
    timeStampCount_ = -1;
  }
  return Record(result);
}

int Rp1210Adapter::Disconnect() {
  isJ1708_ = false;
  return Record(driver_->ClientDisconnect());
}

int Rp1210Adapter::SendCommand(int command, const QByteArray& data, int length) {
  return Record(driver_->SendCommand(int16_t(command), FirstBytes(data, length)));
}

int Rp1210Adapter::GenericDriverCommand(const QByteArray& data, int length) {
  return Command(Rp1210Command::GenericDriverCommand, FirstBytes(data, length));
}

int Rp1210Adapter::ProtectJ1939Address(const QByteArray& addressAndName, int length) {
  return Command(Rp1210Command::ProtectJ1939Address, FirstBytes(addressAndName, length));
}

int Rp1210Adapter::TurnEcho(bool on) {
  const int result = Switch(Rp1210Command::Echo, on);
  echoOn_ = on;
  return result;
}

int Rp1210Adapter::ReadMessage(QByteArray& message, int bufferSize, int block) {
  QByteArray buffer(std::clamp(bufferSize, 0, INT16_MAX), '\0');
  const int result = driver_->ReadMessage(Buffer(buffer), block);
  if (result < 0) lastResult_ = -result;
  if (result <= 0) return result;
  lastResult_ = 0;
  buffer.truncate(result);
  if (result > 4) qToBigEndian(InMilliseconds(qFromBigEndian<uint32_t>(buffer.data())), buffer.data());
  if (isJ1708_ && !PassesFilters(Buffer(buffer))) return 0;
  message = buffer;
  return result;
}

// Drivers that count microseconds start again at 0 after 71 minutes; the milliseconds go on.
uint32_t Rp1210Adapter::InMilliseconds(uint32_t timeStamp) {
  const int64_t microseconds = driver_->TimeStampWeight() == 0 ? 1000 : driver_->TimeStampWeight();
  const std::lock_guard lock(readMutex_);
  if (timeStampCount_ < 0)
    timeStampCount_ = timeStamp;
  else
    timeStampCount_ += int32_t(timeStamp - uint32_t(timeStampCount_));
  return uint32_t(timeStampCount_ * microseconds / 1000);
}

bool Rp1210Adapter::PassesFilters(View message) {
  const std::lock_guard lock(readMutex_);
  const View frame = message.subspan(std::min<size_t>(message.size(), echoOn_ == 1 ? 5 : 4));
  const auto byte = [&](size_t index) { return index < frame.size() ? uint32_t(frame[index]) : 0; };
  const uint32_t key = byte(0) << 24 | (byte(1) == 255 ? 0xFF00 | byte(2) : byte(1));
  return filters_.empty() || std::any_of(filters_.begin(), filters_.end(), [&](const Filter& filter) {
           return (key & filter.mask) == (filter.value & filter.mask);
         });
}

int Rp1210Adapter::SendMessage(const QByteArray& message, int length, int notify, int block) {
  return Record(driver_->SendMessage(FirstBytes(message, length), notify, block));
}

int Rp1210Adapter::GetErrorMsg(int code, QString& description) {
  std::string text;
  const int result = driver_->GetErrorMsg(int16_t(code), text);
  description = QString::fromLatin1(text.c_str());
  return Record(result);
}

int Rp1210Adapter::GetHardwareStatus(QByteArray& status, int size, int block) {
  QByteArray buffer(std::clamp(size, 0, INT16_MAX), '\0');
  const int result = driver_->GetHardwareStatus(Buffer(buffer), block);
  if (result == 0) status = buffer;
  return Record(result);
}

void Rp1210Adapter::ReadVersion(QString& dllMajor, QString& dllMinor, QString& apiMajor, QString& apiMinor) {
  const Rp1210Binder::Version version = driver_->ReadVersion();
  dllMajor = QString::fromLatin1(version.dllMajor.c_str());
  dllMinor = QString::fromLatin1(version.dllMinor.c_str());
  apiMajor = QString::fromLatin1(version.apiMajor.c_str());
  apiMinor = QString::fromLatin1(version.apiMinor.c_str());
}

void Rp1210Adapter::SetJ1587Filter(int value, int mask) {
  const std::lock_guard lock(readMutex_);
  filters_.push_back({uint32_t(value), uint32_t(mask)});
}

void Rp1210Adapter::ClearJ1587Filter(int value, int mask) {
  const std::lock_guard lock(readMutex_);
  std::erase(filters_, Filter{uint32_t(value), uint32_t(mask)});
}

void Rp1210Adapter::ClearAllJ1587Filters() {
  const std::lock_guard lock(readMutex_);
  filters_.clear();
}

bool Rp1210Adapter::HasVendors() {
  if (vendors_.empty()) vendors_ = ReadVendorCatalogue(includeCom_);
  if (vendors_.empty()) catalogueError_ = NoVendors;
  return !vendors_.empty();
}

// Once no adapter was found, the last result keeps telling it.
int Rp1210Adapter::CatalogueResult(int result) {
  lastResult_ = catalogueError_;
  return result;
}

const CatalogueVendor* Rp1210Adapter::FindVendor(const QString& name) const {
  for (const CatalogueVendor& vendor : vendors_)
    if (vendor.name.compare(name, Qt::CaseInsensitive) == 0) return &vendor;
  return nullptr;
}

std::vector<const CatalogueDevice*> Rp1210Adapter::Devices(const CatalogueVendor& vendor, const char* protocol) const {
  std::vector<const CatalogueDevice*> devices;
  for (const CatalogueDevice& device : vendor.devices) {
    if (device.IsCom() && !includeCom_ && QString(protocol) == "J1708") continue;
    for (const QString& offered : device.protocols)
      if (offered.compare(protocol, Qt::CaseInsensitive) == 0) devices.push_back(&device);
  }
  return devices;
}

int Rp1210Adapter::GetNumVendors() { return CatalogueResult(HasVendors() ? int(vendors_.size()) : -1); }

int Rp1210Adapter::ClearVendorInformation() {
  vendors_.clear();
  return CatalogueResult(0);
}

int Rp1210Adapter::GetVendorInfo(int index, QString& name, QString& description) {
  if (!HasVendors()) return CatalogueResult(NoVendors);
  if (index < 0 || index >= int(vendors_.size())) return CatalogueResult(NotFound);
  name = vendors_[index].name;
  description = vendors_[index].description;
  return CatalogueResult(0);
}

int Rp1210Adapter::CountDevices(const QString& vendor, const char* protocol) {
  if (!HasVendors()) return CatalogueResult(-1);
  const CatalogueVendor* found = FindVendor(vendor);
  return CatalogueResult(found ? int(Devices(*found, protocol).size()) : NotFound);
}

int Rp1210Adapter::DeviceInfo(const QString& vendor, const char* protocol, int index, QString& name,
                              QString& description, int& id) {
  if (index < 0) return CatalogueResult(NegativeIndex);
  if (!HasVendors()) return CatalogueResult(NoVendors);
  const CatalogueVendor* found = FindVendor(vendor);
  const auto devices = found ? Devices(*found, protocol) : std::vector<const CatalogueDevice*>();
  if (index >= int(devices.size())) return CatalogueResult(NotFound);
  name = devices[index]->name;
  description = devices[index]->description;
  id = devices[index]->id;
  return CatalogueResult(0);
}

void Rp1210Adapter::IncludeCOM(int include) {
  if (includeCom_ == (include != 0)) return;
  includeCom_ = include != 0;
  if (!vendors_.empty()) vendors_ = ReadVendorCatalogue(includeCom_);
  CatalogueResult(0);
}

int Rp1210Adapter::AutoCorrectINI() {
  const QStringList drivers = InPreferredOrder(InstalledDrivers());
  if (drivers.isEmpty()) return CatalogueResult(NoVendors);
  const bool written = IniFile::Write("RP121032.INI", "RP1210Support", "APIImplementations", drivers.join(','));
  return CatalogueResult(written ? 0 : NotWritten);
}
