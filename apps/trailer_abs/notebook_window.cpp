#include "apps/trailer_abs/notebook_window.h"

#include <QGridLayout>
#include <QGroupBox>
#include <QLabel>
#include <QProgressBar>
#include <QPushButton>

#include "apps/common/dialogs.h"
#include "apps/common/translation.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/windows/buttons.h"
#include "apps/framework/windows/report_output.h"
#include "apps/trailer_abs/entry_boxes.h"
#include "apps/trailer_abs/inspection_report.h"
#include "apps/trailer_abs/plant_settings.h"

namespace {

using enum NotebookField;

struct FieldTexts {
  const char *name, *label, *printed = label;
};
// By NotebookField.
constexpr FieldTexts Fields[] = {{"txtOem", "O.E.M.", "OEM"},
                                 {"txtPlant", "Plant Location"},
                                 {"txtDate", "Production Date"},
                                 {"txtFleet", "Fleet Trailer #"},
                                 {"txtModel", "Model"},
                                 {"txtAxle", "Axle Type"},
                                 {"txtBrake", "Brake Type"},
                                 {"txtSuspension", "Suspension Type"},
                                 {"txtSeal", "Seal #"},
                                 {"txtBearing", "Bearing #"},
                                 {"txtHub", "Hub Model #", "Hub Model"},
                                 {"txtInspector", "Inspector"},
                                 {"txtVin", "V.I.N.", "VIN"},
                                 {"txtService", "Service Information:", "Service Information"}};

constexpr const char* PageTitle = "Halvane DURNO ABS Notebook Settings";

std::optional<TrailerNotebook> FindUsable(QWidget* window, EcuKind kind) {
  const auto notebook = TrailerNotebook::Find(window, kind);
  return notebook && NotebookLayout::IsUsable(notebook->size) ? notebook : std::nullopt;
}

// A line that is too long for the paper would make the whole page smaller.
QStringList Wrapped(QString text) {
  constexpr int Width = 50;
  QStringList lines;
  while (text.size() > Width) {
    const auto blank = text.lastIndexOf(' ', Width);
    lines << text.left(blank > 0 ? blank + 1 : Width);
    text.remove(0, lines.last().size());
  }
  return lines << text;
}

QString TwoLines(const char* first, const char* second) { return T(first) + "\n" + T(second); }

}  // namespace

void ShowNotebook(QWidget* parent, ReportInfo& report) {
  if (const auto notebook = FindUsable(parent, DescribeEcu().kind))
    frmNotebook(parent, *notebook, report).exec();
  else
    Dialogs::Message(parent, TwoLines("Error reading the notebook size.", "Please try again."), "Error");
}

PrintReport NotebookPage(const NotebookSettings& texts) {
  PrintReport page = PageWithHead(PageTitle, QDateTime::currentDateTime());
  page.FontSize(12);
  page.Line({{0, T("Notebook Settings") + ":", true}});
  page.Line();
  page.FontSize(10);
  for (size_t field = 0; field < std::size(Fields); ++field) {
    const auto text = texts.find(NotebookField(field));
    const QStringList lines = Wrapped(text == texts.end() ? QString() : text->second);
    page.Line({{0, T(Fields[field].printed) + ":", true}, {50, lines.first()}});
    for (const QString& line : lines.mid(1)) page.Line({{0, ""}, {50, line}});
  }
  return page;
}

frmNotebook::frmNotebook(QWidget* parent, const TrailerNotebook& notebook, ReportInfo& report)
    : ServiceForm(parent, "Notebook"),
      notebook_(notebook),
      report_(report),
      progressCaption_(new QLabel),
      progress_(new QProgressBar) {
  progressCaption_->setObjectName("lblProgress");
  progress_->setObjectName("ProgressBar1");
  auto policy = progress_->sizePolicy();
  policy.setRetainSizeWhenHidden(true);
  progress_->setSizePolicy(policy);
  auto* row = new QHBoxLayout;
  row->addWidget(progressCaption_);
  row->addWidget(progress_, 1);
  Content()->addLayout(row);
  HideProgress();

  const auto read = [this] {
    ReadEcu();
    CloseButton()->setFocus();
  };
  const auto print = [this] {
    PrintOut(this, NotebookPage(texts_), PageTitle, "Successfully sent the Notebook Settings to the printer.",
             "An error occurred printing the notebook.");
  };
  AddButton(Buttons(), "cmdRead", "&Read", read, "Read the notebook from ECU memory");
  AddWriteButton("cmdWrite", "&Write", "Commit the notebook to ECU memory");
  AddButton(Buttons(), "cmdPrint", "&Print", print);
  ShowFields();
  ReadWhenOpen();
}

