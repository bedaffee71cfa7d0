#pragma once

#include <QApplication>
#include <functional>
#include <memory>

#include "apps/framework/main_window/main_form.h"

int RunMainForm(const std::function<std::unique_ptr<MainForm>()>& create);

// main() of a J1708 program: int main(int argc, char** argv) { return RunProgram<frmABSD>(argc, argv); }
template <class Window>
int RunProgram(int argc, char** argv) {
  QApplication application(argc, argv);
  return RunMainForm([] { return std::make_unique<Window>(); });
}
