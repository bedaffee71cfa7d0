#include <gtest/gtest.h>

#include "apps/framework/main_window/error_form.h"
#include "apps/framework/memory/save_memory.h"
#include "apps/framework/monitors/bus_monitor.h"
#include "apps/framework/monitors/wheel_speed_graph.h"
#include "testing/fake_ecu.h"
#include "testing/windows.h"

namespace {

TEST(Pictures, OfWindowsThatAllProgramsHave) {
  FakeEcu fake;
  frmErr error(nullptr);
  error.SetMessage({"Successful connection was attained but has since been lost.",
                    "Please check connection between the PC and ECU."});
  Picture(error, "lost_link");

  frmMonitorOptions monitorOptions(nullptr);
  Pictures(monitorOptions, "monitor_options");

  const auto speeds = [] { return std::vector<double>{455, 1200, 2460, 3, -1, 2701}; };
  frmWheelSpeedGrph window(nullptr, "Test", speeds);
  Pictures(window, "graph");
  auto* graph = window.findChild<BarGraph*>();
  graph->settings.highText = "HIGH";
  graph->settings.lowText = "low";
  graph->settings.alarmMarks = true;
  Picture(window, "graph_alarms");
  graph->settings.horizontal = true;
  Picture(window, "graph_horizontal");
  frmGraphOptions graphOptions(nullptr, graph);
  Pictures(graphOptions, "graph_options");
}

}  // namespace
