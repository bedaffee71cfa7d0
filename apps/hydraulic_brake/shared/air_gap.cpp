#include "apps/hydraulic_brake/shared/air_gap.h"

#include <QGridLayout>

#include "apps/hydraulic_brake/shared/brake_ecu.h"

namespace {

enum Row { Front = 1, Rear };
enum Column { Left = 1, Right };

// The control unit counts the wheels crosswise.
constexpr std::pair<Row, Column> Wheels[] = {{Front, Right}, {Rear, Left}, {Front, Left}, {Rear, Right}};

std::optional<int> ReadGrade(int wheel) { return ReadValue<int>(ecu.JEXU_ReadAirGapSize, uint8_t(wheel)); }

QString GradeText(int grade) {
  constexpr const char* Grades[] = {"Very Good", "Good", "Acceptable", "Poor", "Not Sufficient"};
  if (grade == 255) return "Not Available";
  return grade >= 1 && grade <= int(std::size(Grades)) ? Grades[grade - 1] : "Error";
}

}  // namespace

frmAirGapSize::frmAirGapSize(QWidget* parent) : MemoryForm(parent, "Air Gap Size", {.unread = "????"}) {
  auto* places = new QGridLayout;
  places->addWidget(new QLabel("Left"), 0, Left, Qt::AlignHCenter);
  places->addWidget(new QLabel("Right"), 0, Right, Qt::AlignHCenter);
  places->addWidget(new QLabel("Front"), Front, 0);
  places->addWidget(new QLabel("Rear"), Rear, 0);
  for (int wheel = 0; wheel < int(std::size(Wheels)); ++wheel) {
    auto* box = new ValueBox("txtAirGap" + QString::number(wheel), 14);
    AddReading(
        {box}, [wheel] { return ReadGrade(wheel); }, [box](int grade) { box->Display(GradeText(grade)); });
    places->addWidget(box, Wheels[wheel].first, Wheels[wheel].second);
  }
  Content()->addLayout(places);
  Content()->addStretch();
}
