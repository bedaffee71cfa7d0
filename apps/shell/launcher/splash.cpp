#include "apps/shell/launcher/splash.h"

#include <QLabel>
#include <QVBoxLayout>

#include "apps/common/form.h"
#include "apps/shell/launcher/pictures.h"

frmSplash::frmSplash() : QWidget(nullptr, Qt::SplashScreen | Qt::FramelessWindowHint) {
  new WindowBehaviour(this);
  setObjectName("Splash");
  setStyleSheet(
      "#Splash { background: #8A1B61 } QLabel { color: white }"
      "#Title { background: black; font: bold 13.5pt; padding: 4px } #Subtitle { font: 9.75pt }");
  setAttribute(Qt::WA_StyledBackground);
  const auto label = [](const QString& name, const QString& text) {
    auto* label = new QLabel(text);
    label->setObjectName(name);
    label->setAlignment(Qt::AlignCenter);
    return label;
  };
  auto* logo = new QLabel;
  logo->setPixmap(DrawLogo({500, 300}, devicePixelRatioF()));
  auto* rows = new QVBoxLayout(this);
  rows->setContentsMargins(8, 8, 8, 8);
  rows->setSpacing(4);
  rows->addWidget(label("Title", "Halvane DURNO"));
  rows->addWidget(logo);
  rows->addWidget(label("Subtitle", "PC Diagnostic Tools for Windows"));
}

void frmSplash::ShowFor(int64_t milliseconds) {
  show();
  Pause(milliseconds);
  close();
}
