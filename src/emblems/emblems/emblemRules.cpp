/*
 * Works out what the next level, rank or star of an emblem costs, and which tip turns the player
 * away. The refusals only read the tables, the bag and the account. Each runs its checks in a
 * fixed order and returns at the first that fails, so the order decides which tip the player sees.
 * `materialFor` joins a row's cost to what the bag holds at that moment, so a `Material` goes
 * stale once the bag changes.
 */
#include "emblems/emblems/emblemRules.h"

#include "core/config/AccountInfo.h"
#include "emblems/emblems/EmblemMgr.h"
#include "engine/base/numbers.h"
#include "items/bag/ItemManager.h"
#include "welfare/WelfareManager.h"

#include <cmath>

namespace {

constexpr double discountFactor = 0.8;

constexpr int tooFewDiamondsText = 244;
constexpr int nothingToStrengthenText = 764, highestLevelText = 1601, levelLimitText = 762;
constexpr int nothingToAdvanceText = 770, highestRankText = 767, tooFewStonesText = 768, noProtectionText = 769;
constexpr int nothingToStarText = 758, lastStarText = 755, levelTooLowText = 756, tooLittleMaterialText = 757;

emblemRules::Material withOwned(int itemId, int needed, int diamondsEach) {
    return {itemId, needed, diamondsEach, ItemManager::getInstance().get_num_by_cfg_id(itemId)};
}

} // namespace

bool emblemRules::isDiscounted() {
    return WelfareManager::getInstance().activityIsBegin(ACTIVITY_STRONG_DISCOUNT);
}

int emblemRules::discounted(int gold) {
    // Rounds up: 101 gold comes to 80.8 and so costs 81.
    return toInt32(std::ceil(gold * discountFactor));
}

int emblemRules::strengthenPrice(const ItemBase& emblem) {
    const ItemCfg* row = ItemManager::getInstance().get_cfg(emblem.cfg_id);
    const int gold = row ? EmblemMgr::getInstance().get_strong_cost(row->type_2, emblem.strong) : 0;
    return isDiscounted() ? discounted(gold) : gold;
}

emblemRules::Material emblemRules::materialFor(const EmblemRankCfg& rank) {
    return withOwned(rank.cost_item, rank.cost_num, rank.cost);
}

emblemRules::Material emblemRules::materialFor(const EmblemUpstarCfg& star) {
    return withOwned(star.stuff_id, star.num, star.cost);
}

int emblemRules::strengthenRefusal(const ItemBase* emblem) {
    if (!emblem)
        return nothingToStrengthenText;
    const EmblemUpstarCfg* star = EmblemMgr::getInstance().get_upstar_cfg(emblem->cfg_id);
    if (!star)
        return 0;
    // The overall cap is tested before the star's own, so an emblem at 300 gets the highest-level
    // tip even if `max_lv` is 300 too.
    return emblem->strong >= highestLevel ? highestLevelText : emblem->strong >= star->max_lv ? levelLimitText : 0;
}

int emblemRules::advanceRefusal(const ItemBase* emblem, bool protects, bool buysMissing) {
    EmblemMgr& model = EmblemMgr::getInstance();
    if (!emblem)
        return nothingToAdvanceText;
    if (!model.get_rank_cfg(emblem->rank + 1))
        return highestRankText;
    const EmblemRankCfg* rank = model.get_rank_cfg(emblem->rank);
    const Material stones = rank ? materialFor(*rank) : Material{};
    if (!stones.isEnough() && !buysMissing)
        return tooFewStonesText;
    // Missing stones are paid for in diamonds alone. With 7 of 10 stones at 20 each, 60 go, and
    // 100 diamonds leave 40.
    const std::int64_t diamondsLeft = AccountInfo::diamond - stones.priceOfMissing();
    if (diamondsLeft < 0)
        return tooFewDiamondsText;
    const int protection = protects && rank ? rank->protect_cost : 0;
    // The protection may draw on crystal as well: 40 diamonds left and 50 crystal cover a cost of
    // 90 but not 91.
    return diamondsLeft + AccountInfo::crystal < protection ? noProtectionText : 0;
}

int emblemRules::upstarRefusal(const ItemBase* emblem, bool buysMissing) {
    if (!emblem)
        return nothingToStarText;
    const EmblemUpstarCfg* star = EmblemMgr::getInstance().get_upstar_cfg(emblem->cfg_id);
    if (!star || star->next_id == 0)
        return lastStarText;
    if (emblem->strong < star->need_lv)
        return levelTooLowText;
    const Material material = materialFor(*star);
    // Without leave to buy, the diamonds play no part in the answer.
    if (!buysMissing)
        return material.isEnough() ? 0 : tooLittleMaterialText;
    return AccountInfo::diamond < material.priceOfMissing() ? tooFewDiamondsText : 0;
}

std::string emblemRules::shortDecimal(double value) {
    // Scales, rounds and scales back: 1.23456 becomes 1235 and then 1.235.
    return numberText(std::round(value * 1000) / 1000);
}
