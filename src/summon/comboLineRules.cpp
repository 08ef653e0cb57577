/*
 * Builds the line in one pass over the combo's members, gathering the names of the others and the
 * lowest grade among those who count. That grade then colours the title and picks the row whose
 * bonus ends the line.
 */
#include "summon/comboLineRules.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"
#include "engine/base/numbers.h"
#include "heroes/roster/YLStartManager.h"
#include "items/bag/ItemManager.h"
#include "summon/codex/TuJianCmd.h"

#include <algorithm>

namespace {

constexpr std::uint32_t grey = TuJianCmd::uncollectedColor;
constexpr int highestGrade = 6;

std::uint32_t colorOf(int star) {
    return star == 0 ? grey : Color::StarColor(star);
}

TextSegment bonusOf(const MercComboVo& row) {
    const int quality = ItemManager::getInstance().get_attri_quality(ItemManager::des_to_type(row.type));
    return {ItemManager::get_attri_format_3(row.type, toInt32(row.value)), Color::StarColor(quality)};
}

} // namespace

ComboLine comboLineRules::describe(const MercComboVo& combo, int shownMainId, Counted counted) {
    YLStartManager& roster = YLStartManager::getInstance();
    std::vector<TextSegment> pieces{{LanguageConfig::phrase("与"), Color::COLOR_WHITE}};
    // Starts at the top so that any lower grade replaces it: members at 5 and 3 give 3, and one at
    // 0 turns the title grey.
    int lowest = highestGrade;
    for (const int member : combo.role_arr) {
        const MercInitCfgVo* kind = roster.getMercInitCfgVo(member);
        const int identity = kind ? kind->mainId : member, best = roster.get_main_id_star(identity);
        if (identity != shownMainId || counted == Counted::everybody)
            lowest = std::min(lowest, best);
        if (identity == shownMainId || !kind)
            continue;
        // The first piece is the opening word, so a comma is due only once a name follows it.
        if (pieces.size() > 1)
            pieces.push_back({LanguageConfig::phrase(","), grey});
        pieces.push_back({kind->name, colorOf(best)});
    }
    // At a lowest grade of 0 the combo's own star is looked up instead.
    if (const MercComboVo* reached = roster.get_current_combo(combo.role_arr, lowest > 0 ? lowest : combo.star))
        pieces.insert(pieces.end(), {{LanguageConfig::phrase("同队"), Color::COLOR_WHITE}, bonusOf(*reached)});
    return {{combo.name, colorOf(lowest)}, std::move(pieces)};
}
