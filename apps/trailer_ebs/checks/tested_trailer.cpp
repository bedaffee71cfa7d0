#include "apps/trailer_ebs/checks/tested_trailer.h"

#include "apps/common/dialogs.h"
#include "apps/common/form.h"
#include "apps/common/translation.h"

bool TestedTrailer::IsThere() {
  if (isGone_) return false;
  trailer_.Refresh();
  if (!LinkIsUp() || IsClosing()) return false;
  if (trailer_.IsStill(known_)) return true;
  isGone_ = true;
  Dialogs::Say(window_,
               T(MaySend() ? "This is not the trailer at which the test began. The test has ended." : NoTrailerEbs),
               window_->windowTitle(), MessageKind::Warning);
  window_->reject();
  return false;
}
