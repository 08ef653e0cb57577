/*
 * Makes one fighter for each item and finds it again by way of the item that shows a unit. The
 * heroes go in first, so an index in their row is also an index in all, and placeRows relies on
 * that.
 */
#include "battle/effects/Fighters.h"

#include <algorithm>

namespace {

constexpr std::size_t teamPlaces = 5;
constexpr int auraPlaces = 10;
constexpr double teamY = 772.55, matesY = 568.1, auraGroundY = 694, auraCaptionY = 717, auraY = 698;
constexpr double skillBarRoom = 125;

} // namespace

Fighters::Fighters(const BaseView& screen, const UnitItems& items, Sprite& nameLayer) : screen(screen), items(items) {
    const auto addRow = [&](const UnitItems::Row& row, int sign) {
        // A deque leaves its elements where they are as it grows, so their addresses stay good.
        for (const auto& item : row.items)
            all.emplace_back(screen, *item, sign, item == row.items.front(), nameLayer);
    };
    addRow(items.heroes(), Fighter::HERO_ROW);
    addRow(items.monsters(), Fighter::MONSTER_ROW);
}

Fighter* Fighters::find(int battleId) {
    const UnitItem* item = items.heroes().find(battleId);
    if (!item)
        item = items.monsters().find(battleId);
    // A null item equals no fighter's address, so an unknown id ends in null.
    const auto found = std::ranges::find(all, item, [](const Fighter& fighter) { return &fighter.item; });
    return found != all.end() ? &*found : nullptr;
}

void Fighters::placeRows(bool aboveSkillBar) {
    const double lift = aboveSkillBar ? skillBarRoom : 0;
    // Heroes 0 to 4 go to y 772.55 and the others to 568.1, or to 647.55 and 443.1 above the skill
    // bar. The base is moved, not just the sprite, so that later motions return to the new place.
    for (std::size_t i = 0; i < items.heroes().items.size(); ++i)
        all[i].motion.setBase({all[i].motion.base().x, (i < teamPlaces ? teamY : matesY) - lift});
    screen.q("_N_canvas_ghbg_1")->setY(auraGroundY - lift);
    screen.q("_N_label_gh_1")->setY(auraCaptionY - lift);
    for (int i = 1; i <= auraPlaces; ++i)
        screen.q("_N_buff" + std::to_string(i))->setY(auraY - lift);
}
