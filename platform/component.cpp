#include "platform/component.h"

#include <QMetaMethod>
#include <QMetaProperty>
#include <map>
#include <mutex>

#include "platform/library.h"
#include "platform/settings_store.h"

namespace {

std::mutex mutex;

std::map<QString, ComponentFactory>& Classes() {
  static std::map<QString, ComponentFactory> classes;
  return classes;
}

QString WithoutVersion(const QString& programId) {
  return (programId.endsWith(".1") ? programId.chopped(2) : programId).toCaseFolded();
}

QString ServerKey(const QString& programId) { return "SOFTWARE\\Classes\\" + WithoutVersion(programId); }

ComponentFactory FindClass(const QString& programId) {
  const std::lock_guard lock(mutex);
  const auto found = Classes().find(WithoutVersion(programId));
  return found == Classes().end() ? nullptr : found->second;
}

// Qt knows no type for a reference parameter, but knows the type of its name without the "&".
QMetaType ParameterType(const QMetaMethod& method, int index) {
  QByteArray name = method.parameterTypeName(index);
  if (!name.endsWith('&')) return method.parameterMetaType(index);
  name.chop(1);
  return QMetaType::fromName(name);
}

// Empty when an argument can't become what the member takes. An argument without a value counts as the type's own
// empty value, as callers pass it for results.
std::optional<QVariantList> Convert(const QMetaMethod& method, const QVariantList& arguments) {
  QVariantList converted;
  for (int i = 0; i < arguments.size(); ++i) {
    const QMetaType type = ParameterType(method, i);
    if (!type.isValid()) return std::nullopt;
    QVariant value = arguments[i];
    if (type.id() != QMetaType::QVariant) {
      if (!value.isValid())
        value = QVariant(type);
      else if (!value.convert(type))
        return std::nullopt;
    }
    converted.append(value);
  }
  return converted;
}

void* Data(QVariant& value, QMetaType type) { return type.id() == QMetaType::QVariant ? &value : value.data(); }

QVariant Invoke(QObject& object, const QMetaMethod& method, QVariantList& arguments) {
  const QMetaType resultType = method.returnMetaType();
  const bool hasResult = resultType.isValid() && resultType.id() != QMetaType::Void;
  QVariant result = hasResult && resultType.id() != QMetaType::QVariant ? QVariant(resultType) : QVariant();
  std::vector<void*> data{hasResult ? Data(result, resultType) : nullptr};
  for (int i = 0; i < arguments.size(); ++i) data.push_back(Data(arguments[i], ParameterType(method, i)));
  // Not QMetaMethod::invoke: it takes no references of changed arguments, and not more than ten.
  object.qt_metacall(QMetaObject::InvokeMetaMethod, method.methodIndex(), data.data());
  return result;
}

}  // namespace

std::shared_ptr<QObject> CreateComponent(const QString& programId) {
  ComponentFactory factory = FindClass(programId);
  if (!factory) {
    const QString server = SettingsStore::ReadText(Hive::LocalMachine, ServerKey(programId), "Server");
    if (server.isEmpty()) throw ComponentError("The component " + programId + " is not registered.");
    // Its classes are registered while it loads. It stays loaded, for objects may live until the end.
    static std::vector<Library> servers;
    Library library(server);
    if (!library) throw ComponentError("The library " + server + " of " + programId + " can't be loaded.");
    {
      const std::lock_guard lock(mutex);
      servers.push_back(library);
    }
    factory = FindClass(programId);
    if (!factory) throw ComponentError("The library " + server + " doesn't hold " + programId + ".");
  }
  return std::shared_ptr<QObject>(factory());
}

QVariant CallComponent(QObject& object, const char* member, QVariantList& arguments) {
  const QMetaObject& type = *object.metaObject();
  const QString name = QString(type.className()) + "::" + member;
  bool known = false;
  for (int i = type.methodCount() - 1; i >= 0; --i) {
    const QMetaMethod method = type.method(i);
    if (method.name() != member || method.methodType() == QMetaMethod::Signal) continue;
    known = true;
    if (method.parameterCount() != arguments.size()) continue;
    if (auto converted = Convert(method, arguments)) {
      arguments = *converted;
      return Invoke(object, method, arguments);
    }
  }
  const int index = type.indexOfProperty(member);
  if (index >= 0 && arguments.isEmpty()) return type.property(index).read(&object);
  if (index >= 0 && arguments.size() == 1 && type.property(index).write(&object, arguments[0])) return {};
  if (index < 0 && arguments.size() < 2 && object.dynamicPropertyNames().contains(member)) {
    if (arguments.isEmpty()) return object.property(member);
    object.setProperty(member, arguments[0]);
    return {};
  }
  throw ComponentError(name + (known || index >= 0 ? " doesn't take these arguments." : " doesn't exist."));
}

ComponentClass::ComponentClass(const char* programId, ComponentFactory factory) {
  const std::lock_guard lock(mutex);
  Classes().emplace(WithoutVersion(programId), std::move(factory));
}

bool RegisterComponentServer(const QString& programId, const QString& library) {
  return SettingsStore::Write(Hive::LocalMachine, ServerKey(programId), "Server", library);
}
