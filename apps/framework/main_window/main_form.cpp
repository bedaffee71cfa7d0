#include "apps/framework/main_window/main_form.h"

#include <QApplication>
#include <QCheckBox>
#include <QCloseEvent>
#include <QFormLayout>
#include <QGridLayout>
#include <QGroupBox>
#include <QLabel>
#include <QMenuBar>
#include <QPlainTextEdit>
#include <QScopedValueRollback>
#include <QStatusBar>
#include <QToolBar>

#include "apps/common/about_box.h"
#include "apps/common/adapter_error_form.h"
#include "apps/common/dialogs.h"
#include "apps/common/form.h"
#include "apps/common/help_viewer.h"
#include "apps/common/icons.h"
#include "apps/common/look.h"
#include "apps/common/registry.h"
#include "apps/common/start_up.h"
#include "apps/common/translation.h"
#include "apps/framework/faults/faults.h"
#include "apps/framework/link/commands.h"
#include "apps/framework/link/operation.h"
#include "apps/framework/main_window/error_form.h"
#include "apps/framework/monitors/bus_monitor.h"
#include "apps/framework/windows/modeless.h"

namespace {

constexpr const char* LostAfterSuccess[] = {"Successful connection was attained but has since been lost.",
                                            "Please check connection between the PC and ECU."};
constexpr const char* LossInPanel = "Check Cable Connection & Restart ECU!";

QString LabelName(const QString& box) { return "lbl" + box.mid(3); }

[[noreturn]] void Lacks(const char* what, const QString& name) {
  qFatal("The main window has no %s \"%s\".", what, qPrintable(name));
}

// Those in front of its boxes.
std::vector<QLabel*> RowLabels(const QWidget* frame) {
  std::vector<QLabel*> labels;
  const auto add = [&labels](QLayoutItem* item) {
    if (auto* label = item ? qobject_cast<QLabel*>(item->widget()) : nullptr) labels.push_back(label);
  };
  if (const auto* form = qobject_cast<QFormLayout*>(frame->layout()))
    for (int row = 0; row < form->rowCount(); ++row) add(form->itemAt(row, QFormLayout::LabelRole));
  if (const auto* grid = qobject_cast<QGridLayout*>(frame->layout()))
    for (int row = 0; row < grid->rowCount(); ++row)
      if (grid->itemAtPosition(row, 0) != grid->itemAtPosition(row, 1)) add(grid->itemAtPosition(row, 0));
  return labels;
}

// As high as an error with its explanation.
class ErrorBox : public QPlainTextEdit {
 public:
  ErrorBox() {
    setObjectName("txtError");
    setReadOnly(true);
    setFocusPolicy(Qt::NoFocus);
    setSizePolicy(QSizePolicy::Expanding, QSizePolicy::Fixed);
    setVerticalScrollBarPolicy(Qt::ScrollBarAlwaysOff);
    setToolTip("Errors of the link to the ECU");
  }
  QSize sizeHint() const override {
    const int lines = 2 * fontMetrics().lineSpacing(), margins = 2 * (int(document()->documentMargin()) + frameWidth());
    return {100, lines + margins + 4};
  }
  QSize minimumSizeHint() const override { return sizeHint(); }
};

}  // namespace

MainForm::MainForm(Program program)
    : program_(std::move(program)),
      values_(new QWidget),
      columns_(new QHBoxLayout(values_)),
      error_(new ErrorBox),
      lossForm_(new frmErr(this)),
      poll_(this,
            [this] {
              if (!connection_.IsSilent()) ShowLiveValues();
            }),
      dateAndTime_(this, [this] { ShowDateAndTime(); }) {
  setWindowTitle(program_.title);
  QApplication::setWindowIcon(Icon(program_.icon));
  ScaleFontsWithHeight(this);
  new WindowBehaviour(this);
  Busy::Spare(menuBar());  // its entries are locked one by one
  Busy::Watch(this, [this] { UpdateCommands(); });

  columns_->setContentsMargins(0, 0, 0, 0);
  auto* errorRow = new QHBoxLayout;
  if (!program_.errorLabel.isEmpty()) errorRow->addWidget(new QLabel(program_.errorLabel));
  errorRow->addWidget(error_);
  auto* content = new QWidget;
  auto* rows = new QVBoxLayout(content);
  rows->addWidget(values_, 1);
  rows->addLayout(errorRow);
  setCentralWidget(content);
  NextColumn();

  SetPanel(2, {});
  if (program_.showsDateAndTime) {
    ShowDateAndTime();
    dateAndTime_.Start(1000);
  }
  connect(lossForm_, &QDialog::finished, this, [this] {
    if (WasLostSinceConnect()) linkState_.RestartWhenGood();
  });
}

