#pragma once

class ConnectedTrailer;
class QWidget;

// Runs the end-of-line tests until one doesn't pass. When all have passed it sets the ECU's end-of-line bit and offers
// the report. Within an operation.
void SignOff(QWidget* window, ConnectedTrailer& trailer);
