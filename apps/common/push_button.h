#pragma once

#include <QPushButton>

inline QPushButton* PushButton(const char* name, const char* caption, const char* tip = "") {
  auto* button = new QPushButton(caption);
  button->setObjectName(name);
  button->setToolTip(tip);
  return button;
}
