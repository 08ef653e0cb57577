/*
 * Turns room ids, daily counts, countdowns and shares into the values that the screens show.
 */
#include "pvp/roomRules.h"

#include "core/tables/EntryMgr.h"
#include "core/time/TimeMgr.h"
#include "engine/base/numbers.h"

std::string roomRules::numberOf(int roomId) {
    constexpr std::size_t shownDigits = 3;
    const std::string digits = std::to_string(roomId);
    // Room 12345 gives "345"; the min keeps a short id such as 7 whole.
    return digits.substr(digits.size() - std::min(digits.size(), shownDigits));
}

std::string roomRules::doneToday(int done, int limit) {
    return std::to_string(std::min(done, limit)) + "/" + std::to_string(limit);
}

int roomRules::countdownEnd(int lengthValue) {
    return toInt32(TimeMgr::getInstance().serverTimeSec() + EntryMgr::getInstance().getSysInt(lengthValue));
}

int roomRules::wholePercent(double share) {
    // 0.29 * 100 comes out just below 29 and would be cut to 28; the nudge away from zero keeps it
    // at 29.
    constexpr double inexactness = 1e-6;
    return toInt32(share * 100 + (share < 0 ? -inexactness : inexactness));
}
