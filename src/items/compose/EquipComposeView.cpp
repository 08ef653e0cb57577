/*
 * Turns the words on the filter buttons into a slot and a level band, and gives the list the rows
 * that composeRules picks for them.
 */
#include "items/compose/EquipComposeView.h"

#include "heroes/roster/YLStartManager.h"
#include "items/compose/composeRules.h"

namespace {

constexpr QVLayout rows{.ItemWidth = 690, .ItemHeight = 116, .PageSize = 4, .RowSpace = 5};

} // namespace

void EquipComposeView::onInitView() {
    GearListPage::onInitView();
    list = make<EquipComposeList>(rows);
    replaceElement(list, q("_N_empty_list"));
}

void EquipComposeView::updateList() {
    // Read anew at each update, because the band falls back on it when the button's words name no
    // menu band.
    const int teamLevel = YLStartManager::getInstance().getTeamAvgLv(MercBaseInfo::BATTLE_TEAM);
    list->setItems(composeRules::listed(composeRules::slotNamed(filters.slot()),
                                        composeRules::bandNamed(filters.levels(), teamLevel)));
}
