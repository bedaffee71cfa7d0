#include "apps/common/adapter_error_form.h"

#include <QDialogButtonBox>
#include <QFile>
#include <QGroupBox>
#include <QLabel>
#include <QPushButton>
#include <QStyle>
#include <QVBoxLayout>

#include "apps/common/translation.h"
#include "platform/root.h"

namespace {

constexpr int TextWidth = 380;

// A driver that is missing can't tell why.
constexpr int NoDriver = 128;
constexpr char NoDriverText[] =
    "The adapter's driver could not be loaded. Choose the adapter in the device settings of the start program.";

QLabel* WrappedLabel(const char* name, const QString& text = {}) {
  auto* label = new QLabel(text);
  label->setObjectName(name);
  label->setWordWrap(true);
  label->setTextFormat(Qt::PlainText);
  label->setMinimumWidth(TextWidth);
  return label;
}

QPushButton* AddButton(QDialogButtonBox* buttons, const char* name, const char* caption,
                       QDialogButtonBox::ButtonRole role) {
  auto* button = buttons->addButton(caption, role);
  button->setObjectName(name);
  return button;
}

// The first item of the file: in double quotes, or up to a comma.
QString ReadHint(const QString& name) {
  QFile file(SuiteRoot::FindFile(SuiteRoot::ProgramFolder() + "/" + name));
  if (!file.open(QIODevice::ReadOnly)) return {};
  const auto text = QString::fromLatin1(file.read(4096)).trimmed();
  if (text.startsWith('"')) return text.section('"', 1, 1);
  return text.section('\n', 0, 0).section(',', 0, 0).trimmed();
}

}  // namespace

frmRP1210Err::frmRP1210Err(QWidget* parent, const Source& source, const AdapterErrorOptions& options)
    : Form(parent, options.texts) {
  setWindowTitle(options.caption);
  auto* rows = new QVBoxLayout(this);
  rows->setSizeConstraint(QLayout::SetFixedSize);  // follows the details

  auto* top = new QHBoxLayout;
  auto* picture = new QLabel;
  picture->setObjectName("Picture1");
  picture->setPixmap(style()->standardIcon(QStyle::SP_MessageBoxCritical).pixmap(40, 40));
  top->addWidget(picture, 0, Qt::AlignTop);
  top->addSpacing(8);
  top->addWidget(WrappedLabel("lblErr", "Communications are not working, unable to connect to the data bus."), 1);
  rows->addLayout(top);

  auto* buttons = new QDialogButtonBox;
  auto* ok = AddButton(buttons, "cmdOK", "OK", QDialogButtonBox::AcceptRole);
  auto* details = AddButton(buttons, "cmdDetails", "&Details", QDialogButtonBox::ActionRole);
  rows->addWidget(buttons);

  auto* frame = new QGroupBox("RP1210A Error");
  frame->setObjectName("fraRP1210");
  auto* inner = new QVBoxLayout(frame);
  auto* number = WrappedLabel("lblRP1210ErrNum");
  auto* description = WrappedLabel("lblRP1210ErrDesc");
  inner->addWidget(number);
  inner->addWidget(description);
  rows->addWidget(frame);
  frame->setVisible(options.detailsShown);

  const auto read = [=] {
    const auto error = source();
    auto text = error.description.section(QChar(0), 0, 0).trimmed();
    if (text.isEmpty() && error.number == NoDriver) text = NoDriverText;
    if (text.isEmpty() && !number->text().isEmpty()) return;
    number->setText(T("Number: ") + QString::number(error.number));
    description->setText(T("Description: ") + T(text));
  };
  read();
  connect(ok, &QPushButton::clicked, this, &QDialog::accept);
  connect(details, &QPushButton::clicked, this, [=] {
    read();
    frame->setVisible(frame->isHidden());
  });
  if (!options.hasHelp) return;
  connect(AddButton(buttons, "cmdHelp", "&Help", QDialogButtonBox::HelpRole), &QPushButton::clicked, this,
          [this, texts = options.texts] {
            auto* hint = new Help(this, "Help.Txt", texts);
            hint->setAttribute(Qt::WA_DeleteOnClose);
            hint->show();
          });
}

Help::Help(QWidget* parent, const QString& file, WindowBehaviour::Texts texts) : Form(parent, texts) {
  setWindowTitle("Help!");
  auto* rows = new QVBoxLayout(this);
  const auto hint = ReadHint(file);
  rows->addWidget(WrappedLabel("Label1", hint.isEmpty() ? "Please check cables and device!" : hint));
  auto* buttons = new QDialogButtonBox;
  connect(AddButton(buttons, "Okay", "OK", QDialogButtonBox::AcceptRole), &QPushButton::clicked, this,
          &QDialog::accept);
  rows->addWidget(buttons);
}
