#pragma once

#include <array>
#include <optional>

#include "libs/rp1210/bytes.h"

// What the first parameter block of the trailer EBS tells of the trailer. The link library fills the status record from
// it; programs use it for blocks that they have read or loaded.
struct EbsConfiguration {
  static constexpr size_t BlockLength = 70;  // at least, with the identifier

  struct System {
    int sensors, modulators;
  };
  struct Axle {
    int unladenLoad, ladenLoad;  // kg
    int liftCode;                // 1 and 3: the first and the second lift axle
    bool bit3;
    int sensorPair;  // 0: none, 1: c-d, 2: e-f
  };

  int systemCode;                // 0: 2S/2M, 1: 4S/2M, 2: 4S/3M, 3: 4S/2M+1M, 4: 2S/1M, 5: one modulator alone
  std::optional<System> system;  // nothing for the other codes
  int vehicleType;
  bool hasMechanicalSuspension;
  bool facesRearward;
  std::array<Axle, 3> axles;
  int axleCount;  // of those that bear a load
  double unladenBellowsPsi, ladenBellowsPsi;
  std::array<double, 9> characteristicPsi;
  double ladenPathMm;  // of a mechanical suspension
};

// The block as the control unit sends it, its identifier first. Nothing when it is too short.
inline std::optional<EbsConfiguration> DecodeConfiguration(View block) {
  if (block.size() < EbsConfiguration::BlockLength) return std::nullopt;
  const auto word = [block](size_t place) { return block[place] << 8 | block[place + 1]; };
  const auto psi = [block](size_t place) { return block[place] * 0.1 * 14.51; };
  constexpr EbsConfiguration::System Systems[] = {{2, 2}, {4, 2}, {4, 3}, {4, 3}, {2, 1}, {0, 1}};

  EbsConfiguration configuration = {};
  configuration.systemCode = block[1] >> 2 & 7;
  if (configuration.systemCode < int(std::size(Systems))) configuration.system = Systems[configuration.systemCode];
  configuration.vehicleType = block[1] & 3;
  configuration.hasMechanicalSuspension = block[1] & 0x20;
  configuration.facesRearward = block[1] & 0x80;
  size_t place = 3;
  for (EbsConfiguration::Axle& axle : configuration.axles) {
    const uint8_t definition = block[place + 4];
    axle = {.unladenLoad = word(place),
            .ladenLoad = word(place + 2),
            .liftCode = definition & 7,
            .bit3 = (definition & 8) != 0,
            .sensorPair = definition >> 4 & 3};
    configuration.axleCount += axle.unladenLoad > 0 || axle.ladenLoad > 0;
    place += 6;
  }
  configuration.unladenBellowsPsi = psi(33);
  configuration.ladenBellowsPsi = psi(34);
  for (size_t i = 0; i < configuration.characteristicPsi.size(); ++i) configuration.characteristicPsi[i] = psi(38 + i);
  configuration.ladenPathMm = word(68) * 0.1;
  return configuration;
}
