#include <QDateTime>
#include <limits>
#include <numeric>

#include "libs/ecu_link/trailer_ebs_link.h"
#include "platform/root.h"

namespace {

constexpr int Memory = 0x200000, MemorySize = 0x7FFF;
constexpr int LastExportedSection = 7, MostFailures = 5;
constexpr int64_t Forever = std::numeric_limits<int64_t>::max();

struct Section {
  const char* name;
  int address, size;
};
constexpr Section Sections[] = {
    {"LongTermMemory", 0x202026, 81},  {"LiningWearMemory", 0x202077, 142}, {"TripMemory", 0x202105, 6402},
    {"ABSMemory", 0x203A07, 84},       {"QRVMemory", 0x203A5B, 264},        {"Histogram", 0x203B63, 224},
    {"Eventrecorder", 0x203C43, 6402}, {"BlackBox", 0x205545, 8142},        {"SOVAMemory", 0x207513, 54},
};

QByteArray Hex(View bytes) {
  return QByteArray(reinterpret_cast<const char*>(bytes.data()), qsizetype(bytes.size())).toHex().toUpper();
}

template <size_t Size>
QString TextOf(const char (&field)[Size]) {
  return QString::fromLatin1(field, qsizetype(qstrnlen(field, Size)));
}

QByteArray Attribute(const char* name, QString value) {
  for (QChar& character : value)
    if (character < ' ') character = '?';
  return ' ' + QByteArray(name) + "=\"" + value.toHtmlEscaped().toUtf8() + '"';
}

QByteArray SectionElement(const Section& section, View data) {
  constexpr size_t BytesInAttribute = 30;
  const uint8_t checksum = std::accumulate(data.begin(), data.end(), uint8_t(1));
  QByteArray element = '<' + QByteArray(section.name);
  for (int number = 0; !data.empty(); ++number) {
    const View part = data.first(std::min(BytesInAttribute, data.size()));
    element += QString::asprintf(" Data_%04d=\"", number).toLatin1() + Hex(part) + '"';
    data = data.subspan(part.size());
  }
  return element + " Checksum=\"" + Hex(View(&checksum, 1)) + "\">\n</" + section.name + ">\n";
}

// A line of an Intel HEX file.
QByteArray HexRecord(uint8_t type, int address, View data) {
  Bytes record = {uint8_t(data.size()), uint8_t(address >> 8), uint8_t(address), type};
  record.insert(record.end(), data.begin(), data.end());
  record.push_back(-std::accumulate(record.begin(), record.end(), uint8_t(0)));
  return ':' + Hex(record) + "\r\n";
}

QByteArray HeadLine(const char* label, const QString& value) {
  return QByteArray(label).leftJustified(26) + ": " + value.toLatin1() + "\r\n";
}

QString Today() { return QDate::currentDate().toString("yyyy-MM-dd"); }
QString TimeOfDay() { return QTime::currentTime().toString("H:mm:ss"); }

bool BeginFile(QFile& file, const char* path, const QByteArray& head) {
  file.close();
  file.setFileName(SuiteRoot::FindFile(path));
  const bool begun = file.open(QFile::WriteOnly | QFile::Truncate) && file.write(head) == head.size() && file.flush();
  if (!begun) file.close();
  return begun;
}

}  // namespace

TrailerElectronicBrakeLink::~TrailerElectronicBrakeLink() {
  StopTransfer();
  EndMemoryFile();
}

// The control unit's upload is ended while requests still go out.
void TrailerElectronicBrakeLink::Close() {
  {
    const std::lock_guard lock(exportsMutex_);
    StopTransfer();
  }
  EcuLink::Close();
}

// ---- what callers ask for

int TrailerElectronicBrakeLink::ExportVxlData(const char* file) {
  const std::lock_guard lock(exportsMutex_);
  if (!*file || (transfers_ && !isExporting_)) return 1;
  StopTransfer();
  EndMemoryFile();
  upload_ = {};
  isExporting_ = BeginFile(exportFile_, file, ExportHead());
  if (!isExporting_) return 1;
  WriteRecord([this] {
    status_.ProgressFlag = 0;
    status_.VxlExportSection = 1;
  });
  Post(LinkNotice::TransferringData);
  return 0;
}

// Always 1: the window hears how it ends.
int TrailerElectronicBrakeLink::UploadVxlData(uint8_t section, int) {
  const std::lock_guard lock(exportsMutex_);
  if (transfers_ || !isExporting_) return 1;
  if (upload_.Missing() == 0) {
    // Programs mark a finished export by section 0, which may have been the export before this one.
    section = std::max<uint8_t>(section, 1);
    if (section > std::size(Sections)) return 1;
    const Section& wanted = Sections[section - 1];
    upload_ = {.section = section, .address = wanted.address, .size = wanted.size};
    WriteRecord([&] { status_.VxlExportSection = section; });
  }
  StartTransfer(false);
  return 1;
}

