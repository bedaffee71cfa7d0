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
  return QString::fromLatin1(field, qsizetype(strnlen(field, Size)));
}

Identity Read(const TractorAntilockStatus& status) {
  constexpr int HydraulicAbs = 7;
  const auto softwareId = FieldText(status.SoftwareId);
  return {softwareId, FieldText(status.SerialNumber), status.EcuTypeCode == HydraulicAbs || softwareId == "ZORL"};
}
Identity Read(const HydraulicAntilockStatus& status) { return {{}, FieldText(status.SerialNumber)}; }
Identity Read(const TrailerAbsStatus& status) {
  return {FieldText(status.SoftwareRevision), FieldText(status.SerialNumber)};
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
    if (!identity) return;
    if (ecu.softwareId.trimmed().isEmpty()) ecu.softwareId = identity->softwareId;
    if (ecu.serialNumber.trimmed().isEmpty()) ecu.serialNumber = identity->serialNumber;
  };
  if (ecu.mid == TrailerBrakes) return take(Ask<TrailerAbsStatus>(ConnectType::TrailerAbs, report));
  // A hydraulic ABS speaks under the tractor's identifier, but keeps its serial number elsewhere.
  bool isHydraulic = ecu.softwareId.contains("ZORL");
  if (!isHydraulic) {
    auto identity = Ask<TractorAntilockStatus>(ConnectType::TractorAntilock, report);
    isHydraulic = identity && identity->isHydraulic;
    if (isHydraulic) identity->serialNumber.clear();
    take(identity);
  }
  if (isHydraulic && !ecu.IsComplete()) take(Ask<HydraulicAntilockStatus>(ConnectType::HydraulicAntilock, report));
}
