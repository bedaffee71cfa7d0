#pragma once

class QWidget;

void ShowAbout(QWidget* parent);
