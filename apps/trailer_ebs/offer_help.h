#pragma once

#include <QShortcut>
#include <functional>

#include "apps/common/help_viewer.h"
#include "apps/common/start_up.h"

// F1 in a window opens a topic of the program's help.
inline void OfferHelp(QWidget* window, std::function<int()> context) {
  QObject::connect(new QShortcut(Qt::Key_F1, window), &QShortcut::activated, window,
                   [=] { HelpViewer::Open(window, StartUp::HelpFile("Trailer.hlp"), context()); });
}
