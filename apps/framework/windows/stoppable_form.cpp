#include "apps/framework/windows/stoppable_form.h"

#include <QEvent>
#include <QShortcut>

#include "apps/framework/link/commands.h"
#include "apps/framework/link/operation.h"

StoppableForm::StoppableForm(QWidget* parent, WindowBehaviour::Texts texts) : Form(parent, texts) {
  installEventFilter(this);  // sees the close box before the base ignores it
}

void StoppableForm::Run(const std::function<void()>& operation, QAbstractButton* close, QAbstractButton* stop) {
  if (running_) return operation();  // a step
  running_ = true;
  stopped_ = false;
  {
    QShortcut escape(Qt::Key_Escape, this);  // the locked window gets no keys
    Busy::Spare(&escape);
    if (close) connect(&escape, &QShortcut::activated, close, &QAbstractButton::click);
    const Busy stoppable(this, stop);  // has the focus
    const Operation whole(this, close);
    operation();
  }
  running_ = false;
  if (std::exchange(closes_, false)) reject();
}

void StoppableForm::Stop() {
  if (!std::exchange(stopped_, true) && running_ && EndsWithStop()) Commands::ExpectStop();
}

void StoppableForm::reject() {
  if (!running_) return Form::reject();
  closes_ = true;
  Stop();
}

bool StoppableForm::eventFilter(QObject* object, QEvent* event) {
  if (object == this && event->type() == QEvent::Close && running_) reject();
  return Form::eventFilter(object, event);
}
