#pragma once

#include "apps/common/filtered_edit.h"
#include "apps/trailer_ebs/parameters/fields.h"

class QButtonGroup;
class QGroupBox;

// What the wizard's pages and dialogs are made of.

// Takes any characters, for they are judged at Next or OK. Its text is selected when it gets the focus.
class EntryBox : public FilteredEdit {
 public:
  EntryBox(const QString& name, int characters, const QString& text);

 private:
  void focusInEvent(QFocusEvent* event) override;
};

// Says it, and puts the focus into the box.
void Complain(QWidget* page, const Complaint& complaint);

// For controls without a caption, by which it would show.
void GreyWhenDisabled(QWidget* frame);

// Options below each other. Their names and their ids in the group count from 0.
QGroupBox* OptionFrame(const QString& title, const QString& name, const QStringList& captions, QButtonGroup* group);

// The boxes of some fields, and what has been typed into them.
class FieldBoxes {
 public:
  FieldBoxes(Fields fields, ParameterSet set, Entries typed = {})
      : fields_(std::move(fields)), set_(std::move(set)), typed_(std::move(typed)) {}

  QLineEdit* Make(const QString& box);                      // null when there is no such field
  const Entries& Typed() const { return typed_; }           // where it differs from the set
  std::optional<ParameterSet> Stored(QWidget* page) const;  // nothing after a complaint

 private:
  const Fields fields_;
  const ParameterSet set_;
  Entries typed_;
};
