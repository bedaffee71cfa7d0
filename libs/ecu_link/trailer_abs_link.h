#pragma once

#include "libs/ecu_link/ecu_link.h"

// The trailer ABS. It knows commands of its own and KWP services (trailer_abs_kwp.cpp), one set at a time, because the
// same numbers mean different things there. SwitchDiagMode chooses; a command of the other set fails without being
// sent. While nobody knows which set it speaks, all commands fail and the polls only switch back.
class TrailerAbsLink : public EcuLink {
 public:
  explicit TrailerAbsLink(TrailerAbsStatus& status);
  int Start() override;

  int ReadEepromData(uint16_t address, uint8_t& first, uint8_t& second) override {
    return ReadWord({0x14, address}, first, second);
  }
  int ClearAllFaults() override;
  int ActivateValve(uint8_t code, uint8_t first, uint8_t second) override;
  int AwaitValve() override;
  void ReadStaticData() override { Identify(); }
  int WriteServiceKm(double km) override;
  int ReadRevsPerMile() override { return Result(Read({0x27})); }
  int WriteRevsPerMile(double revolutions) override;
  void GetNotebookSize(int& size) override;
  int ReadNotebook(int offset, uint8_t& first, uint8_t& second) override;
  int WriteNotebook(int offset, uint8_t first, uint8_t second) override;
  int ReadReconfigure(uint8_t& actual, uint8_t& stored) override;
  int WriteReconfigure(uint8_t configuration) override;
  int FixChecksum15() override;

  int SwitchDiagMode(uint8_t mode) override;
  int StartSession(uint8_t session) override;
  int StopSession() override;
  int Password() override;
  int KwpGateway(uint8_t) override;
  int KwpReconfigure(uint8_t mode) override;
  int UpdateChecksums() override;
  int WriteMemoryByAddress(uint8_t a, uint8_t b, uint8_t c, uint8_t high, uint8_t low) override;
  int ReadMemoryByAddress(uint8_t a, uint8_t b, uint8_t c, uint8_t& high, uint8_t& low) override;
  int WriteMemoryByWordLocId(uint16_t id, uint8_t high, uint8_t low, uint8_t length) override;
  int ReadMemoryByWordLocId(uint16_t id, uint8_t& high, uint8_t& low, uint8_t length) override;
  int KwpGetNotebookSize(uint8_t& startHigh, uint8_t& startLow, int& size) override;
  int KwpReadServiceKm() override;
  int KwpWriteServiceKm(double km) override;
  int KwpWriteRevsPerMile(double front, double rear, double frontTeeth, double rearTeeth) override;
  int DownloadTioFile(const char* file) override;

 protected:
  std::vector<RequestTemplate> IdentifyRequests() override;
  std::vector<RequestTemplate> PollRequests() override;
  std::optional<std::vector<RequestTemplate>> OtherMarkers() const override;
  bool MaySend(const RequestTemplate& request) override;
  bool DecodeReply(View request, const Data& data) override;
  bool DecodeAcceptance(View request) override;
  bool IsGap(View request, const Data& data) const override;
  bool ConfirmAcceptance(const RequestTemplate& request) override;
  void OnRefusedLate(View request) override;
  void OnUntold(View poll) override;
  void OnLinkLost() override;
  void FaultCountsChanged(int active, int inactive) override;

 private:
  enum class Mode { Own, Kwp, Unknown };
  struct DistanceScale {
    int tyreLength, teeth;
  };

  // The whole part of a number; nothing when the control unit has no room for it.
  static std::optional<uint32_t> WholePart(double number, uint32_t most);
  static RequestTemplate KeepAlive();
  static std::vector<RequestTemplate> PollsToSwitchBack();

  void DecodeVersion(const Data& data);
  void DecodeIdentityWord(uint8_t address, const Data& word);
  void DecodeStoredFault(const Data& word);
  void DecodeRam(uint8_t address, const Data& word);
  void DecodeTyreSize(const Data& word);

  std::string Version() const;
  bool IsVersion(const char* part) const { return Version().find(part) != std::string::npos; }
  std::optional<int> NotebookAddress(int offset) const;
  bool WriteWord(int address, uint8_t first, uint8_t second);
  std::optional<int> ReadValue(uint16_t id, uint8_t length);
  bool WriteValue(uint16_t id, uint16_t value);
  std::optional<DistanceScale> ReadDistanceScale();

  TrailerAbsStatus& status_;
  IdentityWords identity_;

  // Read by callers' threads.
  enum class Valve { Settled, Sent, Refused };  // refused after its pulse had counted as done
  std::atomic<Valve> lastValve_ = Valve::Settled;
  std::atomic<Mode> mode_ = Mode::Own;
  std::atomic<std::array<char, 4>> version_{};  // zeros until the control unit has told it
  std::atomic<std::optional<uint16_t>> notebookStart_;
  std::atomic<int> notebookSize_ = 0;  // in characters, two a word
};
