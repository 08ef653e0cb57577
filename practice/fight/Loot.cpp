/*
 * Adds up what a run wins: monsters' gold and experience after a won fight, findings along the way
 * and drops at the end. The chances come from the caller's Dice, so the order of the calls decides
 * the result.
 */
#include "practice/fight/Loot.h"

#include "battle/run/StepEventInfo.h"
#include "practice/stageTables.h"

#include <utility>

namespace fight {

namespace {

constexpr int goodsChance = 35, heroChance = 5;
constexpr int goldOfGathering = 20, goldOfBox = 150, experienceOfGathering = 5; // for each level of the place

} // namespace

void Loot::addMonsters(int groupId, int percent) {
    for (const MonsterVo* monster : stageTables::monstersOf(groupId)) {
        gold += monster->gold * percent / 100;
        experience += monster->exp * percent / 100;
    }
}

void Loot::addDrops(int copyId, Dice& dice) {
    const CopyDrops drops = stageTables::dropsOf(copyId);
    bool isFirst = true;
    // The first item passes without a roll, so it uses up no draw.
    for (const int item : drops.goodsIds())
        if (std::exchange(isFirst, false) || dice.percent(goodsChance))
            ++goods[item];
    for (const int hero : drops.mercIds())
        if (dice.percent(heroChance))
            ++heroes[hero];
}

SCMD20000Event Loot::gather(const Collection& place, Dice& dice) {
    const bool isBox = place.type == Collection::BOX;
    SCMD20000Event event;
    event.b_type = isBox ? StepEventInfo::TYPE_OPENBOX : StepEventInfo::TYPE_CAIJI;
    event.c_key = static_cast<std::uint32_t>(place.id2);

    // A box at level 10 with a roll of 110 gives 10 * 150 * 110 / 100 = 1,650 coins.
    const int coins = place.lev * (isBox ? goldOfBox : goldOfGathering) * dice.between(80, 120) / 100;
    gold += coins;
    event.d_gain.push_back({StepGain::GOLD, coins});

    const std::vector<int> items = stageTables::dropsOf(place.id).goodsIds();
    // A box gives the last item of its row for sure, other places the first one half the time.
    // Whoever gets no item gets experience instead, 50 at level 10.
    if (!items.empty() && (isBox || dice.oneIn(2))) {
        const int item = isBox ? items.back() : items.front();
        ++goods[item];
        event.e_goods.push_back({item, 1});
    } else {
        experience += place.lev * experienceOfGathering;
        event.d_gain.push_back({StepGain::EXP, place.lev * experienceOfGathering});
    }
    return event;
}

} // namespace fight
