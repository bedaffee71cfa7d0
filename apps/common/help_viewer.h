#pragma once

#include <QString>
#include <optional>
#include <vector>

#include "apps/common/form.h"

class QLabel;
class QLineEdit;
class QListWidget;
class QTextBrowser;

// A help file is Markdown text. Each heading begins a topic; a number at its start is the topic's context number:
//   # ABS Diagnostics
//   ## 13 Faults
//   The window shows … See also [Valves](#16).
struct HelpFile {
  struct Topic {
    int level;    // 1 for "#"
    int context;  // 0: none
    QString title, text;
  };
  std::vector<Topic> topics;

  static std::optional<HelpFile> Read(const QString& file);
};

class HelpViewer : public Form {
 public:
  HelpViewer(QWidget* parent, const HelpFile& help, int context = 0);
  void ShowContext(int context);  // the first topic when there is no such number

  // Shows the topic of a context number, or the contents for 0. A missing file is said by its name.
  static void Open(QWidget* parent, const QString& file, int context = 0);
  static constexpr int AtSearch = -1;  // in the place of a context number: the cursor stands in the search line

 private:
  void Search(const QString& words);

  HelpFile help_;
  QLineEdit* search_;
  QLabel* nothing_;
  QListWidget* contents_;
  QTextBrowser* text_;
};
