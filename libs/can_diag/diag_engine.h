#pragma once

#include <QDateTime>
#include <QString>
#include <atomic>
#include <functional>
#include <memory>
#include <mutex>
#include <optional>

#include "libs/can_diag/can_exchange.h"
#include "libs/can_diag/hex_file.h"
#include "libs/can_diag/services.h"

// Results of the raw requests.
namespace RawResult {
constexpr int32_t Success = 0, Interrupted = 0x20010001, NotConnected = 0x2001002B, NoAnswer = 0x2001002D,
                  NotProvided = 0x20010051;
constexpr int32_t Refused = 0x20077F00;  // and the response code
}  // namespace RawResult

// An RP1210 driver by its name of 8 characters, and the speed of the bus, 250 or 500 kbit/s.
struct Adapter {
  int32_t nameLength = 0;
  const char* name = nullptr;
  int32_t speed = 0;
};
constexpr Adapter RawAdapter = {8, "NORPLC32", 250};

// The connection to the radar sensor's control unit. One call runs at a time, a whole download included; others wait.
// Its results are those of the exported functions, where no exception leaves a call.
class DiagEngine {
 public:
  using MakeAdapter = std::function<std::unique_ptr<Rp1210Binder>()>;
  explicit DiagEngine(MakeAdapter makeAdapter);

  int32_t Connect(const Adapter& adapter);
  int32_t Disconnect();
  // Of the download: 1 bytes in all, 2 bytes that the control unit took, 3 per cent. Doesn't wait for a running call.
  int32_t GetStatus(int32_t selector) const;

  int32_t Run(const Service& service, View data = {});
  int32_t ReadIdentification(const Service& service);
  int32_t Read(const Service& service, int32_t length, uint8_t* record);
  int32_t Write(const Service& service, int32_t length, const uint8_t* record);
  int32_t WriteFingerprintDate(int32_t length, const uint8_t* record);
  int32_t WriteDataByLocID(int32_t length, uint8_t localId, const uint8_t* data);
  int32_t WriteFixedBytes(const Service& service, const char* setting);  // bytes that stand in ECUKEYS.INI
  int32_t RequestSecurityAccess(uint8_t mode, int seedLength, uint32_t* seed);

  int32_t ReadAllFaults(int32_t length, uint8_t* entries);
  int32_t ReadStatusOfDTC(uint8_t high, uint8_t low, uint8_t* record, bool oldUnit);

  int32_t InitializeDownload(int32_t nameLength, const char* file);
  int32_t RequestDownload(int32_t nameLength, const char* file);

  // Connects where needed, sends a request of 1 to 127 bytes, leaves the answer in its place and disconnects.
  int32_t SendRaw(uint8_t* length, uint8_t* message);

 private:
  struct Outcome {
    int32_t result = 0;
    bool refused = false;
    Bytes reply = {};  // empty when none came
  };
  struct DownloadFile {
    QString name;
    int64_t size = 0;
    QDateTime changed;
    HexFileImage image;
  };

  template <class Call>
  int32_t Locked(Call call, int32_t afterException = Result::Failed);
  // Those below run inside Locked.
  int32_t Open(const Adapter& adapter);
  int32_t Close();
  bool IsConnected(int speed) const { return adapter_ && (speed == 0 || speed == speed_); }
  Answer Exchange(View request, int echoes = 0);
  // Sends nothing when the caller's arguments are wrong.
  Outcome RunService(const Service& service, View data = {}, bool argumentsFit = true);
  Outcome WriteRecord(const Service& service, int32_t length, const uint8_t* record);
  void KeepErrorRecord();
  int32_t LoadImage(const QString& file);
  int32_t Download(const HexBlock& block);

  const MakeAdapter makeAdapter_;
  std::mutex mutex_;
  std::unique_ptr<Rp1210Binder> adapter_;  // connected
  QString adapterName_;
  int speed_ = 0;
  DownloadFile download_;
  std::atomic<uint32_t> downloadSize_ = 0, transferred_ = 0;
};
