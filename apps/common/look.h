#pragma once

class QApplication;
class QWidget;

// The suite's look: plain and light, with a font that reads well from a workshop's distance.
void ApplyLook(QApplication& application);

// Lets the texts of a window grow with it, measured against the size that its layout asks for.
void ScaleFontsWithHeight(QWidget* window);
