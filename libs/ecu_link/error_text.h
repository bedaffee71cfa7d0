#pragma once

// The text of a status code from -100 to 0, null for any other. Not all of them are still reported, but programs ask
// for their texts.
const char* OwnErrorText(int code);
