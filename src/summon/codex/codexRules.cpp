/*
 * Joins the combo tables with what the player has, for both combo pages. Collection combos are
 * judged here, by asking `Tujian2Mgr` for each member; team combos come from the roster with their
 * standing already worked out. Nothing is stored, so a page has to ask again after a change.
 */
#include "summon/codex/codexRules.h"

#include "summon/codex/TuJianCmd.h"
#include "summon/codex/TuJianProxy.h"
#include "summon/codex/Tujian2Mgr.h"

#include <algorithm>

using codexRules::TeamFilter;

namespace {

std::ptrdiff_t missingMembers(const TuJianZuHeVo& combo) {
    return std::ranges::count_if(combo.members(),
                                 [](int member) { return !Tujian2Mgr::getInstance().hasAnyFormOf(member); });
}

bool passes(const MercComboVo& row, TeamFilter filter) {
    // The bonus never yields `strong`, which goes by `state` instead. A row of type "hp_rate" with
    // state 1 therefore passes under `all`, `strong` and `health`.
    const TeamFilter byBonus = row.type == "att" || row.type == "att_rate" ? TeamFilter::attack
                               : row.type == "hp" || row.type == "hp_rate" ? TeamFilter::health
                                                                           : TeamFilter::other;
    return filter == TeamFilter::all || filter == byBonus || (filter == TeamFilter::strong && row.state > 0);
}

std::string countOf(const auto& combos, auto isDone) {
    return std::to_string(std::ranges::count_if(combos, isDone)) + "/" + std::to_string(combos.size());
}

} // namespace

bool codexRules::isLit(const TuJianZuHeVo& combo) {
    return missingMembers(combo) == 0;
}

std::vector<const TuJianZuHeVo*> codexRules::collections(int group) {
    std::vector<const TuJianZuHeVo*> combos = TuJianProxy::getInstance().getTuJianZuHeVo(group);
    // Ranked by the number missing, 0 to 3. The sort is stable, so combos with equally many
    // missing keep the proxy's order.
    std::ranges::stable_sort(combos, {}, [](const TuJianZuHeVo* combo) { return missingMembers(*combo); });
    return combos;
}

std::string codexRules::collectionCount() {
    if (!Tujian2Mgr::getInstance().isKnown)
        return {};
    return countOf(TuJianProxy::getInstance().getTuJianZuHeVo(TuJianCmd::everyBonus),
                   [](const TuJianZuHeVo* combo) { return isLit(*combo); });
}

std::vector<ComboStanding> codexRules::teamCombos(TeamFilter filter) {
    std::vector<ComboStanding> combos = YLStartManager::getInstance().get_combo_info();
    std::erase_if(combos, [filter](const ComboStanding& combo) { return !passes(*combo.vo, filter); });
    // Negated so that the highest standing comes first, while ids within one standing still
    // ascend.
    std::ranges::stable_sort(combos, {},
                             [](const ComboStanding& combo) { return std::pair(-combo.own, combo.vo->id); });
    return combos;
}

std::string codexRules::teamComboCount() {
    // Counts the unfiltered list, so the figure stays the same whichever filter is chosen.
    return countOf(YLStartManager::getInstance().get_combo_info(),
                   [](const ComboStanding& combo) { return combo.own >= ComboStanding::everybody; });
}
