#include "apps/common/look.h"

#include <QApplication>
#include <QEvent>
#include <QFontDatabase>
#include <QPalette>
#include <QStyleFactory>
#include <QToolTip>
#include <algorithm>

#include "apps/common/icons.h"

namespace {

QPalette Colours() {
  const QColor window(0xECEEF0), text(0x1D2429), accent(0x1F5F8B), grey(0x8B949B);
  QPalette palette(window);
  palette.setColor(QPalette::WindowText, text);
  palette.setColor(QPalette::Text, text);
  palette.setColor(QPalette::ButtonText, text);
  palette.setColor(QPalette::Base, Qt::white);
  palette.setColor(QPalette::AlternateBase, QColor(0xF5F7F8));
  palette.setColor(QPalette::Button, QColor(0xE4E7EA));
  palette.setColor(QPalette::Highlight, accent);
  palette.setColor(QPalette::HighlightedText, Qt::white);
  palette.setColor(QPalette::Link, accent);
  palette.setColor(QPalette::ToolTipBase, QColor(0xFFFBE6));
  palette.setColor(QPalette::ToolTipText, text);
  palette.setColor(QPalette::PlaceholderText, grey);
  for (const auto role : {QPalette::WindowText, QPalette::Text, QPalette::ButtonText})
    palette.setColor(QPalette::Disabled, role, grey);
  return palette;
}

class FontScaler : public QObject {
 public:
  explicit FontScaler(QWidget* window) : QObject(window), window_(window), points_(window->font().pointSizeF()) {
    window->installEventFilter(this);
  }

  bool eventFilter(QObject*, QEvent* event) override {
    if (event->type() == QEvent::Show && design_.isEmpty())
      design_ = window_->sizeHint();
    else if (event->type() != QEvent::Resize || design_.isEmpty())
      return false;
    const double growth =
        std::min(double(window_->height()) / design_.height(), double(window_->width()) / design_.width());
    auto font = window_->font();
    // Slower than the window, which could not be made smaller again otherwise, and in whole points, so that dragging a
    // border doesn't lay it out at every pixel.
    font.setPointSizeF(int(points_ * std::clamp(1 + 0.6 * (growth - 1), 1.0, 2.0)));
    if (font != window_->font()) window_->setFont(font);
    return false;
  }

 private:
  QWidget* window_;
  double points_;
  QSize design_;
};

}  // namespace

void ApplyLook(QApplication& application) {
  application.setStyle(QStyleFactory::create("Fusion"));
  const auto families = QFontDatabase::families();
  QFont font = application.font();
  for (const char* family : {"Noto Sans", "DejaVu Sans", "Liberation Sans"})
    if (families.contains(family)) {
      font.setFamily(family);
      break;
    }
  font.setPointSize(10);
  application.setFont(font);
  application.setPalette(Colours());
  QToolTip::setPalette(Colours());
  application.setWindowIcon(Icon("truck"));
}

void ScaleFontsWithHeight(QWidget* window) { new FontScaler(window); }
