#include "apps/tractor_abs/rsa_counters.h"

#include <QFormLayout>

#include "apps/tractor_abs/abs_status.h"

namespace {

struct Counter {
  const char* caption;
  uint16_t address;
};

// Where the counters lie depends on the ECU's software.
std::vector<Counter> Counters() {
  if (SoftwareIsAfter("N61"))
    return {{"ABS Counter", 71}, {"RSA Level 3", 202}, {"RSA Level 2", 201}, {"RSA Level 1", 200}};
  if (SoftwareNumber() > 440) return {{"ABS Counter", 71}, {"RSC Counter", 72}, {"RSC Brake Counter", 73}};
  return {{"ABS Counter", 67}, {"RSC Counter", 68}, {"RSA Level 3", 69}, {"RSA Level 2", 70}, {"RSA Level 1", 71}};
}

}  // namespace

frmRSACounters::frmRSACounters(QWidget* parent) : MemoryForm(parent, "RSA/RSC Counters") {
  auto* rows = new QFormLayout;
  for (const auto& [caption, address] : Counters())
    rows->addRow(caption, MemoryBox("txtCount" + QString::number(rows->rowCount()), ReadEeprom, address, NumberText));
  Content()->addLayout(rows);
}