// Events arrive while the connection closes, so all members must still be there.
MainForm::~MainForm() {
  finished_ = true;
  poll_.Stop();
  connection_.Close();
  Faults::SetForeign(false);
}

MainForm* MainForm::Below(QWidget* window) {
  while (window && !dynamic_cast<MainForm*>(window)) window = window->parentWidget();
  return static_cast<MainForm*>(window);
}

// ---- Start, restart, end

void MainForm::Start() {
  for (const auto* widget : findChildren<QWidget*>())
    if (const auto opens = widget->property("opens"); opens.isValid()) Action(opens.toString());
  StartUp::Prepare(this);
  if (!program_.hiddenUntilIdentified) show();
  RestartECU();
  if (!finished_) show();
}

void MainForm::RestartECU() {
  if (restarting_ || finished_) return;
  if (!Connect()) return Busy::Any() ? void(close()) : Finish();
  for (const int code : std::exchange(earlyCodes_, {})) OnLinkNotice(code);
}

bool MainForm::RestartIfBack() {
  if (!LinkIsUp() || !WasLostSinceConnect()) return false;
  RestartECU();
  return true;
}

void MainForm::RestartSoon() {
  due_ = Due::Restart;
  AfterBusy(this, [this] {
    if (due_ == Due::Restart) RestartECU();
  });
}

bool MainForm::Connect() {
  const QScopedValueRollback working(restarting_, true);
  const Operation operation(this);
  Disconnect(Leaving::Restart);
  ++connects_;
  cyclesAtConnect_ = PollCycles();
  linkState_ = {};
  const bool isByItself = std::exchange(due_, Due::Nothing) == Due::Restart;
  earlyCodes_.clear();
  ForgetLoss();
  if (!isByItself || !program_.keepsStatus) SetPanel(1, {});
  DisableMenuToolbarItems();
  SetEcuRecognised(false);
  EmptyBoxes();

  if (const auto failure = connection_.Open([this](int code) { OnLinkNotice(code); })) {
    ShowConnectFailure(*failure);
    return true;
  }
  sinceConnect_ = {};
  // One that answers later is connected anew; when that doesn't tell what it is either, it is none of ours.
  const bool wasSilent = std::exchange(silent_, connection_.IsSilent());
  if (silent_ && !wasSilent) linkState_.RestartWhenGood();
  if (!OnConnected()) return false;
  ShowIdentity();
  if (identified_ && LinkIsUp()) EnableMenuToolbarItems();
  SetEcuRecognised(identified_ && !sinceConnect_.WasLost());
  poll_.Start(program_.pollMs);
  AfterIdentity();
  return true;
}

void MainForm::Disconnect(Leaving leaving) {
  poll_.Stop();
  if (connection_.IsOpen()) BeforeDisconnect(leaving);
  if (leaving == Leaving::End) Commands::PostDebts();
  connection_.Close();
}

void MainForm::ShowIdentity() {
  if (!connection_.IsOpen()) return;
  const Operation operation(this);
  EmptyBoxes();
  identified_ = ShowEcuIdentity();
  if (!identified_ && !KnowsFaultCodes())
    Faults::SetForeign(true);
  else if (!WasLostSinceConnect())  // a new language shows the old identity again, and identifies nobody
    Faults::SetForeign(false);
}

