#include "apps/radar/about.h"

#include "apps/common/about_box.h"

void ShowAbout(QWidget* parent) {
  auto* box = new frmAbout(parent,
                           {.title = "Halvane DURNO Tesmark            Sentora Zeder Diagnostics",
                            .icon = "radar",
                            .caption = " About Sentora Zeder Diagnostics",
                            .version = "1.1"},
                           WindowBehaviour::Texts::AsWritten);
  box->setAttribute(Qt::WA_DeleteOnClose);
  box->show();
}
