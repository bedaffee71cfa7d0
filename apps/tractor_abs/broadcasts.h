#pragma once

// What the ECU sends unasked rests during a dump and some tests. Road speed, battery and lamps stand still meanwhile.
void StopBroadcasts();    // also in the background
void ResumeBroadcasts();  // owed when it fails