// Anew each time, for another ECU may have another layout.
void frmNotebook::ShowFields() {
  delete frame_;
  frame_ = new QGroupBox(T("Notebook Form"));
  auto* grid = new QGridLayout(frame_);
  Content()->insertWidget(0, frame_, 1);

  const auto places = Layout().Places();
  const int inColumn = int(places.size()) / 2;
  std::vector<QWidget*> tabOrder;
  for (const auto& place : places) {
    const int index = int(tabOrder.size()), row = index % inColumn, column = 2 * (index / inColumn);
    auto* label = new QLabel(T(Fields[int(place.field)].label));
    tabOrder.push_back(MakeBox(place));
    if (place.field == Service) {
      grid->addWidget(label, inColumn, 0, 1, 4);
      grid->addWidget(tabOrder.back(), inColumn + 1, 0, 1, 4);
    } else {
      grid->addWidget(label, row, column);
      grid->addWidget(tabOrder.back(), row, column + 1);
    }
  }
  for (int i = 0; i < Buttons()->count(); ++i) tabOrder.push_back(Buttons()->itemAt(i)->widget());
  tabOrder.push_back(CloseButton());
  for (size_t i = 1; i < tabOrder.size(); ++i) setTabOrder(tabOrder[i - 1], tabOrder[i]);
}

QWidget* frmNotebook::MakeBox(const NotebookLayout::Place& place) {
  const char* name = Fields[int(place.field)].name;
  const QString text = texts_[place.field];
  const auto take = [this, field = place.field](const QString& edited) {
    texts_[field] = edited;
    isChanged_ = true;
  };
  if (place.field == Service) {
    auto* box = new LongEntryBox(name, place.width);
    box->setPlainText(text);
    connect(box, &QPlainTextEdit::textChanged, this, [=] { take(box->toPlainText()); });
    return box;
  }
  QLineEdit* box = place.field == Date ? new QLineEdit : new EntryBox(name, LettersDigitsAndBlanks, place.width);
  if (place.field == Date) {
    box->setObjectName(name);
    box->setInputMask("00/00/00; ");
    box->setToolTip(T("Month/day/year"));
    date_ = box;
  }
  box->setText(text);
  box->setMinimumWidth(box->fontMetrics().horizontalAdvance('0') * 22);
  connect(box, &QLineEdit::textEdited, this, [=] { take(box->displayText()); });
  return box;
}

TrailerNotebook::Progress frmNotebook::ShowProgress(const char* caption) {
  progressCaption_->setText(T(caption));
  progress_->reset();
  progress_->show();
  return [this](int done, int all) {
    progress_->setMaximum(all);
    progress_->setValue(done);
  };
}

void frmNotebook::HideProgress() {
  progressCaption_->clear();
  progress_->hide();
}

void frmNotebook::Read() {
  const auto progress = ShowProgress("Reading Notebook Data");
  const auto notebook = FindUsable(this, Unit().kind);
  notebook_ = notebook.value_or(notebook_);
  read_ = notebook ? notebook->Read(this, progress) : std::nullopt;
  HideProgress();

  const auto texts = read_ ? Layout().Unpack(*read_) : std::nullopt;
  texts_ = texts.value_or(NotebookSettings());
  unsureWords_.clear();
  isChanged_ = false;
  if (texts) AddDefaults();
  ShowFields();
  AllowWrite(read_.has_value());
  if (!read_)
    SayUnreadable(this);
  else if (!texts)
    Dialogs::Message(this,
                     TwoLines("The ECU notebook data contains invalid characters for this notebook form.",
                              "Please re-enter the data and then select Write."),
                     "Error Writing");
}

void frmNotebook::AddDefaults() {
  for (const auto& [field, text] : {std::pair(Oem, Registry::GetOEM()), {Plant, Registry::GetPlantLocation()}}) {
    const int width = Layout().Width(field);
    if (width == 0 || !texts_[field].isEmpty()) continue;
    texts_[field] = text.left(width);
    isChanged_ = true;
  }
  if (texts_[Date].startsWith("  ")) {
    texts_[Date] = ProductionDate(QDate::currentDate());
    isChanged_ = true;
  }
}

void frmNotebook::Write() {
  if (!IsProductionDate(texts_[Date])) {
    Dialogs::Message(this, TwoLines("The production date is invalid.", "Please enter a new date."), "Invalid Date");
    return date_->setFocus();
  }
  CloseButton()->setFocus();
  const auto question = TwoLines("Previous notebook data will be lost.", "Overwrite existing notebook data?");
  if (!Dialogs::Message(this, question, "Overwrite?", MessageKind::Confirmation, MessageButtons::YesNo)) return;
  if (!IsSameEcu()) return;

  const Operation operation(this);
  const QByteArray text = Layout().Pack(*read_, texts_);
  for (int offset = 0; offset < text.size() / 2; ++offset)
    if (text.mid(2 * offset, 2) != read_->mid(2 * offset, 2)) unsureWords_.insert(offset);
  isChanged_ = !notebook_.Write(this, text, unsureWords_, ShowProgress("Writing Notebook Data"));
  HideProgress();
  if (isChanged_) {
    Dialogs::Message(this, "The notebook was not written completely. Please write it again.", "Error Writing");
    return;
  }
  read_ = text;
  unsureWords_.clear();
}

void frmNotebook::Close() {
  if (read_)
    report_ =
        ReportInfo{
            .vin = texts_[Vin], .employee = texts_[Inspector], .plantLocation = texts_[Plant], .oem = texts_[Oem]}
            .Trimmed();
  reject();
}

void frmNotebook::reject() {
  if (IsBusy()) return;
  if (!isChanged_ || Dialogs::Message(this, "Data has not been saved! Do you still wish to exit the Notebook?", {},
                                      MessageKind::Plain, MessageButtons::YesNo))
    ServiceForm::reject();
}
