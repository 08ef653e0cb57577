/*
 * Turns the numbers of the rob records into texts and into rewards for the cards. The kinds of
 * RobAward are handled twice, in bonusName for the words and in rewardOf for the card, so a new
 * kind needs a case in both. In both an item's number is its id, while for the other kinds it is
 * an amount.
 */
#include "pvp/rob/robRules.h"

#include "core/tables/LanguageConfig.h"
#include "tips/awards/awardRules.h"

namespace {

constexpr int beatenBackText = 381, winsInARowText = 382, goldText = 383, crystalsText = 384, diamondsText = 385;
constexpr int streakBonusText = 386, bonusText = 387;

// An id that the card's record can't hold would show some other item.
int itemIdOr0(int id) {
    // 32767 survives the cast and is kept; 40000 would become -25536, so it gives 0.
    return id == static_cast<std::int16_t>(id) ? id : 0;
}

std::string bonusName(int kind, int number) {
    const std::string amount = std::to_string(number);
    switch (kind) {
    case RobAward::gold: return amount + LanguageConfig::Get(goldText);
    case RobAward::crystals: return amount + LanguageConfig::Get(crystalsText);
    case RobAward::diamonds: return amount + LanguageConfig::Get(diamondsText);
    case RobAward::experience: return amount + "EXP";
    case RobAward::item: return awardLook(AwardType::item, number).name;
    // Trophies and unknown kinds have no name here, which leaves bonusLine with its phrase alone.
    default: return {};
    }
}

} // namespace

std::string robRules::attemptsText(const SCMD1900& overview) {
    // With a1 at 2, a2 at 5 and a3 at 1 this gives "2/4".
    return overview.a1_freeRobNum.toString() + "/" +
           std::to_string(overview.a2_totalRobNum.value - overview.a3_currentRobNum.value);
}

std::string robRules::trophyChange(int change) {
    // The sign is written by hand and the digits come from the absolute value, so -5 gives "-5".
    // Widening to 64 bits comes first, as the lowest int has no positive counterpart in 32.
    return (change > 0 ? "+" : "-") + std::to_string(std::abs(std::int64_t{change}));
}

std::vector<SCMD1299Info> robRules::weeklyRewards(int crystals, const List<SCMD1906NodeGoods>& items,
                                                  const List<SCMD1906NodeMerc>& heroes) {
    std::vector<SCMD1299Info> rewards;
    if (crystals != 0)
        rewards.push_back({AwardType::crystals, 0, crystals});
    for (const SCMD1906NodeGoods& item : items)
        if (item.a_goodsId != 0)
            rewards.push_back({AwardType::item, itemIdOr0(item.a_goodsId), item.b_num.value});
    for (const SCMD1906NodeMerc& hero : heroes)
        if (hero.a_mercCfgId.value != 0)
            rewards.push_back({AwardType::hero, hero.a_mercCfgId.value, hero.b_num.value});
    return rewards;
}

SCMD1299Info robRules::rewardOf(int kind, int number) {
    switch (kind) {
    case RobAward::gold: return {AwardType::gold, 0, number};
    case RobAward::crystals: return {AwardType::crystals, 0, number};
    case RobAward::diamonds: return {AwardType::diamonds, 0, number};
    case RobAward::experience: return {AwardType::teamExperience, 0, number};
    case RobAward::item: return {AwardType::item, itemIdOr0(number), 1};
    // The number is kept, so 12 trophies still show their count beneath the card.
    default: return {0, 0, number};
    }
}

std::string robRules::outcomeLine(const SCMD1903& result) {
    // After a defeat the number of wins isn't mentioned.
    if (result.a_result.value != 1)
        return LanguageConfig::Get(beatenBackText);
    return std::to_string(result.e_winNum) + LanguageConfig::Get(winsInARowText);
}

std::string robRules::bonusLine(const SCMD1903& result) {
    return LanguageConfig::Get(result.e_winNum == winsForStreak ? streakBonusText : bonusText) +
           bonusName(result.f_awardType.value, result.g_awardNum);
}
