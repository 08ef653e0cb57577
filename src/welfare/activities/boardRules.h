// The order of the notices on the two boards, where a tap on one leads, and the clock line. Plain functions.
#pragma once

#include "core/time/TimeUtil.h"
#include "welfare/activities/ActivityRegistry.h"

namespace boardRules {

// Those with most to take first, then those with a mark, the higher one first, and last by that column, ascending.
ActivityRegistry::Notices sorted(ActivityRegistry::Notices notices, int WelfareNoticeVo::*lastKey);

void follow(const WelfareNoticeVo& notice); // to its panel, else to its address, else to its tip

std::string clockLine(const TimeUtil::LocalDate& now);

} // namespace boardRules
