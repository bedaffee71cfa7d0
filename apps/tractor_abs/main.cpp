#include "apps/framework/main_window/run_program.h"
#include "apps/tractor_abs/main_window.h"

int main(int argc, char** argv) { return RunProgram<frmABSD>(argc, argv); }
