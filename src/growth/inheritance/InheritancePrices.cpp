/*
 * Prices an inheritance from a table that is sorted once, in the constructor. The lookups share
 * `firstRowFrom` and differ in whether a row above the asked value will do. `total` adds up the
 * ticked parts, and it uses the same two comparisons of star and breakthroughs that tell which of
 * the heroes is the better.
 */
#include "growth/inheritance/InheritancePrices.h"

#include <algorithm>

namespace {

constexpr int stepsPerStar = 10; // a star and a count within it make one number

} // namespace

bool InheritancePair::passesStar() const {
    // The star decides, and the state counts between equal stars: 4 with 0 beats 3 with 2. Equal
    // pairs do not pass.
    return areElite() && std::pair(giver.kind.star, giver.kind.state) > std::pair(heir.kind.star, heir.kind.state);
}

bool InheritancePair::passesBreakthroughs() const {
    return areElite() && std::pair(giver.kind.star, giver.hero.tupoNum) > std::pair(heir.kind.star, heir.hero.tupoNum);
}

InheritancePrices::InheritancePrices(std::vector<YLDeliverCfg> table) : rows(std::move(table)) {
    // `firstRowFrom` takes the first match, which is the nearest threshold only in ascending
    // order. Among equal numbers the table's earlier row stays first.
    std::ranges::stable_sort(rows, {}, &YLDeliverCfg::num);
}

const YLDeliverCfg* InheritancePrices::firstRowFrom(int type, int num) const {
    // With thresholds 10, 20 and 30, a value of 15 finds the row of 20, and 31 finds none and so
    // costs 0.
    const auto found = std::ranges::find_if(rows, [&](const auto& row) { return row.id == type && row.num >= num; });
    return found == rows.end() ? nullptr : &*found;
}

int InheritancePrices::getCostNum(int type, int num) const {
    const YLDeliverCfg* row = firstRowFrom(type, num);
    return row ? row->item_num : 0;
}

int InheritancePrices::getTalentCostNum(int type, int num) const {
    const YLDeliverCfg* row = firstRowFrom(type, num);
    // With rows 3 and 5, a value of 4 finds row 5, which does not match, so the price is 0.
    return row && row->num == num ? row->item_num : 0;
}

int InheritancePrices::total(const InheritancePair& pair, InheritedParts parts) const {
    const auto& [heir, giver] = pair;
    int sum = 0;
    if (parts[InheritedPart::level]) {
        if (giver.hero.mercLv > 1)
            sum += getCostNum(YLDeliverCfg::level, giver.hero.mercLv);
        // Star 4 with state 2 is looked up as 42.
        if (pair.passesStar())
            sum += getCostNum(YLDeliverCfg::star, giver.kind.star * stepsPerStar + giver.kind.state);
        if (pair.passesBreakthroughs())
            sum += getCostNum(YLDeliverCfg::breakthroughs, giver.kind.star * stepsPerStar + giver.hero.tupoNum);
    }
    if (parts[InheritedPart::ultimate])
        sum += getCostNum(YLDeliverCfg::ultimate, 1);
    if (parts[InheritedPart::leaderSkill])
        sum += getCostNum(YLDeliverCfg::leaderSkill, 1);
    if (parts[InheritedPart::talents])
        sum += getTalentCostNum(YLDeliverCfg::talents, std::max(heir.talentLevel, giver.talentLevel));
    if (parts[InheritedPart::advance])
        sum += getCostNum(YLDeliverCfg::advance, giver.hero.advanLv);
    if (parts[InheritedPart::awakening])
        sum += getTalentCostNum(YLDeliverCfg::awakening, std::max(heir.awakeningLevel, giver.awakeningLevel));
    return sum;
}

int InheritancePrices::getCostItemCfg() const {
    const auto found =
        std::ranges::find_if(rows, [](const auto& row) { return row.id == YLDeliverCfg::level && row.item_id != 0; });
    return found == rows.end() ? 0 : found->item_id;
}
