#pragma once

#include <QFont>
#include <QString>
#include <QStringList>
#include <vector>

class QPagedPaintDevice;
class QPaintDevice;
class QPainter;
class QWidget;

// A text file with CR LF line ends in UTF-8. Each text is cut at its first NUL.
class TextReport {
 public:
  TextReport& operator<<(const QString& text);
  TextReport& Number(double value);  // a blank or minus sign before, a blank behind
  TextReport& Tab(int column);       // from 1; a column already passed is on the next line
  TextReport& Column(int column);    // the same, but a column already passed follows behind a blank
  TextReport& Zone();                // to the next of the 14-column zones
  TextReport& Line(const QString& text = {});

  QByteArray Contents() const;
  // False when the file couldn't be written whole; an old one is then still there.
  bool Save(const QString& file) const;
  bool Append(const QString& file) const;

 private:
  QStringList lines_;
  QString line_;
};

// A report on paper: lines of texts, each at the width of so many blanks from the left.
class PrintReport {
 public:
  static constexpr const char* PageNumber = "%page";  // in a text: the number of the page that it lands on

  struct Item {
    int column = 0;
    QString text;
    bool bold = false;
  };
  void Line(std::vector<Item> items = {});
  void Rule();                // a line across the page above the next text
  void FontSize(int points);  // from the next line on

  const std::vector<std::vector<Item>>& Lines() const { return lines_; }
  // On the default printer; without one as a PDF in the program folder, whose name the user reads. False on failure.
  bool Print(QWidget* parent, const QString& title) const;
  bool Paint(QPagedPaintDevice& device) const;

 private:
  struct Style {
    int points;
    bool rule;
  };
  QFont FontOf(size_t line, bool bold) const;
  std::vector<std::vector<double>> Places(QPaintDevice& device) const;  // of each line's texts, then its right end
  void PaintLine(QPainter& painter, size_t line, const std::vector<double>& places, double y, int page) const;

  std::vector<std::vector<Item>> lines_;
  std::vector<Style> styles_;
  int points_ = 10;
};
