#include "apps/tractor_abs/esc_report.h"

#include <QFormLayout>
#include <QGroupBox>
#include <QLabel>
#include <QLineEdit>
#include <QPlainTextEdit>
#include <QPushButton>

#include "apps/common/translation.h"
#include "apps/framework/windows/buttons.h"
#include "apps/framework/windows/report_output.h"
#include "apps/tractor_abs/esc_data.h"

namespace {

constexpr const char* Title = "Halvane DURNO ESC End of Line Report";
constexpr int LineLength = 74;

QString RatioText(uint16_t word) { return QString::number((word & 0xFF) * 0.2, 'f', 1); }

QString Today() { return Translation::FormatDate(QDate::currentDate()); }
QString Now() { return Translation::FormatTime(QTime::currentTime()); }

}  // namespace

frmSaveESCData::frmSaveESCData(QWidget* parent)
    : MemoryForm(parent, "Save ESC Data"),
      source_(parent),
      left_(MemoryBox("txtSteeringRatioLeft", ReadRam, 56, RatioText)),
      right_(MemoryBox("txtSteeringRatioRight", ReadRam, 58, RatioText)),
      offset_(MemoryBox("txtSteeringAngleOffset", ReadRam, 60, SteeringAngleText)),
      vehicle_(new QLineEdit),
      comments_(new QPlainTextEdit) {
  auto* data = new QGroupBox("ESC End of Line Data");
  auto* values = new QFormLayout(data);
  values->addRow("Steering Ratio Left", left_);
  values->addRow("Steering Ratio Right", right_);
  values->addRow("Steering Angle Offset", offset_);

  vehicle_->setObjectName("txtVehId");
  comments_->setObjectName("txtComments");
  comments_->setMinimumSize(380, 90);
  Content()->addWidget(data);
  Content()->addWidget(new QLabel("Enter Vehicle Number"));
  Content()->addWidget(vehicle_);
  Content()->addWidget(new QLabel("Enter Comments (optional)"));
  Content()->addWidget(comments_, 1);

  for (auto* button : {AddButton(Buttons(), "cmdPrint", "&Print", [this] { Print(); }),
                       AddButton(Buttons(), "cmdSave", "&Save", [this] { Save(); })}) {
    button->setEnabled(false);
    connect(vehicle_, &QLineEdit::textChanged, button, [button] { button->setEnabled(true); });
  }
  Busy::Spare(vehicle_);  // they can be filled in while the values are read
  Busy::Spare(comments_);
  vehicle_->setFocus();
}

// The values belong to the vehicle whose number is typed, wherever the cable goes. An unread one is "N/A".
bool frmSaveESCData::MayRead() const { return !IsRead() && (source_.IsConnected() || !LinkIsUp()); }

void frmSaveESCData::Print() {
  PrintReport report;
  const auto empty = [&report](int lines) {
    for (int line = 0; line < lines; ++line) report.Line();
  };
  const auto line = [&report](const char* label, int column, const QString& value) {
    report.Line({{0, T(label), true}, {column, value}});
  };
  report.FontSize(14);
  empty(2);
  report.Line({{0, T(Title), true}});
  empty(2);
  report.FontSize(10);
  line("VIN:", 20, vehicle_->text());
  line("Date:", 20, Today());
  line("Time:", 20, Now());
  empty(2);
  line("Steering Ratio Left:", 50, left_->text());
  empty(1);
  line("Steering Ratio Right:", 50, right_->text());
  empty(1);
  line("Steering Angle Offset:", 50, offset_->text());
  empty(2);
  report.Line({{0, T("Comments:"), true}});
  for (const auto& comment : CommentLines(comments_->toPlainText())) report.Line({{5, comment}});
  PrintEscReport(this, report, Title);
}

void frmSaveESCData::Save() {
  SaveReport(this, vehicle_->text(), [this](const QString&) {
    TextReport report;
    report.Line().Line().Line(T(Title)).Line().Line();
    report.Line(T("VIN  : ") + vehicle_->text());
    report.Line(T("Date : ") + Today());
    report.Line(T("Time : ") + Now());
    report.Line().Line();
    report.Line(T("Steering Ration Left :  ") + left_->text());
    report.Line(T("Steering Ration Right : ") + right_->text());
    report.Line(T("Steering Angle Offset : ") + offset_->text());
    report << T("Comments :  ");
    for (const auto& comment : comments_->toPlainText().split('\n')) report.Line(comment);
    return report.Line();
  });
}

// Breaks at the last blank before each 74th character.
QStringList frmSaveESCData::CommentLines(const QString& comment) {
  QStringList lines;
  QString line, word;
  int count = 1;
  for (const auto character : comment) {
    if (character == '\n') {
      lines << line + word;
      line.clear();
      word.clear();
      count = 1;
      continue;
    }
    word += character;
    if (count == LineLength) {
      lines << line;
      line.clear();
      count = 0;
    }
    if (character == ' ') line += std::exchange(word, {});
    ++count;
  }
  if (!(line + word).isEmpty()) lines << line + word;
  return lines;
}
