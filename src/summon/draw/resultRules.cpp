/*
 * Turns the server's answer to a summon into the cells that the result page shows. Each entry is
 * looked up as a hero or an item, marked if it is a bonus and repeated by its count, and the whole
 * list is then sorted. An unknown id gives a default cell and is not dropped.
 */
#include "summon/draw/resultRules.h"

#include "core/assets/heroPictures.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemManager.h"
#include "items/materials/YLCailiaoMgr.h"

#include <algorithm>

namespace {

constexpr int heroEntry = 1, starsOfGradeZero = 5;

Summoned heroCell(int cfgId) {
    const MercInitCfgVo* kind = YLStartManager::getInstance().getMercInitCfgVo(cfgId);
    if (!kind)
        return {};
    return {.name = kind->name,
            .picture = heroPictures::head(kind->resId),
            .rank = kind->rank,
            .star = kind->star,
            .cost = kind->cost,
            .career = kind->zhuanzhi,
            .hero = cfgId};
}

Summoned itemCell(int cfgId) {
    const ItemCfg* item = ItemManager::getInstance().get_cfg(cfgId);
    if (!item)
        return {};
    // A fragment carries the id of its hero, so that a tap can open him; other items keep 0.
    const MercStuff1Vo* fragment = YLCailiaoMgr::getInstance().fragmentOf(cfgId);
    return {.name = item->name,
            .picture = item->IconPath(),
            .star = item->quality,
            .career = item->career,
            .hero = fragment ? fragment->merc_id : 0};
}

} // namespace

std::vector<Summoned> resultRules::cellsOf(const SCMD1514& result) {
    std::vector<Summoned> cells;
    for (const SCMD1514Info& entry : result.a_mercList) {
        Summoned cell = entry.a_type.value == heroEntry ? heroCell(entry.b_cfgId.value) : itemCell(entry.b_cfgId.value);
        cell.isBonus = entry.d_flag.value != 0;
        // The clamp adds nothing for a negative count and holds the total at mostCells: with 990
        // cells there, a count of 25 adds 10.
        cells.insert(cells.end(), std::clamp(entry.c_num, 0, mostCells - static_cast<int>(cells.size())), cell);
    }
    // Rank decides first, then stars, then cost, and equals keep the server's order. Items have
    // rank 0, so they come after each hero of a higher rank.
    std::ranges::stable_sort(cells, std::greater(),
                             [](const Summoned& cell) { return std::tuple(cell.rank, starsOf(cell), cell.cost); });
    return cells;
}

int resultRules::starsOf(const Summoned& cell) {
    return cell.star == 0 ? starsOfGradeZero : cell.star;
}
