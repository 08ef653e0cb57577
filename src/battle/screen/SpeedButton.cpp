/*
 * Shows the playback speed held in `StepHandOut::multiple` together with the hint of the present
 * limit. A tap moves on to the next speed under that limit, while `setUp` leaves the speed alone
 * unless the logout flag is set.
 */
#include "battle/screen/SpeedButton.h"

#include "battle/run/StepHandOut.h"
#include "battle/screen/speedRules.h"
#include "core/config/AccountInfo.h"
#include "core/tables/EntryMgr.h"

#include <algorithm>

namespace {

constexpr int SPEED_DEFAULT = 128;
constexpr int fastestDefault = 1000;

} // namespace

SpeedButton::SpeedButton(BaseView& screen) : screen(screen) {
    screen.q("_N_canvas_speedHitArea")->setAlpha(0);
}

void SpeedButton::setUp() {
    if (AccountInfo::isLogout == 1) {
        // Clearing the flag makes the default apply once. A table value of 3 gives 6; values under
        // 1 count as 1 and give 2, and those over 1000 give 2000.
        AccountInfo::isLogout = 0;
        StepHandOut::multiple = 2 * std::clamp(EntryMgr::getInstance().getSysInt(SPEED_DEFAULT), 1, fastestDefault);
    }
    show(speedLimit().hint);
}

void SpeedButton::onTap() {
    const SpeedLimit limit = speedLimit();
    StepHandOut::multiple = nextSpeed(StepHandOut::multiple, limit.highest);
    show(limit.hint);
}

void SpeedButton::show(const std::string& hint) {
    screen.setText("_N_label_speedUp", "×" + std::to_string(shownSpeed(StepHandOut::multiple)));
    screen.setText("_N_speedup_label", hint);
    screen.setShown("_N_speedup_label", !hint.empty());
    screen.setShown("_N_speedup_canvas", !hint.empty());
}
