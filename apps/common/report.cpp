#include "apps/common/report.h"

#include <QDateTime>
#include <QFile>
#include <QFontMetricsF>
#include <QPainter>
#include <QPrinter>
#include <QPrinterInfo>
#include <QSaveFile>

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
  return (text + line_).toLatin1();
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
  styles_.push_back({points_, false, false});
}

void PrintReport::Rule() {
  lines_.emplace_back();
  styles_.push_back({points_, true, false});
}

void PrintReport::FontSize(int points) { points_ = points; }

void PrintReport::NewPage() {
  lines_.emplace_back();
  styles_.push_back({points_, false, true});
}

bool PrintReport::Paint(QPagedPaintDevice& device) const {
  QPainter painter(&device);
  if (!painter.isActive()) return false;
  const double width = device.width(), height = device.height();

  // A line too long for the paper makes the whole report smaller, so that nothing is cut off.
  double widest = 1;
  for (size_t i = 0; i < lines_.size(); ++i) widest = std::max(widest, PaintLine(painter, i, 0, false));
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
    if (styles_[i].pageBreak || y + lineHeight > height / scale) {
      if (!device.newPage()) return false;
      ++page;
      y = 0;
      if (styles_[i].pageBreak) continue;
    }
    PaintLine(painter, i, y, true, page);
    y += lineHeight;
  }
  return painter.end();
}

QFont PrintReport::FontOf(size_t line, bool bold) const {
  QFont font({"Arial", "Liberation Sans", "Helvetica", "DejaVu Sans"}, styles_[line].points);
  font.setBold(bold);
  return font;
}

double PrintReport::PaintLine(QPainter& painter, size_t line, double y, bool visible, int page) const {
  double end = 0;
  // Headings stand above their columns, so the blanks are those of the regular font.
  const double blank = QFontMetricsF(FontOf(line, false), painter.device()).horizontalAdvance(' ');
  for (const auto& item : lines_[line]) {
    const QFontMetricsF metrics(FontOf(line, item.bold), painter.device());
    // A long text pushes the next one on instead of lying under it.
    const double x = std::max(item.column * blank, end > 0 ? end + blank : 0);
    const auto text = UpToNul(item.text).replace(PageNumber, QString::number(page));
    if (visible) {
      painter.setFont(FontOf(line, item.bold));
      painter.drawText(QPointF(x, y + metrics.ascent()), text);
    }
    end = x + metrics.horizontalAdvance(text);
  }
  return end;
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
