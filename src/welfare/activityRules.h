// What the activity registry says about the ranking races and the diamond rankings.
// Plain functions; nothing here needs a screen.
#pragma once

namespace activityRules {

double getEndTimestampById(int activityId); // in server seconds; 0 for one that is not announced
bool isActivityOpenById(int activityId);    // it has an end, which is still ahead; begun or not
bool isHasChongBangActivity();              // one of the ranking races is open in that sense
bool isHasDiamondActivity();                // a promotion or a diamond ranking is running

} // namespace activityRules
