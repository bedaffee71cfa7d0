#pragma once

#include "apps/common/form.h"
#include "apps/framework/main_window/known_ecu.h"
#include "apps/trailer_abs/trailer_ecu.h"

class QBoxLayout;
class QPushButton;

// A window that shows something of the ECU and writes it back. The link may be restarted under it, on another trailer:
// it writes only to the ECU that it has read from.
class ServiceForm : public Form {
 protected:
  ServiceForm(QWidget* parent, const QString& title);

  QBoxLayout* Content() { return content_; }
  QBoxLayout* Buttons() { return buttons_; }  // left of Close
  QPushButton* CloseButton() { return close_; }
  // It runs Write, and is locked until AllowWrite, and while no ECU is recognised.
  void AddWriteButton(const char* name, const QString& caption, const char* tip = "");
  void AllowWrite(bool allowed);

  const TrailerEcu& Unit() const { return unit_; }  // that it has read from
  void ReadWhenOpen();
  void ReadEcu();    // an operation
  bool IsSameEcu();  // else it says so, and reads anew

  virtual void Read() = 0;
  virtual void Write() = 0;  // asks IsSameEcu first
  virtual void Close() { reject(); }

 private:
  void UpdateWriteButton();

  QBoxLayout *content_, *buttons_;
  QPushButton *write_ = nullptr, *close_;
  bool isWriteAllowed_ = false;
  TrailerEcu unit_ = DescribeEcu();
  KnownEcu source_{this};
};

void SayUnreadable(QWidget* window);
