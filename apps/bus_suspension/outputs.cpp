#include "apps/bus_suspension/outputs.h"

#include "apps/common/translation.h"

namespace {

struct Output {
  const char* name;
  OutputCommand on, off = {};
};
constexpr Output Outputs[] = {
    {"Exterior Sounder", {.outputs = 8}},
    {"Dash Sounder", {.outputs = 64}},
    {"Auxiliary Tank Control", {.outputs = 32}},
    {"Wheel Chair Lift Inhibit", {.lamps = 145}},
    {"3/2 Valve", {.outputs = 1}},
};
constexpr Output Lamps[] = {
    {"High Ride Lamp", {.lamps = 146}},
    {"Low Ride Lamp", {.outputs = 128}},
    {"Kneeling Lamp", {.lamps = 148}},
    {.name = "Ride Fault Lamp", .on = {}, .off = {.lamps = 128}},
};

enum class Kind { Component, Lamp };
constexpr int OutputWaitMs = 1200;

TestChoice Choice(const Output& output, bool on, Kind kind) {
  const bool isLamp = kind == Kind::Lamp;
  const QString caption = QString(output.name) + (on ? " On" : " Off");
  const QString what = isLamp ? caption : output.name;
  return {.caption = caption,
          .tip = "Turn " + caption,
          .steps = [=, command = on ? output.on : output.off]() -> std::vector<Step> {
            return {{.text = T(isLamp ? "Turning " : "Activating ") + T(what),
                     .send = [command] { return command.Ensure(); },
                     .waitMs = isLamp ? 0 : OutputWaitMs}};
          }};
}

SequenceSetup OutputSetup() {
  SequenceSetup setup{
      .title = "Actuate Miscellaneous Output", .frame = "Output Selection", .thing = "component", .columns = 2};
  for (const bool on : {true, false})
    for (const Output& output : Outputs) setup.choices.push_back(Choice(output, on, Kind::Component));
  return setup;
}

SequenceSetup LampSetup() {
  SequenceSetup setup{.title = "Actuate Lamps", .frame = "Lamp Selection", .thing = "lamp", .columns = 2};
  for (const bool on : {true, false})
    for (const Output& lamp : Lamps) setup.choices.push_back(Choice(lamp, on, Kind::Lamp));
  setup.choices[0].tip = "To turn the High Ride lamp on, check this box and then hit Send.";
  return setup;
}

}  // namespace

Answer OutputCommand::Send() const { return AnswerTo(ecu.SOVA_ActivateOutput(outputs, lamps, duration)); }

bool OutputCommand::Ensure() const {
  constexpr uint8_t FaultLampOn = 144, FaultLampOff = 128, Longest = 255;  // until this one takes its place
  const OutputCommand other = {.lamps = lamps == FaultLampOff ? FaultLampOn : FaultLampOff, .duration = Longest};
  return Send() == Answer::Accepted || (other.Send() == Answer::Accepted && Send() == Answer::Accepted);
}

frmMiscOutputs::frmMiscOutputs(QWidget* parent) : SequenceTest(parent, OutputSetup()) {}

frmLamps::frmLamps(QWidget* parent) : SequenceTest(parent, LampSetup()) {}
