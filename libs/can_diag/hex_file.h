#pragma once

#include <QByteArray>
#include <QString>
#include <vector>

#include "libs/rp1210/bytes.h"

enum class HexStatus {
  Read = 0,
  WrongChecksum = 1956,
  WrongFormat = 1958,
  NotOpened = 1959,
  StartAddress = 1960,  // a record that tells where a program starts; flash images have none
  NothingRead = 1962,
};

struct HexBlock {
  uint32_t address = 0;
  Bytes bytes;
};

// What an Intel HEX file holds: runs of bytes, joined and in ascending order once the whole file was read.
struct HexFileImage {
  HexStatus status = HexStatus::NothingRead;
  std::vector<HexBlock> blocks;
  uint32_t dataSize = 0;
};

HexFileImage ParseIntelHex(QByteArray text);
HexFileImage ReadIntelHexFile(const QString& file);
