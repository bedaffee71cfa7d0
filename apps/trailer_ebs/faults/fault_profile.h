#pragma once

#include "apps/framework/faults/faults.h"

class ConnectedTrailer;

FaultProfile TrailerEbsFaultWords();  // the tables and the reports' words alone
FaultProfile TrailerEbsFaultProfile(ConnectedTrailer& trailer, QWidget* mainWindow);