int TrailerElectronicBrakeLink::DeleteVxlData(uint8_t section) {
  constexpr uint8_t EraseSection = 0x40;
  const uint8_t parameters[] = {2, section};
  return StartRoutineByLocId(EraseSection, 2, parameters);
}

int TrailerElectronicBrakeLink::UploadData(const char* file) {
  const std::lock_guard lock(exportsMutex_);
  if (isExporting_) return 1;
  if (std::string_view(file) == "Abort") {
    StopTransfer();
    EndMemoryFile();
    return 1;
  }
  if (transfers_) return 1;
  const bool isNew = *file;
  if (isNew) {
    EndMemoryFile();
    if (!BeginFile(memoryFile_, file, MemoryFileHead())) return 1;
    upload_ = {.address = Memory, .size = MemorySize};
  }
  if (!memoryFile_.isOpen()) return 1;
  const bool accepted = WaitForAnyAnswer() && RequestUpload();
  if (accepted || !isNew) {
    StartTransfer(accepted);
  } else {
    quiet_.reset();
    memoryFile_.close();
  }
  return accepted ? 0 : 1;
}

// ---- the transfer

// A control unit that was without power for a moment refuses it until its session is opened again.
bool TrailerElectronicBrakeLink::RequestUpload() {
  constexpr uint8_t Session = 0x83;
  const Operation steps(*this);
  const auto isTaken = [this] {
    quiet_.emplace(*this);
    const int address = upload_.address + int(upload_.data.size()), size = upload_.Missing();
    return Read({Kwp::RequestUpload, address >> 16, address >> 8, address, 0, size >> 16, size >> 8, size}).has_value();
  };
  if (isTaken()) return true;
  if (!WasRefused() || stopTransfer_) return false;
  quiet_.reset();  // the access waits for the polls
  StartSession(Session);
  Password();
  return isTaken();
}

void TrailerElectronicBrakeLink::ExitUpload() {
  Read({Kwp::ExitTransfer});
  quiet_.reset();
}

void TrailerElectronicBrakeLink::StartTransfer(bool isRequested) {
  transfer_.Stop();  // the one before may still be telling its end
  transfers_ = true;
  WriteRecord([this] { status_.ProgressFlag = 0; });
  transfer_.Start([this, isRequested] {
    const int notice = Transfer(isRequested);
    transfers_ = false;
    if (notice) Post(notice);
    return Forever;
  });
}

void TrailerElectronicBrakeLink::StopTransfer() {
  stopTransfer_ = true;
  transfer_.Stop();
  if (quiet_) ExitUpload();  // it was stopped before its first step
  transfers_ = stopTransfer_ = false;
}

// What the window must hear of its end; 0: nothing.
int TrailerElectronicBrakeLink::Transfer(bool isRequested) {
  if (isRequested || RequestUpload()) ReadBlocks();
  ExitUpload();
  if (upload_.Missing() > 0) return AwaitContinuation();
  if (upload_.section) return EndSection();
  return EndMemoryFile() ? 0 : LinkNotice::ExportFailed;
}

// A block that doesn't come whole is lost for this transfer: the next begins where it began.
void TrailerElectronicBrakeLink::ReadBlocks() {
  constexpr uint8_t Upload = 0x82;
  while (upload_.Missing() > 0 && !stopTransfer_) {
    const auto block = Read({Kwp::TransferData, Upload});
    if (!block || block->size() < 2) return;
    const size_t count = std::min<size_t>(block->size() - 1, upload_.Missing());
    upload_.data.insert(upload_.data.end(), block->begin() + 1, block->begin() + 1 + count);
    upload_.failures = 0;
    if (upload_.Missing() > 0) WriteRecord([this] { status_.UploadBytesRemaining = upload_.Missing(); });
  }
}

// The caller goes on as soon as the control unit answers again.
int TrailerElectronicBrakeLink::AwaitContinuation() {
  do {
    if (stopTransfer_ || !Pause(0)) return 0;
  } while (!WaitForAnyAnswer());
  if (++upload_.failures > MostFailures) {
    if (upload_.section)
      EndExport();
    else
      EndMemoryFile();
    return LinkNotice::ExportFailed;
  }
  const int notice = upload_.section ? LinkNotice::TransferringData : 0;
  transfers_ = false;  // callers may go on as soon as they see the flag
  WriteRecord([this] { status_.ProgressFlag = 0xFFFF; });
  return notice;
}

