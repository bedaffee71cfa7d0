#pragma once

#include <QString>
#include <optional>

#include "libs/rp1210/bytes.h"

class QWidget;

// parm.fil in the program folder begins with the bytes of a parameter block. Each function tells how it went.
namespace ParameterFile {

// A block with a wrong checksum can be edited, after a warning.
enum class Use { Edit, Download };
std::optional<Bytes> Load(QWidget* parent, Use use);

// Whole or not at all; what the file holds behind the block stays.
void Save(QWidget* parent, const Bytes& block);

void Download(QWidget* parent);  // to the control unit

}  // namespace ParameterFile
