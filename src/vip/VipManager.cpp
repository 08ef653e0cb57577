/*
 * Keeps the player's VIP standing and gift packs and answers questions about them. Requests only
 * send; the answers arrive later in onStanding and onPacks, which store the data first and then
 * notify. Questions about the player's own privileges read what the server sent, while those about
 * a given level read the table. The daily power and the power cap join the two, as they look up
 * the player's current level in the table.
 */
#include "vip/VipManager.h"

#include "boot/channel/PlatformSDK.h"
#include "core/config/PlatformName.h"
#include "core/notify/GameDispatcher.h"
#include "core/notify/notifications.h"
#include "core/tables/XMLParser.h"
#include "engine/base/findIn.h"
#include "net/CustomSocket.h"

#include <algorithm>

using namespace VIPTypeDefine;

VipManager::VipManager() : levels([] { return XMLParser::parseItemToArray<VipLevelVo>({"vip_level.xml", "item"}); }) {
    _Socket.addCmdListener(500, {this, &VipManager::onStanding});
    _Socket.addCmdListener(501, {this, &VipManager::onPacks});
    _Socket.addCmdListener(504, {this, &VipManager::onContactPrompt});
}

void VipManager::requstVipInfo() {
    send(500);
    // An empty list counts as unknown, so it is asked for again with each call.
    if (packs.empty())
        send(501);
}

void VipManager::renewVipInfo() {
    send(500);
    send(501);
}

void VipManager::reqSaveHighVIPInfo(std::string_view qq, std::string_view tel) {
    send(503, CCMD503{std::string(qq), std::string(tel)});
}

// Each new link asks again. The same answer is no news, at which many a page would ask its own questions.
void VipManager::onStanding(const SCMD500& record) {
    if (standing == record)
        return;
    // Must be worked out before the new record is stored, while vipLev() still gives the old
    // level. The first record is no rise: otherwise a login at level 5 would pass for a climb from
    // 0.
    const bool hasRisen = standing && record.a_vipLev.value > vipLev();
    standing = record;
    for (const SCMDVIPPrivilege& entry : record.d_curPrivilege)
        currentPrivileges[entry.a_type.value] = {true, entry.a_type.value, entry.b_limit, entry.c_gone};
    // What is used up stays at its default of 0 for the next level.
    for (const SCMDNEXTVIPPrivilege& entry : record.e_nextPrivilege)
        nextPrivileges[entry.a_type.value] = {false, entry.a_type.value, entry.b_limit};
    // Sent once the record and both maps are up to date, so that listeners read the new values. A
    // rise sends this one first and then its own.
    GameDispatcher::sendNotify(MGEvents::EVENT_VIP_CHANGE);
    if (hasRisen)
        GameDispatcher::sendNotify(MGEvents::EVENT_VIP_LEV_CHANGE);
}

void VipManager::onPacks(const SCMD501& record) {
    packs = record.a_awards;
    GameDispatcher::sendNotify(MGEvents::EVENT_VIP_NEXT_AWARD_CHANGE);
}

void VipManager::onContactPrompt() {
    if (!PlatformName::isOverseas(PlatformSDK::PLATFORM_NAME))
        GameDispatcher::sendNotify(MGEvents::EVENT_VIP_MEMBER_RECORD);
}

// Tells apart no record yet, which gives nothing, and a code that no record has named, which gives
// a default entry. The type in that entry is 0 and not the code asked for.
std::optional<VIPPrivilege> VipManager::lookUp(const Privileges& privileges, int type) const {
    if (!standing)
        return std::nullopt;
    const VIPPrivilege* known = findIn(privileges, type);
    return known ? *known : VIPPrivilege{};
}

std::optional<VIPPrivilege> VipManager::getCurPrivilegeByType(int type) const {
    return lookUp(currentPrivileges, type);
}

std::optional<VIPPrivilege> VipManager::getNextPrivilegeByType(int type) const {
    return lookUp(nextPrivileges, type);
}

