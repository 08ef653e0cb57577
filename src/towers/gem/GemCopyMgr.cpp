/*
 * Answers questions about the gem tower and the exploration from the server's last records, and
 * keeps the player's choice of heroes. The stored choice may hold heroes that can't go any more,
 * so readers take it through `CurSelects`, which filters it by the present team and those used up.
 */
#include "towers/gem/GemCopyMgr.h"

#include "core/tables/EntryMgr.h"
#include "core/tables/XMLParser.h"
#include "core/time/TimeMgr.h"
#include "heroes/picker/YLSortHelper.h"
#include "heroes/roster/YLStartManager.h"

#include <algorithm>

namespace {

constexpr int exploreLeadValue = 156;

std::vector<MercBaseInfo> battleTeam() {
    return YLStartManager::getInstance().getTeamMember(MercBaseInfo::BATTLE_TEAM);
}

} // namespace

GemCopyMgr::GemCopyMgr() : floors([] { return XMLParser::parseItemToArray<GemCopyVo>("copy_gem.xml"); }) {}

const GemCopyVo* GemCopyMgr::floorAt(int bigFloor, int smallFloor) const {
    for (const GemCopyVo& floor : *floors)
        if (floor.bigbout == bigFloor && floor.smallbout == smallFloor)
            return &floor;
    return nullptr;
}

bool GemCopyMgr::isPaichu(int mercId) const {
    return std::ranges::count(state.c_paichu, mercId, &SCMD2300Merc::a_mercId) > 0;
}

std::vector<MercBaseInfo> GemCopyMgr::mercArr() const {
    std::vector<MercBaseInfo> heroes = YLSortHelper::sorted(battleTeam());
    // Stable, so both groups keep their sorted order: A B C D with B and D used up gives B D A C.
    std::ranges::stable_partition(heroes, [this](const MercBaseInfo& hero) { return isPaichu(hero.mercId); });
    return heroes;
}

std::vector<int> GemCopyMgr::CurSelects() const {
    const std::vector<MercBaseInfo> team = battleTeam();
    std::vector<int> ids = chosen;
    std::erase_if(ids,
                  [&](int id) { return isPaichu(id) || std::ranges::count(team, id, &MercBaseInfo::mercId) == 0; });
    return ids;
}

bool GemCopyMgr::isSelected(int mercId) const {
    return std::ranges::count(CurSelects(), mercId) > 0;
}

bool GemCopyMgr::selectMerc(int mercId) {
    chosen = CurSelects(); // one that came back to the team later would be one too many
    const GemCopyVo* floor = curGemCopyVo();
    // `chosen` has just been cleaned, so heroes that can't go take up no place in the count.
    if (!floor || isPaichu(mercId) || isSelected(mercId) || std::ssize(chosen) >= floor->mercNum)
        return false;
    chosen.push_back(mercId);
    return true;
}

void GemCopyMgr::clearCurSelectes() {
    chosen.clear();
    // Without this the same floor with the same heroes would count as offered already, and nobody
    // would be chosen anew.
    lastOffer.reset();
}

void GemCopyMgr::chooseAllIfTheyFit() {
    std::vector<int> fresh;
    for (const MercBaseInfo& hero : mercArr())
        if (!isPaichu(hero.mercId))
            fresh.push_back(hero.mercId);
    // The ids go into a set: another order of the same heroes is no new offer.
    const Offer offer{curGemCopyVo(), {fresh.begin(), fresh.end()}};
    if (!offer.floor || lastOffer == offer)
        return;
    lastOffer = offer;
    // The offer is noted even if they don't fit. With room for 5, four heroes are all chosen; with
    // six, the earlier choice stays.
    if (std::ssize(fresh) <= offer.floor->mercNum)
        chosen = fresh;
}

bool GemCopyMgr::isAutoOver() const {
    return exploreRules::isOver(exploration, TimeMgr::getInstance().serverTime());
}

AutoInfo GemCopyMgr::CurrentAutoInfo() const {
    return exploreRules::progressOf(exploration, TimeMgr::getInstance().serverTime(),
                                    EntryMgr::getInstance().getSysInt(exploreLeadValue));
}
