#pragma once

#include <QString>

// Text commands by which tests and technicians' trainers steer the simulator: through the driver's extra function
// SimulatorCommand(command, answer, length), or as lines of simulator.txt in the suite root. That file is read at load
// and when it changes: lines added at its end run alone, any other change restores everything and runs all lines.
// Numbers are decimal, bytes and requests hexadecimal; '#' begins a comment.
//
//   restore                       everything as it was at the start, written memories apart
//   connect 142                   the next connects fail with this code; "connect 0" lets them succeed
//   read 142                      reads fail with this code until "read 0"
//   send 142                      the same for sending
//   frame J1708 80 54 10          puts a frame on the bus of every vehicle; J1939: PGN source destination, then data
//
//   NAME silent                   the unit says nothing until "NAME back"
//   NAME late 300                 its answers come 300 ms later; "late 0" ends it
//   NAME refuse 24                it refuses this request (a command or service byte); without a byte every request
//   NAME refuse EEPROM 31         it refuses this address of a memory
//   NAME ignore 24                it doesn't answer this request
//   NAME accept                   ends refusing and ignoring
//   NAME memory EEPROM 31 1C 00   sets bytes of a memory; without bytes answers them
//   NAME value speed 62.5         sets a live value; without a number answers it
//   NAME fault 1 3 active 5       adds a fault: code, FMI, active or stored, count; "NAME fault" removes all
//   ecus                          answers the names of all units
//
// An answer is "ok", the value asked for, or "error: ..." with what is wrong.
QString SteerSimulator(const QString& command);
