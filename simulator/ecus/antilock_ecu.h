#pragma once

#include "simulator/ecus/proprietary_ecu.h"

// The ABS control units of tractors and of hydraulic brakes broadcast lamps, controls, road speed and battery voltage.
// A tool can switch lamps on for a moment, traction control off, and the broadcasts off. Steering knows the values
// "speed" (mph) and "battery" (V). A strict one broadcasts no road speed.
class AntilockEcu : public ProprietaryEcu {
 public:
  AntilockEcu(const EcuPlace& place, const ProprietaryFamily& family);
  void Restore() override;

 protected:
  void PowerOff() override;
  enum Lamp { AbsLamp = 1, AtcLamp = 2, ThirdLamp = 4 };  // the third one is the trailer's or the brake's

  std::optional<Bytes> Answer(uint8_t command, View data) override;
  virtual int LampsOf(uint8_t code) const = 0;  // that the command 27 switches on
  virtual void Broadcast();
  bool IsLit(Lamp lamp) const;

 private:
  int tested_ = 0;  // lamps
  int64_t testEnd_ = 0;
  bool isTractionControlOff_ = false, isQuiet_ = false;
};
