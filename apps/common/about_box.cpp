#include "apps/common/about_box.h"

#include <QCoreApplication>
#include <QDialogButtonBox>
#include <QFrame>
#include <QLabel>
#include <QPushButton>
#include <QVBoxLayout>

#include "apps/common/icons.h"
#include "apps/common/translation.h"
#include "platform/file_version.h"

const QString frmAbout::CopyingWarning =
    "Warning: This program is protected by copyright. It may not be copied or passed on without permission.";

frmAbout::frmAbout(QWidget* parent, const AboutText& text, WindowBehaviour::Texts texts) : Form(parent, texts) {
  setWindowTitle(text.caption);
  auto version = text.version;
  if (version.isEmpty())
    if (const auto own = ReadFileVersion(QCoreApplication::applicationFilePath())) version = own->version;

  auto* rows = new QVBoxLayout(this);
  rows->setSizeConstraint(QLayout::SetFixedSize);
  auto* top = new QHBoxLayout;
  top->setSpacing(16);
  rows->addLayout(top);
  auto* picture = new QLabel;
  picture->setObjectName("picIcon");
  picture->setPixmap(Icon(text.icon).pixmap(48, 48));
  top->addWidget(picture, 0, Qt::AlignTop);
  auto* lines = new QVBoxLayout;
  top->addLayout(lines, 1);

  const auto add = [lines](const char* name, const QString& content) {
    auto* label = new QLabel(content);
    label->setObjectName(name);
    label->setWordWrap(true);
    label->setMinimumWidth(360);
    label->setHidden(content.isEmpty());
    lines->addWidget(label);
    return label;
  };
  auto* title = add("lblTitle", text.title);
  auto font = title->font();
  font.setBold(true);
  font.setPointSizeF(font.pointSizeF() * 1.2);
  title->setFont(font);
  add("lblVersion", T("Version") + " " + version);
  add("lblDescription", text.description);
  auto* line = new QFrame;
  line->setFrameStyle(QFrame::HLine | QFrame::Sunken);
  line->setHidden(text.disclaimer.isEmpty());
  lines->addWidget(line);
  add("lblDisclaimer", text.disclaimer);

  auto* buttons = new QDialogButtonBox;
  auto* ok = buttons->addButton("OK", QDialogButtonBox::AcceptRole);
  ok->setObjectName("cmdOK");
  connect(ok, &QPushButton::clicked, this, &QDialog::accept);
  rows->addSpacing(8);
  rows->addWidget(buttons);
}
