#include "apps/shell/launcher/start_area.h"

#include <QEvent>
#include <QGroupBox>
#include <QLabel>
#include <QPushButton>
#include <QVBoxLayout>

#include "apps/common/com_port_form.h"
#include "apps/common/look.h"
#include "apps/common/push_button.h"
#include "apps/common/translation.h"
#include "platform/programs.h"

StartArea::StartArea(std::function<void(int)> open, std::function<void()> chooseAdapter) : open_(std::move(open)) {
  auto* rows = new QGridLayout(this);
  rows->addWidget(AdapterBox(std::move(chooseAdapter)), 0, 0, 1, 2);
  rows->addWidget(ProgramBox("Any vehicle", VehicleGroup::Any), 0, 2);
  rows->addWidget(ProgramBox("Truck and tractor", VehicleGroup::Truck), 1, 0);
  rows->addWidget(ProgramBox("Trailer", VehicleGroup::Trailer), 1, 1);
  rows->addWidget(ProgramBox("Bus", VehicleGroup::Bus), 1, 2);
  for (int column = 0; column < 3; ++column) rows->setColumnStretch(column, 1);
  rows->setRowStretch(1, 1);
  ScaleFontsWithHeight(this);
}

QWidget* StartArea::AdapterBox(std::function<void()> chooseAdapter) {
  auto* box = new QGroupBox("Adapter");
  auto* values = new QGridLayout(box);
  const auto row = [&](int place, const QString& caption, const QString& name) {
    auto* value = new QLabel;
    value->setObjectName(name);
    value->setWordWrap(true);
    values->addWidget(new QLabel(caption), place, 0);
    values->addWidget(value, place, 1);
    return value;
  };
  vendor_ = row(0, "Vendor:", "Vendor");
  protocol_ = row(1, "Protocol:", "Protocol");
  device_ = row(2, "Device:", "Device");
  auto* change = new QPushButton("Device Settings");
  change->setAutoDefault(true);
  connect(change, &QPushButton::clicked, this, [choose = std::move(chooseAdapter)] { choose(); });
  values->addWidget(change, 0, 2, 3, 1);
  values->setColumnStretch(1, 1);
  return box;
}

QWidget* StartArea::ProgramBox(const QString& caption, VehicleGroup group) {
  auto* box = new QGroupBox(caption);
  auto* rows = new QVBoxLayout(box);
  for (int entry = 0; entry < int(EcuEntries.size()); ++entry) {
    const auto& program = EcuEntries[entry];
    if (program.group != group) continue;
    auto* button = new LinkButton(QString(program.caption).remove('&'));
    button->setIcon(DrawPicture(program.picture));
    button->setIconSize({48, 32});
    button->setMinimumHeight(3 * fontMetrics().height() + 20);  // a purpose may take two lines
    connect(button, &QPushButton::clicked, this, [this, entry] { open_(entry); });
    rows->addWidget(button);
    programs_.push_back({button, entry});
  }
  rows->addStretch();
  return box;
}

void StartArea::Refresh() {
  const auto chosen = ReadChosenAdapter();
  const auto show = [](QLabel* label, const QString& text, const char* missing) {
    label->setText(text.isEmpty() ? T(missing) : text);
  };
  show(vendor_, chosen.vendor, "Choose the adapter first.");
  show(protocol_, chosen.protocol, "not chosen");
  show(device_, chosen.device, "not chosen");
  for (const auto& [button, entry] : programs_) {
    const auto& program = EcuEntries[entry];
    const bool installed = !Programs::RegisteredFile(program.program.file).isEmpty();
    button->setDescription(T(installed ? program.purpose : "Not installed"));
    auto colours = palette();
    if (!installed) colours.setColor(QPalette::ButtonText, colours.color(QPalette::Disabled, QPalette::ButtonText));
    button->setPalette(colours);
  }
}

// The pictures grow with the texts beside them.
void StartArea::changeEvent(QEvent* event) {
  QWidget::changeEvent(event);
  if (event->type() != QEvent::FontChange) return;
  const int height = 2 * fontMetrics().height();
  for (const auto& program : programs_) program.button->setIconSize({height * 3 / 2, height});
}
