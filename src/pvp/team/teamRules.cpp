/*
 * Decides whether the player may create, join or quick-join a team battle, and words what a medal
 * gives. The small checks each put up their own warning, and the public functions chain them with
 * `&&`, so the order of a chain decides which single warning the player reads. The limits come
 * from the system table at every call and are not kept here.
 */
#include "pvp/team/teamRules.h"

#include "battle/run/fightChecks.h"
#include "core/tables/EntryMgr.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/roster/YLStartController.h"
#include "items/bag/ItemManager.h"
#include "pvp/roomRules.h"
#include "pvp/team/PvpTeamOverServerMgr.h"
#include "tips/warn.h"
#include "welfare/WelfareManager.h"

namespace {

constexpr int activity = 111;
// Keys for `getSysInt`, not the limits themselves.
constexpr int leastPointValue = 217, fightsADayValue = 224;
constexpr int battlesClosedText = 2005, tooWeakText = 1986, noFightsText = 1985, noRoomsText = 1990;

bool isOpen() {
    return holdsOrWarns(WelfareManager::getInstance().activityIsBegin(activity), battlesClosedText);
}

bool isStrongEnough() {
    const int least = EntryMgr::getInstance().getSysInt(leastPointValue);
    const bool enough = YLStartController::getInstance()._point >= least;
    if (!enough)
        warn(LanguageConfig::substitute(tooWeakText, least));
    return enough;
}

// `hasTimes` is compared as the count already used up: with 3 fights a day, 2 passes and 3 warns.
bool hasFightsLeft() {
    return holdsOrWarns(PvpTeamOverServerMgr::getInstance().hasTimes() < teamRules::fightsADay(), noFightsText);
}

} // namespace

bool teamRules::mayCreate() {
    return isOpen() && isStrongEnough() && hasFightsLeft() && hasTeamOrWarns(emptyTeamInRoomsText);
}

// Whether rooms exist is read first but judged only in its turn, so the lack of rooms is told only
// to a player who passes the checks before it. `mayJoin` does not ask whether the battles are
// open; that is why `isOpen` stands in front.
bool teamRules::mayQuickJoin() {
    const bool hasRooms = !PvpTeamOverServerMgr::getInstance().currentTeamArr().empty();
    return isOpen() && mayJoin() && holdsOrWarns(hasRooms, noRoomsText) && hasTeamOrWarns(emptyTeamInRoomsText);
}

bool teamRules::mayJoin() {
    return hasFightsLeft() && isStrongEnough();
}

int teamRules::fightsADay() {
    return EntryMgr::getInstance().getSysInt(fightsADayValue);
}

// There are five icons, so tiers outside 1 to 5 take the nearest: 0 gives "icon_xz01" and 7 gives
// "icon_xz05".
std::string teamRules::medalIcon(int tier) {
    constexpr int icons = 5;
    return "icon_xz0" + std::to_string(std::clamp(tier, 1, icons));
}

// An unused attribute slot has an empty name or a share of 0 and is skipped. Each line ends with a
// line break, the last one too; a tier without bonuses gives an empty string.
std::string teamRules::bonusLines(const XunZhangVo& tier) {
    const std::pair<std::string_view, double> bonuses[] = {{tier.attr1, tier.attrValue1},
                                                           {tier.attr2, tier.attrValue2},
                                                           {tier.attr3, tier.attrValue3},
                                                           {tier.attr4, tier.attrValue4},
                                                           {tier.attr5, tier.attrValue5}};
    std::string lines;
    for (const auto& [attribute, share] : bonuses)
        if (!attribute.empty() && share != 0)
            lines += ItemManager::get_attri_format_3(attribute, roomRules::wholePercent(share)) + "\n";
    return lines;
}
