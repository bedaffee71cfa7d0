#pragma once

#include <QString>
#include <QStringList>
#include <vector>

// The installed adapters and what each of their devices offers, as the adapter object tells it.
struct CatalogueDevice {
  QString name, description;
  uint8_t id = 0;
  QStringList protocols;  // a protocol stands here once for each section that offers it

  bool IsCom() const { return name == "COM"; }
};

struct CatalogueVendor {
  QString name, description;
  std::vector<CatalogueDevice> devices;
};

// The driver for plain COM ports is left out unless it is asked for.
std::vector<CatalogueVendor> ReadVendorCatalogue(bool includeCom);

// Which adapter is offered first and which ones last.
QStringList InPreferredOrder(const QStringList& drivers);
