#include "apps/hydraulic_brake/shared/ram_view.h"

#include "apps/common/translation.h"
#include "apps/framework/memory/memory.h"
#include "apps/framework/memory/save_memory.h"
#include "apps/framework/windows/modeless.h"

namespace {

class frmDisplayRAM : public frmSaveEEPROM {
 public:
  explicit frmDisplayRAM(QWidget* parent)
      : frmSaveEEPROM(parent, "Display RAM Data", "RAM Data", WindowBehaviour::Texts::Translated) {}

  void Read() {
    const MemoryDump ram{
        .count = 24, .read = [](int address) { return Retried([=] { return ReadRam(address); }); }, .dataColumn = 8};
    const auto lines = ReadMemory(ram, [&](int done) {
      ShowStatus(LinkIsUp() ? QString() : T("The link to the ECU is lost."));
      ShowProgress(done, ram.count);
      return !IsStopped();
    });
    HideProgress();
    lines ? ShowTable(*lines) : ShowStatus(T("RAM data not read.  Please try again."));
  }
};

}  // namespace

void ShowRamData(QWidget* parent) {
  auto* window = ShowModeless<frmDisplayRAM>(parent);
  window->Run([window] { window->Read(); });
}
