#include "apps/hydraulic_brake/parameter_view.h"

#include <QFormLayout>

#include "apps/hydraulic_brake/shared/parameter_set.h"

frmReadParameterSet::frmReadParameterSet(QWidget* parent) : MemoryForm(parent, "Parameter Set Data", {.unread = "??"}) {
  auto* rows = new QFormLayout;
  std::vector<ValueBox*> boxes;
  for (size_t i = 0; i < HydraulicParameterSet::Long; ++i)
    rows->addRow(QString("Data %1").arg(i + 1), boxes.emplace_back(new ValueBox(QString("txtParmData%1").arg(i))));
  Content()->addLayout(rows);

  const auto read = [] { return HydraulicParameterSet::ReadAsTold(HydraulicParameterSet::EcuLength()); };
  AddReading(boxes, read, [boxes](const HydraulicParameterSet& set) {
    for (size_t i = 0; i < boxes.size(); ++i) {
      const bool exists = i < set.bytes.size();
      boxes[i]->Display(exists ? QString::number(set.bytes[i]) : "N/A");
      boxes[i]->setEnabled(exists);
    }
  });
}
