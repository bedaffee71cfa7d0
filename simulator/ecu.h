#pragma once

// How to add a simulated control unit: a file of its own in ecus/ with a class derived from Ecu (or from
// J1587Ecu, j1587_ecu.h, which already answers identity, memory, key and fault requests), and one line that installs
// it:
//
//   class Retarder : public Ecu {
//    public:
//     explicit Retarder(const EcuPlace& place) : Ecu(place) { Preset("EEPROM", 3, {0x12, 0x34}); }
//     void Receive(const BusFrame& frame) override { if (frame.data[1] == 254) Send({{0x89, 0xFE, 0xAC, 0x04}}); }
//   };
//   static const Installed<Retarder> retarder("retarder", Bus::J1708, {Vehicles::Truck, Vehicles::Bus});
//
// Each vehicle has an object of its own. Tests steer it by its name: see the commands in steering.cpp.

#include <QString>
#include <QStringList>
#include <functional>
#include <list>
#include <map>
#include <memory>
#include <optional>
#include <set>
#include <vector>

#include "libs/rp1210/bytes.h"
#include "simulator/vehicles.h"

enum class Bus { J1708, J1939, Can };

struct BusFrame {
  Bytes data;       // J1708: from the MID on. CAN: up to 8 bytes. J1939: a whole message of any length
  uint32_t id = 0;  // CAN: the identifier. J1939: the PGN
  uint8_t priority = 6, source = 0, destination = 0xFF;  // J1939
};

Bytes TextBytes(const QString& text);  // one byte a character
Bytes Joined(std::initializer_list<Bytes> parts);

struct EcuPlace {
  QString name;
  Bus bus;
  int vehicle;
};

struct EcuFault {
  int code = 0, fmi = 0;
  bool active = true;
  int count = 1;
  bool isSid = true;
};

// A control unit on one bus of one vehicle. All calls come one at a time.
class Ecu {
 public:
  explicit Ecu(const EcuPlace& place);
  virtual ~Ecu();
  Ecu(const Ecu&) = delete;
  Ecu& operator=(const Ecu&) = delete;

  const EcuPlace& Place() const { return place_; }

  // Each frame that a tool sends on the bus. What is sent from here follows the frame's echo at once.
  virtual void Receive(const BusFrame& frame) = 0;

  // Steering commands behind the unit's name that the base doesn't know; no answer means unknown.
  virtual std::optional<QString> Command(const QStringList& words);

  // Ends silence, refusals, faults and values that steering set. Overriders call it too.
  virtual void Restore();

 protected:
  virtual void PowerOff() {}  // steered silent: it forgets what it keeps in no memory, such as a session

  // Steered "strict": as sound as otherwise, but less obliging. It refuses what changes nothing, such as a stop when
  // nothing runs, and is away for a moment after each write and reset.
  bool IsStrict() const { return strict_; }
  // Strict only: away from the next moment on, without forgetting anything. Each write does it.
  void Leave(int64_t milliseconds = 1500);

  virtual void Send(const BusFrame& frame);
  void Every(int64_t milliseconds, std::function<void()> run);  // periodic frames; runs by the suite's clock
  void After(int64_t milliseconds, std::function<void()> run);  // once; a late answer, the end of a session
  int64_t Now() const;                                          // of the frame or the timer that runs

  // Memories of any name: "EEPROM", "RAM", "record". Addresses hold bytes of any number. What a tool writes is kept
  // under the suite root, where the next program finds it.
  void Preset(const QString& memory, int address, const Bytes& content);  // as the unit left its factory
  // Zeros where nothing stands; with length 0 the content as long as it was written.
  Bytes Read(const QString& memory, int address, size_t length = 2);
  void Write(const QString& memory, int address, const Bytes& content);
  // What the unit changes by itself: it isn't kept.
  void Set(const QString& memory, int address, const Bytes& content);

  // Live values of any name, such as "speed", which steering changes.
  void Preset(const QString& value, double number);
  double Value(const QString& value) const;

  void PresetFaults(std::vector<EcuFault> faults);
  const std::vector<EcuFault>& Faults() const { return faults_; }
  void ClearFaults() { faults_.clear(); }
  void ClearFault(int code, int fmi) {
    std::erase_if(faults_, [&](const EcuFault& fault) { return fault.code == code && fault.fmi == fmi; });
  }

  // Steering asked to refuse this request, or this address of a memory.
  bool IsRefused(int request) const { return refuseAll_ || refused_.contains(request); }
  bool IsRefused(const QString& memory, int address) const;
  // No answer at all, and nothing is done. Asked once for each request that comes, for "cut" counts them.
  bool IsIgnored(int request);

  // Access by seed and key, with the rule of the family's section in ECUKEYS.INI. The seed stands in memory "seed 0".
  // A strict unit tells a new one each time; while it IsOpen it tells 0, and refuses the key.
  virtual bool IsOpen() const { return false; }
  Bytes TellSeed(size_t length = 2);
  Bytes Seed(size_t length = 2) { return Read("seed", 0, length); }
  bool IsKey(View key, const QString& family, const QString& rule = "Key");

 private:
  friend class Simulator;
  struct Timer {
    int64_t due, period;  // a period of 0 runs once
    std::function<void()> run;
  };
  using Cell = std::pair<QString, int>;

  struct Cut {
    int request, left;
    int64_t duration;
  };

  void Hear(const BusFrame& frame);
  void Silence(bool silent);
  QString Steer(const QStringList& words);
  QString SteerMemory(const QStringList& words);
  void LoadWritten();

  const EcuPlace place_;
  const QString memoryFile_;
  qint64 memoryFileRead_ = 0;
  std::function<void(const BusFrame&)> send_;
  std::list<std::shared_ptr<Timer>> timers_;
  int64_t now_ = 0;
  std::map<Cell, Bytes> factory_, memory_;
  std::map<QString, double> presetValues_, values_;
  std::vector<EcuFault> presetFaults_, faults_;
  bool IsAway() const { return now_ > left_ && now_ < back_; }

  bool silent_ = false, refuseAll_ = false, strict_ = false;
  int64_t left_ = 0, back_ = 0;  // when it went away, and comes back
  int64_t late_ = 0, backlogEnds_ = 0;
  std::list<BusFrame> backlog_;  // heard, and not yet taken
  std::optional<Cut> cut_;
  std::set<int> refused_, ignored_;
  std::set<Cell> refusedCells_;
  std::map<Bytes, int> heard_;  // how many frames held these bytes
};

// Puts a kind of control unit on its vehicles when the simulator is loaded.
class EcuKind {
 public:
  using Make = std::function<std::unique_ptr<Ecu>(const EcuPlace&)>;
  EcuKind(const QString& name, Bus bus, const std::vector<int>& vehicles, const Make& make);
  static std::vector<std::unique_ptr<Ecu>> MakeAll();
};

template <class EcuClass>
class Installed : public EcuKind {
 public:
  // Further arguments go to the class's constructor, behind the place.
  template <class... Arguments>
  Installed(const QString& name, Bus bus, const std::vector<int>& vehicles, const Arguments&... arguments)
      : EcuKind(name, bus, vehicles,
                [=](const EcuPlace& place) { return std::make_unique<EcuClass>(place, arguments...); }) {}
};
