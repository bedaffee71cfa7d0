#pragma once

#include "platform/exports.h"

#define SAMPLE_EXPORT DECORATED_EXPORT
#define SAMPLE_PLAIN PLAIN_EXPORT

SAMPLE_EXPORT(int, Add, 8, (int a, int b))
SAMPLE_EXPORT(int, Answer, 0, ())
SAMPLE_PLAIN(int, Twice, (int number))
