/*
 * Chooses and sorts the rows of the compose page. The button words become a slot and a level band,
 * `listed` drops the rows outside them, and the rest are ranked by what the bag holds. Nothing is
 * cached, so each call sees the bag as it is then.
 */
#include "items/compose/composeRules.h"

#include "core/tables/LanguageConfig.h"
#include "items/bag/ItemManager.h"
#include "items/compose/EquipComposeMrg.h"

#include <algorithm>

namespace {

using Material = EquipComposeCfg::Material;

// Slots 3 and 4 stand in the opposite order to their text ids, so the slot can't be worked out
// from the id.
constexpr struct { int text, slot; } slotNames[] = {{718, 1}, {719, 2}, {720, 4}, {721, 3}};

constexpr composeRules::Band menuBands[] = {{100, 130}, {131, 170}, {171, 200}, {201, 230}, {231, 270}, {271, 300}};
constexpr int lowestLevel = 100, levelsAroundTeam = 20;

// The order matters: `listed` sorts by it, the smallest first.
enum class Readiness { complete, partial, nothing };

const ItemCfg* itemRow(int id) {
    return ItemManager::getInstance().get_cfg(id);
}

bool isKnown(const Material& material) {
    return material.isEmpty() || itemRow(material.id);
}

// An empty place counts as met, so a row that needs fewer materials can still be complete.
bool isMet(const Material& material) {
    return material.isEmpty() || ItemManager::getInstance().get_num_by_cfg_id(material.id) >= material.count;
}

Readiness readinessOf(const EquipComposeCfg& row) {
    if (composeRules::isEnough(row))
        return Readiness::complete;
    // A place is met only by its full count: 3 held of 5 needed does not count.
    return std::ranges::any_of(row.materials(), isMet) ? Readiness::partial : Readiness::nothing;
}

} // namespace

int composeRules::slotNamed(std::string_view face) {
    for (const auto& [text, slot] : slotNames)
        if (face == LanguageConfig::Get(text))
            return slot;
    return anySlot;
}

composeRules::Band composeRules::bandNamed(std::string_view face, int teamLevel) {
    // The words must match exactly, as "131~170" does for the second band.
    for (const Band& band : menuBands)
        if (face == std::to_string(band.low) + "~" + std::to_string(band.high))
            return band;
    return bandAround(teamLevel);
}

composeRules::Band composeRules::bandAround(int teamLevel) {
    // Team level 150 gives 130 to 170. Level 90 would start at 70, is raised to 100 and gives 100
    // to 140, so the band stays 40 levels wide.
    const int low = std::max(lowestLevel, teamLevel - levelsAroundTeam);
    return {low, low + 2 * levelsAroundTeam};
}

bool composeRules::isEnough(const EquipComposeCfg& row) {
    return std::ranges::all_of(row.materials(), isMet);
}

std::vector<const EquipComposeCfg*> composeRules::listed(int slot, Band band) {
    std::vector<const EquipComposeCfg*> rows = EquipComposeMrg::getInstance().get_cfg();
    std::erase_if(rows, [&](const EquipComposeCfg* row) {
        const ItemCfg* target = itemRow(row->item_id);
        // The test for a missing target comes first, because the ones after it read the target's
        // row.
        return !target || (slot != anySlot && slot != target->type_2) || target->level < band.low ||
               target->level > band.high || !std::ranges::all_of(row->materials(), isKnown);
    });
    // The id keeps equal rows in their places: a list that is given another order jumps to its top.
    std::ranges::sort(rows, {}, [](const EquipComposeCfg* row) {
        // The minus puts higher levels first: -150 sorts before -120. The target's row is surely
        // there, since rows without one have just been erased.
        return std::tuple(readinessOf(*row), -itemRow(row->item_id)->level, row->id);
    });
    return rows;
}
