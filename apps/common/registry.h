#pragma once

#include <QString>
#include <cstdint>

#include "platform/programs.h"
#include "platform/settings_store.h"

// The settings that all programs of the suite share.
namespace Registry {

QString GetVendor();  // the driver's name alone; the stored form ends in a NUL of its own
bool SetVendor(const QString& vendor);
QString GetProtocol();  // "-1" when unset
bool SetProtocol(const QString& protocol);
int16_t GetDeviceID();  // -1 when unset
bool SetDeviceID(int16_t device);
int16_t GetLanguage();  // -1 when unset
bool SetLanguage(int16_t language);
QString GetHelpDir();

bool QueryStringValue(Hive root, const QString& key, const QString& name, QString& text);
bool SetDwordValue(const QString& key, const QString& name, int16_t number, Hive root = Hive::CurrentUser);
bool SetStringValue(const QString& key, const QString& name, const QString& text, Hive root = Hive::CurrentUser);
int CreateKey(const QString& key);  // 1 created, 2 existed, 0 failed
StartResult RunRegisteredApp(const QString& program, const QString& argument = {});

}  // namespace Registry
