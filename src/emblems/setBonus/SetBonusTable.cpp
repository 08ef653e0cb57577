/*
 * Gathers table rows into set bonuses and finds the one that a team's pieces light.
 */
#include "emblems/setBonus/SetBonusTable.h"

#include "engine/base/findIn.h"
#include "items/bag/ItemManager.h"

#include <algorithm>

int TeamActivation::all(int level) const {
    // A level below 1 counts as 1, so pieces of level 0 are left out.
    return static_cast<int>(std::ranges::count_if(levels, [&](int worn) { return worn >= std::max(level, 1); }));
}

void SetBonusTable::addLine(const SetBonus& head, std::string_view attribute, int value) {
    // Rows with the same `activeLv` share one bonus, and each adds an attribute to it.
    SetBonus& bonus = bonuses.try_emplace(head.activeLv, head).first->second;
    bonus.buf.push_back({.type = ItemManager::des_to_type(attribute), .value = value});
}

const SetBonus* SetBonusTable::find(int activeLv) const {
    return findIn(bonuses, activeLv);
}

int SetBonusTable::check(int level, int count) const {
    for (const auto& [activeLv, bonus] : bonuses)
        if (bonus.level == level)
            return bonus.num <= count ? activeLv : -1;
    return -1;
}

TeamActivation SetBonusTable::activationOf(std::vector<int> levels) const {
    TeamActivation team{.levels = std::move(levels)};
    int highestLevel = 0;
    for (const auto& [activeLv, bonus] : bonuses) {
        const int count = team.all(bonus.level);
        // The highest level that is lit wins. If the bonuses take 4 pieces of level 1 and 4 of
        // level 2, the levels 1, 2, 2, 2, 2 light both, and the second stays with a count of 4.
        if (bonus.level > highestLevel && count > 0 && check(bonus.level, count) > 0) {
            highestLevel = bonus.level;
            team.atv = activeLv;
            team.num = count;
        }
    }
    return team;
}
