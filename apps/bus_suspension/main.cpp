#include "apps/bus_suspension/main_window.h"
#include "apps/framework/main_window/run_program.h"

int main(int argc, char** argv) { return RunProgram<frmSOVA>(argc, argv); }
