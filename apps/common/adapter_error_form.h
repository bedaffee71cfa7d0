#pragma once

#include <functional>

#include "apps/common/form.h"

struct AdapterError {
  int number = 0;
  QString description;
};

struct AdapterErrorOptions {
  QString caption = "Halvane DURNO PC Diagnostics";
  bool detailsShown = false;
  bool hasHelp = false;  // a button that shows the hint of Help.Txt
  WindowBehaviour::Texts texts = WindowBehaviour::Texts::Translated;
};

// Tells that the adapter or the link library refused a connection; number and description on request.
class frmRP1210Err : public Form {
 public:
  // The source is asked at each press of Details. An empty description leaves what is shown.
  using Source = std::function<AdapterError()>;

  frmRP1210Err(QWidget* parent, const Source& source, const AdapterErrorOptions& options = {});
  frmRP1210Err(QWidget* parent, const AdapterError& error, const AdapterErrorOptions& options = {})
      : frmRP1210Err(
            parent, [error] { return error; }, options) {}
};

// Shows the hint that a workshop keeps in a text file of the program folder.
class Help : public Form {
 public:
  explicit Help(QWidget* parent, const QString& file = "Help.Txt",
                WindowBehaviour::Texts texts = WindowBehaviour::Texts::Translated);
};