QString MainForm::SerialNumber() const {
  const auto& field = program_.status.serialNumber;
  return QString::fromLatin1(field.data(), qstrnlen(field.data(), field.size())).trimmed();
}

void MainForm::ShowConnectFailure(const Connection::Failure& failure) {
  if (IsClosing()) return;
  constexpr const char* Title = "ERROR: Unable to connect to the device";
  const auto text = T(failure.text);
  if (failure.isOfProtocol) {
    SetPanel(1, T("Device Settings Error"));
    ShowError(text);
    return void(Dialogs::Message(this, failure.text, Title, MessageKind::Plain));
  }
  SetPanel(1, T("RP1210A Error: ") + QString::number(failure.code) + " " + text);
  ShowError(T("Error:  ") + QString::number(failure.code) + "\n" + text);
  if (program_.showsAdapterError) frmRP1210Err(this, {failure.code, text}).exec();
  if (!program_.connectFailedStatus.isEmpty()) SetPanel(1, T(program_.connectFailedStatus));
  if (!program_.connectFailed.isEmpty()) Dialogs::Message(this, program_.connectFailed, Title, MessageKind::Plain);
}

void MainForm::Terminate() {
  isTerminated_ = true;
  close();
}

void MainForm::closeEvent(QCloseEvent*) {
  if (!finished_) Finish();
}

void MainForm::Finish() {
  finished_ = true;
  Commands::BeginEnd();
  UpdateCommands();
  const auto open = QApplication::topLevelWidgets();
  for (const auto& window : QList<QPointer<QWidget>>(open.begin(), open.end()))  // closing one may delete another
    if (window && window != this && window->isVisible()) window->close();
  BusMonitor::StopRecord(this);
  hide();
  {
    const Operation operation(this);
    Disconnect(Leaving::End);
  }
  Commands::SayWhatIsLeft();
  if (!isTerminated_) StartNextProgram();
  qApp->quit();
}

void MainForm::StartNextProgram() {
  const auto next = NextProgram();
  if (!next.isEmpty() && Registry::RunRegisteredApp(next, "NO") == StartResult::Started) return;
  if (!next.isEmpty()) Dialogs::FileMissing(this, next);
  StartUp::RestartLauncher(this);
}

// ---- Notices of the link library

void MainForm::OnLinkNotice(int code) {
  if (finished_) return;
  if (restarting_) return earlyCodes_.push_back(code);
  if (LinkIsUp() && WasLostSinceConnect()) Faults::SetForeign(true);  // its faults stay in the list when it goes again
  OnLinkCode(code);
  switch (linkState_.Notify(code)) {
    case LinkState::Action::None:
      break;
    case LinkState::Action::ShowLostMessage:
      ShowError(T("LOST A MESSAGE!!!"));
      QApplication::beep();
      break;
    case LinkState::Action::ShowLoss:
      ShowLoss(code);
      break;
    case LinkState::Action::ClearTexts:
      ForgetLoss();
      break;
    case LinkState::Action::Restart:
      ForgetLoss();
      RestartSoon();
      break;
  }
}

void MainForm::ShowLoss(int code) {
  ShowAsLive(false);
  SetPanel(1, T(LossInPanel));
  ShowError(T("Error:  ") + QString::number(code) + "\n" + T(LinkErrorText(code)));
  if (program_.locksOnLoss) DisableMenuToolbarItems();
  if (!program_.showsLossForm) return linkState_.RestartWhenGood();

  lossForm_->SetMessage(identified_ ? QStringList(std::begin(LostAfterSuccess), std::end(LostAfterSuccess))
                                    : program_.lossText);
  // The texts above can be seen before the form covers them.
  due_ = Due::LossForm;
  Timer::Once(this, 500, [this] { AfterBusy(this, [this] { ShowLossForm(); }); });
}

// A loss that is over by now counts as read.
void MainForm::ShowLossForm() {
  if (finished_ || due_ != Due::LossForm) return;
  due_ = Due::Nothing;
  if (LinkIsUp()) return linkState_.RestartWhenGood();
  lossForm_->show();
  lossForm_->raise();
}

