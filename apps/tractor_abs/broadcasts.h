#pragma once

// What the ECU sends unasked rests during a dump and some tests. Road speed, battery and lamps are unknown meanwhile.
void StopBroadcasts();
void ResumeBroadcasts();  // owed when it fails