void TrailerElectronicBrakeLink::EndExport() {
  exportFile_.close();
  isExporting_ = false;
}

int TrailerElectronicBrakeLink::EndSection() {
  const bool isLast = upload_.section >= LastExportedSection;
  WriteRecord([&] {
    status_.UploadBytesRemaining = 0.0;
    if (!isLast) status_.VxlExportSection = uint16_t(upload_.section + 1);
  });
  QByteArray text = SectionElement(Sections[upload_.section - 1], upload_.data);
  if (isLast) text += "</KORV-E_VXL_DATA>\n";
  const bool written = exportFile_.write(text) == text.size() && exportFile_.flush();
  if (isLast || !written) EndExport();
  return !written ? LinkNotice::ExportFailed : isLast ? LinkNotice::TransferComplete : LinkNotice::TransferringData;
}

// Writes what came, and the file's end when that is all: its last line is filled with a byte of padding.
bool TrailerElectronicBrakeLink::EndMemoryFile() {
  constexpr size_t BytesInRecord = 32;
  constexpr uint8_t DataRecord = 0, EndRecord = 1, SegmentRecord = 4, Padding = 0xFF;
  if (!memoryFile_.isOpen()) return true;
  const bool isWhole = upload_.Missing() == 0;
  if (isWhole) upload_.data.push_back(Padding);
  QByteArray text = HexRecord(SegmentRecord, 0, Bytes{Memory >> 24, Memory >> 16});
  for (size_t start = 0; start < upload_.data.size(); start += BytesInRecord)
    text += HexRecord(DataRecord, int(start),
                      View(upload_.data).subspan(start, std::min(BytesInRecord, upload_.data.size() - start)));
  if (isWhole) text += HexRecord(EndRecord, 0, {});
  const bool written = memoryFile_.write(text) == text.size() && memoryFile_.flush();
  memoryFile_.close();
  if (isWhole && written) WriteRecord([this] { status_.UploadBytesRemaining = 0.0; });
  upload_ = {};
  return written;
}

// ---- heads of the files

// A number that isn't known stays empty.
QByteArray TrailerElectronicBrakeLink::ExportHead() const {
  constexpr uint8_t StartMileage = 0x00, StartHours = 0x04, Hours[] = {0x1A, 0x22};
  const auto number = [](double value) { return QString::number(value, 'g', 6); };
  const auto isRead = [this](uint8_t address) { return recorderHead_.contains(address); };
  const double distance = status_.VehicleDistance;
  const size_t axles = std::min<size_t>(status_.AxleCount, std::size(status_.LadenAxleLoad));
  const double load = std::accumulate(status_.LadenAxleLoad, status_.LadenAxleLoad + axles, 0.0);
  QString mileage, hours, kilometres;
  if (distance >= 0) kilometres = number(distance * 1.609) + " km";
  if (distance >= 0 && isRead(StartMileage)) mileage = number(distance - recorderHead_.at(StartMileage));
  if (isRead(StartHours) && isRead(Hours[0]) && isRead(Hours[1]))
    hours = QString::number(std::max(recorderHead_.at(Hours[0]), recorderHead_.at(Hours[1])) -
                            recorderHead_.at(StartHours));
  return "<KORV-E_VXL_DATA>\n<Info" + Attribute("System", "KORV-E") + Attribute("FileVersion", "1.0") +
         Attribute("DiagnosticIdentification", TextOf(status_.DiagnosticId)) +
         Attribute("Productnumber", TextOf(status_.PartNumber)) +
         Attribute("ProductionData", TextOf(status_.ProductionDate)) +
         Attribute("Barcode", TextOf(status_.SerialNumber)) +
         Attribute("SoftwareVersion", TextOf(status_.SoftwareVersion)) + Attribute("RelevantMileage", mileage) +
         Attribute("RelevantWorkingHours", hours) + Attribute("ActualMileage", kilometres) +
         Attribute("MaxAxleLoad", number(load)) + Attribute("Date", Today()) + Attribute("Time", TimeOfDay()) +
         ">\n</Info>\n";
}

QByteArray TrailerElectronicBrakeLink::MemoryFileHead() const {
  return HeadLine("FileType", "KORV Memory Data") + HeadLine("FileVersion", "3.0") + HeadLine("Date", Today()) +
         HeadLine("Time", TimeOfDay()) + HeadLine("DiagnosticIdentification", TextOf(status_.DiagnosticId)) +
         HeadLine("SoftwareVersionECU", TextOf(status_.SoftwareVersion)) +
         HeadLine("SerialNumberDiag", TextOf(status_.SerialNumber)) +
         HeadLine("DiagnosticSoftware", "Halvane DURNO Tesmark") + "\r\n";
}
