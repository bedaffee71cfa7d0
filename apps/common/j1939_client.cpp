#include "apps/common/j1939_client.h"

#include "apps/common/dialogs.h"
#include "apps/common/registry.h"
#include "platform/component.h"
#include "platform/root.h"

namespace {

constexpr int64_t PollInterval = 69;  // ms
constexpr int PollsPerReading = 4;
constexpr int LineWithoutData = 24;  // its length

}  // namespace

J1939Client::~J1939Client() {
  if (recording_) NameLog(DefaultLog());
  if (connected_) Call(*server_, "Disconnect");
}

QString J1939Client::DefaultLog() { return SuiteRoot::ProgramFolder() + "/default.kv5"; }

bool J1939Client::CanConnect(const QString& adapter) { return J1939Client().Link(adapter); }

bool J1939Client::Connect() {
  const auto chosen = Registry::GetVendor();
  if (Link(chosen.isEmpty() ? "QTXRP32" : chosen)) poll_.Start(PollInterval);
  return connected_;
}

bool J1939Client::Link(const QString& adapter) try {
  server_ = CreateComponent("Quorvant.HvlSrv");
  connect(server_.get(), SIGNAL(DataLinkError(int)), this, SLOT(ReportLostLink()));
  connect(server_.get(), SIGNAL(DataLoggingComplete(int)), this, SIGNAL(RecordingFull()));
  const int result = Call(*server_, "Connect", int(Registry::GetDeviceID()), adapter).toInt();
  connected_ = result >= 0 && result <= 127;
  return connected_;
} catch (const ComponentError&) {
  return false;
}

AdapterError J1939Client::Error() const {
  if (!server_) return {-1, "The J1939 data server can't be started. Please install the suite again."};
  return {server_->property("RP1210ErrorNumber").toInt(), Call(*server_, "GetRP1210Error").toString()};
}

void J1939Client::Pause(bool paused) {
  paused_ = paused;
  if (paused) poll_.Stop();
  if (!paused && connected_) poll_.Start(PollInterval);
}

void J1939Client::Poll() {
  const auto line = Call(*server_, "GetJ1939Message").toString();
  if (line.size() <= LineWithoutData) return;
  if (line != lastLine_) {
    lastLine_ = line;
    linkIsLost_ = false;
    emit MessageCame(line);
  }
  if (++polls_ % PollsPerReading != 0) return;
  ReadValues();
  emit ValuesRead();
}

void J1939Client::ReportLostLink() {
  lastLine_ = Call(*server_, "GetJ1939Message").toString();  // came before the loss, and is no sign of life
  if (std::exchange(linkIsLost_, true)) return;
  emit LinkLost();
}

QVariant J1939Client::Value(const char* property) const { return server_ ? server_->property(property) : QVariant(); }

std::vector<J1939Client::Fault> J1939Client::ActiveFaults() const {
  if (!server_) return {};
  QVariantList table{QVariant()};
  CallComponent(*server_, "GetFaultInfo", table);
  std::vector<Fault> faults;
  for (const auto& row : table[0].toList()) {
    const auto values = row.toList();  // time, SPN, 1, FMI, count
    const Fault fault{values[1].toInt(), values[3].toInt(), values[4].toInt()};
    if (fault != Fault{}) faults.push_back(fault);
  }
  return faults;
}

void J1939Client::ReadValues() {
  if (server_) Call(*server_, "LatchProperties");
}

void J1939Client::ClearFaults() {
  if (server_) Call(*server_, "ClearFaults");
}

void J1939Client::StartRecording() {
  if (!connected_) return;
  Call(*server_, "StartDataLogger");
  recording_ = true;
}

QString J1939Client::SaveRecording(QWidget* parent) {
  const Busy busy(parent);
  const auto chosen = Dialogs::SaveFile(parent, {.filter = "Halvane Durno Log File (*.kv5)|*.kv5", .extension = "kv5"});
  const auto file = chosen.value_or(DefaultLog());
  NameLog(file);
  return file;
}

void J1939Client::NameLog(const QString& file) {
  Call(*server_, "SetLoggerName", file);
  recording_ = false;
}
