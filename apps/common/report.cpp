#include "apps/common/report.h"

#include <QDateTime>
#include <QFile>
#include <QFontMetricsF>
#include <QPainter>
#include <QPrinter>
#include <QPrinterInfo>
#include <QSaveFile>
#include <map>

#include "apps/common/dialogs.h"
#include "apps/common/translation.h"
#include "platform/root.h"

namespace {

constexpr int ZoneWidth = 14;

QString UpToNul(const QString& text) { return text.left(text.indexOf(QChar(0))); }

// Painting succeeds on a full disk, too.
bool IsWholePdf(const QString& name) {
  QFile file(name);
  return file.open(QIODevice::ReadOnly) && file.readAll().trimmed().endsWith("%%EOF");
}

}  // namespace

TextReport& TextReport::operator<<(const QString& text) {
  line_ += UpToNul(text);
  return *this;
}

TextReport& TextReport::Number(double value) {
  line_ += (value < 0 ? "-" : " ") + QString::number(std::abs(value), 'g', 15) + " ";
  return *this;
}

TextReport& TextReport::Tab(int column) {
  if (line_.size() >= column) Line();
  line_ = line_.leftJustified(column - 1);
  return *this;
}

TextReport& TextReport::Column(int column) {
  line_ = (line_ + ' ').leftJustified(column - 1);
  return *this;
}

TextReport& TextReport::Zone() {
  line_ = line_.leftJustified((line_.size() / ZoneWidth + 1) * ZoneWidth);
  return *this;
}

TextReport& TextReport::Line(const QString& text) {
  lines_ << line_ + UpToNul(text);
  line_.clear();
  return *this;
}

QByteArray TextReport::Contents() const {
  QString text;
  for (const auto& line : lines_) text += line + "\r\n";
  return (text + line_).toUtf8();
}

bool TextReport::Save(const QString& file) const {
  QSaveFile out(file);
  const auto contents = Contents();
  // commit() alone overlooks a full disk.
  return out.open(QIODevice::WriteOnly) && out.write(contents) == contents.size() && out.flush() && out.commit();
}

bool TextReport::Append(const QString& file) const {
  QFile out(file);
  // A buffer that could not be written would stand in the way of the old size.
  if (!out.open(QIODevice::ReadWrite | QIODevice::Append | QIODevice::Unbuffered)) return false;
  const auto size = out.size();
  const auto contents = Contents();
  if (out.write(contents) == contents.size()) return true;
  out.resize(size);
  return false;
}

void PrintReport::Line(std::vector<Item> items) {
  lines_.push_back(std::move(items));
  styles_.push_back({points_, false});
}

void PrintReport::Rule() {
  lines_.emplace_back();
  styles_.push_back({points_, true});
}

void PrintReport::FontSize(int points) { points_ = points; }

bool PrintReport::Paint(QPagedPaintDevice& device) const {
  QPainter painter(&device);
  if (!painter.isActive()) return false;
  const double width = device.width(), height = device.height();

  // A line too long for the paper makes the whole report smaller, so that nothing is cut off.
  const auto places = Places(device);
  double widest = 1;
  for (const auto& line : places) widest = std::max(widest, line.back());
  const double scale = std::min(1.0, width / widest);
  painter.scale(scale, scale);

  double y = 0;
  int page = 1;
  for (size_t i = 0; i < lines_.size(); ++i) {
    const double lineHeight = QFontMetricsF(FontOf(i, false), &device).lineSpacing();
    if (styles_[i].rule) {
      painter.setPen(QPen(Qt::black, lineHeight / 15));
      y += lineHeight / 5;
      painter.drawLine(QPointF(0, y), QPointF(width / scale, y));
      continue;
    }
    if (y + lineHeight > height / scale) {
      if (!device.newPage()) return false;
      ++page;
      y = 0;
    }
    PaintLine(painter, i, places[i], y, page);
    y += lineHeight;
  }
  return painter.end();
}

QFont PrintReport::FontOf(size_t line, bool bold) const {
  QFont font({"Arial", "Liberation Sans", "Helvetica", "DejaVu Sans"}, styles_[line].points);
  font.setBold(bold);
  return font;
}

// Lines with the same columns are a table: a long text pushes the next column on in all of them.
std::vector<std::vector<double>> PrintReport::Places(QPaintDevice& device) const {
  constexpr int BlanksBetween = 2;
  std::map<std::vector<int>, std::vector<size_t>> tables;
  for (size_t line = 0; line < lines_.size(); ++line) {
    std::vector<int> columns;
    for (const auto& item : lines_[line]) columns.push_back(item.column);
    columns.push_back(styles_[line].points);
    tables[columns].push_back(line);
  }
  std::vector<std::vector<double>> places(lines_.size());
  for (const auto& [columns, lines] : tables) {
    // Headings stand above their columns, so the blanks are those of the regular font.
    const double blank = QFontMetricsF(FontOf(lines[0], false), &device).horizontalAdvance(' ');
    std::vector<double> lefts;
    double end = 0;
    for (size_t i = 0; i + 1 < columns.size(); ++i) {
      lefts.push_back(std::max(columns[i] * blank, end > 0 ? end + BlanksBetween * blank : 0));
      for (const size_t line : lines) {
        const auto& item = lines_[line][i];
        const QFontMetricsF metrics(FontOf(line, item.bold), &device);
        end = std::max(end, lefts[i] + metrics.horizontalAdvance(UpToNul(item.text)));
      }
    }
    lefts.push_back(end);
    for (const size_t line : lines) places[line] = lefts;
  }
  return places;
}

void PrintReport::PaintLine(QPainter& painter, size_t line, const std::vector<double>& places, double y,
                            int page) const {
  for (size_t i = 0; i < lines_[line].size(); ++i) {
    const auto& item = lines_[line][i];
    painter.setFont(FontOf(line, item.bold));
    const double ascent = QFontMetricsF(painter.font(), painter.device()).ascent();
    painter.drawText(QPointF(places[i], y + ascent), UpToNul(item.text).replace(PageNumber, QString::number(page)));
  }
}

bool PrintReport::Print(QWidget* parent, const QString& title) const {
  const auto printerInfo = QPrinterInfo::defaultPrinter();
  QPrinter printer(QPrinter::HighResolution);
  printer.setDocName(title);
  if (!printerInfo.isNull()) {
    printer.setPrinterName(printerInfo.printerName());
    return Paint(printer) && printer.printerState() != QPrinter::Error;
  }
  const auto file =
      SuiteRoot::ProgramFolder() + "/" + title + QDateTime::currentDateTime().toString(" yyyy-MM-dd HH-mm-ss") + ".pdf";
  printer.setOutputFormat(QPrinter::PdfFormat);
  printer.setOutputFileName(file);
  if (!Paint(printer) || !IsWholePdf(file)) {
    QFile::remove(file);
    return false;
  }
  Dialogs::Message(parent, Fill("There is no printer. The report was saved as\n%0:s", file), {},
                   MessageKind::Information);
  return true;
}
