#pragma once

#include <map>

#include "apps/trailer_ebs/parameters/parameter_set.h"

// Why an entry isn't taken.
struct Complaint {
  QString box;
  const char* text;
  const char* title = "Range Limit Exceeded";
};
constexpr const char* InvalidValues = "Invalid Values";

struct Range {
  double lowest = 0, highest = 0;
  const char* message = nullptr;
  std::optional<double> Take(const QString& text) const;  // nothing but a number within it
};

// A value of the blocks that the technician types.
struct Field {
  enum Kind { Byte, Word, Year, Week, Text, TrimmedText };
  struct Scale {
    double unit = 1;            // what one count is shown as
    double times = 1, per = 1;  // from what is typed to counts
    int decimals = 0;
  };

  QString box;
  Kind kind;
  int place;
  int characters;  // that can be typed, and that a text has
  Scale scale = {};
  Range range = {};

  QString Shown(const ParameterSet& set) const;
};
using Fields = std::vector<Field>;

Fields LoadFields(int axles, bool isMechanical);  // of the second page, with the trailer's data
Fields ControlPressureFields();                   // only shown
Fields WheelFields();

// Checks and stores the entries that differ from what the set shows; the others keep their bytes. The set is of no use
// after a complaint, which is about the first bad field.
using Entries = std::map<QString, QString>;  // by box
std::optional<Complaint> Store(const Entries& entries, const Fields& fields, ParameterSet& set);

enum class RollStability { NotAvailable, Off, SingleTires, TwinTires };
RollStability RollStabilityOf(const ParameterSet& set);
void Store(RollStability choice, ParameterSet& set);
