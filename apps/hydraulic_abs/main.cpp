#include "apps/framework/main_window/run_program.h"
#include "apps/hydraulic_abs/main_window.h"

int main(int argc, char** argv) { return RunProgram<frmZORL>(argc, argv); }
