#pragma once

#include "libs/rp1210/bytes.h"

// A routine of the ECU with its parameters.
struct Routine {
  uint8_t id;
  Bytes data = {};
};

namespace Routines {

// What a pressure is given to: the control line, a modulator, or the load as one of the suspensions measures it.
enum Selector : uint8_t { ControlLine = 0, Modulator1 = 1, Modulator2 = 2, Bellows = 4, SuspensionPath = 6 };

// The pressure counts in 1/5120 bar; the last word is the duration.
inline Routine Activate(Selector selector, uint16_t pressure) {
  const uint8_t low = uint8_t(pressure), high = uint8_t(pressure >> 8);
  return {0x06, {selector, low, high, low, high, 0xE8, 0x03}};
}
inline Routine FreeWheel(Selector channel) { return Activate(channel, 0); }
inline Routine EndActivation(Selector selector) { return {0x41, {0x06, selector}}; }
inline Routine TellPressures() { return {0x0A}; }  // its answer renews them in the status record
inline Routine TellStates() { return {0x0C}; }     // the same, with the lamp
inline Routine Lamp(bool on) { return {0x07, {on, 0xE8, 0x03}}; }
inline Routine RedundancyMode() { return {0x37, {0, 0, 1}}; }
inline Routine ActivationMode() { return {0x37, {0, 0, 2}}; }
inline Routine Broadcast(bool on) { return {0x42, {0, 0, !on, 0}}; }
inline Routine CalibrateHeight(int sensor) { return {0x3C, {uint8_t(sensor == 2 ? 2 : 1)}}; }
inline Routine UpdateChecksums() { return {0x05}; }

}  // namespace Routines