void MainForm::ShowAsLive(bool live) {
  values_->setEnabled(live);
  if (!program_.showsDateAndTime) panels_[1]->setEnabled(live);
}

void MainForm::ShowDateAndTime() {
  const auto now = QDateTime::currentDateTime();
  SetPanel(2, Translation::FormatDate(now.date()));
  SetPanel(3, Translation::FormatShortTime(now.time()));
}

// What panel 1 has told since, such as the end of an export, stays.
void MainForm::ForgetLoss() {
  ShowAsLive(true);
  if (panels_[0]->text() == T(LossInPanel)) SetPanel(1, {});
  ShowError({});
}

void MainForm::ShowError(const QString& text) { error_->setPlainText(text); }

void MainForm::SetPanel(int panel, const QString& text) {
  while (int(panels_.size()) < panel) {
    panels_.push_back(new QLabel);
    panels_.back()->setIndent(6);
    if (panels_.size() == 1)
      panels_.back()->setSizePolicy(QSizePolicy::Ignored, QSizePolicy::Preferred);  // long errors
    statusBar()->addWidget(panels_.back(), panels_.size() == 1 ? 3 : 1);
  }
  panels_[panel - 1]->setText(text);
  if (panel > 1) panels_[panel - 1]->setVisible(!text.isEmpty());  // leaves its place to the first
}

// ---- Menus and toolbar

QMenu* MainForm::Menu(const QString& caption, const std::vector<Item>& entries, const QString& chord) {
  auto* menu = menuBar()->addMenu(caption);
  AddEntries(menu, entries);
  if (chord.isEmpty()) return menu;
  auto* toggle = new QAction(this);
  toggle->setShortcuts(QKeySequence::listFromString(chord));
  Busy::Spare(toggle);
  connect(toggle, &QAction::triggered, menu, [entry = menu->menuAction()] { entry->setVisible(!entry->isVisible()); });
  addAction(toggle);
  menu->menuAction()->setVisible(false);
  return menu;
}

void MainForm::AddEntries(QMenu* menu, const std::vector<Item>& entries) {
  menu->installEventFilter(this);  // F1 explains the highlighted entry
  for (const auto& item : entries) {
    if (item.caption == "-") {
      menu->addSeparator();
      continue;
    }
    QAction* action;
    if (item.entries.empty()) {
      action = menu->addAction(item.caption);
    } else {
      auto* submenu = menu->addMenu(item.caption);
      AddEntries(submenu, item.entries);
      action = submenu->menuAction();
    }
    entries_[item.key] = action;
    AddCommand(item, action);
  }
}

void MainForm::Toolbar(const std::vector<Item>& buttons) {
  auto* bar = addToolBar("Toolbar");
  Busy::Spare(bar);
  bar->setMovable(false);
  bar->setContextMenuPolicy(Qt::PreventContextMenu);
  bar->setIconSize({32, 32});
  for (auto button : buttons) {
    if (button.caption == "-") {
      bar->addSeparator();
      continue;
    }
    if (!button.run) {
      button.run = [this, key = button.key] { Run(key); };
      button.flags = std::ranges::find(commands_, Action(button.key), &Command::action)->flags;
    }
    const auto icon = button.icon.isEmpty() ? button.key : button.icon;
    if (Icon(icon).isNull()) Lacks("icon", icon);
    AddCommand(button, bar->addAction(Icon(icon), button.caption));
  }
}

void MainForm::AddCommand(const Item& item, QAction* action) {
  action->setObjectName(item.key);
  if (!item.shortcut.isEmpty()) action->setShortcut(item.shortcut);
  action->setData(item.helpContext);
  action->setVisible(!(item.flags & Hidden));
  if (item.run) connect(action, &QAction::triggered, this, item.run);
  commands_.push_back({action, item.flags | (item.entries.empty() ? 0 : Anytime)});
  UpdateCommands();
}

