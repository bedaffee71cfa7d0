#include "platform/access_pairs/access_pairs.h"

#include <QPasswordDigestor>
#include <QRandomGenerator>
#include <QRegularExpression>
#include <algorithm>
#include <array>
#include <vector>

#include "platform/leading_number.h"
#include "platform/settings_store.h"

namespace AccessPairs {
namespace {

using SettingsStore::SuiteKey;

constexpr int MostPairs = 20, Iterations = 100'000, HashLength = 32;
constexpr char CalibrationOnly[] = "CalibrationOnlyCustomerId";
constexpr char NotSaved[] = "The settings could not be saved.";

// Its setting is "ID salt hash", the last two hexadecimal.
struct Pair {
  QString setting, id;
  QByteArray salt, hash;
};

QString SettingName(int place) { return "AccessPair" + QString::number(place); }
QString Read(const QString& name) { return SettingsStore::ReadText(Hive::LocalMachine, SuiteKey, name); }

std::vector<Pair> Pairs() {
  std::vector<Pair> pairs;
  for (int place = 1; place <= MostPairs; ++place)
    if (const auto words = Read(SettingName(place)).split(' '); words.size() == 3)
      pairs.push_back({SettingName(place), words[0], QByteArray::fromHex(words[1].toLatin1()),
                       QByteArray::fromHex(words[2].toLatin1())});
  return pairs;
}

QString NumberOf(const QString& text) { return QString::number(LeadingNumber(text), 'g', 17); }

QByteArray Hash(const QString& password, const QByteArray& salt) {
  return QPasswordDigestor::deriveKeyPbkdf2(QCryptographicHash::Sha256, NumberOf(password).toLatin1(), salt, Iterations,
                                            HashLength);
}

QByteArray NewSalt() {
  std::array<quint32, 4> salt;
  QRandomGenerator::system()->fillRange(salt.data(), salt.size());
  return QByteArray(reinterpret_cast<const char*>(salt.data()), sizeof salt);
}

bool Matches(const QString& text, const char* pattern) {
  return QRegularExpression(QRegularExpression::anchoredPattern(pattern)).match(text).hasMatch();
}

bool IsKnown(const QString& id) { return std::ranges::count(Pairs(), id, &Pair::id) > 0; }
QString Unknown(const QString& id) { return "There is no pair with the customer ID " + id + "."; }

}  // namespace

bool Any() { return !Pairs().empty(); }

bool Opens(const QString& id, const QString& password, Purpose purpose) {
  const QString customer = NumberOf(id);
  if (purpose != Purpose::Calibration && customer == Read(CalibrationOnly)) return false;
  return std::ranges::any_of(
      Pairs(), [&](const Pair& pair) { return pair.id == customer && pair.hash == Hash(password, pair.salt); });
}

QString Add(const QString& id, const QString& password) {
  if (!Matches(id, "[1-9][0-9]{1,2}")) return "A customer ID has two or three digits, the first not 0.";
  if (!Matches(password, "[1-9][0-9]{4}")) return "A password has five digits, the first not 0.";
  const QByteArray salt = NewSalt();
  const QString pair = id + ' ' + salt.toHex() + ' ' + Hash(password, salt).toHex();
  SettingsStore::Batch batch;
  for (int place = 1; place <= MostPairs; ++place)
    if (Read(SettingName(place)).isEmpty())
      return SettingsStore::Write(Hive::LocalMachine, SuiteKey, SettingName(place), pair) && batch.Save() ? ""
                                                                                                          : NotSaved;
  return "There are twenty pairs already.";
}

QString MarkCalibrationOnly(const QString& id) {
  if (!IsKnown(id)) return Unknown(id);
  return SettingsStore::Write(Hive::LocalMachine, SuiteKey, CalibrationOnly, id) ? "" : NotSaved;
}

QString Remove(const QString& id) {
  SettingsStore::Batch batch;
  if (!IsKnown(id)) return Unknown(id);
  for (const Pair& pair : Pairs())
    if (pair.id == id) SettingsStore::Remove(Hive::LocalMachine, SuiteKey, pair.setting);
  if (Read(CalibrationOnly) == id) SettingsStore::Remove(Hive::LocalMachine, SuiteKey, CalibrationOnly);
  return batch.Save() ? "" : NotSaved;
}

}  // namespace AccessPairs
