#include "com/ecu_listing/listed_ecus.h"

#include <algorithm>

#include "libs/rp1210/j1708_messages.h"

QString IdentificationText(const J1708Frame& answer) {
  if (answer.data.empty()) return {};
  const View text = View(answer.data).subspan(1).first(std::min<size_t>(answer.data[0], answer.data.size() - 1));
  const size_t start = std::min<size_t>(answer.pid == Pid::ComponentId ? 1 : 0, text.size());
  const auto end = std::find(text.begin() + start, text.end(), 0);
  return QString::fromLatin1(reinterpret_cast<const char*>(text.data() + start), end - text.begin() - start);
}

void ListedEcus::Identify(const J1708Frame& answer) {
  const auto ecu = ecus_.find(answer.mid);
  if (ecu == ecus_.end()) return;
  if (answer.pid == Pid::ComponentId) ecu->second.component = IdentificationText(answer);
  if (answer.pid == Pid::SoftwareId) ecu->second.software = IdentificationText(answer);
}

QVariantList ListedEcus::Rows() const {
  constexpr int LongestText = 79;
  const auto shown = [](const QString& text) { return text.isEmpty() ? QString(" ") : text.left(LongestText); };
  QVariantList rows;
  for (const auto& [mid, ecu] : ecus_)
    rows.append(QVariant(QVariantList{mid, " ", shown(ecu.software), shown(ecu.component), int(rows.size())}));
  return rows;
}
