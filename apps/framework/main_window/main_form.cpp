#include "apps/framework/main_window/main_form.h"

#include <QApplication>
#include <QCheckBox>
#include <QCloseEvent>
#include <QFormLayout>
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
#include "apps/framework/link/ecu.h"
#include "apps/framework/main_window/error_form.h"

namespace {

constexpr const char* LostAfterSuccess[] = {"Successful connection was attained but has since been lost.",
                                            "Please check connection between the PC and ECU."};

QString LabelName(const QString& box) { return "lbl" + box.mid(3); }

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
      poll_(this, [this] {
        if (!connection_.IsSilent()) ShowLiveValues();
      }) {
  setWindowTitle(program_.title);
  ScaleFontsWithHeight(this);
  new WindowBehaviour(this);

  columns_->setContentsMargins(0, 0, 0, 0);
  auto* content = new QWidget;
  auto* rows = new QVBoxLayout(content);
  rows->addWidget(values_, 1);
  rows->addWidget(error_);
  setCentralWidget(content);
  NextColumn();

  SetPanel(2, {});
  connect(lossForm_, &QDialog::finished, this, [this] { linkState_.RestartWhenGood(); });
}

MainForm::~MainForm() = default;

// ---- Start, restart, end

void MainForm::Start() {
  StartUp::Prepare(this);
  if (!program_.hiddenUntilIdentified) show();
  RestartECU();
  if (!finished_) show();
}

void MainForm::RestartECU() {
  if (restarting_ || finished_) return;
  {
    const QScopedValueRollback working(restarting_, true);
    const Busy busy(this);
    poll_.Stop();
    linkState_ = {};
    earlyCodes_.clear();
    ForgetLoss();
    DisableMenuToolbarItems();
    EmptyBoxes();

    const auto failure = connection_.Open([this](int code) { OnLinkNotice(code); });
    if (failure) return ShowConnectFailure(*failure);
    // One that answers later is connected anew; when that doesn't tell what it is either, it is none of ours.
    const bool wasSilent = std::exchange(silent_, connection_.IsSilent());
    if (silent_ && !wasSilent) linkState_.RestartWhenGood();
    if (!OnConnected()) return Finish();
    ShowIdentity();
    poll_.Start(program_.pollMs);
    AfterIdentity();
  }
  for (const int code : std::exchange(earlyCodes_, {})) OnLinkNotice(code);
}

void MainForm::ShowIdentity() {
  EmptyBoxes();
  identified_ = ShowEcuIdentity();
  if (identified_ && LinkIsUp()) EnableMenuToolbarItems();
}

void MainForm::ShowConnectFailure(const Connection::Failure& failure) {
  if (IsClosing()) return;
  const auto text = T(failure.text);
  SetPanel(1, T("RP1210A Error: ") + QString::number(failure.code) + " " + text);
  if (program_.showsAdapterError) frmRP1210Err(this, {failure.code, text}).exec();
  if (!program_.connectFailed.isEmpty())
    Dialogs::Message(this, program_.connectFailed, "ERROR: Unable to connect to the device", MessageKind::Plain);
}

void MainForm::closeEvent(QCloseEvent*) {
  if (!finished_) Finish();
}

void MainForm::Finish() {
  finished_ = true;
  hide();
  poll_.Stop();
  ecu.BusMonitorStopRecord();
  if (connection_.IsOpen()) BeforeDisconnect();
  connection_.Close();
  for (auto* window : QApplication::topLevelWidgets())
    if (window != this) window->close();
  const auto next = NextProgram();
  if (next.isEmpty())
    StartUp::RestartLauncher(this);
  else
    Registry::RunRegisteredApp(next, "NO");
  qApp->quit();
}

// ---- Notices of the link library

void MainForm::OnLinkNotice(int code) {
  if (restarting_) return earlyCodes_.push_back(code);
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
      SetLinkUp(true);
      ForgetLoss();
      break;
    case LinkState::Action::Restart:
      SetLinkUp(true);
      ForgetLoss();
      if (program_.restartsOnReturn) AfterBusy(this, [this] { RestartECU(); });
      break;
  }
}

void MainForm::ShowLoss(int code) {
  SetLinkUp(false);
  ShowAsLive(false);
  SetPanel(1, T("Check Cable Connection & Restart ECU!"));
  ShowError(T("Error:  ") + QString::number(code) + "\n" + T(LinkErrorText(code)));
  if (program_.locksOnLoss) DisableMenuToolbarItems();
  if (!program_.showsLossForm) return linkState_.RestartWhenGood();

  lossForm_->SetMessage(identified_ ? QStringList(std::begin(LostAfterSuccess), std::end(LostAfterSuccess))
                                    : program_.lossText);
  // The texts above can be seen before the form covers them.
  Timer::Once(this, 500, [this] {
    AfterBusy(this, [this] {
      if (finished_) return;
      lossForm_->show();
      lossForm_->raise();
    });
  });
}

// The last values stay, but grey.
void MainForm::ShowAsLive(bool live) {
  values_->setEnabled(live);
  panels_[1]->setEnabled(live);
}

void MainForm::ForgetLoss() {
  ShowAsLive(true);
  SetPanel(1, {});
  ShowError({});
}

void MainForm::ShowError(const QString& text) { error_->setPlainText(text); }

void MainForm::SetPanel(int panel, const QString& text) {
  while (int(panels_.size()) < panel) {
    panels_.push_back(new QLabel);
    panels_.back()->setIndent(6);
    statusBar()->addWidget(panels_.back(), panels_.size() == 1 ? 3 : 1);
  }
  panels_[panel - 1]->setText(text);
}

