#pragma once

#include "apps/common/form.h"

// What reports and empty notebooks begin with. An empty text deletes the value.
namespace Registry {
QString GetPlantLocation();
QString GetOEM();
bool SetPlantLocation(const QString& text);
bool SetOEM(const QString& text);
}  // namespace Registry

inline constexpr int LongestPlant = 10, LongestOem = 10;

class frmPlantOem : public Form {
 public:
  explicit frmPlantOem(QWidget* parent);

 private:
  void Save(const QString& plant, const QString& oem);
};
