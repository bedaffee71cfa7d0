#include "apps/trailer_abs/notebook_layout.h"

#include <QRegularExpression>
#include <algorithm>

namespace {

using enum NotebookField;
using Place = NotebookLayout::Place;

constexpr Place Large[] = {{Oem, 0, 10},   {Plant, 10, 10},    {Date, 20, 6},  {Fleet, 43, 5},
                           {Model, 48, 6}, {Axle, 54, 8},      {Brake, 62, 8}, {Suspension, 70, 10},
                           {Seal, 80, 10}, {Bearing, 90, 10},  {Hub, 100, 10}, {Inspector, 110, 13},
                           {Vin, 26, 17},  {Service, 123, 177}};
constexpr Place Small[] = {{Oem, 0, 7},   {Date, 7, 6},        {Vin, 13, 8},   {Fleet, 21, 5},    {Model, 26, 8},
                           {Axle, 34, 8}, {Suspension, 42, 8}, {Seal, 50, 10}, {Bearing, 60, 10}, {Hub, 70, 10}};
constexpr int KwpServiceWidth = 44;

bool Matches(const QString& text, const char* pattern) {
  return QRegularExpression(QRegularExpression::anchoredPattern(pattern)).match(text).hasMatch();
}

// As wide as the field. What isn't a character is a blank, and so is FF, with which an empty memory is filled.
QString Characters(const QByteArray& notebook, const Place& place) {
  QString text = QString::fromLatin1(notebook.mid(place.first, place.width).replace('\xFF', ' '));
  for (QChar& character : text)
    if (!character.isPrint()) character = ' ';
  return text;
}

QString WithoutEndBlanks(QString text) {
  while (text.endsWith(' ')) text.chop(1);
  return text;
}

}  // namespace

NotebookLayout::NotebookLayout(int size, EcuKind kind) : isLarge_(IsLarge(size)) {
  if (!isLarge_) {
    places_.assign(std::begin(Small), std::end(Small));
    return;
  }
  places_.assign(std::begin(Large), std::end(Large));
  Place& service = places_.back();
  service.width = std::min(kind == EcuKind::Older ? service.width : KwpServiceWidth, size - service.first);
}

int NotebookLayout::Width(NotebookField field) const {
  const auto place = std::ranges::find(places_, field, &Place::field);
  return place == places_.end() ? 0 : place->width;
}

std::optional<NotebookSettings> NotebookLayout::Unpack(const QByteArray& notebook) const {
  NotebookSettings texts;
  for (const Place& place : places_) {
    QString text = Characters(notebook, place);
    if (place.field != Date)
      texts[place.field] = WithoutEndBlanks(text);
    else if (Matches(text, isLarge_ ? " *[0-9]+ *" : "[0-9 ]*"))
      texts[Date] = text.insert(4, '/').insert(2, '/');
    else if (isLarge_)
      texts[Date] = NoDate;
    else
      return std::nullopt;
  }
  return texts;
}

QByteArray NotebookLayout::Pack(QByteArray notebook, const NotebookSettings& texts) const {
  for (const Place& place : places_) {
    QString text = texts.at(place.field);
    if (place.field == Date) text.remove('/');
    text = text.leftJustified(place.width, ' ', true);
    if (text != Characters(notebook, place)) notebook.replace(place.first, place.width, text.toLatin1());
  }
  return notebook;
}

QString ProductionDate(const QDate& date) { return date.toString("MM/dd/yy"); }

bool IsProductionDate(const QString& text) {
  return Matches(text, "[0-9]{2}/[0-9]{2}/[0-9]{2}") &&
         QDate::isValid(2000 + text.right(2).toInt(), text.left(2).toInt(), text.mid(3, 2).toInt());
}
