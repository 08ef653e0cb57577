/*
 * Decides whether a hero may join the line-up, from the roster, the account level and the cost
 * cap. `refusal` picks one of three rule sets by the picker's mode and returns the first reason
 * found; `check` turns that reason into a tip. An id that the roster doesn't know gives no reason,
 * so it is let through.
 */
#include "heroes/lineup/YLCheckHelper.h"

#include "core/config/AccountInfo.h"
#include "core/tables/LanguageConfig.h"
#include "heroes/lineup/YLChuzhanManager.h"
#include "heroes/lineup/YLMateCtrl.h"
#include "heroes/picker/YLSelectInstance.h"
#include "heroes/roster/YLStartManager.h"
#include "tips/warn.h"

namespace {

using Refusal = std::optional<std::string>;

constexpr int matesFullText = 113, slotClosedText = 1204, mateTwinText = 119;
constexpr int captainTooDearText = 114, captainTwinText = 115, memberTooDearText = 116, memberTwinText = 117;

// Adds the newcomer to a copy of the team. Reaching the cap is allowed: with a cap of 50, a total
// of 50 gives false and 51 gives true.
bool passesTheCap(std::vector<MercBaseInfo> team, const MercBaseInfo& newcomer) {
    team.push_back(newcomer);
    return costOf(team) > YLChuzhanManager::getInstance().get_cost_by_lv(AccountInfo::level);
}

Refusal twinInLineUp(const MercBaseInfo& hero, int textId) {
    YLStartManager& roster = YLStartManager::getInstance();
    const int twin = roster.checkChuZhan(hero.mercCfgId);
    return twin ? Refusal(LanguageConfig::Get(textId) + roster.getMercInitCfgVo(twin)->name) : std::nullopt;
}

// The present captain is left out of the sum, since the new one takes his place. A hero already in
// the battle team isn't tested for cost, and only one from the bench is tested for a twin.
Refusal asCaptain(const MercBaseInfo& hero) {
    std::vector<MercBaseInfo> members = YLStartManager::getInstance().getTeamMember(MercBaseInfo::BATTLE_TEAM);
    std::erase_if(members, [](const MercBaseInfo& member) { return member.pos == MercBaseInfo::CAPTAIN_POS; });
    if (hero.isChuZhan != MercBaseInfo::BATTLE_TEAM && passesTheCap(members, hero))
        return LanguageConfig::Get(captainTooDearText);
    return hero.isChuZhan == MercBaseInfo::BENCH ? twinInLineUp(hero, captainTwinText) : std::nullopt;
}

Refusal asMember(const MercBaseInfo& hero) {
    if (passesTheCap(YLStartManager::getInstance().getTeamMember(MercBaseInfo::BATTLE_TEAM), hero))
        return LanguageConfig::Get(memberTooDearText);
    return hero.isChuZhan == MercBaseInfo::BENCH ? twinInLineUp(hero, memberTwinText) : std::nullopt;
}

Refusal asMate(const MercBaseInfo& hero) {
    const int mates = static_cast<int>(YLStartManager::getInstance().getTeamMember(MercBaseInfo::MATES).size());
    if (mates >= YLMateCtrl::SLOTS)
        return LanguageConfig::Get(matesFullText);
    // `mates + 1` is the slot that the newcomer would fill: with 2 mates, slot 3 must be open at
    // the account's level. A slot without a row counts as open.
    if (const YLMateCfg* slot = YLMateCtrl::getInstance().getCfg(mates + 1); slot && slot->lv > AccountInfo::level)
        return LanguageConfig::Get(slotClosedText);
    return twinInLineUp(hero, mateTwinText);
}

} // namespace

std::optional<std::string> YLCheckHelper::refusal(int mode, int mercId) {
    const MercBaseInfo* hero = YLStartManager::getInstance().getBaseInfoByMercId(mercId);
    if (!hero)
        return std::nullopt;
    switch (mode) {
    case YLSelectInstance::MERC_SELECT_MAIN: return asCaptain(*hero);
    case YLSelectInstance::MERC_SELECT_SUB: return asMember(*hero);
    case YLSelectInstance::MERC_SELECT_MATE: return asMate(*hero);
    default: return std::nullopt;
    }
}

bool YLCheckHelper::check(int mode, int mercId, bool select) {
    const Refusal reason = select ? refusal(mode, mercId) : std::nullopt;
    if (reason)
        warn(*reason);
    return !reason;
}
