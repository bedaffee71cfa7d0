#pragma once

#include <QCommandLinkButton>
#include <QStyleOptionButton>

inline QPushButton* PushButton(const char* name, const char* caption, const char* tip = "") {
  auto* button = new QPushButton(caption);
  button->setObjectName(name);
  button->setToolTip(tip);
  return button;
}

// A choice of a start window, with what it is for below its caption. Enter takes it, and the keyboard's focus shows as
// the mouse does.
class LinkButton : public QCommandLinkButton {
 public:
  explicit LinkButton(const QString& caption, const QString& purpose = {}) : QCommandLinkButton(caption, purpose) {
    setAutoDefault(true);
  }

 protected:
  void initStyleOption(QStyleOptionButton* option) const override {
    QCommandLinkButton::initStyleOption(option);
    if (hasFocus()) option->state |= QStyle::State_MouseOver;
  }
};