void MainForm::UpdateCommands() {
  for (const auto& [action, flags, allowed] : commands_) {
    const bool waits =
        Busy::IsBusy(this) && !(flags & Anytime) && !(action->objectName() == "restart" && Operation::AllowsRestart());
    action->setEnabled(allowed && !finished_ && !waits && !(locked_ && flags & NeedsLink));
  }
}

void MainForm::DisableMenuToolbarItems() {
  locked_ = true;
  UpdateCommands();
}

void MainForm::EnableMenuToolbarItems() {
  locked_ = false;
  UpdateCommands();
}

void MainForm::Allow(const QString& key, bool allowed) {
  const auto isIt = [&key](const Command& command) { return command.action->objectName() == key; };
  if (std::ranges::none_of(commands_, isIt)) Lacks("entry", key);
  for (auto& command : commands_)
    if (isIt(command)) command.allowed = allowed;
  UpdateCommands();
}

QAction* MainForm::Action(const QString& key) const {
  if (!entries_.contains(key)) Lacks("entry", key);
  return entries_[key];
}

void MainForm::Run(const QString& key) { Action(key)->trigger(); }

std::vector<Item> MainForm::EcuEntries() {
  const auto changeLanguage = [this] {
    StartUp::ChooseLanguage(this);
    ShowIdentity();
  };
  return {{"language", "&Language", changeLanguage},
          {"restart", "&Restart", [this] { RestartECU(); }, 0, 10},
          {{}, "-"},
          {"exit", "E&xit", [this] { close(); }, Anytime, 11}};
}

Item MainForm::HelpSearchEntry() {
  return {"search", "&Search For Help On...", [this] { ShowHelp(HelpViewer::AtSearch); }};
}

Item MainForm::BusMonitorEntry(const QString& caption, int helpContext) {
  return {"bus monitor", caption, [this] { ShowModeless<frmBusMonitor>(this); }, Anytime, helpContext};
}

Item MainForm::DatalogEntry(const QString& caption, int helpContext) {
  BusMonitor::WatchRecording(this, [this] {
    Action("datalog")->setText(T(BusMonitor::IsRecording() ? "Stop &Datalog Only" : "Start &Datalog Only"));
  });
  const auto toggle = [this] {
    BusMonitor::IsRecording() ? BusMonitor::StopRecord(this) : BusMonitor::StartRecord(this);
  };
  return {"datalog", caption, toggle, 0, helpContext};
}

std::vector<Item> MainForm::HelpEntries(const QString& caption, int mainContext) {
  return {{"context", caption, [this, mainContext] { ShowHelp(mainContext); }, 0, 6, {}, "F1"},
          {"help", "&Contents", [this] { ShowHelp(0); }, 0, 3},
          {{}, "-"},
          {"about", "&About", [this] { ShowAbout(); }, 0, 24}};
}

void MainForm::ShowAbout() {
  const AboutText text{.title = program_.title,
                       .description = program_.about,
                       .caption = program_.aboutCaption,
                       .disclaimer = frmAbout::CopyingWarning};
  frmAbout(this, text).exec();
}

void MainForm::ShowHelp(int context) {
  if (program_.help.isEmpty())
    Dialogs::Message(this, "Help Not Available At This Time", {}, MessageKind::Information);
  else
    HelpViewer::Open(this, StartUp::HelpFile(program_.help), context);
}

bool MainForm::eventFilter(QObject* object, QEvent* event) {
  if (const auto opens = object->property("opens"); opens.isValid() && event->type() == QEvent::MouseButtonDblClick) {
    Run(opens.toString());
    return true;  // not again for the frame around it
  }
  const auto* menu = qobject_cast<QMenu*>(object);
  if (!menu || event->type() != QEvent::KeyPress || static_cast<QKeyEvent*>(event)->key() != Qt::Key_F1) return false;
  if (Busy::Any()) return true;
  const auto* entry = menu->activeAction();
  ShowHelp(entry ? entry->data().toInt() : 0);
  return true;
}

// ---- Value boxes

void MainForm::NextColumn() {
  frameColumns_.push_back(new QVBoxLayout);
  frameColumns_.back()->addStretch();
  columns_->addLayout(frameColumns_.back(), 1);
}

