#pragma once

#include <QString>
#include <functional>
#include <optional>

class QWidget;

enum class MessageKind { Warning, Error, Information, Confirmation, Plain };
enum class MessageButtons { Ok, OkCancel, YesNo };

struct SaveRequest {
  QString name = {};    // proposed
  QString folder = {};  // empty: the program folder
  QString filter = "Text (*.txt)|*.txt|All Files (*.*)|*.*";
  QString extension = "txt";
  bool asksBeforeReplacing = true;  // false where a file is appended to
  QString title = {};
  bool needsEnding = false;  // it is opened again by one of the filter's endings, so any other name gets `extension`
};

// Names come from control units, too: without what no file name may hold.
QString CleanName(QString name);

// All questions to the user go through here, so that tests can answer them. Texts are translated here.
namespace Dialogs {

// True for OK or Yes.
bool Message(QWidget* parent, const QString& text, const QString& title = {}, MessageKind kind = MessageKind::Error,
             MessageButtons buttons = MessageButtons::Ok);
// The same with texts as they are written.
void Say(QWidget* parent, const QString& text, const QString& title = {}, MessageKind kind = MessageKind::Plain);
bool Ask(QWidget* parent, const QString& text, const QString& title = {},
         MessageButtons buttons = MessageButtons::YesNo, MessageKind kind = MessageKind::Plain);
// Says by its name that a file isn't there.
void FileMissing(QWidget* parent, const QString& file);
// A file whose name differs only in letter case is the same one: it is asked about, and returned as it is written.
std::optional<QString> SaveFile(QWidget* parent, const SaveRequest& request);
std::optional<QString> OpenFile(QWidget* parent, const QString& folder, const QString& filter);
std::optional<QString> Folder(QWidget* parent, const QString& title, const QString& folder);
std::optional<int> Language(QWidget* parent, int current);

// From now on the message boxes of libraries are ours, whatever thread they come from. Called once by a program.
void ShowLibraryMessages();

struct Shown {
  QString text, title;
  MessageKind kind;
  MessageButtons buttons;
};
// Set by tests; an empty function asks the user.
struct Answers {
  std::function<bool(const Shown&)> message;
  std::function<std::optional<QString>(const SaveRequest&)> saveFile;
  std::function<std::optional<QString>()> openFile, folder;
  std::function<std::optional<int>()> language;
};
extern Answers answers;

}  // namespace Dialogs
