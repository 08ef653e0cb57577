/*
 * Works out the combos of a hero and what each card says. `combosOf` copies the table rows and
 * orders their members; `describe` then compares the members with the best grade the player owns
 * of each. The weakest member decides the grade that the combo has reached, and from there come
 * the present effect and the next one.
 */
#include "heroes/detail/comboCardRules.h"

#include "core/color/Color.h"
#include "core/tables/LanguageConfig.h"

#include <algorithm>

namespace {

constexpr std::size_t cardsInView = 2;
constexpr int highestGrade = 6;
constexpr int firstGradeText = 10, activeText = 11, readyText = 12, gradeText = 13, nextGradeText = 14;

TextSegment effectOf(const MercComboVo& row, int afterStar) {
    return {std::to_string(row.star) + LanguageConfig::Get(afterStar) + row.effect, Color::StarColor(row.star)};
}

ComboMember memberOf(int identity, int comboGrade) {
    YLStartManager& roster = YLStartManager::getInstance();
    const MercInitCfgVo* kind = roster.getMercInitCfgVo(identity);
    if (!kind)
        return {};
    // For a combo of grade 3, a best of 2 gives `missing` and grade 3; a best of 4 gives grade 4.
    const int best = roster.get_main_id_star(kind->mainId), grade = std::max(best, comboGrade);
    const bool stands = std::ranges::count(roster.getTeamMemberMainId(), kind->mainId) > 0;
    // `missing` is tested first: a hero in the line-up still counts as missing while its grade is
    // below the combo's.
    const auto state = best < comboGrade ? ComboMember::missing : stands ? ComboMember::inLineUp : ComboMember::outside;
    return {kind, state, grade, roster.get_cfg_id_by_main_and_star(kind->mainId, grade)};
}

} // namespace

std::vector<MercComboVo> comboCardRules::combosOf(const MercInitCfgVo& kind) {
    std::vector<MercComboVo> combos;
    // `emplace_back` copies the row, so the sort leaves the table alone. The pair puts false
    // before true: for main id 7, members 3, 7, 9 become 7, 3, 9.
    for (const MercComboVo* row : YLStartManager::getInstance().getComboArr(kind.id))
        std::ranges::sort(combos.emplace_back(*row).role_arr, {},
                          [&](int member) { return std::pair(member != kind.mainId, member); });
    combos.resize(std::max(combos.size(), cardsInView));
    return combos;
}

ComboCard comboCardRules::describe(const MercComboVo& combo) {
    YLStartManager& roster = YLStartManager::getInstance();
    ComboCard card;
    // Starts at the top so that any lower member pulls it down: best grades 5 and 3 give 3. An
    // identity without a template counts as 0.
    int lowest = highestGrade;
    for (const int identity : combo.role_arr) {
        const ComboMember& member = card.members.emplace_back(memberOf(identity, combo.star));
        lowest = std::min(lowest, member.kind ? roster.get_main_id_star(member.kind->mainId) : 0);
    }
    const bool allOwned = lowest > 0;
    // If a member isn't owned at all, nothing has been reached, and the card describes the combo
    // at its own grade.
    const int reached = allOwned ? lowest : combo.star;

    const MercComboVo* current = roster.get_current_combo(combo.role_arr, reached);
    if (current) {
        card.effect = effectOf(*current, gradeText);
        const bool allStand = std::ranges::count(card.members, ComboMember::outside, &ComboMember::state) == 0;
        if (allOwned)
            card.effect.text += LanguageConfig::Get(allStand ? activeText : readyText);
    } else if (combo.star > 0) {
        // Only the text of the effect is taken over; white replaces the colour of the grade.
        card.effect = {effectOf(combo, firstGradeText).text, Color::COLOR_WHITE};
    }
    // With a current effect at grade 3 this asks for grade 4. Without a row for it, `nextEffect`
    // stays empty.
    if (const MercComboVo* next = roster.get_star_combo(combo.role_arr, (current ? reached : combo.star) + 1))
        card.nextEffect = effectOf(*next, nextGradeText);
    return card;
}
