#include "apps/bus_suspension/sova_memory.h"

#include "apps/bus_suspension/parameter_table.h"
#include "apps/bus_suspension/sova_status.h"
#include "apps/common/background.h"
#include "apps/framework/link/operation.h"

namespace {

constexpr int MarkerWord = 128, NotCalibrated = 0, Calibrated = 242;  // 242 is the first byte
constexpr int LastVariantWithMarker = 1000;
constexpr int StartWords[] = {160, 161};

const EcuMemory SovaMemory = {.write = WriteEepromOnce};

std::vector<WordChange> Marker(int value) {
  if (sovaStatus.VariantCode > LastVariantWithMarker) return {};
  return {{MarkerWord, value}, {MarkerWord, value}};
}

std::vector<WordChange> CalibrationStart() {
  auto changes = Marker(NotCalibrated);
  for (const int address : StartWords) changes.push_back({.address = address, .value = 0, .isReadBack = false});
  return changes;
}

bool WriteForRun(QWidget* window, const std::vector<WordChange>& changes) {
  EcuMemory memory = SovaMemory;
  memory.texts.unreadable = memory.texts.notTaken = CalibrationError;
  return changes.empty() || UpdateEeprom(window, changes, {.memory = memory});
}

}  // namespace

std::optional<Bytes> ReadSovaBlock(QWidget* window, const MemoryBlock& block) {
  const Operation operation(window);
  const auto bytes = InBackground([&block] { return ReadBlock(SovaMemory, block); });
  return operation.WasLost() ? std::nullopt : bytes;
}

std::optional<int> ReadCalibrationLevels(QWidget* window) {
  const auto word = ReadSovaBlock(window, {.first = ParameterBlock.first, .words = 1});
  return word ? std::optional(CalibrationLevels(*word)) : std::nullopt;
}

std::optional<Calibration> ReadCalibration(QWidget* window) {
  constexpr int LevelWords = 4;
  const auto block = ReadSovaBlock(window, {.first = CalibrationBlock.first, .words = LevelWords});
  return block ? std::optional(Calibration::Of(*block)) : std::nullopt;
}

bool WriteParameters(QWidget* window, BlockChange change) {
  EcuMemory memory = SovaMemory;
  memory.texts.translated = true;
  return WriteBlock(window, memory, ParameterBlock, change);
}

bool WriteCalibration(QWidget* window, BlockChange change) {
  EcuMemory memory = SovaMemory;
  memory.store = [] { return ecu.SOVA_StoreHeightSensor() == 0; };
  change.before = CalibrationStart();
  change.after = Marker(Calibrated);
  return WriteBlock(window, memory, CalibrationBlock, change);
}

bool BeginCalibrationRun(QWidget* window) { return WriteForRun(window, CalibrationStart()); }

bool CompleteCalibrationRun(QWidget* window) { return WriteForRun(window, Marker(Calibrated)); }
