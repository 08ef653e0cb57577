/*
 * Looks up the hero's template by `mercCfgId` at each call, giving cost and star 0 where there is
 * no row, and weighs the loan's end against the server's clock.
 */
#include "guild/GuildMercVo.h"

#include "core/time/TimeMgr.h"
#include "core/time/TimeUtil.h"
#include "heroes/roster/YLStartManager.h"

const MercInitCfgVo* GuildMercVo::kind() const {
    return YLStartManager::getInstance().getMercInitCfgVo(mercCfgId);
}

int GuildMercVo::cost() const {
    return kind() ? kind()->cost : 0;
}

int GuildMercVo::star() const {
    return kind() ? kind()->star : 0;
}

std::string GuildMercVo::timeStr() const {
    return TimeUtil::getTimeStr(time);
}

// Without a loan nothing ends. A loan until 100 has not ended at 100, but has at 101.
bool GuildMercVo::timeEnd() const {
    return time != 0 && time < TimeMgr::getInstance().serverTimeSec();
}
