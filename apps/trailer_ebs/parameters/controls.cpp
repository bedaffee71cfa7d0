#include "apps/trailer_ebs/parameters/controls.h"

#include <QButtonGroup>
#include <QGroupBox>
#include <QRadioButton>
#include <QVBoxLayout>

#include "apps/common/dialogs.h"
#include "platform/clock.h"

EntryBox::EntryBox(const QString& name, int characters, const QString& text) : FilteredEdit(name, ".", characters) {
  setText(text);
}

// Later, for a click would place the cursor.
void EntryBox::focusInEvent(QFocusEvent* event) {
  FilteredEdit::focusInEvent(event);
  Timer::Once(this, 0, [this, before = text()] {
    if (hasFocus() && text() == before) selectAll();
  });
}

void Complain(QWidget* page, const Complaint& complaint) {
  Dialogs::Say(page->window(), complaint.text, complaint.title, MessageKind::Warning);
  page->findChild<QWidget*>(complaint.box)->setFocus();
}

void GreyWhenDisabled(QWidget* frame) {
  QPalette colours = frame->palette();
  colours.setColor(QPalette::Disabled, QPalette::Base, colours.color(QPalette::Window).darker(112));
  frame->setPalette(colours);
}

QGroupBox* OptionFrame(const QString& title, const QString& name, const QStringList& captions, QButtonGroup* group) {
  auto* frame = new QGroupBox(title);
  auto* rows = new QVBoxLayout(frame);
  for (int id = 0; id < captions.size(); ++id) {
    auto* option = new QRadioButton(captions[id]);
    option->setObjectName(name + QString::number(id));
    group->addButton(option, id);
    rows->addWidget(option);
  }
  rows->addStretch();
  return frame;
}

QLineEdit* FieldBoxes::Make(const QString& box) {
  const auto field = std::ranges::find(fields_, box, &Field::box);
  if (field == fields_.end()) return nullptr;
  const QString loaded = field->Shown(set_);
  auto* entry = new EntryBox(box, field->characters, typed_.contains(box) ? typed_.at(box) : loaded);
  QObject::connect(entry, &QLineEdit::textChanged, entry, [=, this](const QString& text) {
    if (text == loaded)
      typed_.erase(box);
    else
      typed_[box] = text;
  });
  return entry;
}

std::optional<ParameterSet> FieldBoxes::Stored(QWidget* page) const {
  ParameterSet set = set_;
  const auto complaint = Store(typed_, fields_, set);
  if (!complaint) return set;
  Complain(page, *complaint);
  return std::nullopt;
}
