#pragma once

#include <QWidget>

// Greets the user while the launcher gets ready.
class frmSplash : public QWidget {
 public:
  frmSplash();
  void ShowFor(int64_t milliseconds);
};
