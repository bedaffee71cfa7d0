#pragma once

// Tells the technician what may still be on in the vehicle. The message belongs to no window that may be closing, and
// what falls due together stands in one.
namespace Warnings {

void SaySoon(const char* text);  // when no operation runs and no other warning is open
void SayNow();                   // what is due
void SayAtEnd();                 // that, and the open warning: the program's end has closed it
void Forget();

}  // namespace Warnings