void MainForm::AddFrame(QWidget* frame) {
  frameColumns_.back()->insertWidget(frameColumns_.back()->count() - 1, frame);
}

// The boxes of a column begin at one edge.
void MainForm::AlignColumns() {
  for (const auto* column : frameColumns_) {
    std::vector<QLabel*> labels;
    for (int i = 0; i < column->count(); ++i)
      if (const auto* frame = column->itemAt(i)->widget())
        std::ranges::copy(RowLabels(frame), std::back_inserter(labels));
    int widest = 0;
    for (auto* label : labels) {
      label->setMinimumWidth(0);
      widest = std::max(widest, label->sizeHint().width());
    }
    for (auto* label : labels) label->setMinimumWidth(widest);
  }
}

bool MainForm::event(QEvent* event) {
  const auto type = event->type();
  if (type == QEvent::Polish || type == QEvent::Show || type == QEvent::LanguageChange || type == QEvent::FontChange)
    AlignColumns();
  return QMainWindow::event(event);
}

void MainForm::OpensEntry(QWidget* widget, const char* key) {
  if (!*key) return;
  widget->setProperty("opens", key);
  widget->installEventFilter(this);
}

void MainForm::Boxes(const char* frame, const std::vector<Box>& boxes, const char* tip, const char* opens) {
  auto* group = new QGroupBox(frame);
  group->setToolTip(tip);
  OpensEntry(group, opens);
  auto* rows = new QFormLayout(group);
  for (const auto& row : boxes) {
    auto* box = new ValueBox(row.name, row.characters);
    auto* label = new QLabel(row.label);
    label->setObjectName(LabelName(row.name));
    box->setToolTip(row.tip);
    OpensEntry(box, row.opens);
    rows->addRow(label, box);
  }
  AddFrame(group);
}

void MainForm::Checks(const char* frame, const std::vector<Box>& boxes, const char* tip) {
  auto* group = new QGroupBox(frame);
  group->setToolTip(tip);
  auto* rows = new QVBoxLayout(group);
  for (const auto& box : boxes) {
    auto* check = new QCheckBox(box.label);
    check->setObjectName(box.name);
    check->setToolTip(box.tip);
    check->setAttribute(Qt::WA_TransparentForMouseEvents);
    check->setFocusPolicy(Qt::NoFocus);
    rows->addWidget(check);
  }
  AddFrame(group);
}

void MainForm::EmptyBoxes() {
  for (auto* box : centralWidget()->findChildren<ValueBox*>()) box->Display({});
  for (auto* check : centralWidget()->findChildren<QCheckBox*>()) check->setChecked(false);
  if (!program_.showsDateAndTime) SetPanel(2, {});
}

template <class Widget>
Widget* MainForm::Find(const char* box) const {
  auto* widget = centralWidget()->findChild<Widget*>(box);
  if (!widget) Lacks("box", box);
  return widget;
}

void MainForm::Display(const char* box, const QString& text, const QColor& background) {
  Find<ValueBox>(box)->Display(text, background);
}

void MainForm::DisplayText(const char* box, const QString& text) { Display(box, text.isEmpty() ? T("N/A") : text); }

void MainForm::DisplayState(const char* box, const StateTexts& texts, int state, const QColor& on) {
  Find<ValueBox>(box)->DisplayState(texts, state, on);
}

void MainForm::DisplayFaults(const char* box, int count, const QColor& colour) {
  if (Faults::AreForeign() || (count < 1 && !Faults::Read().isWhole)) return DisplayText(box, {});
  Display(box, T(count < 1 ? "None" : "Yes"), count < 1 ? Qt::white : colour);
}

void MainForm::DisplayCheck(const char* box, bool checked) { Find<QCheckBox>(box)->setChecked(checked); }

void MainForm::EnableBox(const char* box, bool enabled) {
  Find<QWidget>(box)->setEnabled(enabled);
  if (auto* label = centralWidget()->findChild<QLabel*>(LabelName(box))) label->setEnabled(enabled);
}
