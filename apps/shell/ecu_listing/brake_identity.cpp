#include "apps/shell/ecu_listing/brake_identity.h"

#include <optional>

#include "apps/common/background.h"
#include "apps/common/form.h"
#include "apps/common/registry.h"
#include "libs/ecu_link/ecu_link_client.h"

namespace {

struct Identity {
  QString softwareId, serialNumber;
  bool isHydraulic = false;
};

// Fields end at their first zero byte, or at their full length.
template <size_t Size>
QString FieldText(const char (&field)[Size]) {
  return QString::fromLatin1(field, qsizetype(strnlen(field, Size))).trimmed();
}

Identity Read(const TractorAntilockStatus& status) {
  constexpr int HydraulicAbs = 7, HydraulicBrake = 8;
  const auto softwareId = FieldText(status.SoftwareId);
  const int type = status.EcuTypeCode;
  return {softwareId, FieldText(status.SerialNumber),
          type == HydraulicAbs || type == HydraulicBrake || softwareId == "ZORL"};
}
Identity Read(const HydraulicAntilockStatus& status) { return {{}, FieldText(status.SerialNumber)}; }
Identity Read(const HydraulicBrakeStatus& status) {
  return {FieldText(status.SoftwareRevision), FieldText(status.SerialNumber)};
}
Identity Read(const TrailerAbsStatus& status) {
  return {FieldText(status.SoftwareRevision), FieldText(status.SerialNumber)};
}
Identity Read(const TrailerElectronicBrakeStatus& status) {
  return {FieldText(status.SoftwareVersion), FieldText(status.SerialNumber)};
}

template <class Status>
std::optional<Identity> Ask(ConnectType type, const std::function<void(const LinkError&)>& report) {
  Status status{};
  MessageWindow window([](uint32_t, intptr_t, intptr_t) {});  // the library wants to tell someone how the link is
  const auto vendor = Registry::GetVendor().toLatin1();
  const int device = Registry::GetDeviceID();
  const int result = InBackground(
      [&] { return Skarn32::ConnectTo(status, type, "J1708", window.Handle(), vendor.constData(), int16_t(device)); });
  const bool connected = result >= 0 && result <= 127;
  LinkError error{result, {}};
  if (connected) {
    Pause(1000, IsClosing);  // the serial number comes after the connect
  } else {
    char text[1024] = "";
    Skarn32::GetErrorText(result, text, sizeof text);
    error.text = FieldText(text);
  }
  InBackground([] { return Skarn32::Disconnect(); });
  if (connected) return Read(status);
  report(error);
  return std::nullopt;
}

}  // namespace

void CompleteBrakeIdentity(ActiveEcu& ecu, const std::function<void(const LinkError&)>& report) {
  const auto take = [&ecu](const std::optional<Identity>& identity) {
    if (identity && ecu.softwareId.trimmed().isEmpty()) ecu.softwareId = identity->softwareId;
    if (identity && ecu.serialNumber.trimmed().isEmpty()) ecu.serialNumber = identity->serialNumber;
    return identity && !ecu.IsComplete() && !IsClosing();  // worth asking in another way
  };
  if (ecu.mid == TrailerBrakes) {
    if (take(Ask<TrailerAbsStatus>(ConnectType::TrailerAbs, report)))
      take(Ask<TrailerElectronicBrakeStatus>(ConnectType::TrailerElectronicBrake, report));
    return;
  }
  // Hydraulic brakes speak under the tractor's identifier, but keep their serial numbers elsewhere.
  if (!ecu.softwareId.contains("ZORL")) {
    auto identity = Ask<TractorAntilockStatus>(ConnectType::TractorAntilock, report);
    const bool isHydraulic = identity && identity->isHydraulic;
    if (isHydraulic) identity->serialNumber.clear();
    if (!take(identity) || !isHydraulic) return;
  }
  if (take(Ask<HydraulicAntilockStatus>(ConnectType::HydraulicAntilock, report)))
    take(Ask<HydraulicBrakeStatus>(ConnectType::HydraulicBrake, report));
}
