#include "apps/shell/system_report/section_writer.h"

#include <QLocale>

void SectionWriter::Heading(const QString& title) {
  Line();
  Line(title);
  Rule();
  Line();
}

void SectionWriter::Value(const QString& label, const QString& text) { Line(label.leftJustified(29) + text); }

void SectionWriter::Size(const QString& label, quint64 bytes) {
  if (bytes == 0) return Value(label, "None");
  auto locale = QLocale::system();
  locale.setNumberOptions(QLocale::DefaultNumberOptions);
  const double megabytes = double(bytes) / 1024 / 1024, gigabytes = megabytes / 1024;
  const auto rounded =
      gigabytes < 0.5 ? locale.toString(megabytes, 'f', 2) + "Mb" : locale.toString(gigabytes, 'f', 2) + "Gb";
  Value(label, rounded + "\t (" + locale.toString(bytes) + " bytes)");
}

void SectionWriter::Close(int emptyLines) {
  for (int line = 0; line < emptyLines; ++line) Line();
}
