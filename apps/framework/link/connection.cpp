#include "apps/framework/link/connection.h"

#include <algorithm>

#include "apps/common/background.h"
#include "apps/common/registry.h"
#include "apps/framework/link/commands.h"
#include "apps/framework/link/ecu.h"

namespace {
// As the radar program leaves it.
constexpr const char* WrongProtocol =
    "The protocol J1939 is chosen. Choose J1708 under Device Settings in the main program.";
}  // namespace

Connection::Connection(const Program& program) : program_(program) { SetSerialNumberReader(program.serialNumber); }

Connection::~Connection() {
  Close();
  Commands::ForgiveAll();
  SetSerialNumberReader({});
}

std::optional<Connection::Failure> Connection::Open(std::function<void(int)> notify) {
  Close();
  std::ranges::copy(program_.status.unknown, program_.status.memory.begin());
  isLost_ = false;
  const auto wanted = RegisterWindowMessage(LinkMessageName);
  messages_ = std::make_unique<MessageWindow>([=, this](uint32_t message, intptr_t, intptr_t code) {
    if (message != wanted) return;
    Hear(int(code));
    notify(int(code));
  });
  const auto protocol = (program_.protocol.isEmpty() ? Registry::GetProtocol() : program_.protocol).toLatin1();
  const auto vendor = Registry::GetVendor().toLatin1();
  const auto device = Registry::GetDeviceID();

  auto failure = InBackground([&]() -> std::optional<Failure> {
    const int result = Connect(protocol, vendor, device);
    // 1: the library has refused before it opened anything.
    if (result >= 0 && result <= 127 && result != 1) return std::nullopt;
    Failure failure{result, LinkErrorText(result)};
    failure.isOfProtocol = protocol.startsWith("J1939") && !vendor.isEmpty();
    if (failure.isOfProtocol) failure.text = WrongProtocol;
    if (vendor.isEmpty()) failure.text = "No vehicle adapter is chosen. Please choose one in the main program.";
    ecu.Disconnect();  // or the next connect is refused
    return failure;
  });
  if (failure) messages_.reset();
  SetConnectionOpen(!failure);
  SetLinkUp(!failure && !isLost_);
  if (!IsSilent()) Commands::PostDebts();
  Commands::Await();
  return failure;
}

void Connection::Hear(int code) {
  if (code != LinkNotice::Lost && code != LinkNotice::Good) return;
  isLost_ = code == LinkNotice::Lost;
  SetLinkUp(!isLost_);
  if (isLost_) return;
  CountPollCycle();
  Commands::OnPollCycle();
}

int Connection::Connect(const QByteArray& protocol, const QByteArray& vendor, int16_t device) const {
  const auto place = [&status = program_.status]<class Record>(Record*) {
    return status.type == typeid(Record) ? reinterpret_cast<Record*>(status.memory.data()) : nullptr;
  };
  return ecu.Connect(protocol, messages_->Handle(), vendor, device, program_.connectType,
                     place((TractorAntilockStatus*)nullptr), nullptr, place((TrailerAbsStatus*)nullptr),
                     place((TrailerElectronicBrakeStatus*)nullptr), place((BusSuspensionStatus*)nullptr),
                     place((HydraulicAntilockStatus*)nullptr), place((HydraulicBrakeStatus*)nullptr),
                     place((LevellingStatus*)nullptr));
}

void Connection::Close() {
  if (!IsOpen()) return;
  Commands::Await();
  messages_.reset();  // what the library still posts is about the old link
  SetConnectionOpen(false);
  SetLinkUp(false);
  InBackground([] { return ecu.Disconnect(); });
}

bool Connection::IsSilent() const { return program_.isSilent ? program_.isSilent() : !*program_.status.software; }

QString LinkErrorText(int code) {
  QByteArray buffer(1024, '\0');
  ecu.GetErrorText(code, buffer.data(), int(buffer.size()));
  return QString::fromLatin1(buffer.left(qstrnlen(buffer, buffer.size()))).trimmed();
}
