/*
 * Ties the controls around the grid to a tap action and a condition for being shown. The
 * conditions ask the feature managers at the moment of the call and store no result here. Two of
 * the functions also write to `GuildBattleMgr`, whose flags carry the state of the guild battle
 * icon from one call to the next. Most other taps go straight to a page or a notification through
 * the `jumps` templates.
 */
#include "home/mainpage/pageIcons.h"

#include "core/config/AccountInfo.h"
#include "core/notify/GuildEvent.h"
#include "core/tables/EntryMgr.h"
#include "guild/battle/GuildBattleMgr.h"
#include "home/mainpage/jumps.h"
#include "pages/ContentType.h"
#include "pages/MainpageEvent.h"
#include "races/shops/SmShopMgr.h"
#include "raids/discovered/BossAttackManager.h"
#include "raids/guild/GuildBossManager.h"
#include "raids/world/AirBossManager.h"
#include "recharge/invest/InvestPlanMgr.h"
#include "welfare/WelfareManager.h"
#include "welfare/activeness/ActiveRewardMgr.h"
#include "welfare/activityRules.h"
#include "welfare/box/WelfareBoxManager.h"

#include <algorithm>

namespace {

constexpr int rankingsGate = 8;
constexpr int activenessLevelValue = 115;
constexpr int investActivity = 47;
constexpr int firstChargeActivities[] = {32, 14};

bool hasParcels() {
    return !WelfareBoxManager::getInstance().isEmpty();
}

// The parcels take its place.
bool offersFirstCharge() {
    // The list is kept in a local so that the search and `end()` use the same vector. One match is
    // enough: open types 5 and 14 give true, 5 and 47 give false.
    const std::vector<int> open = WelfareManager::getInstance().getHDOpenType();
    return !hasParcels() && WelfareManager::getInstance()._is_first_charge &&
           std::ranges::find_first_of(open, firstChargeActivities) != open.end();
}

bool hasDiscoveredBoss() {
    return BossAttackManager::getInstance().bossNum() > 0;
}

bool isWorldBossOpen() {
    return AirBossManager::getInstance().isOpen();
}

bool isGuildBossOpen() {
    return GuildBossManager::getInstance().isHasBossFight();
}

// It outlasts the fight, until the player has seen how that ended.
bool isGuildBattleNews() {
    // This query also writes. Asked during a fight, it clears `_hasViewResult`, so the icon stays
    // after the fight until that flag is set again. Without a call during the fight, the flag
    // would keep its value from before.
    GuildBattleMgr& battle = GuildBattleMgr::getInstance();
    if (battle.IsFightOPen())
        battle._hasViewResult = false;
    return !battle._hasViewResult;
}

bool isMysteryShopOpen() {
    return !SmShopMgr::getInstance().goods().empty();
}

// Either is enough, so a player who has a plan keeps the icon after the activity has gone from the
// list.
bool offersInvestment() {
    return WelfareManager::getInstance().getHDByType(investActivity) || InvestPlanMgr::getInstance().ishasPlan();
}

bool hasInvestmentReward() {
    return InvestPlanMgr::getInstance().isHasReward();
}

// The least level comes from the system table, not from this constant, which is just the key of
// the entry. A reward below that level lights no dot.
bool hasActivenessReward() {
    return ActiveRewardMgr::getInstance().getActiveCanGetNum() > 0 &&
           AccountInfo::level >= EntryMgr::getInstance().getSysInt(activenessLevelValue);
}

// This icon has no condition for being shown, so the gate is tested at the tap, and a closed gate
// sends no page.
void openRankings() {
    if (EntryMgr::getInstance().checkOpenAndShowTip(rankingsGate))
        ShowContentEvent::send(ContentType::TYPE_RANK, PopKey::UI_RANK_FP);
}

// During a fight the first tap finds `_hasViewRule` false, sets it and leads to the enter page;
// later taps find it true and go straight to the main page. Outside a fight the flag is left
// alone.
void openGuildBattle() {
    GuildBattleMgr& battle = GuildBattleMgr::getInstance();
    if (!battle.IsFightOPen())
        GameDispatcher::sendNotify(GuildBattleInstance::SHOW_GUILD_BATTLE_END);
    else if (std::exchange<bool>(battle._hasViewRule, true))
        ShowContentEvent::send(ContentType::TYPE_GUILD_BATTLE_MAIN, PopKey::UI_GUILD_BATTLE_MAIN);
    else
        ShowContentEvent::send(ContentType::TYPE_GUILD_BATTLE_ENTER, PopKey::UI_GUILD_BATTLE_ENTER);
}

using namespace ContentType;
using namespace jumps;

// The parcel box and the first-charge icon are never both due, because `offersFirstCharge` tests
// `hasParcels` first. Rows with a null action are dots that just mark the icon listed before them.
constexpr PageIcon icons[] = {
    {"_N_bitmapex_letter", page<TYPE_MAIL>},
    {"_N_cvs_new_mail", page<TYPE_MAIL>}, // the mail itself shows and hides it
    {"_N_bitmapex_box", panel<PopKey::WELFARE_BOX>, hasParcels},
    {"_N_bitmapex_sc", page<TYPE_HAPPY_DOUBLE_CHARGE, PopKey::UI_DOUBLE_CHARGE>, offersFirstCharge},
    {"_N_bitmapex_lc", page<TYPE_HAPPY_CHARGE>, activityRules::isHasDiamondActivity},
    {"_N_bitmapex_boss", page<TYPE_2, PopKey::BOSSATTACK_VIEW>, hasDiscoveredBoss},
    {"_N_bitmapex_sjboss", page<TYPE_2, PopKey::AIR_BOSS>, isWorldBossOpen},
    {"_N_bitmapex_ghboss", page<TYPE_GUILD_BOSS, PopKey::GUILD_BOSS>, isGuildBossOpen},
    {"_N_bitmapex_ghzc", openGuildBattle, isGuildBattleNews},
    {"_N_btn_callhelp", notification<GuildEvent::SHOW_HJYB>},
    {"_N_bitmapex_hyd", page<TYPE_6, PopKey::ACTIVE_REWARD>},
    {"_N_cvs_new_hyd", nullptr, hasActivenessReward},
    {"_N_bitmap_invest", page<TYPE_INVEST_PLAN>, offersInvestment},
    {"_N_cvs_new_invest", nullptr, hasInvestmentReward},
    {"mainpage_icon_achieve", page<TYPE_CHENGJIU>},
    {"_N_bitmapex_rank", openRankings},
    {"_N_bitmapex_smshop", page<TYPE_SM_SHOP>, isMysteryShopOpen},
    {"_N_bitmapex_zr", notification<MainpageEvent::ZHENG_RONG_SELCT>},
};

} // namespace

std::span<const PageIcon> pageIcons::all() {
    return icons;
}
