/*
 * Decides what a result shows and what its fight type brings, without touching the window.
 * `ruleOf` looks the type up in `rules`, and `goodsOf` and `scoreOf` both depend on it: for a type
 * with a score, the score item is left out of the goods and returned as a figure instead. Bar
 * width and reward position are plain arithmetic on the values passed in.
 */
#include "stages/result/resultRules.h"

#include "engine/base/saturated.h"
#include "guild/battle/GuildBattleCtrl.h"
#include "pages/ShowContentEvent.h"
#include "pvp/team/PvpTeamOverServerCtr.h"
#include "pvp/team/PvpTeamOverServerMgr.h"
#include "towers/hall/YingLingDianMgr.h"

#include <algorithm>

namespace {

constexpr int goldItem = 530, crystalItem = 531, scoreItem = 30000;

void openGemTower() {
    ShowContentEvent::send(ContentType::TYPE_GEM_COPY, PopKey::GEM_COPY);
}

void leaveGuildBattle() {
    GuildBattleCtrl::getInstance().send_leave_battle();
}

void leaveHeroHall() {
    if (YingLingDianMgr::getInstance().selectOneOrTwo == YingLingDianMgr::SINGLE)
        ShowContentEvent::send(ContentType::TYPE_GEM_COPY_ENNEMY, PopKey::YLD_COPY_ENEMY);
}

void openBossTower() {
    ShowContentEvent::send(ContentType::TYPE_2, PopKey::COPY_SIGN_TOWER);
}

void leaveRoomBattle() {
    PvpTeamOverServerMgr& room = PvpTeamOverServerMgr::getInstance();
    // The flag is cleared whoever leaves, so one ready mark starts at most one fight, and only the
    // captain starts it.
    if (std::exchange(room.isHasReady, false) && room.isCaptain())
        PvpTeamOverServerCtr::getInstance().toFight();
}

constexpr FightRule anyOther{.reopensCopies = true};
// Types 4, 7 and 11 set nothing but still need their rows: without them they would fall to
// `anyOther` and take on its `reopensCopies`.
constexpr FightRule rules[] = {
    {.fightType = 1, .reopensCopies = true, .advisesAfterLoss = true},
    {.fightType = 3, .advisesAfterLoss = true},
    {.fightType = 4},
    {.fightType = 5, .onLeaving = openGemTower},
    {.fightType = 6, .closesAfter = 8000, .onLeaving = leaveGuildBattle},
    {.fightType = 7},
    {.fightType = 9, .onLeaving = leaveHeroHall},
    {.fightType = 11},
    {.fightType = 13, .onLeaving = openBossTower},
    {.fightType = 14, .hasScore = true, .onLeaving = leaveRoomBattle},
};

std::vector<IdAndCount> entriesOf(const List<SCMD2003AwardGet>& awards) {
    std::vector<IdAndCount> entries;
    std::ranges::transform(awards, std::back_inserter(entries), &SCMD2003AwardGet::getObject);
    return entries;
}

} // namespace

const FightRule& resultRules::ruleOf(const SCMD2003& result) {
    const auto found = std::ranges::find(rules, result.a_fightType.value, &FightRule::fightType);
    return found != std::end(rules) ? *found : anyOther;
}

std::vector<IdAndCount> resultRules::heroesOf(const SCMD2003& result) {
    return entriesOf(result.j_yl);
}

std::vector<IdAndCount> resultRules::goodsOf(const SCMD2003& result) {
    std::vector<IdAndCount> goods = entriesOf(result.k_goods);
    if (ruleOf(result).hasScore)
        std::erase_if(goods, [](const IdAndCount& entry) { return entry.id == scoreItem; });
    if (result.e_gold > 0)
        goods.push_back({goldItem, saturated(result.e_gold)});
    if (result.g_crystal > 0)
        goods.push_back({crystalItem, saturated(result.g_crystal)});
    return goods;
}

std::optional<int> resultRules::scoreOf(const SCMD2003& result) {
    if (!ruleOf(result).hasScore)
        return std::nullopt;
    // A type with a score but no score item gives 0, not an absent score. Of several such items
    // the last counts; they are not added up.
    int score = 0;
    for (const SCMD2003AwardGet& entry : result.k_goods)
        if (entry.a_cfgId.value == scoreItem)
            score = entry.b_num;
    return score;
}

double resultRules::barWidth(std::uint32_t experience, std::uint32_t needed) {
    constexpr double least = 5, full = 180;
    // `full` is a double, so the product neither wraps nor loses its fraction. 250 of 1000 gives
    // 45; 1 of 1000 would give 0.18 and is raised to 5; more than needed stops at 180.
    return experience == 0 || needed == 0 ? 0 : std::clamp(full * experience / needed, least, full);
}

int resultRules::rewardsTop(std::size_t levelUps) {
    constexpr int usual = 415, headingAndTwoRows = 70, row = 30;
    if (levelUps == 0)
        return usual;
    // One level-up takes the height of two: 415 + 70 = 485. Three give 515, and six or more give
    // 605, as no further rows are listed.
    return usual + headingAndTwoRows +
           row * (static_cast<int>(std::clamp<std::size_t>(levelUps, 2, listedLevelUps)) - 2);
}
