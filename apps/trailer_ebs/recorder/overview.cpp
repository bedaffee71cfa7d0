#include "apps/trailer_ebs/recorder/overview.h"

#include <QFormLayout>
#include <QGroupBox>
#include <QLocale>

#include "apps/common/dialogs.h"
#include "apps/framework/windows/buttons.h"
#include "apps/framework/windows/report_output.h"
#include "apps/trailer_ebs/ecu/commands.h"
#include "apps/trailer_ebs/ecu/connected_trailer.h"
#include "apps/trailer_ebs/ecu/status_record.h"
#include "apps/trailer_ebs/offer_help.h"
#include "apps/trailer_ebs/recorder/vehicle_id.h"

namespace {

struct Total {
  const char *box, *label, *inReports;
  int address;
};
// As they are read and shown. Reports have them the other way round.
constexpr Total TotalRows[] = {
    {"txtLatAccel2", "Total Number of Level 2 QRV Applications for All VXL Data",
     "Total number of Level Two QRV applications for all VXL data", 0x202A},
    {"txtLatAccel1", "Total Number of Level 1 QRV Applications for All VXL Data",
     "Total number of Level One QRV applications for all VXL data", 0x202C},
    {"txtStoplightCount", "Total Number of Stoplight Power Activations", "Total number of Stoplight Power activations",
     0x2030},
    {"txtABSCount", "Total Number of ABS Activations", "Total number of ABS activations", 0x073A},
};
constexpr int TotalCount = std::size(TotalRows);

QString Shown(std::optional<int> total) { return total ? QString::number(*total) : "N/A"; }
QString Shown(const QString& vehicleId) { return vehicleId.isEmpty() ? "N/A" : vehicleId; }
QString Shown(const QDateTime& time) { return QLocale::c().toString(time, "MMMM d, yyyy   h:mm AP"); }

}  // namespace

TextReport VxlOverview::Report(const QDateTime& now) const {
  const QString rule(64, '-');
  TextReport report;
  report.Line();
  for (const QString& line :
       QStringList{rule, "Halvane DURNO - VXL Data", "VIN : " + Shown(vehicleId), "Data Extracted :  " + Shown(now)})
    report.Line(line).Line().Line();
  for (int row = TotalCount - 1; row >= 0; --row) (report << Shown(totals[row])).Tab(10).Line(TotalRows[row].inReports);
  report.Line().Line().Line(rule);
  return report;
}

PrintReport VxlOverview::Pages(const QDateTime& now) const {
  PrintReport pages;
  const auto add = [&pages](std::vector<PrintReport::Item> items, int emptyLines) {
    pages.Line(std::move(items));
    while (emptyLines-- > 0) pages.Line();
  };
  pages.FontSize(14);
  add({}, 1);
  pages.Rule();
  add({}, 1);
  add({{0, "Halvane DURNO", true}}, 2);
  pages.FontSize(10);
  add({{0, "Vehicle ID:", true}, {30, Shown(vehicleId)}}, 2);
  add({{0, "Data Extracted:", true}, {30, Shown(now)}}, 2);
  for (int row = TotalCount - 1; row >= 0; --row)
    add({{20, Shown(totals[row]), true}, {30, QString(" ") + TotalRows[row].inReports}}, row == 0 ? 2 : 1);
  pages.Rule();
  pages.Line();
  return pages;
}

frmVXLView::frmVXLView(QWidget* parent, ConnectedTrailer& trailer)
    : MemoryForm(parent, "VXL View"), trailer_(trailer), vehicle_(new ValueBox("txtTrailerID", 20)) {
  auto* frame = new QGroupBox("Operating Data Recorder Overview");
  auto* rows = new QFormLayout(frame);
  rows->addRow("Vehicle ID", vehicle_);
  for (int row = 0; row < TotalCount; ++row) {
    auto* box = new ValueBox(TotalRows[row].box);
    rows->addRow(TotalRows[row].label, box);
    const auto read = [row] { return MaySend() ? ECU_TrailerNKT::ReadWord(TotalRows[row].address) : std::nullopt; };
    AddReading({box}, read, [=, this](int total) { box->Display(Shown(beingRead_[row] = total)); });
  }
  Content()->addWidget(frame);
  AddButton(Buttons(), "cmdSave", "&Save", [this] { Save(); });
  AddButton(Buttons(), "cmdPrint", "&Print", [this] { Print(); });
  OfferHelp(this, [] { return 560; });
  ShowVehicle();
}

// Totals are read only from the trailer that is identified. After a loss it connects anew, and they are read again.
void frmVXLView::AfterReading() {
  overview_.totals = std::exchange(beingRead_, {});
  trailer_.Refresh();
  ShowVehicle();
}

void frmVXLView::ShowVehicle() {
  overview_.vehicleId = RecorderVehicleId(trailerEbs);
  vehicle_->Display(Shown(overview_.vehicleId));
}

void frmVXLView::Save() {
  const QString file = RecorderFile(this, overview_.vehicleId, ".vxl");
  if (file.isEmpty()) return;
  if (overview_.Report(QDateTime::currentDateTime()).Save(file))
    Dialogs::Say(this, "File saved successfully in " + file + ".", "Information", MessageKind::Information);
  else
    Dialogs::Say(this, "An error occurred while saving:  " + file, "Save Error", MessageKind::Error);
}

void frmVXLView::Print() {
  PrintOut(this, overview_.Pages(QDateTime::currentDateTime()), "VXL Data", "VXL Data successfully sent to printer.",
           "An error occurred printing the VXL data:  ", "Print OK", "Printer Error");
}
