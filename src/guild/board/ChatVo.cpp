#include "guild/board/ChatVo.h"

#include "core/tables/LanguageConfig.h"
#include "core/time/TimeMgr.h"
#include "core/time/TimeUtil.h"

namespace {

struct AgeTexts {
    int ago, justNow;
};
constexpr AgeTexts boardAges{1159, 1160}, worldAges{782, 783};

} // namespace

std::string ChatVo::timeStr() const {
    const AgeTexts& texts = isWorldLine ? worldAges : boardAges;
    if (time < TimeMgr::getInstance().serverTimeSec())
        return TimeUtil::getTimeStr(time, TimeUtil::Format::DaysOrClock, TimeUtil::Direction::Since) +
               LanguageConfig::Get(texts.ago);
    return LanguageConfig::Get(texts.justNow);
}
