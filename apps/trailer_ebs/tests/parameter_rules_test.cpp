#include <gmock/gmock.h>

#include "apps/trailer_ebs/parameters/parameter_errors.h"
#include "apps/trailer_ebs/parameters/system_choices.h"
#include "apps/trailer_ebs/parameters/value_pairs.h"
#include "apps/trailer_ebs/tests/parameter_samples.h"

using testing::ElementsAre;

namespace {

TEST(SystemChoices, StoreWhatWasChangedAndNothingElse) {
  struct Case {
    const char* what;
    std::map<int, int> trailer;
    std::function<void(SystemChoices&)> choose;
    const char* changes;
  };
  const auto nothing = [](SystemChoices&) {};
  const Case cases[] = {
      {"what the page can't show", {{1, 0x4F}, {7, 0x3A}, {13, 0x27}, {19, 0x15}}, nothing, ""},
      {"a gap between the axles", {{9, 0}, {10, 0}, {11, 0}, {12, 0}, {15, 9}, {19, 0x20}}, nothing, ""},
      {"a load with a zero byte", {{15, 0x14}, {19, 0x20}, {13, 0}}, [](auto& c) { c.ChooseAxles(3); }, ""},
      {"one axle", {}, [](auto& c) { c.ChooseAxles(1); }, "EOL1 1=0 9=0 10=0 11=0 12=0 13=0"},
      {"two sensors", {}, [](auto& c) { c.system = TwoSensors; }, "EOL1 1=0 13=0"},
      {"sensors change places", {{7, 0x18}}, [](auto& c) { c.sensorsCd = 1, c.sensorsEf = 0; }, "EOL1 7=40 13=16"},
      {"a lift axle", {{7, 0x12}}, [](auto& c) { c.isFirstLift[1] = true; }, "EOL1 13=33"},
      {"mounting", {{1, 0x44}}, [](auto& c) { c.facesRear = true; }, "EOL1 1=132"},
      {"vehicle type", {{1, 0x47}}, [](auto& c) { c.vehicleType = 2; }, "EOL1 1=70"},
      {"springs", {}, [](auto& c) { c.isMechanical = true; }, "EOL1 1=36 EOL2 4=1 5=160 EOL5 34=148"},
      {"springs, one modulator",
       {{1, 0x10}},
       [](auto& c) { c.isMechanical = true; },
       "EOL1 1=48 EOL2 4=1 5=160 EOL5 34=20"},
  };
  for (const auto& [what, trailer, choose, changes] : cases) {
    const ParameterSet set = SampleSet(trailer);
    SystemChoices choices(set);
    choose(choices);
    EXPECT_EQ(Changes(set, choices.LaidOver(set)), changes) << what;
  }
}

TEST(SystemChoices, OfferOnlyTheSystemsThatTheEcuCanBe) {
  const auto offered = [](int configuration, int axles) {
    SystemChoices choices(SampleSet({{1, configuration}}));
    if (axles) choices.ChooseAxles(axles);
    std::string codes;
    for (int code = 0; code < 5; ++code)
      if (choices.OffersSystem(code)) codes += char('0' + code);
    return codes + (choices.OffersSensorsEf(1) ? " e-f" : "");
  };
  EXPECT_EQ(offered(0x04, 0), "01 e-f");
  EXPECT_EQ(offered(0x00, 0), "0");
  EXPECT_EQ(offered(0x00, 3), "01");
  EXPECT_EQ(offered(0x00, 1), "0");
  EXPECT_EQ(offered(0x10, 3), "4");
}

TEST(StopLightCable, IsFoundAsItWasStored) {
  const std::pair<StopLightCable, const char*> cases[] = {
      {StopLightCable::Optional, "EOL2 2=34 EOL3 33=3 EOL5 18=65 EOL9 2=6 15=73"},
      {StopLightCable::Level2Output, "EOL2 2=34 EOL3 33=3 EOL5 18=177 EOL9 2=6 15=73"},
      {StopLightCable::None, "EOL2 2=128 EOL3 33=7 EOL5 18=0 20=65"}};
  for (const auto& [cable, changes] : cases) {
    ParameterSet set = SampleSet();
    set[EOL2].Set(2, 0x82);
    StoreCable(cable, false, set);
    EXPECT_EQ(Changes(SampleSet(), set), changes);
    EXPECT_EQ(CableOf(set), cable);
  }
}

// The bytes that one entry changes, or the beginning of its message.
std::string Entered(const char* box, const QString& text) {
  ParameterSet set = SampleSet();
  for (const Fields& fields : {LoadFields(3, false), LoadFields(3, true), WheelFields()})
    if (const auto complaint = Store({{box, text}}, fields, set))
      return complaint->box == box ? QString(complaint->text).section(" out of range", 0, 0).toStdString()
                                   : "other box";
  return Changes(SampleSet(), set);
}

TEST(Fields, ConvertAndRefuse) {
  struct Case {
    const char* box;
    QString text;
    const char* outcome;
  };
  const char* const notStorable = "This text holds characters that the ECU cannot store.";
  const Case cases[] = {
      {"txtAxleLoadLaden2", "25000", "EOL1 17=97 18=168"},
      {"txtAxleLoadUnladen1", "255.6", "EOL1 9=1 10=0"},
      {"txtAxleLoadLaden0", "25001", "Axle Load Laden"},
      {"txtAxleLoadUnladen0", "-5", "Axle Load Unladen"},
      {"txtAxleLoadUnladen0", "", "Axle Load Unladen"},
      {"txtAxleLoadUnladen0", "12x", "Axle Load Unladen"},
      {"txtAxleLoadUnladen0", "1,5", "Axle Load Unladen"},
      {"txtAxleLoadUnladen0", "nan", "Axle Load Unladen"},
      {"txtSuspensionPressUnladen0", "181", "EOL1 33=125"},
      {"txtSuspensionPressLaden0", "182", "Suspension Pressure Laden"},
      {"txtSuspensionPathLaden0", "400", "EOL1 68=15 69=160"},
      {"txtLeverLength0", "49", "Lever Length"},
      {"txtBrakingPressLadenPm_AN0", "100", "EOL1 42=69"},
      {"txtBrakingPressLadenPm_K10", "145", "EOL1 43=100"},
      {"txtBrakingPressLadenPm_Max0", "0", "EOL1 45=0"},
      {"txtBrakingPressUnladen0", "146", "Braking Pressure Unladen"},
      {"txtTireSize0", "1213", "EOL1 55=49"},
      {"txtTireSize1", "1212.5", "EOL1 56=48"},
      {"txtTireSize0", "1199.9", "Tire Size"},
      {"txtNumTeeth1", "130", "EOL1 59=130"},
      {"txtNumTeeth0", "300", "Number of Teeth"},
      {"txtProdYear", "1998", "EOL7 1=25 2=152"},
      {"txtProdYear", "07", "Production Year must have four digits."},
      {"txtProdWeek", "9", "EOL7 3=9"},
      {"txtProdWeek", "53", "Production Week"},
      {"txtProdWeek", "1.", "Production Week"},
      {"txtTrailerVIN", "  9ZZTR532X7S0018", "EOL7 19=32 20=32"},
      {"txtTrailerType", "Curtain 48é", "EOL7 52=233"},
      {"txtManufacturer", "Łódź", notStorable},
      {"txtManufacturer", "a\tb", notStorable},
  };
  for (const auto& [box, text, outcome] : cases) EXPECT_EQ(Entered(box, text), outcome) << box << qPrintable(text);
}

TEST(Fields, KeepTheirBytesWhileTheyAreNotChanged) {
  ParameterSet odd = SampleSet({{3, 0xFF}, {33, 255}, {42, 255}, {55, 0}, {58, 3}, {64, 0}, {65, 7}});
  Apply({{EOL7, 1, 0xFF}, {EOL7, 3, 0x6A}, {EOL7, 6, 0}, {EOL7, 23, 7}}, odd);
  EXPECT_EQ(LoadFields(1, false).front().Shown(odd), "65500");
  for (const Fields& fields : {LoadFields(3, false), LoadFields(3, true), WheelFields()}) {
    Entries entries;
    for (const Field& field : fields) entries[field.box] = field.Shown(odd);
    ParameterSet set = odd;
    EXPECT_FALSE(Store(entries, fields, set));
    EXPECT_EQ(Changes(odd, set), "");
  }
}

TEST(GenericIo, ApplicationsSetTheirBytes) {
  const std::vector<Block> all = {EOL1, EOL2, EOL3, EOL5, FCF1, FCF2, FCF3, FCF4, FCF5, FCF6, FCF7, FCF8};
  const ParameterSet none = GioChoices().LaidOver(SampleSet());
  EXPECT_EQ(Changes(SampleSet(), none, {EOL1, EOL2, EOL3}), "EOL2 1=0 3=2 7=0 8=0 EOL3 1=15 2=10 3=2 35=3 36=3 38=1");
  EXPECT_THAT(Changes(SampleSet(), none, {EOL5}),
              testing::MatchesRegex("EOL5 1=0 21=0 30=0 31=0 83=0 84=0 85=255( [0-9]+=255){22} 108=255"));
  EXPECT_THAT(Changes({}, none, {FCF8}),
              testing::MatchesRegex(
                  "FCF8 3=255 4=255 5=255 6=255 7=255 8=255 10=100 11=255 47=255 48=7( [0-9]+=32){19} 70=32"));
  EXPECT_EQ(none[FCF8].Count(), 110);

  // Names in place of their bytes.
  const auto made = [&](int application, const std::vector<Block>& blocks) {
    ParameterSet set = GioChoices{application, {43, 29}}.LaidOver(SampleSet());
    QString names;
    for (int block = FCF1; block <= FCF8; ++block) {
      names += '|' + set[block].Text(51, 20);
      set[block].SetText(51, 20, {});
    }
    return Changes(none, set, blocks) + names.toStdString();
  };
  EXPECT_EQ(made(0, all),
            "EOL2 2=128 8=6 EOL5 20=65 39=209 40=211 41=212 103=161 FCF7 1=1 47=41 50=37 "
            "FCF8 1=4 3=118 14=3 41=120 47=40 50=33|||||||Tire Inflation sys|Wheel end over temp");
  EXPECT_EQ(made(1, {EOL2, EOL3, EOL5, FCF5}),
            "EOL2 7=248 EOL3 35=7 38=0 EOL5 20=0 89=179 99=177 FCF5 1=4 2=4 3=41 4=43 44=3 47=49 50=32|"
            "Tag Axle Control 1|Tag Axle Control 2|Tag Axle Control 3|Tag Axle Control 4|Tag Axle Control 5|||");
  EXPECT_EQ(made(3, all), "EOL5 20=0 FCF6 1=4 3=5 14=2 16=103 17=115 18=89 19=167 47=39 50=48||||||Tank Pressure||");
  EXPECT_EQ(made(4, {EOL2, EOL3, EOL5, FCF1, FCF2, FCF6}),
            "EOL2 7=224 8=3 EOL5 39=0 40=0 41=0 91=145 94=177 FCF6 1=4 2=4 3=51 4=0 12=3 13=144 44=5|||"
            "SwitchInput1|SwitchInput2|SwitchConjunction|if > 10 mph|generate event|");
  EXPECT_EQ(made(2, all), "EOL2 8=2 EOL5 20=0 105=65 FCF7 1=5 2=4 4=50 11=14 44=6 50=48|||||||Reverse Light|");
  EXPECT_EQ(made(5, {EOL2, EOL5}),
            "EOL2 7=248 8=3 EOL5 85=161 91=145 94=177|Tire Inflation sys|Wheel end over temp|SwitchInput1|SwitchInput2|"
            "SwitchConjunction|if > 10 mph|generate event|");
  EXPECT_EQ(made(LiftAxleApplication, {EOL2, EOL5, FCF1}),
            "EOL2 2=128 7=248 8=1 EOL5 93=145 96=161 98=147 FCF1 1=4 2=4 3=1 4=0 14=2 15=2 16=61 17=110 18=41 19=110 "
            "21=114 23=102 44=3|Pres and Speed Check|Auto Lowering|Lift Axle|Light Out|Inverting|Lift/Lower Check||");
}

TEST(GenericIo, SpecialFunctionsTouchOnlyTheirOwn) {
  const auto made = [](const SpecialFunctions& special) {
    return GioChoices{.special = special}.LaidOver(SampleSet());
  };
  const ParameterSet none = made({});
  EXPECT_EQ(Changes(GioChoices().LaidOver(SampleSet()), none), "EOL5 39=209 40=211 41=212");
  EXPECT_EQ(Changes(none, made({{true, false, false}})), "EOL1 33=10 34=54 EOL2 3=66 5=160 EOL5 30=147 31=145");
  EXPECT_EQ(Changes(none, made({{false, true, false}})), "EOL2 3=3 EOL5 20=65 21=161");
  EXPECT_EQ(Changes(none, made({{false, false, true}, {{30, 4}}})), "EOL2 1=1 EOL3 1=30 2=4 3=1 5=7 EOL5 1=177");
  EXPECT_THAT(SpecialFunctions::In(made({{true, true, true}, {{21, 0}}})).isOn, ElementsAre(true, true, true));
  EXPECT_THAT(SpecialFunctions::In(none).isOn, ElementsAre(false, false, false));
}

TEST(GenericIo, LeavesRollStabilityOffAndTheSuspensionMechanical) {
  ParameterSet set = SampleSet({{1, 0x24}});
  set[EOL2].Set(5, 0x00);
  for (const GioChoices& choices : {GioChoices(), {.special = SpecialFunctions()}, {.special = {{{true, true, true}}}}})
    EXPECT_EQ(choices.LaidOver(set)[EOL2][5], 0x20);
}

TEST(ValuePairs, KeepTheirDistance) {
  const auto taken = [](const PairRule& rule, const char* higher, const char* lower) {
    const auto outcome = rule.Take(higher, lower);
    const auto* pair = std::get_if<ValuePair>(&outcome);
    return pair ? QString("%1 %2").arg(pair->higher).arg(pair->lower).toStdString()
                : std::string(std::get<Complaint>(outcome).text);
  };
  EXPECT_EQ(taken(LiftAxlePressures, "100", "94.5"), "100 94");
  EXPECT_EQ(taken(LiftAxlePressures, "34", "29"), "34 29");
  EXPECT_EQ(taken(LiftAxlePressures, "33", "29"), LiftAxlePressures.tooClose);
  EXPECT_EQ(taken(LiftAxlePressures, "29", "29"), LiftAxlePressures.tooClose);
  EXPECT_EQ(taken(LiftAxlePressures, "28", "29"), LiftAxlePressures.wrongOrder);
  EXPECT_THAT(taken(LiftAxlePressures, "43", "0"), testing::StartsWith("Lifting Pressure out of range."));
  EXPECT_EQ(taken(SpeedSwitchThresholds, "2", "0"), "2 0");
  EXPECT_EQ(taken(SpeedSwitchThresholds, "21", "20"), SpeedSwitchThresholds.tooClose);
  EXPECT_THAT(taken(SpeedSwitchThresholds, "21", ""), testing::StartsWith("Turn Off Thresh out of range."));
}

TEST(ParameterErrors, ComeInTheOrderOfTheirBits) {
  Bytes answer(30, 0xFF);
  std::fill(answer.begin() + 1, answer.begin() + 21, 0);
  answer[1] = 0x41;
  answer[20] = 0x80;
  EXPECT_THAT(ParameterErrorTexts(answer),
              ElementsAre("Parameter Error 1-0 : PARA_ERR_00_00",
                          "Parameter Error 1-6 : No axle loads have been entered for any axle",
                          "Parameter Error 20-7 : PARA_ERR_9_15"));
}

}  // namespace