std::optional<int> VipManager::privilegeLimit(int type) const {
    const std::optional<VIPPrivilege> privilege = getCurPrivilegeByType(type);
    // Callers must keep the two cases apart: nothing means that the standing is not known yet, 0
    // is a limit.
    return privilege ? std::optional(privilege->limit) : std::nullopt;
}

// Reads the last record itself and not the map: for a code that this record lacks it gives 0,
// while getCurPrivilegeByType may still hold an earlier count.
int VipManager::getHasGoneByYpe(int type) const {
    if (standing)
        for (const SCMDVIPPrivilege& entry : standing->d_curPrivilege)
            if (entry.a_type.value == type)
                return entry.c_gone;
    return 0;
}

std::vector<SCMDVIPAWARD> VipManager::unBuyVipAwards() const {
    std::vector<SCMDVIPAWARD> onSale;
    std::ranges::copy_if(packs, std::back_inserter(onSale), &SCMDVIPAWARD::isOnSale);
    return onSale;
}

const SCMDVIPAWARD* VipManager::getVipAwardsById(int level) const {
    const auto found = std::ranges::find(packs, level, [](const SCMDVIPAWARD& pack) { return pack.d_lev.value; });
    return found == packs.end() ? nullptr : &*found;
}

std::vector<const VipLevelVo*> VipManager::getVipLevelsArr() const {
    std::vector<const VipLevelVo*> rows;
    // Starts at 1 to pass over level 0 and ends at the first level outside the table. Until the
    // packs have come the result is empty, as no level then has a pack.
    for (int level = 1; const VipLevelVo* row = getVipLevelById(level); ++level)
        if (const SCMDVIPAWARD* pack = getVipAwardsById(row->id); pack && pack->isOnSale())
            rows.push_back(row);
    return rows;
}

const VipLevelVo* VipManager::getVipLevelById(int level) const {
    // The level serves directly as the index and the row's id is not compared, so the rows must
    // start at level 0 and leave no gap.
    return level >= 0 && level < std::ssize(*levels) ? &(*levels)[level] : nullptr;
}

std::string VipManager::getVipTitleStr(int level) const {
    const VipLevelVo* row = getVipLevelById(level);
    return row ? row->vipTitle : "";
}

// Gives 0 both for a level outside the table and for a code without a column.
int VipManager::tableLimit(int level, int type) const {
    const VipLevelVo* row = getVipLevelById(level);
    return row ? row->limitOf(type) : 0;
}

int VipManager::getDailyAwardPower() const {
    // Before the first record the level is 0, so row 0 answers.
    return tableLimit(vipLev(), FREE_POWER_TYPE);
}

int VipManager::getMaxPowerLimit() const {
    return tableLimit(vipLev(), POWER_LIMIT_2_TYPE);
}

int VipManager::getYLExchangeNumById(int level) const {
    // Level 15 reads row 12. Without the cap, a level past the table's end would find no row and
    // give 0.
    return tableLimit(std::min(level, VipLevelVo::HIGHEST_LEVEL), VIP_PRIVILEGE_YINGLING_EXHANGE);
}

int VipManager::getTalentNumById(int level) const {
    return tableLimit(std::min(level, VipLevelVo::HIGHEST_LEVEL), VIP_PRIVILEGE_SKILL_TALENT);
}

const VipLevelVo* VipManager::getNextVipVo(int level) const {
    // Without this, level -1 would count as allowing 0 trainings and the search would begin at row
    // 0.
    if (level < 0)
        return nullptr;
    const int allowed = getTalentNumById(level);
    // Passes over rows that allow no more than now: if level 3 allows 2, levels 4 and 5 also 2 and
    // level 6 allows 3, the result is row 6. The end of the table ends the search.
    for (int higher = std::min(level, VipLevelVo::HIGHEST_LEVEL) + 1; const VipLevelVo* row = getVipLevelById(higher);
         ++higher)
        if (row->talentNum > allowed)
            return row;
    return nullptr;
}
