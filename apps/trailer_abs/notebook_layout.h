#pragma once

#include <QByteArray>
#include <QDate>
#include <QString>
#include <map>

#include "apps/trailer_abs/trailer_ecu.h"

// In the order of the printed page.
enum class NotebookField {
  Oem,
  Plant,
  Date,
  Fleet,
  Model,
  Axle,
  Brake,
  Suspension,
  Seal,
  Bearing,
  Hub,
  Inspector,
  Vin,
  Service
};

// The texts of the fields, without blanks at their ends. The date has its slashes: "08/03/12", "  /  /  ".
using NotebookSettings = std::map<NotebookField, QString>;

// Where the fields lie in a notebook of some size.
class NotebookLayout {
 public:
  struct Place {
    NotebookField field;
    int first, width;  // in characters, from 0
  };
  static constexpr const char* NoDate = "  /  /  ";

  static bool IsUsable(int size) { return size > 80; }
  static bool IsLarge(int size) { return size > 150; }
  NotebookLayout(int size, EcuKind kind);

  const std::vector<Place>& Places() const { return places_; }  // in the order of the window
  int Width(NotebookField field) const;                         // 0 for one that it lacks

  // Nothing when a small notebook holds something else in the place of its date.
  std::optional<NotebookSettings> Unpack(const QByteArray& notebook) const;
  // Changes only the fields whose text differs, so that what can't be shown stays in the others.
  QByteArray Pack(QByteArray notebook, const NotebookSettings& texts) const;

 private:
  bool isLarge_;
  std::vector<Place> places_;
};

QString ProductionDate(const QDate& date);
bool IsProductionDate(const QString& text);
