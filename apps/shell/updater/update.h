#pragma once

#include <vector>

#include "apps/shell/updater/ftp_client.h"

struct UpdateFile {
  QByteArray remote;  // from the login's start folder on, as the server spells it
  QString path;       // the same, below the folder that it belongs to here
  qint64 size;
  QDateTime modified;
};

struct UpdateListing {
  std::vector<UpdateFile> files;
  QStringList failed;  // what was left out, with the reason
  bool startIsEmpty = false;
};

// All files of the server but archives; nothing when not even the start folder can be read, or the list has no end.
std::optional<UpdateListing> ReadUpdates(FtpClient& client);

// The installed copy: in the program folder, beside the programs, or in the system's folders. A new file's place is in
// the program folder.
QString InstalledFile(const UpdateFile& file);
bool IsCurrent(const UpdateFile& file);

// Replaces the installed copy once the new one has arrived whole and the old one lies in the folder "Backup". Tells
// what failed, else empty.
QString Install(FtpClient& client, const UpdateFile& file);

// Lets the launcher start the installed copy, if that is a program. Tells what failed, else empty.
QString MakeStartable(const UpdateFile& file);

// From HAL_DUR.INI, which holds a password: from now on only its owner can read it.
FtpServer ReadServer();
