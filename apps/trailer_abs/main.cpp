#include "apps/framework/main_window/run_program.h"
#include "apps/trailer_abs/main_window.h"

int main(int argc, char** argv) { return RunProgram<frmTrailerNKT>(argc, argv); }
