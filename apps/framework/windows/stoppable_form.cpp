#include "apps/framework/windows/stoppable_form.h"

#include <QEvent>

StoppableForm::StoppableForm(QWidget* parent, WindowBehaviour::Texts texts) : Form(parent, texts) {
  installEventFilter(this);  // sees the close box before the base ignores it
}

void StoppableForm::Run(const std::function<void()>& operation, QAbstractButton* close, QAbstractButton* stop) {
  running_ = true;
  stopped_ = false;
  {
    const Busy closable(this, close), stoppable(this, stop);
    operation();
  }
  running_ = false;
  if (closes_) Form::reject();
}

void StoppableForm::reject() {
  if (!running_) return Form::reject();
  stopped_ = closes_ = true;
}

bool StoppableForm::eventFilter(QObject* object, QEvent* event) {
  if (object == this && event->type() == QEvent::Close && running_) reject();
  return Form::eventFilter(object, event);
}
