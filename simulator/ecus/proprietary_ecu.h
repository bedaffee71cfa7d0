#pragma once

#include "simulator/ecus/j1587_ecu.h"

// What one family of control units with proprietary commands knows beside J1587Ecu's requests.
struct ProprietaryFamily {
  J1587Identity identity;
  QString keyRule = "Key";

  // Answers to commands. Steering changes them, and those to 02 and 08, as the memory "answers": NAME memory answers
  // 0x41 54.
  struct Answer {
    uint8_t command;
    Bytes data;
  };
  std::vector<Answer> answers = {};

  struct Cell {
    QString memory;
    int address;
    Bytes content;
  };
  std::vector<Cell> memory = {};

  struct Broadcast {
    int64_t period;
    Bytes parameters;  // from the PID on
  };
  std::vector<Broadcast> broadcasts = {};

  // Answers whose first byte swings between what the memory holds and a little more, so that one sees them live. The
  // value "swing 0" lets them stand still.
  struct Live {
    uint8_t command;
    int address;  // of a RAM word; -1 where the command has none
    int swing;
  };
  std::vector<Live> live = {};
};

// The control units of ABS, suspension and hydraulic brakes differ only by what their family's table says. A family
// lies in a file of its own, as bus_suspension_ecu.cpp.
class ProprietaryEcu : public J1587Ecu {
 public:
  ProprietaryEcu(const EcuPlace& place, const ProprietaryFamily& family);

 protected:
  std::optional<Bytes> Answer(uint8_t command, View data) override;
  int Swing(int most) const;

 private:
  std::optional<Bytes> ReadOrWrite(uint8_t command, View data);

  const ProprietaryFamily family_;
};
