#include "apps/common/com_port_form.h"

#include <QComboBox>
#include <QDialogButtonBox>
#include <QFormLayout>
#include <QGroupBox>
#include <QPushButton>
#include <algorithm>

#include "apps/common/dialogs.h"
#include "apps/common/registry.h"
#include "libs/rp1210/driver_config.h"

namespace {

Adapter ReadAdapter(const QString& name, bool& complete) {
  const auto driver = ReadDriver(name);
  Adapter adapter{name, driver.vendor.isEmpty() ? "Unidentified Vendor" : driver.vendor, {}};
  for (const auto& section : driver.protocols) {
    const auto protocol = section.name.toUpper();
    if (!QStringList{"PLC", "J1708", "J1939"}.contains(protocol)) continue;
    // A driver may describe one protocol in several sections.
    auto& known = adapter.protocols;
    auto place = std::ranges::find(known, protocol, &Adapter::Protocol::name);
    if (place == known.end()) place = known.insert(place, {protocol, {}});
    for (const auto& number : section.devices) {
      const auto device = driver.Device(number);
      bool valid = false;
      const auto id = device.id.toShort(&valid);
      if (valid)
        place->devices.push_back({id, device.description.isEmpty() ? device.name : device.description});
      else
        complete = false;
    }
  }
  return adapter;
}

}  // namespace

InstalledAdapters ReadInstalledAdapters() {
  InstalledAdapters installed;
  for (const auto& name : InstalledDrivers()) installed.adapters.push_back(ReadAdapter(name, installed.complete));
  // A driver may be installed under two names.
  QStringList vendors;
  for (const auto& adapter : installed.adapters) vendors << adapter.vendor;
  for (auto& adapter : installed.adapters)
    if (vendors.count(adapter.vendor) > 1) adapter.vendor += " (" + adapter.name + ")";
  return installed;
}

ChosenAdapter ReadChosenAdapter() {
  ChosenAdapter chosen;
  const auto adapters = ReadInstalledAdapters().adapters;
  const auto adapter = std::ranges::find(adapters, Registry::GetVendor(), &Adapter::name);
  if (adapter == adapters.end()) return chosen;
  chosen.vendor = adapter->vendor;
  for (const auto& protocol : adapter->protocols) {
    if (protocol.name != Registry::GetProtocol()) continue;
    chosen.protocol = protocol.name;
    for (const auto& device : protocol.devices)
      if (device.number == Registry::GetDeviceID()) chosen.device = device.text;
  }
  return chosen;
}

frmComPort::frmComPort(QWidget* parent, const ComPortOptions& options)
    : Form(parent, options.texts), options_(options) {
  setWindowTitle(options.caption);
  auto* frame = new QGroupBox(options.frameCaption);
  frame->setStyleSheet("QGroupBox { font-weight: bold }");
  auto* rows = new QFormLayout(frame);
  const auto list = [&](const QString& label, const QString& name) {
    auto* box = new QComboBox;
    box->setObjectName(name);
    box->setMinimumContentsLength(36);
    rows->addRow(label, box);
    return box;
  };
  vendor_ = list("Vendor:", "Vendor");
  protocol_ = list("Protocol:", "Protocol");
  device_ = list("Device:", "Device");
  auto* buttons = new QDialogButtonBox;
  ok_ = buttons->addButton("&OK", QDialogButtonBox::AcceptRole);
  buttons->addButton("&Cancel", QDialogButtonBox::RejectRole);
  auto* layout = new QVBoxLayout(this);
  layout->addWidget(frame);
  layout->addWidget(buttons);
  layout->setSizeConstraint(QLayout::SetFixedSize);

  connect(vendor_, &QComboBox::currentIndexChanged, this, &frmComPort::ShowProtocols);
  connect(protocol_, &QComboBox::currentIndexChanged, this, &frmComPort::ShowDevices);
  connect(buttons, &QDialogButtonBox::accepted, this, &frmComPort::accept);
  connect(buttons, &QDialogButtonBox::rejected, this, &frmComPort::reject);

  auto installed = ReadInstalledAdapters();
  adapters_ = std::move(installed.adapters);
  for (const auto& adapter : adapters_) vendor_->addItem(adapter.vendor);
  SelectStored();
  if (adapters_.empty()) Report("Verify that the program was installed correctly.");
  if (!installed.complete || device_->currentIndex() < 0) Report("Unable to read the COM port settings.");
}

void frmComPort::SelectStored() {
  const auto vendor = Registry::GetVendor(), protocol = Registry::GetProtocol();
  const int device = Registry::GetDeviceID();
  const bool chosen = !vendor.isEmpty() && device != -1;
  const auto adapter = std::ranges::find(adapters_, vendor, &Adapter::name);
  vendor_->setCurrentIndex(chosen && adapter != adapters_.end() ? int(adapter - adapters_.begin()) : 0);
  ShowProtocols();
  if (!chosen) return;
  protocol_->setCurrentIndex(std::max(0, protocol_->findText(protocol)));
  ShowDevices();
  for (int i = 0; i < device_->count(); ++i)
    if (device_->itemData(i) == device) device_->setCurrentIndex(i);
}

void frmComPort::ShowProtocols() {
  protocol_->clear();
  if (const auto* adapter = Selected())
    for (const auto& protocol : adapter->protocols) protocol_->addItem(protocol.name);
  ShowDevices();
}

void frmComPort::ShowDevices() {
  device_->clear();
  if (protocol_->currentIndex() >= 0)
    for (const auto& device : Selected()->protocols[protocol_->currentIndex()].devices)
      device_->addItem(device.text, int(device.number));
  // Without any driver there is nothing to store, and OK only closes the form.
  ok_->setEnabled(adapters_.empty() || device_->count() > 0);
}

const Adapter* frmComPort::Selected() const {
  return vendor_->currentIndex() < 0 ? nullptr : &adapters_[vendor_->currentIndex()];
}

void frmComPort::Report(const QString& text) {
  Dialogs::Say(this, Text(text), Text("Device Settings Error"), MessageKind::Error);
}

// All three values or none.
bool frmComPort::Store() const {
  const auto* adapter = Selected();
  if (!adapter) return true;
  SettingsStore::Batch batch;
  return Registry::SetVendor(adapter->name) && Registry::SetProtocol(protocol_->currentText()) &&
         Registry::SetDeviceID(int16_t(device_->currentData().toInt())) && batch.Save();
}

void frmComPort::accept() {
  if (!Store()) Report(options_.notStored);
  Form::accept();
}