// ---- Menus and toolbar

QMenu* MainForm::Menu(const QString& caption, const std::vector<Item>& entries, const QString& chord) {
  auto* menu = menuBar()->addMenu(caption);
  AddEntries(menu, entries);
  if (chord.isEmpty()) return menu;
  auto* toggle = new QAction(this);
  toggle->setShortcuts(QKeySequence::listFromString(chord));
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
      const auto entry = std::ranges::find(commands_, Action(button.key), &Command::action);
      if (entry != commands_.end()) button.flags = entry->flags;
    }
    AddCommand(button, bar->addAction(Icon(button.key), button.caption));
  }
}

void MainForm::AddCommand(const Item& item, QAction* action) {
  action->setObjectName(item.key);
  if (!item.shortcut.isEmpty()) action->setShortcut(item.shortcut);
  action->setData(item.helpContext);
  action->setVisible(!(item.flags & Hidden));
  if (item.run)
    connect(action, &QAction::triggered, this, [this, run = item.run] {
      if (!restarting_) run();
    });
  commands_.push_back({action, item.flags});
  UpdateCommands();
}

void MainForm::UpdateCommands() {
  for (const auto& command : commands_)
    command.action->setEnabled(command.allowed && !(locked_ && command.flags & NeedsLink));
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
  for (auto& command : commands_)
    if (command.action->objectName() == key) command.allowed = allowed;
  UpdateCommands();
}

QAction* MainForm::Action(const QString& key) const { return entries_.value(key); }

void MainForm::Run(const QString& key) {
  if (auto* entry = Action(key)) entry->trigger();
}

std::vector<Item> MainForm::EcuEntries() {
  return {{"language", "&Language",
           [this] {
             StartUp::ChooseLanguage(this);
             if (connection_.IsOpen()) ShowIdentity();
           }},
          {"restart", "&Restart", [this] { RestartECU(); }, 0, 10},
          {{}, "-"},
          {"exit", "E&xit", [this] { close(); }, 0, 11}};
}

std::vector<Item> MainForm::HelpEntries(const QString& caption, int mainContext) {
  return {{"context", caption, [this, mainContext] { ShowHelp(mainContext); }, 0, 6, {}, "F1"},
          {"help", "&Contents", [this] { ShowHelp(0); }, 0, 3},
          {{}, "-"},
          {"about", "&About", [this] { ShowAbout(); }, 0, 24}};
}

void MainForm::ShowAbout() {
  const AboutText text{.title = program_.title, .description = program_.about, .disclaimer = frmAbout::CopyingWarning};
  frmAbout(this, text).exec();
}

void MainForm::ShowHelp(int context) {
  if (program_.help.isEmpty())
    Dialogs::Message(this, "Help Not Available At This Time", {}, MessageKind::Information);
  else
    HelpViewer::Open(this, StartUp::HelpFile(program_.help), context);
}

bool MainForm::eventFilter(QObject* object, QEvent* event) {
  if (event->type() == QEvent::MouseButtonDblClick) Run(object->property("opens").toString());
  const auto* menu = qobject_cast<QMenu*>(object);
  if (!menu || event->type() != QEvent::KeyPress || static_cast<QKeyEvent*>(event)->key() != Qt::Key_F1) return false;
  const auto* entry = menu->activeAction();
  ShowHelp(entry ? entry->data().toInt() : 0);
  return true;
}

// ---- Value boxes

void MainForm::NextColumn() {
  column_ = new QVBoxLayout;
  column_->addStretch();
  columns_->addLayout(column_, 1);
}

void MainForm::AddFrame(QWidget* frame) { column_->insertWidget(column_->count() - 1, frame); }

void MainForm::Boxes(const char* frame, const std::vector<Box>& boxes, const char* tip) {
  auto* group = new QGroupBox(frame);
  group->setToolTip(tip);
  auto* rows = new QFormLayout(group);
  for (const auto& [name, caption, boxTip, opens, characters] : boxes) {
    auto* box = new ValueBox(name, characters);
    auto* label = new QLabel(caption);
    label->setObjectName(LabelName(name));
    box->setToolTip(boxTip);
    if (*opens) {
      box->setProperty("opens", opens);
      box->installEventFilter(this);
    }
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
  SetPanel(2, {});
}

void MainForm::Display(const char* box, const QString& text, const QColor& background) {
  centralWidget()->findChild<ValueBox*>(box)->Display(text, background);
}

void MainForm::DisplayText(const char* box, const QString& text) { Display(box, text.isEmpty() ? T("N/A") : text); }

void MainForm::DisplayState(const char* box, const StateTexts& texts, int state, const QColor& on) {
  centralWidget()->findChild<ValueBox*>(box)->DisplayState(texts, state, on);
}

void MainForm::DisplayFaults(const char* box, int count, const QColor& colour) {
  Display(box, T(count < 1 ? "None" : "Yes"), count < 1 ? Qt::white : colour);
}

void MainForm::DisplayCheck(const char* box, bool checked) {
  centralWidget()->findChild<QCheckBox*>(box)->setChecked(checked);
}

void MainForm::EnableBox(const char* box, bool enabled) {
  centralWidget()->findChild<ValueBox*>(box)->setEnabled(enabled);
  if (auto* label = centralWidget()->findChild<QLabel*>(LabelName(box))) label->setEnabled(enabled);
}
