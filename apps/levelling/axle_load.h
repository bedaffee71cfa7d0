#pragma once

#include <array>

#include "apps/levelling/block_form.h"

struct AxleCurve {
  const char* title;
  int firstWord;
  std::array<int, 3> defaultLoads;  // lbf
};
inline constexpr AxleCurve TractionCurve = {"All Axles In Group With Traction", 0x80, {3000, 24580, 48740}};
inline constexpr AxleCurve LiftAxleCurve = {"Lift or Tag Axle Without Traction", 0x88, {1500, 12288, 24368}};

// Edits the three points by which the control unit tells the axle load from the bellow pressure, and the offset.
class frmKIVAxleLoad : public BlockForm {
 public:
  frmKIVAxleLoad(QWidget* parent, EcuMemory memory, FirstWords& firstWords, const AxleCurve& curve,
                 const char* offsetTip);

 private:
  using Points = std::array<NumberField*, 3>;

  void Show(const std::optional<Bytes>& block) override;
  void ShowDefaults() override;
  bool CheckTogether() override;
  bool CheckOrder(const Points& points, const char* complaint);
  EnteredBytes Entered() const override;

  const AxleCurve curve_;
  Points pressures_, loads_;
  NumberField* offset_;
};
