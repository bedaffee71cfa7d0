#pragma once

#include <QObject>
#include <QString>
#include <QVariant>
#include <functional>
#include <memory>
#include <stdexcept>

// Component objects are QObjects made by program identifier ("Pontrel.RP1210", also with ".1"). Their members are
// Q_INVOKABLE functions or properties, their events signals, tables lists of rows.

// What a member that fails throws, and what a client catches.
class ComponentError : public std::runtime_error {
 public:
  explicit ComponentError(const QString& text) : std::runtime_error(text.toStdString()) {}
  QString Text() const { return QString::fromUtf8(what()); }
};

using ComponentFactory = std::function<QObject*()>;

// Throws ComponentError when the identifier is not registered or its library can't be loaded. An object lives as
// long as a client or another object refers to it: members that keep one take a std::shared_ptr<QObject>.
std::shared_ptr<QObject> CreateComponent(const QString& programId);

// Calls a member by name and converts the arguments; what a member changes through a reference comes back in them.
QVariant CallComponent(QObject& object, const char* member, QVariantList& arguments);

template <class... Arguments>
QVariant Call(QObject& object, const char* member, const Arguments&... arguments) {
  [[maybe_unused]] const auto toVariant = [](const auto& argument) {
    if constexpr (std::is_array_v<std::remove_reference_t<decltype(argument)>>)
      return QVariant(argument);  // text
    else
      return QVariant::fromValue(argument);
  };
  QVariantList list{toVariant(arguments)...};
  return CallComponent(object, member, list);
}

// For server libraries, at file scope: COMPONENT_CLASS(Rp1210Object, "Pontrel.RP1210")
class ComponentClass {
 public:
  ComponentClass(const char* programId, ComponentFactory factory);
};
#define COMPONENT_CLASS(Class, programId) \
  static const ComponentClass Class##Registration(programId, [] { return static_cast<QObject*>(new Class); })

// Tells which library serves an identifier; suite-setup does it for the installation.
bool RegisterComponentServer(const QString& programId, const QString& library);
