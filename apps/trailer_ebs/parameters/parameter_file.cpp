#include "apps/trailer_ebs/parameters/parameter_file.h"

#include <QCoreApplication>
#include <QDateTime>
#include <QFileInfo>
#include <QLocale>
#include <QRegularExpression>
#include <numeric>

#include "platform/file_version.h"
#include "platform/ini_file.h"

using IniFile::Document;

namespace {

constexpr qint64 LargestFile = 256 * 1024;  // bytes; ours have 20,000 at most

// In the order of the file. The trailer's data come last, so a file that was cut lacks them.
constexpr Block ByteSections[] = {EOL1, EOL2, EOL3, EOL4, EOL5, EOL6, EOL9};
constexpr const char* DateKey = "TrailerDateOfProduction";
constexpr std::pair<const char*, TrailerData::TextPlace> TextKeys[] = {
    {"VIN", TrailerData::Vin}, {"Manufacturer", TrailerData::Manufacturer}, {"TypeOfVehicle", TrailerData::Type}};

QString KeyOf(int place) { return QString::asprintf("P_%03d", place); }
int Checksum(View parameters) { return std::accumulate(parameters.begin(), parameters.end(), 1) % 256; }

std::optional<Document> Open(const QString& file) {
  const QFileInfo info(file);
  if (info.exists() && (!info.isFile() || info.size() > LargestFile)) return std::nullopt;
  return Document::Load(info.absoluteFilePath(), Document::Encoding::Latin1);
}

// Takes the values of a file, and keeps the first thing that is wrong with them.
class Reader {
 public:
  explicit Reader(const Document& document) : document_(document) {}

  std::variant<ParameterFile, QString> Read() {
    for (const Block block : ByteSections)
      if (block == EOL1 || document_.Has(InfoOf(block).section)) ReadBytes(block);
    ReadTrailerData();
    if (fault_) return *fault_;
    return file_;
  }

 private:
  void ReadBytes(Block block) {
    const char* section = InfoOf(block).section;
    const int fewest = block == EOL1 ? EbsConfiguration::BlockLength - 1 : 0;
    Bytes bytes(Number(section, "Count", fewest, ParameterBlock::MostParameters));
    for (size_t i = 0; i < bytes.size() && !fault_; ++i) bytes[i] = uint8_t(Number(section, KeyOf(int(i) + 1), 0, 255));
    if (bytes.empty()) return;
    file_.set[block] = {block, bytes};
    const auto told = document_.Value(section, "Checksum");
    if (told && WholeNumber(*told) != Checksum(bytes)) file_.wrongChecksums << section;
  }

  void ReadTrailerData() {
    static const QRegularExpression form("^([0-9A-Fa-f]{4}-[0-9A-Fa-f]{2})?$");
    const char* section = InfoOf(EOL7).section;
    const QString date = Text(section, DateKey);
    if (!form.match(date).hasMatch()) Refuse(section, DateKey, "must be year and week, such as 2007-09");
    const QByteArray digits = QByteArray::fromHex(date.toLatin1());
    file_.set[EOL7] = TrailerData::Of(Bytes(digits.begin(), digits.end()));
    for (const auto& [key, field] : TextKeys) file_.set[EOL7].SetText(field.place, field.length, Text(section, key));
  }

  static std::optional<int> WholeNumber(const QString& text) {
    static const QRegularExpression digits("^[0-9]{1,9}$");
    return digits.match(text.trimmed()).hasMatch() ? std::optional(text.toInt()) : std::nullopt;
  }

  int Number(const char* section, const QString& key, int lowest, int highest) {
    const auto number = WholeNumber(Text(section, key));
    if (number && *number >= lowest && *number <= highest) return *number;
    Refuse(section, key, QString("must be a whole number from %1 to %2").arg(lowest).arg(highest));
    return 0;
  }

  QString Text(const char* section, const QString& key) {
    const auto value = document_.Value(section, key);
    if (!value) Refuse(section, key, "is missing");
    return value.value_or(QString()).trimmed();
  }

  void Refuse(const char* section, const QString& key, const QString& why) {
    if (!fault_) fault_ = QString("The key \"%1\" of the section [%2] %3.").arg(key, section, why);
  }

  const Document& document_;
  ParameterFile file_;
  std::optional<QString> fault_;
};

using Values = std::vector<std::pair<QString, QString>>;

Values ByteValues(const ParameterBlock& block) {
  Values values;
  for (int place = 1; place <= block.Count(); ++place) values.emplace_back(KeyOf(place), QString::number(block[place]));
  values.emplace_back("Count", QString::number(block.Count()));
  values.emplace_back("Checksum", QString::number(Checksum(block.Parameters())));
  return values;
}

Values TrailerValues(const ParameterBlock& block) {
  Values values = {{DateKey, QString::asprintf("%04X-%02X", block.Word(TrailerData::Year), block[TrailerData::Week])}};
  for (const auto& [key, field] : TextKeys)
    values.emplace_back(key, block.Text(field.place, field.length).replace('\r', ' ').replace('\n', ' ').trimmed());
  return values;
}

QString DataVersion() {
  const auto own = ReadFileVersion(QCoreApplication::applicationFilePath());
  return "QRV Version " + (own ? own->version.section('.', 0, 1) : "0.0");
}

}  // namespace

std::variant<ParameterFile, QString> LoadParameterFile(const QString& file) {
  if (QFileInfo(file).size() > LargestFile) return "It is too large for a parameter file.";
  const auto document = QFileInfo::exists(file) ? Open(file) : std::nullopt;
  if (!document) return "It cannot be opened.";
  return Reader(*document).Read();
}

bool SaveParameterFile(const QString& file, const ParameterSet& set) {
  auto document = Open(file);
  if (!document) return false;
  const QString now = QLocale::c().toString(QDateTime::currentDateTime(), "MMMM d, yyyy HH:mm");
  bool isTaken = document->Set("VERSION", "CREATEDBY", "Halvane DURNO Tesmark Software / " + now);
  const auto replace = [&, version = DataVersion()](Block block, const Values& values) {
    const char* section = InfoOf(block).section;
    document->Remove(section);
    if (!set[block].IsPresent()) return;
    isTaken &= document->Set(section, "DataVersion", version);
    for (const auto& [key, value] : values) isTaken &= document->Set(section, key, value);
  };
  for (const Block block : ByteSections) replace(block, ByteValues(set[block]));
  replace(EOL7, TrailerValues(set[EOL7]));
  return isTaken && document->Save();
}
