#pragma once

#include <QFile>

#include "libs/ecu_link/ecu_link.h"
#include "libs/ecu_link/trailer_ebs_configuration.h"

// The electronic brakes of trailers, with the files that are made of their memory.
class TrailerElectronicBrakeLink : public EcuLink {
 public:
  explicit TrailerElectronicBrakeLink(TrailerElectronicBrakeStatus& status);
  ~TrailerElectronicBrakeLink() override;

  int Start() override;
  void Close() override;

  int ReadEepromData(uint16_t, uint8_t& first, uint8_t& second) override;
  int ClearAllFaults() override;
  int StartSession(uint8_t session) override { return Result(Run({Kwp::StartSession, session})); }
  int Password() override;
  int ReadMemoryByAddress(uint8_t size, uint8_t middle, uint8_t low, uint8_t& second, uint8_t& first) override;
  int ResetEcu() override {
    const Answer answer = Exchange(RequestTemplate::Slow({Kwp::ResetEcu, 1}));
    return answer.wasSent ? Result(answer.data) : ResetNotSent;
  }

  int WriteMemoryByLocId(uint8_t id, uint8_t length, const uint8_t* data) override;
  int IoControlByLocId(uint8_t id, uint8_t length, uint8_t* data) override;
  int StartRoutineByLocId(uint8_t routine, uint8_t length, const uint8_t* data) override;
  int ReadDataByLocId(uint8_t id, uint8_t& length, uint8_t* data) override;
  void ActivateStopLight(uint8_t mid, uint8_t state) override;

  // The operating data recorder, section by section: ExportVxlData begins the file, the window then asks for a section
  // whenever it hears that data are transferred.
  int ExportVxlData(const char* file) override;
  int UploadVxlData(uint8_t section, int) override;
  int DeleteVxlData(uint8_t section) override;

  // The whole memory into a file; an empty name goes on after an interruption, "Abort" ends it. Like an
  // export, it fails at the sixth interruption without data.
  int UploadData(const char* file) override;

 protected:
  std::vector<RequestTemplate> IdentifyRequests() override;
  std::vector<RequestTemplate> PollRequests() override;
  bool DecodeReply(View request, const Data& data) override;
  void DecodeParameter(int pid, const Data& data) override;
  bool IsGap(View request, const Data& data) const override;
  void OnRefused(View request) override;
  void OnUntold(View poll) override;
  void OnLinkLost() override;
  void FaultCountsChanged(int active, int inactive) override;

 private:
  // What is read of the memory, and what came of it.
  struct Upload {
    int section = 0;  // of the recorder; 0: the whole memory
    int address = 0, size = 0;
    Bytes data = {};
    int failures = 0;  // since data came

    int Missing() const { return size - int(data.size()); }
  };

  bool IsThere();
  std::optional<Data> RunInTurn(const RequestTemplate& request);  // only while the control unit answers
  int SendBytes(RequestTemplate request, uint8_t length, const uint8_t* data);

  void DecodeIdentity(uint8_t option, const Data& data);
  void DecodeBlock(uint8_t id, const Data& data);
  void TakeConfiguration(const EbsConfiguration& configuration);
  void DecodeLiveValues(uint8_t routine, const Data& data);
  void BlankLiveValues(uint8_t routine);

  bool RequestUpload();
  void StartTransfer(bool isRequested);
  void StopTransfer();
  int Transfer(bool isRequested);
  void ReadBlocks();
  void ExitUpload();
  int AwaitContinuation();
  int EndSection();
  void EndExport();
  bool EndMemoryFile();
  QByteArray ExportHead() const;
  QByteArray MemoryFileHead() const;

  TrailerElectronicBrakeStatus& status_;

  // One caller at a time. While a transfer runs, everything below the flags belongs to its thread.
  std::mutex exportsMutex_;
  std::map<uint8_t, uint32_t> recorderHead_;  // its values of four bytes, by the lowest byte of their address
  std::atomic<bool> isExporting_ = false;     // from the file's head to its end
  std::atomic<bool> transfers_ = false, stopTransfer_ = false;
  Upload upload_;
  QFile exportFile_, memoryFile_;
  std::optional<WithoutPolls> quiet_;
  Worker transfer_;
};
