#pragma once

#include "apps/common/report.h"

// The form that all sections of the system report have.
class SectionWriter {
 public:
  explicit SectionWriter(TextReport& report) : report_(report) {}

  void Heading(const QString& title);
  void Value(const QString& label, const QString& text);
  void Size(const QString& label, quint64 bytes);  // in megabytes or gigabytes and in bytes
  void Close(int emptyLines = 4);
  void Line(const QString& text = {}) { report_.Line(text); }
  void Rule() { Line(QString(57, '-')); }

 private:
  TextReport& report_;
};
