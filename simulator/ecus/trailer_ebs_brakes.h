#pragma once

#include <cstdint>
#include <optional>
#include <string>

#include "libs/rp1210/bytes.h"

// The modulators and the warning lamp of the trailer's electronic brakes, as far as a tool commands them. Pressures are
// counts of 1/5120 bar, times milliseconds, and `configuration` is the block of the system parameters from its byte 1.
class TrailerOutputs {
 public:
  static constexpr int CountsPerBar = 5120;

  void SetControlPressure(int counts, View configuration, int64_t now);  // both modulators follow the characteristic
  void SetModulator(int channel, int counts, int64_t now);               // 1 or 2
  void SetLamp(bool on, int64_t now) { lamp_ = {on, now}; }
  void End(int channel);  // 0: both

  std::optional<int> Modulator(int channel, int64_t now) const { return modulators_[channel - 1].At(now); }
  bool IsActivated(int channel, int64_t now) const {  // 0: either
    return channel ? Modulator(channel, now).has_value() : Modulator(1, now) || Modulator(2, now);
  }
  bool IsLampOn(int64_t now) const { return lamp_.At(now).value_or(0); }

 private:
  // It falls back when it isn't repeated.
  struct Commanded {
    std::optional<int> value;
    int64_t since = 0;
    std::optional<int> At(int64_t now) const { return now - since < 10000 ? value : std::nullopt; }
  };
  Commanded modulators_[2], lamp_;
};

// Does by hand what the end-of-line tests ask of the technician: he brakes, and he spins one tire after the other.
class TrailerMechanic {
 public:
  explicit TrailerMechanic(int64_t now) : arrived_(now) {}

  void HoldBrake(int64_t now) { holdsUntil_ = now + 12000; }
  void BeginRound(View configuration);
  void NoticeValve(int channel, bool released);  // 1 or 2
  void LetGo() { spinning_.reset(); }

  double ControlBar(int64_t now) const;
  double WheelKmh(char sensor) const { return spinning_ && spinning_->sensor == sensor ? 10 : 0; }

 private:
  struct Spin {
    char sensor;
    int channel;
  };
  int64_t arrived_, holdsUntil_ = 0;
  std::string round_;  // the sensors of the tires that are still to be spun
  std::optional<Spin> spinning_;
};
