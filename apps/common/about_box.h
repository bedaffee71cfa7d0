#pragma once

#include "apps/common/form.h"

struct AboutText {
  QString title;
  QString description = {};
  QString icon = "info";
  QString caption = "About";
  QString version = {};  // empty: the running program's own
  QString disclaimer = {};
};

class frmAbout : public Form {
 public:
  frmAbout(QWidget* parent, const AboutText& text, WindowBehaviour::Texts texts = WindowBehaviour::Texts::Translated);

  static const QString CopyingWarning;  // for `disclaimer`
};
