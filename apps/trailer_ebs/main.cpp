#include "apps/framework/main_window/run_program.h"
#include "apps/trailer_ebs/main_window.h"

int main(int argc, char** argv) { return RunProgram<frmKORVMain>(argc, argv); }
