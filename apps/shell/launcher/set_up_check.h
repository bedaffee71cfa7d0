#pragma once

#include <QString>

// Why the launcher can't work with the suite's folder and what to do about it; empty when it can.
QString SetUpProblem();
